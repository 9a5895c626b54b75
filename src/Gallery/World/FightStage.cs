/*
 * Starts a hero beside a pack of weak monsters and tests two ways to fight: plain attacks and a
 * skill. Each step stores the monster that the game selected in _prey, and the check after it
 * reads that field, so steps and checks have to run in the order they are added.
 */
using Client;

namespace Gallery;

/// <summary>A hero among the monsters of a hunting ground. One falls to blows of the sword, one is cut by a skill.</summary>
sealed class FightStage : WorldExhibit
{
    internal const int ThreeCuts = 257011;
    QelMonsterAI? _prey;

    protected override QelSavedCharacter Hero()
    {
        var hero = SampleHero.Create(level: 15);
        var world = QelWorldDatabase.Instance;
        var town = new Vector3(hero.posX, 0, hero.posZ);
        // A mob missing from the database gives null, and null <= 2 is false, so its pack drops
        // out too.
        var pack = world.GetCityMobSpawns(hero.cityId).Where(pack => world.GetMob(pack.mobId)?.level <= 2)
            .MinBy(pack => Vector3.Distance(QelWorldDatabase.Position(pack.pos) ?? default, town))!;
        hero.hasWorldPos = true;
        hero.posX = pack.pos[0] + 30;
        hero.posY = pack.pos[1];
        hero.posZ = pack.pos[2] + 30;
        return hero;
    }

    protected override void Arrived() => World.ActivateReviveUntouchable(1, isResurrection: false);

    protected override void AddLines()
    {
        Step("attack", () =>
        {
            World.PlayerCtrl.TargetNearestAndAttack(300, null);
            _prey = World.PlayerCtrl.SelectedMonster;
        });
        // False also when nothing was selected or the body is already gone, so it has to be seen
        // while the body lies there.
        Check("it dies", () => _prey && _prey.IsDead);
        Step("use a skill", () =>
        {
            // Without a target and with null passed on, the skill has to find its own prey, which
            // is then read back.
            World.PlayerCtrl.ClearTarget();
            World.Combat.TryCastSkill(ThreeCuts, null, silent: false);
            _prey = World.PlayerCtrl.SelectedMonster;
        });
        Check("three cuts leave little of another", () => _prey && _prey.CurrentHp < _prey.EffectiveMaxHp / 2);
    }
}
