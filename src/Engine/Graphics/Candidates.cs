namespace Engine;

/// <summary>
/// All running renderers that are shown, with the room that they take up, for the cameras and the sun. Each of these passes over thousands of
/// things and sees few: what tells them apart lies close together. Most never move, and are measured once.
/// </summary>
sealed class Candidates
{
    public struct Candidate
    {
        public Renderer Renderer;
        public Bounds Bounds;
        public bool IsBody, IsMeasured;
        public byte Layer;
    }

    Candidate[] _all = new Candidate[1024];
    int _count;

    public ReadOnlySpan<Candidate> All => _all.AsSpan(0, _count);

    public void Add(Renderer renderer)
    {
        if (renderer.ListSlot >= 0) return;
        if (_count == _all.Length) Array.Resize(ref _all, _count * 2);
        renderer.ListSlot = _count;
        _all[_count++] = new() { Renderer = renderer, IsBody = renderer is SkinnedRenderer };
    }

    public void Remove(Renderer renderer)
    {
        if (renderer.ListSlot < 0) return;
        ref var last = ref _all[--_count];
        _all[renderer.ListSlot] = last;
        last.Renderer.ListSlot = renderer.ListSlot;
        last = default;
        renderer.ListSlot = -1;
    }

    /// <summary>Brings all bounds up to date, before a frame is drawn.</summary>
    public void Measure()
    {
        foreach (ref var it in _all.AsSpan(0, _count))
            if (!it.IsMeasured)
                (it.Bounds, it.Layer, it.IsMeasured) = (it.Renderer.Bounds, (byte)it.Renderer.Node.Layer, it.Renderer.TellsOfChanges());
    }

    /// <summary>It has moved, or has another mesh or layer.</summary>
    public void NoteChange(Renderer renderer)
    {
        if (renderer.ListSlot >= 0) _all[renderer.ListSlot].IsMeasured = false;
    }

    public void NoteChange(Mesh mesh)
    {
        foreach (ref var it in _all.AsSpan(0, _count))
            if (it.Renderer is MeshRenderer thing && ReferenceEquals(thing.Mesh, mesh)) it.IsMeasured = false;
    }
}
