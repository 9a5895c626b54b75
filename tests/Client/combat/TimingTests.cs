/*
 * Fixes the rhythm of a fight as numbers: the time from swing to swing, the length of a cast, the
 * pause after the release and the gaps between the blows of a series. Skills are written as short
 * JSON and read by Skill, then given to SwingTimes, CastPlan or AttackSteps, which work without a
 * running world. Many rows stand on either side of a limit, so a changed limit shows up at once.
 */
namespace Client.Tests;

/// <summary>When blows land and how long the player is busy: what a fight feels like.</summary>
public class TimingTests
{
    const int Sword = 2, Bow = 6;

    /// <summary>
    /// A sword's second becomes 0.8 when berserk, and being slowed takes that gain away again.
    /// Short cooldowns are held up: 400 ms gives 0.55 with the sword, and the bow needs 1.24 even
    /// for 1000, while 1300 stays as it is.
    /// </summary>
    [Theory]
    [InlineData(1000, Sword, false, false, 1)]
    [InlineData(1000, Sword, true, false, 0.8)]
    [InlineData(1000, Sword, true, true, 1)]
    [InlineData(400, Sword, false, false, 0.55)]
    [InlineData(1000, Bow, false, false, 1.24)]
    [InlineData(1300, Bow, false, false, 1.3)]
    public void SwingsFollowEachOther(int cooldownMs, int weapon, bool isBerserk, bool isSlowed, float seconds) =>
        Assert.Equal(seconds, SwingTimes.Of(new() { cooldownMs = cooldownMs }, weapon, isBerserk, isSlowed).Cycle, 3);

    /// <summary>
    /// Preparing and casting for 4.5 seconds is cut to 3, or 3.6 for the one fire skill. In the
    /// last two rows a single millisecond of durMs, 1500 against 1499, decides between 0.38 and
    /// 0.05.
    /// </summary>
    [Theory]
    [InlineData("""{"shotAid":120}""", 0.05)]
    [InlineData("""{"skillType":"buff","prepMs":500,"castMs":500}""", 0.675)]
    [InlineData("""{"prepMs":2000,"castMs":2500}""", 3)]
    [InlineData("""{"prepMs":2000,"castMs":2500,"masteryId":275,"baseCode":"SKILL_CH_FIRE_GONGUP_A"}""", 3.6)]
    [InlineData("""{"shotAid":3,"chainNextId":9,"durMs":800}""", 0.376)]
    [InlineData("""{"shotAid":120,"chainNextId":9,"durMs":800}""", 0.05)]
    [InlineData("""{"shotAid":3,"shotSteps":[{}],"durMs":1500,"aoeShape":"self_circle"}""", 0.38)]
    [InlineData("""{"shotAid":3,"shotSteps":[{}],"durMs":1499,"aoeShape":"self_circle"}""", 0.05)]
    public void CastsTakeTheirTime(string skill, float seconds) =>
        Assert.Equal(seconds, new CastPlan(Skill(skill), isBerserk: false).CastSeconds(), 3);

    /// <summary>
    /// Losing the target shortens the same pause from 0.48 to 0.16, and a teleport has none.
    /// </summary>
    [Theory]
    [InlineData("""{}""", 0.3, false, 0)]
    [InlineData("""{}""", 1, false, 0.42)]
    [InlineData("""{"shotAid":3,"castMs":100}""", 0, false, 0.22)]
    [InlineData("""{"durMs":2000}""", 0.45, false, 0.48)]
    [InlineData("""{"durMs":2000}""", 0.45, true, 0.16)]
    [InlineData("""{"durMs":2000,"subKind":"teleport"}""", 0.45, false, 0)]
    public void ThePlayerIsFreeAgainSoonAfterTheRelease(string skill, float clip, bool lostTarget, float seconds) =>
        Assert.Equal(seconds, new CastPlan(Skill(skill), isBerserk: false).Recovery(clip, lostTarget), 3);

    /// <summary>Seconds before each blow, and the strength of each.</summary>
    [Theory]
    [InlineData(1, new double[0], """{"hitCount":1}""")]
    [InlineData(0.25, new[] { 0.16, 0.16, 0.16, 0.16 }, """{"hitCount":5}""")]
    [InlineData(1, new[] { 0.16, 0.24 }, """{"durMs":100}""", """{"durMs":80}""", """{"durMs":900}""")]
    [InlineData(1, new[] { 0.28, 0.28, 0.28, 0.3, 0.3 }, """{"masteryId":259,"baseCode":"SKILL_CH_BOW_CHAIN_B","hitCount":3}""",
        """{"durMs":1200,"hitCount":4}""")]
    [InlineData(1, new[] { 0.42, 0.42 }, """{"masteryId":257,"baseCode":"SKILL_CH_SWORD_GEOMGI_B","hitCount":3,"durMs":1000}""")]
    public void BlowsOfASkillFollowEachOther(double scale, double[] delays, params string[] chain)
    {
        List<QelSkillDef> skills = [.. chain.Select(Skill)];
        // The first skill leads and is also the first of the list, so a lone skill is a chain of
        // one.
        var steps = new AttackSteps(skills[0], skills);
        Assert.Equal(delays.Length + 1, steps.Count);
        // Delays lie between blows, so there is one fewer than blows and the index starts at 1.
        // The lists are compared exactly, hence the rounding.
        Assert.Equal(delays, Enumerable.Range(1, delays.Length).Select(i => Math.Round(steps.Delay(i, isContinuous: false, 0), 3)));
        // Each blow has this share: five at 0.25 make 1.25 of a single one.
        Assert.Equal(scale, steps.Scale, 3);
    }

    static QelSkillDef Skill(string json) => FieldJson.Read<QelSkillDef>(json)!;
}
