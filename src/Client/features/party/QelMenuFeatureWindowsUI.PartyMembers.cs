namespace Client;

// The people of the party, the player among them.
public sealed partial class QelMenuFeatureWindowsUI
{
    /// <summary>Up to where a member counts as near, and from where its frame fades.</summary>
    public const float PartyNearRangeUnits = 155, PartyFadeStartUnits = 85;
    const float PartyLostRangeUnits = 300;

    bool _isPartyBehind;   // and the player knows it

    /// <summary>Europeans are called by the way of fighting that they know best.</summary>
    public static string GetPlayerPartyRole(QelSavedCharacter? ch) =>
        ch == null ? "Thành viên" : !Races.IsEuropean(ch.race) ? "Hiệp Khách Trung Hoa"
        : ch.masteries.MaxBy(mastery => mastery.level) is { level: > 0 } best ? Masteries.GetLocalizedMasteryTitle(best.masteryId)
            : "Hiệp Khách Châu Âu";

    static QelPartyMemberInfo MakePlayerPartyMember(QelSavedCharacter ch) => new()
    {
        name = ch.characterName, level = ch.level, race = ch.race, gender = ch.gender, portraitIndex = Math.Clamp(ch.bodyIndex + 1, 1, 13),
        role = GetPlayerPartyRole(ch), guild = ch.guildName ?? "", hpPct = ch.hp / MathF.Max(ch.maxHp, 1), mpPct = ch.mp / MathF.Max(ch.maxMp, 1),
    };

    public static Sprite? GetPartyMemberPortrait(QelPartyMemberInfo? member, QelSavedCharacter? player)
    {
        if (member == null) return UiSp("interface/character/char_ch_man1.png");
        if (member.name == player?.characterName) return QelWorldHudUI.GetCharacterPortraitSprite(player);
        return QelWorldHudUI.FaceOf(member.race, member.gender, member.portraitIndex);
    }

    static PartyLife.Viewer PartyViewer =>
        new(CharData, PlayerCity, World is var world && world && world.PlayerCtrl ? world.PlayerCtrl.Node.Position : default);

    /// <summary>Gives a place to everybody who has none.</summary>
    /// <param name="room">Whose members.</param>
    /// <param name="forceResetAll">Brings all of them to the player.</param>
    void EnsurePartyMemberSpatialPositions(PartyRoom room, bool forceResetAll)
    {
        PartyLife.Settle(room, PartyViewer, forceResetAll);
        UpdatePartyMemberProximity(0);
    }

    /// <summary>Moves the others, and tells how far away they are.</summary>
    public void UpdatePartyMemberProximity(float elapsedSeconds)
    {
        if (_parties.Joined is not { } room) return;
        PartyLife.Go(room, PartyViewer, elapsedSeconds);
        if (elapsedSeconds > 0) TellWhenPartyStaysBehind(room);
    }

    /// <summary>Nobody comes along by himself: once the last one is out of sight, the player learns how to call them.</summary>
    void TellWhenPartyStaysBehind(PartyRoom room)
    {
        string own = CharData?.characterName ?? "";
        float nearest = room.members.Where(member => member.name != own).Select(member => member.distanceToPlayer).DefaultIfEmpty().Min();
        if (nearest <= PartyNearRangeUnits) _isPartyBehind = false;
        else if (nearest > PartyLostRangeUnits && !_isPartyBehind)
        {
            _isPartyBehind = true;
            Tell("Tổ đội đang ở xa. Nhấn chuột phải vào khung của một đồng đội để gọi cả đội đến.");
        }
    }

    public void TickSimulatedPartyVitals()
    {
        if (_parties.Joined is { } room) PartyLife.Fight(room, CharData?.characterName ?? "");
    }

    /// <summary>Pulls the others to the player.</summary>
    public void GatherPartyMembersNearPlayer()
    {
        if (_parties.Joined is not { } room) return;
        if (room.members.Count < 2)
        {
            Tell("Tổ đội chưa có ai khác để tập hợp!");
            return;
        }
        EnsurePartyMemberSpatialPositions(room, forceResetAll: true);
        Tell("Đã tập hợp toàn bộ đồng đội Tổ đội về gần vị trí của bạn!");
        _hud.RefreshQuickPartyHud();
        RefreshWindow("party");
    }
}
