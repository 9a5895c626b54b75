using static Artwork.Noise;

namespace Artwork;

/// <summary>From the dim hem of a flame to its core.</summary>
sealed record Energy(uint Deep, uint Mid, uint Bright)
{
    readonly Vector3 _deep = Rgb(Deep), _mid = Rgb(Mid), _bright = Rgb(Bright);

    public Vector4 At(float t)
    {
        t = Clamp(t);
        var c = t < 0.35f ? Vector3.Lerp(_deep, _mid, t / 0.35f) : t < 0.7f ? Vector3.Lerp(_mid, _bright, (t - 0.35f) / 0.35f)
            : Vector3.Lerp(_bright, Vector3.One, (t - 0.7f) / 0.3f);
        return new(c, Step(0, 0.22f, t));
    }

    public static readonly Energy Fire = new(0x5a0a04, 0xf04a08, 0xffd860), Frost = new(0x0a2a6a, 0x3aa0f0, 0xc8f4ff),
        Storm = new(0x1c1470, 0x5a70ff, 0xd0e0ff), Life = new(0x0a4a1c, 0x3ad060, 0xe8ffb0),
        Holy = new(0x6a3a04, 0xf0a828, 0xfff4c0), Venom = new(0x0c3008, 0x58b818, 0xe0ff70), Shadow = new(0x1a0a34, 0x6a34b8, 0xd8a8ff),
        Blood = new(0x4a0410, 0xe01c38, 0xffb0a0),
        Wind = new(0x0a3a48, 0x38b8c8, 0xd8fff8), Steel = new(0x1c2430, 0x6c88a8, 0xe8f4ff), Earth = new(0x2c1808, 0xa8703a, 0xffe0a8),
        Song = new(0x4a1044, 0xe05cb0, 0xffe0f0),
        Sea = new(0x062c50, 0x1c88c8, 0xb0f0ff);
}
