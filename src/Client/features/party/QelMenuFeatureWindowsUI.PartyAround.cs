namespace Client;

// Where the others of the party are, seen from the player.
public sealed partial class QelMenuFeatureWindowsUI
{
    /// <summary>Up to where a member counts as near, and from where its frame fades.</summary>
    public const float PartyNearRangeUnits = 155, PartyFadeStartUnits = 85;

    public static string GetPlayerPartyRole(QelSavedCharacter? ch) => QelPartyMemberInfo.RoleOf(ch);

    public static Sprite? GetPartyMemberPortrait(QelPartyMemberInfo? member, QelSavedCharacter? player)
    {
        if (member == null) return UiSp("interface/character/char_ch_man1.png");
        if (member.name == player?.characterName) return GetCharacterPortraitSprite(player);
        return FaceOf(member.race, member.gender, member.portraitIndex);
    }

    static PartyLife.Viewer PartyViewer => new(CharData, World.CurrentCity, World.PlayerCtrl.Node.Position);

    /// <summary>Gives a place to everybody who has none.</summary>
    /// <param name="room">Whose members.</param>
    /// <param name="forceResetAll">Brings all of them to the player.</param>
    internal void EnsurePartyMemberSpatialPositions(PartyRoom room, bool forceResetAll)
    {
        PartyLife.Settle(room, PartyViewer, forceResetAll);
        UpdatePartyMemberProximity(0);
    }

    /// <summary>Moves the others, and tells how far away they are.</summary>
    public void UpdatePartyMemberProximity(float elapsedSeconds)
    {
        if (Parties.Joined is { } room) PartyLife.Go(room, PartyViewer, elapsedSeconds);
    }

    public void TickSimulatedPartyVitals()
    {
        if (Parties.Joined is { } room) PartyLife.Drift(room, CharData?.characterName ?? "");
    }

    /// <summary>Pulls the others to the player.</summary>
    public void GatherPartyMembersNearPlayer()
    {
        if (Parties.Joined is not { } room) return;
        EnsurePartyMemberSpatialPositions(room, forceResetAll: true);
        _hud.ShowToast("Đã tập hợp toàn bộ đồng đội Tổ đội về gần vị trí của bạn!", logToChat: true);
        _hud.RefreshQuickPartyHud();
        RefreshWindow("party");
    }
}
