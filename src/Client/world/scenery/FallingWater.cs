namespace Client;

static class FallingWater
{
    /// <summary>Thins out towards both ends. Null for a sheet without corners or triangles, or whose triangles name corners that it lacks.</summary>
    public static Mesh? MeshOf(QelDragonWaterfallMeshEntry entry, string name, bool isFromMouth)
    {
        int count = entry.verts.Length / 3;
        if (count < 3 || entry.tris.Length < 3 || entry.tris.Any(corner => corner < 0 || corner >= count)) return null;
        var mesh = new Mesh(name)
        {
            Positions = new Vector3[count], Uvs = new Vector2[count], Colors = new uint[count], Indices = entry.tris[..(entry.tris.Length / 3 * 3)],
        };
        for (int k = 0; k < count; k++)
        {
            mesh.Positions[k] = new(entry.verts[k * 3], entry.verts[k * 3 + 1], entry.verts[k * 3 + 2]);
            if (k * 2 + 1 < entry.uvs.Length) mesh.Uvs[k] = new(entry.uvs[k * 2], entry.uvs[k * 2 + 1]);
        }
        mesh.RecomputeNormals();
        mesh.Apply();
        float low = mesh.Bounds.Min.Y, high = MathF.Max(mesh.Bounds.Max.Y - low, 1);
        for (int k = 0; k < count; k++) mesh.Colors[k] = Color.White.WithAlpha(CoverAt((mesh.Positions[k].Y - low) / high, isFromMouth)).Packed;
        return mesh;
    }

    /// <param name="t">0 at the foot of the sheet, 1 at its top.</param>
    internal static float CoverAt(float t, bool isFromMouth) => isFromMouth
        ? Scalar.SmoothStep(0.35f, 1, (1 - t) / 0.14f) * Scalar.SmoothStep(0, 1, t / 0.18f)
        : Scalar.SmoothStep(0, 1, (1 - t) / 0.2f) * Scalar.SmoothStep(0.15f, 1, t / 0.12f);
}

/// <summary>Lets the picture of a water sheet run down; after dark it shines less.</summary>
public sealed class QelWaterfallUvScroller : Component
{
    public Material? targetMat;
    public float scrollSpeed = 1.4f;   // pictures a second

    float _vOffset;

    protected override void Tick()
    {
        if (!targetMat) return;
        float light = 1 - 0.45f * Atmosphere.Current.Night;
        Node.Need<Renderer>().Tint = new(light, light, light);
        _vOffset = (_vOffset + scrollSpeed * Clock.Delta) % 10;
        targetMat.TextureTransform.W = _vOffset;
    }
}
