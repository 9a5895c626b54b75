using static Humans.Smithy;

namespace Humans;

/// <summary>Straight sword, sabre, spear and great blade of the east.</summary>
static class EastBlades
{
    public static Thing StraightSword(int look)
    {
        var t = New("east sword", -0.149f, -0.149f, 0.15f);
        var h = t.Handle;
        float wide = 0.23f + 0.03f * look;
        t.Add(Forge.Blade(h, 0.72f, 6.0f + 0.35f * look,
            s => wide * (s < 0.9f ? 1 - 0.28f * s : (1 - 0.28f * s) * MathF.Sqrt(MathF.Max(0, (1 - s) / 0.1f)))), Steel,
            Forge.PaintBlade(White * (0.95f + 0.05f * look), Gold, look, true));
        Grip(t, 0.95f, 0.55f, look == 0 ? Oak : look == 1 ? Crimson : Ebony, Gold, look, 0.19f);
        // A guard like two clouds that lean towards the blade.
        t.Add(Of(c =>
        {
            foreach (int s in new[] { 1, -1 })
            {
                Forge.Bar(c, [
                    new(h.X, h.Y, -0.66f), new(h.X + s * 0.32f, h.Y, -0.70f), new(h.X + s * (0.55f + 0.08f * look), h.Y, -0.90f),
                    new(h.X + s * (0.44f + 0.06f * look), h.Y, -1.08f - 0.07f * look), new(h.X + s * 0.32f, h.Y, -0.96f)
                ], w => 0.30f - 0.20f * w, w => 0.24f - 0.1f * w, Vector3.UnitY, 9);
            }
            if (look > 0) Forge.Turn(c, h, [(-1.35f, 0.02f), (-1.1f, wide * 0.8f), (-0.7f, wide * 1.2f)], 8, 0.5f);
        }), Rich, colour: Metal(look));
        if (look > 1)
            t.Add(Of(c =>
            {
                Forge.Gem(c, new(h.X, h.Y + 0.13f, -0.78f), 0.11f);
                Forge.Gem(c, new(h.X, h.Y - 0.13f, -0.78f), 0.11f);
            }), Glow(Jade, 0.5f), colour: Jade);
        if (look > 0) Tassel(t, new(h.X, h.Y, 1.28f), 1.1f + 0.5f * look, look == 1 ? Crimson : Jade * 0.7f, new(0.12f, 0.05f, 0.9f));
        return t.Done();
    }

    public static Thing Sabre(int look)
    {
        var t = New("east blade", -0.04f, -0.117f, 0.13f);
        var h = t.Handle;
        float L = 5.8f + 0.3f * look;
        // Narrow at the guard, broad before the slanting tip, bent back.
        t.Add(Forge.Blade(h, 0.66f, L, s => (0.24f + (0.20f + 0.05f * look) * Soft.Step(0.1f, 0.8f, s)) * (s < 0.8f ? 1
            : MathF.Max(0.02f, 1 - MathF.Pow((s - 0.8f) / 0.2f, 1.4f))), s => 0.12f - 0.15f * s + 0.85f * s * s * s, 0.09f, false, 13), Steel,
            Forge.PaintBlade(White * 0.97f, look == 1 ? Crimson : Gold, look, false));
        Grip(t, 0.95f, 0.5f, look == 0 ? Ebony : Crimson, look == 2 ? Gold : Ivory, look, 0);
        t.Add(Of(c =>
        {
            Forge.Turn(c, h, [
                (-0.74f, 0.08f), (-0.73f, 0.40f + 0.04f * look), (-0.64f, 0.43f + 0.04f * look), (-0.56f, 0.3f), (-0.55f, 0.1f)
            ], 10, 0.72f);
            Forge.Bar(c, Enumerable.Range(0, 9).Select(i =>
            {
                float a = i * MathF.Tau / 8;
                return new Vector3(h.X + MathF.Sin(a) * 0.24f, h.Y, 1.2f - MathF.Cos(a) * 0.24f);
            }).ToArray(), _ => 0.11f, _ => 0.11f, Vector3.UnitY, 13, true);
            if (look > 1)
                Forge.Bar(c, [
                    new(h.X + 0.3f, h.Y, -0.7f), new(h.X + 0.42f, h.Y, -1.4f), new(h.X + 0.34f, h.Y, -2.2f), new(h.X + 0.44f, h.Y, -2.9f)
                ], w => 0.16f * (1 - w) + 0.03f, _ => 0.12f, Vector3.UnitY, 8);
        }), Rich, colour: Metal(look));
        Tassel(t, new(h.X, h.Y, 1.44f), 1.0f + 0.4f * look, look == 2 ? new(0.85f, 0.55f, 0.15f) : Crimson, new(0.15f, 0.05f, 0.9f), 0.18f);
        return t.Done();
    }

    public static Thing Spear(int look)
    {
        var (x, y, grip) = look switch { 0 => (0.117f, -0.22f, 0.191f), 1 => (0.065f, -0.062f, 0.12f), _ => (0.119f, -0.179f, 0.208f) };
        var t = New("spear", x, y, grip);
        var h = t.Handle;
        Shaft(t, 6.0f, 7.7f, 0.08f + grip * 0.4f, look == 0 ? Oak : look == 1 ? Crimson * 0.9f : Ebony, look);
        t.Add(Forge.Blade(h, 8.0f, 2.0f + 0.25f * look, s => (0.34f + 0.05f * look) * (s < 0.28f ? 0.35f + 0.65f * Soft.Step(0, 0.28f, s)
            : MathF.Pow(MathF.Max(0.001f, 1 - (s - 0.28f) / 0.72f), 0.8f)), null, 0.11f, true, 10), Steel, Forge.PaintBlade(White, Gold, look, true));
        t.Add(Of(c =>
        {
            Forge.Turn(c, h, [(-8.1f, 0.10f), (-7.9f, 0.17f), (-7.75f, 0.12f), (-7.5f, 0.20f), (-7.3f, 0.13f)]);
            if (look > 0) foreach (int s in new[] { 1, -1 })
                Forge.Bar(c, [
                    new(h.X, h.Y, -7.9f), new(h.X + s * 0.5f, h.Y, -8.0f), new(h.X + s * (0.62f + 0.12f * look), h.Y, -8.5f),
                    new(h.X + s * (0.48f + 0.12f * look), h.Y, -8.9f - 0.2f * look)
                ], w => 0.24f - 0.2f * w, w => 0.14f - 0.09f * w, Vector3.UnitY, 8);
        }), Rich, colour: Metal(look));
        t.Add(Of(c =>
        {
            for (int i = 0; i < 9; i++)
            {
                float a = i * MathF.Tau / 9;
                Forge.Bar(c, [
                    new(h.X, h.Y, -7.55f), new(h.X + MathF.Cos(a) * 0.34f, h.Y + MathF.Sin(a) * 0.34f, -7.3f),
                    new(h.X + MathF.Cos(a) * 0.30f, h.Y + MathF.Sin(a) * 0.30f, -6.55f - 0.15f * (i % 2))
                ], w => 0.12f + 0.14f * w, _ => 0.05f, new(MathF.Cos(a), MathF.Sin(a), 0), 5);
            }
        }), Cloth, colour: look == 2 ? new(0.82f, 0.50f, 0.12f) : new(0.62f, 0.09f, 0.07f));
        return t.Done();
    }

    /// <summary>As long as a spear, whose movements it shares, and above the shoulder of whoever carries it.</summary>
    public static Thing Glaive(int look)
    {
        var (x, y, grip) = look switch { 0 => (0.064f, -0.098f, 0.135f), 1 => (0.115f, -0.101f, 0.175f), _ => (0.117f, -0.266f, 0.239f) };
        var t = New("great blade", x, y, grip);
        var h = t.Handle;
        Shaft(t, 5.6f, 4.5f, 0.1f + grip * 0.4f, look == 1 ? Night : look == 2 ? Ebony : Oak, look);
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
            Forge.Turn(c, h, [(-5.3f, 0.12f), (-4.95f, 0.29f), (-4.7f, 0.24f), (-4.5f, 0.33f), (-4.15f, 0.2f), (-3.7f, 0.18f)]);
            if (look > 0)
                Forge.Bar(c, [
                    new(h.X - 0.05f, h.Y, -4.5f), new(h.X - 0.48f, h.Y, -4.65f), new(h.X - 0.7f, h.Y, -5.1f), new(h.X - 0.48f, h.Y, -5.4f)
                ], w => 0.26f - 0.17f * w, _ => 0.22f, Vector3.UnitY, 8);
        }), Rich, colour: Metal(look));
        Tassel(t, new(h.X + 0.15f, h.Y, -4.25f), 1.5f, look == 1 ? Jade * 0.6f : Crimson, new(0.25f, 0.05f, 0.8f), 0.26f);
        if (look > 1) t.Add(Of(c => Forge.Gem(c, new(h.X, h.Y, -4.6f), 0.32f, 0.8f)), Glow(Jade, 0.4f), colour: Jade);
        return t.Done();
    }
}
