namespace Engine;

// Pictures out of packages: their size is known at once, their pixels come from a worker.
public partial class Texture
{
    Func<(byte[] Pixels, byte[][] SmallerSteps)>? _load;
    Task? _loading;

    /// <summary>
    /// The pixels are not there yet: what shows the picture is not drawn. Changes on the main thread between frames, or by
    /// <see cref="AwaitPixels"/>.
    /// </summary>
    public bool IsLoading { get; private set; }

    /// <summary>Ends when the pixels are there. Never fails: a picture that cannot be read stays clear, and the log says why.</summary>
    internal Task Loading => _loading ?? Task.CompletedTask;

    /// <summary>See <see cref="Material.AwaitPictures"/>.</summary>
    internal void AwaitPixels()
    {
        if (!IsLoading) return;
        FinishLoading();
        IsLoading = false;
    }

    /// <summary>A picture whose pixels are read on a worker, and read again if they are wanted after <see cref="ForgetPixels"/>.</summary>
    internal Texture(string name, int width, int height, Func<(byte[], byte[][])> load)
    {
        (Name, Width, Height, _load) = (name, width, height, load);
        IsLoading = true;
        int host = Host.Number;
        _loading = Task.Run(() =>
        {
            Load();
            if (host == Host.Number) Loop.Post(() => IsLoading = false);
        });
    }

    /// <summary>
    /// Frees the memory of the pixels where they can be read again. For the driver's side, once it has its copy.
    /// </summary>
    internal void ForgetPixels()
    {
        if (_load == null || IsLoading) return;
        (_pixels, _smallerSteps, _loading) = ([], [], null);
    }

    void FinishLoading()
    {
        if (_load == null) return;
        if (_loading != null) _loading.GetAwaiter().GetResult();
        else if (_pixels.Length == 0) Load();
    }

    void Load()
    {
        try
        {
            (_pixels, _smallerSteps) = _load!();
        }
        catch (Exception e)
        {
            if (!Gone) Log.WarnOnce("picture " + Name, $"Picture {Name} cannot be read: {e.Message}");
            (_pixels, _smallerSteps) = (new byte[Width * Height * 4], []);
        }
    }
}
