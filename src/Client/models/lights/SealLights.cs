/*
 * Decides which lights a weapon or shield wears and hangs them on its bones. Attach tries the
 * seal's lights and from level 8 the enchantment's, both spawned through Hang at the bone that
 * BoneOf finds; on weapons LayAlongBlade then stretches some of them from hilt to tip. If none
 * came into being, and no option forbids them, AddGlints puts a QelEquipGlowRig there instead,
 * measured by RoomOf.
 */
namespace Client;

/// <summary>What shines about sealed things, and about those of the highest levels.</summary>
static class SealLights
{
    const float ForEver = 99999;
    const int EnchantedFrom = 8;

    static readonly string[] OnWeapon = ["ai_start", "Bone03", "ai_end", "Bone01"], OnShield = ["Bone01"];

    public static void Attach(Node thing, QelGameItemDef def, int optLevel, bool isShield)
    {
        if (def.sealTier < 1 && optLevel < EnchantedFrom) return;
        // An option that refuses these effects also leaves nothing shown; without this check the
        // sparkles would stand in for what was turned off.
        bool isRefused = QelEfpRuntime.IsRefusedByOption("system/");
        int shown = def.sealTier > 0 ? ShowSeal(thing, def, isShield) : 0;
        if (optLevel >= EnchantedFrom && ShowEnchantment(thing, def, optLevel, isShield)) shown++;
        if (shown == 0 && !isRefused) AddGlints(thing, def.sealTier, optLevel, isShield);
    }

    static int ShowSeal(Node thing, QelGameItemDef def, bool isShield)
    {
        var tint = def.sealTier switch { >= 3 => new Color(1, 0.74f, 0.24f), 2 => new(0.96f, 0.34f, 0.78f), _ => new(0.56f, 0.76f, 1) };
        int shown = 0;
        var parts = QelWorldDatabase.Instance.GetItemRareEfps(def.code);
        foreach (var part in parts)
        {
            // The scale is a percentage: 150 gives 1.5 and 400 is cut to 3, while anything under
            // 11 gives 1.35.
            float scale = part.scale < 11 ? 1.35f : Math.Clamp(part.scale / 100f, 0.55f, 3);
            if (part.efp.Length > 0 && Hang(part.efp, BoneOf(thing, part.bone, isShield), tint, scale) is var light && light)
            {
                shown++;
                if (!isShield && part.efp.HasAny("raretype_a", "raretype_b") && !part.efp.Has("_add")) LayAlongBlade(light, thing, def, scale);
            }
        }
        // Listed parts rule out the default light, even when none of them could be spawned.
        if (parts.Length > 0) return shown;
        string step = Math.Min(def.sealTier, 3) switch { 3 => isShield ? "c" : "3", 2 => isShield ? "b" : "2", _ => isShield ? "a" : "1" };
        string path = isShield ? $"system/system_rareshield_{step}.efp" : $"system/system_raretype_a_step{step}.efp";
        return Hang(path, BoneOf(thing, isShield ? "Bone01" : "ai_end", isShield), tint, isShield ? 1.3f : 1.75f) ? 1 : 0;
    }

    /// <summary>The light fits any length of blade, and the limbs of a bow.</summary>
    static void LayAlongBlade(Node light, Node thing, QelGameItemDef def, float scale)
    {
        var (hilt, tip) = (thing.FindDeep("ai_start"), thing.FindDeep("ai_end"));
        if (!hilt || !tip) return;
        var (from, to) = (hilt.Position, tip.Position);
        if (def.typeId4 == Arms.Bow) (from, to) = LimbsOf(thing);
        // The light is itself scaled, so the span is divided by that scale: a tip 9 units from the
        // bone at scale 1.5 is set as 6 and drawn at 9.
        var bone = light.Parent!;
        (from, to) = (bone.PointToLocal(from) / scale, bone.PointToLocal(to) / scale);
        if (def.code.Has("TSTAFF")) to = from + (to - from) * 1.85f;
        light.Need<QelEfpGraphInstance>().SetBladeSpan(from, to);
    }

    /// <summary>
    /// Only the longest side of the bounds counts: extents of (1, 4, 0.5) give ends 4 either way
    /// along Y from the centre, which are then turned into world space.
    /// </summary>
    internal static (Vector3 From, Vector3 To) LimbsOf(Node bow)
    {
        var room = RoomOf(bow);
        var half = room.Extents;
        half = half.X > MathF.Max(half.Y, half.Z) ? new(half.X, 0, 0) : half.Y > half.Z ? new(0, half.Y, 0) : new(0, 0, half.Z);
        return (bow.PointToWorld(room.Centre - half), bow.PointToWorld(room.Centre + half));
    }

    /// <summary>
    /// Joins the bounds as the meshes give them, without the poses of their nodes, and counts
    /// inactive parts too; with no mesh the result stays empty, which AddGlints checks.
    /// </summary>
    static Bounds RoomOf(Node thing)
    {
        var room = Bounds.Empty;
        var parts = new List<MeshRenderer>();
        thing.Collect(parts, alsoInactive: true);
        foreach (var part in parts) if (part.Mesh) room.Include(part.Mesh.Bounds);
        return room;
    }

    static bool ShowEnchantment(Node thing, QelGameItemDef def, int optLevel, bool isShield)
    {
        var entry = QelWorldDatabase.Instance.GetItemEnchantEfp(def.code);
        // An entry without a path still decides the bone; only the path falls back.
        string path = entry is { efp.Length: > 0 } ? entry.efp : isShield ? "system/system_enchantshield_a_01.efp" : "system/system_enchant_a_01.efp";
        var bone = BoneOf(thing, entry != null ? entry.bone : isShield ? "Bone01" : "ai_end", isShield);
        float scale = entry is { scale: >= 11 } ? Math.Clamp(entry.scale / 100f, 0.55f, 2.8f) : isShield ? 1.25f : 1.65f;
        var light = Hang(path, bone, AuraShells.GlowOf(optLevel).WithAlpha(optLevel >= 12 ? 1 : optLevel >= 10 ? 0.96f : 0.9f), scale);
        if (light && !isShield) LayAlongBlade(light, thing, def, scale);
        return light;
    }

    static Node? Hang(string path, Node bone, Color tint, float scale)
    {
        var light = QelEfpRuntime.SpawnPhaseEfpHandle(path, bone.Position, bone.Rotation, tint, ForEver, bone, attachToBone: true,
            loopUntilExpiry: true);
        if (light) light.SetLocalPose(Vector3.Zero, Quaternion.Identity, new(scale));
        return light;
    }

    static Node BoneOf(Node thing, string name, bool isShield)
    {
        var bone = name.Length > 0 ? thing.FindDeep(name) : null;
        // Searches on only while no bone is found, so the order of the list is the order of
        // preference, and the thing itself comes last.
        foreach (string other in isShield ? OnShield : OnWeapon) if (!bone) bone = thing.FindDeep(other);
        return bone ? bone : thing;
    }

    static void AddGlints(Node thing, int sealTier, int optLevel, bool isShield)
    {
        var room = RoomOf(thing);
        if (room.IsEmpty) room = isShield ? Bounds.Around(new(0, 1.2f, 0), new(6, 1.4f, 6.5f)) : Bounds.Around(new(0, 0, -4.5f), new(1.4f, 1.4f, 8));
        // A blade points towards negative Z: with Min.Z at -10 it runs from -1.8 to -9, with -2
        // from -1 to -3.4, so the run is never shorter than 2.4.
        var start = isShield ? room.Centre with { Y = room.Max.Y + 0.24f } : room.Centre with { Z = MathF.Min(0.18f * room.Min.Z, -1) };
        var end = isShield ? start : start with { Z = MathF.Min(start.Z - 2.4f, 0.9f * room.Min.Z) };
        new Node("QelEquipGlowRig", thing) { Layer = thing.Layer }.Add<QelEquipGlowRig>()
            .Configure(start, end, room.Size, sealTier, optLevel, isShield, AuraShells.GlowOf(optLevel));
    }
}
