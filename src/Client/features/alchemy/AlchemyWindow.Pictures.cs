/*
 * Animates the workshop by choosing a frame from the clock in every Tick. The Add methods create
 * images while the window is drawn and keep them in fields, and TickAlchemyPictures then moves
 * them without a redraw. ForgetAlchemyPictures lets go of those images but not of the flash's
 * start and kind. A flash triggered just before a redraw therefore goes on in the new image.
 */
namespace Client;

// What moves in the workshop: the aura behind the main slot, the glow of what is used up, and the flash at the end. Each is a sheet of frames.
sealed partial class AlchemyWindow
{
    /// <summary>
    /// Gives 16 frames to an ordinary sheet and 24 to a socket sheet.
    /// </summary>
    const int SheetColumns = 4, SheetRows = 4, SocketRows = 6;
    const double FlashSeconds = 1.15;

    readonly List<Image> _alchGlows = [];
    Image? _alchProgressFill, _alchAura, _alchFlash;
    /// <summary>
    /// So far back that the elapsed share is far above 1, and no flash plays before the first
    /// trigger.
    /// </summary>
    double _alchFlashStart = double.MinValue;
    bool _alchFlashIsGood, _alchFlashIsSocket;

    /// <summary>Frames run from the upper left, row by row.</summary>
    static Sprite? FrameOf(Sprite? sheet, int rows, int frame) => sheet == null ? null : sheet with
    {
        Rect = new(sheet.Rect.X + frame % SheetColumns * sheet.Rect.Z / SheetColumns,
            sheet.Rect.Y + (rows - 1 - frame / SheetColumns) * sheet.Rect.W / rows, sheet.Rect.Z / SheetColumns, sheet.Rect.W / rows),
    };

    /// <summary>
    /// Takes a centre, with y negative downwards, and turns it into the upper left corner: size 86
    /// around (36, -36) starts at (-7, 7). It takes no hits, so presses reach the slot beneath.
    /// </summary>
    Image MovingPicture(UiNode box, string name, float size, Vector2 centre, bool isShown)
    {
        var node = UiNode.TopLeftUp(box, name, centre.X - size / 2, centre.Y + size / 2, size, size);
        var image = node.Add<Image>();
        (image.TakesHits, image.Material) = (false, QelWorldWindowsUI.GetUiAdditiveMaterial());
        node.SetActive(isShown);
        return image;
    }

    /// <summary>
    /// (36, -36) is the middle of the main slot, which starts at (12, -12) and is 48 wide.
    /// </summary>
    void AddAura(UiNode box, bool isShown) => _alchAura = MovingPicture(box, "EquipAura", 86, new(36, -36), isShown);
    void AddBurst(UiNode box) => _alchFlash = MovingPicture(box, "OutcomeBurstVfx", 102, new(36, -36), false);

    void AddGlow(UiNode slot)
    {
        // Starts visible if the slot is redrawn while the fuse burns; afterwards Tick switches it.
        var glow = MovingPicture(slot, "StuffFx", 54, new(24, -24), _fuse.IsRunning);
        glow.Color = new(1, 0.95f, 0.74f, 0.9f);
        _alchGlows.Add(glow);
    }

    void DrawFuseBar()
    {
        var bar = Pic(_alchPanel, "AlchProgBg", new(12, _bench.IsSockets ? -274 : -248), new(341, 22), PartyArt + "pt_progress_window.png",
            new(0.04f, 0.04f, 0.05f), takesHits: false);
        var sprite = UiSp(PartyArt + "pt_progress.png");
        var fill = UiNode.Fill(bar, "ProgFill", 6, 5, 6, 5).Add<Image>();
        fill.Sprite = sprite;
        fill.Kind = ImageKind.FilledFromLeft;
        fill.TakesHits = false;
        // Without the sprite the bar is filled with plain gold.
        if (sprite == null) fill.Color = new(0.96f, 0.72f, 0.16f);
        // A redraw in mid-burn resumes at the present share; after a success the bar stays full,
        // otherwise it is empty.
        fill.Fill = _fuse.IsRunning ? _fuse.Share : _alchLastOutcome > 0 ? 1 : 0;
        _alchProgressFill = fill;
    }

    void ForgetAlchemyPictures()
    {
        (_alchProgressFill, _alchAura, _alchFlash) = (null, null, null);
        _alchGlows.Clear();
    }

    void TriggerAlchemyOutcomeVfx(bool isGood, bool isSocket) =>
        (_alchFlashIsGood, _alchFlashIsSocket, _alchFlashStart) = (isGood, isSocket, Clock.UnscaledNow);

    void TickAlchemyPictures()
    {
        double now = Clock.UnscaledNow;
        if (_alchAura && _alchAura.Node.IsActive)
        {
            var aura = _alchAura;
            // Runs at 18 frames a second while burning and 8 at rest, starting over after 16.
            aura.Sprite = FrameOf(UiSp(AlchemyArt + (_fuse.IsRunning ? "alcm_effect_prepare.png" : "alcm_effect_prepare_pre.png")), SheetRows,
                (int)(now * (_fuse.IsRunning ? 18 : 8)) % 16);
            // Without a sheet it is made invisible, as an image without a sprite would show as a
            // plain block. At rest the opacity swings between 0.34 and 0.70.
            aura.Color = new(1, 0.94f, 0.72f, aura.Sprite == null ? 0 : _fuse.IsRunning ? 0.96f : 0.52f + 0.18f * (float)Math.Sin(3.5 * now));
        }
        for (int i = 0; i < _alchGlows.Count; i++)
        {
            _alchGlows[i].Node.SetActive(_fuse.IsRunning);
            // Each glow runs three frames ahead of the one before, so they do not flicker in step.
            if (_fuse.IsRunning)
                _alchGlows[i].Sprite = FrameOf(UiSp(AlchemyArt + "alcm_effect_stuff.png"), SheetRows, (3 * i + (int)(now * 18)) % 16);
        }
        if (!_alchFlash) return;
        var flash = _alchFlash;
        float share = (float)((now - _alchFlashStart) / FlashSeconds);
        // Hidden once the time is over; below that, share is under 1 and the frame stays within
        // the sheet.
        flash.Node.SetActive(share < 1);
        if (share >= 1) return;
        int rows = _alchFlashIsSocket ? SocketRows : SheetRows;
        string sheet = (_alchFlashIsSocket, _alchFlashIsGood) switch
        {
            (true, true) => "alcm_socket_fx01.png",
            (true, false) => "alcm_socket_fx02.png",
            (false, true) => "alcm_effect_success.png",
            _ => "alcm_effect_fail_1.png",
        };
        // For a socket sheet at half time, 0.5 * 6 * 4 gives frame 12: first column, fourth row
        // from the top.
        flash.Sprite = FrameOf(UiSp(AlchemyArt + sheet), rows, (int)(share * rows * SheetColumns));
        // Opaque up to 0.78 of the time, then fading evenly: at 0.89 the opacity is 0.11 / 0.22, a
        // half.
        flash.Color = (_alchFlashIsGood ? new Color(1, 0.96f, 0.78f) : new(0.88f, 0.8f, 0.96f)) with { A = share < 0.78f ? 1 : (1 - share) / 0.22f };
    }
}
