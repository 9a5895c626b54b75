/*
 * Shows the player's rage as orbs and animates them while it is set free. ShowRestingOrbs sets
 * them outright from the stats, and leaves them alone during berserk, when Burn fades them
 * instead. AnimateBerserk notices the change through _pmiWasBerserkActive: it calls LightFlames on
 * the first active tick and ShowRestingOrbs on the first one after the end. BuildBerserkOrbs must
 * run beforehand, and the two glows faded here are created by BuildPlayerMiniInfo.
 */
namespace Client;

// Five orbs around the face fill with rage. When all are full a button sets it free: they burn, and go out one by one.
public sealed partial class QelWorldHudUI
{
    /// <summary>
    /// OrbPlaces and _pmiFlameStartFrame list one entry per orb, so they must grow with this count.
    /// </summary>
    const int Orbs = 5, FlameFrames = 12;
    static readonly Prop Boost = Prop.Named("_Boost");
    /// <summary>
    /// Twelve frames of 0.05 s make a loop of 0.6 s. GlowSeconds is the time for a full fade, and
    /// Unseen the alpha at or below which a picture is switched off.
    /// </summary>
    const float FlameSeconds = 0.05f, GlowSeconds = 3, Unseen = 0.005f;

    static readonly Vector2[] OrbPlaces = [new(7, 13), new(4, 28), new(7, 43), new(17, 54), new(31, 60)];

    readonly Image[] _zerkOrbs = new Image[Orbs], _zerkOrbFlames = new Image[Orbs];
    readonly float[] _pmiOrbAlpha = new float[Orbs], _pmiFlameAlpha = new float[Orbs];
    /// <summary>
    /// These starting values are replaced by random ones at each lighting, so the flames do not
    /// flicker in step.
    /// </summary>
    readonly int[] _pmiFlameStartFrame = [0, 3, 7, 1, 9];
    Image _pmiZerkFaceGlow = null!, _pmiHwanFrameGlow = null!, _zerkBtnImg = null!;
    Button _zerkBtn = null!;
    Material? _pmiBurnAdditiveMat;
    Sprite[] _pmiBurnFrames1 = [], _pmiBurnFrames2 = [];
    float _pmiBurnAnimAccum, _pmiHwanGlowAlpha;
    int _pmiBurnAnimTick;
    bool _pmiWasBerserkActive;

    /// <summary>How the orbs are painted: 0 = as usual, 1 = for those of high rank, −1 = not yet.</summary>
    int _pmiAppliedHwanStyle = -1;

    void BuildBerserkOrbs(UiNode frame)
    {
        var shared = QelWorldWindowsUI.GetUiAdditiveMaterial();
        if (shared)
        {
            // A material of its own, so that setting the boost does not alter the shared one.
            // Without a shared material the flames are given none.
            _pmiBurnAdditiveMat = new Material(shared);
            _pmiBurnAdditiveMat.Set(Boost, 1);
        }
        _pmiBurnFrames1 = PmiOrigSheetExactCell("pmi_jahwan_burn", 8, 128, 64, 16, 28, FlameFrames) ?? [];
        // A missing second sheet falls back to the first. Both may be empty, in which case
        // ShowFrame leaves the pictures alone.
        _pmiBurnFrames2 = PmiOrigSheetExactCell("pmi_jahwan_02_burn", 8, 128, 64, 16, 28, FlameFrames) ?? _pmiBurnFrames1;
        for (int i = 0; i < Orbs; i++) _zerkOrbs[i] = PmiPicture(frame, $"ZerkOrb_{i}", "pmi_jahwan", OrbPlaces[i].X, OrbPlaces[i].Y, 8, 8);
        _zerkBtnImg = PmiPicture(frame, "ZerkBtn", "pmi_jahwan_button", 16, -5, 20, 20, takesHits: true);
        _zerkBtn = AddClick(_zerkBtnImg.Rect, SetRageFree);
        for (int i = 0; i < Orbs; i++)
        {
            // The flame stands on its orb: for the orb at (7, 13), 8 high, it starts at (2, -6)
            // and ends at y 22, one below the orb's edge.
            var place = CreateChildRect(frame, $"ZerkOrbFlame_{i}", OrbPlaces[i].X - 5, OrbPlaces[i].Y - 19, 16, 28);
            _zerkOrbFlames[i] = AddQelSprite(place, _pmiBurnFrames1.FirstOrDefault(), Color.Clear, false);
            (_zerkOrbFlames[i].Color, _zerkOrbFlames[i].Material) = (Color.Clear, _pmiBurnAdditiveMat);
            place.SetActive(false);
        }
    }

    /// <summary>Or tells what it takes.</summary>
    internal void SetRageFree()
    {
        // Stops here, without a toast from this method, when the stall check blocks the player.
        if (World.PlayerCtrl.BlockIfInStall()) return;
        var stats = World.Stats;
        if (stats.TryActivateBerserk()) ShowToast(stats.GetBerserkActivateToast(), logToChat: true);
        else if (!stats.IsBerserkActive && stats.BerserkOrbs < Orbs)   // with all of them he is dead
            ShowToast($"Cần đủ 5 Cầu Cuồng Nộ ({stats.CharData?.berserkPoints}/{QelPlayerStats.FullBerserk})!", logToChat: true);
    }

    void ShowRestingOrbs(QelPlayerStats stats)
    {
        int style = stats.HwanLevel > 0 ? 1 : 0;
        // Sprites are looked up only when the style changes; the initial −1 makes the first call
        // paint.
        if (style != _pmiAppliedHwanStyle) PaintOrbs(style);
        _zerkBtn.Node.SetActive(!stats.IsBerserkActive && stats.BerserkOrbs >= Orbs);
        // While burning, the alphas belong to Burn; a refresh of the stats in mid-berserk must not
        // reset them.
        if (stats.IsBerserkActive) return;
        for (int i = 0; i < Orbs; i++)
        {
            // Orbs fill from the end of the array: with two of five, numbers 3 and 4 are lit. Burn
            // keeps the same end alight, so number 4 goes out last.
            bool isFull = i >= Orbs - stats.BerserkOrbs;
            (_pmiOrbAlpha[i], _pmiFlameAlpha[i]) = (isFull ? 1 : 0, 0);
            _zerkOrbs[i].Node.SetActive(isFull);
            _zerkOrbs[i].Color = Color.White;
            _zerkOrbFlames[i].Node.SetActive(false);
        }
    }

    void PaintOrbs(int style)
    {
        _pmiAppliedHwanStyle = style;
        string kind = style == 1 ? "pmi_jahwan_02" : "pmi_jahwan";
        // Tries the picture of the wanted style first, then the usual one.
        Sprite? Of(string part) => PmiOrigSp(kind + part) ?? PmiSp("pmi_jahwan" + part);
        foreach (var orb in _zerkOrbs) orb.Sprite = Of("");
        _zerkBtnImg.Sprite = Of("_button");
        ApplyPmiOrigButtonStates(_zerkBtn, kind + "_button");
        // The two glows keep their present picture when none is found, whereas orbs and button
        // take whatever the lookup gives.
        if (Of("_face") is { } face) _pmiZerkFaceGlow.Sprite = face;
        if (Of("_glow") is { } glow) _pmiHwanFrameGlow.Sprite = glow;
    }

    void AnimateBerserk(QelPlayerStats stats)
    {
        // A long stall counts as 0.08 s at most, so fades do not jump.
        float delta = Math.Clamp(Clock.UnscaledDelta, 0.001f, 0.08f);
        bool isOn = stats.IsBerserkActive;
        if (isOn && !_pmiWasBerserkActive) LightFlames();
        // Runs whether berserk is on or not, so the glow lingers and fades for up to three seconds
        // after the end.
        _pmiHwanGlowAlpha = Scalar.MoveTowards(_pmiHwanGlowAlpha, isOn ? 1 : 0, delta / GlowSeconds);
        Fade(_pmiZerkFaceGlow, _pmiHwanGlowAlpha * 0.85f);
        Fade(_pmiHwanFrameGlow, _pmiHwanGlowAlpha * 0.88f);
        if (isOn) Burn(stats, delta);
        else if (_pmiWasBerserkActive) ShowRestingOrbs(stats);
        _pmiWasBerserkActive = isOn;
    }

    void LightFlames()
    {
        (_pmiBurnAnimAccum, _pmiBurnAnimTick) = (0, 0);
        _zerkBtn.Node.SetActive(false);
        // Orbs start full and flames invisible; Burn then brings the flames up over about a
        // second.
        for (int i = 0; i < Orbs; i++) (_pmiFlameStartFrame[i], _pmiOrbAlpha[i], _pmiFlameAlpha[i]) = (Rng.Range(0, FlameFrames), 1, 0);
    }

    void Burn(QelPlayerStats stats, float delta)
    {
        // The remainder is carried over: 0.03 left plus 0.08 makes 0.11, which is two frames and
        // 0.01 kept.
        for (_pmiBurnAnimAccum += delta; _pmiBurnAnimAccum >= FlameSeconds; _pmiBurnAnimAccum -= FlameSeconds)
            _pmiBurnAnimTick = (_pmiBurnAnimTick + 1) % FlameFrames;
        var flames = _pmiAppliedHwanStyle == 1 ? _pmiBurnFrames2 : _pmiBurnFrames1;
        // Rounded up: with 30 of 60 s left, 2.5 becomes 3 lit orbs, so numbers 0 and 1 fade out.
        int lit = LitOrbs(stats.BerserkRemainingSec, stats.BerserkDurationSec);
        for (int i = 0; i < Orbs; i++)
        {
            float wanted = i < Orbs - lit ? 0 : 1;
            _pmiOrbAlpha[i] = Scalar.MoveTowards(_pmiOrbAlpha[i], wanted, delta);
            _pmiFlameAlpha[i] = Scalar.MoveTowards(_pmiFlameAlpha[i], wanted, delta);
            Fade(_zerkOrbs[i], _pmiOrbAlpha[i]);
            Fade(_zerkOrbFlames[i], _pmiFlameAlpha[i] * 0.95f);
            // Follows the fades because ShowFrame skips hidden pictures; it also wraps the sum of
            // tick and offset.
            ShowFrame(_zerkOrbFlames[i], flames, _pmiBurnAnimTick + _pmiFlameStartFrame[i]);
        }
    }

    /// <summary>The last one burns until the end.</summary>
    internal static int LitOrbs(float remaining, float duration) =>
        Math.Clamp((int)MathF.Ceiling(remaining / MathF.Max(duration, 1) * Orbs), 1, Orbs);

    static void Fade(Image image, float alpha)
    {
        image.Node.SetActive(alpha > Unseen);
        if (alpha > Unseen) image.Color = new(1, 1, 1, alpha);
    }
}
