/*
 * Makes a Map out of a place's own steps. Finish runs them in an order that counts: Flow lays
 * brooks over Wild, Lead lays ways over Brooked, Land is raised from Trodden, Ground is painted by
 * Lies, and Furnish and Verge fill the lists kept in Site. Then CutLaid and Name turn what was set
 * out into props, whose shade goes onto the ground before the regions are meshed. Beyond paints
 * the land around the regions, with heights straight from Wild.
 */
using SkiaSharp;
using Studio;
using static World.Noise;

namespace World;

/// <summary>
/// How a map comes about: wild land, brooks, ways, painted ground, things, small plants, light; in this order. A new place fills in the steps.
/// </summary>
public abstract partial class Place(string name, int seed = 1) : Site
{
    protected readonly Random Random = new(seed);
    protected Ways Brooks = null!;

    // the land: 3 x 3 regions around 0, 0 unless said otherwise
    protected virtual Vector2 Corner => new(-2880);
    protected virtual int Wide => 3;
    protected virtual int Deep => 3;
    protected virtual float Sea => -8;
    protected virtual int Cells(int x, int z) => 96;
    protected virtual int Texels(int x, int z) => 512;
    protected virtual float Rim => 9000;
    protected virtual Vector3[] Soils => Ground.Mild;
    protected virtual float Grain => 46;
    protected virtual Hours Hours => new(new Hour(Moods.Afternoon));

    /// <summary>The land before anybody laid a road.</summary>
    protected abstract float Wild(float x, float z);
    /// <summary>
    /// Runs while Ways, Land and Ground are still null; Wild and Brooks can be asked.
    /// </summary>
    protected virtual void Flow() { }
    protected virtual void Lead() { }
    protected abstract Soil Lies(float x, float z, float y, float slope);
    protected abstract void Furnish();

    public Map Finish()
    {
        var all = new Area(Corner.X, Corner.Y, Corner.X + Wide * Land.Region, Corner.Y + Deep * Land.Region);
        Brooks = new(Wild, (_, _) => false, all);
        Flow();
        // Lets water run down: each height is held to the one before it, but no lower than Sea +
        // 1. With Sea at -8, the heights 20, 25, 3, -12 become 20, 20, 3, -7. Done before Ways and
        // Land, whose heights come through Brooked.
        foreach (var brook in Brooks.All) for (int i = 1; i < brook.Heights.Length; i++)
            brook.Heights[i] = MathF.Max(Sea + 1, MathF.Min(brook.Heights[i], brook.Heights[i - 1]));
        Ways = new(Brooked, (x, z) => Wild(x, z) < Sea + 2 || Brooks.Near(x, z).Away < 8, all);
        Lead();
        Land = new(Trodden, Corner, Wide, Deep, Cells);
        Ground = new(Land, Soils, Grounds.All.Value, Grain, Texels);
        Ground.Paint((x, z, slope) => Lies(x, z, Land.On(x, z), slope));
        Furnish();
        Verge();

        var props = Name(CutLaid().Concat(Things));
        var cards = Workshop.Make([.. props.Select(p => p.Part).Distinct()]);
        // A negative Shade is measured by Footprint from the part's bounds, so the part must be
        // built first; a positive one is used as it is. Shade 80 at scale 1.1 gives 88.
        foreach (var p in props)
            if (p.Part.Shade != 0) Ground.Shade(p.At.X, p.At.Z, (p.Part.Shade < 0 ? Footprint(p.Part) : p.Part.Shade) * p.Scale, p.Part.Dark);
        var around = new Surroundings(props);
        Workshop.Surround(props, around, Land);
        bool Sunk(float x, float z) => Waters.Any(w => w.Mirrors && w.Area.Has(x, z) && Land.On(x, z) < w.Level);
        // Region meshes count from their low corner, so the area of each water is shifted by it
        // before the cut.
        Mesh[] Dry(Mesh[] meshes, Vector2 low)
        {
            foreach (var w in Waters.Where(w => w.Mirrors))
            {
                var area = new Area(w.Area.X0 - low.X, w.Area.Z0 - low.Y, w.Area.X1 - low.X, w.Area.Z1 - low.Y);
                meshes = [.. meshes.Select(m => Shore.Above(m, w.Level, area))];
            }
            return meshes;
        }
        var regions = new Region[Land.Tiles.Length];
        Parallel.For(0, regions.Length, i =>
        {
            var t = Land.Tiles[i];
            var low = Land.Low(t.X, t.Z);
            regions[i] = new(t.X, t.Z, new(low.X, 0, low.Y), Dry(Land.Mesh(t, Sunk), low), Ground.Skin(i));
        });
        if (Rim > 0) Backdrops.InsertRange(0, Beyond());
        // Wet asks Brooks and Waters whenever it is called, so the finished map keeps this place
        // alive; the lists beside it are handed over as copies.
        return new(name, regions, props, [.. Waters], Hours)
        {
            Cards = cards, Land = Land, Ground = Ground, Ways = Ways, Around = around, Backdrops = [.. Backdrops], Mists = [.. Mists],
            Sparks = [.. Sparks], Drifts = [.. Drifts], Wet = (x, z) => Brooks.Near(x, z).Away < 2 || WaterOver(x, z) > 1
        };
    }

    float Trodden(float x, float z)
    {
        float y = Brooked(x, z);
        var (away, level) = Ways.Near(x, z);
        return away > 80 ? y : float.Lerp(y, level, Step(46, 2, away));
    }

    /// <summary>
    /// First the banks are drawn to 1.5 over the water, then the bed is cut, so the bed wins where
    /// both reach. At level 20 the ground is 21.5 at 8 from the brook, and 8 at -9.
    /// </summary>
    float Brooked(float x, float z)
    {
        float y = Wild(x, z);
        var (away, level) = Brooks.Near(x, z);
        if (away > 80) return y;
        y = float.Lerp(y, level + 1.5f, Step(55, 8, away));
        return float.Lerp(y, level - 12, Step(5, -9, away));
    }

    /// <summary>Shade on the ground by size: trees and houses as wide as they are, flat things none.</summary>
    static float Footprint(Part part) => part.High.Y < 5 ? 0 : 0.5f * MathF.Max(part.High.X - part.Low.X, part.High.Z - part.Low.Z);

    /// <summary>What was laid in place becomes one thing a square.</summary>
    IEnumerable<(Part, Matrix4x4, Vector3)> CutLaid()
    {
        foreach (var whole in Laid.Values)
        {
            var pieces = new Dictionary<(int X, int Z), Part>();
            Part At(Vector3 p)
            {
                // Floor, as a cast would round toward 0 and fold the squares on both sides of
                // Corner together: with Corner.X at -2880, x = -2900 belongs to square -1, not 0.
                var key = ((int)MathF.Floor((p.X - Corner.X) / Piece), (int)MathF.Floor((p.Z - Corner.Y) / Piece));
                return pieces.TryGetValue(key, out var part) ? part
                    : pieces[key] = new(whole.Name, whole.Class) { Near = whole.Near, Seen = whole.Seen, Shade = 0 };
            }
            foreach (var (stuff, mesh) in whole.Meshes)
            {
                // Keyed by target mesh and old index: triangles in one square go on sharing a
                // vertex, while each further square gets its own copy.
                var moved = new Dictionary<(Mesh, int), int>();
                for (int i = 0; i < mesh.Indices.Count; i += 3)
                {
                    // The centre picks the square, so a triangle stays whole and may stick out
                    // over the edge. Corners at 600, 660 and 690 from Corner average 650 and land
                    // in square 1.
                    var into = At((mesh.Vertices[mesh.Indices[i]].Position + mesh.Vertices[mesh.Indices[i + 1]].Position
                        + mesh.Vertices[mesh.Indices[i + 2]].Position) / 3)[stuff];
                    int Move(int v)
                    {
                        if (moved.TryGetValue((into, v), out int known)) return known;
                        into.Vertices.Add(mesh.Vertices[v]);
                        return moved[(into, v)] = into.Vertices.Count - 1;
                    }
                    into.Triangle(Move(mesh.Indices[i]), Move(mesh.Indices[i + 1]), Move(mesh.Indices[i + 2]));
                }
            }
            // Before the loop over the pieces, since At may add one for a lamp in a square without
            // triangles, and a dictionary must not grow while it is walked.
            foreach (var l in whole.Lamps) At(l).Lamps.Add(l);
            foreach (var l in whole.Lanterns) At(l).Lanterns.Add(l);
            foreach (var ((x, z), part) in pieces)
            {
                // The middle of the square at height 0: geometry is shifted by -low and the pose
                // brings it back. With Corner.X at -2880, square 4 gives -2880 + 4.5 * 640 = 0.
                var low = new Vector3(Corner.X + (x + 0.5f) * Piece, 0, Corner.Y + (z + 0.5f) * Piece);
                var local = new Part(part.Name, part.Class) { Near = part.Near, Seen = part.Seen, Shade = 0, InPlace = true };
                local.Join(part, Matrix4x4.CreateTranslation(-low));
                yield return (local, Matrix4x4.CreateTranslation(low), Vector3.One);
            }
        }
    }

    static Prop[] Name(IEnumerable<(Part Part, Matrix4x4 Pose, Vector3 Tint)> things)
    {
        var counts = new Dictionary<string, int>();
        return [.. things.Select(t =>
        {
            int n = counts[t.Part.Name] = counts.GetValueOrDefault(t.Part.Name) + 1;
            return new Prop($"{t.Part.Name}_{n}", t.Part, t.Pose, t.Tint);
        })];
    }

    Backdrop[] Beyond()
    {
        var area = Area.Round(Corner + new Vector2(Wide, Deep) * Land.Region / 2, Rim + 600);
        var sun = Hours.Day.Air.SunDirection;
        const int texels = 1024, broad = 13;   // Broad slopes are measured over so many texels.
        float step = (area.X1 - area.X0) / texels;
        // 13 more samples on each side keep the broad measure inside the array. Starting 12.5
        // steps early puts index 13 on the centre of the first texel.
        var heights = Heights(new Vector2(area.X0, area.Z0) - new Vector2((broad - 0.5f) * step), step, texels + 2 * broad);
        float Away(float x, float z) => Vector2.Distance(new(x, z), Vector2.Clamp(new(x, z), new(All.X0, All.Z0), new(All.X1, All.Z1)));
        float Far(float x, float z) => Step(0, 500, Away(x, z));   // nobody sees where the regions end
        var skin = Ground.Beyond(area, texels, (x, z) =>
        {
            int i = (int)((x - area.X0) / step) + broad, j = (int)((z - area.Z0) / step) + broad;
            // Light on the slope across 2 * reach samples. On an even slope Lit(1) equals
            // Lit(broad), and the tint stays as it is.
            float Lit(int reach) => Vector3.Dot(sun, Vector3.Normalize(new(heights[j, i - reach] - heights[j, i + reach], 2 * reach * step,
                heights[j - reach, i] - heights[j + reach, i])));
            float y = heights[j, i], slope = new Vector2(heights[j, i + 1] - y, heights[j + 1, i] - y).Length() / step;
            var soil = Lies(x, z, y, slope);
            float far = Far(x, z);
            // Before Litter is lowered, as it weighs the tint: at Litter 0.8 and far 0.5 the
            // colour moves by 0.4, then Litter drops to 0.4.
            soil.Tint = Vector3.Lerp(soil.Tint, new(0.40f, 0.62f, 0.46f), soil.Litter * far);
            soil.Litter *= 1 - far;   // far woods are a colour
            // The mesh out there knows only the large slopes: gullies and ribs are painted. Each range lies deeper in the air than the last.
            soil.Tint *= Math.Clamp(1 + 0.8f * far * (Lit(1) - Lit(broad)), 0.55f, 1.35f);
            float deep = 0.5f * Step(500, 5500, Away(x, z)), tone = Vector3.Dot(soil.Tint, new(0.3f, 0.6f, 0.1f));
            soil.Tint = Vector3.Lerp(soil.Tint, new Vector3(0.80f, 0.96f, 1.24f) * (0.4f * tone + 0.5f), deep);
            return soil;
        }, (x, z) => Far(x, z) is < 1 and var far ? float.Lerp(Land.Open(x, z), 1, far) : 1, Soils, Grounds.All.Value);
        var (near, range) = Land.Rim(Rim);
        var look = new Look(0.08f, 0, 0.12f, 0);
        return [new(near, look) { Skin = skin with { Grain = Grain } }, new(range, look) { Skin = skin }];
    }

    /// <summary>Of the wild land, row by row.</summary>
    float[,] Heights(Vector2 from, float step, int count)
    {
        // Row first, as Beyond reads it. Wild runs on several threads at once here, so it must not
        // change shared state, such as by drawing from Random.
        var heights = new float[count, count];
        Parallel.For(0, count, j =>
        {
            for (int i = 0; i < count; i++) heights[j, i] = Wild(from.X + i * step, from.Y + j * step);
        });
        return heights;
    }
}

/// <summary>A house form with the ground it needs.</summary>
public sealed record Plot(Part Part, float Width, float Depth);
