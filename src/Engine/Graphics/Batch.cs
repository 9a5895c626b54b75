using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One thing of a batch, as the shaders read it (instancing).</summary>
[StructLayout(LayoutKind.Sequential)]
struct Instance
{
    /// <summary>Rows of the matrix from the mesh to the world.</summary>
    public Vector4 X, Y, Z;
    public Vector4 Tint;

    /// <summary>Lamp light, brightness of vertex colours, first row of the bone palette, how readily it gives way.</summary>
    public Vector4 Extra;

    public Instance(Renderer renderer, Mesh mesh, float yields)
    {
        var m = Matrix4x4.Transpose(renderer.Matrix);
        (X, Y, Z) = (m.X, m.Y, m.Z);
        Tint = renderer.Tint.Vector;
        Extra = new(renderer.LampLight, mesh.ColorScale, 0, yields);
    }

    public readonly Matrix4x4 ToWorld => Matrix4x4.Transpose(new() { X = X, Y = Y, Z = Z, W = Vector4.UnitW });
}

/// <summary>Where the driver has a part of a mesh.</summary>
readonly record struct MeshPiece(uint Array, int FirstCorner, int FirstIndex, int IndexCount, bool HasShortIndices);

/// <summary>Equal meshes with equal materials, drawn by one call.</summary>
struct Batch
{
    public Mesh Mesh;
    public Material Material;
    public MaterialOverrides? Overrides;

    /// <summary>Without indices while it isn't known, or changes.</summary>
    public MeshPiece Piece;
    public int SubMesh, First, Count;

    /// <summary>For <see cref="DrawList.StretchesOf"/>.</summary>
    public int FirstStretch, StretchCount;
    public bool IsSkinned, IsMirrored;

    /// <summary>Becomes clear where it hides the camera's subject.</summary>
    public bool IsVeiled;

    /// <summary>Below 1 it is drawn after all else.</summary>
    public float Opacity;

    /// <summary>Somebody, or what he wears: it has its opacity from its owner.</summary>
    public bool IsBody;
    public float Distance;

    /// <summary>Where its values are for the programs.</summary>
    public int Block;
}
