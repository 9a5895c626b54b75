namespace Client;

// The party that the player is in, as all others read it, and his ways into one and out of it.
public sealed partial class QelMenuFeatureWindowsUI
{
    internal Parties Parties { get; private set; } = null!;

    public bool HasActiveParty => Parties.Joined != null;
    public string ActivePartyTitle => Parties.Joined?.title ?? "";
    public string ActivePartyLeader => Parties.Joined?.leader ?? "";
    public string ActivePartyPurpose => Parties.Joined?.purpose ?? "Luyện cấp";
    public bool ActivePartyExpShare => Parties.Joined is { expShare: true };
    public bool ActivePartyItemShare => Parties.Joined is { itemShare: true };
    public int ActivePartyMaxMembers => Parties.Joined?.maxMembers ?? 8;

    /// <summary>Changes as the party does.</summary>
    public IReadOnlyList<QelPartyMemberInfo> ActivePartyMembers => (IReadOnlyList<QelPartyMemberInfo>?)Parties.Joined?.members ?? [];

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
        : Parties.Joined?.members.Find(member => member.name.Is(name));

    public void OpenMyPartyWindow() => SetOpen("party", true);

    public void OpenPartyMatchingWindow()
    {
        PartyBoard.DropQuestion();
        SetOpen("ptm", true);
    }

    /// <summary>Takes the place of the party the player was in; null for none.</summary>
    internal void Join(PartyRoom? room)
    {
        Parties.Joined = room;
        PartyChanged();
    }

    internal void PartyChanged()
    {
        _hud.RefreshQuickPartyHud();
        RefreshWindow("party");
        RefreshWindow("ptm");
    }

    internal PartyRoom CreatePlayerPartyRoom(QelSavedCharacter ch, PartyTerms terms)
    {
        var room = new PartyRoom { leader = ch.characterName, leaderRace = ch.race, city = PartyViewer.City };
        terms.ApplyTo(room);
        Parties.Open(room, QelPartyMemberInfo.MakePlayerPartyMember(ch));
        PartyBoard.Select(room);
        return room;
    }

    internal void JoinPartyRoomInternal(PartyRoom? room, QelSavedCharacter? ch)
    {
        if (room == null || ch == null) return;
        if (room == Parties.Joined)
        {
            OpenMyPartyWindow();
            return;
        }
        if (room.IsFull)
        {
            _hud.ShowToast($"Tổ đội này đã đủ {room.maxMembers}/{room.maxMembers} thành viên!", logToChat: true);
            return;
        }
        Parties.Join(room, QelPartyMemberInfo.MakePlayerPartyMember(ch));
        PartyBoard.DropQuestion();
        PartyBoard.Select(room);
        EnsurePartyMemberSpatialPositions(room, forceResetAll: false);
        _hud.ShowToast($"Đã gia nhập Tổ đội [{room.Called}] ({room.members.Count}/{room.maxMembers})!", logToChat: true);
        PartyChanged();
    }

    internal void LeaveCurrentParty(QelSavedCharacter? ch)
    {
        if (Parties.Joined is not { } room || ch == null) return;
        LeaveUntold(ch.characterName);
        _hud.ShowToast($"Đã rời khỏi Tổ đội [{room.Called}].", logToChat: true);
        PartyChanged();
    }

    /// <summary>For who leaves the world: it would be the next hero who reads of it.</summary>
    internal void LeaveUntold(string hero)
    {
        Parties.Leave(hero);
        SelectedQuickPartyMember = "";
    }
}
