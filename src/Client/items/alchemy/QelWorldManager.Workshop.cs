namespace Client;

// What all operations of the workshop share: they refuse, may only be asked, and end alike.
public sealed partial class QelWorldManager
{
    /// <summary>While true, the workshop's operations only say what they would refuse: nothing is taken, made or saved.</summary>
    public bool OnlyAsks { get; set; }

    /// <summary>Stands in each of them between the last refusal and the first change.</summary>
    bool OnlyAsked(out string msg)
    {
        msg = "";
        return OnlyAsks;
    }

    static bool Refused(string reason, out string msg)
    {
        msg = reason;
        return false;
    }

    void EndAlchemy()
    {
        ShowBagChanged();
        QelSaveProfileStore.Save();
    }

    void BurstOverPlayer(float height, Color color, float size)
    {
        if (_playerGo) QelVfxPlayer.SpawnHitBurst(_playerGo.Position + new Vector3(0, height, 0), color, size);
    }
}
