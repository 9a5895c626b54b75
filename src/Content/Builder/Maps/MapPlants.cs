using Atlas;
using Records;
using Engine;
using World;

namespace Content;

/// <summary>The small plants of a map, set out once: the game has neither the drifts nor the ways that decide where they grow.</summary>
static class MapPlants
{
    const int Across = 16;   // squares of the raster in a field
    const float Side = Across * Undergrowth.Step;

    public static PlantData Of(Cluster cluster, MapLamps lamps)
    {
        var area = cluster.Map.Land.Area;
        int west = (int)MathF.Floor(area.X0 / Side), south = (int)MathF.Floor(area.Z0 / Side), wide = (int)MathF.Ceiling(area.X1 / Side) - west,
            deep = (int)MathF.Ceiling(area.Z1 / Side) - south;
        var fields = new List<Sprout>[wide * deep];
        Parallel.For(0, fields.Length, i => fields[i] = Field(cluster.Map, west + i % wide, south + i / wide));

        var forms = fields.SelectMany(f => f).Select(p => (p.Cell, p.Form)).Distinct().Order().ToList();
        var data = new PlantData
        {
            Picture = MapPictures.Of(Stuff.Foliage).Name, Side = Side,
            From = new Vector2(west, south) * Side + new Vector2(cluster.Shift.X, cluster.Shift.Z),
            Wide = wide, Corners = [.. forms.SelectMany(f => Undergrowth.Clump(f.Cell, f.Form).Vertices).Select(Corner)],
            Forms = Starts(forms.Select(f => Undergrowth.Clump(f.Cell, f.Form).Vertices.Count)), Fields = Starts(fields.Select(f => f.Count)),
        };
        data.Plants = new Plant[data.Fields[^1]];
        Parallel.For(0, fields.Length, i =>
        {
            var corner = new Vector3(west + i % wide, 0, south + i / wide) * Side;
            for (int k = 0; k < fields[i].Count; k++)
            {
                var plant = fields[i][k];
                data.Plants[data.Fields[i] + k] = Pack(plant, plant.At - corner, cluster.Shift.Y, forms.IndexOf((plant.Cell, plant.Form)),
                    lamps.OnGround(plant.At, default));
            }
        });
        return data;
    }

    static List<Sprout> Field(Map map, int x, int z)
    {
        var plants = new List<Sprout>();
        for (int j = z * Across; j < (z + 1) * Across; j++)
            for (int i = x * Across; i < (x + 1) * Across; i++) if (Undergrowth.In(map, i, j) is { Size: > 0.5f } plant) plants.Add(plant);
        return plants;
    }

    /// <summary>Its shade is painted on, as on all cut-out things.</summary>
    static PlantCorner Corner(Studio.Vertex v) => new(v.Position, v.Normal, v.Uv, v.Colour.X * Surfaces.Shade(v.Colour.W));

    static Plant Pack(Sprout plant, Vector3 at, float sea, int form, ushort lamp) => new((byte)(at.X / Side * 256), (byte)(at.Z / Side * 256),
        (short)Math.Clamp((at.Y + sea) * 16, short.MinValue, short.MaxValue), (byte)form, (byte)Math.Min(plant.Size * 12, 255),
        (byte)(int)(plant.Turn / MathF.Tau * 256), (byte)lamp, new Color(plant.Colour.X / 2, plant.Colour.Y / 2, plant.Colour.Z / 2).Packed);

    static int[] Starts(IEnumerable<int> counts)
    {
        var starts = new List<int> { 0 };
        foreach (int count in counts) starts.Add(starts[^1] + count);
        return [.. starts];
    }
}
