namespace Client;

// The party that the player is in, as all others read it.
public sealed partial class QelMenuFeatureWindowsUI
{
    Parties _parties = null!;

    public bool HasActiveParty => _parties.Joined != null;
    public string ActivePartyTitle => _parties.Joined?.title ?? "";
    public string ActivePartyLeader => _parties.Joined?.leader ?? "";
    public string ActivePartyPurpose => _parties.Joined?.purpose ?? "Luyện cấp";
    public bool ActivePartyExpShare => _parties.Joined is { expShare: true };
    public bool ActivePartyItemShare => _parties.Joined is { itemShare: true };
    public int ActivePartyMaxMembers => _parties.Joined?.maxMembers ?? 8;

    /// <summary>Changes as the party does.</summary>
    public IReadOnlyList<QelPartyMemberInfo> ActivePartyMembers => (IReadOnlyList<QelPartyMemberInfo>?)_parties.Joined?.members ?? [];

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
        : _parties.Joined?.members.Find(member => member.name.Is(name));

    public void OpenMyPartyWindow() => SetOpen("party", true);

    public void OpenPartyMatchingWindow()
    {
        _ptmModal = PartyQuestion.None;
        SetOpen("ptm", true);
    }

    /// <summary>Takes the place of the party the player was in; null for none.</summary>
    internal void Join(PartyRoom? room)
    {
        _parties.Joined = room;
        PartyChanged();
    }

    static QelCityDef? PlayerCity => World is var world && world ? world.CurrentCity : null;

    void PartyChanged()
    {
        _hud.RefreshQuickPartyHud();
        RefreshWindow("party");
        RefreshWindow("ptm");
    }

    PartyRoom CreatePlayerPartyRoom(QelSavedCharacter ch, PartyTerms terms)
    {
        var room = new PartyRoom { founder = ch.characterName, leaderRace = ch.race, city = PlayerCity };
        terms.ApplyTo(room);
        _parties.Open(room, MakePlayerPartyMember(ch));
        _ptmSelectedRoomId = room.roomId;
        return room;
    }

    void JoinPartyRoomInternal(PartyRoom? room, QelSavedCharacter? ch)
    {
        if (room == null || ch == null) return;
        if (room == _parties.Joined)
        {
            OpenMyPartyWindow();
            return;
        }
        if (room.IsFull)
        {
            Tell($"Tổ đội này đã đủ {room.maxMembers}/{room.maxMembers} thành viên!");
            return;
        }
        _parties.Join(room, MakePlayerPartyMember(ch));
        (_ptmModal, _ptmSelectedRoomId) = (PartyQuestion.None, room.roomId);
        EnsurePartyMemberSpatialPositions(room, forceResetAll: false);
        Tell($"Đã gia nhập Tổ đội [{room.Called}] ({room.members.Count}/{room.maxMembers})!");
        PartyChanged();
    }

    void LeaveCurrentParty(QelSavedCharacter? ch)
    {
        if (_parties.Joined is not { } room || ch == null) return;
        LeaveSilently(ch.characterName);
        Tell($"Đã rời khỏi Tổ đội [{room.Called}].");
        PartyChanged();
    }

    void LeaveSilently(string name)
    {
        _parties.Leave(name);
        (SelectedQuickPartyMember, _partySetup) = ("", null);
    }
}
