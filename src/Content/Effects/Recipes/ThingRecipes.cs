/*
 * Dresses weapons, shields and dropped loot in a steady gleam, so every row is a Loop. Gleams
 * builds all the parts, and Recipes.All adds the rows between the skills and the eastern table.
 */
using static EffectArt.Palettes;
using static EffectArt.Recipe;

namespace EffectArt;

/// <summary>Special weapons, shields and loot.</summary>
static class ThingRecipes
{
    /// <summary>
    /// The rare blade steps rise from 0.18 through 0.3 to 0.45 while the palette goes from Water to
    /// Rose to Holy; keep the numbers rising so that the steps stay distinct. Money and rare drops
    /// are both Holy, so only rare: true separates them. The rare row's braces give four paths,
    /// from system/item_drop_equip_rare.efp to system/item_drop_acc_rare_eu.efp.
    /// </summary>
    public static readonly Recipe[] All =
    [
        Loop("system/system_raretype_a_step1", Place.Blade, Gleams.Blade(Water, 0.18f)),
        Loop("system/system_raretype_a_step2", Place.Blade, Gleams.Blade(Rose, 0.3f)),
        Loop("system/system_raretype_a_step3", Place.Blade, Gleams.Blade(Holy, 0.45f)),
        Loop("system/system_enchant_a_01", Place.Blade, Gleams.Blade(Dream, 0.22f)),
        Loop("system/system_enchant_bow", Place.Blade, Gleams.Singing(Wind, "feather", 3.4f)),
        Loop("system/system_enchant_crossbow", Place.Blade, Gleams.Singing(Steel, "spark", 3.2f)),
        Loop("system/system_enchant_harp", Place.Blade, Gleams.Singing(Life, "note", 3.2f)),
        Loop("system/system_enchant_tstaff", Place.Blade, Gleams.Singing(Fire, "rune", 3.4f)),
        Loop("system/system_enchant_darkstaff", Place.Blade, Gleams.Singing(Dark, "skull", 3)),
        Loop("system/system_enchant_staff", Place.Blade, Gleams.Singing(Holy, "petal", 2.8f)),
        Loop("system/system_rareshield_a", Place.Shield, Gleams.Shield(Water)),
        Loop("system/system_rareshield_b", Place.Shield, Gleams.Shield(Rose)),
        Loop("system/system_rareshield_c", Place.Shield, Gleams.Shield(Holy)),
        Loop("system/system_enchantshield_a_01", Place.Shield, Gleams.Shield(Dream)),
        Loop("battle/deco_charge_light_a", Place.Blade, Gleams.Blade(Wind)),
        Loop("system/item_drop_{use,trade}", Place.Item, Gleams.Loot(Wind)),
        Loop("system/item_drop_equip", Place.Item, Gleams.Loot(Water)),
        Loop("system/item_drop_money", Place.Item, Gleams.Loot(Holy)),
        Loop("system/item_drop_{equip_rare,equip_rare_eu,acc_rare,acc_rare_eu}", Place.Item, Gleams.Loot(Holy, rare: true)),
    ];
}
