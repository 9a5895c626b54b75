using System.Runtime.InteropServices;
using Studio;

namespace World;

/// <summary>Leaves out the sides of bodies that no eye can reach: what is buried in a wall or stands on the ground.</summary>
public static class Unseen
{
    const int Looks = 40, Least = 5;   // so many ways from each spot; fewer that are free show through a slit
    const float Far = 400, Off = 0.12f;   // how far an eye may be; where it begins, above the side itself
    const float Apart = 7;   // the spots of a great side: windows that hang on it may cover some

    static readonly Vector3[] Ways = [.. Enumerable.Range(0, Looks).Select(i =>
    {
        float up = (i + 0.5f) / Looks, angle = i * 2.39996f, r = MathF.Sqrt(1 - up * up);
        return new Vector3(MathF.Cos(angle) * r, up, MathF.Sin(angle) * r);
    })];

    /// <param name="part">Its bounds are known already.</param>
    /// <param name="stands">Whether there is nothing but earth below zero: who looks up from under the body would stand in it.</param>
    public static void Drop(Part part, bool stands)
    {
        // the same as its caster, but with lit windows, which hide a room without shading it
        var sides = part.Meshes.Where(m => m.Key < Stuff.Lattice).SelectMany(m => m.Value.Indices.Select(i => m.Value.Vertices[i].Position));
        if (MeshTree.Build([.. sides]) is not { } whole) return;
        bool Reaches(Vector3 from, Vector3 ray)
        {
            if (stands && ray.Y < 0)
            {
                var foot = from + ray * (MathF.Max(from.Y, 0) / -ray.Y);
                if (foot.X > part.Low.X && foot.X < part.High.X && foot.Z > part.Low.Z && foot.Z < part.High.Z) return false;
            }
            return !whole.Blocked(from, ray, Far);
        }
        foreach (var (stuff, mesh) in part.Meshes)
        {
            if (Material.Clear(stuff) || Material.Of(stuff).Look is { TwoSided: true } or { Fade: true }) continue;
            var corners = mesh.Indices.ToArray();
            var seen = new bool[corners.Length / 3];
            Parallel.For(0, seen.Length, t => seen[t] = Shows(mesh, corners.AsSpan(t * 3, 3), Reaches));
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

    static bool Shows(Mesh mesh, ReadOnlySpan<int> corners, Func<Vector3, Vector3, bool> reaches)
    {
        Vector3 a = mesh.Vertices[corners[0]].Position, b = mesh.Vertices[corners[1]].Position, c = mesh.Vertices[corners[2]].Position,
            front = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        if (!float.IsFinite(front.X)) return true;
        if (Vector3.Dot(front, mesh.Vertices[corners[0]].Normal) < 0) front = -front;
        var side = Vector3.Normalize(Vector3.Cross(front, MathF.Abs(front.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        var rise = Vector3.Cross(side, front);
        int free = 0;
        foreach (var spot in Spots(a, b, c))
        {
            foreach (var way in Ways) if (reaches(spot + front * Off, side * way.X + front * way.Y + rise * way.Z) && ++free == Least) return true;
        }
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
