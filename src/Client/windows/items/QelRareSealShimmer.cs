namespace Client;

/// <summary>Light that runs around the slot of a sealed item. All of them run in step.</summary>
public sealed class QelRareSealShimmer : UiComponent
{
    const int Columns = 8, Rows = 4;

    Image _image = null!;
    Sprite _sheet = null!;
    float _fps;
    int _lastFrame = -1;

    /// <param name="sheet">32 pictures, from the upper left row by row.</param>
    /// <param name="framesPerSecond">How fast they follow.</param>
    public void Configure(Sprite sheet, float framesPerSecond)
    {
        (_sheet, _fps) = (sheet, framesPerSecond);
        _image = Node.GetOrAdd<Image>();
        (_image.TakesHits, _image.Material) = (false, QelWorldWindowsUI.GetUiRareStarAdditiveMaterial());
        Tick();
    }

    protected override void Tick()
    {
        int frame = (int)(Clock.Live * _fps) & Columns * Rows - 1;
        if (frame != _lastFrame && _sheet != null) ApplyFrame(frame);
    }

    void ApplyFrame(int frame)
    {
        _lastFrame = frame;
        _image.Sprite = _sheet with { Rect = CutOf(_sheet.Rect, frame) };
    }

    /// <summary>One pixel less on each side, or the neighbours would shine in.</summary>
    internal static Vector4 CutOf(Vector4 sheet, int frame)
    {
        var size = new Vector2(sheet.Z / Columns, sheet.W / Rows);
        return new(sheet.X + frame % Columns * size.X + 1, sheet.Y + (Rows - 1 - frame / Columns) * size.Y + 1, size.X - 2, size.Y - 2);
    }
}
