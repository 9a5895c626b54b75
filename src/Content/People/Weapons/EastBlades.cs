/*
 * Forges the east's straight sword, sabre, spear and glaive from a rank. Each method asks Temper
 * for the material, opens a Thing with its handle, adds blade, grip or shaft, fittings and stones
 * around that handle, and returns it through Done. The weapon lies along z: the blade is at
 * negative z and the pommel at positive z. Blade profiles are functions of s, from 0 at the root
 * to 1 at the point, that give the width and, for curved blades, the sideways shift.
 */
using static Humans.Smithy;

namespace Humans;

/// <summary>Straight sword, sabre, spear and great blade of the east.</summary>
static class EastBlades
{
    public static Thing StraightSword(Rank rank)
    {
        var m = Temper.Of(rank);
        var t = New("east sword", -0.149f, -0.149f, 0.15f);
        var h = t.Handle;
        float wide = 0.26f + 0.07f * m.Rich;
        // The width shrinks by 26 percent along the blade and closes in a rounded point over the
        // last 12 percent. With Rich 0 it is 0.26 at the guard and about 0.2 at s = 0.88, where
        // the root term is still 1, so there is no step. Max keeps rounding from putting a
        // negative number under the root.
        Blade(t, m, 0.72f, 6.0f + 0.7f * m.Rich,
            s => wide * (1 - 0.26f * s) * (s < 0.88f ? 1 : MathF.Sqrt(MathF.Max(0, (1 - s) / 0.12f))));
        Grip(t, m, 0.95f, 0.55f, 0.19f);
        t.Add(Of(c => Fittings.Guard(c, h, -0.68f, m, 0.78f)), Rich, colour: m.Fitting);
        t.Stones(m, 0.11f, new(h.X, h.Y + 0.17f, -0.7f), new(h.X, h.Y - 0.17f, -0.7f));
        // The lowest degree has no tassel. It is crimson up to degree 3 and takes the colour of
        // the wrap above that.
        if (m.Degree > 1) Tassel(t, new(h.X, h.Y, 1.34f), 1 + 0.9f * m.Rich, m.Degree < 4 ? Crimson : m.Wrap, new(0.12f, 0.05f, 0.9f));
        return t.Done();
    }

    /// <summary>
    /// With Rich 0 the blade widens from 0.27 to 0.47 at s = 0.8 and then slants to the tip, where
    /// 2 percent of the width is kept so that it does not collapse. The cubic term bends it back:
    /// the shift is 0.12 at the guard and 0.82 at the point.
    /// </summary>
    public static Thing Sabre(Rank rank)
    {
        var m = Temper.Of(rank);
        var t = New("east blade", -0.04f, -0.117f, 0.13f);
        var h = t.Handle;
        // Narrow at the guard, broad before the slanting tip, bent back.
        Blade(t, m, 0.66f, 5.8f + 0.6f * m.Rich, s => (0.27f + (0.20f + 0.08f * m.Rich) * Soft.Step(0.1f, 0.8f, s)) * (s < 0.8f ? 1
            : MathF.Max(0.02f, 1 - MathF.Pow((s - 0.8f) / 0.2f, 1.4f))), s => 0.12f - 0.15f * s + 0.85f * s * s * s, 0.1f, false);
        Grip(t, m, 0.95f, 0.5f, 0);
        t.Add(Of(c =>
        {
            if (m.Degree < 4) Forge.Turn(c, h, [(-0.74f, 0.08f), (-0.73f, 0.44f), (-0.64f, 0.47f), (-0.56f, 0.3f), (-0.55f, 0.1f)], 10, 0.72f);
            else Fittings.Guard(c, h, -0.66f, m, 0.76f);
            // Leaves just this lambda: the plainest sabre keeps its guard but gets no ring at the
            // pommel.
            if (m.Degree == 1) return;
            // Nine points at steps of 45 degrees, the last falling on the first, close a ring of
            // radius 0.26 around z = 1.2.
            Forge.Bar(c, Enumerable.Range(0, 9).Select(i =>
            {
                float a = i * MathF.Tau / 8;
                return new Vector3(h.X + MathF.Sin(a) * 0.26f, h.Y, 1.2f - MathF.Cos(a) * 0.26f);
            }).ToArray(), _ => 0.12f, _ => 0.12f, Vector3.UnitY, 11, true);
        }), Rich, colour: m.Fitting);
        t.Stones(m, 0.11f, new(h.X, h.Y + 0.18f, -0.66f), new(h.X, h.Y - 0.18f, -0.66f));
        // Hangs at 1.44, near the far side of the ring, which exists from degree 2, so a tassel
        // from degree 3 has something to hang from.
        if (m.Degree > 2) Tassel(t, new(h.X, h.Y, 1.44f), 1 + 0.8f * m.Rich, m.Degree < 5 ? Crimson : m.Wrap, new(0.15f, 0.05f, 0.9f), 0.18f);
        return t.Done();
    }

    /// <summary>Handles as in the game's table of grips.</summary>
    static readonly (float X, float Y, float Radius)[] SpearGrips =
    [
        (0.117f, -0.22f, 0.191f), (0.131f, -0.112f, 0.177f), (0.121f, -0.075f, 0.162f), (0.065f, -0.062f, 0.12f), (0.088f, -0.13f, 0.167f),
        (0.115f, -0.183f, 0.205f), (0.119f, -0.179f, 0.208f), (0.08f, -0.2f, 0.254f)
    ];

    public static Thing Spear(Rank rank)
    {
        var m = Temper.Of(rank);
        // One grip for each degree from 1 to 8; another degree would run outside the table.
        var (x, y, grip) = SpearGrips[m.Degree - 1];
        var t = New("spear", x, y, grip);
        var h = t.Handle;
        // The shaft grows with the grip, so it fills the hand: a grip of 0.191 gives 0.156.
        Shaft(t, 6.0f, 7.7f, 0.08f + grip * 0.4f, m.Wood, m.Fitting, m.Degree > 2);
        // The head starts at 35 percent of its width, is full at s = 0.28 and narrows from there
        // to the point. Both halves give 1 at 0.28. Max keeps the base of the power above zero.
        Blade(t, m, 8.0f, 2.3f + 0.9f * m.Rich, s => (0.42f + 0.12f * m.Rich) * (s < 0.28f ? 0.35f + 0.65f * Soft.Step(0, 0.28f, s)
            : MathF.Pow(MathF.Max(0.001f, 1 - (s - 0.28f) / 0.72f), 0.8f)), thick: 0.13f);
        t.Add(Of(c =>
        {
            Forge.Turn(c, h, [(-8.1f, 0.10f), (-7.9f, 0.19f), (-7.75f, 0.13f), (-7.5f, 0.22f), (-7.3f, 0.13f)]);
            if (m.Degree > 3) Fittings.Guard(c, h, -7.95f, m, 0.8f);
        }), Rich, colour: m.Fitting);
        // Same limit as the guard above, since the stones are placed at its height; change both
        // together.
        if (m.Degree > 3) t.Stones(m, 0.14f, new(h.X, h.Y + 0.2f, -7.95f), new(h.X, h.Y - 0.2f, -7.95f));
        if (m.Degree > 1) t.Add(Of(c =>
        {
            // Nine strands spread from the shaft at 40-degree steps and fall back towards the
            // hand. Even ones end at -6.55 and odd ones at -6.70, which makes the fringe uneven.
            for (int i = 0; i < 9; i++)
            {
                float a = i * MathF.Tau / 9;
                Forge.Bar(c, [
                    new(h.X, h.Y, -7.55f), new(h.X + MathF.Cos(a) * 0.34f, h.Y + MathF.Sin(a) * 0.34f, -7.3f),
                    new(h.X + MathF.Cos(a) * 0.30f, h.Y + MathF.Sin(a) * 0.30f, -6.55f - 0.15f * (i % 2))
                ], w => 0.12f + 0.14f * w, _ => 0.05f, new(MathF.Cos(a), MathF.Sin(a), 0), 5, slim: true);
            }
        }), Cloth, colour: m.Degree < 5 ? new(0.62f, 0.09f, 0.07f) : m.Wrap);
        return t.Done();
    }

    /// <summary>As long as a spear, whose movements it shares, and above the shoulder of whoever carries it.</summary>
    public static Thing Glaive(Rank rank)
    {
        // Here the rank is used as a number from 0, while m.Degree still steers the tassel and its
        // colour.
        int look = rank;
        var m = Temper.Of(rank);
        // Values above 1 share the last grip, and it fixes the shaft's thickness too.
        var (x, y, grip) = look switch { 0 => (0.064f, -0.098f, 0.135f), 1 => (0.115f, -0.101f, 0.175f), _ => (0.117f, -0.266f, 0.239f) };
        var t = New("great blade", x, y, grip);
        var h = t.Handle;
        Shaft(t, 5.6f, 4.5f, 0.1f + grip * 0.4f, m.Wood, look);
        // The blade lengthens by 0.3 per look. In the profile below, the 0.14 starts the sine
        // above zero, so the root is already about 0.5 wide at look 0, and the last 34 percent
        // close to the point. The shift first goes forward, to about -0.21 halfway, then back to
        // 0.85 at the tip.
        float L = 5.6f + 0.3f * look;
        // Broad above the socket, then one long curve to the point.
        t.Add(Forge.Blade(h, 4.6f, L, s => (0.30f + (0.46f + 0.07f * look) * MathF.Sin(MathF.PI * MathF.Min(1, s * 0.86f + 0.14f)))
            * MathF.Pow(MathF.Max(0.001f, MathF.Min(1, (1 - s) / 0.34f)), 0.8f), s => -0.42f * MathF.Sin(s * MathF.PI) + 0.85f * s * s, 0.13f,
            false, 15), Steel, Forge.PaintBlade(White, look == 1 ? Jade : Gold, look, false));
        t.Add(Of(c =>
        {
            // A hook at the back catches what the blade has missed.
            Forge.Bar(c, [
                new(h.X + 0.20f, h.Y, -5.9f), new(h.X + 0.72f, h.Y, -6.2f), new(h.X + 1.02f + 0.08f * look, h.Y, -6.95f)
            ], w => 0.42f - 0.38f * w, w => 0.15f - 0.09f * w, Vector3.UnitY, 6);
            // The rings of the socket enclose the root of the blade, which begins at 4.6.
            Forge.Turn(c, h, [(-5.3f, 0.12f), (-4.95f, 0.29f), (-4.7f, 0.24f), (-4.5f, 0.33f), (-4.15f, 0.2f), (-3.7f, 0.18f)]);
            // A second, curled hook on the side opposite the first, from look 1 on.
            if (look > 0)
                Forge.Bar(c, [
                    new(h.X - 0.05f, h.Y, -4.5f), new(h.X - 0.48f, h.Y, -4.65f), new(h.X - 0.7f, h.Y, -5.1f), new(h.X - 0.48f, h.Y, -5.4f)
                ], w => 0.26f - 0.17f * w, _ => 0.22f, Vector3.UnitY, 8);
        }), Rich, colour: Metal(look));
        if (m.Degree > 1)
            Tassel(t, new(h.X + 0.15f, h.Y, -4.25f), 1.5f, m.Degree == 2 ? Crimson : m.Wrap * 1.3f, new(0.25f, 0.05f, 0.8f), 0.26f);
        // Set in the middle of the socket, for the highest looks alone, and with a glowing
        // material of its own, so it cannot share the part above.
        if (look > 1) t.Add(Of(c => Forge.Gem(c, new(h.X, h.Y, -4.6f), 0.32f, 0.8f)), Glow(Jade, 0.4f), colour: Jade);
        return t.Done();
    }
}
