/*
 * Dresses the body in armour by item ids. ApplyEquippedArmor resolves each id to a model path and
 * a style, puts in starter pieces if nothing is worn, switches body parts on or off, and then
 * binds one model to each slot. Binding looks for the model through several forms and the lowest
 * degree, spreads its pieces over the slot and nodes below it, and picks a surface for each.
 * Costumes change the same body parts and slots, so they have to be applied after armour.
 */
using System.Text.RegularExpressions;

namespace Client;

// What somebody wears. Each piece is a skin on the body's bones; the parts of the body that it covers are switched off.
public sealed partial class QelCharacterAssembler
{
    /// <summary>
    /// The same numbers serve as index of the starter armour, and the two are mixed when the style
    /// of the legs is worked out, so they must stay in step.
    /// </summary>
    const int HeavyStyle = 1, LightStyle = 2, ClothStyle = 3;

    /// <summary>
    /// Iron, steel and silver mirror the sky. From the fifth degree on plates are coloured, and a piece of their own: the cloth beside them may be
    /// white.
    /// </summary>
    static readonly Surface BareMetal = new(0.72f, 0.7f, 0.46f, 0.5f, 0, 0.24f, 0.94f), ColouredMetal = BareMetal with { Metallic = 0.6f },
        HeavyArmor = BareMetal with { Metallic = 0.4f },
        LightArmor = new(0.68f, 0.62f, 0.34f, 0.2f, 0.08f, 0.2f, 0.94f),
        Cloth = new(0.64f, 0.52f, 0.26f, 0.08f, 0.12f, 0.18f, 0.94f);

    readonly record struct ArmorItem(string Bsr, string Code, int Style)
    {
        /// <summary>
        /// Empty strings instead of default, because IsWorn reads Bsr.Length and would throw on
        /// null.
        /// </summary>
        public static readonly ArmorItem None = new("", "", 0);
        public bool IsWorn => Bsr.Length > 0;
    }

    /// <summary>The starter armour of a kind: 1 heavy, 2 light, 3 clothes.</summary>
    public void ApplyArmor(QelRace race, QelGender gender, int armorIndex) => ApplyEquippedArmor(race, gender, 0, 0, 0, 0, 0, 0, armorIndex);

    /// <summary>Item ids, 0 = nothing there. Without any model among them the starter armour of the last number is worn; 0 = none.</summary>
    public void ApplyEquippedArmor(QelRace race, QelGender gender, int headItemId, int shoulderItemId, int chestItemId, int legsItemId,
        int handsItemId, int feetItemId, int fallbackArmorIndex)
    {
        ShowFromAfar(false);
        (_race, _gender) = (race, gender);
        ArmorItem head = ResolveArmorItemBsr(headItemId), shoulder = ResolveArmorItemBsr(shoulderItemId), chest = ResolveArmorItemBsr(chestItemId),
            legs = ResolveArmorItemBsr(legsItemId), hands = ResolveArmorItemBsr(handsItemId), feet = ResolveArmorItemBsr(feetItemId);
        bool isBare = !(head.IsWorn || shoulder.IsWorn || chest.IsWorn || legs.IsWorn || hands.IsWorn || feet.IsWorn);
        // The starter set fills chest, legs and feet only, and only if no slot at all has a model:
        // a lone helmet keeps it away.
        if (isBare && fallbackArmorIndex > 0)
        {
            var starter = QelDatabase.Instance.GetStarterArmorSet((int)race, (int)gender, fallbackArmorIndex);
            chest = Starter(starter.chest, fallbackArmorIndex);
            legs = Starter(starter.legs, fallbackArmorIndex);
            feet = Starter(starter.feet, fallbackArmorIndex);
        }
        var (hidesUpperArm, hidesLowerTorso) = chest.IsWorn ? GetChestArmorHideParts(chest.Bsr, race, gender) : default;
        // A piece without a style of its own, below 1, is judged by the index of the starter
        // armour.
        int legsStyle = legs.Style < 1 ? fallbackArmorIndex : legs.Style;
        // Only women's thighs may stay visible, and not under heavy legs. In light legs a woman's
        // pelvis is switched off and her thighs stay on.
        bool showsThighs = IsFemale && legsStyle != HeavyStyle;
        // Each part is set either way, not just hidden, so skin returns when a piece is taken off.
        // This also brings back what a dress had hidden.
        foreach (var (part, _, _) in _bodyRenderers) if (part) part.Node.SetActive(!IsCovered(part));
        // The pushes differ so that neighbours lie in layers: shoulders at 0.035 stand further out
        // than the chest at 0.03, and that further than the legs at 0.015.
        BindArmorBsr(_headSlotSmr, head, 0.025f);
        BindArmorBsr(_shoulderSlotSmr, shoulder, 0.035f);
        BindArmorBsr(_chestSlotSmr, chest, 0.03f);
        BindArmorBsr(_legsSlotSmr, legs, 0.015f);
        BindArmorBsr(_handsSlotSmr, hands, 0.028f);
        BindArmorBsr(_feetSlotSmr, feet, 0.03f);
        _farPath = FarPathOf([head.Bsr, shoulder.Bsr, chest.Bsr, legs.Bsr, hands.Bsr, feet.Bsr]);
        _statusMpbDirty = true;

        bool IsCovered(Renderer part)
        {
            string name = part.Name;
            if (head.IsWorn && IsHair(part)) return true;
            if (chest.IsWorn && name.Has("torso_upper")) return true;
            if (hidesUpperArm && name.Has("arm_upper")) return true;
            if (hidesLowerTorso && name.Has("torso_lower")) return true;
            if (legs.IsWorn && (name.Has("pelvis") || !showsThighs && name.Has("thigh"))) return true;
            if (hands.IsWorn && name.HasAny("arm_lower", "arm_fore")) return true;
            return feet.IsWorn && name.HasAny("calf", "foot", "feet");
        }
    }

    /// <summary>
    /// A starter item that was not found becomes an empty path and so counts as not worn.
    /// </summary>
    static ArmorItem Starter(QelItemDef? item, int style) => new(item?.bsr ?? "", item?.code ?? "", style);

    /// <summary>
    /// The world database is asked first and knows the style. An item found only in the other one
    /// gets it from its code: "heavy" wins over "light", and neither means cloth. Ids below 1 and
    /// items without a model give None.
    /// </summary>
    static ArmorItem ResolveArmorItemBsr(int itemId)
    {
        if (itemId < 1) return ArmorItem.None;
        if (QelWorldDatabase.Instance.GetItem(itemId) is { bsr.Length: > 0 } item) return new(item.bsr, item.code, item.armorStyle);
        if (QelDatabase.Instance.GetItemById(itemId) is not { bsr.Length: > 0 } first) return ArmorItem.None;
        bool isHeavy = first.code.Has("heavy");
        bool isLight = first.code.Has("light");
        return new(first.bsr, first.code, isHeavy ? HeavyStyle : isLight ? LightStyle : ClothStyle);
    }

    /// <summary>What a chest piece covers beside the breast. Coats with short sleeves or an open waist leave the skin to be seen.</summary>
    internal static (bool UpperArm, bool LowerTorso) GetChestArmorHideParts(string baBsr, QelRace race, QelGender gender)
    {
        string path = QelAssetCatalog.NormalizeKey(baBsr);
        bool isWoman = gender == QelGender.Female;
        if (race == QelRace.Europe)
        {
            // European coats cover the upper arm in any case; only on a woman do these leave the
            // waist open.
            bool hasOpenWaist = path.HasAny("heavy_01_ba", "heavy_07_ba", "heavy_08_ba", "light_01_ba", "light_02_ba", "light_04_ba", "light_07_ba",
                "light_09_ba");
            return (true, !isWoman || !hasOpenWaist);
        }
        if (!isWoman)
            return (path.HasAny("heavy_", "clothes_06_ba", "clothes_07_ba", "clothes_08_ba", "light_09_ba"),
                !path.HasAny("clothes_03_ba", "light_09_ba"));
        // For the other women a long coat covers both areas, other heavy ones just the arm:
        // "heavy_05_ba" gives (true, true), "heavy_03_ba" gives (true, false).
        bool isLong = path.HasAny("clothes_05_ba", "clothes_06_ba", "clothes_07_ba", "clothes_08_ba", "heavy_05_ba", "heavy_06_ba");
        return (isLong || path.HasAny("heavy_", "light_09_ba"), isLong);
    }

    /// <summary>
    /// Matches two digits right before the ending; the lookahead leaves the hand or sex in place,
    /// so "axe_07_l.bsr" becomes "axe_01_l.bsr".
    /// </summary>
    [GeneratedRegex(@"_\d{2}(?=(?:_[rlfRLF])?\.bsr$)")]
    private static partial Regex DegreeInPath();

    /// <summary>The model, else that of the lowest degree; each also in the form for a woman or for one hand.</summary>
    static Template? ResolveModelPrefabWithDegreeFallback(string? bsrPath, QelGender gender, bool isOffhandSlot)
    {
        if (string.IsNullOrEmpty(bsrPath)) return null;
        var found = FindForm(bsrPath, gender, isOffhandSlot);
        return found ? found : FindForm(DegreeInPath().Replace(bsrPath, "_01"), gender, isOffhandSlot);
    }

    /// <summary>
    /// The exact path comes first, and a path that already names its form gets no further tries.
    /// Otherwise "x.bsr" for a woman's off hand is sought as "x_f", "x_l" and then "x_r"; the wrong
    /// hand is better than nothing.
    /// </summary>
    static Template? FindForm(string path, QelGender gender, bool isOffhandSlot)
    {
        var template = Catalog.GetModelPrefab(path);
        if (template || !path.Ends(".bsr") || path.Ends("_r.bsr") || path.Ends("_l.bsr") || path.Ends("_f.bsr")) return template;
        string stem = path[..^4];
        if (gender == QelGender.Female) template = Catalog.GetModelPrefab(stem + "_f.bsr");
        if (!template) template = Catalog.GetModelPrefab(stem + (isOffhandSlot ? "_l.bsr" : "_r.bsr"));
        return template ? template : Catalog.GetModelPrefab(stem + (isOffhandSlot ? "_r.bsr" : "_l.bsr"));
    }

    /// <param name="normalPush">How far the piece stands off the body.</param>
    void BindArmorBsr(SkinnedRenderer? slot, in ArmorItem item, float normalPush)
    {
        if (!slot) return;
        // The last piece may have needed more skins than this one, so all below the slot go dark
        // first and those needed are switched on again one by one.
        foreach (var further in slot.Node.Children) further.SetActive(false);
        var template = ResolveModelPrefabWithDegreeFallback(item.Bsr, _gender, isOffhandSlot: false);
        int worn = 0;
        if (template)
        {
            foreach (var part in PiecesOf(template))
            {
                // The first piece uses the slot itself, further ones the nodes "__Sub_1",
                // "__Sub_2" and so on.
                var skin = worn == 0 ? slot : SkinBelow(slot.Node, $"__Sub_{worn}");
                var materials = Array.ConvertAll(part.Materials, m => (Material?)template.Materials[m]);
                ConfigureSingleArmorSmr(skin, template.Meshes[part.Mesh], materials, normalPush, item.Bsr);
                worn++;
            }
        }
        // Reached with an empty path, a model not found, or one without a piece to show. The slot
        // would otherwise keep showing its former mesh.
        if (worn == 0) slot.Node.SetActive(false);
    }

    /// <summary>All skins of a model; of one without any the first stiff piece, which then follows the bones like a skin.</summary>
    IEnumerable<MeshPart> PiecesOf(Template template)
    {
        var parts = template.Nodes.Where(node => !IsHairOfOthers(node)).SelectMany(node => node.Parts).OfType<MeshPart>();
        var skins = parts.OfType<SkinPart>();
        return skins.Any() ? skins : parts.Take(1);
    }

    /// <summary>
    /// Begins the names of hair nodes and hair materials alike; the case of the letters counts.
    /// </summary>
    const string Tresses = "tresses_";

    /// <summary>Below a hat hangs hair for every look, "tresses_scholar" or "tresses_china_scholar"; only that of the wearer is shown.</summary>
    bool IsHairOfOthers(TemplateNode node) =>
        node.Name.StartsWith(Tresses, StringComparison.Ordinal)
        && !(_meta && Array.TrueForAll(node.Name[Tresses.Length..].Split('_'), _meta.sourceBsr.Has));

    void ConfigureSingleArmorSmr(SkinnedRenderer skin, Mesh mesh, Material?[] materials, float normalPush, string itemHint)
    {
        TieToBody(skin);
        skin.Mesh = mesh;
        if (materials.Length > 0)
        {
            string piece = materials[0] is var own && own ? own.Name : "";
            bool isHair = piece.StartsWith(Tresses, StringComparison.Ordinal);
            // The material's name goes before the path: "metal" is coloured plate and tresses are
            // hair even on a piece whose path says "light".
            Dress(skin, materials, piece == "metal" ? ColouredMetal : isHair ? Hair : SurfaceOf(itemHint), mayShare: true);
            foreach (var material in skin.Materials) if (material) material.Set(PropNormalPush, normalPush);
        }
        skin.Node.SetActive(true);
    }

    /// <summary>
    /// The four low degrees must be tested before plain "heavy", which they contain: "heavy_03"
    /// gives BareMetal, "heavy_07" HeavyArmor. An unknown or empty hint ends as Cloth.
    /// </summary>
    static Surface SurfaceOf(string hint)
    {
        hint = hint.ToLowerInvariant();
        if (hint.HasAny("heavy_01", "heavy_02", "heavy_03", "heavy_04")) return BareMetal;
        if (hint.HasAny("heavy", "armor", "plate", "mail")) return HeavyArmor;
        return hint.HasAny("light", "protector", "leather") ? LightArmor : Cloth;
    }
}
