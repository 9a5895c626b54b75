namespace Engine;

/// <summary>
/// All running renderers that are shown, with the room that they take up, for the cameras and the sun to choose from (culling). Each of these passes
/// over thousands of things and sees few: what tells them apart lies close together. Most never move, and are measured once.
/// </summary>
sealed partial class Candidates
{
    /// <summary>What need not be asked again: nothing, its room (since this frame, or for longer), or also how it is drawn.</summary>
    public enum Known : byte { Nothing, NewRoom, Room, Look }

    public struct Candidate
    {
        public Renderer Renderer;
        public Bounds Bounds;

        /// <summary>The last frame in which a camera or the sun saw it.</summary>
        public int SeenInFrame;
        public byte Layer;
        public bool IsBody, CastsShadow;
        public Known Known;
    }

    /// <summary>The room that a body needs in any pose goes along with one of its bones.</summary>
    public readonly record struct BodyRoom(Bounds Local, Node Anchor)
    {
        public Bounds Now => Local.Transformed(Anchor.WorldMatrix);
    }

    Candidate[] _all = new Candidate[1024];
    BodyRoom[] _rooms = new BodyRoom[1024];   // beside them
    int _count;

    public Span<Candidate> All => _all.AsSpan(0, _count);

    public void Add(Renderer renderer)
    {
        if (renderer.ListSlot >= 0) return;
        if (_count == _all.Length)
        {
            Array.Resize(ref _all, _count * 2);
            Array.Resize(ref _rooms, _count * 2);
            Array.Resize(ref _sights, _count * 2);
        }
        renderer.ListSlot = _count;
        _all[_count++] = new() { Renderer = renderer, IsBody = renderer is SkinnedRenderer };
    }

    public void Remove(Renderer renderer)
    {
        int slot = renderer.ListSlot;
        if (slot < 0) return;
        int last = --_count;
        (_all[slot], _rooms[slot], _sights[slot]) = (_all[last], _rooms[last], _sights[last]);
        _all[slot].Renderer.ListSlot = slot;
        (_all[last], _rooms[last], _sights[last]) = (default, default, default);
        renderer.ListSlot = -1;
    }

    /// <summary>Brings all bounds up to date, before a frame is drawn.</summary>
    public void Measure()
    {
        for (int slot = 0; slot < _count; slot++)
        {
            ref var it = ref _all[slot];
            if (it.Known == Known.NewRoom) it.Known = Known.Room;
            if (it.Known == Known.Nothing) Ask(ref it);
            else if (it.IsBody) it.Bounds = _rooms[slot].Now;
        }
    }

    void Ask(ref Candidate it)
    {
        var renderer = it.Renderer;
        it.Bounds = renderer.Bounds;
        it.Layer = (byte)renderer.Node.Layer;
        it.CastsShadow = renderer.CastsShadow;
        if (!renderer.TellsOfChanges()) return;
        it.Known = Known.NewRoom;
        if (renderer is SkinnedRenderer body) _rooms[renderer.ListSlot] = body.Room;
    }

    public bool WasSeen(Renderer renderer) => renderer.ListSlot >= 0 && _all[renderer.ListSlot].SeenInFrame >= Clock.Frame - 2;

    /// <summary>It has moved, or looks different.</summary>
    public void NoteChange(Renderer renderer)
    {
        if (renderer.ListSlot >= 0) _all[renderer.ListSlot].Known = Known.Nothing;
    }

    public void NoteChange(Mesh mesh)
    {
        for (int slot = 0; slot < _count; slot++)
            if (_all[slot].Renderer is FormRenderer thing && (ReferenceEquals(thing.Mesh, mesh) || ReferenceEquals(_sights[slot].Look?.Mesh, mesh)))
                _all[slot].Known = Known.Nothing;
    }
}
