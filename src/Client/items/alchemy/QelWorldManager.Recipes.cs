/*
 * Lets a character learn recipes for gold, craft from them, and claim the reward for a full page
 * of talismans. Each method makes its checks first and changes the character only after the last
 * of them, so a refusal costs nothing. Crafting and claiming gather their items in a BagDeal and
 * test Fits before Close; gold, honour and the lists of learned and claimed things are written
 * directly. IsRecipeLearned is the gate for both learning and crafting.
 */
namespace Client;

// Recipes that are learned and crafted, and the book of talismans.
public sealed partial class QelWorldManager
{
    /// <summary>
    /// The toast in TryClaimCollectionTheme spells out 2,000,000 by hand, so RewardGold and that
    /// text must change together.
    /// </summary>
    const int MostBatches = 20, RewardHonour = 100, RewardGold = 2_000_000;

    /// <summary>
    /// A recipe that needs no learning counts as learned even without a character; a null recipe
    /// never does.
    /// </summary>
    public static bool IsRecipeLearned(QelSavedCharacter? ch, QelCraftRecipeDef? recipe) =>
        recipe != null && (!recipe.requiresLearn || ch != null && ch.learnedRecipeIds.Contains(recipe.id));

    public bool TryLearnAlchemyRecipe(QelCraftRecipeDef? recipe, out string msg)
    {
        if (recipe == null || CharData is not { } character) return Refused("Không tìm thấy công thức hợp lệ!", out msg);
        if (IsRecipeLearned(character, recipe)) return Refused($"Bạn đã học công thức [{recipe.name}] rồi!", out msg);
        if (character.level < recipe.reqLevel)
            return Refused($"Không thể học công thức! Yêu cầu nhân vật đạt Cấp {recipe.reqLevel} (Hiện tại: Cấp {character.level}).", out msg);
        // A negative price counts as free; without the Max, paying it would add gold.
        int cost = Math.Max(recipe.learnCostGold, 0);
        if (character.gold < cost) return Refused($"Không đủ Vàng để học công thức! Cần {cost:N0} Vàng.", out msg);
        character.gold -= cost;
        character.learnedRecipeIds.Add(recipe.id);
        QelAudioManager.Instance.PlayAlchemySuccess();
        EndAlchemy();
        msg = $"Bạn đã học thành công công thức [{recipe.name}] (-{cost:N0} Vàng)! "
            + $"Mở Giả Kim Thuật (phím {QelKeybindStore.LabelOf("alchemy")} → Chế tạo công thức) để thực hiện.";
        return true;
    }

    /// <summary>Out of the elements when the bag holds them all, else for gold.</summary>
    public bool TryCraftRecipe(QelCraftRecipeDef? recipe, int batchCount)
    {
        var world = QelWorldDatabase.Instance;
        if (recipe == null || CharData is not { } character || world.GetItem(recipe.resultItemId) is not { } product) return false;
        if (!IsRecipeLearned(character, recipe))
            return Refuse($"Bạn chưa học công thức [{recipe.name}]! Hãy gặp Chủ Tiệm Tạp Hóa → [Học công thức] trước.");
        // A batchCount of 0 becomes 1 and 50 becomes 20.
        int batch = Math.Clamp(batchCount, 1, MostBatches), degree = Math.Clamp(recipe.degree, 1, MostElementDegree);
        int made = batch * Math.Max(recipe.resultCount, 1);
        // Same order as Elements, since TakeElements matches them by index.
        int[] costs = [recipe.earthCost * batch, recipe.waterCost * batch, recipe.fireCost * batch, recipe.windCost * batch];
        var deal = new BagDeal(character);
        // A recipe without element costs must not pass here, or it would be made for nothing; it
        // goes on to the gold price.
        bool usesElements = costs.Sum() > 0 && TakeElements(deal, degree, costs);
        // The failed try may have put some elements into the deal, so paying with gold starts from
        // a new one.
        if (!usesElements) deal = new(character);
        // Widened to long before multiplying: 20 batches at 200,000,000 make 4,000,000,000, more
        // than an int holds.
        long gold = usesElements ? 0 : (long)batch * Math.Max(recipe.goldCost, 0);
        if (gold > character.gold) return Decline($"Cần đủ 4 Nguyên Tố Bậc {degree} hoặc {gold:N0} Vàng để tinh luyện!");
        deal.Give(product, made);
        if (!deal.Fits) return Decline(BagFullText);

        deal.Close();
        character.gold -= gold;
        QelAudioManager.Instance.PlayUiOpen();
        BurstOverPlayer(8, new(0.95f, 0.78f, 0.3f), 6);
        Toast(usesElements ? $"Tinh luyện chuẩn TZ4 thành công: {recipe.name} x{made} (dùng Nguyên Tố Bậc {degree})!"
            : $"Chế tạo thành công: {recipe.name} x{made} (-{gold:N0} Vàng)!");
        EndAlchemy();
        return true;
    }

    /// <summary>Takes the reward for a page of talismans that is complete.</summary>
    public bool TryClaimCollectionTheme(string? themeCode)
    {
        var world = QelWorldDatabase.Instance;
        if (CharData is not { } character || string.IsNullOrEmpty(themeCode)) return false;
        if (character.claimedCollectionThemes.Contains(themeCode)) return Decline("Đã nhận phần thưởng bộ sưu tập này rồi!");
        // The page must have items, because TrueForAll is true for an empty array and would give
        // the reward away.
        if (Array.Find(world.CollectionBooks, book => book.themeCode == themeCode) is not { items.Length: > 0 } theme) return false;
        if (!Array.TrueForAll(theme.items, talisman => character.collectedTalismans.Contains(talisman.itemId)))
            return Decline("Chưa đủ 8 lá bùa trong bộ sưu tập này!");
        // No degree on the page means the highest active one; a higher degree is lowered to it.
        int degree = theme.degree < 1 ? QelWorldDatabase.ActiveMaxDegree : Math.Min(theme.degree, QelWorldDatabase.ActiveMaxDegree);
        string land = Races.IsEuropean(character.race) ? "EU" : "CH";
        var reward = new BagDeal(character);
        // For degree 8 and a race that is not European the code is ITEM_CH_SWORD_08_C_RARE.
        if (world.GetItemByCode($"ITEM_{land}_SWORD_{degree:00}_C_RARE") is { } sword)
            reward.Give(world.RollItemInstance(sword, fromMobDrop: false, forcedOptLevel: 5, minWhitePct: 80));
        if (!reward.Fits) return Decline(BagFullText);

        reward.Close();
        // This entry is what the check at the top looks for; without it the page could be claimed
        // again.
        character.claimedCollectionThemes.Add(themeCode);
        Stats.AddHonor(RewardHonour);
        character.gold += RewardGold;
        QelAudioManager.Instance.PlayLevelUp();
        Toast($"Hoàn thành Bộ sưu tập [{theme.title}]! Nhận +2,000,000 Vàng & Vũ khí Nhật Ấn!");
        EndAlchemy();
        return true;
    }
}
