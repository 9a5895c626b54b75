using Studio;

namespace EffectArt;

/// <summary>Effect meshes by name. All but the storm fit into a unit space; the alpha of a corner is how much of it is seen.</summary>
static class EffectMeshes
{
    static readonly Dictionary<string, Lazy<Mesh>> All = new(StringComparer.OrdinalIgnoreCase)
    {
        ["tube"] = new(() => Bands.Tube(_ => 1, [(0, 0), (0.07f, 0.4f), (0.18f, 0.9f), (0.5f, 0.65f), (1, 0)], 2)),
        ["funnel"] = new(() => Bands.Tube(y => 1 + 0.7f * y * y, [(0, 0), (0.2f, 0.3f), (0.42f, 1), (0.68f, 0.55f), (1, 0)], 6)),
        ["arc"] = new(() => Bands.Crescent(0)),
        ["arc_falling"] = new(() => Bands.Crescent(-38)),
        ["arc_rising"] = new(() => Bands.Crescent(218)),
        ["helix"] = new(Bands.Helix),
        ["hoop"] = new(Bands.Hoop),
        ["crystals"] = new(Crystals.Make),
        ["peaks"] = new(Crystals.Peaks),
        ["roots"] = new(Roots.Make),
        ["sword"] = new(Blades.OneSword),
        ["spear"] = new(Blades.OneSpear),
        ["spear_lying"] = new(Blades.LyingSpear),
        ["swords"] = new(Blades.RingOfSwords),
        ["spears"] = new(Blades.ThicketOfSpears),
        ["lotus"] = new(Lotus.Make),
        ["dragon"] = new(Dragon.Make),
        ["plates"] = new(Rocks.Plates),
        ["stone"] = new(Rocks.Stone),
        ["crag"] = new(Rocks.Crag),
        ["storm"] = new(Bands.Storm),
    };

    /// <summary>The sun shines on these; all others shine by themselves.</summary>
    public static bool IsSolid(string name) => name is "stone" or "crag";

    public static IEnumerable<string> Names => All.Keys;
    public static Mesh? Find(string? path) => path == null ? null : All.GetValueOrDefault(Path.GetFileNameWithoutExtension(path))?.Value;

    /// <summary>The name by which an effect asks for a mesh.</summary>
    public static string PathOf(string name) => "res/fx_bms/" + name + ".bms";
}
