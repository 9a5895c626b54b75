namespace Client;

// Where monsters live.
public sealed partial class QelWorldManager
{
    const float AlreadyThere = 48;

    /// <summary>The middle of the nearest pack outside the safe zone; one that still has somebody alive comes first.</summary>
    /// <param name="anchor">The packs within the radius of it count; which is nearest, the player's own place tells.</param>
    public bool TryFindNearestFieldPackPos(Vector3 anchor, float maxRadius, out Vector3 packPos)
    {
        packPos = default;
        if (CurrentCity == null) return false;
        var from = PlayerCtrl ? PlayerCtrl.Node.Position : anchor;
        QelMobStreamPack? alive = null, any = null;
        float aliveAway = maxRadius, anyAway = maxRadius;
        foreach (var pack in _mobStreamPacks)
        {
            float away = pack.DistanceTo(from);
            if (away >= anyAway && away >= aliveAway || pack.DistanceTo(anchor) > maxRadius) continue;
            if (QelWorldDatabase.IsInsideSafeZone(CurrentCity, pack.centerPos)) continue;
            if (away < aliveAway && HasSomebodyAlive(pack)) (alive, aliveAway) = (pack, away);
            if (away < anyAway && away > AlreadyThere) (any, anyAway) = (pack, away);
        }
        if ((alive ?? any) is not { } found) return false;
        packPos = found.centerPos;
        return true;
    }

    /// <summary>The lowest level among all that live around this town; 0 where nobody does.</summary>
    public int LowestLevel => _mobStreamPacks.Count > 0 ? _mobStreamPacks.Min(pack => pack.mobDef.level) : 0;

    static bool HasSomebodyAlive(QelMobStreamPack pack)
    {
        if (!pack.instantiated) return true;
        foreach (var monster in pack.instances) if (monster && !monster.IsDead) return true;
        return false;
    }
}
