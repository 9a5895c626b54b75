/*
 * Checks the arithmetic behind combat effects: how long an effect lives, how long a shot flies and
 * how high it bends, where a falling sword starts and ends, and how a trail of ice is laid out.
 * Each test builds small definitions in memory, hands them to a static function and compares the
 * numbers, so no world or frame loop takes part. Fields a test leaves out keep their defaults, and
 * a row holds for those defaults only. Expected values are mostly rounded, which is why many
 * comparisons carry a tolerance.
 */
namespace Client.Tests;

public sealed class ShotTests
{
    /// <summary>How long a phase's effect lives: the effect, its phase and act, what it asks for, and the seconds for a phase of one.</summary>
    [Theory]
    [InlineData("a", "WAIT", "AT_ONE_FOLLOW", 0, 2.65f)]
    [InlineData("a", "ready", "at_one_follow", 0, 1.55f)]
    [InlineData("a", "READY", "AT_TARGET", 0, 1)]
    [InlineData("skill_cast_foot_fire_a", "SHOT", "", 300, 0.45f)]
    [InlineData("skill_cast_foot_fire_a", "SHOT", "", 600, 0.6f)]
    [InlineData("skill_cast_foot_fire_a", "SHOT", "", 100, 1)]
    [InlineData("skill/china/water_harmony_effect_b", "SHOT", "", 3000, 0)]
    [InlineData("skill/china/water_harmony_effect_b", "ACT_L", "", 3000, 3)]
    public void EffectsOfAPhaseLastAsLongAsTheyShould(string efp, string phase, string act, int asked, float life) =>
        Assert.Equal(life, PhaseEffects.Life(new() { efpPath = efp, phase = phase, actType = act, optLifeMs = asked }, 1), 0.001f);

    /// <summary>The shot, its distance, its seconds and its arc.</summary>
    [Theory]
    [InlineData("", "", 0, true, 100, 0.357f, 3.2f)]   // an arrow
    [InlineData("AT_TARGET", "", 60, false, 60, 0.286f, 0)]   // out of the sky
    [InlineData("AT_TARGET", "", 60, false, 600, 0.48f, 0)]
    [InlineData("", "MOV_STRAIGHT", 0, false, 200, 0.45f, 0)]
    [InlineData("", "", 0, false, 10, 0.14f, -1)]
    public void ShotsTakeTheirTime(string act, string way, float height, bool isArrow, float distance, float seconds, float arc)
    {
        // The first argument stays at its defaults, so only the step and the distance decide the
        // result. Ten times the distance from the sky, 60 to 600, raises the time only from 0.286
        // to 0.48 seconds.
        var flight = ShotFlight.Of(new(), new() { actType = act, movType = way, offY = height, isArrow = isArrow }, distance);
        Assert.Equal(seconds, flight.Seconds, 0.001f);
        // The arc has a sign: the short shot of 10 expects -1, the arrow 3.2.
        Assert.Equal(arc, flight.Arc, 0.001f);
    }

    [Fact]
    public void SwordsWithoutATargetOfTheirOwnFallBesideTheMiddle()
    {
        var (start, end, flight) = QelCombatSystem.SwordFlight.Of(3, 4, false, default, new(0, 0, 100), Vector3.UnitX);
        Assert.True(Vector3.Distance(new(5.4f, 2.7f, 0), start) < 0.01f && Vector3.Distance(new(4.8f, 8.5f, 100), end) < 0.01f);
        Assert.Equal(17.25f, flight.SideArc);
        // 100.2 is the length of the way from start to end, the root of 0.6² + 5.8² + 100². At 235
        // a second, after a fixed 0.096, that makes about 0.522 seconds.
        Assert.Equal(0.096f + 100.2f / 235, flight.Seconds, 0.001f);
    }

    [Fact]
    public void IceRunsAsItsSkillSays()
    {
        // No events are given here, so the six angles, the 3 seconds and the effect must follow
        // from the shape and the base code.
        var around = IceTrail.Of(new() { aoeShape = "self_circle", baseCode = "SKILL_CH_COLD_BINGPAN_C" });
        Assert.Equal((6, 3f, "skill/china/cold_bingpan_ice_b.efp"), (around.Angles.Length, around.LingerSec, around.Efp));
        QelSkillEffectEvent Ray(float angle, int life) =>
            new() { phase = "SHOT", actType = "AT_MOV_1TAR", efpPath = "ice", optAngleDeg = angle, optLifeMs = life, optRadius = 100, optStep = 5 };
        // The lives differ by one millisecond: 0.5 seconds shows that the ray of 500 counts, as
        // 499 would give 0.499. The length is the radius of the rays.
        var fork = IceTrail.Of(new() { effectEvents = [Ray(-20, 500), Ray(20, 499)] });
        Assert.Equal([-20, 20], fork.Angles);
        Assert.Equal((0.5f, 100f), (fork.LingerSec, fork.Length));
        // Dividing 100 by 5 would give 20 rings, but 12 are expected; 30 by 4 is 7.5 and gives 8;
        // a trail shorter than its step still gets one.
        Assert.Equal((12, 8, 1), (QelGroundIceTrailSpawner.RingCount(100, 5), QelGroundIceTrailSpawner.RingCount(30, 4),
            QelGroundIceTrailSpawner.RingCount(3, 10)));
        // Tuples are compared exactly, so these floats must come out to the last bit.
        Assert.Equal((0.04f, 0.48f), (IceTrail.Delay(0, 100), IceTrail.Delay(500, 10)));
    }
}
