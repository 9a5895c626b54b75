namespace Client;

// The name over its head, with what is left of its health. Far away only those that matter have one.
public sealed partial class QelMonsterAI
{
    const float NearEnough = 195, SeenTo = 280, UniqueSeenTo = 360, Behind = -14, IconWidth = 15, IconGap = 4;

    UiNode? _plateRt;
    TextBlock _nameLabel = null!;
    Image _partyBadgeImg = null!, _hpFill = null!;
    [AllowNull] Node _hpBgGo;
    bool _hasBody;

    internal UiNode? Plate => _plateRt;
    internal Vector3 PlateAnchor => Above(_headLift);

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
        if (!_plateRt || !OverheadPlate.Place(_plateRt, PlaceOfPlate())) return;
        bool hasBar = QelWorldWindowsUI.OptShowMobHpBar && (IsSelected || CurrentHp < EffectiveMaxHp);
        if (_hpBgGo.IsActiveSelf != hasBar) _hpBgGo.SetActive(hasBar);
        float left = CurrentHp / MathF.Max(EffectiveMaxHp, 1);
        if (hasBar && MathF.Abs(left - _hpFill.Fill) > 0.001f) _hpFill.Fill = left;
        _nameLabel.Color = NameColor;
    }

    /// <summary>Whoever is left far behind is switched off; no name stays in the air.</summary>
    protected override void Disabled()
    {
        if (_plateRt) _plateRt.SetActive(false);
    }

    bool IsSelected => World is var world && world && world.PlayerCtrl && world.PlayerCtrl.SelectedMonster == this;

    /// <summary>In pixels, with the distance as z: 0 or less where it has none.</summary>
    Vector3 PlaceOfPlate()
    {
        var camera = QelGameFlowManager.GetCachedMainCamera();
        bool isSelected = IsSelected;
        if (IsDead || !camera || !isSelected && !QelWorldWindowsUI.OptShowMonsterNames) return default;
        var way = Node.Position - camera.Node.Position;
        float away = way.Length(), sight = QelWorldWindowsUI.OptCharSightMultiplier;
        bool matters = isSelected || JobNpcRole > 0 || IsUniqueBoss || IsAnyGiant || IsPartyChampion || away < sight * NearEnough
            || CurrentHp < EffectiveMaxHp;
        if (!matters || away > sight * (IsUniqueBoss ? UniqueSeenTo : SeenTo) || Vector3.Dot(way, camera.Node.Forward) <= Behind) return default;
        return Bodies.AreThere(Node, ref _hasBody) ? camera.WorldToScreen(PlateAnchor) : default;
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
