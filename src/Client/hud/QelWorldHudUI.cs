namespace Client;

/// <summary>The screen in the world: everything that the player sees over it, with the windows and the tooltip on top.</summary>
public sealed partial class QelWorldHudUI : Component
{
    UiNode _hudRoot = null!;
    Image? _brightnessVeilImg;

    /// <summary>Its canvas, which covers the whole screen.</summary>
    public UiNode CanvasComp => (UiNode)Node;

    /// <summary>What all its parts and the windows lie in.</summary>
    public UiNode HudRoot => _hudRoot;

    /// <summary>There from the first city on.</summary>
    [AllowNull] public QelWorldManager World { get; private set; }

    /// <summary>Names over heads, beneath everything else.</summary>
    public UiNode NameplateLayer { get; private set; } = null!;

    /// <summary>There while somebody plays, and then World has everything that belongs to him.</summary>
    internal QelSavedCharacter CharData => World && World.Stats ? World.Stats.CharData : null!;

    public static QelWorldHudUI Create(Node? parent = null) => QelScreenScaler.CreateFullCanvas("QelWorldHudUI", 50, parent).Add<QelWorldHudUI>();

    protected override void Created()
    {
        BuildCanvasAndHud();
        QelLocalization.OnLanguageChanged += HandleHudLanguageChanged;
        QelMobileWindowFitter.OnMobileWindowVisibilityChanged += HideHoverTooltip;
    }

    // What is built later lies on top.
    void BuildCanvasAndHud()
    {
        Node.Need<QelResponsiveCanvasScaler>().Configure(isWorldHud: true);
        NameplateLayer = UiNode.Fill(Node, "NameplateLayer");
        NameplateLayer.Add<Canvas>();
        _hudRoot = QelScreenScaler.CreateSafeAreaContainer(CanvasComp, "HudRoot");
        BuildPlayerMiniInfo();
        BuildBuffStrip();
        BuildQuickPartyHud();
        BuildCosStatusHud();
        TargetFrame.BuildTargetWindow(this);
        BuildMinimapAndQuestTracker();
        BuildMobileHudFromImage4();
        BuildCastBarToastAndDeathModal();
        BuildWindows();
        BuildHoverTooltip();
    }

    void BuildCastBarToastAndDeathModal()
    {
        BuildCastBar();
        Messages.Build(this);
        Rebirth.Build(this);
    }

    protected override void Destroyed()
    {
        QelMobileWindowFitter.OnMobileWindowVisibilityChanged -= HideHoverTooltip;
        QelLocalization.OnLanguageChanged -= HandleHudLanguageChanged;
    }

    /// <summary>At every arrival in a city.</summary>
    public void BindWorld(QelWorldManager world)
    {
        World = world;
        Node.SetActive(true);
        Windows.ApplyOptionsToWorld();
        SelectCosHudItem(0);
        var (stats, player) = (world.Stats, world.PlayerCtrl);
        stats.OnStatsChanged -= RefreshStatsBar;
        stats.OnStatsChanged += RefreshStatsBar;
        if (stats.CharData is { } hero) hero.Purse.Changed = Windows.Bag.ShowGold;
        player.OnTargetChanged -= RefreshTargetWindow;
        player.OnTargetChanged += RefreshTargetWindow;
        if (world.CurrentCity is { } city) Minimap.ShowCity(city);
        RefreshZoneHeader();
        RefreshQuestTracker();
        RefreshStatsBar();
        RefreshTargetWindow();
        RefreshQuickBar();
        RefreshQuickPartyHud();
        RefreshCombatAssistHud();
        if (stats.IsDead) ShowDeathReviveModal();
        else HideDeathReviveModal();
        if (world.CurrentCity == null || stats.CharData is not { } character) return;
        AppendChatLog($"Đã vào {world.CurrentCity.name} (Cấp {character.level}).");
    }

    /// <summary>For a beginner, when the news of his arrival are told: they would push it out of sight.</summary>
    internal void TeachKeys()
    {
        if (CharData is { level: 1 })
            AppendChatLog($"Chuột trái hoặc W A S D để đi, {QelKeybindStore.LabelOf("attack")} để đánh, "
                + $"{QelKeybindStore.LabelOf("pickup")} để nhặt đồ. Mọi điều khác: Esc > Trợ giúp.");
    }

    void HandleHudLanguageChanged(int language) => RefreshHudLocalization();

    /// <summary>Shows every text of the HUD, and the names in the world, in the player's language.</summary>
    public void RefreshHudLocalization()
    {
        QelWorldDatabase.Instance.ApplyLanguage(QelLocalization.CurrentLanguageId);
        Chat.Translate();
        Messages.Translate();
        if (CharData != null)
        {
            RefreshStatsBar();
            RefreshQuickPartyHud();
            RefreshQuestTracker();
            RefreshTargetWindow();
            World.ReadZoneName();
            RefreshZoneHeader();
            foreach (var monster in World.ActiveMobs) if (monster) monster.RefreshNameplateText();
            foreach (var npc in World.ActiveNpcs) if (npc) npc.RefreshNameplateText();
            World.CompanionCtrl.RefreshPetNameplateText();
            World.RemotePlayers.RefreshNameplateText();
            MenuFeatures.RefreshStallBoothVisual();
            World.PlayerCtrl.ForceRefreshPlayerNameplate();
            QelWorldLootDrop.RefreshAllNameplates();
        }
        QelLocalization.ApplyToHierarchy(Node, includeInactive: true);
        RefreshBottomBarTelemetry();
        if (CharData is { } character) RefreshExperience(character);
    }

    /// <summary>The player came into another part of the land.</summary>
    internal void RefreshAfterZoneChange()
    {
        RefreshZoneHeader();
        QuestTracker.Refresh();   // names the nearest hunting ground
        RequestStateIconsRefresh();
        Windows.RefreshOpenWindows();   // map and jobs tell where the hero is
    }

    /// <summary>Darkens the world behind the HUD: 0 most, 1 a little, all others not at all.</summary>
    public void ApplyScreenBrightnessLevel(int level)
    {
        if (!_brightnessVeilImg)
        {
            _brightnessVeilImg = UiNode.Fill(_hudRoot, "BrightnessVeil").Add<Image>();
            _brightnessVeilImg.TakesHits = false;
            _brightnessVeilImg.Node.MoveToBack();
        }
        _brightnessVeilImg.Color = new(0, 0, 0, level switch { 0 => 0.34f, 1 => 0.14f, _ => 0 });
    }
}
