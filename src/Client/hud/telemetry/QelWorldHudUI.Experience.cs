namespace Client;

// How far the level has come: a thin line along the lower edge of the screen, and the same in figures.
public sealed partial class QelWorldHudUI
{
    const double AlmostFull = 0.9999;   // a level that isn't reached never looks so

    Image _bottomExpFill = null!;

    void BuildExperienceStrip(UiNode layer)
    {
        var strip = MakeBox(layer, "BottomExpFrame", default, new(1, 0), default, new(0, 5), new(0.025f, 0.042f, 0.032f, 0.96f), pivotY: 0,
            stretchX: true);
        strip.Add<Canvas>();
        MakeBox(strip, "TopSteelLine", new(0, 1), Vector2.One, default, new(0, 0.7f), new(0.42f, 0.56f, 0.46f, 0.68f), stretchX: true);
        MakeBox(strip, "BotSteelLine", default, new(1, 0), default, new(0, 0.7f), new(0.08f, 0.12f, 0.09f, 0.92f), pivotY: 0, stretchX: true);
        var bar = MakeCrispBarGradientSprite(Color.FromBytes(126, 255, 148), Color.FromBytes(36, 214, 78), Color.FromBytes(16, 134, 44));
        _bottomExpFill = AddQelSprite(UiNode.Fill(strip, "ExpFill", 1, 0.8f, 1, 0.8f), bar, Color.White, false);
        _bottomExpFill.Kind = ImageKind.FilledFromLeft;
        for (int i = 1; i < 10; i++)
        {
            Tick($"ExpTickD_{i}", -0.5f, 1, new(0.02f, 0.04f, 0.03f, 0.95f));
            Tick($"ExpTickH_{i}", 0.5f, 0.8f, new(0.76f, 0.94f, 0.8f, 0.44f));

            void Tick(string name, float x, float width, Color color)
            {
                var line = new UiNode(name, strip);
                line.SetAnchors(new(i / 10f, 0), new(i / 10f, 1));
                (line.ExtraSize, line.AnchoredPosition) = (new(width, -1.2f), new(x, 0));
                line.Add<Image>().Color = color;
            }
        }
    }

    internal static double ShareOf(QelSavedCharacter character) =>
        Math.Clamp(character.exp / (double)Math.Max(character.maxExp, 1), 0, AlmostFull);

    public static string LevelProgress(QelSavedCharacter character) => $"{ShareOf(character) * 100:0.00}%";

    void RefreshExperience(QelSavedCharacter character)
    {
        double share = ShareOf(character);
        _bottomExpFill.Fill = (float)share;
        string label = QelLocalization.CurrentLanguageId == QelLocalization.SourceLanguage ? "KN" : "Kinh nghiệm";
        string text = QelLocalization.TranslateUiText($"{label} {LevelProgress(character)}");
        _telExp.Show($"<color=#fff2a8>{text}</color>", share >= 0.9 ? 2 : share >= 0.5 ? 1 : 0);
    }
}
