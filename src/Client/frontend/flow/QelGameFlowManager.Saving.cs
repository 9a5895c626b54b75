namespace Client;

// What was played is kept whenever the player turns away.
public sealed partial class QelGameFlowManager
{
    const double LongestGoodbye = 3;   // seconds that the last synchronisation may take
    const double SaveRetry = 10;   // seconds

    void SaveWhenPaused(bool paused)
    {
        if (paused) SaveNow();
    }

    void SaveWhenLeft(bool focused)
    {
        if (!focused) SaveNow();
    }

    void SaveNow()
    {
        if (_worldManager) _worldManager.SyncCharWorldPos();
        QelSaveProfileStore.SaveImmediate();
        Preferences.Save();
    }

    void SaveForGood()
    {
        SaveNow();
        if (QelSaveProfileStore.IsFailing)
        {
            QelMessageBox.Instance.Node.GetInChildren<Canvas>()!.Sort = 1000;   // the screen that he leaves may lie over all others
            OuterMessage.Show(QelLocalization.TranslateUiText("Chưa lưu được tiến trình"), QelLocalization.TranslateUiText(
                "Tiến trình mới nhất chưa được lưu. Hãy giải phóng ổ đĩa rồi nhấn OK: trò chơi sẽ lưu lần cuối và thoát."));
            SaveNow();
        }
        if (!QelOnlineClient.Exists) return;
        var online = QelOnlineClient.Instance;
        online.SendPendingSyncs();
        for (double until = Clock.Live + LongestGoodbye; !online.IsSynced && Clock.Live < until; Thread.Sleep(10)) Host.Current!.Frame(0.01);
        QelSaveProfileStore.Writer.Finish();   // an answer may have brought paid goods
    }

    /// <summary>Tells the player what is wrong with the file of the characters, and tries again until it can be written.</summary>
    IEnumerator<Wait> WatchSaving()
    {
        while (State < QelFlowState.TitleLogin) yield return Wait.Real(1);
        if (QelSaveProfileStore.LoadTrouble is { Length: > 0 } trouble) QelMessageBox.Instance.ShowAlert("Tệp nhân vật bị hỏng", trouble);
        while (true)
        {
            while (!QelSaveProfileStore.IsFailing) yield return Wait.Real(1);
            for (int tries = 0; QelSaveProfileStore.IsFailing; tries++)
            {
                if (tries % 6 == 0) Warn(QelSaveProfileStore.CannotSave);
                yield return Wait.Real(SaveRetry);
                QelSaveProfileStore.SaveLocalOnly();
                yield return Wait.Real(1);
            }
            Warn("Tiến trình đã được lưu lại bình thường.");
        }
    }

    /// <summary>A fight must not be interrupted; before the world there is none.</summary>
    void Warn(string message)
    {
        if (App.QuitAsked) return;   // he is told so already
        if (State == QelFlowState.InWorld && _worldHud) _worldHud.ShowNoticeBanner(message, "warning", logToChat: true);
        else QelMessageBox.Instance.ShowAlert("Thông báo", message);
    }
}
