namespace Client;

// The name of the land that the player comes into.
public sealed partial class QelWorldHudUI
{
    const float RegionSeconds = 4.05f, RegionTop = 155;

    UiNode _regionViewGo = null!;
    Group _regionViewCg = null!;
    TextBlock _regionViewNameTxt = null!, _regionViewExplainTxt = null!, _regionViewLvTxt = null!;
    double _regionViewStartAt = -99, _regionViewHideAt = -99;

    void BuildRegionBanner()
    {
        _regionViewGo = FrontEnd.Hang(_hudRoot, "RegionBanner", new(0.5f, 1), new(0, -RegionTop), new(680, 68));
        _regionViewCg = AddFader(_regionViewGo);
        _regionViewGo.Add<QelSkipLocalizationTag>();
        _regionViewNameTxt = MakeSharpText(_regionViewGo, "GDR_STA_REGIONNAME", default, new(680, 30), 22, TextAlign.MiddleCentre,
            new(0.239f, 0.992f, 1), bold: true);
        _regionViewExplainTxt = MakeSharpText(_regionViewGo, "GDR_STA_REGIONEXPLAIN", new(0, -28), new(680, 18), 12, TextAlign.MiddleCentre,
            Color.White);
        _regionViewLvTxt = MakeSharpText(_regionViewGo, "GDR_STA_LVEXPLAIN", new(0, -44), new(680, 16), 11, TextAlign.MiddleCentre,
            new(1, 1, 0.361f));
        _regionViewGo.SetActive(false);
    }

    public void ShowRegionViewBanner(string regionName, string regionExplain, string levelHint)
    {
        if (string.IsNullOrWhiteSpace(regionName)) return;
        _regionViewNameTxt.Text = QelLocalization.TranslateUiText(regionName);
        _regionViewExplainTxt.Text = QelLocalization.TranslateUiText(regionExplain);
        _regionViewLvTxt.Text = QelLocalization.TranslateUiText(levelHint);
        (_regionViewStartAt, _regionViewHideAt, _regionViewCg.Alpha) = (Clock.Now, Clock.Now + RegionSeconds, 0.02f);
        _regionViewGo.AnchoredPosition = new(0, -MathF.Min(RegionTop, NoticeTop + 25));
        _regionViewGo.SetActive(true);
        _regionViewGo.MoveToFront();
        _tooltipRt.MoveToFront();
    }

    /// <summary>The hero's own name makes room for it.</summary>
    public bool IsRegionNamed => _regionViewGo.IsActiveSelf;

    void TickRegionBanner()
    {
        if (!_regionViewGo.IsActiveSelf) return;
        double now = Clock.Now;
        if (now >= _regionViewHideAt)
        {
            _regionViewGo.SetActive(false);
            return;
        }
        bool isOverWindow = QelMobileWindowFitter.FreeAbove < _regionViewGo.Height - _regionViewGo.AnchoredPosition.Y;
        _regionViewCg.Alpha = isOverWindow ? 0 : Faded(now - _regionViewStartAt, _regionViewHideAt - now, 0.45f, 0.85f);
        int lines = _sysFeedSlots.FindLastIndex(line => line.go.IsActiveSelf) + 1;
        float below = _sysFeedStackRt.AnchoredPosition.Y - lines * 25 - 8;
        if ((lines > 0 || _toastGo.IsActiveSelf) && below < _regionViewGo.AnchoredPosition.Y) _regionViewGo.AnchoredPosition = new(0, below);   // and stays there
    }
}
