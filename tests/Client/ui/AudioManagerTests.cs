/*
 * Checks which sounds QelAudioManager plays, how loud they are and what it takes when a file is
 * missing. With writes an archive holding just the named files and a matching catalog, then asks
 * for the manager; the headless Host moves time on, and Mixer.Current.Played records what was
 * started. Heard returns that record and empties it, so each call covers only the time since the
 * last. Two tests look at the real content and the program's own code instead.
 */
using System.Text.RegularExpressions;

namespace Client.Tests;

public sealed partial class AudioManagerTests : IDisposable
{
    readonly Host _host = Host.Headless();

    public void Dispose() => _host.Dispose();

    /// <summary>A program with these sounds; a tune is one with another ending.</summary>
    static QelAudioManager With(params string[] files)
    {
        string package = Path.Combine(DataFiles.Folder, "package");
        Directory.CreateDirectory(package);
        DataFiles.Use(DataFiles.Folder, package);
        byte[] wav =
        [
            .. "RIFF\0\0\0\0WAVEfmt \x10\0\0\0"u8, 1, 0, 1, 0, 0x40, 0x1F, 0, 0, 0, 0, 0, 0, 2, 0, 16, 0,
            .. "data"u8, 0, 0xFA, 0, 0, .. new byte[64000],   // four seconds
        ];
        ArchiveWriter.Write(Path.Combine(package, "resources"), "1", writer =>
        {
            // All files hold the same sound and are stored as .wav, whatever ending was asked for,
            // so tests can tell them apart only by their clip names.
            foreach (string file in files) writer.Add(Path.ChangeExtension(file, ".wav"), wav);
            string entries = string.Join(",", files.Select(f => $$"""{"key":"{{f}}","clip":"{{Path.GetFileNameWithoutExtension(f)}}"}"""));
            // Each file is listed both as effect and as music, so one list serves all tests.
            string catalog = $$"""{"sfxClips":[{{entries}}],"musicClips":[{{entries}}]}""";
            writer.Add("QEL/QelAssetCatalog.json", System.Text.Encoding.UTF8.GetBytes(catalog));
            // Body 1 is a woman and 2 a man by their codes, in large or small letters. Body 3 has
            // no code, so there the gender passed along decides.
            writer.Add("QEL/Data/charcreate_catalog.json",
                """{"chars":[{"id":1,"code":"CHAR_CH_WOMAN_FOX_WARRIOR"},{"id":2,"code":"char_eu_man_devil"},{"id":3}]}"""u8.ToArray());
        });
        // Asked for only now, when archive and catalog are in place.
        return QelAudioManager.Instance;
    }

    static string[] Heard()
    {
        string[] heard = [.. Mixer.Current.Played.Select(sound => sound.Clip)];
        Mixer.Current.Played.Clear();
        return heard;
    }

    [Fact]
    public void MusicFadesAlsoOutOfAFade()
    {
        var audio = With("town.ogg", "field.ogg", "cave.ogg");
        var sources = new List<AudioSource>();
        audio.Node.Collect(sources);
        // The first two sources take turns playing music. One that has stopped counts as 0,
        // whatever level it was left at.
        float[] Levels() => [.. sources.Take(2).Select(source => source.IsPlaying ? MathF.Round(source.Level, 2) : 0)];
        audio.BgmVolume = 1;
        audio.PlayBgm("Music/TOWN.ogg", 0);
        _host.Seconds(0.1);
        // Folder and case don't matter in a tune's name: "Music/TOWN.ogg" finds "town.ogg".
        Assert.Equal([0, 1], Levels());
        audio.PlayBgm("town.ogg", 1);
        audio.PlayBgm("nowhere.ogg", 1);
        // Neither the tune that is already playing nor an unknown one starts anything.
        Assert.Equal(["town"], Heard());

        audio.PlayBgm("field.ogg", 1);
        _host.Seconds(0.5 - 1 / 60.0);
        Assert.Equal([0.5f, 0.5f], Levels());
        audio.PlayBgm("cave.ogg", 1);
        _host.Seconds(0.5 - 1 / 60.0);
        // Cave takes the source on which town was still fading. Field had only reached 0.5, so
        // halfway through its own fade it is at 0.25 rather than jumping up to 1 first.
        Assert.Equal([0.25f, 0.5f], Levels());
        audio.BgmMuted = true;
        _host.Seconds(1);
        Assert.Equal([0, 0], Levels());
        Assert.Equal(["field", "cave"], Heard());
    }

    [Fact]
    public void EachTownAndItsFieldsHaveMusic()
    {
        RealContent.Use();
        Assert.All(QelWorldDatabase.Instance.Cities.SelectMany(city => new[] { city.bgm, city.fieldBgm }),
            tune => Assert.NotNull(QelDatabase.Instance.Catalog.GetMusic(tune)));
    }

    [Fact]
    public void APlaceHasALoopAndSoundsNowAndThen()
    {
        var audio = With("wind.wav", "bird.wav");
        audio.AmbVolume = 0.5f;
        audio.PlayAmbientProfile("wind.wav", 0.2f, ["bird.wav", "gone.wav"]);
        Assert.Equal(new("wind", 0.2f, 1, false), Mixer.Current.Played[0]);
        _host.Seconds(120, 0.05);
        var birds = Mixer.Current.Played[1..];
        // The pauses are left to chance, so only a range can be expected. "gone.wav" doesn't exist
        // and must not be heard.
        Assert.InRange(birds.Count, 2, 20);
        Assert.All(birds, bird => Assert.Equal(("bird", 0.35f), (bird.Clip, bird.Volume)));
        Mixer.Current.Played.Clear();
        audio.AmbMuted = true;
        audio.PlayAmbientProfile("wind.wav", 0.4f, ["bird.wav"]);
        _host.Seconds(60, 0.05);
        // Muted, neither the loop nor a single bird is started in a whole minute.
        Assert.Empty(Mixer.Current.Played);
    }

    [Fact]
    public void VolumesAreThoseThatThePlayerLeft()
    {
        // Must be stored before With, since the manager takes up the player's settings when it is
        // made.
        Preferences.Set("qel_opt_sfx", 3);
        Preferences.Set("qel_opt_bgm_m", 1);
        var audio = With("uibutton_a.wav");
        Assert.True(audio.BgmMuted);
        audio.PlayUiClick();
        Assert.Equal(0.27f, Mixer.Current.Played[0].Volume, 0.001f);
        audio.SfxMuted = true;
        audio.PlayUiClick();
        // The record still holds the first click; the second, muted, must not have joined it.
        Assert.Single(Heard());
    }

    /// <summary>
    /// Where the exact sound is missing, "emo_hi" borrows "emo_ye" and "die" a thud. Body 3 finds
    /// vuf_at_avoid with gender 1 but not with gender 0: a voice isn't borrowed from the other sex,
    /// and silence is right.
    /// </summary>
    [Theory]
    [InlineData(1, 1, "shout1", "vcf_bt_shout1_a.wav vcf_ct_shout1_a.wav", "vcf_bt_shout1_a")]   // the first row that fits
    [InlineData(2, 1, "moan", "vum_gt_moan1.wav vuf_at_moan1.wav", "vum_gt_moan1")]                // a man whatever the gender says
    [InlineData(2, 0, "emo_hi", "vcm_at_emo_ye.wav", "vcm_at_emo_ye")]
    [InlineData(3, 1, "avoid", "vuf_at_avoid.wav", "vuf_at_avoid")]
    [InlineData(3, 0, "die", "cm_beye_thud.wav", "cm_beye_thud")]
    [InlineData(3, 0, "avoid", "vuf_at_avoid.wav", null)]
    public void EveryBodyHasAVoiceOrBorrowsOne(int body, int gender, string kind, string sounds, string? heard)
    {
        With(sounds.Split(' ')).PlayCharVoice(body, 1, gender, kind, false, 1);
        Assert.Equal(heard == null ? [] : [heard], Heard());
    }

    [Fact]
    public void PeopleAndStepsDoNotStutter()
    {
        var audio = With("vum_at_shout1.wav", "vum_at_moan1.wav", "vum_at_die.wav", "mvwalkgrass.wav", "mvwalkground.wav");
        foreach (string kind in (string[])["shout1", "shout1", "moan", "die", "shout2"]) audio.PlayCharVoice(3, 1, 0, kind, true, 1);
        // The repeated shout1 is swallowed, while moan and die come through at once after another
        // sound. The final shout2 stays silent.
        Assert.Equal(["vum_at_shout1", "vum_at_moan1", "vum_at_die"], Heard());
        for (int i = 0; i < 9; i++)
        {
            audio.PlayFootstep(true, "grass", 1);
            _host.Frame(0.03);
        }
        audio.PlayFootstep(true, null, 1);
        // Nine calls 0.03 s apart make only three steps. Without a surface the plain ground is
        // heard.
        Assert.Equal(["mvwalkgrass", "mvwalkgrass", "mvwalkgrass", "mvwalkground"], Heard());
    }

    [Fact]
    public void WhatIsMissingSoundsLikeItsNeighbour()
    {
        var audio = With("uibutton_a.wav", "uiwinopen.wav", "itring.wav", "batswordswing1.wav", "batcrihit.wav");
        audio.PlayWeaponEquipSfx(16);
        audio.PlayItemEquipSfx(new() { slot = "ring" });
        audio.PlayItemEquipSfx(new() { slot = "pet" });
        audio.PlayWeaponSwing(3, false, false);
        audio.PlayWeaponSwing(3, true, false);
        audio.PlayWeaponHit(0, true, false);
        // Six calls make five sounds: the second swing follows at once and adds none. Ring has a
        // sound of its own, while the pet has to make do with that of a window.
        Assert.Equal(["uibutton_a", "itring", "uiwinopen", "batswordswing1", "batcrihit"], Heard());
    }

    /// <summary>Nobody hears that one was never made.</summary>
    [Fact, Trait("Category", "Forgotten")]
    public void EverySoundThatTheCodeNamesExists()
    {
        var made = Directory.EnumerateFiles(ClientCode.Of("../Content/Music/Files")).Select(Path.GetFileName).ToHashSet();
        // Finds only names written out in full as literals; those put together at run time escape
        // this check.
        var named = ClientCode.Files().SelectMany(file => SoundFile().Matches(file.Code)).Select(match => match.Groups[1].Value).ToHashSet();
        Assert.Empty(named.Except(made));
    }

    /// <summary>
    /// The group leaves out the quotation marks, so that its value can be compared with file names.
    /// </summary>
    [GeneratedRegex("\"([a-z0-9_]+\\.(wav|ogg))\"")]
    private static partial Regex SoundFile();
}
