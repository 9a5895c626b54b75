/*
 * Puts on everything wearable in the catalog, one piece at a time, for each race. Each piece must
 * land in a slot, make a sound, be lit at night and, unless it is jewellery, change the set of
 * meshes compared with the bare figure. Look and Skins read that set from the assembled figure,
 * and End reports the faults gathered on the way.
 */
namespace Client.Tests;

/// <summary>Each piece of gear, costume and suit is put on: it is heard and, jewellery aside, seen.</summary>
public sealed class WearStory : Story, IDisposable
{
    Adventure _adventure = null!;

    protected override Adventure Adventure => _adventure;

    public void Dispose() => _adventure.Dispose();

    [Theory]
    [InlineData(QelRace.China)]
    [InlineData(QelRace.Europe)]
    public void EachPieceIsWorn(QelRace race)
    {
        _adventure = new(race, level: 80);
        Hero.masteries = [.. QelWorldDatabase.Instance.Masteries.Select(mastery => new QelLearnedMastery { masteryId = mastery.id, level = 80 })];
        foreach (string slot in EquipSlot.All) World.UnequipSlot(slot);
        // Measured once with all slots empty, so each round must leave the figure bare again.
        string bare = Look();
        var gear = QelWorldDatabase.Instance.Items.Where(item => item.slot is not ("consumable" or "alchemy" or "talisman" or "pet" or "pet_equip" or "booth"));
        // A race below 0 fits both races.
        foreach (var item in gear.Where(item => item.race == (int)race || item.race < 0).ToArray())
        {
            (Hero.gender, Hero.jobType) = (Math.Max(0, item.reqGender), QelJobTradeSystem.GetSuitJobType(item));
            // The piece is all he carries, so index 0 below is certain to be this one.
            Hero.inventory = [new() { itemId = item.id, count = 1 }];
            _adventure.Host.Frame();
            IsHeard();
            World.UseOrEquipInventoryIndex(0);
            // Searched by id in all slots, so it counts wherever the game put it.
            string slot = EquipSlot.All.FirstOrDefault(slot => WornItems.IdAt(Hero, slot) == item.id, "");
            Ask(slot.Length > 0, item.code + " cannot be worn");
            Ask(IsHeard(), item.code + " is put on without a sound");
            Ask(Skins().TrueForAll(skin => skin.LampLight > 0), item.code + " is black at night");
            Ask(Look() != bare || item.slot is "ring" or "necklace" or "earring", item.code + " cannot be seen");
            // Emptied directly, so that nothing goes back to the bag; the figure must then be
            // refreshed by hand.
            WornItems.IdAt(Hero, slot) = 0;
            World.RefreshPlayerEquipmentVisuals(updatePose: false);
        }
        End();
    }

    List<SkinnedRenderer> Skins()
    {
        List<SkinnedRenderer> skins = [];
        World.PlayerCtrl!.Assembler!.Node.Collect(skins);
        return skins;
    }

    /// <summary>What the figure is made of now.</summary>
    string Look()
    {
        List<MeshRenderer> things = [];
        World.PlayerCtrl!.Assembler!.Node.Collect(things);
        // Sorted, because only the meshes matter and not the order in which they are found.
        return string.Join(',', Skins().Select(skin => skin.Mesh?.Name).Concat(things.Select(thing => thing.Mesh?.Name)).Order());
    }
}
