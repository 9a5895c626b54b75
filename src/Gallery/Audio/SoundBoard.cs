/*
 * Builds a page of two panels from one list of audio files: tunes on the left, sounds on the
 * right. Two looping sources take turns at the tunes. A tune button calls FadeTo, which replaces
 * the running Fade routine; that routine raises one source, lowers the other and has ShowLevel
 * redraw both bars. The sounds share a third source, whose pitch the row of pitch buttons sets for
 * what is played next. Show has to create the sources before the panels, because ShowLevel reads
 * them while the bars are being built.
 */
using Music;

namespace Gallery;

/// <summary>All tunes and sounds of the game to listen to: tunes fade into each other, sounds play at once, as high and loud as asked.</summary>
sealed class SoundBoard : Exhibit
{
    const float FadeSeconds = 2;

    /// <summary>
    /// Words are parted by spaces and compared with the start of a file name, case included. No
    /// word begins another one, so a sound falls into at most one group; a sound that fits none
    /// gets no button.
    /// </summary>
    static readonly (string Title, string Beginnings)[] Groups =
    [
        ("Windows and things", "ui it error biff alarm quest gate count buf socket elixir obj pet hwan hyan"),
        ("Weapons", "bat hwb hws sword"), ("Skills", "csk usk cm"), ("Steps", "mv"), ("Nature and animals", "day night sea cos"), ("Voices", "vc"),
    ];

    readonly AudioSource[] _tunes = new AudioSource[2];
    readonly UiNode[] _bars = new UiNode[2];
    readonly TextBlock[] _names = new TextBlock[2];
    AudioSource _sounds = null!;
    TextBlock _told = null!;
    Handle? _fade;
    /// <summary>
    /// Index of the tune source that was last told to rise; 1 - _active is the other one.
    /// </summary>
    int _active;

    protected override void Show()
    {
        var ground = UiNode.Fill(Page, "Ground").Add<Image>();
        (ground.Sprite, ground.Kind) = (SheetPictures.Weave, ImageKind.Tiled);
        for (int i = 0; i < 2; i++) (_tunes[i] = Page.Add<AudioSource>()).Loops = true;
        _sounds = Page.Add<AudioSource>();

        var files = Music.Audio.All().ToArray();
        ShowTunes(Sheet.Panel(Page, "Tunes", 12, 12, 270, 696), [.. files.Where(file => file.IsTune)]);
        ShowSounds(Sheet.Panel(Page, "Sounds", 294, 12, 974, 696), [.. files.Where(file => !file.IsTune)]);
    }

    void ShowTunes(UiNode body, AudioFile[] tunes)
    {
        float y = 0;
        foreach (var tune in tunes)
        {
            var clip = AudioClip.Ogg(Path.GetFileNameWithoutExtension(tune.Name), () => File.OpenRead(tune.Path));
            Sheet.Button(UiNode.TopLeft(body, clip.Name, 0, y, 242, 40), $@"{clip.Name}  {TimeSpan.FromSeconds(clip.Seconds):m\:ss}", 14,
                () => FadeTo(clip));
            y += 46;
        }
        Sheet.Button(UiNode.TopLeft(body, "Silence", 0, y, 242, 40), "silence", 14, () => FadeTo(null));
        for (int i = 0; i < 2; i++)
        {
            y += 62;
            _names[i] = Sheet.Text(UiNode.TopLeft(body, "Name", 0, y, 242, 20), "", 12, Sheet.Dim);
            var track = UiNode.TopLeft(body, "Track", 0, y + 22, 242, 14);
            track.Add<Image>().Color = new(0, 0, 0, 0.5f);
            _bars[i] = new UiNode("Level", track);
            _bars[i].Add<Image>().Color = i == 0 ? new(0.86f, 0.62f, 0.2f) : new(0.3f, 0.6f, 0.85f);
            ShowLevel(i);
        }
    }

    void FadeTo(AudioClip? clip)
    {
        // Two running fades would both write the levels of the same two sources, so the earlier
        // one has to end first.
        _fade?.Stop();
        _fade = Routines.Start(_sounds, Fade(clip));
    }

    IEnumerator<Wait> Fade(AudioClip? clip)
    {
        // The source that rose last now falls, even if its own rise was cut short. The other is
        // taken over at once, whatever it still plays.
        var (old, next) = (_tunes[_active], _tunes[1 - _active]);
        _active = 1 - _active;
        (next.Clip, next.Level) = (clip, 0);
        next.Play();
        // The fall begins at the level reached so far, not at 1: a tune interrupted at 0.25 sinks
        // from 0.25 without a jump.
        float from = old.Level;
        for (float share = 0; share < 1;)
        {
            // At 60 frames a second a step is 1/120, so a fade takes 120 frames. The cap makes the
            // last step land on exactly 1, which brings the old level to 0 and its bar to empty
            // before the source stops.
            share = Math.Min(share + Clock.UnscaledDelta / FadeSeconds, 1);
            (next.Level, old.Level) = (share, from * (1 - share));
            ShowLevel(0);
            ShowLevel(1);
            yield return Wait.Frame;
        }
        old.Stop();
    }

    void ShowLevel(int i)
    {
        float level = _tunes[i].IsPlaying ? _tunes[i].Level : 0;
        // The right anchor is the level itself, so a level of 0.25 fills 60.5 of the track's 242
        // units.
        _bars[i].SetAnchors(Vector2.Zero, new(level, 1));
        _bars[i].SetOffsets(Vector2.Zero, Vector2.Zero);
        _names[i].Text = level > 0 ? $"{_tunes[i].Clip!.Name}  {level * 100:0} %" : "–";
    }

    void ShowSounds(UiNode body, AudioFile[] sounds)
    {
        float x = 0;
        foreach (float pitch in (float[])[0.6f, 0.8f, 1, 1.25f, 1.6f])
        {
            Sheet.Button(UiNode.TopLeft(body, $"Pitch {pitch}", x, 0, 64, 26), $"× {pitch:0.##}", 12, () => _sounds.Pitch = pitch);
            x += 68;
        }
        _told = Sheet.Text(UiNode.TopLeft(body, "Told", x + 12, 0, 500, 26), "", 13, Sheet.Gold);

        var list = UiNode.Fill(body, "List", 0, 0, 0, 36);
        list.Add<Image>().Color = new(0, 0, 0, 0.25f);
        list.Add<Mask>();
        var content = new UiNode("Content", list) { Pivot = new(0.5f, 1) };
        content.SetAnchors(new(0, 1), Vector2.One);
        float y = 6;
        foreach (var (title, beginnings) in Groups)
        {
            string[] words = beginnings.Split(' ');
            Sheet.Text(UiNode.TopLeft(content, title, 10, y, 400, 22), title, 13, Sheet.Gold).IsBold = true;
            var group = sounds.Where(sound => words.Any(word => sound.Name.StartsWith(word, StringComparison.Ordinal))).ToArray();
            // Six to a row: sound 7 stands in column 1 and row 1, at x 163 and 54 below the
            // group's top.
            for (int i = 0; i < group.Length; i++) AddSound(content, group[i], 8 + i % 6 * 155, y + 26 + i / 6 * 28);
            // Adding 5 rounds the rows up: 7 sounds take 2 rows and 90 units, an empty group just
            // the 34 of its title.
            y += 34 + (group.Length + 5) / 6 * 28;
        }
        // The content hangs from the top edge of the list, and its height is known once all groups
        // are placed.
        content.SetOffsets(new(0, -y), Vector2.Zero);
        list.Add<ScrollView>().Content = content;
    }

    void AddSound(UiNode content, AudioFile file, float x, float y)
    {
        string name = Path.GetFileNameWithoutExtension(file.Name);
        AudioClip? clip = null;
        Sheet.Button(UiNode.TopLeft(content, name, x, y, 151, 25), name, 11, () =>
        {
            // The file is read at the first click and the clip kept for later ones, so opening the
            // page reads no sound data here.
            clip ??= AudioClip.Wav(name, file.Bytes());
            _sounds.PlayOnce(clip);
            _told.Text = $"{name}  {clip.Seconds:0.00} s  × {_sounds.Pitch:0.##}";
        });
    }
}
