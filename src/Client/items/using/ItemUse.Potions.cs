/*
 * Changes the hero's own condition: health, mana, bad statuses, speed, detection and rage. Drink
 * writes part of the amount to _owner and leaves the rest to _world.QueuePotionHoT, pills go
 * through Stats, and whatever lasts for a time is a buff asked for with Grant. A method returns
 * false before it restores or fills anything, and true once the use has worked. Both rage items
 * end in ShowFullRage.
 */
namespace Client;

// Potions, pills and drugs of the character itself.
sealed partial class ItemUse
{
    /// <summary>
    /// Sips are those after the first portion, so an ordinary potion is split into six.
    /// </summary>
    const int Sips = 5, UnknownHeal = 150;
    const float SipSeconds = 0.5f;

    /// <summary>
    /// The flat amount and the percentage add up: 100 and 20 percent of 5000 give 1100. Negative
    /// values count as 0.
    /// </summary>
    static int Restored(int amount, int percent, float most) => Math.Max(amount, 0) + (percent > 0 ? Scalar.Round(most * percent * 0.01f) : 0);

    /// <summary>Ordinary potions give as much at once as in each of the sips that follow.</summary>
    bool Drink()
    {
        int hp = Restored(_item.hpRestore, _item.hpRestorePct, _owner.maxHp), mp = Restored(_item.mpRestore, _item.mpRestorePct, _owner.maxMp);
        // Besides type and code, restoring both health and mana is enough to be vigor, which then
        // works at once.
        bool isVigor = _item.subType == "vigor" || Says("ALL_POTION") || Says("ALL_SPOTION") || hp > 0 && mp > 0;
        bool isAtOnce = isVigor || Says("_SPOTION") || _item.hpRestorePct > 0 || _item.mpRestorePct > 0;
        bool looksLikeMana = _item.subType == "mp" || Says("MP_POTION") || Says("MP_SPOTION") || mp > 0 && hp < 1;

        // For a zombie the health part does harm, but mana below is still restored. Under
        // "combust" the health part is halved with at least 1 left: 5 becomes 2.
        if (hp > 0 && Stats.HasBadStatus("zombie")) HurtByPotion(hp);
        else if (hp > 0) Heal(ref _owner.hp, _owner.maxHp, Stats.HasBadStatus("combust") ? Math.Max(hp / 2, 1) : hp, isHp: true);
        if (mp > 0) Heal(ref _owner.mp, _owner.maxMp, mp, isHp: false);
        // An item that states no amounts still gives 150 health.
        if (hp < 1 && mp < 1) _owner.hp = MathF.Min(_owner.maxHp, _owner.hp + UnknownHeal);

        if (isVigor) Show("system/item_life.efp", new(0.95f, 0.45f, 1), 1.8f);
        else if (looksLikeMana) Show("system/item_mpotion.efp", new(0.28f, 0.62f, 1), 1.8f);
        else Show("system/item_hpotion.efp", new(1, 0.28f, 0.28f), 1.8f);
        QelAudioManager.Instance.PlayPotionDrink();
        return true;

        void Heal(ref float now, float most, int amount, bool isHp)
        {
            // Of 120, an ordinary potion gives 20 now and queues 100 for five sips, half a second
            // apart. The float divisor keeps fractions.
            float first = isAtOnce ? amount : amount / (1f + Sips);
            now = MathF.Min(most, now + first);
            if (!isAtOnce) _world.QueuePotionHoT(isHp, amount - first, Sips, SipSeconds);
        }
    }

    /// <summary>The undead are burned by what heals others, but not to death.</summary>
    void HurtByPotion(int hp)
    {
        // 45 percent of the healing, at least 15: 200 hurts for 90, and 20 for 15 instead of 9.
        int damage = Math.Max(Scalar.Round(hp * 0.45f), 15);
        // Health stops at 1, but the number shown above the hero is the full damage.
        _owner.hp = MathF.Max(_owner.hp - damage, 1);
        if (_world.PlayerGo is var hero && hero) QelVfxPlayer.SpawnTz4HitCount(hero.Position, damage, QelVfxPlayer.QelHitCountKind.MobToPlayerNormal);
        Tell("Dị trạng Xác Sống: Uống bình Sinh lực gây sát thương ngược!");
    }

    bool TakePill()
    {
        // The item's own count goes first; without one, CURE_ALL cures one status and other pills
        // up to six.
        int most = _item.cureCount > 0 ? _item.cureCount : Says("CURE_ALL") ? 1 : 6;
        int cured = Stats.CureBadStatuses(most);
        Show("skill/china/water_cure_effect_a.efp", new(0.45f, 0.96f, 0.88f), 1.8f, atPelvis: true);
        QelAudioManager.Instance.PlayPotionDrink();
        // A pill with nothing to cure still succeeds, only with another message.
        Tell(cured > 0 ? $"{Name}: Đã hóa giải {cured} dị trạng bất lợi!" : $"{Name}: Đã thanh lọc trạng thái bất lợi!");
        return true;
    }

    bool SpeedUp()
    {
        float seconds = Says("MALL_MOVE_SPEED") || Says("SPEED_UP_BASIC") ? Hour : HalfHour;
        // The first fit wins: words in the code go before the item's speedBonusPct, and 50 is the
        // last resort.
        int bonus = Says("SPEED_11") || Says("SPEED_UP_100") || Says("SPEED_UP_BASIC") ? 100
            : Says("SPEED_08") ? 75
            : Says("SPEED_05") || Says("SPEED_UP_50") ? 50
            : Says("SPEED_02") ? 20
            : _item.speedBonusPct > 0 ? _item.speedBonusPct : 50;
        // From 75 percent on the buff gets the id of great speed. The item's own value is enough
        // for that, even if the code led to a smaller bonus.
        int kind = bonus > 74 || _item.speedBonusPct > 74 ? ItemBuffs.GreatSpeed : ItemBuffs.Speed;
        if (!Grant(new() { skillId = kind, remainingSec = seconds, speedBonusPct = bonus })) return false;
        QelAudioManager.Instance.PlayPotionDrink();
        QelEfpRuntime.EnsureLoopingBuffEfp(_world);
        Tell($"{Name}: Tốc độ di chuyển +{bonus}% ({seconds / 60:0} phút)!");
        return true;
    }

    bool Detect()
    {
        if (!Grant(new() { skillId = ItemBuffs.Detection, remainingSec = 15 })) return false;
        Show("skill/europe/wizard_fire_detect_a.efp", new(1, 0.72f, 0.25f), 2.2f, atPelvis: true);
        QelAudioManager.Instance.PlayPotionDrink();
        Tell($"{Name}: Kích hoạt dò tàng hình (15 giây)!");
        return true;
    }

    bool LengthenRage()
    {
        if (Stats.IsBerserkActive) return Decline("Không thể sử dụng khi đang trong trạng thái Cuồng Nộ!");
        int level = _item.reqLevel > 0 ? _item.reqLevel : 95;
        if (_owner.level < level || Stats.HwanLevel < 1) return Decline($"Cần đạt Cấp {level} (Cuồng Nộ Xanh) để sử dụng {Name}!");
        // Levels give the tier in steps of five: 95 is 1, 100 is 2, 120 and above are 6. An ending
        // from _01 to _06 in the code overrides this in the loop below.
        int tier = Math.Clamp((level - 90) / 5, 1, 6);
        for (int named = 1; named <= 6; named++) if (EndsWith($"_0{named}")) tier = named;
        // Tier 1 adds 5 seconds, tier 6 adds 20.
        int more = 3 * tier + 2;
        // Granted before the points are filled, so a refusal leaves the rage as it was.
        if (!Grant(new() { skillId = ItemBuffs.RageTime, remainingSec = Hour, hwanTimeBonusSec = more })) return false;
        ShowFullRage($"{Name}: +{more}s thời gian Cuồng Nộ (60 phút) & đầy 5/5 viên Nộ!");
        return true;
    }

    bool FillRage()
    {
        if (Stats.IsBerserkActive) return Decline("Không thể sử dụng khi đang trong trạng thái Cuồng Nộ!");
        // LengthenRage has no such check, because its buff is of use even when the points are
        // full.
        if (_owner.berserkPoints >= QelPlayerStats.FullBerserk) return Decline("Thanh Cuồng Nộ đã đầy 5/5 viên!");
        ShowFullRage($"{Name}: Đã lấp đầy 5/5 viên Cuồng Nộ!");
        return true;
    }

    void ShowFullRage(string told)
    {
        Stats.AddBerserkPoints(QelPlayerStats.FullBerserk);
        Show("system/item_qt_hwan.efp", Color.White, 1);
        QelAudioManager.Instance.PlayBerserkReady();
        Tell(told);
    }
}
