namespace Engine;

/// <summary>Up to four bones of a corner with their shares, which add up to 1.</summary>
public struct BoneWeight(byte a, byte b, byte c, byte d, Vector4 share)
{
    public byte A = a, B = b, C = c, D = d;
    public Vector4 Share = share;
}

public readonly record struct SubMesh(int FirstIndex, int IndexCount);

/// <summary>
/// Triangles with clockwise fronts. Arrays stay readable and may be replaced; then call <see cref="Apply"/>. Empty arrays mean: none.
/// The alpha of a corner's colour is baked shade on solid surfaces and cover on cut-out ones. Row v = 0 is at the bottom of a picture.
/// </summary>
public sealed class Mesh : EngineObject
{
    public Vector3[] Positions = [];
    public Vector3[] Normals = [];
    public Vector2[] Uvs = [];
    public uint[] Colors = [];

    /// <summary>What a full colour part means: paint may be brighter than the picture that it multiplies.</summary>
    public float ColorScale = 1;

    /// <summary>For each corner the light that lamps throw on it after dark and the light of its own (lit windows): two bytes.</summary>
    public ushort[] NightLight = [];
    public BoneWeight[] Weights = [];
    public Matrix4x4[] BindPoses = [];
    public int[] Indices = [];
    public SubMesh[] SubMeshes = [];
    public Bounds Bounds = Bounds.Empty;

    /// <summary>Rewritten nearly every frame: the driver keeps it where writing is cheap.</summary>
    public bool ChangesOften;

    /// <summary>How much of <see cref="Positions"/> and <see cref="Indices"/> counts, for arrays that are larger than needed; −1 = all.</summary>
    public int UsedPositions = -1, UsedIndices = -1;

    internal int Version { get; private set; }

    /// <summary>For <see cref="MeshTree.Of"/>: the collision tree, and the version of the mesh that it was made for.</summary>
    internal (int Version, MeshTree? Made) Tree = (-1, null);

    /// <summary>For <see cref="Look.Of"/>.</summary>
    internal Look? LastLook;

    (int Version, Patches.Patch[] All) _patches = (-1, []);

    /// <summary>If it is large, see <see cref="Engine.Patches"/>.</summary>
    internal Patches.Patch[] Patches
    {
        get
        {
            if (_patches.Version != Version) _patches = (Version, Engine.Patches.Of(this));
            return _patches.All;
        }
    }

    bool _tellsOfChanges;
    (int Version, Vector3 Size) _stoutest = (-1, default);

    public int VertexCount => UsedPositions < 0 ? Positions.Length : UsedPositions;
    public int IndexCount => UsedIndices < 0 ? Indices.Length : UsedIndices;
    internal int PartCount => Math.Max(SubMeshes.Length, 1);

    /// <summary>Null where there is nothing to draw.</summary>
    internal Material? MaterialOf(int part, Material?[] materials) =>
        SubMeshes.Length > 0 && SubMeshes[part].IndexCount == 0 ? null : materials[Math.Min(part, materials.Length - 1)];

    /// <summary>The size of its stoutest thing, if several stand apart in it.</summary>
    internal Vector3 Stoutest
    {
        get
        {
            if (ChangesOften) return Bounds.Size;
            if (_stoutest.Version != Version) _stoutest = (Version, Footprint.Stoutest(Bounds, Positions, Indices.AsSpan(0, IndexCount)));
            return _stoutest.Size;
        }
    }

    public Mesh(string name = "") => Name = name;

    /// <summary>Makes changed arrays visible.</summary>
    public void Apply(bool keepBounds = false)
    {
        if (!keepBounds) RecomputeBounds();
        Version++;
        NoteChange();
    }

    internal override void Vanish()
    {
        base.Vanish();
        NoteChange();
    }

    void NoteChange()
    {
        if (!_tellsOfChanges) return;
        _tellsOfChanges = false;
        HostState<Candidates>.Value.NoteChange(this);
    }

    /// <summary>As <see cref="Renderer.TellsOfChanges"/>. A mesh that changes often is asked instead.</summary>
    internal bool TellsOfChanges() => _tellsOfChanges = !ChangesOften;

    public void RecomputeBounds()
    {
        var bounds = Bounds.Empty;
        foreach (var p in Positions.AsSpan(0, VertexCount)) bounds.Include(p);
        Bounds = bounds;
    }

    /// <summary>Normals as the mean of the faces around each corner, larger faces counting more.</summary>
    public void RecomputeNormals()
    {
        var normals = new Vector3[Positions.Length];
        var indices = Indices.AsSpan(0, IndexCount);
        for (int i = 0; i + 2 < indices.Length; i += 3)
        {
            int a = indices[i], b = indices[i + 1], c = indices[i + 2];
            var n = Vector3.Cross(Positions[b] - Positions[a], Positions[c] - Positions[a]);
            normals[a] += n;
            normals[b] += n;
            normals[c] += n;
        }
        for (int i = 0; i < normals.Length; i++) normals[i] = Vectors.Normalize(normals[i]);
        Normals = normals;
    }

    public Mesh Copy() => new(Name)
    {
        Positions = [.. Positions],
        Normals = [.. Normals],
        Uvs = [.. Uvs],
        Colors = [.. Colors],
        ColorScale = ColorScale,
        NightLight = [.. NightLight],
        Weights = [.. Weights],
        BindPoses = [.. BindPoses],
        Indices = [.. Indices],
        SubMeshes = [.. SubMeshes],
        Bounds = Bounds,
        ChangesOften = ChangesOften,
        UsedPositions = UsedPositions,
        UsedIndices = UsedIndices,
    };
}
