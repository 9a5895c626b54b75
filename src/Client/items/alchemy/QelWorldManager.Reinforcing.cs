/*
 * Raises a piece of gear by one level or, on a failure, lowers, saves or destroys it.
 * TryAlchemyReinforce finds an elixir and perhaps a booster, spends them through a BagDeal, and
 * only then rolls; Strengthen or Weaken carries out the result and returns the message. Weaken
 * picks one of three ways by slot, degree and level: FallBack, SaveByStones or SaveByCharm. Those
 * change the piece themselves and return their text, where an empty text means that the piece is
 * lost. Protecting stones are options with charges in the piece's magicOpts, which Charged finds
 * and Spend uses up.
 */
namespace Client;

// Reinforcing a piece by one step, at the risk of losing it. Stones that were set into it can save it.
public sealed partial class QelWorldManager
{
    const int SafeLevel = 3;   // up to here a failure never breaks anything
    /// <summary>
    /// The level reached, not the one left: going from +6 to +7 raises the banner, from +5 to +6
    /// does not.
    /// </summary>
    const int Announced = 7;

    /// <summary>
    /// Slots whose items IsPiece turns down even when they do not stack.
    /// </summary>
    static readonly string[] NotWorn = ["consumable", "alchemy", "talisman", "pet"];

    /// <summary>A single piece of gear. What lies in a stack is never worked on: it would all be lost together.</summary>
    static bool IsPiece(QelInvItemEntry entry, QelGameItemDef item) => item.maxStack <= 1 && entry.count <= 1 && !NotWorn.Contains(item.slot);

    /// <summary>
    /// An option whose value is zero or less counts as absent.
    /// </summary>
    static QelItemMagicOpt? Charged(List<QelItemMagicOpt> options, string key) => options.Find(option => option.statKey == key && option.value > 0);

    /// <summary>One charge of each, or nothing when one is missing.</summary>
    static bool Spend(List<QelItemMagicOpt> options, params string[] keys)
    {
        // All keys are tested before any is touched; otherwise a missing second stone would still
        // cost a charge of the first.
        if (!Array.TrueForAll(keys, key => Charged(options, key) != null)) return false;
        foreach (string key in keys)
        {
            var option = Charged(options, key)!;
            // A value of 3 drops to 2 and stays; a value of 1 drops to 0 and the option goes. The
            // loop runs over keys, so removing from options does not disturb it.
            if (--option.value < 1) options.Remove(option);
        }
        return true;
    }

    /// <summary>True when an attempt was made and its materials are spent; else nothing has changed.</summary>
    public bool TryAlchemyReinforce(int invIdx, bool useLuckyPowder, out bool succeeded, out bool destroyed, out string msg, bool useRatio100 = false)
    {
        (succeeded, destroyed) = (false, false);
        if (CharData is not { } character || invIdx < 0 || invIdx >= character.inventory.Count)
            return Refused("Chưa chọn trang bị để cường hóa!", out msg);
        // Fashion is refused with one exception, the avatar spirit.
        if (At(character.inventory, invIdx) is not var (piece, item) || !IsPiece(piece, item)
            || item.IsFashion() && item.slot != EquipSlot.AvatarSpirit)
            return Refused("Vật phẩm này không thể cường hóa Giả kim!", out msg);
        if (piece.optLevel >= MostOptLevel(item)) return Refused($"Trang bị đã đạt cấp cường hóa tối đa (+{MostOptLevel(item)})!", out msg);

        int degree = Math.Clamp(item.degree, 1, 15);
        int elixir = FindElixirFor(character, item, degree, out int elixirGrade, out msg);
        if (elixir < 0) return false;
        // An ask ends here, with the elixir found but no booster looked for and nothing spent.
        if (OnlyAsked(out msg)) return true;
        var materials = new BagDeal(character);
        materials.Take(character.inventory[elixir]);
        int booster = FindBooster(character, item, degree, useLuckyPowder, useRatio100, out int powderGrade);
        if (booster >= 0) materials.Take(character.inventory[booster]);
        // Spent before the roll, so success and failure cost the same. From here on the piece is
        // used by reference and invIdx no longer matters, even if spent stacks leave the list.
        materials.Close();

        // A sure catalyst settles it without a roll or a look at the chance.
        succeeded = powderGrade == SureCatalyst || Rng.Value <= ReinforceChance(character, piece, powderGrade, elixirGrade);
        msg = succeeded ? Strengthen(character, piece, item) : Weaken(character, piece, item, degree, out destroyed);
        EndAlchemy();
        return true;
    }

    /// <summary>−1 with the reason when there is none.</summary>
    static int FindElixirFor(QelSavedCharacter character, QelGameItemDef item, int degree, out int grade, out string reason)
    {
        var world = QelWorldDatabase.Instance;
        reason = "";
        bool isSpirit = item.slot == EquipSlot.AvatarSpirit;
        var stone = isSpirit ? world.GetItemByCode("ITEM_ETC_ZUZAZO_ARCHEMY_UPGRADE_STONE") : null;
        // Only a spirit has a stone of its own. For other gear, or a spirit whose stone is unknown
        // or not in the bag, place is -1 and the search goes on to the elixirs.
        int place = stone != null ? FindInBag(character, code => code == stone.code, out _) : -1;
        grade = SpiritStone;
        if (place >= 0) return place;
        // Spirits use the elixir for rings as second choice. This call also replaces the grade set
        // above.
        place = FindElixirInInventory(character, world, isSpirit ? "ring" : item.slot, degree, out var wanted, out grade);
        if (place >= 0) return place;
        reason = isSpirit ? $"Cần {stone?.name ?? wanted?.name ?? "Đá quý của Zirovu"} trong Hành trang để nâng cấp Hồn Ma Quỷ!"
            : $"Cần {wanted?.name ?? $"Luyện Kim Dược Cấp {degree}"} đúng loại & cấp độ trong Hành trang!";
        return -1;
    }

    /// <summary>What raises the chance, a sure catalyst before a powder; −1 for none. Spirits take neither.</summary>
    static int FindBooster(QelSavedCharacter character, QelGameItemDef item, int degree, bool useLuckyPowder, bool useRatio100, out int grade)
    {
        grade = 0;
        int place = -1;
        if (item.slot == EquipSlot.AvatarSpirit) return place;
        // With both wishes set, a powder is looked for only when no catalyst was found, so the two
        // are not spent together.
        if (useRatio100 && FindRatio100Catalyst(character, out place, out _)) grade = SureCatalyst;
        else if (useLuckyPowder) FindLuckyPowderForDegree(character, degree, out place, out grade, out _);
        return place;
    }

    string Strengthen(QelSavedCharacter character, QelInvItemEntry piece, QelGameItemDef item)
    {
        // Runs while the piece still has its old level; the increment comes after.
        QelItemVarianceUtil.Settle(piece);
        piece.optLevel++;
        QelAudioManager.Instance.PlayAlchemySuccess();
        BurstOverPlayer(10, new(1, 0.85f, 0.28f), 9);
        if (piece.optLevel >= Announced)
            Banner($"[{PlayerText.Name(character.characterName)}] đã cường hóa thành công cấp [+{piece.optLevel}] của [{item.name}].", "alchemy");
        return $"CƯỜNG HÓA THÀNH CÔNG! {item.name} đã lên (+{piece.optLevel})!";
    }

    string Weaken(QelSavedCharacter character, QelInvItemEntry piece, QelGameItemDef item, int degree, out bool destroyed)
    {
        // Kept because the three ways below overwrite optLevel, while the message for a lost piece
        // names the level it had.
        int old = piece.optLevel;
        // Below HighDegree, +3 falls back and +4 needs stones. From HighDegree on the charm is
        // tried at any level. A spirit takes the first way whatever its degree or level, so it is
        // never destroyed.
        string told = item.slot == EquipSlot.AvatarSpirit || degree < HighDegree && old <= SafeLevel ? FallBack(piece, item)
            : degree < HighDegree ? SaveByStones(piece, item) : SaveByCharm(character, piece, item, degree);
        destroyed = told.Length == 0;
        if (!destroyed)
        {
            QelAudioManager.Instance.PlayAlchemyFailure();
            // LoseGift gets the level after the fall, not the one before.
            return LoseGift(piece.optLevel, piece.magicOpts) ? told + " • Luyện Kim Dược Cao Cấp cũng mất: có thể dùng viên mới." : told;
        }
        QelAudioManager.Instance.PlayAlchemyDestroy();
        character.inventory.Remove(piece);
        return $"CƯỜNG HÓA THẤT BẠI! {item.name} (+{old}) "
            + (degree < HighDegree ? "đã bị PHÁ HỦY do không có Đá Bất Diệt!" : $"đã bị PHÁ HỦY do không có Đá Bảo Hộ Cấp {degree}!");
    }

    /// <summary>Percent of its durability that a piece loses when it falls back to +0. What a stone saves from breaking loses none.</summary>
    public static int WearOfMishap(QelInvItemEntry piece) => piece.optLevel <= SafeLevel && Charged(piece.magicOpts, "solid") == null
        && piece.whiteStats.Count > Durability && piece.whiteStats[Durability] > 10 ? 10 : 0;

    static string FallBack(QelInvItemEntry piece, QelGameItemDef item)
    {
        int old = piece.optLevel;
        // Set before WearOfMishap is asked, because that yields wear only up to SafeLevel. A
        // spirit falling from +6 is thus measured at +0 and can wear as well.
        piece.optLevel = 0;
        string what = "";
        // A charge of solid is used up first and spares the durability. Without one, 25 drops to
        // 15, while 10 or less stays as it is.
        if (Spend(piece.magicOpts, "solid")) what = " (Đá Kiên Cố bảo vệ nguyên vẹn Độ bền)";
        else if (WearOfMishap(piece) is > 0 and var wear)
        {
            piece.whiteStats[Durability] -= wear;
            what = " (Độ bền tối đa bị giảm nhẹ)";
        }
        return $"Cường hóa thất bại! {item.name} từ (+{old}) trở về (+0){what}.";
    }

    /// <summary>Empty when nothing saves it.</summary>
    static string SaveByStones(QelInvItemEntry piece, QelGameItemDef item)
    {
        // Both stones together are tried first and cost a charge of each: +7 lands on +4, and +4
        // stays +4. Immortal alone saves the piece at +0; astral alone saves nothing. Weaken comes
        // here only from above SafeLevel, so this never raises a level.
        if (Spend(piece.magicOpts, "immortal", "astral"))
        {
            piece.optLevel = SafeLevel + 1;
            return $"Cường hóa thất bại! Tinh Thạch & Đá Bất Diệt bảo toàn {item.name} ở mức (+4)!";
        }
        if (!Spend(piece.magicOpts, "immortal")) return "";
        piece.optLevel = 0;
        return $"Cường hóa thất bại! Đá Bất Diệt (99%) cứu {item.name} không bị vỡ (trở về +0)!";
    }

    static string SaveByCharm(QelSavedCharacter character, QelInvItemEntry piece, QelGameItemDef item, int degree)
    {
        int old = piece.optLevel;
        // A charm is used at low levels too, where nothing would break: +2 becomes +1 instead of
        // +0. At +5 it gives +4. At +0 the level stays 0, yet the charm is spent.
        if (FindD12ProtectionCharm(character, degree, item.sealTier, out int place, out var charm))
        {
            Consume(character, character.inventory[place]);
            piece.optLevel = Math.Max(old - 1, 0);
            return $"Cường hóa thất bại! [{charm!.name}] đã bảo vệ {item.name} không bị vỡ (giảm xuống +{piece.optLevel})!";
        }
        // Without a charm, +4 and up is lost, and +3 and below only returns to +0.
        if (old > SafeLevel) return "";
        piece.optLevel = 0;
        return $"Cường hóa Cấp {degree} thất bại! {item.name} từ (+{old}) trở về (+0).";
    }
}
