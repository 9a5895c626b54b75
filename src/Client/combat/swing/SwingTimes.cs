namespace Client;

/// <summary>When things happen in one normal attack, in seconds from its start.</summary>
static class SwingTimes
{
    const float Unarmed = 1200, SlowestBow = 1240;

    /// <summary>How long until the next attack, and the release of a shot that is made ready first.</summary>
    public static (float Cycle, float Prep) Of(QelSkillDef? attack, int weaponType, bool isBerserk, bool isSlowed)
    {
        float given = attack switch
        {
            { cooldownMs: > 0 } => attack.cooldownMs,
            { durMs: > 0 } => attack.durMs,
            _ => Unarmed,
        };
        float cycle = attack != null && weaponType == Arms.Bow && given < 1200 ? SlowestBow : given;
        float prep = attack switch
        {
            { castMs: > 0 } => attack.castMs,
            { durMs: > 0 } => attack.durMs,
            _ => cycle,
        };
        float pace = (isBerserk ? 0.8f : 1) * (isSlowed ? 1.25f : 1) / 1000;
        cycle = Math.Clamp(cycle * pace, 0.55f, 2.35f);
        return (cycle, Within(prep * pace, 0.28f, 0.72f * cycle));
    }

    public static float OneBlow(float clip) => Within(clip * 0.44f, 0.18f, MathF.Max(clip * 0.62f, 0.22f));

    public static (float First, float Second) TwoBlows(float clip)
    {
        float first = Math.Clamp(clip * 0.28f, 0.14f, 0.42f);
        return (first, Math.Clamp(clip * 0.6f, first + 0.16f, MathF.Max(first + 0.18f, clip * 0.78f)));
    }

    /// <param name="isPrepared">The shot has a time of its own until it leaves.</param>
    public static float Shot(bool isPrepared, float prep, float clip, float cycle, int weaponType, bool isMagic) => isPrepared
        ? Within(prep, 0.24f, MathF.Min(clip * 0.78f, cycle * 0.68f))
        : Within(clip * (isMagic ? 0.46f : weaponType == Arms.Bow ? 0.48f : 0.42f), 0.18f, MathF.Min(cycle * 0.62f, 0.86f));

    /// <summary>At least the least, even where the most is below it.</summary>
    static float Within(float value, float least, float most) => value < least ? least : MathF.Min(value, most);
}
