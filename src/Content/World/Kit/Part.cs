using System.Runtime.InteropServices;
using Studio;

namespace World;

/// <summary>A thing that is built once and set out many times: geometry sorted by stuff, under a name from which the game tells its class.</summary>
public sealed class Part(string name = "", Class @class = Class.Solid)
{
    public string Name = name;
    public Class Class = @class;
    public readonly SortedDictionary<Stuff, Mesh> Meshes = [];
    public readonly List<Vector3> Lamps = [], Lanterns = [];   // where light comes from at night; the lights that are seen
    public Stuff[] Dyed = [];   // what the tint of a copy colours; none = everything
    public float Near = 520, Seen = 12000;   // whole up to Near, gone beyond Seen
    public float Shade = -1, Dark = 0.45f;   // soft shade on the ground: radius (below 0 = by its size) and strength
    public bool Baked = true, Card, InPlace;   // takes baked shade; far away a picture of it will do; laid out once, not copied
    public bool Closed;   // one skin with folds, or a hall with people in it: a side left out there would be a hole
    public Func<Part>? Far;   // a simpler form for the middle distance

    // made by Finish
    public SortedDictionary<Stuff, Mesh>? Night;
    public Part? Simple;
    public Mesh? Picture;
    public Vector3 Low, High;
    public float Size;
    public MeshTree? Caster;
    Func<Part>? _later;

    /// <summary>Only a promise: the geometry is built when the map is finished, side by side with all others.</summary>
    public static Part Later(string name, Class @class, Func<Part> build) => new(name, @class) { _later = build };

    public Mesh this[Stuff stuff] => Meshes.TryGetValue(stuff, out var mesh) ? mesh : Meshes[stuff] = new Mesh();
    public int Triangles => Meshes.Values.Sum(m => m.Indices.Count / 3);

    public Part Named(string name, Class @class)
    {
        Name = name;
        Class = @class;
        return this;
    }

    /// <summary>Adds raw geometry (uv in units of length) and gives it normals.</summary>
    public void Add(Stuff stuff, Mesh mesh, float smoothAngle = 50, Matrix4x4? pose = null)
    {
        DropEmpty(mesh);
        if (smoothAngle > 0) mesh.SmoothNormals(smoothAngle);
        float repeat = Material.Of(stuff).Repeat;
        foreach (ref var v in CollectionsMarshal.AsSpan(mesh.Vertices)) v.Uv /= repeat;
        this[stuff].Append(mesh, pose ?? Matrix4x4.Identity);
    }

    /// <summary>Sheets that close in a point leave triangles without area.</summary>
    static void DropEmpty(Mesh mesh)
    {
        var from = mesh.Indices.ToArray();
        mesh.Indices.Clear();
        Vector3 At(int i) => mesh.Vertices[from[i]].Position;
        for (int i = 0; i < from.Length; i += 3)
            if (Vector3.Cross(At(i + 1) - At(i), At(i + 2) - At(i)).LengthSquared() > 1e-9f) mesh.Triangle(from[i], from[i + 1], from[i + 2]);
    }

    public void Join(Part other, Matrix4x4 pose)
    {
        foreach (var (stuff, mesh) in other.Meshes) this[stuff].Append(mesh, pose);
        foreach (var lamp in other.Lamps) Lamps.Add(Vector3.Transform(lamp, pose));
        foreach (var lamp in other.Lanterns) Lanterns.Add(Vector3.Transform(lamp, pose));
    }

    public void Place(Part other, Vector3 at, float yaw = 0, float size = 1) =>
        Join(other, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(yaw) * Matrix4x4.CreateTranslation(at));

    /// <summary>Lays what was built along x, from 0 on, from one place towards another.</summary>
    public void Lay(Part other, Vector3 from, Vector3 to) => Place(other, from, MathF.Atan2(from.Z - to.Z, to.X - from.X));

    /// <summary>Finer pictures on things that are seen from very near.</summary>
    public Part Finer(float times)
    {
        foreach (var (stuff, mesh) in Meshes)
            if (Material.Of(stuff).Repeat != 1) foreach (ref var v in CollectionsMarshal.AsSpan(mesh.Vertices)) v.Uv *= times;
        return this;
    }

    public Part Tinted(Vector3 tint)
    {
        foreach (var mesh in Meshes.Values) foreach (ref var v in CollectionsMarshal.AsSpan(mesh.Vertices)) v.Colour *= new Vector4(tint, 1);
        return this;
    }

    /// <summary>Builds what was promised and measures it.</summary>
    public void Make()
    {
        if (_later is { } build)
        {
            _later = null;
            var made = build();
            Join(made, Matrix4x4.Identity);
            Far ??= made.Far;
            Card |= made.Card;
            if (Dyed.Length == 0) Dyed = made.Dyed;
        }
        Low = new(1e9f);
        High = new(-1e9f);
        foreach (var mesh in Meshes.Values) foreach (var v in mesh.Vertices)
        {
            Low = Vector3.Min(Low, v.Position);
            High = Vector3.Max(High, v.Position);
        }
        Size = Vector3.Max(Vector3.Abs(Low), Vector3.Abs(High)).Length();
    }
}
