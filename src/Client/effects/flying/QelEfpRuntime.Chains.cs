/*
 * Starts the two shots that hop between monsters, a sword and a bolt of lightning. Each makes a
 * node at the start, turns it to the first stop, adds its visuals and hands the list and callback
 * to a mover, which does the rest. Without a skill nothing is spawned and the callback is not
 * called.
 */
namespace Client;

// What goes on from monster to monster. The callbacks get the number of the hit, from 0 on, and nobody when there is no target.
public static partial class QelEfpRuntime
{
    public static void SpawnChainBounceSwordProjectile(QelSkillDef? sk, Vector3 startPos, List<QelMonsterAI>? hopTargets, Vector3 fallbackPos,
        Color col, float speedUnitsPerSec, Action<int, QelMonsterAI?, Vector3>? onHopArrive)
    {
        if (sk == null) return;
        var sword = new Node("SplashSword_" + sk.baseCode) { Position = startPos };
        var way = FirstStop(hopTargets, fallbackPos) + new Vector3(0, 8.5f, 0) - startPos;
        if (way.LengthSquared() > 0.001f) sword.Rotation = Angles.LookRotation(way);
        // Estimates how long the visuals must last: 3 targets give 3 * 0.42 + 0.35 = 1.61 s, and 5
        // reach the limit of 2.2 s. No list or an empty one counts as one target.
        BuildSwordSpecialVisual(sword, sk, Math.Clamp(Math.Max(hopTargets?.Count ?? 1, 1) * 0.42f + 0.35f, 0.6f, 2.2f));
        sword.Add<QelEfpSplashSwordMover>().Begin(startPos, hopTargets, fallbackPos, Math.Clamp(speedUnitsPerSec, 220, 650), onHopArrive);
    }

    public static void SpawnWizardChainLightning(QelSkillDef? sk, Vector3 startPos, List<QelMonsterAI>? hopTargets, Vector3 fallbackPos,
        Color col, float speedUnitsPerSec, Action<int, QelMonsterAI?, Vector3>? onHopArrive)
    {
        if (sk == null) return;
        var bolt = new Node("WizardChainLight_" + sk.baseCode) { Position = startPos };
        var way = FirstStop(hopTargets, fallbackPos) + new Vector3(0, 11, 0) - startPos;
        if (way.LengthSquared() > 0.001f) bolt.Rotation = SafeLookAlong(way);
        // The default stands in for an empty name only. If the effect cannot be played, the mover
        // still runs and makes its hits unseen.
        var def = FindPlayable(sk.projEfp.Length > 0 ? sk.projEfp : "skill/europe/wizard_light_lighting_b.efp");
        var playing = def == null ? null : AddPart(bolt, "ProjEfp", def, col, 2.2f, 1);
        bolt.Add<QelEfpChainLightningMover>().Begin(startPos, hopTargets, fallbackPos, Math.Clamp(speedUnitsPerSec, 260, 650), playing, onHopArrive);
        ApplySpawnContext(bolt);
    }

    /// <summary>
    /// Looks at the first entry alone; if there is none, or it is gone, the fallback is used. It
    /// serves just for the first turn of the node.
    /// </summary>
    static Vector3 FirstStop(List<QelMonsterAI>? targets, Vector3 fallbackPos) =>
        targets is [var first, ..] && first ? first.Node.Position : fallbackPos;
}
