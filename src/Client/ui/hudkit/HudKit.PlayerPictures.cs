namespace Client;

// Pictures of the player's frame, of faces and of bars, which windows use too.
public static partial class HudKit
{
    /// <summary>A picture drawn for the player's frame.</summary>
    public static Sprite? PmiOrigSp(string? name) => Find(Kept.PmiOrig, "QEL/PmiOrig/", name);

    /// <summary>The same, or the game's usual one of that name.</summary>
    internal static Sprite? PmiSp(string name) =>
        PmiOrigSp(name) ?? UiSp($"interface/{(name.StartsWith("com_", StringComparison.Ordinal) ? "ifcommon" : "playerminiinfo")}/{name}.png");

    /// <summary>The frames of a moving picture, row by row from the upper left.</summary>
    public static Sprite[]? PmiOrigSheet(string? name, int cols, int rows, int maxFrames)
    {
        if (cols < 1 || rows < 1 || PmiOrigSp(name) is not { } sheet) return null;
        int count = maxFrames > 0 ? Math.Min(maxFrames, cols * rows) : cols * rows;
        return Cut(sheet, cols, new(MathF.Floor(sheet.Rect.Z / cols), MathF.Floor(sheet.Rect.W / rows)), count);
    }

    /// <summary>The same for a sheet that doesn't fill its texture, which may have another size than the one it was drawn up for.</summary>
    public static Sprite[]? PmiOrigSheetExactCell(string? name, int cols, int origTexW, int origTexH, int cellW, int cellH, int frameCount)
    {
        if (Math.Min(Math.Min(cols, frameCount), Math.Min(Math.Min(origTexW, origTexH), Math.Min(cellW, cellH))) < 1) return null;
        return PmiOrigSp(name) is not { } sheet ? null
            : Cut(sheet, cols, new(sheet.Rect.Z / origTexW * cellW, sheet.Rect.W / origTexH * cellH), frameCount);
    }

    static Sprite[]? Cut(Sprite sheet, int cols, Vector2 cell, int count)
    {
        if (cell.X <= 0.5f || cell.Y <= 0.5f) return null;
        var frames = new Sprite[count];
        for (int i = 0; i < count; i++)
        {
            float x = i % cols * cell.X, y = MathF.Max(sheet.Rect.W - (i / cols + 1) * cell.Y, 0);
            frames[i] = sheet with { Rect = new(sheet.Rect.X + x, sheet.Rect.Y + y, cell.X, cell.Y) };
        }
        return frames;
    }

    /// <summary>Other pictures under the pointer and while pressed, where such pictures exist.</summary>
    public static void ApplyPmiOrigButtonStates(Button btn, string baseName)
    {
        var (focus, press) = (PmiOrigSp(baseName + "_focus"), PmiOrigSp(baseName + "_press"));
        if (focus != null || press != null) btn.Sprites = new(focus, press ?? focus, btn.Sprites?.Disabled);
    }

    /// <summary>The face that the character was created with.</summary>
    public static Sprite? GetCharacterPortraitSprite(QelSavedCharacter? ch)
    {
        if (ch == null) return null;
        return FaceOf(ch.race, ch.gender, ch.bodyIndex + 1) ?? UiSp("interface/underbar/ub_new_character.png");
    }

    /// <summary>One of the thirteen faces of a people, counted from 1; the first where that one is missing.</summary>
    internal static Sprite? FaceOf(int race, int gender, int number)
    {
        string people = $"interface/character/char_{(Races.IsEuropean(race) ? "eu" : "ch")}_{(Races.IsWoman(gender) ? "woman" : "man")}";
        return UiSp($"{people}{Math.Clamp(number, 1, Faces.Count)}.png") ?? UiSp(people + "1.png");
    }

    /// <summary>A bar that is lit from above. A new picture with every call.</summary>
    public static Sprite MakeCrispBarGradientSprite(Color topCol, Color midCol, Color botCol)
    {
        const int Width = 4, Height = 16;
        var texture = new Texture("bar", Width, Height) { Wrap = TextureWrap.Clamp, HasMips = false };
        for (int y = 0; y < Height; y++)
        {
            float t = y / (Height - 1f) * 2;
            var color = t < 1 ? Color.Lerp(botCol, midCol, t) : Color.Lerp(midCol, topCol, t - 1);
            for (int x = 0; x < Width; x++) texture[x, y] = color;
        }
        return new(texture);
    }

    public static Sprite? LoadSocialIconSprite(string? resourcePath, string? uiBundleFallback) =>
        (string.IsNullOrEmpty(resourcePath) ? null : Resources.Load<Sprite>(resourcePath)) ?? UiSp(uiBundleFallback);
}
