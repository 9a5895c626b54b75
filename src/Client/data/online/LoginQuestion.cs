namespace Client;

/// <summary>What only the player can decide during a login, which goes on with his answer.</summary>
public sealed record LoginQuestion(string Title, string Words, string Yes, string No)
{
    /// <summary>Of whom he reads, where he chooses between two copies of one hero: yes means the one here.</summary>
    public QelSavedCharacter? Ours { get; init; }
    public QelSavedCharacter? Theirs { get; init; }

    public bool? Answer { get; set; }
}
