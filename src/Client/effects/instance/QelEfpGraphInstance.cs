using static Client.EffectFamily;

namespace Client;

/// <summary>
/// One playing effect (a particle system). The node gets its name first, then this component, then its camera, then <see cref="Init"/>. It ends by
/// itself and takes its node with it; one that loops without an end plays until it is faded or destroyed.
/// </summary>
public sealed partial class QelEfpGraphInstance : Component, IFacesCamera
{
    const float NoExpiry = 0.05f, LongestLife = 8;

    readonly List<RuntimeParticle> _items = new(32);
    FamilySet _families;
    Color _fallbackTint = Color.White;
    bool _loop, _attachToBone, _isDurationForced, _isAttachedForce, _isBuffLayer;
    float _scaleMult = 1, _radiusMult = 1, _layerYOffset, _orbitSpeedMult = 1;

    /// <summary>The longest time from the beginning to the end of an emitter's first particle.</summary>
    float _graphPeriod;
    float _groundY;

    /// <summary>Whom billboards face; null = the main camera.</summary>
    public Camera? overrideCamera { get; set; }

    bool Is(EffectFamily family) => _families.Has(family);

    /// <param name="overrideDur">Above 0.1: it ends after so many seconds. A loop without it has no end.</param>
    /// <param name="layerYOffset">Lifts what does not hang on a bone.</param>
    public void Init(QelEfpDef? def, Color fallbackTint, float overrideDur, bool loop, float scaleMult = 1, float layerYOffset = 0,
        float layerOrbitSpeedMult = 1, bool attachToBone = false, float radiusMult = 1)
    {
        (_fallbackTint, _loop, _attachToBone, _layerYOffset) = (fallbackTint, loop, attachToBone, layerYOffset);
        _orbitSpeedMult = MathF.Abs(layerOrbitSpeedMult) > 0.05f ? layerOrbitSpeedMult : 1;
        (_scaleMult, _radiusMult) = (MathF.Max(scaleMult, 0.15f), MathF.Max(radiusMult, 0.25f));
        _isAttachedForce = Node.Name.StartsWith("ArrowForceEfp", StringComparison.Ordinal);
        _isBuffLayer = Node.Name.StartsWith("BuffLayer_", StringComparison.Ordinal);
        _families = EffectFamilies.Of(def?.path);
        _isDurationForced = overrideDur > 0.1f;
        _totalDur = _isDurationForced && !loop ? overrideDur : 0.6f;
        _expireAfter = ExpiryAfter(overrideDur);
        if (def is not { emitters.Length: > 0 }) return;

        if (Is(WizardBlizzard)) _groundY = GroundUnder(Node.Position, Node.Position.Y - 10);
        foreach (var em in def.emitters) _graphPeriod = MathF.Max(_graphPeriod, em.delay + LifeOf(em));
        for (int i = 0; i < def.emitters.Length; i++) if (def.emitters[i].emitCount > 0) Build(new(def.emitters[i], i), def.emitters.Length);
        (_mayRest, _hasFlatParts, _hasQuads) = (CanRest, !attachToBone && _items.Exists(IsFlat), !attachToBone && _sheets.Count > 0);
        UpdateVisuals(0);
    }

    float LifeOf(QelEfpEmitterDef em) => em.life > 0.02f ? Math.Clamp(em.life, Is(WizardBlizzard) ? 0.05f : 0.12f, LongestLife) : 0.65f;

    static float GroundUnder(Vector3 place, float fallback) => QelWorldManager.SampleTerrainY(place, fallback, terrainOnly: false);

    /// <summary>After everybody has moved hands and blades.</summary>
    protected override int LateOrder => 20;

    protected override void LateTick()
    {
        _elapsed += Clock.Delta;
        if (IsOver) Leave();
        else if (!Rests()) UpdateVisuals(_elapsed);
    }
}
