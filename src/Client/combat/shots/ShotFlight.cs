namespace Client;

/// <summary>How one shot of a skill flies.</summary>
/// <param name="Seconds">From the hand to the target.</param>
/// <param name="Arc">How high it rises on its way; −1 leaves it to the projectile.</param>
readonly record struct ShotFlight(float Seconds, float Arc)
{
    /// <summary>Falls out of the sky over its target.</summary>
    public static bool IsSkyDrop(QelSkillShotFx shot) => shot.actType.Is("AT_TARGET") && shot.offY >= 40;

    public static bool IsFlyingAct(QelSkillShotFx shot) => shot.actType.Is("AT_MOV_1TAR") || shot.actType.Is("AT_MOV_SPLASH") || IsSkyDrop(shot);

    public static bool IsSwordWave(QelSkillDef sk) => sk.Is(Act.SwordWaves);
    public static bool IsColdWave(QelSkillDef sk) => sk.Is(Act.ColdWave);

    public static ShotFlight Of(QelSkillDef sk, QelSkillShotFx shot, float distance)
    {
        bool isDrop = IsSkyDrop(shot), isWave = IsSwordWave(sk), isStraight = shot.movType.Is("MOV_STRAIGHT"), hasSpeed = shot.movSpeed > 25;
        float time = distance / (hasSpeed ? Math.Clamp(shot.movSpeed, 120, 650) : isDrop ? 210 : isWave ? 300 : 280);
        var (least, most) = isDrop ? (0.28f, 0.48f)
            : IsColdWave(sk) || (isStraight && hasSpeed) ? (0.06f, 1.25f)
            : isWave ? (0.14f, 0.52f)
            : (shot.isArrow ? 0.08f : 0.14f, 0.45f);
        float arc = isDrop || isWave || isStraight ? 0 : shot.isArrow ? Math.Clamp(0.032f * distance, 0.8f, 3.8f) : -1;
        return new(Math.Clamp(time, least, most), arc);
    }
}
