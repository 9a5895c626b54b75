/*
 * Makes holes in gear, sets stones into them and takes stones out again. MakeHole raises the
 * piece's socketSlotCount by chance, FillHole adds a stone of a rolled grade to its socketStones,
 * and EmptyHole removes one from that list while the count stays. In all three the refusals come
 * first, then the answer to who only asks, and only then is anything spent or changed. A new check
 * belongs above the onlyAsks line, or asking and doing would disagree.
 */
namespace Client;

// Up to three holes in a weapon or armour, and the stones in them.
sealed partial class Alchemist
{
    /// <summary>
    /// Raising this alone is not enough: HolePct gives 0 for a piece that has three holes, and
    /// messages below spell out the 3.
    /// </summary>
    public const int MostHoles = 3;

    public static bool TakesHoles([NotNullWhen(true)] QelGameItemDef? item) => item != null && (item.slot == "weapon" || item.IsArmor());

    /// <summary>By the holes that are there.</summary>
    public static int HolePct(int holes) => holes switch { <= 0 => 100, 1 => 75, 2 => 50, _ => 0 };

    /// <summary>Why this stone is not made for this piece; empty if it is.</summary>
    static string WhyNotInto(QelGameItemDef piece, QelGameItemDef stone)
    {
        // The rule cuts both ways: a stone of the weapon group fits weapons only, and a stone of
        // any other group fits anything but a weapon. TakesHoles has been asked before, so that
        // leaves armour.
        bool isForWeapons = SocketStone.Of(stone.code).Group == "weapon";
        return isForWeapons == (piece.slot == "weapon") ? ""
            : $"{stone.name} chỉ có thể khảm lên [{(isForWeapons ? "Vũ khí" : "Giáp trụ")}], không thể khảm lên {piece.name}!";
    }

    public AlchemyOutcome MakeHole(QelInvItemEntry? piece)
    {
        if (!Holds(piece)) return Refuse("Hãy đặt Vũ khí hoặc Giáp trụ vào ô Khảm Kim Thuật!");
        if (GearOf(piece) is not { } item || !TakesHoles(item))
            return Refuse("Không thể tạo lỗ khảm trên loại trang bị này (chỉ áp dụng Vũ khí & Giáp trụ)!");
        if (piece.socketSlotCount >= MostHoles) return Refuse($"{item.name} đã đạt tối đa 3 lỗ khảm!");
        if (Count(AlchemySupplies.PunchStone) < 1)
            return Refuse("Cần 1x Đá Khắc Lỗ Trang Bị (Magic Stone of Sockets) trong Hành trang! (Mua tại Tiệm Tạp Hóa → Tab Giả kim)");

        if (onlyAsks) return Possible;
        // Spent before the roll, so a failure costs the punch stone too. The count above makes
        // sure there is one, since this Spend reports nothing back.
        Spend(AlchemySupplies.PunchStone);
        // Both numbers are read before the piece changes. With one hole the rate is 75 and the
        // hole is number 2; a negative count is treated as none.
        int rate = HolePct(piece.socketSlotCount), hole = Math.Max(piece.socketSlotCount, 0) + 1;
        // A roll above the rate fails: at 75%, 0.80 fails and 0.75 still succeeds.
        if (Rng.Value > rate / 100f) return Fail($"Tạo Lỗ Khảm số {hole} thất bại (tỉ lệ {rate}%). Trang bị được bảo toàn nguyên vẹn!");
        piece.socketSlotCount = hole;
        return Succeed($"TẠO LỖ THÀNH CÔNG! {item.name} đã mở Lỗ Khảm số {hole}/3!", new(new(0.58f, 0.94f, 1), 8)) with
        {
            Sound = audio => audio.PlaySocketPunch(),
        };
    }

    /// <param name="piece">With a hole.</param>
    /// <param name="entry">The stone.</param>
    /// <param name="place">A hole from 0 on; any other number takes the first free one.</param>
    public AlchemyOutcome FillHole(QelInvItemEntry? piece, QelInvItemEntry? entry, int place)
    {
        if (!Holds(piece) || !Holds(entry) || ItemOf(entry) is not { } stone) return Refuse("Hãy chọn Trang bị đã đục lỗ và Đá Khảm tương ứng!");
        if (GearOf(piece) is not { } item || !TakesHoles(item)) return Refuse("Trang bị này không hỗ trợ Khảm Kim Thuật!");
        if (!StoneKinds.IsSocketStone(stone)) return Refuse("Vật phẩm đặt vào không phải Đá Khảm hợp lệ!");
        if (piece.socketSlotCount < 1) return Refuse($"{item.name} chưa có lỗ khảm nào! Hãy nhấn [Tạo Lỗ] bằng Đá Khắc Lỗ Trang Bị trước.");
        // Gear without a required level (0) takes stones of any level.
        if (item.reqLevel > 0 && item.reqLevel < stone.reqLevel)
            return Refuse($"Cấp trang bị ({item.reqLevel}) thấp hơn yêu cầu của {stone.name} (Cấp {stone.reqLevel})!");

        // Asks the list by hole number, not by position in it, because filled holes may have gaps
        // between them.
        bool IsFilled(int hole) => piece.socketStones.Exists(set => set.slotIndex == hole);
        int target = place;
        // With three holes, stones in 0 and 2 and place −1, the search stops at 1. If all are
        // filled, target ends equal to the number of holes, which the next line refuses.
        if (target < 0 || target >= piece.socketSlotCount) for (target = 0; target < piece.socketSlotCount && IsFilled(target);) target++;
        if (target >= piece.socketSlotCount) return Refuse("Không còn lỗ khảm trống nào trên trang bị này!");
        if (IsFilled(target)) return Refuse($"Lỗ khảm số {target + 1} đã được khảm đá! Hãy chọn lỗ trống khác hoặc Gỡ Đá Khảm.");
        if (WhyNotInto(item, stone) is { Length: > 0 } why) return Refuse(why);
        var kind = SocketStone.Of(stone.code);
        // One stone of a kind per piece, judged by statKey, so a different stone item with the
        // same statKey is refused as well.
        if (piece.socketStones.Exists(set => set.statKey.Is(kind.StatKey)))
            return Refuse($"{item.name} đã khảm loại {kind.Name} này rồi! Không thể khảm trùng loại trên cùng một trang bị.");

        if (onlyAsks) return Possible;
        QelWorldManager.Consume(hero, entry);
        // Grades count from 1 and the table from 0. A grade beyond the table takes its last value:
        // with five values, grade 7 reads index 4, yet 7 is what gets stored as skillLevel.
        int grade = kind.RollGrade(), value = kind.Values[Math.Min(grade, kind.Values.Length) - 1];
        string effect = string.Format(kind.Effect, SocketStone.GiftOf(kind.StatKey, value, grade));
        piece.socketStones.Add(new()
        {
            slotIndex = target, stoneItemId = stone.id, stoneCode = stone.code, skillLevel = grade, statKey = kind.StatKey, nameVi = kind.Name,
            effectVi = effect, value = value,
        });
        // Keeps the list in the order of the holes, whichever was filled first.
        piece.socketStones.Sort((one, other) => one.slotIndex.CompareTo(other.slotIndex));
        return Succeed($"KHẢM ĐÁ THÀNH CÔNG! [{kind.Name}] đạt Cấp [{grade}] ({effect}) tại Lỗ {target + 1}!", new(new(0.74f, 0.56f, 1), 9)) with
        {
            Sound = audio => audio.PlaySocketInsert(),
        };
    }

    /// <summary>The stone is destroyed; the hole stays.</summary>
    public AlchemyOutcome EmptyHole(QelInvItemEntry? piece, int place)
    {
        if (!Holds(piece)) return Refuse("Hãy đặt trang bị cần gỡ Đá Khảm vào ô Khảm Kim Thuật!");
        if (piece.socketStones.Count == 0) return Refuse("Trang bị này chưa khảm viên Đá Khảm nào!");
        if (piece.socketStones.Find(set => set.slotIndex == place) is not { } stone)
            return Refuse($"Lỗ khảm số {place + 1} đang trống, không có Đá Khảm để gỡ!");
        if (Count(AlchemySupplies.SocketRondo) < 1)
            return Refuse("Cần 1x Đơn Dược Phá Khảm (Socket Rondo) trong Hành trang để gỡ Đá Khảm! (Mua tại Tiệm Tạp Hóa → Tab Giả kim)");

        if (onlyAsks) return Possible;
        Spend(AlchemySupplies.SocketRondo);
        // Only the stone goes; socketSlotCount is untouched, so FillHole can use the same place
        // again.
        piece.socketStones.Remove(stone);
        string from = ItemOf(piece)?.name ?? "trang bị";
        return new(true, $"Đã gỡ bỏ [{stone.nameVi} Lv.{stone.skillLevel}] khỏi {from} (Đá đã tháo bị tiêu hủy, lỗ khảm đã trống)!")
        {
            Succeeded = true, Sound = audio => audio.PlaySocketRemove(),
        };
    }
}
