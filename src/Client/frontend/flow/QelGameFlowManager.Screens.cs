/*
 * Moves the player between login, character choice, character creation and the world. Each step
 * keeps one order: HideAllPanels closes the old screens and empties the world, a map is activated
 * where the new screen needs one, and only then is that screen entered. Apart from the intro,
 * these steps run inside a fade. The way into the world leads over the loading screen, which gets
 * EnterInWorldStageAsync as a callback and calls ReturnFromFailedEntry when that routine fails.
 */
namespace Client;

// From screen to screen.
public sealed partial class QelGameFlowManager
{
    /// <summary>Also empties the world, which stays ready for the next character.</summary>
    void HideAllPanels()
    {
        _step1.Node.SetActive(false);
        _step2.Node.SetActive(false);
        _step4.Node.SetActive(false);
        _step6.Node.SetActive(false);
        // The world's manager and display are made at the first entry, so before that there is
        // nothing to hide or empty here.
        if (_worldHud) _worldHud.Node.SetActive(false);
        if (_worldManager) _worldManager.CleanupWorld();
    }

    void StartStep1Intro()
    {
        HideAllPanels();
        _step1.EnterPreLogoAndIntro();
    }

    public void GoBackToLogin() => Routines.Start(this, FadeTransition(() =>
    {
        HideAllPanels();
        _step1.EnterLoginDirectly();
    }));

    public void GoToCharSelect(bool playIntroSpline) => Routines.Start(this, FadeTransitionAsync(() => GoToCharSelectRoutine(playIntroSpline)));

    IEnumerator<Wait> GoToCharSelectRoutine(bool playIntroSpline)
    {
        HideAllPanels();
        yield return Wait.For(ActivateMapClusterAsync("outer_west", QelFlowState.CharSelect, null, null));
        _step2.EnterCharSelect(playIntroSpline);
    }

    public void GoToCharCreate(QelRace race) => Routines.Start(this, FadeTransitionAsync(() => GoToCharCreateRoutine(race)));

    IEnumerator<Wait> GoToCharCreateRoutine(QelRace race)
    {
        HideAllPanels();
        yield return Wait.For(race == QelRace.Europe
            ? ActivateMapClusterAsync("outer_west", QelFlowState.CreateEurope, null, null)
            : ActivateMapClusterAsync("create_china", QelFlowState.CreateChina, null, null));
        _step4.EnterCreate(race);
    }

    public void GoToLoadingToWorld(QelSavedCharacter selectedChar)
    {
        // A second request during a fade is dropped before ActiveCharacter changes, so that still
        // names the character whose entry has begun.
        if (_isTransitioning) return;
        ActiveCharacter = selectedChar;
        Routines.Start(this, FadeTransition(() =>
        {
            HideAllPanels();
            _step6.BeginWorldLoad(selectedChar, EnterInWorldStageAsync);
        }));
    }

    IEnumerator<Wait> EnterInWorldStageAsync(QelSavedCharacter ch, Action<float> onProgress)
    {
        ActiveCharacter = ch;
        // Must come first: the lines below use the manager and the display without a check.
        BuildInWorldSystems();
        _worldHud.Chat.BeginAnew();
        yield return Wait.For(_worldManager.EnterWorldAsync(ch, _worldHud, onProgress));
        _worldHud.Windows.PrepareFirstLooks();
        yield return Wait.For(_worldManager.PlayerCtrl.Assembler.DrawBerserkOnce(_worldManager.Stats.HwanLevel));
    }

    /// <summary>The loading screen tells when the world could not be entered: the player must not stay before a full gauge.</summary>
    internal void ReturnFromFailedEntry()
    {
        GoToCharSelect(playIntroSpline: false);
        QelMessageBox.Instance.ShowAlert("Không thể vào game",
            "Không tải được dữ liệu bản đồ. Hãy khởi động lại trò chơi; nếu vẫn lỗi, hãy cài lại.");
    }
}
