namespace EffectArt;

/// <summary>Finds definitions that the game would show differently from what their author meant.</summary>
static class Faults
{
    /// <summary>Words in a path that switch on rules of the game's own effects.</summary>
    static readonly string[] Reserved =
    [
        "bow_bird", "mirage_", "_ganggi", "gyeonggong", "harmony", "returnscroll", "levelup", "hwan", "raretype", "enchant", "wizard_", "warlock_",
        "skill_cast_foot_", "hit_4_fire_hit_a"
    ];

    public static IEnumerable<string> In(Catalog catalog) =>
        from recipe in Recipes.All
        from path in recipe.Paths()
        from fault in OfPath(path)
            .Concat(catalog.Effect(path).Emitters.SelectMany((e, i) => e.EmitCount == 0 ? [] : Of(e, recipe)
                .Select(f => $"emitter {i} ({e.Tex}) {f}")))
        select $"{path}: {fault}";

    static IEnumerable<string> OfPath(string path)
    {
        if (path.Contains("/own_") && Reserved.FirstOrDefault(path.Contains) is { } word)
            yield return $"\"{word}\" switches on rules of another effect";
    }

    static IEnumerable<string> Of(Emitter e, Recipe recipe)
    {
        float end = e.Delay + (e.EmitCount > 1 ? e.EmitLife * 0.9f : 0) + e.Life;
        if (e.Life is < 0.12f or > 8) yield return $"has a life of {e.Life}, which is cut to 0.12 … 8";
        if (!recipe.Loops && end > 5) yield return $"ends at {end:0.0} s, the effect at 5";
        if (recipe.Place == Place.Hit && e.Delay + e.Life * 0.5f > 0.62f) yield return "comes too late: hits are gone after 0.62 s";
        if (e.Tex is not { } picture || EffectPictures.Find(picture) == null || Effects.FolderOf(picture) != Effects.Folder)
            yield return "has no picture where effects look";
        if (e.Kind == "mesh" && EffectMeshes.Find(e.Mesh) == null) yield return $"has no mesh {e.Mesh}";
        if (e.ColorKeys is { } c)
        {
            if (!Rising(c.Select(k => k.T))) yield return "has colour times that don't rise";
            if (!recipe.Loops && c[^1].A > 0.05f && e.Kind != "linkpipe" && !(e.Vel?.Y < -50)) yield return "stops without fading";
            bool dark = Enumerable.Range(0, 37).Any(i => Courses.Colour(c, 0.11f + i * 0.02f, default, 0).W < 0.01f);
            if (dark && c.Max(k => k.A) >= 0.6f) yield return "goes dark before 0.85 of its life: the game lights it up again";
        }
        if (e.ScaleKeys is not { } s) yield break;
        if (!Rising(s.Select(k => k.T))) yield return "has size times that don't rise";
        if (s.Any(k => MathF.Max(k.X, k.Y) > (e.Kind == "mesh" ? 110 : 150))) yield return "is larger than the game allows";
    }

    static bool Rising(IEnumerable<float> times) => times.Zip(times.Skip(1)).All(t => t.First < t.Second);
}
