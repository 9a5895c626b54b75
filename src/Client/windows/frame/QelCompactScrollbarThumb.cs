namespace Client;

/// <summary>Keeps a scrollbar's thumb at one length on every track; where nothing can scroll it pales.</summary>
public sealed class QelCompactScrollbarThumb : UiComponent
{
    ScrollBar? _sb;
    ScrollView? _sr;
    float _targetPx = 22;

    public void Configure(ScrollBar bar, ScrollView view, float targetLength) =>
        (_sb, _sr, _targetPx) = (bar, view, Math.Clamp(targetLength, 14, 34));

    protected override void LateTick()
    {
        if (!_sb || !_sb.Thumb || Rect.Height <= 8) return;
        bool scrolls = !_sr || !_sr.Content || _sr.Longest > 2;
        _sb.ThumbShare = ShareOf(Rect.Height, _targetPx, scrolls);
        var thumb = _sb.Thumb.Get<Graphic>();
        if (thumb) thumb.Color = thumb.Color with { A = scrolls ? 0.96f : 0.4f };
    }

    internal static float ShareOf(float track, float length, bool scrolls) =>
        scrolls ? Math.Clamp(length / track, 0.06f, 0.24f) : Math.Clamp(length * 1.15f / track, 0.08f, 0.28f);
}
