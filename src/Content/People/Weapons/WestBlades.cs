using static Humans.Smithy;

namespace Humans;

/// <summary>Swords, axes and daggers of the west.</summary>
static class WestBlades
{
    public static Thing KnightSword(int look, bool two)
    {
        var t = New(two ? "great sword" : "west sword", two ? -0.095f : -0.06f, two ? -0.136f : -0.141f, two ? 0.13f : 0.12f);
        var h = t.Handle;
        float L = two ? 8.6f : 6.1f, wide = (two ? 0.40f : 0.31f) + 0.03f * look, up = two ? 2.3f : 0.85f;
        t.Add(Forge.Blade(h, 0.62f, L, s => wide * (s < 0.86f ? 1 - 0.24f * s : (1 - 0.24f * s) * MathF.Pow(MathF.Max(0.0001f, (1 - s) / 0.14f),
            0.85f)) * (two && look > 0 ? 1 + 0.5f * Curve.Bell((s - 0.13f) / 0.035f) : 1), null, two ? 0.13f : 0.11f, true, two ? 14 : 11), Steel,
            Forge.PaintBlade(White * (look == 0 ? 0.92f : 1), look == 2 ? Sky : Brass, look, true));
        Grip(t, up, 0.5f, look == 0 ? Oak * 0.8f : look == 1 ? Night : new(0.35f, 0.08f, 0.09f), look == 2 ? Gold : Brass * 0.7f, look,
            two ? 0.24f : 0.21f);
        float reach = (two ? 1.25f : 0.95f) + 0.08f * look;
        t.Add(Of(c =>
        {
            foreach (int s in new[] { 1, -1 })
            {
                Forge.Bar(c, [
                    new(h.X, h.Y, -0.60f), new(h.X + s * reach * 0.5f, h.Y, -0.62f), new(h.X + s * reach, h.Y, -0.66f - 0.24f * look)
                ], w => 0.20f + (look > 0 ? 0.10f * w * w : 0), w => 0.22f - 0.05f * w, Vector3.UnitY, 7);
                if (look > 1)
                    Forge.Bar(c, [
                        new(h.X + s * 0.2f, h.Y, -0.68f), new(h.X + s * 0.62f, h.Y, -1.0f), new(h.X + s * 0.40f, h.Y, -1.5f)
                    ], w => 0.22f - 0.17f * w, w => 0.14f - 0.06f * w, Vector3.UnitY, 7);
            }
            Forge.Turn(c, h, [(-0.80f, 0.08f), (-0.72f, 0.26f), (-0.5f, 0.26f), (-0.45f, 0.1f)], 8, 0.8f);
        }), Rich, colour: look == 0 ? White * 0.7f : Metal(look));
        if (look > 0)
            t.Add(Of(c =>
            {
                foreach (int s in new[] { 1, -1 }) Forge.Gem(c, new(h.X, h.Y + s * 0.16f, -0.62f), 0.12f, 1.1f);
                if (look > 1) Forge.Gem(c, new(h.X, h.Y, up + 0.26f), 0.24f, 0.9f);
            }), Glow(look == 1 ? Crimson : Sky, look == 1 ? 0.2f : 0.6f), colour: look == 1 ? Crimson * 1.4f : Sky);
        return t.Done();
    }

    public static Thing Axe(int look, int hand)
    {
        // F: towards the fingers
        var t = New("axe", hand > 0 ? -0.029f : 0.066f, hand > 0 ? -0.126f : -0.121f, 0.12f, -hand);
        var h = t.Handle;
        float f = -hand, k = 1 + 0.10f * look;
        t.Add(Of(c => Forge.Turn(c, h, [(-4.0f, 0.10f), (-1.5f, 0.105f), (0, 0.12f), (1.2f, 0.11f)], 7, 1, 2)), Plain,
            Forge.PaintWood(look == 2 ? Ebony : Oak));
        t.Add(Of(c => Forge.Turn(c, h, [(-0.55f, 0.118f), (0.55f, 0.132f)], 8, 1, 1)), Plain,
            Forge.PaintWrap(look == 0 ? Oak * 0.6f : new(0.30f, 0.08f, 0.08f), Brass));
        Vector2[] head =
        [
            new(0.05f, 0.30f), new(0.42f, 0.36f), new(0.80f, 0.72f), new(1.22f, 1.18f), new(1.44f, 0.62f), new(1.50f, 0.0f), new(1.42f, -0.62f),
            new(1.12f, -1.05f + 0.1f * look), new(0.72f, -0.52f), new(0.42f, -0.30f), new(0.05f, -0.30f)
        ];
        t.Add(Of(c =>
        {
            Forge.Plate(c, head, (p, y) => new(h.X + f * p.X * k, h.Y + y * (1.25f - 0.6f * p.X), -3.45f - p.Y * k), 0.15f, 0.80f);
            if (look > 0)
                Forge.Plate(c, [new(0, 0.22f), new(0.5f, 0.34f), new(1.0f, 0.1f), new(0.5f, -0.1f), new(0, -0.22f)],
                    (p, y) => new(h.X - f * p.X * k, h.Y + y * (1.2f - 0.8f * p.X), -3.45f - p.Y * k), 0.12f);
        }), Steel, PaintAxe(look));
        t.Add(Of(c =>
        {
            Forge.Turn(c, h, [(-3.98f, 0.1f), (-3.9f, 0.19f), (-3.05f, 0.19f), (-2.95f, 0.11f)]);
            Forge.Turn(c, h, [(1.1f, 0.1f), (1.2f, 0.18f), (1.4f, 0.16f), (1.5f, 0.01f)]);
            Forge.Turn(c, h, [(-4.5f - 0.2f * look, 0.001f), (-4.0f, 0.13f), (-3.95f, 0.1f)], 6);
        }), Rich, colour: look == 0 ? Dark : Metal(look));
        if (look > 1)
            t.Add(Of(c =>
            {
                foreach (int s in new[] { 1, -1 }) Forge.Gem(c, new(h.X + f * 0.42f, h.Y + s * 0.14f, -3.45f), 0.15f, 1);
            }), Glow(new(1, 0.36f, 0.12f), 0.6f), colour: new(1, 0.45f, 0.2f));
        return t.Done();
    }

    static SKBitmap PaintAxe(int look)
    {
        var s = look == 0 ? White * 0.75f : White * 0.85f;
        using var f = new Fabric(256, 256);
        f.In(0, 0, 1, 1).Ground(s, s * 0.8f, 0.12f).Worn(s, 200, 0.3f).Patch(0.86f, 0, 1, 1, Vector3.Lerp(s, Vector3.One, 0.7f), 0.8f, 0.03f);
        if (look > 0) f.Knot(0.55f, 0.5f, 0.12f, Gold).Knot(0.68f, 0.36f, 0.07f, Gold).Knot(0.68f, 0.64f, 0.07f, Gold);
        if (look > 1) f.Line(0.80f, 0.1f, 0.83f, 0.9f, Gold, 1, 0.02f);
        return f.Map;
    }

    public static Thing Dagger(int look, int hand)
    {
        var t = New("dagger", hand > 0 ? -0.001f : -0.095f, -0.142f, 0.15f, -hand);
        var h = t.Handle;
        float f = hand;
        t.Add(Forge.Blade(h, 0.60f, 2.6f + 0.15f * look, s => (0.24f + 0.04f * look) * (1 + 0.25f * MathF.Sin(s * 7) * MathF.Min(look, 1) * (1 - s))
            * MathF.Pow(MathF.Max(0.0001f, 1 - s), 0.55f), s => 0.34f * s * s, 0.09f, false, 10, f), Steel,
            Forge.PaintBlade(look == 2 ? new(0.46f, 0.44f, 0.56f) : White * 0.95f, look == 2 ? Violet : Brass, look, false));
        Grip(t, 0.62f, 0.5f, look == 0 ? Oak * 0.7f : Ebony, look == 2 ? Violet * 0.7f : Brass, look, 0.15f);
        t.Add(Of(c =>
        {
            foreach (int s in new[] { 1, -1 })
                Forge.Bar(c, [
                    new(h.X, h.Y, -0.58f), new(h.X + s * 0.35f, h.Y, -0.60f), new(h.X + s * (0.52f + 0.07f * look), h.Y, -0.60f - s * f * 0.28f)
                ], w => 0.17f - 0.09f * w, w => 0.18f - 0.08f * w, Vector3.UnitY, 6);
        }), Rich, colour: look == 2 ? new(0.55f, 0.52f, 0.62f) : Metal(look));
        if (look > 0)
            t.Add(Of(c =>
            {
                foreach (int s in new[] { 1, -1 }) Forge.Gem(c, new(h.X, h.Y + s * 0.12f, -0.60f), 0.10f);
            }), Glow(Violet, 0.3f * look), colour: Violet);
        return t.Done();
    }
}
