namespace GameData;

/// <summary>One level of a skill as the game reads it; field names are the keys of the file.</summary>
public record Skill
{
    public int id, groupId;
    public string code = "", baseCode = "", name = "", desc = "";
    public int skillLevel, masteryId, reqMasteryLevel, spCost, mpCost, prepMs, castMs, durMs, cooldownMs;
    public float range;

    public int reqWeapon1, reqWeapon2, uiRow = -1, uiCol = -1, reqSkillId, reqSkillLevel, reqGroupId, reqGroupLevel, reqGroupId2,
        reqGroupLevel2, chainNextId;

    public bool targetRequired = true, actionOverlap;
    public int overlapSlot;
    public string buffFamily = "";
    public int tierRank;
    public bool isBasic;
    public string skillType = "", subKind = "";
    public bool isMagic;
    public int dmgFactorPct, minBonusDmg, maxBonusDmg;
    public float aoeRadius;
    public int maxTargets, healAmount;
    public float buffDurationSec;
    public int defBonus, magDefBonus, atkBonus, magDmgBonusPct, speedBonusPct, mpShieldPct, phyAbsorbPct, dotDmgPerSec, hitCount = 1;
    public float knockbackDist;

    public int hpPassiveBonus, mpPassiveBonus, phyDefPassiveBonus, manaReducePct, phyDmgBonusPct, blockBonus, critBonus, rangeBonus,
        hitRateBonus, evadeBonus;

    public string statusEffect = "";
    public int statusChancePct;
    public string icon = "", aniGroup = "";
    public bool hideWeapon;
    public int readyAid, waitAid, shotAid;
    public string mirageHex = "", mirageTex = "";
    public int mirageLen = 120;
    public float mirageAlpha = 0.65f;
    public bool bloodSplash;
    public string castColorHex = "", hitColorHex = "", castTex = "", hitTex = "", buffTex = "";
    public string castEfp = "", handEfp = "", projEfp = "", projForceEfp = "", hitEfp = "", buffEfp = "", readyBone = "";
    public float readyOffX, readyOffY, readyOffZ, readyScale = 1;
    public string projMesh = "", vfxKind = "", sfxCast = "", sfxHit = "", sfxDefense = "";
    public int wallShieldHp, wallMpDrainPerTick;
    public bool reqShield, reqWeaponStay;
    public float statusDurationSec;
    public int freezeChancePct;
    public bool reqKnockdown;
    public int downBonusPct;
    public string aoeShape = "";
    public float aoeWidth;
    public int secondaryDmgPct;
    public string targetScope = "";
    public int shakeCam, reflectDmgPct, debuffPhyDefPct, debuffMagDefPct, debuffAtkPct, dotIntervalMs;
    public string specialTag = "";
    public int hpCostPct, hpPctPenalty, magAtkBonus, critResistPct, statusResistPct;
    public float stealthDurBonusSec;

    public int poisonDmgBonusPct, curseDurBonusPct, aggroModPct, mpStealPct, retaliateStunChance, blessBonusPct, curePower, cureCount, cureDegree,
        resTargetMaxLv, noiseProtectTier, resExpRestorePct, resHpMpPct, debuffFlatValue;

    public string defenseEfp = "", damageEfp = "";
    public ShotStep[]? shotSteps;
    public EffectEvent[]? effectEvents;

    /// <summary>The way combat must take it; compared with what its mastery and code make combat do.</summary>
    public Act Act { get; init; }
    public string English { get; init; } = "";
}

public record ShotStep
{
    public string followEfp = "", bone = "";
    public float offX, offY, offZ;
    public string slashEfp = "";
    public float slashRotDeg;
    public string swingSfx = "";
    public int startEvent;
    public bool dmgEvent;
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

public record EffectEvent
{
    public string phase = "";
    public int startEvent;
    public bool dmgEvent;
    public int effId, killId, createCnt = 1, fadeInMs, fadeOutMs;
    public string actType = "", movType = "";
    public int movDelayMs;
    public float movSpeed, movSpeedEnd;
    public string efpPath = "", obj2Efp = "", projMesh = "", startBone = "";
    public float offX, offY, offZ;
    public string targetBone = "";
    public float tgtOffX, tgtOffY, tgtOffZ;
    public float scale = 1, rotSpeed, slashRotDeg;
    public bool isArrow;
    public int shakeCam;
    public float optAngleDeg, optRadius, optStep;
    public int optLifeMs;
    public string sndBegin = "", sndEnd = "";
}

public record SkillGroup
{
    public int masteryId, groupIdx;
    public string name = "", desc = "", icon = "";
}

public record MasteryRow
{
    public int id, race;
    public string name = "", desc = "", cat = "";
    public int tabId;
    public int[]? reqWeapons;
    public string icon = "", focusIcon = "";
}
