namespace Client;

/// <summary>
/// Writes the profile, one write at a time, always the newest text. Lock order: the file, then the waiting text; the main thread takes the
/// file's lock only when it means to wait.
/// </summary>
sealed class ProfileWriter
{
    /// <summary>Of the file before the last write, which stays beside the new one.</summary>
    public const string SpareEnding = ".old";

    readonly Lock _file = new(), _waiting = new();
    string _path = "";
    JsonText? _text;
    bool _isRunning;

    /// <summary>How the last write ended. Any thread may ask.</summary>
    public volatile bool HasFailed;

    /// <summary>Told before each write, on the thread that writes. For tests.</summary>
    internal Action? Writing { get; set; }

    public void Queue(string path, JsonText text)
    {
        lock (_waiting)
        {
            _text?.Dispose();
            (_path, _text) = (path, text);
            if (_isRunning) return;
            _isRunning = true;
        }
        Task.Run(FlushDiskQueue);
    }

    public void WriteNow(string path, JsonText text)
    {
        lock (_file)
        {
            lock (_waiting)
            {
                _text?.Dispose();
                _text = null;
            }
            Write(path, text);
        }
    }

    /// <summary>Returns when nothing waits any more.</summary>
    public void Finish()
    {
        lock (_file) WriteNext();
    }

    void FlushDiskQueue()
    {
        while (true)
        {
            lock (_file) if (!WriteNext()) return;
        }
    }

    bool WriteNext()
    {
        JsonText text;
        string path;
        lock (_waiting)
        {
            if (_text == null)
            {
                _isRunning = false;
                return false;
            }
            (text, path, _text) = (_text, _path, null);
        }
        try { Write(path, text); }
        catch (Exception e)
        {
            // Whatever it was: this thread must go on, and the next save writes everything again.
            Log.WarnOnce("profile" + e.GetType().Name, "QelSaveProfileStore save warning: " + e.Message);
        }
        return true;
    }

    void Write(string path, JsonText text)
    {
        Writing?.Invoke();
        bool isWritten = false;
        try
        {
            using (text) DataFiles.WriteAtomic(path, text.Bytes, path + SpareEnding);
            isWritten = true;
        }
        finally
        {
            HasFailed = !isWritten;
        }
    }
}
