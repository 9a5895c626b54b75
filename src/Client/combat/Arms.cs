namespace Client;

/// <summary>The kinds of weapons, as the item catalog numbers them.</summary>
static class Arms
{
    public const int Sword = 2, Blade = 3, Spear = 4, Glaive = 5, Bow = 6;
    public const int OneHandSword = 7, TwoHandSword = 8, Axes = 9, WarlockRod = 10, Staff = 11, Crossbow = 12, Dagger = 13, Harp = 14, ClericRod = 15;
}
