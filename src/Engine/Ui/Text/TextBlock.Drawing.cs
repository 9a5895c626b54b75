/*
 * Paints a text as one box per letter, with its picture from the shared glyph atlas. Paint
 * arranges the lines, chooses the size in which letters are drawn and gathers in a Pen what all
 * copies share; PaintEffects then lays shadows and outlines from the deepest up, and PaintLetters
 * puts the text itself on top. Text that is upright and at rest is fitted to pixels, while other
 * text may stretch letters drawn for a near size. CollectLetters names the letters needed without
 * painting them.
 */
namespace Engine;

// Letters as boxes, each drawn for the very size at which it appears.
public sealed partial class TextBlock
{
    /// <summary>Above this size in pixels letters begin on whole ones.</summary>
    const float LargeLetters = 40;

    /// <summary>The size of the letters as they were last drawn at rest, in quarter pixels.</summary>
    int _pixelSize = 1;

    /// <summary>What is the same for all copies of the text.</summary>
    ref struct Pen
    {
        public UiRect Rect;
        /// <summary>
        /// Origin is where the node's zero point lies in pixels; it stays zero for a turned text,
        /// whose place the painter gets through TurnWith.
        /// </summary>
        public Vector2 Origin, Scale;
        /// <summary>Font size in units; how much the drawn letters are stretched.</summary>
        public float Size, Stretch;
        public bool IsFitted;
    }

    internal override void Paint(UiPainter painter, in UiPlace place)
    {
        if (_text.Length == 0) return;
        var color = ShownColor(place);
        var rect = place.LocalRect;
        // Arrange must come first, for it fills _lines and _lineCount, which Extent and the
        // painting read.
        float size = Arrange(rect.Size);
        var extent = Extent(rect, size);
        if (color.A <= 0 || size <= 0 || painter.IsCutOff(place, extent)) return;

        bool rests = painter.Rests(this, place.Scale);
        float pixels = size * place.Scale.Y;
        // Until the text rests, the old drawn size is kept and stretched while the ratio stays
        // between 0.7 and 1.5, so that not every frame asks the atlas for new letters. Size 14 at
        // scale 1.5 is 21 pixels, thus 84 quarters; growing to 24 pixels then stretches by 96 / 84
        // = 1.14.
        if (rests || pixels * 4 / _pixelSize is not (> 0.7f and < 1.5f)) _pixelSize = Math.Max(4, (int)UiPainter.Round(pixels * 4));
        var pen = new Pen { Rect = rect, Size = size, Scale = place.Scale, Stretch = pixels * 4 / _pixelSize };
        pen.IsFitted = place.IsUpright && rests;
        // Drops what the rounding to quarters left over, so that letters at rest are not resampled
        // by a tiny factor.
        if (pen.IsFitted) pen.Stretch = 1;
        if (place.IsUpright)
        {
            painter.StandUpright();
            pen.Origin = new(place.ToPixels.M31, place.ToPixels.M32);
        }
        else painter.TurnWith(place);

        if (Rect.FirstEffect is { } effect) PaintEffects(effect, painter, pen, color.A, 0);
        PaintLetters(painter, pen, color, Vector2.Zero, 0, hasColors: true);
    }

    /// <summary>Deeper copies first. A shadow behind a contour has its width.</summary>
    void PaintEffects(UiEffect effect, UiPainter painter, in Pen pen, float alpha, int contour)
    {
        var distance = effect.Distance * pen.Scale;
        bool isOutline = effect is Outline;
        int width = contour;
        // Outlines add up on the way down: behind an outline of 1 pixel, which is 4 quarters, a
        // shadow has contour 4 as well. An effect that does not run adds nothing, yet those behind
        // it are still painted.
        if (isOutline && effect.IsRunning) width += ContourOf(distance);
        if (effect.Next is { } deeper) PaintEffects(deeper, painter, pen, alpha, width);
        if (!effect.IsRunning) return;
        var color = effect.Color.WithAlpha(effect.Color.A * alpha);
        PaintLetters(painter, pen, color, isOutline ? Vector2.Zero : distance, Math.Min(width, GlyphAtlas.ThickestContour), hasColors: false);
    }

    /// <summary>
    /// In quarter pixels, from the longer side, and at least half a pixel: (1, -1.5) gives 6, (0.3,
    /// 0) gives 2.
    /// </summary>
    static int ContourOf(Vector2 distance) => Math.Max(2, (int)UiPainter.Round(Math.Max(MathF.Abs(distance.X), MathF.Abs(distance.Y)) * 4));

    /// <summary>All that this text will need when it is shown in its node's present scale.</summary>
    internal void CollectLetters(HashSet<LettersAhead.Letter> letters)
    {
        if (_text.Length == 0) return;
        var toScreen = Rect.ToScreenMatrix;
        var scale = new Vector2(toScreen.M11, toScreen.M22);
        int size = Math.Max(4, (int)UiPainter.Round(LargestSize * scale.Y * 4)), contour = 0;
        Collect(0);
        for (var effect = Rect.FirstEffect; effect is not null; effect = effect.Next)
        {
            if (effect is Outline) contour += ContourOf(effect.Distance * scale);
            Collect(contour);
        }

        void Collect(int contour)
        {
            foreach (ref readonly var glyph in Shaped.Glyphs.AsSpan())
                if ((glyph.Marks & (GlyphMarks.Space | GlyphMarks.NewLine)) == 0)
                    letters.Add(new(glyph.Face, glyph.Glyph, glyph.Marks & (GlyphMarks.Bold | GlyphMarks.Italic), size, contour));
        }
    }

    void PaintLetters(UiPainter painter, in Pen pen, in Color color, Vector2 offset, int contour, bool hasColors)
    {
        var atlas = GlyphAtlas.Current;
        var shaped = Shaped;
        var glyphs = shaped.Glyphs;
        float top = TopOf(pen.Rect, pen.Size), unitX = pen.Size * pen.Scale.X, unitY = pen.Size * pen.Scale.Y;
        bool isSmall = unitY < LargeLetters;
        int page = -1, colorNumber = 0;
        for (int row = 0; row < _lineCount; row++)
        {
            ref readonly var line = ref _lines[row];
            float x = pen.Origin.X + offset.X + LeftOf(line, pen.Rect, pen.Size) * pen.Scale.X;
            float baseline = pen.Origin.Y + (top - shaped.Face.Ascent * pen.Size - row * LineStep(pen.Size)) * pen.Scale.Y;
            // Rounded before the offset is added, so that a shadow keeps its exact distance in
            // height.
            if (pen.IsFitted) baseline = UiPainter.Round(baseline);
            baseline += offset.Y;
            for (int i = line.First; i < line.End; i++)
            {
                ref readonly var glyph = ref glyphs[i];
                float at = x + glyph.X * unitX;
                x += glyph.Advance * unitX;
                if ((glyph.Marks & (GlyphMarks.Space | GlyphMarks.NewLine)) != 0) continue;
                int shift = 0;
                if (pen.IsFitted)
                {
                    // Splits the place into a whole pixel and a shift in steps: if Steps were 4,
                    // 10.3 would become 41, thus pixel 10 and shift 1. Large letters get shift 0,
                    // so the atlas needs fewer versions of them.
                    float steps = isSmall ? UiPainter.Round(at * GlyphAtlas.Steps) : UiPainter.Round(at) * GlyphAtlas.Steps;
                    at = MathF.Floor(steps / GlyphAtlas.Steps);
                    shift = (int)(steps - at * GlyphAtlas.Steps);
                }
                ref readonly var letter = ref atlas.Get(glyph.Face, glyph.Glyph, glyph.Marks, _pixelSize, shift, contour);
                if (letter.Width == 0) continue;
                // Begin is called again only when page or colour changes; page starts at -1, so
                // the first visible letter calls it. Copies for effects ignore the colours of
                // tags.
                if (letter.Page != page || (hasColors && glyph.Color != colorNumber))
                {
                    (page, colorNumber) = (letter.Page, glyph.Color);
                    var ink = color;
                    if (hasColors && colorNumber > 0)
                    {
                        // Colour numbers count from 1, as 0 means the text's own colour. The alpha
                        // is multiplied in so that coloured words fade with the rest.
                        ink = shaped.Colors[colorNumber - 1] * Tint;
                        ink.A *= color.A;
                    }
                    if (!painter.Begin(atlas.Page(page), Material, ink)) return;
                }
                float up = pen.IsFitted ? UiPainter.Round(glyph.Y * unitY) : glyph.Y * unitY;
                var min = new Vector2(at + letter.Left * pen.Stretch, baseline + up + letter.Bottom * pen.Stretch);
                painter.Box(new(min, min + new Vector2(letter.Width, letter.Height) * pen.Stretch),
                    new(new(letter.U0, letter.V0), new(letter.U1, letter.V1)));
            }
        }
        if (atlas.IsBehind) painter.LackLetters();
    }

    /// <summary>All that the lines can cover, accents and effects included.</summary>
    UiRect Extent(in UiRect rect, float size)
    {
        float left = rect.Max.X, right = rect.Min.X, top = TopOf(rect, size);
        for (int i = 0; i < _lineCount; i++)
        {
            float from = LeftOf(_lines[i], rect, size);
            left = Math.Min(left, from);
            right = Math.Max(right, from + _lines[i].Width * size);
        }
        var margin = new Vector2(size);
        return new(new Vector2(left, top - HeightOf(_lineCount, size)) - margin, new Vector2(right, top) + margin);
    }
}
