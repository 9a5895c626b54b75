namespace Client;

/// <summary>
/// Chooses the branch in Fit: Ground stays at the feet, Overhead takes the measured top, and Middle
/// rises with the size of the body. Body has no branch of its own and uses the default one, as a
/// newly added value would until it gets its own.
/// </summary>
enum StatusPlace { Body, Middle, Overhead, Ground }

/// <summary>How a bad status shows: its effect, its colour and where on the body it sits.</summary>
readonly record struct StatusLook(string? Effect, Color Color, StatusPlace Place)
{
    static readonly Color Usual = new(1, 0.86f, 0.3f, 0.48f), Violet = new(0.72f, 0.28f, 0.95f, 0.65f), Dusk = new(0.35f, 0.25f, 0.55f, 0.65f),
        Pink = new(1, 0.48f, 0.78f, 0.7f);

    /// <param name="key">In small letters.</param>
    public static StatusLook Of(string key) => key switch
    {
        "burn" => On(StatusPlace.Body, "bad_burn", new(1, 0.45f, 0.12f, 0.72f)),
        "dull" or "slow" => On(StatusPlace.Middle, "bad_blunt", Usual),
        "parry_down" => On(StatusPlace.Middle, "bad_blunt", new(1, 0.32f, 0.25f, 0.58f)),
        "fear" => On(StatusPlace.Overhead, "bad_confusion", Violet),
        "panic" => On(StatusPlace.Overhead, "bad_panic", Violet),
        "hide" => On(StatusPlace.Overhead, "bad_hide", Usual),
        "time_bomb" => On(StatusPlace.Body, "bad_hide", Usual),
        "root" => On(StatusPlace.Ground, "bad_root", new(0.85f, 0.65f, 0.25f, 0.62f)),
        "stun" => On(StatusPlace.Overhead, "bad_stun", Usual),
        "bleed" => On(StatusPlace.Body, "bad_bleeding", new(0.92f, 0.12f, 0.18f, 0.52f)),
        "blind" or "darkness" => On(StatusPlace.Overhead, "bad_blind", Dusk),
        "myopia" => On(StatusPlace.Overhead, "bad_myopia", Dusk),
        "stone" => On(StatusPlace.Ground, "bad_stone_on", new(0.7f, 0.68f, 0.62f, 0.78f)),
        "shock" => On(StatusPlace.Body, "bad_eshock", new(0.75f, 0.92f, 1, 0.55f)),
        "charm" or "confusion" => On(StatusPlace.Overhead, "bad_temptation", Pink),
        "sleep" => On(StatusPlace.Overhead, "bad_sleep", new(0.55f, 0.65f, 1, 0.65f)),
        "decay" => On(StatusPlace.Body, "bad_disease", new(0.98f, 0.42f, 0.16f, 0.66f)),
        "weaken" => On(StatusPlace.Body, "bad_disease", new(0.26f, 0.56f, 1, 0.66f)),
        "disease" => On(StatusPlace.Body, "bad_disease", Usual),
        "division" => On(StatusPlace.Body, "bad_disease", new(0.34f, 0.68f, 1, 0.66f)),
        "impotent" => On(StatusPlace.Body, "bad_disease", new(0.95f, 0.22f, 0.26f, 0.66f)),
        "freeze" => On(StatusPlace.Ground, "bad_icing_on", new(0.35f, 0.85f, 1, 0.75f)),
        "poison" => On(StatusPlace.Body, "bad_poison", new(0.45f, 0.95f, 0.25f, 0.5f)),
        "zombie" => On(StatusPlace.Body, "bad_zombie", new(0.55f, 0.35f, 0.85f, 0.65f)),
        "combust" => On(StatusPlace.Body, "dark_blaze", Usual),
        "frostbite" => On(StatusPlace.Body, "bad_frostbite", new(0.55f, 0.9f, 1, 0.55f)),
        "warlock_toxin" => On(StatusPlace.Body, "dark_toxin", Usual),
        _ => new(null, Usual, StatusPlace.Body),
    };

    /// <summary>
    /// Rows give only the middle of the path: "bad_burn" becomes "battle/status_bad_burn.efp".
    /// </summary>
    static StatusLook On(StatusPlace place, string effect, Color color) => new($"battle/status_{effect}.efp", color, place);

    /// <summary>Height over the feet and size of the effect, for a body that is so much larger than a man.</summary>
    public (float Height, float Scale) Fit(float top, float size) => Place switch
    {
        StatusPlace.Ground => (0, 0.92f * size),
        StatusPlace.Overhead => (top, 0.72f * (1 + (size - 1) / 2)),
        StatusPlace.Middle => (6.5f * size, 0.76f * size),
        _ => (8.5f * size, 0.92f * size),
    };

    /// <summary>What plays when it is cured.</summary>
    public static string CureOf(string key) => key switch
    {
        "burn" or "combust" => "battle/status_cure_burn.efp",
        "blind" or "myopia" or "darkness" => "battle/status_cure_blind.efp",
        "shock" => "battle/status_cure_eshock.efp",
        "freeze" or "frostbite" => "battle/status_cure_frostbite.efp",
        "poison" or "disease" => "battle/status_cure_poison.efp",
        "zombie" => "battle/status_cure_zombie.efp",
        _ => "skill/china/water_cure_effect_a.efp",
    };
}
