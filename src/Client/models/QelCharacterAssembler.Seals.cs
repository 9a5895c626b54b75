/*
 * Makes equipment glow by its plus level and seal tier, and gives it surfaces of its own.
 * AttachSealAndEnchantVfx decides whether anything glows, has colour and pulse written into the
 * materials, then hands the node to AuraShells and SealLights. EnhanceAttachedEquipmentMaterials
 * has to come before it, as it does in AttachSocketPrefab, because it replaces the materials that
 * the glow is written into.
 */
namespace Client;

// Reinforced weapons and shields glow: on their own surface, and from level 3 on in one or two shells of light about them.
public sealed partial class QelCharacterAssembler
{
    static readonly Prop PropEquipGlowColor = Prop.Named("_EquipGlowColor"), PropEquipGlowParams = Prop.Named("_EquipGlowParams");

    static void AttachSealAndEnchantVfx(Node equipGo, QelGameItemDef? def, int optLevel, bool isShield)
    {
        if (def == null) return;
        // Either one is enough: level 0 with a seal of tier 1 goes on, level 2 without a seal
        // stops here.
        if (optLevel <= 2 && def.sealTier <= 0) return;
        ApplyEquipmentSurfaceGlow(equipGo, optLevel, def.sealTier, isShield);
        AuraShells.AttachEquipAuraShell(equipGo, optLevel, isShield);
        SealLights.Attach(equipGo, def, optLevel, isShield);
    }

    static void ApplyEquipmentSurfaceGlow(Node equipGo, int optLevel, int sealTier, bool isShield)
    {
        var glow = AuraShells.GlowOf(optLevel);
        // The first arm that fits wins, so level 9 gets alpha 0.5 and pulse 3.1. The seal's colour
        // shows only up to level 2; above that the level alone decides.
        var (color, pulse) = optLevel switch
        {
            >= 12 => (glow.WithAlpha(0.64f), 3.5f),
            >= 10 => (glow.WithAlpha(0.58f), 3.5f),
            >= 8 => (glow.WithAlpha(0.5f), 3.1f),
            >= 6 => (glow.WithAlpha(0.42f), 2.5f),
            5 => (glow.WithAlpha(0.36f), 2),
            >= 3 => (glow.WithAlpha(0.22f), 2),
            _ => (SealColor(sealTier), 2),
        };
        foreach (var renderer in RenderersOf(equipGo))
        {
            foreach (var material in renderer.Materials)
            {
                if (!material) continue;
                material.Set(PropEquipGlowColor, color);
                material.Set(PropEquipGlowParams, new Vector4(pulse, isShield ? 3 : 2.8f, 0.35f, isShield ? 1 : 0));
            }
        }
    }

    /// <summary>
    /// The last arm serves tiers from 3 up, since a tier of 0 or less has already been turned away
    /// at the levels that ask for this colour.
    /// </summary>
    static Color SealColor(int tier) => tier switch
    {
        1 => new(0.54f, 0.78f, 1, 0.18f),
        2 => new(0.88f, 0.48f, 0.96f, 0.22f),
        _ => new(1, 0.82f, 0.34f, 0.26f),
    };

    /// <summary>
    /// Inactive renderers count too: things in hand may be hidden, and LayDown drops the materials
    /// of just those that are found here.
    /// </summary>
    static List<Renderer> RenderersOf(Node thing)
    {
        var found = new List<Renderer>();
        thing.Collect(found, alsoInactive: true);
        return found;
    }

    /// <summary>Own copies of the surfaces, so that one weapon glows and its sister does not.</summary>
    void EnhanceAttachedEquipmentMaterials(Node thing, string bsrPath)
    {
        string path = bsrPath.ToLowerInvariant();
        bool isMetal = !path.HasAny("staff_", "bow_", "harp");
        var surface = new Surface(0.74f, 0.74f, isMetal ? 0.48f : 0.36f, isMetal ? 0.48f : 0.24f, 0, 0.24f, 0.88f);
        foreach (var renderer in RenderersOf(thing))
        {
            renderer.Materials = CopyAndTune(renderer.Materials, surface);
            renderer.ShowBothSides();
        }
    }
}
