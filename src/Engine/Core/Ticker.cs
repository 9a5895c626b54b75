/*
 * Calls Started, Tick and LateTick on components, and logs what one of them throws so that the
 * others still get their turn. Enter puts a component into the lists its callbacks need, and Leave
 * empties the slots noted in the component. Leaving only makes a hole, which the next pass closes
 * before its first call, so slots hold still while a pass runs.
 */
namespace Engine;

/// <summary>
/// Who gets Started, Tick and LateTick (the update loop). Lists hold running components only and keep the order in which these began to run.
/// </summary>
sealed class Ticker
{
    /// <summary>Components in order, with holes that close between two passes.</summary>
    sealed class Row
    {
        public Component?[] Items = new Component?[64];
        public int Count;
        int _holes;

        public int Add(Component c)
        {
            if (Count == Items.Length) Array.Resize(ref Items, Count * 2);
            Items[Count] = c;
            return Count++;
        }

        public void Remove(int slot)
        {
            Items[slot] = null;
            _holes++;
        }

        public void Close(bool late)
        {
            if (_holes == 0) return;
            int to = 0;
            for (int from = 0; from < Count; from++)
            {
                var c = Items[from];
                if (c is null) continue;
                // The component's own note must move with it: with slots A, hole, C, the last goes
                // from 2 to 1, and Leave would otherwise empty the wrong slot.
                if (late) c.LateSlot = to;
                else c.TickSlot = to;
                Items[to++] = c;
            }
            Array.Clear(Items, to, Count - to);
            Count = to;
            _holes = 0;
        }
    }

    readonly Row _ticks = new();
    readonly SortedList<int, Row> _late = [];
    readonly List<Component> _starting = [];

    static Ticker S => HostState<Ticker>.Value;

    internal static void Enter(Component c, Component.CallbackKinds calls)
    {
        var s = S;
        if (calls.Started && !c.HasStarted && !c.StartQueued)
        {
            c.StartQueued = true;
            s._starting.Add(c);
        }
        if (calls.Tick) c.TickSlot = s._ticks.Add(c);
        if (!calls.LateTick) return;
        if (!s._late.TryGetValue(c.LateOrder, out var row)) s._late.Add(c.LateOrder, row = new());
        c.LateSlot = row.Add(c);
    }

    internal static void Leave(Component c)
    {
        var s = S;
        if (c.TickSlot >= 0) s._ticks.Remove(c.TickSlot);
        // LateOrder finds the row again, so it must stay the same from Enter to Leave.
        if (c.LateSlot >= 0) s._late[c.LateOrder].Remove(c.LateSlot);
        c.TickSlot = c.LateSlot = -1;
    }

    internal static void Start()
    {
        var list = S._starting;
        // Count is read anew each time, so a component queued by another's Started is started in
        // this same pass.
        for (int i = 0; i < list.Count; i++)
        {
            var c = list[i];
            // Cleared before the check, so that Enter can queue a component that was skipped here.
            c.StartQueued = false;
            if (!c.Running || c.Gone) continue;   // asked again when it runs
            // Set before the call: a Started that throws is not run again.
            c.HasStarted = true;
            try { c.Started(); }
            catch (Exception e) { Log.Caught(e, $"{c.GetType().Name}.Started"); }
        }
        list.Clear();
    }

    internal static void Tick()
    {
        var row = S._ticks;
        row.Close(false);
        int count = row.Count;   // who joins during the pass begins in the next frame
        for (int i = 0; i < count; i++)
        {
            var c = row.Items[i];
            // Started comes first; whoever still waits for it gets no Tick.
            if (c is null || c.StartQueued) continue;
            try { c.Tick(); }
            catch (Exception e) { Log.Caught(e, $"{c.GetType().Name}.Tick"); }
        }
    }

    internal static void LateTick()
    {
        var rows = S._late;
        // Rows come sorted by LateOrder, lowest first; within a row, the order of entering counts.
        for (int r = 0; r < rows.Count; r++)
        {
            var row = rows.Values[r];
            row.Close(true);
            int count = row.Count;
            for (int i = 0; i < count; i++)
            {
                var c = row.Items[i];
                if (c is null || c.StartQueued) continue;
                try { c.LateTick(); }
                catch (Exception e) { Log.Caught(e, $"{c.GetType().Name}.LateTick"); }
            }
        }
    }
}
