using World;

namespace Atlas;

public static class Soils
{
    /// <summary>Ground that changes from one kind to another.</summary>
    public static Soil Into(this Soil a, Soil b, float k) => new(float.Lerp(a.Earth, b.Earth, k), float.Lerp(a.Rock, b.Rock, k),
        float.Lerp(a.Litter, b.Litter, k), float.Lerp(a.Sand, b.Sand, k), Vector3.Lerp(a.Tint, b.Tint, k));
}
