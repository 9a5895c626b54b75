/*
 * Gives each lasting condition its look on the body, at the feet or over the head, using
 * BodyStates, Fetters and HeadStates. Recipes.All adds the rows after the hits. Nearly all are
 * loops; the two Once rows show ice and stone breaking when those states end.
 */
using static EffectArt.Palettes;
using static EffectArt.Recipe;

namespace EffectArt;

/// <summary>What clings to a body while a state lasts.</summary>
static class StateRecipes
{
    /// <summary>
    /// Freezing and petrifying come in pairs, a looping _on row and a single _off row, so a change
    /// of palette belongs in both. The _off rows borrow hit shapes but sit at Place.Ground, where
    /// Recipe.Effects adds no lift, so they raise themselves by 8. The poison row expands to
    /// battle/status_bad_poison.efp and battle/status_dark_toxin.efp.
    /// </summary>
    public static readonly Recipe[] All =
    [
        Loop("battle/status_bad_burn", Place.Body, BodyStates.Burning(Fire)),
        Loop("battle/status_dark_blaze", Place.Body, BodyStates.Burning(Dark)),
        Loop("battle/status_bad_icing_on", Place.Ground, Fetters.Frozen(Ice)),
        Loop("battle/status_bad_frostbite", Place.Body, BodyStates.Chilled(Ice)),
        Once("battle/status_bad_icing_off", Place.Ground, ElementHits.Ice(Ice).Lifted(8)),
        Loop("battle/status_bad_stone_on", Place.Ground, Fetters.Petrified(Stone)),
        Once("battle/status_bad_stone_off", Place.Ground, ElementHits.Earth(Stone).Lifted(8)),
        Loop("battle/status_bad_eshock", Place.Body, BodyStates.Shocked(Lightning)),
        Loop("battle/status_{bad_poison,dark_toxin}", Place.Body, BodyStates.Tainted(Poison, "bubble", 9)),
        Loop("battle/status_bad_disease", Place.Body, BodyStates.Haunted(Poison).InCallersColour()),
        Loop("battle/status_bad_bleeding", Place.Body, BodyStates.Tainted(Blood, "drop", -14, misty: false)),
        Loop("battle/status_bad_zombie", Place.Body, BodyStates.Tainted(Dark, "skull", 6)),
        Loop("battle/status_bad_blunt", Place.Body, BodyStates.Slowed(Earth)),
        Loop("battle/status_bad_root", Place.Ground, Fetters.Rooted(Root)),
        Loop("battle/status_bad_stun", Place.Head, HeadStates.Circling(Holy, "star")),
        Loop("battle/status_bad_{panic,confusion}", Place.Head, HeadStates.Circling(Dark, "spiral", 3, 4.2f, 3.6f)),
        Loop("battle/status_bad_{blind,myopia}", Place.Head, HeadStates.Veiled(Dark)),
        Loop("battle/status_bad_hide", Place.Head, HeadStates.Veiled(Stone)),
        Loop("battle/status_bad_temptation", Place.Head, HeadStates.Drifting(Rose, "heart")),
        Loop("battle/status_bad_sleep", Place.Head, HeadStates.Drifting(Dream, "doze")),
        Loop("system/system_trade_safemode", Place.Head, HeadStates.Marked(Water, "coin")),
        Loop("system/system_trade_offensive", Place.Head, HeadStates.Marked(Red, "mask")),
    ];
}
