namespace Atlas;

/// <summary>One step of a body: it slides along walls, takes turned steps where the straight one is refused, or stays.</summary>
public sealed class Stride(Footing footing, World.Area bounds)
{
    const float Radius = 2.15f;
    static readonly float[] Turns = [25, -25, 50, -50, 75, -75, 88, -88];
    readonly Hit[] _hits = new Hit[32], _faces = new Hit[16];
    readonly Solid[] _found = new Solid[24];

    public Vector3 Take(Vector3 at, Vector3 way, float length)
    {
        if (Try(at, way, length, out var to)) return to;
        way = Vector3.Normalize(way with { Y = 0 });
        foreach (float turn in Turns)
        {
            float a = turn * MathF.PI / 180;
            var d = new Vector3(way.X * MathF.Cos(a) + way.Z * MathF.Sin(a), 0, way.Z * MathF.Cos(a) - way.X * MathF.Sin(a));
            if (Try(at, d, length * Math.Clamp(MathF.Cos(a), 0.35f, 0.92f), out to)) return to;
        }
        return at with { Y = MathF.Max(at.Y, footing.Height(at.X, at.Z, at.Y, true)) };
    }

    bool Try(Vector3 from, Vector3 way, float length, out Vector3 to)
    {
        to = Slide(from, way, length);
        to.X = Math.Clamp(to.X, bounds.X0 + 12, bounds.X1 - 12);
        to.Z = Math.Clamp(to.Z, bounds.Z0 + 12, bounds.Z1 - 12);
        bool good = footing.Step(from, to.X, to.Z, out float y, out _);
        to.Y = y;
        return good;
    }

    Vector3 Slide(Vector3 start, Vector3 way, float length)
    {
        if (length <= 0.0001f || way.LengthSquared() < 0.0001f) return start;
        way = Vector3.Normalize(way);
        var at = start;
        var probe = footing.Probe;
        var push = Vector3.Zero;
        int n = probe.Overlap(new(at + new Vector3(0, 7.2f, 0), 6.6f, Radius * 0.92f), _found);
        for (int i = 0; i < n; i++)
        {
            var s = _found[i];
            if (!Footing.Stops(s, start)) continue;
            var p = at + new Vector3(0, 8.5f, 0);
            var off = (p - Vector3.Clamp(p, s.Shape.Min, s.Shape.Max)) with { Y = 0 };
            if (off.LengthSquared() < 0.001f) off = (p - (s.Shape.Min + s.Shape.Max) / 2) with { Y = 0 };
            if (off.LengthSquared() > 0.0001f) push += Vector3.Normalize(off);
        }
        if (push.LengthSquared() > 0.001f) at += Vector3.Normalize(push) * MathF.Min(0.85f * length, 1.35f);

        probe.BackFaces = true;
        var left = way * length;
        for (int pass = 0; pass < 2; pass++)
        {
            float l = left.Length();
            if (l < 0.002f) break;
            var u = left / l;
            n = probe.Sweep(new(at + new Vector3(0, 6.2f, 0), 7.3f, Radius), u, l + 0.9f, _hits);
            if (n == 0) n = probe.Ray(at + new Vector3(0, 8.4f, 0), u, Radius + l + 0.4f, _hits);
            Vector3 normal = default;
            float reach = 0;
            bool wall = false;
            for (int i = 0; i < n && !wall; i++)
            {
                var h = _hits[i];
                if (footing.Stops(h, at, u)) (wall, normal, reach) = (Face(h, at, u, l, out var f), f, h.Distance);
            }
            if (!wall)
            {
                at += left;
                break;
            }
            float advance = MathF.Max(reach - 0.3f, 0);
            if (advance > 0.005f) at += u * MathF.Min(advance, l);
            left = u * MathF.Max(l - advance, 0);
            left -= normal * Vector3.Dot(left, normal);
        }
        probe.BackFaces = false;
        return at;
    }

    /// <summary>The flat direction in which a wall pushes back, if it stands in the way.</summary>
    bool Face(in Hit h, Vector3 at, Vector3 way, float length, out Vector3 normal)
    {
        normal = h.Normal with { Y = 0 };
        if (h.Distance > 0.001f) return Turn(ref normal, way, 0.0001f);
        foreach (float height in stackalloc[] { 8.4f, 4.5f })
        {
            int n = footing.Probe.Ray(at - way * 2.4f + new Vector3(0, height, 0), way, Radius + length + 3, _faces);
            for (int i = 0; i < n; i++)
                if (_faces[i].Solid == h.Solid && _faces[i].Distance > 0.01f && (normal = _faces[i].Normal with
                {
                    Y = 0
                }).LengthSquared() > 0.0004f)
                    return Turn(ref normal, way, 0);
        }
        if (h.Solid.Manner == Manner.Trunk)
        {
            normal = (at - h.Solid.Shape.Position) with { Y = 0 };
            normal = normal.LengthSquared() < 0.0004f ? -way : Vector3.Normalize(normal);
            return Vector3.Dot(way, normal) < -0.08f;
        }
        int m = footing.Probe.Ray(at + new Vector3(0, 8.5f, 0), way, Radius + 1.8f, _faces);
        normal = -way;
        for (int i = 0; i < m; i++) if (_faces[i].Solid == h.Solid && _faces[i].Distance > 0.01f) return true;
        return false;
    }

    static bool Turn(ref Vector3 normal, Vector3 way, float least)
    {
        if (normal.LengthSquared() < least) return false;
        normal = Vector3.Normalize(normal);
        if (Vector3.Dot(way, normal) > 0) normal = -normal;
        return Vector3.Dot(way, normal) < -0.02f;
    }
}
