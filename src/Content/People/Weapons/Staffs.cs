using static Humans.Smithy;

namespace Humans;

/// <summary>Staffs and the cleric's rod.</summary>
static class Staffs
{
    public static Thing DarkStaff(int look)
    {
        var t = New("dark staff", -0.018f, -0.047f, 0.09f);
        var h = t.Handle;
        Vector3 wood = new(0.17f, 0.12f, 0.16f), light = look == 0 ? new(0.75f, 0.16f, 0.22f) : Violet;
        t.Add(Of(c =>
        {
            Forge.Bar(c, [
                new(h.X, h.Y, 2.4f), new(h.X + 0.03f, h.Y, 1.0f), new(h.X, h.Y, 0), new(h.X - 0.02f, h.Y, -1.5f), new(h.X + 0.05f, h.Y, -3.0f),
                new(h.X, h.Y, -4.1f)
            ], w => 0.16f + 0.07f * w, w => 0.16f + 0.07f * w, Vector3.UnitY, 12);
            for (int i = 0; i < 3 + look; i++)
            {
                float a = i * MathF.Tau / (3 + look) + 0.4f, x = MathF.Cos(a), y = MathF.Sin(a);
                Forge.Bar(c, [
                    new(h.X, h.Y, -3.8f), new(h.X + x * 0.42f, h.Y + y * 0.42f, -4.3f), new(h.X + x * 0.62f, h.Y + y * 0.62f, -5.1f),
                    new(h.X + x * 0.22f, h.Y + y * 0.22f, -5.9f - 0.15f * look)
                ], w => 0.20f - 0.17f * w, w => 0.17f - 0.13f * w, new(x, y, 0), 9);
            }
        }), Plain, Forge.PaintWood(wood));
        t.Add(Of(c => Forge.Gem(c, new(h.X, h.Y, -4.95f), 0.33f + 0.05f * look, 1.5f)), Glow(light, 0.9f), colour: light);
        t.Add(Of(c =>
        {
            Forge.Turn(c, h, [(-3.95f, 0.13f), (-3.85f, 0.21f), (-3.7f, 0.21f), (-3.6f, 0.13f)]);
            Forge.Turn(c, h, [(2.2f, 0.1f), (2.3f, 0.15f), (2.5f, 0.13f), (2.9f, 0.005f)]);
            if (look > 0) Forge.Turn(c, h, [(-0.75f, 0.1f), (-0.7f, 0.15f), (-0.6f, 0.15f), (-0.55f, 0.1f)]);
        }), Rich, colour: look == 2 ? new(0.62f, 0.58f, 0.72f) : Dark * 1.2f);
        return t.Done();
    }

    public static Thing GreatStaff(int look)
    {
        var t = New("two-handed staff", -0.01f, -0.123f, 0.13f);
        var h = t.Handle;
        Vector3 light = look == 0 ? new(0.95f, 0.62f, 0.22f) : look == 1 ? Sky : new(0.45f, 0.85f, 1);
        Shaft(t, 5.4f, 6.3f, 0.115f, look == 0 ? Oak * 1.2f : look == 1 ? Ivory * 0.9f : new(0.85f, 0.84f, 0.86f), look);
        // A crescent that holds a floating stone.
        t.Add(Of(c =>
        {
            foreach (int s in new[] { 1, -1 })
            {
                Forge.Bar(c, [
                    new(h.X, h.Y, -6.2f), new(h.X + s * 0.62f, h.Y, -6.5f), new(h.X + s * (0.92f + 0.08f * look), h.Y, -7.2f),
                    new(h.X + s * (0.66f + 0.06f * look), h.Y, -8.0f), new(h.X + s * 0.26f, h.Y, -8.35f - 0.12f * look)
                ], w => 0.30f * (1 - w) + 0.05f, w => 0.20f - 0.12f * w, Vector3.UnitY, 12);
                if (look > 0)
                    Forge.Bar(c, [
                        new(h.X + s * 0.6f, h.Y, -6.5f), new(h.X + s * 1.25f, h.Y, -6.7f),
                        new(h.X + s * (1.45f + 0.1f * look), h.Y, -7.4f - 0.2f * look)
                    ], w => 0.22f - 0.19f * w, w => 0.12f - 0.08f * w, Vector3.UnitY, 7);
            }
            Forge.Turn(c, h, [(-6.4f, 0.08f), (-6.2f, 0.24f), (-6.0f, 0.2f), (-5.8f, 0.13f)]);
        }), Rich, colour: Metal(look));
        t.Add(Of(c =>
        {
            Forge.Gem(c, new(h.X, h.Y, -7.25f), 0.40f, 1.35f, 7);
            if (look > 1) foreach (int s in new[] { 1, -1 }) Forge.Gem(c, new(h.X + s * 1.15f, h.Y, -7.95f), 0.13f, 1.6f);
        }), Glow(light, 0.9f), colour: light);
        return t.Done();
    }

    public static Thing Rod(int look)
    {
        var t = New("cleric's rod", -0.019f, -0.072f, 0.13f);
        var h = t.Handle;
        Vector3 light = new(1, 0.86f, 0.5f);
        Grip(t, 0.95f, 0.55f, look == 0 ? Ivory * 0.8f : look == 1 ? Night : new(0.9f, 0.88f, 0.84f), Gold, look, 0.17f);
        t.Add(Of(c =>
        {
            Forge.Turn(c, h, [
                (-4.0f, 0.10f), (-2.3f, 0.12f), (-2.2f, 0.17f), (-2.05f, 0.17f), (-1.95f, 0.12f), (-0.75f, 0.13f), (-0.7f, 0.22f), (-0.55f, 0.18f)
            ]);
            // A ring of the sun with rays; a cross stands in it.
            Forge.Bar(c, Enumerable.Range(0, 17).Select(i =>
            {
                float a = i * MathF.Tau / 16;
                return new Vector3(h.X + MathF.Sin(a) * 0.72f, h.Y, -4.75f + MathF.Cos(a) * 0.72f);
            }).ToArray(), _ => 0.15f, _ => 0.15f, Vector3.UnitY, 21, true);
            for (int i = 0; i < 4 + 4 * Math.Min(look, 1); i++)
            {
                float a = i * MathF.Tau / (4 + 4 * Math.Min(look, 1)), x = MathF.Sin(a), z = -MathF.Cos(a);
                if (z > 0.95f) continue;
                float l = i % 2 == 0 ? 0.55f + 0.12f * look : 0.32f;
                Forge.Bar(c, [
                    new(h.X + x * 0.75f, h.Y, -4.75f + z * 0.75f), new(h.X + x * (0.8f + l), h.Y, -4.75f + z * (0.8f + l))
                ], w => 0.24f - 0.21f * w, w => 0.14f - 0.1f * w, Vector3.UnitY, 3);
            }
        }), Rich, colour: look == 0 ? White * 0.85f : Metal(look));
        t.Add(Of(c => Forge.Gem(c, new(h.X, h.Y, -4.75f), 0.30f + 0.03f * look, 1.2f)), Glow(light, 0.7f), colour: light);
        return t.Done();
    }
}
