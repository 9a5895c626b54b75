namespace Client;

// What the player sees and hears of all this.
public sealed partial class QelPlayerStats
{
    static QelWorldManager World => QelWorldManager.Instance;
    static QelWorldHudUI Hud => QelWorldManager.ActiveHud;
    static QelPlayerController? Controller => World is var world && world ? world.PlayerCtrl : null;
    static QelCharacterAssembler? Figure => Controller is var controller && controller ? controller.Assembler : null;

    static void Toast(string text) => QelWorldManager.Tell(text);

    static void ShowBuffs()
    {
        QelVfxPlayer.EnsureBuffAuraEmitter(World);
        QelEfpRuntime.EnsureLoopingBuffEfp(World);
    }

    void ShowBerserk()
    {
        if (Figure is var figure && figure) figure.SyncBerserkVisuals(IsBerserkActive, HwanLevel, IsBerserkLinkActive);
    }

    static void RefreshClothes()
    {
        if (World is var world && world) world.RefreshPlayerEquipmentVisuals(updatePose: true);
    }
}
