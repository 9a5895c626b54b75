/*
 * Swaps the meshes of an effect for altered copies and offers small helpers for its bodies.
 * ApplySoftTwistMesh and ApplyFixedStoneMesh each pass a change and their own dictionary to
 * Exchange, which makes the copy once for each source mesh and hands it to each renderer that
 * shows that mesh.
 */
namespace Client;

// Bodies of effects. A changed mesh is made once and shared by all effects that show it.
public static partial class QelEfpRuntime
{
    const float RimFrom = -6.2f, RimHeight = 260;

    sealed class Variants
    {
        public readonly Dictionary<Mesh, Mesh> SoftTwists = [], FixedStones = [];
    }

    /// <summary>A whirl that comes out of nothing at its foot.</summary>
    public static void ApplySoftTwistMesh(Node vis) => Exchange(vis, HostState<Variants>.Value.SoftTwists, mesh =>
    {
        mesh.Name += "_SoftRim";
        // Opacity grows with height, from 0 at -6.2 to 1 at 253.8.
        mesh.Colors = Array.ConvertAll(mesh.Positions, p => Color.White.WithAlpha(Scalar.SmoothStep(0, 1, (p.Y - RimFrom) / RimHeight)).Packed);
    });

    /// <summary>Stones are stored inside out.</summary>
    public static void ApplyFixedStoneMesh(Node vis) => Exchange(vis, HostState<Variants>.Value.FixedStones, mesh =>
    {
        mesh.Name += "_OutwardSolid";
        mesh.Normals = Array.ConvertAll(mesh.Normals, normal => -normal);
        // Swapping two corners reverses the winding of each triangle, so that its front agrees
        // with the turned normals.
        for (int i = 0; i + 2 < mesh.Indices.Length; i += 3) (mesh.Indices[i + 1], mesh.Indices[i + 2]) = (mesh.Indices[i + 2], mesh.Indices[i + 1]);
    });

    static void Exchange(Node vis, Dictionary<Mesh, Mesh> made, Action<Mesh> change)
    {
        foreach (var renderer in All<MeshRenderer>(vis))
        {
            // A renderer that already shows a variant is passed over; otherwise a second call
            // would alter the altered mesh again.
            if (!renderer.Mesh || made.ContainsValue(renderer.Mesh)) continue;
            // A variant that has since been destroyed is made anew.
            if (!made.TryGetValue(renderer.Mesh, out var variant) || !variant)
            {
                variant = made[renderer.Mesh] = renderer.Mesh.Copy();
                change(variant);
                variant.Apply();
            }
            renderer.Mesh = variant;
        }
    }

    public static void StripColliders(Node root)
    {
        foreach (var collider in All<Collider>(root)) EngineObject.Destroy(collider);
    }

    public static Quaternion SafeLookAlong(Vector3 fwd)
    {
        fwd = Vectors.Normalize(fwd);
        // Looking almost straight up or down, within about 8 degrees, the Y axis is nearly
        // parallel to the direction and cannot fix the roll, so Z serves as up.
        return Angles.LookRotation(fwd, MathF.Abs(fwd.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY);
    }
}
