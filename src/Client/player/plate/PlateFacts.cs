namespace Client;

enum Rage { None, Alone, Linked }

/// <summary>All that the plate over the player's head depends on. Who wears a job's suit goes by another name and hides the rest.</summary>
readonly record struct PlateFacts
{
    const int LastBeginnerLevel = 20, WantedFrom = 5;

    public string Name { get; init; }
    public string Alias { get; init; }
    public string Guild { get; init; }
    public int GuildLevel { get; init; }
    public int Level { get; init; }
    public int HonorPoints { get; init; }

    /// <summary>The job of the suit that is worn.</summary>
    public int Suit { get; init; }
    public int JobLevel { get; init; }
    public bool HasCargoStars { get; init; }

    /// <summary>In the player's language.</summary>
    public string Title { get; init; }
    public int HwanLevel { get; init; }
    public Rage Rage { get; init; }
    public QelPkCombatMode Pk { get; init; }

    bool HidesName => Suit != QelJobTradeSystem.JobNone;
    bool RagesInRank => HwanLevel > 0 && Rage != Rage.None;
    bool ShowsPk => !HidesName && !RagesInRank && Pk != QelPkCombatMode.Peace;

    public string Text
    {
        get
        {
            if (HidesName)
            {
                string alias = PlayerText.Clean(string.IsNullOrWhiteSpace(Alias) ? Name : Alias);
                return alias.StartsWith('*') ? alias : "*" + alias;
            }
            string name = string.IsNullOrWhiteSpace(Name) ? "Lữ Khách" : PlayerText.Clean(Name);
            return string.IsNullOrEmpty(Title) ? name : RagesInRank ? $"[{Title}] {name}" : $"<color=#FFE65B>[{Title}]</color> {name}";
        }
    }

    public Color Color => Suit switch
    {
        QelJobTradeSystem.JobHunter => Color.FromBytes(26, 186, 255),
        QelJobTradeSystem.JobTrader => Color.FromBytes(255, 216, 122),
        QelJobTradeSystem.JobThief => Color.FromBytes(255, 98, 98),
        _ when RagesInRank => Rage == Rage.Linked ? Color.FromBytes(255, 174, 82) : Color.FromBytes(121, 215, 255),
        _ => Pk switch
        {
            QelPkCombatMode.FreePvp => Color.FromBytes(255, 140, 66),
            QelPkCombatMode.Murder => Color.FromBytes(255, 56, 56),
            _ => Color.White,
        },
    };

    /// <summary>The signs of fights between players are grey by themselves.</summary>
    public Color MainIconColor => ShowsPk ? Color : Color.White;

    public Sprite? MainIcon(out Vector2 size)
    {
        size = new(HidesName ? 13 : 14);
        switch (Suit)
        {
            case QelJobTradeSystem.JobHunter: return Common("com_job_hunter") ?? Common("com_hunter_icon");
            case QelJobTradeSystem.JobTrader: return Common("com_job_merchant");
            case QelJobTradeSystem.JobThief: return Common("com_job_thief") ?? Common("com_thief_icon");
        }
        if (ShowsPk) return PkIcons.All[(int)Pk];
        if (HwanLevel == 0) return null;
        int tier = Math.Min(HwanLevel, 5);
        return TightBadges.GetTightRankIconSprite(Common($"com_ranking_icon_0{tier}"), tier, out size);
    }

    /// <summary>Wanted men, and traders with a load worth robbing.</summary>
    public Sprite? SecondIcon => Suit switch
    {
        QelJobTradeSystem.JobTrader => HasCargoStars ? Common("com_star") : null,
        QelJobTradeSystem.JobNone => null,
        _ => JobLevel >= WantedFrom ? Common("com_job_wanted_rank") : null,
    };

    /// <summary>1 is the best; 0 for none.</summary>
    public int HonorTier => HidesName ? 0 : HonorPoints switch { >= 500 => 1, >= 200 => 2, >= 60 => 3, >= 10 => 4, _ => 0 };

    public Sprite? Honor(out Vector2 size) =>
        TightBadges.GetTightHonorMedalSprite(HonorTier > 0 ? Common($"com_honor_level_{HonorTier}") : null, HonorTier, out size);

    public bool IsBeginner => !HidesName && Level <= LastBeginnerLevel;
    public bool HasGuild => !HidesName && !string.IsNullOrWhiteSpace(Guild);

    public Sprite? GuildEmblem => Common("com_guildmark_" + (char)('a' + StableHash.Of(Guild) % 4)) ?? GuildMark;

    /// <summary>Of the union that a grown guild belongs to.</summary>
    public Sprite? UnionEmblem => GuildLevel > 1 ? GuildMark ?? UiSp("icon/etc/fort_jangan.png") : null;

    static Sprite? GuildMark => UiSp("interface/guild/gil_mark01.png");
    static Sprite? Common(string name) => UiSp($"interface/ifcommon/{name}.png");
}
