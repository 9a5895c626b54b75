/*
 * Lets the character pick a recipe from a tree, see what it makes and needs, and learn it.
 * OpenLearnRecipeWindow settles the choice and shows the window; RenderLearnRecipeWindow then
 * draws the tree, the two panels beside it and the buttons from the selected id, the open and
 * closed branches and the last message. Presses in the tree change those fields and rebuild. Learn
 * leaves the decision to World, stores its answer and refreshes the open windows, so the answer
 * appears among the conditions.
 */
using static Client.QelWorldWindowsUI;

namespace Client;

/// <summary>Recipes that a master teaches: a tree to choose from, what the recipe makes and needs, and whether it can be learned.</summary>
sealed class RecipeWindow : WorldWindow
{
    static readonly Color Met = new(0.56f, 1, 0.68f), Unmet = new(1, 0.54f, 0.48f);

    /// <summary>
    /// Holds the closed kinds, not the open ones, so a kind starts out open. It ignores case, as
    /// the grouping of the recipes does.
    /// </summary>
    readonly HashSet<string> _learnClosedCats = new(StringComparer.OrdinalIgnoreCase);
    [AllowNull] ScrollView _learnRecipeScrollRect;
    bool _learnRootOpen = true;
    int _learnSelectedRecipeId;
    /// <summary>
    /// The answer to the last attempt to learn, with its colour tag. Opening the window or choosing
    /// a recipe empties it, so that it isn't read as being about another one.
    /// </summary>
    string _learnRecipeMsg = "";

    /// <summary>
    /// Hides the NPC's window and starts without a message or a former scroll position. The earlier
    /// choice stays if it can still be found; otherwise the first recipe not yet learned is taken,
    /// then the first of all, then 0 when there are none.
    /// </summary>
    public void OpenLearnRecipeWindow()
    {
        if (CharData is not { } ch) return;
        _owner.Npc.Window.SetActive(false);
        (_learnRecipeMsg, _learnRecipeScrollRect) = ("", null);
        var all = Learnable();
        if (!all.Exists(recipe => recipe.id == _learnSelectedRecipeId))
            _learnSelectedRecipeId = (all.Find(recipe => !QelWorldManager.IsRecipeLearned(ch, recipe)) ?? all.FirstOrDefault())?.id ?? 0;
        Show();
        QelAudioManager.Instance.PlayUiOpen();
        Rebuild();
    }

    static List<QelCraftRecipeDef> Learnable() => [.. QelWorldDatabase.Instance.CraftRecipes.Where(recipe => recipe.requiresLearn)];
    /// <summary>
    /// Recipes without a category share one group, which sorts after the known kinds unless its
    /// name is among them.
    /// </summary>
    static string KindOf(QelCraftRecipeDef recipe) => recipe.category.Length > 0 ? recipe.category : "Khác";
    /// <summary>
    /// A degree below 1 is shown as 1.
    /// </summary>
    static int DegreeOf(QelCraftRecipeDef recipe) => Math.Max(1, recipe.degree);

    public override void Refresh() => RenderLearnRecipeWindow();

    /// <summary>
    /// Draws everything anew, so anything to be kept has to live in the fields or be read before
    /// Clear, as the scroll offset is.
    /// </summary>
    void RenderLearnRecipeWindow()
    {
        if (CharData is not { } ch) return;
        float offset = _learnRecipeScrollRect ? _learnRecipeScrollRect.Offset : 0;
        Clear(Content);
        // Kinds follow the order of AlchemyWindow.RecipeKinds. One found at index 2 sorts as 2;
        // one not found gives -1, fails the test and sorts as 99. OrderBy is stable, so kinds with
        // an equal number keep the order in which they were met.
        var kinds = Learnable().GroupBy(KindOf, StringComparer.OrdinalIgnoreCase)
            .OrderBy(kind => Array.FindIndex(AlchemyWindow.RecipeKinds, known => known.Is(kind.Key)) is >= 0 and var at ? at : 99).ToList();
        // If the selected id is gone, the first recipe of the first kind takes its place. A group
        // from GroupBy has at least one member, so First finds one.
        var chosen = kinds.SelectMany(kind => kind).FirstOrDefault(recipe => recipe.id == _learnSelectedRecipeId) ?? kinds.FirstOrDefault()?.First();
        // Written back so that the button to the crafting window passes on the recipe that is
        // really shown.
        _learnSelectedRecipeId = chosen?.id ?? 0;

        // ShowRecipeTree replaces the scroll field with the new view, so the offset can be put
        // back after this call and not before. The rows are laid out first because the offset
        // refers to their heights.
        UiLayout.LayoutNow(ShowRecipeTree(ch, kinds, chosen));
        _learnRecipeScrollRect.Offset = offset;
        var makes = MakeSubPanel("LearnMaterialPanel", 214, -2, 300, 198, "d", "Nguyên liệu chế tạo");
        var terms = MakeSubPanel("LearnConditionPanel", 214, -206, 300, 116, "e", "Điều kiện");
        // With no recipe to teach, both panels keep their headers and stay empty.
        if (chosen != null)
        {
            ShowRecipe(makes, chosen, ch);
            ShowTerms(terms, chosen, ch);
        }
        var footer = MakeSubPanel("LearnFooterInfo", 2, -326, 512, 28, "d", "");
        Words(footer, "Tip", new(10, -4), new(342, 20), "Chọn công thức bên trái rồi nhấn \"Học\". Xem tại bảng Chế tạo.",
            new(0.88f, 0.87f, 0.82f), 9).BestFit = (7, 9);
        Words(footer, "GoldBal", new(354, -4), new(148, 20), $"Vàng: {ch.gold:N0}", new(1, 0.9f, 0.48f), 10, TextAlign.MiddleRight, bold: true);

        MakeTz4ComButton(Content, "BtnOpenCraftFromLearn", new(2, -360), new(138, 27), "Chế tạo", () =>
        {
            Window.SetActive(false);
            // Chosen before the crafting window is toggled, so the choice is in place when that
            // window opens.
            MenuFeatures.Crafting.ChooseRecipe(_learnSelectedRecipeId);
            _hud.ToggleWindow("making");
        }, 10);
        // The recipe may be null when this function is made. The next line turns the button off in
        // that case, and also for a recipe already learned, which is what the null-forgiving mark
        // relies on. Level and gold don't turn it off: World judges the attempt and its message
        // gives the outcome.
        var learn = MakeTz4ComButton(Content, "BtnLearnRecipeOk", new(302, -360), new(102, 27), "Học", () => Learn(chosen!), 10);
        learn.IsInteractive = chosen != null && !QelWorldManager.IsRecipeLearned(ch, chosen);
        MakeTz4ComButton(Content, "BtnLearnRecipeClose", new(412, -360), new(102, 27), "Đóng", () => Window.SetActive(false), 10);
    }

    void Learn(QelCraftRecipeDef recipe)
    {
        bool isLearned = World.TryLearnAlchemyRecipe(recipe, out string message);
        // Has to be stored before the refresh at the end, which draws it.
        _learnRecipeMsg = $"<color={(isLearned ? "#78ff98" : TalkWindow.Bad)}>{message}</color>";
        Tell(message);
        if (!isLearned) QelAudioManager.Instance.PlayUiError();
        _owner.RefreshOpenWindows();
    }

    /// <summary>
    /// Positions inside the returned panel count from its own corner. An empty title gives a panel
    /// without a header, as the footer uses.
    /// </summary>
    UiNode MakeSubPanel(string name, float x, float y, float w, float h, string tile, string title)
    {
        var panel = Box(Content, name, new(x, y), new(w, h), new(0.055f, 0.058f, 0.068f, 0.96f));
        Tile(panel, UiSp($"{Tiles}com_bg_tile_{tile}.png"), Color.White);
        AddEdgeFrame(panel, "interface/ifcommon/com_blacksquare", 4);
        if (title.Length > 0) MakeSubHeader(panel, title, w);
        return panel;
    }

    /// <summary>
    /// The header covers 3 to 27 from the panel's top, so what a titled panel holds starts at 29 or
    /// lower.
    /// </summary>
    static void MakeSubHeader(UiNode panel, string title, float w)
    {
        var head = UiNode.TopLeftUp(panel, "SubHdr", 3, -3, w - 6, 24);
        Dress(head, new(0.24f, 0.19f, 0.1f, 0.96f), QuestWindow.QuestPictures + "qst_subwindow_title02.png");
        Words(head, "T", new(10, -1), new(w - 22, 22), title, new(1, 0.95f, 0.72f), 11, bold: true);
    }

    /// <summary>
    /// Returns the list for the caller to lay out, even when the root is closed and holds just its
    /// own row.
    /// </summary>
    UiNode ShowRecipeTree(QelSavedCharacter ch, List<IGrouping<string, QelCraftRecipeDef>> kinds, QelCraftRecipeDef? chosen)
    {
        var panel = MakeSubPanel("LearnCatTreePanel", 2, -2, 206, 320, "e", "Chủng loại");
        MakeScrollList(panel, new(4, -29), new(198, 287), out var list, null, addScrollbar: true, out _learnRecipeScrollRect);
        (list.Need<Column>().Spacing, list.Need<Column>().Padding) = (1, new(2, 2, 4, 6));
        AddTreeGroupRow("TreeRoot", "Giả Kim Thuật", 4, _learnRootOpen, new(1, 0.92f, 0.56f), () => _learnRootOpen = !_learnRootOpen);
        if (!_learnRootOpen) return list;
        foreach (var kind in kinds)
        {
            bool isOpen = !_learnClosedCats.Contains(kind.Key);
            AddTreeGroupRow("TreeCat_" + kind.Key, $"{kind.Key} ({kind.Count()})", 14, isOpen, new(0.92f, 0.89f, 0.78f), () =>
            {
                // Remove says whether the kind was closed. If it wasn't, it is added, so one press
                // closes and the next one opens.
                if (!_learnClosedCats.Remove(kind.Key)) _learnClosedCats.Add(kind.Key);
            });
            // The chosen recipe was picked from these same groups, so comparing the objects finds
            // its row.
            if (isOpen) foreach (var recipe in kind) AddLeaf(list, recipe, ch, recipe == chosen);
        }
        return list;

        void AddTreeGroupRow(string name, string label, float indent, bool isOpen, Color color, Action toggle)
        {
            var row = TreeRow(list, name, new(1, 1, 1, 0.002f));
            // An open branch shows the picture for closing and a closed one that for opening: the
            // sign tells what a press will do.
            var sign = UiSp($"{QuestWindow.QuestPictures}qst_list_{(isOpen ? "close" : "open")}_button.png");
            FrontEnd.Show(UiNode.Hang(row, "TogIc", new(0, 0.5f), new(indent, 0), new(12)), sign, new(0.28f, 0.24f, 0.14f, 0.95f), keepsAspect: true,
                takesHits: false);
            Words(row, "Lbl", new(indent + 16, -1), new(MathF.Max(60, 162 - indent), 20), label, color, bold: true);
            // The flag has to change before the rebuild, which reads it to decide which rows to
            // draw.
            Press(row, () =>
            {
                toggle();
                Rebuild();
            });
        }
    }

    static UiNode TreeRow(UiNode list, string name, Color color)
    {
        var row = new UiNode(name, list);
        row.Add<LayoutHints>().PreferredSize = new(-1, 22);
        row.Add<Image>().Color = color;
        return row;
    }

    void AddLeaf(UiNode list, QelCraftRecipeDef recipe, QelSavedCharacter ch, bool isChosen)
    {
        bool isLearned = QelWorldManager.IsRecipeLearned(ch, recipe);
        var row = TreeRow(list, "Leaf_" + recipe.id, isChosen ? new(1, 0.94f, 0.68f, 0.88f) : new(1, 1, 1, 0.002f));
        // TreeRow has already given the row an Image; this puts the selection picture on it.
        if (isChosen) row.Need<Image>().Wear(UiSp("interface/ifcommon/com_bar01select_mid.png"));
        // The first match wins: chosen, then learned, then level too low, then the plain colour. A
        // learned recipe therefore isn't marked as out of reach.
        Color color = isChosen ? new(1, 0.96f, 0.66f) : isLearned ? new(0.56f, 0.94f, 0.64f) : ch.level < recipe.reqLevel ? new(0.86f, 0.56f, 0.52f)
            : new(0.92f, 0.91f, 0.86f);
        var text = MakeText(row, "Lbl", new(28, -1), new(154, 20), 10, TextAlign.MiddleLeft, color, shadow: isChosen);
        text.IsBold = isChosen;
        text.BestFit = (8, 10);
        text.Text = (isLearned ? "✓ " : "• ") + recipe.name;
        // Needs and ElementPrice.Elements run in the same order, so the index pairs each amount
        // with its element's name.
        string costs = string.Join(" • ",
            ElementPrice.Of(ch, recipe).Needs.Select((need, i) => $"{QelLocalization.TranslateUiText(ElementPrice.Elements[i].Name)} {need}"));
        row.Add<QelHudSimpleTooltip>().Configure(_hud, () => recipe.name,
            () => $"{AlchemyPromise.Of(recipe)}\n• Yêu cầu học: Cấp {recipe.reqLevel}, Phí {recipe.learnCostGold:N0} Vàng\n"
                + $"• Bậc {DegreeOf(recipe)}: {costs}");
        Press(row, () =>
        {
            (_learnSelectedRecipeId, _learnRecipeMsg) = (recipe.id, "");
            Rebuild();
        });
    }

    void ShowRecipe(UiNode panel, QelCraftRecipeDef recipe, QelSavedCharacter ch)
    {
        var slot = UiNode.TopLeftUp(panel, "OutSlot", 10, -34, 60, 44);
        Dress(slot, new(0.08f, 0.07f, 0.06f, 0.96f), "interface/make/make_slot.png");
        AddItemIcon(slot, QelWorldDatabase.Instance.GetItem(recipe.resultItemId), 5);
        AddToCorner(slot, "Qty", $"x{recipe.resultCount}", new(0.6f, 1, 0.7f));
        slot.Add<QelHudSimpleTooltip>().Configure(_hud, () => recipe.name, () => AlchemyPromise.Of(recipe));
        Words(panel, "OutName", new(76, -31), new(216, 18), recipe.name, new(1, 0.88f, 0.46f), 11, bold: true);
        Words(panel, "OutMeta", new(76, -49), new(216, 15), $"{KindOf(recipe)} • Bậc {DegreeOf(recipe)}", new(0.72f, 0.86f, 1), 9);
        Words(panel, "OutDesc", new(76, -64), new(216, 28), AlchemyPromise.Of(recipe), new(0.84f, 0.83f, 0.78f), 8, TextAlign.UpperLeft);
        Box(panel, "Sep", new(9, -92), new(282, 1), new(0.74f, 0.64f, 0.36f, 0.28f)).Need<Image>().TakesHits = false;
        Words(panel, "ElemHdr", new(10, -95), new(280, 16), "Nguyên tố yêu cầu:", new(0.9f, 0.88f, 0.78f), 9, bold: true);
        var price = ElementPrice.Of(ch, recipe);
        for (int i = 0; i < price.Needs.Length; i++) ShowElement(panel, price, i);
    }

    /// <summary>
    /// Slots are 46 wide and 68 apart: index 0 starts at 18 and index 3 at 222, ending at 268
    /// within the panel's 300.
    /// </summary>
    void ShowElement(UiNode panel, ElementPrice price, int index)
    {
        var (name, need, have) = (ElementPrice.Elements[index].Name, price.Needs[index], price.Owned[index]);
        var slot = UiNode.TopLeftUp(panel, "ElemSlot_" + index, 18 + 68 * index, -114, 46, 46);
        Dress(slot, new(0.08f, 0.07f, 0.06f, 0.95f), need > 0 ? "interface/make/make_stuff.png" : "interface/make/make_stuff_disable.png");
        AddQelSprite(UiNode.Fill(slot, "Ic", 6, 6, 6, 6), ElementPrice.Icon(index),
            need > 0 ? Color.White : new(0.6f, 0.6f, 0.6f, 0.72f), raycast: false).KeepsAspect = true;
        // Owning 3 of 5 shows 3/5 in orange, and 5 of 5 turns green. An element that isn't needed
        // shows 0 in grey, whatever the character owns.
        Words(panel, "ElemCap_" + index, new(10 + 68 * index, -162), new(62, 28), $"{name}\n<b>{(need < 1 ? "0" : $"{have}/{need}")}</b>",
            need < 1 ? new(0.62f, 0.62f, 0.62f) : have < need ? new(1, 0.8f, 0.48f) : Met, 8, TextAlign.UpperCentre);
        slot.Add<QelHudSimpleTooltip>().Configure(_hud, () => $"Nguyên tố {name} (Bậc {price.Degree})",
            () => $"• Cần khi chế tạo: {need}\n• Đang có trong túi: {have}");
    }

    /// <summary>
    /// Shows how the character stands; learning itself goes through World. Being learned comes
    /// before the other states, so a known recipe reads as learned even when the gold for it is
    /// lacking now.
    /// </summary>
    void ShowTerms(UiNode panel, QelCraftRecipeDef recipe, QelSavedCharacter ch)
    {
        bool isLearned = QelWorldManager.IsRecipeLearned(ch, recipe), hasLevel = ch.level >= recipe.reqLevel,
            hasGold = ch.gold >= recipe.learnCostGold;
        AddCondRow("CondLv", -32, "Cấp độ yêu cầu:", $"Cấp {recipe.reqLevel} (Hiện có: {ch.level})", hasLevel ? Met : Unmet);
        AddCondRow("CondGold", -52, "Chi phí học:", $"{recipe.learnCostGold:N0} Vàng", hasGold ? new(1, 0.88f, 0.42f) : Unmet);
        AddCondRow("CondState", -72, "Trạng thái:", isLearned ? "Đã học ✓" : hasLevel && hasGold ? "Có thể học" : "Chưa đủ điều kiện",
            isLearned ? Met : hasLevel && hasGold ? new(0.58f, 0.88f, 1) : new(1, 0.64f, 0.54f));
        Words(panel, "Feedback", new(12, -92), new(276, 18), _learnRecipeMsg, Color.White, 9);

        void AddCondRow(string name, float y, string label, string value, Color color)
        {
            Words(panel, name + "_L", new(12, y), new(126, 18), label, new(0.84f, 0.84f, 0.8f));
            Words(panel, name + "_R", new(138, y), new(150, 18), value, color, 10, TextAlign.MiddleRight, bold: true);
        }
    }
}
