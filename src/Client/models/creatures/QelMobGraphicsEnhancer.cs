using System.Collections.Concurrent;

namespace Client;

/// <summary>
/// Refines a creature once when it appears, its body and its surface, and from then on lets it breathe, look about and sway. Whoever makes a
/// monster, a pet or a mount adds this and calls <see cref="Initialize"/>.
/// </summary>
public sealed partial class QelMobGraphicsEnhancer : Component
{
    const int MostIndices = 10802, LeastVertices = 18, MostVertices = 3500;
    const float RoundWithin = 130;   // farther away nobody sees the corners

    /// <summary>Rounded bodies by what they were made from.</summary>
    sealed class Rounded : ConcurrentDictionary<(Mesh Source, string How), Mesh>;

    bool _initialized, _isUniqueBoss, _isFurred;
    float _breathPhase;
    QelMonsterAI? _mobAi;
    ClipPlayer? _clips;

    public static bool ShouldHaveVolumetricFur(string? codeOrName) => CreatureSurfaces.IsFurredOrFeatheredSpecies(codeOrName);

    /// <param name="speciesCode">Its code, whose words decide how its coat looks.</param>
    /// <param name="isUniqueBoss">Bosses are rounder still.</param>
    /// <param name="isFurred">Its mane may become a thick one.</param>
    /// <param name="breathPhase">0 to 2π: where in a breath it begins.</param>
    /// <param name="isRider">A person on its back.</param>
    public void Initialize(string speciesCode, bool isUniqueBoss, bool isFurred, float breathPhase, bool isRider = false)
    {
        if (_initialized) return;
        (_initialized, _isUniqueBoss, _isFurred, _breathPhase) = (true, isUniqueBoss, isFurred && !isRider, breathPhase);
        (_mobAi, _clips) = (Node.Get<QelMonsterAI>(), Node.Get<ClipPlayer>());
        var renderers = new List<Renderer>();
        Node.Collect(renderers, alsoInactive: true);
        foreach (var renderer in renderers)
        {
            var skinned = renderer as SkinnedRenderer;
            bool isCard = skinned && IsManeCard(skinned);
            if (skinned && skinned.Mesh && Quality.Current.Level > 0) RefineBody(skinned, isCard);
            CreatureSurfaces.Refine(renderer, speciesCode, isRider, isUniqueBoss, isCard);
        }
        BeginMotion();
    }

    bool IsManeCard(SkinnedRenderer renderer)
    {
        if (!_isFurred || !renderer.Mesh) return false;
        foreach (string word in new[] { "weapon", "sword", "shield", "saddle", "wing" }) if (renderer.Name.Has(word)) return false;
        return renderer.Name.Has("2side") || renderer.Material && renderer.Material.Name.Has("2side");
    }

    void RefineBody(SkinnedRenderer renderer, bool isCard)
    {
        var source = renderer.Mesh!;
        int indices = source.IndexCount;
        var body = Round(source);
        if (isCard)
        {
            renderer.LocalBounds = new(body.Bounds.Min - new Vector3(0.3f), body.Bounds.Max + new Vector3(0.3f));
            body = Made(body, "_SolidDualMane", (card, suffix) => SkinRounding.Double(card, suffix, _isUniqueBoss ? 0.09f : 0.06f));
        }
        else if (_isUniqueBoss && indices is >= 120 and <= 2702 && body != source) body = Made(body, "_SmoothPN2", SkinRounding.Round);
        if (body == source) return;
        renderer.Mesh = body;
        if (renderer.SimplerForms is [] or [{ From: > RoundWithin }, ..])
            renderer.SimplerForms = [new(RoundWithin, source), .. renderer.SimplerForms];
    }

    static Mesh Round(Mesh source) =>
        source.IndexCount <= MostIndices && source.VertexCount is >= LeastVertices and <= MostVertices
            ? Made(source, "_SmoothPN1", SkinRounding.Round)
            : source;

    static Mesh Made(Mesh source, string how, Func<Mesh, string, Mesh> make) =>
        HostState<Rounded>.Value.GetOrAdd((source, how), static (key, make) => make(key.Source, key.How), make);
}
