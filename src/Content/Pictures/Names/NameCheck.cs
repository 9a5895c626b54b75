using System.Collections.Concurrent;

namespace Artwork;

/// <summary>Proves the table of names: everything the game asks for is there once, drawn, and as large as it says.</summary>
public static class NameCheck
{
    /// <summary>The names that the game asks for, apart from maps: those are made with the world.</summary>
    public static IReadOnlyList<string> Wanted() =>
        [.. Notation.Read(new StreamReader(typeof(NameCheck).Assembly.GetManifestResourceStream("wanted")!).ReadToEnd()).Select(w => w.Name)];

    /// <summary>Finds a picture as catalogs name it: without its place, in any case, with an ending.</summary>
    public static Picture? Looked(string name)
    {
        string plain = name.EndsWith(".png") || name.EndsWith(".ddj") ? name[..^4] : name;
        return new[] { "", "interface/", "interface/outer/", "interface/ifcommon/", "icon/" }.Select(place => Pictures.Find(place + plain))
            .FirstOrDefault(p => p != null);
    }

    public static IReadOnlyList<string> Findings(IEnumerable<string> asked)
    {
        var findings = new ConcurrentBag<string>();
        foreach (string name in asked.Where(name => Looked(name) == null)) findings.Add($"{name}: nobody draws it");
        foreach (var twice in Pictures.All().GroupBy(p => p.Name.ToLowerInvariant()).Where(g => g.Count() > 1))
            findings.Add($"{twice.Key}: drawn twice");
        Pictures.Draw(Pictures.All());
        foreach (var p in Pictures.All())
        {
            float w = p.Width * p.PixelsPerUnit / 100, h = p.Height * p.PixelsPerUnit / 100;
            bool side = p.Name.Contains("mid_") || p.Name.Contains("_side");   // sides of frames are longer than thick
            if (!side && (MathF.Abs(p.Bitmap.Width - w) > 1 || MathF.Abs(p.Bitmap.Height - h) > 1))
                findings.Add($"{p.Name}: {p.Bitmap.Width} x {p.Bitmap.Height} pixels instead of {w} x {h}");
            if (Empty(p.Bitmap)) findings.Add($"{p.Name}: nothing to see");
            if (2 * p.Border > MathF.Min(p.Width, p.Height)) findings.Add($"{p.Name}: the border is wider than the picture");
        }
        return [.. findings.Order()];
    }

    static bool Empty(SKBitmap picture)
    {
        foreach (byte b in picture.GetPixelSpan()) if (b != 0) return false;
        return true;
    }
}
