/*
 * Puts one random collider at a time into the world and compares a ray, a sweep, an overlap and a
 * closest point with answers derived from distance alone. Gap measures how far a point or an
 * upright line is from the solid, and Walk moves forward by that distance until it touches. The
 * collider is destroyed at the end of its round, because the next one takes any hit to be its own.
 * Near is the width of the band in which a borderline result is not judged.
 */
namespace Engine.Tests;

/// <summary>Every query against every shape, turned, stretched and mirrored at random, beside a slow walk in small steps.</summary>
public sealed class ShapeSearchTests : IDisposable
{
    const float Near = 0.02f;

    readonly Host _host = Host.Headless();
    readonly Random _random = new(11);
    readonly Hit[] _hits = new Hit[4];
    readonly Collider[] _found = new Collider[4];

    public void Dispose() => _host.Dispose();

    float Next(float from, float to) => from + _random.NextSingle() * (to - from);
    Vector3 Next(float reach) => new(Next(-reach, reach), Next(-reach, reach), Next(-reach, reach));

    Collider Make(ColliderShape shape)
    {
        var node = new Node("thing") { Position = Next(500), Rotation = Angles.Euler(Next(180)) };
        // Next(2) * 2 − 1 is −1 or 1, so half the shapes are mirrored along x. Y and z stay
        // positive, and Gap relies on that where it uses the scale's sign.
        node.LocalScale = new(Next(0.6f, 2) * (_random.Next(2) * 2 - 1), Next(0.6f, 2), Next(0.6f, 2));
        var collider = node.Add<Collider>();
        (collider.Centre, collider.Size) = (Next(3), new(Next(1, 5), Next(1, 5), Next(1, 5)));
        if (shape == ColliderShape.Mesh) collider.SetMesh(Drum);
        else collider.Shape = shape;
        return collider;
    }

    static readonly Mesh Drum = MakeDrum();

    static Mesh MakeDrum()
    {
        // The copy keeps the stretching away from the shared cylinder. Whatever replaces the drum
        // must be convex, or the inside test in Gap no longer holds.
        var drum = Primitives.Cylinder.Copy();
        for (int i = 0; i < drum.Positions.Length; i++) drum.Positions[i] *= new Vector3(8, 4, 6);
        drum.Apply();
        return drum;
    }

    /// <summary>How far a point is outside the solid; 0 within.</summary>
    static float Gap(Collider c, Vector3 point)
    {
        // Only the turn and the place are taken off the point; the scale is put on the shape
        // instead. Distances in this frame are therefore world distances, even under uneven scale.
        var (turn, scale) = (c.Node.Rotation, c.Node.WorldScale);
        var local = Vector3.Transform(point - c.Node.PointToWorld(c.Centre), Quaternion.Conjugate(turn));
        if (c.Shape == ColliderShape.Box)
        {
            var half = c.Size * Vector3.Abs(scale);
            return Vector3.Distance(local, Vector3.Clamp(local, -half, half));
        }
        if (c.Shape != ColliderShape.Mesh)
        {
            float half = c.Shape == ColliderShape.Capsule ? c.Size.Y * scale.Y : 0;
            var on = new Vector3(0, Math.Clamp(local.Y, -half, half), 0);
            // A round shape stays round under uneven scale and takes the widest factor. With
            // Size.X 3 and scale (−2, 1.5, 1) a pill's radius is 6, and a point 10 beside its
            // middle line has a gap of 4.
            float widest = MathF.Max(MathF.Abs(scale.X), MathF.Abs(scale.Z));
            if (c.Shape == ColliderShape.Sphere) widest = MathF.Max(widest, scale.Y);
            return MathF.Max(Vector3.Distance(local, on) - c.Size.X * widest, 0);
        }
        float nearest = float.MaxValue, side = MathF.Sign(scale.X);
        bool isInside = true;
        for (int i = 0; i < Drum.Indices.Length; i += 3)
        {
            Vector3 Corner(int k) => Drum.Positions[Drum.Indices[i + k]] * scale;
            var (a, b, e) = (Corner(0), Corner(1), Corner(2));
            // So thin a triangle has next to no normal, and its side could not be told.
            if (Vector3.Cross(b - a, e - a).Length() < 1e-5f) continue;   // no wider than a hair
            // Mirroring turns the winding round, so side turns the normal outward again. A point
            // is inside when it lies behind all these planes.
            isInside &= Vector3.Dot(Vector3.Cross(b - a, e - a) * side, local - a) <= 0;
            nearest = MathF.Min(nearest, Vector3.Distance(local, Distances.Nearest(local, a, b, e)));
        }
        return isInside ? 0 : nearest;
    }

    static float Gap(Collider c, Vector3 foot, float height)
    {
        float gap = float.MaxValue;
        // A height of 0 takes a single sample; otherwise 41 points stand for the middle line, at
        // most 0.2 apart for the heights up to 8 used here.
        int steps = height > 0 ? 40 : 0;
        for (int k = 0; k <= steps; k++) gap = MathF.Min(gap, Gap(c, foot + new Vector3(0, steps > 0 ? height * k / steps : 0, 0)));
        return gap;
    }

    /// <summary>How far it comes before it is so close, or −1.</summary>
    static float Walk(Collider c, Vector3 from, float height, float radius, Vector3 way, float length)
    {
        for (float at = 0; at <= length;)
        {
            float gap = Gap(c, from + way * at, height) - radius;
            if (gap <= 0.002f) return at;
            // The solid is nowhere nearer than the gap, so a step of that length cannot jump over
            // it, provided way has length one. The least step of 0.002 keeps a grazing walk
            // moving.
            at += MathF.Max(gap, 0.002f);
        }
        return -1;
    }

    [Theory]
    [InlineData(ColliderShape.Box)]
    [InlineData(ColliderShape.Sphere)]
    [InlineData(ColliderShape.Capsule)]
    [InlineData(ColliderShape.Mesh)]
    public void QueriesAgreeWithASlowWalk(ColliderShape shape)
    {
        int met = 0, missed = 0;
        for (int i = 0; i < 150; i++)
        {
            var collider = Make(shape);
            var middle = collider.Bounds.Centre;
            var from = middle + Vector3.Normalize(Next(1)) * Next(12, 30);
            // Aiming up to 9 off the middle along each axis gives both hits and misses; the last
            // assertion makes sure there are enough of either.
            var aim = Vector3.Normalize(middle + Next(9) - from);
            // Even rounds have height 0, a plain ball, and odd ones a pill.
            float height = i % 2 * Next(2, 8), radius = Next(0.8f, 3);
            string what = $"{shape} {i}: height {height}, radius {radius}";

            // What would only be grazed may go either way.
            float walked = Walk(collider, from, 0, 0, aim, 40);
            // Same reads _hits[0], so it has to run before the sweep below overwrites it.
            if (walked >= 0) Same($"ray at {what}", walked, Physics.Ray(from, aim, 40, _hits));
            int count = Physics.CapsuleSweep(from, from + new Vector3(0, height, 0), radius, aim, 40, _hits);
            walked = Walk(collider, from, height, radius, aim, 40);
            // A hit is compared only if a pill thinner by 0.02 hits as well; a miss is compared in
            // any case.
            if (walked < 0 || Walk(collider, from, height, radius - Near, aim, 40) >= 0) Same($"sweep at {what}", walked, count);
            _ = walked < 0 ? missed++ : met++;

            var place = middle + Next(14);
            float gap = Gap(collider, place, height);
            // Inside a mesh Gap is 0, while an overlap finds only its surface, so the two cannot
            // be compared there.
            if (MathF.Abs(gap - radius) > Near && (shape != ColliderShape.Mesh || gap > 0))
            {
                int touched = Physics.CapsuleOverlap(place, place + new Vector3(0, height, 0), radius, _found);
                Assert.True(gap < radius == touched > 0, $"overlap at {what}, gap {gap}");
            }
            if (gap > 0)
            {
                // The gap above is the least along the line, and the line starts at place, so
                // place itself is outside too. The answer must be as far away as Gap says and must
                // lie on the solid.
                var nearest = collider.ClosestPoint(place);
                Assert.Equal(Gap(collider, place), Vector3.Distance(place, nearest), Near);
                Assert.Equal(0, Gap(collider, nearest), Near);
            }
            EngineObject.DestroyNow(collider.Node);
        }
        Assert.True(met > 30 && missed > 15, $"{met} met, {missed} missed");
    }

    void Same(string what, float walked, int count)
    {
        float found = count == 0 ? -1 : _hits[0].Distance;
        Assert.True(walked < 0 == found < 0 && MathF.Abs(walked - found) < 0.05f, $"{what}: {walked}, not {found}");
        if (count > 0) Assert.Equal(1, _hits[0].Normal.Length(), 0.001f);
    }
}
