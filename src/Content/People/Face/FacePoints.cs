/*
 * Builds the control points of one side of a head from fixed tables and bends them to a FaceShape.
 * The constructor fills the rows and the lid and lip loops, hands them to Shape, then lays the
 * lids on the eyeball with OnEye and derives LidInside from the finished rim. Shape changes the
 * arrays in place, so a later step works on what the earlier ones left. Uv needs no instance: it
 * maps a place on the head to one in the texture.
 */
namespace Humans;

/// <summary>The named control points of half a face (x to the left ear, y up, last number forward), row by row from throat to crown.</summary>
public sealed class FacePoints
{
    public readonly Vector3[] Throat, Jaw, Chin, Dent, Mouth, NoseBase, NoseTip, EyeLow, Eye, Brow, Forehead, Hairline, Crown;
    /// <summary>
    /// LidRim and LidFold match point for point: 0 is the inner corner, 1 to 4 the upper lid, 5 the
    /// outer corner. LidInside has one point for each of LidRim. In LipEdge and LipFull, point 4 is
    /// the corner of the mouth.
    /// </summary>
    public readonly Vector3[] LidRim, LidFold, LidInside, LipEdge, LipFull, LipSeam;
    public static readonly Vector3 Top = new(0, 18.47f, 0.02f);
    public readonly Vector3 EyeCentre = new(0.325f, 17.215f, -0.605f);
    public const float EyeRadius = 0.24f;

    public FacePoints(FaceShape f)
    {
        // The tables give depth as positive towards the face, but the model looks along -z, hence
        // the minus. One or two numbers left over after the threes would be dropped without an
        // error.
        static Vector3[] Row(params float[] n) =>
            Enumerable.Range(0, n.Length / 3).Select(i => new Vector3(n[i * 3], n[i * 3 + 1], -n[i * 3 + 2])).ToArray();
        // middle inner wing/corner cheek cheekbone temple ear back side back middle
        Throat = Row(0, 15.92f, 0.42f, 0.10f, 15.92f, 0.41f, 0.22f, 15.94f, 0.37f, 0.38f, 15.98f, 0.27f, 0.50f, 16.06f, 0.10f,
            0.55f, 16.14f, -0.10f, 0.54f, 16.24f, -0.32f, 0.38f, 16.34f, -0.56f, 0, 16.38f, -0.66f);
        Jaw = Row(0, 16.03f, 0.79f, 0.10f, 16.03f, 0.78f, 0.22f, 16.08f, 0.70f, 0.38f, 16.20f, 0.52f, 0.53f, 16.38f, 0.26f,
            0.63f, 16.54f, -0.02f, 0.65f, 16.62f, -0.28f, 0.46f, 16.66f, -0.74f, 0, 16.68f, -0.92f);
        Chin = Row(0, 16.17f, 0.925f, 0.11f, 16.18f, 0.91f, 0.24f, 16.22f, 0.83f, 0.42f, 16.34f, 0.64f, 0.585f, 16.50f, 0.34f,
            0.685f, 16.66f, 0.0f, 0.70f, 16.74f, -0.28f, 0.50f, 16.80f, -0.82f, 0, 16.82f, -1.0f);
        Dent = Row(0, 16.365f, 0.885f, 0.10f, 16.365f, 0.88f, 0.25f, 16.38f, 0.83f, 0.45f, 16.44f, 0.68f, 0.63f, 16.60f, 0.39f,
            0.72f, 16.76f, 0.02f, 0.735f, 16.84f, -0.26f, 0.54f, 16.92f, -0.86f, 0, 16.94f, -1.05f);
        Mouth = Row(0, 16.585f, 0.95f, 0.10f, 16.585f, 0.94f, 0.25f, 16.59f, 0.86f, 0.465f, 16.60f, 0.72f, 0.655f, 16.72f, 0.43f,
            0.74f, 16.86f, 0.04f, 0.755f, 16.95f, -0.26f, 0.57f, 17.05f, -0.88f, 0, 17.07f, -1.08f);
        NoseBase = Row(0, 16.775f, 0.965f, 0.10f, 16.785f, 0.945f, 0.24f, 16.77f, 0.875f, 0.46f, 16.77f, 0.755f, 0.675f, 16.86f, 0.50f,
            0.755f, 16.97f, 0.05f, 0.77f, 17.05f, -0.26f, 0.59f, 17.17f, -0.89f, 0, 17.20f, -1.09f);
        NoseTip = Row(0, 16.895f, 1.155f, 0.115f, 16.87f, 1.02f, 0.24f, 16.87f, 0.880f, 0.46f, 16.88f, 0.790f, 0.69f, 16.94f, 0.54f,
            0.765f, 17.08f, 0.06f, 0.78f, 17.16f, -0.26f, 0.60f, 17.29f, -0.89f, 0, 17.32f, -1.1f);
        EyeLow = Row(0, 17.06f, 1.055f, 0.085f, 17.05f, 0.955f, 0.25f, 16.99f, 0.860f, 0.45f, 16.99f, 0.795f, 0.685f, 17.06f, 0.555f,
            0.77f, 17.20f, 0.07f, 0.785f, 17.28f, -0.26f, 0.61f, 17.42f, -0.88f, 0, 17.45f, -1.1f);
        Eye = Row(0, 17.23f, 0.94f, 0.10f, 17.22f, 0.865f, 0.27f, 17.22f, 0.85f, 0.45f, 17.22f, 0.80f, 0.655f, 17.24f, 0.545f,
            0.775f, 17.34f, 0.07f, 0.79f, 17.42f, -0.26f, 0.615f, 17.56f, -0.86f, 0, 17.60f, -1.08f);
        Brow = Row(0, 17.44f, 0.965f, 0.12f, 17.44f, 0.955f, 0.29f, 17.47f, 0.93f, 0.48f, 17.49f, 0.845f, 0.66f, 17.45f, 0.61f,
            0.785f, 17.50f, 0.08f, 0.80f, 17.60f, -0.26f, 0.61f, 17.74f, -0.83f, 0, 17.78f, -1.04f);
        Forehead = Row(0, 17.75f, 0.955f, 0.14f, 17.75f, 0.945f, 0.30f, 17.76f, 0.905f, 0.49f, 17.77f, 0.80f, 0.66f, 17.76f, 0.57f,
            0.775f, 17.79f, 0.08f, 0.785f, 17.85f, -0.26f, 0.58f, 17.97f, -0.75f, 0, 18.00f, -0.93f);
        Hairline = Row(0, 18.07f, 0.80f, 0.14f, 18.07f, 0.79f, 0.29f, 18.07f, 0.75f, 0.46f, 18.07f, 0.65f, 0.60f, 18.06f, 0.46f,
            0.69f, 18.07f, 0.06f, 0.68f, 18.10f, -0.25f, 0.48f, 18.17f, -0.60f, 0, 18.20f, -0.72f);
        Crown = Row(0, 18.32f, 0.48f, 0.12f, 18.32f, 0.47f, 0.23f, 18.32f, 0.43f, 0.34f, 18.31f, 0.36f, 0.42f, 18.30f, 0.25f,
            0.46f, 18.31f, 0.0f, 0.44f, 18.31f, -0.20f, 0.30f, 18.33f, -0.40f, 0, 18.34f, -0.46f);

        // From the inner corner over the upper lid to the outer corner and back along the lower lid.
        LidRim = Row(0.150f, 17.185f, 0.845f, 0.190f, 17.262f, 0.862f, 0.268f, 17.315f, 0.868f, 0.365f, 17.318f, 0.855f, 0.452f, 17.278f, 0.815f,
            0.505f, 17.215f, 0.755f, 0.450f, 17.150f, 0.800f, 0.365f, 17.118f, 0.838f, 0.270f, 17.118f, 0.853f, 0.198f, 17.145f, 0.855f);
        LidFold = Row(0.132f, 17.190f, 0.850f, 0.168f, 17.300f, 0.872f, 0.262f, 17.375f, 0.885f, 0.378f, 17.382f, 0.868f, 0.485f, 17.335f, 0.800f,
            0.555f, 17.232f, 0.690f, 0.482f, 17.095f, 0.765f, 0.370f, 17.055f, 0.825f, 0.258f, 17.052f, 0.850f, 0.172f, 17.095f, 0.855f);
        // From the middle of the lower lip round the corner to the middle of the upper lip.
        LipEdge = Row(0, 16.472f, 0.945f, 0.075f, 16.475f, 0.94f, 0.155f, 16.502f, 0.905f, 0.215f, 16.548f, 0.860f, 0.248f, 16.597f, 0.835f,
            0.205f, 16.636f, 0.872f, 0.125f, 16.674f, 0.925f, 0.045f, 16.698f, 0.960f, 0, 16.684f, 0.960f);
        LipFull = Row(0, 16.522f, 0.988f, 0.075f, 16.524f, 0.982f, 0.150f, 16.545f, 0.942f, 0.200f, 16.572f, 0.882f, 0.232f, 16.597f, 0.848f,
            0.190f, 16.618f, 0.888f, 0.115f, 16.640f, 0.952f, 0.045f, 16.650f, 0.994f, 0, 16.643f, 0.994f);
        LipSeam = Row(0, 16.585f, 0.955f, 0.070f, 16.588f, 0.950f, 0.140f, 16.592f, 0.912f, 0.200f, 16.598f, 0.862f);

        // Has to run before the lids are laid on the eyeball, because it moves them in x and y and
        // their depth follows from that.
        Shape(f);
        for (int i = 0; i < 10; i++) LidRim[i].Z = OnEye(LidRim[i], 0.020f);
        // The smaller z lies further forward, so the fold keeps the depth from its table unless
        // that would bring it closer than 0.028 to the eyeball.
        for (int i = 0; i < 10; i++) LidFold[i].Z = MathF.Min(LidFold[i].Z, OnEye(LidFold[i], 0.028f));
        LidInside = LidRim.Select(p =>
        {
            var d = p - EyeCentre;
            // At most 0.238 from the centre of an eyeball of radius 0.24, so this edge stays
            // hidden inside it.
            return EyeCentre + Vector3.Normalize(d) * (EyeRadius - 0.012f) + new Vector3(0, 0, 0.01f);
        }).ToArray();
    }

    float OnEye(Vector3 p, float above)
    {
        // Solves the sphere for its front side. Straight before the centre, with 0.02 above, z is
        // -0.605 - 0.26 = -0.865. Beyond the sphere's outline the root would be of a negative
        // number; the floor of 0.001 puts such a point about 0.03 before the centre.
        float x = p.X - EyeCentre.X, y = p.Y - EyeCentre.Y, r = EyeRadius + above;
        return EyeCentre.Z - MathF.Sqrt(MathF.Max(r * r - x * x - y * y, 0.001f));
    }

    void Shape(FaceShape f)
    {
        void Each(Vector3[][] rows, Func<Vector3, Vector3> move)
        {
            foreach (var row in rows) for (int i = 0; i < row.Length; i++) row[i] = move(row[i]);
        }
        Vector3[][] lower = [Jaw, Chin, Dent, Mouth, NoseBase, LipEdge, LipFull, LipSeam];
        // Jaw and chin: wider or narrower towards the bottom, only in front of the ears.
        Each([Throat, Jaw, Chin, Dent, Mouth, NoseBase], p =>
        {
            // low grows from 0 at y 16.95 to 1 at 16.25, front from 0 at z 0.35 to 1 at -0.15.
            // Jaw[4] has low 0.81 and front 1, so a Jaw of 0.9 takes its x from 0.53 to about
            // 0.487.
            float low = Math.Clamp((16.95f - p.Y) / 0.7f, 0, 1), front = Math.Clamp((0.35f - p.Z) / 0.5f, 0, 1);
            return p with { X = p.X * (1 + (f.Jaw - 1) * low * front) };
        });
        Each([Jaw, Chin], p =>
        {
            float front = Math.Clamp((-p.Z - 0.3f) / 0.5f, 0, 1);
            return p + new Vector3(0, -f.Chin * 0.7f * front, -f.ChinForward * front);
        });
        for (int i = 1; i < 4; i++) foreach (var row in new[] { Jaw, Chin }) row[i] = new(row[i].X * (1 + (f.ChinWide - 1) / i), row[i].Y, row[i].Z);
        // Lips: fuller about the seam; corners lifted by a smile.
        Each([LipEdge, LipFull], p => new(p.X, 16.59f + (p.Y - 16.59f) * f.Lips, p.Z - (f.Lips - 1) * 0.05f));
        // Rises with the square of x, so the middle stays and the corner at 0.248 goes up by about
        // 2.1 times Smile. Once MouthWidth has scaled x, the same Smile would lift a narrow mouth
        // less.
        Each([LipEdge, LipFull, LipSeam], p => p + new Vector3(0, f.Smile * MathF.Pow(p.X / 0.24f, 2) * 2, 0));
        Each([LipEdge, LipFull, LipSeam], p => p with { X = p.X * f.MouthWidth });
        // Cheeks and temples in or out; upper lids lowered for a relaxed look.
        Each([Chin, Dent, Mouth, NoseBase, NoseTip, EyeLow, Eye, Brow, Forehead, Hairline], p => p with
        {
            X = p.X * (1 + (f.Width - 1) * Soft.Step(0.45f, 0.7f, p.X))
        });
        // Points 0 and 5 are left out to keep the corners in place. The fold sinks half as far as
        // the rim, so more of the lid shows between them.
        foreach (var loop in new[] { LidRim, LidFold }) for (int i = 1; i < 5; i++) loop[i].Y -= f.Lid * (loop == LidRim ? 1 : 0.5f);
        // Nose: smaller or larger about its root.
        foreach (var row in new[] { NoseTip, EyeLow, NoseBase }) for (int i = 0; i < 2; i++)
            row[i] = new(row[i].X * (0.5f + f.Nose / 2), row[i].Y, -0.9f + (row[i].Z + 0.9f) * f.Nose);
        // Brow ridge.
        for (int i = 0; i < 5; i++) Brow[i] += new Vector3(0, -f.Brow * 0.8f, -f.Brow);
        // Eyes: opened and tilted about their centre.
        Each([LidRim, LidFold], p =>
        {
            float y = (p.Y - 17.21f) * f.EyeOpen;
            // The tilt uses x from before EyeSize: the outer corner at 0.505 rises by about 1.03
            // times EyeTilt, the inner one at 0.15 sinks by about 0.94 times. z can stay as it is,
            // since the constructor settles the depth afterwards.
            return new(0.325f + (p.X - 0.325f) * f.EyeSize, 17.21f + y + (p.X - 0.32f) / 0.18f * f.EyeTilt, p.Z);
        });
    }

    /// <summary>Where a point of the head lies in its texture: the front gets twice the room of the back. Eyes at v 0.75, mouth near 0.58.</summary>
    public static Vector2 Uv(Vector3 p)
    {
        float a = MathF.Atan2(p.X, -(p.Z - 0.1f)) / MathF.PI, t = MathF.Abs(a);
        // Keeps the hair away from the picture's edge
        float v = 0.75f + (p.Y - 17.2f) / 3.62f;
        // From y 17.74 upwards height counts half, and from about 18.1 the clamp below holds v at
        // 0.95.
        if (v > 0.9f) v = 0.9f + (v - 0.9f) * 0.5f;
        // 2t - t² is steep in front and flat behind. A point at the side has t 0.5, which gives
        // 0.75 and u 0.875, so the front half fills three quarters of the width. The halves meet
        // behind at u 0 and 1.
        return new(0.5f + 0.5f * MathF.Sign(a) * (2 * t - t * t), Math.Clamp(v, 0.05f, 0.95f));
    }
}
