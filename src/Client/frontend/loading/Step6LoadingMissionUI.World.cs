/*
 * Runs the loading screen while a character enters the world. BeginWorldLoad shows it and starts
 * LoadSequence, which preloads the world database, finds the city, begins opening bundles and then
 * waits for the entry routine that the caller gave. The gauge is shared out in that order: up to
 * 0.195 for the database, 0.24 for the bundles, 0.24 to 0.99 for the entry, and 1 at the end. If
 * the entry fails, the flow manager leads the player back to the character choice.
 */
namespace Client;

// On the way into the world.
public sealed partial class Step6LoadingMissionUI
{
    /// <summary>Shows the screen and begins. The world's entry reports how far it is, from 0 to 1.</summary>
    public void BeginWorldLoad(QelSavedCharacter ch, Func<QelSavedCharacter, Action<float>, IEnumerator<Wait>>? worldInitRoutine)
    {
        EnsureUiBuilt();
        _manualTeleportMode = false;
        Node.SetActive(true);
        bool isEurope = Races.IsEuropean(ch.race);
        // An id below 1 counts as no city, and the race's starting town is shown instead.
        ShowArtwork(ch.cityId >= 1 ? ch.cityId : Towns.StartOf(ch.race), isEurope);
        ShowFill(0);
        ShowStatus(isEurope ? "Constantinople (Châu Âu)" : "Trường An (Trung Hoa)", ch);
        QelAudioManager.Instance.PlayGateIn();
        QelAudioManager.Instance.PlayBgm(isEurope ? "easterneurope_town.ogg" : "jangan_town.ogg", 1.5f);
        _loadRoutine?.Stop();
        _loadRoutine = Routines.Start(this, LoadSequence(ch, worldInitRoutine));
    }

    void ShowStatus(string place, QelSavedCharacter ch)
    {
        _statusLabel.Text = $"{place}  •  {PlayerText.Name(ch.characterName)} (Cấp {ch.level})";
        QelLocalization.MarkUiDirty();
    }

    IEnumerator<Wait> LoadSequence(QelSavedCharacter ch, Func<QelSavedCharacter, Action<float>, IEnumerator<Wait>>? worldInitRoutine)
    {
        // Set directly, because SetLoadProgressTarget only raises the target and an earlier load
        // may have left it at 1.
        _targetFill = 0.06f;
        ShowFill(0.04f);
        yield return Wait.Frame;
        var world = QelWorldDatabase.Instance;
        for (int step = 0; step < 3; step++)
        {
            world.PreloadSection(step);
            SetLoadProgressTarget((step + 1) * 0.045f + 0.06f, immediate: false);
            yield return Wait.Frame;
        }
        // An unknown city falls back to the race's starter. If that is missing too, the first
        // picture and text stay, and WorldBundles copes with null.
        var city = world.GetCity(ch.cityId) ?? world.GetStarterCity(ch.race);
        if (city != null)
        {
            ShowArtwork(city.id, Races.IsEuropean(ch.race));
            ShowStatus(city.name, ch);
        }
        // Not waited for: the bundles open while the entry below goes on.
        Routines.Start(this, QelDatabase.Instance.Catalog.PreloadBundlesAsync([.. WorldBundles.For(ch.race, city)]));
        SetLoadProgressTarget(0.24f, immediate: false);
        yield return Wait.Frame;
        if (worldInitRoutine != null)
        {
            // A routine of its own: its failure must not end this one, which brings the player back.
            var entry = Routines.Start(_flow, worldInitRoutine(ch, p => SetLoadProgressTarget(0.24f + 0.75f * p, immediate: false)));
            yield return Wait.For(entry);
            if (entry.Error != null)
            {
                while (_flow.IsTransitioning) yield return Wait.Frame;
                // Reached only when no fade is running any more, since going back starts a fade of
                // its own.
                _flow.ReturnFromFailedEntry();
                yield break;
            }
        }
        SetLoadProgressTarget(1, immediate: true);
        // Gives the full gauge time to be seen before the screen is hidden.
        yield return Wait.EndOfFrame;
        yield return Wait.Frame;
        _loadRoutine = null;
        Node.SetActive(false);
    }

    /// <summary>The gauge never goes back.</summary>
    internal void SetLoadProgressTarget(float p01, bool immediate)
    {
        // Each report shows 35 percent of the missing way at once, and Tick covers the rest: at
        // 0.1 with a new target of 0.3 the gauge jumps to 0.17.
        _targetFill = Math.Clamp(MathF.Max(p01, _targetFill), 0, 1);
        if (immediate) ShowFill(_targetFill);
        else if (_targetFill > _displayedFill) ShowFill(_displayedFill + (_targetFill - _displayedFill) * 0.35f);
    }
}
