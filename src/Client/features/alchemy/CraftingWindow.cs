namespace Client;

/// <summary>The bench: a recipe, and how often it is made at once.</summary>
sealed class CraftingWindow : FeatureWindow
{
    static readonly string[] CraftFilters = ["Tất cả", "Đá Khảm", "Đá Phép", "Đá Thuộc Tính", "Dược phẩm", "Nguyên tố"];

    string _craftFilter = CraftFilters[0];
    int _craftSelectedRecipeId = 1, _craftBatchQty = 1;

    /// <summary>For who comes from the teacher: the bench opens with what is learned there.</summary>
    public void ChooseRecipe(int id) => (_craftFilter, _craftSelectedRecipeId) = (CraftFilters[0], id);

    public void RefreshCrafting()
    {
        if (CharData is not { } ch) return;
        Clear(Content);
        for (int i = 0; i < CraftFilters.Length; i++)
        {
            string filter = CraftFilters[i];
            MakeTabBtn(Content, "CrTab_" + i, new(2 + 74 * i, -2), new(72, 25), filter, filter == _craftFilter, () =>
            {
                _craftFilter = filter;
                RefreshCrafting();
            }, fontSize: 9);
        }
        Words(Content, "Gold", new(450, -3), new(160, 22), $"Vàng: {ch.gold:N0}", new(1, 0.92f, 0.5f), align: TextAlign.MiddleRight,
            bold: true);

        var shown = Array.FindAll(QelWorldDatabase.Instance.CraftRecipes,
            recipe => _craftFilter == CraftFilters[0] || recipe.category.Is(_craftFilter));
        var chosen = Array.Find(shown, recipe => recipe.id == _craftSelectedRecipeId) ?? shown.FirstOrDefault();
        if (chosen != null) _craftSelectedRecipeId = chosen.id;
        _owner.CreateSharedScrollList(Content, new(2, -32), new(350, 392), out var list, addScrollbar: true);
        foreach (var recipe in shown) AddCraftRow(list, recipe, ch);

        var bench = Pic(Content, "MakeBench", new(358, -32), new(252, 392), "interface/make/make_bg.png", new(0.08f, 0.065f, 0.05f, 0.98f));
        AddInnerFrame(bench);
        if (chosen != null) DrawBench(bench, chosen, ch);
    }

    void AddCraftRow(UiNode list, QelCraftRecipeDef recipe, QelSavedCharacter ch)
    {
        bool isChosen = recipe.id == _craftSelectedRecipeId;
        string prefix = QelWorldManager.IsRecipeLearned(ch, recipe) ? "" : $"<color=#ff8a7e>[Chưa học • Lv.{recipe.reqLevel}]</color> ";
        string terms = ElementPrice.Of(null, recipe).IsFree ? $"[{recipe.category}] Chiết xuất • Phí: {recipe.goldCost:N0} V"
            : $"[Bậc {Math.Max(1, recipe.degree)}] Đất:{recipe.earthCost} Nước:{recipe.waterCost} Lửa:{recipe.fireCost} Gió:{recipe.windCost}";
        _owner.CreateSharedRowAction(list, ProductIcon(recipe), $"{recipe.name} (x{recipe.resultCount})", prefix + terms,
            isChosen ? "Đang chọn" : "Chọn", () =>
        {
            _craftSelectedRecipeId = recipe.id;
            RefreshWindow("making");
        }, highlight: isChosen);
    }

    public static Sprite? ProductIcon(QelCraftRecipeDef recipe) => QelWorldWindowsUI.IconOf(QelWorldDatabase.Instance.GetItem(recipe.resultItemId));

    void DrawBench(UiNode bench, QelCraftRecipeDef recipe, QelSavedCharacter ch)
    {
        int batch = _craftBatchQty;
        var subject = Pic(bench, "MakeSubj", new(12, -10), new(228, 32), "interface/make/make_subject.png", new(0.14f, 0.11f, 0.07f, 0.95f),
            takesHits: false);
        Words(subject, "T", default, new(228, 32), $"{recipe.name} (B.{Math.Max(1, recipe.degree)})", new(1, 0.94f, 0.62f),
            align: TextAlign.MiddleCentre, bold: true);
        var slot = Pic(bench, "OutSlot", new(92, -50), new(68, 52), "interface/make/make_slot.png", takesHits: false);
        Icon(slot, "Icon", new(16, -8), new(36, 36), ProductIcon(recipe));
        Words(slot, "Qty", new(0, -32), new(62, 16), $"x{recipe.resultCount * batch}", new(0.58f, 1, 0.68f), align: TextAlign.LowerRight, bold: true);

        var price = ElementPrice.Of(ch, recipe, batch);
        for (int i = 0; i < price.Needs.Length; i++)
        {
            var (name, _, color) = ElementPrice.Elements[i];
            var cell = Pic(bench, "Elem_" + i, new(14 + 58 * i, -112), new(46, 46), "interface/make/make_stuff.png", new(0.08f, 0.07f, 0.06f, 0.95f),
                takesHits: false);
            Icon(cell, "Icon", new(6, -6), new(34, 34), ElementPrice.Icon(i));
            int need = price.Needs[i];
            Words(bench, "ECap_" + i, new(8 + 58 * i, -159), new(58, 26), $"{name}\n<b>{(need > 0 ? $"{price.Owned[i]}/{need}" : "Rondo")}</b>",
                need == 0 ? color : price.IsShort(i) ? new(1, 0.76f, 0.46f) : new(0.56f, 1, 0.68f), 8, TextAlign.UpperCentre);
        }

        bool isLearned = QelWorldManager.IsRecipeLearned(ch, recipe), needsGold = !price.IsMet;
        long gold = (long)recipe.goldCost * batch;
        bool canMake = isLearned && (!needsGold || ch.gold >= gold);
        string cost = !isLearned
            ? $"<color=#ff8a7e><b>Chưa học công thức!</b> (Gặp Chủ Tiệm Tạp Hóa → Học công thức, Lv.{recipe.reqLevel}, "
                + $"{recipe.learnCostGold:N0} V)</color>"
            : needsGold ? $"<color={(canMake ? "#ffd866" : "#ff7066")}><b>{gold:N0} Vàng</b></color> <color=#a0b4c4>(hoặc dùng 4 Nguyên Tố)</color>"
            : "<color=#7cff8a><b>Đủ 4 Nguyên Tố TZ4 (Miễn phí Vàng!)</b></color>";
        var about = Band(bench, "DescBox", -190, 94, new(0.05f, 0.045f, 0.04f, 0.9f), new(0.45f, 0.38f, 0.22f, 0.75f));
        Words(about, "D", new(8, -5), new(216, 84),
            $"{AlchemyPromise.Of(recipe)}\n• Thành phẩm: <color=#88ff99><b>x{recipe.resultCount * batch}</b></color> (Tỷ lệ: 100%)\n"
            + $"• Chi phí: {cost}",
            Color.White, 9, TextAlign.UpperLeft);

        int[] batches = [1, 5, 10];
        for (int i = 0; i < batches.Length; i++)
        {
            int quantity = batches[i];
            MakeTz4Btn(bench, "Batch_" + quantity, new(18 + 74 * i, -294), new(68, 26), $"Lần x{quantity}", () =>
            {
                _craftBatchQty = quantity;
                RefreshWindow("making");
            }, quantity == batch ? new(0.76f, 1, 0.84f) : null, 10);
        }
        string label = !isLearned ? "CHƯA HỌC CÔNG THỨC" : needsGold ? $"CHẾ TẠO NGAY (x{batch})" : $"TINH LUYỆN NGUYÊN TỐ (x{batch})";
        MakeTz4Btn(bench, "BtnDoCraft", new(26, -332), new(200, 36), label, () => Make(recipe, batch), canMake ? new(1, 0.92f, 0.6f) : Grey65, 10)
            .IsOnce = true;   // the elements may be enough for one press, and the next take gold
    }

    public void Make(QelCraftRecipeDef recipe, int batch)
    {
        if (World.TryCraftRecipe(recipe, batch)) _owner.RefreshOpenWindows();
    }
}
