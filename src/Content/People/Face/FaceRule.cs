namespace Humans;

/// <summary>Where the game looks for eyes and mouth on a face, and the last shaping that brings them there.</summary>
public static class FaceRule
{
    /// <summary>
    /// Lowers the eyes a little, lifts the mouth, brings the eyes together, and makes the head slightly larger: it reads better from afar.
    /// </summary>
    public static Vector3 Fit(Vector3 p, float size)
    {
        float front = Soft.Step(0.1f, -0.5f, p.Z), inner = Soft.Step(0.85f, 0.55f, MathF.Abs(p.X));
        (float Y, float Lift)[] levels =
            [(15.3f, 0), (16.0f, 0.05f), (16.6f, 0.055f), (16.9f, -0.015f), (17.2f, -0.045f), (17.5f, -0.04f), (18.1f, 0)];
        float lift = 0;
        for (int i = 0; i + 1 < levels.Length; i++)
            if (p.Y >= levels[i].Y && p.Y < levels[i + 1].Y)
                lift = levels[i].Lift + (levels[i + 1].Lift - levels[i].Lift) * Soft.Step(levels[i].Y, levels[i + 1].Y, p.Y);
        p += new Vector3(-p.X * 0.085f * Curve.Bell((p.Y - 17.2f) / 0.3f) * inner * front, lift * front, 0);
        var pivot = new Vector3(0, 15.95f, 0.05f);
        return p + ((p - pivot) * (size - 1) - new Vector3(0, 0.18f, 0)) * Soft.Step(15.3f, 16.1f, p.Y);
    }

    /// <summary>The game finds eyes and mouth by where points of the mesh lie; the painted ones must lie there too.</summary>
    public static IEnumerable<string> Findings(Part face, FaceShape shape)
    {
        var v = face.Points.Zip(face.Uv).Where(p => p.First.Z < -0.2f).ToArray();
        var tip = v.Where(p => MathF.Abs(p.First.X) < 0.08f).MinBy(p => p.First.Z);
        float y = tip.First.Y;
        (Vector3 At, Vector2 Uv)[] Band(float low, float high, float from, float to) =>
            v.Where(p => p.First.Y >= y + low && p.First.Y <= y + high && MathF.Abs(p.First.X) >= from && MathF.Abs(p.First.X) <= to).ToArray();
        var eyes = Band(0.14f, 0.46f, 0.08f, 0.48f);
        var mouth = Band(-0.36f, -0.1f, 0, 0.22f);
        static float Middle(IEnumerable<float> of) => (of.Min() + of.Max()) / 2;
        var points = new FacePoints(shape);
        float eyeV = Middle(eyes.Select(p => p.Uv.Y)), lidV = Middle(points.LidRim.Select(p => FacePoints.Uv(p).Y));
        if (MathF.Abs(eyeV - lidV) > 0.02f) yield return $"eyes are painted at v {lidV:0.000}, the game looks at {eyeV:0.000}";
        float mouthV = Math.Clamp(Middle(mouth.Select(p => p.Uv.Y)), 0.556f, 0.604f), seamV = FacePoints.Uv(points.LipSeam[0]).Y;
        if (MathF.Abs(mouthV - seamV) > 0.02f) yield return $"the mouth is painted at v {seamV:0.000}, the game looks at {mouthV:0.000}";
        float middle = Middle(mouth.Select(p => p.At.Y));
        if (v.Count(p => p.First.Z < -0.36f && MathF.Abs(p.First.X) <= 0.165f && p.First.Y >= middle - 0.2f && p.First.Y <= middle - 0.005f) < 6)
            yield return "too few points to open the mouth";
    }
}
