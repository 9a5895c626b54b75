/*
 * Takes one piece of gear out of the bag and pays out elements, plus a stone, a tablet or
 * enhancers. TryAlchemyDismantle checks the piece, opens one BagDeal and hands it to TakeApart or,
 * from HighDegree on, to TakeApartWithCare, which add the rondos and the yield to it. The deal is
 * closed only when the chosen method returns true and the call is more than a question (OnlyAsks),
 * so a refusal leaves it unclosed. RondosToDismantle, ElementsIn and PartChance supply the
 * numbers.
 */
namespace Client;

// Gear falls apart into elements and, with luck, a stone or a tablet.
public sealed partial class QelWorldManager
{
    const int PlacesForParts = 4;

    /// <summary>
    /// {0} takes STONE or TABLET, so "ATTR{0}_PA" becomes ATTRSTONE_PA or ATTRTABLET_PA. TakeApart
    /// adds the prefix and the degree.
    /// </summary>
    static readonly string[] PartsOfGear = ["MAGIC{0}_STR", "MAGIC{0}_INT", "MAGIC{0}_HP", "MAGIC{0}_LUCK", "ATTR{0}_PA", "ATTR{0}_MA"];

    /// <summary>
    /// A +5 piece of degree 8 needs 5 + 2 * 8 = 21; degree 11 at +9 comes to 31 and is cut to 30. A
    /// missing entry counts as +0, a missing def gives 1.
    /// </summary>
    public static int GetRequiredDestroyerRondoCount(QelGameItemDef? def, QelInvItemEntry? entry) =>
        def == null ? 1 : Math.Clamp(Math.Max(entry?.optLevel ?? 0, 0) + 2 * Math.Clamp(def.degree, 1, 11), 1, 30);

    /// <summary>High rondos for gear of the high degrees, destroyer rondos for all other.</summary>
    internal static int RondosToDismantle(QelGameItemDef gear, QelInvItemEntry piece) => gear.degree < HighDegree
        ? GetRequiredDestroyerRondoCount(gear, piece) : Math.Clamp(piece.optLevel + 2 * gear.degree - 20, 2, 20);

    /// <summary>Of a stone or a tablet beside the elements.</summary>
    internal static float PartChance(QelGameItemDef gear, QelInvItemEntry piece) =>
        gear.sealTier > 0 || piece.optLevel > 4 ? 1 : piece.optLevel > 2 ? 0.65f : 0.4f;

    /// <summary>How many of each element may come out.</summary>
    internal static (int Least, int Most) ElementsIn(QelGameItemDef gear, QelInvItemEntry piece)
    {
        // Degree 8 at +3 without a seal: least is 1 * (9 + 16 + 4) = 29 and most is 29 + 3 + 24 =
        // 56. Seal tier 2 doubles least, but the span up to most stays 27.
        int degree = Math.Clamp(gear.degree, 1, 15), least = Math.Clamp(gear.sealTier, 1, 3) * (3 * piece.optLevel + 2 * degree + 4);
        return (least, least + 3 + 3 * degree);
    }

    public bool TryAlchemyDismantle(int equipInvIdx, out string msg)
    {
        if (CharData is not { } character || equipInvIdx < 0 || equipInvIdx >= character.inventory.Count)
            return Refused("Hãy chọn một trang bị trong Hành trang để phân giải!", out msg);
        if (At(character.inventory, equipInvIdx) is not var (piece, item) || !IsPiece(piece, item) || item.IsFashion())
            return Refused("Chỉ có thể phân giải trang bị (Vũ khí, Giáp trụ, Khiên, Trang sức)!", out msg);
        int degree = Math.Clamp(item.degree, 1, 15);
        var deal = new BagDeal(character);
        deal.Take(piece);
        if (!(degree < HighDegree ? TakeApart(deal, piece, item, degree, out msg) : TakeApartWithCare(deal, piece, item, degree, out msg)))
            return false;
        // An ask also comes back true from the two methods, so it has to leave here, before Close.
        if (OnlyAsks) return true;
        deal.Close();
        EndAlchemy();
        return true;
    }

    /// <summary>
    /// Reads CharData without a check; TryAlchemyDismantle has ruled out null before either caller
    /// gets here.
    /// </summary>
    bool HasPlacesForParts => GetEffectiveMaxInventorySlots(CharData) - CharData.inventory.Count >= PlacesForParts;

    bool TakeApart(BagDeal deal, QelInvItemEntry piece, QelGameItemDef item, int degree, out string msg)
    {
        int rondos = RondosToDismantle(item, piece), held = CountInventoryByCode(CharData, DestroyerRondo);
        if (!deal.Take(DestroyerRondo, rondos))
            return Refused($"Không đủ Đơn Dược Phá Hủy (Destroyer Rondo)! Hiện có: {held} • Cần: {rondos} (Mua tại Tiệm Tạp Hóa → Tab Giả kim).",
                out msg);
        if (!HasPlacesForParts) return Refused("Hành trang cần ít nhất 4 ô trống để nhận 4 Nguyên Tố và Đá/Bảng khắc thu hồi!", out msg);

        if (OnlyAsked(out msg)) return true;
        var world = QelWorldDatabase.Instance;
        var (least, most) = ElementsIn(item, piece);
        int[] amounts = new int[Elements.Length];
        // Range leaves out its upper bound, as the index pick from PartsOfGear below shows, hence
        // most + 1. Each element rolls on its own, and amounts keeps the results for the message
        // in the order of Elements.
        for (int i = 0; i < amounts.Length; i++)
            deal.Give(world.GetItemByCode(ElementCode(i, degree)), amounts[i] = Rng.Range(least, most + 1));
        string extra = "";
        if (Rng.Value <= PartChance(item, piece))
        {
            // The part's degree is capped at ActiveMaxDegree, while the elements above keep the
            // degree of the gear. Codes end in two digits, so 9 becomes "09".
            string form = Rng.Value < 0.5f ? "TABLET" : "STONE", of = Math.Clamp(degree, 1, QelWorldDatabase.ActiveMaxDegree).ToString("00");
            string code = string.Format(PartsOfGear[Rng.Range(0, PartsOfGear.Length)], form);
            // A combination that the data lacks gives way to the STR magic stone of the same
            // degree.
            var part = world.GetItemByCode($"{Archemy}{code}_{of}") ?? world.GetItemByCode($"{Archemy}MAGICSTONE_STR_{of}");
            deal.Give(part, 1);
            if (part != null) extra = $" + 1 {part.name}";
        }
        ShowTakenApart(new(0.92f, 0.72f, 1), 7);
        msg = $"Phân giải [{item.name}] thành công (-{rondos} Đơn Dược Phá Hủy)! Nhận Nguyên Tố B{degree} "
            + $"(Đ:{amounts[0]} N:{amounts[1]} L:{amounts[2]} G:{amounts[3]}){extra}!";
        return true;
    }

    void ShowTakenApart(Color glint, float size)
    {
        QelAudioManager.Instance.PlayAlchemySuccess();
        BurstOverPlayer(9, glint, size);
    }

    /// <summary>The best gear gives back what reinforced it.</summary>
    bool TakeApartWithCare(BagDeal deal, QelInvItemEntry piece, QelGameItemDef item, int degree, out string msg)
    {
        int rondos = RondosToDismantle(item, piece), held = CountInventoryByCode(CharData, HighRondo);
        if (!deal.Take(HighRondo, rondos))
            return Refused($"Trang bị Cấp {degree} cần {rondos}x Đơn Dược Cao Cấp Rondo (hiện có: {held}) để tháo rời!", out msg);
        if (!HasPlacesForParts) return Refused("Hành trang cần ít nhất 4 ô trống để nhận LKD Enhancer và Nguyên Tố thu hồi!", out msg);

        if (OnlyAsked(out msg)) return true;
        var world = QelWorldDatabase.Instance;
        // No dice here. Degree 12, seal tier 2, +5 gives 1 + 12 + 2 - 11 = 4 enhancers and 120 +
        // 20 - 95 = 45 of each element. At +0 the amount is above zero only from degree 10 on.
        int count = Math.Clamp((piece.optLevel > 4 ? 1 : 0) + degree + Math.Max(item.sealTier, 1) - 11, 1, 6),
            amount = degree * 10 + piece.optLevel * 4 - 95;
        var enhancer = world.GetItemByCode($"{Archemy}ENHANCER_{PartCode(item.slot)}_{degree}_N") ?? world.GetItemByCode(GreatEnhancer);
        deal.Give(enhancer, count);
        for (int i = 0; i < Elements.Length; i++) deal.Give(world.GetItemByCode(ElementCode(i, degree)), amount);
        ShowTakenApart(new(0.95f, 0.78f, 1), 8);
        msg = $"Tháo rời Cấp {degree} [{item.name}] thành công (-{rondos} Rondo Cao Cấp)! Thu hồi {count}x [{enhancer?.name ?? "LKD Enhancer"}] "
            + $"+ Nguyên Tố Cấp {degree} (x{amount} mỗi loại)!";
        return true;
    }
}
