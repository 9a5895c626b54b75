namespace Client;

// A fight shows the same few sparks and shots again and again: what has played out waits for the next blow like it.
public static partial class QelEfpRuntime
{
    const int MostWaiting = 12;   // of each kind

    readonly record struct Encore(QelEfpDef Effect, string? Name, Color Tint, float Seconds, float Scale, bool Loops, bool IsCarried, int Quality);

    sealed class Waiting : Dictionary<Encore, Stack<QelEfpGraphInstance>>;

    static bool IsPreview => Scope is not { Layer: < 0, Camera: null, Tracker: null };

    /// <summary>Only for effects that nobody holds after their end, and not in a preview.</summary>
    /// <param name="name">Null: that of the effect.</param>
    static QelEfpGraphInstance Play(QelEfpDef def, string? name, Node? carrier, Vector3 place, Quaternion turn, Color tint, float seconds,
        float scale, bool loops)
    {
        var all = HostState<Waiting>.Value;
        var kind = new Encore(def, name, tint, loops ? 0 : seconds, scale, loops, carrier, QelWorldWindowsUI.OptEffectQuality);
        if (!all.TryGetValue(kind, out var waiting)) all[kind] = waiting = new(MostWaiting);
        while (waiting.TryPop(out var again))
        {
            if (!again) continue;
            again.PlayAgain(carrier, place, turn, seconds);
            return again;
        }
        var node = new Node(name ?? NameOf(def)) { Position = place, Rotation = turn };
        if (carrier) node.SetParent(carrier);
        var effect = node.Add<QelEfpGraphInstance>();
        effect.Init(def, tint, seconds, loops, scale);
        effect.WaitsIn(waiting, MostWaiting);
        return effect;
    }

    /// <summary>Destroys what carries effects; these can serve again.</summary>
    internal static void DestroyCarrier(Node? carrier)
    {
        if (!carrier) return;
        for (int i = carrier.ChildCount - 1; i >= 0; i--)
            if (carrier.Children[i].Get<QelEfpGraphInstance>() is var effect && effect) effect.Leave();
        EngineObject.Destroy(carrier);
    }
}
