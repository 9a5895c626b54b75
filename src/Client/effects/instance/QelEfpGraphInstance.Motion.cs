/*
 * Works out where a particle is and how it is turned, from its age e, the effect's time t and
 * values fixed at its birth. PlaceOf computes free flight first, then lets a storm, a clip, a
 * blade or an orbit replace or extend it, in that order. It also hands out the turn that a clip or
 * storm gives, which TurnOf combines with the host's rotation, unless the particle faces the eye.
 * Little is stored between calls: the difference t - e stands for the time of birth.
 */
using static Client.EffectFamily;

namespace Client;

// Where a particle is on its effect, and how it is turned.
public sealed partial class QelEfpGraphInstance
{
    Vector3 PlaceOf(RuntimeParticle it, int n, in Moment now, float e, int cycle, float u, out Quaternion ownTurn)
    {
        ownTurn = Quaternion.Identity;
        var def = it.Def;
        float falls = MathF.Max(e - it.AccelFrom, 0);
        // Speed and acceleration each start at an age of their own; before that they add nothing.
        var p = it.BasePos + it.Vel * MathF.Max(e - it.VelFrom, 0) + it.Accel * (0.5f * falls * falls);
        if (it.LeastY > p.Y) p.Y = it.LeastY;
        if (it.Bob != 0) p.Y += it.Bob * MathF.Sin(1.85f * e + 0.7f * it.EmitterIdx);
        if (it.Motion == Motion.Ring) p = OnRing(it, u);
        else if (it.Motion == Motion.QuakeRock) p = OfQuakeRock(it, e);
        // Pulls or pushes along the line from the centre. At distance 2, an attraction of -4
        // reaches the centre after one second; the clamp keeps it from coming out on the other
        // side, and holds a push to three times the distance. Points almost at the centre are left
        // out, since the distance is a divisor.
        if (MathF.Abs(def.attraction) > 0.05f && p.Length() is > 0.01f and var far)
            p *= Math.Clamp(far + 0.5f * def.attraction * e * e, 0, 3 * far) / far;
        // Compares by the order of the enum: whatever stands from Whirl onwards goes to InStorm,
        // and the flight computed above is dropped.
        if (it.Motion >= Motion.Whirl) return InStorm(it, now.Time, e, out ownTurn);
        if (it.BanClip is { keys.Length: > 0 }) return OnClip(it, now.Time, e, cycle, p, out ownTurn);
        if (_hasBladeSpan && it.FollowsBlade) return OnBlade(n, e, cycle);
        return def.orbitRadius > 0.1f ? OnOrbit(it, n, now.Time, e, p) : p;
    }

    /// <summary>
    /// Takes only the height from p, and that only with an orbit speed; the angle and radius
    /// replace the rest. The number n seeds small offsets, so that clones don't sit on one exact
    /// circle.
    /// </summary>
    Vector3 OnOrbit(RuntimeParticle it, int n, float t, float e, Vector3 p)
    {
        var def = it.Def;
        bool hasSpeed = MathF.Abs(def.orbitSpeedDeg) > 0.5f;
        float angle = def.orbitDeg * Angles.ToRadians, radius = def.orbitRadius * _radiusMult;
        if (hasSpeed)
        {
            // The point of birth goes round at full speed, but a particle, once born, at only 0.28
            // of it, which draws the particles out behind. At 100 degrees a second it moves on by
            // 28.
            angle += (t - 0.72f * e) * def.orbitSpeedDeg * Angles.ToRadians * _orbitSpeedMult + (Hash01(37 * n + 11) - 0.5f) * 0.28f;
            radius += (Hash01(53 * n + 7) - 0.5f) * 0.85f + 0.2f * e * new Vector2(it.Vel.X, it.Vel.Z).Length();
            radius = MathF.Max(radius, 1.2f);
        }
        else angle -= MathF.PI * t * _orbitSpeedMult;
        var (sin, cos) = MathF.SinCos(angle);
        return new(cos * radius, hasSpeed ? p.Y : it.BasePos.Y + def.offsetY, sin * radius);
    }

    Vector3 OnClip(RuntimeParticle it, float t, float e, int cycle, Vector3 p, out Quaternion ownTurn)
    {
        var (def, clip) = (it.Def, it.BanClip);
        if (it.Motion == Motion.FireBlow) return Blown(it, t, e, out ownTurn);
        // Rocks and item effects stretch the clip over the particle's life, others play it at its
        // own length. The minimum keeps the divisions by span valid.
        float span = MathF.Max(it.Motion == Motion.CastRock || Is(ItemRare) ? it.PartLife : clip.duration, 0.1f);
        float l = Math.Clamp(TimeOnClip(it, t, e, cycle, span), 0, span);
        var way = BanPlace(clip, l / span);
        ownTurn = it.IsSolid ? BanTurn(clip, l / span) : Quaternion.Identity;
        p = it.Motion switch
        {
            Motion.CastRock => RisingRock(it, t, way, BanTurn(clip, l / span)),
            Motion.HarmonyRing => OverGround(p, OnHarmonyRing(way), 0.5f),
            _ => p + Vector3.Transform(way * _radiusMult, it.BaseRot),
        };
        // Lets the climb count time on the clip instead of age: at age 3, clip time 1 and vel.y 5,
        // this takes 10 off.
        if (def.vel is { } vel && MathF.Abs(vel.y) > 0.5f) p.Y += (l - e) * vel.y;
        return p;
    }

    /// <summary>Particles of many ride where the clip was at their birth, a single one goes along it.</summary>
    float TimeOnClip(RuntimeParticle it, float t, float e, int cycle, float span)
    {
        if (Is(WizardLifeControlLoop)) return e;
        bool isMany = it.Def.emitCount > 1, playsOnce = !_loop && !it.Def.loopEmit || it.OneShotDetach;
        if (!isMany && playsOnce && e <= span) return e;
        // For many, t - e stays the same through life, which fixes each at its place on the clip.
        // Every new cycle on a harmony ring shifts by 0.382, so it doesn't begin where the last
        // one did.
        float time = (isMany ? t - e + (it.Motion == Motion.HarmonyRing ? 0.382f * cycle : 0) : t) * _orbitSpeedMult;
        // Wraps into the clip: time 5 on a span of 2 gives 1. Many that play once aren't wrapped,
        // so the clamp in OnClip holds late ones at the end.
        return isMany && playsOnce ? time : time - span * MathF.Floor(time / span);
    }

    /// <summary>Blown off in the direction that the clip had at its birth.</summary>
    Vector3 Blown(RuntimeParticle it, float t, float e, out Quaternion ownTurn)
    {
        var def = it.Def;
        float span = MathF.Max(it.BanClip.duration, 0.25f), falls = MathF.Max(e - 0.55f, 0);
        ownTurn = BanTurn(it.BanClip, MathF.Max(t - e, 0) % span / span);
        var way = Vector3.Transform(Vector3.UnitZ, ownTurn * Angles.Euler(0.45f * def.rotX, 0, 0));
        float speed = def.vel is { } vel && MathF.Abs(vel.z) > 1 ? vel.z : 82;
        // Vel.Z is left out because the speed along the way already stands for it.
        return it.BasePos + way * (speed * e) + new Vector3(it.Vel.X, it.Vel.Y, 0) * (0.45f * e) + it.Accel * (0.5f * falls * falls);
    }

    /// <summary>While the circle fades in, its stones come up out of the ground.</summary>
    Vector3 RisingRock(RuntimeParticle it, float t, Vector3 way, Quaternion turn)
    {
        var p = it.BasePos + Vector3.Transform((way + Vector3.Transform(it.BanChildOffset, turn)) * _radiusMult, it.BaseRot);
        if (IsFadingOut || _fadeInSec <= 0.05f || t >= _fadeInSec) return p;
        // Stones whose place is below 2.2 don't rise, as start and end are then equal. Others
        // arrive after 0.65 of the fade-in.
        float low = MathF.Min(p.Y, 2.2f);
        return p with { Y = Scalar.SmoothStep(low, p.Y, t / (0.65f * _fadeInSec)) };
    }

    /// <summary>Circles of a snow storm, which climb and turn.</summary>
    Vector3 InStorm(RuntimeParticle it, float t, float e, out Quaternion ownTurn)
    {
        // Angles are in degrees, with the copies 120 apart. Place comes from the effect's time,
        // not from age, so particles of one copy move together.
        float turn = 80 * _orbitSpeedMult * t, copy = 120 * it.SymCopyIdx;
        ownTurn = it.Motion == Motion.WhirlRim ? Quaternion.Identity : Angles.Yaw(it.Motion == Motion.Whirl ? 220 * t : copy + turn + 220 * t);
        if (it.Motion == Motion.Whirl) return new(0, 40 * t - 60, 0);
        var circle = Around(copy + 45 + turn, 49.497f * _radiusMult, 50 * t - 60);
        if (it.Motion == Motion.OuterWhirl) return circle;
        // Takes out the parent's place, turned like the copy, and puts the moving circle there
        // instead.
        return it.BasePos - Vector3.Transform(ToVector(it.Def.parentPos), Angles.Yaw(copy)) + circle + new Vector3(0, 0.5f * e * e * it.Accel.Y, 0);
    }

    static float Spin(RuntimeParticle it, float e) => e * Math.Clamp(it.Def.rotVel, -1800, 1800);

    /// <summary>
    /// The first case that fits decides. Without an eye, the facing cases are skipped and the
    /// particle keeps to its host's rotation.
    /// </summary>
    Quaternion TurnOf(RuntimeParticle it, in Moment now, Vector3 p, Vector3 at, Quaternion ownTurn, float e)
    {
        var def = it.Def;
        // What was emitted into the world keeps the rotation it was born with, so a turning
        // carrier doesn't swing it round.
        var host = it.WorldSpaceEmit ? it.BirthWorldRot : now.Turn;
        if (def.ybillboard && now.HasEye)
        {
            // Without the height the quad stays upright and turns only sideways. With the eye
            // straight above there is no direction left, and the cases below take over.
            var away = (at - now.Eye) with { Y = 0 };
            if (away.LengthSquared() > 0.001f) return Angles.LookRotation(away);
        }
        if (def.vbillboard && now.HasEye && TryStretch(it, now, p, at, e) is var (side, way))
            return Angles.LookRotation(Vector3.Cross(side, way), way);
        var axis = def.rotAxis is { } own && Sum(own) > 0.01f ? Vectors.Normalize(ToVector(own)) : Vector3.UnitY;
        float spin = Spin(it, e);
        // A plate spins about Z, its line of sight, and so goes on facing the eye.
        if (now.HasEye && !it.IsSolid && !def.vbillboard && !def.ybillboard)
            return now.Look * Angles.AngleAxis(spin + it.SpinAngleOffset + it.SpinByTime * now.Time, it.IsPlate ? Vector3.UnitZ : axis);
        if (it.Motion == Motion.HarmonyRing) return host * Angles.Euler(90, spin + it.SpinAngleOffset, 0);
        var turned = MathF.Abs(spin) > 0.01f && axis != Vector3.Zero ? Angles.AngleAxis(spin, axis) : Quaternion.Identity;
        if (it.Motion == Motion.CastRock) return host * turned;
        // Factors on the right act first: own spin, then clip, base rotation and host.
        return host * (it.Motion is Motion.Whirl or Motion.OuterWhirl ? ownTurn : it.BaseRot * ownTurn * turned);
    }

    /// <summary>Along its flight, and facing the eye as much as that allows: where its right side and its top are.</summary>
    static (Vector3 Side, Vector3 Way)? TryStretch(RuntimeParticle it, in Moment now, Vector3 p, Vector3 at, float e)
    {
        var flight = it.Vel + it.Accel * e;
        float attraction = it.Def.attraction;
        // The speed that belongs to the attraction in PlaceOf. The least age of 0.05 gives a
        // particle a direction even at birth.
        if (MathF.Abs(attraction) > 0.05f && p.LengthSquared() > 0.01f) flight += Vectors.Normalize(p) * (MathF.Max(e, 0.05f) * attraction);
        if (flight.LengthSquared() <= 0.0001f) return null;
        var way = Vector3.Transform(Vectors.Normalize(flight), it.WorldSpaceEmit ? it.BirthWorldRot : now.Turn);
        // Has no length when the eye looks straight along the flight; the result is then null, and
        // TurnOf falls back to the particle's own rotation.
        var side = Vector3.Cross(way, now.Eye - at);
        return side.LengthSquared() > 0.0001f ? (Vectors.Normalize(side), way) : null;
    }
}
