namespace Engine;

// Whatever does not stand upright: polygons, cut at the clip rectangle, and edges that fade out because pixels alone would make them jagged.
sealed partial class UiPainter
{
    public readonly record struct Point(Vector2 Position, Vector2 Uv, float Alpha = 1)
    {
        public static Point Between(in Point a, in Point b, float t) =>
            new(Vector2.Lerp(a.Position, b.Position, t), Vector2.Lerp(a.Uv, b.Uv, t), a.Alpha + (b.Alpha - a.Alpha) * t);
    }

    static Point At(in UiRect box, in UiRect uv, float x, float y, float alpha = 1) =>
        new(box.Min + box.Size * new Vector2(x, y), uv.Min + uv.Size * new Vector2(x, y), alpha);

    /// <summary>A box that nothing adjoins. Where it is tilted, its edges are smooth.</summary>
    public void SoftBox(in UiRect box, in UiRect uv)
    {
        if (!_hasFrame || !_isTilted || box.Width <= 0 || box.Height <= 0)
        {
            Box(box, uv);
            return;
        }
        var edge = Vector2.Min(new Vector2(0.5f), box.Size / 2);
        var step = uv.Size / box.Size * edge;
        Fading(new(box.Min + edge, box.Max - edge), new(uv.Min + step, uv.Max - step), new(box.Min - edge, box.Max + edge), uv);
    }

    /// <summary>A box that fades out toward its edges, over these shares of its width and height.</summary>
    public void FadingBox(in UiRect box, in UiRect uv, Vector2 edge) => Fading(new(box.Min + edge * box.Size, box.Max - edge * box.Size),
        new(uv.Min + edge * uv.Size, uv.Max - edge * uv.Size), box, uv);

    /// <summary>Whole inside, and from there on less and less.</summary>
    void Fading(in UiRect inner, in UiRect innerUv, in UiRect outer, in UiRect uv)
    {
        Span<Vector2> corners = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];
        Span<Point> side = stackalloc Point[4];
        for (int i = 0; i < 4; i++)
        {
            var (a, b) = (corners[i], corners[(i + 1) % 4]);
            side[0] = At(inner, innerUv, a.X, a.Y);
            side[1] = At(inner, innerUv, b.X, b.Y);
            side[2] = At(outer, uv, b.X, b.Y, 0);
            side[3] = At(outer, uv, a.X, a.Y, 0);
            Polygon(side);
        }
        Box(inner, innerUv);
    }

    /// <summary>Lets a shape fade out beyond its edge from a to b, over one pixel in the given direction.</summary>
    public void Soften(in Point a, in Point b, Vector2 outward) =>
        Polygon([a, b, b with { Position = b.Position + outward, Alpha = 0 }, a with { Position = a.Position + outward, Alpha = 0 }]);

    /// <summary>A convex shape with at most eight corners, in a row.</summary>
    public void Polygon(ReadOnlySpan<Point> shape)
    {
        Span<Point> points = stackalloc Point[16], other = stackalloc Point[16];
        int count = shape.Length;
        ref readonly var clip = ref _cut.Clip;
        bool isInside = true;
        for (int i = 0; i < count; i++)
        {
            var at = _hasFrame ? Vector2.Transform(shape[i].Position, _frame) : shape[i].Position;
            points[i] = shape[i] with { Position = at };
            isInside &= at.X >= clip.Min.X && at.Y >= clip.Min.Y && at.X <= clip.Max.X && at.Y <= clip.Max.Y;
        }
        if (!isInside)
        {
            count = Keep(points, count, other, new(1, 0), clip.Min.X);
            count = Keep(other, count, points, new(0, 1), clip.Min.Y);
            count = Keep(points, count, other, new(-1, 0), -clip.Max.X);
            count = Keep(other, count, points, new(0, -1), -clip.Max.Y);
        }
        if (count < 3) return;
        int first = Reserve(count, (count - 2) * 3);
        for (int i = 0; i < count; i++)
        {
            ref var corner = ref _list!.Corners[first + i];
            corner = _ink;
            (corner.Position, corner.Uv) = (points[i].Position, points[i].Uv);
            if (points[i].Alpha < 1) corner.A = (Half)((float)corner.A * points[i].Alpha);
            if (_mask is not null) corner.MaskUv = Vector2.Transform(corner.Position, _cut.ToMask);
        }
        AddFan(first, count);
    }

    /// <summary>Keeps the side of a line on which the product with the normal is at least the limit.</summary>
    static int Keep(ReadOnlySpan<Point> from, int count, Span<Point> to, Vector2 normal, float limit)
    {
        if (float.IsInfinity(limit))
        {
            from[..count].CopyTo(to);
            return count;
        }
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            var (a, b) = (from[i], from[(i + 1) % count]);
            float da = Vector2.Dot(a.Position, normal) - limit, db = Vector2.Dot(b.Position, normal) - limit;
            if (da >= 0) to[kept++] = a;
            if (da >= 0 != db >= 0) to[kept++] = Point.Between(a, b, da / (da - db));
        }
        return kept;
    }
}
