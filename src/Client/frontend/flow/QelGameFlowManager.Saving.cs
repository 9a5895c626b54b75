namespace Client;

// What was played is kept whenever the player turns away.
public sealed partial class QelGameFlowManager
{
    const double LongestGoodbye = 3;   // seconds that the last synchronisation may take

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
        if (_worldManager) _worldManager!.SyncCharWorldPos();
        QelSaveProfileStore.SaveImmediate();
        Preferences.Save();
    }

    void SaveForGood()
    {
        SaveNow();
        if (!QelOnlineClient.Exists) return;
        var online = QelOnlineClient.Instance;
        online.SendPendingSyncs();
        for (double until = Clock.Live + LongestGoodbye; !online.IsSynced && Clock.Live < until; Thread.Sleep(10)) Host.Current!.Frame(0.01);
    }
}
