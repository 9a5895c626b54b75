/*
 * Holds the colours that the effects draw with: a Tone has three channels from 0 to 1, a Palette
 * groups four of them by role, and Palettes keeps one shared, unchanging set per theme. Effects
 * take a Palette as parameter, so the same shapes serve several elements.
 */
namespace EffectArt;

/// <summary>A colour written as 0xRRGGBB.</summary>
public readonly record struct Tone(float R, float G, float B)
{
    /// <summary>
    /// The mask cuts off whatever lies above 24 bits. 0xFF8A1C becomes 1, 0.541 and 0.110.
    /// </summary>
    public static implicit operator Tone(int hex) => new((hex >> 16 & 255) / 255f, (hex >> 8 & 255) / 255f, (hex & 255) / 255f);
    /// <summary>
    /// A straight mix: 0 gives this tone, 1 the other. The share is not clamped, so values outside
    /// 0 to 1 overshoot.
    /// </summary>
    public Tone To(Tone o, float f) => new(R + (o.R - R) * f, G + (o.G - G) * f, B + (o.B - B) * f);
}

/// <summary>The four colours of an element: white-hot, body, edge, and the paint (smoke, mist) below the light.</summary>
public sealed record Palette(Tone Hot, Tone Main, Tone Deep, Tone Mist);

static class Palettes
{
    public static readonly Palette Fire = new(0xFFE08A, 0xFF8A1C, 0xF04408, 0x4A3A34), Ice = new(0xF0FDFF, 0x62CCFF, 0x1660D0, 0xCDEBF8),
        Lightning = new(0xF6F0FF, 0x9A7BFF, 0x4A1FE0, 0x2A2148), Earth = new(0xFFE0A8, 0xB8977A, 0x7A5A3C, 0x8E7860),
        Dark = new(0xFFA6F0, 0xB02BE0, 0x3A0A60, 0x180B26), Life = new(0xF6FFC8, 0x6CEB62, 0x149A48, 0x1E5A34),
        Holy = new(0xFFEDB0, 0xFFBE30, 0xE07A08, 0x6A4A18), Steel = new(0xFFFFFF, 0xFFE2A8, 0xFF8E30, 0x4A4038),
        Blood = new(0xFF8A70, 0xA80E14, 0x5A0408, 0x3A0608), Poison = new(0xF0FF9A, 0xA4EE1E, 0x3C7A12, 0x3A2A52),
        Water = new(0xE4FAFF, 0x44ACF8, 0x1048B8, 0x7FB8DC), Rose = new(0xFFE6F2, 0xFF74B4, 0xC02870, 0x703050),
        Wind = new(0xF2FFF8, 0x96F0CC, 0x2AA084, 0xB8DCCB), Stone = new(0xFFFFFF, 0xC8C0B0, 0x787064, 0x9A9184),
        Root = new(0xC8D870, 0xA88458, 0x4A3A20, 0x6A5A40), Red = new(0xFFD8C0, 0xFF4A3A, 0xC81020, 0x5A1418),
        Rage = new(0xFFE0A0, 0xFF5A20, 0xD81008, 0x3A1410), BlueRage = new(0xE0F4FF, 0x4A9AFF, 0x1A30E0, 0x141A3A),
        Dream = new(0xEEF0FF, 0x8EA2FF, 0x3A48C8, 0x38406A), Sand = new(0xFFF2D0, 0xE2B66E, 0x9A6428, 0xC4A274),
        Bone = new(0xFFF6E0, 0xDCCBA4, 0x8A7650, 0x4A4036);
}
