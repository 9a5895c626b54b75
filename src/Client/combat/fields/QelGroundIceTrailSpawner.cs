/*
 * Lays effect pieces along several rays, one ring at a time, as an imagined front moves outward.
 * Begin fixes the rays and limits and lays the ring at the middle; Tick lays the others as the
 * front passes them, then destroys the node. The pieces aren't tied to that node and last for
 * their own lingering time.
 */
namespace Client;

/// <summary>Ice that runs over the ground away from its middle, ring after ring. Whom it reaches is the caster's business.</summary>
public sealed class QelGroundIceTrailSpawner : Component
{
    const int MostRings = 12;

    string _efpPath = "";
    Vector3 _origin;
    Vector3[] _rayDirs = [];
    float _speed, _stepDist, _lingerSec, _traveled;
    int _fadeInMs, _fadeOutMs, _totalSteps, _spawnedSteps;
    Color _tint;

    /// <summary>
    /// Counts the middle ring too: distance 60 with steps of 10 gives 6 rings, the last at 50.
    /// Begin must bound the step by the same 4, or count and spacing disagree.
    /// </summary>
    internal static int RingCount(float maxDist, float stepDist) =>
        Math.Clamp(Scalar.Round(MathF.Max(maxDist, 10) / MathF.Max(stepDist, 4)), 1, MostRings);

    public void Begin(string efpPath, Vector3 originPos, Vector3 baseForward, float[] angleOffsetsDeg, float speedUnitsPerSec, float maxDist,
        float stepDist, float lingerSec, int fadeInMs, int fadeOutMs, Color tint)
    {
        (_efpPath, _origin, _fadeInMs, _fadeOutMs, _tint) = (efpPath, originPos, fadeInMs, fadeOutMs, tint);
        var ahead = FlatWay.Of(baseForward, Vector3.UnitZ);
        _rayDirs = Array.ConvertAll(angleOffsetsDeg, angle => Vector3.Transform(ahead, Angles.Yaw(angle)));
        (_speed, _stepDist, _lingerSec) = (MathF.Max(speedUnitsPerSec, 20), MathF.Max(stepDist, 4), Math.Clamp(lingerSec, 0.5f, 8));
        (_totalSteps, _spawnedSteps, _traveled) = (RingCount(maxDist, stepDist), 1, 0);
        SpawnStepRing(0);
    }

    protected override void Tick()
    {
        // A loop, since a long frame can pass several rings: at speed 100 and step 10, a first
        // frame of 0.25 s lays rings 1 and 2.
        _traveled += _speed * Clock.Delta;
        while (_spawnedSteps < _totalSteps && _traveled >= _stepDist * _spawnedSteps) SpawnStepRing(_spawnedSteps++);
        if (_spawnedSteps >= _totalSteps) Destroy(Node);
    }

    void SpawnStepRing(int stepIdx)
    {
        foreach (var ray in _rayDirs)
        {
            var at = _origin + ray * (_stepDist * stepIdx);
            at.Y = QelWorldManager.SampleTerrainY(at, _origin.Y, terrainOnly: false) + 0.15f;
            // Each piece faces back towards the middle.
            var piece = QelEfpRuntime.SpawnPhaseEfpHandle(_efpPath, at, Angles.LookRotation(-ray), _tint, _lingerSec, loopUntilExpiry: true);
            if (!piece || (_fadeInMs <= 0 && _fadeOutMs <= 0)) continue;
            var effect = piece.Get<QelEfpGraphInstance>();
            if (effect) effect.SetFadeMs(_fadeInMs, _fadeOutMs);
        }
    }
}
