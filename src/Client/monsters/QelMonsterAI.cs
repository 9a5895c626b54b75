namespace Client;

/// <summary>
/// A monster, or one of the people of the trade jobs, who are made like monsters: what it is, what it wants and what it does. The world manager
/// makes it, says whose it is and calls <see cref="Init"/>; from then on it lives by itself, dies and comes back.
/// </summary>
public sealed partial class QelMonsterAI : Component
{
    const int LeastRadius = 20;

    static QelWorldManager World => QelWorldManager.Instance;

    /// <summary>Its kind: shared, never changed.</summary>
    public QelMobDef Def { get; private set; } = new();

    /// <summary>The name of the land where it lives, or "".</summary>
    public string SpawnZoneName { get; private set; } = "";

    /// <summary>Removed at death in place of coming back: called by a boss, or sent by a trade job.</summary>
    public bool IsBossSummon { get; set; }

    /// <summary>One of <see cref="JobRole"/>.</summary>
    public int JobNpcRole { get; set; }
    public int JobStarTier { get; set; }

    public bool IsAlliedJobNpc => JobNpcRole == JobRole.Escort;

    /// <summary>It never leaves its place.</summary>
    public bool IsStationary => Def.walkSpeed <= 0.05f && Def.runSpeed <= 0.05f;

    /// <param name="def">Its kind.</param>
    /// <param name="homePos">Where it lives and returns to.</param>
    /// <param name="radius">How far it roams around that.</param>
    /// <param name="plateParent">What its name hangs on; without one it has none.</param>
    /// <param name="grade">The rank of this appearance.</param>
    /// <param name="respawnSec">As the game's data say for its pack (Spawns.cs of the catalogs); 1 or less: as its kind does.</param>
    /// <param name="zoneName">"" = as its kind has it.</param>
    /// <param name="altPositions">Other homes that a unique one moves on to after each death: x, y, z, x, y, z …</param>
    public void Init(QelMobDef def, Vector3 homePos, float radius, UiNode? plateParent, int grade, float respawnSec, string zoneName,
        float[]? altPositions)
    {
        (Def, _moves) = (def, BossMoves.Of(def.code));
        SpawnGrade = _initialSpawnGrade = def.rarity == QelMonsterGrade.UniqueBoss ? QelMonsterGrade.UniqueBoss : grade;
        RespawnSec = respawnSec > 1 ? respawnSec : def.respawnSec > 1 ? def.respawnSec : IsUniqueBoss ? 180 : IsGiant ? 60 : IsChampion ? 25 : 10;
        SpawnZoneName = zoneName.Length > 0 ? zoneName : def.zoneName;
        _homePos = homePos;
        for (int i = 0; i + 2 < altPositions?.Length; i += 3) _moreHomes.Add(new(altPositions[i], altPositions[i + 1], altPositions[i + 2]));
        if (_moreHomes.Count > 0) _moreHomes.Insert(0, homePos);
        _patrolRadius = MathF.Max(radius, LeastRadius);
        _skillReadyAt = new double[def.skills.Length];
        if (!_humanoidAsm) _clips = MonsterClips.Of(Node);
        MeasureModel();
        if (!_humanoidAsm)
            Node.GetOrAdd<QelMobGraphicsEnhancer>().Initialize(def.code, IsUniqueBoss,
                CreatureSurfaces.IsFurredOrFeatheredSpecies(def.code + def.bsr), _mobBreathPhase);
        ApplyGradeStatsAndScale();
        PlayAnim("stand", loop: true);
        PickNewPatrolPoint();
        CreatePlate(plateParent);
        if (IsUniqueBoss && QelWorldManager.GetBossRespawnRemaining(def.id) is > 1 and var wait) StayAway(wait);
    }

    protected override void Tick()
    {
        if (IsDead) LieDead();
        else Live();
    }

    protected override void Destroyed()
    {
        Destroy(_plateRt);
        Destroy(_jobImbueLoopGo);
    }
}
