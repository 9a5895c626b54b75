namespace Engine;

/// <summary>
/// Where all bones are that something drawn in this frame hangs on: three rows of a matrix a bone, from the bind pose to the world. Renderers
/// of one person share theirs: one is worked out for each pair of skeleton and bind poses.
/// </summary>
sealed class BonePalettes
{
    /// <summary>Rows lie in a picture of this width.</summary>
    public const int Width = 1024;

    const int MostKnown = 4096;   // bind poses; those of meshes that are gone would never leave

    readonly Dictionary<(int First, int Last, int Count, int Poses), int> _known = [];
    readonly Dictionary<Matrix4x4[], int> _sameByArray = new(ReferenceEqualityComparer.Instance);
    readonly List<Matrix4x4[]> _different = [];

    public Vector4[] Rows = new Vector4[Width * 8];
    public int Count { get; private set; }

    public void Begin()
    {
        _known.Clear();
        Count = 0;
        if (_sameByArray.Count <= MostKnown) return;
        _sameByArray.Clear();
        _different.Clear();
    }

    /// <summary>The first row of the skeleton's palette.</summary>
    public int RowOf(Node[] bones, Matrix4x4[] bindPoses)
    {
        int count = Math.Min(bones.Length, bindPoses.Length);
        if (count == 0) return 0;
        var key = (bones[0].Id, bones[count - 1].Id, count, NumberOf(bindPoses));
        if (_known.TryGetValue(key, out int first)) return first;
        first = Count;
        _known[key] = first;
        Count += count * 3;
        if (Count > Rows.Length) Array.Resize(ref Rows, Math.Max(Rows.Length * 2, (Count + Width - 1) / Width * Width));
        for (int i = 0; i < count; i++) Write(bindPoses[i], bones[i], Rows.AsSpan(first + i * 3, 3));
        return first;
    }

    static void Write(in Matrix4x4 bind, Node bone, Span<Vector4> rows)
    {
        var m = Matrix4x4.Transpose(bind * bone.WorldMatrix);
        (rows[0], rows[1], rows[2]) = (m.X, m.Y, m.Z);
    }

    /// <summary>Equal bind poses get equal numbers, whichever mesh brought them.</summary>
    int NumberOf(Matrix4x4[] poses) => _sameByArray.TryGetValue(poses, out int number) ? number : MeetNew(poses);

    int MeetNew(Matrix4x4[] poses)
    {
        int number = _different.FindIndex(d => d.AsSpan().SequenceEqual(poses));
        if (number < 0)
        {
            number = _different.Count;
            _different.Add(poses);
        }
        return _sameByArray[poses] = number;
    }
}
