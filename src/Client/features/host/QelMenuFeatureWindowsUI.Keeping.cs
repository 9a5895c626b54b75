namespace Client;

// Windows keep up with the world: with what changed outside, and with whose character is played.
public sealed partial class QelMenuFeatureWindowsUI
{
    const float WorthTelling = 40;   // 4 metres

    readonly List<string> _mustRefresh = [];
    QelSavedCharacter? _shownCharacter;
    int _shownQuietly;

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
        FollowQuietChanges();
        TickStall();
        TickAlchemy();
        TickPartyWindow();
    }

    /// <summary>Nobody tells that a pet is hungrier, gear more worn, a comrade farther away, or a minute of a rental or a ban over.</summary>
    void FollowQuietChanges()
    {
        if (CharData is not { } ch) return;
        var now = new HashCode();
        now.Add((Clock.UtcNow.Ticks / TimeSpan.TicksPerMinute, ch.petHgp, ch.petExpPct, ch.equipDurabilityPct));
        if (_parties.Joined is { } party)
            foreach (var member in party.members) now.Add(member.isNear ? 0 : 1 + (int)(member.distanceToPlayer / WorthTelling));
        int quietly = now.ToHashCode();
        if (quietly == _shownQuietly) return;
        _shownQuietly = quietly;
        RefreshOpenWindows();
    }

    /// <summary>Whoever plays next begins with nothing of the one before.</summary>
    void ForgetCharacter(QelSavedCharacter former)
    {
        _owner.ForgetChoices();
        _hud.SetQuickPage(0);
        LeaveSilently(former.characterName);
        _parties.Rooms.RemoveAll(room => room.leader == former.characterName);   // that he had left for another
        PartyChanged();
        ForgetAlchemy();
        ForgetStall();
        ForgetMail();
        ForgetOffer();
        _tradeLog.RemoveRange(1, _tradeLog.Count - 1);   // the first line is a warning to everybody
        ResetMallTryOn();
        SeedGuildAndAcademySamples();
        (_mallConfirmBuyEntry, _jobLastMsg, _appliedTo) = (null, "", "");
        (_petSetupDraftDirty, _petAttackRenaming, _petGrabRenaming) = (false, false, false);
    }

    /// <summary>The people around a character who has met nobody yet.</summary>
    void SeedGuildAndAcademySamples() => (_guild, _academy) = (new(), new());
}
