/*
 * Casts skills in a small arena and watches what happens to the monster: whether it is hurt, which
 * status it gets, how much harm a whole series does and when its blows fall. Know and Row build
 * the skill as JSON, the arena loads it, and time moves on only when a test calls Seconds.
 * Monsters get a million health, so that they outlive the skill and the loss can be read off as
 * harm.
 */
namespace Client.Tests;

/// <summary>Families of skills that strike in a way of their own.</summary>
public sealed class StrikeTests
{
    /// <summary>
    /// The skill always gets id 2, which is the id the tests cast.
    /// </summary>
    static Arena Know(int mastery, string baseCode, string more = "") => new(Row(2, mastery, baseCode, more));

    /// <summary>
    /// What is passed as more must begin with a comma, since it is pasted in before the closing
    /// brace. The second piece starts with a space because a quote there would run into the
    /// string's delimiter. With a status chance of 100, statuses don't hang on luck.
    /// </summary>
    static string Row(int id, int mastery, string baseCode, string more) =>
        $$"""{"id":{{id}},"groupId":{{id}},"name":"Strike","skillType":"attack","reqWeapon1":255,"range":100,"isMagic":true,"dmgFactorPct":100,"""
        + $$""" "statusChancePct":100,"masteryId":{{mastery}},"baseCode":"SKILL_{{baseCode}}"{{more}}}""";

    /// <summary>Whether it hurts, and the status that it leaves.</summary>
    [Theory]
    [InlineData(273, "CH_COLD_BINGPAN_A", false, "freeze")]
    [InlineData(273, "CH_COLD_GIGONGSUL_A", true, "")]
    [InlineData(274, "CH_LIGHTNING_CHUNDUNG_A", true, "")]
    [InlineData(275, "CH_FIRE_GIGONGSUL_A", true, "")]
    [InlineData(276, "CH_WATER_CANCEL_A", false, "impotent")]
    [InlineData(514, "EU_WIZARD_COLDA_POINT_B", true, "")]
    [InlineData(514, "EU_WIZARD_COLDA_AREA_A", true, "")]
    [InlineData(514, "EU_WIZARD_COLDA_MANADRY_A", false, "panic")]
    [InlineData(514, "EU_WIZARD_FIREA_POINT_A", true, "")]
    [InlineData(514, "EU_WIZARD_FIREA_POINT_B", true, "")]
    [InlineData(514, "EU_WIZARD_FIREA_TRAP_A", true, "")]
    [InlineData(514, "EU_WIZARD_FIREA_SPRAY_A", true, "")]
    [InlineData(514, "EU_WIZARD_FIREA_DETECT_A", false, "")]
    [InlineData(514, "EU_WIZARD_PSYCHICA_LIGHT_A", true, "")]
    [InlineData(514, "EU_WIZARD_PSYCHICA_UNTOUCH_A", false, "fear")]
    [InlineData(514, "EU_WIZARD_PSYCHICA_AREA_A", true, "")]
    [InlineData(516, "EU_WARLOCK_DOTA_A", true, "")]
    [InlineData(516, "EU_WARLOCK_RAZEA_A", false, "decay")]
    public void EachDoesItsOwnThing(int mastery, string code, bool hurts, string status)
    {
        using var arena = Know(mastery, code);
        var monster = arena.Monster(15, hp: 1_000_000);
        Assert.True(arena.Combat.TryCastSkill(2, monster, silent: true));
        // Effects come with time, not with the cast itself, so health and status are read only
        // after three seconds.
        arena.Seconds(3);
        Assert.Equal(hurts, monster.CurrentHp < 1_000_000);
        // A row with an empty status claims nothing about statuses.
        if (status.Length > 0) Assert.True(monster.HasDebuff(status));
    }

    /// <summary>However its family strikes.</summary>
    [Theory]
    [InlineData(515, "EU_ROG_TRIPLE_A", ""","hitCount":3""", "42% x3", 125)]
    [InlineData(257, "CH_SWORD_GEOMGI_A", ""","hitCount":3""", "100% x3", 300)]
    [InlineData(257, "CH_SWORD_CHAIN_A", ""","chainNextId":3""", "200% (2 đòn)", 200)]
    [InlineData(259, "CH_BOW_CHAIN_A", ""","hitCount":3""", "300% (3 mũi tên)", 300)]
    [InlineData(514, "EU_WIZARD_FIREA_SPRAY_A", ""","hitCount":5""", "100% x5", 500)]
    [InlineData(514, "EU_WIZARD_PSYCHICA_AREA_A", "", "100% x5", 500)]
    [InlineData(514, "EU_WIZARD_COLDA_POINT_B", "", "100% x3", 300)]
    [InlineData(273, "CH_COLD_GIGONGSUL_A", ""","effectEvents":[{{Drop}},{{Drop}}]""", "100% x2", 200)]
    public void ASkillHurtsAsMuchAsItsTextSays(int mastery, string code, string more, string text, int percent)
    {
        // The rows hold {{Drop}} as plain text to stay short; it is replaced below before the JSON
        // is read.
        const string Drop = """{"phase":"SHOT","actType":"AT_TARGET","efpPath":"none.efp","dmgEvent":true}""";
        // Equal limits take the spread out of the damage, and their size keeps rounding far below
        // the half percent allowed.
        const string Strong = ""","minBonusDmg":10000,"maxBonusDmg":10000""";
        // Skill 3 is the yardstick: a plain blow of the same strength, without a family of its
        // own.
        using var arena = new Arena(Row(2, mastery, code, more.Replace("{{Drop}}", Drop, StringComparison.Ordinal) + Strong),
            Row(3, 1, "PLAIN", Strong));
        Rng.Source = () => 0.5;   // no blow is critical
        int plain = Harm(3), all = Harm(2);
        Assert.Equal(text, SkillNumbers.Factor(QelWorldDatabase.Instance.GetSkill(2)!));
        // The text rounds each blow, the harm does not: 125 percent over three blows is 41.67
        // each, shown as "42% x3", yet the sum must be 125 and not 126.
        Assert.Equal(percent, 100f * all / plain, 0.5f);

        int Harm(int skill)
        {
            var monster = arena.Monster(15, hp: 1_000_000);
            Assert.True(arena.Combat.TryCastSkill(skill, monster, silent: true));
            // Long enough for a whole series; the spray alone takes about four seconds.
            arena.Seconds(6);
            // Otherwise the monster of the first cast would still stand there for the second, and
            // skills that strike several could hit it too.
            arena.World.ActiveMobs.Remove(monster);
            return 1_000_000 - monster.CurrentHp;
        }
    }

    /// <summary>Seven times in 4.08 seconds at most; death ends it.</summary>
    [Theory]
    [InlineData(double.MaxValue, 7)]
    [InlineData(1.5, 3)]
    public void FireSprays(double diesAt, int expected)
    {
        // Nine hits are asked for, more than the seven that may come.
        using var arena = Know(514, "EU_WIZARD_FIREA_SPRAY_A", ""","hitCount":9""");
        var monster = arena.Monster(15, hp: 1_000_000);
        arena.Combat.TryCastSkill(2, monster, silent: true);
        int burns = 0, hp = monster.CurrentHp;
        double begun = 0;
        // Small steps tell the burns apart: two within one step would count as one.
        for (double t = 0; t < 6; t += 0.02)
        {
            arena.Seconds(0.02);
            // Time runs from the first burn. Seven burns in 4.08 seconds are 0.68 apart, so with
            // death after 1.5 those at 0, 0.68 and 1.36 still fall and the one at 2.04 does not.
            // With MaxValue he never dies.
            if (begun > 0 && t - begun > diesAt) arena.Hero.hp = 0;
            if (monster.CurrentHp >= hp) continue;   // it recovers when its enemy is dead
            if (begun == 0) begun = t;
            (burns, hp) = (burns + 1, monster.CurrentHp);
            // Slightly more than 4.08, to leave room for the steps.
            Assert.InRange(t - begun, 0, 4.3);
        }
        Assert.Equal(expected, burns);
    }

    [Fact]
    public void AProjectileCarriesItsBlowOnce()
    {
        // The space before the closing quotes keeps the JSON's own quote apart from the delimiter.
        using var arena = Know(1, "PLAIN", ""","projEfp":"none.efp" """);
        var monster = arena.Monster(60);
        int hits = 0;
        arena.Combat.SpawnShotStepVfxAndAudio(arena.World, null, arena.Hero, QelWorldDatabase.Instance.GetSkill(2)!,
            new() { dmgEvent = true }, monster,
            default, Color.White, playImpactSound: true, () => hits++, out bool isFlying, hasContinuousMirage: false);
        // Right after the launch the shot is on its way and the callback has not run; two seconds
        // later it must have run exactly once.
        Assert.Equal((true, 0), (isFlying, hits));
        arena.Seconds(2);
        Assert.Equal(1, hits);
    }
}
