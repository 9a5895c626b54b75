namespace Client;

/// <summary>The monsters of one place (a spawn). They are made when the player first comes near, and hidden when nobody is.</summary>
public sealed class QelMobStreamPack(QelMobSpawnDef spawn, QelMobDef mobDef, Vector3 centerPos)
{
    public readonly QelMobSpawnDef spawn = spawn;
    public readonly QelMobDef mobDef = mobDef;
    public readonly Vector3 centerPos = centerPos;
    public readonly List<QelMonsterAI> instances = [];
    public bool instantiated, active;

    public bool IsUnique => spawn.grade == QelMonsterGrade.UniqueBoss || mobDef.rarity == QelMonsterGrade.UniqueBoss;

    /// <summary>On the ground plane.</summary>
    public float DistanceTo(Vector3 place) => FlatWay.Distance(place, centerPos);

    /// <summary>Also before the hero has come near.</summary>
    public bool HasSomebodyAlive => !instantiated || instances.Exists(static one => one && !one.IsDead);

    /// <summary>Whether they can be made without holding up the picture; if not, their models are on their way now.</summary>
    public bool PrepareModels()
    {
        bool isReady = QelMobGraphicsEnhancer.Prepare(mobDef.bsr);
        return (mobDef.riderBsr.Length == 0 || QelMobGraphicsEnhancer.Prepare(mobDef.riderBsr)) && isReady;
    }
}
