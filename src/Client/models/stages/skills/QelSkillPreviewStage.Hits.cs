/*
 * Shows what a hit does to the dummies. StrikeAll spawns the effect at each target and calls
 * TriggerDummyHit, which staggers the dummy, puts up the words, sets where it is knocked to and
 * passes on to ShowStatus for the lasting effect. Skills that strike one by one call
 * TriggerDummyHit themselves.
 */
namespace Client;

// How a struck monster takes it.
public sealed partial class QelSkillPreviewStage
{
    const float HeadHeight = 17.5f;

    /// <summary>Every target is struck, with this effect so far from its feet.</summary>
    void StrikeAll(Pass pass, string effect, Vector3 offset, float statusSeconds, bool follows = false)
    {
        for (int i = 0; i < TargetCount; i++)
        {
            var root = _dummies[i].Root;
            // An empty effect spawns nothing, but the dummy still reacts.
            SpawnPreviewEfp(effect, root.Position + offset, pass.HitColor, 0, follows ? root : null);
            TriggerDummyHit(i, pass, statusSeconds);
        }
    }

    void TriggerDummyHit(int idx, Pass pass, float statusSeconds)
    {
        var (sk, tint, dummy) = (pass.Sk, pass.HitColor, _dummies[idx]);
        Stagger(dummy);
        // The words appear over the first target only, so a group doesn't fill the picture with
        // the same text.
        if ((idx == 0 || TargetCount <= 1) && GetCompactStatusLabelVi(sk) is { } words)
            ShowFloatingFeedback(idx, words + "!", Color.Lerp(tint, Color.White, 0.35f));
        var away = (dummy.BasePlace - _casterGo.LocalPosition) with { Y = 0 };
        // Measured from BasePlace, so several blows don't push the dummy farther and farther. A
        // distance of 20 becomes 6 on the stage, and 5 becomes the least, 3. A dummy on the
        // caster's own spot has no direction to go and stays.
        if (sk.knockbackDist > 0.5f && away.LengthSquared() > 0.01f)
            dummy.NextPlace = dummy.BasePlace + Vectors.Normalize(away) * Math.Clamp(sk.knockbackDist * 0.3f, 3, 9.5f);
        ShowStatus(dummy.Root, sk, tint, statusSeconds);
    }

    void ShowStatus(Node target, QelSkillDef sk, Color tint, float seconds)
    {
        string status = SkillNames.StatusKey(sk);
        // A knockback is already seen in the dummy's movement.
        if (status is "" or "knockback") return;
        if (QelPlayerStats.UsesWarlockDarkMentalistPassive(sk))
            status = status switch { "burn" => "combust", "poison" => "warlock_toxin", _ => status };
        var look = StatusLook.Of(status);
        var (height, scale) = look.Fit(HeadHeight, 1);
        if (look.Effect == null) SpawnTargetPulseRing(target, tint.WithAlpha(0.72f), 13, seconds);
        else SpawnPreviewEfp(look.Effect, target.Position + Up(height), tint, seconds, target, scale, loops: true);
    }
}
