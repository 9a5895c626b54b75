namespace Client.Tests;

/// <summary>Each piece of gear, costume and suit is put on: it is heard and, jewellery aside, seen and told from those of other degrees.</summary>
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
        string bare = Look();
        var degrees = new Dictionary<(int Gender, string Look), int>();
        var gear = QelWorldDatabase.Instance.Items.Where(
            item => item.slot is not ("consumable" or "alchemy" or "talisman" or "pet" or "pet_equip" or "booth"));
        foreach (var item in gear.Where(item => item.race == (int)race || item.race < 0).ToArray())
        {
            (Hero.gender, Hero.jobType) = (Math.Max(0, item.reqGender), QelJobTradeSystem.GetSuitJobType(item));
            Hero.inventory = [new() { itemId = item.id, count = 1 }];
            _adventure.Host.Frame();
            IsHeard();
            World.UseOrEquipInventoryIndex(0);
            string slot = EquipSlot.All.FirstOrDefault(slot => WornItems.IdAt(Hero, slot) == item.id, "");
            Ask(slot.Length > 0, item.code + " cannot be worn");
            Ask(IsHeard(), item.code + " is put on without a sound");
            Ask(Parts().TrueForAll(part => part is not SkinnedRenderer || part.LampLight > 0), item.code + " is black at night");
            if (item.slot is not ("ring" or "necklace" or "earring"))
            {
                string look = Look();
                Ask(look != bare, item.code + " cannot be seen");
                Ask(degrees.TryAdd((item.reqGender, look), item.degree) || degrees[(item.reqGender, look)] == item.degree,
                    item.code + " looks like another degree");
            }
            WornItems.IdAt(Hero, slot) = 0;
            World.RefreshPlayerEquipmentVisuals(updatePose: false);
        }
        End();
    }

    List<Renderer> Parts()
    {
        List<Renderer> parts = [];
        World.PlayerCtrl.Assembler.Node.Collect(parts);
        return parts;
    }

    /// <summary>What the figure is made of now, and in which colours.</summary>
    string Look() => string.Join(',', Parts().Select(part =>
    {
        var mesh = part is SkinnedRenderer skin ? skin.Mesh : (part as MeshRenderer)?.Mesh;
        uint paint = mesh ? mesh.Colors.Aggregate(0u, (sum, colour) => unchecked(sum * 31 + colour)) : 0;
        return $"{mesh?.VertexCount} {paint} {part.Material?.MainTexture?.Name} {part.Material?.Color}";
    }).Order());
}
