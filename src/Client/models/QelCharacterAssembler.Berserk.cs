namespace Client;

// Rage: the body grows and glows in a slow pulse, weapons excepted.
public sealed partial class QelCharacterAssembler
{
    static readonly Prop PropEmissionColor = Prop.Named("_EmissionColor"), PropEmissionMap = Prop.Named("_EmissionMap"),
        PropEmissionEdge = Prop.Named("_EmissionEdge");

    /// <summary>How a surface shone before the rage.</summary>
    readonly record struct OrigMatVisual(Color EmissionColor, Texture? EmissionMap, bool HadEmissionKeyword);

    /// <summary>The colours between which the glow goes, its period, and how strong it is on wings and on the body.</summary>
    readonly record struct Glow(Vector3 Low, Vector3 High, float Period, float Wings, float Body);

    static readonly Glow FirstGlow = new(Linear(64, 16, 0), Linear(140, 32, 0), 1, 0.56f, 0.72f),
        HigherGlow = new(Linear(17, 80, 150), Linear(60, 90, 250), 0.7f, 0.5f, 0.64f),
        LinkedGlow = new(Linear(232, 99, 111), Linear(255, 224, 214), 0.7f, 0.46f, 0.56f);

    readonly Dictionary<Material, OrigMatVisual> _berserkOrigMats = [];
    readonly List<Renderer> _glowing = [];
    bool _isBerserkVisualActive, _activeBerserkIsLink;
    int _activeBerserkHwanLevel = -1;

    static Vector3 Linear(byte r, byte g, byte b) => Color.FromBytes(r, g, b).Linear.AsVector3();

    /// <summary>May be called in every frame. The link with the party shows from level 1 on.</summary>
    public void SyncBerserkVisuals(bool active, int hwanLevel, bool isLinkMode)
    {
        bool isLink = isLinkMode && hwanLevel > 0;
        if (!_charRoot || !_meta)
        {
            ClearBerserkLoopEfxs();
            return;
        }
        if (active == _isBerserkVisualActive && (!active || (hwanLevel == _activeBerserkHwanLevel && isLink == _activeBerserkIsLink))) return;
        _statusMpbDirty = true;
        if (!active) EndBerserkEffects(_activeBerserkHwanLevel, _activeBerserkIsLink);
        ClearBerserkLoopEfxs();
        if (!active) return;
        (_isBerserkVisualActive, _activeBerserkHwanLevel, _activeBerserkIsLink) = (true, hwanLevel, isLink);
        OpenMouth(0.95f, 1.15f);
        BeginBerserkEffects(hwanLevel, isLink);
    }

    /// <summary>The first picture of a rage takes long, so it is drawn behind the loading screen.</summary>
    internal IEnumerator<Wait> DrawBerserkOnce(int hwanLevel)
    {
        if (!_charRoot || _isBerserkVisualActive) yield break;
        var burst = BeginBerserkEffects(hwanLevel, isLink: false);
        ShineInRage();
        yield return Wait.Frame;
        yield return Wait.Frame;
        Destroy(burst);
        ClearBerserkLoopEfxs();
    }

    void ClearBerserkLoopEfxs()
    {
        DestroyAll(_berserkLoopEfxs);
        RestoreBerserkMaterials();
        (_isBerserkVisualActive, _activeBerserkHwanLevel, _activeBerserkIsLink) = (false, -1, false);
    }

    void ShineInRage()
    {
        var glow = _activeBerserkHwanLevel < 1 ? FirstGlow : _activeBerserkIsLink ? LinkedGlow : HigherGlow;
        float pulse = 0.5f + 0.5f * (float)Math.Sin(Clock.Now * Math.Tau / glow.Period);
        var color = Vector3.Lerp(glow.Low, glow.High, pulse);
        _glowing.Clear();
        _charRoot.Collect(_glowing);
        foreach (var part in _glowing)
        {
            if (part is not (SkinnedRenderer or MeshRenderer) || IsHeld(part.Node)) continue;
            bool isWing = part.Name.Has("wing") || (_avatarWingGo && part.Node.IsWithin(_avatarWingGo));
            float share = part == _faceSmr || part.Name.Has("face") ? 0.24f : isWing ? glow.Wings : glow.Body;
            foreach (var material in part.Materials) if (material && material.Has(PropEmissionColor)) Shine(material, color * share);
        }
    }

    bool IsHeld(Node node) => (_mainWeaponGo && node.IsWithin(_mainWeaponGo)) || (_offhandWeaponGo && node.IsWithin(_offhandWeaponGo))
        || (_shieldGo && node.IsWithin(_shieldGo));

    void Shine(Material material, Vector3 light)
    {
        if (!_berserkOrigMats.ContainsKey(material))
        {
            _berserkOrigMats[material] = new(material.GetColor(PropEmissionColor), material.GetTexture(PropEmissionMap), material.IsOn("_EMISSION"));
            material.Set(PropEmissionMap, (Texture?)null);   // white
            material.Set(PropEmissionEdge, 1);   // a body all red would hide what he wears
            material.Switch("_EMISSION", true);
        }
        var shown = Vector3.Max(light, Vector3.Zero);
        material.Set(PropEmissionColor, new Color(MathF.Pow(shown.X, 1 / 2.2f), MathF.Pow(shown.Y, 1 / 2.2f), MathF.Pow(shown.Z, 1 / 2.2f), 0));
    }

    void RestoreBerserkMaterials()
    {
        foreach (var (material, before) in _berserkOrigMats)
        {
            if (!material) continue;
            material.Set(PropEmissionColor, before.EmissionColor);
            material.Set(PropEmissionMap, before.EmissionMap);
            material.Set(PropEmissionEdge, 0);
            material.Switch("_EMISSION", before.HadEmissionKeyword);
        }
        _berserkOrigMats.Clear();
    }
}
