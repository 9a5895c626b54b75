using static World.Noise;

namespace Atlas;

/// <summary>Wide places joined by narrow ones, with rock round them: the shape of gorges and caves.</summary>
/// <param name="Bowls">Each with its radius and the height of its floor.</param>
/// <param name="Passes">From middle to middle, and half as wide as they are.</param>
public sealed record Hollows((Vector2 At, float R, float High)[] Bowls, (Vector2 From, Vector2 To, float Half)[] Passes)
{
    const float Bend = 70, Rough = 90;

    /// <summary>How far a place lies in the rock; below 0 outside of it.</summary>
    public float Into(float x, float z)
    {
        var p = new Vector2(x, z);
        float away = float.MaxValue;
        foreach (var (at, r, _) in Bowls) away = MathF.Min(away, Vector2.Distance(p, at) - r);
        foreach (var (from, to, half) in Passes)
        {
            Vector2 d = to - from, side = new Vector2(-d.Y, d.X) / d.Length();
            float t = Math.Clamp(Vector2.Dot(p - from, d) / d.LengthSquared(), 0, 1);
            away = MathF.Min(away, Vector2.Distance(p, from + d * t + side * (Bend * MathF.Sin(t * MathF.Tau))) - half);
        }
        return away + Rough * (Layers(x / 170 + 60, z / 170 + 60, 3, 0, 91) - 0.5f);
    }

    /// <summary>The floor: level in the bowls, even slopes between them.</summary>
    public float Level(float x, float z)
    {
        float sum = 0, all = 0;
        foreach (var (at, r, high) in Bowls)
        {
            float w = MathF.Pow(1 / (MathF.Max(0, Vector2.Distance(new(x, z), at) - r * 0.75f) + 50), 2.6f);
            sum += w * high;
            all += w;
        }
        return sum / all;
    }

    /// <summary>Where the rock begins that way.</summary>
    public Vector2 Wall(Vector2 from, Vector2 way, float deep = 30)
    {
        while (Into(from.X, from.Y) < deep) from += way * 10;
        return from;
    }

    /// <summary>Closed lines so deep in the rock, each with the open space at its left.</summary>
    public List<Vector2[]> Outline(float deep, float apart)
    {
        const float beyond = Bend + Rough;
        World.Area all = new(Bowls.Min(b => b.At.X - b.R) - beyond, Bowls.Min(b => b.At.Y - b.R) - beyond, Bowls.Max(b => b.At.X + b.R) + beyond,
            Bowls.Max(b => b.At.Y + b.R) + beyond);
        return Contour.Around(all, (x, z) => Into(x, z) - deep, apart);
    }
}
