namespace GameData;

/// <summary>What is seen of a spell before it leaves the hand.</summary>
static class Spells
{
    /// <summary>A circle opens at the caster's feet; then force gathers at the head of the staff, until both go out with the release.</summary>
    /// <param name="circle">fire_a, water_a, earth_a, lighting_a, dark_a, holy_a; mental_a for the mind,
    /// debuff_01a and debuff_02b for curses.</param>
    /// <param name="force">What gathers: fire, ice, lightning, earth, dark or holy.</param>
    public static Skill In(this Skill s, string circle, string force)
    {
        string ground = $"skill/europe/skill_cast_foot_{circle}.efp";
        return s with
        {
            castEfp = ground,
            effectEvents =
            [
                new() { phase = "READY", actType = "AT_LOOP", efpPath = ground, effId = 1, fadeInMs = 120 },
                new() { phase = "WAIT", actType = "AT_LOOP", efpPath = $"skill/own_focus_{force}.efp", effId = 2, startBone = "ai_end" },
                new() { phase = "SHOT", killId = 1, fadeOutMs = 450 },
                .. s.effectEvents
            ]
        };
    }

    /// <summary>
    /// The greatest skill of a mastery: what it shows begins while the caster gathers strength, so that he strikes when that has arrived.
    /// </summary>
    /// <param name="before">The first blow, in milliseconds after the effect's beginning.</param>
    /// <param name="blows">They share the skill's strength.</param>
    /// <param name="apart">Milliseconds from one to the next.</param>
    public static Skill Great(this Skill s, string effect, int before, int action = Mastery.GreatSpell, int blows = 1, int apart = 900,
        string sound = "") => s with
    {
        readyAid = 0, shotAid = action, readyScale = 1.6f, shakeCam = 3, hitCount = blows, durMs = apart,
        castMs = Math.Min(before * 20 / 17, before + 220),   // the effect begins after 15 % of it, at the latest after 220 ms
        shotSteps =
        [
            new() { followEfp = effect, actType = "AT_TARGET" }, .. Enumerable.Repeat(new ShotStep { dmgEvent = true, swingSfx = sound }, blows)
        ]
    };
}
