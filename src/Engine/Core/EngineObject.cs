using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Everything that can be destroyed while others still hold it. A destroyed object equals null and reads as false, so a reference kept
/// too long is noticed by the usual test: <c>if (target != null)</c> or <c>if (target)</c>. The operators ?. and ??, "is null" and
/// patterns do not see it; the build refuses them on these types.
/// </summary>
public abstract class EngineObject
{
    static int _lastId;

    /// <summary>Counts up over the whole run and is never given twice.</summary>
    public int Id { get; } = Interlocked.Increment(ref _lastId);

    public virtual string Name { get; set; } = "";

    /// <summary>Set at the moment of destruction; callbacks and the release of memory follow at the end of the frame.</summary>
    internal bool Gone { get; private protected set; }

    /// <summary>What the driver holds for this object; disposed with it on the main thread.</summary>
    internal IDisposable? Gpu;

    public static bool operator ==(EngineObject? a, EngineObject? b) =>
        ReferenceEquals(a, b) || (IsMissing(a) && IsMissing(b));

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public static implicit operator bool([NotNullWhen(true)] EngineObject? o) => !IsMissing(o);

    static bool IsMissing([NotNullWhen(false)] EngineObject? o) => o is null || o.Gone;

    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);
    public sealed override int GetHashCode() => Id;
    public override string ToString() => $"{GetType().Name} \"{Name}\"{(Gone ? " (destroyed)" : "")}";

    /// <summary>
    /// At once the object and all below it read as missing, are not drawn and get no further calls; Disabled, Destroyed and the release
    /// of memory follow at the end of the frame. With a delay all of that happens so many seconds of game time later.
    /// </summary>
    public static void Destroy(EngineObject? o, float afterSeconds = 0)
    {
        if (!o) return;
        if (afterSeconds > 0) HostState<Graveyard>.Value.Later(o, Clock.Now + afterSeconds);
        else HostState<Graveyard>.Value.Bury(o);
    }

    /// <summary>Destroys without waiting for the end of the frame. Only for objects whose code is not running.</summary>
    public static void DestroyNow(EngineObject? o)
    {
        if (!o) return;
        o.Vanish();
        o.Finish();
    }

    /// <summary>The first half of destruction: from now on the object reads as missing.</summary>
    internal virtual void Vanish() => Gone = true;

    /// <summary>The second half: last callbacks, memory.</summary>
    internal virtual void Finish()
    {
        Gpu?.Dispose();
        Gpu = null;
    }

    /// <summary>Objects on their way out.</summary>
    internal sealed class Graveyard
    {
        readonly List<EngineObject> _gone = [];
        readonly List<(EngineObject What, double Due)> _later = [];

        public void Bury(EngineObject o)
        {
            o.Vanish();
            _gone.Add(o);
        }

        public void Later(EngineObject o, double due) => _later.Add((o, due));

        public void Due(double now)
        {
            for (int i = _later.Count - 1; i >= 0; i--)
            {
                if (_later[i].Due > now) continue;
                var what = _later[i].What;
                _later[i] = _later[^1];
                _later.RemoveAt(_later.Count - 1);
                if (what) Bury(what);
            }
        }

        public void Empty()
        {
            for (int i = 0; i < _gone.Count; i++) _gone[i].Finish();
            _gone.Clear();
        }
    }
}
