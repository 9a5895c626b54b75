namespace Client;

// Which potions the bot drinks, and when.
sealed partial class BotWindow
{
    void DrawBotPotions(UiNode inner, QelSavedCharacter ch)
    {
        var player = Player;
        bool drinks = player.IsAutoPotionActive, isOn = drinks || player.IsCombatAssistActive;
        var box = BotBox(inner, "MergedPotBox", -327, 202);
        DrawTz4Check(box, "MasterPotChk", new(12, -4), 344, "Tự dùng thuốc (HP / MP / Vạn Năng / Giải Dị Trạng)", isOn, () =>
        {
            player.SetAutoPotionActive(!drinks);
            RefreshWindow("recover");
        }, 12);
        Words(box, "PotTip", new(358, -4), new(208, 18), "Nhấp ô thuốc để chọn bình", Dim, 11, TextAlign.MiddleRight);
        for (int i = 0; i < BotPotion.All.Length; i++) DrawPotionRow(box, ch, BotPotion.All[i], -24 - 43 * i);
    }

    /// <summary>What the bot would take, with how many of it there are.</summary>
    static (QelGameItemDef? Item, int Count) FindBestConsumable(QelSavedCharacter ch, Supplies.Kind kind)
    {
        int place = Supplies.Find(ch.inventory, kind, 0, static _ => true);
        return place >= 0 && ItemOf(ch.inventory[place]) is { } item ? (item, CountOf(ch, item.id)) : (null, 0);
    }

    /// <summary>The potion that was chosen, also when it is used up; else the best in the bag.</summary>
    static (QelGameItemDef? Item, int Count) ResolvePotSlot(QelSavedCharacter ch, BotPotion potion) =>
        QelWorldDatabase.Instance.GetItem(potion.Item(ch)) is { } chosen ? (chosen, CountOf(ch, chosen.id)) : FindBestConsumable(ch, potion.Kind);

    void DrawPotionRow(UiNode box, QelSavedCharacter ch, BotPotion potion, float y)
    {
        var (item, count) = ResolvePotSlot(ch, potion);
        bool isChosen = potion.Item(ch) > 0;
        var row = Framed(box, potion.Row, new(10, y), new(554, 40), new(0.045f, 0.05f, 0.062f, 0.96f));
        Box(row, "Stripe", default, new(3, 40), potion.Accent).Need<Image>().TakesHits = false;
        var slot = LatticeSlot(row, "Slot", new(10, -4), 32, isChosen ? new(0.86f, 0.72f, 0.32f, 0.95f) : new(0.58f, 0.5f, 0.28f, 0.85f));
        Icon(slot, "Ic", new(2, -2), new(28, 28), QelWorldWindowsUI.IconOf(item), count < 1 ? new(0.45f, 0.45f, 0.45f, 0.7f) : null);
        if (item != null) Words(slot, "Q", new(0, -18), new(31, 14), $"{count}", count < 1 ? new(1, 0.447f, 0.42f) : QelUiFactory.QelPlayerNameColor,
            9, TextAlign.LowerRight, bold: true);
        Press(slot, () => Pick(potion.Picker, 0));
        Hint(slot, () => item == null ? potion.Title : $"{item.name} (x{count})",
            () => "Nhấp để chọn loại thuốc cụ thể từ Hành trang (chỉ tính riêng loại thuốc đã chọn).");
        if (potion.Toggle is { } toggle)
            DrawTz4Check(row, potion.Row + "_Tog", new(50, -2), 258, potion.Title, toggle(ch), () => SetBot(() => toggle(ch) = !toggle(ch)), 12);
        else Words(row, "Title", new(50, -2), new(258, 18), $"<b>{potion.Title}</b>", potion.Accent, 12);
        Words(row, "Sub", new(50, -21), new(258, 17), item == null ? "<color=#ff9888>Chưa có trong Hành trang</color>"
            : $"{item.name}  •  {(count < 1 ? "<color=#ff8787><b>Hết (x0)</b></color>" : $"Còn <color=#a5e0ce><b>x{count}</b></color>")}", Soft,
                11).BestFit = (8, 11);
        if (potion.Percent is { } percent) DrawPotionLevel(row, ch, potion, percent);
        else Words(row, "AutoNote", new(310, -10), new(232, 20), "Tự uống ngay khi dính Đóng băng / Độc / Cháy", Dim, 11,
            TextAlign.MiddleRight).BestFit = (8, 11);
    }

    void DrawPotionLevel(UiNode row, QelSavedCharacter ch, BotPotion potion, BotPotion.Choice percent)
    {
        int value = percent(ch) < 1 && potion.Toggle != null ? 30 : percent(ch);
        var bar = Framed(row, "Bar", new(312, -12), new(134, 16), new(0.02f, 0.025f, 0.035f), new(0.56f, 0.46f, 0.24f, 0.85f));
        var sprite = QelUiFactory.GetTargetWindowSprite(potion.Gauge);
        var fill = UiNode.TopLeftUp(bar, "Fl", 1.5f, -1.5f, 131, 13).Add<Image>();
        fill.Sprite = sprite;
        fill.Kind = ImageKind.FilledFromLeft;
        fill.Fill = Math.Clamp(value / 100f, 0, 1);
        fill.TakesHits = false;
        if (sprite == null) fill.Color = potion.Accent;
        for (int i = 1; i < 4; i++) Box(bar, "Tick" + i, new(1.5f + 131 * i / 4f, -2), new(1, 12), new(0, 0, 0, 0.35f))
            .Need<Image>().TakesHits = false;
        if (fill.Fill is > 0.02f and < 0.98f)
            Box(bar, "EdgeMark", new(1.5f + 131 * fill.Fill, -1.5f), new(1.5f, 13), new(1, 0.76f, 0.3f, 0.9f)).Need<Image>().TakesHits = false;
        Words(bar, "PV", default, new(134, 16), $"Dưới {value}%", Color.White, 10, TextAlign.MiddleCentre, bold: true);
        Step("M", 452, "-5%", -5);
        Step("P", 498, "+5%", 5);

        void Step(string name, float x, string label, int by) => MakeTz4Btn(row, name, new(x, -9), new(42, 22), label,
            () => SetBot(() => percent(ch) = Math.Clamp(value + by, potion.Least, potion.Most)), fontSize: 12);
    }
}
