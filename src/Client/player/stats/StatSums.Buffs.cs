/*
 * Sums the buffs that are running into the totals. AddBuffs walks the list once: plain bonuses add
 * up, while of resistances, absorption and the like only the strongest counts. AddDefence settles
 * each buff's physical defence, where a negative bonus is a price to pay. IsStealthed and
 * _buffStatusResist are left behind for AddPassives, so AddBuffs has to run before it.
 */
namespace Client;

sealed partial class StatSums
{
    public bool IsDisguised, IsStealthed, HasNoise;
    public int NoiseMaxLevel, NoiseTier;

    void AddBuffs(List<QelActiveBuff> buffs, int shieldId)
    {
        var world = QelWorldDatabase.Instance;
        // The defence listed for the item, without its plus or its roll; 0 when no shield is
        // found.
        int shieldDef = world.GetItem(shieldId)?.phyDef ?? 0;
        int statusResist = 0, critResist = 0, regen = 0, phyAbsorb = 0, magAbsorb = 0;
        bool isNoiseUnlimited = false;
        foreach (var buff in buffs)
        {
            if (buff.isPaused) continue;
            var skill = buff.skillId > 0 ? world.GetSkill(buff.skillId) : null;
            AddDefence(buff, skill is { reqShield: true }, shieldDef);
            // The damage bonus goes to exactly one total: imbue, physical attack or general
            // attack. A shield skill that pays with defence for damage counts as physical even
            // without the flag.
            if (buff.isImbue) ImbueDmg += buff.dmgBonus;
            else if (buff.isPhyAtkOnly || skill is { reqShield: true } && buff.defBonus < 0 && buff.dmgBonus > 0) PhyAtk += buff.dmgBonus;
            else Atk += buff.dmgBonus;

            Str += buff.strBonus;
            Int += buff.intBonus;
            Hp += buff.hpBonus;
            Mp += buff.mpBonus;
            MagDef += buff.magDefBonus;
            MagAtk += buff.magAtkBonus;
            PhyDmgPct += buff.phyDmgBonusPct;
            MagDmgPct += buff.magDmgBonusPct;
            SpeedPct += buff.speedBonusPct;
            Block += buff.blockBonus;
            Crit += buff.critBonus;
            Range += buff.rangeBonus;
            Hit += buff.hitRateBonus;
            Parry += buff.evadeBonus;
            Reflect += buff.reflectDmgPct;
            ManaReduce += buff.manaReducePct;
            ExpPct += buff.expBonusPct;
            SpPct += buff.spBonusPct;

            // Of these the strongest counts.
            statusResist = Math.Max(statusResist, buff.statusResistPct);
            // Gathered in locals and added after the loop, so that the strongest buff is found
            // among buffs alone and then stacks with what other sources gave.
            critResist = Math.Max(critResist, buff.critResistPct);
            regen = Math.Max(regen, buff.regenSpeedBonusPct);
            phyAbsorb = Math.Max(phyAbsorb, buff.phyAbsorbPct);
            magAbsorb = Math.Max(magAbsorb, buff.magAbsorbPct);
            HpPenaltyPct = Math.Max(HpPenaltyPct, buff.hpPctPenalty);
            MpSteal = Math.Max(MpSteal, buff.mpStealPct);
            RetaliateStun = Math.Max(RetaliateStun, buff.retaliateStunChance);
            MpShield = Math.Max(MpShield, buff.mpShieldPct);

            if (buff.hasNoise)
            {
                HasNoise = true;
                // A limit below 1 means no limit. It has to be remembered apart, because the
                // maximum of 40 and 0 would be 40 and hide the unlimited buff.
                isNoiseUnlimited |= buff.noiseProtectMaxLv < 1;
                NoiseMaxLevel = Math.Max(NoiseMaxLevel, buff.noiseProtectMaxLv);
                // Any noise buff counts as tier 1 at least.
                NoiseTier = Math.Max(Math.Max(NoiseTier, buff.noiseProtectTier), 1);
            }
            IsDisguised |= buff.isDisguise;
            IsStealthed |= skill != null && skill.IsStealth;
        }
        if (isNoiseUnlimited) NoiseMaxLevel = 0;
        _buffStatusResist = statusResist;
        CritResist += critResist;
        RegenPct += regen;
        PhyAbsorbPct += phyAbsorb;
        MagAbsorbPct += magAbsorb;
    }

    /// <summary>A skill that strikes with the shield takes from the shield's own defence; every other price is a share of the whole.</summary>
    void AddDefence(QelActiveBuff buff, bool isShieldSkill, int shieldDef)
    {
        // With -30 and a shield of 200, a shield skill costs 60 defence; from -100 on it costs the
        // full 200 and no more. Any other skill, or a missing shield, adds 30 to DefPenaltyPct
        // instead.
        if (buff.defBonus >= 0) PhyDef += buff.defBonus;
        else if (isShieldSkill && shieldDef > 0) PhyDef -= Scalar.Round(MathF.Min(1, -buff.defBonus / 100f) * shieldDef);
        else DefPenaltyPct -= buff.defBonus;
    }
}
