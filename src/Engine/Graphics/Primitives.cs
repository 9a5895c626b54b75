/*
 * Builds simple shapes in code on first request and then hands out the same mesh for that name, so
 * whoever alters one alters it for its other users; take a Copy first. Round shapes are outlines
 * swept about the y axis by Turned, while the cube is laid out face by face. Triangles wind so
 * that the cross product of their edges points along the normals, which Mesh counts as a front.
 */
namespace Engine;

/// <summary>Plain shapes around the origin. Sphere, cylinder and capsule are 1 wide; the upright two are 2 high.</summary>
public static class Primitives
{
    sealed class State
    {
        public readonly Dictionary<string, Mesh> Made = [];
    }

    static Mesh Shared(string name, Func<Mesh> make)
    {
        var made = HostState<State>.Value.Made;
        // An entry that is present but tests false as an object is built again and replaced.
        if (made.TryGetValue(name, out var mesh) && mesh) return mesh;
        mesh = make();
        mesh.Name = name;
        // The builders leave the bounds empty; this works them out from the positions.
        mesh.Apply();
        return made[name] = mesh;
    }

    /// <summary>1 × 1, seen from −z.</summary>
    public static Mesh Quad => Shared("Quad", () => new()
    {
        Positions = [new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0)],
        Normals = [-Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ],
        Uvs = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
        Indices = [0, 1, 2, 0, 2, 3],
    });

    public static Mesh Cube => Shared("Cube", MakeCube);
    public static Mesh Sphere => Shared("Sphere", () => Turned([.. Arc(16, 0, -90, 90)]));
    /// <summary>
    /// The lower arc ends at (0.5, −0.5) and the upper one starts at (0.5, 0.5); the strip joining
    /// them is the straight side.
    /// </summary>
    public static Mesh Capsule => Shared("Capsule", () => Turned([.. Arc(8, -0.5f, -90, 0), .. Arc(8, 0.5f, 0, 90)]));

    /// <summary>
    /// Rim points come twice with different normals, which keeps the edges sharp; the strip between
    /// such twins has no area.
    /// </summary>
    public static Mesh Cylinder => Shared("Cylinder", () => Turned(
    [
        (new(0, -1), -Vector2.UnitY), (new(0.5f, -1), -Vector2.UnitY), (new(0.5f, -1), Vector2.UnitX),
        (new(0.5f, 1), Vector2.UnitX), (new(0.5f, 1), Vector2.UnitY), (new(0, 1), Vector2.UnitY),
    ]));

    /// <summary>A part of a circle of radius 0.5 about a point of the axis, in degrees from the level.</summary>
    static IEnumerable<(Vector2, Vector2)> Arc(int steps, float height, float from, float to)
    {
        // Both ends count: 16 steps give 17 points.
        for (int i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos((from + (to - from) * i / steps) * Angles.ToRadians);
            yield return (new(cos * 0.5f, sin * 0.5f + height), new(cos, sin));
        }
    }

    /// <summary>Turns an outline (distance from the axis and height, with its normal) about the upright axis.</summary>
    static Mesh Turned((Vector2 Point, Vector2 Normal)[] outline)
    {
        const int sides = 24;
        int rows = outline.Length;
        var mesh = new Mesh { Positions = new Vector3[rows * (sides + 1)], Normals = new Vector3[rows * (sides + 1)],
            Uvs = new Vector2[rows * (sides + 1)] };
        var indices = new List<int>();
        // The last column repeats the first one's place with u = 1, so that the picture does not
        // run backwards across the seam.
        for (int s = 0; s <= sides; s++)
        {
            var (sin, cos) = MathF.SinCos(s * MathF.Tau / sides);
            for (int r = 0; r < rows; r++)
            {
                int at = s * rows + r;
                var (point, normal) = outline[r];
                mesh.Positions[at] = new(point.X * cos, point.Y, point.X * sin);
                mesh.Normals[at] = new(normal.X * cos, normal.Y, normal.X * sin);
                // v goes by row number, not height: the cylinder's side, rows 2 to 3 of 0 to 5,
                // takes 0.4 to 0.6. An outline needs two points or more.
                mesh.Uvs[at] = new((float)s / sides, (float)r / (rows - 1));
                // Faces look outward only if the outline runs from bottom to top.
                if (s < sides && r < rows - 1) indices.AddRange([at, at + 1, at + rows + 1, at, at + rows + 1, at + rows]);
            }
        }
        mesh.Indices = [.. indices];
        return mesh;
    }

    static Mesh MakeCube()
    {
        var (positions, normals, uvs, indices) = (new List<Vector3>(), new List<Vector3>(), new List<Vector2>(), new List<int>());
        foreach (var n in new[] { Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ })
        {
            // Shifting the parts gives a unit vector at right angles to n: for +x, u is +z and v
            // is −y.
            var u = new Vector3(n.Y, n.Z, n.X);
            var v = Vector3.Cross(n, u);
            int first = positions.Count;
            foreach (var corner in new Vector2[] { new(-1, -1), new(1, -1), new(1, 1), new(-1, 1) })
            {
                positions.Add((n + u * corner.X + v * corner.Y) * 0.5f);
                normals.Add(n);
                uvs.Add(corner * 0.5f + new Vector2(0.5f));
            }
            // Since u × v = n, this corner order faces outward on all six sides.
            indices.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
        }
        return new() { Positions = [.. positions], Normals = [.. normals], Uvs = [.. uvs], Indices = [.. indices] };
    }
}
