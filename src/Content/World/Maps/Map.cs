using SkiaSharp;
using Studio;

namespace World;

/// <summary>A place as the game loads it: land in regions, things that stand on it, water, and the light of every hour.</summary>
public sealed record Map(string Name, Region[] Regions, Prop[] Props, Water[] Waters, Hours Hours)
{
    // what is drawn around the camera and belongs to no region
    public Backdrop[] Backdrops = [];
    public Mist[] Mists = [];
    public Spark[] Sparks = [];
    public Drift[] Drifts = [];
    public Func<float, float, bool> Wet = (_, _) => false;   // where only reeds grow
    public required SKBitmap Cards;
    public required Land Land;
    public required Ground Ground;
    public required Ways Ways;
    public required Surroundings Around;
    public IEnumerable<Part> Parts => Props.Select(p => p.Part).Distinct();
    public IEnumerable<Vector3> Lanterns => Props.SelectMany(p => p.Part.Lanterns.Select(l => Vector3.Transform(l, p.Pose)));
}

/// <summary>One square of land. Its mesh is local to the low corner and comes in three finenesses.</summary>
public sealed record Region(int X, int Z, Vector3 Low, Mesh[] Land, GroundSkin Skin)
{
    public GroundSkin? Night;   // with lamp light
}

/// <summary>One copy of a part. The name says what may be done with it; the tint colours what the part calls dyed.</summary>
public sealed record Prop(string Name, Part Part, Matrix4x4 Pose, Vector3 Tint)
{
    public Vector3 At => Pose.Translation;
    public float Scale => new Vector3(Pose.M21, Pose.M22, Pose.M23).Length();
    public float Size => Part.Size * Scale;

    public (Vector3 Low, Vector3 High) Bounds
    {
        get
        {
            Vector3 low = new(1e9f), high = new(-1e9f);
            for (int i = 0; i < 8; i++)
            {
                var p = Vector3.Transform(new(i % 2 == 0 ? Part.Low.X : Part.High.X, i / 2 % 2 == 0 ? Part.Low.Y : Part.High.Y,
                    i / 4 == 0 ? Part.Low.Z : Part.High.Z), Pose);
                low = Vector3.Min(low, p);
                high = Vector3.Max(high, p);
            }
            return (low, high);
        }
    }
}

/// <summary>Mountains, moons and banks of haze behind everything. Follows: moves with the eye. Below: only seen from above this height.</summary>
/// <param name="Disc">Where the middle of a disc stands, which always lies as the picture does.</param>
public sealed record Backdrop(Mesh Mesh, Look Look, SKBitmap? Picture = null, bool Follows = false, float Below = -9999, bool Last = false,
    Vector3? Disc = null)
{
    public GroundSkin? Skin;
}

/// <summary>A soft picture that turns to the eye and thins out when it comes near.</summary>
/// <param name="Glow">Above 0 it takes no light.</param>
/// <param name="Below">Only seen from above this height.</param>
/// <param name="Cloud">One of the painted clouds, or -1.</param>
public readonly record struct Mist(Vector3 At, float Wide, float High, Vector4 Colour, Veils.Cell Cell = Veils.Cell.Mist, float Glow = 0,
    float Below = -9999, int Cloud = -1);

/// <summary>A light adrift: fireflies, will-o'-the-wisps.</summary>
public readonly record struct Spark(Vector3 At, float Size, Vector3 Colour);

/// <summary>Small plants that grow around the player only: where, how high, and whether they take the colour of the ground.</summary>
public sealed record Drift(Leafage.Cell Cell, Func<float, float, float> Density, float Height, Vector3? Tint = null);
