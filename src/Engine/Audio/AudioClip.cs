using System.Buffers.Binary;
using System.Runtime.InteropServices;
using NVorbis;

namespace Engine;

/// <summary>A sound that can be played any number of times at once: short ones lie whole in memory, tunes are read while they play.</summary>
public sealed class AudioClip
{
    readonly short[] _samples = [];
    readonly Func<Stream>? _open;
    readonly Lazy<double> _seconds;

    AudioClip(string name, int channels, int rate, short[] samples)
    {
        (Name, Channels, Rate, _samples) = (name, channels, rate, samples);
        _seconds = new((double)Length / rate);
    }

    AudioClip(string name, Func<Stream> open)
    {
        (Name, _open) = (name, open);
        _seconds = new(Measure);
    }

    /// <summary>A damaged tune is over at once.</summary>
    double Measure()
    {
        try
        {
            using var reader = new VorbisReader(_open!(), true);
            return reader.TotalTime.TotalSeconds;
        }
        catch (Exception e)
        {
            Log.Caught(e, Name);
            return 0;
        }
    }

    public string Name { get; }
    public double Seconds => _seconds.Value;

    internal int Channels { get; }
    internal int Rate { get; }

    /// <summary>Pairs of left and right samples; 0 for a tune.</summary>
    internal int Length => Channels == 0 ? 0 : _samples.Length / Channels;

    internal Vector2 this[int at]
    {
        get
        {
            const float scale = 1 / 32768f;
            return Channels == 1 ? new(_samples[at] * scale) : new Vector2(_samples[at * 2], _samples[at * 2 + 1]) * scale;
        }
    }

    /// <summary>A tune for one play through it; null for a short sound.</summary>
    internal TuneReader? Read(bool loops) => _open == null ? null : new(Name, _open, loops);

    /// <param name="name">The bare file name.</param>
    /// <param name="open">An ogg file with one or two channels. Called for each play, on a worker.</param>
    public static AudioClip Ogg(string name, Func<Stream> open) => new(name, open);

    /// <summary>A wav file with 16 bits a sample and one or two channels.</summary>
    public static AudioClip Wav(string name, ReadOnlySpan<byte> file)
    {
        if (file.Length < 12 || !file[..4].SequenceEqual("RIFF"u8) || !file[8..12].SequenceEqual("WAVE"u8))
            throw new InvalidDataException($"{name} is no wav file.");
        int channels = 0, rate = 0;
        for (file = file[12..]; file.Length >= 8;)
        {
            var kind = file[..4];
            int size = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(file[4..]), (uint)file.Length - 8);
            var body = file.Slice(8, size);
            if (kind.SequenceEqual("fmt "u8) && size >= 16)
            {
                (channels, rate) = (body[2], BinaryPrimitives.ReadInt32LittleEndian(body[4..]));
                if (body[14] != 16 || channels is not (1 or 2) || rate <= 0)
                    throw new InvalidDataException($"{name} has {channels} channels of {body[14]} bits; 1 or 2 of 16 can be played.");
            }
            else if (kind.SequenceEqual("data"u8) && rate > 0)
            {
                return new(name, channels, rate, MemoryMarshal.Cast<byte, short>(body[..(size - size % (channels * 2))]).ToArray());
            }
            file = file[Math.Min(8 + size + size % 2, file.Length)..];
        }
        throw new InvalidDataException($"{name} has no samples.");
    }
}
