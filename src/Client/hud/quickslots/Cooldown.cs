namespace Client;

/// <summary>
/// How a cooldown shows on an icon: a dark sector that shrinks clockwise, a hand at its edge, and the time that is left. Several times a second for
/// every slot, so nothing is written that is the same, and every text is made only once.
/// </summary>
static class Cooldown
{
    const float HandFrom = 0.004f, HandUntil = 0.996f, WorthTurning = 0.001f;

    sealed class Texts
    {
        public readonly Dictionary<int, string> Tenths = [], Clocks = [], Minutes = [];
    }

    public static void ApplyCooldownVisual(bool isOn, float left, float total, Image mask, UiNode? hand, TextBlock? text)
    {
        isOn &= left > 0.01f && total > 0.01f;
        float share = isOn ? Math.Clamp(left / total, 0, 1) : 0;
        if (MathF.Abs(mask.Fill - share) > WorthTurning || !isOn) mask.Fill = share;
        if (hand)
        {
            hand.SetActive(share is > HandFrom and < HandUntil);
            if (hand.IsActiveSelf) hand.Turn = -360 * (1 - share);
        }
        if (!text) return;
        if (isOn) (text.Text, text.FontSize) = FormatQuickSlotCd(left);
        else text.Text = "";
    }

    /// <summary>The shorter the text, the larger it is.</summary>
    public static (string Text, float FontSize) FormatQuickSlotCd(float seconds)
    {
        var known = HostState<Texts>.Value;
        int whole = (int)MathF.Ceiling(seconds);
        return seconds switch
        {
            >= 600 => (Known(known.Minutes, (int)MathF.Ceiling(seconds / 60), static minutes => $"{minutes}p"), 12),
            >= 60 => (Known(known.Clocks, whole, static s => $"{s / 60}:{s % 60:00}"), 11),
            >= 9.95f => (whole.ToString(), 16),   // small numbers are texts that exist already
            > 0.01f => (Known(known.Tenths, Math.Max((int)MathF.Ceiling(seconds * 10), 1), static tenths => $"{tenths / 10}.{tenths % 10}"), 14),
            _ => ("", 15),
        };
    }

    static string Known(Dictionary<int, string> texts, int number, Func<int, string> make)
    {
        if (!texts.TryGetValue(number, out string? text)) texts[number] = text = make(number);
        return text;
    }
}
