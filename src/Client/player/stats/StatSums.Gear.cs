/*
 * Turns the weapon and the worn pieces into attack, defence, absorption and rates. AddGear wraps
 * each item and its saved data in a Piece, whose Roll finds the value between the low and high
 * ends of a range. Plus levels add a fixed step each, and reinforcement grows with strength or
 * mind. Str and Int are read once at the start, so whatever should raise the reinforcement must be
 * in the totals before AddGear runs.
 */
namespace Client;

// The numbers of each worn piece, as good as it was rolled.
sealed partial class StatSums
{
    static readonly string[] ArmourSlots =
    [
        EquipSlot.Head, EquipSlot.Shoulder, EquipSlot.Chest, EquipSlot.Legs, EquipSlot.Hands, EquipSlot.Feet, EquipSlot.Shield,
        EquipSlot.Earring, EquipSlot.Necklace, EquipSlot.Ring1, EquipSlot.Ring2,
    ];

    public int WeaponPhyMin, WeaponPhyMax, WeaponMagMin, WeaponMagMax, WeaponCrit;
    public float PhyAbsorb, MagAbsorb;

    /// <summary>Where a single piece lies in the ranges of its kind.</summary>
    readonly struct Piece(QelGameItemDef item, QelItemInstanceMeta? meta)
    {
        const int Unnoted = 0x1996;

        public readonly int Plus = meta?.optLevel ?? 0;
        /// <summary>
        /// A piece without saved data takes its seed from the item id alone, so the same item gets
        /// the same seed each time.
        /// </summary>
        readonly int _seed = meta == null ? item.id ^ Unnoted : QelItemVarianceUtil.SeedOf(item.id, meta.optLevel, meta.whitePct);

        /// <summary>
        /// A range whose high end is not above its low end is a fixed number. Otherwise a
        /// percentage of 30 in a range of 100 to 200 gives 130.
        /// </summary>
        public float Roll(float low, float high, int quality) => low >= high ? low
            : low + (high - low) * QelItemVarianceUtil.GetStatPct(meta?.whiteStats, quality, meta?.whitePct ?? 50, _seed) / 100f;

        public int RollWhole(int low, int high, int quality) => Scalar.Round(Roll(low, high, quality));
    }

    void AddGear(QelSavedCharacter character)
    {
        var world = QelWorldDatabase.Instance;
        // Turned into a factor: 150 Str and 50 points make 2.0, so a reinforcement of 10 adds 20.
        float strength = (Str + character.strPoints) * 0.01f, mind = (Int + character.intPoints) * 0.01f;
        if (world.GetItem(character.weaponId) is { } weapon)
            AddWeapon(weapon, new(weapon, WornItems.MetaAt(character, EquipSlot.Weapon)), strength, mind);

        float phyDef = 0, magDef = 0;
        foreach (string slot in ArmourSlots)
        {
            if (world.GetItem(WornItems.IdAt(character, slot)) is not { } item) continue;
            var piece = new Piece(item, WornItems.MetaAt(character, slot));
            // Jewellery gives absorption and no defence, all other pieces the reverse. Parry,
            // block and speed are taken from both.
            if (item.IsJewellery())
            {
                PhyAbsorb += MathF.Max(0, piece.Roll(item.phyAbsorb, item.phyAbsorbMax, 5) + item.absorbInc * piece.Plus);
                MagAbsorb += MathF.Max(0, piece.Roll(item.magAbsorb, item.magAbsorbMax, 6) + item.absorbInc * piece.Plus);
            }
            else
            {
                phyDef += piece.Roll(item.phyDef, item.phyDefMax, 0) + item.phyDefInc * piece.Plus
                    + piece.Roll(item.phyReinfMin, item.phyReinfMax, 5) * strength;
                magDef += piece.Roll(item.magDef, item.magDefMax, 1) + item.magDefInc * piece.Plus
                    + piece.Roll(item.magReinfMin, item.magReinfMax, 6) * mind;
            }
            Parry += piece.RollWhole(item.parryRate, item.parryRateMax, 3);
            Block += piece.RollWhole(item.blockRatio, item.blockRatioMax, 4);
            SpeedPct += item.speedBonusPct;
        }
        // Rounded once over the sum, so the fractions of single pieces are not lost.
        int armour = Scalar.Round(phyDef), style = character.armorIndex;
        bool isInFirstClothes = armour == 0 && style > 0;   // nothing else that he wears stops a blow
        // Style 1 gives 8 physical and 12 magical defence, style 2 gives 10 and 10: a heavier
        // style trades one for the other.
        PhyDef += isInFirstClothes ? 6 + 2 * style : armour;
        MagDef += isInFirstClothes ? 14 - 2 * style : Scalar.Round(magDef);
    }

    void AddWeapon(QelGameItemDef weapon, Piece piece, float strength, float mind)
    {
        // A weapon with no attack of this kind leaves the pair untouched, since Attack would
        // otherwise raise it to 1 and 2.
        if (weapon.phyAtkMax >= 1)
            (WeaponPhyMin, WeaponPhyMax) = Attack(weapon.phyAtkInc * piece.Plus,
                piece.Roll(weapon.phyAtkMin, weapon.phyAtkMinMax, 0) + piece.Roll(weapon.phyReinfMin, weapon.phyReinfMinMax, 5) * strength,
                piece.Roll(weapon.phyAtkMax, weapon.phyAtkMaxMax, 0) + piece.Roll(weapon.phyReinfMax, weapon.phyReinfMaxMax, 5) * strength);
        if (weapon.magAtkMax >= 1)
            (WeaponMagMin, WeaponMagMax) = Attack(weapon.magAtkInc * piece.Plus,
                piece.Roll(weapon.magAtkMin, weapon.magAtkMinMax, 1) + piece.Roll(weapon.magReinfMin, weapon.magReinfMinMax, 6) * mind,
                piece.Roll(weapon.magAtkMax, weapon.magAtkMaxMax, 1) + piece.Roll(weapon.magReinfMax, weapon.magReinfMaxMax, 6) * mind);
        Hit += piece.RollWhole(weapon.hitRate, weapon.hitRateMax, 3);
        // Kept apart and also part of Crit, so the two must not be added together again.
        WeaponCrit = piece.RollWhole(weapon.critRate, weapon.critMax, 4);
        Crit += WeaponCrit;

        static (int Min, int Max) Attack(float plus, float min, float max)
        {
            // The low end is at least 1 and the high end at least one more, so the range is never
            // empty: 5 and 5 become 5 and 6.
            int low = Math.Max(1, Scalar.Round(plus + min));
            return (low, Math.Max(low + 1, Scalar.Round(plus + max)));
        }
    }
}
