/*
 * Turns remains of monsters and pieces of gear into elements. Separate works through one entry or
 * the whole bag as far as the void rondos last; Dismantle sends gear by its degree to TakeApart,
 * which rolls what comes out, or to TakeApartWithCare, where the yield is fixed. All of them
 * gather what is taken and given in a BagDeal and change the bag only with Close. A deal that is
 * dropped before that, by a refusal or because he only asks, leaves no trace.
 */
namespace Client;

// Remains of monsters fall apart into the four elements; so does gear, which with luck leaves a stone or a tablet too.
sealed partial class Alchemist
{
    /// <summary>
    /// Places that must be free before the work. Separate also asks the deal itself whether
    /// everything fits.
    /// </summary>
    const int PlacesForElements = 3, PlacesForParts = 4;

    /// <summary>
    /// The gap takes STONE or TABLET, and RollPart adds prefix and degree: the first one with STONE
    /// at degree 7 ends in MAGICSTONE_STR_07.
    /// </summary>
    static readonly string[] PartsOfGear = ["MAGIC{0}_STR", "MAGIC{0}_INT", "MAGIC{0}_HP", "MAGIC{0}_LUCK", "ATTR{0}_PA", "ATTR{0}_MA"];

    /// <param name="chosen">The remains; null with <paramref name="all"/>.</param>
    /// <param name="all">Everything of the kind that lies in the bag.</param>
    public AlchemyOutcome Separate(QelInvItemEntry? chosen, bool all)
    {
        int rondos = Count(AlchemySupplies.VoidRondo);
        if (rondos < 1)
            return Refuse("Cần có Đơn Dược Phân Ly (Void Rondo) trong Hành trang để phân tách! (Mua tại Tiệm Tạp Hóa → Tab Giả kim)");
        if (!all && !Holds(chosen)) return Refuse("Hãy đặt phụ phẩm Giả Kim (rơi từ quái vật) vào ô Phân tách!");
        // FindAll makes a new list, so the loop does not run over the bag itself. The chosen entry
        // is known to be there, because the line above refuses null unless all is set.
        var remains = (all ? hero.inventory : [chosen!]).FindAll(entry => AlchemyItems.IsRemains(ItemOf(entry)));
        if (remains.Count == 0)
            return Refuse(all ? "Không có phụ phẩm Giả Kim nào trong Hành trang để phân tách!"
                : "Chỉ có thể dùng Đơn Dược Phân Ly cho phụ phẩm / nguyên liệu Giả Kim!");

        if (FreePlaces < PlacesForElements) return NoRoom(PlacesForElements);

        var deal = new BagDeal(hero);
        // The two ends start crossed over, so the first entry that is used sets both: degree 5
        // gives 5 and 5.
        int units = 0, spent = 0, lowest = AlchemyElements.MostDegree, highest = 1;
        int[] totals = new int[AlchemyElements.Kinds];
        foreach (var entry in remains)
        {
            if (rondos == spent) break;
            var item = ItemOf(entry)!;
            int degree = Math.Clamp(item.degree, 1, AlchemyElements.MostDegree);
            // With 10 rondos left at 3 each, a stack of 5 gives up 3 and one rondo remains. The
            // price is at least 1, so the division is sound.
            int each = AlchemyElements.VoidRondosFor(item, 1), count = Math.Min(entry.count, (rondos - spent) / each);
            // Goes on instead of stopping, since a later entry may be cheap enough for the rondos
            // that are left.
            if (count < 1) continue;
            deal.Take(entry, count);
            spent += count * each;
            units += count;
            (lowest, highest) = (Math.Min(lowest, degree), Math.Max(highest, degree));
            // Rolled even when he only asks, because the check for room below works on the deal
            // with these elements in it.
            int[] found = AlchemyElements.FallApart(item, count);
            for (int i = 0; i < found.Length; i++)
            {
                GiveElement(deal, i, degree, found[i]);
                totals[i] += found[i];
            }
        }
        if (units == 0) return Refuse("Không đủ Đơn Dược Phân Ly (Void Rondo) theo chuẩn phụ phẩm này!");
        // Taken as one sum after the loop, when the price is known; the loop keeps it within what
        // the bag holds.
        deal.Take(AlchemySupplies.VoidRondo, spent);
        if (!deal.Fits) return NoRoom(deal.EntriesAfter - hero.inventory.Count);   // elements of several degrees

        if (onlyAsks) return Possible;
        deal.Close();
        string degrees = lowest < highest ? $"{lowest}–{highest}" : $"{lowest}";
        return Succeed($"Phân tách {units} phụ phẩm thành công (-{spent} Đơn Dược Phân Ly)! Thu được Nguyên Tố B{degrees}: "
            + $"Đất x{totals[0]}, Nước x{totals[1]}, Lửa x{totals[2]}, Gió x{totals[3]}!", new(new(0.42f, 0.96f, 0.72f), 7, Height: 9));
    }

    static AlchemyOutcome NoRoom(int needed) => Refuse($"Hành trang không đủ chỗ trống để nhận 4 Nguyên Tố (cần ít nhất {needed} ô trống)!");

    static void GiveElement(BagDeal deal, int element, int degree, int count) =>
        deal.Give(QelWorldDatabase.Instance.GetItemByCode(AlchemyElements.CodeOf(element, degree)), count);

    /// <summary>
    /// Two for each degree and one for each step: degree 8 at +5 costs 21, and degree 11 at +12
    /// would be 34 but stops at 30. Without gear it is 1, and without a piece the step counts as 0.
    /// </summary>
    public static int DestroyerRondosFor(QelGameItemDef? gear, QelInvItemEntry? piece) =>
        gear == null ? 1 : Math.Clamp(Math.Max(piece?.optLevel ?? 0, 0) + 2 * Math.Clamp(gear.degree, 1, 11), 1, 30);

    /// <summary>High rondos for gear of the high degrees, destroyer rondos for all other.</summary>
    public static int RondosToDismantle(QelGameItemDef gear, QelInvItemEntry piece) => gear.degree < AlchemySupplies.HighDegree
        ? DestroyerRondosFor(gear, piece) : Math.Clamp(piece.optLevel + 2 * gear.degree - 20, 2, 20);

    /// <summary>Of a stone or a tablet beside the elements.</summary>
    public static float PartChance(QelGameItemDef gear, QelInvItemEntry piece) =>
        gear.sealTier > 0 || piece.optLevel > 4 ? 1 : piece.optLevel > 2 ? 0.65f : 0.4f;

    /// <summary>How many of each element may come out.</summary>
    public static (int Least, int Most) ElementsIn(QelGameItemDef gear, int optLevel)
    {
        // The seal multiplies the least but not the spread. Degree 5 at +3 without a seal gives 23
        // to 41; with sealTier 2 it gives 46 to 64.
        int degree = Math.Clamp(gear.degree, 1, 15), least = Math.Clamp(gear.sealTier, 1, 3) * (3 * optLevel + 2 * degree + 4);
        return (least, least + 3 + 3 * degree);
    }

    public AlchemyOutcome Dismantle(QelInvItemEntry? piece)
    {
        if (!Holds(piece)) return Refuse("Hãy chọn một trang bị trong Hành trang để phân giải!");
        if (GearOf(piece) is not { } item || item.IsFashion()) return Refuse("Chỉ có thể phân giải trang bị (Vũ khí, Giáp trụ, Khiên, Trang sức)!");
        int degree = Math.Clamp(item.degree, 1, 15);
        // The clamped degree picks the way, and with it the kind of rondo and whether chance plays
        // a part.
        return degree < AlchemySupplies.HighDegree ? TakeApart(piece, item, degree) : TakeApartWithCare(piece, item, degree);
    }

    AlchemyOutcome TakeApart(QelInvItemEntry piece, QelGameItemDef item, int degree)
    {
        var deal = new BagDeal(hero);
        deal.Take(piece);
        int rondos = RondosToDismantle(item, piece);
        // False when the bag holds too few; the deal is then simply dropped with the piece still
        // in the bag.
        if (!deal.Take(AlchemySupplies.DestroyerRondo, rondos))
            return Refuse($"Không đủ Đơn Dược Phá Hủy (Destroyer Rondo)! Hiện có: {Count(AlchemySupplies.DestroyerRondo)} • Cần: {rondos} "
                + "(Mua tại Tiệm Tạp Hóa → Tab Giả kim).");
        // At most five kinds of thing come out, four elements and a part. The piece leaves its own
        // place, so four more make room for one entry of each.
        if (FreePlaces < PlacesForParts)
            return Refuse($"Hành trang cần ít nhất {PlacesForParts} ô trống để nhận 4 Nguyên Tố và Đá/Bảng khắc thu hồi!");

        if (onlyAsks) return Possible;
        var (least, most) = ElementsIn(item, piece.optLevel);
        int[] amounts = new int[AlchemyElements.Kinds];
        // Each element has its own roll within the same range.
        for (int i = 0; i < amounts.Length; i++) GiveElement(deal, i, degree, amounts[i] = Rng.Range(least, most + 1));
        // Sealed gear and gear above +4 have a chance of 1. The part can still be null if RollPart
        // finds no item, and then the message leaves it out.
        var part = Rng.Value <= PartChance(item, piece) ? RollPart(degree) : null;
        deal.Give(part, 1);
        string extra = part == null ? "" : $" + 1 {part.name}";
        deal.Close();
        return Succeed($"Phân giải [{item.name}] thành công (-{rondos} Đơn Dược Phá Hủy)! Nhận Nguyên Tố B{degree} "
            + $"(Đ:{amounts[0]} N:{amounts[1]} L:{amounts[2]} G:{amounts[3]}){extra}!", new(new(0.92f, 0.72f, 1), 7, Height: 9));
    }

    static QelGameItemDef? RollPart(int degree)
    {
        var world = QelWorldDatabase.Instance;
        // Tablet or stone at even odds, with the degree held to the highest active one and written
        // in two digits.
        string form = Rng.Value < 0.5f ? "TABLET" : "STONE", of = Math.Clamp(degree, 1, QelWorldDatabase.ActiveMaxDegree).ToString("00");
        string code = string.Format(PartsOfGear[Rng.Range(0, PartsOfGear.Length)], form);
        // A code that no item has falls back to the strength stone of that degree; null if that is
        // missing too.
        return world.GetItemByCode($"{AlchemySupplies.Archemy}{code}_{of}") ?? world.GetItemByCode($"{AlchemySupplies.Archemy}MAGICSTONE_STR_{of}");
    }

    /// <summary>The best gear gives back what reinforced it.</summary>
    AlchemyOutcome TakeApartWithCare(QelInvItemEntry piece, QelGameItemDef item, int degree)
    {
        var deal = new BagDeal(hero);
        deal.Take(piece);
        // Step plus twice the degree less 20, kept within 2 and 20: degree 12 at +5 costs 9.
        int rondos = RondosToDismantle(item, piece);
        if (!deal.Take(AlchemySupplies.HighRondo, rondos))
            return Refuse($"Trang bị Cấp {degree} cần {rondos}x Rondo Cao Cấp (hiện có: {Count(AlchemySupplies.HighRondo)}) để tháo rời!");
        if (FreePlaces < PlacesForParts) return Refuse("Hành trang cần ít nhất 4 ô trống để nhận LKD Enhancer và Nguyên Tố thu hồi!");

        if (onlyAsks) return Possible;
        var world = QelWorldDatabase.Instance;
        // No dice here. Degree 13 at +6 with sealTier 2 gives 1 + 13 + 2 − 11 = 5 enhancers and
        // 130 + 24 − 95 = 59 of each element. The lowest case, degree 12 at +0, still gives 25.
        int count = Math.Clamp((piece.optLevel > 4 ? 1 : 0) + degree + Math.Max(item.sealTier, 1) - 11, 1, 6),
            amount = degree * 10 + piece.optLevel * 4 - 95;
        // The enhancer for this part and degree, or the great one if no such item exists.
        var enhancer = world.GetItemByCode($"{AlchemySupplies.Archemy}ENHANCER_{AlchemySupplies.PartCode(item.slot)}_{degree}_N")
            ?? world.GetItemByCode(AlchemySupplies.GreatEnhancer);
        deal.Give(enhancer, count);
        for (int i = 0; i < AlchemyElements.Kinds; i++) GiveElement(deal, i, degree, amount);
        deal.Close();
        return Succeed($"Tháo rời Cấp {degree} [{item.name}] thành công (-{rondos} Rondo Cao Cấp)! "
            + $"Thu hồi {count}x [{enhancer?.name ?? "LKD Enhancer"}] "
            + $"+ Nguyên Tố Cấp {degree} (x{amount} mỗi loại)!", new(new(0.95f, 0.78f, 1), 8, Height: 9));
    }
}
