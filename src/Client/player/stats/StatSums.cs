namespace Client;

/// <summary>
/// Everything that gear, buffs, learned skills and honour add to a character, before it is put together. Names that end in Pct are percents.
/// </summary>
sealed partial class StatSums
{
    public int Str, Int, Hp, Mp, HpPct, MpPct, HpPenaltyPct;
    public int Atk, PhyAtk, MagAtk, ImbueDmg, PhyDmgPct, MagDmgPct;
    public int PhyDef, MagDef, DefPct, DefPenaltyPct;
    public int Hit, HitPct, Parry, ParryPct, Block;
    public int Crit, Range, Reflect, ManaReduce, MpShield, PhyAbsorbPct, MagAbsorbPct, MpSteal, RetaliateStun;
    public int CritResist, StatusResist, RegenPct, SpeedPct, ExpPct, SpPct;

    void AddHonor(int points)
    {
        if (points < 60) return;
        HitPct += 5;
        ParryPct += 5;
        if (points >= 200) SpeedPct += 20;
        if (points < 500) return;
        PhyAbsorbPct += 10;
        AddDamagePct(10);
    }

    void AddDamagePct(int percent)
    {
        PhyDmgPct += percent;
        MagDmgPct += percent;
    }

    public static StatSums Of(QelSavedCharacter character, List<QelActiveBuff> buffs, bool isAwakened)
    {
        var sums = new StatSums();
        sums.AddBuffs(buffs, character.shieldId);
        sums.AddPassives(character);
        sums.AddOptions(character);
        sums.AddAvatar(character, isAwakened);
        sums.AddHonor(character.honorPoints);
        sums.AddGear(character);
        return sums;
    }
}
