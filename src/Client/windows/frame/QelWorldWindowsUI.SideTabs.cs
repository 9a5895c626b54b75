/*
 * Hangs a rail of tabs on a window's left side, one tab for each entry of MainPopupSideTabs, and
 * lets a click change from that window to another. Each window has a rail of its own, whose
 * highlighted tab is settled when it is built, from the key given to AttachMainPopupSideTabs. The
 * hero's tab of every rail is also kept in _characterTabs, so that ShowFace can change its picture
 * later.
 */
namespace Client;

// The rail of tabs at the left of the windows that a player changes between.
public sealed partial class QelWorldWindowsUI
{
    const string TabPictures = "interface/mainpopup/main_sysbutton_";

    /// <summary>
    /// From top to bottom. A key must be one that SetWindowOpen knows, or the click closes the
    /// present window and opens none; the picture is the ending after TabPictures.
    /// </summary>
    static readonly (string Key, string Picture, string Title, string Tooltip)[] MainPopupSideTabs =
    [
        ("char", "character", "Thông tin Nhân vật (C)", "Xem chỉ số nhân vật, cộng điểm Tiềm năng và trạng thái Nghề nghiệp."),
        ("inv", "inventory", "Hành trang & Trang bị (I)", "Quản lý 3 trang Hành trang, Trang bị chiến đấu và Thời trang Avatar."),
        ("skill", "skill", "Kỹ năng (K)", "Nâng cấp Tuyệt kỹ, học Kỹ năng và xem mô phỏng 3D."),
        ("action", "action", "Hành động & Biểu cảm (H)", "Thực hiện các hành động cơ bản và biểu cảm nhân vật."),
        ("party", "party", "Tổ đội (P)", "Xem thông tin Tổ đội hiện tại, thiết lập chia EXP/Vật phẩm và chiêu mộ đồng đội."),
        ("quest", "quest", "Nhiệm vụ (Q)", "Theo dõi tiến độ nhiệm vụ đang nhận và phần thưởng."),
        ("academy", "apprenticeship", "Học viện (L)", "Hệ thống Sư Đồ, danh dự Học viện và phần thưởng thăng cấp."),
    ];

    /// <summary>
    /// IsOpen tells whether the tab stands for its rail's own window, not whether that window is
    /// showing now.
    /// </summary>
    readonly List<(Button Tab, bool IsOpen)> _characterTabs = [];

    /// <summary>The tab of the hero's own window shows somebody of his people and sex, whom the ending names.</summary>
    internal void ShowFace(string who)
    {
        // Without a picture for this ending the general one is used.
        string picture = "character" + (UiSp($"{TabPictures}character{who}.png") != null ? who : "");
        foreach (var (tab, isOpen) in _characterTabs) ShowTab(tab, picture, isOpen);
    }

    /// <summary>
    /// An open tab wears one fixed picture, the pressed one if it exists, then the focused, then
    /// the plain. Others change with the button's state.
    /// </summary>
    static void ShowTab(Button tab, string picture, bool isOpen)
    {
        string path = TabPictures + picture;
        if (!isOpen) QelUiFactory.ApplyButtonSpriteState(tab, path + ".ddj");
        else if (tab.Target is Image image) image.Wear(UiSp(path + "_press.png") ?? UiSp(path + "_focus.png") ?? UiSp(path + ".png"));
    }

    public void AttachMainPopupSideTabs(UiNode window, string activeKey)
    {
        // A height of 372 gives 1.09, while 412 is held to 1.18, so the window needs its size
        // before this call.
        float scale = Math.Clamp((window.Height - 14) / 328, 0.95f, 1.18f);   // follows the window's height
        var rail = UiNode.Hang(window, "MainPopupSideTabRail", new(0, 0.52f), new(-42 * scale, 0), scale * new Vector2(48, 328));
        rail.MoveToBack();
        AddQelSprite(rail, UiSp("interface/mainpopup/main_systab_02.png") ?? UiSp("interface/mainpopup/main_systab.png"), Color.White, raycast: true);
        // The fitter must already be on the window; it is told of the room that the rail takes.
        window.Need<QelMobileWindowFitter>().SetLeftRailExtraWidth(56, rail);
        // Tabs of 28 stand 42 apart from 23 down, so the seventh ends at 303 of the rail's 328,
        // before scaling.
        for (int i = 0; i < MainPopupSideTabs.Length; i++)
            AddTab(UiNode.TopLeft(rail, "SideTab_" + MainPopupSideTabs[i].Key, 6 * scale, (42 * i + 23) * scale, 28 * scale, 28 * scale), i,
                activeKey);
    }

    void AddTab(UiNode node, int index, string activeKey)
    {
        var (key, picture, title, tooltip) = MainPopupSideTabs[index];
        bool isActive = key.Is(activeKey);
        var image = node.Add<Image>();
        var button = node.Add<Button>();
        // The open tab is tinted warm and gives up the button's own tints, which would otherwise
        // colour it by state.
        if (isActive) (image.Color, button.Tints) = (new(1, 0.96f, 0.8f), ButtonTints.None);
        ShowTab(button, picture, isActive);
        if (key == "char") _characterTabs.Add((button, isActive));
        button.Clicked += () =>
        {
            QelAudioManager.Instance.PlayUiClick();
            // On the open window's own tab both keys are equal, and the window is refreshed
            // instead of closed.
            SwitchMainPopupWindow(activeKey, key);
        };
        // Given as functions, so the title can name the key that the player has chosen since the
        // rail was built.
        node.Add<QelHudSimpleTooltip>().Configure(_hud, () => QelKeybindStore.WithKey(title, key),
            () => isActive ? tooltip + "\n<color=#f4dc5e>(Đang mở)</color>" : tooltip);
    }
}
