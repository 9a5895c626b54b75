/*
 * Puts a hero in front of one kind of boss and offers camera views and blows as steps. Kind is
 * settled first, from the environment or by default; Hero takes its level and its spawn place from
 * it, and Boss finds the living monster of that kind in the world each time it is asked. A handler
 * on every tick keeps the hero's health full, so the fight can go on as long as one likes.
 */
using Client;

namespace Gallery;

/// <summary>A hero of its level in the lair of a great boss, whom nothing kills. BOSS=2002 names another than the first one.</summary>
sealed class BossStage : WorldExhibit
{
    const int Plenty = 1_000_000;
    const float Apart = 44;

    /// <summary>
    /// Read once, when the class is first used. A missing BOSS, or one that is no number, gives
    /// 1954; the id must exist in the database.
    /// </summary>
    static readonly QelMobDef Kind = QelWorldDatabase.Instance.GetMob(int.TryParse(Environment.GetEnvironmentVariable("BOSS"), out int id) ? id
        : 1954)!;

    /// <summary>
    /// The bare monster in the test skips those already destroyed but still in the list.
    /// </summary>
    static QelMonsterAI? Boss => World.ActiveMobs.Find(monster => monster && monster.Def.id == Kind.id);

    protected override QelSavedCharacter Hero()
    {
        var hero = SampleHero.Create(level: Kind.level);
        // The first pack of this kind in any city; First throws if the boss has no spawn place.
        var lair = QelWorldDatabase.Instance.Cities.SelectMany(city => QelWorldDatabase.Instance.GetCityMobSpawns(city.id)).First(pack
            => pack.mobId == Kind.id);
        hero.cityId = lair.cityId;
        hero.posX = lair.pos[0];
        hero.posY = lair.pos[1];
        hero.posZ = lair.pos[2] - Apart;
        hero.hasWorldPos = true;
        return hero;
    }

    protected override void Arrived()
    {
        World.ActivateReviveUntouchable(1, isResurrection: false);
        World.Hud.HudRoot.SetActive(false);
        Look(200, 62);
    }

    protected override void AddLines()
    {
        Loop.On(Phase.Tick, () =>
        {
            // The maximum is raised too, so health never stands above it. World.Stats is tested
            // because ticks may come while there is no hero.
            if (World.Stats && World.Stats.CharData is { } hero) hero.hp = hero.maxHp = Plenty;
        });
        Step("provoke", () => Boss!.NotifyAggroOnly(World.PlayerGo));
        Step("from afar", () => Look(180, 330));
        Step("near", () => Look(200, 62));
        Step("from the side", () => Look(270, 90));
        Step("from above", () => Look(180, 190, pitch: 50));
        // Takes off all but 38% of the full health, whatever is left now: of 10000 with 9000 left,
        // the blow is 5200.
        Step("half dead", () => Boss!.TakeDamage(Boss!.CurrentHp - (int)(0.38f * Boss!.EffectiveMaxHp), isCrit: false, World.PlayerGo));
        // A thousand million, which still fits an int.
        Step("last blow", () => Boss!.TakeDamage(Plenty * 1000, isCrit: false, World.PlayerGo));
        Check("it is at home", () => Boss);
    }

    static void Look(float yaw, float boom, float pitch = 14)
    {
        var camera = World.WorldCam;
        camera.YawDeg = yaw;
        camera.PitchDeg = pitch;
        camera.TargetBoom = boom;
    }
}
