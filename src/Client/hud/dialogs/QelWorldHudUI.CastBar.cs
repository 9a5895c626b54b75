/*
 * Shows the progress of a return or companion cast, with its name and the time left. TickCastBar
 * polls the world each time it runs, shows or hides the bar, and sets fill and colour. It then
 * passes title and time to TellCast, which rewrites the label only when the shown value would
 * change. The cancel button goes straight to the world, and the bar disappears at the next tick
 * that finds no cast.
 */
namespace Client;

// A return scroll is read, or a companion called: the bar fills, and can be stopped.
public sealed partial class QelWorldHudUI
{
    UiNode _castBarGo = null!;
    Image _castFill = null!;
    TextBlock _castLabel = null!;
    /// <summary>
    /// No real time gives -1, as TellCast never goes below 0; it therefore means that the label
    /// must be written anew.
    /// </summary>
    int _lastCastTenths = -1;
    string _lastCastTitle = "";

    void BuildCastBar()
    {
        var bar = _castBarGo = UiNode.Hang(_hudRoot, "CastBar", new(0.5f, 0), new(0, 196), new(240, 45));
        bar.Add<Canvas>();
        AddQelSprite(bar, UiSp("interface/ifcommon/com_casting_window.png"), Color.White, false);
        var gauge = UiSp("interface/ifcommon/com_casting_gauge_return.png");
        _castFill = AddQelSprite(CreateChildRect(bar, "GDR_DI_GAUGE_DELAY", 7.5f, 33.125f, 225, 6.875f), gauge, Color.White, false);
        _castFill.Kind = ImageKind.FilledFromLeft;

        var name = UiNode.TopLeft(bar, "GDR_DI_NAME", 3.75f, 4.375f, 407.5f, 42.5f);
        // Text is laid out at double size and halved, so the box of 407.5 by 42.5 covers 203.75 by
        // 21.25 on the bar.
        name.Scale = new(0.5f);
        _castLabel = name.Add<TextBlock>();
        QelUiFactory.ApplyAuthenticOverheadTextStyle(_castLabel, 21, Color.White);
        _castLabel.BestFit = (14, 21);
        name.Add<QelSkipLocalizationTag>();

        var cancel = CreateChildRect(bar, "GDR_DI_CANCEL", 213.125f, 4.375f, 25, 25);
        AddQelSprite(cancel, UiSp("interface/ifcommon/com_casting_cancel.png"), Color.White, raycast: true);
        QelUiFactory.ApplyButtonSpriteState(AddClick(cancel, CancelCast), "interface/ifcommon/com_casting_cancel.ddj");
        bar.SetActive(false);
    }

    void CancelCast() => World.CancelReturnCast("Đã hủy sử dụng bùa dịch chuyển.");

    void TickCastBar()
    {
        var world = World;
        bool isCasting = world.IsCastingReturn || world.IsCastingCos;
        _castBarGo.SetActive(isCasting);
        if (!isCasting)
        {
            // Forces the label to be written for the next cast, even if it begins with the same
            // title and time as the last.
            _lastCastTenths = -1;
            return;
        }
        // A return cast wins if both run at once.
        var (left, duration, title, otherwise) = world.IsCastingReturn
            ? (world.ReturnCastRemaining, world.ReturnCastDuration, world.ReturnCastName, "Cuộn Hồi Thành")
            : (world.CosCastRemaining, world.CosCastDuration, world.CosCastName, "Triệu hồi Thú thồ hàng");
        // The fill grows as time runs out: 2 s left of 5 gives 0.6. The lower limit of 0.1 keeps a
        // duration of 0 from dividing by zero.
        _castFill.Fill = 1 - left / MathF.Max(duration, 0.1f);
        _castFill.Color = world.IsCastingReturn ? world.IsCastingThiefDenReturn ? new(1, 0.38f, 0.28f) : Color.White
            : world.IsCosCastUnsummon ? new(1, 0.76f, 0.34f) : new(0.45f, 0.92f, 1);
        TellCast(string.IsNullOrEmpty(title) ? otherwise : title, left);
    }

    void TellCast(string title, float left)
    {
        // Rounded up to tenths, so 3.14 s counts as 32; until that number or the title changes, no
        // new text is built or translated.
        int tenths = Math.Max((int)MathF.Ceiling(left * 10), 0);
        if (tenths == _lastCastTenths && title == _lastCastTitle) return;
        (_lastCastTenths, _lastCastTitle) = (tenths, title);
        // From 10 s up whole seconds are shown, rounded up (12.3 becomes 13s); below that, tenths
        // (9.5s).
        string time = left >= 10 ? $"{MathF.Ceiling(left):0}s" : $"{left:0.0}s";
        _castLabel.Text = $"{QelLocalization.TranslateUiText(title)} ({time})";
    }
}
