namespace Client.Tests;

/// <summary>One of each kind of monster is met, strikes, is struck, dies and leaves something behind.</summary>
public sealed class HuntStory(Adventure adventure) : Story, IClassFixture<Adventure>
{
    protected override Adventure Adventure => adventure;

    [Fact]
    public void EachKindOfMonsterIsFought()
    {
        GoOutAlone();
        Hero.level = 80;
        var camp = World.PlayerGo.Position;
        foreach (var kind in QelWorldDatabase.Instance.Mobs)
        {
            World.PlayerGo.Position = camp;   // strong ones push
            Fight(kind);
        }
        End();
    }

    void Fight(QelMobDef kind)
    {
        string name = kind.code;
        var monster = adventure.PutMonster(kind, Ahead * 20);
        World.PlayerCtrl.SelectMonster(monster);
        Ask(Robot.TextOf("TargetWindow/…/Name") == kind.name && kind.name.Length > 0, name + " has no name");
        foreach (string picture in new[] { "Gem", "GradeIcon" })
            Ask(Robot.Find("TargetWindow/…/" + picture).Need<Image>().Sprite != null, $"{name}: no {picture}");

        IsHeard();
        Hero.hp = Hero.maxHp = 1_000_000;
        monster.NotifyAggroOnly(World.PlayerGo);
        Ask(Within(20, () => Hero.hp < Hero.maxHp), name + " never hits");
        Ask(Within(10, IsHeard), name + " strikes without a sound");

        int hp = monster.CurrentHp;
        Ask(Within(60, () =>
        {
            Hero.hp = Hero.maxHp = 1_000_000;   // a curse makes his numbers anew
            World.Combat.TryNormalAttack(monster);
            return monster.CurrentHp < hp;
        }), name + " cannot be hit");
        Ask(Within(10, IsHeard), name + " is struck without a sound");

        var chance = Rng.Source;
        Rng.Source = () => 0;   // all that may fall falls
        monster.TakeDamage(int.MaxValue, false, World.PlayerGo);
        Rng.Source = chance;
        Ask(World.ActiveLootDrops.Count > 0, name + " leaves nothing");
        foreach (var drop in World.ActiveLootDrops.ToArray())
            Ask(World.PickupLootDrop(drop, byPet: false), $"{name}: {drop.Node.Name} cannot be picked up");
        Hero.inventory.Clear();
        Ask(Within(12, () => monster.AiState == QelMonsterState.Respawning), name + " lies there for ever");
        Remove(monster);
    }
}
