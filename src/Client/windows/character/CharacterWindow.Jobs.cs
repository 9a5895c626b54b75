namespace Client;

// The lower part of the character window: how far it came in the three trades, rage, speed.
sealed partial class CharacterWindow
{
    /// <summary>In the order in which they are shown.</summary>
    static readonly (int Type, string Name, string Picture, Color Plain)[] Jobs =
    [
        (QelJobTradeSystem.JobTrader, "Thương nhân", "merchant", new(0.96f, 0.78f, 0.22f)),
        (QelJobTradeSystem.JobHunter, "Bảo tiêu", "hunter", new(0.28f, 0.72f, 1)),
        (QelJobTradeSystem.JobThief, "Đạo tặc", "thief", new(0.95f, 0.28f, 0.28f)),
    ];

    readonly TextBlock[] _charJobNameTexts = new TextBlock[3], _charJobExpTexts = new TextBlock[3];
    readonly Image[] _charJobBarFills = new Image[3];

    void BuildJobPanel(UiNode panel)
    {
        Press(panel, () => _hud.ToggleWindow("job"));
        for (int i = 0; i < Jobs.Length; i++)
        {
            var (_, _, picture, plain) = Jobs[i];
            AddQelSprite(UiNode.TopLeftUp(panel, "JIcon_" + i, 10, -21 * i - 4, 16, 16),
                UiSp($"interface/ifcommon/com_job_{picture}.png"), Color.White, raycast: false);
            _charJobNameTexts[i] = MakeSharpText(panel, "JName_" + i, new(32, -21 * i - 5), new(178, 18), 10, TextAlign.MiddleLeft, Color.White);
            var bar = UiNode.TopLeftUp(panel, "JBar_" + i, 216, -21 * i - 3, 152, 15);
            Dress(bar, new(0.04f, 0.04f, 0.04f, 0.95f), CharacterPictures + "chr_stat_window02.png");
            bar.Need<Image>().TakesHits = false;
            var fill = UiNode.Fill(bar, "Fill", 2, 2, 2, 2);
            Dress(fill, plain, $"{CharacterPictures}chr_{picture}_bar.png");
            _charJobBarFills[i] = fill.Need<Image>();
            (_charJobBarFills[i].Kind, _charJobBarFills[i].TakesHits) = (ImageKind.FilledFromLeft, false);
            _charJobExpTexts[i] = MakeSharpText(bar, "Val", default, new(152, 15), 9, TextAlign.MiddleCentre, new(0.92f, 0.92f, 0.9f));
        }
    }

    void ShowJobs(QelSavedCharacter ch)
    {
        for (int i = 0; i < Jobs.Length; i++)
        {
            var (type, name, _, _) = Jobs[i];
            var progress = JobProgress.Of(ch, type);
            bool isOwn = ch.jobType == type;
            _charJobNameTexts[i].Text = $"{(isOwn ? "★ " : "")}{name} C.{progress.Level}";
            _charJobNameTexts[i].Color = isOwn ? new(1, 0.9f, 0.42f) : new(0.86f, 0.86f, 0.82f);
            _charJobBarFills[i].Fill = progress.Share;
            _charJobExpTexts[i].Text = progress.IsLast
                ? $"MAX (Cấp {QelJobTradeSystem.HighestJobLevel})" : $"{progress.Exp:N0} / {progress.Needed:N0}";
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
