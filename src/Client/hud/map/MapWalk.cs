namespace Client;

/// <summary>The walk that a click on a map begins.</summary>
static class MapWalk
{
    const float KnownGround = 1850;   // farther away the ground is not loaded yet

    /// <param name="player">Who walks.</param>
    /// <param name="goal">The place that was clicked, at any height.</param>
    /// <param name="cells">So far from a blocked place a free one is sought.</param>
    /// <param name="reach">So far from there safe ground is sought.</param>
    /// <returns>Where it will end.</returns>
    public static Vector3 Begin(QelPlayerController player, Vector3 goal, int cells, float reach)
    {
        var world = QelWorldManager.Instance;
        var from = player.Node.Position;
        if (world.ActiveNavGrid is { } grid && grid.GetCellFlag(goal.X, goal.Z) == 0
            && grid.TryFindNearestWalkableWorldPos(goal, out var walkable, cells)) goal = walkable;
        goal.Y = from.Y;
        if (FlatWay.Distance(from, goal) <= KnownGround)
        {
            goal.Y = QelWorldManager.SampleTerrainY(goal, from.Y, terrainOnly: true);
            goal = world.FindSafeFlatGroundNear(goal, reach, allowSafeZone: true, preferNearRefY: false);
        }
        player.SetMoveDestination(goal);
        return goal;
    }
}
