/*
 * Gives a clone its start position, rotation, velocity and acceleration. Place first works these
 * out from the emitter's definition, then turns further copies around the upright axis, sets the
 * clock, and lastly lets the families overwrite or adjust the result. The family methods choose by
 * emitter index, so they depend on the order of emitters in the effect. Their variation comes from
 * hashes of emitter and clone numbers, not from a running random generator.
 */
using static Client.EffectFamily;

namespace Client;

// Where clones start and how they fly off, and what the families make of it.
public sealed partial class QelEfpGraphInstance
{
    /// <summary>Number of the clone and of the copy, each with how many there are.</summary>
    readonly record struct Which(int Number, int Count, int Copy, int Copies)
    {
        /// <summary>
        /// Spreads clones evenly over the circle: number 1 of 4 stands at 90 degrees. Count must be
        /// at least 1, or this is not a number.
        /// </summary>
        public float Turn => 360f * Number / Count;
    }

    void Place(RuntimeParticle it, Emission em, Which which)
    {
        var def = em.Def;
        // The copy is part of the seed so that copies of one emitter scatter differently: emitter
        // 2 has seed 2 for copy 0 and 33 for copy 1.
        int seed = em.Index + 31 * which.Copy, c = which.Number;
        var scatter = DeterministicScatter(seed, c);
        it.BasePos = GetBaseOffset(def) + SampleSpawnVolume(def, scatter, seed, c);
        it.BaseRot = GetEmitterBaseRotation(def);
        it.Vel = ToVector(def.vel) + scatter * ToVector(def.rvel);
        if (def.coneVel is { } cone && (MathF.Abs(cone.x) > 0.01f || MathF.Abs(cone.y) > 0.01f)) it.Vel += SampleConeVelocity(def, seed, c);
        it.Accel = ToVector(def.force);
        if (def.coneForce is { } pull && (MathF.Abs(pull.x) > 0.05f || MathF.Abs(pull.y) > 0.05f)) it.Accel += SampleConeAccel(def, seed, c);
        if (which.Copy > 0)
        {
            // Copy 1 of 3 is turned by 120 degrees. The turn stands on the left, so it acts after
            // the emitter's own rotation; velocity and acceleration are not turned here.
            var turn = Angles.Yaw(360f * which.Copy / which.Copies);
            it.BaseRot = turn * it.BaseRot;
            if (Is(WaterCastFoot) || Is(LightCastFoot) || Is(WizardBlizzard)) it.BasePos = Vector3.Transform(it.BasePos, turn);
        }

        // This has to come before the family methods, because some of them adjust PartLife,
        // CycleSpan or SpawnDelay.
        SetClock(it, em);
        if (Is(LevelUp)) PlaceLevelUp(it);
        if (Is(ReturnScroll)) PlaceReturnScroll(it, which);
        if (Is(WarlockCastFoot) && (Is(WarlockCastFoot02) ? em.Index is 0 or 3 : em.Index is 0 or 1 or 2 or 19 or 20))
            it.BasePos.Y = MathF.Max(it.BasePos.Y, 0.35f);
        if (Is(Hwan)) PlaceHwan(it, which);
        if (Is(HarmonyKeep)) PlaceHarmony(it, IsHarmonyRing(em));
        if (Is(WizardBlizzard)) PlaceBlizzard(it);
        if (Is(WizardFireMeteorHit)) PlaceMeteorHit(it, which);
        PlaceFire(it, which);
        PlaceEarthAndLight(it, which);
    }

    void PlaceLevelUp(RuntimeParticle it)
    {
        int i = it.EmitterIdx;
        if (i is 0 or 1 or 5 or 6 or 7 or 8 or 10 or 14) it.BasePos.Y = MathF.Max(it.BasePos.Y, 0.2f);
        // These heights are replaced, not just raised: emitters 9 and 13 get 0.73, emitter 2 gets
        // 0.91 and emitter 11 gets 1.09. X and Z stay as they were.
        if (i is 2 or 9 or 11 or 13) it.BasePos.Y = 0.55f + 0.18f * (i % 4);
        if (i == 12) it.BasePos = new(0, 70, 0);
        it.VelFrom = i switch { 0 => 1.833f, 6 => 0.133f, _ => 0 };
    }

    void PlaceReturnScroll(RuntimeParticle it, Which which)
    {
        int i = it.EmitterIdx, c = which.Number;
        if (Is(ReturnScrollUse))
        {
            if (i == 0) it.BasePos = new(0, 0.25f, 0);
            else if (it.BasePos.Y < 0.6f) it.BasePos.Y = 0.65f + 0.45f * (i % 3);
            // Emitter 0 stands still in the centre. The others keep their motion, and those that
            // start too low are lifted to 0.65, 1.1 or 1.55 by the remainder of their index.
            if (i == 0) it.Vel = it.Accel = Vector3.Zero;
            return;
        }
        // Replaces the whole position, base offset included, for emitters 0 to 9. Emitter 0 fills
        // a ring of radius 1.6 to 8.2 at height 0.8 to 6.5, and emitter 1 one of 3.2 to 9.2 at
        // 16.5 to 23.5.
        it.BasePos = i switch
        {
            0 => Around(which.Turn + 28 * Hash01(31 * c + 7), 1.6f + 6.6f * Hash01(19 * c + 3), 0.8f + 5.7f * Hash01(47 * c + 11)),
            1 => Around(which.Turn + 22 * Hash01(23 * c + 5), 3.2f + 6 * Hash01(37 * c + 13), 16.5f + 7 * Hash01(53 * c + 17)),
            2 => new(0, 0.25f, 0),
            3 or 4 or 8 => new(0, 0.3f, 0),
            5 => new(0, 0.65f, 0),
            6 => new(0, 7.2f, 0),
            7 => new(0, 1, 0),
            9 => new(0, 2.15f, 0),
            _ => it.BasePos,
        };
        if (i is not (0 or 1 or 2 or 6 or 7)) return;
        it.Accel = Vector3.Zero;
        // Motion is straight up or down at constant speed, as the acceleration is zero. Emitter 6
        // sinks, emitter 2 stays, and emitter 7 takes the last case and rises at 14.5.
        it.Vel = new(0, i switch { 0 => 15 + 17 * Hash01(61 * c + 13), 1 => 22 + 16 * Hash01(71 * c + 19), 2 => 0, 6 => -6.5f, _ => 14.5f }, 0);
    }

    void PlaceHwan(RuntimeParticle it, Which which)
    {
        var def = it.Def;
        int i = it.EmitterIdx, c = which.Number;
        // Strong lift is cut for the small form: 100 becomes 13, while exactly 50 stays 50.
        if (Is(HwanKeepSmall) && it.Accel.Y > 50) it.Accel *= 0.13f;
        if (!def.vbillboard)
        {
            if (_loop && it.IsPlate && it.Vel.Y < 3.5f) it.Vel.Y = 4.5f;
            return;
        }
        bool isPlasma = def.tex.HasAny("plazma");
        // The step of 67 degrees sets emitters apart, the even share sets clones apart, and the
        // hash adds up to 19 degrees either way.
        float azimuth = 67 * i + which.Turn + 38 * (Hash01(41 * i + 19 * c) - 0.5f), g = Hash01(67 * i + 29 * c);
        // This is the vertical part of a direction. Plasma gets -0.78 to 0.52; the others get 0.2
        // to 0.88, upward in a little over half of the cases and downward in the rest, so none of
        // them flies level.
        float up = isPlasma ? 1.3f * g - 0.78f : (0.2f + 0.68f * Hash01(31 * i + 17 * c)) * (g >= 0.45f ? 1 : -1);
        float side = azimuth + 0.65f * (Hash01(53 * i + 37 * c) - 0.5f) * Angles.ToDegrees;
        it.BasePos = Around(azimuth, 2.05f + 1.5f * Hash01(23 * i + 17 * c),
            isPlasma ? 5.4f * Hash01(89 * i + 13 * c) - 3.2f : 6.8f * Hash01(89 * i + 13 * c) - 2);
        // The sideways part is what a unit vector has left beside up: 0.8 for 0.6. Speed is then
        // set apart from direction, to 1.5 or by the height of the cone.
        it.Vel = Vectors.Normalize(Around(side, MathF.Sqrt(MathF.Max(1 - up * up, 0.12f)), up))
            * (def.coneVel is { y: > 0.2f } cone ? Math.Clamp(0.65f * cone.y, 1, 2.8f) : 1.5f);
        it.PartLife = MathF.Max(it.PartLife, 0.3f);
        it.CycleSpan = MathF.Min(it.CycleSpan, 0.56f);
    }

    static void PlaceHarmony(RuntimeParticle it, bool isRing)
    {
        var def = it.Def;
        bool standsUp = def.ybillboard, lies = !def.billboard && it.HasExplicitRot, isFew = def.billboard && def.emitCount < 50;
        // Lying pieces, and emitters of at most 49 clones, keep 14 percent of their acceleration,
        // upright ones 5.5 and larger crowds 11.
        it.Accel *= standsUp ? 0.055f : lies || def.emitCount <= 49 ? 0.14f : 0.11f;
        if (it.BanClip != null) it.Motion = Motion.HarmonyRing;
        if (!isRing) return;
        float wide = standsUp ? 1.2f : 2.1f;
        ref var p = ref it.BasePos;
        // Keeps the ring's sparks in a narrow box. Billboards of small emitters are mirrored above
        // the ground and kept between 0.4 and 2.2; for the others just the upper limit applies.
        p = new(Math.Clamp(p.X, -wide, wide), isFew ? Math.Clamp(MathF.Abs(p.Y), 0.4f, 2.2f) : MathF.Min(p.Y, standsUp ? 0.6f : lies ? 0.8f : 1.5f),
            Math.Clamp(p.Z, -wide, wide));
        it.Vel = new(it.Vel.X * 0.22f, Math.Clamp(MathF.Abs(it.Vel.Y), 0.3f, standsUp || lies ? 1.4f : 2.5f), it.Vel.Z * 0.22f);
    }

    static void PlaceBlizzard(RuntimeParticle it)
    {
        int i = it.EmitterIdx;
        // A start below the ground is mirrored above it, and emitter 0 is then sunk by 7: from -3,
        // emitter 1 gets 3 and emitter 0 gets -4.
        if (i is 0 or 1 or 51) it.BasePos.Y = MathF.Abs(it.BasePos.Y) - (i == 0 ? 7 : 0);
        it.AccelFrom = i switch { 0 => 0.35f, 52 or 53 => 0.1f, _ => 0 };
        it.Motion = i switch { >= 2 and <= 29 => Motion.Whirl, >= 30 and <= 49 => Motion.OuterWhirl, 50 => Motion.WhirlRim, _ => Motion.Free };
    }

    static void PlaceMeteorHit(RuntimeParticle it, Which which)
    {
        int i = it.EmitterIdx, c = which.Number;
        if (i is 0 or 3) it.Vel.Y = MathF.Abs(it.Vel.Y) + 5;
        if (i is not (7 or 8)) return;
        bool isBig = i == 7;
        // Big pieces fly apart on opposite sides, clone 0 at 35 degrees and clone 1 at 215. Small
        // ones share the circle evenly, with up to 24 degrees added.
        float turn = isBig ? 180 * c + 35 : which.Turn + 24 * Hash01(31 * i + 17 * c);
        float speed = isBig ? 22 + 12 * Hash01(43 * i + 19 * c) : 30 + 34 * Hash01(43 * i + 19 * c);
        it.BasePos = Around(turn, isBig ? 2.5f : 3.5f, 2.2f);
        it.Vel = Around(turn, speed, isBig ? 40 + 12 * Hash01(67 * i + 23 * c) : 44 + 26 * Hash01(67 * i + 23 * c));
        // Replaces the authored force by a plain fall. Once it acts, a piece that flies up at 50
        // rises for another 0.4 seconds.
        it.Accel = new(0, -125, 0);
        (it.AccelFrom, it.LeastY) = (0.15f, 1.2f);
        it.RandScale *= isBig ? 1.65f : 1.45f;
    }

    void PlaceFire(RuntimeParticle it, Which which)
    {
        if (Is(WizardFireBlowA)) it.AccelFrom = 0.55f;
        if (Is(WizardFireBlowB) && it.BanClip != null) it.Motion = Motion.FireBlow;
        // The first clone keeps its exact delay. The others shift by up to 0.007 seconds either
        // way, so that they don't all appear in the same frame, and wait at least 0.005.
        if (Is(WizardFireBoltB) && it.EmitterIdx is 11 or 12 && which.Number > 0)
            it.SpawnDelay = MathF.Max(it.SpawnDelay + 0.014f * (Hash01(53 * it.EmitterIdx + 19 * which.Number) - 0.5f), 0.005f);
    }

    /// <summary>A point on an upright cylinder.</summary>
    static Vector3 Around(float degrees, float radius, float height)
    {
        // 0 degrees points along X and 90 along Z.
        var (sin, cos) = MathF.SinCos(degrees * Angles.ToRadians);
        return new(radius * cos, height, radius * sin);
    }
}
