namespace Client;

enum BannerSound { None, Notice, Alarm }

/// <summary>How a kind of banner looks, sounds and lasts.</summary>
/// <param name="Prefix">Before the message in the chat.</param>
/// <param name="ChatColor">The colour of its line there.</param>
/// <param name="TextColor">The colour on the banner.</param>
/// <param name="Seconds">How long it is shown.</param>
/// <param name="Sound">What is heard with it.</param>
/// <param name="IsWarning">Painted as a warning.</param>
/// <param name="IsUrgent">Takes the place of an ordinary banner.</param>
/// <param name="IsAlwaysShown">Also to players who want no notices.</param>
/// <param name="IsBlue">Tinted.</param>
sealed record BannerLook(string Prefix, string ChatColor, uint TextColor, float Seconds = 3.9f, BannerSound Sound = BannerSound.None,
    bool IsWarning = false, bool IsUrgent = false, bool IsAlwaysShown = false, bool IsBlue = false)
{
    static readonly BannerLook System = new("[Thông Báo]", "#ffe46b", 0xFFF4D2);
    static readonly BannerLook Danger = System with { Seconds = 4.6f, Sound = BannerSound.Alarm, IsWarning = true };

    static readonly Dictionary<string, BannerLook> Known = new()
    {
        ["unique"] = new("[Boss Đặc Biệt]", "#ffb8f2", 0xECAEFC, 5.2f, BannerSound.Alarm, IsUrgent: true, IsAlwaysShown: true),
        ["warning"] = new("[Cảnh Báo]", "#ff7870", 0xFF827A, 4.6f, BannerSound.Alarm, true, true, true),
        ["ambush"] = new("[Phục Kích]", "#ff665c", 0xFF7266, 4.6f, BannerSound.Alarm, true, true, true),
        ["fortress"] = new("[Công Thành]", "#ffae52", 0xFFB85C, 4.6f, BannerSound.Alarm, true, true, true),
        ["levelup"] = new("[Thăng Cấp]", "#ffee66", 0xFFEE80, 4.6f, BannerSound.Notice, IsUrgent: true),
        ["wanted"] = new("[Truy Nã]", "#ff6e6e", 0xFF7870, 4.6f, BannerSound.Alarm, IsWarning: true),
        ["danger"] = Danger,
        ["pk"] = Danger,
        ["trade"] = new("[Thương Đoàn]", "#ffd44d", 0xFFDC78, 4.6f, BannerSound.Notice),
        ["global"] = new("[Thế Giới]", "#ff8cff", 0xFF8CFF, 4.6f, BannerSound.Notice),
        ["job"] = new("[Nghề Nghiệp]", "#7ce6ff", 0x88E2FF, Sound: BannerSound.Notice, IsBlue: true),
        ["quest"] = new("[Nhiệm Vụ]", "#98b4ff", 0xA4CCFF, Sound: BannerSound.Notice, IsBlue: true),
        ["alchemy"] = new("[Giả Kim]", "#ffe65a", 0xFFEA7A, Sound: BannerSound.Notice),
        ["milestone"] = System with { Sound = BannerSound.Notice },
        ["berserk"] = new("[Cuồng Nộ]", "#ffb84d", 0xFFC472),
        ["state"] = new("[Trạng Thái]", "#88ff99", 0x8EFFA8),
    };

    public static BannerLook Of(string kind) => Known.GetValueOrDefault(kind, System);

    public Color Text => Color.FromBytes((byte)(TextColor >> 16), (byte)(TextColor >> 8), (byte)TextColor);
}
