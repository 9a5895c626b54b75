using Client;

namespace Bench;

// How long his mana lasts.
sealed partial class Hunter
{
    const double Readying = 20;   // seconds for what he calls upon himself before a fight

    /// <summary>
    /// Seconds until he lacks the mana for any of his attacks, against somebody who neither falls nor bites. He has no potion for it.
    /// </summary>
    public double LastsFor(double longest)
    {
        Hero.inventory.RemoveAll(entry => entry.itemId == _mana);
        Hero.autoBuyPotions = false;
        float least = Hero.autoAttackSkillIds.Min(id => QelWorldDatabase.Instance.GetSkill(id)!.mpCost);
        CallDummy();
        double clock = -Readying;
        for (; clock < longest && Hero.mp >= least; clock += Frame)
        {
            foreach (var monster in World.ActiveMobs) if (monster && !monster.IsUniqueBoss) monster.Node.SetActive(false);
            Hero.berserkPoints = 0;
            if (clock < 0) Hero.mp = Hero.maxMp;
            _host.Frame(Frame);
        }
        return clock;
    }

    /// <summary>Neither falls nor bites.</summary>
    void CallDummy() => Call(new()
    {
        code = _prey.code, name = _prey.name, bsr = _prey.bsr, level = _prey.level, maxHp = 2_000_000_000,
        phyDef = _prey.phyDef, magDef = _prey.magDef
    });
}
