/*
 * Works out the player's numbers afresh from the saved character, the buffs and the statuses, so
 * calling it twice adds nothing twice. StatSums.Of gathers the bonuses once, and the Set methods
 * turn them into properties, with bad statuses as further factors. SetVitals has to run before
 * SetAttack and SetDefence, because they read the TotalStr and TotalInt it sets. Buffs that have
 * lost their gear are dropped before the sums are taken. TellChange comes last, so that listeners
 * find the new numbers.
 */
using static Engine.Scalar;

namespace Client;

// All numbers, from the saved character, the buffs and the statuses.
public sealed partial class QelPlayerStats
{
    /// <summary>
    /// True while TellChange refreshes the Hud. A Recalculate from inside that refresh still raises
    /// OnStatsChanged but does not refresh again, which could otherwise go round in circles.
    /// </summary>
    bool _notifyingStatsUi;

    public void Recalculate()
    {
        if (CharData is not { } character) return;
        DropBuffsWithoutGear(character);
        // Without an avatar spirit the awakening ends here, before StatSums.Of is told whether it
        // lasts.
        if (character.avatarSpiritId < 1) (IsZuzazoAwakened, ZuzazoRemainingSec) = (false, 0);
        var sums = StatSums.Of(character, ActiveBuffs, IsZuzazoAwakened);
        SetVitals(character, sums);
        SetAttack(sums);
        SetDefence(sums);
        SetRates(character.level, sums);
        SetShares(sums);
        SetSkillFamilies(sums);
        TellChange();
    }

    void SetVitals(QelSavedCharacter character, StatSums sums)
    {
        (BonusStr, BonusInt) = (sums.Str, sums.Int);
        (TotalStr, TotalInt) = (sums.Str + character.strPoints, sums.Int + character.intPoints);
        float growth = Growth(character.level);
        // At level 1 growth is 1, so 50 strength, 100 HP from bonuses and 10 percent give (500 +
        // 100) * 1.1 = 660; 200 is the floor.
        float maxHp = MathF.Max(200, MathF.Round((growth * TotalStr * 10 + sums.Hp) * (1 + sums.HpPct / 100f)));
        // The penalty leaves at least a quarter, and at least 100 HP: 50 percent turns 660 into
        // 330, 90 percent into 165.
        if (sums.HpPenaltyPct >= 1) maxHp = MathF.Max(100, MathF.Round(maxHp * Math.Clamp(1 - sums.HpPenaltyPct / 100f, 0.25f, 1)));
        float maxMp = MathF.Max(200, MathF.Round((growth * TotalInt * 10 + sums.Mp) * (1 + sums.MpPct / 100f)));
        // Refill compares with the old maximum, so it must run before maxHp and maxMp are
        // replaced. When the maximum grows from 1000 to 1200, 950 HP become 1200 but 800 stay 800,
        // and the 0 of a dead player stays 0.
        character.hp = Refill(character.hp, character.maxHp, maxHp);
        character.mp = Refill(character.mp, character.maxMp, maxMp);
        (character.maxHp, character.maxMp) = (maxHp, maxMp);
        character.maxExp = QelWorldDatabase.Instance.GetExpForLevel(character.level);

        // At level 10 the ideal is 68 points: a TotalStr of 34 gives a PhyBalance of about 66.7, a
        // TotalInt of 34 a MagBalance of 50.
        float ideal = 4 * Math.Max(1, character.level) + 28;
        PhyBalance = Math.Clamp(100 - 66.666664f * MathF.Max(0, ideal - TotalStr) / ideal, 10, 100);
        MagBalance = Math.Clamp(100 * TotalInt / ideal, 10, 100);

        // Who was as good as unhurt stays so when the maximum grows.
        static float Refill(float now, float oldMax, float newMax) =>
            oldMax > 0 && newMax > oldMax && now >= 0.9f * oldMax ? newMax : Math.Clamp(now, 0, newMax);
    }

    /// <summary>What a point is worth for health and mana.</summary>
    internal static float Growth(int level) => MathF.Pow(1.02f, Math.Max(0, level - 1));

    void SetAttack(StatSums sums)
    {
        // The two statuses multiply: together they leave 0.78 * 0.9 = 0.702 of the attack.
        float weakness = (HasBadStatus("impotent") ? 0.78f : 1) * (HasBadStatus("shock") ? 0.9f : 1), rage = BerserkAttackFactor;
        float phyFactor = (1 + sums.PhyDmgPct / 100f) * weakness, magFactor = (1 + sums.MagDmgPct / 100f) * weakness;
        int phy = sums.Atk + sums.PhyAtk, mag = sums.Atk + sums.MagAtk;
        (BasePhyAtkMin, BasePhyAtkMax) = Attack(TotalStr, sums.WeaponPhyMin + phy, sums.WeaponPhyMax + phy, phyFactor);
        (PhyAtkMin, PhyAtkMax) = Attack(TotalStr, sums.WeaponPhyMin + phy, sums.WeaponPhyMax + phy, phyFactor * rage);
        (BaseMagAtkMin, BaseMagAtkMax) = Attack(TotalInt, sums.WeaponMagMin + mag, sums.WeaponMagMax + mag, magFactor);
        (MagAtkMin, MagAtkMax) = Attack(TotalInt, sums.WeaponMagMin + mag, sums.WeaponMagMax + mag, magFactor * rage);
        ImbueBonusDmg = sums.ImbueDmg;

        static (int Min, int Max) Attack(int points, int min, int max, float factor)
        {
            // With 100 points, min 50, max 70 and factor 1 the result is 101 to 145. The upper end
            // is kept at least one above the lower, so the range is not empty even for tiny
            // values.
            int low = Math.Max(4, Round((0.45f * points + 6 + min) * factor));
            return (low, Math.Max(low + 1, Round((0.65f * points + 10 + max) * factor)));
        }
    }

    void SetDefence(StatSums sums)
    {
        float divided = HasBadStatus("division") ? 0.72f : 1, hat = 1 + sums.DefPct / 100f, rage = BerserkDefenceFactor;
        // The penalty weakens the physical side alone, and leaves at least a quarter of it.
        float phy = hat * (0.4f * TotalStr + sums.PhyDef) * MathF.Max(0.25f, 1 - sums.DefPenaltyPct / 100f) * divided;
        if (HasBadStatus("decay")) phy *= 0.74f;
        float mag = hat * (0.4f * TotalInt + sums.MagDef) * divided * (HasBadStatus("weaken") ? 0.74f : 1) * (HasBadStatus("burn") ? 0.9f : 1);
        (BasePhyDef, PhyDef) = (Math.Max(1, Round(phy)), Math.Max(1, Round(phy * rage)));
        (BaseMagDef, MagDef) = (Math.Max(1, Round(mag)), Math.Max(1, Round(mag * rage)));
        (EquipPhyAbsorb, EquipMagAbsorb) = (sums.PhyAbsorb, sums.MagAbsorb);
    }

    void SetRates(int level, StatSums sums)
    {
        // Several of these statuses cost no more than one. At level 20 with 30 hit and no percent
        // bonus, the rate falls from 60 to 43.
        float sight = HasBadStatus("blind") || HasBadStatus("darkness") || HasBadStatus("myopia") ? 0.72f : 1;
        HitRate = Round(sight * (1 + sums.HitPct / 100f) * (sums.Hit + level + 10));
        ParryRate = Round((HasBadStatus("shock") ? 0.75f : 1) * (1 + sums.ParryPct / 100f) * (sums.Parry + level + 10));
        BlockRatio = Math.Clamp(sums.Block, 0, 75);
        (WeaponCritRate, CritBonus, BonusRange) = (sums.WeaponCrit, sums.Crit, sums.Range);
        bool isSlowed = HasBadStatus("frostbite") || HasBadStatus("dull") || HasBadStatus("slow");
        // The slowing statuses cost 36 points once, however many there are, and the result may be
        // negative.
        MoveSpeedBonusPct = sums.SpeedPct - (isSlowed ? 36 : 0);
    }

    void SetShares(StatSums sums)
    {
        ManaReducePct = Math.Clamp(sums.ManaReduce, 0, 60);
        MpShieldPct = Math.Clamp(sums.MpShield, 0, 80);
        PhyAbsorbPct = Math.Clamp(sums.PhyAbsorbPct, 0, 80);
        MagAbsorbPct = Math.Clamp(sums.MagAbsorbPct, 0, 80);
        ReflectDmgPct = Math.Clamp(sums.Reflect, 0, 75);
        CritResistPct = Math.Clamp(sums.CritResist, 0, 80);
        // Disease is taken off before the clamp, so 10 resistance becomes 0 and not -15.
        StatusResistPct = Math.Clamp(sums.StatusResist - (HasBadStatus("disease") ? 25 : 0), 0, 90);
        MpStealPct = Math.Clamp(sums.MpSteal, 0, 80);
        RetaliateStunChance = Math.Clamp(sums.RetaliateStun, 0, 80);
        ExpBonusPct = Math.Clamp(sums.ExpPct, 0, 400);
        SpBonusPct = Math.Clamp(sums.SpPct, 0, 400);
        RegenSpeedBonusPct = sums.RegenPct;
        SocketGoldBonusPct = Math.Clamp(sums.StoneGoldPct, 0, 60);
        SocketSpBonusPct = Math.Clamp(sums.StoneSpPct, 0, 60);
        SocketHwanDurBonusPct = Math.Clamp(sums.StoneBerserkPct, 0, 40);
        SocketFreeMpChancePct = Math.Clamp(sums.StoneFreeMpPct, 0, 60);
        (SocketCritBonus, SocketReflectBlockPct) = (sums.StoneCrit, sums.StoneReflect);
    }

    void SetSkillFamilies(StatSums sums)
    {
        (StealthDurBonusSec, BlessBonusPct) = (sums.StealthSeconds, sums.BlessPct);
        (PoisonDmgBonusPct, CurseDurBonusPct) = (sums.PoisonPct, sums.CursePct);
        (WarlockDotDmgBonusPct, WarlockDotDurBonusPct) = (sums.WarlockDotPct, sums.WarlockDotDurPct);
        (EarthMasteryBonusPct, ColdMasteryBonusPct) = (sums.EarthPct, sums.ColdPct);
        (FireMasteryBonusPct, LightMasteryBonusPct) = (sums.FirePct, sums.LightPct);
        (WizardManaReducePct, WizardRangeBonus) = (Math.Clamp(sums.WizardManaReduce, 0, 50), sums.WizardRange);
        (HasNoiseProtection, NoiseProtectMaxLv, NoiseProtectTier) = (sums.HasNoise, sums.NoiseMaxLevel, sums.NoiseTier);
        (IsDisguised, IsStealthed) = (sums.IsDisguised, sums.IsStealthed);
    }

    /// <summary>Whoever listens may recalculate again: the windows then follow only once.</summary>
    void TellChange()
    {
        OnStatsChanged?.Invoke();
        if (_notifyingStatsUi) return;
        _notifyingStatsUi = true;
        try
        {
            Hud.RefreshPlayerMiniInfo();
            Hud.Windows.RefreshCharWindowIfOpen();
        }
        finally { _notifyingStatsUi = false; }
    }
}
