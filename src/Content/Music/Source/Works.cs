/*
 * Lists the tunes with their file names, mixes a song into a left and a right channel, and turns
 * such channels into Ogg bytes through temporary files and the oggenc program.
 */
using Music.Pieces;

namespace Music;

/// <summary>The six tunes, from the written score to the finished file.</summary>
static class Works
{
    public static readonly (string File, Func<Song> Write)[] Tunes =
    [
        ("roc_bgm_total", Title.Write), ("maintheme_cut", Morning.Write), ("jangan_town", EastTown.Write), ("field_east", EastField.Write),
        ("easterneurope_town", WestTown.Write), ("field_west", WestField.Write),
    ];

    public static float[][] Mixed(Song song, Action<string>? tell = null)
    {
        var ring = Mixer.Mix(song, Recordings.Instruments, tell);
        return [ring.L, ring.R];
    }

    public static byte[] Ogg(float[][] channels)
    {
        string wave = Path.GetTempFileName(), ogg = wave + ".ogg";
        try
        {
            File.WriteAllBytes(wave, Wave.Bytes(Sampler.Rate, channels));
            Wave.Tool("oggenc", "-Q", "-s", "1", "-q", "5", "-o", ogg, wave);
            return File.ReadAllBytes(ogg);
        }
        finally
        {
            // Reached after a failed encoding too; File.Delete passes silently over an ogg that
            // was never written.
            File.Delete(wave);
            File.Delete(ogg);
        }
    }
}
