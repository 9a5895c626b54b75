namespace Engine;

// Pictures out of packages: their size is known at once, their pixels come from a worker. Large ones wait until somebody wants them.
public partial class Texture
{
    const int Large = 2048 * 2048;   // more than the sheets of small pictures, without which a window would show empty slots for a moment

    readonly Func<(byte[] Pixels, byte[][] SmallerSteps)>? _read;
    readonly int _host = Host.Number;

    /// <summary>The pixels, there or on their way; null when they were forgotten. Who reads them on a worker keeps what it got.</summary>
    volatile Task<(byte[] Pixels, byte[][] SmallerSteps)>? _content;

    /// <summary>
    /// The pixels are not there yet: what shows the picture is not drawn. Changes on the main thread between frames, or by
    /// <see cref="AwaitPixels"/>.
    /// </summary>
    public bool IsLoading { get; private set; }

    /// <summary>
    /// Sends for the pixels, and ends when they are there. Never fails: a picture that cannot be read stays clear, and the log says why.
    /// </summary>
    internal Task FetchPixels() => IsLoading ? Begin() : Task.CompletedTask;

    Task<(byte[] Pixels, byte[][] SmallerSteps)> Begin()
    {
        lock (_read!) return _content ??= Task.Run(() =>
        {
            var content = Read();
            Loop.Post(() => IsLoading = false, _host);
            return content;
        });
    }

    /// <summary>See <see cref="Material.AwaitPictures"/>.</summary>
    internal void AwaitPixels()
    {
        if (!IsLoading) return;
        FetchPixels().GetAwaiter().GetResult();
        IsLoading = false;
    }

    /// <summary>A picture whose pixels are read on a worker, and read again if they are wanted after <see cref="ForgetPixels"/>.</summary>
    internal Texture(string name, int width, int height, Func<(byte[], byte[][])> read)
    {
        (Name, Width, Height, _read) = (name, width, height, read);
        IsLoading = true;
        if (width * height <= Large) _ = Begin();
    }

    /// <summary>
    /// Frees the memory of the pixels where they can be read again. For the driver's side, once it has its copy.
    /// </summary>
    internal void ForgetPixels()
    {
        if (!IsLoading) _content = null;
    }

    (byte[] Pixels, byte[][] SmallerSteps) Content
    {
        get
        {
            if (IsLoading) return Begin().GetAwaiter().GetResult();
            if (_content is { } content) return content.GetAwaiter().GetResult();
            var again = Read();
            _content = Task.FromResult(again);
            return again;
        }
    }

    (byte[], byte[][]) Read()
    {
        try
        {
            return _read!();
        }
        catch (Exception e)
        {
            if (!Gone) Log.WarnOnce("picture " + Name, $"Picture {Name} cannot be read: {e.Message}");
            return (new byte[Width * Height * 4], []);
        }
    }
}
