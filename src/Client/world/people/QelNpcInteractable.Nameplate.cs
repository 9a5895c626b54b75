namespace Client;

// The name over the head, with a sign for who has a task.
public sealed partial class QelNpcInteractable
{
    const float SeenTo = 265, Behind = -12, SettledWithin = 260, NameGap = 2;
    const float GateRoom = 45;
    const int MostSteps = 3;
    static readonly Color BadgeColor = new(1, 0.88f, 0.15f);

    readonly SeenThrough _seenThrough = new();
    readonly HeadInView _headInView = new();
    TextBlock _nameLabel = null!;
    TextBlock? _questBadge;
    UiNode? _plateRt;
    float _plateYOffset = 22;
    bool _regroundedNearPlayer;

    /// <summary>The stones of a gate that let the player be seen let a press through too.</summary>
    public bool IsOpened => IsTeleportGate && _seenThrough.IsOpen;

    static Color GetNpcColor(string role) =>
        role is "teleport" or "ferry" or "flyship" ? QelUiFactory.QelOwnerGuildColor : QelUiFactory.QelNpcNameColor;

    void CreateNameplate(UiNode? plateParent, string labelText, Color col, float yOffset)
    {
        if (!plateParent) return;
        _plateYOffset = yOffset;
        _plateRt = new UiNode("NpcPlate_" + labelText, plateParent) { Size = new(240, 44) };
        _nameLabel = OverheadPlate.CreateSharpPlateText(_plateRt, "Name", new(460, 40), 22, col);
        _nameLabel.Text = labelText;
        _nameLabel.IsBold = col == QelUiFactory.QelOwnerGuildColor;   // pale blue is thin before sky and water
        var badge = new UiNode("QuestBadge", _plateRt) { Size = new(40, 24), AnchoredPosition = new(0, 20) };
        _questBadge = badge.Add<TextBlock>();
        QelUiFactory.ApplyAuthenticOverheadTextStyle(_questBadge, 18, BadgeColor);
        _questBadge.IsBold = true;
    }

    public void RefreshQuestBadge()
    {
        if (!_questBadge || IsTeleportGate) return;
        var world = QelWorldManager.Instance;
        int state = world && world.Stats && world.Stats.CharData != null ? world.GetNpcQuestBadgeState(NpcDef.code) : 0;
        _questBadge.Text = state switch { 1 => "!", 2 => "?", _ => "" };
    }

    static string GateName(QelCityDef city) => $"{city.name} — {QelLocalization.TranslateUiText("Cổng Dịch Chuyển")}";

    /// <summary>After a change of the language.</summary>
    public void RefreshNameplateText()
    {
        if (!_nameLabel) return;
        if (GateCityDef != null) (NpcDef.name, NpcDef.greeting) = (GateName(GateCityDef), GateGreeting(GateCityDef));
        _nameLabel.Text = NpcDef.name;
    }

    protected override void LateTick()
    {
        if (IsTeleportGate) _seenThrough.UpdateBuilding(Node);
        else _seenThrough.Update(Node);
        var camera = QelGameFlowManager.GetCachedMainCamera();
        if (!_plateRt || !camera) return;
        var way = Node.Position - camera.Node.Position;
        bool isWanted = IsTeleportGate || QelWorldWindowsUI.OptShowNpcNames;
        if (isWanted && !_regroundedNearPlayer && !IsTeleportGate && way.LengthSquared() < SettledWithin * SettledWithin)
        {
            _regroundedNearPlayer = true;
            SettleOnFloor();
            way = Node.Position - camera.Node.Position;
        }
        float limit = SeenTo * QelWorldWindowsUI.OptCharSightMultiplier;
        bool isShown = isWanted && way.LengthSquared() <= limit * limit && Vector3.Dot(way, camera.Node.Forward) > Behind
            && _headInView.HasBody(Node);
        var overHead = Node.Position + new Vector3(0, _plateYOffset, 0);
        isShown = isShown && !_headInView.IsHidden(camera, IsTeleportGate ? BeforeGate(overHead, camera.Node.Position) : overHead);
        var head = isShown ? camera.WorldToScreen(overHead) : default;
        if (head.Z > 0 && QelWorldManager.Instance is var world && world)
            head = FreePlace(world, head, IsTeleportGate ? default : BodyOnScreen(camera));
        OverheadPlate.Place(_plateRt, head);
    }

    /// <summary>A gate's own stones don't hide its name, the houses before them do.</summary>
    static Vector3 BeforeGate(Vector3 name, Vector3 eye) =>
        Vector3.Lerp(name, eye, MathF.Min(GateRoom / MathF.Max(Vector3.Distance(name, eye), 1), 0.9f));

    /// <summary>Beside the HUD and the hero's back, above other names.</summary>
    Vector3 FreePlace(QelWorldManager world, Vector3 head, in UiRect body)
    {
        var room = RoomOfName(_plateRt!.ToScreenMatrix.M11);
        if (world.Hud) head = new(world.Hud.BesideHud(new(head.X, head.Y), room, body), head.Z);
        if (world.PlayerCtrl) head = world.PlayerCtrl.BesideBody(head, room);
        if (world.RemotePlayers) head.Y = world.RemotePlayers.Names.Add(head.X, head.Y + room.Min.Y, room.Size, MostSteps) - room.Min.Y;
        return head;
    }

    /// <summary>What the name must not cover, in pixels: close to the eye head and shoulders, else all of him.</summary>
    UiRect BodyOnScreen(Camera camera)
    {
        const float Bust = 6, HalfWidth = 1.5f;
        float height = _plateYOffset - NameGap;
        var crown = Node.Position + new Vector3(0, height, 0);
        var body = OverheadPlate.BodyOnScreen(camera, crown, height, HalfWidth);
        return OverheadPlate.IsSmall(body, _plateRt!) ? body : OverheadPlate.BodyOnScreen(camera, crown, Bust, HalfWidth);
    }

    /// <summary>Around the plate's place, with the sign for a task.</summary>
    UiRect RoomOfName(float unit)
    {
        float half = _nameLabel.PreferredWidth / 4 + 3;
        return new(new Vector2(-half, -9) * unit, new Vector2(half, _questBadge!.Text.Length > 0 ? 32 : 9) * unit);
    }

    /// <summary>Once, when the eye first comes near: only now the things around are solid.</summary>
    void SettleOnFloor()
    {
        var here = Node.Position;
        float expected = NpcDef.pos.Length > 1 ? NpcDef.pos[1] : here.Y;
        if (IsAtWater(NpcDef))
        {
            var dock = QelWorldManager.SampleDockOrGroundPos(here, here.Y);
            if (Vector3.Distance(dock, here) <= 42) Node.Position = dock;
            return;
        }
        float floor = QelWorldManager.SampleNpcFloorY(here, expected), step = MathF.Abs(floor - here.Y);
        if (float.IsFinite(floor) && step is > 0.2f and <= 28) Node.Position = here with { Y = floor };
    }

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
            if (MathF.Abs(off.X) <= 108 && MathF.Abs(off.Y) <= 18) return npc;
        }
        return null;
    }

    /// <summary>The person whose written name is there; the one on top where names overlap.</summary>
    public static QelNpcInteractable? FindPersonByNameplateAtScreenPos(Vector2 screenPos)
    {
        var world = QelWorldManager.Instance;
        if (!world) return null;
        for (int i = world.ActiveNpcs.Count - 1; i >= 0; i--)
            if (world.ActiveNpcs[i] is var npc && npc && !npc.IsTeleportGate && npc.IsNameAt(screenPos)) return npc;
        return null;
    }

    bool IsNameAt(Vector2 pixel)
    {
        if (!_plateRt || !_plateRt.IsActive) return false;
        var off = Vector2.Abs(pixel - _plateRt.ScreenPosition) / _nameLabel.Rect.ToScreenMatrix.M11;
        return off.Y <= _nameLabel.FontSize * 0.7f && off.X <= _nameLabel.PreferredWidth / 2 + 4;
    }
}
