/*
 * Builds the eyeballs, the picture on them and the lashes. Balls models just the front cap of each
 * ball and projects it flat onto the picture, at the scale Paint assumes when it draws the iris in
 * a unit square, so the two must change together. Lashes works from the rim of the upper lid
 * alone. Both cages hang on the head joint and are built for one eye, then doubled.
 */
namespace Humans;

/// <summary>Eyeballs with a painted iris, and a fringe of lashes along the upper lid.</summary>
public static class Eyes
{
    public static Cage Balls(FacePoints face)
    {
        var cage = new Cage();
        float[] head = Rig.Only(Joint.Head);
        Vector3 ahead = Vector3.Normalize(new(0.05f, -0.01f, -1)), right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, -ahead)),
            up = Vector3.Cross(-ahead, right);
        int[]? before = null;
        int n = 12;
        // The ring at 0 degrees puts its twelve points on one spot, so the first band closes the
        // cap; nothing is modelled beyond 60 degrees from the line of sight.
        foreach (float angle in new[] { 0f, 27, 60 })
        {
            float a = angle * MathF.PI / 180;
            int[] ring = Enumerable.Range(0, n).Select(k =>
            {
                float t = k * MathF.Tau / n;
                return cage.Add(face.EyeCentre
                    + FacePoints.EyeRadius * (MathF.Cos(a) * ahead + MathF.Sin(a) * (MathF.Sin(t) * right + MathF.Cos(t) * up)), head);
            }).ToArray();
            if (before != null) for (int k = 0; k < n; k++)
            {
                int next = (k + 1) % n;
                Vector2 Uv(int p)
                {
                    var d = cage.Points[p] - face.EyeCentre;
                    // The factor 2 lets half a model unit fill the picture: a point 0.1 to the
                    // right of the centre gets u = 0.7.
                    return new(0.5f + Vector3.Dot(d, right) * 2, 0.5f - Vector3.Dot(d, up) * 2);
                }
                int[] corners = [ring[k], ring[next], before[next], before[k]];
                cage.Faces.Add(new(corners, corners.Select(Uv).ToArray(), 0));
            }
            before = ring;
        }
        // The twin keeps the same picture, so both eyes carry their light on the same side.
        int count = cage.Points.Count;
        for (int i = 0; i < count; i++) cage.Add(cage.Points[i] with { X = -cage.Points[i].X }, head);
        // Reversed corners keep the twin's faces turned outwards, and 1 - u undoes the mirroring
        // of the picture: 0.7 becomes 0.3. ToArray is needed because the loop adds to the list it
        // reads.
        foreach (var f in cage.Faces.ToArray())
            cage.Faces.Add(
                new(f.Corners.Reverse().Select(c => c + count).ToArray(), f.Uv.Reverse().Select(t => new Vector2(1 - t.X, t.Y)).ToArray(), 0));
        return cage;
    }

    /// <summary>The picture of one eyeball in a unit square that stands for half a unit of the model.</summary>
    public static void Paint(SKCanvas c, FaceShape f)
    {
        // The layers go from back to front with one shared paint, so shader, blur and style must
        // be put back after use or they leak into the next shape.
        using var p = new SKPaint { IsAntialias = true };
        SKPoint m = new(0.5f, 0.5f);
        float r = 0.218f;
        p.Shader = SKShader.CreateRadialGradient(m, 0.45f, [Brush.Colour(0.96f, 0.94f, 0.92f), Brush.Colour(0.82f, 0.68f, 0.64f)], [0.5f, 1],
            SKShaderTileMode.Clamp);
        c.DrawRect(0, 0, 1, 1, p);
        p.Shader = null;
        p.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.008f);
        p.Color = Brush.Colour(f.Iris * 0.25f);
        c.DrawCircle(m, r, p);
        p.MaskFilter = null;
        p.Shader = SKShader.CreateLinearGradient(new(0.5f, 0.5f - r), new(0.5f, 0.5f + r), [
            Brush.Colour(f.Iris * 0.42f), Brush.Colour(f.Iris * 1.1f), Brush.Colour(Vector3.Lerp(f.Iris * 1.6f, new(0.8f, 0.62f, 0.42f), 0.15f))
        ], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        c.DrawCircle(m, r * 0.9f, p);
        p.Shader = null;
        p.StrokeWidth = 0.004f;
        p.Style = SKPaintStyle.Stroke;
        for (int i = 0; i < 40; i++)
        {
            float a = i * MathF.Tau / 40;
            p.Color = Brush.Colour(f.Iris * (i % 2 == 0 ? 1.9f : 0.6f), 0.35f);
            // The spokes run from the edge of the pupil at 0.45 r to 0.84 r, inside the disc of
            // 0.9 r, which leaves the dark outer ring unbroken.
            c.DrawLine(0.5f + MathF.Cos(a) * r * 0.45f, 0.5f + MathF.Sin(a) * r * 0.45f, 0.5f + MathF.Cos(a) * r * 0.84f,
                0.5f + MathF.Sin(a) * r * 0.84f, p);
        }
        p.Style = SKPaintStyle.Fill;
        p.Color = Brush.Colour(0.03f, 0.02f, 0.02f);
        c.DrawCircle(m, r * 0.45f, p);
        // Shade of the upper lid
        p.Shader = SKShader.CreateLinearGradient(new(0.5f, 0.22f), new(0.5f, 0.5f),
            [Brush.Colour(0.15f, 0.08f, 0.07f, 0.85f), Brush.Colour(0.15f, 0.08f, 0.07f, 0)], SKShaderTileMode.Clamp);
        c.DrawRect(0, 0, 1, 1, p);
        p.Shader = null;
        // The glints come after the lid's shade, which would otherwise dim them.
        p.Color = SKColors.White;
        c.DrawOval(0.5f - r * 0.34f, 0.5f - r * 0.30f, r * 0.21f, r * 0.19f, p);
        p.Color = Brush.Colour(1, 1, 1, 0.3f);
        c.DrawCircle(0.5f + r * 0.38f, 0.5f + r * 0.30f, r * 0.10f, p);
    }

    public static Cage Lashes(FacePoints face, float length)
    {
        var cage = new Cage();
        float[] head = Rig.Only(Joint.Head);
        var rim = face.LidRim;
        Vector3[] line = Curve.Sample([rim[0], rim[1], rim[2], rim[3], rim[4], rim[5] + new Vector3(0.012f, 0.004f, 0.01f)], 11);
        int[] root = new int[11], under = new int[11], tip = new int[11];
        for (int i = 0; i < 11; i++)
        {
            // Lashes lengthen towards the wing: 0.05 of length at the first point, about 0.68 in
            // the middle.
            float t = i / 10f, l = length * (0.25f + 0.75f * MathF.Pow(t, 0.8f)) * (i == 0 ? 0.2f : 1);
            var outward = Vector3.Normalize(new Vector3((t - 0.35f) * 0.9f, 0.42f, -0.8f + 0.3f * t));
            // A fine wing at the corner
            if (i == 10)
            {
                // The three lines share this point, so both strips close in a tip.
                root[i] = under[i] = tip[i] = cage.Add(line[i] + new Vector3(0.035f, 0.022f, 0.025f), head);
                break;
            }
            root[i] = cage.Add(line[i] + new Vector3(0, 0.014f, -0.006f), head);
            under[i] = cage.Add(line[i] + new Vector3(0, -0.010f, -0.002f), head);
            tip[i] = cage.Add(line[i] + new Vector3(0, 0.004f, 0) + outward * (0.018f + l), head);
        }
        cage.Loft(tip, root, false);
        cage.Loft(under, tip, false);
        cage.Mirror();
        return cage;
    }
}
