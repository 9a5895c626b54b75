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

    /// <summary>Among masters the level counts first; trades are compared by what has been learned since the last one.</summary>
    [Theory]
    [InlineData(79, 999_999_999, 4)]
    [InlineData(80, 785_000_000, 2)]
    [InlineData(80, 785_000_001, 1)]
    public void MastersStandByLevelThenByExperience(int level, long exp, int rank)
    {
        (Hero.level, Hero.exp, Hero.traderLevel, Hero.traderExp) = (level, exp, 1, 540_000);
        Assert.Equal((rank, 12), (Own(Boards.Top(0)), Own(Boards.Jobs(0))));

        static int Own(RankBoard board) => board.Rows.Find(row => row.IsPlayer)!.Rank;
    }
}
