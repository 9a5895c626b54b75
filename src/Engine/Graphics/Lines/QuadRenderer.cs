namespace Engine;

/// <summary>
/// Quads or strips that change in nearly every frame (dynamic meshes, billboards). Lights of one material are written together and drawn by one call.
/// </summary>
public abstract class QuadRenderer : Renderer
{
    readonly QuadMesh _mesh = new();

    /// <summary>It may be drawn together with others of the same material.</summary>
    internal virtual bool JoinsOthers => Material is { AddsLight: true } && OverridesOrNull == null && Tint == Color.White;

    internal abstract bool IsEmpty { get; }

    /// <param name="mesh">They are added to it.</param>
    /// <param name="eye">Whom they face, in the space of their places.</param>
    internal abstract void WriteTo(QuadMesh mesh, Vector3 eye);

    internal override void FaceEye(Vector3 eye)
    {
        if (JoinsOthers) return;
        _mesh.Clear();
        WriteTo(_mesh, eye);
        _mesh.Mesh.Apply();
    }

    internal override Mesh? FormAt(float distance) => IsEmpty ? null : _mesh.Mesh;

    internal override void Finish()
    {
        _mesh.Destroy();
        base.Finish();
    }
}
