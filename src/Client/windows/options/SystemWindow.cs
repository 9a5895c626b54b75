/*
 * Draws a column of five buttons that lead to other windows, back to the choice of characters, or
 * out of the program. The first three swap this window for another through Change. The last two
 * leave the world: both stop without a word while a journey is under way, and otherwise save
 * before they go.
 */
namespace Client;

/// <summary>The menu of the program itself: options, help, other characters, the end.</summary>
sealed class SystemWindow : WorldWindow
{

    public override string KeyName => "system";

    public override void Refresh() => RefreshSystemWindow();

    void RefreshSystemWindow()
    {
        Clear(Content);
        var frame = OptionWindow.Panel(Content, "SysFrame", default, default, InnerFrame);
        frame.FillParent();
        // Raised by each button made, so the order of the calls is the order on screen: y is -20,
        // -55, -90 and so on.
        int row = 0;
        MakeSysMenuButton("BtnOption", "sys_option", "Tùy chọn", () => Change("option"));
        MakeSysMenuButton("BtnHelp", "sys_help", "Trợ giúp", () => OpenHelp(0));
        MakeSysMenuButton("BtnSupport", "sys_support", "Hỗ trợ khách hàng", () => OpenHelp(1));
        MakeSysMenuButton("BtnRestart", "sys_restart", "Chọn nhân vật", LeaveWorld);
        MakeSysMenuButton("BtnQuit", "sys_quit", "Thoát trò chơi", Quit);

        void MakeSysMenuButton(string name, string key, string label, Action action) =>
            MakeTz4Btn(frame, name, new(16, -20 - 35 * row++), new(160, 28), QelLocalization.T(key, label), action, null, 11,
                "interface/system/sys_button.png");
    }

    void Change(string key) => _owner.SwitchMainPopupWindow(KeyName, key);

    void OpenHelp(int tab)
    {
        // The page is chosen before the help window is shown, so that it opens on the right one.
        _owner.Help.Choose(tab);
        Change("help");
    }

    /// <summary>A journey decides where the character stands: nobody leaves in the middle of one.</summary>
    static bool MayLeave => !World.IsOnJourney;

    public static void SaveForGood()
    {
        // Brings the character's position up to date first, so that the save holds where he stands
        // now.
        World.SyncCharWorldPos();
        QelSaveProfileStore.SaveImmediate();
    }

    void LeaveWorld()
    {
        if (!MayLeave) return;
        SaveForGood();
        // Windows are closed before the change of scene, and after saving.
        _hud.CloseAllModals();
        var flow = QelGameFlowManager.Instance;
        if (flow) flow.GoToCharSelect(playIntroSpline: false);
    }

    static void Quit()
    {
        if (!MayLeave) return;
        SaveForGood();
        App.Quit();
    }
}
