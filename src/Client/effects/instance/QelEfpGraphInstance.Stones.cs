/*
 * Moves stones and light over the ground by formulas of time instead of by velocity.
 * PlaceEarthAndLight, called last by Place, marks what a clone is and chooses its Motion. Rings
 * and quake rocks get their place from OnRing and OfQuakeRock, while spokes and pillars get a
 * start and a velocity.
 */
using static Client.EffectFamily;

namespace Client;

// Rings of stone and light that run over the ground, and rocks that break out of it.
public sealed partial class QelEfpGraphInstance
{
    void PlaceEarthAndLight(RuntimeParticle it, Which which)
    {
        int i = it.EmitterIdx, c = which.Number;
        bool isStone = it.Def.kind.Is("mesh") && it.Def.mesh.HasAny("stone.bms");
        bool isQuakeRock = Is(EarthShockB) && it.Def.nodeName.Is("rocks");
        // A quake rock is solid in any case. A stone mesh is solid in the first three families,
        // but in the barrier families only when its emitter has a single clone.
        it.IsSolidRock = isQuakeRock || isStone && (Is(EarthCastFoot) || Is(EarthShockB) || Is(EarthGround)
            || it.Def.emitCount == 1 && (Is(EarthBarrierCast) || Is(EarthBarrierKeep)));
        if (isStone && Is(EarthCastFoot)) (it.Motion, it.BanChildOffset) = (Motion.CastRock, ToVector(it.Def.pos));
        if (isQuakeRock) it.Motion = Motion.QuakeRock;
        if (IsRadialRing(i))
        {
            it.Motion = Motion.Ring;
            // Emitters with an odd index are shifted by 9 degrees, so that their pieces don't
            // stand in line with those of the even ones.
            it.EarthRadialAngleRad = (which.Turn + (i % 2 != 0 ? 9 : 0)) * Angles.ToRadians;
            it.EarthRadialRadius = Is(EarthGround) ? 48 : Is(WizardLightCharged) && !Is(WizardLightChargedB) ? 88 : 96;
        }
        // OnRing and OfQuakeRock give the whole place from time alone, so authored velocity and
        // force must not add to it.
        if (isQuakeRock || IsRadialRing(i)) it.Vel = it.Accel = Vector3.Zero;
        if (IsSpoke(i)) PlaceSpoke(it, which);
        if (!IsGroundPillar(i)) return;
        float turn = which.Turn + 4.5f;
        it.BasePos = Around(turn, 3.5f, 1.5f);
        it.Vel = Around(turn, 36 + 40 * Hash01(47 * i + 13 * c), 42 + 32 * Hash01(61 * i + 29 * c));
        it.Accel = new(0, -135, 0);
    }

    static void PlaceSpoke(RuntimeParticle it, Which which)
    {
        int i = it.EmitterIdx, k = which.Copy, c = which.Number;
        // s runs from 0 at the first clone to 1 at the last, and a single clone gets 0 instead of
        // 0 / 0. Distance grows fast at first: s = 0.5 gives far = 0.75 and a radius of 87 out of
        // 114.
        float s = which.Count < 2 ? 0 : c / (which.Count - 1f), far = 1 - (1 - s) * (1 - s);
        it.BasePos = Around(60 * k + 14 * (Hash01(37 * i + 7 * k + 13 * c) - 0.5f), 108 * far + 6, 7.5f * (Hash01(53 * i + 11 * k + 29 * c) - 0.35f));
        it.Vel = Vector3.Transform(it.Vel.LengthSquared() > 0.01f ? it.Vel : new(0, 2, 0), Angles.Yaw(60 * k));
        it.Accel = Vector3.Zero;
        // Outer clones start later, the last one by 0.62 seconds, so the spoke runs outward.
        it.SpawnDelay = it.Def.delay + 0.62f * s;
    }

    /// <summary>Outward fast at first, over the ground.</summary>
    Vector3 OnRing(RuntimeParticle it, float u)
    {
        float radius = (1 - (1 - u) * (1 - u)) * it.EarthRadialRadius;
        float height = Is(WizardLightCharged) ? 3 * u - 2.5f : it.IsPlate ? 7.5f * u + 3.5f : 4.5f * MathF.Sin(MathF.PI * u) + 2.2f;
        var (sin, cos) = MathF.SinCos(it.EarthRadialAngleRad);
        return new(radius * cos, height, radius * sin);
    }

    /// <summary>Thrown up out of the ground, held there for a moment, and gone.</summary>
    Vector3 OfQuakeRock(RuntimeParticle it, float e)
    {
        float drops = it.Def.delay >= 0.2f ? 0.65f : 0.7f;
        // The pieces must meet where they join: 100 at 0.25, 102 at 0.4, 101 at 0.45. It then
        // holds 101 until drops and sinks by 240 a second: with drops 0.65, at e = 0.9 it is at
        // 41.
        float lift = e switch
        {
            < 0.25f => 400 * e,
            < 0.3f => 100,
            < 0.4f => 100 + 20 * (e - 0.3f),
            < 0.45f => 102 - 20 * (e - 0.4f),
            _ => 101 - 240 * MathF.Max(e - drops, 0),
        };
        // The ground is taken under the rock itself, not under the effect, so on a slope each rock
        // breaks out at its own height.
        float ground = GroundUnder(Node.PointToWorld(it.BasePos), Node.Position.Y);
        return it.BasePos with { Y = it.BasePos.Y + ground - Node.Position.Y + lift };
    }
}
