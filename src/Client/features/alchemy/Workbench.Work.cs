namespace Client;

/// <summary>What the workshop does.</summary>
enum AlchemyAction { None, Strengthen, Disjoint, Dismantle, Manufacture, MakeHole, InsertStone, RemoveStone }

// What comes of all that lies there.
sealed partial class Workbench
{
    /// <summary>The things that an action is about; all must still be there when it ends.</summary>
    public QelInvItemEntry?[] UsedFor(AlchemyAction action) => action switch
    {
        AlchemyAction.Strengthen when UsesStone => [Gear, Stone],
        AlchemyAction.Disjoint => TakesAllApart ? [] : [Material],
        AlchemyAction.Dismantle => [Scrap],
        AlchemyAction.Manufacture => [Tablet],
        AlchemyAction.InsertStone => [Gear, SocketStone],
        _ => [Gear],
    };

    /// <summary>The piece that it is about, if the hero wears it.</summary>
    public WornPiece? WornFor(AlchemyAction action) => Worn is { IsWorn: true } worn && UsedFor(action).Contains(worn.Entry) ? worn : null;

    public AlchemyOutcome Run(Alchemist alchemist, AlchemyAction action) =>
        WornFor(action) is { } worn ? worn.Lend(() => Do(alchemist, action)) : Do(alchemist, action);

    AlchemyOutcome Do(Alchemist alchemist, AlchemyAction action) => action switch
    {
        AlchemyAction.Strengthen when UsesStone && StoneKinds.IsAwakening(ItemOf(Stone)) => alchemist.Awaken(Gear, Stone),
        AlchemyAction.Strengthen when UsesStone => alchemist.SetStone(Gear, Stone),
        AlchemyAction.Strengthen => alchemist.Reinforce(Gear, UsesPowder, UsesCatalyst),
        AlchemyAction.Disjoint => alchemist.Separate(Material, TakesAllApart),
        AlchemyAction.Dismantle => alchemist.Dismantle(Scrap),
        AlchemyAction.Manufacture => alchemist.MakeStone(Tablet),
        AlchemyAction.MakeHole => alchemist.MakeHole(Gear),
        AlchemyAction.InsertStone => alchemist.FillHole(Gear, SocketStone, Hole),
        _ => alchemist.EmptyHole(Gear, Hole),
    };

    /// <summary>The last sure catalyst is not asked for again.</summary>
    public void Clean(QelSavedCharacter ch, AlchemyAction action)
    {
        if (action == AlchemyAction.Strengthen && !UsesStone) UsesCatalyst &= QelWorldManager.FindRatio100Catalyst(ch, out _, out _);
    }

    /// <summary>Why the piece can't be made stronger with what lies there; empty when it can.</summary>
    public string WhyNot(QelSavedCharacter ch) =>
        Do(new(ch, onlyAsks: true), AlchemyAction.Strengthen) is { IsDone: false } refusal ? refusal.Message : "";
}
