/*
 * Models the rearing horse as chained limbs and balls in the Sculptor's Flesh, then stains the
 * coat. Sculpt is the entry, passed as a delegate to Idols.Cast; the methods it calls share
 * nothing but that Flesh and rely on matching coordinates where their pieces meet. Legs, eye, ear
 * and wing are given on the positive x side only. Y is up and the head points along +Z.
 */
using Bestiary;
using static Bestiary.Shorthand;

namespace ThingArt;

/// <summary>The bronze one: a horse that rises on its hind legs, wings half open.</summary>
static class WingedHorse
{
    public static void Sculpt(Sculptor s)
    {
        var f = s.Flesh;
        Trunk(f);
        Legs(f);
        Head(f);
        Mane(f);
        Wing(f);
        Idols.Stain(s.Coat, C(0x4A2A16), C(0xB4763A), C(0xF0BE74), C(0x5FA08C), 0.35f);
        // The value is 2.1 within 1.4 of the head's middle and falls to 1 beyond 2.6.
        s.Detail = p => 1 + 1.1f * Soft.Step(2.6f, 1.4f, Vector3.Distance(p, V(0, 11.4f, 3.9f)));
    }

    static void Trunk(Flesh f)
    {
        f.Limb(0, V(0, 4.9f, -1.7f), V(0, 6.6f, 0.1f), 1.50f, 1.42f, 0.9f, 0, 0.92f);
        f.Limb(0, V(0, 6.6f, 0.1f), V(0, 8.0f, 1.3f), 1.45f, 1.40f, 0.9f, 0, 0.9f);
        f.Ball(0, V(0.42f, 7.3f, 2.1f), 0.82f, 0.5f);
        Vector3[] tail = [V(0, 5.5f, -2.9f), V(0, 5.6f, -4.0f), V(0, 4.0f, -4.9f), V(0, 2.0f, -4.8f), V(0, 0.5f, -5.5f)];
        // Pairs with `tail` point by point; the loop joins i to i + 1, so four segments need five
        // entries in both arrays.
        float[] thick = [0.34f, 0.52f, 0.78f, 0.72f, 0.34f];
        for (int i = 0; i < 4; i++) f.Limb(0, tail[i], tail[i + 1], thick[i], thick[i + 1], 0.3f, 0, 0.75f);
        for (int i = 0; i < 4; i++) f.Limb(0, V(0.42f, 5.2f - i * 1.1f, -4.5f - i * 0.12f), V(0.62f, 3.2f - i * 0.9f, -5.2f), 0.30f, 0.10f, 0.07f);
    }

    static void Legs(Flesh f)
    {
        // First the hind leg, whose fetlock is at y = 0.75 and carries the figure, then the
        // foreleg, folded in the air around y = 5 to 7.5.
        Limb(f, 0.9f, V(0.75f, 4.7f, -1.6f), V(1.05f, 3.5f, 0.1f), V(1.05f, 2.1f, -1.5f), V(1.1f, 0.75f, -1.0f), 1.18f);
        Limb(f, 0.8f, V(0.85f, 7.5f, 1.7f), V(0.95f, 7.3f, 3.6f), V(0.95f, 5.7f, 3.7f), V(0.95f, 5.0f, 2.9f), 0.86f);
        // Each hoof starts at the fetlock given to Limb above. The point is written out twice, so
        // change both or the hoof comes off the leg.
        Hoof(f, V(1.1f, 0.75f, -1.0f), V(1.12f, 0.25f, -0.72f));
        Hoof(f, V(0.95f, 5.0f, 2.9f), V(0.95f, 4.5f, 2.55f));
    }

    /// <summary>
    /// `heavy` thickens only the knee and the pieces that meet there; hock and fetlock keep their
    /// size. With 0.9 the thigh narrows from `top` to 0.47 at the knee.
    /// </summary>
    static void Limb(Flesh f, float heavy, Vector3 hip, Vector3 knee, Vector3 hock, Vector3 fetlock, float top)
    {
        f.Limb(0, hip, knee, top, 0.52f * heavy, 0.6f, 0, 0.75f);
        f.Limb(0, knee, hock, 0.54f * heavy, 0.32f, 0.25f);
        f.Ball(0, hock, 0.38f, 0.15f);
        f.Limb(0, hock, fetlock, 0.29f, 0.27f, 0.12f);
        f.Ball(0, fetlock, 0.33f, 0.12f);
    }

    static void Hoof(Flesh f, Vector3 from, Vector3 to) => f.Limb(0, from, to, 0.30f, 0.46f, 0.08f);

    static void Head(Flesh f)
    {
        f.Limb(0, V(0, 8.2f, 1.5f), V(0, 10.2f, 2.3f), 1.22f, 0.90f, 0.7f, 0, 0.72f);
        f.Limb(0, V(0, 10.2f, 2.3f), V(0, 11.7f, 3.0f), 0.92f, 0.70f, 0.4f, 0, 0.76f);
        f.Limb(0, V(0, 11.75f, 3.2f), V(0, 11.2f, 4.1f), 0.76f, 0.66f, 0.3f, 0, 0.85f);
        f.Limb(0, V(0, 11.2f, 4.1f), V(0, 10.25f, 5.2f), 0.58f, 0.42f, 0.25f, 0, 0.85f);
        f.Ball(0, V(0.25f, 11.0f, 3.55f), 0.52f, 0.2f);
        f.Ball(0, V(0.26f, 10.35f, 5.35f), 0.12f, 0.06f, cut: true);
        // A very thin cut stretched along X: the line of the mouth.
        f.Limb(0, V(0, 10.1f, 4.8f), V(0, 9.95f, 5.4f), 0.05f, 0.05f, 0.05f, 0, 4, Vector3.UnitX, true);
        f.Limb(0, V(0.42f, 11.75f, 3.7f), V(0.62f, 11.6f, 4.1f), 0.20f, 0.14f, 0.08f);
        f.Ball(0, V(0.58f, 11.5f, 3.95f), 0.17f, 0.03f);
        f.Limb(0, V(0.34f, 12.2f, 3.0f), V(0.50f, 13.0f, 3.05f), 0.25f, 0.06f, 0.08f, 0.03f, 0.6f, V(0.4f, 0, 1));
    }

    static void Mane(Flesh f)
    {
        for (int i = 0; i < 9; i++)
        {
            float t = i / 8f;
            // t goes from the poll at 0 down to the withers at 1. Each root grows two locks, one
            // blown back, furthest about halfway down, and one hanging beside the neck.
            var root = Vector3.Lerp(V(0.1f, 12.4f, 3.0f), V(0.1f, 8.9f, 0.6f), t);
            f.Limb(0, root, root + V(0.35f, -0.25f - 0.3f * t, -1.1f - 0.35f * MathF.Sin(t * 3)), 0.36f, 0.08f, 0.09f);
            f.Limb(0, root + V(0.2f, 0.1f, 0.2f), root + V(0.62f, -1.2f, -0.25f), 0.30f, 0.08f, 0.09f);
        }
    }

    /// <summary>Two rows of feathers on a bent arm.</summary>
    static void Wing(Flesh f)
    {
        Vector3 root = V(0.95f, 8.2f, 0.3f), wrist = V(3.1f, 10.9f, -0.5f), tip = V(5.2f, 12.3f, -1.5f), face = Vector3.Normalize(V(0.45f, -0.1f, 1));
        f.Limb(0, root, wrist, 0.55f, 0.42f, 0.3f);
        f.Limb(0, wrist, tip, 0.42f, 0.22f, 0.2f);
        for (int row = 0; row < 2; row++) for (int i = 0; i < 9 - row; i++)
        {
            // The second row has one feather less and is shifted by half a step, so its feathers
            // lie over the gaps of the first. With nine, its last t would be 1.0625, beyond the
            // wing tip.
            float t = (i + row * 0.5f) / 8f;
            // The arm bends at the wrist, so t is split there: 0.25 is halfway from root to wrist,
            // 0.75 halfway from wrist to tip.
            var from = t < 0.5f ? Vector3.Lerp(root, wrist, t * 2) : Vector3.Lerp(wrist, tip, t * 2 - 1);
            float far = (row == 0 ? 2.9f + 2.6f * t : 1.7f + 1.1f * t);
            // Feathers fan out along the arm: at the root they point down and back, at the tip
            // outward and up, as the height term goes from -0.85 to 0.5.
            var way = Vector3.Normalize(V(0.45f + 0.75f * t, -0.85f + 1.35f * t * t, -0.45f));
            // The second row is pushed 0.22 along `face`, so it lies in front of the long feathers
            // instead of merging with them.
            f.Limb(0, from + face * (row * 0.22f), from + face * (row * 0.22f) + way * far, 0.46f, 0.24f, 0.05f, 0.10f, 0.26f, face);
        }
    }
}
