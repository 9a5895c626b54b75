using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The triangles of a mesh under a tree of boxes (bounding volume hierarchy): made once, shared by every collider of the mesh, stored with the
/// content as it is.
/// </summary>
public sealed partial class MeshTree
{
    struct Branch
    {
        public Vector3 Min;
        public int First;   // the left child, or the first triangle
        public Vector3 Max;
        public int Count;   // triangles; 0 for an inner branch
    }

    Branch[] _branches = [];
    Vector3[] _corners = [];

    public Vector3 Min => _branches[0].Min;
    public Vector3 Max => _branches[0].Max;
    public int TriangleCount => _corners.Length / 3;

    /// <summary>
    /// The tree of a mesh, made when first asked for and again after the mesh changed; null for a mesh without triangles. Meshes of templates
    /// bring the one that their builder asked for.
    /// </summary>
    public static MeshTree? Of(Mesh mesh)
    {
        if (mesh.Tree.Version == mesh.Version) return mesh.Tree.Made;
        var soup = new Vector3[mesh.IndexCount / 3 * 3];
        for (int i = 0; i < soup.Length; i++) soup[i] = mesh.Positions[mesh.Indices[i]];
        var tree = Build(soup);
        mesh.Tree = (mesh.Version, tree);
        return tree;
    }

    /// <summary>A mesh that is only met, never seen.</summary>
    public Mesh Alone(string name)
    {
        var mesh = new Mesh(name) { Bounds = new(Min, Max) };
        mesh.Tree = (mesh.Version, this);
        return mesh;
    }

    public byte[] ToBytes()
    {
        var branches = MemoryMarshal.AsBytes(_branches.AsSpan());
        var corners = MemoryMarshal.AsBytes(_corners.AsSpan());
        byte[] all = new byte[8 + branches.Length + corners.Length];
        MemoryMarshal.Write(all, _branches.Length);
        MemoryMarshal.Write(all.AsSpan(4), _corners.Length);
        branches.CopyTo(all.AsSpan(8));
        corners.CopyTo(all.AsSpan(8 + branches.Length));
        return all;
    }

    /// <summary>Throws an <see cref="InvalidDataException"/> for bytes that are no tree.</summary>
    public static MeshTree Read(ReadOnlySpan<byte> bytes)
    {
        if (bytes.Length < 8) throw new InvalidDataException("A collision tree is cut off.");
        int branches = MemoryMarshal.Read<int>(bytes), corners = MemoryMarshal.Read<int>(bytes[4..]);
        int branchBytes = Marshal.SizeOf<Branch>();
        if (branches <= 0 || corners <= 0 || bytes.Length != 8 + (long)branches * branchBytes + (long)corners * 12)
            throw new InvalidDataException("A collision tree has the wrong size.");
        var tree = new MeshTree
        {
            _branches = MemoryMarshal.Cast<byte, Branch>(bytes.Slice(8, branches * branchBytes)).ToArray(),
            _corners = MemoryMarshal.Cast<byte, Vector3>(bytes[(8 + branches * branchBytes)..]).ToArray(),
        };
        return tree.IsSound() ? tree : throw new InvalidDataException("A collision tree has a branch that leads nowhere.");
    }

    /// <summary>The hot loops look at no bounds: every branch must be reached once, from one before it, and all it leads to must be there.</summary>
    bool IsSound()
    {
        byte[] levels = new byte[_branches.Length];   // 0 for what nothing has led to
        levels[0] = 1;
        for (int i = 0; i < levels.Length; i++)
        {
            var (first, count) = (_branches[i].First, _branches[i].Count);
            if (levels[i] == 0 || first < 0 || count < 0) return false;
            if (count > 0)
            {
                if ((long)first + count > TriangleCount) return false;
                continue;
            }
            if (levels[i] == Deepest || first <= i || first >= levels.Length - 1 || levels[first] + levels[first + 1] > 0) return false;
            levels[first] = levels[first + 1] = (byte)(levels[i] + 1);
        }
        return true;
    }
}
