/*
 * Colours the pixels that See has assigned to faces. Shoot leads: it fills two sun maps, then, if
 * there is water, a half-size mirrored picture, then the main view, and finally adds dust beams
 * and packs bytes. Light shades a view, asking Sunlit for shadows, Shelter for closed-in corners,
 * and Sky and Veil for what lies behind and between. Sunlit reads _near and _far, so both maps
 * must be filled before Light or Beams runs.
 */
using static Artwork.Noise;

namespace Artwork;

/// <summary>Sun, shade, mirrors, mist and sky.</summary>
sealed partial class Lens
{
    /// <summary>
    /// Null until Shoot sets them. The near map covers a small area finely, the far one a large
    /// area coarsely.
    /// </summary>
    View _near = null!, _far = null!;

    /// <summary>
    /// Gives the lit share of five samples, from 0 to 1. The spread is in map pixels and must stay
    /// below the border of 4 kept here, or a sample could fall outside the array. A point beyond
    /// both maps counts as lit.
    /// </summary>
    float Sunlit(Vector3 p, float spread)
    {
        var map = _near;
        var q = _near.Project(_near.Into(p));
        if (q.X < 4 || q.Y < 4 || q.X >= Map - 4 || q.Y >= Map - 4)
        {
            map = _far;
            q = _far.Project(_far.Into(p));
            if (q.X < 4 || q.Y < 4 || q.X >= Map - 4 || q.Y >= Map - 4) return 1;
        }
        // The bias stops a surface from shading itself through rounding to map pixels. The far map
        // needs more: for a reach of 53.3 its pixels are about 0.16 wide, against 0.03 in the near
        // map.
        float sum = 0, bias = map == _near ? 0.12f : 0.5f;
        for (int i = 0; i < 5; i++)
        {
            int x = (int)(q.X + (i == 1 ? spread : i == 2 ? -spread : 0)), y = (int)(q.Y + (i == 3 ? spread : i == 4 ? -spread : 0));
            // Stored values are depth from the sun with the sign turned, so the test asks whether
            // nothing lies nearer the sun by more than the bias. Empty map pixels hold negative
            // infinity and pass as lit.
            if (map.Near[y * Map + x] <= q.Z + bias) sum += 0.2f;
        }
        return sum;
    }

    public SKBitmap Shoot()
    {
        float reach = (eye.To - eye.At).Length();
        var ahead = Vector3.Normalize(eye.To - eye.At);
        _near = FromSun(eye.At + ahead * reach * 0.42f, reach * 1.15f);
        _far = FromSun(eye.At + ahead * reach * 1.6f, reach * 6);
        See(_near);
        See(_far);
        Vector3[]? mirror = null;
        int mw = width / 2, mh = height / 2;
        if (!float.IsNaN(air.Water))
        {
            var back = Looking(true, mw, mh);
            // The floor just above the water drops the surface itself and what lies beneath it.
            // The mirrored eye looks up from below, and the water sheet would otherwise cover the
            // whole view.
            See(back, air.Water + 0.03f);
            // Without a mirror of its own this pass takes sky for its reflections, so it does not
            // need a further picture.
            mirror = Light(back, null, 0, 0);
        }
        var view = Looking(false, width, height);
        See(view);
        var light = Light(view, mirror, mw, mh);
        var beams = air.Dust > 0 ? Beams(view) : null;
        var pixels = new byte[width * height * 4];
        Parallel.For(0, height, new ParallelOptions { MaxDegreeOfParallelism = Threads }, y =>
        {
            for (int x = 0, o = y * width * 4; x < width; x++, o += 4)
            {
                var c = light[y * width + x];
                if (beams != null) c += beams(x, y);
                // Works on each channel: dark values gain a factor near 1.22, 1 becomes 0.88, and
                // about 1.19 reaches full white. The clamp that follows keeps the byte casts in
                // range.
                c = c * (Vector3.One + c * 0.12f) / (Vector3.One + c * 0.55f) * 1.22f;   // film shoulder
                c = Vector3.Clamp(c, Vector3.Zero, Vector3.One) * 255;
                (pixels[o], pixels[o + 1], pixels[o + 2], pixels[o + 3]) = ((byte)c.X, (byte)c.Y, (byte)c.Z, 255);
            }
        });
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        pixels.CopyTo(picture.GetPixelSpan());
        return picture;
    }

    Vector3[] Light(View v, Vector3[]? mirror, int mw, int mh)
    {
        var result = new Vector3[v.W * v.H];
        var faces = model.Faces;
        var points = model.Points;
        var tints = model.Tints;
        var normals = model.Normals;
        var uvs = model.Uvs;
        var lamps = model.Lamps;
        Parallel.For(0, v.H, new ParallelOptions { MaxDegreeOfParallelism = Threads }, y =>
        {
            for (int x = 0; x < v.W; x++)
            {
                int o = y * v.W + x, id = v.Face[o];
                var ray = v.Ray(x, y);
                var d = Vector3.Normalize(ray);
                // A miss takes the sky as it is, without the haze at the end of the loop.
                if (id < 0)
                {
                    result[o] = Sky(d);
                    continue;
                }
                var (ia, ib, ic, skin) = faces[id];
                Vector3 a = points[ia], e1 = points[ib] - a, e2 = points[ic] - a, h = Vector3.Cross(d, e2), s = v.At - a, q = Vector3.Cross(s, e1);
                // Finds the weights of the corners by meeting the ray with the whole face, so
                // pieces cut off in See still get the right ones. Clamping takes up small misses
                // at the edges.
                float det = 1 / Vector3.Dot(e1, h), u = Clamp(Vector3.Dot(s, h) * det), w = Clamp(Vector3.Dot(d, q) * det);
                // Near holds one over depth along Ahead, so this is depth times ray length over
                // Lens: depth 10 with a ray of 1.1 and a lens of 1 gives 11.
                float t = 1 / v.Near[o] * ray.Length() / v.Lens;
                var spot = new Spot
                {
                    At = v.At + d * t, Uv = uvs[ia] * (1 - u - w) + uvs[ib] * u + uvs[ic] * w, Tint = tints[ia] * (1 - u - w) + tints[ib] * u
                        + tints[ic] * w, Normal = Vector3.Normalize(normals[ia] * (1 - u - w) + normals[ib] * u + normals[ic] * w)
                };
                // Faces are drawn from both sides, so the normal is turned towards the eye before
                // the skin sees it.
                if (Vector3.Dot(spot.Normal, d) > 0) spot.Normal = -spot.Normal;
                // The skin gets the spot by reference and may bend its normal. This copy serves
                // for shadow offsets and as the base against which ripples are measured.
                var ground = spot.Normal;
                var colour = model.Skins[skin](ref spot);
                var n = Vector3.Normalize(spot.Normal);

                float facing = MathF.Max(0, Vector3.Dot(n, _sun)), open = Shelter(v, x, y, 1 / v.Near[o]) * spot.Tint.W;
                if (facing > 0 && air.Strength > 0) facing *= Sunlit(spot.At + ground * 0.06f, 1.2f);
                // Sky light depends on the slope: facing up gets 1.05 of the zenith, facing down
                // 0.105. The horizon adds most on surfaces that face towards -Z, and a little from
                // below.
                var light = _sunLight * facing + _zenith * ((0.55f + 0.45f * n.Y) * 1.05f * open) + _horizon * ((0.5f - 0.5f * n.Z) * 0.42f * open)
                    + _horizon * (MathF.Max(0, -n.Y) * 0.25f * open);
                foreach (var (at, shine) in lamps)
                {
                    var l = at - spot.At;
                    float r2 = l.LengthSquared();
                    // Beyond about 22.4 units a lamp is skipped; its factor there is at most 1 /
                    // 276, so the cut does not show.
                    if (r2 < 500) light += shine * ((0.3f + 0.7f * MathF.Max(0, Vector3.Dot(n, l) / MathF.Sqrt(r2))) / (1 + r2 * 0.55f));
                }
                var c = colour * light + spot.Own;
                if (spot.Wet > 0)
                {
                    var r = Vector3.Reflect(d, n);
                    // Reflection rises from 0.06 looking straight on to 1 at a grazing angle.
                    float glance = 0.06f + 0.94f * MathF.Pow(1 - MathF.Max(0, -Vector3.Dot(d, n)), 4);
                    Vector3 back;
                    // The mirror holds only for the water's own level, so wet things more than 0.3
                    // away from it reflect the sky instead.
                    if (mirror != null && MathF.Abs(spot.At.Y - air.Water) < 0.3f)
                    {
                        // The bent normal shifts the lookup to make ripples. At 1000 rows a tilt
                        // of 0.02 in X moves it 11 pixels, scaled down to the mirror's size
                        // afterwards.
                        int mx = Math.Clamp((int)((x + (n.X - ground.X) * v.H * 0.55f) * mw / v.W), 0, mw - 1),
                            my = Math.Clamp((int)((y + (n.Z - ground.Z) * v.H * 0.4f) * mh / v.H), 0, mh - 1);
                        back = mirror[my * mw + mx];
                    }
                    else back = Sky(r with { Y = MathF.Abs(r.Y) });
                    c = Vector3.Lerp(c, back, spot.Wet * Clamp(glance));
                    c += _sunLight * (MathF.Pow(MathF.Max(0, Vector3.Dot(r, _sun)), 180) * 3 * spot.Wet
                        * (air.Strength > 0 ? Sunlit(spot.At + ground * 0.06f, 1) : 0));
                }
                // Mist is thickest at Y = 0 and below, and thins with height to a quarter of
                // Density. At ground level, 40 units off with density 0.004, haze is 1 - exp(-0.2)
                // = 0.18.
                float thick = MathF.Exp(-MathF.Max(0, spot.At.Y) * air.Fall), haze = 1 - MathF.Exp(-t * air.Density * (0.25f + thick));
                result[o] = Vector3.Lerp(c, Veil(d), haze);
            }
        });
        return result;
    }

    /// <summary>
    /// Mist seen towards the sun takes up to 0.55 of the sun's colour, away from it none.
    /// </summary>
    Vector3 Veil(Vector3 d) => Vector3.Lerp(_mist, _sunLight * 0.4f, 0.55f * MathF.Pow(Clamp(Vector3.Dot(d, _sun) * 0.5f + 0.5f), 5));

    /// <summary>Corners and places under eaves get less of the sky: nearer neighbours around a pixel shut it out.</summary>
    static float Shelter(View v, int x, int y, float t)
    {
        float shut = 0;
        for (int ring = 0; ring < 2; ring++)
        {
            // Turns a ring's radius in model units into pixels at depth t: 0.45 at depth 45 with
            // lens 1 and 1000 rows is 10 pixels. When the small ring falls under one pixel, both
            // are left out.
            float reach = (ring == 0 ? 0.45f : 1.8f), px = MathF.Min(60, reach / t * v.Lens * v.H);
            if (px < 1) break;
            for (int i = 0; i < 6; i++)
            {
                // Six directions 60 degrees apart, turned by a hash of the pixel so that the few
                // samples leave no regular pattern.
                float turn = i * 1.0472f + Hash(x, y, ring) * 1.05f;
                int sx = (int)(x + MathF.Cos(turn) * px), sy = (int)(y + MathF.Sin(turn) * px);
                if (sx < 0 || sy < 0 || sx >= v.W || sy >= v.H) continue;
                float n = v.Near[sy * v.W + sx];
                if (float.IsInfinity(n)) continue;
                float ahead = t - 1 / n;   // how much nearer the neighbour lies
                // Small steps are the surface's own slope and large ones a separate thing far in
                // front; neither counts. Neighbours above weigh more than those below, as the
                // sky's light comes from above.
                if (ahead > reach * 0.12f && ahead < reach * 2.4f) shut += (sy < y ? 1.25f : 0.75f) * (1 - ahead / (reach * 2.4f));
            }
        }
        return Clamp(1 - shut / 12 * 1.35f);
    }

    /// <summary>Dust between the eye and things shows where the sun comes through.</summary>
    Func<int, int, Vector3> Beams(View v)
    {
        // Works on a grid of one cell for 6 by 6 pixels, sampled at the cell's middle. The view
        // must have the full picture's width, because its buffer is indexed with width.
        int w = width / 6, h = height / 6;
        var lit = new float[w * h];
        Parallel.For(0, h, new ParallelOptions { MaxDegreeOfParallelism = Threads }, y =>
        {
            for (int x = 0; x < w; x++)
            {
                int px = x * 6 + 3, py = y * 6 + 3, o = py * width + px;
                var ray = v.Ray(px, py);
                float scale = ray.Length() / v.Lens;
                float t = float.IsInfinity(v.Near[o]) ? 90 : MathF.Min(90, 1 / v.Near[o]), sum = 0;
                // Scaled so that multiplying by a depth lands at that depth. The march stops at
                // the seen surface or at 90.
                var d = Vector3.Normalize(ray) * scale;
                for (int i = 0; i < 20; i++)
                {
                    var p = v.At + d * (t * (i + Hash(x, y, i)) / 20);
                    sum += Sunlit(p, 0) * (0.5f + Fbm(p.X * 0.2f, p.Y * 0.2f + p.Z * 0.13f, 2, 5));
                }
                float toward = MathF.Pow(Clamp(Vector3.Dot(Vector3.Normalize(ray), _sun) * 0.5f + 0.5f), 3);
                // Multiplying by t / 90 gives short rays little dust. Under a closed sky the
                // result is capped at 0.11.
                lit[y * w + x] = MathF.Min(air.Open ? 1 : 0.11f, sum / 20 * t / 90 * (0.25f + 1.4f * toward));
            }
        });
        lit = Grid.Blur(lit, w, h, 2.4f, new float[w * h]);
        var tint = _sunLight * air.Dust * 0.33f;
        return (x, y) =>
        {
            // Mixes the four nearest cells; the half puts values at cell middles. The upper limit
            // keeps the right and lower neighbours inside: with w = 100, i is at most 98. At least
            // two cells are needed each way.
            float u = Math.Clamp(x / 6f - 0.5f, 0, w - 1.01f), q = Math.Clamp(y / 6f - 0.5f, 0, h - 1.01f);
            int i = (int)u, j = (int)q, o = j * w + i;
            float fu = u - i, fq = q - j;
            return tint * Mix(Mix(lit[o], lit[o + 1], fu), Mix(lit[o + w], lit[o + w + 1], fu), fq);
        };
    }

    Vector3 Sky(Vector3 d)
    {
        if (!air.Open) return _shade * 0.1f;
        float up = d.Y, around = MathF.Atan2(d.X, d.Z), near = MathF.Pow(Clamp(Vector3.Dot(d, _sun) * 0.5f + 0.5f), 6);
        var light = Rgb(air.SunLight);
        var c = Vector3.Lerp(_horizon, _zenith, Step(-0.02f, 0.52f, up)) + light * (near * 0.35f * Clamp(1 - up * 1.4f));
        // The disc is full within about 1.1 degrees of the sun and gone by 2; the high power adds
        // a glow around it.
        c += light * (3 * Step(0.9994f, 0.9998f, Vector3.Dot(d, _sun)) + 0.5f * MathF.Pow(MathF.Max(0, Vector3.Dot(d, _sun)), 300));
        if (air.Cloud > 0 && up > 0)
        {
            // a level layer far above: clouds shrink towards the horizon
            float k = 1.6f / (up + 0.16f), cx = d.X * k + air.Seed, cz = d.Z * k, warp = Fbm(cx * 0.7f, cz * 0.7f, 3, air.Seed);
            // Compares the cloud with a point shifted towards the sun: where it is thinner on that
            // side, the difference is positive and the cloud brighter.
            float here = Fbm(cx + warp * 1.2f, cz * 1.5f + warp, 5, air.Seed + 9),
                beside = Fbm(cx + warp * 1.2f + _sun.X * 0.16f, cz * 1.5f + warp + _sun.Z * 0.16f - 0.05f, 4, air.Seed + 9);
            // More Cloud lowers both thresholds: 0.5 gives 0.47 and 0.71. The second factor fades
            // clouds out at the horizon.
            float cover = Step(0.62f - air.Cloud * 0.3f, 0.86f - air.Cloud * 0.3f, here) * Step(0, 0.1f, up);
            var lit = Vector3.Lerp(Vector3.Lerp(_shade, _mist, 0.4f), light * 1.1f + new Vector3(0.08f, 0.05f, 0.06f),
                Clamp(0.45f + (here - beside) * 4 + near * 0.5f));
            c = Vector3.Lerp(c, lit, cover * 0.88f);
        }
        for (int i = 0; i < air.Ranges; i++)   // from the far one
        {
            float f = 1.7f + i * 1.1f, tall = air.Tall * (1 - i * 0.2f);
            float Ridge(float a) => tall * (0.28f + 0.9f * Crest(a * f + i * 7.3f, i * 3.1f + air.Seed, 6, air.Seed + i)) - 0.01f;
            // 1.18 is 0.28 + 0.9, the ridge's height where Crest is 1, so higher rays skip the
            // costly noise.
            if (up > tall * 1.18f) continue;
            float top = Ridge(around);
            if (up > top) continue;
            float depth = (top - up) / tall, wave = around * f * 4 + depth * 1.3f;
            float Rock(float x) => Crest(x, depth * 2.2f + i * 5, 4, air.Seed + 20 + i);
            // Relief comes from how rock and ridge change along the heading, not from the sun's
            // direction.
            float face = (Rock(wave) - Rock(wave - 0.09f)) * 2.4f + (top - Ridge(around - 0.015f)) * 16, sunny = Clamp(0.42f + face);
            var rock = Vector3.Lerp(_shade * 0.75f, light * 0.8f, sunny);
            var snow = Vector3.Lerp(_zenith * 1.15f, light + new Vector3(0.08f), sunny);
            // The edges are given high first, so snow lies near the ridge and thins with depth
            // below it.
            if (air.Snow > 0) rock = Vector3.Lerp(rock, snow, Step(air.Snow + 0.12f - i * 0.2f, air.Snow - 0.3f - i * 0.1f, depth - face * 0.22f));
            c = Vector3.Lerp(rock, Vector3.Lerp(_horizon, _mist, 0.6f) * 0.92f, Clamp(0.5f - i * 0.06f + Step(0.1f, 0.95f, depth) * 0.5f));
        }
        return c;
    }
}
