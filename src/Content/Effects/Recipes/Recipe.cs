namespace EffectArt;

/// <summary>Where the game puts an effect.</summary>
public enum Place { Hit, Body, Head, Ground, Hand, Flying, Blade, Shield, Item, Slash }

/// <summary>One row of the recipe table. Braces list variants of a name: "hit_{a,b}".</summary>
sealed record Recipe(string Names, Place Place, IEnumerable<Emitter> Parts, bool Loops)
{
    public static Recipe Once(string names, Place place, IEnumerable<Emitter> parts) => new(names, place, parts, false);
    public static Recipe Loop(string names, Place place, IEnumerable<Emitter> parts) => new(names, place, parts, true);

    public IEnumerable<string> Paths()
    {
        int open = Names.IndexOf('{'), close = Names.IndexOf('}');
        return open < 0 ? [Names + ".efp"] : Names[(open + 1)..close].Split(',').Select(n => Names[..open] + n + Names[(close + 1)..] + ".efp");
    }

    /// <summary>Hits are placed at the hip by the game; lifted, they strike the chest.</summary>
    public IEnumerable<Effect> Effects()
    {
        Emitter[] emitters = [.. Place == Place.Hit ? Parts.Lifted(2) : Parts];
        return Paths().Select(path => new Effect(path, emitters));
    }
}

static class Recipes
{
    public static readonly Recipe[] All =
    [
        .. HitRecipes.All, .. StateRecipes.All, .. MagicRecipes.All, .. BodyRecipes.All, .. SkillRecipes.All, .. ThingRecipes.All,
        .. EastRecipes.All, .. WestRecipes.All, .. TrickRecipes.All, .. GreatRecipes.All, .. BossRecipes.All
    ];
}
