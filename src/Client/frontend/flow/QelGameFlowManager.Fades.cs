/*
 * Covers each change of screens with a black overlay on a canvas of its own. FadeTransition and
 * FadeTransitionAsync darken, run the change and lighten again, and AuthenticTeleportRoutine does
 * the same with a loading screen in between. All three share _isTransitioning and the overlay,
 * which BeginTransition takes and EndTransition gives back in a finally block. CreateFadeOverlay
 * has to run before any of them, because they write to the overlay it makes.
 */
namespace Client;

// Every change of screens happens in the dark. Meanwhile nothing can be pressed, and further changes that are asked for are dropped.
public sealed partial class QelGameFlowManager
{
    Image _fadeOverlay = null!;
    UiNode _buildTimeBadgeGo = null!;
    bool _isTransitioning;

    /// <summary>A fade runs: keys must not begin anything either.</summary>
    public bool IsTransitioning => _isTransitioning;

    void CreateFadeOverlay()
    {
        var canvas = QelScreenScaler.CreateFullCanvas("FadeOverlayCanvas", 950, Node);
        _fadeOverlay = UiNode.Fill(canvas, "FadeImage").Add<Image>();
        Darken(0);
        // A transparent overlay would still catch every press, so it takes hits only between
        // BeginTransition and EndTransition.
        _fadeOverlay.TakesHits = false;

        // A missing or blank resource ends as an empty text, and the badge then shows the
        // program's own version.
        string built = (Resources.Load<string>("QEL/Data/build_timestamp") ?? "").Trim();
        _buildTimeBadgeGo = new UiNode("BuildTimeBadge", canvas) { Pivot = Vector2.One, Size = new(320, 22) };
        _buildTimeBadgeGo.SetAnchors(Vector2.One, Vector2.One);
        _buildTimeBadgeGo.AnchoredPosition = new(-12, -8);
        string version = "Phiên bản: " + (built.Length > 0 ? built : SystemCalls.Version);
        QelUiFactory.AddTextComponent(_buildTimeBadgeGo, version, 12, TextAlign.MiddleRight, new(1, 0.92f, 0.65f, 0.85f)).TakesHits = false;
    }

    void Darken(float alpha) => _fadeOverlay.Color = new(0, 0, 0, alpha);

    void BeginTransition()
    {
        _isTransitioning = true;
        _fadeOverlay.TakesHits = true;
    }

    void EndTransition()
    {
        Darken(0);
        _fadeOverlay.TakesHits = false;
        _isTransitioning = false;
    }

    /// <summary>
    /// Counts unscaled time, so a slowed or halted game clock does not hold it up. For 0.1 seconds
    /// at 0.02 a frame the share goes 0.2, 0.4 and so on up to 1.
    /// </summary>
    IEnumerator<Wait> Fade(bool toBlack, float seconds)
    {
        for (float t = 0; t < seconds;)
        {
            t += Clock.UnscaledDelta;
            float share = Math.Clamp(t / seconds, 0, 1);
            Darken(toBlack ? share : 1 - share);
            yield return Wait.Frame;
        }
        // Sets the exact end value, also when seconds is 0 and the loop never runs.
        Darken(toBlack ? 1 : 0);
    }

    IEnumerator<Wait> FadeTransition(Action? midAction)
    {
        if (_isTransitioning) yield break;
        BeginTransition();
        try
        {
            yield return Wait.For(Fade(toBlack: true, 0.1f));
            midAction?.Invoke();
            yield return Wait.Frame;
            yield return Wait.For(Fade(toBlack: false, 0.12f));
        }
        finally
        {
            // Runs even if the action throws, else the screen would stay black and refuse every
            // later change.
            EndTransition();
        }
    }

    /// <summary>For changes that load something meanwhile.</summary>
    IEnumerator<Wait> FadeTransitionAsync(Func<IEnumerator<Wait>>? midRoutine)
    {
        if (_isTransitioning) yield break;
        BeginTransition();
        try
        {
            yield return Wait.For(Fade(toBlack: true, 0.08f));
            if (midRoutine != null) yield return Wait.For(midRoutine());
            yield return Wait.Frame;
            yield return Wait.For(Fade(toBlack: false, 0.1f));
        }
        finally
        {
            EndTransition();
        }
    }

    /// <summary>
    /// A journey: a black flash within a city (id 0), the loading screen on the way to another. The journey itself reports a status and how far
    /// it is.
    /// </summary>
    public void RunAuthenticTeleportTransition(int targetCityId, string targetCityName, bool isEuropeFallback,
        Func<Action<string, float>, IEnumerator<Wait>>? midRoutine)
    {
        // The routine itself does not check for a running fade, so it must be started only from
        // here.
        if (!_isTransitioning) Routines.Start(this, AuthenticTeleportRoutine(targetCityId, targetCityName, isEuropeFallback, midRoutine));
    }

    IEnumerator<Wait> AuthenticTeleportRoutine(int targetCityId, string targetCityName, bool isEuropeFallback,
        Func<Action<string, float>, IEnumerator<Wait>>? midRoutine)
    {
        BeginTransition();
        bool showScreen = targetCityId >= 1;
        try
        {
            yield return Wait.For(Fade(toBlack: true, 0.04f));
            if (showScreen)
            {
                _step6.ShowAuthenticTeleportScreen(targetCityId, targetCityName, isEuropeFallback);
                // The overlay would hide the loading screen, so the dark is lifted while the
                // journey runs.
                Darken(0);
                yield return Wait.Frame;
            }
            if (midRoutine != null)
                yield return Wait.For(midRoutine((_, share) =>
                {
                    // The status text is dropped; the loading screen gets only the share and the
                    // city's name.
                    if (showScreen) _step6.SetTeleportProgress(share, targetCityName);
                }));
            if (showScreen)
            {
                _step6.SetTeleportProgress(1, targetCityName);
                // Dark again before the loading screen goes, so that its removal is not seen and
                // the last fade starts from black.
                Darken(1);
                _step6.HideAuthenticTeleportScreen();
                yield return Wait.Frame;
            }
            yield return Wait.For(Fade(toBlack: false, 0.08f));
        }
        finally
        {
            // After a regular journey this hides the screen a second time; it matters when the
            // journey breaks off. _step6 may be gone by then, hence the check.
            if (showScreen && _step6) _step6.HideAuthenticTeleportScreen();
            EndTransition();
        }
    }
}
