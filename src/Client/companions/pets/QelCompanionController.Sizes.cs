/*
 * Turns an attack pet's item code and level into model scale, nameplate height, speeds and a
 * growth tier. The three public methods only look values up, and each asks StaysSmall first.
 * Wolves take their row from the tables through StepOf, while bears and foxes change once, at
 * CompanionLooks.Adult. Codes of no listed kind grow by the Sizes table but keep the default
 * speeds.
 */
namespace Client;

// How attack pets grow: bigger by steps, then, of age, in another body that grows on.
public sealed partial class QelCompanionController
{
    static readonly int[] Steps = [10, 20, 30, 40, 60, 80, 100, 120];   // the levels at which a new one begins
    /// <summary>
    /// Nine entries for eight Steps, since StepOf gives 0 to 8; WolfSpeeds needs nine as well. A
    /// new step needs a new entry in both, or the highest level reads past the end. The scale falls
    /// from 1.35 back to 1 at level 40.
    /// </summary>
    static readonly float[] Sizes = [1, 1.1f, 1.2f, 1.35f, 1, 1.1f, 1.2f, 1.26f, 1.4f];
    static readonly (float Walk, float Run)[] WolfSpeeds =
        [(5, 7.5f), (5.5f, 8.3f), (6, 9), (6.7f, 10.1f), (8, 12), (8.8f, 13.2f), (9.6f, 14.4f), (10, 15), (11.2f, 16.8f)];

    static bool StaysSmall(string code) => code.Has("WOLF_WHITE_SMALL");
    static bool IsWolf(string code) => code.Has("WOLF") || code.Has("FLUTE");

    /// <summary>
    /// Counts the thresholds reached: level 35 has passed 10, 20 and 30, which gives 3 and the
    /// scale 1.35. Steps must stay in rising order, because the loop ends at the first one not
    /// reached.
    /// </summary>
    static int StepOf(int level)
    {
        int step = 0;
        while (step < Steps.Length && level >= Steps[step]) step++;
        return step;
    }

    /// <param name="plateYOffset">How high its plate hangs.</param>
    /// <returns>The size of the model.</returns>
    public static float ComputeAttackPetGrowthScale(string code, int level, out float plateYOffset)
    {
        bool isGrown = level >= CompanionLooks.Adult;
        // The order matters: the small white wolf's code also contains WOLF, so it must be caught
        // before IsWolf.
        var (scale, height) = StaysSmall(code) ? (1, 15.8f)
            : IsWolf(code) ? (Sizes[StepOf(level)], isGrown ? 18.8f : 15.2f)
            : code.Has("BEAR") ? (isGrown ? 0.9f : 0.6f, 24)
            : code.Has("FOX") ? (isGrown ? 1.3f : 1, 14.5f)
            : code.Has("RAVEN") ? (1.3f, 17.5f)
            : code.Has("KANGAROO") || code.Has("PENGUIN") || code.Has("JINN") ? (1, isGrown ? 18 : 15.5f)
            : (Sizes[StepOf(level)], isGrown ? 18.2f : 15.2f);
        // The height is given for scale 1: a grown fox has 14.5 * 1.3 = 18.85.
        plateYOffset = height * scale;
        return scale;
    }

    /// <summary>Metres a second.</summary>
    public static void ComputeAttackPetTz4Speeds(string code, int level, out float walkMs, out float runMs)
    {
        bool isGrown = level >= CompanionLooks.Adult;
        (walkMs, runMs) = StaysSmall(code) ? (5, 7.5f)
            : IsWolf(code) ? WolfSpeeds[StepOf(level)]
            : code.Has("BEAR") ? isGrown ? (4.5f, 6.8f) : (3, 4.5f)
            : code.Has("FOX") && isGrown ? (6.5f, 9.8f)
            : (5, 7.5f);
    }

    /// <summary>Each higher one is worth a message.</summary>
    public static int GetAttackPetGrowthTier(string code, int level)
    {
        if (StaysSmall(code)) return 0;
        bool hasTwoForms = code.Has("BEAR") || code.Has("FOX") || code.Has("KANGAROO") || code.Has("PENGUIN") || code.Has("RAVEN")
            || code.Has("JINN");
        // Two-form kinds only know 0 and 1; the others use the step, so level 45 gives 4.
        return hasTwoForms ? level >= CompanionLooks.Adult ? 1 : 0 : StepOf(level);
    }
}
