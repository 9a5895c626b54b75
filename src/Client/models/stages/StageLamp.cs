namespace Client;

static class StageLamp
{
    /// <summary>A lamp that shines only on what stands on a preview's own layer.</summary>
    public static void Add(Node stage, string name, Quaternion facing, Color color, float intensity, int layer)
    {
        var lamp = new Node(name, stage) { LocalRotation = facing }.Add<Light>();
        lamp.Color = color;
        lamp.Intensity = intensity;
        lamp.LayerMask = 1 << layer;
    }
}
