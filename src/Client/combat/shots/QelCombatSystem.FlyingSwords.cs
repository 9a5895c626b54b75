/*
 * Launches the swords in one go, with no routine to wait on. Of works out start, end and timing
 * for a sword from its index, and the loop hands these to the projectile runtime. What a sword
 * does on landing is left to onSwordArrive, which runs later, once per arrival.
 */
namespace Client;

// A fan of swords: each flies at a monster of its own; those left over fall beside the middle.
public sealed partial class QelCombatSystem
{
    /// <param name="onSwordArrive">Told the sword, its monster, whether that was assigned to it, and the place on the ground.</param>
    internal static void SpawnDazedovSpecialMultiProjectiles(QelWorldManager wm, QelSkillDef sk, Vector3 baseOrig, Vector3 centerGroundPos,
        Color fxCol, List<QelMonsterAI>? assignedTargets, QelMonsterAI? primaryTarget, int swordCount,
        Action<int, QelMonsterAI?, bool, Vector3>? onSwordArrive)
    {
        var right = wm.PlayerCtrl ? FlatWay.Of(wm.PlayerCtrl.Node.Right, Vector3.UnitX) : Vector3.UnitX;
        var assigned = assignedTargets ?? [];
        for (int i = 0; i < swordCount; i++)
        {
            // The arrival callback runs after the loop has moved on. It needs this copy, because a
            // for loop's variable is shared and would by then equal swordCount.
            int sword = i;
            bool hasOwn = i < assigned.Count;
            var target = hasOwn ? assigned[i] : primaryTarget;
            var ground = IsLiving(target) ? target.Node.Position : centerGroundPos;
            var (start, end, flight) = SwordFlight.Of(i, swordCount, hasOwn, baseOrig, ground, right);
            QelEfpRuntime.SpawnProjectileWithEfp(sk, start, end, fxCol, flight.Seconds, IsLiving(target) ? target.Node : null,
                flight.Arc, flight.SideArc, accelerate100To400: true, wobbleDeg: swordCount == 4 ? 32 : 26, wobblePhase: 2.1f * i,
                onArrive: () => onSwordArrive?.Invoke(sword, target, hasOwn, IsLiving(target) ? target.Node.Position : ground));
        }
    }

    internal readonly record struct SwordFlight(float Seconds, float Arc, float SideArc)
    {
        public static (Vector3 Start, Vector3 End, SwordFlight Flight) Of(int i, int count, bool hasOwnTarget, Vector3 from, Vector3 ground,
            Vector3 right)
        {
            // Centres the fan on zero: four swords get -1.5, -0.5, 0.5 and 1.5, so they start 5.4
            // and 1.8 to either side.
            float side = i - (count - 1) / 2f;
            int odd = i % 2;
            var start = from + right * (3.6f * side) + new Vector3(0, 1.2f + 1.5f * odd, 0);
            var end = ground + new Vector3(0, 8.5f, 0) + (hasOwnTarget ? default : right * (3.2f * side));
            // The stagger is added after the clamp, so at equal distance sword 3 still lands 0.096
            // seconds behind sword 0.
            float seconds = Math.Clamp(Vector3.Distance(start, end) / 235, 0.36f, 0.72f) + 0.032f * i;
            return (start, end, new(seconds, 12.5f + 4.8f * odd + 1.4f * MathF.Abs(side), side * (count == 4 ? 11.5f : 10.5f)));
        }
    }
}
