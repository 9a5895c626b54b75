/*
 * Renders the UI's draw lists with Skia into a bitmap of the screen's size, so that single pixels
 * can be read back. The constructor does all the drawing, list by list through Draw and DrawWith,
 * and the indexer only reads the result; what changes in the UI later doesn't show. Later lists
 * paint over earlier ones. The bitmap lives until Dispose.
 */
using SkiaSharp;

namespace Engine;

/// <summary>
/// What the UI shows, drawn slowly and without a driver: for tests that look at pixels. Materials and what cameras
/// draw are left out, and nothing is brighter than white.
/// </summary>
public sealed class UiPicture : IDisposable
{
    readonly SKBitmap _picture = new(new SKImageInfo(Screen.Width, Screen.Height, SKColorType.Rgba8888, SKAlphaType.Premul));

    public UiPicture(Color ground)
    {
        using var canvas = new SKCanvas(_picture);
        canvas.Clear(ToSkia(ground));
        // Skia's y runs down, the UI's runs up. Together these two steps put a UI y of 0 at the
        // bottom edge and Screen.Height at the top.
        canvas.Translate(0, Screen.Height);
        canvas.Scale(1, -1);
        foreach (var list in Canvases.DrawLists) Draw(canvas, list);
    }

    /// <summary>From the lower left.</summary>
    public Color this[int x, int y]
    {
        get
        {
            // Undoes the flip: with a height of 600, y = 0 reads row 599.
            var p = _picture.GetPixel(x, Screen.Height - 1 - y);
            return Color.FromBytes(p.Red, p.Green, p.Blue, p.Alpha);
        }
    }

    static void Draw(SKCanvas canvas, UiDrawList list)
    {
        var m = list.Transform;
        canvas.Save();
        // Matrix3x2 works on row vectors (x' = x·M11 + y·M21 + M31), SKMatrix on column vectors,
        // so M21 goes before M12 here.
        canvas.Concat(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1));
        foreach (var draw in list.Draws)
        {
            if (draw.Mask is null)
            {
                DrawWith(canvas, list, draw, draw.Texture!, false);
                continue;
            }
            // DstIn multiplies what is already there by the mask's alpha. The layer keeps that to
            // this one draw; without it the mask would also cut into everything painted below.
            canvas.SaveLayer();
            DrawWith(canvas, list, draw, draw.Texture!, false);
            DrawWith(canvas, list, draw, draw.Mask, true);
            canvas.Restore();
        }
        canvas.Restore();
    }

    static void DrawWith(SKCanvas canvas, UiDrawList list, in UiDraw draw, Texture texture, bool isMask)
    {
        if (texture.Pixels.Length == 0) return;
        var indices = list.Indices.AsSpan(draw.FirstIndex, draw.IndexCount);
        var places = new SKPoint[indices.Length];
        var uvs = new SKPoint[indices.Length];
        var colors = new SKColor[indices.Length];
        for (int i = 0; i < indices.Length; i++)
        {
            ref var corner = ref list.Corners[indices[i]];
            var uv = isMask ? corner.MaskUv : corner.Uv;
            places[i] = new(corner.Position.X, corner.Position.Y);
            // Skia wants texture coordinates in texels: u = 0.5 on a texture 64 wide becomes 32.
            uvs[i] = new(uv.X * texture.Width, uv.Y * texture.Height);
            // White leaves the mask's samples as they are under Modulate, and the list's alpha is
            // counted once, with the content.
            colors[i] = isMask ? SKColors.White : ToSkia(new((float)corner.R, (float)corner.G, (float)corner.B, (float)corner.A * list.Alpha));
        }
        using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, places, uvs, colors);
        var info = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var image = SKImage.FromPixelCopy(info, texture.Pixels);
        var edge = draw.Repeats && !isMask ? SKShaderTileMode.Repeat : SKShaderTileMode.Clamp;
        var smaller = texture.HasMips ? SKMipmapMode.Linear : SKMipmapMode.None;
        using var shader = image.ToShader(edge, edge, new SKSamplingOptions(SKFilterMode.Linear, smaller));
        using var paint = new SKPaint { Shader = shader, BlendMode = isMask ? SKBlendMode.DstIn : SKBlendMode.SrcOver };
        canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
    }

    static SKColor ToSkia(Color c)
    {
        uint p = c.Packed;
        // Red sits in the lowest byte and alpha in the highest: 0xFF0000FF is opaque red.
        return new((byte)p, (byte)(p >> 8), (byte)(p >> 16), (byte)(p >> 24));
    }

    public void Dispose() => _picture.Dispose();
}
