namespace Client;

// What the bot does when there is nobody to fight: help itself, loot, go back, look for monsters.
public sealed partial class QelPlayerController
{
    const float EnemyNear = 130, PackReached = 48, FarFromField = 600;

    double _returnToldAt, _strongToldAt, _autoPatrolNextAt;

    void FindWork(QelWorldManager world, QelSavedCharacter character)
    {
        _autoAssistPollAt = Clock.Now + 0.45;
        _strongestFoe = StrongestFoe(world, character.level);
        var anchor = _autoHuntAnchorPos ??= Node.Position;
        float away = HorizontalDist(Node.Position, anchor);
        if (world.IsReviveUntouchable && !world.IsInSafeZoneNow && !character.autoHuntBuffOnly && away > PackReached)
        {
            SetAutoPatrolDestination(anchor);   // while nobody can follow
            return;
        }
        if (!world.IsInSafeZoneNow) RageByItself(world, character, null);
        if (TryCastAutoSupportSkill(character, null) || character.autoHuntBuffOnly || LootByItself(world, character) || world.IsInSafeZoneNow) return;
        var area = AreaOf(character);
        float radius = area.Radius;
        if (area.Centre != null && away > 1.08f * radius)
        {
            TellOfReturn(away);
            SetAutoPatrolDestination(anchor);
            return;
        }
        int weakest = WeakestFoe(character.level);
        _weakestFoe = world.TryFindNearestFieldPackPos(area.Centre ?? Node.Position, radius, out _, weakest, _strongestFoe) ? weakest : 0;
        if (TryTargetNearestAndAttack(radius, area.Centre)) return;
        TellOfStrong(world, radius);
        if (character.autoHuntWalkBackCenter && away > MathF.Max(0.72f * radius, 65))
        {
            TellOfReturn(away);
            Patrol(anchor, 2.5);
        }
        else if (FindPack(world, area) is { } pack && HorizontalDist(pack, Node.Position) > PackReached) Patrol(pack, 2.8);
        else if (Clock.Now >= _autoPatrolNextAt)
        {
            _autoPatrolNextAt = Clock.Now + 3;
            if (TryChoosePatrolPoint(world, anchor, radius, out var point)) SetAutoPatrolDestination(point);
        }
    }

    /// <summary>Whom the player has sent far away turns round there: he says why.</summary>
    void TellOfReturn(float away)
    {
        if (away < FarFromField || Clock.Now < _returnToldAt) return;
        _returnToldAt = Clock.Now + 60;
        Toast("Auto Bot: Đang trở về bãi săn, nơi đã bật!");
    }

    /// <summary>Why he runs past them.</summary>
    void TellOfStrong(QelWorldManager world, float radius)
    {
        if (Clock.Now < _strongToldAt) return;
        if (!world.ActiveMobs.Nearest(Node.Position, radius, monster => IsAlive(monster) && monster.Def.level > _strongestFoe)) return;
        _strongToldAt = Clock.Now + 300;
        Toast("Auto Bot: Quái ở đây quá mạnh với bạn, đang tìm con vừa sức!");
    }

    /// <summary>
    /// Where nobody near is to be fought, the hunt moves on, unless the player wants it to stay. It goes to the weak only where there is nobody else:
    /// they come back so fast that it would never leave them.
    /// </summary>
    Vector3? FindPack(QelWorldManager world, BotArea area)
    {
        return From(WeakestFoe(CharData.level)) ?? From(0);

        Vector3? From(int weakest)
        {
            if (world.TryFindNearestFieldPackPos(area.Centre ?? Node.Position, area.Radius, out var near, weakest, _strongestFoe)) return near;
            if (area.Centre != null
                || !world.TryFindNearestFieldPackPos(Node.Position, FarthestMove, out var far, weakest, _strongestFoe)) return null;
            _autoHuntAnchorPos = far;
            return far;
        }
    }

    void Patrol(Vector3 place, double seconds)
    {
        SetAutoPatrolDestination(place);
        _autoPatrolNextAt = Clock.Now + seconds;
    }

    bool TryChoosePatrolPoint(QelWorldManager world, Vector3 anchor, float radius, out Vector3 point)
    {
        float far = Math.Clamp(0.72f * radius, 90, 1450), near = MathF.Min(0.35f * far, 70);
        for (int i = 0; i < 8; i++)
        {
            point = anchor + FlatWay.At(Rng.Range(0, MathF.Tau)) * Rng.Range(near, far);
            if (QelWorldDatabase.IsInsideSafeZone(world.CurrentCity, point) || Grid?.GetCellFlag(point.X, point.Z) == 0) continue;
            point.Y = QelWorldManager.SampleTerrainY(point, Node.Position.Y, terrainOnly: false);
            return true;
        }
        point = default;
        return false;
    }

    bool LootByItself(QelWorldManager world, QelSavedCharacter character)
    {
        if (!character.autoHuntPickup || world.ActiveLootDrops.Count == 0 || !character.autoLootPriority && IsEnemyNear(world)) return false;
        float reach = character.autoLootRange <= 0 ? 150 : Math.Clamp(character.autoLootRange, 80, 350);
        var area = AreaOf(character);
        if (RequestLoot(FindLoot(world, reach, area.Centre, 1.15f * area.Radius))) return true;
        world.TellFullBag(isAnythingLeft: true);
        return false;
    }

    bool IsEnemyNear(QelWorldManager world)
    {
        foreach (var monster in world.ActiveMobs)
            if (IsAlive(monster) && monster.IsEngaged && HorizontalDist(monster.Node.Position, Node.Position) <= EnemyNear) return true;
        return false;
    }
}
