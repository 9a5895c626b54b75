/*
 * Puts a level 30 hero at a fixed spot in the world, hides the HUD and offers steps that act on
 * monsters. The provoking, hurting, killing and status steps go to whichever monster the player
 * has selected, so one must be selected first. The job steps turn the hero into a hunter and call
 * up bandits and escorts, which the check then counts.
 */
using Client;

namespace Gallery;

/// <summary>Foxes on their meadow with a hero among them; monsters of each rank; and whom the trade jobs bring onto the road.</summary>
sealed class MonsterField : WorldExhibit
{
    /// <summary>
    /// Read afresh on each use, and nothing in this class makes the selection; without one the
    /// steps that use it throw.
    /// </summary>
    static QelMonsterAI Nearest => World.PlayerCtrl.SelectedMonster!;

    /// <summary>Before the south gate.</summary>
    protected override QelSavedCharacter Hero()
    {
        var hero = SampleHero.Create(level: 30);
        hero.posX = 407;
        hero.posY = -32.7f;
        hero.posZ = -130;
        hero.yawDeg = 150;
        hero.hasWorldPos = true;
        return hero;
    }

    protected override void Arrived() => World.Hud.HudRoot.SetActive(false);

    protected override void AddLines()
    {
        Step("provoke", () => Nearest.NotifyAggroOnly(World.PlayerGo));
        Step("hurt", () => Nearest.TakeDamage(20, false, World.PlayerGo));
        Step("kill", () => Nearest.TakeDamage(int.MaxValue, true, World.PlayerGo));
        Step("all ranks", () => World.SpawnTestGradeShowcase());
        foreach (string status in new[] { "burn", "freeze", "knockdown", "fear" })
            Step(status, () => Nearest.ApplyStatusEffect(status, 4, World.PlayerGo));
        Step("hunt bandits", () =>
        {
            WorkAs(QelJobTradeSystem.JobHunter);
            World.JobTrade.TryStartHunterPatrol(out _);
        });
        Step("hire guards", () => World.JobTrade.TryHireAlliedHunterEscort(out _));
        // Holds only while at least one bandit and one escort are active at the same time.
        Check("they have come", () => HasCome(JobRole.Bandit) && HasCome(JobRole.Escort));

        bool HasCome(int role) => World.JobTrade.CountActiveJobMobs(role) > 0;
    }

    /// <summary>
    /// The suit depends on gender and job, so the job is chosen first; the visuals are refreshed
    /// last, once the new suit is in the data.
    /// </summary>
    static void WorkAs(int job)
    {
        var hero = World.Stats.CharData;
        hero.jobType = job;
        hero.jobSuitId = QelWorldDatabase.Instance.GetItemByCode(QelJobTradeSystem.GetStarterSuitCode(0, hero.gender, job))!.id;
        World.RefreshPlayerEquipmentVisuals(true);
    }
}
