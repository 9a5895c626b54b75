/*
 * Turns a body shape into separate meshes that can be shown or hidden one by one. BodyCage gives a
 * coarse cage, which is refined, gets its hands welded on, and is then cut into pieces by the area
 * tag of each face. The face piece also takes the neck and a patch of the chest, and joins eyes,
 * lashes and ears or strands to itself. Pieces keep the normals of the whole body, so they shade
 * alike where they meet. Hair is added last, and then everything on the head is resized together.
 */
namespace Humans;

/// <summary>The undressed person in the eleven pieces that armour switches on and off.</summary>
public static class Body
{
    public const int Linen = 100;   // added to the tag of faces that show underwear
    const int Eyeballs = 1000, Lashes = 1001, EarSkin = 1002, Strands = 1003, Second = 10;   // tags of what joins a face; each may have a second part
    public static readonly Look Skin = new(0.32f, 0, 0.45f, 0.2f);

    /// <summary>
    /// Face, neck and scalp are missing here because the face piece takes them.
    /// </summary>
    static readonly (string Name, Area[] Areas)[] Pieces =
    [
        ("torso_upper", [Area.Chest]), ("torso_lower", [Area.Waist]), ("pelvis", [Area.Hips]), ("arm_upper", [Area.UpperArm]),
        ("arm_lower", [Area.Forearm]),
        ("thigh", [Area.Thigh]), ("calf", [Area.Calf]), ("foot", [Area.Foot]), ("hand", [Area.Hand]),
    ];

    /// <summary>
    /// A beard raises the face's own beard value to at least 1.6, on a copy, so the caller's shape
    /// stays as it was.
    /// </summary>
    public static List<Part> Build(BodyShape shape)
    {
        // Skin under the beard is never bare
        if (shape.Beard > 0) shape = shape with { Face = shape.Face with { Beard = MathF.Max(1.6f, shape.Face.Beard) } };
        // The coarse cage is kept beside the refined body because the scalp is taken from it. Its
        // point numbers, and those in wrist, must still name the same points in the body.
        var cage = BodyCage.Build(shape, out var wrist);
        var face = new FacePoints(shape.Face);
        var parts = new List<Part>();
        var body = cage.Fit(i => cage.Weights[i][(int)Joint.Head] == 1).Finish(shape.Distant);
        Hands(body, wrist, shape);
        parts.Add(Face(cage, body, face, shape));
        var linen = shape.Linen;
        // Taken after the hands are welded on and before the body is cut, so that no seam shows in
        // the shading.
        var normals = body.Normals();
        // Underwear carries its area plus 100: a bare thigh is 9, a covered one 109. The remainder
        // puts both in the same piece, and the tag then decides between linen and skin colour.
        // Yoke faces are left out, as the face piece has them.
        foreach (var (name, areas) in Pieces)
            parts.Add(Part.From(name, Only(body, f => areas.Contains((Area)(f.Tag % Linen)) && !Yoke(body, f), normals), name == "hand" ? Skin with
            {
                TwoSided = true
            } : Skin, colour: (p, n, tag) => tag >= Linen ? linen : shape.Face.Skin * Muscles(p, n, shape.Female)));
        Hair.Dress(parts, shape);
        // Face, hair and beard are all built in the unscaled measure, so they must be resized
        // together and only once all exist.
        foreach (var p in parts.Where(p => p.Name is "face" or "hair" or "beard")) for (int i = 0; i < p.Points.Length; i++)
            p.Points[i] = FaceRule.Fit(p.Points[i], shape.HeadSize);
        return parts;
    }

    static void Hands(Cage body, int[] wrist, BodyShape shape)
    {
        // Near bodies have a point in the middle of each of the eight wrist edges, so the seam has
        // 16 points, alternating corner and middle. Distant ones keep 8. A wrist edge without a
        // middle point would throw here.
        int[] seam = shape.Distant ? wrist : wrist.SelectMany((p, k) => new[] { p, body.Middle(p, wrist[(k + 1) % 8])!.Value }).ToArray();
        var hands = new Cage();
        HandCage.Add(hands, seam.Select(i => hands.Add(body.Points[i], body.Weights[i])).ToArray(), shape.Female ? 0.84f : 0.94f,
            around: shape.Distant ? 4 : 5);
        hands.Mirror();
        // The seam lists only the left wrist. The right one is found by flipping each seam point
        // in x and taking body points within about 0.003 of it.
        body.Weld(hands, seam.Concat(Enumerable.Range(0, body.Points.Count)
            .Where(i => body.Points[i].X < 0 && seam.Any(s => Vector3.DistanceSquared(body.Points[s] with
            {
                X = -body.Points[s].X
            }, body.Points[i]) < 1e-5f))));
    }

    /// <summary>A painter's hints of breast, belly and joints.</summary>
    static Vector3 Muscles(Vector3 p, Vector3 n, bool female)
    {
        // Front is where the normal points to negative z: full at -0.5, nothing from 0.2. The
        // result is a factor for the skin colour, with 1 leaving it unchanged.
        float x = MathF.Abs(p.X), front = Soft.Step(0.2f, -0.5f, n.Z), soft = female ? 0.5f : 1, dark = 0, warm = 0;
        // The first line bends down away from the middle, from 12.95 at x = 0 towards 12.70 at x =
        // 1. These three are halved for women, the shades below are not.
        dark += front * soft * (0.16f * Curve.Bell((p.Y - 12.95f + 0.25f * x * x) / 0.16f) * Soft.Step(1.5f, 1.0f, x)
            * Soft.Step(0.02f, 0.3f, x) + 0.10f * Curve.Bell(x / 0.10f) * Soft.Step(10.6f, 11.4f, p.Y) * Soft.Step(14.3f, 13.9f, p.Y)
            + 0.10f * Curve.Bell((p.Y - 12.1f) / 0.12f) * Soft.Step(0.8f, 0.5f, x));
        dark += 0.28f * front * Curve.Bell(x / 0.09f) * Curve.Bell((p.Y - 11.25f) / 0.11f)
            + 0.12f * Soft.Step(0, 0.6f, n.Z) * Curve.Bell(x / 0.16f) * Soft.Step(10.5f, 11.5f, p.Y);
        // Reddens the front of the leg round height 5.25 and everything near the ground.
        warm += 0.5f * Curve.Bell((p.Y - 5.25f) / 0.45f) * front + 0.4f * Soft.Step(1, 0.3f, p.Y);
        return (1 - dark) * Vector3.Lerp(Vector3.One, new(1.02f, 0.90f, 0.86f), warm);
    }

    /// <summary>Neck, shoulder and a little of the breast belong to the head, so that open collars show skin whatever is worn.</summary>
    static bool Yoke(Cage body, Cage.Face f)
    {
        // A covered chest face has tag 103, so it fails this test and stays with the torso.
        if ((Area)f.Tag != Area.Chest) return false;
        var p = f.Corners.Aggregate(Vector3.Zero, (s, c) => s + body.Points[c]) / f.Corners.Length;
        // In front the patch starts at 13.95, behind only at 14.5: a face centred at height 14.2
        // goes to the head in front but to the torso at the back.
        return p.Y > 13.95f && MathF.Abs(p.X) < 1.0f && (p.Z < 0 || p.Y > 14.5f);
    }

    /// <summary>Face, scalp, eyes, lashes and ears in one mesh with one picture.</summary>
    static Part Face(Cage cage, Cage body, FacePoints face, BodyShape shape)
    {
        var normals = body.Normals();
        // Only keeps the whole list of points, so the body's numbers remain valid in this mesh.
        var all = Only(body, f => (Area)f.Tag is Area.Face or Area.Neck || Yoke(body, f), normals);
        var skin = all.Faces.SelectMany(f => f.Corners).ToHashSet();
        // One step coarser; where it meets the face it takes the points in between
        foreach (var f in cage.Faces.Where(f => (Area)f.Tag == Area.Scalp))
        {
            var corners = new List<int>();
            for (int k = 0; k < f.Corners.Length; k++)
            {
                int a = f.Corners[k], b = f.Corners[(k + 1) % f.Corners.Length];
                corners.Add(a);
                // An edge shared with the finer face takes in its middle point, so a four-cornered
                // scalp face touching along one edge gets five corners. Without it a crack could
                // open there.
                if (body.Middle(a, b) is { } m && skin.Contains(m)) corners.Add(m);
            }
            all.Add((int)Area.Scalp, corners.ToArray());
        }
        all = Named(all, FacePoints.Uv);
        all.Kept = normals;
        // Plain hair colour
        for (int i = 0; i < all.Faces.Count; i++)
            if ((Area)all.Faces[i].Tag == Area.Scalp && all.Faces[i].Corners.All(c => all.Points[c].Y > 17))
                all.Faces[i] = all.Faces[i] with { Uv = all.Faces[i].Corners.Select(_ => new Vector2(0.945f, 0.80f)).ToArray() };
        Join(all, Named(Eyes.Balls(face), FacePoints.Uv), Eyeballs);
        if (!shape.Distant && shape.Face.Lashes > 0.25f) Join(all, Named(Eyes.Lashes(face, 0.06f * shape.Face.Lashes), FacePoints.Uv), Lashes);
        // Ears and strands exclude each other. Both take one fixed place in the picture, so their
        // whole surface has one colour.
        if (!Hair.CoversEars(shape)) Join(all, Named(Ears.Pair(shape.Female ? 0.85f : 0.98f), _ => new(0.5f, 0.31f)), EarSkin);
        if (Hair.CoversEars(shape) && !shape.Distant) Join(all, Named(Hair.Strands(), _ => new(0.5f, 0.95f)), Strands);
        // These factors multiply the picture. The second part of the ears has tag 1002 + 10 = 1012
        // and is tinted; their first part falls through to plain white.
        return Part.From("face", all, Skin, FacePaint.Paint(shape.Face), (_, _, tag) => tag switch
        {
            Lashes => shape.Face.Hair * 0.4f,
            EarSkin + Second => new(0.93f, 0.80f, 0.76f),
            Strands => new(1.15f),
            _ => Vector3.One
        });
    }

    static void Join(Cage all, Cage part, int tag)
    {
        int first = all.Points.Count;
        // Normals, points and weights are matched by position, so all three must grow in the same
        // order. Kept must already be set.
        all.Kept = [.. all.Kept!, .. part.Normals()];
        all.Points.AddRange(part.Points);
        all.Weights.AddRange(part.Weights);
        // Corner numbers move up by the points already there, and a part's own tag of 0 or 1
        // becomes tag or tag + 10.
        foreach (var f in part.Faces) all.Faces.Add(new(f.Corners.Select(c => c + first).ToArray(), f.Uv, tag + f.Tag * Second));
    }

    static Cage Named(Cage cage, Func<Vector3, Vector2> uv)
    {
        var named = new Cage { Kept = cage.Kept };
        named.Points.AddRange(cage.Points);
        named.Weights.AddRange(cage.Weights);
        foreach (var f in cage.Faces)
        {
            var places = f.Corners.Select(p => uv(cage.Points[p])).ToArray();
            // A face that spans over half the picture crosses its edge. Corners at 0.95 and 0.05
            // become 0.95 and 1.05, so it covers 0.1 and not 0.9 of the width.
            if (places.Max(p => p.X) - places.Min(p => p.X) > 0.5f) places = places.Select(p => p.X < 0.5f ? p with { X = p.X + 1 } : p).ToArray();
            named.Faces.Add(f with { Uv = places });
        }
        return named;
    }

    /// <summary>
    /// Chooses faces but copies all points, even unused ones, so that corner numbers and the given
    /// normals still match. The lists are new, so joining parts to the result leaves the source
    /// cage alone.
    /// </summary>
    static Cage Only(Cage cage, Func<Cage.Face, bool> keep, Vector3[] normals)
    {
        // Underwear and skin get their own corners, so that the edge between them is sharp.
        var result = new Cage { Kept = normals };
        result.Points.AddRange(cage.Points);
        result.Weights.AddRange(cage.Weights);
        result.Faces.AddRange(cage.Faces.Where(keep).Select(f => f with
        {
            Uv = f.Corners.Select(_ => new Vector2(f.Tag >= Linen ? 1 : 0, 0)).ToArray()
        }));
        return result;
    }
}
