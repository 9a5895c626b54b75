namespace Client;

/// <summary>What the workshop does.</summary>
enum AlchemyAction { None, Strengthen, Disjoint, Dismantle, Manufacture, MakeHole, InsertStone, RemoveStone }

/// <param name="IsDone">False for a refusal: nothing was changed.</param>
readonly record struct AlchemyResult(bool IsDone, bool Succeeded, string Message, string Color = "#70ff94", bool IsSocket = false);

// What comes of all that lies there.
sealed partial class Workbench
{
    /// <summary>The things that an action is about; all must still be there when it ends.</summary>
    public QelInvItemEntry?[] UsedFor(AlchemyAction action) => action switch
    {
        AlchemyAction.Strengthen when UsesStone => [Gear, Stone],
        AlchemyAction.Disjoint => TakesAllApart ? [] : [Material],
        AlchemyAction.Manufacture => [Tablet],
        AlchemyAction.InsertStone => [Gear, SocketStone],
        _ => [Gear],
    };

    /// <summary>What would be refused; otherwise nothing is taken or made.</summary>
    public AlchemyResult JustAsk(QelWorldManager world, AlchemyAction action)
    {
        world.OnlyAsks = true;
        try
        {
            return Run(world, action);
        }
        finally
        {
            world.OnlyAsks = false;
        }
    }

    public AlchemyResult Run(QelWorldManager world, AlchemyAction action)
    {
        var ch = world.Stats.CharData;
        int gear = PlaceOf(Gear);
        bool isDone, succeeded;
        string message;
        switch (action)
        {
            case AlchemyAction.Strengthen when UsesStone && QelWorldManager.IsAwakenOrClassUpStone(ItemOf(Stone)):
                isDone = world.TryAlchemyAwakenOrClassUp(gear, PlaceOf(Stone), out succeeded, out message);
                return new(isDone, succeeded, message);
            case AlchemyAction.Strengthen when UsesStone && Stone != null:
                isDone = world.TryAlchemyEnchantStone(gear, PlaceOf(Stone), out succeeded, out message);
                return new(isDone, succeeded, message);
            case AlchemyAction.Strengthen:
                isDone = world.TryAlchemyReinforce(gear, UsesPowder, out succeeded, out _, out message, UsesCatalyst);
                if (!QelWorldManager.FindRatio100Catalyst(ch, out _, out _)) UsesCatalyst = false;
                return new(isDone, succeeded, message);
            case AlchemyAction.Disjoint:
                return new(world.TryAlchemyDisjoint(PlaceOf(Material), TakesAllApart, out message), true, message);
            case AlchemyAction.Dismantle:
                return new(world.TryAlchemyDismantle(gear, out message), true, message, "#c8a8ff");
            case AlchemyAction.Manufacture:
                isDone = world.TryAlchemyManufacture(PlaceOf(Tablet), out succeeded, out message);
                return new(isDone, succeeded, message);
            case AlchemyAction.MakeHole:
                isDone = world.TrySocketMakeHole(gear, out succeeded, out message);
                return new(isDone, succeeded, message, IsSocket: true);
            case AlchemyAction.InsertStone:
                return new(world.TrySocketInsertStone(gear, PlaceOf(SocketStone), Hole, out message), true, message, "#d89eff", IsSocket: true);
            default:
                return new(world.TrySocketRemoveStone(gear, Hole, out message), true, message, "#ffd278", IsSocket: true);
        }

        int PlaceOf(QelInvItemEntry? thing) => thing == null ? -1 : ch.inventory.IndexOf(thing);
    }
}
