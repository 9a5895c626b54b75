using static Humans.Smithy;

namespace Humans;

/// <summary>Bow, arrow, crossbow and harp.</summary>
static class Ranged
{
    public static Thing Bow(int look)
    {
        var t = New("bow", 0.927f, -0.167f, 0.13f, 1);
        var h = t.Handle;
        float tall = 4.6f + 0.25f * look;
        Vector3 wood = look == 0 ? Oak : look == 1 ? Crimson : Ebony;
        // Thick at the hand, bent back to the archer, tips curled forward again.
        foreach (int s in new[] { 1, -1 })
        {
            Vector3 P(float x, float z) => new(h.X + x, h.Y, s * z);
            t.Add(Of(c => Forge.Bar(c, [
                P(0, 0.35f), P(0.22f, 1.1f), P(0.10f, 2.1f), P(-0.62f, 3.2f), P(-1.22f, 3.95f), P(-1.25f, tall - 0.25f), P(-0.92f, tall + 0.1f)
            ], w => 0.26f - 0.14f * w, w => 0.20f - 0.1f * w, Vector3.UnitX, 15)), Plain, Forge.PaintWood(wood));
            t.Add(Of(c =>
            {
                Forge.Bar(c, [P(-1.24f, 3.85f), P(-1.27f, tall - 0.3f), P(-0.94f, tall + 0.12f)], w => 0.19f - 0.08f * w,
                    w => 0.16f - 0.06f * w, Vector3.UnitX, 6);
                if (look > 0)
                    Forge.Bar(c, [P(0.08f, 0.6f), P(0.30f, 1.1f), P(0.20f, 2.1f), P(-0.15f, 2.65f)], w => 0.17f - 0.1f * w,
                        w => 0.12f - 0.08f * w, Vector3.UnitX, 8);
                if (look > 1)
                    Forge.Bar(c, [P(0.2f, 0.9f), P(0.62f, 1.5f), P(0.55f, 2.1f), P(0.85f, 2.7f)], w => 0.17f - 0.14f * w,
                        _ => 0.09f, Vector3.UnitX, 8);
            }), Rich, colour: Metal(look));
        }
        t.Add(Of(c => Forge.Turn(c, h, [(-0.55f, 0.12f), (-0.3f, 0.14f), (0, 0.125f), (0.3f, 0.14f), (0.55f, 0.12f)], 8, 1, 1.2f)), Plain,
            Forge.PaintWrap(look == 0 ? Oak * 0.6f : Ebony, look == 0 ? Ivory : Gold));
        t.Add(Of(c => Forge.Bar(c, [
            new(h.X - 1.22f, h.Y, -tall + 0.3f), new(h.X - 1.24f, h.Y, 0), new(h.X - 1.22f, h.Y, tall - 0.3f)
        ], _ => 0.035f, _ => 0.035f, Vector3.UnitX, 3)), Cloth, colour: new(0.92f, 0.88f, 0.78f), name: "string");
        if (look > 1)
            t.Add(Of(c =>
            {
                Forge.Gem(c, new(h.X + 0.17f, h.Y, -0.72f), 0.13f);
                Forge.Gem(c, new(h.X + 0.17f, h.Y, 0.72f), 0.13f);
            }), Glow(Jade, 0.5f), colour: Jade);
        return t.Done();
    }

    /// <summary>Lies on the string: point to -z, feathers round the nock. Rather long: the game's glow hangs 13 ahead of the nock.</summary>
    public static Thing Arrow()
    {
        var t = New("arrow", 0, 0, 0.12f);
        t.Add(Of(c => Forge.Turn(c, default, [(0, 0.06f), (-5, 0.07f), (-10.2f, 0.06f)], 6)), Plain, Forge.PaintWood(Oak * 1.6f));
        t.Add(Forge.Blade(default, 10.1f, 0.9f, s => 0.19f * (s < 0.3f ? 0.5f + s * 1.7f : (1 - s) / 0.7f + 0.01f), null, 0.06f, true, 6),
            Steel, colour: White);
        return t.Add(Of(c =>
        {
            for (int i = 0; i < 3; i++)
            {
                float a = i * MathF.Tau / 3;
                var away = new Vector3(MathF.Cos(a), MathF.Sin(a), 0);
                Forge.Bar(c, [
                    away * 0.05f + new Vector3(0, 0, -1.5f), away * 0.17f + new Vector3(0, 0, -0.9f), away * 0.2f + new Vector3(0, 0, -0.25f)
                ], w => 0.10f + 0.16f * w, _ => 0.02f, Vector3.Cross(away, Vector3.UnitZ), 4);
            }
        }), Cloth, colour: Crimson * 1.3f).Done();
    }

    public static Thing Crossbow(int look)
    {
        var t = New("crossbow", -0.275f, -0.227f, 0.19f);
        var h = t.Handle;
        Vector3 wood = look == 0 ? Oak : look == 1 ? Oak * 0.7f : Ebony;
        float y = h.Y;
        // The stock runs towards the target (-x); its top looks to -z; the hand holds a short grip below it.
        t.Add(Of(c =>
        {
            Forge.Bar(c, [
                new(1.5f, y, -0.55f), new(0.6f, y, -0.78f), new(-0.8f, y, -0.85f), new(-2.4f, y, -0.9f), new(-3.5f, y, -0.9f)
            ], w => 0.46f - 0.2f * w, _ => 0.34f, Vector3.UnitY, 9);
            Forge.Bar(c, [new(h.X, y, -0.7f), new(h.X, y, 0), new(h.X + 0.12f, y, 0.62f)], _ => 0.34f, _ => 0.32f, Vector3.UnitY, 5);
        }), Plain, Forge.PaintWood(wood));
        t.Add(Of(c =>
        {
            foreach (int s in new[] { 1, -1 })
                Forge.Bar(c, [
                    new(-3.35f, y, -0.95f), new(-3.45f, y + s * 0.9f, -0.95f), new(-3.15f, y + s * 1.9f, -0.95f),
                    new(-2.45f, y + s * (2.6f + 0.2f * look), -0.95f), new(-2.55f, y + s * (2.95f + 0.2f * look), -0.95f)
                ], w => 0.30f - 0.14f * w, w => 0.17f - 0.08f * w, -Vector3.UnitZ, 11);
        }), Steel, colour: look == 2 ? Gold : White * 0.7f);
        t.Add(Of(c =>
        {
            Forge.Bar(c, [new(-3.5f, y, -1.02f), new(-2.4f, y, -1.12f), new(-0.6f, y, -1.1f)], _ => 0.10f, _ => 0.30f, Vector3.UnitY, 5);
            Forge.Bar(c, [
                new(-3.4f, y, -0.75f), new(-4.1f, y, -0.72f), new(-4.15f, y, -1.2f), new(-3.4f, y, -1.2f)
            ], _ => 0.09f, _ => 0.14f, Vector3.UnitY, 8);
            if (look > 0) foreach (int s in new[] { 1, -1 })
                Forge.Bar(c, [
                    new(1.3f, y + s * 0.2f, -0.6f), new(0, y + s * 0.21f, -0.85f), new(-2, y + s * 0.2f, -0.9f)
                ], w => 0.14f, _ => 0.05f, Vector3.UnitY, 6);
        }), Rich, colour: Metal(look));
        t.Add(Of(c =>
        {
            foreach (int s in new[] { 1, -1 })
                Forge.Bar(c, [new(-0.7f, y, -1.16f), new(-2.5f, y + s * (2.75f + 0.2f * look), -1.0f)], _ => 0.045f, _ => 0.045f, Vector3.UnitZ, 2);
            Forge.Bar(c, [new(-0.7f, y, -1.2f), new(-3.9f, y, -1.2f)], w => 0.07f, _ => 0.07f, Vector3.UnitY, 2);
        }), Cloth, colour: Ivory);
        return t.Done();
    }

    public static Thing Harp(int look)
    {
        var t = New("harp", -0.2f, -0.044f, 0.13f);
        var h = t.Handle;
        Vector3 wood = look == 0 ? Oak * 1.3f : look == 1 ? new(0.62f, 0.40f, 0.20f) : new(0.90f, 0.86f, 0.78f);
        Vector3 P(float x, float z) => new(h.X - x, h.Y, z);
        // The hand holds the pillar; neck and body swing forward and meet at the foot.
        t.Add(Of(c =>
        {
            Forge.Bar(c, [P(0, 1.5f), P(-0.03f, 0.5f), P(-0.03f, -0.5f), P(0.05f, -1.7f), P(0.40f, -2.7f)], _ => 0.24f, _ => 0.24f, Vector3.UnitY, 9);
            Forge.Bar(c, [
                P(0.30f, -2.6f), P(0.9f, -3.1f), P(1.6f, -2.75f), P(2.2f, -2.1f), P(2.9f, -2.3f), P(3.05f, -2.9f)
            ], w => 0.38f - 0.16f * w, w => 0.30f - 0.12f * w, Vector3.UnitY, 13);
            Forge.Bar(c, [P(-0.05f, 1.4f), P(0.5f, 1.62f), P(1.3f, 0.9f), P(2.1f, -0.5f), P(2.75f, -2.2f)], w => 0.62f - 0.28f * w,
                w => 0.62f - 0.26f * w, Vector3.UnitY, 11);
        }), Plain, Forge.PaintWood(wood));
        t.Add(Of(c =>
        {
            for (int i = 0; i < 9; i++)
            {
                float s = i / 8f;
                Vector3 a = Vector3.Lerp(P(0.45f, -2.75f), P(2.35f, -2.15f), s) + new Vector3(0, 0, -0.25f * MathF.Sin(s * MathF.PI)),
                    b = Vector3.Lerp(P(0.45f, 1.45f), P(2.4f, -1.4f), s);
                Forge.Bar(c, [a, b], _ => 0.028f, _ => 0.028f, Vector3.UnitY, 2);
            }
        }), new Look(0.6f, 0.4f, 0.4f, 0.2f, TwoSided: true), colour: new(1, 0.92f, 0.7f));
        t.Add(Of(c =>
        {
            Forge.Turn(c, h, [(-0.62f, 0.12f), (-0.55f, 0.17f), (-0.48f, 0.12f)]);
            Forge.Turn(c, h, [(0.48f, 0.12f), (0.55f, 0.17f), (0.62f, 0.12f)]);
            if (look > 0)
                Forge.Bar(c, [P(0.25f, -2.65f), P(0.9f, -3.32f), P(1.6f, -2.95f), P(2.2f, -2.3f), P(2.95f, -2.5f)], w => 0.12f,
                    _ => 0.34f - 0.1f * look / 2f, Vector3.UnitY, 12);
            if (look > 1) for (int i = 0; i < 4; i++)
                Forge.Bar(c, [
                    P(2.9f - i * 0.1f, -2.7f), P(3.3f + 0.1f * i, -3.3f + 0.25f * i), P(3.5f + 0.05f * i, -3.95f + 0.42f * i)
                ], w => 0.26f - 0.2f * w, _ => 0.07f, Vector3.UnitY, 6);
        }), Rich, colour: Metal(look));
        if (look > 1)
            t.Add(Of(c =>
            {
                foreach (int s in new[] { 1, -1 }) Forge.Gem(c, new(h.X - 0.9f, h.Y + s * 0.15f, -3.08f), 0.14f);
            }), Glow(Sky, 0.6f), colour: Sky);
        return t.Done();
    }
}
