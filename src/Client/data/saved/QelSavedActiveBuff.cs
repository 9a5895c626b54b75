namespace Client;

/// <summary>A running buff as it was when the character was last written. Names ending in Pct are percents, those in Bonus flat amounts.</summary>
public class QelSavedActiveBuff
{
    public int skillId;
    public string name = "";
    public string desc = "";
    public string icon = "";
    public float remainingSec;
    public float totalSec;
    public bool isPaused;
    public int overlapSlot;
    public string buffFamily = "";
    public int tierRank;
    public int defBonus;
    public int magDefBonus;
    public int dmgBonus;
    public int magDmgBonusPct;
    public int speedBonusPct;
    public int mpShieldPct;
    public int phyAbsorbPct;
    public int hpBonus;
    public int mpBonus;
    public int phyDmgBonusPct;
    public int blockBonus;
    public int critBonus;
    public int rangeBonus;
    public int hitRateBonus;
    public int evadeBonus;
    public int reflectDmgPct;
    public int manaReducePct;
    public int magAtkBonus;
    public int hpPctPenalty;
    public int critResistPct;
    public int statusResistPct;
    public int aggroModPct;
    public int mpStealPct;
    public int retaliateStunChance;
    public bool hasNoise;
    public int noiseProtectMaxLv;
    public int noiseProtectTier;
    public int regenSpeedBonusPct;
    public bool isHarmonyFieldBuff;
    public bool isDisguise;
    public bool isImbue;
    public bool isPhyAtkOnly;
    public int hwanTimeBonusSec;
    public int strBonus;
    public int intBonus;
    public int expBonusPct;
    public int spBonusPct;
    public int magAbsorbPct;
}
