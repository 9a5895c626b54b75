namespace Client;

// Skills that begin with a run at the enemy.
sealed partial class SkillCast
{
    /// <summary>Runs at the enemy, or forward. With a spear always as far, past whoever stands nearer.</summary>
    IEnumerator<Wait> Charge()
    {
        const float seconds = 0.2f;
        var player = wm.PlayerCtrl;
        var start = Player.Position;
        var way = (IsLiving(target) ? target.Node.Position - start : player.VisualForward) with { Y = 0 };
        float wanted = sk.masteryId == Mastery.Spear ? 24
            : IsLiving(target) ? MathF.Max(0, way.Length() - MathF.Max(6.5f, target.ToeToToe))
            : sk.range > 20 ? Math.Clamp(sk.range, 35, 120) : 42;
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
