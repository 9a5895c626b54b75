/*
 * Turns a Cage into flat vertex arrays and makes meshes from them. From builds the piece in the
 * modelling pose, Bind then rewrites it in place for the T-pose, and InPose skins a bound piece
 * with joint matrices, while Rigid takes the points as they stand. Points, Normals, Uv, Colours
 * and Weights run side by side: index i is the same vertex in each, and Triangles holds indices
 * into them.
 */
namespace Humans;

/// <summary>A finished, skinned piece of a person in the modelling pose.</summary>
public sealed class Part
{
    public required string Name;
    public required Vector3[] Points, Normals;
    public required Vector2[] Uv;
    public required Vector4[] Colours;
    public required float[][] Weights;
    public required int[] Triangles;
    public Look Look;
    public SKBitmap? Texture;
    public Slot Slot;
    public float LeastLight;   // cloth and hair in layers are never baked quite dark

    public static Part From(string name, Cage cage, Look look, SKBitmap? texture = null, Func<Vector3, Vector3, int, Vector3>? colour = null)
    {
        var normals = cage.Normals();
        // A cage point becomes one vertex for each different Uv it is used with, so a texture seam
        // splits it, yet both halves keep the same normal and show no crease. The tag is not in
        // the key: where faces share a corner, the first face's tag colours it.
        var made = new Dictionary<(int, Vector2), int>();
        var corner = new List<(int Point, Vector2 Uv, int Tag)>();
        var triangles = new List<int>();
        foreach (var f in cage.Faces)
        {
            int[] ids = f.Corners.Select((p, k) =>
            {
                if (!made.TryGetValue((p, f.Uv[k]), out int id))
                {
                    made[(p, f.Uv[k])] = id = corner.Count;
                    corner.Add((p, f.Uv[k], f.Tag));
                }
                return id;
            }).ToArray();
            // Cuts the face into a fan round its first corner and drops triangles that use a cage
            // point twice. Corners 5, 5, 6, 7 lose (5, 5, 6) and keep (5, 6, 7).
            for (int k = 1; k + 1 < ids.Length; k++)
                if (f.Corners[0] != f.Corners[k] && f.Corners[k] != f.Corners[k + 1] && f.Corners[0] != f.Corners[k + 1])
                    triangles.AddRange([ids[0], ids[k], ids[k + 1]]);
        }
        return new()
        {
            Name = name, Look = look, Texture = texture, Triangles = triangles.ToArray(), Points = corner.Select(c => cage.Points[c.Point]).ToArray(),
            Normals = corner.Select(c => normals[c.Point]).ToArray(),
            Uv = corner.Select(c => c.Uv).ToArray(), Weights = corner.Select(c => cage.Weights[c.Point]).ToArray(),
            Colours = corner.Select(c => new Vector4(colour?.Invoke(cage.Points[c.Point], normals[c.Point], c.Tag) ?? Vector3.One, 1)).ToArray(),
        };
    }

    /// <summary>From the modelling pose back to the T-pose, so that the part fits the shared skeleton.</summary>
    public void Bind()
    {
        var posed = Rig.Matrices(Pose.Modelling);
        for (int i = 0; i < Points.Length; i++)
        {
            // Undoes the blended matrix of this very vertex. The arrays are overwritten, so a
            // second call would undo the pose twice.
            Matrix4x4.Invert(Rig.Skin(posed, Weights[i]), out var back);
            Points[i] = Vector3.Transform(Points[i], back);
            Normals[i] = Vector3.Normalize(Vector3.TransformNormal(Normals[i], back));
        }
    }

    /// <summary>The same piece carried somewhere else and fixed to one joint.</summary>
    public Part On(Joint joint, Matrix4x4 place) => new()
    {
        Name = Name, Points = Points.Select(p => Vector3.Transform(p, place)).ToArray(),
        Normals = Normals.Select(n => Vector3.TransformNormal(n, place)).ToArray(), Uv = Uv, Colours = Colours,
        Weights = Points.Select(_ => Rig.Only(joint)).ToArray(), Triangles = Triangles, Look = Look, Texture = Texture, Slot = Slot,
    };

    public Mesh Rigid()
    {
        var mesh = new Mesh();
        for (int i = 0; i < Points.Length; i++) mesh.Add(Points[i], Normals[i], Colours[i], Uv[i]);
        mesh.Indices.AddRange(Triangles);
        return mesh;
    }

    public Mesh InPose(Matrix4x4[] matrices)
    {
        var mesh = new Mesh();
        for (int i = 0; i < Points.Length; i++)
        {
            // The forward step to Bind's inverse: with the modelling matrices a bound part returns
            // to the shape it was built in.
            var m = Rig.Skin(matrices, Weights[i]);
            mesh.Add(Vector3.Transform(Points[i], m), Vector3.Normalize(Vector3.TransformNormal(Normals[i], m)), Colours[i], Uv[i]);
        }
        mesh.Indices.AddRange(Triangles);
        return mesh;
    }
}
