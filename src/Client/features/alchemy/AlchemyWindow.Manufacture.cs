/*
 * Draws two benches that make stones in different ways. DrawManufacture shows what the laid
 * tablet's formula needs and starts the fuse, so its work is done when the bar is full.
 * DrawRecipeBench lists the recipes of one category and hands the chosen one straight to
 * Crafting.Make, without the fuse. The choice is held in _alchRecipeCat and _alchRecipeSelectedId,
 * which belong together: an id outside the category is replaced at the next drawing.
 * ChooseWhatCanBeMade sets both when an element is used from the bag.
 */
namespace Client;

// The bench that makes stones: from a tablet and elements, or by a recipe.
sealed partial class AlchemyWindow
{
    /// <summary>What recipes make, in the order in which lists show it.</summary>
    public static readonly string[] RecipeKinds = ["Đá Khảm", "Đá Phép", "Đá Thuộc Tính", "Dược phẩm"];

    /// <summary>
    /// Size of the large batch; the button, its label and the warning about its cost all use it.
    /// </summary>
    const int FullBatch = 5;

    string _alchRecipeCat = RecipeKinds[0];
    /// <summary>
    /// -1 means no choice yet; DrawRecipeBench then takes the first recipe of the category.
    /// </summary>
    int _alchRecipeSelectedId = -1;

    void DrawManufacture(QelSavedCharacter ch)
    {
        var tablet = ItemOf(_bench.Tablet);
        // Null without a tablet and also for one that has no formula; both cases show the hint and
        // closed slots.
        var formula = QelWorldDatabase.Instance.GetTabletFormula(tablet?.code);
        string detail = formula == null ? "<color=#c4c4bc>Đặt Tấm Lót Bích Ngọc / Hồng Ngọc vào ô trên-trái để xem công thức.</color>"
            : $"<color=#ffd866><b>{tablet!.name}</b></color> → "
                + $"<color=#78ff98><b>{QelWorldDatabase.Instance.GetItem(formula.resultItemId)?.name ?? "Đá Giả Kim"}</b></color>\n"
                + $"Cần Cấp {formula.degree}: Đất {formula.earthCost} • Nước {formula.waterCost} • Lửa {formula.fireCost} • Gió {formula.windCost}";
        var box = InstructionBox(142, 64, 262,
            "Kết hợp Tấm Lót Bích Ngọc / Hồng Ngọc với đủ\n4 Nguyên Tố cùng cấp để luyện thành Đá Luyện Kim\nhoặc Đá Thuộc Tính (Tỉ lệ 100%)",
            detail, -66);
        DrawMainSlot(box, ch, _bench.Tablet, AlchemyPicker.Tablet);
        // Without a formula a price of zeros is still built, so that the loop below has its
        // entries and draws the row of slots closed.
        var price = formula == null ? ElementPrice.Of(ch, 1, 0, 0, 0, 0)
            : ElementPrice.Of(ch, formula.degree, formula.earthCost, formula.waterCost, formula.fireCost, formula.windCost);
        // BuildClassicSocket has four columns, so Needs must not be longer than that.
        for (int i = 0; i < price.Needs.Length; i++)
        {
            // Declared inside the loop, so the title of each slot keeps its own name when it is
            // read later.
            var (name, owned, need) = (ElementPrice.Elements[i].Name, price.Owned[i], price.Needs[i]);
            BuildClassicSocket(i, new()
            {
                IsClosed = formula == null, Icon = formula == null ? UiSp(AlchemyArt + "alcm_slot_closed.png") : ElementPrice.Icon(i),
                Count = $"{owned}", Tag = $"/{need}",
                IsLit = formula != null && owned >= need,
                Label = $"{name} {owned}/{need}", Title = () => $"Nguyên Tố {name} Bậc {price.Degree}",
                Hint = $"Hiện có: {owned} • Yêu cầu chuẩn TZ4: {need}",
            });
        }
        // The amounts light the slots, while the button depends on the tablet alone.
        DrawFuseButton("Sản xuất", tablet != null, () => BeginAlchemyFuse(AlchemyAction.Manufacture));
    }

    void DrawRecipeBench(QelSavedCharacter ch)
    {
        for (int i = 0; i < RecipeKinds.Length; i++)
        {
            // Copied in each pass: the press below would otherwise share the loop variable i,
            // which has moved on by the time of the press.
            string kind = RecipeKinds[i];
            bool isOn = kind == _alchRecipeCat;
            var chip = Framed(_alchPanel, "AlchRCat_" + i, new(8 + 86 * i, -8), new(82, 22),
                isOn ? new(0.28f, 0.22f, 0.11f, 0.98f) : new(0.11f, 0.115f, 0.135f, 0.94f),
                isOn ? new(0.92f, 0.78f, 0.36f, 0.95f) : new(0.42f, 0.4f, 0.34f, 0.78f));
            Words(chip, "T", default, new(82, 22), kind, isOn ? new(1, 0.95f, 0.64f) : new(0.86f, 0.86f, 0.84f), 9, TextAlign.MiddleCentre, isOn);
            // A new category drops the old id, so the drawing that follows picks the first recipe
            // there.
            AlchPress(chip, () => Choose(() => (_alchRecipeCat, _alchRecipeSelectedId) = (kind, -1)));
        }
        var recipes = Array.FindAll(QelWorldDatabase.Instance.CraftRecipes, recipe => recipe.category.Is(_alchRecipeCat));
        // Searched within the category, with the first recipe as fallback. The id is written back
        // so that the state matches what is shown; an empty category gives null, -1 and an empty
        // frame below.
        var chosen = Array.Find(recipes, recipe => recipe.id == _alchRecipeSelectedId) ?? recipes.FirstOrDefault();
        _alchRecipeSelectedId = chosen?.id ?? -1;
        _owner.CreateSharedScrollList(_alchPanel, new(8, -35), new(344, 174), out var list, addScrollbar: true);
        foreach (var recipe in recipes)
        {
            // Recipes not yet learned are listed and can be chosen too; their row names the level
            // and the shop instead of the cost. A degree below 1 is shown as 1.
            string state = QelWorldManager.IsRecipeLearned(ch, recipe)
                ? $"<color=#78ff98>Đã học</color> • B{Math.Max(1, recipe.degree)} (Đ:{recipe.earthCost} N:{recipe.waterCost} "
                    + $"L:{recipe.fireCost} G:{recipe.windCost})"
                : $"<color=#ff9880>Chưa học (Tiệm Tạp Hóa • Lv.{recipe.reqLevel})</color>";
            _owner.CreateSharedRowAction(list, CraftingWindow.ProductIcon(recipe), ItemTitles.Many(recipe.name, recipe.resultCount), state,
                recipe == chosen ? "Chọn ✓" : "Chọn", () =>
                {
                    _alchRecipeSelectedId = recipe.id;
                    RefreshWindow("alchemy");
                }, compactWidth: true, recipe == chosen);
        }
        var bench = Framed(_alchPanel, "AlchCraftBench", new(8, -214), new(349, 116), new(0.06f, 0.062f, 0.072f, 0.96f),
            new(0.56f, 0.5f, 0.34f, 0.9f));
        if (chosen != null) DrawRecipe(bench, chosen, ch);
    }

    /// <summary>Of all that the elements in the bag are enough for, what takes fewest.</summary>
    void ChooseWhatCanBeMade()
    {
        // Candidates must belong to a listed category, be learned and have their elements in the
        // bag. They are compared by earthCost: of costs 3, 2 and 2 the first with 2 wins. With no
        // candidate MinBy gives null and the former choice stays.
        var recipe = QelWorldDatabase.Instance.CraftRecipes.Where(recipe => RecipeKinds.Contains(recipe.category)
            && QelWorldManager.IsRecipeLearned(CharData, recipe) && ElementPrice.Of(CharData, recipe).IsMet).MinBy(recipe => recipe.earthCost);
        // Both are set together; with the id alone, DrawRecipeBench would search the old category
        // and fall back to its first recipe.
        if (recipe != null) (_alchRecipeCat, _alchRecipeSelectedId) = (recipe.category, recipe.id);
    }

    void DrawRecipe(UiNode bench, QelCraftRecipeDef recipe, QelSavedCharacter ch)
    {
        // The price of a single make; the larger batch is priced separately below.
        var price = ElementPrice.Of(ch, recipe);
        bool isLearned = QelWorldManager.IsRecipeLearned(ch, recipe);
        var parts = new string[4];
        for (int i = 0; i < parts.Length; i++)
            parts[i] =
                $"<color={(price.IsShort(i) ? "#ff9880" : "#78ff98")}>{ElementPrice.Elements[i].Name} {price.Owned[i]}/{price.Needs[i]}</color>";
        // Three cases in this order: not learned names the price of learning, enough elements
        // means no gold, and otherwise the gold price is shown.
        string cost = !isLearned
            ? $"<color=#ff8a7e><b>Chưa học công thức!</b> Gặp Chủ Tiệm Tạp Hóa → [Học công thức] (Lv.{recipe.reqLevel}, "
                + $"{recipe.learnCostGold:N0} V).</color>"
            : price.IsMet ? "<color=#78ff98>Đủ 4 Nguyên Tố (Tỷ lệ 100% • Miễn phí Vàng!)</color>"
            : $"<color=#ffd866>Hoặc tinh luyện nhanh: {recipe.goldCost:N0} Vàng (Tỷ lệ 100%)</color>";
        // Warns when the elements suffice for one but not for the full batch. The gold shown is
        // for the whole batch: at 200 each, 1,000. The cast to long comes before the
        // multiplication, as 500,000,000 times 5 would exceed an int.
        if (isLearned && price.IsMet && !ElementPrice.Of(ch, recipe, FullBatch).IsMet)
            cost += $"\n<color=#ffd866>x{FullBatch}: thiếu Nguyên Tố, "
                + $"tốn {(long)recipe.goldCost * FullBatch:N0} Vàng</color>";
        Words(bench, "I", new(8, -6), new(328, 68),
            $"<color=#ffd866><b>{ItemTitles.Many(recipe.name, recipe.resultCount)}</b></color>\n{AlchemyPromise.Of(recipe)}\n"
            + $"Nguyên Tố B{price.Degree}: {string.Join(" • ", parts)}\n{cost}",
            new(0.92f, 0.91f, 0.86f), 9, TextAlign.UpperLeft).LineSpacing = 1.18f;
        Make("BtnCraftOne", 34, 1, new(1, 0.94f, 0.68f));
        Make("BtnCraftFive", 182, FullBatch, new(0.76f, 1, 0.84f));

        // An unlearned recipe merely greys the buttons; a press still reaches Crafting.Make, which
        // has to answer it.
        void Make(string name, float x, int batch, Color tint) =>
            MakeTz4Btn(bench, name, new(x, -80), new(128, 26), $"Chế tạo (x{batch})", () => MenuFeatures.Crafting.Make(recipe, batch),
                isLearned ? tint : new(0.62f, 0.62f, 0.62f), 10).IsOnce = true;
    }
}
