/*
 * Draws the sound tab: three volume bars with mute boxes, the switch for voices and a button that
 * plays a sample. Each change goes through Hear, which writes it to the draft, passes the draft to
 * the engine and rebuilds the window, so the player hears it before it is kept. DrawOptAudioPanel
 * holds no state: it draws one bar from the values given and reports presses through its two
 * callbacks.
 */
namespace Client;

// Sound: three volumes and the voices. These are heard while they are set.
sealed partial class OptionWindow
{
    /// <summary>
    /// The bar is 510 wide: 24 for the left arrow, ten segments of 46.2 up to 486, and 24 for the
    /// right arrow.
    /// </summary>
    const float FirstStep = 24, StepWidth = 46.2f;

    void ShowSoundOptions(UiNode panel)
    {
        var draft = _optDraft;
        Volume(0, "Âm lượng nhạc nền (BGM)", draft.bgmStep, draft.bgmMute, step => draft.bgmStep = step, off => draft.bgmMute = off);
        Volume(1, "Âm lượng hiệu ứng (SFX)", draft.sfxStep, draft.sfxMute, step => draft.sfxStep = step, off => draft.sfxMute = off);
        Volume(2, "Âm lượng môi trường", draft.ambStep, draft.ambMute, step => draft.ambStep = step, off => draft.ambMute = off);

        var more = Panel(panel, "AudAux", new(12, -284), new(650, 52), OptionPictures + "opt_inner_box");
        DrawTz4Check(more, "ChkVoice", new(16, -16), 480, "Bật giọng nói nhân vật & hiệu ứng võ công (TZ4)", draft.otherVoice,
            () => Hear(() => draft.otherVoice = !draft.otherVoice), 11, isLarge: true);
        MakeOptionMidBtn(more, "BtnTestSfx", new(520, -14), new(114, 24), "Nghe thử SFX", () => QelAudioManager.Instance.PlayLevelUp());

        // Choosing any step above 0 also lifts the mute, as the new volume could not be heard
        // otherwise. Going down to 0 leaves the mute as it was.
        void Volume(int row, string title, int step, bool isMuted, Action<int> setStep, Action<bool> setMute) =>
            DrawOptAudioPanel(panel, row, title, step, isMuted, value => Hear(() =>
            {
                setStep(value);
                if (value > 0) setMute(false);
            }), off => Hear(() => setMute(off)));
    }

    /// <summary>
    /// The change has to come first, since both the engine and the redrawn window read the draft.
    /// The display mode is left out, so trying a volume does not switch the screen.
    /// </summary>
    void Hear(Action change)
    {
        change();
        ApplyOptionStateToEngine(_optDraft, applyDisplayMode: false);
        RebuildOptions();
    }

    /// <param name="panel">What it lies in.</param>
    /// <param name="row">Counted from the top.</param>
    /// <param name="title">What sounds.</param>
    /// <param name="step">0..10.</param>
    /// <param name="isMuted">The step is kept meanwhile.</param>
    /// <param name="onStep">Told the new step.</param>
    /// <param name="onMute">Told whether it is off.</param>
    static void DrawOptAudioPanel(UiNode panel, int row, string title, int step, bool isMuted, Action<int> onStep, Action<bool> onMute)
    {
        var box = Panel(panel, "AudBox_" + row, new(12, -16 - 88 * row), new(650, 76), OptionPictures + "opt_inner_box");
        box.Need<Image>().Color = new(0.88f, 0.9f, 0.92f);
        Words(box, "Title", new(16, -8), new(460, 20), $"{title}  <color=#c8d4e0>({(isMuted ? "Đang tắt" : $"{step * 10}%")})</color>",
            new(0.98f, 0.93f, 0.72f), 11, bold: true);

        var grey = new Color(0.55f, 0.55f, 0.58f, 0.85f);
        var bar = Box(box, "VolBar", new(16, -38), new(510, 24), isMuted ? grey : Color.White);
        // Falls back to the normal bar when the picture for the muted one is missing; the grey
        // tint still tells them apart.
        bar.Need<Image>().Wear((isMuted ? UiSp(OptionPictures + "opt_volume_disable.png") : null) ?? UiSp(OptionPictures + "opt_volume2.png"));
        // A muted bar is drawn as empty, though step keeps its value for when the sound returns.
        int loud = isMuted ? 0 : Math.Clamp(step, 0, 10);
        // Darkens the part above the volume: at step 4 it starts at 24 + 46.2 * 4 = 208.8 and is
        // 277.2 wide, ending at 486.
        if (loud < 10)
            Part("DimRight", FirstStep + StepWidth * loud, StepWidth * (10 - loud), 14).Add<Image>().Color = new(0.03f, 0.035f, 0.045f, 0.78f);
        // Moves 44.8 a step, less than a segment, so that at step 10 the thumb spans 472 to 487
        // and stays at the end of the scale.
        var thumb = Part("Thumb", FirstStep + 44.8f * loud, 15, 18);
        AddQelSprite(thumb, UiSp(OptionPictures + (isMuted ? "opt_volume2_thumb_disable.png" : "opt_volume2_thumb.png")), Color.White, false);

        // Segment s sets step s, so the segments reach 1 to 10 and silence by step is reached with
        // the left arrow.
        for (int s = 1; s <= 10; s++) Step("Seg_" + s, FirstStep + StepWidth * (s - 1), StepWidth, s);
        // The arrows count from the kept step, not from the empty bar: muted at 5, the right one
        // gives 6 and the sound returns.
        Step("Prev", 0, 24, Math.Max(step - 1, 0));
        Step("Next", 486, 24, Math.Min(step + 1, 10));
        Words(box, "OffLbl", new(536, -40), new(68, 20), "Tắt", new(0.84f, 0.86f, 0.88f), 11, TextAlign.MiddleRight);
        DrawTz4Check(box, "OffChk", new(612, -40), 20, "", isMuted, () => onMute(!isMuted), 11, isLarge: true);

        // Centres a part in the bar's height of 24: one that is 14 high starts 5 from the top.
        UiNode Part(string name, float x, float width, float height) => UiNode.TopLeft(bar, name, x, (24 - height) / 2, width, height);

        void Step(string name, float x, float width, int to)
        {
            var part = Part(name, x, width, 24);
            // Almost invisible, it gives the press an area to land on without hiding the bar.
            part.Add<Image>().Color = new(0, 0, 0, 0.001f);
            Press(part, () => onStep(to));
        }
    }
}
