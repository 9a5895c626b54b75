using Studio;
using World;

namespace Atlas;

/// <summary>The middle of town 1 without people, as the eye sees it that turns where new eastern characters are made.</summary>
public sealed class CreateChina() : Cluster("map_create_china", 0, Jangan.Middle)
{
    static readonly Vector3 Eye = new(960.4f, 52, 458.3f);
    const float Far = 1500;
    static readonly Vector3 Haze = new(0.80f, 0.86f, 0.89f);

    public override Cluster Lender => All.OfType<Jangan>().Single();

    /// <summary>The same town, but nothing that the fog hides or the walls cover; behind it ridges that no fog reaches.</summary>
    protected override Map Make()
    {
        var town = Lender.Map;
        var at = Eye - Jangan.Middle;
        bool Shows(Prop p)
        {
            float far = Vector2.Distance(new(p.At.X, p.At.Z), new(at.X, at.Z));
            return far < (p.Size < 26 ? 420 : p.Size < 60 ? 900 : Far);
        }
        var ridges = new[] { (15, 5000f, 800f, 1300f, new Vector3(0.40f, 0.55f, 0.70f), 0.66f), (8, 3600, 800, 800, new(0.44f, 0.57f, 0.62f), 0.66f),
            (3, 2300, 600, 420, new(0.47f, 0.59f, 0.50f), 0.74f) };
        return town with
        {
            Name = Name,
            Hours = new(Moods.Turn),
            Props = [.. town.Props.Where(Shows), Lookout(at)],
            Sparks = [],
            Mists = [],
            Regions = [.. town.Regions.Select(r => r with
            {
                Land = [.. r.Land.Select(m => Near(m, r.Low - at))]
            }).Where(r => r.Land[0].Indices.Count > 0)],
            Backdrops = [.. ridges.Select(r => new Backdrop(Horizon.Ridges(r.Item1, r.Item2, r.Item3, -200, r.Item4, r.Item5, Haze,
                Moods.Turn.Air.SunDirection, r.Item6), new() { Bare = 1.02f }))]
        };
    }

    /// <summary>A round tower below the eye: who is made stands on it.</summary>
    static Prop Lookout(Vector3 eye)
    {
        const float radius = 40, below = 12.4f;   // the eye is as high as that of a person who looks at another one
        const int sides = 16;
        float high = eye.Y - below;
        var m = new Part("lookout_bldg", Class.Solid);
        Vector3 pale = Colour.Of(0xE2D6BE), dark = Colour.Of(0xA9937A);
        m.Lathe(Stuff.Stone, default, Eastern.Stone * 0.94f, sides * 2, 40, new(radius + 8, -4), new(radius + 2, high - 6), new(radius + 4, high - 5),
            new(radius + 4, high - 0.4f), new(radius + 3.4f, high), new(radius, high));
        var rings = new[] { (0.1f, 9f, pale), (9, 11, dark), (11, 24, pale * 0.95f), (24, 26.5f, dark), (26.5f, 40.2f, pale) };
        foreach (var (near, far, colour) in rings)
            m.Ring(0, 0, near, far, colour, high, sides * 2);
        for (int i = 0; i < sides; i++)
        {
            Vector3 Corner(int k) => new Vector3(MathF.Cos(k * MathF.Tau / sides), 0, MathF.Sin(k * MathF.Tau / sides)) * (radius + 1.6f)
                + new Vector3(0, high, 0);
            m.Railing(Corner(i), Corner(i + 1), 5, Eastern.Red, 1, thick: 0.5f);
            m.Lathe(Stuff.Gold, Corner(i) + new Vector3(0, 5, 0), Eastern.Gold, 6, 60, new(0.4f, 0), new(0.8f, 0.7f), new(0, 1.8f));
        }
        m.Make();
        return new("lookout_bldg_1", m, Matrix4x4.CreateTranslation(eye with { Y = 0 }), Vector3.One);
    }

    /// <summary>Beyond, haze would turn hills white in front of the darker ridges.</summary>
    static Mesh Near(Mesh land, Vector3 low)
    {
        var near = new Mesh();
        near.Vertices.AddRange(land.Vertices);
        bool Has(int i)
        {
            var p = land.Vertices[i].Position + low;
            return p.X * p.X + p.Z * p.Z < Far * Far;
        }
        for (int i = 0; i < land.Indices.Count; i += 3)
            if (Has(land.Indices[i])) near.Triangle(land.Indices[i], land.Indices[i + 1], land.Indices[i + 2]);
        return near;
    }

    public override (Vector3 Eye, float[] Headings)[] Cameras => [(Eye, [0, 45, 90, 135, 180, 225, 270, 315])];

    public override View[] Views =>
        [.. Enumerable.Range(0, 6).Select(i => Eyes.Fixed(this, $"create-china-{i + 1}", Eye, 22 + i * 60, 4.6f, Moods.Turn))];
}
