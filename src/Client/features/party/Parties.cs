namespace Client;

/// <summary>The parties that look for members, and the one that the hero is in.</summary>
sealed class Parties
{
    int _nextId;

    public Parties() => _nextId = Rooms.Count + 1;

    public List<PartyRoom> Rooms { get; } = SamplePartyRooms.SeedPartyRooms();

    /// <summary>Null without a party.</summary>
    public PartyRoom? Joined { get; set; }

    public PartyRoom? Find(int id) => Rooms.Find(room => room.roomId == id);

    /// <summary>A new one of the hero's own comes first.</summary>
    public void Open(PartyRoom room, QelPartyMemberInfo hero)
    {
        room.roomId = _nextId++;
        Rooms.Insert(0, room);
        Join(room, hero);
    }

    /// <summary>The party that he leaves for it stays, also without anybody in it.</summary>
    public void Join(PartyRoom room, QelPartyMemberInfo hero)
    {
        Joined?.Remove(hero.name);
        room.members.Add(hero);
        Joined = room;
    }

    /// <summary>Who comes next leads. An empty party is gone.</summary>
    public void Leave(string hero)
    {
        if (Joined is not { } room) return;
        room.Remove(hero);
        if (room.members.Count == 0) Rooms.Remove(room);
        else if (room.leader == hero) room.leader = room.members[0].name;
        Joined = null;
    }

    public void Close(PartyRoom room)
    {
        Rooms.Remove(room);
        if (room == Joined) Joined = null;
    }

    /// <summary>Better one of the wrong levels than none, and any party rather than no party.</summary>
    /// <param name="race">Of its leader; −1 for any.</param>
    public PartyRoom? FindFor(int level, string purpose, int race)
    {
        var wanted = Rooms.FindAll(room => !room.IsFull && room.purpose == purpose && (race < 0 || room.leaderRace == race));
        return wanted.Find(room => room.minLv <= level && level <= room.maxLv) ?? wanted.FirstOrDefault() ?? Rooms.Find(room => !room.IsFull);
    }
}
