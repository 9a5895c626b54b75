namespace Client;

/// <summary>
/// One of the windows around the game's systems, with what the player has chosen there. It builds its whole body anew whenever it is opened or
/// something changed.
/// </summary>
abstract partial class FeatureWindow : GameWindow
{
    /// <summary>False when it has said why not.</summary>
    public virtual bool MayOpen() => true;

    public virtual void Opened() { }

    protected static bool Drop<T>(ref T? question)
    {
        bool isOpen = !EqualityComparer<T>.Default.Equals(question, default);
        question = default;
        return isOpen;
    }

    protected void SetOpen(string key, bool open) => MenuFeatures.SetOpen(key, open);
    protected void RefreshWindow(string key) => MenuFeatures.RefreshWindow(key);
}
