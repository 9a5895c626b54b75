using static World.Noise;

namespace World;

// Wide open land gets company: trees, rocks and what people left, in groups with room between them.
public abstract partial class Place
{
    const int Look = 36;   // how finely empty stretches are looked for
    const float Striking = 1000;   // what is seen from less far does not break up a view

    /// <summary>
    /// Sets out a group in the middle of the widest empty stretch, again and again, until everybody has something to look at within reach.
    /// </summary>
    protected void Enliven(Func<float, float, float> reach, Action<Vector2> group)
    {
        var spots = new List<(Vector2 At, float Reach)>();
        for (float z = All.Z0 + Look; z < All.Z1; z += Look) for (float x = All.X0 + Look; x < All.X1; x += Look)
            if (reach(x, z) is > 0 and var far && Free(x, z, 40, 26) && Land.Slope(x, z) < 0.5f && WaterOver(x, z) < -4) spots.Add((new(x, z), far));
        float[] away = [.. spots.Select(_ => float.MaxValue)];
        for (int known = 0; spots.Count > 0;)
        {
            Vector2[] more = [.. Things.Skip(known).Where(t => t.Part.Seen > Striking).Select(t => new Vector2(t.Pose.M41, t.Pose.M43))];
            known = Things.Count;
            Parallel.For(0, away.Length, i =>
            {
                foreach (var thing in more) away[i] = MathF.Min(away[i], Vector2.Distance(thing, spots[i].At));
            });
            int widest = Enumerable.Range(0, away.Length).MaxBy(i => away[i] - spots[i].Reach);
            if (away[widest] <= spots[widest].Reach) return;
            group(spots[widest].At);
            away[widest] = 0;   // also where the group found no room
        }
    }

    /// <summary>The region in the middle, where a town leaves no room for anything else.</summary>
    protected Area Heart =>
        new(Corner.X + Land.Region, Corner.Y + Land.Region, Corner.X + 2 * Land.Region, Corner.Y + 2 * Land.Region);

    /// <summary>Things as they stand by themselves: the first in the middle, the others round it, never in a row.</summary>
    protected void Gather(Vector2 at, float room, params (Kind Kind, float Size)[] members)
    {
        float turn = Hash((int)at.X, (int)at.Y, 81) * MathF.Tau;
        for (int i = 0; i < members.Length; i++)
        {
            float Chance(int k) => Hash((int)at.X + i, (int)at.Y, k);
            float a = turn + i * 2.4f + 0.7f * Chance(82), r = room * MathF.Sqrt(i) * (0.75f + 0.5f * Chance(83)), x = at.X + MathF.Cos(a) * r,
                z = at.Y + MathF.Sin(a) * r;
            if (Free(x, z, 8, 16) && Land.Slope(x, z) < 0.7f && WaterOver(x, z) < -3) Plant(members[i].Kind, x, z, members[i].Size, Chance);
        }
    }

    /// <summary>One of several choices, always the same at a place.</summary>
    protected static T Pick<T>(Vector2 at, params T[] choices) => choices[(int)(Hash((int)at.X, (int)at.Y, 84) * choices.Length)];
}
