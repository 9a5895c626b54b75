namespace Client;

/// <summary>
/// Beside a text on the screen: its Vietnamese source, what it was last made to show, and in which language. Whoever translates a text by
/// himself writes all three.
/// </summary>
public sealed class QelLocalizedTextTag : Component
{
    public string originalVi = "", lastApplied = "";
    public int lastLangId = -1;
}

/// <summary>Texts on this node and below are shown as they are: names of players, addresses, chat.</summary>
public sealed class QelSkipLocalizationTag : Component;
