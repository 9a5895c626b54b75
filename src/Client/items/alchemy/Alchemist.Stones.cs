/*
 * Uses up one stone or elixir on one piece of gear. SetStone checks the pair, bundles it as a
 * StoneWork and hands it on by the kind of stone: RollQuality rerolls a white stat, SetOption adds
 * or renews a magic option, GiveLevels raises the reinforcement without a roll. Each of these
 * refuses first, then answers who only asks, then consumes the stone and changes the piece. A
 * failed roll loses the stone and may cost durability through WearOut.
 */
namespace Client;

// Stones that are set into a piece: magic options, a new quality, or steps of reinforcement as a gift.
sealed partial class Alchemist
{
    /// <summary>
    /// For items whose maxMagicOpt is 0 or less.
    /// </summary>
    const int UsualOptionLines = 9;

    /// <summary>A piece, and the stone that is used on it.</summary>
    readonly record struct StoneWork(QelInvItemEntry Piece, QelGameItemDef Item, QelInvItemEntry Entry, QelGameItemDef Stone)
    {
        public string Group => QelWorldDatabase.GetMagicOptionSlotGroup(Item.slot);
        public int Degree => Math.Max(Item.degree, 1);
        public int StoneDegree => Math.Max(Stone.degree, 1);
    }

    /// <summary>
    /// Consumes the stone's entry, never the piece.
    /// </summary>
    void Spend(StoneWork work) => QelWorldManager.Consume(hero, work.Entry);

    /// <summary>
    /// Null when both are the same entry, when the piece is not a single piece of gear, or when the
    /// stone's item is unknown.
    /// </summary>
    static StoneWork? WorkOn(QelInvItemEntry piece, QelInvItemEntry entry) =>
        piece != entry && GearOf(piece) is { } item && ItemOf(entry) is { } stone ? new(piece, item, entry, stone) : null;

    public AlchemyOutcome SetStone(QelInvItemEntry? piece, QelInvItemEntry? stone)
    {
        if (!Holds(piece) || !Holds(stone)) return Refuse("Hãy chọn Trang bị và Đá Phép / Đá Thuộc Tính / Luyện Kim Dược Cao Cấp để khảm!");
        if (WorkOn(piece, stone) is not { } work) return Refuse("Vật phẩm khảm không hợp lệ!");
        // The order decides: a stone that passed two of these tests would be worked as the first.
        return StoneKinds.IsAdvancedElixir(work.Stone) ? GiveLevels(work) : StoneKinds.IsAttributeStone(work.Stone) ? RollQuality(work)
            : StoneKinds.IsMagicStone(work.Stone) ? SetOption(work)
            : Refuse("Vật phẩm khảm phải là Đá Phép, Đá Thuộc Tính hoặc Luyện Kim Dược Cao Cấp!");
    }

    AlchemyOutcome RollQuality(StoneWork work)
    {
        var (piece, stone) = (work.Piece, work.Stone.name);
        if (work.StoneDegree != work.Degree)
            return Refuse($"Đá Thuộc Tính Bậc {work.StoneDegree} chỉ dùng cho trang bị Bậc {work.StoneDegree} "
                + $"(không khớp {work.Item.name} Bậc {work.Degree})!");
        var (quality, groups) = StoneKinds.AttributeOf(work.Stone);
        // The groups come as one text with commas, and the match is exact, unlike the one in
        // SetOption, which ignores case.
        if (work.Group.Length == 0 || !groups.Split(',').Contains(work.Group))
            return Refuse($"{stone} không khớp loại trang bị này ({work.Item.name})!");

        if (onlyAsks) return Possible;
        // A piece without a full set gets one before the roll, since the line for success writes
        // by index and WearOut needs a durability to lower. The new set stays even if the roll
        // fails.
        if (piece.whiteStats.Count < QelItemVarianceUtil.StatCount) piece.whiteStats = QelItemVarianceUtil.RollNewWhiteStats(work.Item.sealTier > 0);
        Spend(work);
        if (Rng.Value > StoneOdds.UsualPercent / 100f) return Fail($"Đồng hóa thất bại! {stone} tan vỡ{WearOut(piece)}");
        // The upper bound of Rng.Range is exclusive, hence the +1. The new value replaces the old
        // one even when it is lower.
        int rolled = piece.whiteStats[quality] = Rng.Range(StoneOdds.LeastNewQuality, StoneOdds.MostNewQuality + 1);
        return Succeed($"Đồng hóa thành công! {work.Item.name} cập nhật chỉ số trắng [{stone}] thành (+{rolled}%)!",
            new(new(0.95f, 0.85f, 0.42f), 8));
    }

    /// <summary>What a failure does to the piece, unless it is solid.</summary>
    static string WearOut(QelInvItemEntry piece)
    {
        if (piece.magicOpts.Spend("solid")) return " (Đá Kiên Cố đã ngăn ngừa Đồng hóa thuộc tính!)";
        // Never takes more than is left: at durability 3 a roll of 5 takes 3. A list too short to
        // have durability reads as 0, and the next line leaves before it is indexed.
        int lost = Math.Min(Rng.Range(StoneOdds.LeastWear, StoneOdds.MostWear + 1), piece.whiteStats.ElementAtOrDefault(StoneOdds.Durability));
        if (lost <= 0) return "";
        piece.whiteStats[StoneOdds.Durability] -= lost;
        return $" (Đồng hóa thuộc tính: Độ bền giảm -{lost}%!)";
    }

    AlchemyOutcome SetOption(StoneWork work)
    {
        var (piece, item, stone) = (work.Piece, work.Item, work.Stone.name);
        if (work.StoneDegree != work.Degree)
            return Refuse($"Đá Phép Bậc {work.StoneDegree} chỉ dùng cho trang bị Bậc {work.StoneDegree} (không khớp {item.name} Bậc {work.Degree})!");
        string key = StoneKinds.StatKeyOf(work.Stone);
        if (key.Length == 0) return Refuse($"Loại Đá Phép {stone} chưa được hỗ trợ trên trang bị này!");
        if (key == "repair" && item.sealTier < 1) return Refuse("Đá Phục Hồi (Repair) chỉ có thể khảm lên trang bị Ấn / Danh dự!");
        var option = StoneOdds.OptionFor(key, work.Degree);
        // The slots are checked only if the option names some and the piece's group is known;
        // otherwise the stone passes.
        if (option is { allowedSlots.Length: > 0 } && work.Group.Length > 0
            && !option.allowedSlots.Contains(work.Group, StringComparer.OrdinalIgnoreCase))
            return Refuse($"{stone} không thể khảm lên loại trang bị này ({item.name})!");
        // An option the piece already has is renewed in place, so a full piece still accepts that
        // stone; only a new line needs room.
        var had = piece.magicOpts.Find(line => line.statKey == key);
        int lines = item.maxMagicOpt > 0 ? item.maxMagicOpt : UsualOptionLines;
        if (had == null && piece.magicOpts.Count >= lines) return Refuse($"{item.name} đã đạt tối đa {lines} dòng thuộc tính xanh!");
        var (least, most) = StoneOdds.RangeOf(option);
        var (name, format) = option != null ? QelWorldDatabase.Instance.VietnameseOf(option) : (stone, "+{0} Tăng");
        bool isCharge = StoneKinds.IsCharge(key);
        // Charges pile up to the most of their range. Without an earlier line the comparison with
        // null is false, and the stone passes.
        if (isCharge && had?.value >= most)
            return Refuse($"{item.name} đã đạt giới hạn tối đa ({most} lần) cho thuộc tính {StoneOdds.AsRead(had).Name}!");

        if (onlyAsks) return Possible;
        Spend(work);
        // Sure stones skip the roll. On a failure an \"ape\" charge is tried first, and WearOut
        // runs only without one, so a single failure never uses up both \"ape\" and \"solid\".
        if (!StoneKinds.IsSure(key) && Rng.Value > StoneOdds.UsualPercent / 100f)
            return Fail($"Khảm thất bại! {stone} tan vỡ"
                + (piece.magicOpts.Spend("ape") ? " (Đá Chống Đồng Hóa bảo toàn thuộc tính!)" : WearOut(piece)));
        if (had == null) piece.magicOpts.Add(had = new() { statKey = key, nameVi = name, fmtVi = format });
        // A charge adds one to what is there; any other option is rolled afresh and can come out
        // lower than before.
        had.value = isCharge ? had.value + 1 : Rng.Range(least, most + 1);
        var (told, amount) = StoneOdds.AsRead(had);
        return Succeed($"Khảm thành công! {item.name} nhận thuộc tính xanh: {told} ({amount})!", new(new(0.45f, 0.85f, 1), 8));
    }

    /// <summary>Once for each piece.</summary>
    AlchemyOutcome GiveLevels(StoneWork work)
    {
        var (piece, item, elixir) = (work.Piece, work.Item, work.Stone);
        if (work.StoneDegree != work.Degree)
            return Refuse($"Luyện Kim Dược Cao Cấp Bậc {work.StoneDegree} chỉ dùng cho trang bị Bậc {work.StoneDegree}!");
        if (!StoneKinds.IsMadeFor(elixir, work.Group)) return Refuse($"{elixir.name} không khớp loại trang bị ({item.name})!");
        // The mark set by MarkGift below is what this looks for; without it the elixir could be
        // used again.
        if (piece.magicOpts.HasGift()) return Refuse($"{item.name} đã sử dụng Luyện Kim Dược Cao Cấp trước đó (chỉ dùng 1 lần/món)!");

        if (onlyAsks) return Possible;
        Spend(work);
        QelItemVarianceUtil.Settle(piece);
        int gift = StoneKinds.LevelsOf(elixir);
        piece.optLevel = StoneOdds.LevelGifted(piece, elixir);
        piece.magicOpts.MarkGift(gift);
        return Succeed($"THÀNH CÔNG! {item.name} được tăng +{gift} lên (+{piece.optLevel}) bằng {elixir.name}!", new(new(1, 0.88f, 0.35f), 9));
    }
}
