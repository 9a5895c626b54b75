/*
 * Compares three hunts of equal length at each level: the healer alone, with a friend while she
 * has just one attack, and with the friend and all her attacks. Run takes kills and potions from
 * the hunts' results, but learns about heals, falls, mana and the foes' targets by sampling the
 * world in the look callback. Each hunter is disposed before the next is made.
 */
using Client;
using GameData;

namespace Bench;

/// <summary>A healer and one swordsman: they hunt faster than she does alone, he needs her, and with her he stands.</summary>
sealed class Healers : ITopic
{
    const int Cleric = 518;
    const double Time = 600;   // seconds

    public void Run(Table table)
    {
        var build = Array.Find(Fighter.Builds, build => build.Mastery == Cleric)!;
        foreach (int level in Asked.Levels(32, 62))
        {
            Hunt alone;
            // The inner block ends this hunt's world before another hunter begins; only its result
            // is kept.
            using (var lonely = new Hunter(new(build, level))) alone = lonely.HuntFor(Time);
            float sparing = ManaWithOneAttack(new(build, level));
            using var healer = new Hunter(new(build, level));
            healer.Invite(1);
            // Taken after Invite, which fills the party; the callback below reads the health of
            // this same member throughout.
            var friend = QelWorldManager.Instance.Hud.MenuFeatures.ActivePartyMembers[1];
            float last = 1, mended = 0, least = 1;
            int heals = 0, falls = 0, looks = 0, onHer = 0, onFriend = 0;   // foes, in each look
            float leastMana = 1, mana = 0;
            var hunt = healer.HuntFor(Time, look: () =>
            {
                float now = friend.hpPct, share = healer.Hero.mp / healer.Hero.maxMp;
                (looks, mana, leastMana) = (looks + 1, mana + share, MathF.Min(leastMana, share));
                var world = QelWorldManager.Instance;
                // Each engaged foe counts once per look, so the two sums weigh time and not the
                // number of foes. Whoever isn't after her is counted as after the friend.
                foreach (var foe in world.ActiveMobs)
                    if (foe && !foe.IsDead && foe.Node.IsActive && foe.IsEngaged)
                    {
                        if (foe.IsAfter(world.PlayerGo)) onHer++;
                        else onFriend++;
                    }
                // Only a jump of more than 2% between two looks is a heal: 0.50 to 0.80 adds one
                // heal and 0.30 mended, while slow recovery stays out because last moves along.
                if (now > last + 0.02f)
                {
                    heals++;
                    mended += now - last;
                }
                // Counts the step down to zero, so a friend who lies there for many looks has
                // fallen once.
                if (now == 0 && last > 0) falls++;
                (last, least) = (now, MathF.Min(least, now));
            });
            Console.WriteLine($"  level {level}: {alone.Kills:0} kills alone with {alone.Potions} potions, {hunt.Kills:0} together, {hunt.Deaths} deaths, {hunt.Potions} potions; "
                + $"the friend was mended {heals} times, {mended:0.0} healths in all, least {least:P0}, fell {falls} times");
            Console.WriteLine($"  her mana: {mana / looks:P0} as a rule, least {leastMana:P0} of {healer.Hero.maxMp:0}; least {sparing:P0} with one attack");
            Console.WriteLine($"  {(double)onFriend / Math.Max(onHer + onFriend, 1):P0} of the time a foe is after the friend, not after her");
            // Smaller is better: 60 kills alone against 100 together give 0.6. Math.Max keeps a
            // hunt without kills from dividing by zero.
            table.Figure($"of what a healer of {level} kills alone, by two", 0.75, alone.Kills / Math.Max(hunt.Kills, 1), "");
            table.Figure($"seconds from one heal to the next at {level}", 15, Time / Math.Max(heals, 1), "s");
            table.Figure($"falls of the friend in ten minutes at {level}", 2, falls, "");
        }
    }

    /// <summary>The least that is left to her who keeps it for healing.</summary>
    static float ManaWithOneAttack(Fighter fighter)
    {
        // Keeps only the second entry of her attack list, so the build must bring at least two.
        using var healer = new Hunter(fighter, hero => hero.autoAttackSkillIds = [hero.autoAttackSkillIds[1]]);
        healer.Invite(1);
        float least = 1;
        healer.HuntFor(Time, look: () => least = MathF.Min(least, healer.Hero.mp / healer.Hero.maxMp));
        return least;
    }
}
