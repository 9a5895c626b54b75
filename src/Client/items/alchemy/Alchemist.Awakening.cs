/*
 * Turns a piece into another item of the catalogue: the same kind one degree higher, or the same
 * degree with a better seal, depending on the stone. Awaken first makes all its checks, including
 * the search by BetterForm, and answers Possible if it was only asked. Then it spends the
 * materials, rolls, and on success rewrites the id and plus of the same inventory entry.
 * KeepAtHand finally carries over the quick slots and Auto Bot settings that named the old item.
 */
namespace Client;

// A strong piece can become the same one of the next degree, or of the next seal.
sealed partial class Alchemist
{
    public const int AwakeningPct = 30;
    const int LeastToAwaken = 7, BestSeal = 3;

    public AlchemyOutcome Awaken(QelInvItemEntry? piece, QelInvItemEntry? entry)
    {
        if (!Holds(piece) || !Holds(entry)) return Refuse("Hãy đặt Trang bị (+7 trở lên) và Đá Thức Tỉnh / Đá Quý Tăng Hạng vào ô tương ứng!");
        if (WorkOn(piece, entry) is not { } work || !StoneKinds.IsAwakening(work.Stone))
            return Refuse("Vật phẩm xúc tác phải là Đá Thức Tỉnh hoặc Đá Quý Tăng Hạng!");
        var (item, stone) = (work.Item, work.Stone);
        if (piece.optLevel < LeastToAwaken)
            return Refuse($"Trang bị cần đạt ít nhất (+7) mới có thể Thức Tỉnh / Tăng Hạng (hiện tại: +{piece.optLevel})!");
        bool isClassUp = StoneKinds.IsClassUp(stone);
        if (isClassUp && item.sealTier >= BestSeal) return Refuse($"{item.name} đã đạt hạng cao nhất (Nhật Ấn / Seal of Sun)!");
        // Stones below degree 11 count as 11, so awakening starts with pieces of degree 11.
        // Raising the seal skips this check and the one for the kind of gear.
        int needed = Math.Max(stone.degree, 11);
        if (!isClassUp && item.degree != needed)
            return Refuse($"Đá Thức Tỉnh Cấp {needed} chỉ dùng cho trang bị Cấp {needed} (đang đặt Cấp {item.degree})!");
        if (!isClassUp && !StoneKinds.IsMadeFor(stone, work.Group)) return Refuse($"{stone.name} không khớp loại trang bị ({item.name})!");
        // Looked for before anything is spent, so a piece without a better form costs the player
        // nothing.
        if (BetterForm(item, isClassUp) is not { } better)
            return Refuse(isClassUp ? $"Không tìm thấy phiên bản thăng hạng cao hơn của {item.name} trong dữ liệu Cấp {item.degree}!"
                : $"Không tìm thấy trang bị Cấp {item.degree + 1} tương ứng để thức tỉnh {item.name}!");

        if (onlyAsks) return Possible;
        // Spent before the roll, so failure costs as much as success. The piece itself is not
        // touched until the roll has succeeded.
        Spend(work);
        if (Rng.Value > AwakeningPct / 100f)
            return Fail($"{(isClassUp ? "Tăng hạng" : "Thức tỉnh")} thất bại (tỉ lệ {AwakeningPct}%). "
                + $"{stone.name} tan vỡ, trang bị [{item.name}] được bảo toàn!");
        (piece.itemId, piece.optLevel) = (better.id, LevelAwakened(piece));
        // Must follow the change of the id: the search in KeepAtHand would otherwise find this
        // very piece under its old id and leave the keys as they were.
        KeepAtHand(item.id, better.id);
        var (what, risen) = isClassUp ? ("tăng hạng", better.WithSeal()) : ("thức tỉnh", better.name);
        return Succeed($"{what.ToUpperInvariant()} THÀNH CÔNG! [{item.name}] đã hóa thân thành [{risen}] (+{piece.optLevel})!",
            new(new(1, 0.85f, 0.32f), 11)) with
        {
            News = $"CHÚC MỪNG! {PlayerText.Name(hero.characterName)} {what} thành công [{risen}]!",
        };
    }

    /// <summary>Keys and the Auto Bot go on with the piece, unless they can mean another one that is still what it was.</summary>
    void KeepAtHand(int oldId, int newId)
    {
        // A slot stores an item id, not a certain piece. While another piece with the old id is
        // worn or in the bag, the slots still have something to point at and stay as they are.
        if (hero.weaponId == oldId || hero.shieldId == oldId || hero.inventory.Exists(entry => entry.itemId == oldId)) return;
        for (int i = 0; i < hero.weaponQuickSlots.Length; i++) Follow(ref hero.weaponQuickSlots[i]);
        Follow(ref hero.autoPrimaryWeaponItemId);
        Follow(ref hero.autoSecondaryWeaponItemId);

        void Follow(ref int id)
        {
            if (id == oldId) id = newId;
        }
    }

    /// <summary>
    /// The seven levels that awakening asks for are used up: +9 becomes +2, and +7 becomes +0.
    /// </summary>
    public static int LevelAwakened(QelInvItemEntry piece) => Math.Max(piece.optLevel - LeastToAwaken, 0);

    /// <summary>
    /// Null when nothing fits. Slot, degree, race, gender and, if the item has one, the subtype
    /// must agree.
    /// </summary>
    public static QelGameItemDef? BetterForm(QelGameItemDef item, bool isClassUp)
    {
        int degree = isClassUp ? item.degree : item.degree + 1, seal = isClassUp ? item.sealTier + 1 : item.sealTier;
        var sisters = Array.FindAll(QelWorldDatabase.Instance.Items, other => other.id != item.id && other.slot == item.slot && other.degree == degree
            && Agree(other.race, item.race) && Agree(other.reqGender, item.reqGender) && (item.subType.Length == 0 || other.subType == item.subType));
        // The exact seal comes first. Failing that, a raise from seal 1 takes the first sister
        // with any higher seal, such as 3 when there is no 2, while awakening takes the first
        // sister of the next degree whatever its seal.
        return Array.Find(sisters, other => other.sealTier == seal) ?? Array.Find(sisters, other => !isClassUp || other.sealTier > item.sealTier);

        static bool Agree(int a, int b) => a == b || a < 0 || b < 0;   // negative: for everybody
    }
}
