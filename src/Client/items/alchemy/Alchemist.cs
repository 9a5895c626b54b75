namespace Client;

/// <summary>
/// What a hero does as an alchemist with the things of his bag. A refusal changes nothing; whoever lets him work shows what comes of it and saves.
/// </summary>
/// <param name="hero">Whose bag it is.</param>
/// <param name="onlyAsks">Then he only says what he would refuse: nothing is taken or made.</param>
sealed partial class Alchemist(QelSavedCharacter hero, bool onlyAsks = false)
{
    static readonly string[] NotWorn = ["consumable", "alchemy", "talisman", "pet"];

    /// <summary>The answer to who only asks.</summary>
    static readonly AlchemyOutcome Possible = new(true, "");

    int FreePlaces => QelWorldManager.GetEffectiveMaxInventorySlots(hero) - hero.inventory.Count;

    static AlchemyOutcome Refuse(string why) => new(false, why);
    static AlchemyOutcome Fail(string told) => new(true, told) { Sound = audio => audio.PlayAlchemyFailure() };
    static AlchemyOutcome Succeed(string told, Glint glint) =>
        new(true, told) { Succeeded = true, Sound = audio => audio.PlayAlchemySuccess(), Glint = glint };

    /// <summary>Who only asks may still wear it.</summary>
    bool Holds([NotNullWhen(true)] QelInvItemEntry? entry) => entry != null && (onlyAsks || hero.inventory.Contains(entry));

    int Count(string code) => AlchemySupplies.Count(hero, code);
    void Spend(string code) => AlchemySupplies.Spend(hero, code, 1);

    static QelGameItemDef? ItemOf(QelInvItemEntry entry) => QelWorldDatabase.Instance.GetItem(entry.itemId);

    /// <summary>A single piece of gear; null for all else. What lies in a stack is never worked on: it would all be lost together.</summary>
    static QelGameItemDef? GearOf(QelInvItemEntry entry) =>
        ItemOf(entry) is { maxStack: <= 1 } item && entry.count <= 1 && !NotWorn.Contains(item.slot) ? item : null;
}
