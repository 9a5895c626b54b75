/*
 * Relieves drawing by taking shadows from minor props and moving small ones to layers of their
 * own. MapRegions calls it whenever it activates a region's props, and the bucket's flag lets the
 * work happen once. Names are judged before sizes, since foliage and animals are settled by name
 * alone.
 */
namespace Client;

/// <summary>Finds once what of a region's props is too small or too flat to cast a shadow or to be seen from afar.</summary>
static class SmallProps
{
    const int PlantLayer = 8, ThingLayer = 9;
    /// <summary>
    /// 680 is compared with the squared diagonal, so small means a diagonal below about 26.
    /// </summary>
    const float FlatHeight = 16, LargeSide = 55, SmallSize = 680;   // the last one squared

    static readonly string[] FlatGates = ["cj_jang_gate06", "cj_jang_gate07", "cj_jang_gate08"];

    public static void OptimizeRegionPropsOnce(QelRegionStreamBucket bucket)
    {
        if (bucket.propsOptimized) return;
        bucket.propsOptimized = true;
        List<MeshRenderer> all = [];
        bucket.propsGo!.Collect(all, alsoInactive: true);
        foreach (var part in all) Optimize(part);
    }

    static void Optimize(MeshRenderer part)
    {
        string name = part.Node.Name;
        if (name.HasAny(SolidWords.Animal)) return;
        var parent = part.Node.Parent;
        string above = parent ? parent.Name : name;
        if (SolidKinds.IsSmallNonSolidFoliageName(name) || SolidKinds.IsSmallNonSolidFoliageName(above))
        {
            (part.CastsShadow, part.Node.Layer) = (false, PlantLayer);
            return;
        }
        var size = part.Bounds.Size;
        // A piece of 60 x 10 x 60 loses its shadow but keeps its layer. One of 10 x 10 x 10 has a
        // squared diagonal of 300 and changes both.
        if (IsFlatGroundOrPlazaMeshName(name) || size is { X: > LargeSide, Y: < FlatHeight, Z: > LargeSide }) part.CastsShadow = false;
        else if (size.LengthSquared() is > 0.001f and < SmallSize && !IsPartOfSomethingLarge(name, above))
            (part.CastsShadow, part.Node.Layer) = (false, ThingLayer);
    }

    /// <summary>
    /// A small piece of a house, bridge or tree keeps its layer, or it could vanish from a whole
    /// that is still seen.
    /// </summary>
    static bool IsPartOfSomethingLarge(string name, string above) => SolidKinds.IsTreePropName(above) || name.Has("wall") || above.Has("wall")
        || above.Has("gate") || above.Has("bldg") || above.Has("bridge");

    public static bool IsFlatGroundOrPlazaMeshName(string name) => name.HasAny(SolidWords.Floor) || name.HasAny(FlatGates);
}
