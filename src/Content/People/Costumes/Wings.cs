namespace Humans;

/// <summary>A pair of wings on a small skeleton of its own: origin between the shoulder blades, upright, spread to both sides.</summary>
public static class Wings
{
    static readonly string[] Names = ["wing_root", "wing_l1", "wing_l2", "wing_l3", "wing_r1", "wing_r2", "wing_r3"];

    /// <summary>Hollow: no side sees only its edge.</summary>
    static readonly Vector3[] ArmLine =
        [new(0.35f, 0.6f, 0.95f), new(1.7f, 2.6f, 2.0f), new(3.6f, 3.9f, 2.8f), new(5.6f, 4.3f, 3.1f), new(7.0f, 3.7f, 3.0f)];

    static readonly float[] Joints = [0, 0.28f, 0.58f];   // where along the arm the three bones of a wing begin

    public static Model Feathered(string name, Vector3 tint) => Make(name, Feathers(tint));

    /// <summary>Like a bat's.</summary>
    public static Model Leathern(string name, Vector3 skin, Vector3 bone) => Make(name, Membrane(skin), Fingers(bone));

    static Model Make(string name, params Part[] parts)
    {
        Shade.Bake([.. parts], [], 40, 1.5f, 0.55f);
        var bones = new Studio.Bone[Names.Length];
        bones[0] = new(Names[0], -1, Vector3.Zero, Quaternion.Identity);
        for (int b = 1; b < Names.Length; b++)
        {
            int k = (b - 1) % 3;
            bones[b] = new(Names[b], k == 0 ? 0 : b - 1, Place(b) - (k == 0 ? Vector3.Zero : Place(b - 1)), Quaternion.Identity);
        }
        return new(name, bones, [.. parts.Select(part => Export.Piece(part, joint => joint))], [Beat("stand", 3, 7, 5), Beat("run", 0.8f, 26, 18)])
        { HangsOn = GameSkeleton.Name(Joint.Chest) };
    }

    static Vector3 Place(int bone)
    {
        var p = Curve.At(ArmLine, Joints[(bone - 1) % 3]);
        return bone > 3 ? p with { X = -p.X } : p;
    }

    /// <summary>
    /// Three rows of feathers, long ones behind. They grow from a skin: seen from the side, sky between them would leave only lines.
    /// </summary>
    static Part Feathers(Vector3 tint)
    {
        var cage = new Cage();
        Skin(cage);
        foreach (var (count, length, behind, wide) in new[] { (15, 1.0f, 0.16f, 0.80f), (13, 0.58f, 0.02f, 0.74f), (11, 0.26f, -0.10f, 0.66f) })
            for (int i = 0; i < count; i++)
            {
                float s = i / (count - 1f);
                int first = cage.Points.Count;
                Forge.Bar(cage, Shaft(s, length, behind), t => wide * (0.55f + 0.9f * t * (1.25f - t)) * (t > 0.85f ? 1 - 4.5f * (t - 0.85f) : 1),
                    t => 0.18f - 0.06f * t, Vector3.UnitZ, 6, slim: true);
                for (int p = first; p < cage.Points.Count; p++) cage.Weights[p] = Pull(s);
            }
        BothSides(cage);
        var map = Paints.Sheet(f =>
        {
            f.Ground(tint, tint, 0.03f).Patch(0.72f, 0, 1, 1, Vector3.Lerp(tint, new(0.50f, 0.62f, 0.80f), 0.4f), 0.8f, 0.25f)
                .Patch(0, 0.46f, 0.9f, 0.5f, tint * 0.72f);
            for (int i = 0; i < 40; i++)
                f.Line(i / 40f, 0.48f, i / 40f + 0.08f, 0, tint * 0.8f, 0.35f, 0.012f)
                    .Line(i / 40f, 0.48f, i / 40f + 0.08f, 1, tint * 0.8f, 0.35f, 0.012f);
        }, 256, 128);
        return Part.From("feathers", cage, new Look(0.2f, 0, 0.5f, 0.2f, TwoSided: true), map);
    }

    /// <summary>Adds the other wing, on bones of its own.</summary>
    static void BothSides(Cage cage)
    {
        int half = cage.Points.Count;
        for (int p = 0; p < half; p++)
        {
            var w = new float[Rig.Count];
            w[Array.IndexOf(cage.Weights[p], 1f) + 3] = 1;
            cage.Add(cage.Points[p] with { X = -cage.Points[p].X }, w);
        }
        foreach (var f in cage.Faces.ToArray())
            cage.Faces.Add(new(f.Corners.Reverse().Select(c => c + half).ToArray(), f.Uv.Reverse().ToArray(), f.Tag));
    }

    const int Folds = 4;   // between five fingers

    /// <summary>Skin that is stretched between the fingers and hangs in between.</summary>
    static Part Membrane(Vector3 tint)
    {
        const int columns = 6 * Folds, rows = 5;
        var cage = new Cage();
        int[][] Sheet(float behind) => [.. Enumerable.Range(0, columns + 1).Select(i =>
        {
            float s = (float)i / columns, slack = MathF.Abs(MathF.Sin(MathF.PI * Folds * s));
            var shaft = Shaft(s, 1.1f, behind + 0.22f * slack);
            return Enumerable.Range(0, rows + 1).Select(j => cage.Add(Curve.At(shaft, (1 - 0.28f * slack) * j / rows), Pull(s))).ToArray();
        })];
        int[][] front = Sheet(0.05f), back = Sheet(0.10f);
        for (int i = 0; i < columns; i++)
        {
            float from = (float)i / columns, to = (i + 1f) / columns;
            cage.Loft(front[i], front[i + 1], false, vFrom: from, vTo: to);
            cage.Loft(back[i + 1], back[i], false, vFrom: to, vTo: from);
        }
        BothSides(cage);
        return Part.From("membrane", cage, new Look(0.3f, 0, 0.4f, 0.15f, TwoSided: true), Paints.Sheet(f =>
        {
            f.Ground(tint, tint, 0.08f).Patch(0, 0, 0.16f, 1, tint * 0.45f, 0.8f, 0.12f).Patch(0.82f, 0, 1, 1, tint * 1.7f, 0.55f, 0.12f);
            for (int i = 0; i < 26; i++) f.Line(0.05f, i / 26f, 0.95f, (i + 1.5f) / 26f, tint * 0.5f, 0.45f, 0.008f);
        }, 256, 256));
    }

    /// <summary>The arm, five fingers and a claw.</summary>
    static Part Fingers(Vector3 bone)
    {
        var cage = new Cage();
        void Add(float s, IReadOnlyList<Vector3> line, float thick, int steps)
        {
            int first = cage.Points.Count;
            Forge.Bar(cage, line, t => thick * (1 - 0.65f * t), t => thick * (1 - 0.65f * t), Vector3.UnitZ, steps, slim: true);
            for (int p = first; p < cage.Points.Count; p++) cage.Weights[p] = Pull(s);
        }
        for (int i = 0; i <= Folds; i++) Add((float)i / Folds, Shaft((float)i / Folds, 1.12f, 0.07f), 0.30f, 7);
        for (int k = 0; k < Joints.Length; k++)
        {
            float from = Joints[k], to = k + 1 < Joints.Length ? Joints[k + 1] : 1;
            Add(from + 0.01f, [.. Enumerable.Range(0, 4).Select(i => Curve.At(ArmLine, from + (to - from) * i / 3) + new Vector3(0, 0, 0.05f))],
                0.62f - 0.12f * k, 5);
        }
        var wrist = Curve.At(ArmLine, 0.62f);
        Add(0.7f, [wrist, wrist + new Vector3(0.2f, 0.75f, 0), wrist + new Vector3(0.75f, 1.25f, -0.1f)], 0.36f, 5);
        BothSides(cage);
        return Part.From("bones", cage, new Look(0.4f, 0, 0.3f, 0.1f), null, (_, _, _) => bone);
    }

    /// <summary>The middle line of a feather, by the place on the arm where it grows.</summary>
    static Vector3[] Shaft(float s, float length, float behind)
    {
        var root = Curve.At(ArmLine, s) + new Vector3(0, 0, behind);
        float angle = (-100 + 112 * MathF.Pow(s, 1.35f)) * MathF.PI / 180, reach = length * (3.4f + 2.6f * MathF.Sin(MathF.PI * (0.15f + 0.6f * s)));
        var way = new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0.10f);
        var bow = new Vector3(0, -0.12f * reach, 0.10f);
        return [root, root + way * reach * 0.5f - bow * 0.5f, root + way * reach + bow];
    }

    static float[] Pull(float s)
    {
        var weights = new float[Rig.Count];
        weights[s < Joints[1] ? 1 : s < Joints[2] ? 2 : 3] = 1;
        return weights;
    }

    /// <summary>Between the long feathers and those before them. Each side has a sheet of its own, or one would have the other's light.</summary>
    static void Skin(Cage cage)
    {
        const int columns = 28, rows = 2;
        int[][] Sheet(float behind) => [.. Enumerable.Range(0, columns + 1).Select(i =>
        {
            float s = (float)i / columns, share = i % 2 == 0 ? 0.86f : 0.66f;   // of the long feathers' length: it ends in notches between them
            var shaft = Shaft(s, 1, behind);
            return Enumerable.Range(0, rows + 1).Select(j => cage.Add(Curve.At(shaft, share * j / rows), Pull(s))).ToArray();
        })];
        int[][] front = Sheet(0.05f), back = Sheet(0.12f);
        for (int i = 0; i < columns; i++)
        {
            cage.Loft(front[i], front[i + 1], false, vFrom: 0.1f, vTo: 0.4f, uTo: 0.7f);
            cage.Loft(back[i + 1], back[i], false, vFrom: 0.4f, vTo: 0.1f, uTo: 0.7f);
        }
    }

    /// <summary>
    /// The outer bones follow later than the inner ones. They go further back than forward: before the arm, the tip would leave a gap from the side,
    /// and in it bits of the far wing.
    /// </summary>
    static Clip Beat(string name, float seconds, float wide, float back)
    {
        const int keys = 9;
        var times = Enumerable.Range(0, keys).Select(i => seconds * i / (keys - 1)).ToArray();
        return new(name, seconds, true, Enumerable.Range(1, 6).Select(b =>
        {
            int k = (b - 1) % 3, side = b > 3 ? -1 : 1;
            return new Track(b, times, times.Select(t =>
            {
                float a = MathF.Tau * (t / seconds - 0.12f * k);
                return Turns.About(Vector3.UnitZ, side * wide * (0.5f + 0.25f * k) * MathF.Sin(a))
                    * Turns.About(Vector3.UnitY, -side * back * (0.6f + 0.2f * k) * (MathF.Cos(a) + 0.6f));
            }).ToArray(), [], []);
        }).ToArray());
    }
}
