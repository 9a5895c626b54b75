using System.Text;

namespace Client;

// Varieties of a kind, and its champions, wear other pictures on the same body.
public sealed partial class QelMonsterAI
{
    /// <summary>What it wears in place of its body's own pictures.</summary>
    internal IReadOnlyCollection<Texture> Coats => _activeVariantTexByRenderer.Values;

    void ApplyMonsterVariantTextures()
    {
        _activeVariantTexByRenderer.Clear();
        bool isChampions = IsAnyChampion && Def.champTexSwaps.Length > 0;
        string[] swaps = isChampions ? Def.champTexSwaps : Def.variantTexSwaps;
        _appliedAuthenticChampTex = false;
        foreach (var renderer in swaps.Length > 0 ? _renderers : [])
        {
            if (!renderer || !renderer.Material || !renderer.Material.Has(Prop.BaseMap)) continue;
            var coat = FindCoat(renderer.Material, swaps);
            if (!coat) continue;
            _activeVariantTexByRenderer[renderer] = coat;
            _appliedAuthenticChampTex = isChampions;
        }
        foreach (var renderer in _renderers) if (renderer) renderer.Overrides.Clear();   // a former champion's coat
        _isLookOld = true;
        UpdateMonsterStatusVisualOverlay(0);
    }

    /// <summary>The first that fits and is there.</summary>
    /// <param name="surface">What it wears by itself.</param>
    /// <param name="swaps">"material|texture|path": either of the first two may match. One alone is meant for a body of one piece.</param>
    Texture? FindCoat(Material surface, string[] swaps)
    {
        string material = SanitizeMatKey(surface.Name), texture = surface.MainTexture ? SanitizeMatKey(surface.MainTexture.Name) : "";
        foreach (string swap in swaps)
        {
            if (swap.Split('|') is not [var byMaterial, var byTexture, var path, ..]) continue;
            bool isMeant = byMaterial.Length > 0 && (material == byMaterial || material.StartsWith(byMaterial + "_", StringComparison.Ordinal))
                || byTexture.Length > 0 && (texture == byTexture || texture.EndsWith("_" + byTexture, StringComparison.Ordinal))
                || swaps.Length == 1 && _renderers.Length == 1;
            var coat = isMeant && path.Length > 0 ? Resources.Load<Texture>(path) : null;
            if (coat) return coat;
        }
        return null;
    }

    /// <summary>Lower case; whatever is no letter or digit becomes one "_" between others.</summary>
    internal static string SanitizeMatKey(string name)
    {
        var key = new StringBuilder(name.Length);
        foreach (char c in name.ToLowerInvariant())
        {
            if (char.IsAsciiLetterOrDigit(c)) key.Append(c);
            else if (key.Length > 0 && key[^1] != '_') key.Append('_');
        }
        return key.ToString().TrimEnd('_');
    }
}
