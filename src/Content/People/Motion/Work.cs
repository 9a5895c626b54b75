/*
 * Builds the standing, waiting and walking movements of someone with or without a thing; AtWork
 * takes the stance from Carrying and keeps each finished array for reuse.
 */
namespace Humans;

/// <summary>How people of the town stand with what they carry.</summary>
public static partial class Moves
{
    static readonly Dictionary<(string, bool), Movement[]> _atWork = [];

    /// <summary>Standing about, looking round and walking, with a thing in the hand or without.</summary>
    public static Movement[] AtWork(Thing? thing, bool woman)
    {
        // Things that share a name must share Pole and Side too, since only the name is in the
        // key.
        var key = (thing?.Name ?? "", woman);
        lock (_atWork) if (_atWork.TryGetValue(key, out var old)) return old;
        var stance = Carrying(thing);
        Take[] takes = [Standing("standcity", stance, thing == null ? Prop.None : Prop.Tool), Waiting(stance, Prop.None)];
        var walk = (woman ? Gait.WomanWalk : Gait.Walk) with { Armed = thing is { Side: < 0 } };
        Movement[] made = [.. takes.Select(t => new Movement(woman ? t.As(Hers) : t)), new Movement(walk.Take("walk", Prop.None))];
        // Built outside the lock, so two threads may both make it and the later one stays. Callers
        // share this array and must not change it.
        lock (_atWork) return _atWork[key] = made;
    }

    static Stance Carrying(Thing? thing)
    {
        var free = AtEase with { RightHand = AtEase.LeftHand with { Ahead = 0.4f } };
        if (thing == null) return free;
        var hand = thing.Pole ? new Hand(1.35f, -3.0f, 2.3f) { Elbow = -6 }.InRoom.Holds(0.02f, 1, 0.02f, 0, 0, 1)
            : new Hand(1.05f, -4.7f, 0.7f).Armed with
            {
                Lower = thing.Name is "basket" or "lantern" ? 12 : 46
            };
        // Only a negative Side goes to the right hand; zero goes to the left.
        return thing.Side < 0 ? free with { RightHand = hand } : free with { LeftHand = hand };
    }
}
