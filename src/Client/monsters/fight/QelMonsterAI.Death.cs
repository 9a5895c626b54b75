/*
 * Takes a monster from its last blow to its return. Die sets the times and the state Dead;
 * LieDead, which has to run each frame while it is dead, lets the body sink, hides it in the state
 * Respawning and at NextRespawnTime calls FinishRespawn. StayAway enters this path at the hidden
 * stage, and a boss's summoned helpers leave it by Leave when their body is gone. FinishRespawn
 * must clear whatever the former life left behind, since the same object lives again.
 */
namespace Client;

// It falls at once, lies for a while, and comes back near its home; who was only called here is gone for good.
public sealed partial class QelMonsterAI
{
    const float ShortestWait = 5, HiddenAtLeast = 2, SinkSeconds = 0.9f, FallBackSeconds = 0.6f;
    const float RoomOfHero = 12;   // from his middle

    readonly List<Vector3> _moreHomes = [];
    int _altSpawnIdx;
    /// <summary>
    /// When the body has sunk and is hidden or removed; the sinking fills the last SinkSeconds
    /// before.
    /// </summary>
    double _goneAt;

    /// <summary>Dead, or waiting to come back.</summary>
    public bool IsDead { get; private set; }

    /// <summary>Its body is on the ground and doesn't sink yet.</summary>
    public bool IsLyingDead => AiState == QelMonsterState.Dead && Clock.Now < _goneAt - SinkSeconds;

    /// <summary>Seconds from its death to its return.</summary>
    public float RespawnSec { get; private set; } = 10;

    /// <summary>When it comes back, by the game's clock; 0 while it lives.</summary>
    public double NextRespawnTime { get; private set; }

    public float RemainingRespawnSec => IsDead ? (float)Math.Max(NextRespawnTime - Clock.Now, 0) : 0;

    void Die()
    {
        (IsDead, IsReturning, AiState, _chaseTarget, _strikesAt) = (true, false, QelMonsterState.Dead, null, null);
        // Comes before the clip, so that a body whose movement was frozen can still fall.
        SetAnimFrozen(false);
        _solid.IsEnabled = false;
        PlayAnim("die");
        Destroy(_buffLight);
        // Below 1500 ms the body lies for 3.5 seconds; from there on 2000 ms gives 2.5 and 6000 ms
        // gives 6.
        float wait = MathF.Max(RespawnSec, ShortestWait), lies = Def.decayTimeMs < 1500 ? 3.5f : Math.Clamp(Def.decayTimeMs / 1000f, 2.5f, 8);
        _goneAt = Clock.Now + lies;
        // A wait of 10 with 3.5 lying returns after 10 seconds; a wait of 5 with 8 lying only
        // after 10, as it stays hidden for at least 2.
        NextRespawnTime = _goneAt + MathF.Max(HiddenAtLeast, wait - lies);
        if (IsUniqueBoss) QelWorldManager.RecordBossKilled(Def.id, wait);
        var world = World;
        if (world && !IsAlliedJobNpc) world.OnMonsterKilled(this);   // nobody is rewarded for a lost escort
        if (world && world.PlayerGo) FallClearOf(world, world.PlayerGo.Position);
    }

    /// <summary>The heads of great ones are above whoever strikes them: they fall back, not onto him.</summary>
    void FallClearOf(QelWorldManager world, Vector3 hero)
    {
        // How far he stands within reach of the falling head: a muzzle of 20 at scale 1.5 and a
        // hero 18 away give 30 + 12 - 18 = 24.
        float missing = _muzzle * Node.LocalScale.X + RoomOfHero - FlatWay.Distance(hero, Node.Position);
        if (_muzzle > 0 && IsFacing(hero)
            && world.ResolveSafeDashPath(Node.Position, Node.Position - hero, missing, out var end, out _, isMonster: true))
            Routines.Start(this, CoFallBack(new(world, Node.Position, end)));
    }

    /// <summary>
    /// Sets the whole position, height included, so it must end before the sinking begins: 0.6
    /// seconds against at least 2.5 - 0.9 = 1.6. It also stops once the monster lives again, or it
    /// would drag it from its new place.
    /// </summary>
    IEnumerator<Wait> CoFallBack(GroundSlide slide)
    {
        for (float elapsed = 0; elapsed < FallBackSeconds && IsDead;)
        {
            elapsed += Clock.Delta;
            Node.Position = slide.At(Scalar.SmoothStep(0, 1, elapsed / FallBackSeconds));
            yield return Wait.Frame;
        }
    }

    /// <summary>Dead from the beginning: it was killed on an earlier visit.</summary>
    void StayAway(float seconds)
    {
        (IsDead, AiState, NextRespawnTime) = (true, QelMonsterState.Respawning, Clock.Now + seconds);
        _solid.IsEnabled = false;
        Show(false);
    }

    void LieDead()
    {
        UpdateMonsterStatusVisualOverlay(Clock.Delta);
        if (AiState == QelMonsterState.Dead)
        {
            // Sinks by 0.4 of _headLift in all: with 45 that is 18, at 20 a second.
            if (!IsLyingDead) Node.Position -= new Vector3(0, 0.4f * _headLift / SinkSeconds * Clock.Delta, 0);
            if (Clock.Now < _goneAt) return;
            if (IsBossSummon)
            {
                Leave();
                return;
            }
            AiState = QelMonsterState.Respawning;
            Show(false);
        }
        if (Clock.Now >= NextRespawnTime) FinishRespawn();
    }

    void Leave()
    {
        var world = World;
        // Taken off the list first, so that the world doesn't keep a destroyed monster among the
        // active ones.
        if (world) world.ActiveMobs.Remove(this);
        Destroy(Node);
    }

    void FinishRespawn()
    {
        // Must come before the position is set and the return is announced, which use the new home
        // and its zone.
        if (IsUniqueBoss && _moreHomes.Count > 1) MoveHome();
        // Asks for the grade it first had, not the present one, so a normal monster that was
        // raised for one life is rolled anew for the next.
        if (!IsUniqueBoss && _initialSpawnGrade == QelMonsterGrade.Normal && Def.rarity == QelMonsterGrade.Normal)
        {
            var world = World;
            SpawnGrade = world ? world.ResolveEffectiveMobGrade(Def, QelMonsterGrade.Normal, isDynamicRespawn: true) : QelMonsterGrade.Normal;
            ApplyGradeStatsAndScale();
        }
        // Only after the grade, on which the greatest health may depend.
        CurrentHp = EffectiveMaxHp;
        Node.Position = IsUniqueBoss ? _homePos : FindPlaceToReturn();
        Node.Rotation = Angles.Yaw(IsUniqueBoss ? 180 : Rng.Range(0, 360f));
        (IsDead, AiState, NextRespawnTime, _checkedInitialGroundLift) = (false, QelMonsterState.Idle, 0, false);
        (_chaseTarget, _lastAttacker, _bossAttackCount, _bossSummonWaveIdx) = (null, null, 0, 0);
        (_statusEffect, _statusTimer, _statusDotDmg, _kdEnterTimer) = ("", 0, 0, 0);
        _debuffTimers.Clear();
        _atkBuff = _defBuff = _speedBuff = default;
        (_mobHitFlashTimer, _animLockUntil, _isLookOld) = (0, 0, true);
        UpdateMonsterStatusVisualOverlay(0);
        PickNewPatrolPoint();
        _solid.IsEnabled = true;
        Show(true);
        Stand();
        var players = new List<ClipPlayer>();
        Node.Collect(players);
        foreach (var player in players) player.SkipFade();   // it comes anew, it doesn't rise from the dead
        if (IsUniqueBoss) Announce();
    }

    void MoveHome()
    {
        // Moves on before it reads, so three homes follow as 1, 2, 0. The caller makes sure that
        // the list isn't empty.
        _altSpawnIdx = (_altSpawnIdx + 1) % _moreHomes.Count;
        _homePos = _moreHomes[_altSpawnIdx];
        // Without walkable ground near the home the bare terrain gives the height.
        if (!QelWorldManager.TrySampleEntityWalkableGroundY(_homePos, _homePos.Y, out float ground, 32, 55))
            ground = QelWorldManager.SampleTerrainY(_homePos, _homePos.Y, terrainOnly: true);
        _homePos.Y = ground;
        var world = World;
        // If no zone is found there, the former name stays.
        if (world && world.CurrentCity is { } city && QelWorldDatabase.Instance.GetZoneNameAtWorldPos(city, _homePos) is { Length: > 0 } zone)
            SpawnZoneName = zone;
    }

    Vector3 FindPlaceToReturn()
    {
        for (int i = 0; i < Tries; i++)
            if (TryFindSpot(18, MathF.Max(_patrolRadius, 28), 28, 50, out var spot) && !IsCrowded(spot, 28)) return spot;
        // With no free spot after all tries it returns home, even if that is crowded.
        return _homePos;
    }

    void Announce()
    {
        var world = World;
        if (!world) return;
        // The zone comes first, then the city, then a fixed name.
        string place = SpawnZoneName.Length > 0 ? SpawnZoneName : world.CurrentCity?.name ?? "Con Đường Lam Vũ";
        world.Hud.ShowNoticeBanner($"★ Quái Vật Đặc Biệt [{Def.name}] (Cấp {Def.level}) đã xuất hiện tại {place}! ★", "unique", logToChat: true);
    }
}
