/*
 * Turns channels of floats into a 16-bit .wav file in memory, reads such files back, and runs
 * outside programs. The three methods share no state.
 */
using System.Diagnostics;

namespace Music;

static class Wave
{
    /// <summary>A whole .wav file.</summary>
    public static byte[] Bytes(int rate, params float[][] channels)
    {
        var file = new MemoryStream();
        var w = new BinaryWriter(file);
        int n = channels[0].Length, c = channels.Length;
        // Written as bytes, since a string would get a length in front.
        w.Write("RIFF"u8);
        // The size of all that follows this field: 1000 stereo frames make 4000 bytes of data and
        // 4036 here.
        w.Write(36 + n * c * 2);
        w.Write("WAVEfmt "u8);
        w.Write(16);
        w.Write((short)1);
        w.Write((short)c);
        w.Write(rate);
        w.Write(rate * c * 2);
        w.Write((short)(c * 2));
        w.Write((short)16);
        w.Write("data"u8);
        w.Write(n * c * 2);
        // A fixed seed, so that the same sound gives the same bytes.
        var dither = new Random(5);
        for (int i = 0; i < n; i++) foreach (var channel in channels)
        {
            // Noise of up to half a step hides the rounding. Exact zeros get none, so silence
            // stays silent.
            double v = channel[i] * 32767, noise = v == 0 ? 0 : dither.NextDouble() - dither.NextDouble();
            w.Write((short)Math.Clamp(Math.Round(v + noise * 0.5), -32768, 32767));
        }
        return file.ToArray();
    }

    public static (int Rate, float[][] Channels) Read(string path)
    {
        var b = File.ReadAllBytes(path);
        int channels = BitConverter.ToInt16(b, 22), rate = BitConverter.ToInt32(b, 24), at = 12;
        while (b[at] != 'd' || b[at + 1] != 'a' || b[at + 2] != 't') at += 8 + BitConverter.ToInt32(b, at + 4);
        // A data size of zero or less, as in streamed files, means the rest of the file; a size
        // beyond the end is cut to what is there.
        int n = Math.Min(BitConverter.ToInt32(b, at + 4) is var size and > 0 ? size : int.MaxValue, b.Length - at - 8) / 2 / channels;
        var result = Enumerable.Range(0, channels).Select(_ => new float[n]).ToArray();
        for (int i = 0; i < n; i++) for (int c = 0; c < channels; c++)
            result[c][i] = BitConverter.ToInt16(b, at + 8 + (i * channels + c) * 2) / 32768f;
        return (rate, result);
    }

    /// <summary>Runs a program of the system (oggenc, ffmpeg) and throws with its own words when it fails.</summary>
    public static void Tool(string program, params string[] arguments)
    {
        using var p = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardError = true, RedirectStandardOutput = true })!;
        // Both pipes must be emptied at once. Reading one after the other could leave the program
        // stuck on a full pipe while this waits for it.
        var output = p.StandardOutput.ReadToEndAsync();
        string text = p.StandardError.ReadToEnd() + output.Result;
        p.WaitForExit();
        if (p.ExitCode != 0) throw new InvalidOperationException($"{program} failed: {text}");
    }
}
