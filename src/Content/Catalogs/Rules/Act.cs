namespace GameData;

/// <summary>The ways in which combat carries a skill out.</summary>
public enum Act
{
    None, Basic, Steps, Passive, Imbue, Buff, ShieldGuard, Wall, Hawk, Stealth, Heal, Cure, Harmony, Taunt, Charge, Dash, Blink, Drain,
    SwordWaves, DownAttack, FlyingSwords, PiercingSpear, ArrowCombo, ArrowFan, IceTrail, LightningStrike, FallingFire, WaterCancel,
    FireBolt, Meteor, FireTrap, FireSpray, ChainLightning, DarkDot,
    IceRain, IceBolts, IceField, Panic, LightArea, Fear, Raze, Curse, ArrowThrough,
    IceBolt, Detect, Trap, Forget,
}

/// <summary>What using a thing from the bag does.</summary>
public enum Use
{
    None, PetHealth, PetFood, PetRevive, PetCure, PetTime, ReverseReturn, DamageUp, DamageGuard, MoreHealth, MoreMana, Resurrect, GlobalChat, Return,
    Speed, Detect, SecondBerserk, Berserk, Pill, Balloon, Premium, PotionBag, Repair, ZuzazoTime, Gacha, SkillReset, Ticket, Potion,
}
