namespace Engine;

public enum ImageKind : byte
{
    Simple,
    /// <summary>Nine-slice: the sprite's border keeps its size.</summary>
    Sliced,
    /// <summary>Repeated. The side of a frame (stretched along one axis only) is repeated along it and scaled across it.</summary>
    Tiled,
    /// <summary>Only the left share is shown.</summary>
    FilledFromLeft,
    /// <summary>Only a share of the circle is shown, from the top counter-clockwise.</summary>
    FilledRound,
}

/// <summary>A sprite, or a flat rectangle where there is none.</summary>
public sealed partial class Image : Graphic
{
    Sprite? _sprite, _stateSprite;
    ImageKind _kind;
    float _fill = 1;
    bool _keepsAspect;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (_sprite == value) return;
            _sprite = value;
            Changed();
            Rect.WantsOtherSize();
        }
    }

    /// <summary>Shown in place of the sprite while it is set, for states that come and go (a pressed button).</summary>
    public Sprite? StateSprite
    {
        get => _stateSprite;
        set => Set(ref _stateSprite, value);
    }

    public ImageKind Kind
    {
        get => _kind;
        set => Set(ref _kind, value);
    }

    /// <summary>0..1, for the filled kinds.</summary>
    public float Fill
    {
        get => _fill;
        set => Set(ref _fill, Math.Clamp(value, 0, 1));
    }

    /// <summary>Fits the sprite into the middle of the rectangle instead of stretching it. Simple pictures only.</summary>
    public bool KeepsAspect
    {
        get => _keepsAspect;
        set => Set(ref _keepsAspect, value);
    }
}
