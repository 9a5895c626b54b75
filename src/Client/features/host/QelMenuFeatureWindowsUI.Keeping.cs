namespace Client;

// Windows keep up with the world: with what changed outside, and with whose character is played.
public sealed partial class QelMenuFeatureWindowsUI
{
    readonly List<string> _mustRefresh = [];
    QelSavedCharacter? _shownCharacter;

    /// <summary>
    /// Something outside has changed. What the player is typing, and where lists stand, stays; a window that is being pressed waits, or the press
    /// would be lost.
    /// </summary>
    public void RefreshOpenWindows()
    {
        foreach (var (key, window, _) in _wins)
        {
            if (!window.IsActive) continue;
            if (UiEvents.IsPressedWithin(window))
            {
                if (!_mustRefresh.Contains(key)) _mustRefresh.Add(key);
            }
            else RefreshKeepingInput(key, window);
        }
    }

    void RefreshKeepingInput(string key, UiNode window)
    {
        var kept = UiState.Save(window);
        RefreshByKey(key);
        kept.Restore(window);
    }

    protected override void Tick()
    {
        if (CharData is { } ch && ch != _shownCharacter)
        {
            if (_shownCharacter is { } former) ForgetCharacter(former);
            _shownCharacter = ch;
        }
        for (int i = _mustRefresh.Count - 1; i >= 0; i--)
        {
            var window = WindowOf(_mustRefresh[i]);
            if (UiEvents.IsPressedWithin(window)) continue;
            if (window.IsActive) RefreshKeepingInput(_mustRefresh[i], window);
            _mustRefresh.RemoveAt(i);
        }
        TickStall();
        TickAlchemy();
        TickPartyWindow();
    }

    /// <summary>Whoever plays next begins with nothing of the one before.</summary>
    void ForgetCharacter(QelSavedCharacter former)
    {
        _owner.ForgetChoices();
        LeaveSilently(former.characterName);
        PartyChanged();
        ForgetAlchemy();
        ForgetStall();
        ForgetMail();
        ForgetOffer();
        ResetMallTryOn();
        SeedGuildAndAcademySamples();
        (_mallConfirmBuyEntry, _jobLastMsg) = (null, "");
        (_petSetupDraftDirty, _petAttackRenaming, _petGrabRenaming) = (false, false, false);
    }
}
