namespace Engine;

/// <summary>
/// The tracks of a clip (keyframes), all with the same times. What the bones do at one moment lies side by side: a pose is read in one sweep, and
/// nobody looks for its place in each track.
/// </summary>
sealed class ClipKeys
{
    /// <summary>What tracks say of one kind, places for instance. Most say nothing of some kinds.</summary>
    public sealed class Lane<T>
    {
        /// <summary>Where each track is in a moment; negative for one that says nothing.</summary>
        readonly int[] _places;
        readonly T[][] _moments;

        public Lane(Track[] tracks, float[] times, Func<Track, T[]> valuesOf, Func<T, T, float, T> blend)
        {
            int count = 0;
            _places = Array.ConvertAll(tracks, track => valuesOf(track).Length > 0 ? count++ : -1);
            _moments = Array.ConvertAll(times, _ => new T[count]);
            for (int i = 0; i < tracks.Length; i++)
            {
                int key = 0;
                for (int t = 0; t < times.Length && Has(i); t++)
                {
                    var (next, share) = Between(tracks[i].Times, times[t], ref key);
                    _moments[t][_places[i]] = blend(valuesOf(tracks[i])[key], valuesOf(tracks[i])[next], share);
                }
            }
        }

        public bool Has(int track) => _places[track] >= 0;
        public ref readonly T At(int moment, int track) => ref _moments[moment][_places[track]];
    }

    readonly float[] _times;
    public readonly Lane<Quaternion> Turns;
    public readonly Lane<Vector3> Places, Scales;

    public ClipKeys(Track[] tracks)
    {
        _times = [.. tracks.SelectMany(track => track.Times).Distinct().Order()];
        Turns = new(tracks, _times, track => track.Turns, ClipPlayer.Blend);
        Places = new(tracks, _times, track => track.Places, Vector3.Lerp);
        Scales = new(tracks, _times, track => track.Scales, Vector3.Lerp);
    }

    /// <param name="moment">The last one before that time. It is looked for from where it was.</param>
    public (int Next, float Share) Find(float time, ref int moment) => Between(_times, time, ref moment);

    static (int Next, float Share) Between(float[] times, float time, ref int at)
    {
        int last = times.Length - 1;
        if (at > last || time < times[at]) at = 0;
        while (at < last && times[at + 1] <= time) at++;
        int next = Math.Min(at + 1, last);
        float span = times[next] - times[at];
        return (next, span > 0 ? Math.Clamp((time - times[at]) / span, 0, 1) : 0);
    }
}
