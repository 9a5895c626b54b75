namespace Gallery;

/// <summary>Each kind of weapon and shield through its degrees, upright, as in a smith's rack.</summary>
sealed class Weapons : ModelStage
{
    protected override void Furnish()
    {
        foreach (string country in new[] { "china", "europe" })
            foreach (var kind in In($"res/item/{country}/weapon/").Concat(In($"res/item/{country}/shield/"))
                .Where(w => w.Contains("_0") && !w.EndsWith("_l.bsr")).GroupBy(w => w[(w.LastIndexOf('/') + 1)..w.IndexOf("_0")]))
                Row($"{country} {kind.Key}", [.. kind], 6, 12);
        Check("both smiths have their goods", () => In("res/item/china/weapon/").Length >= 40 && In("res/item/europe/weapon/").Length >= 88);
    }

    /// <summary>Blades point away from the hand that holds them.</summary>
    protected override void Arrange(Node model)
    {
        model.Rotation = Angles.Yaw(20) * Angles.Euler(model.Name.Contains("shield") ? -90 : 90, 0, 0);
        var parts = new List<Renderer>();
        model.Collect(parts);
        model.Position -= Vector3.UnitY * parts.Min(p => p.Bounds.Min.Y);
    }
}
