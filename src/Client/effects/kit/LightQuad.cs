namespace Client;

/// <summary>A square picture of light in the air or on the ground: it throws no shadow and nothing runs into it.</summary>
static class LightQuad
{
    /// <summary>Flat, seen from above.</summary>
    public static readonly Quaternion Lying = Angles.Euler(90, 0, 0);

    /// <summary>The same on a hillside.</summary>
    public static Quaternion LyingAt(Vector3 place) =>
        GroundSlant.Under(place) is { } ground && ground.IsTouchedBy(place.Y) ? ground.Turn * Lying : Lying;

    public static Node Make(string name, Node? parent, Vector3 size, Material material)
    {
        var node = new Node(name, parent) { LocalScale = size };
        var renderer = node.Add<MeshRenderer>();
        renderer.Mesh = Primitives.Quad;
        renderer.Material = material;
        renderer.CastsShadow = false;
        return node;
    }
}
