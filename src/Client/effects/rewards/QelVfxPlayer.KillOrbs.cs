/*
 * Turns the rewards of a kill into a ring of orbs that fly to the player. SpawnKillSpiritOrbs gets
 * the counts from OrbCounts, describes one group for each kind of reward and calls EmitOrb for
 * each orb. EmitOrb takes a resting orb or has MakeOrb build one, dresses it in the shared
 * materials from LookOf and starts its flight. Resting orbs and looks are kept in HostState
 * between kills.
 */
namespace Client;

// What a kill gives, as light that flies from the monster to the player.
public static partial class QelVfxPlayer
{
    /// <summary>How many, how large, and what plays when the first and the last one arrive.</summary>
    readonly record struct OrbGroup(int Count, Color Color, float Size, float FirstDelay, float DelayStep, Texture Glow, Texture Core,
        string ArriveEfp);

    /// <summary>Orbs of one kind look the same at every kill.</summary>
    readonly record struct OrbLook(Material Glow, Material Core, Material Tail, Gradient Colors);

    sealed class OrbLooks : Dictionary<(Texture Glow, Texture Core, Color), OrbLook>;

    static OrbLook LookOf(in OrbGroup group)
    {
        // Size is not part of the key, since it changes the orb and its tail but not the
        // materials. Kills by the dozen thus reuse one set for each pair of pictures and colour.
        var (known, key) = (HostState<OrbLooks>.Value, (group.Glow, group.Core, group.Color));
        if (!known.TryGetValue(key, out var look))
            known[key] = look = new(QelEfpRuntime.MakeEfpMaterial(group.Glow, group.Color, additive: true, 1.85f),
                QelEfpRuntime.MakeEfpMaterial(group.Core, Color.White, additive: true, 2.2f),
                QelEfpRuntime.MakeEfpMaterial(GetSoftGlowTexture(), group.Color, additive: true, 1.65f),
                new([new(Color.White, 0), new(group.Color, 0.35f), new(group.Color, 1)], [new(0.95f, 0), new(0.6f, 0.5f), new(0, 1)]));
        return look;
    }

    public static void SpawnKillSpiritOrbs(Vector3 mobCorePos, Node? playerTarget, long expGain, int spExpGain, int zerkGain, bool isUniqueBoss)
    {
        if (!playerTarget) return;
        var (exp, spExp, zerk) = OrbCounts(expGain, spExpGain, zerkGain, isUniqueBoss);
        var soft = GetSoftGlowTexture();
        Texture expGlow = FirstOf(soft, "vfx/exp"), spGlow = FirstOf(soft, "vfx/sp"), spCore = FirstOf(spGlow, "vfx/sp-1");
        ReadOnlySpan<OrbGroup> groups =
        [
            new(exp, new(0.45f, 1, 0.78f), isUniqueBoss ? 4.2f : 3.2f, 0, 0.055f, expGlow, FirstOf(expGlow, "vfx/exp-1"), "battle/hwan_bws.efp"),
            new(spExp, new(1, 0.78f, 0.26f), isUniqueBoss ? 4 : 3, 0.06f, 0.065f, spGlow, spCore, "battle/hwan_rws.efp"),
            new(zerk, new(1, 0.36f, 0.52f), isUniqueBoss ? 4.8f : 3.6f, 0.12f, 0.08f, FirstOf(soft, "vfx/n-light-02red", "vfx/eu_multi_shine"),
                spCore, "battle/hwan_v.efp"),
        ];
        // The number runs on across the groups, so that all orbs of a kill share one circle and
        // only its very first and very last play an arrival.
        int number = 0, total = exp + spExp + zerk;
        foreach (var group in groups)
            for (int i = 0; i < group.Count; i++, number++)
                EmitOrb(mobCorePos, playerTarget, group, group.FirstDelay + i * group.DelayStep, number, total, isUniqueBoss);
    }

    /// <summary>
    /// A unique boss gives fixed counts whatever the gains. Otherwise experience gives at least 3
    /// and skill experience at least 2, even for a gain of zero; only the last kind can be absent.
    /// Gains of 60000, 500 and 0 make 5 + 2 + 0 = 7 orbs.
    /// </summary>
    internal static (int Exp, int SpExp, int Zerk) OrbCounts(long expGain, int spExpGain, int zerkGain, bool isUniqueBoss) => isUniqueBoss ? (9, 6, 4)
        : (expGain >= 50000 ? 5 : 3, spExpGain > 999 ? 3 : 2, zerkGain <= 0 ? 0 : zerkGain < 50 ? 1 : 2);

    static void EmitOrb(Vector3 from, Node target, in OrbGroup group, float delay, int number, int total, bool isUniqueBoss)
    {
        var spares = HostState<Spares<QelKillSpiritOrbBehaviour>>.Value;
        var orb = spares.Take();
        if (!orb) orb = MakeOrb(spares);
        // Must come before Init, which takes the node's position as the start of the flight.
        orb.Node.Position = from;
        var look = LookOf(group);
        orb.Wear(look.Glow, look.Core);
        // A resting orb may have served another kind, so material, colours and width of the tail
        // are set on each use.
        var tail = orb.Node.Need<TrailRenderer>();
        tail.Material = look.Tail;
        tail.Colors = look.Colors;
        tail.StartWidth = 0.42f * group.Size;

        // An even share of the circle plus some scatter. The cast matters: whole-number division
        // would give 0 for each orb. The total is at least 5, so it never divides by zero.
        float angle = (float)number / total * MathF.Tau + Rng.Range(-0.45f, 0.45f);
        float radius = isUniqueBoss ? Rng.Range(14f, 26f) : Rng.Range(8f, 16f);
        var burst = new Vector3(MathF.Cos(angle) * radius, Rng.Range(6f, isUniqueBoss ? 22 : 15), MathF.Sin(angle) * radius);
        // With 7 orbs these are numbers 0 and 6; the others get null and vanish without an effect.
        bool isSeenToArrive = number == 0 || number == total - 1;
        orb.Init(burst, target, delay, Rng.Range(0.72f, 1.15f), group.Size, group.Color, isSeenToArrive ? group.ArriveEfp : null);
    }

    /// <summary>
    /// Sets only what is the same for each orb. Spares must be set here, because the orb returns
    /// itself there when its flight ends.
    /// </summary>
    static QelKillSpiritOrbBehaviour MakeOrb(Spares<QelKillSpiritOrbBehaviour> spares)
    {
        var node = new Node("QelKillOrb");
        var tail = node.Add<TrailRenderer>();
        tail.Time = 0.28f;
        tail.LeastDistance = 0.35f;
        tail.EndWidth = 0.02f;
        tail.CapVertices = 2;
        tail.CastsShadow = false;
        var orb = node.Add<QelKillSpiritOrbBehaviour>();
        orb.Spares = spares;
        return orb;
    }
}
