namespace Client;

// Everything that is spawned here belongs to the arena's camera, and goes with the pass that made it.
public sealed partial class QelSkillPreviewStage
{
    readonly List<Node> _activeVfx = new(48), _fadingVfx = new(32);

    void InSpawnScope(Action spawn)
    {
        BeginSpawnScope();
        try
        {
            spawn();
        }
        finally
        {
            EndSpawnScope();
        }
    }

    void BeginSpawnScope()
    {
        QelEfpRuntime.CurrentSpawnLayer = PreviewLayer;
        QelEfpRuntime.CurrentSpawnCamera = _cam;
        QelEfpRuntime.CurrentSpawnTracker = _activeVfx;
    }

    static void EndSpawnScope()
    {
        QelEfpRuntime.CurrentSpawnLayer = -1;
        QelEfpRuntime.CurrentSpawnCamera = null;
        QelEfpRuntime.CurrentSpawnTracker = null;
    }

    /// <param name="dur">Seconds; 0 = as long as the effect is.</param>
    /// <param name="loops">Needs a duration.</param>
    Node? SpawnPreviewEfp(string efpPath, Vector3 worldPos, Color col, float dur = 0, Node? follow = null, float scale = 1, bool loops = false,
        Quaternion? rot = null)
    {
        Node? effect = null;
        if (efpPath.Length > 0)
            InSpawnScope(() => effect = QelEfpRuntime.SpawnPhaseEfpHandle(efpPath, worldPos, rot ?? Quaternion.Identity, col, dur, follow, scale,
                loopUntilExpiry: loops));
        return effect;
    }

    /// <summary>At the caster's feet, turned and moving with him.</summary>
    Node? SpawnOnCaster(string efpPath, Color col, float dur, bool loops = false, float scale = 1) =>
        SpawnPreviewEfp(efpPath, _casterGo.Position, col, dur, _casterGo, scale, loops, _casterGo.Rotation);

    /// <summary>A ring of light on the ground under a target.</summary>
    void SpawnTargetPulseRing(Node parent, Color col, float size, float dur) => InSpawnScope(() =>
    {
        var ring = LightQuad.Make("TargetPulse", parent, new(size, size, 1), QelEfpRuntime.MakeEfpMaterial(RingTexture, col, additive: true, 1.48f));
        ring.SetLocalPose(new(0, 0.75f, 0), LightQuad.Lying);
        QelEfpRuntime.ApplySpawnContext(ring);
        Destroy(ring, dur);
    });

    void FadeOutSpawnedVfx(float fadeSec)
    {
        _fadingVfx.RemoveAll(effect => !effect);
        foreach (var effect in _activeVfx)
        {
            if (!effect) continue;
            _fadingVfx.Add(effect);
            var playing = effect.Get<QelEfpGraphInstance>();
            if (playing) playing.BeginFadeOut(fadeSec);
            else Destroy(effect, fadeSec);
        }
        _activeVfx.Clear();
    }

    void ClearSpawnedVfxImmediate()
    {
        foreach (var effect in _activeVfx) Destroy(effect);
        foreach (var effect in _fadingVfx) Destroy(effect);
        _activeVfx.Clear();
        _fadingVfx.Clear();
        // What has come loose from its projectile is on no list.
        foreach (var node in Scene.Roots) if (node && node.Layer == PreviewLayer && IsLooseEffect(node)) Destroy(node);
    }

    static bool IsLooseEffect(Node node) =>
        node.Get<QelEfpGraphInstance>() != null || node.Get<TrailRenderer>() != null || node.Get<QelEfpProjectileMover>() != null;
}
