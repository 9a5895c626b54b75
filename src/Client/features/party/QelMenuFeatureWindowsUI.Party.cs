namespace Client;

// The party that the player is in, as all others read it.
public sealed partial class QelMenuFeatureWindowsUI
{
    /// <summary>Up to where a member counts as near, and from where its frame fades.</summary>
    public const float PartyNearRangeUnits = 155, PartyFadeStartUnits = 85;

    readonly List<PartyRoom> _partyRooms = [];   // all that look for members, and the player's own
    PartyRoom? _joinedParty;

    public bool HasActiveParty => _joinedParty != null;
    public string ActivePartyTitle => _joinedParty?.title ?? "";
    public string ActivePartyLeader => _joinedParty?.leader ?? "";
    public string ActivePartyPurpose => _joinedParty?.purpose ?? "Luyện cấp";
    public bool ActivePartyExpShare => _joinedParty is { expShare: true };
    public bool ActivePartyItemShare => _joinedParty is { itemShare: true };
    public int ActivePartyMaxMembers => _joinedParty?.maxMembers ?? 8;

    /// <summary>Changes as the party does.</summary>
    public IReadOnlyList<QelPartyMemberInfo> ActivePartyMembers => (IReadOnlyList<QelPartyMemberInfo>?)_joinedParty?.members ?? [];

    /// <summary>So much more experience each kill brings, in percent.</summary>
    public int PartyExpBonusPct => 5 * ActivePartyMembers.Count;

    /// <summary>Whom the player picked in the party's frames; empty for nobody.</summary>
    public string SelectedQuickPartyMember { get; private set; } = "";

    /// <summary>Anybody's name will do; the frames mark a member only.</summary>
    public void SelectQuickPartyMember(string? memberName)
    {
        SelectedQuickPartyMember = memberName ?? "";
        _hud.RefreshQuickPartyHud();
        RefreshWindow("party");
    }

    public QelPartyMemberInfo? FindPartyMemberByName(string? name) => string.IsNullOrWhiteSpace(name) ? null
        : _joinedParty?.members.Find(member => member.name.Is(name));

    public void OpenMyPartyWindow() => SetOpen("party", true);

    public void OpenPartyMatchingWindow()
    {
        _ptmModal = PartyQuestion.None;
        SetOpen("ptm", true);
    }

    /// <summary>Takes the place of the party the player was in; null for none.</summary>
    internal void Join(PartyRoom? room)
    {
        _joinedParty = room;
        PartyChanged();
    }

    static QelCityDef? PlayerCity => World is var world && world ? world.CurrentCity : null;

    void PartyChanged()
    {
        _hud.RefreshQuickPartyHud();
        RefreshWindow("party");
        RefreshWindow("ptm");
    }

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

    PartyRoom CreatePlayerPartyRoom(QelSavedCharacter ch, string title, string purpose, int minLv, int maxLv, bool expShare, bool itemShare)
    {
        var room = new PartyRoom
        {
            roomId = _nextPartyRoomId++, title = title, purpose = purpose, minLv = minLv, maxLv = maxLv, itemShare = itemShare,
            founder = ch.characterName, leaderRace = ch.race, city = PlayerCity,
        };
        room.ShareExp(expShare);
        room.Add(MakePlayerPartyMember(ch));
        _partyRooms.Insert(0, room);
        (_joinedParty, _ptmSelectedRoomId) = (room, room.roomId);
        return room;
    }

    /// <summary>The room that the player leaves stays on the board, also without anybody in it.</summary>
    void JoinPartyRoomInternal(PartyRoom? room, QelSavedCharacter? ch)
    {
        if (room == null || ch == null) return;
        if (room == _joinedParty)
        {
            OpenMyPartyWindow();
            return;
        }
        if (room.IsFull)
        {
            Tell($"Tổ đội này đã đủ {room.maxMembers}/{room.maxMembers} thành viên!");
            return;
        }
        _joinedParty?.Remove(ch.characterName);
        room.Add(MakePlayerPartyMember(ch));
        (_joinedParty, _ptmModal, _ptmSelectedRoomId) = (room, PartyQuestion.None, room.roomId);
        EnsurePartyMemberSpatialPositions(room, forceResetAll: false);
        Tell($"Đã gia nhập Tổ đội [{room.Called}] ({room.members.Count}/{room.maxMembers})!");
        PartyChanged();
    }

    void LeaveCurrentParty(QelSavedCharacter? ch)
    {
        if (_joinedParty is not { } room || ch == null) return;
        LeaveSilently(ch.characterName);
        Tell($"Đã rời khỏi Tổ đội [{room.Called}].");
        PartyChanged();
    }

    /// <summary>Who comes next leads. An empty room is gone.</summary>
    void LeaveSilently(string name)
    {
        if (_joinedParty is not { } room) return;
        room.Remove(name);
        if (room.members.Count == 0) _partyRooms.Remove(room);
        else if (room.leader == name) room.leader = room.members[0].name;
        (_joinedParty, SelectedQuickPartyMember, _partySetupModalOpen) = (null, "", false);
    }

    public static Sprite? GetPartyMemberPortrait(QelPartyMemberInfo? member, QelSavedCharacter? player)
    {
        if (member == null) return UiSp("interface/character/char_ch_man1.png");
        if (member.name == player?.characterName) return QelWorldHudUI.GetCharacterPortraitSprite(player);
        return QelWorldHudUI.FaceOf(member.race, member.gender, member.portraitIndex);
    }
}
