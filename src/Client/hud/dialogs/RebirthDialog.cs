/*
 * Runs the choice of a dead player between reviving on the spot, reviving in town and waiting for
 * help. Build makes two things under the HUD root, the dialog box and a separate button that
 * reopens it, and has to run before Show or Hide. Show opens the box and starts a short delay
 * during which its choices are ignored. A revival hides everything and then calls the world, while
 * waiting only swaps the box for the button. Hide clears both, whichever of them is up.
 */
namespace Client;

/// <summary>The player lies dead and chooses how to come back, or waits for help with a button at the top that asks again.</summary>
sealed class RebirthDialog
{
    const string ButtonPicture = "interface/messagebox/msgbox_rebirth_button";
    const double Fright = 0.8;   // seconds: who was clicking to get away has not chosen anything yet

    static readonly Color Paper = new(0.98f, 0.95f, 0.84f);

    QelWorldHudUI _hud = null!;
    /// <summary>
    /// Clicks on the choices count from this moment of the unscaled clock; 0 means at once.
    /// </summary>
    double _choosesFrom;
    UiNode _box = null!, _askAgain = null!;
    TextBlock _town = null!;

    QelWorldManager World => _hud.World;

    public void Build(QelWorldHudUI hud)
    {
        _hud = hud;
        var box = _box = MakeBox(hud.HudRoot, "DeathModal_Rebirth", new(0.5f), new(0.5f), default, new(286, 288),
            new(0.08f, 0.085f, 0.095f, 0.98f), 0.5f);
        box.Add<Canvas>();
        // With neither tile picture present, the box keeps the plain dark colour it was made with.
        if ((UiSp("interface/ifcommon/bg_tile/com_bg_tile_b.png") ?? UiSp("interface/ifcommon/bg_tile/com_bg_tile_a.png")) is { } tile)
        {
            box.Need<Image>().Sprite = tile;
            box.Need<Image>().Kind = ImageKind.Tiled;
            box.Need<Image>().Color = Color.White;
        }
        AddFrame(box, 12, "interface/messagebox/msgbox_window", "interface/frame/mframe_wnd");

        Text("Title", 14, 11, 258, 20, 12, new(1, 0.92f, 0.62f), bold: true).Text = "Hồi sinh";
        AddQelSprite(UiNode.Hang(box, "RebirthArt", new(0.5f, 1), new(0, -34), new(222, 78)), UiSp("interface/messagebox/msgbox_rebirth.png"),
            Color.White, false);
        Text("Desc1", 16, 118, 254, 20, 11, new(0.95f, 0.94f, 0.9f)).Text = "Nhân vật hiện đang <color=#FFD953>bất tỉnh</color>.";
        Text("Desc2", 16, 137, 254, 18, 11, new(0.88f, 0.87f, 0.82f)).Text = "Hãy chọn phương thức hồi sinh.";
        // Left empty here, because Show writes the town anew at each opening.
        _town = Text("CityHint", 16, 155, 254, 16, 10, new(0.94f, 0.82f, 0.48f, 0.95f));

        Choice("BtnRebirthHere", -178, "Hồi sinh tại vị trí hiện tại", () => ComeBack(world => world.RespawnAtCurrentSpot()));
        Choice("BtnRebirthPoint", -212, "Hồi sinh tại điểm chỉ định", () => ComeBack(world => world.RespawnInCurrentCity()));
        Choice("BtnRebirthWait", -246, "Đợi người khác giúp đỡ", WaitForHelp);
        // Hangs on the HUD root and not in the box, so that it can be seen while the box is
        // hidden. It calls Show directly and knows no delay.
        _askAgain = AddButton(hud.HudRoot, "DeathWaitReopenBtn", -112, 210, "Mở bảng Hồi sinh", Show, new(1, 0.92f, 0.58f));
        // Has to come last, since it touches both the box and the button made just above.
        Hide();

        void Choice(string name, float y, string label, Action choose) =>
            AddButton(box, name, y, 232, label, () =>
            {
                // A click that comes too early is dropped, not stored: with the box opened at
                // 100.0, choices work from 100.8 on.
                if (Clock.UnscaledNow >= _choosesFrom) choose();
            }, Paper);

        // Takes y downwards from the top as a positive number and negates it, unlike Choice, whose
        // callers pass it negative already.
        TextBlock Text(string name, float x, float y, float w, float h, float size, Color color, bool bold = false) =>
            MakeSharpText(box, name, new(x, -y), new(w, h), size, TextAlign.MiddleCentre, color, bold);
    }

    static UiNode AddButton(UiNode parent, string name, float y, float width, string label, Action onClick, Color color)
    {
        var node = UiNode.Hang(parent, name, new(0.5f, 1), new(0, y), new(width, 30));
        FrontEnd.Show(node, UiSp(ButtonPicture + ".png"), new(0.32f, 0.28f, 0.2f, 0.96f));
        var button = node.Add<Button>();
        button.Clicked += onClick;
        QelUiFactory.ApplyButtonSpriteState(button, ButtonPicture + ".ddj");
        MakeSharpText(node, "Label", new(6, 0), new(width - 12, 30), 11, TextAlign.MiddleCentre, color, bold: true).Text = label;
        return node;
    }

    public void Show()
    {
        _town.Text = "Điểm chỉ định: " + RevivalTown;
        // Must read the button before the next line hides it: if it is up, the player is coming
        // back from waiting and may choose at once. Otherwise the delay starts, and it starts over
        // if Show is called while the box is already open.
        _choosesFrom = _askAgain.IsActiveSelf ? 0 : Clock.UnscaledNow + Fright;
        _askAgain.SetActive(false);
        _box.SetActive(true);
        _box.MoveToFront();
        QelLocalization.MarkUiDirty();
    }

    /// <summary>
    /// Takes the resurrection city, else the current one; without a world, a city or a name it
    /// falls back to a fixed town.
    /// </summary>
    string RevivalTown => (World ? World.GetResurrectCity() ?? World.CurrentCity : null)?.name is { Length: > 0 } town ? town : "Trường An";

    public void Hide()
    {
        _box.SetActive(false);
        _askAgain.SetActive(false);
    }

    void ComeBack(Action<QelWorldManager> how)
    {
        // Hidden before the world acts, so that a dialog which the revival itself might open is
        // not closed again.
        Hide();
        how(World);
    }

    void WaitForHelp()
    {
        // Nothing is sent to the world: the character stays as it is, and only the box gives way
        // to the button.
        _box.SetActive(false);
        _askAgain.SetActive(true);
        _askAgain.MoveToFront();
        _hud.ShowToast("Đang chờ hồi sinh — nhấn nút Hồi sinh phía trên để chọn lại.", logToChat: true);
    }
}
