/*
 * Shows the name of a region with two smaller texts for about four seconds. NameRegion stores the
 * three texts and the times, SayRegion writes them in the player's language, and TickRegion fades
 * the whole node in and out and then hides it. There is no queue: a new region takes the place of
 * the old one and starts the time again.
 */
namespace Client;

// The name of the land that the player comes into.
sealed partial class Messages
{
    const float RegionSeconds = 4.05f, RegionWidth = 680;

    UiNode _region = null!;
    Group _regionGroup = null!;
    TextBlock[] _regionTexts = [];   // name, explanation, hint
    ToldText[] _regionTold = [];
    double _regionFrom = -99, _regionUntil = -99;

    void BuildRegion()
    {
        _region = UiNode.Hang(_hud.HudRoot, "RegionBanner", new(0.5f, 1), new(0, -206), new(RegionWidth, 68));
        _regionGroup = AddFader(_region);
        _region.Add<QelSkipLocalizationTag>();
        _regionTexts =
        [
            Line("GDR_STA_REGIONNAME", 0, 30, 22, new(0.239f, 0.992f, 1), bold: true), Line("GDR_STA_REGIONEXPLAIN", -31, 18, 12, Color.White),
            Line("GDR_STA_LVEXPLAIN", -49, 16, 11, new(1, 1, 0.361f)),
        ];
        _region.SetActive(false);

        TextBlock Line(string name, float y, float height, float size, Color color, bool bold = false)
        {
            // The fitting range is set from the size: 22 gives letters from 26.4 to 44.
            var text = MakeSharpText(_region, name, new(0, y), new(RegionWidth, height), size, TextAlign.MiddleCentre, color, bold);
            (text.Wraps, text.BestFit) = (false, (1.2f * size, 2 * size));
            return text;
        }
    }

    public void NameRegion(string regionName, string regionExplain, string levelHint)
    {
        if (string.IsNullOrWhiteSpace(regionName)) return;
        // In the order of _regionTexts, as SayRegion pairs the two by index.
        _regionTold = [new(regionName), new(regionExplain), new(levelHint)];
        SayRegion();
        (_regionFrom, _regionUntil, _regionGroup.Alpha) = (_readTime, _readTime + RegionSeconds, 0.02f);
        _region.SetActive(true);
        _region.MoveToFront();
        _hud.RaiseTooltip();
    }

    void SayRegion()
    {
        // Before the first region the array is empty and nothing is written, so Translate may call
        // this at any time after Build.
        for (int i = 0; i < _regionTold.Length; i++) _regionTexts[i].Text = _regionTold[i].Translated;
    }

    void TickRegion()
    {
        if (!_region.IsActiveSelf) return;
        double now = _readTime;
        // The fade in takes 0.45 s and the fade out 0.85 s, which leaves 2.75 s of the 4.05 at
        // full strength.
        if (now >= _regionUntil) _region.SetActive(false);
        else _regionGroup.Alpha = Faded(now - _regionFrom, _regionUntil - now, 0.45f, 0.85f);
    }
}
