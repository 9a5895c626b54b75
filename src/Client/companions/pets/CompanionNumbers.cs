/*
 * Works out level, life, defence, attack and speed of companions. Carrier and Mount look them up
 * in tables: common animals have fixed numbers by a word in their code, great ones take a step
 * chosen by the owner's level. Fighter uses no table but computes the numbers of an attack pet
 * from its own level, in three stretches that join without a jump. Each call returns new stats
 * with the flag of its kind set.
 */
using static Engine.Scalar;

namespace Client;

/// <summary>The numbers of companions by what they are and by the level that counts for them.</summary>
static class CompanionNumbers
{
    /// <param name="Word">Stands in the item's code.</param>
    readonly record struct Animal(string Word, int Level, int MaxHp, int Parry, float Run);

    /// <param name="UpTo">The last level of the owner for which it counts.</param>
    readonly record struct Step(int UpTo, int Level, int MaxHp, int Parry);

    // The first word that fits counts.
    static readonly Animal[] Carriers =
    [
        new("BEHEMOTH", 90, 141295, 175, 3.6f), new("COW3", 105, 175657, 190, 3.6f), new("COW2", 90, 113036, 175, 3.6f),
        new("COW1", 75, 71000, 152, 3.6f), new("CAMEL3", 60, 43104, 130, 3.6f), new("CAMEL2", 45, 24857, 108, 3.6f),
        new("CAMEL1", 30, 13141, 85, 3.6f), new("DONKEY", 20, 3933, 70, 3.6f), new("DHORSE3", 105, 87829, 190, 4.8f),
        new("LIZARD", 90, 70648, 175, 4.8f), new("DHORSE2", 90, 56518, 175, 4.8f), new("DHORSE1", 75, 35500, 152, 4.8f),
        new("HORSE3", 60, 21552, 130, 4.8f), new("HORSE2", 45, 12428, 108, 4.8f), new("", 30, 6571, 85, 4.8f),
    ];

    /// <summary>
    /// UpTo must rise from row to row, as the first step that reaches the owner's level is taken.
    /// The last row has to cover the highest level.
    /// </summary>
    static readonly Step[] GreatCarriers =
    [
        new(20, 35, 16470, 85), new(30, 50, 30082, 105), new(45, 65, 51142, 125), new(60, 80, 83169, 145), new(75, 95, 131234, 160),
        new(90, 110, 202598, 175), new(105, 125, 307628, 190), new(140, 140, 461075, 205),
    ];

    /// <summary>
    /// A mount whose code holds none of these words counts as a great one and follows its owner's
    /// level.
    /// </summary>
    static readonly Animal[] Mounts =
    [
        new("C_HORSE1", 20, 983, 65, 9), new("C_HORSE2", 40, 2544, 95, 9.5f), new("C_HORSE3", 60, 5388, 130, 10.5f),
        new("C_DHORSE1", 75, 8875, 152, 12), new("UNICORN", 75, 8875, 152, 12),
    ];

    static readonly Step[] GreatMounts =
    [
        new(5, 15, 726, 55), new(10, 25, 1287, 75), new(20, 35, 2059, 95), new(30, 50, 3760, 125), new(45, 65, 6393, 142),
        new(60, 80, 10396, 157), new(75, 95, 16404, 172), new(90, 110, 25325, 188), new(105, 125, 38453, 204), new(140, 140, 57634, 220),
    ];

    /// <param name="ownerLevel">1 to 140.</param>
    public static QelCompanionController.QelCosAuthenticStats Carrier(string code, int ownerLevel)
    {
        // Only these three depend on the owner; for all other carriers ownerLevel has no effect.
        // In Carriers the DHORSE rows stand before the HORSE rows, because DHORSE3 also contains
        // HORSE3.
        bool isGreat = code.Has("BUFFALO") || code.Has("RHINOCEROS") || code.Has("ELEPHANT");
        var stats = isGreat ? Of(GreatCarriers, ownerLevel, 5) : Of(Array.Find(Carriers, animal => code.Has(animal.Word)));
        (stats.isTransportPet, stats.walkSpeedMs) = (true, code.Has("DONKEY") ? 1.9f : 2.4f);
        (stats.cargoMaxUnits, stats.cargoSlots) = (QelJobTradeSystem.GetTransportItemCapacity(code), QelJobTradeSystem.GetTransportItemSlots(code));
        return stats;
    }

    public static QelCompanionController.QelCosAuthenticStats Mount(string code, int ownerLevel)
    {
        // The index tells a miss from a hit: Animal is a struct, so Array.Find would return one
        // full of zeros and not null.
        int known = Array.FindIndex(Mounts, animal => code.Has(animal.Word));
        var stats = known >= 0 ? Of(Mounts[known]) : Of(GreatMounts, ownerLevel, 15);
        (stats.isMountPet, stats.walkSpeedMs) = (true, 4.5f);
        return stats;
    }

    static QelCompanionController.QelCosAuthenticStats Of(Animal animal) =>
        new() { level = animal.Level, maxHp = animal.MaxHp, parryRate = animal.Parry, runSpeedMs = animal.Run };

    static QelCompanionController.QelCosAuthenticStats Of(Step[] steps, int ownerLevel, float run)
    {
        // An owner of level 46 passes the step up to 45 and gets the one up to 60, which for a
        // great carrier means level 80 and 83169 life. Above 140 no step fits, and the default
        // struct would give zeros, so callers must keep to the range.
        var step = Array.Find(steps, step => ownerLevel <= step.UpTo);
        return new() { level = step.Level, maxHp = step.MaxHp, parryRate = step.Parry, runSpeedMs = run };
    }

    /// <param name="level">1 to 80.</param>
    public static QelCompanionController.QelCosAuthenticStats Fighter(string code, int level)
    {
        // Runs from 0 at level 1 to 1 at level 80, across all three stretches; r below runs from 0
        // to 1 within one stretch.
        float grown = (level - 1) / 79f, r;
        var stats = new QelCompanionController.QelCosAuthenticStats { isAttackPet = true, level = level };
        if (level <= 40)
        {
            r = (level - 1) / 39f;
            // The weights 0.55 and 0.45 add up to 1, so level 40 ends at 360 + 6498 = 6858, where
            // the next stretch begins. At level 14 r is 1/3, the bracket 0.233 and the life 1876.
            stats.maxHp = Round(360 + 6498 * Math.Clamp(0.55f * r + 0.45f * r * r, 0, 1));
            stats.phyDef = Round(8 + 191 * r);
            stats.magDef = Round(13 + 305 * r);
            stats.hitRate = Round(27 + 78 * r);
        }
        else if (level <= 60)
        {
            // Each first number is the end of the stretch before, as 8 + 191 = 199 for phyDef.
            // Whoever changes one end must change the next start too, or the pet jumps or drops at
            // that level.
            r = (level - 40) / 20f;
            stats.maxHp = Round(6858 + 7965 * r);
            stats.phyDef = Round(199 + 222 * r);
            stats.magDef = Round(318 + 355 * r);
            stats.hitRate = Round(105 + 32 * r);
        }
        else
        {
            r = (level - 60) / 20f;
            stats.maxHp = Round(14823 + 14085 * r);
            stats.phyDef = Round(421 + 391 * r);
            stats.magDef = Round(673 + 627 * r);
            stats.hitRate = Round(137 + 20 * r);
        }
        bool isBear = code.Has("BEAR");
        (stats.walkSpeedMs, stats.runSpeedMs) = isBear ? (4.5f, 6.8f) : (Scalar.Lerp(5, 9.6f, grown), Scalar.Lerp(7.5f, 14.4f, grown));
        // Attack goes from 14 at level 1 to 460 at level 80, before the factor for the kind.
        float kind = code.Has("WHITEWOLF") ? 1.12f : isBear ? 0.94f : 1, attack = 14 + 446 * Math.Clamp(0.65f * grown + 0.35f * grown * grown, 0, 1);
        stats.phyAtkMin = Math.Max(8, Round(kind * (attack * 0.88f)));
        // Keeps the range at least 4 wide at low levels: a bear of level 1 has a minimum of 12 and
        // would reach only 15, so it gets 16. At level 80 a pet with factor 1 has 405 to 534.
        stats.phyAtkMax = Math.Max(stats.phyAtkMin + 4, Round(kind * (attack * 1.16f)));
        stats.parryRate = stats.hitRate;
        return stats;
    }
}
