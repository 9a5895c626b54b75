/*
 * Puts up the name of a region, its explanation and a level hint, one below the other, for 4.05
 * seconds. ShowRegionViewBanner stores the texts, has SayRegion write them and sets the times;
 * TickRegionBanner does the rest, from fading to hiding. A change of language goes through
 * SayRegion again, without touching the times. BuildRegionBanner must have made the three text
 * nodes before.
 */
namespace Client;

// The name of the land that the player comes into.
public sealed partial class QelWorldHudUI
{
    const float RegionSeconds = 4.05f, RegionWidth = 680;

    UiNode _regionViewGo = null!;
    Group _regionViewCg = null!;
    TextBlock[] _regionViewTxts = [];   // name, explanation, hint
    ToldText[] _regionTold = [];
    double _regionViewStartAt = -99, _regionViewHideAt = -99;

    void BuildRegionBanner()
    {
        _regionViewGo = UiNode.Hang(_hudRoot, "RegionBanner", new(0.5f, 1), new(0, -206), new(RegionWidth, 68));
        _regionViewCg = AddFader(_regionViewGo);
        _regionViewGo.Add<QelSkipLocalizationTag>();
        _regionViewTxts =
        [
            Line("GDR_STA_REGIONNAME", 0, 30, 22, new(0.239f, 0.992f, 1), bold: true), Line("GDR_STA_REGIONEXPLAIN", -31, 18, 12, Color.White),
            Line("GDR_STA_LVEXPLAIN", -49, 16, 11, new(1, 1, 0.361f)),
        ];
        _regionViewGo.SetActive(false);

        TextBlock Line(string name, float y, float height, float size, Color color, bool bold = false)
        {
            // Height and place are chosen so that the rows do not overlap: the name fills 0 to 30,
            // the explanation 31 to 49, the hint 49 to 65 of the 68.
            var text = MakeSharpText(_regionViewGo, name, new(0, y), new(RegionWidth, height), size, TextAlign.MiddleCentre, color, bold);
            (text.Wraps, text.BestFit) = (false, (1.2f * size, 2 * size));
            text.Node.Need<Outline>().Distance = new(2.4f, -2.4f);   // nothing lies between it and the land, which may be as bright
            return text;
        }
    }

    public void ShowRegionViewBanner(string regionName, string regionExplain, string levelHint)
    {
        // Only the name is needed. With a blank name nothing changes, and a region already shown
        // stays.
        if (string.IsNullOrWhiteSpace(regionName)) return;
        // All three are replaced together, so no explanation or hint of the last region remains
        // under a new name.
        _regionTold = [new(regionName), new(regionExplain), new(levelHint)];
        SayRegion();
        (_regionViewStartAt, _regionViewHideAt, _regionViewCg.Alpha) = (_readTime, _readTime + RegionSeconds, 0.02f);
        _regionViewGo.SetActive(true);
        _regionViewGo.MoveToFront();
        _tooltipRt.MoveToFront();
    }

    void SayRegion()
    {
        for (int i = 0; i < _regionTold.Length; i++) _regionViewTxts[i].Text = _regionTold[i].Translated;
    }

    void TickRegionBanner()
    {
        // A hidden banner costs nothing more, and its old times are not looked at until the next
        // region sets them.
        if (!_regionViewGo.IsActiveSelf) return;
        double now = _readTime;
        if (now >= _regionViewHideAt) _regionViewGo.SetActive(false);
        else _regionViewCg.Alpha = Faded(now - _regionViewStartAt, _regionViewHideAt - now, 0.45f, 0.85f);
    }
}
