namespace Client;

// The key that leads to the next hunting ground. Where it would cost treasure, life or a fight, it must be pressed twice.
public sealed partial class QelPlayerController
{
    const float LootAtHand = 140;
    const double SecondPressSeconds = 4, BittenSeconds = 5;

    double _leavesUntil;

    void LeaveForHuntingGround(QelWorldManager world)
    {
        if (Clock.Now >= _leavesUntil && ReasonToStay(world) is { } reason)
        {
            _leavesUntil = Clock.Now + SecondPressSeconds;
            Toast(reason);
            return;
        }
        _leavesUntil = 0;
        world.TeleportToHuntingGround();
    }

    string? ReasonToStay(QelWorldManager world)
    {
        if (IsDead) return null;
        bool canCarry = QelJobTradeSystem.CanLoadMore(CharData);
        if (world.ActiveLootDrops.Nearest(Node.Position, LootAtHand, drop => !drop.IsPickedUp && (canCarry || !drop.IsTradeCargoPack)))
            return "Chiến lợi phẩm vẫn còn nằm đây! Nhấn lần nữa để bỏ lại và rời đi.";
        if (world.SecondsSinceLastWound < BittenSeconds) return "Bạn đang bị tấn công! Nhấn lần nữa để rời khỏi trận đánh.";
        return CharData is { } hero && world.LowestLevel > StrongestFairFoe(hero.level)
            ? $"Quái yếu nhất ở đây đã là Cấp {world.LowestLevel}, quá mạnh với bạn! Nhấn lần nữa để vẫn đi." : null;
    }
}
