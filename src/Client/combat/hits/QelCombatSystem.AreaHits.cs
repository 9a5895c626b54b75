namespace Client;

// One target in full, and whoever stands near with a share.
public sealed partial class QelCombatSystem
{
    /// <param name="share">Of the damage, for all but the primary target.</param>
    /// <param name="firstInFull">Without a living primary target the nearest one takes its place.</param>
    /// <param name="allowKbAndStatus">They may be pushed back, frozen and so on.</param>
    /// <param name="onHit">Shows it on each one that was hit.</param>
    internal void HitArea(QelWorldManager wm, QelSkillDef sk, QelMonsterAI? primary, Vector3 casterPos, Vector3 center, Vector3 aimDir, float radius,
        float share, Action<QelMonsterAI>? onHit, bool firstInFull = false, bool allowKbAndStatus = true)
    {
        bool hasPrimary = IsLiving(primary);
        if (hasPrimary)
        {
            ApplySkillHit(wm, sk, primary, 1, allowKbAndStatus);
            onHit?.Invoke(primary!);
        }
        bool isInFull = firstInFull && !hasPrimary;
        foreach (var monster in CollectAoeTargets(wm, sk, hasPrimary ? primary : null, casterPos, center, aimDir, radius, out _))
        {
            if (!IsLiving(monster)) continue;
            ApplySkillHit(wm, sk, monster, isInFull ? 1 : share, allowKbAndStatus);
            onHit?.Invoke(monster);
            isInFull = false;
        }
    }
}
