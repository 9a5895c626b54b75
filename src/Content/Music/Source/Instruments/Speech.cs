/*
 * Opens a voice file held in memory and builds a Take from named pairs of half sounds. The
 * constructor reads the text index into byte offsets; Say then unpacks the pairs in the order
 * given and joins them, each with its throat signal and its mouth filters.
 */
using System.Text;

namespace Music;

/// <summary>Recorded speech cut into pairs of half sounds ("hh-aa" = from the middle of h to the middle of a).</summary>
sealed class Speech
{
    readonly byte[] _data;
    /// <summary>
    /// First byte after the index; the offsets in _pairs count from here.
    /// </summary>
    readonly int _start;
    readonly Dictionary<string, (int Track, int Signal)> _pairs = [];

    public Speech(string path)
    {
        _data = File.ReadAllBytes(path);
        int at = End("EST_Header_End\n", 0);
        int count = Number("NumEntries ", 0);
        for (int i = 0; i < count; i++)
        {
            int end = Array.IndexOf(_data, (byte)'\n', at);
            var words = Encoding.ASCII.GetString(_data, at, end - at).Split(' ');
            _pairs[words[0]] = (int.Parse(words[1]), int.Parse(words[2]));
            at = end + 1;
        }
        _start = at;
    }

    /// <summary>
    /// Order matters, as Take.Add marks the end of the first pair as the joint. An unknown name
    /// throws.
    /// </summary>
    public Take Say(params string[] names)
    {
        var take = new Take { Rate = 16000 };
        foreach (string name in names) take.Add(Pair(name));
        return take;
    }

    Take Pair(string name)
    {
        var (track, signal) = _pairs[name];
        int frames = Number("NumFrames ", _start + track), channels = Number("NumChannels ", _start + track),
            at = End("EST_Header_End\n", _start + track);
        // The signal's header is big-endian, unlike the filter frames. One byte is one sample, so
        // the length also sizes the array.
        int from = _start + signal, head = Big(from + 4), length = Big(from + 8);
        var take = new Take { Rate = 16000, Throat = new float[length] };
        for (int i = 0; i < length; i++) take.Throat[i] = Unpack(_data[from + head + i]);
        // Each frame: time, a flag, the power, then the filter.
        for (int f = 0; f < frames; f++, at += (channels + 2) * 4)
            take.Folds.Add(((int)(BitConverter.ToSingle(_data, at) * 16000), [.. Enumerable.Range(3, channels - 1)
                .Select(c => (double)BitConverter.ToSingle(_data, at + c * 4))]));
        return take;
    }

    /// <summary>
    /// Returns the position just after the word, which must occur at or after from.
    /// </summary>
    int End(string word, int from) => from + _data.AsSpan(from).IndexOf(Encoding.ASCII.GetBytes(word)) + word.Length;

    int Number(string word, int from)
    {
        int at = End(word, from);
        return int.Parse(Encoding.ASCII.GetString(_data, at, Array.IndexOf(_data, (byte)'\n', at) - at));
    }

    int Big(int at) => _data[at] << 24 | _data[at + 1] << 16 | _data[at + 2] << 8 | _data[at + 3];

    /// <summary>Eight bits on a curve, as telephones send them.</summary>
    static float Unpack(byte b)
    {
        // The bits are stored inverted: sign, three of exponent, four of mantissa. Byte 255 gives
        // 0, and byte 128 gives (252 << 7) - 132 = 32124, about 0.98.
        int v = ~b & 255, size = ((v & 15) * 8 + 132 << (v >> 4 & 7)) - 132;
        return ((v & 128) != 0 ? -size : size) / 32768f;
    }
}
