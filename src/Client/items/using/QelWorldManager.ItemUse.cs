namespace Client;

// Using what is in the bag: each sort of thing has its way.
public sealed partial class QelWorldManager
{
    /// <summary>Whatever a double click on something in the bag does: drink it, wear it, read it, call it.</summary>
    public void UseOrEquipInventoryIndex(int idx)
    {
        if (CharData is not { } character || At(character.inventory, idx) is not var (entry, item)) return;
        switch (item.slot)
        {
            case "alchemy":
                OpenAlchemyFor(entry, item);
                break;
            case "talisman":
                TryRegisterTalisman(idx);
                break;
            case "pet":
                ToggleSummonPetOrMount(item);
                break;
            case "pet_equip":
                EquipPet(character, entry, item);
                break;
            case "booth":
                ChooseBooth(character, item);
                break;
            case "consumable":
                new ItemUse(this, character, entry, item).Begin();
                break;
            default:
                EquipFromBag(character, entry, item);
                break;
        }
    }

    internal void OpenAlchemyFor(QelInvItemEntry entry, QelGameItemDef item)
    {
        Hud.OpenWindow("alchemy");
        Hud.MenuFeatures.Alchemy.LayOnBench(entry);
        Toast($"Đã mở Giả kim để sử dụng {item.name}.");
    }
}
