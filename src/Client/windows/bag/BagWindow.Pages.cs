/*
 * Builds the three page tabs of the bag once and recolours them at each refresh. A press on a tab
 * stores its number in _invPage and asks for a refresh, after which ShowBag fills the same 32
 * slots from that page's part of the inventory. Locked pages keep their press handler and differ
 * in looks alone.
 */
namespace Client;

// Three pages of the bag. Those that the character has no room for yet can be looked at.
sealed partial class BagWindow
{
    /// <summary>
    /// Four columns and 32 slots make 8 rows, and three pages make 96 slots. AboutPages needs one
    /// text per page.
    /// </summary>
    const int BagColumns = 4, BagPageSlots = 32, BagPages = 3;

    static readonly string[] AboutPages =
    [
        "Trang 1 (32 ô hành trang cơ bản từ Cấp 1).",
        "Trang 2 (Chưa mở khóa mặc định — Hoàn thành chuỗi Nhiệm vụ Mở rộng Túi đồ Cấp 5 / 30 / 45 / 60 tại NPC Tạp Hóa hoặc dùng Vật phẩm mở rộng " +
            "thùng đồ).",
        "Trang 3 (Ô mở rộng hành trang — Mở khóa tối đa 96 ô qua Nhiệm vụ Mở rộng Túi đồ và Vật phẩm mở rộng thùng đồ).",
    ];

    readonly Image[] _invPageBgs = new Image[BagPages];
    readonly TextBlock[] _invPageLbls = new TextBlock[BagPages];

    void BuildPageTabs()
    {
        for (int i = 0; i < BagPages; i++)
        {
            // The handlers need their own copy: a for loop has one i for all closures, which would
            // be 3 by the time of a press and point past AboutPages.
            int page = i;
            var tab = UiNode.TopLeftUp(Content, "InvPageTab_" + (i + 1), 6 + 76 * i, -2, 74, 25);
            _invPageBgs[i] = tab.Add<Image>();
            _invPageLbls[i] = Words(tab, "Lbl", default, new(74, 24), $"Trang {i + 1}", Color.White, 10, TextAlign.MiddleCentre, bold: true);
            // The selected entry is dropped because it lies on the page being left.
            Press(tab, () =>
            {
                (_invPage, _selectedEntry) = (page, null);
                _owner.RefreshWindow(KeyName);
            });
            tab.Add<QelHudSimpleTooltip>().Configure(_hud, () => $"Hành trang — Trang {page + 1}", () => AboutPages[page]);
        }
    }

    void ShowPageTabs(QelSavedCharacter ch)
    {
        int capacity = QelWorldManager.GetEffectiveMaxInventorySlots(ch);
        for (int i = 0; i < BagPages; i++)
        {
            // A page is open as soon as its first slot is. With a capacity of 45, page 2 begins at
            // index 32 and is open though partly locked; page 3 begins at 64 and is not.
            bool isShown = i == _invPage, isOpen = BagPageSlots * i < capacity;
            // The shown page gets the "on" picture even when locked. A locked page falls back to
            // the "off" picture if there is no "disable" one, and an open page goes straight to
            // "off".
            var picture = isShown ? UiSp(TabPicture + "_on.png")
                : (isOpen ? null : UiSp(TabPicture + "_disable.png")) ?? UiSp(TabPicture + "_off.png");
            _invPageBgs[i].Wear(picture);
            _invPageBgs[i].Color = isOpen ? Color.White : new(0.68f, 0.7f, 0.75f, 0.85f);
            _invPageLbls[i].Color = isShown ? Color.White : isOpen ? new(0.84f, 0.86f, 0.9f) : new(0.55f, 0.58f, 0.64f, 0.92f);
        }
    }
}
