using Studio;
using static System.MathF;

namespace EffectArt;

/// <summary>Swords and spears of light. A single one stands on its point, as long as the unit; what stands in a circle has its radius.</summary>
static class Blades
{
    /// <summary>Half the width and thickness from the point to the other end.</summary>
    static readonly (float At, float Wide, float Thick)[] Sword =
    [
        (0, 0.001f, 0.001f), (0.1f, 0.044f, 0.014f), (0.3f, 0.05f, 0.018f), (0.69f, 0.054f, 0.022f), (0.7f, 0.07f, 0.035f), (0.708f, 0.16f, 0.035f),
        (0.735f, 0.17f, 0.035f), (0.745f, 0.022f, 0.02f), (0.93f, 0.02f, 0.02f), (0.945f, 0.04f, 0.04f), (1, 0.012f, 0.012f),
    ];

    static readonly (float At, float Wide, float Thick)[] Spear =
    [
        (0, 0.001f, 0.001f), (0.08f, 0.044f, 0.014f), (0.2f, 0.07f, 0.02f), (0.235f, 0.022f, 0.018f), (0.25f, 0.075f, 0.024f),
            (0.268f, 0.017f, 0.017f),
        (0.97f, 0.017f, 0.017f), (1, 0.004f, 0.004f),
    ];

    public static Mesh OneSword() => Made(Sword, Matrix4x4.Identity);
    public static Mesh OneSpear() => Made(Spear, Matrix4x4.Identity);

    /// <summary>A spear that lies on the air, its middle on the origin.</summary>
    public static Mesh LyingSpear() => Made(Spear, Matrix4x4.CreateTranslation(0, -0.5f, 0) * Matrix4x4.CreateRotationZ(PI / 2));

    /// <summary>Eight swords that hang over a circle, their points a little inwards.</summary>
    public static Mesh RingOfSwords()
    {
        var m = new Mesh();
        for (int k = 0; k < 8; k++)
            m.Append(Made(Sword, Matrix4x4.CreateRotationX(0.24f)), Matrix4x4.CreateTranslation(0, 0,
                0.62f) * Matrix4x4.CreateRotationY(k * Tau / 8));
        return m;
    }

    /// <summary>Spears that stand in a circle with their points up and outwards.</summary>
    public static Mesh ThicketOfSpears()
    {
        var m = new Mesh();
        for (int k = 0; k < 13; k++)
        {
            float tall = 0.72f + 0.26f * Sin(k * 2.4f), lean = 0.2f + 0.12f * Sin(k * 4.1f), far = 0.86f + 0.14f * Sin(k * 1.7f);
            var up = Matrix4x4.CreateScale(tall, -tall, tall) * Matrix4x4.CreateTranslation(0, tall, 0);
            m.Append(Made(Spear, up * Matrix4x4.CreateRotationX(lean)),
                Matrix4x4.CreateTranslation(0, -0.04f, far) * Matrix4x4.CreateRotationY(k * Tau / 13));
        }
        return m;
    }

    /// <summary>Four faces that meet in a ridge and two edges; every second one is darker, so that the blade has a body.</summary>
    static Mesh Made((float At, float Wide, float Thick)[] outline, Matrix4x4 pose)
    {
        var m = new Mesh();
        for (int face = 0; face < 4; face++)
        {
            float side = face is 0 or 3 ? 1 : -1, front = face < 2 ? 1 : -1, light = face % 2 == 0 ? 1 : 0.6f;
            int first = m.Vertices.Count;
            foreach (var (at, wide, thick) in outline)
            {
                m.Add(Vector3.Transform(new(side * wide, at, 0), pose), new(side, 0, front), new(light, light, light, 1), new(0, at));
                m.Add(Vector3.Transform(new(0, at, front * thick), pose), new(side, 0, front), new(light * 0.75f, light * 0.75f, light * 0.75f, 1),
                    new(1, at));
            }
            Bands.Weave(m, outline.Length - 1, 2, first);
        }
        return m;
    }
}
