using World;

namespace Atlas;

/// <summary>Where players look from.</summary>
public static class Eyes
{
    /// <summary>
    /// The player's own camera behind a person at a place of the game, looking to a heading and down by a pitch, in degrees (0 = north, 90 = east).
    /// </summary>
    public static View Behind(Cluster c, string name, float x, float z, float heading, Hour hour, float pitch = 12) =>
        Follow(c, name, () => (new(x, Standing(c, x, z), z), heading), hour, pitch);

    /// <summary>The same on the way from the spawn to a goal, after a share of it.</summary>
    public static View OnTheWay(Cluster c, string name, Vector2 goal, float share, Hour hour, float pitch = 12) => Follow(c, name, () =>
    {
        var trail = Journey.Go(c.Solids, c.Grid, c.Area, c.Spawn with { Y = Standing(c, c.Spawn.X, c.Spawn.Z) }, new(goal.X, 0, goal.Y)).Trail;
        int at = (int)(share * (trail.Count - 1)), next = Math.Min(at + 4, trail.Count - 1);
        if (next == at) at = Math.Max(0, at - 3);
        var d = trail[next] - trail[at];
        return (trail[at], MathF.Atan2(d.X, d.Z) * 180 / MathF.PI);
    }, hour, pitch);

    static View Follow(Cluster c, string name, Func<(Vector3 Feet, float Heading)> stand, Hour hour, float pitch)
    {
        const float boom = 90, rise = 22;
        float p = pitch * MathF.PI / 180;
        var here = new Lazy<(Vector3 Feet, float Yaw)>(() =>
        {
            var (feet, heading) = stand();
            return (feet - c.Shift, heading * MathF.PI / 180);
        });
        Figure[] people = [new(0, _ => here.Value.Feet, 0), .. c.People.Values.Select((p, i) => Townsman(c, p, i))];
        return new View(name, map =>
        {
            var (feet, yaw) = here.Value;
            people[0] = people[0] with { Turn = yaw + MathF.PI };
            var ahead = new Vector3(MathF.Sin(yaw) * MathF.Cos(p), -MathF.Sin(p), MathF.Cos(yaw) * MathF.Cos(p));
            var eye = feet + new Vector3(0, rise, 0) - ahead * boom;
            eye.Y = MathF.Max(eye.Y, map.Land.On(eye.X, eye.Z) + 6);
            return (eye, ahead);
        }, 56, hour)
        { Shadow = 560, Figures = people };
    }

    /// <summary>Somebody of the town, who looks to where travellers arrive.</summary>
    static Figure Townsman(Cluster c, Vector2 at, int who) =>
        new(1 + who % 5, _ => new Vector3(at.X, Standing(c, at.X, at.Y), at.Y) - c.Shift, MathF.Atan2(c.Spawn.X - at.X, c.Spawn.Z - at.Y) + MathF.PI);

    static float Standing(Cluster c, float x, float z)
    {
        var feet = new Footing(c.Solids);
        float land = feet.Height(x, z, 0, true), top = feet.Height(x, z, 0, false);
        return top < land + 40 ? top : land;
    }

    /// <summary>A fixed eye of the game, at a heading and a pitch in degrees.</summary>
    public static View Fixed(Cluster c, string name, Vector3 eye, float heading, float pitch, Hour hour, float shadow = 260)
    {
        float h = heading * MathF.PI / 180, p = pitch * MathF.PI / 180;
        eye -= c.Shift;
        return new View(name, eye, eye + new Vector3(MathF.Sin(h) * MathF.Cos(p), -MathF.Sin(p), MathF.Cos(h) * MathF.Cos(p)), 60, hour, shadow);
    }
}
