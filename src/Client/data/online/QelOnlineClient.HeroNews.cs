namespace Client;

// What a login tells of heroes that the player had here, or may miss.
public sealed partial class QelOnlineClient
{
    /// <summary>Since the last login. Each is for a box of its own.</summary>
    public Queue<string> HeroNews { get; } = new();

    void TellOfOvertaken(QelSavedCharacter hero) =>
        HeroNews.Enqueue($"{PlayerText.Name(hero.characterName)} đã được chơi tiếp hoặc xóa ở nơi khác. "
            + "Tiến trình chưa gửi của máy này nằm trong tệp before-login mới nhất của thư mục dữ liệu.");

    void TellOfNeverSent(QelWaitingHero one) =>
        HeroNews.Enqueue($"Nhân vật của tài khoản {PlayerText.Name(one.copies.account)} chưa có trên máy chủ. "
            + "Họ vẫn được giữ trên máy này và chờ tài khoản đó đăng nhập.");

    void TellOfOtherAccount(QelWaitingHero one) =>
        HeroNews.Enqueue($"Tên này chưa có nhân vật nào. Trên máy này còn {PlayerText.Name(one.character.characterName)} "
            + $"của tài khoản {PlayerText.Name(one.copies.account)}.");

    void TellOfOtherServices(List<QelWaitingHero> waiting, string service)
    {
        foreach (var heroes in waiting.Where(one => one.copies.AreAtOther(service)).GroupBy(one => one.copies.address))
            HeroNews.Enqueue($"Nhân vật chờ trên máy này đến khi bạn đăng nhập ở máy chủ {heroes.Key}: "
                + $"{Names(heroes.Select(one => one.character))}.");
    }

    /// <summary>Heroes made at several places can be more than the screen for them shows.</summary>
    void TellOfHidden(List<QelSavedCharacter> heroes)
    {
        const int most = Step2CharSelectUI.MostCharacters;
        if (heroes.Count > most)
            HeroNews.Enqueue($"Chỉ có chỗ cho {most} nhân vật. Vẫn được giữ và sẽ hiện ra khi có chỗ: {Names(heroes.Skip(most))}.");
    }

    static string Names(IEnumerable<QelSavedCharacter> heroes) => string.Join(", ", heroes.Select(hero => PlayerText.Name(hero.characterName)));
}
