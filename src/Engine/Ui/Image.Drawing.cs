/*
 * Turns an image into boxes and wedges for the painter. `Paint` chooses the sprite, colour and
 * pixel box, has the effects drawn first so that they lie beneath, and then draws the picture
 * itself. Both go through `PaintShape`, which must open a batch on the painter before any box is
 * added, and then picks the method for the kind. Boxes are in pixels with y upwards, and each
 * comes with the part of the texture it shows.
 */
namespace Engine;

// The picture as boxes, one method for each kind.
public sealed partial class Image
{
    /// <summary>
    /// Asks the lasting sprite, not the state sprite, so a passing state such as a press does not
    /// change the layout.
    /// </summary>
    internal override float PreferredSize(int axis) => _sprite is { } sprite ? sprite.Size[axis] : 0;

    internal override void Paint(UiPainter painter, in UiPlace place)
    {
        var color = ShownColor(place);
        if (color.A <= 0) return;
        var shown = _stateSprite ?? _sprite;
        // A sprite without a usable texture is drawn as a flat rectangle.
        if (shown is not null && !shown.Texture) shown = null;
        var box = painter.Fit(this, place);
        if (Rect.FirstEffect is { } effect) PaintEffects(effect, painter, place, shown, box, color.A);
        PaintShape(painter, place, shown, box, color);
    }

    void PaintShape(UiPainter painter, in UiPlace place, Sprite? sprite, in UiRect box, in Color color)
    {
        // Only a sprite that covers its whole texture can be repeated by texture coordinates
        // beyond 0..1; with a part of a texture these would run into its neighbours.
        bool isWhole = sprite is not null && _kind == ImageKind.Tiled && sprite.Size.X * sprite.Size.Y > 0
            && sprite.Rect == new Vector4(0, 0, sprite.Texture.Width, sprite.Texture.Height);
        if (!(sprite is null ? painter.BeginPlain(Material, color) : painter.Begin(sprite.Texture, Material, color, isWhole))) return;
        // Without a sprite both corners are the same white point, so any box shows the plain
        // colour.
        var uv = sprite is null ? new UiRect(GlyphAtlas.WhiteSpot, GlyphAtlas.WhiteSpot) : UiPainter.UvOf(sprite);
        switch (_kind)
        {
            case ImageKind.Sliced when sprite is { HasBorder: true }:
                Slices(painter, sprite, box, uv, place.Scale);
                break;
            case ImageKind.Tiled when sprite is not null:
                Tiles(painter, sprite, box, uv, place.Scale, isWhole);
                break;
            case ImageKind.FilledFromLeft:
                // Rounded in pixels and turned back into a share, so that box and texture are cut
                // at the same place: width 10 and fill 0.33 give 3 pixels and a share of 0.3.
                float share = UiPainter.Round(box.Width * _fill) / Math.Max(box.Width, 1e-3f);
                painter.Box(new(box.Min, new(box.Min.X + box.Width * share, box.Max.Y)), new(uv.Min, new(uv.Min.X + uv.Width * share, uv.Max.Y)));
                break;
            case ImageKind.FilledRound when _fill < 1:
                Sector(painter, box, uv);
                break;
            default:
                painter.SoftBox(_keepsAspect && sprite is not null ? Within(box, sprite.Size) : box, uv);
                break;
        }
    }

    /// <summary>
    /// The largest box of the given shape that fits, in the middle: a shape of 100 × 50 in 200 ×
    /// 200 gets scale 2, so 200 × 100 with 50 free above and below. A shape without area keeps the
    /// whole box, as there is no ratio to divide by.
    /// </summary>
    static UiRect Within(in UiRect box, Vector2 shape)
    {
        if (shape.X <= 0 || shape.Y <= 0) return box;
        float scale = Math.Min(box.Width / shape.X, box.Height / shape.Y);
        var size = new Vector2(UiPainter.Round(shape.X * scale), UiPainter.Round(shape.Y * scale));
        var min = UiPainter.Round(box.Min + (box.Size - size) * 0.5f);
        return new(min, min + size);
    }

    static void Slices(UiPainter painter, Sprite sprite, in UiRect box, in UiRect uv, Vector2 scale)
    {
        float unit = 100 / sprite.PixelsPerUnit;
        var low = UiPainter.Round(new Vector2(sprite.Border.X, sprite.Border.Y) * unit * scale);
        var high = UiPainter.Round(new Vector2(sprite.Border.Z, sprite.Border.W) * unit * scale);
        // Borders that need more than the box has shrink together: 30 and 10 in a box of 20 become
        // 15 and 5. Otherwise the middle slices would turn inside out.
        var room = box.Size / Vector2.Max(low + high, new(1e-3f));
        if (room.X < 1) (low.X, high.X) = (low.X * room.X, high.X * room.X);
        if (room.Y < 1) (low.Y, high.Y) = (low.Y * room.Y, high.Y * room.Y);

        // The texture is cut at the sprite's own border, whatever the size on screen, so a
        // shrunken border is squeezed and not cropped.
        var texel = uv.Size / new Vector2(sprite.Rect.Z, sprite.Rect.W);
        Span<Vector2> at = [box.Min, box.Min + low, box.Max - high, box.Max];
        Span<Vector2> from =
        [
            uv.Min, uv.Min + new Vector2(sprite.Border.X, sprite.Border.Y) * texel,
            uv.Max - new Vector2(sprite.Border.Z, sprite.Border.W) * texel, uv.Max,
        ];
        for (int y = 0; y < 3; y++)
            for (int x = 0; x < 3; x++)
                painter.Box(new(new(at[x].X, at[y].Y), new(at[x + 1].X, at[y + 1].Y)),
                    new(new(from[x].X, from[y].Y), new(from[x + 1].X, from[y + 1].Y)));
    }

    void Tiles(UiPainter painter, Sprite sprite, in UiRect box, in UiRect uv, Vector2 scale, bool isWhole)
    {
        const int most = 4096;
        var tile = sprite.Size * scale;
        bool stretchesX = Rect.AnchorMin.X != Rect.AnchorMax.X, stretchesY = Rect.AnchorMin.Y != Rect.AnchorMax.Y;
        if (stretchesX != stretchesY)
        {
            // A frame's side: as thick as its box, and whole tiles from corner to corner.
            var along = stretchesX ? Vector2.UnitX : Vector2.UnitY;
            float thickness = Vector2.Dot(box.Size, Vector2.One - along), length = Vector2.Dot(box.Size, along);
            // The tile's length once it is scaled to the side's thickness. A tile of 32 × 16 on a
            // side of 210 × 8 gives 16; 210 / 16 is about 13, so 13 tiles are stretched a little
            // to fill the length exactly.
            float one = Vector2.Dot(tile, along) * thickness / Vector2.Dot(tile, Vector2.One - along);
            tile = box.Size * (Vector2.One - along) + along * (length / Math.Max(1, UiPainter.Round(length / one)));
        }
        var count = box.Size / tile;
        if (isWhole)
        {
            // From the upper left, as one reads.
            painter.Box(box, new(new(0, 1 - count.Y), new(count.X, 1)));
            return;
        }
        // Too many tiles are replaced by one stretched box. The negated test also catches NaN,
        // which an empty sprite in an empty box gives; infinite counts would never end the loops
        // below.
        if (!(count.X * count.Y < most))
        {
            painter.Box(box, uv);
            return;
        }
        // The small allowance keeps a count such as 3.0001 from adding a sliver of a tile.
        for (float y = 0; y < count.Y - 1e-3f; y++)
        {
            for (float x = 0; x < count.X - 1e-3f; x++)
            {
                // The last tile may be cut: with a count of 2.5 the third has a share of 0.5 and
                // shows half the sprite. Cuts fall at the right and the bottom.
                var share = Vector2.Min(count - new Vector2(x, y), Vector2.One);
                var corner = new Vector2(box.Min.X + x * tile.X, box.Max.Y - y * tile.Y);
                var other = new Vector2(box.Min.X + (x + share.X) * tile.X, box.Max.Y - (y + share.Y) * tile.Y);   // where the next one begins
                painter.Box(new(new(UiPainter.Round(corner.X), UiPainter.Round(other.Y)), new(UiPainter.Round(other.X), UiPainter.Round(corner.Y))),
                    new(new(uv.Min.X, uv.Max.Y - uv.Height * share.Y), new(uv.Min.X + uv.Width * share.X, uv.Max.Y)));
            }
        }
    }

    /// <summary>Wedges from the middle, each at most to the next corner of the box.</summary>
    void Sector(UiPainter painter, in UiRect box, in UiRect uv)
    {
        float end = _fill * 8;   // eighths of the circle; corners lie at the odd ones
        var from = Vector2.UnitY;
        Span<UiPainter.Point> wedge = stackalloc UiPainter.Point[3];
        wedge[0] = new(box.Centre, uv.Centre);
        for (float at = 0; at < end;)
        {
            // Stops at each corner and at the end: a fill of 0.5 ends at 4 and goes 1, 3, 4. A
            // wedge across a corner would cut it off.
            at = Math.Min(end, at == 0 ? 1 : at + 2);
            var (sin, cos) = MathF.SinCos(at * MathF.PI / 4);
            // Dividing by the larger part pushes the point from the circle out to the edge of a
            // square from −1 to 1: an eighth of a turn gives (−1, 1), the upper left corner.
            var to = new Vector2(-sin, cos) / Math.Max(MathF.Abs(sin), MathF.Abs(cos));
            wedge[1] = new(box.Centre + from * box.Size * 0.5f, uv.Centre + from * uv.Size * 0.5f);
            wedge[2] = new(box.Centre + to * box.Size * 0.5f, uv.Centre + to * uv.Size * 0.5f);
            painter.Polygon(wedge);
            from = to;
        }
        var hand = Vector2.Normalize(wedge[2].Position - box.Centre);
        // The last edge is softened towards the side that is not filled, a quarter turn on from
        // the hand. At fill 0 there was no wedge and so no edge.
        if (end > 0) painter.Soften(wedge[0], wedge[2], new(-hand.Y, hand.X));
    }

    void PaintEffects(UiEffect effect, UiPainter painter, in UiPlace place, Sprite? sprite, in UiRect box, float alpha)
    {
        // The end of the chain is painted first, so the first effect lies nearest to the picture.
        // This comes before the running check, so a stopped effect does not hide those behind it.
        if (effect.Next is { } deeper) PaintEffects(deeper, painter, place, sprite, box, alpha);
        if (!effect.IsRunning) return;
        var color = effect.Color.WithAlpha(effect.Color.A * alpha);
        var distance = effect.Distance * place.Scale;
        if (effect is Shadow)
        {
            PaintShape(painter, place, sprite, Moved(box, UiPainter.Round(distance)), color);
            return;
        }
        // At least one pixel, so that an outline does not vanish at small scales.
        float width = Math.Max(1, UiPainter.Round(Math.Max(MathF.Abs(distance.X), MathF.Abs(distance.Y))));
        if (sprite is null)
        {
            if (!painter.BeginPlain(Material, color)) return;
            // Four bars around the box, which leave the middle free. The lower and upper ones take
            // the corners and the others fit between them, so a translucent colour is nowhere laid
            // on twice.
            painter.Plain(new(box.Min - new Vector2(width), new(box.Max.X + width, box.Min.Y)));
            painter.Plain(new(new(box.Min.X - width, box.Max.Y), box.Max + new Vector2(width)));
            painter.Plain(new(new(box.Min.X - width, box.Min.Y), new(box.Min.X, box.Max.Y)));
            painter.Plain(new(new(box.Max.X, box.Min.Y), new(box.Max.X + width, box.Max.Y)));
            return;
        }
        // A sprite's outline follows its shape: four copies, each moved diagonally, lie under the
        // picture.
        foreach (var side in (ReadOnlySpan<Vector2>)[new(-width, -width), new(width, -width), new(-width, width), new(width, width)])
            PaintShape(painter, place, sprite, Moved(box, side), color);
    }

    static UiRect Moved(in UiRect box, Vector2 by) => new(box.Min + by, box.Max + by);
}
