namespace Client;

// The player's own plate: placed in every frame after the camera has moved, written anew when something on it changed.
public sealed partial class QelPlayerController
{
    const double PlateSeconds = 0.25;

    PlayerPlate? _plate;
    (PlateFacts Facts, bool MarksBeginners, bool ShowsGuild) _writtenPlate;
    double _nextPlayerPlateContentAt;

    void EnsurePlayerNameplate()
    {
        var layer = World.WorldNameplateLayer;
        if (_plate == null && layer) _plate = new(layer);
    }

    protected override void LateTick() => SyncPlayerNameplate(QelGameFlowManager.GetCachedMainCamera());

    public void SyncPlayerNameplate(Camera? camera)
    {
        if (!camera || CharData is not { } character) return;
        EnsurePlayerNameplate();
        if (_plate == null) return;
        bool isShown = _plate.Place(QelWorldWindowsUI.OptShowSelfName ? camera.WorldToScreen(PlateAnchor) : default);
        if (!isShown) return;
        _plate.Bubble.HideWhenOver();
        if (Clock.UnscaledNow < _nextPlayerPlateContentAt) return;
        _nextPlayerPlateContentAt = Clock.UnscaledNow + PlateSeconds;
        var wanted = (Facts: FactsOf(character), MarksBeginners: QelWorldWindowsUI.OptShowBeginnerMark,
            ShowsGuild: QelWorldWindowsUI.OptShowGuildName);
        if (wanted == _writtenPlate) return;
        _writtenPlate = wanted;
        _plate.Write(wanted.Facts, wanted.MarksBeginners, wanted.ShowsGuild);
    }

    /// <summary>After a change of the language.</summary>
    public void ForceRefreshPlayerNameplate()
    {
        (_nextPlayerPlateContentAt, _writtenPlate) = (0, default);
        ShowStallSign();
    }

    internal Vector3 PlateAnchor
    {
        get
        {
            bool isMounted = World.CompanionCtrl.IsMounted, rages = Stats.IsBerserkActive;
            float height = isMounted ? 31 : Stats.IsSitting ? 16.5f : rages ? 25.5f : 22.8f;
            var feet = Node.Position;
            if (Assembler.GetHeadWorldPosition() is { } head)
                height = MathF.Max(height, head.Y - feet.Y + (isMounted ? 7.8f : rages ? 7.2f : 6.4f));
            return feet with { Y = feet.Y + height };
        }
    }

    PlateFacts FactsOf(QelSavedCharacter character)
    {
        int suit = QelJobTradeSystem.GetEquippedJobSuitType(character);
        return new()
        {
            Name = character.characterName, Alias = character.jobAlias, Guild = character.guildName, GuildLevel = character.guildLevel,
            Level = character.level, HonorPoints = character.honorPoints, Suit = suit,
            JobLevel = suit == QelJobTradeSystem.JobThief ? character.thiefLevel : character.hunterLevel,
            HasCargoStars = QelJobTradeSystem.GetTradeStarRating(QelJobTradeSystem.GetTotalCargoUnits(character)) > 0,
            Title = QelLocalization.TranslateUiText(Stats.HwanTitleVi), HwanLevel = Stats.HwanLevel, Pk = PkCombatMode,
            Rage = !Stats.IsBerserkActive ? Rage.None : Stats.IsBerserkLinkActive ? Rage.Linked : Rage.Alone,
        };
    }

    /// <summary>Shows the player's words over the head.</summary>
    public void ShowChatBubble(string? msg, float seconds)
    {
        EnsurePlayerNameplate();
        if (!string.IsNullOrWhiteSpace(msg)) _plate?.Bubble.Say(msg, seconds);
    }
}
