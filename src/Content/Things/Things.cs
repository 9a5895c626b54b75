namespace ThingArt;

/// <summary>
/// What belongs to nobody and stands on no map: front-end props, drops on the ground, the stall, the teleport gates, and what shows while a model
/// loads.
/// </summary>
public static class Things
{
    /// <summary>Every thing under the name by which the game asks for it, always in the same order.</summary>
    public static IEnumerable<Model> All()
    {
        var things = Makers.AsParallel().AsOrdered().Select(make => make()).ToArray();
        Workshop.Make([.. things.SelectMany(t => t.Parts)]);   // bakes their shade
        return things.AsParallel().AsOrdered().Select(t => t.Export());
    }

    public static IEnumerable<string> Names => Makers.Select(make => make().Name);

    /// <summary>What would go wrong in the game with one of them.</summary>
    public static IEnumerable<string> Faults(Model model)
    {
        var heights = model.Pieces.SelectMany(p => p.Mesh.Vertices).Select(v => v.Position.Y).ToArray();
        if (model.Name.Contains("teleport") && MathF.Abs(heights.Max() - Gate.High) > 1)
            yield return $"a gate is {Gate.High} high, not {heights.Max()}";
        if (model.Name.Contains("/drop_") && heights.Min() < -0.6f) yield return "lies in the ground";
        if (model.Pieces.Any(p => p.Skin.Length > 0 && p.Skin.Length != p.Mesh.Vertices.Count)) yield return "its skin does not fit";
    }

    static IEnumerable<Func<Thing>> Makers =>
    [
        Boxes.Casket, Idols.East, Idols.West, Boxes.Parcel, Booth.Build, .. LivingBooths.All,
        Drop("archemy", Bundles.Jar, JarSize), Drop("scroll", Bundles.Scroll), Drop("ch_bag", Bundles.Bag),
        Drop("ch_money_small", Coins.Few), Drop("ch_money_normal", Coins.Some), Drop("ch_money_large", Coins.Heap),
        .. from rare in new[] { false, true }
            from drop in new[] { Drop("ch_equip", Bundles.EastEquipment, rare), Drop("eu_equip", Bundles.WestEquipment, rare),
            Drop("ch_acc", Bundles.EastJewels, rare), Drop("eu_acc", Bundles.WestJewels, rare) } select drop,
        .. Gate.Cities.Select(city => (Func<Thing>)(() => Gate.Of(city))),
    ];

    const float DropSize = 0.17f;   // higher than most grass
    const float JarSize = 0.1f;   // a jar as large as a sack would be higher than the rabbit it fell from

    static Func<Thing> Drop(string name, Func<Part> build, float size = DropSize) =>
        () => new($"res/item/etc/drop_{name}.bsr", build()) { Size = size, OnePicture = true };

    static Func<Thing> Drop(string name, Func<bool, Part> build, bool rare) => Drop(name + (rare ? "_rare" : ""), () => build(rare));
}
