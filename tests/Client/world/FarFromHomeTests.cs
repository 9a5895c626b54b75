/*
 * Plays a level 3 hero in Hotan through waking up after defeat, travelling for a quest and hunting
 * until he is strong enough. Each test gets its own Adventure, acts through the world, the HUD or
 * the Robot's clicks, and then lets the host run until a journey or a window is there. State set
 * directly on the hero reaches the quest box through RefreshQuestTracker.
 */
namespace Client.Tests;

/// <summary>A beginner in a town whose monsters are all too strong for him.</summary>
public sealed class FarFromHomeTests : IDisposable
{
    const int BiggerBag = 304;   // from level 4 on, by somebody in Jangan

    readonly Adventure _adventure = new(QelRace.China, level: 3, Towns.Hotan);

    QelWorldManager World => _adventure.World;

    public void Dispose() => _adventure.Dispose();

    [Fact]
    public void WhoLeftTheGameStruckDownWakesUpInTown()
    {
        // He has to be out among the monsters first, or waking up in the safe zone would prove
        // nothing.
        World.TeleportToNearestMobCluster(selectNearest: false, showToast: false);
        Assert.False(World.IsInSafeZoneNow);
        var hero = _adventure.Hero;
        // Below 1 but above 0, so a plain test for zero would take him for alive.
        hero.hp = 0.4f;   // shown as none
        QelGameFlowManager.Instance!.GoToLoadingToWorld(hero);
        // Waits for the old world to go first; otherwise the next wait could end at once on the
        // world he is about to leave.
        _adventure.Host.Until(() => !World.IsWorldActive, 0.03);
        _adventure.Host.Until(() => World.IsWorldActive && !World.IsTeleporting, 0.03);
        Assert.Equal((Towns.Hotan, true), (World.CurrentCity.id, World.IsInSafeZoneNow));
        Assert.True(hero.hp > 0);
    }

    /// <summary>One press leads there, and no journey switches the bot off. Once all is done it brings the reward.</summary>
    [Fact]
    public void AQuestLeadsIntoAnotherLandToWhomItNames()
    {
        World.TeleportToNearestMobCluster(selectNearest: false, showToast: false);
        World.PlayerCtrl.SetCombatAssistActive(true);
        World.Hud.SubmitChatInput("/clear");
        // This line is written after the clearing and before the journey, so finding it in Jangan
        // shows that the chat outlives the change of land.
        World.Hud.AppendRemoteChat(ChatChannel.Whisper, "Minh", "", "đi đâu đó?");
        Assert.True(World.NavigateToQuestTarget(BiggerBag));
        _adventure.Host.Until(() => World.CurrentCity.id == Towns.Jangan && !World.IsOnJourney, 0.3);
        Assert.True(_adventure.Robot.TryFind("Win_NpcTalk"));
        Assert.True(World.PlayerCtrl.IsCombatAssistActive);
        Assert.Contains("đi đâu đó?", _adventure.Robot.TextOf("CenterChatWindow_ModernGlass/…/Content/Line"));

        World.Hud.CloseAllModals();
        var hero = _adventure.Hero;
        // The quest is put in as Ready without being played, so the tracker has to be told.
        hero.quests.Add(new() { questId = hero.trackedQuestId = BiggerBag, state = QuestState.Ready });
        World.Hud.RefreshQuestTracker();
        _adventure.Seconds(0.1);
        var here = World.PlayerGo.Position;
        // Two quick clicks must hand the quest in once and do nothing more: he stands on exactly
        // the same spot and no journey has begun.
        _adventure.Robot.DoubleClick("QuestTracker");
        _adventure.Seconds(0.5);
        Assert.Equal((QuestState.Done, here, false), (hero.ProgressOf(BiggerBag)!.state, World.PlayerGo.Position, World.IsOnJourney));
    }

    /// <summary>The box below the map says so, and its click leads there.</summary>
    [Fact]
    public void WhoIsTooWeakForAQuestHuntsFirst()
    {
        var hero = _adventure.Hero;
        // With all others done, only the quest from level 4 on is left, and he has level 3.
        hero.quests.AddRange(QelWorldDatabase.Instance.Quests.Where(quest => quest.id != BiggerBag)
            .Select(quest => new QelQuestProgressEntry { questId = quest.id, state = QuestState.Done }));
        World.Hud.RefreshQuestTracker();
        _adventure.Seconds(0.1);
        Assert.Contains("Săn quái tại Trường An tới Cấp 4", _adventure.Robot.TextOf("QuestTracker/Quest"));
        _adventure.Robot.Click("QuestTracker");
        _adventure.Host.Until(() => World.CurrentCity.id == Towns.Jangan && !World.IsOnJourney, 0.3);
        var foe = World.PlayerCtrl.SelectedMonster!;
        // The hunt must pick a foe of his own level that one player can take on, and set him down
        // within 60 of it.
        Assert.Equal((3, false), (foe.Def.level, foe.IsForSeveral));
        Assert.InRange(FlatWay.Distance(foe.Node.Position, World.PlayerGo.Position), 0, 60);

        // At level 4 the same click leads to the talk instead of the hunt.
        hero.level = 4;
        _adventure.Robot.Click("QuestTracker");
        _adventure.Host.Until(() => _adventure.Robot.TryFind("Win_NpcTalk"), 0.3);
    }
}
