/*
 * Writes and reads the two bulky things of a template, meshes and clips, with helpers that squeeze
 * directions, bone weights and rotations into whole numbers. Each Write method has a Read method
 * that takes the fields in exactly the same order, and each packing helper has its inverse. Both
 * readers check what later code indexes by, triangle corners, submesh ranges and key counts, and
 * throw InvalidDataException when it does not fit. Packing loses precision, so values read back
 * are close to those written, not equal.
 */
using System.Runtime.InteropServices;

namespace Engine;

// Meshes and clips: the bulk of a template. Normals, bone shares and turns take a quarter to a half of their room in memory; what is lost is
// far below anything the eye can see.
public static partial class TemplateFile
{
    static void WriteMesh(ByteWriter to, Texts texts, Mesh mesh)
    {
        to.PutCount(texts[mesh.Name]);
        to.PutArray<Vector3>(mesh.Positions);
        to.PutArray<uint>(mesh.Normals.Select(PackDirection).ToArray());
        to.PutArray<Vector2>(mesh.Uvs);
        to.PutArray<uint>(mesh.Colors);
        to.Put(mesh.ColorScale);
        to.PutArray<ushort>(mesh.NightLight);
        to.PutArray<ulong>(mesh.Weights.Select(Pack).ToArray());
        to.PutArray<Matrix4x4>(mesh.BindPoses);
        // With 65536 corners the highest index is 65535, which still fits a ushort; one corner
        // more needs whole ints.
        bool isShort = mesh.Positions.Length <= 1 << 16;
        to.Put(isShort);
        if (isShort) to.PutArray<ushort>(mesh.Indices.Select(i => (ushort)i).ToArray());
        else to.PutArray<int>(mesh.Indices);
        to.PutArray<SubMesh>(mesh.SubMeshes);
        to.Put(mesh.Bounds);
        // A collision tree is written only if it was made for the mesh as it is now. Otherwise an
        // empty array stands in its place, so that the reader still finds a length there.
        to.PutArray<byte>(mesh.Tree.Version == mesh.Version && mesh.Tree.Made != null ? mesh.Tree.Made.ToBytes() : []);
    }

    static Mesh ReadMesh(ref ByteReader from, string[] texts)
    {
        var mesh = new Mesh(texts[from.GetCount()]) { Positions = from.GetArray<Vector3>() };
        mesh.Normals = from.GetArray<uint, Vector3>(UnpackDirection);
        mesh.Uvs = from.GetArray<Vector2>();
        mesh.Colors = from.GetArray<uint>();
        mesh.ColorScale = from.Get<float>();
        mesh.NightLight = from.GetArray<ushort>();
        mesh.Weights = from.GetArray<ulong, BoneWeight>(Unpack);
        mesh.BindPoses = from.GetArray<Matrix4x4>();
        mesh.Indices = from.Get<bool>() ? from.GetArray<ushort, int>(i => i) : from.GetArray<int>();
        mesh.SubMeshes = from.GetArray<SubMesh>();
        mesh.Bounds = from.Get<Bounds>();
        // Apply has to come before the tree is attached: the tree is tagged with the mesh's
        // version at that moment, and a tag that differs from the version counts as out of date,
        // as in WriteMesh.
        mesh.Apply(keepBounds: true);
        var tree = from.Take(from.GetCount());
        if (tree.Length > 0) mesh.Tree = (mesh.Version, MeshTree.Read(tree));

        // The cast makes negative indexes huge, so they are refused too.
        foreach (int index in mesh.Indices)
            if ((uint)index >= (uint)mesh.Positions.Length) throw new InvalidDataException($"Mesh {mesh.Name} has a triangle without a corner.");
        // Subtracting count, instead of adding it to first, keeps the test from overflowing with
        // large numbers. With 12 indexes, first 6 and count 6 pass, first 9 and count 6 do not.
        foreach (var (first, count) in mesh.SubMeshes)
            if (first < 0 || count < 0 || first > mesh.Indices.Length - count)
                throw new InvalidDataException($"Mesh {mesh.Name} has a part without triangles.");
        // Only a mesh that came without a collision tree is considered for patches.
        if (tree.Length == 0 && Patches.AreWorthIt(mesh)) Patches.Gather(mesh);
        return mesh;
    }

    static void WriteClip(ByteWriter to, Texts texts, Clip clip)
    {
        to.PutCount(texts[clip.Name]);
        to.Put(clip.Length);
        to.Put(clip.Loops);
        // Tracks with equal key times share one written row: three tracks of which two have the
        // same times give two rows, and each track stores the number of its row.
        var times = new List<float[]>();
        foreach (var track in clip.Tracks) if (!times.Exists(t => t.AsSpan().SequenceEqual(track.Times))) times.Add(track.Times);
        to.PutCount(times.Count);
        foreach (float[] row in times) to.PutArray<float>(row);
        to.PutCount(clip.Tracks.Length);
        foreach (var track in clip.Tracks)
        {
            to.PutCount(texts[track.Bone]);
            to.PutCount(times.FindIndex(t => t.AsSpan().SequenceEqual(track.Times)));
            to.PutArray<ulong>(track.Turns.Select(Pack).ToArray());
            to.PutArray<Vector3>(track.Places);
            to.PutArray<Vector3>(track.Scales);
        }
    }

    static Clip ReadClip(ref ByteReader from, string[] texts)
    {
        string name = texts[from.GetCount()];
        float length = from.Get<float>();
        bool loops = from.Get<bool>();
        float[][] times = from.MakeRoom<float[]>();
        for (int i = 0; i < times.Length; i++) times[i] = from.GetArray<float>();
        var tracks = from.MakeRoom<Track>();
        for (int i = 0; i < tracks.Length; i++)
        {
            string bone = texts[from.GetCount()];
            // Tracks that name the same row are given the same array, so a change to the times of
            // one would show in the others.
            float[] row = times[from.GetCount()];
            tracks[i] = new(bone, row, from.GetArray<ulong, Quaternion>(UnpackTurn), from.GetArray<Vector3>(), from.GetArray<Vector3>());
            if (!HasAllKeys(tracks[i])) throw new InvalidDataException($"Clip {name} lacks keys of the bone {bone}.");
        }
        return new(name, length, loops, tracks);
    }

    /// <summary>
    /// Turns, places and scales may each be missing altogether, but if present need one key for
    /// each time. With 5 times, 0 or 5 turns pass and 4 do not. A track without times is refused.
    /// </summary>
    static bool HasAllKeys(Track track)
    {
        int all = track.Times.Length;
        return all > 0 && IsFull(track.Turns.Length) && IsFull(track.Places.Length) && IsFull(track.Scales.Length);

        bool IsFull(int count) => count == 0 || count == all;
    }

    /// <summary>A direction as a point on an octahedron that is unfolded to a square: 16 bits each way.</summary>
    internal static uint PackDirection(Vector3 v)
    {
        // Dividing by the sum puts the direction on the octahedron; the lower half is then folded
        // outwards over the corners of the square. (0, 0, 1) becomes (0, 0), while (0, 0, −1)
        // becomes (1, 1). Both halves of the reserved value are −32768, which rounding never
        // yields, as it stops at −32767.
        float sum = Math.Abs(v.X) + Math.Abs(v.Y) + Math.Abs(v.Z);
        if (sum < 1e-12f) return 0x80008000;   // no direction; all others stay clear of this value
        float x = v.X / sum, y = v.Y / sum;
        if (v.Z < 0) (x, y) = ((1 - Math.Abs(y)) * (x < 0 ? -1 : 1), (1 - Math.Abs(x)) * (y < 0 ? -1 : 1));
        return (ushort)(short)MathF.Round(x * 32767) | (uint)(ushort)(short)MathF.Round(y * 32767) << 16;
    }

    internal static Vector3 UnpackDirection(uint packed)
    {
        if (packed == 0x80008000) return default;
        float x = (short)packed / 32767f, y = (short)(packed >> 16) / 32767f;
        float z = 1 - Math.Abs(x) - Math.Abs(y);
        // A negative z marks the folded half, and the same fold undoes itself: (1, 1) gives z = −1
        // and goes back to (0, 0, −1).
        if (z < 0) (x, y) = ((1 - Math.Abs(y)) * (x < 0 ? -1 : 1), (1 - Math.Abs(x)) * (y < 0 ? -1 : 1));
        return Vector3.Normalize(new(x, y, z));
    }

    /// <summary>Four bones and four shares, which still add up to the whole: otherwise corners would drift towards the origin.</summary>
    static ulong Pack(BoneWeight weight)
    {
        // Shares are scaled to a sum of 255; the lower limit avoids dividing by zero.
        var share = weight.Share * 255 / Math.Max(Vector4.Dot(weight.Share, Vector4.One), 1e-6f);
        Span<byte> bytes = [weight.A, weight.B, weight.C, weight.D, 0, 0, 0, 0];
        int left = 255, largest = 0;
        for (int i = 0; i < 4; i++)
        {
            bytes[4 + i] = (byte)MathF.Round(share[i]);
            left -= bytes[4 + i];
            if (share[i] > share[largest]) largest = i;
        }
        // The largest share takes up the rounding error, where it matters least. Shares of 0.5 and
        // 0.5 round to 128 each, one too many, so the first becomes 127. If all shares are zero,
        // the first bone gets the full 255.
        bytes[4 + largest] = (byte)(bytes[4 + largest] + left);
        return MemoryMarshal.Read<ulong>(bytes);
    }

    static BoneWeight Unpack(ulong packed) => new((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16), (byte)(packed >> 24),
        new Vector4((byte)(packed >> 32), (byte)(packed >> 40), (byte)(packed >> 48), (byte)(packed >> 56)) / 255);

    /// <summary>
    /// Normalizing keeps each part within −1 to 1 and thus within a short. The cast to ushort stops
    /// the sign of a negative part from spilling into its neighbours.
    /// </summary>
    static ulong Pack(Quaternion turn)
    {
        var q = Quaternion.Normalize(turn);
        return Short(q.X) | Short(q.Y) << 16 | Short(q.Z) << 32 | Short(q.W) << 48;
        static ulong Short(float part) => (ushort)(short)MathF.Round(part * 32767);
    }

    /// <summary>
    /// There is no division by 32767, since normalizing removes any common factor.
    /// </summary>
    static Quaternion UnpackTurn(ulong packed) =>
        Quaternion.Normalize(new((short)packed, (short)(packed >> 16), (short)(packed >> 32), (short)(packed >> 48)));
}
