/*
 * Lays pictures out in grids on plain sheets and saves them as PNG files for checking by eye.
 * Contact flows pictures of differing size into rows and breaks them over numbered pages, while
 * Icons, Small and Near use fixed cells on one sheet whose height follows from the number of
 * pictures. The methods share no state; each makes its own bitmap and canvas and disposes of them.
 */
namespace Artwork;

/// <summary>Contact sheets: every look once with its first name.</summary>
static class Sheets
{
    /// <summary>At their real pixels, as many pages as needed; "+3" = three more names share the look.</summary>
    public static void Contact(string file, IEnumerable<Picture> wanted, int width = 1900, int height = 1240, int tallest = 330)
    {
        const int gap = 12, caption = 15;
        float x = gap, y = gap, high = 0;
        int page = 0;
        SKBitmap? sheet = null;
        SKCanvas? c = null;
        // stable: looks of like height keep the order of the table
        foreach (var group in wanted.GroupBy(p => p.Look).OrderBy(g => (int)(g.First().Bitmap.Height / 24)))
        {
            var p = group.First().Bitmap;
            // Pictures are shrunk to fit but not enlarged: 1800 x 400 gets the smaller of 330 /
            // 400 and 900 / 1800, so 0.5, and becomes 900 x 200. The cell is at least 96 wide to
            // leave a narrow picture room for its caption.
            float k = MathF.Min(1, MathF.Min((float)tallest / p.Height, 900f / p.Width)), w = p.Width * k, h = p.Height * k, cell = MathF.Max(w, 96);
            if (x + cell > width - gap)
            {
                x = gap;
                y += high + caption + gap;
                high = 0;
            }
            // Tested for each picture and not just at the start of a row, because a taller one may
            // follow in the same row; the page then breaks in mid-row.
            if (y + h + caption > height)
            {
                Flush();
                x = y = gap;
                high = 0;
            }
            // A page is made only when a picture needs it, so an empty list writes no file and a
            // page break leaves no blank sheet behind.
            if (sheet == null)
            {
                sheet = new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
                c = new(sheet);
                c.Clear(new SKColor(0x4c, 0x56, 0x54));
            }
            using var image = SKImage.FromBitmap(p);
            c!.DrawImage(image, new SKRect(x, y, x + w, y + h), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            string name = Path.GetFileName(group.First().Name), label = group.Count() > 1 ? $"{name} +{group.Count() - 1}" : name;
            // Reckons 5.4 pixels to a letter. A cell of 96 holds 17, so a longer label keeps 16
            // letters and the ellipsis.
            int fits = (int)(cell / 5.4f);
            Text.Draw(c, label.Length > fits ? label[..(fits - 1)] + "…" : label, x, y + h + 12, 10, 0xe8ece0, 0, false, 0);
            x += cell + gap;
            high = MathF.Max(high, h);
        }
        // The last page has not been saved by a page break yet.
        Flush();

        void Flush()
        {
            if (sheet == null) return;
            Pixels.Save(sheet, $"{file}-{++page}.png");
            c!.Dispose();
            sheet.Dispose();
            // The null tells the loop to start a new page and makes a second Flush in a row do
            // nothing.
            sheet = null;
        }
    }

    /// <summary>Icons as the game shows them, below each the same at 24 px.</summary>
    public static void Icons(string file, IReadOnlyList<Picture> icons, int columns = 16)
    {
        const int step = 72, tall = 116;
        // Adding columns - 1 rounds the row count up: 17 icons in 16 columns give 32 / 16 = 2
        // rows.
        using var sheet =
            new SKBitmap(columns * step + 8, (icons.Count + columns - 1) / columns * tall + 8, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var c = new SKCanvas(sheet);
        c.Clear(new SKColor(0x22, 0x28, 0x30));
        for (int i = 0; i < icons.Count; i++)
        {
            float x = 8 + i % columns * step, y = 8 + i / columns * tall;
            var picture = icons[i].Bitmap;
            // Centres icons narrower than 64 pixels in the cell; wider ones start at its left
            // side.
            c.Lay(picture, x + (64 - Math.Min(64, picture.Width)) / 2f, y);
            using (var small = Pixels.Shrink(picture, 24, 24, 0.2f)) c.Lay(small, x + 20, y + 66);
            string name = Path.GetFileName(icons[i].Name);
            // Names of 16 letters or more break at the underscore nearest their middle:
            // magicstone_luck_05 has 18 letters and underscores at 10 and 15, so it splits into
            // magicstone and _luck_05. Such a name needs an underscore after its first letter, or
            // First throws.
            int cut = name.Length < 16 ? name.Length
                : Enumerable.Range(1, name.Length - 1).Where(k => name[k] == '_').OrderBy(k => Math.Abs(2 * k - name.Length)).First();
            Text.Draw(c, name[..cut], x + 32, y + 98, 7.4f, 0xb0bcc8, 0.5f, false, 0);
            Text.Draw(c, name[cut..], x + 32, y + 106, 7.4f, 0xb0bcc8, 0.5f, false, 0);
        }
        Pixels.Save(sheet, file + ".png");
    }

    /// <summary>Icons at 24 px, every pixel four times as large.</summary>
    public static void Small(string file, IReadOnlyList<Picture> icons)
    {
        const int columns = 16, cell = 104;
        using var sheet = new SKBitmap(columns * cell, (icons.Count + columns - 1) / columns * cell, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var c = new SKCanvas(sheet);
        c.Clear(new SKColor(0x22, 0x28, 0x30));
        for (int i = 0; i < icons.Count; i++)
        {
            using var small = Pixels.Shrink(icons[i].Bitmap, 24, 24, 0.2f);
            using var image = SKImage.FromBitmap(small);
            // Nearest sampling keeps each pixel a hard square; 24 pixels become 96 and leave a
            // margin of 4 on each side of the cell.
            c.DrawImage(image, SKRect.Create(i % columns * cell + 4, i / columns * cell + 4, 96, 96), new SKSamplingOptions(SKFilterMode.Nearest));
        }
        Pixels.Save(sheet, file + ".png");
    }

    /// <summary>A few pictures side by side, three times as large.</summary>
    public static void Near(string file, IReadOnlyList<Picture> wanted)
    {
        const int columns = 6, cell = 200;
        using var sheet = new SKBitmap(columns * cell, (wanted.Count + columns - 1) / columns * cell, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var c = new SKCanvas(sheet);
        c.Clear(new SKColor(0x22, 0x28, 0x30));
        for (int i = 0; i < wanted.Count; i++)
        {
            // An icon set smaller than 192 is drawn anew at that size, which shows real detail
            // instead of blown-up pixels. Other pictures use the bitmap they have.
            var large = wanted[i].Row.Icon is { Size: < 192 } icon ? Finish.Draw(icon with { Size = 192 }) : wanted[i].Bitmap;
            // Unlike in Contact this factor may enlarge: 128 x 64 gets 1.5 and becomes 192 x 96,
            // its proportions kept.
            float k = MathF.Min(192f / large.Width, 192f / large.Height);
            using var image = SKImage.FromBitmap(large);
            c.DrawImage(image, SKRect.Create(i % columns * cell + 4, i / columns * cell + 4, large.Width * k, large.Height * k),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        Pixels.Save(sheet, file + ".png");
    }
}
