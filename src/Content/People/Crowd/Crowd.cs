namespace Humans;

/// <summary>Whole dressed people as one piece, for crowds and the distance. They have the bones of the near ones and play the same clips.</summary>
static class Crowd
{
    const int Triangles = 2500;
    const float Unseen = 0.14f;   // what gets less light than this lies under other clothes

    public static Model Far(this Model near, string name, int picture = 256)
    {
        var whole = near.Pieces.Select(Seen).Where(p => p.Mesh.Indices.Count > 0).ToArray()
            .Join("whole", new(0.25f, 0.05f, 0.3f, 0.1f, TwoSided: true), picture, p => p.Name == "face" ? 2.5f : 1);
        return new(name, near.Bones, [new Thinner(whole, p => p.Y > 15.4f ? 3 : 1).Thin(Triangles)], []);
    }

    static Piece Seen(Piece piece)
    {
        var mesh = new Mesh();
        mesh.Vertices.AddRange(piece.Mesh.Vertices);
        var t = piece.Mesh.Indices;
        bool Lit(int i) => mesh.Vertices[t[i]].Colour.W > Unseen;
        for (int i = 0; i < t.Count; i += 3) if (Lit(i) || Lit(i + 1) || Lit(i + 2)) mesh.Triangle(t[i], t[i + 1], t[i + 2]);
        return piece with { Mesh = mesh };
    }
}
