/*
 * Draws one slot of the party list and hands presses on it to callbacks given by its owner. The
 * constructor builds the nodes once and leaves the card hidden; Bind then puts a member in the
 * slot or empties it, and ApplyQuickPartySlotProximityVisuals paints what depends on distance,
 * health and mana. Bind has to come first, since the painting reads Member and does nothing while
 * that is null. Cards are reused, so both methods overwrite what the previous member left behind.
 */
namespace Client;

/// <summary>One member of the party: face, name, bars, and whether it is near enough to help.</summary>
sealed class PartyCard
{
    const string Pictures = "interface/quickparty/qpt_";
    /// <summary>
    /// A share of full health from 0 to 1; at exactly 0.35 there is no warning yet.
    /// </summary>
    const float WarnsBelow = 0.35f;

    public readonly UiNode Node;
    public readonly PartyBuffRow Buffs;
    readonly Image _frame, _glow, _portrait, _veil, _warning, _race, _flag, _hp, _mp;
    readonly TextBlock _name, _level;

    /// <summary>Near and far, of health and then of mana.</summary>
    readonly Sprite?[] _bars = [.. new[] { Pictures + "hp", "interface/party/pt_hp_disable", Pictures + "mp", "interface/party/pt_mp_disable" }
        .Select(bar => UiSp(bar + ".png"))];
    /// <summary>
    /// The order matters, as VeilFor returns a place in this array: 0 to 4 for a near member, 5
    /// ("_100") for one who is not near.
    /// </summary>
    readonly Sprite?[] _veils = [.. new[] { "", "_60", "_70", "_80", "_90",
        "_100" }.Select(far => UiSp($"{Pictures}face_faraway{far}.png"))];

    /// <summary>Null while the card is free.</summary>
    public QelPartyMemberInfo? Member { get; private set; }

    /// <summary>
    /// The callbacks receive the card and not a member, so they must read Member when called and
    /// expect null.
    /// </summary>
    public PartyCard(QelWorldHudUI hud, UiNode root, int number, Action<PartyCard> onPress, Action<PartyCard> onDouble, Action<PartyCard> onRight,
        Func<PartyCard, (string Title, string About)> tooltip)
    {
        Node = UiNode.TopLeft(root, $"QpSlot_{number}", 3, 22, 122, 50);
        _glow = Picture(Node, "SelectGlow", Pictures + "grope_select.png", -3, -3.5f, 126, 44);
        _frame = Picture(Node, "Frame", Pictures + "window.png", 0, 0, 120, 42.5f);
        // Picture makes its images deaf to the pointer, so the frame is switched on here to
        // receive the presses, clicks and tooltip added below.
        _frame.TakesHits = true;
        var button = _frame.Node.Add<Button>();
        button.Clicked += () => onPress(this);
        var clicks = _frame.Node.Add<QelPointerRightClick>();
        (clicks.OnRightClick, clicks.OnDoubleClick) = (() => onRight(this), () => onDouble(this));
        // The tooltip function runs once for the title and again for the text, when they are asked
        // for, so both follow whoever is bound by then.
        _frame.Node.Add<QelHudSimpleTooltip>().Configure(hud, () => tooltip(this).Title, () => tooltip(this).About);

        var mask = Picture(Node, "PortMask", Pictures + "face.png", 4.75f, 4.75f, 26.5f, 26.5f).Rect;
        mask.Add<Mask>().BySprite = true;
        _portrait = Picture(mask, "Portrait", null, 0, 0, 26.5f, 26.5f);
        _veil = Picture(mask, "FarawayOverlay", Pictures + "face_faraway.png", 0, 0, 26.5f, 26.5f);
        _warning = Picture(mask, "LowHpWarn", Pictures + "face_warning.png", 0, 0, 26.5f, 26.5f);
        _warning.Color = new(1, 1, 1, 0.65f);
        _race = Picture(Node, "RaceMark", null, -1.5f, 1, 14, 14);

        var pill = UiNode.TopLeft(Node, "LvPill", 2.5f, 34.5f, 31, 12.2f);
        pill.Add<Image>().Color = new(0.06f, 0.075f, 0.1f, 0.92f);
        pill.Need<Image>().TakesHits = false;
        AddGoldBorder(pill, new(0.64f, 0.54f, 0.28f, 0.85f));
        _level = MakeSharpText(pill, "Lv", default, new(31, 12.2f), 8, TextAlign.MiddleCentre, new(1, 0.93f, 0.62f), bold: true);
        _flag = Picture(Node, "LeaderFlag", "interface/ifcommon/com_pt_leader.png", 28, 5, 11, 11);
        var room = UiNode.TopLeft(Node, "NameClip", 40, 3, 78, 14.5f);
        _name = MakeSharpText(room, "Name", default, new(76, 14.5f), 9, TextAlign.MiddleLeft, Color.White, bold: true);
        (_name.Wraps, _name.BestFit) = (false, (12, 18));
        _hp = Bar("HpBar", 20.8f);
        _mp = Bar("MpBar", 26.2f);
        Buffs = new(hud, Node);
        Node.SetActive(false);
    }

    static Image Picture(UiNode parent, string name, string? picture, float x, float y, float w, float h) =>
        AddQelSprite(UiNode.TopLeft(parent, name, x, y, w, h), UiSp(picture), Color.White, raycast: false);

    Image Bar(string name, float y)
    {
        // It starts without a sprite, because the near and far pictures are chosen at each
        // painting.
        var bar = Picture(Node, name, null, 39, y, 75, 4);
        (bar.Kind, bar.Color) = (ImageKind.FilledFromLeft, Color.White);
        return bar;
    }

    public void Bind(QelPartyMemberInfo? member, bool isChosen, Sprite? portrait)
    {
        // Set even when null: that is what makes later paintings and presses pass over a free
        // card.
        Member = member;
        Node.SetActive(member != null);
        if (member == null) return;
        _race.Sprite = RaceSign(member.race);
        _portrait.Sprite = portrait;
        _glow.Node.SetActive(isChosen);
        PlayerText.Show(_name, member.name);
        _level.Text = QelLocalization.LevelMark + member.level;
    }

    /// <summary>
    /// Can be repeated without a new Bind, which is how the regular polls keep the card current.
    /// </summary>
    public void ApplyQuickPartySlotProximityVisuals(bool isLeader)
    {
        if (Member is not { } member) return;
        bool isNear = member.isNear;
        // Clamped because the tints below are computed from it and should stay within their range.
        float far = Math.Clamp(member.farawayRatio, 0, 1);
        _frame.Color = isNear ? Color.White : new(0.76f, 0.8f, 0.88f, 0.92f);
        _race.Color = isNear ? Color.White : new(0.7f, 0.74f, 0.82f, 0.85f);
        _flag.Color = isNear ? Color.White : new(0.72f, 0.76f, 0.84f, 0.85f);
        _glow.Color = isNear ? Color.White : new(0.55f, 0.72f, 0.95f, 0.65f);
        // Near members darken gradually: a ratio of 0.5 gives 0.89, 0.92, 0.96. One who is not
        // near gets a fixed grey-blue whatever the ratio.
        _portrait.Color = isNear ? new(1 - 0.22f * far, 1 - 0.16f * far, 1 - 0.08f * far) : new(0.58f, 0.65f, 0.76f);
        // Distance goes before rank: a leader who is not near is grey, not gold.
        _name.Color = !isNear ? new(0.56f, 0.62f, 0.72f) : isLeader ? new(1, 0.92f, 0.5f) : new(0.96f, 0.97f, 0.99f);
        _flag.Node.SetActive(isLeader);
        (_hp.Sprite, _hp.Fill) = (_bars[isNear ? 0 : 1], member.hpPct);
        (_mp.Sprite, _mp.Fill) = (_bars[isNear ? 2 : 3], member.mpPct);
        _warning.Node.SetActive(isNear && member.hpPct < WarnsBelow);
        _veil.Node.SetActive(!isNear || far > 0.01f);
        // A near member at 0.5 passes the 0.35 step but not 0.6, so gets veil 2 ("_70").
        _veil.Sprite = _veils[VeilFor(isNear, far)];
        _veil.Color = new(1, 1, 1, isNear ? 0.72f : 0.86f);
    }

    /// <summary>Its number among the veils: thicker the farther away the member is.</summary>
    internal static int VeilFor(bool isNear, float far) => !isNear ? 5 : far switch
    {
        >= 0.82f => 4,
        >= 0.6f => 3,
        >= 0.35f => 2,
        >= 0.12f => 1,
        _ => 0,
    };
}
