/*
 * Swaps the plain "QEL/Model" materials of a creature's renderer for richer ones with bumps and a
 * repeated fine grain. Refine walks the renderer's materials and looks each one up in a table held
 * by HostState; only on a miss does Make build the new material, with textures that Extra and
 * FindBumps fetch from the catalog by the picture's name. Where such a texture is missing, the
 * material is still made and a flag tells the shader to do without. Finished materials are shared,
 * so a change to one shows on all creatures that wear it.
 */
namespace Client;

/// <summary>The finer surfaces of creatures: strands, scales or cloth over their picture. Equal ones share theirs.</summary>
static class CreatureSurfaces
{
    static readonly Prop BumpMap = Prop.Named("_MobBumpMap"), HasBump = Prop.Named("_HasMobBump"), BumpScale = Prop.Named("_BumpScale"),
        DetailMap = Prop.Named("_MobDetailMap"), HasDetail = Prop.Named("_HasMobDetail"), DetailParams = Prop.Named("_DetailParams"),
        AlphaClip = Prop.Named("_AlphaClip"), EmissionColor = Prop.Named("_EmissionColor"), EmissionMap = Prop.Named("_EmissionMap"),
        Smoothness = Prop.Named("_Smoothness"), Metallic = Prop.Named("_Metallic");

    /// <summary>
    /// The first mark found in the species code decides, so order counts if a code holds two. The
    /// underscores on both sides keep a mark from matching inside a longer word.
    /// </summary>
    static readonly (string Region, string Folder)[] Regions =
    [
        ("_eu_", "europe"), ("_ch_", "china"), ("_oa_", "oasis"), ("_kt_", "karakoram"), ("_tk_", "taklamakan"), ("_rm_", "roc"), ("_am_", "asiam"),
        ("_wh_", "westchina"),
    ];

    sealed class Known : Dictionary<(Material Source, Coat Coat, bool IsUnique, bool IsCard), Material>;

    public static bool IsFurredOrFeatheredSpecies(string? codeOrName) => codeOrName != null && Coats.IsFurred(codeOrName);

    /// <param name="renderer">What to dress; effects and what is fine already stay as they are.</param>
    /// <param name="species">The creature's code.</param>
    /// <param name="isRider">Riders are people.</param>
    /// <param name="isUnique">A boss has a thicker coat.</param>
    /// <param name="isCard">A card of hair, seen from both sides.</param>
    public static void Refine(Renderer renderer, string species, bool isRider, bool isUnique, bool isCard)
    {
        Material?[] materials = [.. renderer.Materials];
        for (int i = 0; i < materials.Length; i++)
        {
            var source = materials[i];
            // Empty slots, other shaders and materials without a picture stay untouched. Make
            // relies on this check when it takes MainTexture for granted.
            if (!source || source.Shader.Name != "QEL/Model" || !source.MainTexture) continue;
            // A rider gets Coat.Other whatever the species, so fur never spreads from the mount to
            // the person.
            var key = (source, isRider ? Coat.Other : Coats.Of(species, source.MainTexture.Name), isUnique, isCard);
            var known = HostState<Known>.Value;
            if (!known.TryGetValue(key, out var fine)) known[key] = fine = Make(source, species, key.Item2, isUnique, isCard);
            materials[i] = fine;
        }
        // The loop worked on a copy of the list, so nothing changes on the renderer until this
        // assignment.
        renderer.Materials = materials;
    }

    /// <summary>Coats stay sharp from near and at flat angles.</summary>
    public static void EnhanceMobModelClarity(Texture coat)
    {
        // These settings belong to the texture itself, so they hold wherever else it is shown. The
        // negative bias picks sharper mip levels, and trilinear filtering hides the steps between
        // them.
        coat.Anisotropy = 16;
        coat.MipBias = -0.65f;
        coat.Filter = TextureFilter.Trilinear;
    }

    static Material Make(Material source, string species, Coat coat, bool isUnique, bool isCard)
    {
        string picture = source.MainTexture!.Name.Trim().ToLowerInvariant();
        EnhanceMobModelClarity(source.MainTexture);
        var look = Resources.Load<Material>("QEL/QelMobRealismBase");
        // The loaded material is copied, because the settings below would otherwise alter the
        // shared resource.
        var fine = look ? new Material(look) : new Material("QEL/MobRealism");
        fine.Name = source.Name + "_MobRealism";
        var hero = coat == Coat.Fur ? Extra("MobHeroCoats", picture) : null;
        fine.MainTexture = hero ? hero : source.MainTexture;
        fine.Color = source.Color;
        fine.TextureTransform = source.TextureTransform;
        // A card is always cut out and other fur never is, even if its source was; the rest follow
        // the source's keyword or number. A fur body with _AlphaClip 1 thus turns solid, while
        // cloth with the same value keeps its holes.
        bool isCutOut = isCard || coat != Coat.Fur && (source.IsOn("_ALPHATEST_ON") || source.GetNumber(AlphaClip) > 0.5f);
        fine.Set(AlphaClip, isCutOut ? 1 : 0);
        fine.Set(Prop.Cutoff, source.GetNumber(Prop.Cutoff));
        fine.Set(Prop.Cull, isCard ? 0 : source.GetNumber(Prop.Cull));
        fine.Switch("_ALPHATEST_ON", isCutOut);
        if (isCutOut) fine.Order = 2450;
        var embers = source.GetTexture(EmissionMap);
        // Since the emission keyword is on for all, black keeps creatures without embers from
        // glowing.
        fine.Set(EmissionColor, embers ? source.GetColor(EmissionColor) : Color.Black);
        fine.Set(EmissionMap, embers);
        fine.Switch("_EMISSION", true);   // one program for all: another would be compiled when the first of them comes into sight
        var bumps = FindBumps(picture, species.ToLowerInvariant());
        fine.Set(BumpMap, bumps);
        fine.Set(HasBump, bumps ? 1 : 0);
        fine.Set(BumpScale, isUnique ? 1.4f : 1.18f);
        var (detail, often, strength, height, smooth, metal) = coat switch
        {
            Coat.Fur => ("detail_fur_strand", isUnique ? 16 : 13.5f, 1.28f, 0.48f, 0.24f, 0),
            Coat.Hard => ("detail_scale_skin", 11, 0.95f, 0.24f, 0.38f, 0),
            _ => ("detail_armor_cloth", 11.5f, 0.82f, 0.16f, 0.28f, 0.12f),
        };
        var grain = Extra("MobDetails", detail);
        fine.Set(DetailMap, grain);
        fine.Set(HasDetail, grain ? 1 : 0);
        // Without grain, strength and height are zero, but the coat's number still reaches the
        // shader.
        fine.Set(DetailParams, grain ? new(often, strength, height, (int)coat) : new Vector4(12, 0, 0, (int)coat));
        fine.Set(Smoothness, smooth);
        fine.Set(Metallic, metal);
        return fine;
    }

    static Texture? Extra(string folder, string name) => QelDatabase.Instance.Catalog.GetMobExtraTexture(folder, name);

    /// <summary>
    /// Tries the picture's own name, then the region's, then the name without its variant marks.
    /// For "wolf_champ" and a species with "_ch_" that means "wolf_champ_nrm",
    /// "china_wolf_champ_nrm" and "wolf_nrm"; null if none exists.
    /// </summary>
    static Texture? FindBumps(string picture, string species)
    {
        var own = Extra("MobNormals", picture + "_nrm");
        if (own) return own;
        foreach (var (region, folder) in Regions)
        {
            if (!species.Contains(region)) continue;
            var regional = Extra("MobNormals", $"{folder}_{picture}_nrm");
            if (regional) return regional;
            break;
        }
        string plain = picture.Replace("_champ", "").Replace("_clon", "");
        // An unchanged name would only repeat the first search.
        return plain == picture ? null : Extra("MobNormals", plain + "_nrm");
    }
}
