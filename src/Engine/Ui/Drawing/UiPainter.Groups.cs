using System.Runtime.CompilerServices;

namespace Engine;

// A row of buttons is picture, letters, picture, letters …: where nothing lies between, all pictures are one draw and all letters another.
sealed partial class UiPainter
{
    const int Large = 200;   // indices: to join such draws takes longer than to draw them one by one

    record struct Group(UiDraw Look, UiRect Room);

    readonly List<Group> _groups = [];
    int[] _groupOf = new int[64], _ordered = new int[384];

    /// <summary>Ends the list that is being filled.</summary>
    void EndList()
    {
        EndDraw();
        if (_list is { Draws.Count: > 2 } list && list.IndexCount < Large * list.Draws.Count) Gather(list);
        _list = null;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]   // or the runtime would compile it anew in the middle of a frame
    void Gather(UiDrawList list)
    {
        int count = list.Draws.Count;
        _groups.Clear();
        if (_groupOf.Length < count) _groupOf = new int[count * 2];
        for (int i = 0; i < count; i++) _groupOf[i] = GroupFor(list.Draws[i], RoomOf(list, list.Draws[i]));
        if (_groups.Count == count) return;

        if (_ordered.Length < list.IndexCount) _ordered = new int[list.Indices.Length];
        int next = 0;
        for (int g = 0; g < _groups.Count; g++)
        {
            int first = next;
            for (int i = 0; i < count; i++)
            {
                if (_groupOf[i] != g) continue;
                var draw = list.Draws[i];
                list.Indices.AsSpan(draw.FirstIndex, draw.IndexCount).CopyTo(_ordered.AsSpan(next));
                next += draw.IndexCount;
            }
            _groups[g] = _groups[g] with { Look = _groups[g].Look with { FirstIndex = first, IndexCount = next - first } };
        }
        _ordered.AsSpan(0, next).CopyTo(list.Indices);
        list.Draws.Clear();
        foreach (var group in _groups) list.Draws.Add(group.Look);
    }

    /// <summary>The last one that looks the same, if all that was drawn after it lies elsewhere; else a new one.</summary>
    int GroupFor(in UiDraw draw, in UiRect room)
    {
        var look = draw with { FirstIndex = 0, IndexCount = 0 };
        for (int g = _groups.Count - 1; g >= 0; g--)
        {
            var group = _groups[g];
            if (group.Look == look)
            {
                _groups[g] = new(look, new(Vector2.Min(group.Room.Min, room.Min), Vector2.Max(group.Room.Max, room.Max)));
                return g;
            }
            if (!group.Room.CutBy(room).IsEmpty) break;
        }
        _groups.Add(new(look, room));
        return _groups.Count - 1;
    }

    static UiRect RoomOf(UiDrawList list, in UiDraw draw)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        int first = list.Indices[draw.FirstIndex], last = list.Indices[draw.FirstIndex + draw.IndexCount - 1];
        foreach (ref var corner in list.Corners.AsSpan(first, last - first + 1))
            (min, max) = (Vector2.Min(min, corner.Position), Vector2.Max(max, corner.Position));
        return new(min, max);
    }
}
