namespace Atlas;

/// <summary>Somebody who walks as a player does: a way from the grid, steps by the rules of the body.</summary>
public static class Journey
{
    public const float Quick = 1.1f, Slow = 2.8f;   // steps of a run when frames are short or long
    const float Near = 9;   // counts as there

    /// <summary>Walks to a goal. Gives the places passed (every 30 steps), where it ended, and how far that is from the goal.</summary>
    public static (List<Vector3> Trail, Vector3 End, float Short) Go(Solids solids, Grid grid, World.Area bounds, Vector3 from,
        Vector3 goal, float step = Quick)
    {
        var feet = new Footing(solids, grid);
        var stride = new Stride(feet, bounds);
        var ways = QelWorldNavGrid.TryRead("", grid.Save(), out var read) ? read : throw new InvalidDataException("The game can't read the grid.");
        List<Vector3> way = [];
        var at = from;
        var trail = new List<Vector3> { at };
        int steps = 0;
        for (int plan = 0; plan < 5; plan++)
        {
            ways.FindPath(at, goal, way);
            foreach (var point in way)
            {
                float best = Away(at, point);
                int idle = 0;
                float reach = point == goal ? 1.5f : 3;
                while (best > reach && idle < 90)
                {
                    at = stride.Take(at, (point - at) with { Y = 0 }, MathF.Min(step, Away(at, point)));
                    if (++steps % 30 == 0) trail.Add(at);
                    float left = Away(at, point);
                    if (left < best - 0.2f)
                    {
                        best = left;
                        idle = 0;
                    }
                    else idle++;
                }
                if (idle >= 90) break;
            }
            if (Away(at, goal) < Near) break;
        }
        trail.Add(at);
        return (trail, at, Away(at, goal));
    }

    static float Away(Vector3 a, Vector3 b) => Vector2.Distance(new(a.X, a.Z), new(b.X, b.Z));
}
