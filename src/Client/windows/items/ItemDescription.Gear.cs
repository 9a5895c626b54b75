/*
 * Tells a piece of gear in a tooltip. TellGear leads, and TellNumbers must come first in it: it
 * sets _plus, _durablePct and _quality, from which Between and Whole work out what a weapon, jewel
 * or armour line shows. Nearly all those numbers go through Against, which keeps them in _numbers
 * for TellWhatIsLost, so that step has to follow. CompareWithWorn runs TellNumbers alone on a
 * second description made without a reader and takes its numbers, not its text.
 */
namespace Client;

// Weapons, shields, armour and jewels: the numbers of this very piece, who may wear it, and what was done to it.
sealed partial class ItemDescription
{
    /// <summary>How good each of the seven numbers of the piece is, percent.</summary>
    readonly int[] _quality = new int[QelItemVarianceUtil.StatCount];

    /// <summary>
    /// Build lowers _wornGearPct only for an equipped piece with a reader; at 100 the line about
    /// shared wear is left out.
    /// </summary>
    int _plus, _wornGearPct = 100;   // all worn gear shares its wear
    int _durablePct;   // more, by an option

    /// <summary>
    /// The magic options are told before the last line because they give the advanced level that
    /// chooses its words.
    /// </summary>
    void TellGear(in ItemPiece piece)
    {
        // Without a degree of its own the piece gets one from its level, eight levels to a degree:
        // level 8 gives 7 / 8 = 0, so 1; level 9 gives 2; level 80 gives 10. The clamp ends it at
        // 11.
        Line(Sand, $"Bậc: Bậc {(d.degree > 0 ? d.degree : Math.Clamp((d.reqLevel - 1) / 8, 0, 10) + 1)}");
        if (d.desc.Length > 0) Line("#d8dce8", d.desc);
        Line();
        TellNumbers(piece);
        TellWhatIsLost();
        Line(Aside, "(+%): độ tốt, 100% là tốt nhất của loại này");
        Line();
        TellLevel();
        TellRace();
        TellGender();
        if (Has("_EU_")) TellEuropeanRules();
        TellObstacle();
        Line();
        TellMagic(piece.MagicOpts, out int advanced);
        TellSockets(piece.SocketSlotCount, piece.SocketStones);
        Line();
        if (advanced > 0) Line("#78e8ff", $"Luyện Kim Dược Cao Cấp đang kích hoạt [+{advanced}]");
        else Line(Hint, "Có thể sử dụng Giả kim nâng cao");
    }

    /// <summary>
    /// Must work without a reader, for the worn piece is told that way too.
    /// </summary>
    void TellNumbers(in ItemPiece piece)
    {
        (_plus, _durablePct) = (piece.OptLevel, Math.Max(piece.MagicOpts?.Find(option => option.statKey == "dur")?.value ?? 0, 0));
        // The seed comes from the kind, the plus and WhitePct, so two pieces alike in these share
        // it.
        int seed = QelItemVarianceUtil.SeedOf(d.id, piece.OptLevel, piece.WhitePct);
        // A piece with neither WhitePct nor WhiteStats has quality 0 throughout and shows its
        // worst numbers. One without a record does not end here, since ItemPiece.Of gives it a
        // WhitePct of 50.
        for (int i = 0; i < _quality.Length; i++)
            _quality[i] = piece is { WhitePct: 0, WhiteStats: null or { Count: 0 } } ? 0
                : QelItemVarianceUtil.GetStatPct(piece.WhiteStats, i, piece.WhitePct, seed);
        if (d.slot == "weapon") TellWeapon();
        else if (d.IsJewellery()) TellJewel();
        else TellArmour();
    }

    /// <summary>From the worst to the best that the kind can have.</summary>
    float Between(float worst, float best, int stat) => worst < best ? worst + (best - worst) * _quality[stat] / 100f : worst;

    /// <summary>
    /// The base and the share of the plus are rounded apart: 15.4 and 4.4 make 15 + 4 = 19, not 20.
    /// Where the best is not above the worst, Between returns the worst, so a missing maximum does
    /// no harm to the base.
    /// </summary>
    int Whole(float worst, float best, int stat, float perPlus = 0) =>
        Scalar.Round(Between(worst, best, stat)) + Scalar.Round(perPlus * _plus);

    /// <summary>
    /// The stat is an index into _quality and must be the one with which the value was worked out,
    /// or the percentage shown belongs to another number.
    /// </summary>
    void Tell(string what, string value, int stat, string comparison = "") =>
        Line($"{what} {value} <color=#e6c678>(+{_quality[stat]}%)</color>{comparison}");

    /// <summary>
    /// Calling Against also records the number under this label, so the label must be the same for
    /// the worn piece or the two will not meet.
    /// </summary>
    void Tell(string what, int value, int stat) => Tell(what, $"{value}", stat, Against(what, value));

    /// <summary>
    /// The difference has one decimal like the value; one that rounds to 0.0 is not shown.
    /// </summary>
    void Tell(string what, float value, int stat, string unit = "") => Tell(what, $"{value:0.0}{unit}", stat, Against(what, value, "0.0"));

    /// <summary>
    /// Indices into _quality here: 0 and 1 attack, 2 durability, 3 hit rate, 4 critical, 5 and 6
    /// reinforcement. Armour uses the same places for its own numbers, with defence at 0 and 1,
    /// parry at 3 and block at 4.
    /// </summary>
    void TellWeapon()
    {
        Attack("Sát thương vật lý", d.phyAtkMin, d.phyAtkMinMax, d.phyAtkMax, d.phyAtkMaxMax, d.phyAtkInc, 0);
        Attack("Sát thương phép thuật", d.magAtkMin, d.magAtkMinMax, d.magAtkMax, d.magAtkMaxMax, d.magAtkInc, 1);
        TellDurability();
        if (d.hitRate > 0) Tell("Tỷ lệ tấn công", Whole(d.hitRate, d.hitRateMax, 3), 3);
        if (d.critMax > 0 || d.critRate > 0) Tell("Chí mạng", Whole(d.critRate, d.critMax, 4), 4);
        if (d.range > 0.5f) Line($"Khoảng cách tấn công {d.range * 0.1f:0.0} m");
        Reinforces("Tăng cường vật lý", d.phyReinfMin, d.phyReinfMinMax, d.phyReinfMax, d.phyReinfMaxMax, 5);
        Reinforces("Tăng cường phép thuật", d.magReinfMin, d.magReinfMinMax, d.magReinfMax, d.magReinfMaxMax, 6);
        Line(Aside, "Tăng cường: phần Sức mạnh hoặc Trí tuệ cộng vào sát thương");

        void Attack(string what, int min, int minBest, int max, int maxBest, float perPlus, int stat)
        {
            if (max <= 0) return;
            // Keeps the range at least one wide and its low end at 1 or more: 5 and 5 are shown as
            // 5 ~ 6.
            int low = Math.Max(1, Whole(min, minBest, stat, perPlus)), high = Math.Max(low + 1, Whole(max, maxBest, stat, perPlus));
            // A range is compared by its middle, so 10 ~ 15 counts as 12.5.
            Tell(what, $"{low} ~ {high}", stat, Against(what, (low + high) / 2f));
        }

        void Reinforces(string what, float min, float minBest, float max, float maxBest, int stat)
        {
            // Left out only when both ends are next to nothing; one real end is enough for the
            // line.
            if (max <= 0.1f && min <= 0.1f) return;
            // Each end has its own worst and best, and the upper is lifted to the lower if it
            // would fall below it.
            float low = Between(min, minBest, stat), high = MathF.Max(low, Between(max, maxBest, stat));
            Tell(what, $"{low:0.0}% ~ {high:0.0}%", stat, Against(what, (low + high) / 2, "0.0"));
        }
    }

    void TellJewel()
    {
        // A jewel without absorption of its own gets 0.2 per required level, so level 40 gives 8.
        // Magical absorption falls back to the physical one, which may itself be that substitute.
        float physical = d.phyAbsorb > 0.05f ? d.phyAbsorb : d.reqLevel * 0.2f, magical = d.magAbsorb > 0.05f ? d.magAbsorb : physical;
        Tell("Hấp thụ vật lý", Between(physical, d.phyAbsorbMax, 5) + d.absorbInc * _plus, 5);
        Tell("Hấp thụ phép thuật", Between(magical, d.magAbsorbMax, 6) + d.absorbInc * _plus, 6);
    }

    void TellArmour()
    {
        // The plus adds to defence, but not to parry, block or reinforcement below.
        if (d.phyDef > 0) Tell("Phòng thủ vật lý", Math.Max(1, Whole(d.phyDef, d.phyDefMax, 0, d.phyDefInc)), 0);
        if (d.magDef > 0) Tell("Phòng thủ phép thuật", Math.Max(1, Whole(d.magDef, d.magDefMax, 1, d.magDefInc)), 1);
        TellDurability();
        if (d.parryRate > 0) Tell("Tỷ lệ né tránh", Whole(d.parryRate, d.parryRateMax, 3), 3);
        if (d.blockRatio > 0) Tell("Tỷ lệ đỡ đòn", Whole(d.blockRatio, d.blockRatioMax, 4), 4);
        // For armour phyReinfMin and phyReinfMax are the worst and the best of a single number,
        // while a weapon has such a pair for each end of its range.
        if (d.phyReinfMin > 0.1f) Tell("Tăng cường vật lý", Between(d.phyReinfMin, d.phyReinfMax, 5), 5, "%");
        if (d.magReinfMin > 0.1f) Tell("Tăng cường phép thuật", Between(d.magReinfMin, d.magReinfMax, 6), 6, "%");
        if (d.phyReinfMin > 0.1f || d.magReinfMin > 0.1f) Line(Aside, "Tăng cường: phần Sức mạnh hoặc Trí tuệ cộng vào phòng thủ");
        if (d.speedBonusPct > 0) Line($"Tốc độ di chuyển +{d.speedBonusPct}%");
    }

    void TellDurability()
    {
        // The option's percentage is added after the quality, and the whole division drops the
        // fraction: 65 with 10% more gives 71.
        int whole = Whole(d.durability, d.durabilityMax, 2) * (100 + _durablePct) / 100;
        if (d.durability <= 0) return;
        // No comparison is passed, so durability does not enter _numbers and is neither compared
        // nor listed as lost.
        Tell("Độ bền", $"{whole}/{whole}", 2);
        if (_wornGearPct < 100) Line(_wornGearPct <= 35 ? Red : Sand, $"Độ bền chung của đồ đang mặc: {_wornGearPct}%");
    }

    /// <summary>
    /// Read from the item's code; -1 means that it names neither race, and then IsOfOtherRace is
    /// false for every reader.
    /// </summary>
    int Race => Has("_CH_") ? 0 : Has("_EU_") ? 1 : -1;
    bool IsOfOtherRace => reader != null && Race >= 0 && reader.race != Race;

    void TellRace() => Line(IsOfOtherRace ? Red : White, "Chủng tộc: " + Races.NameOf(Race));

    void TellEuropeanRules()
    {
        const string Fine = "#c8e6ff";
        var held = QelWorldDatabase.Instance.GetItem(reader?.weaponId ?? 0);
        // The range test leans on the numeric order of the Arms constants from OneHandSword to
        // ClericRod.
        if (d.slot == "weapon" && d.typeId4 is >= Arms.OneHandSword and <= Arms.ClericRod)
            Line(Fine, "Giáp Châu Âu tương thích: " + GearRules.GetEuWeaponAllowedArmorsVi(d.typeId4));
        else if (d.slot == "shield")
            Line(held != null && !GearRules.IsOneHandWeaponType(held.typeId4) ? Red : Fine,
                "Yêu cầu Vũ khí 1 tay (Kiếm 1 tay / Trượng Thuật Sĩ / Trượng Mục Sư)");
        else if (d.typeId3 is >= 9 and <= 11 && d.IsArmor())
        {
            // With no weapon held, type 0 is passed and GearRules decides what that means.
            Line(GearRules.IsEuArmorCompatibleWithWeapon(d.typeId3, held?.typeId4 ?? 0) ? Fine : Red,
                "Tuyệt kỹ yêu cầu: " + GearRules.GetEuArmorAllowedClassesVi(d.typeId3));
            Line(Aside, $"({GearRules.GetEuArmorTypeName(d.typeId3)} — không mặc chung Đạo Bào với Giáp Nhẹ/Nặng)");
        }
    }

    void TellMagic(List<QelItemMagicOpt>? options, out int advanced)
    {
        advanced = 0;
        Line("#e0e4ec", $"Số tùy chọn phép thuật tối đa: {(d.maxMagicOpt > 0 ? d.maxMagicOpt : 9)} đơn vị");
        foreach (var option in options ?? [])
        {
            // Options with no positive value are neither told nor counted as advanced.
            if (option.value <= 0) continue;
            if (option.statKey == "adv_opt")
            {
                // The advanced option gets no line here; its value goes to TellGear, and if there
                // were several the last would count.
                advanced = option.value;
                continue;
            }
            var (name, value) = QelWorldDatabase.FormatLocalizedMagicOpt(option, QelLocalization.CurrentLanguageId);
            Line("#66beff", $"{name} ({value})");
            if (AlchemyPromise.OfCharge(option.statKey) is { Length: > 0 } promise) Line(Aside, promise);
        }
    }

    void TellSockets(int slots, List<QelItemSocketOpt>? stones)
    {
        int filled = stones?.Count ?? 0;
        if (slots <= 0 && filled == 0) return;
        // Never fewer sockets than stones, within 1 to 3: a piece that claims 0 but holds 2 stones
        // shows 2/2.
        slots = Math.Clamp(Math.Max(slots, filled), 1, 3);
        Line();
        Line("#e6c8ff", $"<b>Lỗ Khảm ({filled}/{slots}):</b>");
        for (int i = 0; i < slots; i++)
        {
            // Stones are found by slotIndex, which counts from 0, and not by their place in the
            // list, so an empty socket may come before a filled one.
            if (stones?.Find(stone => stone.slotIndex == i) is { } stone)
                Line("#d89eff", $"◆ [Lỗ {i + 1}] {stone.nameVi} Lv.{stone.skillLevel}: {stone.effectVi}");
            else Line("#9ca4b2", $"◇ [Lỗ {i + 1}] Ô trống");
        }
    }
}
