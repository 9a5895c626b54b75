namespace Client;

/// <summary>How somebody travels without walking. It decides what becomes of a loaded caravan.</summary>
public enum Passage
{
    /// <summary>Maps, scrolls and shortcuts leave it where it is, and its leader with it.</summary>
    Magic,

    /// <summary>Gates and ships set it down at the edge of the land.</summary>
    Gate,

    /// <summary>It comes along.</summary>
    Home,
}
