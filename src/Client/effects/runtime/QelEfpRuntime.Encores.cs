namespace Client;

// A fight shows the same few sparks again and again: what has played out waits for the next blow like it.
public static partial class QelEfpRuntime
{
    const int MostWaiting = 12;   // of each kind

    readonly record struct Encore(QelEfpDef Effect, Color Tint, float Seconds, float Scale);

    sealed class Waiting : Dictionary<Encore, Stack<QelEfpGraphInstance>>;

    /// <summary>For effects that nobody holds, follows or previews.</summary>
    static bool SpawnFree(string? efpPath, Vector3 place, Quaternion turn, Color tint, float seconds, float scale)
    {
        if (string.IsNullOrEmpty(efpPath) || IsRefusedByOption(efpPath)) return false;
        if (QelWorldDatabase.Instance.GetEfp(efpPath) is not { emitters.Length: > 0 } def) return false;
        var all = HostState<Waiting>.Value;
        var kind = new Encore(def, tint, seconds, scale);
        if (!all.TryGetValue(kind, out var waiting)) all[kind] = waiting = new(MostWaiting);
        while (waiting.TryPop(out var again))
        {
            if (!again) continue;
            again.PlayAgain(place, turn);
            return true;
        }
        var go = SpawnPhaseEfpHandle(efpPath, place, turn, tint, seconds, scaleMult: scale);
        go!.Get<QelEfpGraphInstance>()!.WaitsIn(waiting, MostWaiting);
        return true;
    }
}
