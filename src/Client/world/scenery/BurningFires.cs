namespace Client;

/// <summary>Lets fires burn: their picture holds moments that lie side by side.</summary>
public sealed class BurningFires : Component
{
    const int Moments = 16;
    const float MomentsASecond = 14;

    Material[] _fires = [];

    /// <summary>Looks for what is made of fire among the materials of a map or a thing.</summary>
    public static void Light(Node node, IEnumerable<Material?> materials)
    {
        Material[] fires = [.. materials.OfType<Material>().Where(m => m.Name.Is("fire")).Distinct()];
        if (fires.Length > 0) node.Add<BurningFires>()._fires = fires;
    }

    protected override void Tick()
    {
        float now = (int)(Clock.Now * MomentsASecond % Moments) / (float)Moments;
        foreach (var fire in _fires) fire.TextureTransform.Z = now;
    }
}
