namespace ThingArt;

/// <summary>A thing in the making: what stands still, and what swings on bones of its own.</summary>
public sealed class Thing(string name, Part body)
{
    public string Name => name;
    public float Size = 1;   // small things are built about ten times as large, so that grain and shade of the world's kit fit them
    public bool OnePicture;   // one draw for all that is dull, all metal and all gems; else the pictures of the kit are shared
    public Piece? Statue;   // sculpted, in its final size
    public Swing[] Swings = [];
    public float Seconds = 4;   // one loop of the swings
    public IEnumerable<Part> Parts => Swings.Select(s => s.Part).Prepend(body);

    public Model Export()
    {
        var pieces = Parts.SelectMany(Pieces).GroupBy(p => p.Name).Select(Merged);
        if (OnePicture) pieces = pieces.GroupBy(Kind).Select(g => g.ToArray().Join(g.Key.Name, g.Key.Look, 256));
        if (Statue != null) pieces = pieces.Append(Statue);
        var bones = Swings.Select(s => new Bone(s.Bone, 0, s.At * Size, Quaternion.Identity))
            .Prepend(new("root", -1, Vector3.Zero, Quaternion.Identity));
        var loop = new Clip("stand", Seconds, true, [.. Swings.Select((s, i) => s.Track(i + 1, Seconds, Size))]);
        return new(name, [.. bones], [.. pieces], Swings.Length == 0 ? [] : [loop])
        {
            Actions = Swings.Length == 0 ? [] : [new("default", 0, loop.Name)]
        };
    }

    static readonly Look Light = new(0.7f, 0, 0.3f, 0.4f, new(0.10f, 0.42f, 0.55f));   // panes are what the blue light of the gates comes from

    static (string Name, Look Look) Kind(Piece piece) => piece.Name switch
    {
        "gold" or "scales" => ("metal", new(0.58f, 0.60f, 0.25f, 0.15f)),
        "jade" => ("gems", new(0.80f, 0.1f, 0.5f, 0.6f)),
        _ => ("body", new(0.30f, 0, 0.25f, 0.12f, TwoSided: true)),
    };

    IEnumerable<Piece> Pieces(Part part, int bone)
    {
        foreach (var (stuff, mesh) in part.Meshes)
        {
            var sized = mesh.Sized(Size);
            var hold = new SkinWeight((byte)bone, 0, 0, 0, Vector4.UnitX);
            yield return new(stuff.ToString().ToLowerInvariant(), sized, Swings.Length == 0 ? [] : [.. Enumerable.Repeat(hold, sized.Vertices.Count)],
                Textures.Of(stuff), stuff == Stuff.Pane ? Light : Material.Of(stuff).Look);
        }
    }

    /// <summary>The same stuff on several bones is still one piece.</summary>
    static Piece Merged(IEnumerable<Piece> same)
    {
        var mesh = new Mesh();
        foreach (var p in same) mesh.Append(p.Mesh, Matrix4x4.Identity);
        return same.First() with { Mesh = mesh, Skin = [.. same.SelectMany(p => p.Skin)] };
    }
}

/// <summary>A part that swings about a point, to both sides by some degrees, later than others by a share of the loop.</summary>
public sealed record Swing(string Bone, Part Part, Vector3 At, Vector3 Axis, float Degrees, float Late = 0)
{
    public int Times = 1;   // swings in one loop
    public float Rise;   // how far it also goes up and down
    public bool Around;   // turns on and on instead

    public Track Track(int bone, float seconds, float size)
    {
        int keys = 8 * Times + 1;
        float Phase(int i) => MathF.Tau * (Times * i / (keys - 1f) - Late);
        return new(bone, [.. Enumerable.Range(0, keys).Select(i => seconds * i / (keys - 1))], [.. Enumerable.Range(0, keys)
            .Select(i => Quaternion.CreateFromAxisAngle(Axis, Around ? Phase(i) : Degrees * MathF.PI / 180 * MathF.Sin(Phase(i))))],
            Rise == 0 ? [] : [.. Enumerable.Range(0, keys).Select(i => (At + new Vector3(0, Rise * MathF.Sin(Phase(i)), 0)) * size)], []);
    }
}
