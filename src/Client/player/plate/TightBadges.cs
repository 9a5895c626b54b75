namespace Client;

/// <summary>Small badges have a wide empty margin: they are cut to what can be seen, so that they sit close to a name.</summary>
static class TightBadges
{
    /// <summary>Pictures of at least so many pixels are drawn up to their edges.</summary>
    const float Large = 48;
    const int RankGrid = 28, HonorGrid = 20;

    sealed class Cache : Dictionary<string, Sprite>;

    public static Sprite? GetTightRankIconSprite(Sprite? raw, int tier, out Vector2 size)
    {
        size = new(16);
        if (raw == null || tier < 1 || raw.Rect.Z >= Large) return tier < 1 ? null : raw;
        string key = "rank_crop_" + tier;
        return tier switch
        {
            1 => SetSizeAndCrop(raw, key, RankGrid, new(3, 4, 26, 25), new(14, 13), out size),
            2 => SetSizeAndCrop(raw, key, RankGrid, new(5, 4, 23, 24), new(13, 14), out size),
            3 => SetSizeAndCrop(raw, key, RankGrid, new(6, 5, 23, 24), new(13, 14), out size),
            4 => SetSizeAndCrop(raw, key, RankGrid, new(6, 4, 23, 24), new(13, 14), out size),
            _ => SetSizeAndCrop(raw, key, RankGrid, new(5, 5, 23, 24), new(13, 14), out size),
        };
    }

    public static Sprite? GetTightHonorMedalSprite(Sprite? raw, int tier, out Vector2 size)
    {
        size = new(17);
        if (raw == null || tier < 1) return null;
        string key = "honor_crop_" + tier;
        if (raw.Rect.Z < Large)
            return tier == 1 ? SetSizeAndCrop(raw, key, HonorGrid, new(0, 0, 17, 15), new(16, 14), out size)
                : SetSizeAndCrop(raw, key, HonorGrid, new(0, 0, 13, 14), new(13, 14), out size);
        if (tier == 1) size = new(18, 17);
        return raw;
    }

    static Sprite SetSizeAndCrop(Sprite raw, string key, int grid, Vector4 edges, Vector2 shown, out Vector2 size)
    {
        size = shown;
        return GetTightCroppedSubSprite(raw, key, grid, edges);
    }

    /// <param name="grid">Cells in which the edges (left, top, right, bottom, from the upper left) count.</param>
    public static Sprite GetTightCroppedSubSprite(Sprite raw, string key, int grid, Vector4 edges)
    {
        var cache = HostState<Cache>.Value;
        if (cache.TryGetValue(key, out var known) && known.Texture == raw.Texture) return known;
        var (whole, cell) = (raw.Rect, new Vector2(raw.Rect.Z, raw.Rect.W) / grid);
        var part = new Vector4(whole.X + cell.X * edges.X, whole.Y + cell.Y * (grid - edges.W),
            MathF.Max(1, cell.X * (edges.Z - edges.X)), MathF.Max(1, cell.Y * (edges.W - edges.Y)));
        return cache[key] = raw with { Rect = part, Border = default, Name = key };
    }
}
