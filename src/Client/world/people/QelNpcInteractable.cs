/*
 * Turns a spawned node into somebody the player can click and talk to. The spawner adds the
 * component and then calls either InitNpc or InitGate, once, which sets NpcDef and adds collider,
 * idle animation and name plate. A gate gets a definition made from its city, so that talk and
 * names treat it like a person, while IsTeleportGate marks where the two differ.
 */
namespace Client;

/// <summary>A person of the city, or its teleport gate, that the player can talk to.</summary>
public sealed partial class QelNpcInteractable : Component
{
    /// <summary>
    /// Starts as an empty definition, so it can be read before either Init has run.
    /// </summary>
    public QelNpcSpawnDef NpcDef { get; private set; } = new();
    public bool IsTeleportGate { get; internal set; }
    public QelCityDef? GateCityDef { get; private set; }

    /// <summary>
    /// Asked both by FloorFor at the spawn and by SettleOnFloor later, so the two agree on who
    /// belongs on a dock.
    /// </summary>
    static bool IsAtWater(QelNpcSpawnDef npc) => npc.role is "ferry" or "flyship" || npc.code.Has("WATERMAN");

    /// <summary>The floor for somebody of this kind: a dock for boatmen.</summary>
    public static float FloorFor(QelNpcSpawnDef npc, Vector3 place) =>
        IsAtWater(npc) ? Floors.SampleDockOrGroundY(place, place.Y) : Floors.SampleNpcFloorY(place, place.Y);

    public void InitNpc(QelNpcSpawnDef def, UiNode? plateParent)
    {
        NpcDef = def;
        // A collider that came with the model is kept, even an inactive one.
        if (!Node.GetInChildren<Collider>(alsoInactive: true)) AddCollider(24, 11);
        PlayIdleAnimation();
        // Three heights, by number, so that names of neighbours overlap less: objId 7 leaves 1 and
        // gets 1.6 + 21.5 = 23.1.
        CreateNameplate(plateParent, def.name, GetNpcColor(def.role), Math.Abs(def.objId) % 3 * 1.6f + 21.5f);
        // Needs the badge that CreateNameplate has just made.
        RefreshQuestBadge();
    }

    public void InitGate(QelCityDef city, UiNode? plateParent)
    {
        (GateCityDef, IsTeleportGate) = (city, true);
        // Must follow the line above only in so far as later refreshes read GateCityDef to build
        // name and greeting again.
        NpcDef = new()
        {
            objId = city.gateId, code = city.gateCode, name = GateName(city), cityId = city.id, role = "teleport",
            greeting = GateGreeting(city),
            mapIcon = "interface/worldmap/map/xy_ferry.ddj",
        };
        AddStone();
        AddCollider(82, 46);
        PlayIdleAnimation();
        PortalLook.EnsurePortalVisuals(Node);
        CreateNameplate(plateParent, NpcDef.name, QelUiFactory.QelOwnerGuildColor, 34);
    }

    /// <summary>
    /// Only a home town offers itself as the place of return, so its text differs.
    /// RefreshNameplateText calls this again after a change of language.
    /// </summary>
    static string GateGreeting(QelCityDef city) => QelWorldManager.IsHomeTownCity(city)
        ? $"Đây là Cánh Cổng Không Gian tại {city.name}. Ngươi có thể chỉ định nơi đây làm điểm hồi thành / hồi sinh hoặc di chuyển tức thời tới các "
            + "thành thị khác trên Con Đường Lam Vũ."
        : $"Đây là Cánh Cổng Không Gian tại {city.name}. Ngươi có thể di chuyển tức thời tới các thành thị trên Con Đường Lam Vũ.";

    /// <summary>A gate moves a little, so its shape hangs on bones; as a solid it stands still.</summary>
    void AddStone()
    {
        List<SkinnedRenderer> shapes = [];
        Node.Collect(shapes, alsoInactive: true);
        BurningFires.Light(Node, shapes.SelectMany(shape => shape.Materials));
        // The mesh goes in as it is, without the bones, on the node of its own shape so that it
        // sits in the same place.
        foreach (var shape in shapes) if (shape.Mesh) shape.Node.Add<Collider>().SetMesh(shape.Mesh);
    }

    /// <summary>What a click finds.</summary>
    void AddCollider(float height, float radius) => Node.Add<Collider>().SetCapsule(new(0, height / 2, 0), radius, height);

    void PlayIdleAnimation()
    {
        var notes = Node.Get<QelModelMetadata>();
        // A model without notes or without an idle clip simply stands still.
        if (!notes) return;
        var player = Node.GetOrAdd<ClipPlayer>();
        player.RunsUnseen = false;
        player.AddMissing(notes.clips);
        var idle = notes.GetActionClip("default", 0);
        if (!idle) return;
        // Before Play, so that the clip doesn't end after its first round.
        player.StateOf(idle).Loops = true;
        player.Play(idle.Name);
    }

    /// <summary>Towards whoever speaks.</summary>
    public void FaceTowards(Vector3 worldTarget)
    {
        // Height is dropped so that nobody tilts. Within half a unit there is no clear direction,
        // and a zero way could not be normalized.
        var way = (worldTarget - Node.Position) with { Y = 0 };
        if (!IsTeleportGate && way.LengthSquared() > 0.25f) Node.Rotation = QelPlayerController.LookRotationVisual(Vector3.Normalize(way));
    }
}
