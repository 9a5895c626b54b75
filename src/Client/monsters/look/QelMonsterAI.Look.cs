namespace Client;

// Its surface: pictures of its variety, the darker coat of champions, statuses and the flash of a blow.
public sealed partial class QelMonsterAI
{
    const float FlashSeconds = 0.14f;

    /// <summary>Fur in the colours that it was painted in: the sun would bleach tawny to cream and grey to white.</summary>
    static readonly Color Fur = new(0.78f, 0.78f, 0.78f);

    static readonly Prop PropDetailSharp = Prop.Named("_DetailSharpness"), PropMicroBump = Prop.Named("_MicroBump"),
        PropRimStrength = Prop.Named("_RimStrength"), PropFurParams = Prop.Named("_FurParams"), PropBreathParams = Prop.Named("_BreathParams"),
        PropEmissionColor = Prop.Named("_EmissionColor"), PropStatusTint = Prop.Named("_StatusTint"), PropStatusParams = Prop.Named("_StatusParams");

    readonly Dictionary<Renderer, Texture> _activeVariantTexByRenderer = [];
    readonly float _mobBreathPhase = Rng.Range(0, MathF.Tau);
    bool _appliedAuthenticChampTex, _isLookOld = true;
    float _mobHitFlashTimer;
    string _lastMobVisualStatus = "";

    void Flash() => (_mobHitFlashTimer, _isLookOld) = (FlashSeconds, true);

    /// <summary>What ails it most: its status, else its oldest debuff. Nothing ails the dead.</summary>
    string VisualStatus => IsDead ? "" : ActiveStatusEffect is { Length: > 0 } status ? status
        : _debuffTimers.Count > 0 && _debuffTimers.GetAt(0) is { Value.Left: > 0.05f } oldest ? oldest.Key : "";

    /// <summary>Writes the surface anew when something about it has changed.</summary>
    void UpdateMonsterStatusVisualOverlay(float dt)
    {
        if (_mobHitFlashTimer > 0) (_mobHitFlashTimer, _isLookOld) = (MathF.Max(_mobHitFlashTimer - dt, 0), true);
        string status = VisualStatus;
        if (status != _lastMobVisualStatus) (_lastMobVisualStatus, _isLookOld) = (status, true);
        if (!_isLookOld) return;
        _isLookOld = false;
        QelCharacterAssembler.GetStatusShaderParams(status, out var tint, out var look);
        look.W = 0.85f * _mobHitFlashTimer / FlashSeconds;
        if (tint.A <= 0.001f && look.W <= 0.001f) (tint, look) = (default, default);
        bool isFurred = CreatureSurfaces.IsFurredOrFeatheredSpecies(Def.code);
        foreach (var renderer in _renderers) if (renderer && renderer.Material) Paint(renderer, renderer.Material, isFurred, tint, look);
    }

    void Paint(Renderer renderer, Material material, bool isFurred, Color tint, Vector4 status)
    {
        var look = renderer.Overrides;
        bool isUnique = IsUniqueBoss;
        if (_activeVariantTexByRenderer.TryGetValue(renderer, out var coat)) look.Set(Prop.BaseMap, coat);
        var shade = isFurred ? Fur : Color.White;
        if (material.Has(PropFurParams))
        {
            look.Set(PropDetailSharp, isUnique ? 0.64f : isFurred ? 0.52f : 0.44f);
            look.Set(PropMicroBump, isUnique ? 0.8f : isFurred ? 0.64f : 0.52f);
            look.Set(PropRimStrength, isUnique ? 0.3f : isFurred ? 0.22f : 0.16f);
            look.Set(PropFurParams, FurOf(material, isFurred, isUnique));
            bool breathes = !_humanoidAsm && !IsStationary;
            look.Set(PropBreathParams, new Vector4(!breathes ? 0 : isUnique ? 0.018f : 0.014f, isUnique ? 1.85f : 2.35f,
                Math.Clamp(_baseModelHeight, 10, 95), 0));
        }
        if (IsAnyChampion && JobNpcRole == 0)
        {
            look.Set(PropEmissionColor, _appliedAuthenticChampTex ? new Color(0.14f, 0.14f, 0.14f) : new Color(0.11f, 0.08f, 0.06f));
            if (!_appliedAuthenticChampTex) shade *= new Color(0.84f, 0.8f, 0.78f);
        }
        if (shade != Color.White) look.Set(Prop.BaseColor, shade);
        if (!material.Has(PropStatusTint)) return;
        look.Set(PropStatusTint, tint);
        look.Set(PropStatusParams, status);
    }

    static Vector4 FurOf(Material material, bool isFurred, bool isUnique)
    {
        bool isCutOut = material.IsOn("_ALPHATEST_ON") || material.Has(Prop.Cull) && material.GetNumber(Prop.Cull) < 0.5f;
        float edge = !isCutOut ? 0 : isUnique ? 0.34f : 0.22f;
        var (depth, rim) = isFurred ? isUnique ? (0.54f, 0.78f) : (0.42f, 0.6f) : isUnique ? (0.26f, 0.45f) : (0.14f, 0.3f);
        return new(depth, rim, edge, isUnique ? 3.4f : 4.2f);
    }
}
