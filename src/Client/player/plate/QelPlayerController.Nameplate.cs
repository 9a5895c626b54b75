namespace Client;

// The player's own plate: placed in every frame after the camera has moved, written anew when something on it changed.
public sealed partial class QelPlayerController
{
    const double PlateSeconds = 0.25;
    const float Nearer = 4.2f;   // or the name would stand among those of whoever is behind
    const float OverSeated = 7.8f;   // as far from the hair as when he stands

    PlayerPlate? _plate;
    (PlateFacts Facts, bool MarksBeginners, bool ShowsGuild) _writtenPlate;
    double _nextPlayerPlateContentAt;

    internal UiRect RoomOfOwnName => _plate?.Taken ?? default;
    internal UiRect RoomOfBody => _bodyOnScreen;

    const float HalfWidth = 0.18f;   // of the height

    UiRect _bodyOnScreen;
    float _distance;   // from the eye

    /// <summary>The player's own name is there, or the hero himself before who is farther away.</summary>
    internal bool Hides(in UiRect room, float distance) =>
        !room.CutBy(RoomOfOwnName).IsEmpty || distance > _distance && !room.CutBy(_bodyOnScreen).IsEmpty;

    /// <summary>Beside the hero, for the name of somebody farther away that would be written across his back.</summary>
    /// <param name="at">Where it belongs, in pixels, with the distance as z.</param>
    /// <param name="room">What it takes around that place.</param>
    internal Vector3 BesideBody(Vector3 at, in UiRect room) =>
        at.Z <= _distance ? at : new(BesideBody(new Vector2(at.X, at.Y), room), at.Z);

    /// <summary>The same, however far away it is.</summary>
    internal Vector2 BesideBody(Vector2 at, in UiRect room)
    {
        if (new UiRect(at + room.Min, at + room.Max).CutBy(_bodyOnScreen).IsEmpty) return at;
        return at with { X = at.X < _bodyOnScreen.Centre.X ? _bodyOnScreen.Min.X - room.Max.X : _bodyOnScreen.Max.X - room.Min.X };
    }

    /// <summary>How far up the hero reaches, in pixels, name included; more than the screen has where the eye is very close.</summary>
    internal float TopOnScreen { get; private set; }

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
        var feet = camera.WorldToScreen(Node.Position);
        float half = HalfWidth * (head.Y - feet.Y);
        (_distance, _bodyOnScreen) = (head.Z, head.Z > 0 && feet.Z > 0 ? new(new(head.X - half, feet.Y), new(head.X + half, head.Y)) : default);
        TopOnScreen = head.Z > 0 ? MathF.Max(head.Y, RoomOfOwnName.Max.Y) : 0;
        if (!isShown) return;
        _plate.Bubble.Follow(IsInPersonalStall);
        if (Clock.UnscaledNow < _nextPlayerPlateContentAt) return;
        _nextPlayerPlateContentAt = Clock.UnscaledNow + PlateSeconds;
        var content = (FactsOf(character), QelWorldWindowsUI.OptShowBeginnerMark, QelWorldWindowsUI.OptShowGuildName);
        if (content == _writtenPlate) return;
        _writtenPlate = content;
        _plate.Write(content.Item1, content.OptShowBeginnerMark, content.OptShowGuildName);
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
