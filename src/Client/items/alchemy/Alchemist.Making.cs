/*
 * Turns tablets and elements into stones, teaches recipes for gold, and crafts what the recipes
 * describe. MakeStone, Learn and Craft share one order: refuse whatever isn't allowed, answer
 * Possible if only asked, and only then pay and hand out. MakeStone and Craft gather what goes in
 * and out in a BagDeal during the checks and close it at the end. Craft relies on Knows, which
 * Learn satisfies by adding the recipe's id to the hero.
 */
namespace Client;

// What is made of elements: stones out of tablets, and all that recipes teach.
sealed partial class Alchemist
{
    const int MostBatches = 20;

    public AlchemyOutcome MakeStone(QelInvItemEntry? entry)
    {
        var world = QelWorldDatabase.Instance;
        if (!Holds(entry)) return Refuse("Hãy đặt Bảng Khắc Ngọc / Hồng Ngọc vào ô Chế tạo trước!");
        if (ItemOf(entry) is not { } tablet || !AlchemyItems.IsTablet(tablet))
            return Refuse("Vật phẩm đặt vào phải là Bảng Khắc Ngọc / Bảng Hồng Ngọc / Bảng Lam Ngọc!");
        if (world.GetTabletFormula(tablet.code) is not { } formula) return Refuse($"Không tìm thấy công thức nguyên tố chuẩn cho {tablet.name}!");
        if (world.GetItem(formula.resultItemId) is not { } stone) return Refuse("Không tìm thấy vật phẩm thành phẩm trong dữ liệu TZ4!");

        // A formula without a degree of its own takes that of the tablet. The result is kept
        // within the degrees that elements have.
        int degree = Math.Clamp(formula.degree > 0 ? formula.degree : tablet.degree, 1, AlchemyElements.MostDegree);
        // Earth, water, fire, wind: the position is the number of the element for AlchemyElements,
        // as Held below shows, so the order must not change.
        int[] costs = [formula.earthCost, formula.waterCost, formula.fireCost, formula.windCost];
        var deal = new BagDeal(hero);
        // The tablet and the elements go into one deal, so they are paid together or not at all.
        deal.Take(entry);
        if (!AlchemyElements.Take(deal, degree, costs))
        {
            int Held(int element) => Count(AlchemyElements.CodeOf(element, degree));
            return Refuse($"Không đủ 4 Nguyên Tố Bậc {degree}! Cần Đất:{costs[0]} ({Held(0)}), Nước:{costs[1]} ({Held(1)}), "
                + $"Lửa:{costs[2]} ({Held(2)}), Gió:{costs[3]} ({Held(3)}).");
        }
        deal.Give(stone, 1);
        // Asked before the deal is closed, so a full bag costs neither the tablet nor the
        // elements.
        if (!QelWorldManager.HasRoomFor(hero, stone.id)) return Refuse("Hành trang đã đầy, không thể chế tạo Đá!");

        if (onlyAsks) return Possible;
        deal.Close();
        return Succeed($"CHẾ TẠO THÀNH CÔNG! Luyện thành 1x [{stone.name}] từ {tablet.name}!", new(new(0.55f, 0.9f, 1), 8));
    }

    /// <summary>
    /// A recipe that needs no learning is known to everybody, even when there is no character. A
    /// missing recipe is known to nobody.
    /// </summary>
    public static bool Knows(QelSavedCharacter? ch, QelCraftRecipeDef? recipe) =>
        recipe != null && (!recipe.requiresLearn || ch != null && ch.learnedRecipeIds.Contains(recipe.id));

    public AlchemyOutcome Learn(QelCraftRecipeDef? recipe)
    {
        if (recipe == null) return Refuse("Không tìm thấy công thức hợp lệ!");
        // This also turns away recipes that need no learning, so nobody pays for those.
        if (Knows(hero, recipe)) return Refuse($"Bạn đã học công thức [{recipe.name}] rồi!");
        if (hero.level < recipe.reqLevel)
            return Refuse($"Không thể học công thức! Yêu cầu nhân vật đạt Cấp {recipe.reqLevel} (Hiện tại: Cấp {hero.level}).");
        int cost = Math.Max(recipe.learnCostGold, 0);
        if (hero.gold < cost) return Refuse($"Không đủ Vàng để học công thức! Cần {cost:N0} Vàng.");

        if (onlyAsks) return Possible;
        // The recipe is added only once the purse has paid.
        if (!hero.Purse.Pay(cost)) return Refuse("");
        hero.learnedRecipeIds.Add(recipe.id);
        return new(true, $"Bạn đã học thành công công thức [{recipe.name}] (-{cost:N0} Vàng)! "
            + $"Mở Chế tạo hoặc Giả Kim Thuật (phím {QelKeybindStore.LabelOf("alchemy")} → Chế tạo công thức) để thực hiện.")
        {
            Succeeded = true, Sound = audio => audio.PlayAlchemySuccess(),
        };
    }

    /// <summary>Out of the elements when the bag holds them all, else for gold.</summary>
    public AlchemyOutcome Craft(QelCraftRecipeDef? recipe, int times)
    {
        if (recipe == null || QelWorldDatabase.Instance.GetItem(recipe.resultItemId) is not { } product) return Refuse("");
        if (!Knows(hero, recipe))
            return Refuse($"Bạn chưa học công thức [{recipe.name}]! Hãy gặp Chủ Tiệm Tạp Hóa → [Học công thức] trước.") with
            {
                Sound = audio => audio.PlayUiError(),
            };
        // A request for 0 makes one batch, and a request for 50 makes 20.
        int batch = Math.Clamp(times, 1, MostBatches), degree = Math.Clamp(recipe.degree, 1, AlchemyElements.MostDegree);
        // A recipe without a count yields one per batch; 3 batches of 5 make 15.
        int made = batch * Math.Max(recipe.resultCount, 1);
        int[] costs = [recipe.earthCost * batch, recipe.waterCost * batch, recipe.fireCost * batch, recipe.windCost * batch];
        var deal = new BagDeal(hero);
        // A recipe whose element costs add up to 0 doesn't count as paid by elements and goes on
        // to the price in gold.
        bool usesElements = costs.Sum() > 0 && AlchemyElements.Take(deal, degree, costs);
        // Starts afresh, so that nothing from the failed try with the elements is charged on top
        // of the gold.
        if (!usesElements) deal = new(hero);
        // Widened before multiplying: 20 batches at 200,000,000 make 4,000,000,000, more than an
        // int holds.
        long gold = usesElements ? 0 : (long)batch * Math.Max(recipe.goldCost, 0);
        if (hero.gold < gold) return Refuse($"Cần đủ 4 Nguyên Tố Bậc {degree} hoặc {gold:N0} Vàng để tinh luyện!");
        if (!QelWorldManager.HasRoomFor(hero, product.id)) return Refuse(QelWorldManager.TextOfFullBag(hero));

        if (onlyAsks) return Possible;
        // The price is 0 when elements are used. Payment comes before the deal is closed, so a
        // refused payment hands out no product.
        if (!hero.Purse.Pay(gold)) return Refuse("");
        deal.Give(product, made);
        deal.Close();
        return new(true, usesElements ? $"Tinh luyện chuẩn TZ4 thành công: {recipe.name} x{made} (dùng Nguyên Tố Bậc {degree})!"
            : $"Chế tạo thành công: {recipe.name} x{made} (-{gold:N0} Vàng)!")
        {
            Succeeded = true, Sound = audio => audio.PlayUiOpen(), Glint = new(new(0.95f, 0.78f, 0.3f), 6, Height: 8),
        };
    }
}
