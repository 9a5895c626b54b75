/*
 * Collects the triangles, skins and lamps of a scene in lists that only grow. Sheet, Box, Mesh and
 * Foliage write corners and faces themselves, while Turned, Beam, Ball and Roof shape their bodies
 * through Sheet. Points pass through the current pose on their way into the lists, and Place
 * changes that pose for as long as its action runs. Number turns a skin into the index that a face
 * carries.
 */
using static Artwork.Noise;

namespace Artwork;

/// <summary>A point of a surface as its skin sees it. The skin may bend the normal and let the surface shine by itself.</summary>
struct Spot { public Vector3 At, Normal, Own; public Vector2 Uv; public Vector4 Tint; public float Wet; }

/// <summary>Colour of a surface at a point.</summary>
delegate Vector3 Skin(ref Spot s);

/// <summary>Triangles in metres, x right, y up, z away from the viewer; built from bent sheets, boxes and turned bodies.</summary>
sealed class Diorama
{
    /// <summary>
    /// Points, Normals, Uvs and Tints run in parallel: one index means one corner in all four, so
    /// code that adds to one must add to the others.
    /// </summary>
    public readonly List<Vector3> Points = [], Normals = [];
    public readonly List<Vector2> Uvs = [];
    public readonly List<Vector4> Tints = [];   // colour of a corner, baked shade in W
    /// <summary>
    /// A, B and C index the corner lists and Skin indexes Skins.
    /// </summary>
    public readonly List<(int A, int B, int C, int Skin)> Faces = [];
    public readonly List<Skin> Skins = [];
    /// <summary>
    /// The place goes through the pose, but the light does not, so a lamp inside a scaled Place
    /// keeps its strength.
    /// </summary>
    public readonly List<(Vector3 At, Vector3 Light)> Lamps = [];
    /// <summary>
    /// Leads from the numbers a caller writes to metres in the scene.
    /// </summary>
    Matrix4x4 _pose = Matrix4x4.Identity;

    /// <summary>Everything drawn inside stands at a place, turned and sized.</summary>
    public Diorama Place(float x, float y, float z, float turn, float size, Action draw)
    {
        var old = _pose;
        // With row vectors the left matrix acts first: size, turn, shift, then the outer pose.
        // Inside a Place at z 36, a nested one at (6.4, 0, -4.6) with size 1.6 takes (0, 1, 0) to
        // (6.4, 1.6, 31.4).
        _pose = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(turn * MathF.PI / 180) * Matrix4x4.CreateTranslation(x, y, z) * _pose;
        draw();
        _pose = old;
        return this;
    }

    int Number(Skin skin)
    {
        // Delegates are equal when method and target agree, so a skin kept in a variable gets one
        // number however often it is used. The search starts at the end, where the skin used last
        // tends to be.
        int i = Skins.LastIndexOf(skin);
        if (i >= 0) return i;
        Skins.Add(skin);
        return Skins.Count - 1;
    }

    /// <summary>A sheet bent by a rule: u and v run from 0 to 1. Where the rule gives no number, there is a hole.</summary>
    public void Sheet(Skin skin, int nu, int nv, Func<float, float, Vector3> rule)
    {
        int first = Points.Count, s = Number(skin);
        var grid = new Vector3[(nu + 1) * (nv + 1)];
        // The grid is posed before normals are taken, so they come out in scene space without a
        // transform of their own. Both nu and nv must be at least 1, as they divide.
        for (int j = 0; j <= nv; j++) for (int i = 0; i <= nu; i++)
            grid[j * (nu + 1) + i] = Vector3.Transform(rule(i / (float)nu, j / (float)nv), _pose);
        Vector3 At(int i, int j) => grid[j * (nu + 1) + i];
        // A tube or ball meets itself where u is 0 and 1. The middle row is tested because an end
        // row may have shrunk to a point, where the columns meet in any case.
        bool ring = nu > 2 && (At(0, nv / 2) - At(nu, nv / 2)).LengthSquared() < 1e-5f;
        for (int j = 0; j <= nv; j++) for (int i = 0; i <= nu; i++)
        {
            // On a ring, column nu repeats column 0, so the neighbours are taken across the seam,
            // past the repeated column; otherwise a crease would show there. Open sheets use
            // one-sided differences at their edges.
            Vector3 du = ring ? At(i == nu ? 1 : i + 1, j) - At(i == 0 ? nu - 1 : i - 1, j) : At(Math.Min(nu, i + 1), j) - At(Math.Max(0, i - 1), j),
                dv = At(i, Math.Min(nv, j + 1)) - At(i, Math.Max(0, j - 1));
            // At a pole the whole row is one point and has no direction along u, so the nearest
            // inner row lends its own. A sheet with such a row needs nv of 2 or more, because the
            // clamp runs from 1 to nv - 1.
            if (du.LengthSquared() < 1e-9f) du = At(Math.Min(nu, i + 1), Math.Clamp(j, 1, nv - 1)) - At(Math.Max(0, i - 1), Math.Clamp(j, 1, nv - 1));
            var n = Vector3.Cross(dv, du);
            Points.Add(At(i, j));
            Tints.Add(Vector4.One);
            Uvs.Add(new(i / (float)nu, j / (float)nv));
            // A comparison with NaN is false, so corners in or beside a hole also get the upward
            // normal.
            Normals.Add(n.LengthSquared() > 1e-12f ? Vector3.Normalize(n) : Vector3.UnitY);
            // The edge tests come first and keep At inside the grid. One NaN spoils the sum, so a
            // single missing corner drops the cell; the corner itself stays in the lists to keep
            // the numbering regular.
            if (i == nu || j == nv || float.IsNaN(At(i, j).X + At(i + 1, j).X + At(i, j + 1).X + At(i + 1, j + 1).X)) continue;
            // b lies one row after a. With nu 2 and nv 1, the first cell has a = 0 and b = 3 and
            // gives the triangles 0, 1, 4 and 0, 4, 3, counted from first.
            int a = first + j * (nu + 1) + i, b = a + nu + 1;
            Faces.Add((a, a + 1, b + 1, s));
            Faces.Add((a, b + 1, b, s));
        }
    }

    /// <summary>
    /// x, y, z is the middle and a, b, c are half sizes; taper narrows the top in x and z.
    /// </summary>
    public void Box(Skin skin, float x, float y, float z, float a, float b, float c, float taper = 1)
    {
        // The bits of i choose the corner: 1 for right, 2 for top, 4 for far. So 6 is left, top,
        // far.
        Vector3 P(int i) => new(x + (i % 2 * 2 - 1) * a * (i / 2 % 2 == 1 ? taper : 1), y + (i / 2 % 2 * 2 - 1) * b,
            z + (i / 4 * 2 - 1) * c * (i / 2 % 2 == 1 ? taper : 1));
        foreach (var (i, j, k, l) in new[] { (0, 1, 3, 2), (5, 4, 6, 7), (4, 0, 2, 6), (1, 5, 7, 3), (2, 3, 7, 6), (4, 5, 1, 0) })
        {
            // Faces do not share corners, since an edge needs a different normal on either side to
            // look sharp.
            int first = Points.Count, s = Number(skin);
            var corners = new[] { P(i), P(j), P(k), P(l) };
            var n = Vector3.Cross(corners[2] - corners[0], corners[1] - corners[0]);
            var mid = (corners[0] + corners[2]) / 2 - new Vector3(x, y, z);
            // The normal is turned away from the middle, so the order of corners in the table does
            // not decide which way a face is lit.
            if (Vector3.Dot(n, mid) < 0) n = -n;
            for (int q = 0; q < 4; q++)
            {
                Points.Add(Vector3.Transform(corners[q], _pose));
                Tints.Add(Vector4.One);
                Uvs.Add(new(q is 1 or 2 ? 1 : 0, q / 2));
                // Transforming a normal like a direction is right only because Place scales evenly
                // on all axes.
                Normals.Add(Vector3.Normalize(Vector3.TransformNormal(n, _pose)));
            }
            Faces.Add((first, first + 1, first + 2, s));
            Faces.Add((first, first + 2, first + 3, s));
        }
    }

    /// <summary>A finished mesh with its own colours.</summary>
    public void Mesh(Skin skin, Studio.Mesh mesh)
    {
        int first = Points.Count, s = Number(skin);
        foreach (var v in mesh.Vertices)
        {
            Points.Add(Vector3.Transform(v.Position, _pose));
            Normals.Add(Vector3.Normalize(Vector3.TransformNormal(v.Normal, _pose)));
            Uvs.Add(v.Uv);
            Tints.Add(v.Colour);
        }
        // Indices count from the mesh's own first corner, hence the shift by first; three of them
        // make a face.
        for (int i = 0; i < mesh.Indices.Count; i += 3)
            Faces.Add((first + mesh.Indices[i], first + mesh.Indices[i + 1], first + mesh.Indices[i + 2], s));
    }

    /// <summary>A cloud of small leaves that share the roundness of the whole.</summary>
    public void Foliage(Skin skin, Vector3 centre, Vector3 size, int count, float leaf, int seed)
    {
        int s = Number(skin);
        for (int i = 0; i < count; i++)
        {
            // An even spread of up and turn covers the sphere evenly. With far between 0.72 and
            // 1.08, leaves sit in a shell near the surface and none are spent on the hidden
            // inside.
            float turn = Hash(i, 1, seed) * MathF.Tau, up = Hash(i, 2, seed) * 2 - 1, flat = MathF.Sqrt(1 - up * up),
                far = 0.72f + 0.36f * Hash(i, 3, seed);
            var d = new Vector3(flat * MathF.Cos(turn), up, flat * MathF.Sin(turn));
            var at = centre + d * size * far;
            var side = Vector3.Normalize(new Vector3(Hash(i, 4, seed) - 0.5f, Hash(i, 5, seed) - 0.5f, Hash(i, 6, seed) - 0.5f));
            var along = Vector3.Normalize(Vector3.Cross(side, d + new Vector3(0.01f)));
            // Leaves darken towards the bottom: the factor from up is 1 at the top and 0.44
            // underneath.
            float r = leaf * (0.6f + 0.8f * Hash(i, 7, seed)), tone = (0.62f + 0.5f * Hash(i, 8, seed)) * (0.72f + 0.28f * up + 0.3f * (far - 0.72f));
            int first = Points.Count;
            foreach (var p in new[] { at + along * r, at + side * r * 0.6f, at - along * r, at - side * r * 0.6f })
            {
                Points.Add(Vector3.Transform(p, _pose));
                // The normal follows the direction from the centre, with only a little of the
                // leaf's own tilt, so the cloud is shaded as one round body.
                Normals.Add(Vector3.Normalize(Vector3.TransformNormal(d + side * 0.35f, _pose)));
                Uvs.Add(new(Hash(i, 9, seed), up * 0.5f + 0.5f));
                Tints.Add(new(tone, tone, tone, 0.72f + 0.28f * far));
            }
            Faces.Add((first, first + 1, first + 2, s));
            Faces.Add((first, first + 2, first + 3, s));
        }
    }

    /// <summary>A body turned on a lathe: pairs of radius and height.</summary>
    public void Turned(Skin skin, float x, float y, float z, int sides, params float[] profile)
    {
        // Two pairs or more are needed, and an odd number at the end is ignored. An end stays open
        // unless its radius is 0.
        int n = profile.Length / 2;
        Sheet(skin, sides, n - 1, (u, v) =>
        {
            // There is one row per pair, so v lands on a pair; rounding only removes float error.
            int i = Math.Min(n - 1, (int)MathF.Round(v * (n - 1)));
            float t = u * MathF.Tau, r = profile[i * 2];
            return new(x + r * MathF.Cos(t), y + profile[i * 2 + 1], z + r * MathF.Sin(t));
        });
    }

    /// <summary>
    /// r is the radius at a and r2 at b; a negative r2 means the same at both. The ends have no
    /// caps.
    /// </summary>
    public void Beam(Skin skin, Vector3 a, Vector3 b, float r, float r2 = -1, int sides = 6)
    {
        if (r2 < 0) r2 = r;
        var d = Vector3.Normalize(b - a);
        // The helper axis must not run along the beam, or the cross product would vanish, so steep
        // beams use x instead of y. If a equals b, the direction is NaN and Sheet drops the whole
        // beam.
        var side = Vector3.Normalize(Vector3.Cross(MathF.Abs(d.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY, d));
        var up = Vector3.Cross(d, side);
        Sheet(skin, sides, 1, (u, v) => Vector3.Lerp(a, b, v) + (side * MathF.Cos(u * MathF.Tau) + up * MathF.Sin(u * MathF.Tau)) * Mix(r, r2, v));
    }

    public void Ball(Skin skin, float x, float y, float z, float a, float b, float c, int fine = 12, float rough = 0, int seed = 1) =>
        Sheet(skin, fine, fine / 2, (u, v) =>
    {
        float t = u * MathF.Tau, s = v * MathF.PI, k = 1;
        var d = new Vector3(MathF.Sin(s) * MathF.Cos(t), MathF.Cos(s), MathF.Sin(s) * MathF.Sin(t));
        // Noise is read by direction and not by u, so a rough ball still closes at its seam.
        if (rough > 0) k += rough * (Fbm(d.X * 2.1f + seed * 7, d.Y * 2.1f + d.Z * 2.7f, 3, seed) - 0.5f) * 2;
        return new(x + d.X * a * k, y + d.Y * b * k, z + d.Z * c * k);
    });

    /// <summary>A hollow roof with corners that fly up. a, b = half size at the eaves; the ridge runs along the longer side.</summary>
    public void Roof(Skin skin, Skin beam, float x, float y, float z, float a, float b, float tall, float lift = 0.35f)
    {
        // Half lengths of the ridge. For a 10.8 and b 3.2, ridgeA is 7.6 + 0.48 = 8.08 and ridgeB
        // stays at 0.05, which gives a ridge along x.
        float ridgeA = MathF.Max(0.2f, a - b) + (a > b ? 0.15f * b : 0), ridgeB = MathF.Max(0.05f, b - a);
        Vector3 Slope(int side, float u, float v)   // v: 0 at the eaves, 1 at the ridge
        {
            // The sixth power keeps the lift close to the corners and the cube fades it out up the
            // slope. At a corner of the eaves, tall 2.8 with lift 0.5 rises by 1.4.
            float w = u * 2 - 1, h = tall * (0.42f * v + 0.58f * v * v), corner = MathF.Pow(MathF.Abs(w), 6) * MathF.Pow(1 - v, 3);
            float ex = Mix(a, ridgeA, v), ez = Mix(b, ridgeB, v), out1 = 1 + 0.05f * corner;
            h += corner * tall * lift;
            // Near, far, left and right side. The signs of w make u = 0 fall on a different corner
            // for each, so the hip drawn at u = 0 below covers the four corners once.
            return side switch
            {
                0 => new(x + w * ex * out1, y + h, z - ez * out1),
                1 => new(x - w * ex * out1, y + h, z + ez * out1),
                2 => new(x - ex * out1, y + h, z - w * ez * out1),
                _ => new(x + ex * out1, y + h, z + w * ez * out1)
            };
        }
        for (int side = 0; side < 4; side++)
        {
            int s = side;
            Sheet(skin, 14, 6, (u, v) => Slope(s, u, v));
            Sheet(beam, 14, 1, (u, v) => Slope(s, u, 0) - new Vector3(0, v * 0.28f * MathF.Min(1, tall * 0.3f), 0));   // the thick edge
            // The underside goes only halfway to the middle, enough to hide the hollow from below
            // at the eaves.
            Sheet(beam, 14, 1, (u, v) => Vector3.Lerp(Slope(s, u, 0) - new Vector3(0, 0.24f, 0), new Vector3(x, y - 0.1f, z), v * 0.5f));
            for (int i = 0; i < 7; i++)
                // hips
                Beam(beam, Slope(s, 0, i / 7f) + new Vector3(0, 0.1f, 0), Slope(s, 0, (i + 1) / 7f) + new Vector3(0, 0.1f, 0),
                    0.13f * MathF.Min(1.4f, tall * 0.3f + 0.4f), -1, 5);
        }
        float top = y + tall + 0.12f;
        if (a > b)
        {
            Beam(beam, new(x - ridgeA, top, z), new(x + ridgeA, top, z), 0.22f * MathF.Min(1.5f, tall * 0.3f + 0.3f));
            foreach (int e in new[] { -1, 1 })
                Beam(beam, new(x + e * ridgeA, top, z), new(x + e * (ridgeA + 0.3f), top + 0.75f * MathF.Min(1.4f, tall * 0.3f), z), 0.2f, 0.06f);
        }
        else Beam(beam, new(x, top, z - ridgeB), new(x, top, z + ridgeB), 0.22f);
    }

    /// <summary>Light without a body; strength falls with the distance.</summary>
    public void Lamp(float x, float y, float z, Vector3 light) => Lamps.Add((Vector3.Transform(new(x, y, z), _pose), light));
}
