namespace Client;

/// <summary>The round widget of a slot: a disc, an icon cut off at its edge, and a rim over both.</summary>
sealed class RoundSlot
{
    const float BeyondMask = 1.8f;   // the icon reaches farther, so that no corner shows

    sealed class Rims
    {
        public Sprite? Ringed, Plain;
    }

    public readonly UiNode Node, Mask;
    public readonly Image Ground, Icon;
    public readonly TextBlock Count;
    int? _count;

    public RoundSlot(UiNode parent, string name, Vector2 at, float size, bool ringed, Action<UiNode> underIcon)
    {
        Node = UiNode.Hang(parent, name, new(1, 0), at, new(size), new(0.5f));
        Ground = AddQelSprite(Node, MobileHudSp(ringed ? "slot_ringed" : "slot_plain") ?? GetSoftCircleSprite(), Color.White, raycast: true);
        underIcon(Node);
        float inset = ringed ? 2.6f : 1.5f;
        Mask = UiNode.Fill(Node, "Mask", inset, inset, inset, inset);
        AddQelSprite(Mask, GetPureCircleMaskSprite(), Color.White, false);
        Mask.Add<Mask>().BySprite = true;
        Icon = AddQelSprite(UiNode.Fill(Mask, "Icon", -BeyondMask, -BeyondMask, -BeyondMask, -BeyondMask), null, Color.Clear, false);
        AddQelSprite(UiNode.Fill(Node, "CircleRimOverlay"), Rim(ringed), Color.White, false);
        Count = Text("Qty", ringed ? 10 : 12, TextAlign.LowerRight, new(1, 0.96f, 0.76f), 1.15f);
        Count.Rect.SetOffsets(new(1), new(-2, -1));
    }

    /// <summary>Over the whole slot.</summary>
    public TextBlock Text(string name, float size, TextAlign align, Color color, float outline)
    {
        var text = CentredText(Node, name, default, default, size, color, outline);
        text.Align = align;
        text.Rect.FillParent();
        return text;
    }

    /// <summary>What lies in it; without a picture nothing is seen.</summary>
    public void Show(Sprite? icon, Color color)
    {
        Icon.Sprite = icon;
        Icon.Color = icon != null ? color : Color.Clear;
    }

    /// <summary>Null for none. Asked for often, so it writes only what is new.</summary>
    public void ShowCount(int? count)
    {
        if (_count == count) return;
        _count = count;
        Count.Text = $"{count}";
    }

    /// <summary>Gold, lighter at the top: with a bright inner ring, or thin.</summary>
    static Sprite Rim(bool ringed)
    {
        var known = HostState<Rims>.Value;
        return ringed ? known.Ringed ??= Paint("rim_ringed", Ringed) : known.Plain ??= Paint("rim_plain", Plain);
    }

    static Sprite Paint(string name, Func<float, float, Color> colorAt)
    {
        const int Size = 256;
        var texture = new Texture(name, Size, Size) { Wrap = TextureWrap.Clamp };
        for (int y = 0; y < Size; y++)
        {
            for (int x = 0; x < Size; x++)
            {
                Vector2 from = new(x - 127.5f, y - 127.5f);
                float distance = from.Length();
                texture[x, y] = colorAt(distance, from.Y / MathF.Max(distance, 1));
            }
        }
        return new(texture);
    }

    static Color Ringed(float d, float up)
    {
        if (d is < 106 or > 123) return default;
        float outer = Peak(d, 110, 4.2f), ring = Peak(d, 114, 3.8f), edge = Peak(d, 119.5f, 3), shade = Math.Clamp(0.78f + 0.22f * up, 0, 1);
        return Gold(new(0.14f, 0.12f, 0.09f), new(0.78f, 0.72f, 0.56f), shade, ring, MathF.Max(0.92f * ring, MathF.Max(0.78f * outer, 0.65f * edge)));
    }

    static Color Plain(float d, float up)
    {
        if (d is < 112.5f or > 124.5f) return default;
        float rim = Peak(d, 118.5f, 3.8f), inner = Peak(d, 116, 3.2f), shade = Math.Clamp(0.82f + 0.18f * up, 0, 1);
        return Gold(new(0.18f, 0.17f, 0.14f), new(0.68f, 0.65f, 0.54f), shade, rim, MathF.Max(0.76f * rim, 0.55f * inner));
    }

    static Color Gold(Color dark, Color bright, float shade, float share, float alpha) => Color.Lerp(dark, bright * shade, share).WithAlpha(alpha);

    static float Peak(float d, float centre, float width) => Math.Clamp(1 - MathF.Abs(d - centre) / width, 0, 1);
}
