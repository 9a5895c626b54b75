namespace Client;

/// <summary>
/// What the player character is worth in a fight: its numbers, buffs and statuses. The saved character is changed in place; whoever ends an
/// operation saves it. After every change of gear, buffs, points or statuses <see cref="Recalculate"/> derives all numbers anew.
/// </summary>
public sealed partial class QelPlayerStats : Component
{
    /// <summary>There from <see cref="Bind"/> on.</summary>
    [AllowNull] public QelSavedCharacter CharData { get; private set; }

    public event Action? OnStatsChanged;

    /// <summary>Told the new level and the number of levels gained together.</summary>
    public event Action<int, int>? OnLeveledUp;

    public bool IsDead => CharData is { } character && IsDown(character);

    /// <summary>Less than half a point of health is shown as none.</summary>
    public static bool IsDown(QelSavedCharacter character) => character.hp <= 0.5f;

    public bool IsSitting { get; set; }
    public bool IsWalkMode { get; set; }

    public void Bind(QelSavedCharacter character)
    {
        CharData = character;
        QelWorldDatabase.Instance.EnsureCharacterWorldInitialized(character);
        RestoreSavedBuffsFromCharData();
        Recalculate();
        if (IsDead) ReviveInTown();   // who left the game lying on the ground comes back standing
    }
}
