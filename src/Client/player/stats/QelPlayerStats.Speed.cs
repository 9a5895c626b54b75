/*
 * Picks a base speed by mount, walk mode and berserk, in that order, and derives the effective
 * speed from it with the bonus percentage.
 */
namespace Client;

// How fast the player is, in units of the world a second.
public sealed partial class QelPlayerStats
{
    public const float BaseWalkSpeed = 10.88f, BaseRunSpeed = 34, BaseBerserkSpeed = 68, UnitsPerMetre = 6.8f;
    const float MountWalkSpeed = 30.6f;

    public float CurrentBaseMoveSpeed
    {
        get
        {
            if (CharData is { activeMountItemId: > 0 } rider)
            {
                if (IsWalkMode) return MountWalkSpeed;
                if (QelWorldDatabase.Instance.GetItem(rider.activeMountItemId) is { } mount && !QelCompanionController.IsTransportPetItem(mount))
                {
                    var able = QelCompanionController.ComputeAuthenticStats(mount, rider.level, 1000, 28, null);
                    // The mount's speed comes in metres a second; held to 6 to 16, it gives 40.8
                    // to 108.8 units.
                    return UnitsPerMetre * Math.Clamp(able.runSpeedMs, 6, 16);
                }
            }
            // Also reached by a rider whose mount item is not found or is a transport pet.
            return IsWalkMode ? BaseWalkSpeed : IsBerserkActive ? BaseBerserkSpeed : BaseRunSpeed;
        }
    }

    /// <summary>
    /// A penalty stops at -50: with -80, a run of 34 still leaves 17.
    /// </summary>
    public float EffectiveMoveSpeed => CurrentBaseMoveSpeed * (1 + MathF.Max(MoveSpeedBonusPct, -50) / 100);
    public float EffectiveMoveSpeedMetersPerSec => EffectiveMoveSpeed / UnitsPerMetre;
}
