namespace Records;

// Fields that end in Efp name effects, those that end in Aid actions of the body, those that end in Hex colours.

public record QelSkillsCatalogJson
{
    public QelMasteryDef[] masteries = [];
    public QelSkillGroupDef[] skillGroups = [];
    public QelSkillDef[] skills = [];
}

/// <summary>A line of skills of one race.</summary>
public record QelMasteryDef
{
    public int id;
    public int race;
    public string name = "", desc = "", cat = "";
    public int tabId;   // of the skill window
    public int[] reqWeapons = [];
    public string icon = "", focusIcon = "";
}

/// <summary>A row of the skill window.</summary>
public record QelSkillGroupDef
{
    public int masteryId, groupIdx;
    public string name = "", desc = "", icon = "";
}

/// <summary>One level of a skill.</summary>
public record QelSkillDef
{
    public int id;

    /// <summary>The same for all levels of the skill.</summary>
    public int groupId;
    public string code = "", baseCode = "";
    public string name = "", desc = "";
    public int skillLevel;

    // What it takes to learn and to use it
    public int masteryId, reqMasteryLevel;
    public int spCost, mpCost;
    public int prepMs, castMs, durMs, cooldownMs;
    public float range;
    public int reqWeapon1, reqWeapon2;   // AnyWeapon in the first: any
    public int uiRow = -1, uiCol = -1;
    public int reqSkillId, reqSkillLevel;
    public int reqGroupId, reqGroupLevel, reqGroupId2, reqGroupLevel2;
    public int chainNextId;
    public bool targetRequired = true;
    public bool actionOverlap;

    // Buffs that do not go together: the same slot above 1, else the same family
    public int overlapSlot;
    public string buffFamily = "";
    public int tierRank;

    public bool isBasic;   // a weapon's own attack

    /// <summary>"attack", "heal", "passive", "imbue", "buff" or "debuff".</summary>
    public string skillType = "";

    /// <summary>What is special about it: "teleport", "trap", "charge" …</summary>
    public string subKind = "";
    public bool IsStealth => subKind.Is("stealth");

    public const int AnyWeapon = 255;

    /// <summary>Whether it can be used with a weapon of this type in the hand.</summary>
    public bool SuitsWeapon(int type) => reqWeapon1 == AnyWeapon || type == reqWeapon1 || type == reqWeapon2;

    // What the catalog leaves open is as usual for the skill's family.
    public float RadiusOr(float usual) => aoeRadius > 1 ? aoeRadius : usual;
    public float StatusSecondsOr(float usual) => statusDurationSec > 0.5f ? statusDurationSec : usual;
    public int StatusChanceOr(int usual) => statusChancePct > 0 ? statusChancePct : usual;

    /// <summary>The part of the damage that everybody gets but the first.</summary>
    public float SplashOr(float usual) => secondaryDmgPct is > 0 and < 100 ? 1 - secondaryDmgPct / 100f : usual;

    // Damage
    public bool isMagic;
    public int dmgFactorPct;
    public int minBonusDmg, maxBonusDmg;
    public float aoeRadius;
    public int maxTargets;
    public int healAmount;

    // What it gives while it lasts
    public float buffDurationSec;
    public int defBonus, magDefBonus, atkBonus, magDmgBonusPct;
    public int speedBonusPct;
    public int mpShieldPct;   // damage that MP takes in place of HP
    public int phyAbsorbPct;

    public int dotDmgPerSec;
    public int hitCount = 1;
    public float knockbackDist;

    // What it gives for ever
    public int hpPassiveBonus, mpPassiveBonus, phyDefPassiveBonus;
    public int manaReducePct, phyDmgBonusPct;

    public int blockBonus, critBonus, rangeBonus, hitRateBonus, evadeBonus;
    public string statusEffect = "";
    public int statusChancePct;

    // What it looks like
    public string icon = "";
    public string aniGroup = "";
    public bool hideWeapon;
    public int readyAid, waitAid, shotAid;
    public string mirageHex = "", mirageTex = "";   // the trail of the weapon
    public int mirageLen = 120;
    public float mirageAlpha = 0.65f;
    public bool bloodSplash;
    public string castColorHex = "", hitColorHex = "";
    public string castTex = "", hitTex = "", buffTex = "";
    public string castEfp = "", handEfp = "", projEfp = "", projForceEfp = "", hitEfp = "", buffEfp = "";
    public string readyBone = "";
    public float readyOffX, readyOffY, readyOffZ;
    public float readyScale = 1;
    public string projMesh = "";

    /// <summary>"base_combo:" and actions with commas between them: the blows of a basic attack.</summary>
    public string vfxKind = "";
    public string sfxCast = "", sfxHit = "", sfxDefense = "";

    // Rules of single skills
    public int wallShieldHp, wallMpDrainPerTick;
    public bool reqShield;
    public bool reqWeaponStay;   // ends when the weapon is put away
    public float statusDurationSec;
    public int freezeChancePct;
    public bool reqKnockdown;
    public int downBonusPct;   // against those who lie

    /// <summary>"circle", "self_circle", "front_cone", "line_pierce", "chain" or "trap".</summary>
    public string aoeShape = "";
    public float aoeWidth;
    public int secondaryDmgPct;

    /// <summary>"enemy", "party", "ally" or "corpse".</summary>
    public string targetScope = "";
    public int shakeCam;
    public int reflectDmgPct;
    public int debuffPhyDefPct, debuffMagDefPct, debuffAtkPct;
    public int dotIntervalMs;
    public string specialTag = "";
    public int hpCostPct, hpPctPenalty;
    public int magAtkBonus;
    public int critResistPct, statusResistPct;
    public float stealthDurBonusSec;
    public int poisonDmgBonusPct, curseDurBonusPct;
    public int aggroModPct;
    public int mpStealPct;
    public int retaliateStunChance;
    public int blessBonusPct;
    public int curePower, cureCount, cureDegree;
    public int resTargetMaxLv;
    public int noiseProtectTier;
    public int resExpRestorePct, resHpMpPct;
    public int debuffFlatValue;
    public string defenseEfp = "", damageEfp = "";

    public QelSkillShotFx[] shotSteps = [];
    public QelSkillEffectEvent[] effectEvents = [];
}

/// <summary>One blow or shot of a skill.</summary>
public record QelSkillShotFx
{
    public string followEfp = "", bone = "";
    public float offX, offY, offZ;
    public string slashEfp = "";
    public float slashRotDeg;
    public string swingSfx = "";
    public int startEvent;   // when, from the beginning of the shot
    public bool dmgEvent;   // it hurts now
    public string actType = "", movType = "";
    public float movSpeed;
    public string hitEfp2 = "";
    public float optAngleDeg, optRadius, optStep;
    public int optLifeMs;
    public float scale = 1;
    public bool isArrow;
    public int shakeCam;
    public float rotSpeed;
}

/// <summary>One effect in a phase of a skill.</summary>
public record QelSkillEffectEvent
{
    /// <summary>"READY", "WAIT", "SHOT", "ACT_S", "ACT_L", "ACT_OS" or "ACT_OL".</summary>
    public string phase = "";
    public int startEvent;
    public bool dmgEvent;
    public int effId, killId;   // names itself, and ends another one
    public int createCnt = 1;
    public int fadeInMs, fadeOutMs;

    /// <summary>Where: "AT_TARGET", "AT_TARGET_F", "AT_ONE_FOLLOW", "AT_LOOP", "AT_MOV_1TAR", "AT_MOV_SPLASH" or "AT_MOV_OPTION".</summary>
    public string actType = "";

    /// <summary>Which way: "MOV_STRAIGHT", "MOV_HWAN" or "MOV_UPR".</summary>
    public string movType = "";
    public int movDelayMs;
    public float movSpeed, movSpeedEnd;
    public string efpPath = "", obj2Efp = "";   // the second one when it arrives
    public string projMesh = "";
    public string startBone = "";
    public float offX, offY, offZ;
    public string targetBone = "";
    public float tgtOffX, tgtOffY, tgtOffZ;
    public float scale = 1;
    public float rotSpeed, slashRotDeg;
    public bool isArrow;
    public int shakeCam;
    public float optAngleDeg, optRadius, optStep;
    public int optLifeMs;
    public string sndBegin = "", sndEnd = "";
}
