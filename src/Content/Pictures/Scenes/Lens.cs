/*
 * Turns the model into per-pixel buffers that hold the nearest face and its nearness. A View
 * carries position, axes and buffers; Looking makes one for the eye or its mirror image under the
 * water, FromSun one with level rays. See fills a View's buffers by projecting, clipping and
 * drawing the faces, and must run before anything reads them. The same See serves pictures and
 * shadow maps, because both kinds of View store nearness so that the greater value wins.
 */
using static Artwork.Noise;

namespace Artwork;

/// <summary>
/// Lens is the distance to the picture plane in picture heights: at 1.0 a thing as tall as it is
/// far away fills the picture's height. At must differ from To, and the look must not be straight
/// up or down, or the cross product with the Y axis has no direction.
/// </summary>
sealed record Eye(Vector3 At, Vector3 To, float Lens = 1.05f);

/// <summary>Takes a picture of a model: which triangle is seen in each pixel first, light afterwards.</summary>
sealed partial class Lens(Diorama model, Weather air, Eye eye, int width, int height)
{
    const int Map = 2048, Threads = 4;
    readonly Vector3 _sun = Vector3.Normalize(air.Sun);

    readonly Vector3 _sunLight = Rgb(air.SunLight) * air.Strength, _zenith = Rgb(air.Zenith), _horizon = Rgb(air.Horizon), _shade = Rgb(air.Shade),
        _mist = Rgb(air.Mist);

    /// <summary>One way to look: from a point with a lens, or level rays from the sun.</summary>
    sealed class View(Vector3 at, Vector3 right, Vector3 up, Vector3 ahead, float lens, int w, int h, bool level)
    {
        public readonly Vector3 At = at, Right = right, Up = up, Ahead = ahead;
        public readonly int W = w, H = h;
        /// <summary>
        /// For the eye this is the focal length in picture heights; for a level view it is the
        /// width of the covered square in model units.
        /// </summary>
        public readonly float Lens = lens;
        public readonly float[] Near = new float[w * h];   // larger is nearer
        /// <summary>
        /// Index into the model's faces, or -1 where nothing was drawn; Near is then negative
        /// infinity.
        /// </summary>
        public readonly int[] Face = new int[w * h];

        /// <summary>
        /// Undoes Project for a pixel's centre. The ray is not of unit length: its part along Ahead
        /// equals Lens, so callers scale by length over Lens to turn depth into distance.
        /// </summary>
        public Vector3 Ray(float x, float y) => Ahead * Lens + Right * ((x + 0.5f - W / 2f) / H) + Up * ((H / 2f - y - 0.5f) / H);

        public Vector3 Into(Vector3 p)
        {
            var d = p - At;
            return new(Vector3.Dot(d, Right), Vector3.Dot(d, Up), Vector3.Dot(d, Ahead));
        }

        /// <summary>x, y in pixels and how near.</summary>
        public Vector3 Project(Vector3 c) => level ? new(W / 2f + c.X / Lens * W, H / 2f - c.Y / Lens * H, -c.Z)
            : new(W / 2f + c.X / c.Z * Lens * H, H / 2f - c.Y / c.Z * Lens * H, 1 / c.Z);

        public bool Level => level;
    }

    View Looking(bool mirrored, int w, int h)
    {
        var ahead = Vector3.Normalize(eye.To - eye.At);
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, ahead));
        var up = Vector3.Cross(ahead, right);
        Vector3 F(Vector3 v) => mirrored ? v with { Y = -v.Y } : v;
        // Flipping the eye about the water level and the axes in Y puts each reflected point at
        // the same place in the picture as in the upright view, so the mirror can be read by
        // pixel. With water at 0.04 an eye at 4.2 goes to -4.12.
        return new(mirrored ? eye.At with { Y = 2 * air.Water - eye.At.Y } : eye.At, F(right), F(up), F(ahead), eye.Lens, w, h, false);
    }

    View FromSun(Vector3 centre, float wide)
    {
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, -_sun));
        return new(centre, right, Vector3.Cross(-_sun, right), -_sun, wide, Map, Map, true);
    }

    /// <summary>Finds the nearest triangle for every pixel. Nothing below the floor is seen.</summary>
    void See(View v, float floor = float.NegativeInfinity)
    {
        Array.Fill(v.Near, float.NegativeInfinity);
        Array.Fill(v.Face, -1);
        var seen = new Vector3[model.Points.Count];
        for (int i = 0; i < seen.Length; i++) seen[i] = v.Into(model.Points[i]);
        var flat = new List<(Vector3 A, Vector3 B, Vector3 C, int Id)>(model.Faces.Count);
        Span<Vector3> poly = stackalloc Vector3[8], next = stackalloc Vector3[8];
        for (int f = 0; f < model.Faces.Count; f++)
        {
            var (ia, ib, ic, _) = model.Faces[f];
            Vector3 a = seen[ia], b = seen[ib], c = seen[ic];
            float ya = model.Points[ia].Y - floor, yb = model.Points[ib].Y - floor, yc = model.Points[ic].Y - floor;
            // A face goes only when all three corners lie under the floor; one that crosses it
            // stays whole. The default floor makes the differences infinite, so nothing is
            // dropped.
            if (ya < 0 && yb < 0 && yc < 0) continue;
            if (!v.Level && a.Z < 0.1f && b.Z < 0.1f && c.Z < 0.1f) continue;
            if (v.Level || a.Z >= 0.1f && b.Z >= 0.1f && c.Z >= 0.1f)
            {
                flat.Add((v.Project(a), v.Project(b), v.Project(c), f));
                continue;
            }
            // Cuts the face at depth 0.1, since Project divides by depth. With depths -1, 1, 1 the
            // cuts fall at 0.55 of the first edge and 0.45 of the last, leaving four corners,
            // drawn below as a fan of two triangles with the same id.
            int n = 3, m = 0;
            poly[0] = a;
            poly[1] = b;
            poly[2] = c;
            for (int i = 0; i < n; i++)
            {
                Vector3 p = poly[i], q = poly[(i + 1) % n];
                if (p.Z >= 0.1f) next[m++] = p;
                if (p.Z >= 0.1f != q.Z >= 0.1f) next[m++] = Vector3.Lerp(p, q, (0.1f - p.Z) / (q.Z - p.Z));
            }
            for (int i = 1; i + 1 < m; i++) flat.Add((v.Project(next[0]), v.Project(next[i]), v.Project(next[i + 1]), f));
        }
        const int bands = 16;
        Parallel.For(0, bands, new ParallelOptions { MaxDegreeOfParallelism = Threads }, band =>
        {
            // Each band writes only its own rows, so the threads need no lock. One band's end is
            // the next one's top: with 1000 rows band 3 takes 187 to 249.
            int top = band * v.H / bands, end = (band + 1) * v.H / bands;
            foreach (var (a, b, c, id) in flat)
            {
                float low = MathF.Min(a.Y, MathF.Min(b.Y, c.Y)), high = MathF.Max(a.Y, MathF.Max(b.Y, c.Y));
                if (high < top || low > end) continue;
                float area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
                if (MathF.Abs(area) < 1e-6f) continue;
                int x0 = Math.Max(0, (int)(MathF.Min(a.X, MathF.Min(b.X, c.X)) - 0.5f)),
                    x1 = Math.Min(v.W - 1, (int)(MathF.Max(a.X, MathF.Max(b.X, c.X)) + 0.5f));
                int y0 = Math.Max(top, (int)(low - 0.5f)), y1 = Math.Min(end - 1, (int)(high + 0.5f));
                // Dividing by the signed area makes u and w positive inside for either winding, so
                // faces are drawn from both sides. du and dw are the changes for one pixel to the
                // right.
                float k = 1 / area, du = -(c.Y - a.Y) * -k, dw = -(b.Y - a.Y) * k;
                for (int y = y0; y <= y1; y++)
                {
                    float px = x0 + 0.5f - a.X, py = y + 0.5f - a.Y;
                    float u = (px * (c.Y - a.Y) - py * (c.X - a.X)) * k, w = (py * (b.X - a.X) - px * (b.Y - a.Y)) * k;
                    for (int x = x0, o = y * v.W + x0; x <= x1; x++, o++, u += du, w += dw)
                    {
                        if (u < 0 || w < 0 || u + w > 1) continue;
                        float near = a.Z + (b.Z - a.Z) * u + (c.Z - a.Z) * w;
                        // One over depth, like level depth, is linear across the picture, so plain
                        // mixing is exact. On a tie the earlier face stays.
                        if (near > v.Near[o])
                        {
                            v.Near[o] = near;
                            v.Face[o] = id;
                        }
                    }
                }
            }
        });
    }
}
