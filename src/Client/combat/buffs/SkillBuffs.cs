/*
 * Turns the data of a buff skill into the QelActiveBuff that the player carries, and decides which
 * older buffs it displaces. Create is the general way, and its helpers fill in what the data
 * leaves out: duration, a little defence, speed, wall HP and attack. CreateHarmony builds the
 * leaner buff of a harmony field, with its remaining time given by the caller. No state is held
 * here; the caster's blessing is worked into the numbers at creation, so a later change of it does
 * not reach a buff that exists.
 */
namespace Client;

/// <summary>What a buff skill gives to whoever has it.</summary>
static class SkillBuffs
{
    /// <summary>
    /// The floor for a wall whose skill names no wall HP; an explicit wallShieldHp may be lower.
    /// </summary>
    const int LeastWallHp = 500;

    /// <summary>
    /// Known by the family of the skill, whereas a wall is known by its subKind.
    /// </summary>
    public static bool IsHarmony(QelSkillDef sk) => sk.Is(Act.Harmony);
    public static bool IsWall(QelSkillDef sk) => sk.subKind.Is("wall");

    /// <summary>Walls of ice stop weapons, all others magic.</summary>
    public static bool StopsWeapons(QelSkillDef wall) => wall.masteryId == Mastery.Cold || wall.baseCode.Has("BINGBYEOK");

    /// <summary>
    /// A duration of 1 or less counts as not given and becomes 20 s. Only stealth is lengthened,
    /// and a negative bonus does not shorten it: 30 s with a bonus of 5 gives 35, with -5 still 30.
    /// </summary>
    public static float Seconds(QelSkillDef sk, float stealthDurBonusSec)
    {
        float seconds = sk.buffDurationSec > 1 ? sk.buffDurationSec : 20;
        return sk.IsStealth ? seconds + MathF.Max(stealthDurBonusSec, 0) : seconds;
    }

    /// <summary>The time that a harmony field lasts, and its buff with it.</summary>
    public static float HarmonySeconds(QelSkillDef sk) => sk.buffDurationSec > 1 ? sk.buffDurationSec : 300;

    /// <param name="blessBonusPct">What the caster's blessings are worth more; it counts for the warlock's buffs alone.</param>
    public static QelActiveBuff Create(QelSkillDef sk, float stealthDurBonusSec, int blessBonusPct)
    {
        bool isHarmony = IsHarmony(sk), isWall = IsWall(sk);
        // A factor: 20 percent gives 1.2, so a bonus of 50 becomes 60. For other masteries, or
        // without a bonus, it is 1 and changes nothing.
        float blessing = sk.masteryId == Mastery.Warlock && blessBonusPct > 0 ? 1 + 0.01f * blessBonusPct : 1;
        int Blessed(int bonus) => Scalar.Round(blessing * bonus);
        // A defence in the data counts as it is, even a negative one. Without it a buff that gives
        // something else gets 0, and one that gives nothing gets 6. Below, only a positive defence
        // is blessed, or the blessing would deepen a penalty.
        int defence = sk.defBonus != 0 ? sk.defBonus : GivesSomething(sk) ? 0 : 6;
        // A wall may take its HP from hpPassiveBonus, which is why the buff's hpBonus is set to 0
        // for walls below: the same number must not also raise the player's HP.
        int wallHp = isWall ? WallHp(sk) : Math.Max(sk.wallShieldHp, 0);
        bool isPhysicalWall = isWall && StopsWeapons(sk);
        float seconds = Seconds(sk, stealthDurBonusSec);
        // Remaining and total time start equal, and so do the wall's HP and its maximum. Gaps are
        // filled on the way: a skill that MakesFast but names no speed gets 28 percent, and a wall
        // with an interval under 1000 ms gets an upkeep every 5 s.
        return new()
        {
            skillId = sk.id, name = sk.name, icon = sk.icon, remainingSec = seconds, totalSec = seconds,
            overlapSlot = sk.overlapSlot, buffFamily = sk.buffFamily, tierRank = sk.tierRank,

            defBonus = defence > 0 ? Blessed(defence) : defence, magDefBonus = Blessed(sk.magDefBonus),
            dmgBonus = Scalar.Round(blessing * AttackBonus(sk)), magDmgBonusPct = sk.magDmgBonusPct, magAtkBonus = Blessed(sk.magAtkBonus),
            hpBonus = isWall ? 0 : Blessed(sk.hpPassiveBonus), mpBonus = Blessed(sk.mpPassiveBonus),
            speedBonusPct = sk.speedBonusPct != 0 ? sk.speedBonusPct : MakesFast(sk) ? 28 : 0,

            mpShieldPct = sk.mpShieldPct, phyAbsorbPct = sk.phyAbsorbPct, phyDmgBonusPct = sk.phyDmgBonusPct, blockBonus = sk.blockBonus,
            critBonus = sk.critBonus, rangeBonus = sk.rangeBonus, hitRateBonus = sk.hitRateBonus, evadeBonus = sk.evadeBonus,
            reflectDmgPct = sk.reflectDmgPct, manaReducePct = sk.manaReducePct, hpPctPenalty = sk.hpPctPenalty, critResistPct = sk.critResistPct,
            statusResistPct = sk.statusResistPct, aggroModPct = sk.aggroModPct, mpStealPct = sk.mpStealPct,
            retaliateStunChance = sk.retaliateStunChance,

            hasNoise = sk.subKind.Is("noise") || sk.specialTag.Is("noise"), noiseProtectMaxLv = sk.resTargetMaxLv,
            noiseProtectTier = Math.Max(sk.noiseProtectTier, 1),
            isHarmonyFieldBuff = isHarmony, regenSpeedBonusPct = isHarmony ? sk.healAmount : 0,
            isDisguise = sk.subKind.Is("disguise"), isImbue = sk.skillType == "imbue",
            isPhyAtkOnly = sk.reqShield && sk.defBonus < 0 && sk.atkBonus > 0,

            isWallShield = isWall, isPhysicalWall = isPhysicalWall, wallShieldHp = wallHp, wallShieldMaxHp = wallHp,
            wallMpDrainPerTick = sk.wallMpDrainPerTick, wallUpkeepIntervalSec = sk.dotIntervalMs >= 1000 ? sk.dotIntervalMs / 1000f : 5,
            wallDefenseEfp = sk.defenseEfp,
            wallDefenseSfx = sk.sfxDefense.Length > 0 ? sk.sfxDefense : isPhysicalWall ? "csk_cold_hosin_hit.wav" : "",
        };
    }

    /// <summary>All that the player has while he stands in a harmony field.</summary>
    public static QelActiveBuff CreateHarmony(QelSkillDef sk, float remainingSec)
    {
        // HarmonySeconds is above 1 in both its cases, so the clamp's lower bound of 0.5 stays
        // below the upper one; Math.Clamp throws when they are crossed.
        float seconds = HarmonySeconds(sk);
        // Bonuses to attack, defence, HP or speed are not copied from the skill; the field gives
        // noise protection and faster regeneration. The total is the field's whole time, so a
        // player who enters late gets a buff that is already partly spent.
        return new()
        {
            skillId = sk.id, name = sk.name, icon = sk.icon, remainingSec = Math.Clamp(remainingSec, 0.5f, seconds), totalSec = seconds,
            overlapSlot = sk.overlapSlot, buffFamily = sk.buffFamily, tierRank = sk.tierRank,
            hasNoise = true, noiseProtectMaxLv = sk.resTargetMaxLv, noiseProtectTier = Math.Max(sk.noiseProtectTier, 1),
            isHarmonyFieldBuff = true, regenSpeedBonusPct = sk.healAmount,
        };
    }

    /// <summary>Whether a new buff takes the place of one that is there. Of two of a family the newer one wins, whatever their ranks.</summary>
    public static bool Supersedes(QelSkillDef sk, QelActiveBuff old) =>
        old.skillId == sk.id
        || (sk.overlapSlot >= 2 ? old.overlapSlot == sk.overlapSlot : sk.buffFamily.Length > 0 && old.buffFamily == sk.buffFamily)
        || (old.isImbue && sk.skillType == "imbue");

    /// <summary>
    /// With no wallShieldHp, an hpPassiveBonus of 1200 gives 1200 and one of 300 gives 500.
    /// </summary>
    static int WallHp(QelSkillDef sk) => sk.wallShieldHp > 0 ? sk.wallShieldHp : Math.Max(sk.hpPassiveBonus, LeastWallHp);

    /// <summary>
    /// Asked only when the skill names no speed of its own, so a slowing skill with one of these
    /// words keeps its negative value.
    /// </summary>
    static bool MakesFast(QelSkillDef sk) =>
        sk.subKind == "speed" || sk.code.Contains("GYEONGGONG") || sk.code.Contains("SPEED") || sk.code.Contains("MARCH");

    /// <summary>
    /// The skill's own atkBonus goes first, except for the hawk, which goes on to the damage range.
    /// From 40 to 60 an imbue takes the middle, 50, and any other skill 60 percent of the lower
    /// end, 24. A maximum below the minimum counts as the minimum.
    /// </summary>
    static float AttackBonus(QelSkillDef sk) =>
        sk.atkBonus > 0 && sk.subKind != "summon_hawk" ? sk.atkBonus
        : sk.minBonusDmg < 1 ? 0
        : Scalar.Round(sk.skillType == "imbue" ? (sk.minBonusDmg + Math.Max(sk.minBonusDmg, sk.maxBonusDmg)) / 2f : sk.minBonusDmg * 0.6f);

    /// <summary>A buff without any of these hardens the skin a little.</summary>
    static bool GivesSomething(QelSkillDef sk) =>
        sk.subKind is "noise" or "disguise" or "stealth" or "mp_shield" or "summon_hawk"
        || sk.magDefBonus > 0 || sk.magDmgBonusPct > 0 || sk.speedBonusPct > 0 || sk.blockBonus > 0 || sk.rangeBonus > 0 || sk.hitRateBonus > 0
        || sk.reflectDmgPct > 0 || sk.critBonus > 0 || sk.hpPassiveBonus > 0 || sk.mpPassiveBonus > 0 || sk.manaReducePct > 0 || sk.healAmount > 0
        || sk.magAtkBonus > 0 || sk.hpPctPenalty > 0 || sk.critResistPct > 0 || sk.statusResistPct > 0 || sk.mpStealPct > 0
        || sk.retaliateStunChance > 0 || sk.phyAbsorbPct > 0 || sk.phyDmgBonusPct != 0 || sk.aggroModPct != 0;
}
