/*
 * Floats short words over the targets. BindOverlayContainer makes one hidden text for each
 * possible dummy, and the index of a text is that of its target. ShowFloatingFeedback fills one
 * and starts its time; MoveLabels then counts down, follows the target on the picture and hides
 * the text at the end. Before binding, showing does nothing and hiding does no harm.
 */
namespace Client;

// Short words over the targets, on the picture.
public sealed partial class QelSkillPreviewStage
{
    const float FloatDuration = 1.15f, AboveTarget = 19.5f;

    struct Floating
    {
        public TextBlock Text;
        /// <summary>
        /// Zero or less means the label is idle, and MoveLabels passes it over.
        /// </summary>
        public float Left;   // seconds
        public Color Color;
    }

    readonly Floating[] _labels = new Floating[MaxDummies];
    [AllowNull] UiNode _overlayRt;

    /// <param name="overlayRt">Lies over the picture and cuts off what runs out of it.</param>
    public void BindOverlayContainer(UiNode overlayRt, Font? font)
    {
        _overlayRt = overlayRt;
        for (int i = 0; i < _labels.Length; i++)
        {
            var text = Label.Put(new($"PreviewFloat_{i}", overlayRt) { Size = new(104, 16) }, "",
                new(9, Color.White) { IsBold = true, Wraps = false, RunsOver = true, Shadow = Black(0.94f, 0.9f) });
            if (font) text.Font = font;
            text.Node.SetActive(false);
            _labels[i].Text = text;
        }
    }

    /// <summary>A few Vietnamese words over a target.</summary>
    void ShowFloatingFeedback(int idx, string words, Color color)
    {
        if (!_overlayRt || idx >= _labels.Length) return;
        // By reference, as Floating is a struct and a copy would lose the changes. New words
        // replace those still showing over the same target.
        ref var label = ref _labels[idx];
        (label.Text.Text, label.Left, label.Color) = (QelLocalization.TranslateUiText(words), FloatDuration, color);
        // A step of 0 puts the label in place at once, without using up any of its time.
        MoveLabel(idx, 0);
    }

    void HideAllFloatingText()
    {
        for (int i = 0; i < _labels.Length; i++) Hide(ref _labels[i]);
    }

    static void Hide(ref Floating label)
    {
        label.Left = 0;
        if (label.Text) label.Text.Node.SetActive(false);
    }

    void MoveLabels(float seconds)
    {
        for (int i = 0; i < _labels.Length; i++) if (_labels[i].Left > 0) MoveLabel(i, seconds);
    }

    void MoveLabel(int idx, float seconds)
    {
        ref var label = ref _labels[idx];
        label.Left -= seconds;
        var target = GetTargetTransform(idx);
        // Without an active target the point stays at default, whose depth of 0 hides the label
        // below, just as a point behind the camera does.
        var at = target && target.IsActive ? _cam.WorldToViewport(target.Position + new Vector3(0, AboveTarget, 0)) : default;
        if (label.Left <= 0 || at.Z <= 0.1f)
        {
            Hide(ref label);
            return;
        }
        // Age runs from 0 to 1 over FloatDuration, and the words climb 18 units in that time,
        // slowly at both ends.
        float age = 1 - label.Left / FloatDuration, rise = Scalar.SmoothStep(0, 18, age);
        var size = _overlayRt.Size;
        // Viewport 0 to 1 becomes an offset from the middle, held in from the edges. At a height
        // of 300, at.Y = 0.6 and age 0.5 give 30 + 9 = 39; the cap there is 120.
        label.Text.Rect.AnchoredPosition = new(size.X * (Math.Clamp(at.X, 0.16f, 0.84f) - 0.5f),
            MathF.Min(0.4f * size.Y, rise + size.Y * (Math.Clamp(at.Y, 0.18f, 0.8f) - 0.5f)));
        // Opaque until 70% of the time, then fading: at age 0.85 half is left.
        label.Text.Color = label.Color.WithAlpha(1 - Math.Clamp((age - 0.7f) / 0.3f, 0, 1));
        label.Text.Node.SetActive(true);
    }

    /// <summary>
    /// Null means no words at all. Where the skill has a figure of at least 1 it is shown, so
    /// "decay" with 30 reads "Thủ VL -30"; otherwise a general phrase stands in.
    /// </summary>
    internal static string? GetCompactStatusLabelVi(QelSkillDef sk) => SkillNames.StatusKey(sk) switch
    {
        "burn" => "Thiêu đốt",
        "dull" or "slow" => "Trì độn",
        "fear" => "Hoảng loạn",
        "root" => "Trói chân",
        "stun" => "Choáng",
        "charm" => "Mê hoặc",
        "bleed" => "Xuất huyết",
        "sleep" => "Ngủ mê",
        "blind" or "darkness" => "Mù lòa",
        "shock" => "Tê liệt",
        "freeze" => "Đóng băng",
        "poison" => "Trúng độc",
        "combust" => "Khóa hồi phục",
        "disease" => "Dịch bệnh",
        "knockback" => "Đẩy lùi",
        "frostbite" => "Tê cóng",
        "knockdown" => "Hất ngã",
        "parry_down" => "Giảm Né",
        "decay" => sk.debuffFlatValue >= 1 ? $"Thủ VL -{sk.debuffFlatValue}" : "Phá thủ VL",
        "weaken" => sk.debuffFlatValue >= 1 ? $"Thủ Phép -{sk.debuffFlatValue}" : "Phá thủ Phép",
        "division" => sk.debuffPhyDefPct >= 1 ? $"Thủ -{sk.debuffPhyDefPct}%" : "Phá giáp",
        "impotent" => sk.debuffAtkPct >= 1 ? $"Công -{sk.debuffAtkPct}%" : "Suy nhược",
        _ => null,
    };
}
