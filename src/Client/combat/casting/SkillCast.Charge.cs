namespace Client;

// Skills that begin with a run at the enemy.
sealed partial class SkillCast
{
    /// <summary>How far somebody with a spear runs, unless his enemy stands in the way.</summary>
    const float SpearRun = 24;

    /// <summary>Runs at the enemy, or forward.</summary>
    IEnumerator<Wait> Charge()
    {
        const float seconds = 0.2f;
        var player = wm.PlayerCtrl;
        var start = Player.Position;
        var way = (IsLiving(target) ? target.Node.Position - start : player.VisualForward) with { Y = 0 };
        bool isSpear = sk.masteryId == Mastery.Spear;
        float wanted = isSpear ? SpearRun : sk.range > 20 ? Math.Clamp(sk.range, 35, 120) : 42;
        if (IsLiving(target))
        {
            float free = MathF.Max(0, way.Length() - (isSpear ? target.Bulk + QelCombatSystem.BlowDistance : MathF.Max(6.5f, target.ToeToToe)));
            wanted = isSpear ? MathF.Min(SpearRun, free) : free;
        }
        way = FlatWay.Of(way, player.VisualForward);
        wm.ResolveSafeDashPath(start, way, wanted, out var end, out float far, isMonster: false);
        QelEfpRuntime.SpawnPhaseEfp(sk.castEfp, start + new Vector3(0, 4, 0), Angles.LookRotation(way), _color, 0.55f, Player);
        if (far <= 1) yield break;
        var slide = new GroundSlide(wm, start, end);
        for (float elapsed = 0; elapsed < seconds;)
        {
            elapsed += Clock.Delta;
            Player.Position = slide.At(Math.Clamp(elapsed / seconds, 0, 1));
            yield return Wait.Frame;
            if (!CanGoOn) yield break;
        }
        Player.Position = end;
        FaceTarget();
    }
}
