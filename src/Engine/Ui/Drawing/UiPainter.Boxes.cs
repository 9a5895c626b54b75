namespace Engine;

// Boxes become corners and indices; neighbours with the same texture, mask and material become one draw.
sealed partial class UiPainter
{
    Texture? _texture, _mask;
    Material? _material;
    bool _repeats;
    int _firstIndex;
    UiCorner _ink;

    /// <summary>From the boxes' pixels to those of the list: only turned and mirrored nodes need it.</summary>
    Matrix3x2 _frame;
    bool _hasFrame, _isTilted;

    /// <summary>All boxes until the next call are drawn so. False = nothing would be seen.</summary>
    public bool Begin(Texture texture, Material? material, in Color color, bool repeats = false)
    {
        if (color.A < 1 / 512f) return false;
        Use(texture, material, repeats, _cut.Mask);
        _ink.SetColor(color);
        return true;
    }

    void Use(Texture texture, Material? material, bool repeats, Texture? mask)
    {
        if (_list is not null && ReferenceEquals(texture, _texture) && ReferenceEquals(material, _material) && repeats == _repeats
            && ReferenceEquals(mask, _mask)) return;
        EndDraw();
        _list ??= _canvas.NextList();
        (_texture, _material, _repeats, _mask, _firstIndex) = (texture, material, repeats, mask, _list.IndexCount);
    }

    /// <summary>The same for plain boxes. They share a texture with the letters, so a label and its box are one draw.</summary>
    public bool BeginPlain(Material? material, in Color color)
    {
        var atlas = GlyphAtlas.Current;
        return Begin(_texture is not null && atlas.Holds(_texture) ? _texture : atlas.Page(0), material, color);
    }

    void EndDraw()
    {
        NoteDraw();
        if (_list is not null && _list.IndexCount > _firstIndex)
            _list.Draws.Add(new(_texture, _mask, _material, _firstIndex, _list.IndexCount - _firstIndex, _repeats));
        if (_list is not null) _firstIndex = _list.IndexCount;
    }

    /// <summary>
    /// The node's rectangle in pixels; boxes within it are drawn where the node has them, however it is turned or mirrored. At rest its edges
    /// lie on whole pixels, so that neighbours still meet; lines keep the same thickness wherever they are, and none is thinner than one.
    /// </summary>
    public UiRect Fit(Graphic graphic, in UiPlace place)
    {
        bool rests = Rests(graphic, place.Scale);
        _hasFrame = !place.IsUpright;
        _isTilted = !place.IsStraight;
        var m = place.ToPixels;
        if (!place.IsStraight)
        {
            TurnWith(place);
            var local = place.LocalRect;
            return new(local.Min * place.Scale, local.Max * place.Scale);
        }
        var rect = place.LocalRect.Transformed(m);
        if (rests)
        {
            var (min, max, size) = (Round(rect.Min), Round(rect.Max), rect.Size);
            if (size.X < Line) max.X = min.X + LineWidth(size.X);
            if (size.Y < Line) max.Y = min.Y + LineWidth(size.Y);
            rect = new(min, max);
        }
        if (!_hasFrame) return rect;
        var side = new Vector2(m.M11 < 0 ? -1 : 1, m.M22 < 0 ? -1 : 1);
        _frame = Matrix3x2.CreateScale(side);
        return new(Vector2.Min(rect.Min * side, rect.Max * side), Vector2.Max(rect.Min * side, rect.Max * side));
    }

    /// <summary>Boxes that follow are given from the node's pivot, in pixels along its own axes.</summary>
    public void TurnWith(in UiPlace place)
    {
        var m = place.ToPixels;
        var scale = Vector2.Max(place.Scale, new(1e-6f));
        _frame = new(m.M11 / scale.X, m.M12 / scale.X, m.M21 / scale.Y, m.M22 / scale.Y, m.M31, m.M32);
        _hasFrame = true;
    }

    public void StandUpright() => _hasFrame = false;

    /// <summary>Nothing of this rectangle (of the node, in its own space) would be seen.</summary>
    public bool IsCutOff(in UiPlace place, in UiRect local)
    {
        var seen = local.Transformed(place.ToPixels).CutBy(_cut.Clip);
        return seen.Max.X < seen.Min.X || seen.Max.Y < seen.Min.Y;
    }

    /// <summary>What is thinner (in pixels) is seen as a line.</summary>
    const float Line = 3.5f;

    static float LineWidth(float size) => size < 1e-3f ? 0 : Math.Max(1, Round(size));

    public void Plain(in UiRect box) => Box(box, new(GlyphAtlas.WhiteSpot, GlyphAtlas.WhiteSpot));

    public void Box(in UiRect box, in UiRect uv)
    {
        if (_hasFrame)
        {
            Polygon([new(box.Min, uv.Min), At(box, uv, 0, 1), new(box.Max, uv.Max), At(box, uv, 1, 0)]);
            return;
        }
        ref readonly var clip = ref _cut.Clip;
        var (min, max, uvMin, uvMax) = (box.Min, box.Max, uv.Min, uv.Max);
        if (min.X < clip.Min.X || min.Y < clip.Min.Y || max.X > clip.Max.X || max.Y > clip.Max.Y)
        {
            var cutMin = Vector2.Max(min, clip.Min);
            var cutMax = Vector2.Min(max, clip.Max);
            if (cutMin.X >= cutMax.X || cutMin.Y >= cutMax.Y) return;
            var share = (uvMax - uvMin) / (max - min);
            (uvMax, uvMin) = (uvMin + (cutMax - min) * share, uvMin + (cutMin - min) * share);
            (min, max) = (cutMin, cutMax);
        }
        else if (min.X >= max.X || min.Y >= max.Y) return;

        int first = Reserve(4, 6);
        var corners = _list!.Corners.AsSpan(first, 4);
        corners.Fill(_ink);
        corners[0].Position = min;
        corners[0].Uv = uvMin;
        corners[1].Position = new(min.X, max.Y);
        corners[1].Uv = new(uvMin.X, uvMax.Y);
        corners[2].Position = max;
        corners[2].Uv = uvMax;
        corners[3].Position = new(max.X, min.Y);
        corners[3].Uv = new(uvMax.X, uvMin.Y);
        if (_mask is not null) foreach (ref var corner in corners) corner.MaskUv = Vector2.Transform(corner.Position, _cut.ToMask);
        AddFan(first, 4);
    }

    int Reserve(int corners, int indices)
    {
        var list = _list!;
        int first = list.CornerCount;
        if (first + corners > list.Corners.Length) Array.Resize(ref list.Corners, Math.Max(list.Corners.Length * 2, first + corners));
        if (list.IndexCount + indices > list.Indices.Length)
            Array.Resize(ref list.Indices, Math.Max(list.Indices.Length * 2, list.IndexCount + indices));
        list.CornerCount = first + corners;
        return first;
    }

    void AddFan(int first, int count)
    {
        var list = _list!;
        var indices = list.Indices.AsSpan(list.IndexCount, (count - 2) * 3);
        for (int i = 0; i < count - 2; i++)
        {
            indices[i * 3] = first;
            indices[i * 3 + 1] = first + i + 1;
            indices[i * 3 + 2] = first + i + 2;
        }
        list.IndexCount += indices.Length;
    }
}
