using Engine;
using Studio;
using Mesh = Engine.Mesh;

namespace Content;

/// <summary>Turns the meshes of the art libraries into the game's.</summary>
static class ModelMeshes
{
    /// <param name="bindPoses">For pieces that follow bones; others hang on one as they are.</param>
    public static Mesh Make(Piece piece, Matrix4x4[] bindPoses)
    {
        var corners = piece.Mesh.Vertices;
        float brightest = Surfaces.Brightest([piece.Mesh]);
        var mesh = new Mesh(piece.Name)
        {
            Positions = [.. corners.Select(v => v.Position)],
            Normals = [.. corners.Select(v => v.Normal)],
            Uvs = [.. corners.Select(v => v.Uv)],
            Colors = [.. corners.Select(v => Surfaces.Pack(v.Colour, piece.Look, brightest))],
            ColorScale = brightest,
            Indices = [.. piece.Mesh.Indices],
            SubMeshes = [new(0, piece.Mesh.Indices.Count)],
        };
        if (piece.Skin.Length > 0)
        {
            mesh.Weights = Array.ConvertAll(piece.Skin, s => new BoneWeight(s.A, s.B, s.C, s.D, s.Share));
            mesh.BindPoses = bindPoses;
        }
        mesh.Apply();
        return mesh;
    }
}
