/*
 * Keeps a name plate over each person or gate, and finds whose name lies under a point of the
 * screen. CreateNameplate makes the plate under a parent of the interface, not under the person,
 * so LateTick must carry it along in each frame and Destroyed must remove it. Without a parent
 * there is no plate, and the other methods check for that. LateTick also sets a person on the
 * floor once, when the camera first comes near.
 */
namespace Client;

// The name over the head, with a sign for who has a task.
public sealed partial class QelNpcInteractable
{
    /// <summary>
    /// Behind is a depth along the camera's view: a person up to 12 units behind the camera still
    /// counts as in front, since the name hangs well above the feet that are measured.
    /// </summary>
    const float SeenTo = 265, Behind = -12, SettledWithin = 260;
    static readonly Color BadgeColor = new(1, 0.88f, 0.15f);

    readonly SeenThrough _seenThrough = new();
    TextBlock _nameLabel = null!;
    TextBlock? _questBadge;
    UiNode? _plateRt;
    float _plateYOffset = 22;
    bool _regroundedNearPlayer, _hasBody;

    /// <summary>The stones of a gate that let the player be seen let a press through too.</summary>
    public bool IsOpened => IsTeleportGate && _seenThrough.IsOpen;

    static Color GetNpcColor(string role) =>
        role is "teleport" or "ferry" or "flyship" ? QelUiFactory.QelOwnerGuildColor : QelUiFactory.QelNpcNameColor;

    void CreateNameplate(UiNode? plateParent, string labelText, Color col, float yOffset)
    {
        // Plate, label and badge stay null together, so a check of the plate also vouches for the
        // label.
        if (!plateParent) return;
        _plateYOffset = yOffset;
        _plateRt = new UiNode("NpcPlate_" + labelText, plateParent) { Size = new(240, 44) };
        _nameLabel = OverheadPlate.CreateSharpPlateText(_plateRt, "Name", new(460, 40), 22, col);
        _nameLabel.Text = labelText;
        var badge = new UiNode("QuestBadge", _plateRt) { Size = new(40, 24), AnchoredPosition = new(0, 20) };
        _questBadge = badge.Add<TextBlock>();
        QelUiFactory.ApplyAuthenticOverheadTextStyle(_questBadge, 18, BadgeColor);
        _questBadge.IsBold = true;
        (badge.Need<Outline>().Color, badge.Need<Outline>().Distance) = (new(0, 0, 0), new(1.2f, -1.2f));
    }

    public void RefreshQuestBadge()
    {
        // The badge of a gate stays without text.
        if (!_questBadge || IsTeleportGate) return;
        var world = QelWorldManager.Instance;
        // Until the character's data is there, the state is 0 and the badge is empty.
        int state = world && world.Stats && world.Stats.CharData != null ? world.GetNpcQuestBadgeState(NpcDef.code) : 0;
        _questBadge.Text = state switch { 1 => "!", 2 => "?", _ => "" };
    }

    static string GateName(QelCityDef city) => $"{city.name} — {QelLocalization.TranslateUiText("Cổng Dịch Chuyển")}";

    /// <summary>After a change of the language.</summary>
    public void RefreshNameplateText()
    {
        if (!_nameLabel) return;
        // The definition of a gate is its own, made in InitGate, so the texts can be written into
        // it. Both hold translated or composed words and must be built again; a person's name is
        // just read again.
        if (GateCityDef != null) (NpcDef.name, NpcDef.greeting) = (GateName(GateCityDef), GateGreeting(GateCityDef));
        _nameLabel.Text = NpcDef.name;
    }

    protected override void LateTick()
    {
        // Comes before the checks below, so that it also runs for those without a plate.
        if (IsTeleportGate) _seenThrough.UpdateBuilding(Node);
        else _seenThrough.Update(Node);
        var camera = QelGameFlowManager.GetCachedMainCamera();
        if (!_plateRt || !camera) return;
        var way = Node.Position - camera.Node.Position;
        bool isWanted = IsTeleportGate || QelWorldWindowsUI.OptShowNpcNames;
        // Gates are left where they were spawned. For people this also waits until names are
        // switched on.
        if (isWanted && !_regroundedNearPlayer && !IsTeleportGate && way.LengthSquared() < SettledWithin * SettledWithin)
        {
            // Set before the attempt, so it is made once even when no fitting floor is found.
            _regroundedNearPlayer = true;
            SettleOnFloor();
            // The person may just have moved, so the way is measured again for the checks below.
            way = Node.Position - camera.Node.Position;
        }
        // With a multiplier of 2 names are seen up to 530 away. Squares are compared to spare a
        // root.
        float limit = SeenTo * QelWorldWindowsUI.OptCharSightMultiplier;
        bool isShown = isWanted && way.LengthSquared() <= limit * limit && Vector3.Dot(way, camera.Node.Forward) > Behind
            && Bodies.AreThere(Node, ref _hasBody);
        OverheadPlate.Place(_plateRt, isShown ? camera.WorldToScreen(Node.Position + new Vector3(0, _plateYOffset, 0)) : default);
    }

    /// <summary>Once, when the eye first comes near: only now the things around are solid.</summary>
    void SettleOnFloor()
    {
        var here = Node.Position;
        // The height in the data guides the search, as the node may already stand on a wrong
        // floor.
        float expected = NpcDef.pos.Length > 1 ? NpcDef.pos[1] : here.Y;
        if (IsAtWater(NpcDef))
        {
            var dock = Floors.SampleDockOrGroundPos(here, here.Y);
            // A dock farther than 42 is taken for somebody else's, and the person stays. The
            // search for a common floor below is not for boatmen.
            if (Vector3.Distance(dock, here) <= 42) Node.Position = dock;
            return;
        }
        float floor = Floors.SampleNpcFloorY(here, expected), step = MathF.Abs(floor - here.Y);
        // Smaller steps aren't worth a move, larger ones point to another storey: a floor 3 lower
        // is taken, one 40 lower is not.
        if (float.IsFinite(floor) && step is > 0.2f and <= 28) Node.Position = here with { Y = floor };
    }

    /// <summary>
    /// The plate hangs on the interface, so it would outlive the person's node.
    /// </summary>
    protected override void Destroyed() => Destroy(_plateRt);

    /// <summary>Gates are large, their names easy to hit.</summary>
    public static QelNpcInteractable? FindGateByNameplateAtScreenPos(Vector2 screenPos)
    {
        var world = QelWorldManager.Instance;
        if (!world) return null;
        foreach (var npc in world.ActiveNpcs)
        {
            if (!npc || !npc.IsTeleportGate || !npc._plateRt || !npc._plateRt.IsActive) continue;
            var off = screenPos - npc._plateRt.ScreenPosition;
            // Half width and half height in screen pixels, whatever the length of the name. The
            // first gate in the list wins.
            if (MathF.Abs(off.X) <= 108 && MathF.Abs(off.Y) <= 18) return npc;
        }
        return null;
    }

    /// <summary>The person whose written name is there; the one on top where names overlap.</summary>
    public static QelNpcInteractable? FindPersonByNameplateAtScreenPos(Vector2 screenPos)
    {
        var world = QelWorldManager.Instance;
        if (!world) return null;
        // Backwards, since who was added last has the plate drawn on top.
        for (int i = world.ActiveNpcs.Count - 1; i >= 0; i--)
            if (world.ActiveNpcs[i] is var npc && npc && !npc.IsTeleportGate && npc.IsNameAt(screenPos)) return npc;
        return null;
    }

    bool IsNameAt(Vector2 pixel)
    {
        if (!_plateRt || !_plateRt.IsActive) return false;
        // Divided by the label's scale on the screen, so pixels become the label's own units. With
        // a scale of 2 and a font size of 22, the name can be hit up to 15.4 units or 30.8 pixels
        // above and below its middle.
        var off = Vector2.Abs(pixel - _plateRt.ScreenPosition) / _nameLabel.Rect.ToScreenMatrix.M11;
        return off.Y <= _nameLabel.FontSize * 0.7f && off.X <= _nameLabel.PreferredWidth / 2 + 4;
    }
}
