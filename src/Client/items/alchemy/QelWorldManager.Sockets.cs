/*
 * Opens holes in weapons and armour, sets stones into them and takes stones out. A piece keeps its
 * number of open holes in socketSlotCount and its stones in socketStones, each with the index of
 * its hole, so a hole is free when no stone names it. The three Try methods share one course:
 * check everything, stop if the call only asks, spend the material, change the piece, then call
 * EndAlchemy. SocketStone, reached by GetSocketStoneSpec, says which gear a stone suits, which
 * stat it gives and how its grade is rolled.
 */
namespace Client;

// Up to three holes in a weapon or armour, and the stones in them.
public sealed partial class QelWorldManager
{
    /// <summary>
    /// GetMakeSocketSuccessRatePct has a rate for just this many holes and gives 0 beyond; raising
    /// the limit needs a rate there too.
    /// </summary>
    internal const int MostHoles = 3;

    public static bool CanEquipHaveSockets([NotNullWhen(true)] QelGameItemDef? def) => def?.slot == "weapon" || IsArmorSlot(def?.slot);
    public static bool IsSocketStoneItem([NotNullWhen(true)] QelGameItemDef? def) => IsCalled(def, "ITEM_ETC_SOCKET_STONE_");

    /// <summary>What it is made for: "weapon" or "armor".</summary>
    public static string GetSocketStoneTargetSlotGroup(QelGameItemDef? stone) =>
        stone is { code.Length: > 0 } ? GetSocketStoneSpec(stone.code).Group : "";

    /// <summary>Why this stone is not made for this piece; empty if it is.</summary>
    public static string WhyNotInto(QelGameItemDef piece, QelGameItemDef stone)
    {
        // There are only two camps: a stone that is not for weapons counts as made for armour, and
        // a piece that is no weapon counts as armour. Rings and the like must be ruled out earlier
        // by CanEquipHaveSockets, as TrySocketInsertStone does.
        bool isForWeapons = GetSocketStoneTargetSlotGroup(stone) == "weapon";
        return isForWeapons == (piece.slot == "weapon") ? ""
            : $"{stone.name} chỉ có thể khảm lên [{(isForWeapons ? "Vũ khí" : "Giáp trụ")}], không thể khảm lên {piece.name}!";
    }

    internal static SocketStone GetSocketStoneSpec(string stoneCode) => SocketStone.Of(stoneCode);

    /// <summary>Percent, by the holes that are there.</summary>
    public static int GetMakeSocketSuccessRatePct(int curSocketCount) => curSocketCount switch { <= 0 => 100, 1 => 75, 2 => 50, _ => 0 };

    /// <summary>True when a punch stone is spent.</summary>
    public bool TrySocketMakeHole(int equipInvIdx, out bool succeeded, out string msg)
    {
        succeeded = false;
        if (At(CharData?.inventory, equipInvIdx) is not var (piece, item))
            return Refused("Hãy đặt Vũ khí hoặc Giáp trụ vào ô Khảm Kim Thuật!", out msg);
        if (!CanEquipHaveSockets(item) || !IsPiece(piece, item))
            return Refused("Không thể tạo lỗ khảm trên loại trang bị này (chỉ áp dụng Vũ khí & Giáp trụ)!", out msg);
        if (piece.socketSlotCount >= MostHoles) return Refused($"{item.name} đã đạt tối đa 3 lỗ khảm!", out msg);
        if (CountInventoryByCode(CharData, PunchStone) < 1)
            return Refused("Cần 1x Đá Khắc Lỗ Trang Bị (Magic Stone of Sockets) trong Hành trang! (Mua tại Tiệm Tạp Hóa → Tab Giả kim)", out msg);
        // An ask has passed all checks by now; succeeded stays false because nothing was rolled.
        if (OnlyAsked(out msg)) return true;

        // Paid before the roll, so a failure costs the punch stone too.
        ConsumeInventoryByCode(CharData, PunchStone, 1);
        // With one hole open the rate is 75 and hole is 2: the number named in the message and, on
        // success, the new count. A count below zero is treated as zero.
        int rate = GetMakeSocketSuccessRatePct(piece.socketSlotCount), hole = Math.Max(piece.socketSlotCount, 0) + 1;
        // The first hole has rate 100, which makes the limit 1.
        succeeded = Rng.Value <= rate / 100f;
        if (succeeded)
        {
            piece.socketSlotCount = hole;
            QelAudioManager.Instance.PlaySocketPunch();
            BurstOverPlayer(10, new(0.58f, 0.94f, 1), 8);
            msg = $"TẠO LỖ THÀNH CÔNG! {item.name} đã mở Lỗ Khảm số {hole}/3!";
        }
        else
        {
            QelAudioManager.Instance.PlayAlchemyFailure();
            msg = $"Tạo Lỗ Khảm số {hole} thất bại (tỉ lệ {rate}%). Trang bị được bảo toàn nguyên vẹn!";
        }
        EndAlchemy();
        return true;
    }

    /// <param name="equipInvIdx">The piece in the bag.</param>
    /// <param name="stoneInvIdx">The stone in the bag.</param>
    /// <param name="targetSlotIdx">A hole from 0 on; any other number takes the first free one.</param>
    /// <param name="msg">What happened, or why not.</param>
    public bool TrySocketInsertStone(int equipInvIdx, int stoneInvIdx, int targetSlotIdx, out string msg)
    {
        var bag = CharData?.inventory;
        // Both entries are fetched before anything is spent, so the indices are not needed again
        // once the stone has left the bag.
        if (At(bag, equipInvIdx) is not var (piece, item) || At(bag, stoneInvIdx) is not var (entry, stone))
            return Refused("Hãy chọn Trang bị đã đục lỗ và Đá Khảm tương ứng!", out msg);
        if (!CanEquipHaveSockets(item) || !IsPiece(piece, item)) return Refused("Trang bị này không hỗ trợ Khảm Kim Thuật!", out msg);
        if (!IsSocketStoneItem(stone)) return Refused("Vật phẩm đặt vào không phải Đá Khảm hợp lệ!", out msg);
        if (piece.socketSlotCount < 1) return Refused($"{item.name} chưa có lỗ khảm nào! Hãy nhấn [Tạo Lỗ] bằng Đá Khắc Lỗ Trang Bị trước.", out msg);
        // A piece without a required level skips this test and takes stones of any level.
        if (item.reqLevel > 0 && item.reqLevel < stone.reqLevel)
            return Refused($"Cấp trang bị ({item.reqLevel}) thấp hơn yêu cầu của {stone.name} (Cấp {stone.reqLevel})!", out msg);

        // Goes by slotIndex, not by position in the list, since holes may be filled in any order.
        bool IsFilled(int hole) => piece.socketStones.Exists(set => set.slotIndex == hole);
        int target = targetSlotIdx;
        // With three holes, 0 and 1 filled, a target of -1 ends at 2. When all are filled the
        // search stops at 3, the number of holes, which the next line refuses.
        if (target < 0 || target >= piece.socketSlotCount) for (target = 0; target < piece.socketSlotCount && IsFilled(target);) target++;
        if (target >= piece.socketSlotCount) return Refused("Không còn lỗ khảm trống nào trên trang bị này!", out msg);
        // Only a hole that the caller named can fail here; the search above stops at a free one.
        if (IsFilled(target)) return Refused($"Lỗ khảm số {target + 1} đã được khảm đá! Hãy chọn lỗ trống khác hoặc Gỡ Đá Khảm.", out msg);
        if (WhyNotInto(item, stone) is { Length: > 0 } why) return Refused(why, out msg);
        var kind = GetSocketStoneSpec(stone.code);
        // One stone of each stat per piece, whatever its grade, so the same stat cannot be stacked
        // over several holes.
        if (piece.socketStones.Exists(set => set.statKey.Is(kind.StatKey)))
            return Refused($"{item.name} đã khảm loại {kind.Name} này rồi! Không thể khảm trùng loại trên cùng một trang bị.", out msg);

        if (OnlyAsked(out msg)) return true;
        Consume(CharData!, entry);
        // Grades count from 1 and the list from 0. With five values, grade 1 reads index 0 and
        // grade 7 reads index 4, the last one; the stone still keeps grade 7 as its skillLevel.
        int grade = kind.RollGrade(), value = kind.Values[Math.Min(grade, kind.Values.Length) - 1];
        string effect = string.Format(kind.Effect, SocketStone.GiftOf(kind.StatKey, value, grade));
        piece.socketStones.Add(new()
        {
            slotIndex = target, stoneItemId = stone.id, stoneCode = stone.code, skillLevel = grade, statKey = kind.StatKey, nameVi = kind.Name,
            effectVi = effect, value = value,
        });
        // Keeps the list in the order of the holes: a stone set into hole 0 after one in hole 1
        // moves to the front.
        piece.socketStones.Sort((one, other) => one.slotIndex.CompareTo(other.slotIndex));
        QelAudioManager.Instance.PlaySocketInsert();
        BurstOverPlayer(10, new(0.74f, 0.56f, 1), 9);
        msg = $"KHẢM ĐÁ THÀNH CÔNG! [{kind.Name}] đạt Cấp [{grade}] ({effect}) tại Lỗ {target + 1}!";
        EndAlchemy();
        return true;
    }

    /// <summary>The stone is destroyed; the hole stays.</summary>
    public bool TrySocketRemoveStone(int equipInvIdx, int targetSlotIdx, out string msg)
    {
        if (CharData is not { } character || equipInvIdx < 0 || equipInvIdx >= character.inventory.Count)
            return Refused("Hãy đặt trang bị cần gỡ Đá Khảm vào ô Khảm Kim Thuật!", out msg);
        var piece = character.inventory[equipInvIdx];
        if (piece.socketStones.Count == 0) return Refused("Trang bị này chưa khảm viên Đá Khảm nào!", out msg);
        // Here the index must name a filled hole; unlike when inserting, a number out of range
        // does not pick one.
        if (piece.socketStones.Find(set => set.slotIndex == targetSlotIdx) is not { } stone)
            return Refused($"Lỗ khảm số {targetSlotIdx + 1} đang trống, không có Đá Khảm để gỡ!", out msg);
        if (CountInventoryByCode(character, SocketRondo) < 1)
            return Refused("Cần 1x Đơn Dược Phá Khảm (Destruction Rondo) trong Hành trang để gỡ Đá Khảm! (Mua tại Tiệm Tạp Hóa → Tab Giả kim)",
                out msg);
        if (OnlyAsked(out msg)) return true;

        ConsumeInventoryByCode(character, SocketRondo, 1);
        // Only the entry in socketStones goes. socketSlotCount is left alone, so the hole can take
        // a new stone, and nothing is put back into the bag.
        piece.socketStones.Remove(stone);
        QelAudioManager.Instance.PlaySocketRemove();
        // The name serves the message alone; an item missing from the data gets a general word
        // instead.
        string from = QelWorldDatabase.Instance.GetItem(piece.itemId)?.name ?? "trang bị";
        msg = $"Đã gỡ bỏ [{stone.nameVi} Lv.{stone.skillLevel}] khỏi {from} (Đá đã tháo bị tiêu hủy, lỗ khảm đã trống)!";
        EndAlchemy();
        return true;
    }
}
