namespace Humans;

/// <summary>
/// Coats, belts, skirts and trousers, made on the body's own rings like all clothes. Distances from the skin, from inside to outside: trousers 0.12,
/// lining 0.08, coat 0.2, bracer 0.24, plate 0.27, belt 0.36, tassets 0.4, shoulder pieces 0.3 and more.
/// </summary>
public static class Garments
{
    const float HiddenSeat = -0.5f;

    /// <summary>An upper garment; the left half of its picture is the trunk, the right half the sleeves.</summary>
    public static void Upper(this Wear w, string name, CoatCut cut, Look look, SKBitmap map)
    {
        var cage = Coat.Build(w.Shape, cut);
        bool Sleeve(int t) => t is (int)Area.UpperArm or (int)Area.Forearm;
        Tailor.Place(cage, t => t == Coat.Edge, new(0, 0.03f), new(1, 0.032f));
        foreach (bool sleeve in new[] { false, true })
        {
            var (from, to) = Paints.InCoat(sleeve);
            Tailor.Place(cage, t => Sleeve(t) == sleeve, new(from, Paints.End), new(to, 1 - Paints.End));
        }
        w.Add(name, cage, look, map);
    }

    public static void Belt(this Wear w, Look look, SKBitmap map, float low = 10.85f, float high = 11.42f, float push = 0.36f,
        float bulge = 0.05f, float dip = 0.1f)
    {
        var c = new Cage();
        Tailor.Belt(c, w.Shape, low, high, push, bulge, 4, 24, dip);
        w.Add("belt", c, look, map);
    }

    /// <summary>A standing collar: gorget, scarf or band.</summary>
    public static void Collar(this Wear w, string name, Look look, SKBitmap map, float low = 14.92f, float high = 15.5f, float push = 0.17f,
        float bulge = 0.04f, float dip = 0.10f)
    {
        var c = new Cage();
        Tailor.Belt(c, w.Shape, low, high, push, bulge, 4, 20, dip);
        c.Hem(w.Shape.Distant ? 0 : 0.05f, 0, 0);
        w.Add(name, c, look, map);
    }

    /// <summary>A stiff collar: it comes steeply out of the plate below, stands off the neck and turns outwards at the top.</summary>
    public static void Gorget(this Wear w, Look look, SKBitmap map)
    {
        var c = new Cage();
        (float Y, float Push)[] rows = [(14.8f, 0.12f), (14.94f, 0.42f), (15.2f, 0.26f), (15.44f, 0.24f), (15.56f, 0.31f)];
        int[]? before = null;
        for (int r = 0; r < rows.Length; r++)
        {
            int[] ring = Tailor.Ring(c, w.Shape, rows[r].Y, rows[r].Push, 24, 0.12f);
            if (before != null) c.Loft(before, ring, true, 0, (r - 1f) / (rows.Length - 1), r / (rows.Length - 1f));
            before = ring;
        }
        c.Hem(w.Shape.Distant ? 0 : 0.06f, 0, 0);
        w.Add("gorget", c, look, map);
    }

    /// <summary>A frame or disc on the front of the belt.</summary>
    public static void Buckle(this Wear w, Vector3 metal, float size = 0.3f, float y = 11.05f, float push = 0.44f, bool round = false)
    {
        var at = w.Shape.TrunkPoint(0, y, push, 1);
        var c = new Cage();
        int n = round ? 8 : 4;
        Forge.Plate(c, Enumerable.Range(0, n).Select(i =>
        {
            float a = (i + 0.5f) * MathF.Tau / n;
            return new Vector2(MathF.Cos(a), MathF.Sin(a) * (round ? 1 : 0.85f)) * size;
        }).ToArray(), (p, d) => at + new Vector3(p.X, p.Y, -d), 0.09f, 0.75f);
        w.Rigid("buckle", c, Stuff.Gold, metal, Joint.Spine, round ? Paints.Medal(metal) : null);
    }

    /// <summary>Pieces that move with one bone.</summary>
    public static void Rigid(this Wear w, string name, Cage cage, Look look, Vector3 colour, Joint bone, SKBitmap? map = null)
    {
        for (int i = 0; i < cage.Weights.Count; i++) cage.Weights[i] = Rig.Only(bone);
        w.Add(name, cage, look, map, map == null ? colour : null);
    }

    public static void Skirt(this Wear w, string name, SkirtCut cut, Look look, SKBitmap map)
    {
        var c = new Cage();
        Tailor.Skirt(c, w.Shape, w.Shape.Distant ? cut with { Around = cut.Around / 2, Rows = (cut.Rows + 1) / 2 + 1 } : cut);
        w.Add(name, c, look, map);
        w.Parts[^1].LeastLight = cut.Parted ? 0.86f : 0;
    }

    /// <summary>Separate hanging plates or flaps round the hips, given as start, width in degrees and hem.</summary>
    /// <param name="over">The skirt on which they lie as close as push tells.</param>
    public static void Panels(this Wear w, string name, (float Start, float Sweep, float Hem)[] panels, Look look, SKBitmap map, float push = 0.37f,
        float step = 0, int rows = 4, float rise = 0.45f, float front = 0.42f, float back = 0.35f, SkirtCut? over = null)
    {
        var c = new Cage();
        foreach (var (start, sweep, hem) in panels)
        {
            int first = c.Points.Count;
            var cut = over is { } below
                ? below with { Parted = false, Push = below.Push + push, Below = below.Hem, From = 0.02f, Around = Math.Max(10, (int)(sweep / 3.4f)) }
                : new SkirtCut { Top = 11.1f, Push = push, Side = 0.45f, Front = front, Back = back, Fold = 0, Rows = rows, Around = 5 };
            Tailor.Skirt(c, w.Shape, cut with { Hem = hem, Start = start, Sweep = sweep, Wrap = 0, HemRise = rise });
            if (step > 0) for (int i = first; i < c.Points.Count; i++)
            {
                int r = (i - first) / 6;
                var p = c.Points[i];
                c.Points[i] = p + Vector3.Normalize(p with { Y = 0 }) * (r % 2 == 0 ? step : 0);
            }
        }
        c.Hem(w.Shape.Distant ? 0 : 0.07f, 0, 1);
        w.Add(name, c, look, map);
    }

    /// <summary>Under a skirt nobody sees their seat: it is small, or it would come through the cloth at each long step.</summary>
    public static void Trousers(this Wear w, Look look, SKBitmap map, float push = 0.12f, float knee = 0.05f, float end = 4.65f,
        bool isUnderSkirt = false)
    {
        var c = new Cage();
        float P(float y) => y < 5.3f ? 0.07f : y < 5.7f ? MathF.Min(0.12f, push + knee) : push + knee * Curve.Bell((y - 6.6f) / 1.6f);
        var rows = BodyCage.Trunk(c, w.Shape, 0, _ => isUnderSkirt ? HiddenSeat : push, 0, 2);
        int crotch = c.Add(new(0, 8.55f, 0.08f), Rig.Mix(Joint.Pelvis, Joint.ThighL, 0.2f));
        BodyCage.LegTube(c, w.Shape, [.. rows[0], crotch],
            w.Shape.Distant ? [8.35f, 5.6f, end] : end > 4 ? [8.35f, 7.3f, 6.2f, 5.6f, 5.2f, 4.9f, end] : [8.35f, 7.3f, 6.2f, 5.6f, 5.1f, end], P);
        c.Mirror();
        w.Add("trousers", c.Finish(true), look, map);
    }
}
