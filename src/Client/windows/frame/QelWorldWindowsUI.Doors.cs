namespace Client;

// What others ask of single windows.
public sealed partial class QelWorldWindowsUI
{
    public void RefreshCharWindowIfOpen() => Character.RefreshIfOpen();

    public void OpenInventory(bool avatarMode) => Bag.OpenInventory(avatarMode);
    public bool IsScreenPointOverInventory(Vector2 pixel) => Bag.IsOpen && Bag.Window.Covers(pixel);
    public void UpdateInvCooldowns() => Bag.UpdateInvCooldowns();

    public bool OpenReverseReturnModal(int inventoryIndex, int itemId) => Return.OpenReverseReturnModal(inventoryIndex, itemId);

    public void OpenNpcDialogue(QelNpcSpawnDef? npc) => Talk.OpenNpcDialogue(npc);
    public void OpenNpcStoreMode(int groupIdx) => Npc.OpenNpcStoreMode(groupIdx);
    public void OpenNpcStorageMode() => Npc.OpenNpcStorageMode();
    public void OpenTeleportBoard(QelCityDef? currentCity) => Npc.OpenTeleportBoard(currentCity);
    public void OpenFerryBoard(QelFerryDockDef? srcDock) => Npc.OpenFerryBoard(srcDock);
    public bool OpenCurrentCitySpecialtyShop() => Npc.OpenCurrentCitySpecialtyShop();
    public bool IsSpecialtyShopOpen => Npc.IsSpecialtyShopOpen;
    public bool IsThiefSpecialtyNpcActive => Npc.IsThiefSpecialtyNpcActive;
    public void RefreshActiveNpcWindow() => Npc.RefreshActiveNpcWindow();
    internal void OpenLearnRecipeWindow() => Recipes.OpenLearnRecipeWindow();

    public void ApplyOptionsToWorld() => Options.ApplyOptionsToWorld();
}
