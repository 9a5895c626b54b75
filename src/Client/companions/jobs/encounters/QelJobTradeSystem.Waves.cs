namespace Client;

// Who comes, how many and how strong.
public sealed partial class QelJobTradeSystem
{
    const int LeastLevelOfAll = 20;

    /// <param name="Least">Fewest of them.</param>
    /// <param name="Most">Most of them.</param>
    /// <param name="Captains">How many lead them.</param>
    /// <param name="CaptainLevel">Above the player's level.</param>
    /// <param name="Level">The others' above the player's.</param>
    readonly record struct Squad(int Least, int Most, int Captains, int CaptainLevel, int Level);

    static readonly Squad[] Ambushes = [new(1, 2, 0, 0, -2), new(2, 3, 1, 2, -1), new(4, 5, 1, 2, -1), new(5, 7, 2, 2, 1)];   // from 2 stars on
    static readonly Squad[] Patrols = [new(1, 2, 0, 0, 0), new(2, 2, 0, 0, 0), new(3, 3, 1, 2, 0), new(4, 5, 1, 2, 0), new(5, 7, 2, 2, 1)];
    static readonly Squad Raid = new(3, 4, 1, 2, -1);

    // Who is still alive. Some leave the road without a fight: near a town, or when the player travels.
    public int ActiveMissionThievesRemaining => CountActiveJobMobs(JobRole.Bandit);
    public int ActiveMissionCaravanRemaining => CountActiveJobMobs(JobRole.Trader) + CountActiveJobMobs(JobRole.Guard);

    public int CountActiveJobMobs(int role)
    {
        int count = 0;
        foreach (var monster in _wm.ActiveMobs) if (monster && !monster.IsDead && monster.JobNpcRole == role) count++;
        return count;
    }

    int Spawn(int role, string name, int levelOffset, bool isCaptain, int stars, int archetype)
    {
        int template = JobRole.IsHunter(role) ? JobNpcKind.GuardMob : JobNpcKind.ThiefMob;
        int level = Math.Clamp(Member!.level + levelOffset, LeastLevelOfAll, JobNpcKind.HighestLevel);
        return _wm.SpawnDynamicJobNpc(template, name, level, isCaptain ? 1 : 0, role, stars, role != JobRole.Escort, archetype) ? 1 : 0;
    }

    /// <returns>How many found a place.</returns>
    int SpawnSquad(in Squad squad, int role, int stars, string captain, string other)
    {
        int wanted = Rng.Range(squad.Least, squad.Most + 1), first = Rng.Range(0, 10), came = 0;
        int captains = squad.Most == 3 && wanted == 2 ? 0 : squad.Captains;
        for (int i = 0; i < wanted; i++)
        {
            bool leads = i < captains;
            var (name, level) = leads ? (captain, squad.CaptainLevel) : (other, squad.Level);
            came += Spawn(role, name, level, leads, stars, (first + 2 * i) % 10);
        }
        return came;
    }

    /// <param name="job">The player's: thieves come for a trader, hunters for a thief, bandits for a hunter.</param>
    /// <param name="tier">1 to 5 stars.</param>
    /// <param name="warnMsg">Told when bandits have come.</param>
    public void BeginPendingJobWave(int job, int tier, string warnMsg)
    {
        if (!_wm.PlayerGo) return;
        int came = job switch
        {
            JobTrader => SpawnAmbushThiefWave(tier),
            JobThief => SpawnHunterCounterPatrolWave(tier),
            _ => SpawnDynamicHunterBanditRaid(),
        };
        if (came == 0) return;
        if (job == JobHunter && warnMsg.Length > 0) Announce(warnMsg, "ambush");
        var place = _wm.PlayerGo.Position + _wm.PlayerCtrl.VisualForward with { Y = 0 } * 48;
        place.Y = QelWorldManager.SampleTerrainY(place, place.Y, terrainOnly: false);
        QelEfpRuntime.SpawnPhaseEfp("system/system_tk_appear_summon.efp", place + new Vector3(0, 2, 0), Quaternion.Identity,
            job == JobThief ? new(0.38f, 0.72f, 1) : new(0.95f, 0.3f, 0.85f), 2.2f, scaleMult: 1.15f);
        QelEfpRuntime.SpawnPhaseEfp("system/system_apear.efp", place + new Vector3(0, 1.5f, 0), Quaternion.Identity, new(1, 0.94f, 0.55f), 1.6f);
    }

    int SpawnAmbushThiefWave(int stars)
    {
        if (stars < 2) return 0;
        string sign = FormatStars(stars);
        var squad = Ambushes[Math.Min(stars, 5) - 2];
        int came = SpawnSquad(squad, JobRole.Ambusher, stars, $"[Thủ Lĩnh Đạo Tặc {sign}]", $"[Đạo Tặc {sign}]");
        if (came > 0) Alarm($"CẢNH BÁO PHỤC KÍCH! {came} NPC Đạo Tặc xuất hiện chặn đánh thương đoàn {sign}!", "warning");
        return came;
    }

    int SpawnHunterCounterPatrolWave(int threatTier)
    {
        int tier = Math.Clamp(threatTier, 1, 5);
        string sign = FormatStars(tier);
        int came = SpawnSquad(Patrols[tier - 1], JobRole.Guard, tier, $"[Đội Trưởng Bảo Tiêu {sign}]", $"[Bảo Tiêu Truy Bắt {sign}]");
        if (came > 0)
            Alarm($"BÁO ĐỘNG BẢO TIÊU! {came} NPC Bảo Tiêu tuần tra ({sign}) đã phát hiện Đạo Tặc [{PlayerText.Name(Member!.jobAlias)}]!", "job");
        return came;
    }

    int SpawnDynamicHunterBanditRaid() => SpawnBandits(Raid);

    int SpawnBandits(in Squad squad) => SpawnSquad(squad, JobRole.Bandit, 3, "[Đầu Mục Đạo Tặc Truy Nã]", "[Đạo Tặc Cướp Thương Đoàn]");

    void Alarm(string text, string kind)
    {
        QelAudioManager.Instance.PlayBerserkReady();
        Announce(text, kind);
    }
}
