using static World.Noise;

namespace World;

// Where paving ends, slabs go missing one by one; worn earth and grass take their place.
public abstract partial class Place
{
    const float Loose = 26, Worn = 34;   // how far slabs and bare earth reach

    readonly List<(Area Area, float Round, Vector3 Colour)> _paved = [];
    protected readonly List<Area> Floored = [];   // arcades and landings, through which no grass grows

    /// <summary>Tells of laid ground whose border shall run out into the land. With an area that is a point, it is a round one.</summary>
    protected void Paved(Area area, Vector3 colour, float round = 0) => _paved.Add((area, round, colour));

    /// <summary>How far a place is from all paving, and the colour of the nearest.</summary>
    (float Away, Vector3 Colour) Beside(float x, float z)
    {
        (float Away, Vector3 Colour) best = (999, default);
        foreach (var (area, round, colour) in _paved)
            if (area.Away(x, z) - round is var away && away < best.Away) best = (away, colour);
        return best;
    }

    void Verge()
    {
        if (_paved.Count == 0) return;
        float Ragged(float x, float z, float by) => (Layers(x / 24 + 50, z / 24 + 50, 3, 0, 61) - 0.5f) * by;
        var all = _paved.Select(p => new Area(p.Area.X0 - p.Round, p.Area.Z0 - p.Round, p.Area.X1 + p.Round, p.Area.Z1 + p.Round))
            .Aggregate((a, b) => new(MathF.Min(a.X0, b.X0), MathF.Min(a.Z0, b.Z0), MathF.Max(a.X1, b.X1), MathF.Max(a.Z1, b.Z1)));
        Ground.Change(new(all.X0 - Worn * 2, all.Z0 - Worn * 2, all.X1 + Worn * 2, all.Z1 + Worn * 2), (x, z, soil) =>
        {
            float away = Beside(x, z).Away;
            if (away < Worn * 2) soil.Cover(SoilKind.Earth, Step(Worn, 0, away + Ragged(x, z, 50)) * 0.8f * soil.Grass);
            return soil;
        });

        // Cells that part those of the land, or it would come through.
        float cell = Land.Region / Cells(Wide / 2, Deep / 2), weave = cell / MathF.Round(cell / 10 + 0.1f);
        var mesh = new Studio.Mesh();
        var corners = new Dictionary<(int, int), (int Corner, float Left)>();
        (int Corner, float Left) At(int i, int j)
        {
            if (corners.TryGetValue((i, j), out var known)) return known;
            float x = Corner.X + i * weave, z = Corner.Y + j * weave;
            var (away, colour) = Beside(x, z);
            float left = away <= 0 ? 1 : Step(Loose, -6, away + Ragged(x, z, 80));
            int corner = mesh.Add(new(x, Land.On(x, z) + 0.26f, z), Vector3.UnitY,
                new(colour * (0.92f + 0.16f * Layers(x / 60 + 90, z / 60 + 90, 2)), MathF.Exp(-2.6f * (1 - left))), new(x, z));
            return corners[(i, j)] = (corner, away <= 0 ? -1 : left);
        }
        for (int j = (int)((all.Z0 - Worn - Corner.Y) / weave); j <= (all.Z1 + Worn - Corner.Y) / weave; j++)
            for (int i = (int)((all.X0 - Worn - Corner.X) / weave); i <= (all.X1 + Worn - Corner.X) / weave; i++)
            {
                float x = Corner.X + (i + 0.5f) * weave, z = Corner.Y + (j + 0.5f) * weave;
                float away = Beside(x, z).Away;
                if (away < -weave || away > Worn || !Land.Area.Has(x, z) || WaterOver(x, z) > -1 || Land.Slope(x, z) > 0.5f) continue;
                var (a, b, c, d) = (At(i, j), At(i, j + 1), At(i + 1, j + 1), At(i + 1, j));
                if (MathF.Max(MathF.Max(a.Left, b.Left), MathF.Max(c.Left, d.Left)) <= 0) continue;   // all paved, or all gone
                mesh.Quad(a.Corner, b.Corner, c.Corner, d.Corner);
            }
        if (mesh.Indices.Count > 0) Floor.Add(Stuff.Verge, mesh, 30);
        Sow(Leafage.Cell.Turf, 4.2f, (x, z) => Beside(x, z).Away is > 1 and < Loose && !Floored.Any(f => f.Has(x, z))
            ? Step(0.42f, 0.6f, Layers(x / 18 + 30, z / 18 + 30, 2, 0, 62)) * 0.7f * Ground.At(x, z).Grass : 0);
    }
}
