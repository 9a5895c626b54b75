namespace Engine;

/// <summary>Where a tree has its leaves: firs and willows hide as much near the ground as above.</summary>
enum Foliage { None, Crown, ToTheGround }

/// <summary>How much stands between the eye and whoever it looks at (occlusion of the camera's subject).</summary>
public static class Hiding
{
    const float SlimTrunk = 4, ClearOfTrunk = 9, BehindTrunk = 6, ClearOfCrown = 1.1f, ClearOfBody = 1.4f, ArmsLength = 12;
    internal const float Thin = 58;
    const float Slim = 34;
    const float Alone = 100;
    internal const float CrownFrom = 0.375f;   // of a tree's height

    /// <summary>Posts, statues, braziers, barrels: they are cleared away wherever they stand between the two, and right before the eye too.</summary>
    public static bool IsPost(Vector3 size) => MathF.Min(size.X, size.Z) < Slim && MathF.Max(size.X, size.Z) < Thin;

    /// <summary>A lamp post, a statue, a stall with all that lies on it: half of it left in the air would look broken.</summary>
    internal static bool StandsAlone(Vector3 size) => MathF.Max(size.X, size.Z) < Alone;

    /// <summary>Of flags or lanterns: with a hole in it, the rest would still hang across the picture like a curtain.</summary>
    internal static bool IsLine(Vector3 size) => MathF.Min(size.X, size.Z) < Slim && size.Y < Slim;

    /// <summary>From 0 to 1. A round crown fills the upper part of a tree's box, a fir the whole of it; the trunk leans towards its middle.</summary>
    /// <param name="tree">Around all of it.</param>
    /// <param name="leaves">Where it has them.</param>
    /// <param name="foot">Of the trunk, which may stand far from the middle.</param>
    /// <param name="trunk">Its radius.</param>
    /// <param name="eye">Who looks.</param>
    /// <param name="subject">At whom.</param>
    internal static float OfTree(in Bounds tree, Foliage leaves, Vector3 foot, float trunk, Vector3 eye, Vector3 subject)
    {
        // Beside the line between the two its leaves may still fill half of the picture.
        var (crown, radii) = CrownOf(tree, leaves);
        float toLeaves = Vector3.Distance(eye, crown) * (1 - 1 / MathF.Max(((eye - crown) / radii).Length(), 1));
        return MathF.Max(BehindTree(tree, leaves, foot, trunk, eye, subject, 0), RightBeforeTheEye(toLeaves, Vector3.Distance(eye, subject), 28));
    }

    /// <summary>The same for the line between the two alone.</summary>
    /// <param name="girth">How far whoever is behind it reaches to the sides, over what a person does.</param>
    internal static float BehindTree(in Bounds tree, Foliage leaves, Vector3 foot, float trunk, Vector3 eye, Vector3 subject, float girth)
    {
        var end = subject + Vectors.Normalize(eye - subject) * (7 + girth);   // what the subject leans on hides nothing
        var (crown, radii) = CrownOf(tree, leaves);
        radii += new Vector3(girth);
        float toCrown = FromMiddle((eye - crown) / radii, (end - crown) / radii);
        float toTrunk = MathF.Min(FromAbove(foot), FromAbove(Vector3.Lerp(foot, tree.Centre, 0.5f)));
        return 1 - MathF.Min(Scalar.SmoothStep(0, 1, (toCrown - 1) / (ClearOfCrown - 1)),
            Scalar.SmoothStep(0, 1, (toTrunk - MathF.Max(trunk - SlimTrunk, 0) - BehindTrunk) / (ClearOfTrunk - BehindTrunk)));

        float FromAbove(Vector3 trunk) => FromMiddle((eye - trunk) with { Y = 0 }, (end - trunk) with { Y = 0 });
    }

    static (Vector3 Middle, Vector3 Radii) CrownOf(in Bounds tree, Foliage leaves)
    {
        var (middle, height) = leaves == Foliage.Crown ? (0.35f, 0.6f) : (-0.1f, 1.05f);
        return (tree.Centre + new Vector3(0, tree.Extents.Y * middle, 0), tree.Extents * new Vector3(0.9f, height, 0.9f));
    }

    /// <summary>
    /// From 0 to 1, for a body that stands there. Whoever fights the subject at arm's length hides nothing; who stands right before the eye fills the
    /// picture, also beside that line.
    /// </summary>
    public static float OfBody(Vector3 feet, float height, float radius, Vector3 eye, Vector3 subject)
    {
        var end = subject + Vectors.Normalize(eye - subject) * ArmsLength;
        Vector3 middle = feet + new Vector3(0, height / 2, 0), radii = new(radius, height * 0.6f, radius);
        float covers = 1 - Scalar.SmoothStep(0, 1, (FromMiddle((eye - middle) / radii, (end - middle) / radii) - 1) / (ClearOfBody - 1));
        var body = Bounds.Around(middle, new(radius * 2, height, radius * 2));
        return MathF.Max(covers, RightBeforeTheEye(MathF.Sqrt(body.SquaredDistance(eye)), Vector3.Distance(eye, subject), 28));
    }

    /// <summary>From 0 to 1: whether any part of it covers the subject or hangs right before the eye.</summary>
    internal static float OfThing(in Bounds thing, Vector3 eye, Vector3 subject)
    {
        const float Covers = 6;   // beside the middle of the subject, as seen from the eye
        const int Places = 16;
        float wide = MathF.Max(thing.Size.X, thing.Size.Z), clear = Covers + 2 + MathF.Max(wide - Slim, 0) * 0.2f;   // the larger, the more gently
        var way = subject - eye;
        float behind = 10 + MathF.Max(wide - Slim, 0) * 0.2f;   // what the subject has reached or leans on hides nothing
        float far = MathF.Max(way.Length(), 1), before = 1 - MathF.Min(behind, far * 0.35f) / far, aside = clear;
        for (int i = 1; i <= Places; i++)
        {
            float part = before * i / Places;
            aside = MathF.Min(aside, MathF.Sqrt(thing.SquaredDistance(eye + way * part)) / part);
        }
        float covers = 1 - Scalar.SmoothStep(0, 1, (aside - Covers) / (clear - Covers));
        covers *= Scalar.SmoothStep(0, 1, (far - Vector3.Dot(thing.Centre - eye, way) / far) / 10);   // a dead tree behind reaches round the subject
        return MathF.Max(covers, RightBeforeTheEye(MathF.Sqrt(thing.SquaredDistance(eye)), far, 28));
    }

    /// <param name="fromEye">How far the thing is.</param>
    /// <param name="far">From the eye to its subject.</param>
    /// <param name="nearest">Where the thing begins to fill the picture; the larger, the farther.</param>
    internal static float RightBeforeTheEye(float fromEye, float far, float nearest)
    {
        float near = MathF.Min(nearest, far * 0.45f);
        return 1 - Scalar.SmoothStep(0, 1, (fromEye / near - 0.7f) / 0.3f);
    }

    /// <summary>The shortest way from the line between two points to the middle of all.</summary>
    static float FromMiddle(Vector3 a, Vector3 b)
    {
        var way = b - a;
        float t = Math.Clamp(-Vector3.Dot(a, way) / MathF.Max(way.LengthSquared(), 1e-6f), 0, 1);
        return (a + way * t).Length();
    }
}
