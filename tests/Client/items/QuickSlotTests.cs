/*
 * Checks that quick slots saved in older layouts are moved to their present places, and that
 * skills and items stay in their own rows while a player arranges them. The first test needs only
 * a character, because the normalizing method is static; the second goes through a whole world.
 * Both write a slot as a letter for the kind and a number for the place, such as "i10".
 */
namespace Client.Tests;

public sealed class QuickSlotTests
{
    /// <summary>
    /// refId is the position in the text, so it tells which of two entries for one slot survived:
    /// "s4 s4" gives 0 and 1, and 1 is kept.
    /// </summary>
    static QelSavedCharacter Hero(int version, string slots) => new()
    {
        quickSlotsLayoutVersion = version,
        quickSlots = [.. slots.Split(' ')
            .Select((slot, at) => new QelQuickSlotEntry { slot = int.Parse(slot[1..]), kind = slot[0] == 's' ? "skill" : "item", refId = at })],
    };

    // s = skill, i = item, with its slot; the order in the file counts
    [Theory]
    [InlineData(15, "s0 s8 i12 i5 i14 s22", "s0 i10 i9 s19 s12 i20")]
    [InlineData(1204, "s4 s4 i14 s9 i8 s36", "s4 i8 s0 i20")]
    [InlineData(3, "s1 i11", "s1 i11")]
    public void OldLayoutsFindTheirPlace(int version, string before, string after)
    {
        using var host = Host.Headless();
        var hero = Hero(version, before);
        QelWorldManager.NormalizeQuickSlotRows(hero);
        Assert.Equal(after, string.Join(' ', hero.quickSlots.Select(entry => $"{entry.kind[0]}{entry.slot}")));
        Assert.Equal(1204, hero.quickSlotsLayoutVersion);
        if (version == 1204) Assert.Equal(1, hero.quickSlots[0].refId);   // the later one counts
    }

    [Fact]
    public void SkillsAndItemsKeepTheirRows()
    {
        using var pockets = new Pockets();
        var (world, hero) = (pockets.World, pockets.Hero);
        string Slots() => string.Join(' ', hero.quickSlots.Select(entry => $"{entry.kind[0]}{entry.slot}").Order());
        hero.quickSlots.Clear();
        // Skill at 9 and item at 3 leave no trace in the result, and at slot 2 skill 7 replaces
        // skill 1.
        world.AssignQuickSlot(9, "skill", 1);
        world.AssignQuickSlot(3, "item", 1);
        world.AssignQuickSlot(2, "skill", 1);
        world.AssignQuickSlot(2, "skill", 7);
        world.AssignQuickSlot(10, "item", Pockets.Item("ETC_HP_POTION_01").id);
        Assert.Equal("i10 s2", Slots());
        // A skill and an item do not change places across rows, but a skill moves to the empty
        // slot 14.
        world.SwapQuickSlots(2, 10);
        world.SwapQuickSlots(2, 14);
        Assert.Equal("i10 s14", Slots());
        // Running out of the item leaves the slot assigned, so it works again once potions are in
        // the bag.
        world.UseQuickSlot(10);
        Assert.Contains("Đã hết vật phẩm!", pockets.Told);
        pockets.Put("ETC_HP_POTION_01", 2);
        world.UseQuickSlot(10);
        Assert.Equal(1, pockets.Count("ETC_HP_POTION_01"));
        int ring = Pockets.Item("CH_RING_01_A").id;
        pockets.Put("CH_RING_01_A");
        world.AssignQuickSlot(11, "item", ring);
        // The first use puts the ring on; the second only reports that it is worn.
        world.UseQuickSlot(11);
        world.UseQuickSlot(11);
        Assert.Equal(ring, hero.ring1ItemId);
        Assert.Contains("Đang trang bị sẵn", pockets.Told);
        world.ClearQuickSlot(11);
        world.ClearQuickSlot(14);
        Assert.Equal("i10", Slots());
    }
}
