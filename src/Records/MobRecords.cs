namespace Records;

public record QelWorldMobsJson
{
    public QelMobDef[] mobs = [];
    public QelMobSpawnDef[] spawns = [];
}

/// <summary>A kind of monster.</summary>
public record QelMobDef
{
    public int id;
    public string code = "", name = "";
    public int level;
    public int maxHp;

    // How it fights
    public int minAtk, maxAtk;
    public int phyDef, magDef;
    public int phyAbsorb, magAbsorb;
    public int hitRate, parryRate;
    public int blockRatio, critRatio;

    // What killing it brings
    public int exp, spExp;
    public int goldDrop;

    public float walkSpeed, runSpeed;
    public float berserkSpeed = 100;
    public float collisionRadius;
    public int decayTimeMs = 5000;   // how long it lies there

    public string bsr = "";
    public string riderBsr = "";
    public float scale = 1;
    public int rarity;   // its grade
    public float respawnSec = 10;

    public bool aggressive;   // attacks on sight
    public bool socialLink;   // its pack helps it
    public bool canKnockdown = true, canKnockback = true;
    public int koRecoverMs = 3000;

    public int creepType;
    public int materialSetId;
    public string[] variantTexSwaps = [];
    public string[] champTexSwaps = [];

    public string zoneName = "";
    public int[] summonMobIds = [];
    public QelMobSkillDef[] skills = [];
}

public record QelMobSkillDef
{
    public int id;
    public string code = "";
    public bool isMagic;
    public int dmgFactorPct = 100;   // of the monster's attack
    public int minAtk, maxAtk;
    public int hitCount = 1;
    public int castMs;
    public int cooldownMs = 2400;
    public float range = 22;
    public float aoeRadius;

    /// <summary>The movement, "attack01" or "attack02".</summary>
    public string animHint = "attack01";
    public string castEfp = "", projEfp = "", hitEfp = "";
    public string sfxCast = "", sfxHit = "";

    // Statuses that it causes
    public string statusEffect = "";
    public int statusChancePct;
    public float statusDurationSec;
    public string status2Effect = "";
    public int status2ChancePct;

    public float knockbackDist;
    public int shakeCam;
    public string buffType = "";
    public int buffPct;
    public float buffDurationSec;
}

/// <summary>Where a pack lives.</summary>
public record QelMobSpawnDef
{
    public int mobId;
    public int cityId;
    public float[] pos = [];

    /// <summary>Other places for the same pack, three values each.</summary>
    public float[] altPositions = [];
    public int count;
    public float radius;
    public int grade;
    public float respawnSec = 10;
    public string zoneName = "";
}
