namespace Client;

// Windows keep up with the world: with what changed outside, and with whose character is played.
public sealed partial class QelMenuFeatureWindowsUI
{
    const float WorthTelling = 40;   // units

    readonly List<KeyedWindow> _mustRefresh = [];
    QelSavedCharacter? _shownCharacter;
    int _shownQuietly;

    /// <summary>
    /// Something outside has changed. What the player is typing, and where lists stand, stays; a window that is being pressed waits, or the press
    /// would be lost.
    /// </summary>
    public void RefreshOpenWindows()
    {
        foreach (var window in _wins)
        {
            if (!window.Window.IsActive) continue;
            if (!UiEvents.IsPressedWithin(window.Window)) RefreshKeepingInput(window);
            else if (!_mustRefresh.Contains(window)) _mustRefresh.Add(window);
        }
    }

    void RefreshKeepingInput(KeyedWindow window)
    {
        var kept = UiState.Save(window.Window);
        RefreshByKey(window.Key);
        kept.Restore(window.Window);
    }

    protected override void Tick()
    {
        if (CharData is not { } ch) return;
        if (ch != _shownCharacter)
        {
            if (_shownCharacter != null) ForgetCharacter();
            _shownCharacter = ch;
        }
        for (int i = _mustRefresh.Count - 1; i >= 0; i--)
        {
            if (UiEvents.IsPressedWithin(_mustRefresh[i].Window)) continue;
            if (_mustRefresh[i].Window.IsActive) RefreshKeepingInput(_mustRefresh[i]);
            _mustRefresh.RemoveAt(i);
        }
        FollowQuietChanges(ch);
        foreach (var window in _wins) window.Body.Tick();
    }

    /// <summary>Nobody tells that a pet is hungrier, gear more worn, a comrade farther away, or a minute of a rental or a ban over.</summary>
    void FollowQuietChanges(QelSavedCharacter ch)
    {
        var now = new HashCode();
        now.Add((Clock.UtcNow.Ticks / TimeSpan.TicksPerMinute, ch.petHgp, ch.petExpPct, ch.equipDurabilityPct));
        if (Parties.Joined is { } party)
            foreach (var member in party.members) now.Add(member.isNear ? 0 : 1 + (int)(member.distanceToPlayer / WorthTelling));
        int quietly = now.ToHashCode();
        if (quietly == _shownQuietly) return;
        _shownQuietly = quietly;
        RefreshOpenWindows();
    }

    /// <summary>Whoever plays next begins with nothing of the one before but the people around him.</summary>
    void ForgetCharacter()
    {
        _owner.ForgetChoices();
        _hud.SetQuickPage(0);
        foreach (var window in _wins) window.Body.Forget();
        PartyChanged();
    }
}
