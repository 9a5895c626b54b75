/*
 * Checks how QelPlayerStats turns a character's points, gear, passives, buffs and statuses into
 * numbers. Most tests set up a PlayerBench with a tiny catalog, change the hero, and compare the
 * results after Recalculate, which PlayerBench.With also calls. The last test runs over the real
 * catalogs instead: it blanks one skill field at a time and looks for numbers that the description
 * mentions but the stats ignore.
 */
namespace Client.Tests;

public class NumbersTests
{
    [Fact]
    public void ANewcomersNumbers()
    {
        using var player = new PlayerBench();
        var stats = player.Stats;
        Assert.Equal((75f, 62.5f, 15, 23, 200f), (stats.PhyBalance, stats.MagBalance, stats.BasePhyAtkMin, stats.BasePhyAtkMax, player.Hero.maxHp));
    }

    /// <summary>
    /// Each attack value has a range: the minimum lies between 10 and 30, the maximum between 20
    /// and 60.
    /// </summary>
    const string Sword =
        """{"id":1,"code":"SWORD","slot":"weapon","typeId4":2,"phyAtkMin":10,"phyAtkMinMax":30,"phyAtkMax":20,"phyAtkMaxMax":60,"hitRate":5}""";
    const string Spear = """{"id":2,"code":"SPEAR","slot":"weapon","typeId4":4}""";
    const string Shield = """{"id":3,"code":"SHIELD","slot":"shield","phyDef":50}""";

    [Fact]
    public void GearCountsAsItWasRolled()
    {
        using var player = new PlayerBench($"{Sword},{Shield}", hero: new() { weaponId = 1 });
        var (hero, stats) = (player.Hero, player.Stats);
        // Without an equippedMeta entry the sword has no noted roll, and working out the numbers
        // again must not change them.
        int unnoted = stats.PhyAtkMin;
        stats.Recalculate();
        Assert.Equal(unnoted, stats.PhyAtkMin);
        // The white stat of 100 takes the top of both ranges, 30 and 60. The key "Weapon" has to
        // match although the item's slot is written in small letters.
        hero.equippedMeta.Add(new()
        {
            slotKey = "Weapon", whiteStats = [100], magicOpts = [new() { statKey = "str", value = 10 },
                new() { statKey = "res_burn", value = 40 }, new() { statKey = "res_fear", value = 30 }],
            socketStones = [new() { statKey = "sock_mental", value = 10 }, new() { statKey = "sock_mental", value = 20 },
                new() { statKey = "sock_hr", value = 9 }],
        });
        stats.Recalculate();
        // Strength is the newcomer's 20 plus 10. Of the two sock_mental stones only the higher
        // counts: 20, not 30.
        Assert.Equal((30, 10, 20, 20), (stats.TotalStr, stats.BonusStr, stats.StatusResistPct, stats.SocketFreeMpChancePct));
        Assert.Equal((50, 90), (stats.PhyAtkMin, stats.PhyAtkMax));   // round(13.5 + 6 + 30), round(19.5 + 10 + 60)
        Assert.Equal(17, stats.HitRate);   // 4 % of 16
    }

    /// <summary>
    /// In the second row the piece has no physical defence, so its magic defence of 30 is left out
    /// too, and armorIndex 2 gives 10 and 10 instead. In the first row the piece gives its own 3
    /// and 30, and armorIndex adds nothing.
    /// </summary>
    [Theory]
    [InlineData(3, 30, 3, 30)]
    [InlineData(0, 30, 10, 10)]   // stops no blow
    public void TheFirstClothesCountOnlyWithoutArmour(int phyDef, int magDef, int phyGain, int magGain)
    {
        using var player = new PlayerBench($$"""{"id":1,"slot":"chest","phyDef":{{phyDef}},"magDef":{{magDef}}}""");
        // Taken before anything is put on, so that the assertion compares only what the clothes
        // add.
        var (bare, bareMag) = (player.Stats.PhyDef, player.Stats.MagDef);
        (player.Hero.chestItemId, player.Hero.armorIndex) = (1, 2);
        player.Stats.Recalculate();
        Assert.Equal((phyGain, magGain), (player.Stats.PhyDef - bare, player.Stats.MagDef - bareMag));
    }

    [Fact]
    public void WhatNeedsTheShieldOrTheWeaponEndsWithoutIt()
    {
        using var player = new PlayerBench($"{Sword},{Spear},{Shield}", """
            {"id":5,"reqShield":true},{"id":6,"reqWeaponStay":true,"reqWeapon1":2,"reqWeapon2":255},
            {"id":7,"reqWeaponStay":true,"reqWeapon1":2,"reqWeapon2":4}
            """, new() { weaponId = 1, shieldId = 3 });
        // Each With recalculates, so all four must hold out while sword and shield are worn.
        foreach (int skill in new[] { 5, 6, 7, 999 }) player.With(new() { skillId = skill });
        Assert.Equal(4, player.Stats.ActiveBuffs.Count);
        (player.Hero.shieldId, player.Hero.weaponId) = (0, 2);
        player.Stats.Recalculate();
        // The spear has typeId4 4: buff 6 accepts only 2 and ends, 7 accepts both and stays. Buff
        // 5 ends with the shield, and 999 stays because no skill in the catalog sets it a
        // condition.
        Assert.Equal([7, 999], player.Stats.ActiveBuffs.Select(buff => buff.skillId));
    }

    [Fact]
    public void OfALearnedSkillOnlyTheHighestLevelCounts()
    {
        // Skills 1 and 2 are the same one, as baseCode is compared without regard to case, so
        // health is 200 + 500 and not 1000. Skill 4 needs a shield that isn't worn, so its 2
        // appears in neither range. The unknown id 77 is passed over.
        using var player = new PlayerBench(skills: """
            {"id":1,"skillType":"passive","baseCode":"LUNG","skillLevel":5,"hpPassiveBonus":500},
            {"id":2,"skillType":"passive","baseCode":"lung","skillLevel":3,"hpPassiveBonus":300},
            {"id":3,"skillType":"passive","baseCode":"X_MANAP_RANGE_A","masteryId":514,"rangeBonus":7},
            {"id":4,"skillType":"passive","baseCode":"Y","masteryId":514,"rangeBonus":2,"reqShield":true}
            """, hero: new() { learnedSkillIds = [1, 2, 3, 4, 77] });
        Assert.Equal((700f, 7, 0), (player.Hero.maxHp, player.Stats.WizardRangeBonus, player.Stats.BonusRange));
    }

    /// <summary>
    /// The maximum is 200 at first. With 185 of it he is filled up to the new 300, with 179 he
    /// keeps what he has. In the third row a quarter of 200 + 800 remains despite the penalty of
    /// 90; in the fourth a quarter of 300 would be 75, but the maximum stays at 100.
    /// </summary>
    [Theory]
    [InlineData(185, 100, 0, 300, 300)]   // as good as unhurt
    [InlineData(179, 100, 0, 300, 179)]
    [InlineData(200, 800, 90, 250, 250)]
    [InlineData(200, 100, 90, 100, 100)]
    public void HealthFollowsItsMaximum(float hp, int bonus, int penalty, float expectedMax, float expected)
    {
        using var player = new PlayerBench();
        // Must be set before With, whose recalculation compares it with the old maximum.
        player.Hero.hp = hp;
        player.With(new() { hpBonus = bonus, hpPctPenalty = penalty });
        Assert.Equal((expectedMax, expected), (player.Hero.maxHp, player.Hero.hp));
    }

    [Fact]
    public void StatusesWeakenAndAPausedBuffGivesNothing()
    {
        using var player = new PlayerBench();
        var (stats, buff) = (player.Stats, new QelActiveBuff { skillId = -986, icon = "premium_", defBonus = 192, magDefBonus = 192,
            statusResistPct = 50, strBonus = 0 });
        player.With(buff);
        Assert.Equal((200, 200, 50), (stats.PhyDef, stats.MagDef, stats.StatusResistPct));
        stats.ApplyBadStatus("division", 5);
        stats.ApplyBadStatus("disease", 5);
        // Defence falls by 28 %, from 200 to 144, and resistance by half. Nobody calls Recalculate
        // here: applying a status must be enough.
        Assert.Equal((144, 144, 25), (stats.PhyDef, stats.MagDef, stats.StatusResistPct));
        Assert.True(stats.ToggleBuffPaused(buff));
        // Without the buff's 192 a defence of 8 is left, and the 28 % still taken off make it
        // 5.76, shown as 6.
        Assert.Equal((6, 0), (stats.PhyDef, stats.StatusResistPct));
    }

    /// <summary>They act over time, at once, or when somebody strikes.</summary>
    static readonly string[] BesideTheNumbers =
    [
        "masteryId", "buffDurationSec", "dotDmgPerSec", "dotIntervalMs", "healAmount", "cureDegree", "aoeRadius", "range", "resTargetMaxLv",
        "wallMpDrainPerTick", "overlapSlot"
    ];

    /// <summary>
    /// Lets through the int and float fields that should change the stats. Add a field to
    /// BesideTheNumbers only if its effect shows elsewhere.
    /// </summary>
    static bool IsBonus(QelSkillDef skill, System.Reflection.FieldInfo field) =>
        !field.IsStatic && (field.FieldType == typeof(int) || field.FieldType == typeof(float)) && !BesideTheNumbers.Contains(field.Name)
        && !(skill.subKind == "summon_hawk" && field.Name == "atkBonus");   // the bird strikes with it

    /// <summary>
    /// A field is reported if blanking it changes the description but none of the hero's numbers.
    /// The description is asked first, so the costlier second comparison runs only for fields that
    /// it mentions.
    /// </summary>
    [Fact]
    public void NoNumberOfABuffOrAPassiveIsOnlySaid()
    {
        using var catalogs = CatalogWorld.Real();
        var world = QelWorldDatabase.Instance;
        int shield = Array.Find(world.Items, item => item.slot == "shield")!.id;
        // Passives that concern stealth change nothing unless he is hidden, so NumbersWith adds
        // this buff for them.
        var stealth = Array.Find(world.Skills, skill => skill is { IsStealth: true, skillType: "buff", reqWeapon1: QelSkillDef.AnyWeapon })!;
        var stats = BareWorld.With(new()).Stats;
        var idle = from skill in world.Skills.Where(skill => skill is { skillType: "passive" or "buff", skillLevel: 1 or 9 }).ToArray()
                   from field in typeof(QelSkillDef).GetFields()
                   where IsBonus(skill, field) && Convert.ToDouble(field.GetValue(skill)) != 0
                       && Without(skill, field, () => SkillNumbers.FormatSkillStatsVi(skill)) && !Without(skill, field, () => NumbersWith(skill))
                   select $"{skill.code}: {field.Name}";
        // The query runs only here, and it changes and restores skills while it runs.
        string found = string.Join(", ", idle);
        Assert.True(found == "", found);

        // Whether something is different without it
        static bool Without(QelSkillDef skill, System.Reflection.FieldInfo field, Func<string> told)
        {
            var (value, before) = (field.GetValue(skill), told());
            field.SetValue(skill, Activator.CreateInstance(field.FieldType));
            string after = told();
            // The skill belongs to the shared catalog, so its value must be back before the next
            // field is tried.
            field.SetValue(skill, value);
            return before != after;
        }

        // Puts everything that may change into one string, so that two states can be compared. The
        // hero wears a shield and a weapon of the type the skill asks for, since otherwise its
        // bonus might not count.
        string NumbersWith(QelSkillDef skill)
        {
            bool isPassive = skill.skillType == "passive";
            stats.Bind(new()
            {
                level = 80, strPoints = 5000, intPoints = 5000, shieldId = shield, learnedSkillIds = isPassive ? [skill.id] : [],
                weaponId = Array.Find(world.Items, item => item.slot == "weapon" && item.typeId4 == skill.reqWeapon1)?.id ?? 0
            });
            // The same stats serve each call, so the buff of the previous one must go.
            stats.ActiveBuffs.Clear();
            if (!isPassive || skill.IsStealth) stats.ActiveBuffs.Add(SkillBuffs.Create(isPassive ? stealth : skill, 0, 0));
            stats.Recalculate();
            var numbers = typeof(QelPlayerStats).GetProperties().Where(number => number.PropertyType.IsPrimitive)
                .Select(number => number.GetValue(stats));
            // These three live on the character and on the buffs, where the reflection over
            // QelPlayerStats doesn't find them.
            return string.Join(' ', [.. numbers, stats.CharData.maxHp, stats.CharData.maxMp, .. stats.ActiveBuffs.Select(buff => buff.wallShieldHp)]);
        }
    }
}
