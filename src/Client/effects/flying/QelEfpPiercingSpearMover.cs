/*
 * Flies a node along a level line and reports the monsters on it in order of distance. Begin turns
 * the targets into a sorted list of distances; from then on Tick compares the way travelled with
 * the next entry, so hits need no collision test. Fly moves the node and starts the fade at the
 * end of the line. _hitsDealt is both the index of the next entry and the count of those told.
 */
namespace Client;

/// <summary>Runs straight on, low over the ground, and tells of each monster that it goes through.</summary>
public sealed class QelEfpPiercingSpearMover : Component
{
    const float RollSpeed = 1080, FadeSeconds = 0.24f;   // degrees per second
    const float OverGround = 9.5f, SettlesWithin = 35;

    readonly record struct PierceSlot(QelMonsterAI Mob, float ProjDist);

    /// <summary>Nearest first.</summary>
    readonly List<PierceSlot> _slots = new(4);
    Vector3 _startPos, _dir;
    float _flightDist, _speed, _traveled, _fadeTimer;
    bool _fadingOut;
    int _hitsDealt;
    Node? _spinMeshTf;
    QelEfpGraphInstance? _efpInst;
    Action<int, QelMonsterAI?, Vector3>? _onPierce;

    public void Begin(Vector3 startPos, Vector3 flatDir, float flightDist, float speedUnitsPerSec, Node? spinMeshTf, QelEfpGraphInstance? efpInst,
        List<QelMonsterAI>? pierceTargets, Action<int, QelMonsterAI?, Vector3>? onPierce)
    {
        (_startPos, _dir, _spinMeshTf, _efpInst, _onPierce) = (startPos, Vectors.Normalize(flatDir), spinMeshTf, efpInst, onPierce);
        (_flightDist, _speed) = (MathF.Max(flightDist, 32), MathF.Max(speedUnitsPerSec, 160));
        // The distance is measured along the flight, not straight to the monster, and held between
        // 6 and the flight's length. With a length of 100, a monster 10 behind the start counts as
        // 6 and one at 120 counts as 100, so both are still reached.
        foreach (var monster in pierceTargets ?? [])
            if (monster && !monster.IsDead) _slots.Add(new(monster, Math.Clamp(Vector3.Dot(monster.Node.Position - startPos, _dir), 6, _flightDist)));
        _slots.Sort((a, b) => a.ProjDist.CompareTo(b.ProjDist));
    }

    protected override void Tick()
    {
        if (_spinMeshTf) _spinMeshTf.LocalRotation *= Angles.Euler(0, 0, RollSpeed * Clock.Delta);
        if (_fadingOut)
        {
            _fadeTimer += Clock.Delta;
            // The node waits for the last hit as well as the fade. If a callback throws, the
            // entries left over are told in a later Tick.
            if (_fadeTimer >= FadeSeconds && _hitsDealt == _slots.Count) Destroy(Node);
        }
        else Fly();
        while (_hitsDealt < _slots.Count && (_fadingOut || _slots[_hitsDealt].ProjDist - 4 <= _traveled)) Pierce();
    }

    void Fly()
    {
        _traveled += Clock.Delta * _speed;
        float d = MathF.Min(_traveled, _flightDist);
        var place = _startPos + _dir * d;
        float ground = QelWorldManager.SampleTerrainY(place, _startPos.Y - OverGround, terrainOnly: false);
        // Blends from the height of the start toward 9.5 over the ground; 17.5 units out it is
        // half way there.
        Node.Position = place with { Y = Scalar.Lerp(_startPos.Y, ground + OverGround, d / SettlesWithin) };
        if (_traveled < _flightDist) return;
        _fadingOut = true;
        // The body vanishes at once while the effect fades for 0.2 s, within the 0.24 s that the
        // node still lives.
        if (_spinMeshTf) _spinMeshTf.SetActive(false);
        if (_efpInst) _efpInst.BeginFadeOut(0.2f);
    }

    /// <summary>Counts before anyone is told: a callback that fails does not hurt the same monster again.</summary>
    void Pierce()
    {
        int index = _hitsDealt++;
        var monster = _slots[index].Mob;
        // For a monster that is dead or gone, the place is taken from the flying node, 8.5 lower.
        // A dead one is still passed to the callback, one that is gone becomes null.
        var place = monster && !monster.IsDead ? monster.Node.Position : Node.Position - new Vector3(0, 8.5f, 0);
        _onPierce?.Invoke(index, monster ? monster : null, place);
    }
}
