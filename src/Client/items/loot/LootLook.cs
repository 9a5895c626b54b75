/*
 * Chooses the model, the effect and the name colour of an item on the ground from its slot, code,
 * race and seal. The checks run from the special to the general, so the first match wins, and gear
 * is whatever the named slots leave over.
 */
namespace Client;

/// <summary>How an item looks and shines on the ground.</summary>
static class LootLook
{
    public const string Models = "res/item/etc/drop_", Bag = Models + "ch_bag.bsr", Gear = Models + "ch_equip.bsr";

    static readonly string[] AlchemyWords = ["ARCHEMY", "ELIXIR", "RONDO", "REINFORCE", "ATTRSTONE", "MAGICSTONE"];

    static bool IsWestern(QelGameItemDef item) => Races.IsEuropean(item.race) || item.code.Has("_EU_");

    public static bool IsAlchemy(QelGameItemDef item) => item.slot == "alchemy" || item.code.Has("ARCHEMY") || item.code.Has("ELIXIR");
    /// <summary>
    /// Defined by exclusion: a slot that isn't listed, such as a new one, counts as gear.
    /// </summary>
    public static bool IsGear(QelGameItemDef item) => item.slot is not ("consumable" or "alchemy" or "talisman" or "etc" or "pet");

    public static string ModelOf(QelGameItemDef item)
    {
        // The words are searched in the code, so an item of another slot can look like alchemy
        // too.
        if (item.slot == "alchemy" || AlchemyWords.Any(word => item.code.Has(word))) return Models + "archemy.bsr";
        if (item.slot == "talisman" || item.code.Has("SCROLL") || item.code.Has("TALISMAN")) return Models + "scroll.bsr";
        if (!IsGear(item)) return Bag;
        // A sealed western ring gives "res/item/etc/drop_eu_acc_rare.bsr".
        return $"{Models}{(IsWestern(item) ? "eu" : "ch")}_{(item.IsJewellery() ? "acc" : "equip")}{(item.sealTier > 0 ? "_rare" : "")}.bsr";
    }

    public static string EffectOf(QelGameItemDef item)
    {
        // Trade goods are told by their code before the slot is asked, or the other effects would
        // claim them.
        if (item.code.Begins("ITEM_ETC_TRADE_")) return "system/item_drop_trade.efp";
        if (!IsGear(item)) return "system/item_drop_use.efp";
        if (item.sealTier < 1) return "system/item_drop_equip.efp";
        return $"system/item_drop_{(item.IsJewellery() ? "acc" : "equip")}_rare{(IsWestern(item) ? "_eu" : "")}.efp";
    }

    /// <summary>
    /// Up to 499 is small, 500 to 2499 normal, and from 2500 large.
    /// </summary>
    public static string GoldModel(int gold) => $"{Models}ch_money_{(gold > 2499 ? "large" : gold > 499 ? "normal" : "small")}.bsr";

    /// <summary>
    /// A seal outranks magic options: an item with both gets the seal's colour.
    /// </summary>
    public static Color NameColor(QelInvItemEntry entry, QelGameItemDef item) =>
        item.sealTier > 0 ? QelUiFactory.QelPlayerNameColor : entry.magicOpts.Count > 0 ? QelUiFactory.QelMagicItemColor : Color.White;
}
