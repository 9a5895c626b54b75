namespace Client;

// Where monsters are worth a fight, and who lives there together.
public sealed partial class QelWorldManager
{
    const float AlreadyThere = 48;

    /// <summary>A monster may be so many levels below the player and is still worth a fight.</summary>
    internal const int FairLevelsBelow = 2;

    /// <summary>The middle of the nearest pack outside the safe zone; one that still has somebody alive comes first.</summary>
    /// <param name="anchor">The packs within the radius of it count; which is nearest, the player's own place tells.</param>
    /// <param name="weakest">Only packs from this level on count …</param>
    /// <param name="strongest">… up to this one.</param>
    public bool TryFindNearestFieldPackPos(Vector3 anchor, float maxRadius, out Vector3 packPos, int weakest = 0, int strongest = int.MaxValue)
    {
        packPos = default;
        if (CurrentCity == null) return false;
        var from = PlayerCtrl ? PlayerCtrl.Node.Position : anchor;
        QelMobStreamPack? alive = null, any = null;
        float aliveAway = maxRadius, anyAway = maxRadius;
        foreach (var pack in _mobStreamPacks)
        {
            if (pack.mobDef.level < weakest || pack.mobDef.level > strongest || IsLeftAlone(pack)) continue;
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

    bool IsLeftAlone(QelMobStreamPack pack) => pack.instances.Count > 0 && PlayerCtrl && pack.instances.TrueForAll(PlayerCtrl.IsLeftAlone);

    /// <summary>All that live with this monster, itself among them.</summary>
    public IEnumerable<QelMonsterAI> PackOf(QelMonsterAI monster) =>
        _mobStreamPacks.Find(pack => pack.instances.Contains(monster))?.instances ?? [monster];
}
