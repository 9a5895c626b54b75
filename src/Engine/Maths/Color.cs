/*
 * Holds a colour as four floats, mixes and compares it, and turns it into linear light or packed
 * bytes. Text comes in through TryParse, which sends anything after a '#' to TryParseHex and looks
 * up the rest as a name. Arithmetic leaves its results uncut, so values outside 0..1 last until
 * Packed clamps them.
 */
using System.Globalization;

namespace Engine;

/// <summary>
/// A colour in sRGB. Parts above 1 are kept (tints brighten); they are cut only after the product with a texture.
/// </summary>
public struct Color(float r, float g, float b, float a = 1) : IEquatable<Color>
{
    public float R = r, G = g, B = b, A = a;

    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(0, 0, 0, 0);
    /// <summary>
    /// Green is full green, which TryParse calls "lime"; its "green" is the darker 0, 128, 0.
    /// </summary>
    public static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);
    public static readonly Color Yellow = new(1, 0.92f, 0.016f), Cyan = new(0, 1, 1), Magenta = new(1, 0, 1), Grey = new(0.5f, 0.5f, 0.5f);

    public readonly Color WithAlpha(float a) => new(R, G, B, a);

    public readonly Vector4 Vector => new(R, G, B, A);

    /// <summary>The colour as light: sRGB steps undone, alpha as it is.</summary>
    public readonly Vector4 Linear => new(ToLinear(R), ToLinear(G), ToLinear(B), A);

    /// <summary>Four bytes, red first, each part cut to 0..1.</summary>
    public readonly uint Packed => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    public static Color FromBytes(byte r, byte g, byte b, byte a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    public static Color Lerp(in Color a, in Color b, float t)
    {
        // A t outside 0..1 gives the nearer end, so mixing never overshoots.
        t = Math.Clamp(t, 0, 1);
        return new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);
    }

    public static Color operator *(in Color a, in Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    /// <summary>
    /// Alpha is scaled along with the rest; use WithAlpha afterwards to keep the old one.
    /// </summary>
    public static Color operator *(in Color a, float f) => new(a.R * f, a.G * f, a.B * f, a.A * f);
    public static Color operator +(in Color a, in Color b) => new(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A);
    public static bool operator ==(in Color a, in Color b) => a.Equals(b);
    public static bool operator !=(in Color a, in Color b) => !a.Equals(b);

    /// <summary>Reads "#rgb", "#rgba", "#rrggbb", "#rrggbbaa" or a colour's English name, in any case.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        // Failure leaves white in the result, so a caller that ignores the return value still has
        // a visible colour.
        color = White;
        text = text.Trim();
        if (text.Length > 0 && text[0] == '#') return TryParseHex(text[1..], out color);
        Span<char> lower = stackalloc char[16];
        // Gives -1 when the text is longer than the 16 places and 0 when it is empty; neither can
        // be a name. A longer name in the list below needs a larger buffer.
        int length = text.ToLowerInvariant(lower);
        if (length <= 0) return false;
        Color? named = lower[..length] switch
        {
            "white" => White,
            "black" => Black,
            "red" => Red,
            "green" => FromBytes(0, 128, 0),
            "blue" => Blue,
            "yellow" => FromBytes(255, 255, 0),
            "cyan" or "aqua" => Cyan,
            "magenta" or "fuchsia" => Magenta,
            "grey" or "gray" => Grey,
            "orange" => FromBytes(255, 165, 0),
            "lime" => Green,
            "silver" => FromBytes(192, 192, 192),
            "purple" => FromBytes(128, 0, 128),
            "brown" => FromBytes(165, 42, 42),
            "navy" => FromBytes(0, 0, 128),
            "teal" => FromBytes(0, 128, 128),
            "olive" => FromBytes(128, 128, 0),
            "maroon" => FromBytes(128, 0, 0),
            "lightblue" => FromBytes(173, 216, 230),
            "darkblue" => FromBytes(0, 0, 160),
            _ => null,
        };
        color = named ?? White;
        return named.HasValue;
    }

    static bool TryParseHex(ReadOnlySpan<char> digits, out Color color)
    {
        color = White;
        // At most eight digits get through, which just fill the 32 bits of v.
        if (digits.Length is not (3 or 4 or 6 or 8)) return false;
        if (!uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint v)) return false;
        bool isShort = digits.Length < 6;
        bool hasAlpha = digits.Length is 4 or 8;
        // Adds an opaque alpha at the low end, so that both cases below find red at the top: "f80"
        // becomes 0xF80F, "ff8800" becomes 0xFF8800FF.
        if (!hasAlpha) v = isShort ? v << 4 | 0xF : v << 8 | 0xFF;
        color = isShort
            ? FromBytes(Twice(v >> 12), Twice(v >> 8), Twice(v >> 4), Twice(v))
            : FromBytes((byte)(v >> 24), (byte)(v >> 16), (byte)(v >> 8), (byte)v);
        return true;
    }

    /// <summary>
    /// Writes one hex digit twice, since 17 is 0x11: 8 gives 136, or 0x88, and 15 gives 255. The
    /// mask drops the higher digits that the caller's shift leaves in place.
    /// </summary>
    static byte Twice(uint digit) => (byte)((digit & 15) * 17);
    /// <summary>
    /// The added half makes the cast round to the nearest instead of down: 0.5 gives 127.5 + 0.5 =
    /// 128.
    /// </summary>
    static uint Byte(float part) => (uint)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
    /// <summary>
    /// The sRGB curve is straight near black and a power above it. Negative parts take the straight
    /// piece, so the power never gets a negative base.
    /// </summary>
    static float ToLinear(float c) => c <= 0.04045f ? c / 12.92f : MathF.Pow((c + 0.055f) / 1.055f, 2.4f);

    /// <summary>
    /// Exact, without tolerance: colours that differ by a rounding error are unequal.
    /// </summary>
    public readonly bool Equals(Color other) => Vector == other.Vector;
    public override readonly bool Equals(object? obj) => obj is Color other && Equals(other);
    public override readonly int GetHashCode() => Vector.GetHashCode();
    public override readonly string ToString() => $"({R:0.###}, {G:0.###}, {B:0.###}, {A:0.###})";
}
