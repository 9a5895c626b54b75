/*
 * Moves the player along a checked path by skill: a blink sets him at the end at once, a phantom
 * dash slides him there over several frames. Dash hands its routine to CarryAway, which keeps the
 * one running handle in _dashCo; IsDashing reads it. The blink uses no routine and so does not
 * count as dashing. Both show effects at the start and the end, and the distance really covered.
 */
namespace Client;

// Skills that carry the player away at once.
public sealed partial class QelCombatSystem
{
    /// <summary>
    /// The same for every distance, so a longer dash is a faster one.
    /// </summary>
    const float DashSeconds = 0.5f;

    Handle? _dashCo;

    /// <summary>The player is carried away: neither walks nor strikes.</summary>
    internal bool IsDashing => _dashCo is { IsRunning: true };

    internal Handle Dash(QelWorldManager wm, QelSkillDef sk, QelMonsterAI? target, Color fxCol) =>
        CarryAway(CoPerformPhantomDash(wm, wm.PlayerCtrl.Assembler, wm.Stats.CharData, sk, target, fxCol));

    /// <summary>The way that he was on ends: two at once would tear him to and fro.</summary>
    internal Handle CarryAway(IEnumerator<Wait> dash)
    {
        _dashCo?.Stop();
        return _dashCo = Routines.Start(this, dash);
    }

    internal static void ExecuteWizardBlinkTeleport(QelWorldManager wm, QelSkillDef sk, Color fxCol)
    {
        var player = wm.PlayerCtrl;
        player.CancelMovement();
        var start = player.Node.Position;
        var way = FlatWay.Of(player.VisualForward, Vector3.UnitZ);
        // A range of 10 or less counts as not given and becomes 100 units; others are kept within
        // 60 to 240, so 30 gives 60.
        float wanted = sk.range > 10 ? Math.Clamp(sk.range, 60, 240) : 100;
        // Without a safe way of at least 2 units he stays where he is. The effects still play, and
        // the text says 0m.
        if (!wm.ResolveSafeDashPath(start, way, wanted, out var end, out float far, isMonster: false) || far < 2) (end, far) = (start, 0);

        var tint = QelVfxPlayer.ParseHexColor(sk.hitColorHex, fxCol);
        // The first flash stays behind at the start, so it must come before the move; the second
        // is spawned after it and follows the player.
        Flash(follow: null);
        player.Node.Position = end;
        Flash(player.Node);
        SayDistance(sk, end + new Vector3(0, 18, 0), far, tint);

        void Flash(Node? follow) =>
            SpawnOrImpact(sk, sk.castEfp.Length > 0 ? sk.castEfp : sk.hitEfp, player.Node.Position, Quaternion.Identity, tint, follow);
    }

    static IEnumerator<Wait> CoPerformPhantomDash(QelWorldManager wm, QelCharacterAssembler? asm, QelSavedCharacter ch, QelSkillDef sk,
        QelMonsterAI? target, Color fxCol)
    {
        var player = wm.PlayerCtrl;
        var (start, way) = (player.Node.Position, player.VisualForward);
        player.CancelMovement();
        float far = sk.range > 10 ? Math.Clamp(sk.range, 60, 260) : 100;
        // A living target more than 12 units off sets the direction; otherwise he dashes the way
        // he faces.
        if (IsLiving(target) && Vector3.Distance(target.Node.Position, start) is var away and > 12)
        {
            way = target.Node.Position - start;
            // He stops 10 units short of the target's body: at 80 units with a Bulk of 8 he goes
            // 62. A target more than 10 units beyond his range only gives the direction, and he
            // goes the full range.
            if (away <= far + 10) far = MathF.Max(away - target.Bulk - 10, 10);
        }
        way = FlatWay.Of(way, player.VisualForward);
        player.FaceTowards(start + way * 25);
        wm.ResolveSafeDashPath(start, way, far, out var end, out far, isMonster: false);

        var trail = Array.Find(sk.effectEvents, ev => ev.efpPath.Length > 0);
        string trailEfp = trail?.efpPath ?? sk.castEfp;
        // An optStep of 15 puts the marks 30 units apart; without a step above 1 it is 20, and
        // never under 18.
        float spacing = MathF.Max((trail is { optStep: > 1 } ? trail.optStep : 10) * 2, 18);
        var turn = Angles.LookRotation(-way);
        if (sk.waitAid > 0 && asm) asm.PlaySkillAction(sk.aniGroup, sk.waitAid, ch.weaponId, loop: true, 0.05f);
        SpawnOrImpact(sk, trailEfp, start, turn, fxCol);

        var slide = new GroundSlide(wm, start, end);
        float nextTrail = spacing;
        for (float elapsed = 0; elapsed < DashSeconds;)
        {
            // Time is added before the move, so he starts in the first frame; the clamp makes the
            // last step end at the full way even when a frame overshoots.
            elapsed += Clock.Delta;
            float share = Math.Clamp(elapsed / DashSeconds, 0, 1);
            player.Node.Position = slide.At(share);
            // A loop and not a single test, because one long frame may pass several marks. The
            // last 6 units stay free for the effect of the landing.
            for (; nextTrail <= share * far && nextTrail < far - 6; nextTrail += spacing)
                QelEfpRuntime.SpawnPhaseEfp(trailEfp, (start + way * nextTrail) with { Y = player.Node.Position.Y }, turn, fxCol);
            yield return Wait.Frame;
            // He stays where the slide had brought him, without the landing effect or the text.
            if (!CanAct(wm)) yield break;
        }
        // The slide takes its heights from the ground step by step; this puts him exactly on the
        // end that the path check gave.
        player.Node.Position = end;
        SpawnOrImpact(sk, sk.hitEfp.Length > 0 ? sk.hitEfp : trailEfp, end, turn, fxCol);
        SayDistance(sk, end, far, fxCol);
    }

    static void SayDistance(QelSkillDef sk, Vector3 place, float far, Color tint) =>
        QelVfxPlayer.SpawnFloatingDamage(place, $"{sk.name} ({far.InMetres()})", tint);
}
