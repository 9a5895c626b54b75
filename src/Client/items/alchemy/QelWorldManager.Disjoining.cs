/*
 * Breaks monster remains into earth, water, fire and wind, paid for in void rondos.
 * TryAlchemyDisjoint picks one entry or the whole bag's remains, takes as much as the rondos
 * cover, and records takings and gains in a BagDeal. The deal is closed once the bag has room and
 * the call is no mere question. FallApart rolls the yield of one entry, unit by unit.
 */
namespace Client;

// Remains of monsters fall apart into the four elements.
public sealed partial class QelWorldManager
{
    const int LeastFreePlaces = 3;

    /// <param name="matInvIdx">The remains in the bag.</param>
    /// <param name="allSlots">All that lie in the bag instead.</param>
    /// <param name="msg">What happened, or why not.</param>
    public bool TryAlchemyDisjoint(int matInvIdx, bool allSlots, out string msg)
    {
        if (CharData is not { } character) return Refused("Chưa tải nhân vật!", out msg);
        int rondos = CountInventoryByCode(character, VoidRondo);
        if (rondos < 1)
            return Refused("Cần có Đơn Dược Phân Ly (Void Rondo) trong Hành trang để phân tách! (Mua tại Tiệm Tạp Hóa → Tab Giả kim)", out msg);
        var bag = character.inventory;
        if (!allSlots && (matInvIdx < 0 || matInvIdx >= bag.Count))
            return Refused("Hãy đặt phụ phẩm Giả Kim (rơi từ quái vật) vào ô Phân tách!", out msg);
        var remains = (allSlots ? bag : [bag[matInvIdx]]).FindAll(entry => IsDisjointableMaterial(QelWorldDatabase.Instance.GetItem(entry.itemId)));
        if (remains.Count == 0)
            return Refused(allSlots ? "Không có phụ phẩm Giả Kim nào trong Hành trang để phân tách!"
                : "Chỉ có thể dùng Đơn Dược Phân Ly cho phụ phẩm / nguyên liệu Giả Kim!", out msg);

        var deal = new BagDeal(character);
        // The bounds start crossed over, so the first entry taken sets both.
        int units = 0, spent = 0, lowest = MostElementDegree, highest = 1;
        int[] totals = new int[Elements.Length];
        foreach (var entry in remains)
        {
            if (rondos == spent) break;
            var item = QelWorldDatabase.Instance.GetItem(entry.itemId)!;
            int degree = Math.Clamp(item.degree, 1, MostElementDegree);
            // Takes what the rondos left can pay: with 10 owned, 4 spent and a price of 4, 6 / 4
            // gives one unit. An entry too dear is passed over, as a later one may cost less.
            int each = GetRequiredVoidRondoForMaterial(item, 1), count = Math.Min(entry.count, (rondos - spent) / each);
            if (count < 1) continue;
            deal.Take(entry, count);
            spent += count * each;
            units += count;
            (lowest, highest) = (Math.Min(lowest, degree), Math.Max(highest, degree));
            // The yield is rolled before the check for space, because the deal must know its gains
            // to tell how many entries it will leave.
            int[] found = FallApart(MaterialOf(item), count);
            for (int i = 0; i < found.Length; i++)
            {
                deal.Give(QelWorldDatabase.Instance.GetItemByCode(ElementCode(i, degree)), found[i]);
                totals[i] += found[i];
            }
        }
        if (units == 0) return Refused("Không đủ Đơn Dược Phân Ly (Void Rondo) theo chuẩn phụ phẩm này!", out msg);
        deal.Take(VoidRondo, spent);
        // At least three free places are asked for, even when the deal adds fewer entries: growth
        // from 40 to 41 still needs 3.
        int free = GetEffectiveMaxInventorySlots(character) - bag.Count, needed = Math.Max(deal.EntriesAfter - bag.Count, LeastFreePlaces);
        if (free < needed) return Refused($"Hành trang không đủ chỗ trống để nhận 4 Nguyên Tố (cần ít nhất {needed} ô trống)!", out msg);

        if (OnlyAsked(out msg)) return true;
        deal.Close();
        QelAudioManager.Instance.PlayAlchemySuccess();
        BurstOverPlayer(9, new(0.42f, 0.96f, 0.72f), 7);
        string degrees = lowest < highest ? $"{lowest}–{highest}" : $"{lowest}";
        msg = $"Phân tách {units} phụ phẩm thành công (-{spent} Đơn Dược Phân Ly)! Thu được Nguyên Tố B{degrees}: "
            + $"Đất x{totals[0]}, Nước x{totals[1]}, Lửa x{totals[2]}, Gió x{totals[3]}!";
        EndAlchemy();
        return true;
    }

    /// <summary>Parts of a whole come out by chance; every piece gives at least one element.</summary>
    static int[] FallApart(QelTz4AlchemyMaterialEntry? material, int count)
    {
        // Without material data a unit counts as one of each element at 60 percent.
        float scale = material != null ? Math.Clamp(material.ratePct, 20, 200) / 100f : 0.6f;
        int[] yields = material != null ? [material.earth, material.water, material.fire, material.wind] : [1, 1, 1, 1];
        int[] found = new int[yields.Length];
        for (; count > 0; count--)
        {
            bool isEmpty = true;
            for (int i = 0; i < yields.Length; i++)
            {
                // The whole part is certain and the fraction is a chance: a yield of 3 at 50
                // percent is 1.5, so one for sure and another half the time.
                float sure = MathF.Floor(scale * Math.Max(yields[i], 0)), chance = scale * Math.Max(yields[i], 0) - sure;
                int got = (int)sure + (chance > 0 && Rng.Value <= chance ? 1 : 0);
                found[i] += got;
                isEmpty &= got == 0;
            }
            if (isEmpty) found[Rng.Range(0, found.Length)]++;
        }
        return found;
    }
}
