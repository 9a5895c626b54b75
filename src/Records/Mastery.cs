namespace Records;

/// <summary>The thirteen ways of fighting, as the game's data numbers them.</summary>
public static class Mastery
{
    public const int Sword = 257, Spear = 258, Bow = 259, Cold = 273, Lightning = 274, Fire = 275, Water = 276;
    public const int Warrior = 513, Wizard = 514, Rogue = 515, Warlock = 516, Bard = 517, Cleric = 518;
}
