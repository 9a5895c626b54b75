namespace Humans;

/// <summary>A garment for the upper body, made from the body's own rings.</summary>
public sealed record CoatCut
{
    /// <summary>Rings round the elbow. Every layer of a sleeve has these: only so they bend alike, and none comes through the next.</summary>
    public static readonly float[] Elbow = [2.25f, 2.6f, 2.9f, 3.35f];

    /// <summary>A narrow sleeve that ends there, at the latest below the elbow.</summary>
    public static float[] SleeveTo(float end) => end < 2 ? [0.3f, end] : end < 3 ? [0.3f, 1.3f, end] : [0.3f, 1.3f, .. Elbow];

    // Depth and width of the neckline; depth 0 = closed
    public int FirstRow = 2, LastRow = 9;
    public float Push = 0.2f, Neck = 13.5f, NeckSide = 0.45f;
    public float[]? Sleeve = [0.25f, 0.95f, 1.75f, 2.45f, 2.95f, 3.6f, 4.3f, 4.95f];
    public Func<float, float> SleevePush = _ => 0.16f;
    public Func<float, float> Sag = _ => 0;
    public float Ridge = 0;   // a keel down the front of a breast plate
    public float Hem = 0.07f, Piping = 0, Deep = 0;   // thickness of hems; how far the armhole reaches down below the armpit
}

public static class Coat
{
    public const int Edge = 99;   // tag of hems
    const float Shoulder = 0.6f;   // from the armhole's seam to where an arm's measure begins
    // Which points of a sleeve's ring sink, and which lie on the outside
    static readonly float[] Hang = [0, 0, 0.05f, 0.3f, 0.6f, 1, 1, 0.4f], Outer = [1, 0.8f, 0, 0, 0, 0, 0.3f, 0.8f];

    public static Cage Build(BodyShape shape, CoatCut cut)
    {
        var cage = new Cage();
        var rows = BodyCage.Trunk(cage, shape, cut.FirstRow, y => cut.Push * (y > 15 ? 0.45f : y > 14.5f ? 0.7f : 1), 1, cut.LastRow,
            cut.Sleeve == null ? 0.26f : 0);
        if (cut.Neck > 0) Neckline(cage, shape, rows, cut);
        if (cut.Ridge > 0) foreach (var row in rows[..^2]) cage.Points[row[0]] += new Vector3(0, 0, -cut.Ridge);
        if (cut.Deep > 0) for (int c = 3; c < 6; c++)
            cage.Points[rows[BodyCage.Armpit - cut.FirstRow][c]] += new Vector3(0.12f, -cut.Deep * (c == 4 ? 1 : 0.7f), 0);
        if (cut.Sleeve != null)
            BodyCage.Arm(cage, shape, BodyCage.ArmHole(rows, cut.FirstRow), 0, cut.Sleeve, cut.SleevePush, out _,
                (at, k) => Hanging(cut, at, k) + new Vector3(-0.35f, -0.75f, 0) * (k is >= 3 and <= 5 ? cut.Deep * Soft.Step(2.6f, 0, at) : 0),
                1 / (cut.Sleeve[^1] + Shoulder), Shoulder);
        cage.Mirror();
        var smooth = shape.Distant ? cage.Finish(true) : cage.Slim();
        if (cut.Hem <= 0 || shape.Distant) return smooth;
        smooth.Hem(cut.Hem, 0.02f, Edge, cut.Piping);
        if (cut.Sleeve is [.., var mouth]) smooth.Weld(Lining(shape, cut, mouth), []);
        return smooth;
    }

    static Vector3 Hanging(CoatCut cut, float at, int k) => new Vector3(0, -0.6f, 0.75f) * (Hang[k] * cut.Sag(at))
        // Wide cloth lies flat on the outside, where a shield is strapped
        - Vector3.UnitX * (Outer[k] * Soft.Step(0, 0.3f, cut.Sag(at)) * MathF.Max(0, cut.SleevePush(at) - 0.2f));

    /// <summary>From the mouth of a sleeve back into the arm: who looks into it sees dark cloth, not the wrong side of a picture.</summary>
    static Cage Lining(BodyShape shape, CoatCut cut, float mouth)
    {
        var cage = new Cage();
        const float BelowSkin = -0.15f;
        float push = cut.SleevePush(mouth), begin = mouth - 0.05f;   // behind the hem, so that no gap shows between them
        float end = mouth - 1.5f * push;   // the wider, the deeper; narrow ones stay clear of the elbow's folds
        BodyCage.Arm(cage, shape, null, 0, [begin, end], at => at == begin ? push - cut.Hem / 2 : BelowSkin, out _,
            (at, k) => at == begin ? Hanging(cut, at, k) : default);
        cage.Mirror();
        var smooth = cage.Slim();
        for (int i = 0; i < smooth.Faces.Count; i++) smooth.Faces[i] = smooth.Faces[i] with { Tag = Edge };
        return smooth;
    }

    /// <summary>Cuts a V from the breast bone to the sides of the neck.</summary>
    static void Neckline(Cage cage, BodyShape shape, int[][] rows, CoatCut cut)
    {
        int low = BodyCage.Armpit - cut.FirstRow;
        int top = rows.Length - 1;
        for (int r = low; r <= top; r++)
        {
            int k = r - low;
            float y = k == 0 ? cut.Neck : BodyCage.TrunkRows[r + cut.FirstRow], x = cut.NeckSide * (y - cut.Neck) / (15.2f - cut.Neck);
            if (k < 3) cage.Points[rows[r][k]] = Tailor.OnTrunk(shape, x, y, cut.Push);
            if (r == top) break;
            for (int c = 0; c <= k; c++)
            {
                int a = rows[r][c], b = rows[r + 1][c + 1];
                var old = cage.Faces.First(f => f.Corners.Contains(a) && f.Corners.Contains(b) && f.Corners.Length == 4);
                cage.Faces.Remove(old);
                if (c == k)
                {
                    int gone = rows[r + 1][c];
                    int at = Array.IndexOf(old.Corners, gone);
                    cage.Faces.Add(new(old.Corners.Where((_, i) => i != at).ToArray(), old.Uv.Where((_, i) => i != at).ToArray(), old.Tag));
                }
            }
        }
    }
}
