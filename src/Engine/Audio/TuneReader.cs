using NVorbis;

namespace Engine;

/// <summary>
/// One play through an ogg file. A worker decodes ahead with <see cref="Fill"/>, the mixer takes frame after frame; neither waits for the
/// other.
/// </summary>
sealed class TuneReader(string name, Func<Stream> open, bool loops)
{
    const int Ahead = 1 << 15;   // 0.7 s; a power of two

    Vector2[] _frames = [];
    float[] _decoded = [];
    VorbisReader? _file;
    long _written, _taken;
    volatile int _rate;
    volatile bool _isAtEnd, _isClosed;

    /// <summary>0 until the file is open.</summary>
    public int Rate => _rate;

    /// <summary>All has been taken.</summary>
    public bool IsOver => _isAtEnd && _taken == Volatile.Read(ref _written);

    /// <summary>False when the worker has not come so far yet.</summary>
    public bool TryTake(out Vector2 frame)
    {
        frame = default;
        if (_taken == Volatile.Read(ref _written)) return false;
        frame = _frames[_taken & (Ahead - 1)];
        Volatile.Write(ref _taken, _taken + 1);
        return true;
    }

    /// <summary>The worker then lets go of the file.</summary>
    public void Close() => _isClosed = true;

    /// <summary>Decodes until there is enough ahead. False when there is nothing more to do, ever.</summary>
    public bool Fill()
    {
        try
        {
            while (!_isAtEnd && !_isClosed)
            {
                if (_file == null) Open();
                int room = Ahead - (int)(_written - Volatile.Read(ref _taken));
                if (room < _decoded.Length) return true;
                Decode(_file!);
            }
        }
        catch (Exception e)
        {
            Log.Caught(e, name);
            _isAtEnd = true;
        }
        _file?.Dispose();
        return false;
    }

    void Open()
    {
        if (_frames.Length == 0) (_frames, _decoded) = (new Vector2[Ahead], new float[4096]);
        _file = new(open(), true);
        _rate = _file.SampleRate;
    }

    void Decode(VorbisReader file)
    {
        int channels = file.Channels, count = file.ReadSamples(_decoded, 0, _decoded.Length / channels * channels) / channels;
        if (count == 0)
        {
            _isAtEnd = !loops || file.SamplePosition == 0;
            file.Dispose();
            _file = null;   // opened anew: jumping back to the beginning can lose the first samples
        }
        for (int i = 0; i < count; i++)
            _frames[(_written + i) & (Ahead - 1)] = new(_decoded[i * channels], _decoded[i * channels + Math.Min(channels - 1, 1)]);
        Volatile.Write(ref _written, _written + count);
    }
}
