namespace Client;

/// <summary>Somebody of the guild, but for its leader.</summary>
sealed record GuildMember(string Name, string Role, int Level, int Contribution, bool IsOnline);

/// <summary>
/// The guild that the hero leads: who belongs to it, and what founding it and letting it grow take. Its name, level and points are saved with him.
/// </summary>
sealed class Guild
{
    public const int FoundingPrice = 500_000, Donation = 1_000;

    public readonly List<GuildMember> Members =
    [
        new("KiếmThánh_VN", "Phó Bang", 80, 1450, true), new("ThiênNữ_CH", "Chiến Tướng", 78, 920, true),
        new("HỏaLong_QEL", "Thành Viên", 74, 540, true), new("BăngTâm_EU", "Thành Viên", 71, 310, false),
    ];

    public readonly List<string> Allies = ["Thiên Long Minh", "Hoàng Kim Các"], Enemies = ["Huyết Sát Bang"];

    /// <summary>The leader is one of them.</summary>
    public int People => Members.Count + 1;

    /// <summary>Null when the guild is full.</summary>
    public GuildMember? Recruit(QelSavedCharacter leader)
    {
        if (People >= GuildLevel.Of(leader.guildLevel).MostMembers) return null;
        int level = Math.Clamp(leader.level - Rng.Range(0, 12), 10, 90);
        var recruit = new GuildMember($"HiệpKhách_{Rng.Range(100, 999)}", "Thành Viên", level, 50, true);
        Members.Add(recruit);
        return recruit;
    }

    /// <summary>Gives back what stood against it, empty when it is founded.</summary>
    public static string Found(QelSavedCharacter hero, string name)
    {
        if (hero.level < 20) return "Cần đạt Cấp 20 trở lên để thành lập Bang hội!";
        if (QelJobTradeSystem.GetEquippedJobSuitType(hero) != 0) return "Không thể lập Bang khi đang mặc trang phục Nghề nghiệp!";
        if (name.Length == 0) return "Hãy nhập tên Bang hội!";
        if (!hero.Purse.Pay(FoundingPrice)) return "Cần 500,000 Vàng để lập Bang hội!";
        hero.guildName = name;
        hero.guildLevel = 1;
        hero.guildPoints = 0;
        hero.guildNotice =
            PlayerText.Around(name, "Chào mừng anh em gia nhập Bang hội [{0}]! Tập trung Công Thành Chiến Chủ Nhật 20:00!");
        return "";
    }

    /// <summary>Skill points become points of the guild; false when there are too few.</summary>
    public static bool Donate(QelSavedCharacter leader)
    {
        if (leader.sp < Donation) return false;
        leader.sp -= Donation;
        leader.guildPoints += Donation;
        return true;
    }

    /// <summary>What stands against its next level, empty when it can be paid.</summary>
    public static string WhyNotRaise(QelSavedCharacter leader)
    {
        var level = GuildLevel.Of(leader.guildLevel);
        return leader.guildLevel >= GuildLevel.Highest ? "Bang hội đã đạt cấp tối đa (Cấp 5)!"
            : leader.guildPoints < level.NextPoints || leader.gold < level.NextGold
                ? $"Cần {level.NextPoints:N0} GP và {level.NextGold:N0} Vàng để thăng Bang Cấp {leader.guildLevel + 1}!"
                : "";
    }

    public static bool Raise(QelSavedCharacter leader)
    {
        var level = GuildLevel.Of(leader.guildLevel);
        if (WhyNotRaise(leader).Length > 0) return false;
        if (!leader.Purse.Pay(level.NextGold)) return false;
        leader.guildPoints -= level.NextPoints;
        leader.guildLevel++;
        return true;
    }

    public static void Disband(QelSavedCharacter leader)
    {
        leader.guildName = "";
        leader.guildLevel = 1;
        leader.guildPoints = 0;
    }
}
