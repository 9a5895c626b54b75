namespace Client;

// The player's own plate: placed in every frame after the camera has moved, written anew when something on it changed.
public sealed partial class QelPlayerController
{
    const double PlateSeconds = 0.25;
    const float Nearer = 4.2f;   // or the name would stand among those of whoever is behind
    const float OverSeated = 7.8f;   // as far from the hair as when he stands
    const float Lean = 1.5f;   // of a head that walks and breathes; the name goes along with one that lunges

    PlayerPlate? _plate;
    (PlateFacts Facts, bool MarksBeginners, bool ShowsGuild) _writtenPlate;
    double _nextPlayerPlateContentAt;

    void EnsurePlayerNameplate()
    {
        var layer = World ? World.WorldNameplateLayer : null;
        if (_plate == null && layer) _plate = new(layer);
    }

    protected override void LateTick() => SyncPlayerNameplate(QelGameFlowManager.GetCachedMainCamera());

    public void SyncPlayerNameplate(Camera? camera)
    {
        if (!camera || CharData is not { } character) return;
        EnsurePlayerNameplate();
        if (_plate == null) return;
        var head = OverCrown(camera, camera.WorldToScreen(PlateAnchor));
        bool isShown = _plate.Place(QelWorldWindowsUI.OptShowSelfName ? head : default);
        FindOnScreen(head, camera.WorldToScreen(Node.Position));
        if (!isShown) return;
        _plate.Bubble.Follow(IsInPersonalStall);
        if (Clock.UnscaledNow < _nextPlayerPlateContentAt) return;
        _nextPlayerPlateContentAt = Clock.UnscaledNow + PlateSeconds;
        var wanted = (Facts: FactsOf(character), MarksBeginners: QelWorldWindowsUI.OptShowBeginnerMark,
            ShowsGuild: QelWorldWindowsUI.OptShowGuildName);
        if (wanted == _writtenPlate) return;
        _writtenPlate = wanted;
        _plate.Write(wanted.Facts, wanted.MarksBeginners, wanted.ShowsGuild);
    }

    /// <summary>Close to the eye a head is larger than the letters: the name makes way for hair and hat, also seen from above.</summary>
    Vector3 OverCrown(Camera camera, Vector3 place)
    {
        const float HalfHat = 1.5f;
        if (Stats.IsDead || !Assembler || Assembler.GetCrownWorldPosition() is not { } crown) return place;
        var far = crown - new Vector3(0, HalfHat, 0) + FlatWay.Between(camera.Node.Position, crown) * HalfHat;
        return place with { Y = MathF.Max(place.Y, MathF.Max(camera.WorldToScreen(crown).Y, camera.WorldToScreen(far).Y)) };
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
            if (Stats.IsDead && Assembler && Assembler.AboveLying() is { } lying) return lying;
            bool isMounted = World.CompanionCtrl && World.CompanionCtrl.IsMounted, rages = Stats.IsBerserkActive;
            float height = isMounted ? 31 : Stats.IsSitting ? 16.5f : rages ? 25.5f : 22.8f;
            var feet = Node.Position;
            if (Assembler && Assembler.GetHeadWorldPosition() is { } head)
            {
                float top = head.Y - feet.Y;
                height = Stats.IsSitting && !isMounted ? top + OverSeated : MathF.Max(height, top + (isMounted ? 7.8f : rages ? 7.2f : 6.4f));
                feet += FlatWay.Between(feet, head) * MathF.Max(FlatWay.Distance(feet, head) - Lean, 0);
            }
            return feet with { Y = feet.Y + height - Nearer };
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
