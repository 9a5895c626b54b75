namespace Client;

/// <summary>One swing or shot of the weapon at one monster. A shot keeps it until it arrives.</summary>
/// <param name="Attack">The weapon's own attack; null when the catalog has none.</param>
/// <param name="Imbue">The element that the weapon carries.</param>
sealed record Swing(QelWorldManager Wm, QelMonsterAI Target, int WeaponType, QelSkillDef? Attack, QelSkillDef? Imbue)
{
    public bool IsMagic => Attack?.isMagic ?? WeaponType is Arms.WarlockRod or Arms.Staff or Arms.Harp or Arms.ClericRod;
    [MemberNotNullWhen(true, nameof(Attack))]
    public bool IsRanged => Attack is { projMesh.Length: > 0 } or { projEfp.Length: > 0 };

    /// <summary>Asked again before each blow: what was true at the start may have ended.</summary>
    public bool CanLand => QelCombatSystem.CanAct(Wm) && QelCombatSystem.IsLiving(Target);
}
