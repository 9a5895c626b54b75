namespace Client;

/// <summary>A window with what the player has chosen there. Each is made once, hidden, when the world is first entered.</summary>
abstract class GameWindow
{
    private protected QelWorldHudUI _hud = null!;
    private protected QelWorldWindowsUI _owner = null!;

    protected static QelWorldManager World => QelWorldManager.Instance;
    protected static QelSavedCharacter CharData => QelWorldManager.Hero;

    /// <summary>With its frame.</summary>
    public UiNode Window { get; private set; } = null!;

    /// <summary>The body.</summary>
    protected UiNode Content { get; private set; } = null!;

    /// <summary>Windows around the game's systems.</summary>
    protected QelMenuFeatureWindowsUI MenuFeatures => _owner.MenuFeatures;

    public void Enter(QelWorldHudUI hud, QelWorldWindowsUI owner, UiNode window, UiNode content)
    {
        (_hud, _owner) = (hud, owner);
        (Window, Content) = (window, content);
        Entered();
    }

    /// <summary>Called once, as soon as its frame stands.</summary>
    protected virtual void Entered() { }

    /// <summary>Called in every frame, also while the window is closed.</summary>
    public virtual void Tick() { }

    /// <summary>Called by everything that closes it, also when it was closed already.</summary>
    public virtual void Closed() { }

    /// <summary>Closes the question that it asks, unanswered; false when it asks nothing.</summary>
    public virtual bool DropQuestion() => false;

    /// <summary>Another hero comes: what this one was asked and has chosen here is dropped.</summary>
    public virtual void Forget() => DropQuestion();

    /// <summary>Tells the player, and the chat's log.</summary>
    protected void Tell(string message) => _hud.ShowToast(message, logToChat: true);

    /// <summary>Says why not.</summary>
    protected bool Decline(string reason)
    {
        Tell(reason);
        return false;
    }

    /// <summary>The same, with the sound of a mistake.</summary>
    protected bool Refuse(string reason)
    {
        QelAudioManager.Instance.PlayUiError();
        return Decline(reason);
    }
}
