namespace Client;

/// <summary>Marks the effect of a lasting buff on the player. Whoever builds the layer writes it, and finds it again by its key.</summary>
public sealed class QelBuffLayerTag : Component
{
    public string layerKey = "";

    /// <summary>Circles at the height of the hips: such layers share the circle.</summary>
    public bool isPelvisOrbit;
    public bool isForceGanggi;

    /// <summary>Stays where it is in the world while it fades.</summary>
    public bool isWallLayer;
    public float baseYawDeg;
    public QelEfpGraphInstance? inst;
}
