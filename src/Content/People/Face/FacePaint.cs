/*
 * Builds the skin picture of a head as one bitmap, placing each tone and stroke through
 * FacePoints.Uv, so that paint and mesh meet at the same model coordinates. Paint lays down the
 * skin colour and then runs the helpers from broad blurred tones to fine hairs, all on one canvas,
 * where later layers cover or tint earlier ones. The helpers share no fields that change: each
 * takes the canvas, the face and the size, and works out the same scale for itself. Most features
 * are drawn for one half of the face and mirrored by the sign of x.
 */
namespace Humans;

/// <summary>Paints skin, lips, brows and shade of the lids exactly where the control points of the face lie.</summary>
public static class FacePaint
{
    /// <summary>
    /// The caller owns the returned bitmap; only the canvas is disposed here. Positions are model
    /// coordinates, with x = 0 in the middle of the face, y upwards and the front at negative z.
    /// </summary>
    public static SKBitmap Paint(FaceShape f, int size = 1024)
    {
        var face = new FacePoints(f);
        var map = new SKBitmap(size, size);
        using var c = new SKCanvas(map);
        c.Clear(Brush.Colour(f.Skin));
        // At 1024 pixels a unit is about 283 pixels. Radii, stroke widths and blurs are multiples
        // of it, so they scale with the size. The helpers repeat the divisor 3.62, and a change
        // has to reach them all.
        float unit = size / 3.62f;   // one model unit in pixels at the front
        // Uv yields fractions of the picture, so spots multiply by size here. Brush.Path is given
        // the bare fractions together with size instead; scaling before that call would scale
        // twice.
        Vector2 At(float x, float y, float z = -0.85f) => FacePoints.Uv(new(x, y, z)) * size;
        // The shade keeps more of the skin's red than of its green and blue, so it turns warmer
        // and not grey. Deriving it from the skin lets it suit any complexion.
        Vector3 warm = new(0.90f, 0.42f, 0.34f), dark = f.Skin * new Vector3(0.62f, 0.45f, 0.40f),
            light = Vector3.Lerp(f.Skin, new(1, 0.93f, 0.84f), 0.5f);
        void Both(Action<float> draw)
        {
            draw(1);
            draw(-1);
        }
        // Radii are in model units and become pixels here, while alpha sets how much of the layers
        // below stays visible.
        void Spot(float x, float y, float z, float rx, float ry, Vector3 colour, float alpha) =>
            c.Spot(At(x, y, z), rx * unit, ry * unit, Brush.Colour(colour, alpha));

        // Large soft tones: warm cheeks and nose, light forehead and chin, shade under jaw and brow.
        Both(s =>
        {
            Spot(s * 0.48f, 16.93f, -0.76f, 0.32f, 0.24f, warm, 0.30f * f.Blush);
            Spot(s * 0.32f, 17.36f, -0.9f, 0.3f, 0.10f, dark, 0.30f);
            Spot(s * 0.60f, 16.62f, -0.4f, 0.2f, 0.3f, dark, 0.20f);
            // Seen against the light a face is flat: its own shade keeps the bridge of the nose and the cheekbones
            Spot(s * 0.115f * f.Nose, 17.08f, -0.95f, 0.04f, 0.17f, dark, 0.42f);
            Spot(s * 0.50f, 16.70f, -0.70f, 0.14f, 0.12f, dark, 0.10f);
            Spot(s * 0.50f, 17.06f, -0.78f, 0.13f, 0.05f, light, 0.30f);
        });
        Spot(0, 16.89f, -1.1f, 0.16f, 0.12f, warm, 0.22f);
        Spot(0, 17.75f, -0.95f, 0.5f, 0.25f, light, 0.35f);
        Spot(0, 17.08f, -1.05f, 0.05f, 0.22f, light, 0.5f);
        Spot(0, 16.2f, -0.92f, 0.2f, 0.12f, light, 0.25f);
        Spot(0, 16.41f, -0.9f, 0.16f, 0.05f, dark, 0.32f);
        // Beard works in steps: above 0 it tints the skin, above 0.6 it also gets single strokes
        // further down, and above 1 the tint grows dense. BeardReach, in degrees from the front,
        // widens the tint: 42 gives a radius of 0.525, 84 gives 0.75.
        if (f.Beard > 0)
        {
            Spot(0, 16.3f, -0.9f, 0.3f + 0.45f * f.BeardReach / 84, 0.33f, Vector3.Lerp(f.Skin * 0.62f, f.Hair, 0.35f), 0.34f * f.Beard);
            Spot(0, 16.73f, -0.95f, 0.26f, 0.08f, f.Hair, 0.16f * f.Beard);
            if (f.Beard > 1)   // no skin gleams between the hairs
            {
                Spot(0, 16.22f, -0.9f, 0.2f + 0.4f * f.BeardReach / 84, 0.24f, f.Hair, 0.55f);
                Spot(0, 16.735f, -0.95f, 0.28f, 0.06f, f.Hair, 0.45f);
                Both(s => Spot(s * 0.285f, 16.54f, -0.85f, 0.065f, 0.17f, f.Hair, 0.5f));
            }
        }

        // The shadow under the jaw, from ear to chin.
        using (var jaw = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeWidth = 0.15f * unit,
            Color = Brush.Colour(dark, 0.42f), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.055f * unit)
        })
        using (var line = Brush.Path([
            .. face.Jaw[..6].Reverse().Select(p => FacePoints.Uv(p with { X = -p.X, Y = p.Y - 0.10f })),
                .. face.Jaw[1..6].Select(p => FacePoints.Uv(p with { Y = p.Y - 0.10f }))
        ], false, size))
            c.DrawPath(line, jaw);

        Collarbones(c, f, size);

        // Nostrils and the shade beside the nose.
        Both(s =>
        {
            Spot(s * 0.05f * f.Nose, 16.805f, -1.0f, 0.036f, 0.022f, dark * 0.45f, 0.85f);
            Spot(s * 0.135f * f.Nose, 16.84f, -0.95f, 0.03f, 0.07f, dark, 0.5f);
        });

        // The order from here on matters: lips are laid over beard strokes that stray onto the
        // mouth, and the eyes over the wrinkles around them.
        if (f.Age > 0.3f) Wrinkles(c, f, size);
        if (f.Beard > 0.6f) Beard(c, f, size);
        Scalp(c, f, size);
        Lips(c, f, face, size);
        Both(s => Eye(c, f, face, size, s));
        Both(s => BrowHairs(c, f, size, s));
        return map;
    }

    /// <summary>The pit of the throat, and from it a lit bone above a soft shade to each shoulder.</summary>
    static void Collarbones(SKCanvas c, FaceShape f, int size)
    {
        float unit = size / 3.62f;
        using var p = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };
        Vector3 dark = f.Skin * new Vector3(0.66f, 0.50f, 0.44f), light = Vector3.Lerp(f.Skin, new(1, 0.94f, 0.86f), 0.5f);
        // One collarbone from the throat outwards, mirrored by side below. The dark pass runs
        // first and 0.055 lower, so the light pass covers its upper edge and the bone seems to
        // stand out.
        Vector3[] bone = [new(0.12f, 14.92f, -0.5f), new(0.32f, 14.95f, -0.5f), new(0.62f, 15.01f, -0.46f), new(0.95f, 15.03f, -0.30f)];
        foreach (var (colour, down, wide, alpha) in new[] { (dark, 0.055f, 0.09f, 0.30f), (light, 0, 0.07f, 0.32f) })
            foreach (float side in new[] { 1f, -1 })
            {
                p.StrokeWidth = wide * unit;
                p.Color = Brush.Colour(colour, alpha);
                p.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, wide * 0.5f * unit);
                using var path = Brush.Path(bone.Select(q => FacePoints.Uv(new(q.X * side, q.Y - down, q.Z))).ToArray(), false, size);
                c.DrawPath(path, p);
            }
        c.Spot(FacePoints.Uv(new(0, 14.95f, -0.5f)) * size, 0.08f * unit, 0.07f * unit, Brush.Colour(dark, 0.4f));
    }

    /// <summary>Lines of a long life: brow, corners of the eyes, bags, and from the nose down beside the mouth.</summary>
    static void Wrinkles(SKCanvas c, FaceShape f, int size)
    {
        // Age fades the lines in from the same 0.3 at which Paint starts calling this method, so
        // wrinkles don't appear at a jump. Keep both thresholds equal.
        float unit = size / 3.62f, a = Soft.Step(0.3f, 1, f.Age);
        using var p = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };
        Vector3 dark = f.Skin * new Vector3(0.55f, 0.38f, 0.33f), light = Vector3.Lerp(f.Skin, Vector3.One, 0.35f);
        // Each line is drawn on both sides, first dark and then light, 0.03 higher and at 60 per
        // cent, which makes a fold with a lit rim. An alpha of 0.5 at full age gives 0.5 dark and
        // 0.3 light.
        void Draw(float width, float alpha, params Vector3[] line)
        {
            foreach (float s in new[] { 1f, -1 }) foreach (var (colour, off, k) in new[] { (dark, 0f, 1f), (light, 0.03f, 0.6f) })
            {
                p.StrokeWidth = width * unit;
                p.Color = Brush.Colour(colour, alpha * a * k);
                p.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, width * 0.35f * unit);
                using var path = Brush.Path(line.Select(q => FacePoints.Uv(new(q.X * s, q.Y + off, q.Z))).ToArray(), false, size);
                c.DrawPath(path, p);
            }
        }
        // These start at x = 0, so the mirrored halves join into one line across the forehead.
        foreach (float y in new[] { 17.66f, 17.76f, 17.86f })
            Draw(0.026f, 0.32f, new(0, y, -0.95f), new(0.2f, y + 0.015f, -0.92f), new(0.42f, y - 0.02f, -0.84f));
        Draw(0.05f, 0.5f, new(0.17f, 16.88f, -0.9f), new(0.29f, 16.74f, -0.84f), new(0.34f, 16.56f, -0.8f), new(0.33f, 16.44f, -0.78f));
        Draw(0.035f, 0.4f, new(0.17f, 17.05f, -0.88f), new(0.30f, 16.99f, -0.86f), new(0.45f, 17.03f, -0.8f));
        // The lines fan out because the start moves by half of d and the end by all of it: starts
        // at 17.15, 17.20 and 17.245 end at 17.10, 17.20 and 17.29.
        foreach (float d in new[] { -0.10f, 0f, 0.09f }) Draw(0.02f, 0.36f, new(0.54f, 17.20f + d * 0.5f, -0.70f), new(0.64f, 17.20f + d, -0.58f));
        Draw(0.026f, 0.35f, new(0.05f, 17.42f, -0.96f), new(0.045f, 17.52f, -0.96f));
    }

    /// <summary>
    /// X is the angle in degrees from the middle of the face to the back of the head, Y the height
    /// there. Angles must rise strictly and the last must exceed 170, because Scalp searches for
    /// the enclosing pair and divides by their difference.
    /// </summary>
    static readonly Vector2[] Hairline =
    [
        new(0, 17.90f), new(10, 17.93f), new(22, 17.92f), new(33, 17.82f), new(43, 17.62f), new(54, 17.50f), new(65, 17.28f), new(72, 17.0f),
        new(79, 17.02f), new(90, 17.35f), new(106, 17.1f), new(124, 16.62f), new(150, 16.45f), new(180, 16.42f)
    ];

    /// <summary>
    /// Roots of the hair: a soft dark field above the hairline with fine strokes over its edge, so that no skin shows through the strands.
    /// </summary>
    static void Scalp(SKCanvas c, FaceShape f, int size)
    {
        float unit = size / 3.62f;
        // The fixed seed gives the same face the same hairs on each run. An extra draw from it
        // anywhere in the loop shifts all the hairs after it.
        var random = new Random(9);
        using var p = new SKPaint
        {
            IsAntialias = true, Color = Brush.Colour(f.Hair * 0.75f), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, unit * 0.045f)
        };
        Vector2 At(float degrees, float y)
        {
            // A point on a circle of radius 1 about the head's axis at z = 0.1: 0 degrees lies in
            // front at z = -0.9, 90 degrees at the side at x = 1.
            float a = degrees * MathF.PI / 180;
            return FacePoints.Uv(new(MathF.Sin(a), y, 0.1f - MathF.Cos(a))) * size;
        }
        var field = new SKPathBuilder();
        // Height on the head grows with y in the picture, so the far corners lie beyond the crown.
        // The margin of 50 pixels keeps the blurred outer edge, about 13 pixels of sigma at size
        // 1024, off the picture.
        field.MoveTo(-50, size + 50);
        foreach (var h in Hairline.Reverse())
        {
            // At 180 degrees both sides would fall on the same point at the back; stopping at
            // 179.9 keeps each end on its own side.
            var q = At(-MathF.Min(h.X, 179.9f), h.Y + 0.06f);
            field.LineTo(q.X, q.Y);
        }
        foreach (var h in Hairline)
        {
            var q = At(MathF.Min(h.X, 179.9f), h.Y + 0.06f);
            field.LineTo(q.X, q.Y);
        }
        field.LineTo(size + 50, size + 50);
        field.Close();
        using (var path = field.Detach()) c.DrawPath(path, p);
        // The same paint changes from a blurred fill to sharp strokes for the single hairs.
        p.MaskFilter = null;
        p.Style = SKPaintStyle.Stroke;
        p.StrokeCap = SKStrokeCap.Round;
        for (int i = 0; i < 2600; i++)
        {
            float a = random.NextSingle() * 170;
            // Finds the pair of hairline points around the angle and interpolates between them.
            // For 27.5 degrees k stops at 2, between 22 and 33, and the height is 17.87 before the
            // random lift of 0.02 to 0.12.
            int k = 0;
            while (a > Hairline[k + 1].X) k++;
            float y = Hairline[k].Y + (Hairline[k + 1].Y - Hairline[k].Y) * (a - Hairline[k].X) / (Hairline[k + 1].X - Hairline[k].X) + 0.02f
                + random.NextSingle() * 0.10f, side = random.Next(2) * 2 - 1;
            Vector2 from = At(side * a, y), to = At(side * (a + 3.5f), y + 0.11f);
            p.StrokeWidth = unit * 0.006f;
            p.Color = Brush.Colour(f.Hair * (0.7f + 0.7f * random.NextSingle()), 0.22f);
            c.DrawLine(from.X, from.Y, to.X, to.Y, p);
        }
    }

    /// <summary>From under the nose round the corner of the mouth into the beard of the chin.</summary>
    static readonly Vector3[] Moustache =
        [new(0, 16.735f, 0), new(0.10f, 16.730f, 0), new(0.19f, 16.695f, 0), new(0.265f, 16.625f, 0), new(0.295f, 16.53f, 0), new(0.285f, 16.41f, 0)];

    /// <summary>A short trimmed beard, or the shadow of one that was shaved yesterday: fine strokes round jaw and mouth.</summary>
    static void Beard(SKCanvas c, FaceShape f, int size)
    {
        float unit = size / 3.62f;
        var random = new Random(21);
        var lip = Curve.Sample(Moustache, 40).Select(p => new Vector2(p.X * f.MouthWidth, p.Y)).ToArray();
        using var p = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };
        var hairs = new List<(Vector2 From, Vector2 To)>();
        // Each round picks a random spot and keeps it with the probability soft, so density fades
        // at the borders instead of ending in a line. The number of hairs is therefore well below
        // the number of rounds.
        for (int i = 0; i < 15000; i++)
        {
            float a = (random.NextSingle() * 2 - 1) * 84, side = MathF.Abs(a), x = MathF.Sin(a * MathF.PI / 180) * 0.95f,
                y = 15.9f + random.NextSingle() * 1.2f;
            // Upper border of the beard by angle: 16.44 under the mouth, 16.50 from 15 to 22
            // degrees, then climbing to about 17.06 at 84 degrees.
            float top = side < 15 ? 16.44f : side < 22 ? 16.50f
                : 16.44f + 0.62f * MathF.Pow((side - 22) / 62, 2.2f) + 0.07f * Curve.Bell((side - 24) / 8);
            // The three factors fade the beard at its top, at its bottom and towards the ear; one
            // of them at zero leaves the spot bare. With a BeardReach of 60 the last fade runs
            // from 55 to 65 degrees.
            float under = 15.88f + 0.40f * MathF.Pow(side / 84, 1.6f),
                soft = Soft.Step(top + 0.05f, top - 0.10f, y) * Soft.Step(under, under + 0.16f, y)
                    * Soft.Step(f.BeardReach + 5, f.BeardReach - 5, side);
            var down = new Vector2(x * 0.9f, -1);
            var here = new Vector2(MathF.Abs(x), y);
            // Starts at 1, not 0, because the direction below is taken from the point before the
            // nearest one.
            int near = 1;
            for (int k = 2; k < lip.Length; k++) if (Vector2.DistanceSquared(lip[k], here) < Vector2.DistanceSquared(lip[near], here)) near = k;
            float moustache = Soft.Step(0.055f + 0.04f * near / lip.Length, 0.015f, Vector2.Distance(lip[near], here));
            // Where the moustache is denser it takes over, and the hair follows its curve from
            // nose to chin. The nearest point was sought with the absolute x, so the direction
            // needs the sign of x back.
            if (moustache > soft)
            {
                soft = moustache;
                down = Vector2.Normalize(lip[near] - lip[near - 1] - new Vector2(0, 0.008f));
                down.X *= MathF.Sign(x);
            }
            if (random.NextSingle() > soft) continue;
            var at = FacePoints.Uv(new(x, y, 0.1f - MathF.Cos(a * MathF.PI / 180) * 0.95f)) * size;
            // The offset is added straight in pixels; a negative y there points down the face.
            hairs.Add((at, at + (down * 0.045f + new Vector2(random.NextSingle() * 0.02f - 0.01f, 0)) * unit));
        }
        // Light skin between dark hairs would look like fair hair: they stand on their own shade.
        using (var blur = SKImageFilter.CreateBlur(0.022f * unit, 0.022f * unit))
        using (var shade = new SKPaint { ImageFilter = blur, Color = SKColors.Black.WithAlpha((byte)(f.Beard > 1 ? 190 : 110 * f.Beard)) })
            c.SaveLayer(shade);
        // These wide strokes go into the layer opened above. Its blur and alpha apply once, on
        // Restore, so crossing strokes don't add up to darker spots.
        p.StrokeWidth = 0.025f * unit;
        p.Color = Brush.Colour(Vector3.Lerp(f.Skin * 0.5f, f.Hair, 0.85f));
        foreach (var (from, to) in hairs) c.DrawLine(from.X, from.Y, to.X, to.Y, p);
        c.Restore();
        // The same hairs again, about a quarter as wide and sharp, on top of their shade.
        p.StrokeWidth = 0.0065f * unit;
        foreach (var (from, to) in hairs)
        {
            p.Color = Brush.Colour(f.Hair * (0.5f + random.NextSingle() * 0.5f), f.Beard > 1 ? 0.55f : 0.22f * f.Beard);
            c.DrawLine(from.X, from.Y, to.X, to.Y, p);
        }
    }

    /// <summary>
    /// Returns fractions of the picture for Brush.Path, not pixels; a side of -1 mirrors the
    /// points.
    /// </summary>
    static Vector2[] Line(IEnumerable<Vector3> points, float side = 1) => points.Select(p => FacePoints.Uv(p with { X = p.X * side })).ToArray();

    /// <summary>
    /// Lashes also sets the strength of the lip colour: 0 gives an alpha of 0.35, 1 gives 0.82.
    /// LipEdge must have the corner of the mouth at index 4, with the upper lip after it, as the
    /// slices below count on that.
    /// </summary>
    static void Lips(SKCanvas c, FaceShape f, FacePoints face, int size)
    {
        float unit = size / 3.62f;
        using var p = new SKPaint { IsAntialias = true, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.013f * unit) };
        var edge = Line(face.LipEdge);
        var other = Line(face.LipEdge, -1);
        p.Color = Brush.Colour(f.Lip, 0.35f + 0.47f * f.Lashes);   // a man's lips are skin in another tone
        // The mirrored half runs backwards without its first and last points, which lie on the
        // middle line and are already in the edge.
        using (var path = Brush.Path([.. edge, .. other.Reverse().Skip(1).SkipLast(1)], true, size)) c.DrawPath(path, p);
        // The upper lip lies in shade, the lower one catches light.
        var seam = Line(face.LipSeam);
        Vector2[] closed = [.. Line(face.LipSeam, -1).Reverse(), .. seam.Skip(1)];
        p.Color = Brush.Colour(f.Lip * 0.74f, 0.22f + 0.23f * f.Lashes);
        using (var path = Brush.Path([.. closed, .. edge.Skip(4), .. other.Reverse().Skip(1).Take(4)], true, size)) c.DrawPath(path, p);
        c.Spot(FacePoints.Uv(new(0, 16.535f, -0.98f)) * size, 0.12f * unit, 0.022f * unit,
            Brush.Colour(Vector3.Lerp(f.Lip, Vector3.One, 0.5f), 0.55f * f.Lashes));
        p.Style = SKPaintStyle.Stroke;
        p.StrokeCap = SKStrokeCap.Round;
        p.StrokeWidth = 0.011f * unit;
        p.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.005f * unit);
        p.Color = Brush.Colour(f.Lip * 0.36f, 0.8f);
        var corner = Line([face.LipEdge[4]]);
        var left = Line([face.LipEdge[4]], -1);
        // An open line from corner to corner along the seam, drawn last so that the parting of the
        // lips stays dark over both colours.
        using (var path = Brush.Path([left[0], .. closed, corner[0]], false, size)) c.DrawPath(path, p);
    }

    static void Eye(SKCanvas c, FaceShape f, FacePoints face, int size, float side)
    {
        float unit = size / 3.62f;
        using var p = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };
        var rim = Line(face.LidRim, side);
        var fold = Line(face.LidFold, side);
        // The eyeball comes first, so that the lid strokes cover its clipped edge.
        Eyeball(c, f, face, rim, size, side);
        Vector3 dark = f.Hair * 0.35f, crease = f.Skin * new Vector3(0.55f, 0.36f, 0.32f);
        void Stroke(Vector2[] line, float width, Vector3 colour, float alpha, float blur)
        {
            p.StrokeWidth = width * unit;
            p.Color = Brush.Colour(colour, alpha);
            p.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur * unit);
            using var path = Brush.Path(line, false, size);
            c.DrawPath(path, p);
        }
        Stroke(fold[1..6], 0.05f, crease, 0.4f * (0.5f + f.Lashes * 0.5f), 0.02f);   // soft shadow on the lid
        Stroke([.. fold[1..5].Zip(rim[1..5], (a, b) => a * 0.72f + b * 0.28f)], 0.012f, crease * 0.7f, 0.8f, 0.004f);   // lid crease
        // Points 0 to 5 of the rim carry the lashes, and 5 to 9 the fainter lower lid. Lashes from
        // 0 to 1 widen this line from 0.012 to 0.029 and raise its alpha from 0.35 to 0.95.
        Stroke(rim[0..6], 0.012f + 0.017f * f.Lashes, dark, 0.35f + 0.60f * f.Lashes, 0.004f);   // lash line
        Stroke([rim[5], rim[6], rim[7], rim[8], rim[9]], 0.016f, Vector3.Lerp(crease, dark, 0.3f), 0.55f, 0.006f);
        // A line without length, whose round caps leave a reddish dot in the corner of the eye.
        Stroke([rim[0], rim[0]], 0.03f, new(0.75f, 0.42f, 0.38f), 0.8f, 0.006f);
    }

    /// <summary>The eyeball's picture inside the lids. Both eyes carry their light on the same side.</summary>
    static void Eyeball(SKCanvas c, FaceShape f, FacePoints face, Vector2[] rim, int size, float side)
    {
        // The foremost point of the eyeball: its centre, mirrored by side and moved forward by the
        // radius.
        var at = face.EyeCentre with { X = face.EyeCentre.X * side, Z = face.EyeCentre.Z - FacePoints.EyeRadius };
        var middle = FacePoints.Uv(at) * size;
        // Measures how many pixels one unit across takes at this spot: the two samples are 0.2
        // apart, hence the factor 5. The x offsets aren't mirrored, so the scale keeps its sign
        // and neither eye's picture is flipped sideways.
        float wide = (FacePoints.Uv(at + new Vector3(0.1f, 0, 0)).X - FacePoints.Uv(at - new Vector3(0.1f, 0, 0)).X) * 5 * size, tall = size / 3.62f;
        var centre = rim.Aggregate(Vector2.Zero, (s, p) => s + p) / rim.Length;
        // The lid outline, widened by 12 per cent about its centre, so that no bare skin shows
        // between the eyeball and the lash line.
        using var path = Brush.Path(rim.Select(p => centre + (p - centre) * 1.12f).ToArray(), true, size);
        c.Save();
        c.ClipPath(path, antialias: true);
        // Read from the last step back: the point (0.5, 0.5) of the eye's picture goes to the
        // origin, is scaled to half a unit and turned upright, then moved to the eye. Restore must
        // follow, or the lids and brows would be clipped and displaced.
        c.Translate(middle.X, middle.Y);
        c.Scale(wide / 2, -tall / 2);
        c.Translate(-0.5f, -0.5f);
        Eyes.Paint(c, f);
        c.Restore();
    }

    static void BrowHairs(SKCanvas c, FaceShape f, int size, float side)
    {
        float unit = size / 3.62f;
        using var p = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };
        // Seeded anew for each side, and mirrored only when drawn, so both brows have the same
        // hairs.
        var random = new Random(3);
        Vector3[] arch =
        [
            new(0.125f, 17.435f - f.BrowDrop, -0.95f), new(0.24f, 17.485f - f.BrowDrop * 1.2f, -0.93f),
            new(0.38f, 17.515f - f.BrowDrop * 1.3f, -0.89f), new(0.50f, 17.50f - f.BrowDrop * 1.3f, -0.82f),
            new(0.60f, 17.44f - f.BrowDrop * 1.1f, -0.70f)
        ];
        // A soft ground, then single hairs.
        p.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.014f * unit);
        p.StrokeWidth = 0.040f * unit * f.BrowWidth;
        p.Color = Brush.Colour(f.Hair, 0.38f);
        // The soft ground stops at the fourth point; the thin outer end is made of hairs alone.
        using (var ground = Brush.Path(arch[..4].Select(q => FacePoints.Uv(q with { X = q.X * side })).ToArray(), false, size)) c.DrawPath(ground, p);
        p.MaskFilter = null;
        for (int i = 0; i < 260; i++)
        {
            // Few at the thin end, where they would close to a black line
            float t = i / 259f * (0.5f + 0.5f * i / 259f),
                wide = 0.032f * f.BrowWidth * (0.6f + 0.7f * MathF.Sin(MathF.PI * MathF.Min(t * 1.3f + 0.12f, 1))) * (1.05f - t * 0.75f);
            Vector3 at = Curve.At(arch, t),
                along = Vector3.Normalize(Curve.At(arch, MathF.Min(t + 0.05f, 1)) - Curve.At(arch, MathF.Max(t - 0.05f, 0)));
            // Roots lie from one full width below the arch to 0.6 of it above, as the hairs at the
            // inner end grow upwards.
            var start = at + new Vector3(0, wide * (random.NextSingle() * 1.6f - 1), 0);
            // The upward lean shrinks from 0.7 at the inner end to zero at t of about 0.77, then
            // turns slightly down.
            var end = start + (along + new Vector3(0, 0.7f * (1 - t * 1.3f), 0)) * 0.042f;
            p.StrokeWidth = 0.006f * unit;
            p.Color = Brush.Colour(f.Hair * (0.7f + random.NextSingle() * 0.5f), (0.30f + 0.25f * MathF.Min(t * 4, 1)) * Soft.Step(1.1f, 0.6f, t));
            Vector2 a = FacePoints.Uv(start with { X = start.X * side }) * size, b = FacePoints.Uv(end with { X = end.X * side }) * size;
            c.DrawLine(a.X, a.Y, b.X, b.Y, p);
        }
    }
}
