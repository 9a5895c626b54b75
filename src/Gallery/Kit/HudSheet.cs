/*
 * Builds a HUD and puts its windows under the HUD's root, not under Sheet, so ShowKit must set
 * _hud before the first call of Window. Widgets fills the shop with buttons, texts and pictures;
 * Slots fills the bag with items whose tooltips and drags go to the same _hud. A routine then
 * opens one tooltip, so that it shows without a pointer. The steps add a further window or a
 * tooltip near the right edge of the screen.
 */
using Client;
using static Client.HudKit;

namespace Gallery;

/// <summary>The HUD's building blocks in two windows that share the screen. Things in the bag have tooltips and can be dragged.</summary>
sealed class HudSheet : KitExhibit
{
    static readonly Color Gold = new(0.98f, 0.88f, 0.62f);

    QelWorldHudUI _hud = null!;
    UiNode _bag = null!;

    protected override void ShowKit()
    {
        _hud = QelWorldHudUI.Create();
        var shop = Window("Win_NPC", "Cửa hàng", 367, 496);
        _bag = Window("Win_Inventory", "Hành trang", 400, 420);
        Widgets(shop);
        Slots(_bag);
        Step("a third window", () => Window("Win_Skill", "Kỹ năng", 560, 420));
        Step("tooltip at the edge", () => _hud.ShowHoverTooltip("Kiếm", Describe(3), new(Screen.Width - 4, 4)));
        Routines.Start(Page, ShowTooltip());
    }

    IEnumerator<Wait> ShowTooltip()
    {
        // Slot 9 has to be a filled one: 9 % 3 is 0, while a slot such as 8 gets no tooltip in
        // Slots. The wait comes before the slot's position on the screen is read.
        yield return Wait.Seconds(0.3);
        ((UiNode)_bag.FindDeep("Slot 9")!).Need<IQelHoverTooltipProvider>().RefreshHoverTooltip(((UiNode)_bag.FindDeep("Slot 9")!).ScreenPosition);
    }

    UiNode Window(string name, string title, float w, float h)
    {
        var window = QelScreenScaler.CreateCenteredPanel(_hud.HudRoot, name, w, h);
        var ground = window.Add<Image>();
        (ground.Sprite, ground.Kind) = (UiSp("interface/ifcommon/bg_tile/com_bg_tile_a.png"), ImageKind.Tiled);
        AddFrame(window, 11, "interface/frame/mframe_wnd");
        MakeSharpText(window, "Title", new(0, -12), new(w, 20), 14, TextAlign.MiddleCentre, Gold, bold: true).Text = title;
        var close = CreateChildRect(window, "Close", w - 30, 8, 20, 20);
        close.Add<Image>();
        var button = close.Add<Button>();
        QelUiFactory.ApplyButtonSpriteState(button, "interface/ifcommon/com_windowclose.ddj");
        // Only hides the window; its nodes stay, and _bag still points to them.
        button.Clicked += () => window.SetActive(false);
        window.Add<QelMobileWindowFitter>().Configure(new(w, h));
        return window;
    }

    static void Widgets(UiNode shop)
    {
        for (int i = 0; i < 3; i++)
        {
            var button = MakeButton(shop, "Button", new(16 + i * 112, -44), new(104, 26), "Đối thoại", null, new(0.13f, 0.16f, 0.22f, 0.95f), 12);
            if (i > 0) Freeze(button, i == 1 ? "pointer" : "disabled");
        }
        // The text helpers take y as negative below the top edge, CreateChildRect takes it as
        // positive. That is why the sign is turned further down: after six rows y is -216, and
        // Room lies at 8 + 216 = 224.
        float y = -84;
        foreach (float size in (float[])[9, 10, 11, 12, 13, 15])
        {
            MakeText(shop, "Text", new(16, y), new(170, 20), size, TextAlign.MiddleLeft, Color.White).Text = $"Phí sửa chữa {size:0}";
            MakeSharpText(shop, "Sharp", new(190, y), new(170, 20), size, TextAlign.MiddleLeft, Color.White).Text = $"Phí sửa chữa {size:0}";
            y -= 22;
        }
        var room = CreateChildRect(shop, "Room", 14, 8 - y, 339, 30);
        // The width of 0 goes with stretchX: the box takes its width from Room, here 339, and only
        // the height of 30 is its own.
        var box = MakeBox(room, "Box", new(0, 1), new(1, 1), Vector2.Zero, new(0, 30), new(0, 0, 0, 0.4f), stretchX: true);
        AddGoldBorder(box, new(0.75f, 0.6f, 0.28f, 0.85f));
        MakeText(box, "Text", new(16, 0), new(330, 30), 12, TextAlign.MiddleLeft, Gold).Text = "Một ô rộng bằng cửa sổ";
        y -= 50;
        AddQelSprite(CreateChildRect(shop, "Disc", 16, -y, 64, 64), GetSoftCircleSprite(), Color.White, false);
        AddQelSprite(CreateChildRect(shop, "Mask", 90, -y, 64, 64), GetPureCircleMaskSprite(), Gold, false);
        // The sprite is null here, which shows how a picture that was not found looks.
        AddQelSprite(CreateChildRect(shop, "Missing", 164, -y, 64, 64), null, Color.White, false);
        AddQelSprite(CreateChildRect(shop, "Joystick", 238, -y, 64, 64), MobileHudSp("joy_outer"), Color.White, false);
        // As wide as the four pictures above it together: both end at 302.
        AddQelSprite(CreateChildRect(shop, "Glass", 16, -y + 74, 286, 40), MobileHudSlicedSp("chat_glass_panel", 12), Color.White, false);
    }

    void Slots(UiNode bag)
    {
        string[] icons = ["sword", "blade", "spear", "tblade", "bow", "shield"];
        for (int i = 0; i < 32; i++)
        {
            // The lambdas below need a copy of their own, since they would share i and find 32 in
            // it later. The number serves as plus, as level and as the index of the dragged item.
            int number = i;
            var slot = CreateChildRect(bag, $"Slot {i}", 24 + i % 8 * 44, 50 + i / 8 * 44, 40, 40);
            AddQelSprite(slot, UiSp("interface/ifcommon/com_slot.png"), Color.White, true);
            // Slots 2, 5, 8 and so on stay empty, with no icon, tooltip or drag; 22 of the 32 are
            // filled.
            if (i % 3 == 2) continue;
            var icon = UiSp($"icon/item/china/{icons[i % icons.Length]}_0{i % 8 + 1}.png");
            AddQelSprite(UiNode.Fill(slot, "Icon", 4, 4, 4, 4), icon, Color.White, false);
            // The texts are passed as functions, so they are made when the tooltip asks for them.
            slot.Add<QelHudSimpleTooltip>().Configure(_hud, () => $"<color=#74bfff>Kiếm (+{number})</color>", () => Describe(number),
                () => "interface/ifcommon/com_itemsign_magic.png");
            slot.Add<DraggedIcon>().Begin = () => QelUiDragManager.BeginDrag(_hud.CanvasComp, "item", number, icon, invIdx: number);
        }
    }

    static string Describe(int number) =>
        $"Yêu cầu cấp độ: {number}\n<color=#8cf59a>Tấn công vật lý 214 ~ 251 (+12 %)</color>\nĐộ bền 62/64\nKhoảng cách 0,6 m\n\n"
        + "Một thanh kiếm cổ, rèn từ thép của chín ngọn núi.";

    sealed class DraggedIcon : Component, IDragHandler
    {
        /// <summary>
        /// Starts as an action that does nothing, so a drag before Slots sets it needs no null
        /// check.
        /// </summary>
        public Action Begin = () => { };
        void IDragHandler.DragBegan(PointerEvent e) => Begin();
        void IDragHandler.DragMoved(PointerEvent e) { }
        void IDragHandler.DragEnded(PointerEvent e) => QelUiDragManager.EndDrag();
    }
}
