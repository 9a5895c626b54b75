namespace Engine;

// Fire that stands in the floor would end in a straight line. What lies below the floor is left out, and what is just above it fades.
sealed partial class QuadMesh
{
    const float MostFaded = 0.8f;   // of what is above the centre
    const int MostCorners = 6;

    /// <param name="over">See <see cref="EffectQuad.OverFloor"/>.</param>
    public void AddStanding(Vector3 centre, Vector3 right, Vector3 up, Vector4 uv, in Color color, Vector3 over)
    {
        float reach = MathF.Abs(over.Y) + MathF.Abs(over.Z), sunk = reach - over.X;
        if (sunk <= 0)
        {
            AddQuad(centre, right, up, uv, color);
            return;
        }

        // X and Y count half sides from the centre, Z is the height over the floor.
        Span<Vector3> whole = [At(-1, -1), At(-1, 1), At(1, 1), At(1, -1)], above = stackalloc Vector3[MostCorners],
            band = stackalloc Vector3[MostCorners];
        float clear = MathF.Min(sunk * 2, reach * MostFaded);
        foreach (var (low, high) in (ReadOnlySpan<(float, float)>)[(0, clear / 2), (clear / 2, clear), (clear, float.MaxValue)])
        {
            int count = Cut(whole, above, low, 1);
            AddPiece(band[..Cut(above[..count], band, high, -1)], color);
        }

        Vector3 At(float x, float y) => new(x, y, over.X + x * over.Y + y * over.Z);

        void AddPiece(ReadOnlySpan<Vector3> corners, in Color color)
        {
            if (corners.Length < 3) return;
            int first = Mesh.UsedPositions;
            foreach (var c in corners)
                Add(centre + right * c.X + up * c.Y, new(uv.X + uv.Z * (c.X + 1) / 2, uv.Y + uv.W * (c.Y + 1) / 2),
                    Packed(color.WithAlpha(color.A * Cover(c.Z / clear))));
            for (int i = 1; i + 1 < corners.Length; i += 2) Join(first, first + i, first + i + 1, first + Math.Min(i + 2, corners.Length - 1));
        }
    }

    /// <summary>In two steps, the lower one gentle: where many flames lie over each other the edge would be hard again.</summary>
    static float Cover(float clear) => Math.Clamp(MathF.Max(clear * 0.3f, clear * 1.7f - 0.7f), 0, 1);

    /// <summary>What of a piece is above a height, or with <paramref name="side"/> −1 below it.</summary>
    /// <returns>The number of its corners.</returns>
    static int Cut(ReadOnlySpan<Vector3> piece, Span<Vector3> left, float height, int side)
    {
        int count = 0;
        for (int i = 0; i < piece.Length; i++)
        {
            Vector3 a = piece[i], b = piece[(i + 1) % piece.Length];
            float from = (a.Z - height) * side, to = (b.Z - height) * side;
            if (from >= 0) left[count++] = a;
            if (from >= 0 != to >= 0) left[count++] = Vector3.Lerp(a, b, from / (from - to));
        }
        return count;
    }
}
