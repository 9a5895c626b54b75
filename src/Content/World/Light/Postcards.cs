/*
 * Renders parts in software into square pictures on one shared sheet and sets each part's Picture
 * to two crossed quads that read its square. Take lays out the sheet and handles the parts in
 * parallel; Draw fills the triangles with a depth test, and Crossed builds the cards. Draw and
 * Crossed must agree on scale and border, or the picture slips on its card. Vertex colours are
 * baked in as they are when Take is called, so later changes to them do not show.
 */
using SkiaSharp;
using Studio;

namespace World;

/// <summary>Draws parts from the side onto one sheet, so that far woods are two crossed cards a tree, in the colours of the real thing.</summary>
public static class Postcards
{
    const int Each = 256;
    /// <summary>
    /// Leaves two pixels free on each side, so that filtering at a card's rim does not reach the
    /// neighbouring picture.
    /// </summary>
    const float Room = Each - 4;

    /// <summary>
    /// Copied once, on first use, and then shared by the parallel draws. Only the width is kept and
    /// Draw uses it for both axes, so textures must be square.
    /// </summary>
    static readonly Lazy<Dictionary<Stuff, (byte[] Pixels, int Size)>> ByStuff = new(() => Textures.All.ToDictionary(t => t.Key, t =>
    {
        var copy = new byte[t.Value.Width * t.Value.Height * 4];
        System.Runtime.InteropServices.Marshal.Copy(t.Value.GetPixels(), copy, 0, copy.Length);
        return (copy, t.Value.Width);
    }));

    /// <summary>Gives each part its two cards and returns the sheet they read.</summary>
    public static SKBitmap Take(Part[] parts)
    {
        // The smallest square grid that holds all: 5 parts give 3 a row and a sheet of 768. No
        // parts still give one empty square.
        int row = Math.Max(1, (int)MathF.Ceiling(MathF.Sqrt(parts.Length))), size = row * Each;
        var bytes = new byte[size * size * 4];
        Parallel.For(0, parts.Length, i =>
        {
            int x0 = i % row * Each, y0 = i / row * Each;
            var part = parts[i];
            // The farthest reach from the origin along x or z, since both cards share one picture
            // and stand centred on the origin.
            float wide = MathF.Max(MathF.Max(-part.Low.X, part.High.X), MathF.Max(-part.Low.Z, part.High.Z)), top = part.High.Y;
            var colour = Draw(part, wide, top);
            var mean = colour.Where(c => c.W > 0).Aggregate(Vector4.Zero, (s, c) => s + c);
            // Covered pixels have W = 1, so the sum's W is their count. Empty pixels take this
            // mean colour with alpha 0, which keeps dark fringes from bleeding in at the outline.
            mean /= MathF.Max(mean.W, 1);
            for (int y = 0; y < Each; y++) for (int x = 0; x < Each; x++)
            {
                var c = colour[y * Each + x];
                c = Vector4.Clamp(c.W > 0 ? c : mean with { W = 0 }, Vector4.Zero, Vector4.One) * 255;
                int t = ((y0 + y) * size + x0 + x) * 4;
                bytes[t] = (byte)c.X;
                bytes[t + 1] = (byte)c.Y;
                bytes[t + 2] = (byte)c.Z;
                bytes[t + 3] = (byte)c.W;
            }
            part.Picture = Crossed(wide, top, new Vector2(x0 + 2, y0 + 2) / size, Room / size);
        });
        return Paintbox.FromBytes(size, size, bytes);
    }

    static Mesh Crossed(float wide, float top, Vector2 corner, float extent)
    {
        var card = new Mesh();
        foreach (var side in new[] { Vector3.UnitX, Vector3.UnitZ })
        {
            int first = card.Vertices.Count;
            // Normals lean outwards and, towards the top, upwards, so the flat cards catch light
            // more like a rounded crown.
            foreach (var (x, y) in new[] { (-1, 0), (-1, 1), (1, 1), (1, 0) })
                card.Add(side * (x * wide) + new Vector3(0, y * top, 0), Vector3.Normalize(side * x * 0.55f + new Vector3(0, 0.35f + y * 0.7f, 0)),
                    Vector4.One, corner + new Vector2((x + 1) / 2f, y) * extent);
            card.Quad(first, first + 1, first + 2, first + 3);
        }
        return card;
    }

    /// <summary>Triangles filled into a small picture, the nearest texel wins.</summary>
    static Vector4[] Draw(Part part, float wide, float top)
    {
        var colour = new Vector4[Each * Each];
        var depth = new float[Each * Each];
        Array.Fill(depth, float.MaxValue);
        foreach (var (stuff, mesh) in part.Meshes)
        {
            if (stuff is Stuff.Glow or Stuff.Veil) continue;
            bool has = ByStuff.Value.TryGetValue(stuff, out var picture);
            for (int i = 0; i < mesh.Indices.Count; i += 3)
            {
                Vertex a = mesh.Vertices[mesh.Indices[i]], b = mesh.Vertices[mesh.Indices[i + 1]], c = mesh.Vertices[mesh.Indices[i + 2]];
                // Maps x from -wide to wide onto 2 to 254 and the foot to 2. Low rows hold the
                // foot, matching the cards' texture coordinates, so nothing is flipped.
                Vector3 At(Vertex v) => new((v.Position.X / wide * 0.5f + 0.5f) * Room + 2, v.Position.Y / top * Room + 2, v.Position.Z);
                Vector3 p = At(a), q = At(b), r = At(c), low = Vector3.Min(p, Vector3.Min(q, r)), high = Vector3.Max(p, Vector3.Max(q, r));
                float area = (q.X - p.X) * (r.Y - p.Y) - (q.Y - p.Y) * (r.X - p.X);
                if (MathF.Abs(area) < 1e-4f) continue;
                for (int y = Math.Max(0, (int)low.Y); y <= Math.Min(Each - 1, (int)high.Y); y++)
                    for (int x = Math.Max(0, (int)low.X); x <= Math.Min(Each - 1, (int)high.X); x++)
                    {
                        // Weights of b, c and a at the pixel's centre. Dividing by the signed area
                        // makes them positive inside for either winding.
                        float u = ((x + 0.5f - p.X) * (r.Y - p.Y) - (y + 0.5f - p.Y) * (r.X - p.X)) / area,
                            v = ((q.X - p.X) * (y + 0.5f - p.Y) - (q.Y - p.Y) * (x + 0.5f - p.X)) / area, w = 1 - u - v;
                        if (u < 0 || v < 0 || w < 0) continue;
                        float z = p.Z * w + q.Z * u + r.Z * v;
                        int k = y * Each + x;
                        if (z >= depth[k]) continue;
                        var tint = a.Colour * w + b.Colour * u + c.Colour * v;
                        var texel = Vector3.One;
                        if (has)
                        {
                            var st = a.Uv * w + b.Uv * u + c.Uv * v;
                            int n = picture.Size;
                            // Wraps repeats, negative ones too: -0.25 at size 256 gives 192. The
                            // remainder catches a fraction that rounds up to 1.
                            int Texel(float s) => (int)((s - MathF.Floor(s)) * n) % n;
                            int t = (Texel(st.Y) * n + Texel(st.X)) * 4;
                            // Skipped before the depth is written, so what lies behind a gap
                            // between leaves can still show.
                            if (picture.Pixels[t + 3] < 100) continue;
                            texel = new Vector3(picture.Pixels[t], picture.Pixels[t + 1], picture.Pixels[t + 2]) / 255;
                        }
                        depth[k] = z;
                        // Colour alpha only darkens here, from full at 1 down to 0.62 at 0; the
                        // pixel itself is stored as covered.
                        colour[k] = new(new Vector3(tint.X, tint.Y, tint.Z) * texel * (0.62f + 0.38f * tint.W), 1);
                    }
            }
        }
        return colour;
    }
}
