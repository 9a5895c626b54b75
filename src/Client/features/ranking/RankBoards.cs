namespace Client;

/// <summary>The boards of the ranking: known names, and the player among them.</summary>
sealed partial class RankBoards(QelSavedCharacter ch, long[] donations)
{
    static readonly int[] JobTypes = [QelJobTradeSystem.JobTrader, QelJobTradeSystem.JobHunter, QelJobTradeSystem.JobThief];
    public static readonly string[] Associations = ["Thương Hội", "Hiệp Hội Bảo Tiêu", "Hội Đạo Tặc"];
    public static readonly string[] JobIcons = ["interface/ifcommon/com_job_merchant.png", "interface/ifcommon/com_job_hunter.png",
        "interface/ifcommon/com_job_thief.png"];

    static string Or(string? text, string otherwise) => string.IsNullOrWhiteSpace(text) ? otherwise : text;

    readonly string _name = Or(ch.characterName, "Lữ Khách"), _guild = Or(PlayerText.Name(ch.guildName), "Chưa có Bang");
    string JobName => Or(ch.jobAlias, _name);
    JobProgress Job(int sub) => JobProgress.Of(ch, JobTypes[sub]);

    public static string GetHonorGradeBadge(int rank) => $"interface/ifcommon/com_honor_level_{GradeOf(rank)}.png";
    public static string GetHonorGradeName(int rank) =>
        GradeOf(rank) switch { 1 => "Vua (King)", 2 => "Vàng (Gold)", 3 => "Bạc (Silver)", 4 => "Đồng (Copper)", _ => "Sắt (Bronze)" };
    static int GradeOf(int rank) => rank switch { <= 5 => 1, <= 15 => 2, <= 30 => 3, <= 40 => 4, _ => 5 };

    static Func<int, string> FiveMedals(string otherwise = "") => rank => rank <= 5 ? $"interface/ifcommon/com_honor_level_{rank}.png" : otherwise;

    public static (string Title, string Icon) GetFortressBattleRankInfo(int kills) => kills switch
    {
        >= 450 => ("Thống Lĩnh Chiến Trận", "icon/etc/rank_combat_commander.png"),
        >= 300 => ("Cấm Vệ Tinh Nhuệ", "icon/etc/rank_elite_guard.png"),
        >= 210 => ("Đội Trưởng Xung Kích", "icon/etc/rank_assault_leader.png"),
        >= 135 => ("Bách Phu Trưởng", "icon/etc/rank_centurion.png"),
        >= 75 => ("Tinh Binh Xung Kích", "icon/etc/rank_elite_assault_soilder.png"),
        >= 45 => ("Chiến Binh Xung Kích", "icon/etc/rank_assault_soilder.png"),
        _ => ("Tân Binh Công Thành", "icon/etc/rank_assault_soilder.png"),
    };

    public RankBoard Honor()
    {
        var rows = new List<RankRow>();
        foreach (var (name, race, level, graduates, guild, points) in Masters) Add(name, race, level, graduates, guild, points);
        Add(_name, ch.race, ch.level, Math.Max(0, ch.honorPoints / 60), _guild, ch.honorPoints).IsPlayer = true;
        return new RankBoard(["Hạng", "Người hướng dẫn", "Cấp", "Tốt nghiệp / Bang", "Điểm Danh Dự"], rows).Sorted(GetHonorGradeBadge);

        RankRow Add(string name, int race, int level, int graduates, string guild, int points)
        {
            rows.Add(new(name, race, points) { Third = $"{level}", Fourth = $"{graduates} đệ tử • {guild}", Fifth = $"{points:N0} điểm" });
            return rows[^1];
        }
    }

    public RankBoard Jobs(int sub)
    {
        var rows = new List<RankRow>();
        foreach (var (name, race, level, exp) in JobPeople[sub]) Add(name, race, level, exp);
        var own = Job(sub);
        Add(JobName, ch.race, own.Level, own.Exp).IsPlayer = true;
        return new RankBoard(["Hạng", "Biệt danh Nghề", "Cấp Nghề", "Danh hiệu Nghề", "Kinh nghiệm"], rows).Sorted(FiveMedals(JobIcons[sub]));

        RankRow Add(string name, int race, int level, long exp)
        {
            rows.Add(new(name, race, exp) { Third = $"Cấp {level}", Fourth = QelJobTradeSystem.GetJobTitleVi(JobTypes[sub], level, 0),
                Fifth = $"{exp:N0} EXP" });
            return rows[^1];
        }
    }

    public RankBoard Donations(int sub)
    {
        var rows = new List<RankRow>();
        foreach (var (name, race, level, gold) in Donors) Add(name, race, level, gold);
        Add(JobName, ch.race, Job(sub).Level, donations[sub]).IsPlayer = true;
        return new RankBoard(["Hạng", "Biệt danh Nghề", "Cấp Nghề", "Hiệp Hội", "Vàng Cống Hiến"],
            rows).Sorted(FiveMedals("icon/npc/fortress_manager.png"));

        RankRow Add(string name, int race, int level, long gold)
        {
            rows.Add(new(name, race, gold) { Third = $"Cấp {level}", Fourth = Associations[sub], Fifth = $"{gold:N0} Vàng" });
            return rows[^1];
        }
    }

    public RankBoard Siege()
    {
        var rows = new List<RankRow>();
        foreach (var (name, race, guild, kills) in Besiegers) Add(name, race, guild, kills);
        Add(_name, ch.race, _guild, ch.jobThievesKilled + ch.jobCaravansRobbed).IsPlayer = true;
        return new RankBoard(["Hạng", "Chiến Tướng", "Bang Hội", "Quân Hàm Công Thành", "Hạ Gục"], rows).Sorted();

        RankRow Add(string name, int race, string guild, int kills)
        {
            var (title, icon) = GetFortressBattleRankInfo(kills);
            rows.Add(new(name, race, kills) { Third = guild, Fourth = title, Fifth = $"{kills:N0} hạ gục", Badge = icon });
            return rows[^1];
        }
    }

    /// <summary>By level, by bosses, or by the arena.</summary>
    public RankBoard Top(int sub) => sub switch { 0 => Levels(), 1 => BossHunters(), _ => Arena() };

    RankBoard Levels()
    {
        var rows = new List<RankRow>();
        foreach (var (name, race, level, guild, exp) in LevelMasters) Add(name, race, level, guild, exp);
        Add(_name, ch.race, ch.level, _guild, ch.exp).IsPlayer = true;
        return new RankBoard(["Hạng", "Cao Thủ", "Cấp", "Bang Hội", "Kinh nghiệm"], rows).Sorted(FiveMedals());

        RankRow Add(string name, int race, int level, string guild, long exp)
        {
            rows.Add(new(name, race, level * 10_000_000_000 + exp) { Third = $"Cấp {level}", Fourth = guild, Fifth = $"{exp:N0}" });
            return rows[^1];
        }
    }

    RankBoard BossHunters()
    {
        var rows = new List<RankRow>();
        foreach (var (name, race, level, bosses, points) in Hunters) Add(name, race, level, bosses, points);
        var trophies = new BossTrophies(ch);
        Add(_name, ch.race, ch.level, trophies.Famous, trophies.Points).IsPlayer = true;
        return new RankBoard(["Hạng", "Thợ Săn Boss", "Cấp", "Boss Tiêu Biểu", "Điểm Săn Boss"], rows).Sorted(FiveMedals());

        RankRow Add(string name, int race, int level, string bosses, int points)
        {
            rows.Add(new(name, race, points) { Third = $"Cấp {level}", Fourth = bosses, Fifth = $"{points:N0} điểm" });
            return rows[^1];
        }
    }

    RankBoard Arena()
    {
        var rows = new List<RankRow>();
        foreach (var (name, race, team, guild, points) in Fighters) Add(name, race, team, guild, points);
        Add(_name, ch.race, "Đội A", _guild, ch.level * 10 + ch.honorPoints * 2).IsPlayer = true;
        return new RankBoard(["Hạng", "Đấu Sĩ KSARN", "Đội", "Bang Hội", "Điểm Đấu Trường"], rows).Sorted(FiveMedals());

        RankRow Add(string name, int race, string team, string guild, int points)
        {
            rows.Add(new(name, race, points) { Third = team, Fourth = guild, Fifth = $"{points:N0} điểm" });
            return rows[^1];
        }
    }
}
