/*
 * Unpacks 0xRRGGBB into channels of 0..1, without any gamma step.
 */
namespace World;

public static class Colour
{
    public static Vector3 Of(int hex) => new Vector3(hex >> 16 & 255, hex >> 8 & 255, hex & 255) / 255;
    public static Vector4 Open(this Vector3 c) => new(c, 1);
}
