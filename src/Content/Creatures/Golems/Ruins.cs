namespace Bestiary;

/// <summary>Giants of one stone each: a temple that got up, and a salt lake that did not lie down.</summary>
public static class Ruins
{
    /// <summary>Marble. Its arms are columns, its shoulders capitals, and somewhere in it a priestess still sings.</summary>
    public static Golem Column => new()
    {
        Tall = 21, Rough = 0.3f, Bevel = 0.07f, Seed = 41, Stone = C(0xC4BCAC), Light = C(0xF0EADC), Dark = C(0x7A7468), Moss = C(0x6E8A4A),
        Glow = C(0xFFC860), EyeTilt = 8, Triangles = 1500, Third = 2.6f,
        Add = (trim, rig) =>
        {
            int fore = rig["Bip01 L Forearm"], collar = rig["Bip01 L Clavicle"];
            static float Shaft(float t) => t < 0.07f || t > 0.93f ? 1.16f : 1 - 0.06f * MathF.Sin(t * 3.1f);
            Vector3 top = V(6.5f, 13.8f, 0.3f), low = V(7.1f, 6.2f, 1.2f);
            trim.Spike(top, low, 2.25f, C(0xB4AA98), C(0xEEE6D6), default, fore, 10, 12, Swatch.Hair, end: 1, profile: Shaft);
            for (int z = -1; z <= 1; z += 2)   // the volutes of a capital
                trim.Spike(V(4.0f, 18.9f, z * 1.7f), V(8.0f, 18.5f, z * 1.7f), 1.15f, C(0xE8E0D0), C(0xC8BEAC), default, collar, 2, 9, Swatch.Horn,
                    end: 1);
            trim.Disc(V(6.1f, 19.9f, 0), V(0.12f, 1, 0), 3.0f, 0.1f, C(0xF0EADC), C(0xC8BEAC), C(0xB4AA98), collar, 4, 1, thick: 0.5f);
        },
        AddAlone = (trim, rig) =>
        {
            int head = rig["Bip01 Head"];
            for (int i = 0; i < 9; i++)   // a wreath of gilded laurel
            {
                float a = (i - 4) * 0.40f;
                var at = V(MathF.Sin(a) * 1.9f, 20.5f - MathF.Abs(i - 4) * 0.08f, 3.0f + MathF.Cos(a) * 1.6f);
                trim.Leaf(at, at + V(MathF.Sin(a) * 0.8f + (i < 4 ? -0.4f : 0.4f), 1.3f, MathF.Cos(a) * 0.3f), V(MathF.Sin(a), 0.2f, MathF.Cos(a)),
                    0.42f, t => MathF.Sin(0.2f + t * 2.8f), C(0xB8862E),
                    C(0xFFE08A), C(0x8A6420), 0.2f, default, head, 2);
            }
            GolemBuilder.GrowGrass(trim, C(0x6E8A4A), 5.2f, 8);
        },
    };

    /// <summary>A dry lake that took a shape to look for its river. Blades slide off its crystals.</summary>
    public static Golem Salt => new()
    {
        Tall = 21, Rough = 1.1f, Bevel = 0.09f, Seed = 57, Stone = C(0xD8C4C0), Light = C(0xFFF6F0), Dark = C(0xA07A80), Moss = C(0xF4E8E4),
        Glow = C(0xFF8AA0), EyeTilt = 12, Triangles = 1550, Third = 2.2f,
        Add = (trim, rig) =>
        {
            static float Cube(float t) => t < 0.86f ? 1 : 1 - (t - 0.86f) * 5;
            int fore = rig["Bip01 L Forearm"], collar = rig["Bip01 L Clavicle"], hand = rig["Bip01 L Hand"];
            foreach (var (bone, at, way, size, thick) in new[]
            {
                (collar, V(5.2f, 18.4f, 0.2f), V(0.35f, 1, -0.1f), 3.6f, 0.95f), (collar, V(6.6f, 17.8f, -0.7f), V(0.8f, 0.8f, -0.3f), 2.9f, 0.80f),
                (collar, V(4.0f, 18.3f, -1.0f), V(0, 1, -0.5f), 2.7f, 0.75f), (fore, V(8.2f, 11.8f, 0), V(1, 0.5f, 0), 2.6f, 0.85f),
                    (fore, V(7.8f, 10.0f, -1.0f), V(0.8f, -0.1f, -0.7f), 2.1f, 0.70f),
                (hand, V(7.6f, 7.2f, 2.2f), V(0.5f, -0.1f, 1), 1.9f, 0.65f),
            })
                trim.Spike(at, at + Vector3.Normalize(way) * size, thick, C(0xE8A8AC), C(0xFFFAF4), default, bone, 3, 4, Swatch.Plain, profile: Cube);
        },
        AddAlone = (trim, rig) =>
        {
            int spine = rig["Bip01 Spine1"], head = rig["Bip01 Head"];
            for (int i = 0; i < 7; i++)
            {
                var root = trim.Flesh.Hit(V(-3.3f + i * 1.1f, 26, -1.2f - i % 2 * 1.0f), -Vector3.UnitY) - Vector3.UnitY * 0.4f;
                var way = Vector3.Normalize(V((i - 3) * 0.24f, 1, -0.6f));
                trim.Spike(root, root + way * (2.6f + i * 5 % 4 * 0.7f), 0.78f, C(0xE898A4), C(0xFFFFFF), default, spine, 2, 4, Swatch.Plain,
                    profile: t => t < 0.8f ? 1 : (1 - t) * 5);
            }
            for (int i = -1; i <= 1; i++)
                trim.Spike(V(i * 0.9f, 20.4f, 2.9f), V(i * 1.7f, 22.6f - MathF.Abs(i) * 0.7f, 2.4f), 0.50f, C(0xE8A8AC), C(0xFFFFFF), default, head,
                    2, 4, Swatch.Plain, profile: t => t < 0.8f ? 1 : (1 - t) * 5);
        },
    };
}
