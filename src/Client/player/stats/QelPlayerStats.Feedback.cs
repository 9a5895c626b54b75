namespace Client;

// What the player sees and hears of all this.
public sealed partial class QelPlayerStats
{
    static QelWorldManager World => QelWorldManager.Instance;
    static QelWorldHudUI Hud => QelWorldManager.ActiveHud;
    static QelPlayerController Controller => World.PlayerCtrl;

    /// <summary>Not yet there while the saved hero is read.</summary>
    static QelCharacterAssembler? Figure => Controller.Assembler;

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

    static void RefreshClothes() => World.RefreshPlayerEquipmentVisuals(updatePose: true);
}
