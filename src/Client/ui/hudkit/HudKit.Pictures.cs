namespace Client;

// Where the HUD and the world's windows get their pictures. What does not exist is null, as often as it is asked for.
public static partial class HudKit
{
    sealed class State
    {
        public readonly Dictionary<string, Sprite?> AuthUi = [], MobileHud = [], PmiOrig = [];
        public readonly Dictionary<(string, float), Sprite?> MobileHudSliced = [];
        public Sprite? SoftCircle, CircleMask;
    }

    static State Kept => HostState<State>.Value;

    /// <summary>A picture by its path in the game's archives.</summary>
    public static Sprite? UiSp(string? key) => QelDatabase.Instance.Catalog.GetUiSprite(key);

    internal static Sprite? IconOf(string? icon) => string.IsNullOrEmpty(icon) ? null : UiSp(icon + ".ddj");

    public static Sprite? AuthUiSp(string? name) => Find(Kept.AuthUi, "QEL/AuthenticUi/", name);

    /// <summary>A picture of the round controls and the chat.</summary>
    public static Sprite? MobileHudSp(string? name) => Find(Kept.MobileHud, "MobileHud/", name);

    static Sprite? Find(Dictionary<string, Sprite?> kept, string folder, string? name)
    {
        if (string.IsNullOrEmpty(name)) return null;
        if (!kept.TryGetValue(name, out var sprite)) kept[name] = sprite = Resources.Load<Sprite>(folder + name);
        return sprite;
    }

    /// <summary>The same with a border in pixels that is not stretched; it never takes more than 42 % of the shorter side.</summary>
    public static Sprite? MobileHudSlicedSp(string? name, float borderPx)
    {
        if (name == null || MobileHudSp(name) is not { } whole) return null;
        var kept = Kept.MobileHudSliced;
        if (kept.TryGetValue((name, borderPx), out var sliced)) return sliced;
        float border = MathF.Min(borderPx, 0.42f * MathF.Min(whole.Rect.Z, whole.Rect.W));
        return kept[(name, borderPx)] = whole with { Border = new(border) };
    }

    /// <summary>A grey disc with a bright rim and soft edges.</summary>
    public static Sprite GetSoftCircleSprite() => Kept.SoftCircle ??= PaintDisc("soft_circle", 128, distance =>
    {
        float share = distance / 61;
        float alpha = Math.Clamp((1 - share) * 14, 0, 1);
        float rim = Math.Clamp((share - 0.845f) * 40, 0, 1) * Math.Clamp((0.985f - share) * 40, 0, 1);
        return Color.Lerp(new(0.78f, 0.78f, 0.78f, 0.82f * alpha), new(1, 1, 1, alpha), rim);
    });

    /// <summary>A white disc for masks.</summary>
    public static Sprite GetPureCircleMaskSprite() =>
        Kept.CircleMask ??= PaintDisc("circle_mask", 256, distance => new(1, 1, 1, Math.Clamp((127.25f - distance) / 1.5f, 0, 1)));

    static Sprite PaintDisc(string name, int size, Func<float, Color> colorAt)
    {
        var texture = new Texture(name, size, size) { Wrap = TextureWrap.Clamp, HasMips = false };
        var centre = new Vector2((size - 1) / 2f);
        for (int y = 0; y < size; y++) for (int x = 0; x < size; x++) texture[x, y] = colorAt(Vector2.Distance(new(x, y), centre));
        return new(texture);
    }
}
