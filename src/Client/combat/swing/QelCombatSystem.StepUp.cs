namespace Client;

// The rules let weapons strike from farther than blades are long, the more so at great bodies: the last step is then taken with the blow.
public sealed partial class QelCombatSystem
{
    const float BladeOfRange = 0.6f, StepUpSeconds = 0.24f;

    internal void StepUpTo(QelMonsterAI target)
    {
        var wm = QelWorldManager.Instance;
        var (start, foe) = (wm.PlayerCtrl.Node.Position, target.Node.Position);
        float missing = target.MissingTo(start, BladeOfRange * WeaponRange);
        if (missing > 1 && wm.ResolveSafeDashPath(start, foe - start, missing, out var end, out _, isMonster: false))
            Routines.Start(this, CoStepUp(wm, target, start, end));
    }

    /// <summary>Ends early when he walks elsewhere or is thrown back, and when his enemy comes to meet him.</summary>
    static IEnumerator<Wait> CoStepUp(QelWorldManager wm, QelMonsterAI target, Vector3 start, Vector3 end)
    {
        var slide = new GroundSlide(wm, start, end);
        var last = start;
        for (float elapsed = 0; elapsed < StepUpSeconds;)
        {
            yield return Wait.Frame;
            if (!CanAct(wm) || FlatWay.Distance(wm.PlayerCtrl.Node.Position, last) > 0.1f) yield break;
            if (!IsLiving(target) || target.MissingTo(last, BladeOfRange * WeaponRange) <= 0) yield break;
            elapsed += Clock.Delta;
            wm.PlayerCtrl.Node.Position = last = slide.At(Math.Clamp(elapsed / StepUpSeconds, 0, 1));
        }
    }
}
