/*
 * Composes garment textures from the strokes of Fabric. The ready pictures select the whole Fabric
 * with In, lay an opaque Ground and then add wear, folds, seams and trimmings by rank, so the
 * order of calls is the order of layers. Coat and Sheet leave the painting to the caller's
 * actions, and Lamellae and Quilt are steps to chain on a Fabric. A returned bitmap outlives its
 * Fabric, whose Dispose frees only the canvas.
 */
namespace Humans;

/// <summary>Ready pictures for garments. A coat's picture has the trunk on the left and the sleeves on the right.</summary>
public static class Paints
{
    /// <summary>
    /// On a coat 1024 wide this is 8 units: the trunk takes 8 to 504 and the sleeves 520 to 1016.
    /// </summary>
    const float Selvage = 1 / 128f;   // free on either side of both, wide enough for the smaller copies of the picture

    /// <summary>Of a coat's picture, so much of v is left out: at the shoulder, the colour of the cuff would shine in.</summary>
    public const float End = 2 * Selvage;

    /// <summary>From which u to which the trunk or the sleeves of a coat lie in its picture.</summary>
    public static (float From, float To) InCoat(bool sleeve) => sleeve ? (0.5f + Selvage, 1 - Selvage) : (Selvage, 0.5f - Selvage);

    public static SKBitmap Plain(Vector3 c, int folds = 14, float weave = 0.1f)
    {
        using var f = new Fabric(256, 256);
        f.In(0, 0, 1, 1).Ground(c * 1.08f, c * 0.75f, 0.1f).Weave(c, weave).Folds(folds, 0, 1, c, 0.4f, 0.022f, 0.06f);
        return f.Map;
    }

    /// <summary>An embossed disc.</summary>
    public static SKBitmap Medal(Vector3 c)
    {
        using var f = new Fabric(128, 128);
        // Each dark ring has a bright one just inside it, like a raised edge; the rivets at 0.3
        // fit between the two pairs.
        f.In(0, 0, 1, 1).Ground(c * 1.05f, c * 0.9f).Ring(0.5f, 0.5f, 0.40f, c * 0.4f, 0.03f).Ring(0.5f, 0.5f, 0.37f, c * 1.5f, 0.02f)
            .Ring(0.5f, 0.5f, 0.22f, c * 0.4f, 0.03f).Ring(0.5f, 0.5f, 0.19f, c * 1.5f, 0.02f);
        for (int i = 0; i < 8; i++)
        {
            float a = i * MathF.Tau / 8;
            f.Rivet(0.5f + 0.3f * MathF.Cos(a), 0.5f + 0.3f * MathF.Sin(a), c * 1.1f, 0.035f);
        }
        f.Knot(0.5f, 0.5f, 0.09f, c * 0.35f);
        return f.Map;
    }

    public static SKBitmap Fur(Vector3 c)
    {
        using var f = new Fabric(256, 128);
        f.In(0, 0, 1, 1).Ground(c * 0.85f, c * 0.7f, 0.2f);
        // The fixed seed gives the same hairs on every call, so only the colour changes the
        // picture.
        var random = new Random(2);
        for (int i = 0; i < 1500; i++)
        {
            float u = random.NextSingle(), v = random.NextSingle();
            f.Line(u, v, u + 0.02f * random.NextSingle() - 0.01f, v - 0.12f, c * (0.55f + random.NextSingle() * 0.9f), 0.5f, 0.012f);
        }
        return f.Map;
    }

    public static SKBitmap Coat(Action<Fabric> trunk, Action<Fabric> sleeve, int size = 1024)
    {
        using var f = new Fabric(size, size / 2);
        foreach (bool isSleeve in new[] { false, true })
        {
            // Both painters share one Fabric, so random folds on the sleeves go on from where the
            // trunk left the sequence. A painter must not call In, because JoinEnds copies the
            // ends of the current rectangle.
            var (from, to) = InCoat(isSleeve);
            (isSleeve ? sleeve : trunk)(f.In(from, 0, to, 1));
            // Must follow the painting: it copies finished strips into the free margins and lifts
            // the clip, which the next In sets again. At 1024 the trunk also fills 0 to 8 and 504
            // to 512, the sleeves 512 to 520 and 1016 to 1024.
            f.JoinEnds(Selvage);
        }
        return f.Map;
    }

    public static SKBitmap Sheet(Action<Fabric> paint, int wide = 512, int high = 256)
    {
        using var f = new Fabric(wide, high);
        paint(f.In(0, 0, 1, 1));
        return f.Map;
    }

    /// <summary>Plates laced in rows over each other, from v0 up to v1.</summary>
    public static Fabric Lamellae(this Fabric f, float v0, float v1, int rows, int columns, Vector3 plate, Vector3 lace, Vector3 edge)
    {
        float h = (v1 - v0) / rows, w = 1f / columns;
        f.Patch(0, v0, 1, v1, plate * 0.25f);
        for (int r = 0; r < rows; r++)
        {
            float low = v0 + r * h;
            // Lowest row first: a plate is 1.12 rows high, so the row above laps over its top. Odd
            // rows shift by half a plate, and Scale carries one cut at the right over to the left.
            for (int c = 0; c < columns; c++) f.Scale(c * w + (r % 2) * w * 0.5f, low, w, h * 1.12f, plate, edge);
            f.Patch(0, low + h * 0.80f, 1, low + h, Vector3.Zero, 0.45f, 0.008f);
            // Odd rows start at -1 for the lace where the ends meet: c = -1 gives -0.08w to 0.08w,
            // the last one 1 - 0.08w to 1 + 0.08w, and the visible halves make a whole.
            for (int c = -(r % 2); c < columns; c++)
                f.Patch((c + 0.42f + (r % 2) * 0.5f) * w, low + h * 0.55f, (c + 0.58f + (r % 2) * 0.5f) * w, low + h * 0.92f, lace);
        }
        return f;
    }

    /// <summary>Stitched diamonds over padding.</summary>
    public static Fabric Quilt(this Fabric f, float v0, float v1, int columns, int rows, Vector3 colour, Vector3 thread)
    {
        float w = 1f / columns, h = (v1 - v0) / rows;
        for (int r = 0; r <= rows; r++) for (int c = 0; c <= columns; c++) f.Puff((c + (r % 2) * 0.5f) * w, v0 + r * h, w * 0.42f, h * 0.85f, colour);
        // Each line leans by half a column for each row, so 4 rows of 8 columns run 0.25 sideways.
        // Lines that start outside on the left are needed to fill that side.
        for (int c = -rows; c <= columns + rows; c++)
        {
            float run = rows * w / 2;
            f.Line(c * w, v0, c * w + run, v1, colour * 0.32f, 0.85f, 0.008f).Line(c * w, v1, c * w + run, v0, colour * 0.32f, 0.85f, 0.008f)
                .Line(c * w + 0.004f, v0, c * w + run + 0.004f, v1, thread, 0.28f, 0.004f)
                .Line(c * w + 0.004f, v1, c * w + run + 0.004f, v0, thread, 0.28f, 0.004f);
        }
        return f;
    }

    public static SKBitmap Plates(Vector3 metal, Vector3 edge, Rank look, int size = 256, Vector3? field = null)
    {
        using var f = new Fabric(size, size);
        f.In(0, 0, 1, 1).Ground(metal * 1.14f, metal * 0.66f, 0.08f).Worn(metal, 160, 0.3f);
        if (look == 0) foreach (float u in new[] { 0.2f, 0.35f, 0.5f, 0.65f, 0.8f }) f.Seam(u, 0.28f, u, 0.80f, metal, 0.010f, false);
        f.Shine(0.42f, 0.13f, 0.96f, 0.09f);
        // Covers the shine, but comes before lips, ornaments and rivets, which must stay visible
        // on it. The lowest rank gets no field even when one is given.
        if (field is { } c && look > 0) f.Patch(0, 0.2f, 1, 0.8f, c, 0.9f, 0.004f);
        f.Lip(0.90f, metal).Lip(0.14f, metal).Patch(0, 0, 1, 0.10f, edge).Patch(0, 0.10f, 1, 0.13f, metal * 0.25f)
            .Patch(0, 0.94f, 1, 1, metal * 0.4f, 0.6f, 0.02f);
        if (look.IsAdorned) f.Ornaments(look, 3, 0.42f, 0.16f, edge, 0.9f);
        for (int i = 0; i < 6; i++) f.Rivet((i + 0.5f) / 6, 0.17f, edge);
        if (look > 1) f.Patch(0, 0.70f, 1, 0.74f, edge);
        return f.Map;
    }

    public static SKBitmap Leather(Vector3 c, Vector3 thread, Rank look, int size = 256)
    {
        using var f = new Fabric(size, size);
        f.In(0, 0, 1, 1).Ground(c * 1.2f, c * 0.75f, 0.15f).Worn(c, 90).Seam(0, 0.10f, 1, 0.10f, c, 0.012f).Seam(0, 0.90f, 1, 0.90f, c, 0.012f)
            .Seam(0.06f, 0, 0.06f, 1, c, 0.012f).Seam(0.94f, 0, 0.94f, 1, c, 0.012f);
        // IsAdorned decides whether there are signs, the rank how bright: above 1 they take 0.9 of
        // the thread's colour, otherwise 0.45.
        if (look.IsAdorned) f.Ornaments(look, 3, 0.4f, 0.14f, Vector3.Lerp(c, thread, look > 1 ? 0.9f : 0.45f), 0.9f);
        if (look > 1) f.Patch(0, 0, 1, 0.05f, thread).Patch(0, 0.95f, 1, 1, thread);
        return f.Map;
    }

    public static SKBitmap Strap(Vector3 c, Vector3 thread, Rank look)
    {
        using var f = new Fabric(512, 64);
        f.In(0, 0, 1, 1).Ground(c * 1.35f, c, 0.14f).Worn(c, 60).Seam(0, 0.16f, 1, 0.16f, c, 0.03f).Seam(0, 0.84f, 1, 0.84f, c, 0.03f);
        // Sizes count in the height of 64, hence the large number: 0.065 is a radius of 4.2 units,
        // with rivets 19.7 apart.
        if (look > 0) for (int i = 0; i < 26; i++) f.Rivet((i + 0.5f) / 26, 0.5f, thread * 0.8f, 0.065f);
        return f.Map;
    }

    /// <summary>Round the leg the front lies at u 0.15, the outer side at 0.4 and the heel at 0.65: all of them are worked.</summary>
    public static SKBitmap Boots(Vector3 c, Vector3 cuff, Vector3 thread, Rank look)
    {
        using var f = new Fabric(512, 512);
        f.In(0, 0, 1, 1).Ground(c * 1.35f, c * 0.95f, 0.14f).Worn(c, 200);
        // Toe cap, heel piece and a stay up the calf, each sewn on
        f.Patch(0.03f, 0.06f, 0.27f, 0.21f, c * 0.85f).Seam(0.03f, 0.06f, 0.03f, 0.21f, c, 0.005f).Seam(0.27f, 0.06f, 0.27f, 0.21f, c, 0.005f)
            .Patch(0.56f, 0.06f, 0.74f, 0.31f, c * 0.72f).Patch(0.60f, 0.30f, 0.70f, 0.71f, c * 0.80f)
            .Seam(0.60f, 0.30f, 0.60f, 0.71f, c, 0.006f).Seam(0.70f, 0.30f, 0.70f, 0.71f, c, 0.006f).Seam(0.15f, 0.36f, 0.15f, 0.70f, c, 0.006f)
            .Patch(0, 0, 1, 0.06f, c * 0.4f).Patch(0, 0.70f, 1, 1, cuff, 0.85f).Seam(0, 0.745f, 1, 0.745f, cuff, 0.006f);
        // Three straps over the seams, each on its own shadow with a light upper edge; the highest
        // shadow ends at 0.645, below the cuff at 0.70.
        foreach (float v in new[] { 0.335f, 0.47f, 0.61f })
        {
            f.Patch(0, v - 0.018f, 1, v + 0.035f, Vector3.Zero, 0.25f, 0.01f).Patch(0, v, 1, v + 0.03f, c * 0.62f)
                .Patch(0, v + 0.024f, 1, v + 0.03f, c * 1.7f, 0.5f);
            foreach (float u in new[] { 0.15f, 0.40f, 0.65f, 0.90f }) f.Rivet(u, v + 0.014f, Vector3.Lerp(thread, c, 0.2f), 0.011f);
        }
        // The lowest rank leaves here without the band of thread, and its signs are blended with
        // the cuff. Higher ranks get signs without a look at IsAdorned.
        if (look == 0) return look.IsAdorned ? f.Ornaments(look, 4, 0.84f, 0.05f, Vector3.Lerp(cuff, thread, 0.6f), 0.8f).Map : f.Map;
        f.Patch(0, 0.955f, 1, 1, thread).Ornaments(look, 4, 0.83f, 0.05f, thread, 0.9f);
        // At 0.54 the row fits between the upper two straps, whose shadows leave 0.505 to 0.592
        // free.
        if (look > 1) f.Ornaments(look, 4, 0.54f, 0.032f, thread, 0.8f);
        return f.Map;
    }

    /// <summary>Woollen or silken cloth that hangs: folds, a border below, scrolls over it when it is rich.</summary>
    public static SKBitmap Hanging(Vector3 c, Vector3 trim, Vector3 thread, Rank look, int wide = 1024, int high = 512, float border = 0.1f,
        int folds = 30, bool blossoms = false)
    {
        using var f = new Fabric(wide, high);
        f.In(0, 0, 1, 1).Ground(c * 1.05f, c * 0.72f, 0.08f);
        // Before weave and folds, so that both run over the blossoms.
        if (blossoms && look > 0) f.Blossoms(40, 20, c * 1.35f, 0.25f, 0.010f);
        f.Weave(c, 0.08f).Folds(folds, 0, 1, c, 0.42f, 0.016f);
        if (look == 0)
        {
            // With border 0.1 the trim ends at 0.06 and the dark line at 0.068, clear of signs
            // centred at 0.115.
            f.Patch(0, 0, 1, border * 0.6f, trim).Patch(0, border * 0.6f, 1, border * 0.68f, c * 0.4f);
            return look.IsAdorned ? f.Ornaments(look, 16, border * 1.15f, border * 0.3f, Vector3.Lerp(trim, thread, 0.5f), 0.85f).Map : f.Map;
        }
        f.Border(0.012f, border, trim, thread, 46);
        // The second row is higher, fainter and moved by half a step, so its signs stand over the
        // gaps of the first.
        if (look > 1) f.Ornaments(look, 11, border + 0.07f, 0.05f, thread, 0.9f).Ornaments(look, 11, border + 0.22f, 0.036f, thread, 0.35f, 0.5f);
        return f.Map;
    }
}
