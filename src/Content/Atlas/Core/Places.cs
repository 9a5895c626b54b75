namespace Atlas;

/// <summary>What the game data ask of the maps: heights, free places, and where townspeople stand.</summary>
/// <param name="walk">Who walks in a town; without him it stays flat.</param>
public sealed class Places(Func<Cluster, Footing?> walk) : GameData.Ground
{
    const float Quiet = 260;   // nothing wild comes nearer to townspeople
    readonly Dictionary<int, Cluster> _towns = Cluster.All.Where(c => c.City != 0).ToDictionary(c => c.City);
    readonly Dictionary<int, Footing?> _feet = [];

    /// <param name="only">A single city, which spares building the others; they stay flat.</param>
    public Places(int only = 0) : this(c => only == 0 || c.City == only ? new(c.Solids, c.Grid) : null) { }

    Footing? Feet(int city) => _feet.TryGetValue(city, out var known) ? known
        : _towns.TryGetValue(city, out var c) ? _feet[city] = walk(c) : null;

    public override float Height(int city, float x, float z)
    {
        if (Feet(city) is not { } f) return base.Height(city, x, z);
        float land = f.Height(x, z, GameData.Cities.Plaza, true);
        return f.Grid!.Water(x, z) != null && f.Deck(x, z, land + 20) is { } deck ? deck : f.Floor(x, z, land).Y;
    }

    /// <summary>Open ground for a pack: itself, and most of what lies around.</summary>
    public override bool Free(int city, float x, float z)
    {
        if (Feet(city) is not { Grid: { } grid } f) return base.Free(city, x, z);
        if (_towns[city].People.Values.Any(p => Vector2.Distance(p, new(x, z)) < Quiet)) return false;
        if (grid.Flag(x, z) != Grid.Open || f.Blocked(new(x, f.Height(x, z, 0, true), z), 14, 2)) return false;
        int good = 0;
        for (int k = 0; k < 16; k++)
        {
            float a = k * MathF.Tau / 8, r = k < 8 ? 26 : 46;
            if (grid.Flag(x + r * MathF.Cos(a), z + r * MathF.Sin(a)) is Grid.Dear or Grid.Open) good++;
        }
        return good >= 13;
    }

    public override (float X, float Z)? Place(int city, string code) =>
        _towns.TryGetValue(city, out var c) && c.People.TryGetValue(code, out var p) ? (p.X, p.Y) : null;
}
