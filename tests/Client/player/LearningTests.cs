/*
 * Checks the rules for raising masteries and learning skills, through QelCombatSystem and the
 * combat object of a PlayerBench world. The theory asks only whether a mastery may rise and
 * compares the refusal text word for word. The fact builds a small skill catalog and goes through
 * it in one fixed order, so each step relies on what the steps before it learned.
 */
namespace Client.Tests;

public class LearningTests
{
    /// <summary>
    /// Mastery ids follow from the position, starting at 1: Learned(0, 80, 70, 70, 60) has
    /// masteries 1, 2 and 3 at 70, 70 and 60.
    /// </summary>
    static QelSavedCharacter Learned(int race, int level, params int[] masteries) => new()
    {
        race = race, level = level, sp = 20,
        masteries = [.. masteries.Select((reached, i) => new QelLearnedMastery { masteryId = i + 1, level = reached })],
    };

    public static TheoryData<QelSavedCharacter, int, string> Masteries => new()
    {
        { Learned(0, 20, 19), 1, "" },
        { Learned(0, 20, 20), 1, "Không thể nâng tuyệt kỹ do cấp độ của bạn còn thấp (Cấp hiện tại: 20)." },
        { Learned(1, 80, 80, 80), 3, "Không thể học do giới hạn tuyệt kỹ (160)." },
        { Learned(0, 80, 70, 70, 60), 1, "Không thể học tuyệt kỹ do thiếu điểm kỹ năng (Cần 142 SP)." },
    };

    [Theory, MemberData(nameof(Masteries))]
    public void MasteriesRiseWithinTheirCaps(QelSavedCharacter character, int mastery, string reason)
    {
        using var player = new PlayerBench();
        // Below level 80 the points are raised to 100, so only the level 80 rows keep their 20 and
        // can fail for lack of SP.
        character.sp = Math.Max(character.sp, character.level < 80 ? 100 : 0);
        Assert.Equal(reason.Length == 0, QelCombatSystem.GetMasteryUpgradeState(character, mastery, out _, out _, out _, out string told));
        Assert.Equal(reason, told);
    }

    [Fact]
    public void ANewLevelTakesThePlaceOfTheOldOne()
    {
        using var player = new PlayerBench(skills: """
            {"id":1,"groupId":7,"skillLevel":1,"masteryId":1,"reqMasteryLevel":1,"spCost":5,"chainNextId":2,"uiRow":0,"name":"Cut"},
            {"id":2,"groupId":7,"skillLevel":1,"chainNextId":3},{"id":3,"groupId":7,"skillLevel":1,"spCost":9},
            {"id":4,"groupId":7,"skillLevel":2,"masteryId":1,"reqMasteryLevel":2,"spCost":5,"reqSkillId":9,"reqSkillLevel":1},
            {"id":9,"groupId":8,"skillLevel":1},
            {"id":5,"groupId":9,"skillLevel":1,"masteryId":1,"reqGroupId2":7,"reqGroupLevel2":2}
            """, hero: Learned(0, 5, 1));
        var (hero, combat) = (player.Hero, player.World.Combat);
        hero.quickSlots.Add(new() { slot = 20, kind = "skill", refId = 9 });
        hero.autoAttackSkillIds = [0, 9];

        Assert.False(QelCombatSystem.AreSkillGroupPrereqsMet(hero, QelWorldDatabase.Instance.GetSkill(5), out string missing));
        Assert.Equal("Cần học Cut Cấp 2 trước!", missing);
        Assert.True(combat.TryLearnSkill(1));
        // Skill 2 comes along through chainNextId because it costs nothing; the chain stops before
        // 3, which costs 9.
        Assert.Equal([1, 2], hero.learnedSkillIds);
        Assert.False(combat.TryLearnSkill(1));
        Assert.False(combat.TryLearnSkill(4));
        Assert.True(combat.TryUpgradeMastery(1));
        Assert.True(combat.TryLearnSkill(4));   // what comes before it is hidden and free
        // Both references to 9, the skill that 4 requires, now name 4.
        Assert.Equal((4, 4, 2), (hero.quickSlots[^1].refId, hero.autoAttackSkillIds[1], hero.masteries[0].level));
        Assert.True(combat.TryLearnSkill(5));
    }
}
