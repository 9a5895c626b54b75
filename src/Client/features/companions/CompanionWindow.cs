namespace Client;

/// <summary>What the windows of the four kinds of companions have in common.</summary>
abstract class CompanionWindow : FeatureWindow
{
    protected const string CommandArt = "icon/action/cos_cmd_";
    const string CommandFrame = "interface/animal/am_ctrl_window_";

    static readonly Color KeyColor = new(0.9f, 0.85f, 0.72f);

    protected static QelCompanionController Companions => World.CompanionCtrl;

    /// <param name="tab">0 to 2.</param>
    /// <param name="itemId">The companion; 0 for the one that was shown last.</param>
    public abstract void Choose(int tab, int itemId);

    protected static UiNode CompanionPanel(UiNode content, string name, Vector2 place, Vector2 size, Vector2 groundPlace, Vector2 groundSize)
    {
        var panel = PlainPanel(content, name, place, size);
        Paved(panel, "Bg01", groundPlace, groundSize);
        var frame = UiNode.TopLeftUp(panel, "GFrame", 8, -8, size.X - 16, size.Y - 16);
        AddFrame(frame, 7, "interface/frame/frameg_wnd");
        return panel;
    }

    protected static UiNode PlainPanel(UiNode content, string name, Vector2 place, Vector2 size)
    {
        var panel = Box(content, name, place, size, new(0.055f, 0.06f, 0.072f, 0.98f));
        AddInnerFrame(panel);
        return panel;
    }

    protected static void Paved(UiNode panel, string name, Vector2 place, Vector2 size) =>
        Stone(Box(panel, name, place, size, new(0.07f, 0.075f, 0.088f, 0.94f)), "Tile", 0, Color.White);

    /// <summary>With several companions a press shows the next.</summary>
    protected void Portrait(UiNode panel, Vector2 place, OwnedCompanions owned, int level, Color lit, string kind, Action<int> show,
        bool isCounted = false)
    {
        var box = Framed(panel, "Portrait", place, new(36, 36), new(0.04f, 0.045f, 0.058f, 0.96f),
            owned.IsOut ? lit : new(0.52f, 0.46f, 0.28f, 0.85f));
        if (owned.Shown is { } item)
            Icon(box, "Ic", new(3, -3), new(30, 30),
                UiSp(QelCompanionController.ResolveCosPortraitIconPath(item, level)) ?? QelWorldWindowsUI.IconOf(item));
        if (owned.All.Count < 2) return;
        Press(box, () => show(owned.NextId));
        Hint(box, () => $"Đổi {kind} đang xem", () => $"Bạn đang sở hữu {owned.All.Count} {kind}. Nhấp để chuyển đổi.");
        if (isCounted)
            Words(box, "SwIdx", new(0, -23), new(34, 12), $"{owned.Place + 1}/{owned.All.Count}", new(1, 0.94f, 0.52f), 8, TextAlign.LowerRight);
    }

    protected static UiNode NamePlate(UiNode panel, Vector2 place, float width, string name, Color color)
    {
        var box = Pic(panel, "NameBox", place, new(width, 24), PetArt + "pt_messagebox.png", new(0.05f, 0.055f, 0.07f, 0.96f), takesHits: false);
        Typed(Words(box, "Name", new(8, -2), new(width - 16, 20), "", color, 11, TextAlign.MiddleCentre, bold: true), name);
        return box;
    }

    protected static void DrawCosStatGaugeRow(UiNode panel, string name, Vector2 place, string label, string picture, float share, string value,
        Color? labelColor = null)
    {
        var row = Pic(panel, name, place, new(284, 24), PetArt + "pt_stat_window.png", new(0.06f, 0.065f, 0.08f, 0.96f), takesHits: false);
        Words(row, "Lbl", new(10, -5), new(36, 14), label, labelColor ?? new(0.95f, 0.9f, 0.74f), 10, bold: true);
        if (share > 0.001f) Pic(row, "Fill", new(51, -6), new(MathF.Min(share, 1) * 228, 12), PetArt + picture, new(0.84f, 0.25f, 0.24f),
            takesHits: false);
        Words(row, "Val", new(54, -5), new(222, 14), value, Color.White, 10, TextAlign.MiddleCentre);
    }

    /// <param name="valueX">In the panel, as x and y are.</param>
    protected static void StatPair(UiNode panel, float x, float valueX, float y, string key, string value, Color? color = null,
        Color? keyColor = null)
    {
        Words(panel, "K_" + key, new(x, -y), new(72, 15), key, keyColor ?? KeyColor);
        Words(panel, "V_" + key, new(valueX, -y), new(74, 15), value, color ?? Color.White);
    }

    protected readonly record struct CompanionCommand(string Name, string Icon, string Title, string About, Action Do, bool IsLit = false);

    /// <summary>A row of square slots in one frame.</summary>
    protected void DrawCommands(UiNode panel, Vector2 place, params ReadOnlySpan<CompanionCommand> commands)
    {
        for (int i = 0; i < commands.Length; i++)
            DrawTz4CosCmdSlot(panel, place + new Vector2(37 * i, 0), i == 0 ? "front.png" : i == commands.Length - 1 ? "end.png" : "middle.png",
                commands[i]);
    }

    void DrawTz4CosCmdSlot(UiNode panel, Vector2 place, string frame, CompanionCommand command)
    {
        var slot = Pic(panel, command.Name, place, new(36, 36), CommandFrame + frame, new(0.08f, 0.085f, 0.1f, 0.96f),
            command.IsLit ? new(1.18f, 1.12f, 0.78f) : null);
        Icon(slot, "Ic", new(5, -5), new(26, 26), UiSp($"{CommandArt}{command.Icon}.png"));
        if (command.IsLit) AddGoldBorder(slot, new(1, 0.9f, 0.42f, 0.92f));
        Press(slot, command.Do).IsOnce = true;
        Hint(slot, () => command.Title, () => command.About);
    }

    /// <summary>The name, or the field to type another one, and the button beside it.</summary>
    protected void NameRow(UiNode panel, Vector2 place, float width, float buttonWidth, string who, string shownName, Color color, string? ownName,
        bool isRenaming, Action begin, Action<string> save)
    {
        var (button, buttonSize) = (place + new Vector2(width + 4, 0), new Vector2(buttonWidth, 24));
        if (isRenaming)
        {
            var input = MakeInput(panel, "RenameInp", place, new(width, 24), $"Nhập tên {who}...", ownName, PetArt + "pt_messagebox.png", 18);
            MakeTz4Btn(panel, "BtnSaveName", button, buttonSize, "Lưu tên", () =>
            {
                string name = Trimmed(input);
                save(name);
                QelSaveProfileStore.Save();
                Companions.RefreshPetNameplateText();
                Tell(name.Length == 0 ? $"Đã khôi phục tên gốc {who}." : $"Đã đặt tên {who}: [{PlayerText.Name(name)}]!");
            }, fontSize: 10, spritePath: Common + "com_mall_button.png").PressOnEnter(input);
            return;
        }
        NamePlate(panel, place, width, shownName, color);
        MakeTz4Btn(panel, "BtnMakeName", button, buttonSize, "Đặt tên", begin, fontSize: 10, spritePath: Common + "com_mall_button.png");
    }

    protected void NoCompanion(UiNode panel, string text, Vector2 place, Vector2 size, Vector2 button, float buttonWidth = 152)
    {
        Words(panel, "None", place, size, text, new(0.86f, 0.88f, 0.9f), 11, TextAlign.MiddleCentre);
        MakeTz4Btn(panel, "BtnMall", button, new(buttonWidth, 26),
            $"Mở Item Mall ({QelKeybindStore.LabelOf("mall")})", OpenPetMall, fontSize: 10);
    }

    protected void OpenPetMall() => MenuFeatures.Mall.OpenMallTab("pet");

    /// <summary>Uses the first such thing of the bag; false when there is none.</summary>
    protected bool UseFromBag(Predicate<QelGameItemDef> fits)
    {
        int place = CharData?.inventory.FindIndex(entry => ItemOf(entry) is { } item && fits(item)) ?? -1;
        if (place < 0) return false;
        World.UseOrEquipInventoryIndex(place);
        return true;
    }

    protected static UiNode OptionBox(UiNode parent, string name, Vector2 place, Vector2 size, Color? ground = null)
    {
        var box = Box(parent, name, place, size, ground ?? new(0.068f, 0.072f, 0.088f, 0.95f));
        AddFrame(box, 7, "interface/option/opt_inner_box");
        return box;
    }
}
