/*
 * Shows the part of a step that belongs to the weapon's movement, whether or not the step strikes.
 * ShowSwing picks the sound, then one way to show followEfp, then the cut, which is either a
 * pierce or a slash streak. Follow decides by the act type and by parts of the effect's name where
 * the effect sits and what it moves with.
 */
namespace Client;

// The swing: its sound, what follows the weapon, and the cut in the air.
sealed partial class ShownStep
{
    void ShowSwing(QelSkillShotFx shot)
    {
        // A step that names a swing sound but neither strikes nor carries damage stays silent. It
        // does not fall back on the weapon's sound, hence the nested test.
        if (shot.swingSfx.Length > 0)
        {
            if (_strikes || shot.dmgEvent) Sound(shot.swingSfx, 0.9f);
        }
        else if (_strikes && IsNearBlow) WeaponSound();

        // The order counts: ground waves come first, then the returning effect, then the rest. An
        // act that flies gets no follow effect here.
        if (shot.followEfp.Length > 0)
        {
            if (shot.actType.Is("AT_MOV_OPTION"))
                QelEfpRuntime.SpawnRadialGroundWaves(shot.followEfp, Player.Position, shot.movSpeed, 6,
                    shot.optLifeMs > 100 ? shot.optLifeMs / 1000f : 1.8f, _tint);
            else if (shot.movType.Is("MOV_HWAN")) ComeBack(shot);
            else if (!ShotFlight.IsFlyingAct(shot)) Follow(shot);
        }
        if (shot.slashEfp.Has("pierce")) Pierce(shot);
        else if (!IsEmptyCircle)
            QelEfpRuntime.SpawnSlashStreak(shot.slashEfp, Body, _tint, shot.slashRotDeg, 0.42f, Player.Rotation);
    }

    /// <summary>Flies from the target into the hand.</summary>
    void ComeBack(QelSkillShotFx shot)
    {
        var from = _at + Up(8.5f);
        var effect = QelEfpRuntime.SpawnPhaseEfpHandle(shot.followEfp, from, Quaternion.Identity, _tint, 0.35f);
        // The flight takes 0.28 seconds and the effect lives 0.35, so it lasts just past its
        // arrival.
        if (effect) effect.Add<QelEfpProjectileMover>().Begin(from, Hand, null, _tint, new(0.28f) { Target = Player }, null);
    }

    /// <summary>By this turn the skill's data tell a cut that goes with the player; all others stand at the target.</summary>
    const float TurnWithPlayer = 630;

    void Pierce(QelSkillShotFx shot)
    {
        // The turn comes from slashRotDeg, or from rotSpeed where that is practically zero.
        float code = MathF.Abs(shot.slashRotDeg) > 0.01f ? shot.slashRotDeg : shot.rotSpeed;
        var turned = Player.Rotation * QelEfpRuntime.DecodeSkillEffectRotation(code);
        // Codes from 629 to 631 pass, which allows for inexact floats.
        if (MathF.Abs(code - TurnWithPlayer) <= 1)
            Efp(shot.slashEfp, Player.PointToWorld(new(shot.offX, MathF.Max(shot.offY, 3), shot.offZ)), 0.55f, 0.85f, turned, Player);
        else Efp(shot.slashEfp, _at + Up(9), 0.5f, shot.slashEfp.Has("pierce_chain") ? 0.88f : 0.78f, turned);
    }

    /// <summary>An effect that goes with the blow: at the target, round the caster or on one of his bones.</summary>
    void Follow(QelSkillShotFx shot)
    {
        string efp = shot.followEfp;
        var tint = efp.Has("mirage_bow_fire") ? Color.White : _tint;
        // A scale of 0.1 or less counts as not set and becomes 1, so missing data does not make
        // the effect vanish.
        float scale = (shot.scale > 0.1f ? shot.scale : 1) * FollowScale(efp, _sk.aoeRadius);
        var code = QelEfpRuntime.DecodeSkillEffectRotation(shot.rotSpeed);
        var offset = new Vector3(shot.offX, shot.offY, shot.offZ);
        bool isAtTarget = shot.actType.Is("AT_TARGET"), staysAtTarget = shot.actType.Is("AT_TARGET_F");
        var player = Player;

        // With AT_TARGET_F the effect goes along with a living target, with AT_TARGET it stays
        // where it was put. At an offY of 40 or more neither holds, and the choice goes on to the
        // places at the caster.
        if ((isAtTarget || staysAtTarget) && shot.offY < 40)
            Efp(efp, _at + offset, 0, scale, code, staysAtTarget && _target ? _target.Node : null, tint: tint);
        else if (efp.Has("wizard_earth_ground_")) Efp(efp, player.Position, 0, scale, player.Rotation * code, player, tint: tint);
        else if (efp.Has("spear_pierce_shoot_"))
            Efp(efp, player.PointToWorld(offset with { Y = shot.offY > 1 ? shot.offY : 10.5f }), 0.62f, scale, player.Rotation, player, tint: tint);
        else if (efp.Has("spear_roundarea_shoot_")) Efp(efp, player.Position + Up(9.5f), 0.72f, scale, player.Rotation, player, tint: tint);
        else if (shot.bone.Length > 0 && _asm)
        {
            // If the bone gives no place, nothing is shown; the last branch does not step in. On a
            // real bone the effect takes the bone's rotation, otherwise the player's.
            if (SkillBones.TryFind(_asm, shot.bone, out var bone, out var place, out bool isReal))
                Efp(efp, bone.PointToWorld(place + offset), 0.5f, scale, (isReal ? bone.Rotation : player.Rotation) * code, bone, isReal, tint);
        }
        else Efp(efp, player.PointToWorld(offset), 0.55f, scale, player.Rotation * code, player, tint: tint);
    }

    /// <summary>
    /// The first match wins, so a longer name must stand before the shorter one it contains:
    /// spear_roundarea_shoot_d before spear_roundarea_shoot_. For the former a radius of 45 gives
    /// 0.52 and one of 60 is held at 0.62.
    /// </summary>
    internal static float FollowScale(string efp, float aoeRadius) =>
        efp.Has("hit_1_cut_chain") ? 0.56f
        : efp.Has("sword_knockdown_wait_b") ? 0.3f
        : efp.Has("sword_knockdown_wait_a") ? 0.42f
        : efp.Has("hit_1_cut_downattack") ? 0.8f
        : efp.Has("hit_1_pierce_smash") ? 0.85f
        : efp.Has("spear_pierce_shoot_b") ? 0.58f
        : efp.Has("spear_pierce_shoot_a") ? 0.88f
        : efp.Has("spear_roundarea_shoot_d") ? Math.Clamp((aoeRadius > 1 ? aoeRadius : 45) / 86, 0.42f, 0.62f)
        : efp.Has("spear_roundarea_shoot_") ? Math.Clamp((aoeRadius > 1 ? aoeRadius : 30) / 48, 0.42f, 0.9f)
        : efp.Has("hit_1_cut_split") ? 0.62f
        : 1;
}
