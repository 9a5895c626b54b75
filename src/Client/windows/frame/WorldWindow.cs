namespace Client;

/// <summary>One of the hero's own windows, or of those that people open for him.</summary>
abstract class WorldWindow : GameWindow
{
    bool _mustRefresh;

    protected static QelCityDef? CityNow => World.CurrentCity;

    /// <summary>By which keys, menus and the tabs at a window's side open it; empty when only the world does.</summary>
    public virtual string KeyName => "";

    public TextBlock Title => QelWorldWindowsUI.TitleOf(Window);
    public bool IsOpen => Window.IsActive;

    /// <summary>Nothing but its question can be answered.</summary>
    public virtual bool IsAsking => false;

    /// <summary>What Enter presses while no button is lit.</summary>
    public virtual Button? Answer => null;

    /// <summary>Where the arrows begin, if not at the top.</summary>
    public virtual UiNode? Links => null;

    /// <summary>Shows what is true now.</summary>
    public abstract void Refresh();

    /// <summary>Called when it was closed and is about to be seen.</summary>
    public virtual void Opening() { }

    /// <summary>A 3D picture lives only as long as its window is open.</summary>
    public virtual void ShowStage(bool isOpen) { }

    protected void Show() => _owner.Show(this);
    protected void Close() => _owner.Close(this);

    /// <summary>Builds it anew in the player's language.</summary>
    public virtual void Rebuild()
    {
        Refresh();
        QelWorldWindowsUI.Translate(Window);
    }

    /// <summary>What the player drags must not vanish under his finger: the rebuild waits for <see cref="RefreshLate"/>.</summary>
    protected bool MustWait() => _mustRefresh = QelUiDragManager.IsDragging;

    public void RefreshLate()
    {
        if (!_mustRefresh) return;
        _mustRefresh = false;
        if (IsOpen) _owner.RefreshWindow(KeyName);
    }
}
