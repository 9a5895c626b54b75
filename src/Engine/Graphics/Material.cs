namespace Engine;

/// <summary>
/// How a surface looks: a shader by name, values for its properties, keywords, a draw order. Plain managed data without a part in the driver,
/// so a copy costs next to nothing. <see cref="Has"/> tells whether the shader declares a property; values of others are dropped.
/// </summary>
public sealed class Material : EngineObject
{
    internal readonly Vector4[] Values;
    internal readonly Texture?[] Textures;

    /// <summary>For <see cref="ValueBlocks"/>: the list for which its values were written last, and their block there.</summary>
    internal (int List, int Number) Block;
    uint _keywords;
    int _order = -1;
    bool _hasPictures;   // once there they stay

    public ShaderInfo Shader { get; }

    /// <summary>Scale (x, y) and offset (z, w) of the base picture.</summary>
    public Vector4 TextureTransform = new(1, 1, 0, 0);

    /// <summary>Up to 2500: near first, depth written. Above: by number, then far first, depth only tested.</summary>
    public int Order
    {
        get => _order < 0 ? Shader.Order : _order;
        set => _order = value;
    }

    /// <summary>A material of that shader; an unknown name gives the plain sprite shader.</summary>
    public Material(string shader) : this(ShaderInfo.Find(shader) ?? ShaderInfo.Find("QEL/Sprite")!) { }

    public Material(ShaderInfo shader)
    {
        Shader = shader;
        Name = shader.Name;
        Values = new Vector4[shader.ValueCount];
        Textures = new Texture?[shader.TextureCount];
        foreach (var p in shader.Properties) if (p.Kind != PropKind.Texture) Values[shader.SlotOf(p.Prop)] = p.Default;
    }

    /// <summary>A copy of its own to change.</summary>
    public Material(Material other)
    {
        Shader = other.Shader;
        Name = other.Name;
        Values = (Vector4[])other.Values.Clone();
        Textures = (Texture?[])other.Textures.Clone();
        (_keywords, _order, TextureTransform) = (other._keywords, other._order, other.TextureTransform);
    }

    public bool Has(Prop prop) => Shader.Has(prop);

    public Vector4 GetVector(Prop prop) => Shader.SlotOf(prop) is >= 0 and var slot && slot < Values.Length ? Values[slot] : default;
    public float GetNumber(Prop prop) => GetVector(prop).X;

    public Color GetColor(Prop prop)
    {
        var v = GetVector(prop);
        return new(v.X, v.Y, v.Z, v.W);
    }

    public Texture? GetTexture(Prop prop) => Shader.SlotOf(prop) is >= 0 and var slot && slot < Textures.Length ? Textures[slot] : null;

    /// <summary>Waits for pictures that are still being read, so that this frame already shows what wears them. For the main thread.</summary>
    public void AwaitPictures()
    {
        foreach (var picture in Textures) if (picture) picture.AwaitPixels();
    }

    /// <summary>Some pictures are still being read, and what wears them is not drawn before. Those that wait to be wanted are sent for.</summary>
    public bool AwaitsPictures()
    {
        if (_hasPictures) return false;
        _hasPictures = true;
        foreach (var picture in Textures)
        {
            if (!picture || !picture.IsLoading) continue;
            _ = picture.FetchPixels();
            _hasPictures = false;
        }
        return !_hasPictures;
    }

    public void Set(Prop prop, Vector4 value)
    {
        if (Shader.SlotOf(prop) is >= 0 and var slot && slot < Values.Length) Values[slot] = value;
    }

    public void Set(Prop prop, float value) => Set(prop, new Vector4(value, 0, 0, 0));
    public void Set(Prop prop, Color value) => Set(prop, value.Vector);

    public void Set(Prop prop, Texture? value)
    {
        if (Shader.SlotOf(prop) is >= 0 and var slot && slot < Textures.Length) (Textures[slot], _hasPictures) = (value, false);
    }

    public Color Color
    {
        get => GetColor(Prop.BaseColor);
        set => Set(Prop.BaseColor, value);
    }

    public Texture? MainTexture
    {
        get => GetTexture(Prop.BaseMap);
        set => Set(Prop.BaseMap, value);
    }

    internal uint KeywordBits => _keywords;

    /// <summary>Covers nothing: such surfaces look the same in whatever order they are drawn.</summary>
    internal bool AddsLight => Shader.Name == "QEL/VfxAdditive";

    public bool IsOn(string keyword) => (_keywords & Bit(keyword)) != 0;

    public void Switch(string keyword, bool on) => _keywords = on ? _keywords | Bit(keyword) : _keywords & ~Bit(keyword);

    uint Bit(string keyword)
    {
        for (int i = 0; i < Shader.Keywords.Count; i++) if (Shader.Keywords[i] == keyword) return 1u << i;
        return 0;
    }
}
