/*
 * Puts one monster of each kind in front of the hero and takes it through a whole life: shown in
 * the target window, striking, struck, killed, looted and waiting to return. Ask gathers faults
 * instead of stopping, so one run names everything that is wrong with all kinds. Within lets game
 * time pass until something happens, and IsHeard tells whether a sound was played since it was
 * last asked.
 */
namespace Client.Tests;

/// <summary>One of each kind of monster is met, strikes, is struck, dies and leaves something behind.</summary>
public sealed class HuntStory(Adventure adventure) : IClassFixture<Adventure>
{
    QelWorldManager World => adventure.World;
    QelSavedCharacter Hero => adventure.Hero;
    readonly List<string> _faults = [];

    void Ask(bool isFine, string fault)
    {
        if (!isFine) _faults.Add(fault);
    }

    bool Within(double seconds, Func<bool> happens)
    {
        // Looks every tenth of a second. The condition is asked once more after the loop, so it
        // must bear being called again after it came true.
        for (double t = 0; t < seconds && !happens(); t += 0.1) adventure.Seconds(0.1);
        return happens();
    }

    bool IsHeard()
    {
        bool isHeard = Mixer.Current.Played.Exists(sound => sound.IsOneShot);
        // Forgets what was played, so that the next call hears only newer sounds.
        Mixer.Current.Played.Clear();
        return isHeard;
    }

    [Fact]
    public void EachKindOfMonsterIsFought()
    {
        World.TeleportToNearestMobCluster(selectNearest: false, showToast: false);
        adventure.Seconds(6);   // nobody is hurt right after an arrival
        foreach (var other in World.ActiveMobs) other.Node.SetActive(false);
        Hero.level = 80;
        foreach (var kind in QelWorldDatabase.Instance.Mobs) Fight(kind);
        Assert.True(_faults.Count == 0, string.Join('\n', _faults));
    }

    void Fight(QelMobDef kind)
    {
        string name = kind.code;
        var monster = adventure.PutMonster(kind, new(0, 0, 20));
        World.PlayerCtrl!.SelectMonster(monster);
        Ask(adventure.Robot.TextOf("TargetWindow/…/Name") == kind.name && kind.name.Length > 0, name + " has no name");
        foreach (string picture in new[] { "Gem", "GradeIcon" })
            Ask(adventure.Robot.Find("TargetWindow/…/" + picture).Get<Image>()!.Sprite != null, $"{name}: no {picture}");

        // Called only to drop the sounds made so far.
        IsHeard();
        // Enough health to outlive any kind, and full, so that any loss shows as a hit.
        Hero.hp = Hero.maxHp = 1_000_000;
        monster.NotifyAggroOnly(World.PlayerGo);
        Ask(Within(20, () => Hero.hp < Hero.maxHp), name + " never hits");
        Ask(IsHeard(), name + " strikes without a sound");

        int hp = monster.CurrentHp;
        // The single | makes him attack at each look, whatever the health is; only the monster's
        // lost health decides the result.
        Ask(Within(20, () => World.Combat!.TryNormalAttack(monster) | monster.CurrentHp < hp && monster.CurrentHp < hp), name + " cannot be hit");
        Ask(IsHeard(), name + " is struck without a sound");

        Rng.Source = () => 0;   // all that may fall falls
        monster.TakeDamage(int.MaxValue, false, World.PlayerGo);
        // Back to real chance before the next fight, which would otherwise roll 0 throughout.
        Rng.Source = Random.Shared.NextDouble;
        Ask(World.ActiveLootDrops.Count > 0, name + " leaves nothing");
        foreach (var drop in World.ActiveLootDrops.ToArray())
            Ask(World.PickupLootDrop(drop, byPet: false), $"{name}: {drop.Node.Name} cannot be picked up");
        // Makes room, so that a full bag isn't blamed on the next kind.
        Hero.inventory.Clear();
        Ask(Within(12, () => monster.AiState == QelMonsterState.Respawning), name + " lies there for ever");
        // Taken out while it waits, so that it doesn't come back during later fights.
        World.ActiveMobs.Remove(monster);
        EngineObject.Destroy(monster.Node);
    }
}
