/*
 * Follows quests from the offer through the hunt to the reward, and checks which quest a hero is
 * sent to next. The quests are the game's real ones, so LeaveOnly marks the others as done and
 * leaves just those under test open. Kill reports deaths straight to the world, without a fight. A
 * test case gets its own Pockets, with a hero of level 4 and an empty bag, because xUnit builds
 * the class anew for each case.
 */
namespace Client.Tests;

public sealed class QuestTests : IDisposable
{
    // two talks, a hunt that needs the first, a hunt that brings ten places in the bag
    const int Letter = 301, LostChild = 302, Hides = 303, BiggerBag = 304;

    readonly Pockets _pockets = new(level: 4);

    QelWorldManager World => _pockets.World;
    QelSavedCharacter Hero => _pockets.Hero;
    QelPlayerStats Stats => World.Stats;

    public void Dispose() => _pockets.Dispose();

    void Kill(int id, int times)
    {
        var monster = new Node("Monster").Add<QelMonsterAI>();
        // Init gives the monster its mob id, which decides whether a death counts for a quest; the
        // same monster can then be reported dead repeatedly.
        monster.Init(QelWorldDatabase.Instance.GetMob(id)!, default, 0, null, 0, 10, "", []);
        for (int i = 0; i < times; i++) World.OnMonsterKilled(monster);
    }

    /// <summary>All others are done: what towns have to offer besides, today and later, plays no part.</summary>
    void LeaveOnly(params int[] quests) => Hero.quests.AddRange(QelWorldDatabase.Instance.Quests.Where(quest => !quests.Contains(quest.id))
        .Select(quest => new QelQuestProgressEntry { questId = quest.id, state = QuestState.Done }));

    [Fact]
    public void AQuestLeadsFromItsGiverToItsReward()
    {
        LeaveOnly(Letter, Hides);
        var letter = QelWorldDatabase.Instance.GetQuest(Letter)!;
        // Badge 1 marks a quest to accept, 2 one to hand in, 0 neither.
        Assert.Equal((1, 0), (World.GetNpcQuestBadgeState(letter.giverNpcCode), World.GetNpcQuestBadgeState(letter.deliverNpcCode)));
        // Refused while Letter is not done, and the message names the quest that is missing.
        Assert.False(World.AcceptQuest(Hides));
        Assert.Contains("Cần hoàn thành nhiệm vụ [Thư của Thợ rèn]", _pockets.Told);
        Assert.True(World.AcceptQuest(Letter));
        Assert.False(World.AcceptQuest(Letter));
        // A talk has nothing to count, so accepting it moves the badge from the giver to the
        // receiver at once.
        Assert.Equal((0, 2), (World.GetNpcQuestBadgeState(letter.giverNpcCode), World.GetNpcQuestBadgeState(letter.deliverNpcCode)));
        Assert.True(World.CompleteQuest(Letter));
        Assert.False(World.CompleteQuest(Letter));
        Assert.False(World.AbandonQuest(Letter));
        // The bag was empty before, so it now holds the rewards and nothing else, in their order.
        Assert.Equal(letter.itemRewards.Select(reward => reward.count), Hero.inventory.Select(entry => entry.count));

        var hides = QelWorldDatabase.Instance.GetQuest(Hides)!;
        Assert.True(World.AcceptQuest(Hides));
        // One kill short of the target, then one of another mob that must not count. The two kills
        // after that overshoot by one, and progress stops at the target: with a target of 10 it
        // goes 9, 9, 10.
        Kill(hides.targetMobId, hides.targetCount - 1);
        Kill(hides.targetMobId + 1, 1);
        Assert.False(World.CompleteQuest(Hides));
        Kill(hides.targetMobId, 2);
        Assert.Equal((QuestState.Ready, hides.targetCount), (Hero.ProgressOf(Hides)!.state, Hero.ProgressOf(Hides)!.progress));
        // The code of the NPC is found in lower case too.
        Assert.Equal(2, World.GetNpcQuestBadgeState(hides.deliverNpcCode.ToLowerInvariant()));
        // A quest that is ready can still be given up and is then offered again, unlike the
        // completed Letter above.
        Assert.True(World.AbandonQuest(Hides));
        Assert.Equal(1, World.GetNpcQuestBadgeState(hides.giverNpcCode));
    }

    [Fact]
    public void AnErrandThatEndsWhereItBeganIsReadyAtOnce()
    {
        // Giver and receiver are the same here, so the badge goes straight from 1 to 2 on one NPC.
        var lesson = QelWorldDatabase.Instance.Quests.First(quest => quest.questType == "talk" && quest.deliverNpcCode == quest.giverNpcCode);
        LeaveOnly(lesson.id);
        Hero.level = lesson.minLevel;
        Assert.Equal(1, World.GetNpcQuestBadgeState(lesson.giverNpcCode));
        Assert.True(World.AcceptQuest(lesson.id));
        Assert.Equal((2, 2), (Hero.ProgressOf(lesson.id)!.state, World.GetNpcQuestBadgeState(lesson.giverNpcCode)));
        Assert.True(World.CompleteQuest(lesson.id));
    }

    [Fact]
    public void ANewcomerIsAlwaysToldTheNextStep()
    {
        LeaveOnly(Letter, Hides, LostChild);
        Hero.level = 1;
        Assert.Equal("Gặp Lão Thiết · Tiệm Vũ Khí (Trường An) để nhận nhiệm vụ.", Step());
        World.AcceptQuest(Letter);
        Assert.Null(World.NextQuest);   // one at a time
        World.CompleteQuest(Letter);
        Assert.StartsWith("Gặp Bà Mai ", Step());
        World.AcceptQuest(Hides);
        // Setting the state by hand skips the hunt; only completion matters here.
        Hero.ProgressOf(Hides)!.state = QuestState.Ready;
        World.CompleteQuest(Hides);
        // LostChild is the one quest left and needs level 2, so the advice turns from a person to
        // hunting.
        Assert.StartsWith("Săn quái tại Trường An tới Cấp 2, rồi gặp ", Step());
        Assert.Contains(Step(), _pockets.Told);

        var child = QelWorldDatabase.Instance.GetQuest(LostChild)!;
        // OfferFromLevel names the quest its NPC will offer later, and gives null once the hero
        // has the level for it.
        Assert.Equal(LostChild, World.OfferFromLevel(child.giverNpcCode)!.id);
        // The whole experience of level 1 lifts the hero to level 2.
        Stats.AddRewards(QelWorldDatabase.Instance.GetExpForLevel(1), 0, 0, out _, out _);
        Assert.Null(World.OfferFromLevel(child.giverNpcCode));
        Assert.Equal("Gặp Cô Lan · Tiệm Tạp Hóa (Trường An) để nhận nhiệm vụ.", Step());

        string Step() => World.WayToGet(World.NextQuest!);
    }

    /// <summary>Also between two quests.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void AtEveryLevelSomebodyIsWorthHunting(int race)
    {
        Hero.race = race;
        // The made-up quest asks only for one level more, so the advice has to name a hunting
        // place. The loop ends below the cap, above which there is no level to hunt for.
        for (Hero.level = 1; Hero.level < QelWorldDatabase.ActiveLevelCap; Hero.level++)
            Assert.StartsWith("Săn quái tại ", World.WayToGet(new() { minLevel = Hero.level + 1 }));
    }

    /// <summary>Bosses want friends, so nobody needs to have beaten one.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void EveryLevelUpToTheTwentiethBringsAStory(int race)
    {
        Hero.race = race;
        for (Hero.level = 1; Hero.level <= 20; Hero.level++)
        {
            bool isNew = false;
            // Takes what the hero may accept until nothing is left; marking a quest as done opens
            // those that depend on it. Quests of lower levels are cleared away too, but only one
            // whose minimum is this very level counts as new.
            while (QelWorldDatabase.Instance.Quests.FirstOrDefault(
                quest => !quest.code.EndsWith("BOSS") && QelWorldManager.CanAccept(quest, Hero)) is { } quest)
            {
                isNew |= quest.minLevel == Hero.level;
                Hero.quests.Add(new() { questId = quest.id, state = QuestState.Done });
            }
            Assert.True(isNew, $"nothing new at level {Hero.level}");
        }
    }

    /// <summary>Nobody has to hunt only to be allowed to help again.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ErrandsCarryANewcomerFromLevelToLevel(int race)
    {
        Hero.race = race;
        Hero.level = 1;
        // The level was set by hand, so the experience it needs has to be set to match.
        Hero.maxExp = QelWorldDatabase.Instance.GetExpForLevel(1);
        // If the quests run out before level 6, the loop ends early and the check after it fails.
        while (Hero.level < 6 && QelWorldDatabase.Instance.Quests.FirstOrDefault(one => QelWorldManager.CanAccept(one, Hero)) is { } quest)
        {
            Assert.True(World.AcceptQuest(quest.id));
            for (int i = 0; i < quest.targetCount; i++)
            {
                // Renewed before each kill, since the last one may have raised the level.
                Hero.masteries = [new() { masteryId = 257, level = Hero.level }];   // else much of the experience goes into skill points
                Kill(quest.targetMobId, 1);
            }
            // Makes room, so that a full bag never holds up a reward.
            Hero.inventory.Clear();
            Assert.True(World.CompleteQuest(quest.id));
        }
        Assert.Equal(6, Hero.level);
    }

    /// <summary>
    /// The numbers are the hero's level, the quest expected and the quests left open. At level 9,
    /// with 304 and 351 open, 351 is chosen; at level 30, with 326 and 351 open, 326 is.
    /// </summary>
    [Theory]
    [InlineData(9, 351, 304, 351)]   // not what he has outgrown
    [InlineData(30, 326, 326, 351)]
    [InlineData(13, 305, 305, 353)]   // behind, but the other is far ahead
    public void TheNextQuestSuitsTheHerosLevel(int level, int next, params int[] left)
    {
        Hero.level = level;
        LeaveOnly(left);
        Assert.Equal(next, World.NextQuest!.id);
    }

    [Fact]
    public void ARewardThatDoesNotFitWaits()
    {
        World.AcceptQuest(Letter);
        // Two places are free but three are needed. The refusal must leave the whole character
        // unchanged, not hand out part of the reward; removing one sword then makes room for all
        // of it.
        _pockets.Fill(free: 2);
        string before = _pockets.Written;
        Assert.False(World.CompleteQuest(Letter));   // a ring and two kinds of potions
        Assert.Equal(before, _pockets.Written);
        _pockets.Hero.inventory.RemoveAt(0);
        Assert.True(World.CompleteQuest(Letter));

        // Added as ready without being accepted, so its own conditions play no part. Completing it
        // raises the bag from 32 places to 42.
        Hero.quests.Add(new() { questId = BiggerBag, state = 2 });
        Assert.True(World.CompleteQuest(BiggerBag));
        Assert.Equal(42, QelWorldManager.GetEffectiveMaxInventorySlots(Hero));
    }

    [Fact]
    public void TheOtherRaceIsToldSo()
    {
        // Pockets makes a hero of race 0 unless told otherwise, so a quest for race 1 is refused.
        var western = QelWorldDatabase.Instance.Quests.First(quest => quest.race == 1);
        Assert.False(World.AcceptQuest(western.id));
        Assert.Contains("Nhiệm vụ này chỉ dành cho nhân vật Châu Âu!", _pockets.Told);
        Assert.Empty(Hero.quests);
    }
}
