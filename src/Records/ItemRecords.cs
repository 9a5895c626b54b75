namespace Records;

public record QelItemsShopsCatalogJson
{
    public QelGameItemDef[] items = [];
    public QelShopDef[] shops = [];
}

/// <summary>
/// A kind of item. Where a number has a second field that ends in Max, a single piece lies between the two: its quality tells where.
/// </summary>
public record QelGameItemDef
{
    public int id;

    /// <summary>Unique in any case. Gear tells its degree in it, and the best pieces end in "_A_RARE", "_B_RARE" or "_C_RARE".</summary>
    public string code = "";
    public string name = "", desc = "";
    public int race;
    public int typeId3;   // class of armour: 9 cloth, 10 light, 11 heavy in Europe
    public int typeId4;   // kind of weapon, 2 to 15

    /// <summary>Where it is worn, or what else it is: "consumable", "alchemy", "job_suit", "pet" …</summary>
    public string slot = "";
    public string subType = "";
    public int armorStyle;   // 1 heavy, 2 light, 3 clothes
    public int reqGender;   // negative for any
    public int reqLevel;
    public int price, sellPrice;
    public int maxStack;   // 1 or less: each lies alone
    public int durability;

    public int phyAtkMin, phyAtkMinMax, phyAtkMax, phyAtkMaxMax;
    public int magAtkMin, magAtkMinMax, magAtkMax, magAtkMaxMax;
    public int phyDef, magDef;
    public int hitRate, parryRate, blockRatio;

    // What using it does
    public int hpRestore, hpRestorePct;
    public int mpRestore, mpRestorePct;
    public int curePower, cureCount;
    public int castTimeMs;
    public int speedBonusPct;

    public float range;
    public string icon = "", bsr = "";
    public int rarity;
    public int sealTier;   // 0 none, 1 star, 2 moon, 3 sun
    public int degree;   // 0: follows from the level that it needs

    public int durabilityMax;
    public int critRate, critMax;
    public int hitRateMax, parryRateMax, blockRatioMax;
    public int phyDefMax, magDefMax;

    // What each step of reinforcement adds
    public float phyAtkInc, magAtkInc, phyDefInc, magDefInc;

    // How much of the strength and the intelligence of its owner it uses, percent
    public float phyReinfMin, phyReinfMinMax, phyReinfMax, phyReinfMaxMax;
    public float magReinfMin, magReinfMinMax, magReinfMax, magReinfMaxMax;

    public float phyAbsorb, phyAbsorbMax, magAbsorb, magAbsorbMax;
    public float absorbInc;
    public int maxMagicOpt;
}

public record QelItemRareEfpCatalogJson
{
    public QelItemRareEfpEntry[] rareItems = [];
    public QelItemEnchantEfpEntry[] enchantItems = [];
}

/// <summary>What shines about a sealed item.</summary>
public record QelItemRareEfpEntry
{
    public string code = "";
    public QelItemRareEfpPart[] effects = [];
}

public record QelItemRareEfpPart
{
    public string efp = "";
    public int scale;
    public string bone = "";
}

/// <summary>What shines about a reinforced item.</summary>
public record QelItemEnchantEfpEntry
{
    public string code = "";
    public string efp = "";
    public int scale;
    public string bone = "";
}

public record QelMagicOptionsCatalogJson
{
    public QelMagicOptionDef[] options = [];
}

/// <summary>A magic option, as items of one degree can have it.</summary>
public record QelMagicOptionDef
{
    public int id;
    public string code = "";

    /// <summary>What it raises. An item holds each at most once.</summary>
    public string statKey = "";
    public string nameVi = "", fmtVi = "";
    public int degree;
    public int minVal, maxVal;

    /// <summary>"armor", "weapon", "shield", "accessory".</summary>
    public string[] allowedSlots = [];
}
