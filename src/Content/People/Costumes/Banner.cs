/*
 * Builds a flag on a pole as a Wear of its own: a leaning pole with a cross arm, a bucket with
 * hoops, a tip and the cloth. Make finds a point behind the trunk at Waist and places the pieces
 * from it or from the top of the pole, so a change to either carries through. All of it hangs
 * wholly on the joint Held, so the flag moves as one stiff thing and the waves of the cloth are
 * fixed in its shape.
 */
namespace Humans;

/// <summary>A golden flag with a dragon, on a pole that stands in a leather bucket behind the belt.</summary>
public static class Banner
{
    const float Height = 23.8f;   // higher, the buttons of the mall would hide it on whoever tries it on and hovers
    const float Waist = 11.1f;
    const Joint Held = Joint.Spine;   // moves with the belt

    static readonly Vector3 Red = Dyes.Of(0.56f, 0.10f, 0.10f);

    public static Wear Make(BodyShape shape)
    {
        var w = new Wear(shape);
        w.On(Slot.None);
        var foot = shape.TrunkPoint(180, Waist, 0.86f);
        // The top lies 0.75 further back than the foot, about 12.7 below it, so the pole leans
        // back some 0.06 per unit of height. The 0.065 in the cloth follows that lean and must
        // change with it.
        Vector3 top = new(0, Height, foot.Z + 0.75f);
        var pole = new Cage();
        Forge.Bar(pole, [foot, Vector3.Lerp(foot, top, 0.5f), top], _ => 0.20f, _ => 0.20f, Vector3.UnitZ, 4);
        Vector3 arm = new(-0.2f, Height - 0.6f, top.Z - 0.05f);
        Forge.Bar(pole, [arm, arm with { X = 3.3f }], _ => 0.14f, _ => 0.14f, Vector3.UnitZ, 2);
        w.Rigid("pole", pole, Stuff.Hide, Dyes.Of(0.30f, 0.18f, 0.12f), Held);
        w.Rigid("bucket", Round(foot, [(-0.62f, 0.05f), (-0.6f, 0.27f), (0.9f, 0.36f), (0.94f, 0.24f)]), Stuff.Hide,
            Dyes.Of(0.42f, 0.25f, 0.15f), Held);
        foreach (float y in new[] { -0.35f, 0.78f })
            w.Rigid("hoop", Round(foot, [(y - 0.1f, 0.3f), (y - 0.08f, 0.4f), (y + 0.08f, 0.41f), (y + 0.1f, 0.3f)]), Stuff.Gold,
                Dyes.Gilt, Held);
        var tip = new Cage();
        Forge.Gem(tip, top + new Vector3(0, 0.1f, 0), 0.30f, 1.6f);
        w.Rigid("tip", tip, Stuff.Gold, Dyes.Gilt, Held);
        var cloth = new Cage();
        int[]? before = null;
        const int rows = 9, across = 8;
        for (int r = 0; r < rows; r++)
        {
            float t = r / (rows - 1f);
            int[] ring = Enumerable.Range(0, across + 1).Select(k =>
            {
                // Only the last row dips, by 1.0 in the middle (s = 0.5) and by nothing at the
                // corners: the hem runs from 16.55 down to a point at 15.55.
                float s = k / (float)across, y = Height - 0.65f - 6.6f * t - (r == rows - 1 ? 1.0f * (1 - MathF.Abs(2 * s - 1)) : 0);
                return cloth.Add(new(0.15f + 3.0f * s, y, top.Z - 0.02f - (Height - y) * 0.065f + 0.32f * t * MathF.Sin(s * 5 + t * 3)),
                    Rig.Only(Held));
            }).ToArray();
            // The texture runs upwards, 1 at the arm and 0 at the hem; the first strip spans 1 to
            // 0.875.
            if (before != null) cloth.Loft(before, ring, false, 0, 1 - t + 1f / (rows - 1), 1 - t);
            before = ring;
        }
        w.Add("flag", cloth, Stuff.Silk, Paints.Sheet(f =>
        {
            f.Ground(Dyes.Gilt * 1.05f, Dyes.Gilt * 0.85f).Weave(Dyes.Gilt, 0.1f).Border(0.10f, 0.18f, Red, Dyes.Gilt, 8).Patch(0, 0, 0.05f, 1, Red)
                .Patch(0.95f, 0, 1, 1, Red).Sign(DragonSign.Outline, 0.5f, 0.6f, 0.43f, Red).Clouds(1, 0.9f, 0.07f, Red, 1)
                .Clouds(1, 0.28f, 0.07f, Red, 1);
        }, 256, 512));
        return w;
    }

    /// <summary>Round the pole, by heights above a place on it and half widths.</summary>
    static Cage Round(Vector3 at, (float Up, float Radius)[] rows)
    {
        const int around = 10;
        var c = new Cage();
        int[]? before = null;
        foreach (var (up, radius) in rows)
        {
            int[] ring = [.. Enumerable.Range(0, around).Select(k =>
            {
                var (sin, cos) = MathF.SinCos(k * MathF.Tau / around);
                return c.Add(at + new Vector3(cos * radius, up, sin * radius), Rig.Only(Held));
            })];
            if (before != null) c.Loft(before, ring, true);
            before = ring;
        }
        // The centre handed over is the point of the axis level with p.
        return c.Outward(p => at with { Y = p.Y });
    }
}
