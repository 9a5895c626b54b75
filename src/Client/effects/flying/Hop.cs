namespace Client;

/// <summary>One stretch of a chain.</summary>
struct Hop
{
    public Vector3 From, To;
    public float Seconds, Elapsed;

    public readonly float Length => Vector3.Distance(From, To);
}

/// <summary>The monsters that a chain visits, one after the other; without any, a place.</summary>
sealed class HopList(List<QelMonsterAI>? targets, Vector3 fallbackPos, float aimHeight, Action<int, QelMonsterAI?, Vector3>? onHopArrive)
{
    readonly List<QelMonsterAI> _targets = targets == null ? [] : targets.FindAll(monster => monster);

    /// <summary>The number of the running hop.</summary>
    public int Index { get; private set; }

    QelMonsterAI? Target => Index < _targets.Count && _targets[Index] ? _targets[Index] : null;

    Vector3 Lifted(Vector3 ground) => ground + new Vector3(0, aimHeight, 0);

    public Hop Begin(Vector3 from)
    {
        var monster = Target;
        return new() { From = from, To = Lifted(monster ? monster.Node.Position : fallbackPos) };
    }

    /// <summary>A living target is followed.</summary>
    public void Follow(ref Hop hop)
    {
        var monster = Target;
        if (monster && !monster.IsDead) hop.To = Lifted(monster.Node.Position);
    }

    /// <summary>Ends the running hop. Whoever flies gets ready for the next one first and tells of the visit then: that may fail.</summary>
    public bool Arrive(in Hop hop, out Visit visit)
    {
        visit = new(onHopArrive, Index, Target, hop.To - new Vector3(0, aimHeight, 0));
        Index++;
        return Index < _targets.Count;
    }

    public readonly record struct Visit(Action<int, QelMonsterAI?, Vector3>? Told, int Index, QelMonsterAI? Monster, Vector3 Place)
    {
        public void Tell() => Told?.Invoke(Index, Monster, Place);
    }
}
