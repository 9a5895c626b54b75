/*
 * Keeps track of the effect nodes of the running cast so that they can be ended together or by
 * number. TrackCastEfx files a node in the general list and, if numbered, also under its id, and
 * the methods that end effects must keep both in step. Hand effects have a separate list that
 * fading leaves alone and only CleanupCastEfxs empties.
 */
namespace Client;

// Effects that belong to the running cast: a later phase ends some by their number, the end of the cast ends them all.
public sealed partial class QelCombatSystem
{
    readonly List<Node> _activeCastEfxs = [];
    readonly Dictionary<int, List<Node>> _activeCastEfxsById = [];
    internal readonly List<Node> _activeHandEfxs = [];

    internal void TrackCastEfx(int effId, Node? go)
    {
        if (!go) return;
        _activeCastEfxs.Add(go);
        // Effects numbered below 1 cannot be ended singly, only with all the others.
        if (effId < 1) return;
        if (!_activeCastEfxsById.TryGetValue(effId, out var sameId)) _activeCastEfxsById.Add(effId, sameId = new(4));
        sameId.Add(go);
    }

    internal void FadeOutCastEfxsById(int killId, float fadeSec)
    {
        if (killId <= 0 || !_activeCastEfxsById.TryGetValue(killId, out var effects)) return;
        foreach (var effect in effects)
        {
            // Taken out of the general list too, or the end of the cast would fade it a second
            // time.
            _activeCastEfxs.Remove(effect);
            FadeOut(effect, fadeSec);
        }
        // The emptied list stays under its number for the next effect with that id.
        effects.Clear();
    }

    internal void FadeOutAllCastEfxs(float fadeSec)
    {
        foreach (var effect in _activeCastEfxs) FadeOut(effect, fadeSec);
        _activeCastEfxs.Clear();
        _activeCastEfxsById.Clear();
    }

    static void FadeOut(Node effect, float fadeSec)
    {
        // The node may have been destroyed before its fade was due.
        if (!effect) return;
        var running = effect.Get<QelEfpGraphInstance>();
        // The longer fade wins: 0.4 s configured against 0.18 s asked gives 0.4 s. Nodes without a
        // graph are removed after the delay, a bow's ready arrow at once.
        if (running) running.BeginFadeOut(MathF.Max(running.ConfiguredFadeOutSec, fadeSec));
        else Destroy(effect, effect.Get<QelBowReadyArrowAligner>() ? 0 : fadeSec);
    }

    internal void CleanupGroundCastEfxs()
    {
        // Removed at once, without a fade.
        foreach (var effect in _activeCastEfxs) Destroy(effect);
        _activeCastEfxs.Clear();
        _activeCastEfxsById.Clear();
    }

    internal void CleanupCastEfxs()
    {
        CleanupGroundCastEfxs();
        foreach (var effect in _activeHandEfxs) Destroy(effect);
        _activeHandEfxs.Clear();
    }
}
