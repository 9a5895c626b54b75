namespace World;

/// <summary>A place in the making: its land and all that is set out on it. North is +z.</summary>
public abstract class Site
{
    public const float South = 0, West = MathF.PI / 2, North = MathF.PI, East = -MathF.PI / 2;   // where a front looks
    protected const float Piece = 640;   // a third of a region: what is laid out in place is cut into squares of this size
    public Land Land = null!;
    public Ground Ground = null!;
    public Ways Ways = null!;
    protected readonly List<(Part Part, Matrix4x4 Pose, Vector3 Tint)> Things = [];
    protected readonly List<Water> Waters = [];
    protected readonly List<Drift> Drifts = [];
    protected readonly List<Mist> Mists = [];
    protected readonly List<Spark> Sparks = [];
    protected readonly List<Backdrop> Backdrops = [];
    protected readonly List<Area> Taken = [];
    const float Foot = 6;   // half as wide as a trunk: on a slope its lower edge stays in the ground
    const float Apart = 18;   // from trunk to trunk
    readonly List<(Vector2 At, float R)> _kept = [];
    protected readonly Dictionary<string, Part> Laid = [];
    readonly Part?[] _wares = new Part?[12];

    /// <summary>Sets out one more copy of a part.</summary>
    public void Set(Part part, Vector3 at, float yaw = 0, float size = 1, Vector3? tint = null) =>
        Pose(part, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(yaw) * Matrix4x4.CreateTranslation(at), tint);

    public void Pose(Part part, Matrix4x4 pose, Vector3? tint = null) => Things.Add((part, pose, tint ?? Vector3.One));

    /// <summary>The same, standing on the land.</summary>
    public void Put(Part part, float x, float z, float yaw = 0, float size = 1, float sink = 1, Vector3? tint = null) =>
        Set(part, new(x, Land.On(x, z) - sink, z), yaw, size, tint);

    /// <summary>One of several forms, chosen by the place.</summary>
    public void Put(Kind kind, float x, float z, float yaw = 0, float size = 1, Vector3? tint = null, float lift = 0, int variant = -1,
        float? y = null, Quaternion? turn = null)
    {
        int v = variant >= 0 ? variant : (int)(Noise.Hash((int)(x * 7), (int)(z * 7), 5) * kind.Variants) % kind.Variants;
        Pose(kind[v], Matrix4x4.CreateScale(size) * (turn is { } q ? Matrix4x4.CreateFromQuaternion(q) : Matrix4x4.CreateRotationY(yaw))
            * Matrix4x4.CreateTranslation(x, (y ?? Land.On(x, z)) + lift, z), tint);
    }

    /// <summary>What is built in place and only once, such as paving and town walls: add to it in coordinates of the map.</summary>
    public Part Lay(string name, Class @class = Class.Solid) => Laid.TryGetValue(name, out var part) ? part : Laid[name] = new(name, @class);

    /// <summary>A single thing built in place that must stay whole, such as a bridge.</summary>
    public void Build(string name, Class @class, Action<Part> build)
    {
        var part = new Part(name, @class);
        build(part);
        part.Make();
        var middle = ((part.Low + part.High) / 2) with { Y = part.Low.Y };
        var moved = new Part(name, @class);
        moved.Join(part, Matrix4x4.CreateTranslation(-middle));
        Set(moved, middle);
    }

    /// <summary>Goods on the ground: the same dozen lies about everywhere.</summary>
    public Part Ware(Random random)
    {
        int i = random.Next(_wares.Length);
        return _wares[i] ??= Eastern.Ware(i);
    }

    public void Keep(float x, float z, float r) => _kept.Add((new(x, z), r));

    /// <summary>Room for something of the given radius, beside the ways.</summary>
    public bool Free(float x, float z, float room = 0, float road = 8) => Land.Area.Has(x, z, -10) && Ways.Near(x, z).Away > road
        && !Taken.Any(t => t.Has(x, z, room)) && !_kept.Any(k => Vector2.Distance(k.At, new(x, z)) < k.R + room);

    public float WaterOver(float x, float z)
    {
        float y = Land.On(x, z), over = -99;
        foreach (var w in Waters) if (w.Area.Has(x, z)) over = MathF.Max(over, w.Level - y);
        return over;
    }

    /// <summary>Plants in groups: the density says where, the choice may differ between heart and edge of a wood.</summary>
    public void Grow(Area area, float spacing, Func<float, float, float> density, Func<float, float, (Kind Kind, float Size)?> pick, float clear = 0,
        float road = 10, float steep = 0.9f, float wet = -1.5f, int seed = 0)
    {
        for (int j = (int)(area.Z0 / spacing); j < area.Z1 / spacing; j++) for (int i = (int)(area.X0 / spacing); i < area.X1 / spacing; i++)
        {
            float Chance(int k) => Noise.Hash(i, j, seed + k);
            float x = (i + 0.5f + 0.86f * (Chance(11) - 0.5f)) * spacing, z = (j + 0.5f + 0.86f * (Chance(12) - 0.5f)) * spacing,
                here = density(x, z);
            if (Chance(13) >= here || !Free(x, z, clear, road) || Land.Slope(x, z) > steep || WaterOver(x, z) > wet
                || pick(here, Chance(14)) is not { } choice)
                continue;
            Plant(choice.Kind, x, z, choice.Size, Chance);
        }
    }

    /// <summary>One plant or stone, a little unlike its brothers in size and tone.</summary>
    protected void Plant(Kind kind, float x, float z, float size, Func<int, float> chance)
    {
        if (kind.Class == Class.Tree && Things.Exists(t => t.Part.Class == Class.Tree
            && Vector2.DistanceSquared(new(t.Pose.M41, t.Pose.M43), new(x, z)) < Apart * Apart)) return;
        float tone = 0.90f + 0.2f * chance(15), warm = (chance(16) - 0.4f) * 0.14f;
        float yaw = chance(17) * 6.28f;
        Put(kind, x, z, yaw, size * (0.82f + 0.4f * chance(18)), new(tone * (1 + warm), tone, tone * (1 - warm)),
            kind.Card ? -0.5f - Foot * size * Land.Slope(x, z) : -0.5f, turn: kind.Legs > 0 ? Standing(x, z, yaw, kind.Legs * size) : null);
    }

    /// <summary>On four feet: fore and hind ones reach the ground.</summary>
    Quaternion Standing(float x, float z, float yaw, float apart)
    {
        var half = new Vector2(MathF.Sin(yaw), MathF.Cos(yaw)) * apart / 2;
        float rise = Land.On(x - half.X, z - half.Y) - Land.On(x + half.X, z + half.Y);
        return Quaternion.CreateFromYawPitchRoll(yaw, MathF.Atan2(rise, apart), 0);
    }

    public void Sow(Leafage.Cell cell, float height, Func<float, float, float> density, Vector3? tint = null) =>
        Drifts.Add(new(cell, density, height, tint));
}

/// <summary>Several forms under one name. They are built when the map is finished, if any of them stands somewhere.</summary>
public sealed class Kind(string name, Class @class, Func<int, Part> build, int variants = 1, Func<int, Part>? far = null)
{
    public int Variants => variants;
    public Class Class => @class;
    public float Near = 520, Seen = 12000, Shade = -1, Dark = 0.45f;
    public float Legs;   // how far fore and hind ones stand apart, if it has any
    public bool Card = far != null, Baked = true;
    readonly Part?[] _made = new Part?[variants];

    public Part this[int i]
    {
        get
        {
            if (_made[i] is { } known) return known;
            var part = _made[i] = Part.Later(name, @class, () => build(i + 1));
            part.Near = Near;
            part.Seen = Seen;
            part.Shade = Shade;
            part.Dark = Dark;
            part.Card = Card;
            part.Baked = Baked;
            if (far != null) part.Far = () => far(i + 1);
            return part;
        }
    }

    public bool Has(Part part) => Array.IndexOf(_made, part) >= 0;
}
