namespace Client;

/// <summary>Over the player's head: name and guild with their badges, above them a stall's sign and what was said last.</summary>
sealed class PlayerPlate
{
    const float Badge = 13;

    readonly UiNode _plate;
    readonly PlateRow _name, _guild;
    public readonly StallSign Sign;
    public readonly ChatBubble Bubble;

    public PlayerPlate(UiNode layer)
    {
        _plate = new("PlayerOverheadNameplate", layer) { Pivot = new(0.5f, 0), Size = new(300, 52) };
        _name = new(_plate, "NameRow", "Name", 2, 18, 300, Color.White, "MainBadge", "HonorBadge", "StarBadge", "BeginnerBadge");
        _guild = new(_plate, "GuildRow", "Guild", 20, 15, 240, QelUiFactory.QelOwnerGuildColor, "UnionEmblem", "GuildEmblem");
        (Sign, Bubble) = (new(_plate), new(_plate));
    }

    public void Write(in PlateFacts facts, bool marksBeginners, bool showsGuild)
    {
        _name.Write(facts.Text, facts.Color);
        _name.SetBadge("MainBadge", facts.MainIcon(out var size), size, facts.MainIconColor);
        _name.SetBadge("HonorBadge", facts.Honor(out size), size);
        _name.SetBadge("StarBadge", facts.SecondIcon, new(12));
        _name.SetBadge("BeginnerBadge", marksBeginners && facts.IsBeginner ? BeginnerMark : null, new(15));
        showsGuild &= facts.HasGuild;
        _guild.IsShown = showsGuild;
        if (!showsGuild) return;
        _guild.Write(PlayerText.Clean($"<{facts.Guild}>"), QelUiFactory.QelOwnerGuildColor);
        _guild.SetBadge("UnionEmblem", facts.UnionEmblem, new(Badge));
        _guild.SetBadge("GuildEmblem", facts.GuildEmblem, new(Badge));
    }

    static Sprite? BeginnerMark => UiSp("icon/etc/icon_rudiment.ddj") ?? UiSp("icon/etc/icon_rudiment.png");

    /// <summary>Whole pixels keep the letters sharp.</summary>
    /// <param name="at">In pixels, with the distance as z.</param>
    public bool Place(Vector3 at)
    {
        bool isShown = at.Z > 0.5f;
        _plate.SetActive(isShown);
        if (!isShown) return false;
        var top = _plate.Parent!.Children[^1];
        if (!ReferenceEquals(top, _plate) && (Bubble.IsShown || !ChatBubble.IsShownOver(top)))
            _plate.MoveToFront();   // one's own words lie over all others
        OverheadPlate.MoveTo(_plate, OverheadPlate.WholePixel(at));
        return true;
    }

    public void Leave() => EngineObject.Destroy(_plate);
}
