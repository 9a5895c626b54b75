namespace Engine;

/// <summary>Gives out pieces of something long; what comes back is given out again (an allocator with a free list).</summary>
sealed class FreeRoom(int length)
{
    readonly List<(int First, int Length)> _gaps = [(0, length)];   // in order; two never touch

    /// <summary>Where the piece begins; −1 if no gap is long enough.</summary>
    public int Take(int length)
    {
        for (int i = 0; i < _gaps.Count; i++)
        {
            var (first, room) = _gaps[i];
            if (room < length) continue;
            if (room == length) _gaps.RemoveAt(i);
            else _gaps[i] = (first + length, room - length);
            return first;
        }
        return -1;
    }

    public void GiveBack(int first, int length)
    {
        int next = 0;
        while (next < _gaps.Count && _gaps[next].First < first) next++;
        if (next < _gaps.Count && _gaps[next].First == first + length)
        {
            length += _gaps[next].Length;
            _gaps.RemoveAt(next);
        }
        if (next > 0 && _gaps[next - 1] is var before && before.First + before.Length == first)
            _gaps[next - 1] = (before.First, before.Length + length);
        else _gaps.Insert(next, (first, length));
    }
}
