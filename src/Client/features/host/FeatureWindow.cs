namespace Client;

/// <summary>
/// One of the windows around the game's systems, with what the player has chosen there. It builds its whole body anew whenever it is opened or
/// something changed.
/// </summary>
abstract partial class FeatureWindow
{
    private protected QelWorldHudUI _hud = null!;
    private protected QelWorldWindowsUI _owner = null!;

    protected static QelWorldManager World => QelWorldManager.Instance;
    protected static QelSavedCharacter CharData => QelWorldManager.Hero;

    /// <summary>Where the other windows are.</summary>
    protected QelMenuFeatureWindowsUI Host { get; private set; } = null!;

    /// <summary>With its frame.</summary>
    protected UiNode Window { get; private set; } = null!;

    /// <summary>The body.</summary>
    protected UiNode Content { get; private set; } = null!;

    public void Enter(QelMenuFeatureWindowsUI host, QelWorldHudUI hud, QelWorldWindowsUI owner, UiNode window, UiNode content)
    {
        (_hud, _owner) = (hud, owner);
        Host = host;
        Window = window;
        Content = content;
        Entered();
    }

    /// <summary>Its frame stands, once for the whole game.</summary>
    protected virtual void Entered() { }

    /// <summary>Once a frame, also while it is closed.</summary>
    public virtual void Tick() { }

    /// <summary>False when it has said why not.</summary>
    public virtual bool MayOpen() => true;

    public virtual void Opened() { }
    public virtual void Closed() { }

    /// <summary>What it asks ends unanswered; false when it asks nothing.</summary>
    public virtual bool DropQuestion() => false;

    /// <summary>Whoever plays next begins with nothing of the one before.</summary>
    public virtual void Forget() { }

    protected static bool Drop<T>(ref T? question)
    {
        bool isOpen = !EqualityComparer<T>.Default.Equals(question, default);
        question = default;
        return isOpen;
    }

    protected bool IsOpen(string key) => Host.IsOpen(key);
    protected void SetOpen(string key, bool open) => Host.SetOpen(key, open);
    protected void RefreshWindow(string key) => Host.RefreshWindow(key);

    /// <summary>Tells the player, and the chat's log.</summary>
    protected void Tell(string message) => _hud.ShowToast(message, logToChat: true);

    /// <summary>A refusal that explains itself; false, for a check to return.</summary>
    protected bool Refuse(string message)
    {
        Tell(message);
        return false;
    }
}
