namespace Client;

// Stones that are set into a piece: magic options, a new quality, or a step of reinforcement as a gift.
public sealed partial class QelWorldManager
{
    const int Durability = 2, UsualOptionLines = 9, MostGiftedLevel = 15;
    internal const int StonePct = 50, LeastNewQuality = 40, MostNewQuality = 100;
    const string GiftMark = "adv_opt";

    static readonly string[] Charges = ["solid", "immortal", "astral", "ape"];

    public static string ResolveMagicStoneStatKey(QelGameItemDef? stone) => StoneKinds.StatKeyOf(stone);

    public static bool ResolveAttributeStoneSpec(QelGameItemDef? stone, out int whiteIdx, out string allowedMask)
    {
        (whiteIdx, allowedMask) = StoneKinds.AttributeOf(stone);
        return allowedMask.Length > 0;
    }

    /// <summary>A piece of the bag, and the stone that is used on it.</summary>
    readonly record struct StoneWork(QelSavedCharacter Owner, QelInvItemEntry Piece, QelGameItemDef Item, QelInvItemEntry Entry, QelGameItemDef Stone)
    {
        public string Group => QelWorldDatabase.GetMagicOptionSlotGroup(Item.slot);
        public int Degree => Math.Max(Item.degree, 1);
        public int StoneDegree => Math.Max(Stone.degree, 1);
        public void SpendStone() => Consume(Owner, Entry);
    }

    StoneWork? WorkOn(int equipInvIdx, int stoneInvIdx, string nothingThere, string isWrong, out string msg)
    {
        var bag = CharData?.inventory;
        bool isThere = bag != null && equipInvIdx >= 0 && equipInvIdx < bag.Count && stoneInvIdx >= 0 && stoneInvIdx < bag.Count;
        msg = isThere ? isWrong : nothingThere;
        return At(bag, equipInvIdx) is var (piece, item) && At(bag, stoneInvIdx) is var (entry, stone) && piece != entry && IsPiece(piece, item)
            ? new(CharData!, piece, item, entry, stone) : null;
    }

    /// <summary>True when the stone is spent.</summary>
    public bool TryAlchemyEnchantStone(int equipInvIdx, int stoneInvIdx, out bool succeeded, out string msg)
    {
        succeeded = false;
        if (WorkOn(equipInvIdx, stoneInvIdx, "Hãy chọn Trang bị và Đá Phép / Đá Thuộc Tính / Luyện Kim Dược Cao Cấp để khảm!",
            "Vật phẩm khảm không hợp lệ!", out msg) is not { } work) return false;
        bool isSpent = StoneKinds.IsAdvancedElixir(work.Stone) ? GiveLevels(work, ref succeeded, out msg)
            : StoneKinds.IsAttributeStone(work.Stone) ? RollQuality(work, ref succeeded, out msg)
            : StoneKinds.IsMagicStone(work.Stone) ? SetOption(work, ref succeeded, out msg)
            : Refused("Vật phẩm khảm phải là Đá Phép, Đá Thuộc Tính hoặc Luyện Kim Dược Cao Cấp!", out msg);
        if (isSpent && !OnlyAsks) EndAlchemy();
        return isSpent;
    }

    bool RollQuality(StoneWork work, ref bool succeeded, out string msg)
    {
        var (piece, stone) = (work.Piece, work.Stone.name);
        if (work.StoneDegree != work.Degree)
            return Refused($"Đá Thuộc Tính Bậc {work.StoneDegree} chỉ dùng cho trang bị Bậc {work.StoneDegree} "
                + $"(không khớp {work.Item.name} Bậc {work.Degree})!", out msg);
        var (quality, groups) = StoneKinds.AttributeOf(work.Stone);
        if (work.Group.Length == 0 || !groups.Split(',').Contains(work.Group))
            return Refused($"{stone} không khớp loại trang bị này ({work.Item.name})!", out msg);

        if (OnlyAsked(out msg)) return true;
        if (piece.whiteStats.Count < QelItemVarianceUtil.StatCount) piece.whiteStats = QelItemVarianceUtil.RollNewWhiteStats(work.Item.sealTier > 0);
        work.SpendStone();
        succeeded = Rng.Value <= StonePct / 100f;
        if (succeeded)
        {
            int rolled = piece.whiteStats[quality] = Rng.Range(LeastNewQuality, MostNewQuality + 1);
            ShowStoneSet(new(0.95f, 0.85f, 0.42f));
            msg = $"Đồng hóa thành công! {work.Item.name} cập nhật chỉ số trắng [{stone}] thành (+{rolled}%)!";
            return true;
        }
        QelAudioManager.Instance.PlayAlchemyFailure();
        msg = $"Đồng hóa thất bại! {stone} tan vỡ{SufferFrom(piece)}";
        return true;
    }

    void ShowStoneSet(Color glint, float size = 8)
    {
        QelAudioManager.Instance.PlayAlchemySuccess();
        BurstOverPlayer(10, glint, size);
    }

    /// <summary>A failure wears the piece out, unless it is solid.</summary>
    static string SufferFrom(QelInvItemEntry piece)
    {
        if (Spend(piece.magicOpts, "solid")) return " (Đá Kiên Cố đã ngăn ngừa Đồng hóa thuộc tính!)";
        int lost = Math.Min(Rng.Range(LeastWear, MostWear + 1), piece.whiteStats.ElementAtOrDefault(Durability));
        if (lost <= 0) return "";
        piece.whiteStats[Durability] -= lost;
        return $" (Đồng hóa thuộc tính: Độ bền giảm -{lost}%!)";
    }

    /// <summary>Options are made for a degree; without one for this degree the next higher serves, else the highest.</summary>
    internal static QelMagicOptionDef? OptionFor(string statKey, int degree)
    {
        var options = Array.FindAll(QelWorldDatabase.Instance.MagicOptions, option => option.statKey == statKey);
        return Array.Find(options, option => option.degree == degree) ?? Array.Find(options, option => option.degree > degree)
            ?? options.LastOrDefault();
    }

    bool SetOption(StoneWork work, ref bool succeeded, out string msg)
    {
        var (piece, item, stone) = (work.Piece, work.Item, work.Stone.name);
        if (work.StoneDegree != work.Degree)
            return Refused($"Đá Phép Bậc {work.StoneDegree} chỉ dùng cho trang bị Bậc {work.StoneDegree} (không khớp {item.name} Bậc {work.Degree})!",
                out msg);
        string key = StoneKinds.StatKeyOf(work.Stone);
        if (key.Length == 0) return Refused($"Loại Đá Phép {stone} chưa được hỗ trợ trên trang bị này!", out msg);
        if (key == "repair" && item.sealTier < 1) return Refused("Đá Phục Hồi (Repair) chỉ có thể khảm lên trang bị Ấn / Danh dự!", out msg);
        var option = OptionFor(key, work.Degree);
        if (option is { allowedSlots.Length: > 0 } && work.Group.Length > 0
            && !option.allowedSlots.Contains(work.Group, StringComparer.OrdinalIgnoreCase))
            return Refused($"{stone} không thể khảm lên loại trang bị này ({item.name})!", out msg);
        var had = piece.magicOpts.Find(line => line.statKey == key);
        int lines = item.maxMagicOpt > 0 ? item.maxMagicOpt : UsualOptionLines;
        if (had == null && piece.magicOpts.Count >= lines) return Refused($"{item.name} đã đạt tối đa {lines} dòng thuộc tính xanh!", out msg);
        var (least, most) = RangeOf(option);
        var (name, format) = option != null ? QelWorldDatabase.Instance.VietnameseOf(option) : (stone, "+{0} Tăng");
        bool isCharge = Charges.Contains(key);
        if (isCharge && had?.value >= most)
            return Refused($"{item.name} đã đạt giới hạn tối đa ({most} lần) cho thuộc tính {AsRead(had).Name}!", out msg);

        if (OnlyAsked(out msg)) return true;
        work.SpendStone();
        succeeded = IsSure(key) || Rng.Value <= StonePct / 100f;
        if (!succeeded)
        {
            QelAudioManager.Instance.PlayAlchemyFailure();
            msg = $"Khảm thất bại! {stone} tan vỡ"
                + (Spend(piece.magicOpts, "ape") ? " (Đá Chống Đồng Hóa bảo toàn thuộc tính!)" : SufferFrom(piece));
            return true;
        }
        if (had == null) piece.magicOpts.Add(had = new() { statKey = key, nameVi = name, fmtVi = format });
        had.value = isCharge ? had.value + 1 : Rng.Range(least, most + 1);
        ShowStoneSet(new(0.45f, 0.85f, 1));
        var (told, amount) = AsRead(had);
        msg = $"Khảm thành công! {item.name} nhận thuộc tính xanh: {told} ({amount})!";
        return true;
    }

    static (string Name, string Amount) AsRead(QelItemMagicOpt option) =>
        QelWorldDatabase.FormatLocalizedMagicOpt(option, QelLocalization.CurrentLanguageId);

    static int GiftOf(QelGameItemDef elixir) => elixir.subType == "adv_elixir_b" || elixir.code.Has("_B_") ? 2 : 1;

    static int LevelGifted(QelInvItemEntry piece, QelGameItemDef elixir) => Math.Min(piece.optLevel + GiftOf(elixir), MostGiftedLevel);

    /// <summary>A piece that fell below what an advanced elixir gave has nothing left of it. Then it may get another one.</summary>
    internal static bool LoseGift(int optLevel, List<QelItemMagicOpt> options) =>
        options.RemoveAll(option => option.statKey == GiftMark && option.value > optLevel) > 0;

    /// <summary>Once for each piece.</summary>
    bool GiveLevels(StoneWork work, ref bool succeeded, out string msg)
    {
        var (piece, item, elixir) = (work.Piece, work.Item, work.Stone);
        if (work.StoneDegree != work.Degree)
            return Refused($"Luyện Kim Dược Cao Cấp Bậc {work.StoneDegree} chỉ dùng cho trang bị Bậc {work.StoneDegree}!", out msg);
        if (!StoneKinds.IsMadeFor(elixir, work.Group)) return Refused($"{elixir.name} không khớp loại trang bị ({item.name})!", out msg);
        if (piece.magicOpts.Exists(option => option.statKey == GiftMark))
            return Refused($"{item.name} đã sử dụng Luyện Kim Dược Cao Cấp trước đó (chỉ dùng 1 lần/món)!", out msg);
        if (OnlyAsked(out msg)) return true;
        succeeded = true;
        work.SpendStone();
        QelItemVarianceUtil.Settle(piece);
        int gift = GiftOf(elixir);
        piece.optLevel = LevelGifted(piece, elixir);
        piece.magicOpts.Add(new() { statKey = GiftMark, nameVi = "LKD Cao cấp", fmtVi = "+{0}", value = gift });
        ShowStoneSet(new(1, 0.88f, 0.35f), 9);
        msg = $"THÀNH CÔNG! {item.name} được tăng +{gift} lên (+{piece.optLevel}) bằng {elixir.name}!";
        return true;
    }
}
