namespace Client.Tests;

public sealed class RankingTests : IDisposable
{
    const int TigerQueen = 1954, Yarkan = 3810;   // of the levels 20 and 80

    readonly Pockets _pockets = new();

    QelSavedCharacter Hero => _pockets.Hero;

    public void Dispose() => _pockets.Dispose();

    RankBoards Boards => new(Hero, new long[3]);

    [Fact]
    public void TheBossHuntersBoardKnowsWhomTheHeroHasBeatenAndHowOften()
    {
        Hero.honorPoints = 500;   // honour is no boss
        Assert.Equal(("Chưa hạ Boss", "0 điểm"), Shown());
        foreach (int id in new[] { TigerQueen, Yarkan, TigerQueen })
        {
            var boss = new Node("Boss").Add<QelMonsterAI>();
            boss.Init(QelWorldDatabase.Instance.GetMob(id)!, default, 0, null, 0, 10, "", []);
            _pockets.World.OnMonsterKilled(boss);
        }
        var expected = ($"{QelWorldDatabase.Instance.GetMob(Yarkan)!.name} • Hổ Tinh Nữ Chúa", "12 điểm");
        Assert.Equal(expected, Shown());
        QelSaveProfileStore.Rename(Hero, "Mai");
        Assert.Equal(expected, Shown());
        QelSaveProfileStore.Store.characters.Clear();   // deleted: the name is free
        QelSaveProfileStore.AddCharacter(Hero);
        Assert.Equal(("Chưa hạ Boss", "0 điểm"), Shown());
        var quest = QelWorldDatabase.Instance.Quests.First(quest => quest.targetMobId == TigerQueen);
        Hero.quests.Add(new() { questId = quest.id, state = QuestState.Done });   // of a time when nobody counted
        Assert.Equal(("Hổ Tinh Nữ Chúa", "2 điểm"), Shown());

        (string, string) Shown() => Boards.Top(1).Rows.Find(row => row.IsPlayer) is { } row ? (row.Fourth, row.Fifth) : default;
    }

    /// <summary>What one has learned since his last level isn't set against what others have learned in all.</summary>
    [Theory, InlineData(63), InlineData(71), InlineData(80)]
    public void WhoeverHasAHigherLevelHasMoreExperience(int level)
    {
        Hero.level = level;
        var levels = Boards.Top(0).Rows.Select(LevelOf).ToArray();
        Assert.Equal(levels.OrderDescending(), levels);

        static int LevelOf(RankRow row) => int.Parse(row.Third["Cấp ".Length..]);
    }
}
