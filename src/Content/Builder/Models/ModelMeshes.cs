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
        float brightest = corners.Select(v => MathF.Max(v.Colour.X, MathF.Max(v.Colour.Y, v.Colour.Z))).Append(1).Max();
        var mesh = new Mesh(piece.Name)
        {
            Positions = [.. corners.Select(v => v.Position)],
            Normals = [.. corners.Select(v => v.Normal)],
            Uvs = [.. corners.Select(v => v.Uv)],
            Colors = [.. corners.Select(v => Pack(v.Colour, piece.Look, brightest))],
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

    /// <summary>Alpha is baked shade on solid surfaces. Elsewhere it is cover, so the shade goes into the colour.</summary>
    static uint Pack(Vector4 colour, Look look, float brightest)
    {
        bool isCover = look.Fade || look.Bare > 0;
        var paint = new Vector3(colour.X, colour.Y, colour.Z) / brightest;
        if ((look.Cut || look.Blend) && !isCover) return Paint(paint * MathF.Pow(0.5f + 0.5f * colour.W, 1 / 2.2f), 1);
        return Paint(paint, colour.W);
    }

    static uint Paint(Vector3 paint, float alpha) => new Color(paint.X, paint.Y, paint.Z, alpha).Packed;
}
