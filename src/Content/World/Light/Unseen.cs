using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Studio;

namespace World;

/// <summary>Leaves out the sides of bodies that no eye can reach: what is buried in a wall or stands on the ground.</summary>
public static class Unseen
{
    const int Looks = 40, Least = 5;   // so many ways from each spot; fewer that are free show through a slit
    const float Far = 400, Off = 0.12f;   // how far an eye may be; where it begins, above the side itself
    const float Apart = 7;   // the spots of a great side: windows that hang on it may cover some

    static readonly Eight[] Ways = [.. Enumerable.Range(0, Looks).Select(i =>
    {
        float up = (i + 0.5f) / Looks, angle = i * 2.39996f, r = MathF.Sqrt(1 - up * up);
        return new Vector3(MathF.Cos(angle) * r, up, MathF.Sin(angle) * r);
    }).Chunk(8).Select(some => Eight.Of(some))];

    /// <param name="part">Its bounds and its caster are known already.</param>
    /// <param name="stands">Whether there is nothing but earth below zero: who looks up from under the body would stand in it.</param>
    public static void Drop(Part part, bool stands)
    {
        // the same as its caster, but with lit windows, which hide a room without shading it
        var whole = part.Meshes.ContainsKey(Stuff.Lamp)
            ? MeshTree.Build([.. part.Meshes.Where(m => m.Key < Stuff.Lattice)
                .SelectMany(m => m.Value.Indices.Select(i => m.Value.Vertices[i].Position))])
            : part.Caster;
        if (whole == null) return;
        int Free(Vector3 from, Eight rays)
        {
            var free = ~whole.Stops(from, rays, Vector256.Create(Far), skipped: Workshop.Own);
            if (stands)
            {
                var foot = from + rays * (Vector256.Create(MathF.Max(from.Y, 0)) / -rays.Y);
                free &= ~(Vector256.LessThan(rays.Y, default) & Vector256.GreaterThan(foot.X, Vector256.Create(part.Low.X))
                    & Vector256.LessThan(foot.X, Vector256.Create(part.High.X)) & Vector256.GreaterThan(foot.Z, Vector256.Create(part.Low.Z))
                    & Vector256.LessThan(foot.Z, Vector256.Create(part.High.Z)));
            }
            return BitOperations.PopCount(free.ExtractMostSignificantBits());
        }
        foreach (var (stuff, mesh) in part.Meshes)
        {
            if (Material.Clear(stuff) || Material.Of(stuff).Look is { TwoSided: true } or { Fade: true }) continue;
            var corners = mesh.Indices.ToArray();
            var seen = new bool[corners.Length / 3];
            Parallel.For(0, seen.Length, t => seen[t] = Shows(mesh, corners.AsSpan(t * 3, 3), Free));
            if (Array.TrueForAll(seen, s => s)) continue;
            var moved = new Dictionary<int, int>();
            Vertex[] all = [.. mesh.Vertices];
            mesh.Vertices.Clear();
            mesh.Indices.Clear();
            int Move(int corner)
            {
                ref int to = ref CollectionsMarshal.GetValueRefOrAddDefault(moved, corner, out bool known);
                if (known) return to;
                mesh.Vertices.Add(all[corner]);
                return to = mesh.Vertices.Count - 1;
            }
            for (int i = 0; i < corners.Length; i += 3)
                if (seen[i / 3]) mesh.Triangle(Move(corners[i]), Move(corners[i + 1]), Move(corners[i + 2]));
        }
    }

    static bool Shows(Mesh mesh, ReadOnlySpan<int> corners, Func<Vector3, Eight, int> free)
    {
        Vector3 a = mesh.Vertices[corners[0]].Position, b = mesh.Vertices[corners[1]].Position, c = mesh.Vertices[corners[2]].Position,
            front = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        if (!float.IsFinite(front.X)) return true;
        if (Vector3.Dot(front, mesh.Vertices[corners[0]].Normal) < 0) front = -front;
        var side = Vector3.Normalize(Vector3.Cross(front, MathF.Abs(front.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        var rise = Vector3.Cross(side, front);
        int open = 0;
        foreach (var spot in Spots(a, b, c))
            foreach (var ways in Ways)
                if ((open += free(spot + front * Off, (Eight)side * ways.X + (Eight)front * ways.Y + (Eight)rise * ways.Z)) >= Least) return true;
        return false;
    }

    static IEnumerable<Vector3> Spots(Vector3 a, Vector3 b, Vector3 c)
    {
        var middle = (a + b + c) / 3;
        foreach (var corner in new[] { middle, a, b, c }) yield return Vector3.Lerp(middle, corner, 0.96f);   // a step of a wall shows only its edge
        float longest = MathF.Max(Vector3.Distance(a, b), MathF.Max(Vector3.Distance(b, c), Vector3.Distance(c, a)));
        int rows = Math.Min((int)(longest / Apart), 8);
        for (int i = 0; i < rows; i++)
            for (int k = 0; k < rows - i; k++) yield return a + (b - a) * ((i + 1 / 3f) / rows) + (c - a) * ((k + 1 / 3f) / rows);
    }
}
