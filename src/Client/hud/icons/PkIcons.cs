/*
 * Describes three signs as distance functions, which BuildVectorIcon samples point by point into
 * sprites. Below 0 is inside: the smaller of two distances joins shapes, the larger keeps their
 * overlap, and the absolute value less a width leaves an outline. The order of Signs must follow
 * the mode numbers, because the fight button indexes it by mode.
 */
using static Client.DrawnIcon;

namespace Client;

/// <summary>The signs of fights between players, in the order of <see cref="QelPkCombatMode"/>.</summary>
static class PkIcons
{
    sealed class Drawn
    {
        public readonly Sprite[] Signs = [BuildVectorIcon("peace", Shield), BuildVectorIcon("duel", Swords), BuildVectorIcon("murder", Skull)];
    }

    public static Sprite[] All => HostState<Drawn>.Value.Signs;

    /// <summary>With a tick on it.</summary>
    static float Shield(Vector2 p)
    {
        float width = 0.52f;
        if (p.Y < -0.05f)
        {
            // Below -0.05 the sides close in an elliptic curve down to the tip at -0.68. Halfway,
            // down is 0.5 and the half width 0.52 * 0.87 = 0.45.
            float down = Clamped((-0.05f - p.Y) / 0.63f);
            width *= MathF.Sqrt(MathF.Max(1 - down * down, 0));
        }
        float body = Most(p.Y - 0.56f, MathF.Abs(p.X) - width, -0.68f - p.Y);
        return Least(MathF.Abs(body) - 0.058f, SdSeg(p, -0.22f, 0, -0.04f, -0.18f) - 0.052f, SdSeg(p, -0.04f, -0.18f, 0.26f, 0.2f) - 0.052f);
    }

    static float Swords(Vector2 p)
    {
        return MathF.Min(Sword(p), Sword(p with { X = -p.X }));

        static float Sword(Vector2 p) =>
            Least(SdSeg(p, -0.48f, -0.48f, 0.54f, 0.54f) - 0.052f, SdSeg(p, -0.44f, -0.14f, -0.14f, -0.44f) - 0.046f,
                Disc(p, -0.54f, -0.54f, 0.085f));
    }

    static float Skull(Vector2 p)
    {
        float head = MathF.Min(Disc(p, 0, 0.14f, 0.52f), Most(MathF.Abs(p.X) - 0.3f, p.Y + 0.24f, -0.6f - p.Y));
        // Folding x to its absolute value lets one eye and one outer tooth serve both sides.
        var half = p with { X = MathF.Abs(p.X) };
        float eye = MathF.Abs(Disc(half, 0.2f, 0.12f, 0.12f)) - 0.042f, nose = SdSeg(p, 0, -0.05f, 0, -0.19f) - 0.04f;
        float teeth = MathF.Min(SdSeg(half, 0, -0.4f, 0, -0.58f), SdSeg(half, 0.14f, -0.4f, 0.14f, -0.58f)) - 0.036f;
        return MathF.Min(Least(MathF.Abs(head) - 0.055f, eye, nose), teeth);
    }

    static float Least(float a, float b, float c) => MathF.Min(a, MathF.Min(b, c));
    static float Most(float a, float b, float c) => MathF.Max(a, MathF.Max(b, c));
}
