/*
 * Measures what the mixer puts out when sources play clips, and checks how long they count as
 * playing. Tone makes a clip of one known pitch, Mix pulls sound out of the current mixer block by
 * block, and Loudness tells how much of a pitch is in the result. Tests that call Mix move the
 * sound on by the frames they ask for; those that pass time through the host check that sounds
 * also end when nobody pulls.
 */
using System.Runtime.InteropServices;

namespace Engine.Tests;

public sealed class MixerTests : IDisposable
{
    readonly Host _host = Host.Headless();
    /// <summary>
    /// Field initializers run from top to bottom, so the host exists before this node is made.
    /// </summary>
    readonly AudioSource _source = new Node("Speaker").Add<AudioSource>();
    public void Dispose() => _host.Dispose();

    /// <summary>
    /// The source's own level of 0.1 must not count for a one-shot. With 0.2 and 1.5, for example,
    /// a level of 0.8 * 0.2 = 0.16 is expected at 400 * 1.5 = 600 Hz.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 1f)]
    [InlineData(0.2f, 1.5f)]
    [InlineData(1f, 0.75f)]
    public void OneShotsHaveTheirOwnVolumeAndThePitchOfTheSource(float volume, float pitch)
    {
        (_source.Level, _source.Pitch) = (0.1f, pitch);
        _source.PlayOnce(Tone("hit", 400, 0.8f, 1), volume);
        _source.Pitch = 3;   // too late for the sound under way
        var heard = Mix(0.5);
        Assert.Equal(0.8f * volume, Loudness(heard, 400 * pitch), 0.01f);
    }

    [Fact]
    public void AClipPlaysToItsEndAndALoopOverIt()
    {
        _source.Clip = Tone("bell", 400, 0.5f, 0.1);
        _source.Play();
        Mix(0.09);
        Assert.True(_source.IsPlaying);
        // Together 0.11 seconds have been mixed, just past the end of the 0.1-second clip.
        Mix(0.02);
        Assert.False(_source.IsPlaying);

        _source.Loops = true;
        _source.Play();
        Assert.Equal(0.5f, Loudness(Mix(0.5), 400), 0.01f);
        _source.Level = 0;
        // This piece is thrown away, so a short fade after the change of level would be allowed;
        // from then on there has to be full silence, while the source still counts as playing.
        Mix(0.01);
        Assert.Equal(0, Mix(0.1).Max(frame => frame.X));
        Assert.True(_source.IsPlaying);
    }

    [Fact]
    public void TheOldestOneShotGivesWayAndTheLoopStays()
    {
        _source.Clip = Tone("wind", 100, 0.1f, 1);
        _source.Loops = true;
        _source.Level = 1;
        _source.Play();
        // The pitches run from 400 to 3500 Hz in steps of 100, and with the loop there are 33
        // sounds. The first one-shot, at 400, has to go, though the loop is older. Each has its
        // own name and pitch, so it can be told apart in the mix.
        for (int i = 0; i < 32; i++) _source.PlayOnce(Tone("hit" + i, 400 + i * 100, 0.01f, 1));
        Mix(0.02);
        var heard = Mix(0.5);
        Assert.Equal(0.1f, Loudness(heard, 100), 0.002f);
        Assert.Equal(0, Loudness(heard, 400), 0.002f);
        Assert.Equal(0.01f, Loudness(heard, 500), 0.002f);
        Assert.Equal(0.01f, Loudness(heard, 3500), 0.002f);
    }

    [Fact]
    public void TheSameClipTwiceInAFrameIsHeardOnce()
    {
        var hit = Tone("hit", 400, 0.4f, 1);
        _source.PlayOnce(hit, 0.5f);
        new Node("Other").Add<AudioSource>().PlayOnce(hit, 0.5f);
        // One hit gives 0.4 * 0.5 = 0.2; both together would give 0.4.
        Assert.Equal(0.2f, Loudness(Mix(0.2), 400), 0.01f);
        _host.Frame();
        _source.PlayOnce(hit, 0.5f);
        // The hit that was merged leaves no entry: one comes from the first frame and one from the
        // second.
        Assert.Equal([new("hit", 0.5f, 1, true), new("hit", 0.5f, 1, true)], Mixer.Current.Played);
    }

    [Fact]
    public void TunesAreReadWhileTheyPlayAndLoop()
    {
        (_source.Clip, _source.Loops) = (AudioClip.Ogg("tone", () => GetType().Assembly.GetManifestResourceStream("tone.ogg")!), true);
        _source.Play();
        Mix(0.1);
        // Each short part is measured by itself, because a gap at the seam of the loop or a late
        // read could vanish in an average over the whole.
        Assert.All(Mix(1.8).Chunk(4800), part => Assert.Equal(0.36f, Loudness(part, 440), 0.02f));
    }

    [Fact]
    public void WithoutADeviceSoundsTakeTheirTime()
    {
        _source.Clip = Tone("bell", 400, 0.5f, 0.5);
        _source.Play();
        _host.Seconds(0.4);
        Assert.True(_source.IsPlaying);
        _host.Seconds(0.2);
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void ADamagedTuneIsOverAtOnceAndHoldsNobodyUp()
    {
        (_source.Clip, _source.Loops) = (AudioClip.Ogg("damaged", () => new MemoryStream([1, 2, 3])), false);
        _source.Play();
        var other = new Node("Other").Add<AudioSource>();
        other.Clip = Tone("bell", 400, 0.5f, 0.5);
        other.Play();
        _host.Seconds(0.6);
        Assert.False(_source.IsPlaying || other.IsPlaying);
    }

    /// <summary>
    /// The block count is rounded up and the last block may be shorter: 1000 frames make 480, 480
    /// and 40. ReadAhead has to follow each block, since streamed tunes are read while they play.
    /// </summary>
    static Vector2[] Mix(double seconds)
    {
        var all = new Vector2[(int)(seconds * Mixer.Rate)];
        foreach (var part in Enumerable.Range(0, (all.Length + 479) / 480))
        {
            Mixer.Current.Mix(all.AsSpan(part * 480, Math.Min(480, all.Length - part * 480)));
            Mixer.Current.ReadAhead();
        }
        return all;
    }

    /// <summary>How strong one pitch is in a sound.</summary>
    static float Loudness(Vector2[] heard, double pitch)
    {
        // Multiplying by a turning unit vector and summing leaves the part that turns at the same
        // pitch. A sine of level L yields L / 2 per frame, hence the factor 2. Other pitches
        // cancel out when the piece holds whole cycles of both, as half a second does for
        // multiples of 100 Hz.
        var sum = System.Numerics.Complex.Zero;
        for (int i = 0; i < heard.Length; i++) sum += heard[i].X * System.Numerics.Complex.FromPolarCoordinates(1, i * pitch * Math.Tau / Mixer.Rate);
        return (float)(sum.Magnitude * 2 / heard.Length);
    }

    static AudioClip Tone(string name, double pitch, float level, double seconds)
    {
        const int rate = 32000;
        var samples = new short[(int)(seconds * rate)];
        for (int i = 0; i < samples.Length; i++) samples[i] = (short)(Math.Sin(i * pitch * Math.Tau / rate) * level * 32767);
        var file = new MemoryStream();
        var writer = new BinaryWriter(file);
        // A minimal WAV header, with the overall size left at zero. The numbers after it pack two
        // 16-bit fields into one int where needed: format 1 (PCM) with one channel, and 2 bytes a
        // frame with 16 bits a sample.
        writer.Write("RIFF\0\0\0\0WAVEfmt "u8);
        foreach (int number in (int[])[16, 1 | 1 << 16, rate, rate * 2, 2 | 16 << 16]) writer.Write(number);
        writer.Write("data"u8);
        writer.Write(samples.Length * 2);
        writer.Write(MemoryMarshal.AsBytes(samples.AsSpan()));
        return AudioClip.Wav(name, file.ToArray());
    }
}
