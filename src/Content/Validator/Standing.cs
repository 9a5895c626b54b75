/*
 * Gathers every position in the catalogs into a lookup by city, then goes through the towns and
 * tests each position against the town's solids and grid. `Spots` searches the JSON and `City`
 * tells which records belong to a city. `Faults` also checks the other way round, that each person
 * the town expects is placed by the data. It yields one line of text for each fault.
 */
using System.Text.Json;
using Atlas;

namespace Validator;

/// <summary>
/// Holds the written data against the maps: whoever and whatever they place must stand on open ground, at its height, with room for the head.
/// </summary>
public static class Standing
{
    const float Off = 1;   // how far above or below the floor is still on it

    /// <summary>A place in the data, and whose it is.</summary>
    sealed record Spot(int City, string Who, Vector3 At);

    public static IEnumerable<string> Faults(IEnumerable<(string Name, string Text)> catalogs)
    {
        var spots = catalogs.SelectMany(c =>
        {
            using var text = JsonDocument.Parse(c.Text);
            // `Spots` is lazy, so its result is copied while the document is still open.
            return Spots(text.RootElement).ToArray();
        }).ToLookup(s => s.City);
        foreach (var town in Cluster.All.Where(c => c.City != 0))
        {
            var feet = new Footing(town.Solids, town.Grid);
            // A lookup gives an empty group for a city it lacks, so this needs no check for the
            // key.
            if (!spots[town.City].Any()) yield return $"{town.Name}: the data place nothing";
            foreach (var (_, who, at) in spots[town.City])
            {
                var (floor, clear) = feet.Floor(at.X, at.Z, at.Y);
                // A spot at height 12.5 over a floor at 11 is reported as 1.5; one sunk into the
                // floor gets a negative number.
                if (MathF.Abs(floor - at.Y) > Off) yield return $"{town.Name}, {who}: {at.Y - floor:0.0} above the floor at {at.X:0} {at.Z:0}";
                if (!clear) yield return $"{town.Name}, {who}: no room for the head at {at.X:0} {at.Z:0}";
                if (town.Grid.Flag(at.X, at.Z) == Grid.Shut) yield return $"{town.Name}, {who}: nobody can walk at {at.X:0} {at.Z:0}";
            }
            // Only the name's ending and the distance on the ground count, not the height. Spots
            // from "pos" and "worldX" keep the bare name that can match; the others have their key
            // appended.
            foreach (var (code, place) in town.People)
                if (!spots[town.City].Any(s => s.Who.EndsWith("_" + code) && Vector2.Distance(new(s.At.X, s.At.Z), place) < 1))
                    yield return $"{town.Name}, {code}: not where the town has a place for him";
        }
    }

    /// <summary>Every record that names a city and holds a position.</summary>
    static IEnumerable<Spot> Spots(JsonElement at)
    {
        if (at.ValueKind == JsonValueKind.Array) return at.EnumerateArray().SelectMany(Spots);
        if (at.ValueKind != JsonValueKind.Object) return [];
        var own = new List<Spot>();
        // The city is not handed down: a nested record needs its own to count, but is searched
        // either way.
        if (City(at) is { } city)
        {
            string who = new[] { "code", "zoneKey", "zoneName" }.Select(k => at.TryGetProperty(k, out var v) ? v.GetString() : null)
                .FirstOrDefault(v => v != null) ?? "somebody";
            // Each array needs three numbers, x, y and z; a shorter one throws.
            foreach (var key in new[] { "pos", "worldPos", "primaryPos", "gatePos", "gateInteractPos", "spawnPos" })
                if (at.TryGetProperty(key, out var p) && p.ValueKind == JsonValueKind.Array)
                    own.Add(new(city, key == "pos" ? who : $"{who} {key}", new(p[0].GetSingle(), p[1].GetSingle(), p[2].GetSingle())));
            if (at.TryGetProperty("worldX", out var x))
                own.Add(new(city, who, new(x.GetSingle(), at.GetProperty("worldY").GetSingle(), at.GetProperty("worldZ").GetSingle())));
        }
        return own.Concat(at.EnumerateObject().SelectMany(p => Spots(p.Value)));
    }

    /// <summary>
    /// A record with a gate but no city key is itself the city: id 5 with a "gatePos" gives city 5.
    /// Null means that the record places nothing itself.
    /// </summary>
    static int? City(JsonElement at)
    {
        foreach (var key in new[] { "cityId", "primaryCityId" }) if (at.TryGetProperty(key, out var id)) return id.GetInt32();
        return at.TryGetProperty("gatePos", out _) ? at.GetProperty("id").GetInt32() : null;
    }
}
