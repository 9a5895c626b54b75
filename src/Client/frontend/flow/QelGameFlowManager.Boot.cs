namespace Client;

// The way from the first frame to the intro.
public sealed partial class QelGameFlowManager
{
    const double RatesRefreshSeconds = 300;

    Step1IntroLoginUI _step1 = null!;
    Step2CharSelectUI _step2 = null!;
    Step4CharCreateUI _step4 = null!;
    Step6LoadingMissionUI _step6 = null!;

    IEnumerator<Wait> BootWithAutoPatcherCoroutine()
    {
        var patcher = new Node("QelPatchUpdater").Add<QelPatchUpdater>();
        yield return Wait.For(Routines.Start(patcher, patcher.RunStartupPatchCheck(() => { })));   // whatever becomes of it, the game goes on
        yield return Wait.For(QelDatabase.Instance.Catalog.PreloadBundlesAsync(["ui_outer"]));
        CreateModules();
        StartStep1Intro();
        Routines.Start(this, RefreshVpsServerRatesPeriodically());
        Routines.Start(this, WatchSaving());
        Routines.Start(this, WatchContent());
        Log.Info($"[QelBoot] Step1Ready at {SinceStart:F2}s");
        yield return Wait.Seconds(1);   // the title itself comes first
        CompiledAhead.Begin();
    }

    static IEnumerator<Wait> RefreshVpsServerRatesPeriodically()
    {
        while (true)
        {
            yield return Wait.Real(RatesRefreshSeconds);
            yield return Wait.For(QelServerRates.FetchFromEither(QelPatchUpdater.LoadConfig(), 8));
        }
    }

    /// <summary>A broken download or a full disk leaves invisible heroes and towns without ground: the player learns once what to do.</summary>
    IEnumerator<Wait> WatchContent()
    {
        bool isTold = false;
        while (true)
        {
            yield return Wait.Real(1);
            if (State < QelFlowState.TitleLogin) continue;
            var catalog = QelDatabase.Instance.Catalog;
            catalog.FindDamage();   // also later, in the next land
            if (isTold || QelMessageBox.Instance.IsOpen || !catalog.IsDamaged) continue;
            Warn("Một số tệp của trò chơi bị thiếu hoặc hỏng. Hãy khởi động lại trò chơi; nếu vẫn lỗi, hãy cài lại.");
            isTold = true;
        }
    }

    void CreateModules()
    {
        _ = QelMessageBox.Instance;
        _step1 = new Node("Step1_IntroLogin", Node).Add<Step1IntroLoginUI>();
        _step1.Initialize(this);
        _step2 = new Node("Step2_CharSelect", Node).Add<Step2CharSelectUI>();
        _step2.Initialize(this);
        _step4 = new Node("Step4_CharCreate", Node).Add<Step4CharCreateUI>();
        _step4.Initialize(this);
        _step6 = new Node("Step6_Loading", Node).Add<Step6LoadingMissionUI>();
        _step6.Initialize(this);
    }
}
