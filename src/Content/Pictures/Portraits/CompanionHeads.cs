using System.Collections.Concurrent;
using Studio;

namespace Artwork;

/// <summary>
/// Heads of companions. Whoever makes their models lets them sit for it at once, so that nobody is built a second time for his portrait.
/// </summary>
public static class CompanionHeads
{
    static readonly ConcurrentDictionary<string, SKBitmap> Known = [];

    /// <summary>The models that sit.</summary>
    public static IReadOnlySet<string> Models => Creatures.Living;

    /// <summary>All that hangs on its head bone, ears too.</summary>
    public static byte[] Photograph(Model model)
    {
        using var picture = Take(model);
        return picture.GetPixelSpan().ToArray();
    }

    /// <param name="photograph">Taken earlier.</param>
    public static void Show(string model, byte[] photograph)
    {
        var picture = new SKBitmap(Sitters.Size, Sitters.Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        photograph.CopyTo(picture.GetPixelSpan());
        Known[model] = picture;
    }

    internal static SKBitmap Of(string model) => Known.GetOrAdd(model, name => Take(Bestiary.Creatures.Find(name).Build()));

    static SKBitmap Take(Model model)
    {
        bool OnHead(int bone) => bone >= 0 && (model.Bones[bone].Name == "Bip01 Head" || OnHead(model.Bones[bone].Parent));
        Vector3 low = new(1e9f), high = new(-1e9f);
        foreach (var piece in model.Pieces) for (int i = 0; i < piece.Skin.Length; i++)
            if (OnHead(piece.Skin[i].A))
            {
                var at = piece.Mesh.Vertices[i].Position;
                low = Vector3.Min(low, at);
                high = Vector3.Max(high, at);
            }
        var to = (low + high) / 2 - new Vector3(0, 0.03f * (high.Y - low.Y), 0.12f * (high.Z - low.Z));
        return Booth.Photograph([.. model.Pieces.Select(p => new Shape(Bestiary.Refine.Round(p.Mesh), p.Look, p.Texture))],
            Sitters.Size, Sitters.Size,
            to + Sitters.From(38, 0.1f, (high - low).Length() * 2.2f), to, 20);
    }
}
