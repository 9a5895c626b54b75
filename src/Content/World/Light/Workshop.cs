using System.Runtime.Intrinsics;

namespace World;

/// <summary>Builds, shades and photographs all parts of a map, side by side.</summary>
public static class Workshop
{
    /// <summary>Returns the sheet of pictures for what stands far away.</summary>
    public static SkiaSharp.SKBitmap Make(Part[] parts)
    {
        Parallel.ForEach(parts, part =>
        {
            part.Make();
            if (part.Caster == null) Cast(part);
            bool isWhole = part.Closed || !part.Baked || part.Class is not (Class.Solid or Class.Obstacle);   // walking needs all of a bridge
            // The simple form lacks small things, so it needs the sides that they hide.
            var simple = part.Simple == null ? part.Far?.Invoke() : null;
            if (!isWhole) Unseen.Drop(part, Stands(part));
            if (!part.InPlace) Shade(part);
            if (simple != null)
            {
                simple.Make();
                Cast(simple);
                if (!isWhole) Unseen.Drop(simple, Stands(simple));
                Shade(simple);
                part.Simple = simple;
            }
        });
        return Postcards.Take([.. parts.Where(p => p.Card)]);
    }

    public static void Cast(Part part) => part.Caster = MeshTree.Build([.. part.Meshes.Where(m => !Material.Clear(m.Key))
        .SelectMany(m => m.Value.Indices.Select(i => m.Value.Vertices[i].Position))]);

    public const float Own = 0.01f;   // so near a ray meets only the place itself from which it comes

    /// <summary>Whether something of the part stands in the way.</summary>
    public static bool Blocked(this MeshTree part, Vector3 from, Vector3 ray, float length)
    {
        float best = length - Own;
        return part.Ray(from + ray * Own, ray, backFaces: true, ref best, any: true) >= 0;
    }

    static uint Blocked(this MeshTree part, Vector3 from, in Eight rays, Vector256<float> lengths) =>
        part.Stops(from, rays, lengths, Own).ExtractMostSignificantBits();

    /// <summary>Which of the rays end below a height.</summary>
    static uint Sunk(Vector3 from, in Eight rays, Vector256<float> lengths, float land) =>
        Vector256.LessThan(Vector256.Create(from.Y) + rays.Y * lengths, Vector256.Create(land)).ExtractMostSignificantBits();

    static bool Stands(Part part) => !part.InPlace && part.High.Y > 3 && part.Low.Y > -part.High.Y / 2;

    /// <summary>A part shades itself, and the ground it stands on shades its foot.</summary>
    static void Shade(Part part)
    {
        if (!part.Baked || part.Caster is not { } caster) return;
        bool stands = Stands(part);
        part.Baked = false;
        Bake.Shade(part, (from, in rays, lengths) =>
            caster.Blocked(from, rays, lengths) | (stands && from.Y >= 0 ? Sunk(from, rays, lengths, 0) : 0));
    }

    /// <summary>What was laid in place takes shade from everything around it.</summary>
    public static void Surround(Prop[] props, Surroundings around, Land land)
    {
        foreach (var prop in props.Where(p => p.Part.InPlace && p.Part.Baked))
        {
            var at = prop.At;
            prop.Part.Baked = false;
            Bake.Shade(prop.Part, (from, in rays, lengths) =>
            {
                var p = from + at;
                uint blocked = Sunk(p, rays, lengths, land.On(p.X, p.Z)) & Vector256.LessThan(rays.Y, default).ExtractMostSignificantBits();
                for (int i = 0; i < 8; i++)
                    if ((blocked & 1u << i) == 0 && around.Blocked(p, new(rays.X[i], rays.Y[i], rays.Z[i]), lengths[i])) blocked |= 1u << i;
                return blocked;
            });
        }
    }

    /// <summary>Lamp light for the night: a part by its own lamps, the ground and what was laid on it by all.</summary>
    public static void Light(Map map, Hour hour)
    {
        if (map.Regions[0].Night != null) return;
        var around = map.Around;
        var lamps = map.Props.SelectMany(p => p.Part.Lamps.Select(l => Vector3.Transform(l, p.Pose))).ToArray();
        var all = new LampLight(lamps, around.Blocked, hour);
        for (int i = 0; i < map.Regions.Length; i++)
            map.Regions[i].Night = map.Ground.Skin(i, (x, z, open) => all.Gain(new(x, map.Land.On(x, z) + 0.5f, z), Vector3.UnitY, open));
        foreach (var prop in map.Props.DistinctBy(p => p.Part))
        {
            var part = prop.Part;
            var at = prop.At;
            if (part.Night != null) continue;
            part.Night =
                Bake.Lamps(part, part.InPlace ? new(lamps.Select(l => l - at), (from, ray, length) => around.Blocked(from + at, ray, length), hour)
                : new(part.Lamps, (from, ray, length) => part.Caster?.Blocked(from, ray, length) ?? false, hour));
        }
    }
}
