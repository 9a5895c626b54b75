/*
 * Guards the journeys to hunting grounds and bosses with a second key press. Both entries go
 * through Leave, which asks ReasonToStay and, if there is a reason, shows it and remembers the
 * press instead of travelling. A second press within SecondPressSeconds for the same level goes
 * without asking again.
 */
namespace Client;

// The keys that lead to the next hunting ground and to bosses. Where that would cost treasure, life or a fight, they must be pressed twice.
public sealed partial class QelPlayerController
{
    const float LootAtHand = 140;
    const double SecondPressSeconds = 4, BittenSeconds = 5;

    (double Until, int ForLevel) _secondPress;

    internal void LeaveForHuntingGround(QelWorldManager world) => Leave(world, world.LowestLevel,
        $"Quái yếu nhất ở đây đã là Cấp {world.LowestLevel}, quá mạnh với bạn! Nhấn lần nữa để vẫn đi.", () => world.TeleportToHuntingGround());

    internal void LeaveForBoss(QelWorldManager world, int level) => Leave(world, level,
        $"Boss Cấp {level} quá mạnh với bạn! Nhấn lần nữa để vẫn đi.", () => world.TeleportToUniqueBoss(level, showToast: true));

    /// <param name="level">Of those who wait there.</param>
    void Leave(QelWorldManager world, int level, string tooStrong, Action go)
    {
        // The level ties the second press to the first: a press for level 40 followed by one for
        // level 60 counts as a new first press, and its own warning is shown.
        bool isSecondPress = Clock.Now < _secondPress.Until && _secondPress.ForLevel == level;
        if (!isSecondPress && ReasonToStay(world, level, tooStrong) is { } reason)
        {
            _secondPress = (Clock.Now + SecondPressSeconds, level);
            Toast(reason);
            return;
        }
        _secondPress = default;
        go();
    }

    /// <summary>
    /// Null means go at once, as for the dead. Only the first reason found is told: loot, then
    /// fresh wounds, then foes that are too strong.
    /// </summary>
    string? ReasonToStay(QelWorldManager world, int level, string tooStrong)
    {
        if (IsDead) return null;
        // Trade cargo that he couldn't load anyway is no reason to stay.
        bool canCarry = QelJobTradeSystem.CanLoadMore(CharData);
        if (world.ActiveLootDrops.Nearest(Node.Position, LootAtHand, drop => !drop.IsPickedUp && (canCarry || !drop.IsTradeCargoPack)))
            return "Chiến lợi phẩm vẫn còn nằm đây! Nhấn lần nữa để bỏ lại và rời đi.";
        if (world.SecondsSinceLastWound < BittenSeconds) return "Bạn đang bị tấn công! Nhấn lần nữa để rời khỏi trận đánh.";
        return CharData is { } hero && level > StrongestFairFoe(hero.level) ? tooStrong : null;
    }
}
