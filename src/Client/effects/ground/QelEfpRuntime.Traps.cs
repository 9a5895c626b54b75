/*
 * SpawnGroundTrap sets a trap node on the ground, gives it an effect and, unless it is a fire
 * trap, a ring, then passes radius, life and callback to QelGroundTrapBehaviour. The present fire
 * trap is kept in TrapState, so that the next one can replace it and ClearFireTrap can remove it.
 */
namespace Client;

// Traps on the ground. Of the wizard's fire traps there is one at a time.
public static partial class QelEfpRuntime
{
    sealed class TrapState
    {
        public Node? FireTrap;
    }

    /// <summary>It stays in the town where it was set.</summary>
    internal static void ClearFireTrap() => EngineObject.Destroy(HostState<TrapState>.Value.FireTrap);

    /// <param name="onTrigger">Told once, with the first monster that steps on it.</param>
    public static void SpawnGroundTrap(QelSkillDef? sk, Vector3 centerPos, Color col, Action<QelSkillDef, Vector3, QelMonsterAI>? onTrigger)
    {
        if (sk == null) return;
        bool isFire = sk.Is(Act.FireTrap);
        float ground = QelWorldManager.SampleTerrainY(centerPos, centerPos.Y, terrainOnly: false);
        var trap = new Node("Trap_" + sk.baseCode) { Position = centerPos with { Y = ground + (isFire ? 0.15f : 0.4f) } };
        if (isFire)
        {
            var last = HostState<TrapState>.Value;
            // The old node goes before the field is overwritten, as nothing else here remembers
            // it. Other traps skip this and may lie side by side.
            EngineObject.Destroy(last.FireTrap);
            last.FireTrap = trap;
        }
        float radius = TrapRadius(sk, isFire), life = sk.buffDurationSec > 2 ? sk.buffDurationSec : 12;
        // The first path that is not empty wins: buff, then hit, then cast.
        string effect = sk.buffEfp.Length > 0 ? sk.buffEfp : sk.hitEfp.Length > 0 ? sk.hitEfp : sk.castEfp;
        SpawnPhaseEfpHandle(effect, trap.Position, Quaternion.Identity, col, isFire ? life : 6, trap, isFire ? 1 : 0.9f, loopUntilExpiry: true);
        GroundCloth? ring = null;
        if (!isFire)
        {
            var texture = ResolveVfxTexture("vfx/circle_double");
            ring = GroundCloth.Ring("TrapRing", trap,
                MakeEfpMaterial(texture ? texture : QelVfxPlayer.GetSoftGlowTexture(), col.WithAlpha(0.72f), additive: true));
        }
        trap.Add<QelGroundTrapBehaviour>().Init(sk, radius, onTrigger, life, isFire ? 300 : 0, ring);
    }

    /// <summary>
    /// A fire trap takes a width above 1 as it is. Otherwise an aoeRadius of 60 gives 33, one of
    /// 120 is cut from 66 to 55, and one of 5 or less gives 22.
    /// </summary>
    static float TrapRadius(QelSkillDef sk, bool isFire) =>
        isFire && sk.aoeWidth > 1 ? sk.aoeWidth : sk.aoeRadius > 5 ? Math.Clamp(0.55f * sk.aoeRadius, 12, 55) : 22;
}
