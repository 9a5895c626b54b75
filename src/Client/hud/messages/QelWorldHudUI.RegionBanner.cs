namespace Client;

// The name of the land that the player comes into.
public sealed partial class QelWorldHudUI
{
    const float RegionSeconds = 4.05f, RegionHeight = 62;
    const double AfterArrival = 0.05;   // seconds: the first picture of a new land has enough to do without drawing new letters

    UiNode _regionViewGo = null!;
    Group _regionViewCg = null!;
    TextBlock[] _regionViewTxts = [];   // name, explanation, hint
    ToldText[] _regionTold = [];
    double _regionViewStartAt = -99, _regionViewHideAt = -99;

    void BuildRegionBanner()
    {
        _regionViewGo = UiNode.Hang(_hudRoot, "RegionBanner", new(0.5f, 1), new(0, -BelowTarget), new(WidestMessage, RegionHeight));
        _regionViewCg = AddFader(_regionViewGo);
        _regionViewGo.Add<QelSkipLocalizationTag>();
        _regionViewTxts =
        [
            Line("GDR_STA_REGIONNAME", 0, 30, 22, new(0.239f, 0.992f, 1), bold: true), Line("GDR_STA_REGIONEXPLAIN", -28, 18, 12, Color.White),
            Line("GDR_STA_LVEXPLAIN", -44, 16, 11, new(1, 1, 0.361f)),
        ];
        _regionViewGo.SetActive(false);

        TextBlock Line(string name, float y, float height, float size, Color color, bool bold = false)
        {
            var text = MakeSharpText(_regionViewGo, name, new(0, y), new(WidestMessage, height), size, TextAlign.MiddleCentre, color, bold);
            (text.Wraps, text.BestFit) = (false, (1.2f * size, 2 * size));
            text.Node.Need<Outline>().Distance = new(2.4f, -2.4f);   // nothing lies between it and the land, which may be as bright
            return text;
        }
    }

    public void ShowRegionViewBanner(string regionName, string regionExplain, string levelHint)
    {
        if (string.IsNullOrWhiteSpace(regionName)) return;
        _regionTold = [new(regionName), new(regionExplain), new(levelHint)];
        SayRegion();
        (_regionViewStartAt, _regionViewHideAt, _regionViewCg.Alpha) = (_readTime, _readTime + RegionSeconds, 0);
        _regionViewGo.SetActive(true);
        _regionViewGo.MoveToFront();
        _tooltipRt.MoveToFront();
    }

    void SayRegion()
    {
        for (int i = 0; i < _regionTold.Length; i++) _regionViewTxts[i].Text = _regionTold[i].Translated;
    }

    /// <summary>Not while a window lies over it.</summary>
    bool IsRegionNamed => _regionViewGo.IsActiveSelf && QelMobileWindowFitter.FreeAbove >= BelowTarget + RegionHeight;

    void TickRegionBanner()
    {
        if (!_regionViewGo.IsActiveSelf) return;
        double now = _readTime;
        if (IsWarningShown)
        {
            _regionViewStartAt += _readDelta;
            _regionViewHideAt += _readDelta;
        }
        if (now >= _regionViewHideAt)
        {
            _regionViewGo.SetActive(false);
            return;
        }
        bool isHidden = !IsRegionNamed || IsWarningShown || now < _regionViewStartAt + AfterArrival;
        _regionViewCg.Alpha = isHidden ? 0 : Faded(now - _regionViewStartAt, _regionViewHideAt - now, 0.45f, 0.85f);
    }

    void PlaceRegionBanner(float x, float width)
    {
        _regionViewGo.AnchoredPosition = new(x, -NoticeTop);
        _regionViewGo.Size = new(width, RegionHeight);
        foreach (var text in _regionViewTxts) text.Rect.Size = new(width * 2, text.Rect.Height);
    }
}
