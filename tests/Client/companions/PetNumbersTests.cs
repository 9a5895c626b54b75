/*
 * Holds the numbers of pets, mounts and carriers to fixed values: strength by level and hunger,
 * size and looks by age, the repair of old saves, and healing. Most of it calls static functions
 * of QelCompanionController with an item made on the spot, while a PlayerBench keeps the
 * surroundings alive. Only the healing test needs a controller that has been initialized. The save
 * test also depends on which items are loaded, and swaps the catalogue halfway.
 */
namespace Client.Tests;

public class PetNumbersTests
{
    /// <summary>
    /// No hero is passed, so the numbers rest on item, level and hunger alone.
    /// </summary>
    static QelCompanionController.QelCosAuthenticStats Of(string code, string subType, int level, int hunger = 1000) =>
        QelCompanionController.ComputeAuthenticStats(new() { code = code, subType = subType }, level, hunger, 28, null);

    /// <summary>
    /// With hunger at 299 the wolf of level 1 keeps its health and speed, but attack, defence and
    /// hit rate are halved and fractions dropped: 13 becomes 6, and 27 becomes 13.
    /// </summary>
    [Theory]
    [InlineData("COS_P_WOLF", 1, 1000, 360, 12, 16, 8, 13, 27, 7.5f)]
    [InlineData("COS_P_WOLF", 40, 1000, 6858, 172, 226, 199, 318, 105, -1)]
    [InlineData("COS_P_WOLF", 90, 1000, 28908, 405, 534, 812, 1300, 157, 14.4f)]
    [InlineData("COS_P_WHITEWOLF", 80, 1000, 28908, 453, 598, 812, 1300, 157, 14.4f)]
    [InlineData("COS_P_BEAR", 40, 1000, 6858, 161, 213, 199, 318, 105, 6.8f)]
    [InlineData("COS_P_WOLF", 1, 299, 360, 6, 8, 4, 6, 13, 7.5f)]
    public void FightersGrow(string code, int level, int hunger, int hp, int least, int most, int phy, int mag, int hit, float run)
    {
        using var player = new PlayerBench();
        var pet = Of(code, "attack_pet", level, hunger);
        Assert.Equal((hp, least, most, phy, mag, hit), (pet.maxHp, pet.phyAtkMin, pet.phyAtkMax, pet.phyDef, pet.magDef, pet.hitRate));
        // A run of -1 in a row means that the speed is not checked.
        if (run > 0) Assert.Equal(run, pet.runSpeedMs, 0.001f);
    }

    /// <summary>
    /// The first number is the owner's level, the second the animal's. One owner level, 105 to 106,
    /// lifts the buffalo from 125 to 140, while the unicorn has 75 even under an owner of level 3.
    /// Mounts carry nothing.
    /// </summary>
    [Theory]
    [InlineData("ITEM_COS_T_BUFFALO", 106, 140, 461075, 5, 4200)]
    [InlineData("ITEM_COS_T_BUFFALO", 105, 125, 307628, 5, 4200)]
    [InlineData("ITEM_COS_T_DONKEY_CAMEL2", 1, 45, 24857, 3.6f, 2480)]
    [InlineData("ITEM_COS_C_UNICORN", 3, 75, 8875, 12, 0)]
    [InlineData("ITEM_COS_C_TIGER", 3, 15, 726, 15, 0)]
    public void CarriersAndMountsFollowTheirTables(string code, int ownerLevel, int level, int hp, float run, int cargo)
    {
        using var player = new PlayerBench();
        var animal = Of(code, "", ownerLevel);
        Assert.Equal((level, hp, run, cargo), (animal.level, animal.maxHp, animal.runSpeedMs, animal.cargoMaxUnits));
    }

    /// <summary>
    /// At 40 the wolf changes to its grown model and its scale falls from 1.35 back to 1, so scale
    /// and model must switch at the same level. A kind without such forms, like the monkey, keeps
    /// the model and icon of its item.
    /// </summary>
    [Theory]
    [InlineData("WOLF", 39, 1.35f, 20.52f, "res/cos/p_wolf_01.bsr", "icon/cos/cos_p_wolf_01.png")]
    [InlineData("WOLF", 40, 1, 18.8f, "res/cos/p_wolf_02.bsr", "icon/cos/cos_p_wolf_02.png")]
    [InlineData("BEAR", 39, 0.6f, 14.4f, "res/cos/p_bear01.bsr", "icon/cos/cos_p_bear.png")]
    [InlineData("WOLF_WHITE_SMALL", 40, 1, 15.8f, "res/cos/p_wolf_white_01.bsr", "icon/cos/cos_p_wolf_white_01.png")]
    [InlineData("MONKEY", 1, 1, 15.2f, "own.bsr", "own.ddj")]
    public void TheyLookTheirAge(string kind, int level, float size, float plate, string model, string icon)
    {
        var item = new QelGameItemDef { code = "ITEM_COS_P_" + kind, subType = "attack_pet", bsr = "own.bsr", icon = "own" };
        Assert.Equal(size, QelCompanionController.ComputeAttackPetGrowthScale(item.code, level, out float height), 0.001f);
        Assert.Equal(plate, height, 0.001f);
        Assert.Equal((model, icon),
            (QelCompanionController.ResolveCosBsrPath(item, level), QelCompanionController.ResolveCosPortraitIconPath(item, level)));
    }

    /// <summary>
    /// The camel has no subType and can be known only by its code. No item has id 9.
    /// </summary>
    const string Pets = """{"id":1,"subType":"attack_pet"},{"id":2,"subType":"grab_pet"},{"id":3,"code":"COS_T_CAMEL1"},{"id":4,"subType":"mount"}""";

    [Fact]
    public void OldSavesFindTheirPetsAgain()
    {
        // Not a using, because it has to go before the end, when the catalogue is emptied.
        var player = new PlayerBench(Pets);
        var hero = new QelSavedCharacter { activePetItemId = 1, petCustomName = "Vện", activeMountItemId = 3, activeTransportItemId = 9,
            activeGrabPetItemId = 2, grabPetRentalDays = int.MaxValue };
        QelCompanionController.EnsureCosSlotsMigrated(hero);
        // The old slot is cleared once its pet has moved, so a later run finds nothing to move.
        Assert.Equal((1, "Vện", 0), (hero.activeAttackPetItemId, hero.attackPetCustomName, hero.activePetItemId));
        // The camel stood in the mount's slot and belongs in the transport's, where it replaces
        // the 9 that no item has.
        Assert.Equal((3, 0), (hero.activeTransportItemId, hero.activeMountItemId));
        // Endless rental days are held to 3650. The range leaves room for the time that passes
        // before the reading.
        Assert.InRange(QelCompanionController.GetGrabPetRemainingTime(hero).TotalDays, 3649, 3650);
        (hero.activePetItemId, hero.grabPetExpireUtcTicks) = (1, Clock.UtcNow.AddSeconds(7200).Ticks);
        Assert.Equal("2 giờ 0 phút", QelCompanionController.FormatGrabPetRemainingTime(hero));
        // The two hours left count as one whole day, and the hero's own time goes before the 28
        // passed in.
        Assert.Equal(1, QelCompanionController.ComputeAuthenticStats(QelWorldDatabase.Instance.GetItem(2), 1, 1000, 28, hero).rentalDays);

        player.Dispose();
        using var nothingLoaded = new CatalogWorld();
        QelCompanionController.EnsureCosSlotsMigrated(hero);
        // With no items loaded nobody can tell what the pet is, so the save must stay untouched;
        // moving or clearing it would lose the pet.
        Assert.Equal(1, hero.activePetItemId);
    }

    [Fact]
    public void PotionsHealOnlyWhatIsMissing()
    {
        using var player = new PlayerBench(Pets, hero: new() { activeTransportItemId = 3, activeTransportHp = 100 });
        var pets = player.World.CompanionCtrl;
        // Must come before the health is read, as it ties the controller to this hero and his
        // saved 100.
        pets.Initialize(player.World.PlayerCtrl, player.Stats, pets.Node.Need<QelCharacterAssembler>());
        Assert.Equal((100, 13141), (pets.TransportCurrentHp, pets.TransportMaxHp));
        // Even a potion of 0 heals one point, from 100 to 101.
        Assert.True(pets.HealTransportPet(0));
        Assert.Equal(101, player.Hero.activeTransportHp);
        // Added plainly, this would overflow an int; the result must stop at the maximum.
        Assert.True(pets.HealTransportPet(int.MaxValue));
        // The tuple is filled from left to right, so the health is read before the last attempts.
        // Both fail: the camel is whole, and the hero has no attack pet.
        Assert.Equal((13141, false, false), (player.Hero.activeTransportHp, pets.HealTransportPet(5), pets.HealAttackPet(5)));
    }
}
