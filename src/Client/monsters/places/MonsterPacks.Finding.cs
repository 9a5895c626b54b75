namespace Client;

// Where monsters live, also those that nobody has come near to yet.
sealed partial class MonsterPacks
{
    const float AlreadyThere = 48;

    /// <summary>The middle of the nearest pack outside the safe zone; one that still has somebody alive comes first.</summary>
    /// <param name="anchor">The packs within the radius of it count; which is nearest, the player's own place tells.</param>
    public bool TryFindNearestFieldPackPos(Vector3 anchor, float maxRadius, out Vector3 packPos)
    {
        packPos = default;
        if (world.CurrentCity == null) return false;
        var from = world.PlayerCtrl ? world.PlayerCtrl.Node.Position : anchor;
        QelMobStreamPack? alive = null, any = null;
        float aliveAway = maxRadius, anyAway = maxRadius;
        foreach (var pack in _mobStreamPacks)
        {
            float away = pack.DistanceTo(from);
            if (away >= anyAway && away >= aliveAway || pack.DistanceTo(anchor) > maxRadius) continue;
            if (QelWorldDatabase.IsInsideSafeZone(world.CurrentCity, pack.centerPos)) continue;
            if (away < aliveAway && pack.HasSomebodyAlive) (alive, aliveAway) = (pack, away);
            if (away < anyAway && away > AlreadyThere) (any, anyAway) = (pack, away);
        }
        if ((alive ?? any) is not { } found) return false;
        packPos = found.centerPos;
        return true;
    }

    /// <summary>The lowest level among all that live around this town; 0 where nobody does.</summary>
    public int LowestLevel => _mobStreamPacks.Count > 0 ? _mobStreamPacks.Min(pack => pack.mobDef.level) : 0;

    /// <summary>Adds places of monsters that are not shown in the world until the list holds <paramref name="maxCount"/>.</summary>
    public void FillUnawakenedMobRadarPositions(Vector3 focusPos, float maxDist, List<Vector3> outPositions, int maxCount)
    {
        for (int k = 0; k < _mobStreamPacks.Count && outPositions.Count < maxCount; k++)
        {
            var pack = _mobStreamPacks[k];
            if (pack.active || pack.IsUnique || pack.DistanceTo(focusPos) > maxDist) continue;
            float radius = pack.spawn.radius > 10 ? Math.Clamp(0.55f * pack.spawn.radius, 18, 95) : 38;
            outPositions.Add(pack.centerPos);
            for (int n = 1; n < Math.Min(pack.spawn.count, LargestPack) && outPositions.Count < maxCount; n++)
            {
                outPositions.Add(pack.centerPos + FlatWay.At(k * 0.71f + n * GoldenAngle) * (radius * (0.45f + 0.14f * n)));
            }
        }
    }
}
