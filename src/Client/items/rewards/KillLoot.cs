/*
 * Rolls the gold and the items that one dead monster leaves, from its grade, its level and the
 * level of its killer. Gold and Items are iterators: nothing is rolled until they are enumerated,
 * and a second pass would roll anew. Each kind of loot first passes Falls, which joins chance,
 * level factor and server rate; only then are the number and the pieces drawn. Pieces are found by
 * item codes put together here, and a code without an item gives nothing, save for potions, which
 * have a substitute.
 */
namespace Client;

/// <summary>What falls out of a dead monster (the drop table). Chance and the rates of the server decide; nothing here touches the world.</summary>
sealed class KillLoot(QelMobDef mob, KillGrade grade, QelSavedCharacter killer, int cityId)
{
    static readonly string[] Tablets =
    [
        "MAGICTABLET_STR", "MAGICTABLET_INT", "MAGICTABLET_HP", "MAGICTABLET_MP", "MAGICTABLET_LUCK", "MAGICTABLET_SOLID",
        "ATTRTABLET_PA", "ATTRTABLET_MA", "ATTRTABLET_PD", "ATTRTABLET_MD",
    ];

    static readonly string[] Recipes = ["WEAPON", "SHIELD", "ARMOR", "ACCESSARY"];

    static readonly string[] Stones =
    [
        "MAGICSTONE_STR", "MAGICSTONE_INT", "MAGICSTONE_LUCK", "MAGICSTONE_SOLID", "ATTRSTONE_PA", "ATTRSTONE_MA", "ATTRSTONE_PD", "ATTRSTONE_MD",
    ];

    /// <summary>
    /// Static fields are filled in the order of the text, so Stones must stand above this line.
    /// </summary>
    static readonly string[] UniqueStones = [.. Stones, "MAGICSTONE_ASTRAL", "MAGICSTONE_ATHANASIA"];

    /// <summary>Up to which chance it is what, and how many; without a name: something to shoot with.</summary>
    static readonly (float Below, string Code, (int Least, int Most) Unique, (int Least, int Most) Usual)[] Potions =
    [
        (0.36f, "HP_POTION_0", (8, 15), (1, 2)), (0.7f, "MP_POTION_0", (8, 15), (1, 2)), (0.84f, "CURE_ALL_0", (4, 9), (1, 1)),
        (0.94f, "ALL_POTION_0", (4, 8), (1, 1)), (2, "", (15, 44), (15, 44)),
    ];

    /// <summary>
    /// The first potion roll of a unique takes this row without a draw, so its limit of 0 is not
    /// read.
    /// </summary>
    static readonly (float, string, (int, int), (int, int)) FirstOfUnique = (0, "ALL_POTION_0", (6, 14), (6, 14));

    static T OneOf<T>(IReadOnlyList<T> all) => all[Rng.Range(0, all.Count)];

    public bool IsFromUnique => grade.IsUnique;

    /// <summary>Much weaker monsters leave less behind.</summary>
    internal float LevelFactor => grade.IsUnique ? 1 : (killer.level - mob.level) switch { <= 9 => 1, <= 14 => 0.4f, _ => 0.18f };

    /// <summary>
    /// Twelve levels above the monster, a chance of 0.28 at rate 1 becomes 0.4 × 0.28 = 0.112. A
    /// high rate can raise the chance no further than 1.
    /// </summary>
    bool Falls(float chance, float rate) => Rng.Hits(Math.Clamp(LevelFactor * chance * rate, 0, 1));

    /// <param name="bonusPct">What the player's socket stones add.</param>
    public IEnumerable<int> Gold(int bonusPct)
    {
        if (mob.goldDrop < 1 || !Falls(grade.GoldChance, QelServerRates.GoldDropRate)) yield break;
        // A bonus of 20 gives 1.2 and a negative one counts as 0. Uniques ignore it.
        float bonus = grade.IsUnique ? 1 : 1 + Math.Max(bonusPct, 0) * 0.01f;
        // The sum is shared among the piles and each varies by itself: 100 gold at factor 5 in two
        // piles is 250 each, then 200 to 305. No pile is below 1.
        for (int i = 0; i < grade.GoldPiles; i++)
            yield return (int)MathF.Max(
                MathF.Round(bonus * grade.GoldFactor * mob.goldDrop * QelServerRates.GoldAmountRate / grade.GoldPiles * Rng.Range(0.8f, 1.22f)), 1);
    }

    public IEnumerable<QelInvItemEntry> Items()
    {
        var world = QelWorldDatabase.Instance;
        if (Falls(grade.PotionChance, QelServerRates.PotionDropRate))
            for (int i = 0; i < grade.Potions; i++) if (Potion(i == 0) is { } potion) yield return potion;
        if (Falls(grade.GearChance, QelServerRates.EquipDropRate))
            for (int i = grade.RollGearCount(); i > 0; i--)
                if (world.RollMonsterDropEquipment(mob, cityId, killer.race, grade.Tier) is { } piece) yield return piece;
        // Each round draws its own material, so the two stacks of a unique may be of the same one.
        if (Falls(grade.RemainsChance, QelServerRates.AlchemyDropRate) && world.GetMonsterAlchemyMaterials(mob) is { Count: > 0 } remains)
            for (int i = grade.IsUnique ? 2 : 1; i > 0; i--)
                yield return new() { itemId = OneOf(remains).id, count = Rng.Range(grade.Remains.Least, grade.Remains.Most + 1) };

        string degree = QelWorldDatabase.GetDegreeForMobLevel(mob.level).ToString("00");
        foreach (var piece in Alchemy(grade.TabletChance, QelServerRates.AlchemyDropRate, () => $"{OneOf(Tablets)}_{degree}")) yield return piece;
        foreach (var piece in Alchemy(grade.RecipeChance, QelServerRates.ElixirDropRate, () => $"REINFORCE_RECIPE_{OneOf(Recipes)}_B"))
            yield return piece;
        foreach (var piece in Alchemy(grade.StoneChance, QelServerRates.StoneDropRate,
            () => $"{OneOf(grade.IsUnique ? UniqueStones : Stones)}_{degree}"))
            yield return piece;
    }

    IEnumerable<QelInvItemEntry> Alchemy(float chance, float rate, Func<string> code)
    {
        if (!Falls(chance, rate)) yield break;
        // The code is a function so that it draws anew for each piece; a ready string would make
        // them all alike.
        for (int i = grade.RollAlchemyCount(); i > 0; i--)
            if (QelWorldDatabase.Instance.GetItemByCode("ITEM_ETC_ARCHEMY_" + code()) is { } item) yield return new() { itemId = item.id };
    }

    QelInvItemEntry? Potion(bool isFirst)
    {
        var world = QelWorldDatabase.Instance;
        float u = Rng.Value;
        // The limits are cumulative: 0.75 passes 0.36 and 0.7 and stops at 0.84, the cure. The
        // last row, with limit 2, catches the rest.
        var (_, code, unique, usual) = isFirst && grade.IsUnique ? FirstOfUnique : Array.Find(Potions, row => u < row.Below);
        if (code.Length == 0) code = cityId == Towns.Constantinople ? "AMMO_BOLT_0" : "AMMO_ARROW_0";
        // The tier becomes the last digit of the code: level 30 gives 3, hence HP_POTION_03.
        // Ammunition stays at 1.
        int tier = code.StartsWith("AMMO") ? 1 : mob.level switch { <= 13 => 1, <= 27 => 2, <= 41 => 3, <= 59 => 4, _ => 5 };
        var (least, most) = grade.IsUnique ? unique : usual;
        var item = world.GetItemByCode($"ITEM_ETC_{code}{tier}") ?? world.GetItemByCode(u < 0.5f ? "ITEM_ETC_HP_POTION_01" : "ITEM_ETC_MP_POTION_01");
        // The upper end of Range is exclusive, hence the 1 added. A substitute potion keeps the
        // count of the row first drawn.
        return item == null ? null : new() { itemId = item.id, count = Rng.Range(least, most + 1) };
    }
}
