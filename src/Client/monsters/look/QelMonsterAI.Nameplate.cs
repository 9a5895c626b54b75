namespace Client;

// The name over its head, with what is left of its health. In a crowd only those that matter have one.
public sealed partial class QelMonsterAI
{
    const float NearEnough = 195, SeenTo = 280, UniqueSeenTo = 360, Behind = -14, IconWidth = 15, IconGap = 4;
    const float NameHeight = 16, NameTop = 14, BarHeight = 9, OverHead = 1;
    const float HalfLength = 0.5f, FlatEnd = 0.85f;   // parts of its girth and of its height
    const int MostSteps = 3, MostStepsOfPeople = 12;   // above other names

    readonly HeadInView _headInView = new();
    UiNode? _plateRt;
    TextBlock _nameLabel = null!;
    Image _partyBadgeImg = null!, _hpFill = null!;
    [AllowNull] Node _hpBgGo;
    Vector3 _overHead;   // where the plate belongs: pixels, with the distance as z
    Vector2 _plateAt;   // where others leave room for it
    UiRect _roomOfName;
    float _plateWidth;

    internal UiNode? Plate => _plateRt;

    void CreatePlate(UiNode? plateParent)
    {
        if (!plateParent) return;
        _plateRt = new UiNode("MobPlate_" + Def.code, plateParent) { Size = new(260, 34) };
        _nameLabel = OverheadPlate.CreateSharpPlateText(_plateRt, "Name", new(460, 38), 22, Color.White);
        _partyBadgeImg = OverheadPlate.AddImage(_plateRt, "PartyIcon", new(IconWidth));
        _partyBadgeImg.KeepsAspect = true;
        _hpFill = OverheadPlate.AddHealthBar(_plateRt, "HpBg", -6.5f);
        _hpBgGo = _hpFill.Node.Parent;
        _plateRt.SetActive(false);
        RefreshPlateGradeVisuals();
        World.MonsterNames.Add(this);
    }

    /// <summary>After a change of the language.</summary>
    public void RefreshNameplateText() => RefreshPlateGradeVisuals();

    void RefreshPlateGradeVisuals()
    {
        if (!_nameLabel) return;
        _nameLabel.Font = QelUiFactory.DefaultFont;
        _nameLabel.Text = JobNpcRole > 0 ? $"{QelLocalization.TranslateUiText(Def.name)} ({QelLocalization.LevelMark}{Def.level})" : Def.name;
        _partyBadgeImg.Sprite = Badge();
        bool hasBadge = _partyBadgeImg.Sprite != null;
        _partyBadgeImg.Node.SetActive(hasBadge);
        float width = Math.Clamp(0.5f * _nameLabel.PreferredWidth + 4, 32, 300), aside = hasBadge ? (IconWidth + IconGap) / 2 : 0;
        _plateWidth = MathF.Max(width + 2 * aside, OverheadPlate.BarWidth);
        _nameLabel.Rect.AnchoredPosition = new(aside, 6);
        _partyBadgeImg.Rect.AnchoredPosition = new(-(width + IconGap) / 2, 6);
    }

    Sprite? Badge() => JobNpcRole != 0 ? JobSign : IsAnyPartyGrade ? QelUiFactory.GetMobGradeIcon("mob_icon_party") : null;

    /// <summary>Of the guild that somebody of the trade road works for; none for monsters.</summary>
    public Sprite? JobSign
    {
        get
        {
            if (JobNpcRole == JobRole.None) return null;
            string job = JobRole.IsThief(JobNpcRole) ? "thief" : JobRole.IsHunter(JobNpcRole) ? "hunter" : "merchant";
            var catalog = QelDatabase.Instance.Catalog;
            return catalog.GetUiSprite($"interface/ifcommon/com_job_{job}.png") ?? catalog.GetUiSprite($"interface/ifcommon/com_{job}_icon.png");
        }
    }

    protected override void LateTick()
    {
        _seenThrough.Update(Node, HeadTop, HidingRadius, isUpright: !IsDead);
        SparePoses();
        if (!_plateRt) return;
        World.MonsterNames.Place();
        if (!_plateRt.IsActiveSelf) return;
        float left = CurrentHp / MathF.Max(EffectiveMaxHp, 1);
        if (_hpBgGo.IsActiveSelf && MathF.Abs(left - _hpFill.Fill) > 0.001f) _hpFill.Fill = left;
        _nameLabel.Color = NameColor;
    }

    internal void FindPlaceOfPlate() => _overHead = PlaceOfPlate();

    /// <summary>The smaller, the earlier its name gets a place.</summary>
    internal float TurnOfName => _overHead.Z <= 0.5f ? float.MaxValue : IsSelected ? 0 : IsPointedAt ? 0.1f
        : IsUniqueBoss && IsEngaged ? 0.2f : _overHead.Z;   // among his followers he is looked for

    /// <summary>In a crowd names are stacked: that of the player stands lowest, then those of the monsters by <see cref="TurnOfName"/>.</summary>
    /// <param name="names">Those that have their place in this frame.</param>
    internal void PlacePlate(NameRooms names)
    {
        if (!_plateRt) return;
        bool isSeen = _overHead.Z > 0.5f, hasBar = isSeen && HasHealthBar, isNamed = isSeen && IsNamed && MakeRoom(names, isNamed: true, hasBar);
        bool isShown = isNamed || hasBar && MakeRoom(names, isNamed: false, hasBar);
        if (_plateRt.IsActiveSelf != isShown) _plateRt.SetActive(isShown);
        if (!isShown) return;
        if (_nameLabel.Node.IsActiveSelf != isNamed) _nameLabel.Node.SetActive(isNamed);
        if (_partyBadgeImg.Sprite != null) _partyBadgeImg.Node.SetActive(isNamed);
        if (_hpBgGo.IsActiveSelf != hasBar) _hpBgGo.SetActive(hasBar);
        OverheadPlate.MoveTo(_plateRt, _plateAt);
    }

    /// <summary>Whoever is left far behind is switched off; no name stays in the air.</summary>
    protected override void Disabled()
    {
        if (_plateRt) _plateRt.SetActive(false);
    }

    /// <summary>False when the names that have their places already leave no room.</summary>
    bool MakeRoom(NameRooms names, bool isNamed, bool hasBar)
    {
        var world = World;
        float unit = _plateRt!.ToScreenMatrix.M11, foot = (hasBar ? NameHeight + BarHeight : NameHeight) - NameTop, half = _plateWidth / 2;
        _plateAt = OverheadPlate.WholePixel(_overHead + new Vector3(0, foot * unit, 0));
        var room = new UiRect(new Vector2(-half, -foot) * unit, new Vector2(half, isNamed ? NameTop : BarHeight - foot) * unit);
        if (world.Hud && QelGameFlowManager.GetCachedMainCamera() is var camera && camera)
        {
            var body = OverheadPlate.BodyOnScreen(camera, Crown, HeadTop, Girth / 2);
            _plateAt = world.Hud.BesideHud(_plateAt, room, OverheadPlate.IsSmall(body, _plateRt) ? body : default);
        }
        var player = world.PlayerCtrl;
        if (player && player.Hides(new(_plateAt + room.Min, _plateAt + room.Max), _overHead.Z)) PassBy(player, room, _overHead.Z);
        float low = _plateAt.Y + room.Min.Y;
        if (world.RemotePlayers) low = world.RemotePlayers.Names.FreeAbove(_plateAt.X, low, room.Size, MostStepsOfPeople);
        if (!names.TryAdd(_plateAt.X, ref low, room.Size, IsSelected || IsPointedAt ? MostStepsOfPeople : MostSteps)) return false;
        _plateAt.Y = MathF.Round(low - room.Min.Y);
        _roomOfName = new(_plateAt + room.Min, _plateAt + room.Max);
        return true;
    }

    /// <summary>Over the hero's head, or beside him where that is nearer: close to the eye he fills the picture.</summary>
    void PassBy(QelPlayerController player, in UiRect room, float distance)
    {
        float over = MathF.Ceiling(player.TopOnScreen - room.Min.Y), beside = player.BesideBody(new Vector3(_plateAt, distance), room).X;
        if (beside != _plateAt.X && MathF.Abs(beside - _plateAt.X) < over - _plateAt.Y) _plateAt.X = MathF.Round(beside);
        else _plateAt.Y = over;
    }

    /// <summary>Where its name is written, in pixels; empty where it has none.</summary>
    internal UiRect RoomOfName => _plateRt && _plateRt.IsActive ? _roomOfName : default;

    bool IsNamed => QelWorldWindowsUI.OptShowMonsterNames || IsSelected;
    bool HasHealthBar => QelWorldWindowsUI.OptShowMobHpBar && (IsSelected || CurrentHp < EffectiveMaxHp);

    bool IsSelected => World is var world && world && world.PlayerCtrl && world.PlayerCtrl.SelectedMonster == this;
    bool IsPointedAt => World is var world && world && world.PlayerCtrl && world.PlayerCtrl.PointedMonster == this;

    /// <summary>In pixels, with the distance as z: 0 or less where it has none.</summary>
    Vector3 PlaceOfPlate()
    {
        var camera = QelGameFlowManager.GetCachedMainCamera();
        if (IsDead || !IsRunning || !camera) return default;
        var way = Node.Position - camera.Node.Position;
        float away = way.Length(), sight = QelWorldWindowsUI.OptCharSightMultiplier;
        bool isSelected = IsSelected;
        if (away > sight * (IsUniqueBoss ? UniqueSeenTo : SeenTo) || !IsNamed && !HasHealthBar) return default;
        bool matters = isSelected || JobNpcRole > 0 || IsUniqueBoss || IsAnyGiant || IsPartyChampion || away < sight * NearEnough
            || CurrentHp < EffectiveMaxHp;
        if (!matters || Vector3.Dot(way, camera.Node.Forward) <= Behind) return default;
        return _headInView.HasBody(Node) && (isSelected || !_headInView.IsHidden(camera, Crown)) ? OverBody(camera) : default;
    }

    /// <summary>From above, the far end of a long flat body is seen higher up than its middle.</summary>
    Vector3 OverBody(Camera camera)
    {
        var middle = camera.WorldToScreen(Above(HeadTop + OverHead));
        var farEnd = Above(FlatEnd * HeadTop + OverHead) + FlatWay.Between(camera.Node.Position, Node.Position) * (HalfLength * Girth);
        return middle with { Y = MathF.Max(middle.Y, camera.WorldToScreen(farEnd).Y) };
    }

    Color NameColor => JobNpcRole switch
    {
        JobRole.None => World is var world && world && world.Stats && world.Stats.CharData is { } player
            ? QelUiFactory.GetMonsterLevelColor(Def.level, player.level)
            : Color.White,
        JobRole.Ambusher or JobRole.Bandit => Color.FromBytes(255, 98, 98),
        JobRole.Guard => Color.FromBytes(26, 186, 255),
        JobRole.Escort => Color.FromBytes(82, 240, 168),
        _ => Color.FromBytes(255, 216, 122),
    };
}
