namespace Artwork;

/// <summary>Fourteen weapons, two shields and six jewels, each in eight degrees.</summary>
static class Worn
{
    public static IEnumerable<Icon> All()
    {
        foreach (var (kind, draw) in Weapons.All.Concat(Jewels.All)) for (int degree = 1; degree <= 8; degree++)
        {
            var g = Grade.Of(degree);
            float size = Weapons.All.ContainsKey(kind) ? 1 : g.Size;   // blades grow by themselves
            yield return Icon.Tile($"item/{kind}_{degree:00}", g.Ground, a => a.Placed(50, 50, 0, size, () => draw(a, g))) with
            {
                Degree = degree,
                Aura = g.Aura
            };
        }
    }
}
