namespace Client;

// The character remembers where it stands.
public sealed partial class QelWorldManager
{
    /// <summary>Where an arrival that is not finished will put the player.</summary>
    (Vector3 Position, float YawDeg)? _pendingLanding;

    /// <summary>There while a character is played.</summary>
    internal QelSavedCharacter CharData => Stats ? Stats.CharData : null!;

    /// <summary>Writes place and buffs into the saved character. The caller saves.</summary>
    public void SyncCharWorldPos()
    {
        if (!_playerGo || CharData is not { } character) return;
        Stats.SyncBuffsToCharData();
        if (CurrentCity != null) character.cityId = CurrentCity.id;
        var (place, yaw) = _pendingLanding ?? (_playerGo.Position, _playerGo.WorldAngles.Y);
        character.posX = place.X;
        character.posY = place.Y;
        character.posZ = place.Z;
        character.yawDeg = yaw;
        character.hasWorldPos = true;
    }

    protected override void Destroyed()
    {
        if (_instance != this) return;
        SyncCharWorldPos();
        if (_playerGo) QelSaveProfileStore.SaveImmediate();
        if (QelOnlineClient.Exists) QelOnlineClient.Instance.DisconnectWebSocket();
    }
}
