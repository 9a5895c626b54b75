/*
 * Finds the skull's surface by marching a ray along z through a field of approximate distances,
 * then lights the point it hits. Bone builds that field for one half from ellipsoids measured by
 * Egg, blended by Join and hollowed by Cut; Skull mirrors x to get the other half. Gaze is a flat
 * brush that shares the eye position with the sockets, so both pictures stay aligned when laid
 * over each other.
 */
using static EffectArt.Painter;
using static System.MathF;

namespace EffectArt;

/// <summary>A skull carved out of simple solids and lit from above, and the light that burns in its eyes.</summary>
static class Skulls
{
    const float EyeOut = 0.245f, EyeUp = -0.02f;
    static readonly Vector3 Eye = new(EyeOut, EyeUp, 0.58f), EyeSize = new(0.185f, 0.17f, 0.36f);

    public static readonly Dictionary<string, EffectPictures.Maker> All = new()
    {
        ["skull"] = Edged(Still(256, Skull)),
        ["gaze"] = Still(128, Gaze),
    };

    /// <summary>Looks at the surface along z, from the front.</summary>
    static (float, float) Skull(float x, float y)
    {
        const float nearest = 1, farthest = -0.3f;
        const int most = 40;
        var at = new Vector3(Abs(x), y, nearest);
        float far = 1;
        for (int i = 0; i < most && at.Z > farthest && far > 0.003f; i++)
        {
            far = Bone(at);
            // The distances are only estimates, so each step goes 0.8 of the way to lessen the
            // risk of jumping through the surface.
            at.Z -= far * 0.8f;
        }
        // A ray that ran out of steps within 0.02 of the bone still counts as a hit.
        if (far > 0.02f) return (0, 0.4f);
        const float near = 0.012f;
        // The normal is the direction in which the distance grows, found by stepping a little
        // along each axis.
        var normal = Vector3.Normalize(new Vector3(Bone(at + new Vector3(near, 0, 0)) - far, Bone(at + new Vector3(0, near, 0)) - far,
            Bone(at + new Vector3(0, 0, near)) - far));
        // Probes 0.16 outwards: in the open the distance grows by about as much and gives 1, while
        // in a hollow a growth of 0.08 gives 0.5 and darkens it.
        float open = Math.Clamp((Bone(at + normal * 0.16f) - far) / 0.16f, 0, 1);
        float deep = Step(0.2f, 0.02f, Egg(at, Eye, EyeSize + new Vector3(0.03f)));
        // The march ran on the mirrored half, so the normal is turned back for x < 0; otherwise
        // both halves would be lit alike.
        float lit = Vector3.Dot(x < 0 ? normal with { X = -normal.X } : normal, new(-0.42f, 0.6f, 0.68f)), rim = Pow(1 - Abs(normal.Z), 3);
        return (1, open * open * (1 - 0.9f * deep) * Math.Clamp(0.4f + 0.62f * lit, 0.12f, 1) + 0.2f * rim * open);
    }

    /// <summary>How far it is to the surface of the right half.</summary>
    static float Bone(Vector3 p)
    {
        float head = Egg(p, new(0, 0.26f, -0.05f), new(0.68f, 0.6f, 0.62f)), face = Egg(p, new(0, -0.16f, 0.14f), new(0.45f, 0.4f, 0.42f)),
            cheek = Egg(p, new(0.37f, -0.15f, 0.27f), new(0.17f, 0.1f, 0.18f)), brow = Egg(p, new(0.25f, 0.18f, 0.46f), new(0.27f, 0.08f, 0.12f)),
            jaw = Egg(p, new(0, -0.62f, 0.16f), new(0.33f, 0.24f, 0.32f));
        // Solids are joined before the holes are cut; a solid joined later would fill them again.
        float bone = Join(Join(Join(Join(head, face, 0.12f), cheek, 0.08f), brow, 0.08f), jaw, 0.05f);
        bone = Cut(bone, Egg(p, new(0.86f, -0.02f, 0.2f), new(0.27f, 0.3f, 0.4f)), 0.1f);   // the temple
        bone = Cut(bone, Egg(p, Eye, EyeSize), 0.03f);
        bone = Cut(bone, Egg(p, new(0.035f, -0.27f, 0.56f), new(0.07f, 0.13f, 0.2f)), 0.02f);
        // Grooves lie at multiples of 0.105 in x. Adding to the distance sinks the surface there.
        float teeth = Step(0.2f, 0.12f, Abs(p.Y + 0.56f)) * Step(0.3f, 0.2f, p.X), gap = Abs(p.X / 0.105f - Round(p.X / 0.105f)) * 0.105f;
        return bone + teeth * (0.045f * Bell(gap, 0.018f) + 0.06f * Bell(p.Y + 0.545f, 0.022f));
    }

    /// <summary>
    /// Negative inside, positive outside. For a sphere it is exact: radius 0.5 at distance 1 gives
    /// 2 * (2 - 1) / 4 = 0.5. At the very middle the division would be 0 / 0, so the smallest
    /// radius stands in.
    /// </summary>
    static float Egg(Vector3 p, Vector3 middle, Vector3 size)
    {
        var q = (p - middle) / size;
        float far = q.Length(), steep = (q / size).Length();
        return steep < 1e-4f ? -MathF.Min(size.X, MathF.Min(size.Y, size.Z)) : far * (far - 1) / steep;
    }

    /// <summary>
    /// A smooth minimum. Once the two differ by soft or more it is the smaller one; where they are
    /// equal it dips by soft / 4.
    /// </summary>
    static float Join(float a, float b, float soft)
    {
        float h = Math.Clamp(0.5f + 0.5f * (b - a) / soft, 0, 1);
        return Mix(b, a, h) - soft * h * (1 - h);
    }

    /// <summary>
    /// Negating turns the solid inside out, so that the join becomes a smooth maximum of a and
    /// -hole.
    /// </summary>
    static float Cut(float a, float hole, float soft) => -Join(-a, hole, soft);

    /// <summary>Two embers that lie over the eyes of a skull of the same size.</summary>
    static (float, float) Gaze(float x, float y)
    {
        float r = Length(Abs(x) - EyeOut, y - EyeUp + 0.02f);
        return (Bell(r, 0.075f) + 0.5f * Bell(r, 0.17f) * Step(1, 0.8f, Length(x, y)), 1);
    }
}
