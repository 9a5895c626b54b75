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
}
