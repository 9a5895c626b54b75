using Client;

namespace Gallery;

/// <summary>A thing of the game on a canvas as the game makes it, over a dark ground. The steps lie on top.</summary>
abstract class KitExhibit : Exhibit
{
    protected static readonly Color Ground = new(0.10f, 0.12f, 0.15f), Caption = new(0.6f, 0.66f, 0.74f);

    protected UiNode Sheet { get; private set; } = null!;

    protected sealed override void Show()
    {
        Page.Need<Canvas>().Sort = 10_000;
        Sheet = QelScreenScaler.CreateFullCanvas("Sheet", 20);
        UiNode.Fill(Sheet, "Ground").Add<Image>().Color = Ground;
        ShowKit();
        foreach (var language in QelLocalization.Languages)
            if (language.code is "VI" or "EN" or "DE" or "KR") Step(language.nativeName, () => QelLocalization.SetLanguage(language.id, false));
    }

    protected abstract void ShowKit();

    /// <summary>A small grey line that says what stands below it.</summary>
    protected static void Title(UiNode parent, float x, float y, string words) =>
        QelUiFactory.CreateQelText(parent, "Caption", x, y, 700, 16, words, 11, TextAlign.MiddleLeft, Caption).Node.Add<QelSkipLocalizationTag>();

    /// <summary>Freezes a button in a state, so that a picture can show all of them side by side.</summary>
    protected static void Freeze(Button button, string state)
    {
        var sprites = button.Sprites;
        var (sprite, tint) = state switch
        {
            "pointer" => (sprites?.Highlighted, button.Tints.Highlighted),
            "press" => (sprites?.Pressed, button.Tints.Pressed),
            "disabled" => (sprites?.Disabled, button.Tints.Disabled),
            _ => (null, button.Tints.Normal),
        };
        if (state == "disabled") button.IsInteractive = false;
        button.IsEnabled = false;
        var image = (Image)button.Target!;
        (image.StateSprite, image.Tint) = (sprite, tint);
    }
}
