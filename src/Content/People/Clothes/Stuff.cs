/*
 * Keeps the shared looks that garments pass to Wear.Add; each is two-sided, because open pieces
 * such as skirts, collars and caps also show their inside.
 */
namespace Humans;

/// <summary>How the stuffs answer light.</summary>
public static class Stuff
{
    public static readonly Look Hide = new(0.36f, 0, 0.2f, 0.08f, TwoSided: true), Linen = new(0.12f, 0, 0.3f, 0.08f, TwoSided: true),
        Silk = new(0.32f, 0, 0.25f, 0.08f, TwoSided: true),
        Steel = new(0.62f, 0.85f, 0.1f, 0.05f, TwoSided: true), Lacquer = new(0.55f, 0.25f, 0.15f, 0.06f, TwoSided: true),
        Gold = new(0.66f, 0.8f, 0.15f, 0.08f, TwoSided: true), Gilt = new(0.5f, 0.25f, 0.25f, 0.1f, TwoSided: true),
        Fur = new(0.05f, 0, 0.4f, 0.25f, TwoSided: true);
}
