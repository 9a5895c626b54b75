namespace Client;

/// <summary>How somebody of a party fights: it decides what he holds and wears, and which spells support him.</summary>
enum FightingStyle
{
    /// <summary>With the usual weapon of his people.</summary>
    Plain,

    // Of the East
    Glaive, Sword, FireSword, Bow, IceBow, Spear, InnerForce, Trade,

    // Of the West
    Shield, Wizard, Warlock, Cleric, Bard, Rogue,
}
