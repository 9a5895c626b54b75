namespace EffectArt;

/// <summary>Small changes to emitters, written one after the other.</summary>
static class Touches
{
    /// <summary>Covers what is behind it instead of adding light.</summary>
    public static Emitter Painted(this Emitter e) => e with { Blend = "alpha" };
    public static Emitter Hot(this Emitter e) => e with { ColorBoost = 2 };

    /// <summary>Bright light, or paint: flames of both keep their colour on the grass of noon.</summary>
    public static Emitter Lit(this Emitter e, bool isLight) => isLight ? e.Hot() : e.Painted();

    /// <summary>The picture runs through the mesh.</summary>
    public static Emitter Sliding(this Emitter e) => e with { UvSlide = true };

    /// <summary>Always upright.</summary>
    public static Emitter Standing(this Emitter e) => e with { Billboard = false, Ybillboard = true };

    /// <summary>Plays all frames of a sheet once over the life.</summary>
    public static Emitter Film(this Emitter e) => e.Flicker(4, 4, 16 / e.Life * 0.995f);
    public static Emitter Flicker(this Emitter e, int cols, int rows, float fps = 20) => e with { UvCols = cols, UvRows = rows, UvFps = fps };

    /// <summary>Emits over its whole life, so that a loop never pauses.</summary>
    public static Emitter Stream(this Emitter e) => e with { EmitLife = 0 };

    public static Emitter At(this Emitter e, float x, float y, float z) => e with { Pos = new(x, y, z) };
    public static Emitter Within(this Emitter e, float x, float y, float z) => e with { SpherePos = new(x, y, z) };

    /// <summary>Starts spread evenly over a disc; rising things start up to "height" above it.</summary>
    public static Emitter OnRing(this Emitter e, float inner, float outer, float height = 0) =>
        e.Raised(height / 2) with { SpherePos = new(outer, height * 0.75f, outer), ConePos = inner > 0 ? new(0, inner * 0.5f, 0) : null };

    public static Emitter Fall(this Emitter e, float force) => e with { Force = new(0, -force, 0) };

    /// <summary>Slows what flies outwards; 1 = stands still at the end of its life. (More would turn it round.)</summary>
    public static Emitter Drag(this Emitter e, float part = 0.85f) =>
        e with { Attraction = -part * ((e.Rvel?.X ?? e.ConeVel?.X ?? 0) + (e.ConeVel?.Y ?? 0) * 0.3f) / e.Life };

    /// <summary>Draws everything towards the middle.</summary>
    public static Emitter Pull(this Emitter e, float force) => e with { Attraction = -force };

    static Emitter Raised(this Emitter e, float by) => e with { Pos = new(e.Pos?.X ?? 0, (e.Pos?.Y ?? 0) + by, e.Pos?.Z ?? 0) };

    /// <summary>Moves a whole effect up; what lies on the ground stays there.</summary>
    public static IEnumerable<Emitter> Lifted(this IEnumerable<Emitter> parts, float by) => parts.Select(e => e.RotX == 90 ? e : e.Raised(by));

    /// <summary>For what the game places higher than its middle.</summary>
    public static IEnumerable<Emitter> Lowered(this IEnumerable<Emitter> parts, float by) => parts.Select(e => e.Raised(-by));
    public static IEnumerable<Emitter> Later(this IEnumerable<Emitter> parts, float by) => parts.Select(e => e with { Delay = e.Delay + by });

    /// <summary>Looks the other way: the game turns some of what flies round.</summary>
    public static IEnumerable<Emitter> Backwards(this IEnumerable<Emitter> parts) => parts.Select(e => e with
    {
        Pos = e.Pos is { } at ? new(at.X, at.Y, -at.Z) : null,
        Vel = e.Vel is { } way ? new(way.X, way.Y, -way.Z) : null,
        RotX = -e.RotX
    });

    public static IEnumerable<Emitter> Sized(this IEnumerable<Emitter> parts, float by) => parts.Select(e => e with
    {
        Pos = e.Pos is { } at ? (Vector3)at * by : null,
        ScaleKeys = [.. (e.ScaleKeys ?? []).Select(k => new ScaleKey(k.T, k.X * by, k.Y * by, e.Kind == "mesh" ? k.Z * by : k.Z))]
    });

    /// <summary>So many particles each; the game adds some by number.</summary>
    public static Emitter Times(this Emitter e, int count) => e with { EmitCount = count };

    /// <summary>Takes the colour from whoever starts the effect. Such emitters do not fade out by themselves: they shrink instead.</summary>
    public static IEnumerable<Emitter> InCallersColour(this IEnumerable<Emitter> parts) => parts.Where(e => e.Additive).Select(e => e with
    {
        ColorKeys = null,
        ScaleKeys = Shrinking(e.ScaleKeys!)
    });

    static ScaleKey[] Shrinking(ScaleKey[] keys)
    {
        var (first, last) = (keys[0], keys[^1]);
        return [
            new(0, first.X * 0.1f, first.Y * 0.1f, first.Z), .. keys.Skip(1).SkipLast(1).Select(k => k with { T = 0.12f + k.T * 0.7f }),
            new(0.85f, last.X, last.Y, last.Z), new(1, 0, 0, 0)
        ];
    }
}
