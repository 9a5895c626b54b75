namespace Engine;

/// <summary>Bones with their inverse bind poses, for skinning.</summary>
sealed class BonePalette
{
    public readonly Node[] Bones;
    public readonly Matrix4x4[] Binds;

    /// <summary>Mostly they follow each other in one, from this place on: then nobody asks the bones themselves.</summary>
    public readonly Skeleton? Skeleton;
    public readonly int Place = -1;

    /// <summary>For <see cref="BonePalettes.RowOf"/>: the frame for which it was written last, and its first row there.</summary>
    public int Frame, First;

    public BonePalette(Node[] bones, Matrix4x4[] binds)
    {
        (Bones, Binds) = (bones, binds);
        if (bones.Length > 0 && bones[0].Skeleton is { } skeleton) (Skeleton, Place) = (skeleton, skeleton.PlaceOf(bones));
    }
}

/// <summary>
/// Where all bones are that something drawn in this frame hangs on: three rows of a matrix a bone, from the bind pose to the world. Renderers
/// of one person share theirs: one is worked out for each pair of skeleton and bind poses.
/// </summary>
sealed class BonePalettes
{
    /// <summary>Rows lie in a picture of this width.</summary>
    public const int Width = 1024;

    const int MostKnown = 4096;   // those that are gone would never leave

    readonly Dictionary<(int First, int Last, int Count, int Poses), WeakReference<BonePalette>> _known = [];
    readonly Dictionary<int, int> _posesOfMesh = [];
    readonly List<Matrix4x4[]> _different = [], _columns = [];
    int _frame;

    public Vector4[] Rows = new Vector4[Width * 8];
    public int Count { get; private set; }

    public void Begin()
    {
        _frame++;
        Count = 0;
        if (_known.Count <= MostKnown && _posesOfMesh.Count <= MostKnown) return;
        _known.Clear();
        _posesOfMesh.Clear();
        _different.Clear();
        _columns.Clear();
    }

    /// <summary>The palette for bones that a mesh hangs on.</summary>
    public BonePalette Of(Node[] bones, Mesh mesh)
    {
        if (!_posesOfMesh.TryGetValue(mesh.Id, out int poses)) poses = MeetNew(mesh);
        var binds = _columns[poses];
        int count = Math.Min(bones.Length, binds.Length);
        var key = count == 0 ? default : (bones[0].Id, bones[count - 1].Id, count, poses);
        if (_known.TryGetValue(key, out var known) && known.TryGetTarget(out var palette)) return palette;
        palette = new(bones[..count], binds);
        _known[key] = new(palette);
        return palette;
    }

    /// <summary>The first row of a palette in this frame.</summary>
    public int RowOf(BonePalette palette)
    {
        if (palette.Frame == _frame) return palette.First;
        var (bones, binds) = (palette.Bones, palette.Binds);
        (palette.Frame, palette.First) = (_frame, Count);
        Count += bones.Length * 3;
        if (Count > Rows.Length) Array.Resize(ref Rows, Math.Max(Rows.Length * 2, (Count + Width - 1) / Width * Width));
        var rows = Rows.AsSpan(palette.First, bones.Length * 3);
        if (palette is { Place: >= 0, Skeleton: { IsWhole: true } skeleton })
            for (int i = 0; i < bones.Length; i++) Write(binds[i], skeleton.Settled(palette.Place + i).Matrix, rows[(i * 3)..]);
        else
            for (int i = 0; i < bones.Length; i++) Write(binds[i], bones[i].WorldMatrix, rows[(i * 3)..]);
        return palette.First;
    }

    /// <summary>The product of both, of which the last row is known. A matrix that is turned over needs fewer steps.</summary>
    static void Write(in Matrix4x4 bindColumns, in Matrix4x4 bone, Span<Vector4> rows)
    {
        Vector4 x = bindColumns.X, y = bindColumns.Y, z = bindColumns.Z;
        rows[2] = x * bone.M13 + y * bone.M23 + z * bone.M33 + new Vector4(0, 0, 0, bone.M43);
        rows[1] = x * bone.M12 + y * bone.M22 + z * bone.M32 + new Vector4(0, 0, 0, bone.M42);
        rows[0] = x * bone.M11 + y * bone.M21 + z * bone.M31 + new Vector4(0, 0, 0, bone.M41);
    }

    /// <summary>Equal bind poses get equal numbers, whichever mesh brought them.</summary>
    int MeetNew(Mesh mesh)
    {
        int number = _different.FindIndex(d => d.AsSpan().SequenceEqual(mesh.BindPoses));
        if (number < 0)
        {
            number = _different.Count;
            _different.Add(mesh.BindPoses);
            _columns.Add(Array.ConvertAll(mesh.BindPoses, Matrix4x4.Transpose));
        }
        return _posesOfMesh[mesh.Id] = number;
    }
}
