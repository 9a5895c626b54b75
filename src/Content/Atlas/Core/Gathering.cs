using World;

namespace Atlas;

/// <summary>
/// Where a region holds too many things for the game to set out, small ones become one thing a square. Before the eye a thing gives way as a whole, a
/// square of them only where they hide the hero: so low ones are gathered first.
/// </summary>
public static class Gathering
{
    public const int Most = 275;   // with fewer, a street's lanterns would be gathered, and vanish in parts
    const float Square = Land.Region / 3, Small = 80, Low = 16;

    public static Map Lighten(Map map)
    {
        var props = map.Props.ToList();
        int made = 0;
        foreach (var region in map.Props.Where(p => p.Part.Class is not (Class.Soft or Class.Small)).GroupBy(p => map.Land.At(p.At.X, p.At.Z))
            .Where(r => r.Count() > Most))
        {
            int left = region.Count();
            foreach (var group in region.Where(p => p.Part.Class == Class.Obstacle && !p.Part.InPlace && p.Size < Small)
                .GroupBy(p => (p.Part.Name, MathF.Floor(p.At.X / Square), MathF.Floor(p.At.Z / Square)))
                .Where(g => g.Count() > 1).OrderBy(g => g.Any(p => p.Part.High.Y * p.Scale > Low)).ThenByDescending(g => g.Count()))
            {
                if (left <= Most) break;
                var gone = group.ToHashSet();
                props.RemoveAll(gone.Contains);
                props.Add(Join(group, ++made));
                left -= gone.Count - 1;
            }
        }
        return made == 0 ? map : map with { Props = [.. props] };
    }

    static Prop Join(IEnumerable<Prop> group, int number)
    {
        var first = group.First();
        var low = group.Aggregate(Vector3.Zero, (sum, p) => sum + p.At) / group.Count();
        var all = new Part(first.Part.Name, first.Part.Class)
        {
            InPlace = true, Baked = false, Shade = 0, Near = first.Part.Near, Seen = MathF.Max(1500, first.Part.Seen)
        };
        foreach (var p in group)
        {
            var one = new Part();
            one.Join(p.Part, p.Pose * Matrix4x4.CreateTranslation(-low));
            all.Join(p.Part.Dyed.Length == 0 ? one.Tinted(p.Tint) : one, Matrix4x4.Identity);
        }
        all.Make();
        return new($"{all.Name}_set_{number}", all, Matrix4x4.CreateTranslation(low), Vector3.One);
    }
}
