namespace Client;

/// <summary>A tall window opens at its beginning.</summary>
public sealed class QelWindowScrollTopOnEnable : UiComponent
{
    ScrollView? _sr;

    public void Bind(ScrollView view) => _sr = view;

    protected override void Enabled()
    {
        base.Enabled();
        if (_sr) _sr.Position = 1;
    }
}
