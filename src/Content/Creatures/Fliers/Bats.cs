namespace Bestiary;

/// <summary>Bats as long as a man's arm.</summary>
public static partial class Fliers
{
    /// <summary>Ears, a flat snout with a leaf on it, and a mouth that does not close over its teeth.</summary>
    static void BatFace(FlierBuilder b, Flesh flesh, float ear)
    {
        float r = b.R;
        flesh.Limb(b.Head, b.H(0, -0.08f, 0.55f), b.H(0, -0.16f, 1.02f), r * 0.56f, r * 0.40f, 0.3f, 0, 1.1f);
        flesh.Limb(b.Jaw, b.H(0, -0.48f, 0.25f), b.H(0, -0.60f, 0.92f), r * 0.42f, r * 0.26f, 0.15f, 0, 1.15f);
        flesh.Limb(b.Head, b.H(0, -0.42f, 1.35f), b.H(0.40f, -0.34f, 0.98f), r * 0.10f, r * 0.06f, 0.05f, cut: true);
        flesh.Limb(b.Head, b.H(0, 0.05f, 1.30f), b.H(0, 0.50f, 1.18f), r * 0.17f, r * 0.05f, 0.1f, 0, 0.5f, Vector3.UnitZ);   // the leaf
        Vector3 root = b.H(0.58f, 0.62f, 0.02f), tip = root + Vector3.Normalize(V(0.55f, 1, -0.25f)) * ear;
        flesh.Ear(b.Rig.AddPair("Bip01 L Ear", "Bip01 Head", root), root, tip, V(0.30f, 0, 1), r * 0.62f, 0.14f, 0.25f);
        for (int row = 0; row < 2; row++)   // a ruff
            flesh.Ruff(b.Throat + V(0.1f, 1.3f, -0.2f - row * 0.7f), b.Throat + V(1.1f, -0.7f, -0.2f - row * 0.7f), 4, V(0, 0.35f, -1),
                V(0.4f, -0.4f, -1), 1.25f, 0.85f, 0.4f);
    }

    static void BatCoat(FlierBuilder b, Coat coat, Vector3 ruff, Vector3 ear)
    {
        float r = b.R;
        coat.Dabs.Add(new(b.Throat + V(0, 0.3f, -0.9f), b.Throat, 1.55f, ruff, 0.5f));
        coat.Dabs.Add(new(b.H(0, 0.1f, 0.2f), b.H(0, -0.2f, 0.7f), r * 0.95f, Vector3.Lerp(ruff, coat.Back, 0.6f), 0.4f));
        coat.Dabs.Add(new(b.H(0, -0.10f, 1.2f), b.H(0, 0.45f, 1.25f), r * 0.24f, ear, 0.15f, Bare: true));
        coat.Dabs.Add(new(b.H(0.70f, 0.95f, 0.15f), b.H(1.1f, 1.9f, -0.1f), r * 0.42f, ear, 0.3f, V(0.3f, 0, 1)));
        coat.Dabs.Add(new(b.H(0, -0.42f, 1.2f), b.H(0.36f, -0.36f, 0.95f), r * 0.13f, C(0x6A1A22), 0.08f, Bare: true));
    }

    static void BatTeeth(FlierBuilder b, Trim trim)
    {
        var ivory = C(0xFFF6DE);
        foreach (var (x, size) in new[] { (0.16f, 0.46f), (0.31f, 0.26f) })
        {
            var root = b.H(x, -0.30f, 1.26f - x * 0.6f);
            trim.Spike(root, root + V(0, -size * b.R, 0.03f), 0.09f, ivory, ivory, default, b.Head, 1, 4, Swatch.Plain);
        }
    }

    /// <summary>It has slept on an emperor's breast for so long that his jade hangs round its neck.</summary>
    public static Flier TombBat => new()
    {
        Wing = 10.5f, Skull = 1.25f, Back = C(0x4A4658), Flank = C(0x6E6878), Belly = C(0xA69C9A), Bone = C(0x5A4A5A), Sail = C(0x7A5A8A),
        Hem = C(0x3A2848), Ember = C(0x9CFFC8), Beats = 3.2f,
        Eye = new()
        {
            High = 0.95f, Round = 1, Iris = C(0xA8FFD0), Rim = C(0x2EB07A), White = C(0x14241E), IrisSize = 1.1f, PupilWide = 0.18f,
            PupilHigh = 0.5f, LidLine = 0.07f
        },
        Grow = (b, flesh) => BatFace(b, flesh, 2.7f),
        Dabs = (b, coat) => BatCoat(b, coat, C(0xD0C8C4), C(0xC88A9A)),
        Add = BatTeeth,
        AddAlone = (b, trim) =>
        {
            var jade = b.Throat + V(0, -1.75f, 0.75f);
            trim.Disc(jade, V(0, -0.1f, 1), 0.72f, 0.10f, C(0x2E7A58), C(0x8CE0B0), C(0x3A8A66), b.Ribs, 10, 2, swatch: Swatch.Plain, thick: 0.14f);
            trim.Spike(jade + V(0, 0.55f, 0), b.Throat + V(0, -0.4f, 0.5f), 0.07f, C(0xB03028), C(0xB03028), default, b.Ribs, 1, 4, Swatch.Plain,
                end: 1);
            for (int i = -1; i <= 1; i++)
                trim.Spike(jade + V(i * 0.12f, -0.65f, 0), jade + V(i * 0.35f, -2.0f, 0.05f), 0.14f, C(0xC8342A), C(0x7A1E1A), default, b.Ribs, 1, 4,
                    Swatch.Hair, end: 0.7f);
        },
    };

    /// <summary>Hatched in the lamp of a cave temple: what drips from its wings still burns.</summary>
    public static Flier FireBat => new()
    {
        Wing = 11.5f, Skull = 1.3f, Back = C(0x2E1A1E), Flank = C(0x5A2A22), Belly = C(0xB04A24), Bone = C(0x2A1618), Sail = C(0xFFB040),
        Hem = C(0xC0281A), Claw = C(0x2A1210), Ember = C(0xFFAE48), Beats = 3,
        Eye = new()
        {
            High = 0.8f, Round = 1, Iris = C(0xFFF0A0), Rim = C(0xFF9020), White = C(0xFFC040), IrisSize = 1.2f, PupilWide = 0.15f, PupilHigh = 0.6f,
            LidLine = 0.09f,
            Lid = C(0x1E0E0E), Frown = 0.26f
        },
        Grow = (b, flesh) => BatFace(b, flesh, 2.2f),
        Dabs = (b, coat) =>
        {
            BatCoat(b, coat, C(0x8A3A22), C(0xFF9030));
            coat.Pattern = (s, c) =>
            {
                float crack = MathF.Abs(Noise.Value(s.At * 0.8f) + 0.35f * Noise.Value(s.At * 2.1f));
                c = Vector3.Lerp(c, C(0xFF7A20), 0.6f * Soft.Step(0.16f, 0.03f, crack));
                return Vector3.Lerp(c, C(0xFFE070), Soft.Step(0.05f, 0.02f, crack));
            };
        },
        Add = (b, trim) =>
        {
            BatTeeth(b, trim);
            for (int i = 0; i < 3; i++)
                trim.Lock(b.H(0.15f + i * 0.25f, 0.95f - i * 0.1f, -0.1f - i * 0.2f), V(0.15f * i, 1, -0.8f), 1.9f - i * 0.3f, 0.6f,
                    colour: C(0xFFE880), tip: C(0xE0401C),
                    free: true, bend: V(0, 0.5f, 0), weights: Weights.On(b.Head));
        },
        AddAlone = (b, trim) =>
        {
            for (int i = 0; i < 5; i++)
            {
                var at = b.At(0, 0.3f - i * 0.1f, -0.6f - i * 0.55f);
                trim.Lock(at + V(0, 0.9f - i * 0.12f, 0), V(i % 2 * 0.4f - 0.2f, 0.8f, -1), 2.4f - i * 0.1f, 0.8f, colour: C(0xFFE880),
                    tip: C(0xD8341C), free: true, parts: 3,
                    bend: V(0, 0.6f, 0), weights: Weights.On(i < 2 ? b.Ribs : b.Hips));
            }
        },
    };
}
