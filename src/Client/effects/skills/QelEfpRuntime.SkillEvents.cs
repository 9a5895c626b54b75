namespace Client;

// What a skill shows at the caster, phase by phase.
public static partial class QelEfpRuntime
{
    /// <summary>Whole degrees: up to 359 about the upright axis, from 360 on about x, everything else about z.</summary>
    public static Quaternion DecodeSkillEffectRotation(float rawRot)
    {
        float turn = MathF.Round(rawRot);
        var axis = turn is > -360 and < 360 ? Vector3.UnitY : turn is >= 360 and < 720 ? Vector3.UnitX : Vector3.UnitZ;
        return Angles.AngleAxis(turn % 360, axis);
    }

    /// <param name="customRoot">Stands in for the caster's body where a place is given.</param>
    public static Node? SpawnSkillEffectEvent(QelWorldManager? wm, QelSkillEffectEvent? ev, Color fxCol, float durSec, bool loop,
        Node? customRoot = null, Vector3? customWorldPos = null)
    {
        if (ev == null || FindPlayable(ev.efpPath) == null) return null;
        var offset = new Vector3(ev.offX, ev.offY, ev.offZ);
        Node? parent;
        Vector3 place;
        Quaternion turn;
        bool isOnBone = false;
        if (customWorldPos is { } given)
        {
            (parent, place, turn) = (customRoot, given + offset, customRoot ? customRoot.Rotation : Quaternion.Identity);
        }
        else
        {
            var player = PlayerOf(wm);
            if (!player) return null;
            parent = player.Node;
            if (player.Assembler)
            {
                parent = player.Assembler.GetSkillBoneTransform(ev.startBone, out var from, out isOnBone);
                offset += from;
            }
            (place, turn) = (parent.PointToWorld(offset), isOnBone ? parent.Rotation : player.Node.Rotation);
            if (isOnBone && ev.startBone.Is("ai_end") && player.Assembler.TryGetBowLimbs(out var lower, out var upper))
                place = (lower + upper) * 0.5f;
        }
        var node = SpawnPhaseEfpHandle(ev.efpPath, place, turn * DecodeSkillEffectRotation(ev.rotSpeed), fxCol, durSec, parent, ScaleOf(ev),
            attachToBone: isOnBone, loopUntilExpiry: loop);
        var playing = node ? node.Get<QelEfpGraphInstance>() : null;
        if (!playing) return node;
        if (ev.fadeInMs > 0 || ev.fadeOutMs > 0) playing.SetFadeMs(ev.fadeInMs, ev.fadeOutMs);
        if (MathF.Abs(ev.slashRotDeg) > 0.01f) playing.SetSlashRollDeg(ev.slashRotDeg);
        return node;
    }

    /// <summary>The motions around a raised shield are made for a larger body.</summary>
    static float ScaleOf(QelSkillEffectEvent ev)
    {
        float scale = ev.scale > 0.05f ? ev.scale : 1;
        return scale == 1 && (ev.efpPath.Has("sword_shield_motion") || ev.efpPath.Has("spear_shield_motion")) ? 0.78f : scale;
    }

    /// <summary>Null for an effect that is unknown or has nothing to show.</summary>
    static QelEfpDef? FindPlayable(string? path) => QelWorldDatabase.Instance.GetEfp(path) is { emitters.Length: > 0 } def ? def : null;
}
