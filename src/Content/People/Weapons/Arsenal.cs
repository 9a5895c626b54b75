namespace Humans;

/// <summary>
/// All weapons and shields, each degree in the metal and with the edge, guard and stones of its picture in the bag (Temper, EdgeLine, Fittings).
/// Handle and radius come from the game's table of grips.
/// </summary>
public static class Arsenal
{
    public static readonly string[] East = ["sword", "blade", "spear", "tblade", "bow", "shield"],
        West = ["sword", "tsword", "axe_r", "axe_l", "dagger_r", "dagger_l", "darkstaff", "tstaff", "staff", "crossbow", "harp", "shield"];

    public static Thing Make(bool east, string kind, Rank look) => (east, kind) switch
    {
        (true, "sword") => EastBlades.StraightSword(look),
        (true, "blade") => EastBlades.Sabre(look),
        (true, "spear") => EastBlades.Spear(look),
        (true, "tblade") => Glaives.Of(look),
        (true, "bow") => Ranged.Bow(look),
        (true, _) => Shield(true, look.Degree),
        (_, "sword") => WestBlades.KnightSword(look, false),
        (_, "tsword") => WestBlades.KnightSword(look, true),
        (_, "axe_r") => Axes.Axe(look, 1),
        (_, "axe_l") => Axes.Axe(look, -1),
        (_, "dagger_r") => WestBlades.Dagger(look, 1),
        (_, "dagger_l") => WestBlades.Dagger(look, -1),
        (_, "darkstaff") => Staffs.DarkStaff(look),
        (_, "tstaff") => Staffs.GreatStaff(look),
        (_, "staff") => Staffs.Rod(look),
        (_, "crossbow") => Ranged.Crossbow(look),
        (_, "harp") => Ranged.Harp(look),
        _ => Shield(false, look.Degree),
    };

    /// <summary>Shields show so much colour that each degree from 1 to 8 has its own.</summary>
    public static Thing Shield(bool east, int degree) => east ? Shields.RoundShield(degree) : Shields.KiteShield(degree);

    public static Thing Arrow() => Ranged.Arrow();
}
