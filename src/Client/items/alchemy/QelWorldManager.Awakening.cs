/*
 * Spends a stone on a piece of +7 or more for a 30 percent chance to turn it into its counterpart
 * of a higher degree or seal. TryAlchemyAwakenOrClassUp refuses unfit pairs first, asks BetterForm
 * for the target, and stops there when OnlyAsked says so; then it spends the stone and rolls. On
 * success the same entry takes the new id, and KeepAtHand moves weapon keys and bot settings
 * along. On failure the piece stays as it was.
 */
namespace Client;

// A strong piece can become the same one of the next degree, or of the next seal.
public sealed partial class QelWorldManager
{
    const int LeastToAwaken = 7, BestSeal = 3;
    internal const int AwakeningPct = 30;

    public static bool IsAwakenOrClassUpStone([NotNullWhen(true)] QelGameItemDef? def) => StoneKinds.IsAwakening(def);

    /// <summary>True when the stone is spent.</summary>
    public bool TryAlchemyAwakenOrClassUp(int equipInvIdx, int stoneInvIdx, out bool succeeded, out string msg)
    {
        succeeded = false;
        const string WrongStone = "Vật phẩm xúc tác phải là Đá Thức Tỉnh hoặc Đá Quý Tăng Hạng!";
        if (WorkOn(equipInvIdx, stoneInvIdx, "Hãy đặt Trang bị (+7 trở lên) và Đá Thức Tỉnh / Đá Quý Tăng Hạng vào ô tương ứng!", WrongStone, out msg)
            is not { } work) return false;
        var (piece, item, stone) = (work.Piece, work.Item, work.Stone);
        if (!StoneKinds.IsAwakening(stone)) return Refused(WrongStone, out msg);
        if (piece.optLevel < LeastToAwaken)
            return Refused($"Trang bị cần đạt ít nhất (+7) mới có thể Thức Tỉnh / Tăng Hạng (hiện tại: +{piece.optLevel})!", out msg);
        bool isClassUp = StoneKinds.IsClassUp(stone);
        if (isClassUp && item.sealTier >= BestSeal) return Refused($"{item.name} đã đạt hạng cao nhất (Nhật Ấn / Seal of Sun)!", out msg);
        // A stone below degree 11 counts as 11, so a degree 9 stone fits degree 11 gear. A
        // class-up stone skips this test and the one for the kind of gear.
        int needed = Math.Max(stone.degree, 11);
        if (!isClassUp && item.degree != needed)
            return Refused($"Đá Thức Tỉnh Cấp {needed} chỉ dùng cho trang bị Cấp {needed} (đang đặt Cấp {item.degree})!", out msg);
        if (!isClassUp && !StoneKinds.IsMadeFor(stone, work.Group)) return Refused($"{stone.name} không khớp loại trang bị ({item.name})!", out msg);
        if (BetterForm(item, isClassUp) is not { } better)
            return Refused(isClassUp ? $"Không tìm thấy phiên bản thăng hạng cao hơn của {item.name} trong dữ liệu Cấp {item.degree}!"
                : $"Không tìm thấy trang bị Cấp {item.degree + 1} tương ứng để thức tỉnh {item.name}!", out msg);

        // A mere question ends with true here, before stone or piece is touched, so every refusal
        // has to come earlier.
        if (OnlyAsked(out msg)) return true;
        // Spent before the roll, since the stone goes either way.
        work.SpendStone();
        succeeded = Rng.Value <= AwakeningPct / 100f;
        if (succeeded)
        {
            (piece.itemId, piece.optLevel) = (better.id, LevelAwakened(piece));
            LoseGift(piece.optLevel, piece.magicOpts);
            // Must follow the change of id: KeepAtHand looks through the bag for another piece
            // with the old id, and would otherwise find this very one and stop.
            KeepAtHand(work.Owner, item.id, better.id);
            ShowStoneSet(new(1, 0.85f, 0.32f), 11);
            string what = isClassUp ? "tăng hạng" : "thức tỉnh";
            msg = $"{what.ToUpperInvariant()} THÀNH CÔNG! [{item.name}] đã hóa thân thành [{better.name}] (+{piece.optLevel})!";
            Banner($"CHÚC MỪNG! {PlayerText.Name(work.Owner.characterName)} {what} thành công [{better.name}]!", "alchemy");
        }
        else
        {
            QelAudioManager.Instance.PlayAlchemyFailure();
            msg = $"{(isClassUp ? "Tăng hạng" : "Thức tỉnh")} thất bại (tỉ lệ {AwakeningPct}%). "
                + $"{stone.name} tan vỡ, trang bị [{item.name}] được bảo toàn!";
        }
        EndAlchemy();
        return true;
    }

    /// <summary>Keys and the Auto Bot go on with the piece, unless they can mean another one that is still what it was.</summary>
    static void KeepAtHand(QelSavedCharacter owner, int oldId, int newId)
    {
        if (owner.weaponId == oldId || owner.shieldId == oldId || owner.inventory.Exists(entry => entry.itemId == oldId)) return;
        for (int i = 0; i < owner.weaponQuickSlots.Length; i++) Follow(ref owner.weaponQuickSlots[i]);
        Follow(ref owner.autoPrimaryWeaponItemId);
        Follow(ref owner.autoSecondaryWeaponItemId);

        void Follow(ref int id)
        {
            if (id == oldId) id = newId;
        }
    }

    /// <summary>
    /// Seven levels are the price: +7 begins again at +0, +9 at +2.
    /// </summary>
    static int LevelAwakened(QelInvItemEntry piece) => Math.Max(piece.optLevel - LeastToAwaken, 0);

    static QelGameItemDef? BetterForm(QelGameItemDef item, bool isClassUp)
    {
        int degree = isClassUp ? item.degree : item.degree + 1, seal = isClassUp ? item.sealTier + 1 : item.sealTier;
        var sisters = Array.FindAll(QelWorldDatabase.Instance.Items, other => other.id != item.id && other.slot == item.slot && other.degree == degree
            && Agree(other.race, item.race) && Agree(other.reqGender, item.reqGender) && (item.subType.Length == 0 || other.subType == item.subType));
        // The exact seal is preferred. Failing that, awakening accepts a sister of any seal, while
        // a class-up needs a higher one, so it may skip a seal but cannot sink.
        return Array.Find(sisters, other => other.sealTier == seal) ?? Array.Find(sisters, other => !isClassUp || other.sealTier > item.sealTier);

        static bool Agree(int a, int b) => a == b || a < 0 || b < 0;   // negative: for everybody
    }
}
