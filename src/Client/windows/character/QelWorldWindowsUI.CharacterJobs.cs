namespace Client;

// The lower part of the character window: how far it came in the three trades, rage, speed.
public sealed partial class QelWorldWindowsUI
{
    const int LastJobLevel = 7;

    /// <summary>In the order in which they are shown.</summary>
    static readonly (int Type, string Name, string Picture, Color Plain, Func<QelSavedCharacter, (int Level, long Exp)> Of)[] Jobs =
    [
        (1, "Thương nhân", "merchant", new(0.96f, 0.78f, 0.22f), ch => (ch.traderLevel, ch.traderExp)),
        (3, "Bảo tiêu", "hunter", new(0.28f, 0.72f, 1), ch => (ch.hunterLevel, ch.hunterExp)),
        (2, "Đạo tặc", "thief", new(0.95f, 0.28f, 0.28f), ch => (ch.thiefLevel, ch.thiefExp)),
    ];

    readonly TextBlock[] _charJobNameTexts = new TextBlock[3], _charJobExpTexts = new TextBlock[3];
    readonly Image[] _charJobBarFills = new Image[3];

    void BuildJobPanel(UiNode panel)
    {
        Press(panel, () => _hud.ToggleWindow("job"));
        for (int i = 0; i < Jobs.Length; i++)
        {
            var (_, _, picture, plain, _) = Jobs[i];
            QelWorldHudUI.AddQelSprite(UiNode.TopLeftUp(panel, "JIcon_" + i, 10, -21 * i - 4, 16, 16),
                UiSp($"interface/ifcommon/com_job_{picture}.png"), Color.White, raycast: false);
            _charJobNameTexts[i] = QelWorldHudUI.MakeSharpText(panel, "JName_" + i, new(32, -21 * i - 5), new(178, 18), 10, TextAlign.MiddleLeft,
                Color.White);
            var bar = UiNode.TopLeftUp(panel, "JBar_" + i, 216, -21 * i - 3, 152, 15);
            Dress(bar, new(0.04f, 0.04f, 0.04f, 0.95f), CharacterPictures + "chr_stat_window02.png");
            bar.Need<Image>().TakesHits = false;
            var fill = UiNode.Fill(bar, "Fill", 2, 2, 2, 2);
            Dress(fill, plain, $"{CharacterPictures}chr_{picture}_bar.png");
            _charJobBarFills[i] = fill.Need<Image>();
            (_charJobBarFills[i].Kind, _charJobBarFills[i].TakesHits) = (ImageKind.FilledFromLeft, false);
            _charJobExpTexts[i] = QelWorldHudUI.MakeSharpText(bar, "Val", default, new(152, 15), 9, TextAlign.MiddleCentre, new(0.92f, 0.92f, 0.9f));
        }
    }

    void ShowJobs(QelSavedCharacter ch)
    {
        for (int i = 0; i < Jobs.Length; i++)
        {
            var (type, name, _, _, of) = Jobs[i];
            var (level, exp) = of(ch);
            level = Math.Max(level, 1);
            long needed = QelJobTradeSystem.GetJobExpRequired(level);
            bool isOwn = ch.jobType == type, isLast = level >= LastJobLevel;
            _charJobNameTexts[i].Text = $"{(isOwn ? "★ " : "")}{name} C.{level}";
            _charJobNameTexts[i].Color = isOwn ? new(1, 0.9f, 0.42f) : new(0.86f, 0.86f, 0.82f);
            _charJobBarFills[i].Fill = isLast ? 1 : exp / (float)Math.Max(needed, 1);
            _charJobExpTexts[i].Text = isLast ? $"MAX (Cấp {LastJobLevel})" : $"{exp:N0} / {needed:N0}";
        }
    }

    static string FooterOf(QelSavedCharacter ch, QelPlayerStats stats)
    {
        string title = stats.HwanTitleVi.Length > 0 ? $" [{stats.HwanTitleVi}]" : "", color = RageColor(stats);
        string speed = $"{stats.EffectiveMoveSpeedMetersPerSec:0.0} m/s";
        var (rage, run) = stats.IsBerserkActive
            ? ($"<color={color}>Nộ: BẬT {MathF.Ceiling(stats.BerserkRemainingSec)}s{title}</color>", $"<color={color}>{speed} (+100%)</color>")
            : ($"Nộ: {stats.BerserkOrbs}/5{title}", speed);
        return $"Truy nã: {ch.jobWantedPoints}   |   {rage}   |   Tốc: {run}   |   C.{ch.level}";
    }
}
