/*
 * Applies potions, pills, speed drugs, detection and rage items to the hero. Drink works out the
 * amounts and either gives them at once or queues part of them as sips, with HurtByPotion taking
 * over when a zombie status turns healing into harm. Timed effects go through Grant as buffs, and
 * the two rage items end in ShowFullRage. Methods return true when the item has worked; the rage
 * items check level, state or points first and decline before changing anything.
 */
namespace Client;

// Potions, pills and drugs of the character itself.
public sealed partial class QelWorldManager
{
    const int Sips = 5, UnknownHeal = 150;
    const float SipSeconds = 0.5f, HalfHour = 1800, Hour = 3600;

    /// <summary>
    /// Adds a fixed part and a share of the maximum: 50 and 20% of 1000 give 250. Negative parts
    /// count as zero.
    /// </summary>
    static int Restored(int amount, int percent, float most) => Math.Max(amount, 0) + (percent > 0 ? Scalar.Round(most * percent * 0.01f) : 0);

    /// <summary>Ordinary potions give as much at once as in each of the sips that follow.</summary>
    bool Drink(ItemInUse use)
    {
        var (owner, item) = (use.Owner, use.Item);
        int hp = Restored(item.hpRestore, item.hpRestorePct, owner.maxHp), mp = Restored(item.mpRestore, item.mpRestorePct, owner.maxMp);
        // Anything that restores both HP and MP counts as vigor, whatever its name says.
        bool isVigor = item.subType == "vigor" || use.Says("ALL_POTION") || use.Says("ALL_SPOTION") || hp > 0 && mp > 0;
        // Vigor, SPOTION codes and percentages give all at once; only the rest is split into sips.
        bool isAtOnce = isVigor || use.Says("_SPOTION") || item.hpRestorePct > 0 || item.mpRestorePct > 0;
        bool looksLikeMana = item.subType == "mp" || use.Says("MP_POTION") || use.Says("MP_SPOTION") || mp > 0 && hp < 1;

        // Zombie comes before combust: with both, the potion hurts and nothing is halved. Combust
        // halves healing but leaves at least 1. Mana below is touched by neither.
        if (hp > 0 && Stats.HasBadStatus("zombie")) HurtByPotion(owner, hp);
        else if (hp > 0) Heal(ref owner.hp, owner.maxHp, Stats.HasBadStatus("combust") ? Math.Max(hp / 2, 1) : hp, isHp: true);
        if (mp > 0) Heal(ref owner.mp, owner.maxMp, mp, isHp: false);
        // An item that states no amounts still gives something: 150 HP, at once and up to the
        // maximum.
        if (hp < 1 && mp < 1) owner.hp = MathF.Min(owner.maxHp, owner.hp + UnknownHeal);

        if (isVigor) SpawnConsumableCharacterVfx("system/item_life.efp", new(0.95f, 0.45f, 1), 1.8f, attachPelvis: false);
        else if (looksLikeMana) SpawnConsumableCharacterVfx("system/item_mpotion.efp", new(0.28f, 0.62f, 1), 1.8f, attachPelvis: false);
        else SpawnConsumableCharacterVfx("system/item_hpotion.efp", new(1, 0.28f, 0.28f), 1.8f, attachPelvis: false);
        QelAudioManager.Instance.PlayPotionDrink();
        return true;

        void Heal(ref float now, float most, int amount, bool isHp)
        {
            // One part now and five later, hence division by six: 300 gives 50 now and 250 over
            // five sips, half a second apart.
            float first = isAtOnce ? amount : amount / (1f + Sips);
            now = MathF.Min(most, now + first);
            // The rest is taken from the full amount, not from what fitted under the maximum, so
            // sips are queued even at full health.
            if (!isAtOnce) QueuePotionHoT(isHp, amount - first, Sips, SipSeconds);
        }
    }

    /// <summary>The undead are burned by what heals others, but not to death.</summary>
    void HurtByPotion(QelSavedCharacter owner, int hp)
    {
        // 45% of the healing, but at least 15: 200 gives 90, while 20 would give 9 and is raised
        // to 15.
        int damage = Math.Max(Scalar.Round(hp * 0.45f), 15);
        owner.hp = MathF.Max(owner.hp - damage, 1);
        if (_playerGo) QelVfxPlayer.SpawnTz4HitCount(_playerGo.Position, damage, QelVfxPlayer.QelHitCountKind.MobToPlayerNormal);
        Toast("Dị trạng Xác Sống: Uống bình Sinh lực gây sát thương ngược!");
    }

    bool TakePill(ItemInUse use)
    {
        // cureCount decides if it is above zero; the code's words matter only without it.
        int most = use.Item.cureCount > 0 ? use.Item.cureCount : use.Says("CURE_ALL") ? 1 : 6;
        int cured = Stats.CureBadStatuses(most);
        SpawnConsumableCharacterVfx("skill/china/water_cure_effect_a.efp", new(0.45f, 0.96f, 0.88f), 1.8f, attachPelvis: true);
        QelAudioManager.Instance.PlayPotionDrink();
        // The pill is used up even when nothing was cured; only the message differs.
        Toast(cured > 0 ? $"{use.Name}: Đã hóa giải {cured} dị trạng bất lợi!" : $"{use.Name}: Đã thanh lọc trạng thái bất lợi!");
        return true;
    }

    bool SpeedUp(ItemInUse use)
    {
        float seconds = use.Says("MALL_MOVE_SPEED") || use.Says("SPEED_UP_BASIC") ? Hour : HalfHour;
        // The words are tried from the fastest down, and the item's own speedBonusPct counts only
        // when none is found; 50 is the last resort.
        int bonus = use.Says("SPEED_11") || use.Says("SPEED_UP_100") || use.Says("SPEED_UP_BASIC") ? 100
            : use.Says("SPEED_08") ? 75
            : use.Says("SPEED_05") || use.Says("SPEED_UP_50") ? 50
            : use.Says("SPEED_02") ? 20
            : use.Item.speedBonusPct > 0 ? use.Item.speedBonusPct : 50;
        // Both speed kinds are cleared first, so a new drug replaces the running one, even a
        // faster one.
        Stats.ActiveBuffs.RemoveAll(buff => buff.skillId is ItemBuffs.Speed or ItemBuffs.GreatSpeed);
        // 75 and more makes GreatSpeed. The item's own percentage can also do so, even if the
        // words gave a smaller bonus.
        Grant(use, new() { skillId = bonus > 74 || use.Item.speedBonusPct > 74 ? ItemBuffs.GreatSpeed : ItemBuffs.Speed, remainingSec = seconds,
            speedBonusPct = bonus });
        QelAudioManager.Instance.PlayPotionDrink();
        QelEfpRuntime.EnsureLoopingBuffEfp(this);
        Toast($"{use.Name}: Tốc độ di chuyển +{bonus}% ({seconds / 60:0} phút)!");
        return true;
    }

    bool Detect(ItemInUse use)
    {
        Grant(use, new() { skillId = ItemBuffs.Detection, remainingSec = 15 });
        SpawnConsumableCharacterVfx("skill/europe/wizard_fire_detect_a.efp", new(1, 0.72f, 0.25f), 2.2f, attachPelvis: true);
        QelAudioManager.Instance.PlayPotionDrink();
        Toast($"{use.Name}: Kích hoạt dò tàng hình (15 giây)!");
        return true;
    }

    bool LengthenRage(ItemInUse use)
    {
        if (Stats.IsBerserkActive) return Decline("Không thể sử dụng khi đang trong trạng thái Cuồng Nộ!");
        int level = use.Item.reqLevel > 0 ? use.Item.reqLevel : 95;
        if (use.Owner.level < level || Stats.HwanLevel < 1) return Decline($"Cần đạt Cấp {level} (Cuồng Nộ Xanh) để sử dụng {use.Name}!");
        // Each five levels above 90 is a tier: 95 gives 1, 100 gives 2, and from 120 on it stays
        // 6.
        int tier = Math.Clamp((level - 90) / 5, 1, 6);
        // An ending from _01 to _06 in the code overrides the tier taken from the level.
        for (int named = 1; named <= 6; named++) if (use.EndsWith($"_0{named}")) tier = named;
        // Tier 1 gives 5 more seconds, tier 6 gives 20.
        int more = 3 * tier + 2;
        Grant(use, new() { skillId = ItemBuffs.RageTime, remainingSec = Hour, hwanTimeBonusSec = more });
        ShowFullRage($"{use.Name}: +{more}s thời gian Cuồng Nộ (60 phút) & đầy 5/5 viên Nộ!");
        return true;
    }

    bool FillRage(ItemInUse use)
    {
        if (Stats.IsBerserkActive) return Decline("Không thể sử dụng khi đang trong trạng thái Cuồng Nộ!");
        // A full bar is refused here, but not in LengthenRage, where the longer rage is worth the
        // item by itself.
        if (use.Owner.berserkPoints >= QelPlayerStats.FullBerserk) return Decline("Thanh Cuồng Nộ đã đầy 5/5 viên!");
        ShowFullRage($"{use.Name}: Đã lấp đầy 5/5 viên Cuồng Nộ!");
        return true;
    }

    void ShowFullRage(string told)
    {
        // Adds a whole bar's worth whatever was there before, so both callers can promise 5/5 in
        // their message.
        Stats.AddBerserkPoints(QelPlayerStats.FullBerserk);
        SpawnConsumableCharacterVfx("system/item_qt_hwan.efp", Color.White, 1, attachPelvis: false);
        QelAudioManager.Instance.PlayBerserkReady();
        Toast(told);
    }
}
