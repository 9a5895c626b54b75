namespace Client;

// All that Recalculate works out. Names that end in Pct are percents.
public sealed partial class QelPlayerStats
{
    public int TotalStr { get; private set; }
    public int TotalInt { get; private set; }

    /// <summary>The part of the total that was not bought with points.</summary>
    public int BonusStr { get; private set; }
    public int BonusInt { get; private set; }

    // Those that begin with Base leave the berserk out.
    public int PhyAtkMin { get; private set; }
    public int PhyAtkMax { get; private set; }
    public int MagAtkMin { get; private set; }
    public int MagAtkMax { get; private set; }
    public int BasePhyAtkMin { get; private set; }
    public int BasePhyAtkMax { get; private set; }
    public int BaseMagAtkMin { get; private set; }
    public int BaseMagAtkMax { get; private set; }
    public int PhyDef { get; private set; }
    public int MagDef { get; private set; }
    public int BasePhyDef { get; private set; }
    public int BaseMagDef { get; private set; }

    public float PhyBalance { get; private set; } = 75;
    public float MagBalance { get; private set; } = 62.5f;

    /// <summary>What the jewellery takes off a blow.</summary>
    public float EquipPhyAbsorb { get; private set; }
    public float EquipMagAbsorb { get; private set; }

    public int HitRate { get; private set; }
    public int ParryRate { get; private set; }

    /// <summary>0 to 75 percent.</summary>
    public int BlockRatio { get; private set; }
    public int WeaponCritRate { get; private set; }
    public int CritBonus { get; private set; }
    public int BonusRange { get; private set; }

    /// <summary>Damage of an imbued weapon, on top of the attack.</summary>
    public int ImbueBonusDmg { get; private set; }

    public int ManaReducePct { get; private set; }

    /// <summary>The share of damage that MP takes in place of HP.</summary>
    public int MpShieldPct { get; private set; }
    public int PhyAbsorbPct { get; private set; }
    public int MagAbsorbPct { get; private set; }
    public int ReflectDmgPct { get; private set; }
    public int CritResistPct { get; private set; }
    public int StatusResistPct { get; private set; }
    public int MpStealPct { get; private set; }
    public int RetaliateStunChance { get; private set; }

    public int ExpBonusPct { get; private set; }
    public int SpBonusPct { get; private set; }
    public float MoveSpeedBonusPct { get; private set; }
    public int RegenSpeedBonusPct { get; private set; }

    // Single families of skills
    public float StealthDurBonusSec { get; private set; }
    public int PoisonDmgBonusPct { get; private set; }
    public int CurseDurBonusPct { get; private set; }
    public int BlessBonusPct { get; private set; }
    public int WarlockDotDmgBonusPct { get; private set; }
    public int WarlockDotDurBonusPct { get; private set; }
    public int EarthMasteryBonusPct { get; private set; }
    public int ColdMasteryBonusPct { get; private set; }
    public int FireMasteryBonusPct { get; private set; }
    public int LightMasteryBonusPct { get; private set; }
    public int WizardManaReducePct { get; private set; }
    public int WizardRangeBonus { get; private set; }

    /// <summary>Monsters that would attack first leave the player alone, up to this level; 0 = all of them.</summary>
    public bool HasNoiseProtection { get; private set; }
    public int NoiseProtectMaxLv { get; private set; }
    public int NoiseProtectTier { get; private set; }

    public bool IsDisguised { get; private set; }
    public bool IsStealthed { get; private set; }

    // Stones in the gear
    public int SocketGoldBonusPct { get; private set; }
    public int SocketSpBonusPct { get; private set; }
    public int SocketHwanDurBonusPct { get; private set; }
    public int SocketFreeMpChancePct { get; private set; }
    public int SocketCritBonus { get; private set; }
    public int SocketReflectBlockPct { get; private set; }
}
