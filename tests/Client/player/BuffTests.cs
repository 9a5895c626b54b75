/*
 * Checks how buffs live on the player's stats: how they are saved and restored, how their time
 * runs down, and which of them outlast death. PlayerBench supplies hero and stats, With adds a
 * buff and Seconds lets time pass. Saving takes two steps in order: SyncBuffsToCharData writes the
 * running buffs into the hero's data, and a later Bind reads them from there.
 */
namespace Client.Tests;

public class BuffTests
{
    [Fact]
    public void BuffsComeBackWithTheCharacter()
    {
        using var player = new PlayerBench();
        player.With(new() { skillId = 3, name = "Strong", strBonus = 4, remainingSec = 30, totalSec = 60 })
            .With(new() { skillId = 4, remainingSec = 1 })
            .With(new() { skillId = 5, isWallShield = true, wallShieldHp = 9 }).With(new() { skillId = 6, isHarmonyFieldBuff = true });
        player.Stats.SyncBuffsToCharData();
        // Going through JSON text makes sure that the fields are really written and read, and not
        // just shared in memory. Of the four buffs one returns: the wall, the harmony field and
        // the one with a single second left are dropped.
        var loaded = FieldJson.Read<QelSaveAccountStore>(FieldJson.WriteText(new QelSaveAccountStore { characters = [player.Hero] }))!.characters[0];
        player.Stats.Bind(loaded);
        var buff = Assert.Single(player.Stats.ActiveBuffs);
        Assert.Equal(("Strong", 30f, 60f, 24), (buff.name, buff.remainingSec, buff.totalSec, player.Stats.TotalStr));
    }

    [Theory]
    [InlineData(-986, "vé kỹ năng vàng", -987, 0, 0, 100)]
    [InlineData(-986, "lá thông", -986, 3, 0, 0)]
    [InlineData(-986, "vé thượng hạng", -986, 10, 100, 100)]
    [InlineData(-986, "vé", -986, 5, 50, 50)]
    [InlineData(-985, "", -985, 2, 0, 0)]
    public void OldTicketsAreCompleted(int id, string name, int expectedId, int str, int exp, int sp)
    {
        // The saved ticket lacks its strength, exp and sp bonuses; binding fills them in by id and
        // name, and may even change the id, as in the first row. The second buff, with half a
        // second left, is not restored, so one remains.
        var saved = new QelSavedActiveBuff { skillId = id, name = name, remainingSec = 600, totalSec = 9000, hpBonus = 1, dmgBonus = 1,
            phyAbsorbPct = 20 };
        using var player = new PlayerBench(hero: new() { activeBuffs = [saved, new() { skillId = 1, remainingSec = 0.5f }] });
        var buff = Assert.Single(player.Stats.ActiveBuffs);
        Assert.Equal((expectedId, str, exp, sp), (buff.skillId, buff.strBonus, buff.expBonusPct, buff.spBonusPct));
        Assert.Equal(expectedId == -987 ? 0 : 20, buff.magAbsorbPct);
    }

    [Fact]
    public void TimeIsCountedExactlyAndOnlyWhileItRuns()
    {
        using var player = new PlayerBench();
        QelActiveBuff week = new() { skillId = -986, remainingSec = 604800, totalSec = 604800 }, minute = new() { remainingSec = 60 },
            year = new() { skillId = -987, remainingSec = 31_536_000 },
            waiting = new() { skillId = -994, remainingSec = 1800, totalSec = 1800, isPaused = true },
            wall = new() { isWallShield = true, wallShieldHp = 5, wallMpDrainPerTick = 150, wallUpkeepIntervalSec = 2 };
        foreach (var buff in new[] { week, minute, year, waiting, wall }) player.With(buff);
        // The wall asks 150 mana every 2 seconds, so two payments fall due within these 5. The
        // paused buff keeps its 1800 throughout.
        player.Seconds(5);
        Assert.Equal((604795f, 55f, 1800f), (week.remainingSec, MathF.Round(minute.remainingSec, 2), waiting.remainingSec));
        Assert.DoesNotContain(wall, player.Stats.ActiveBuffs);   // the second payment failed
        player.Seconds(56);
        Assert.Equal([week, year, waiting], player.Stats.ActiveBuffs);
        // At this size a float moves in steps of 2, so after 61 seconds the exact 31,535,939 is
        // rounded to 31,535,940. Taking off one short frame at a time would change nothing, as
        // each result would round back to the old value.
        Assert.Equal(31_535_940, year.remainingSec);
    }

    [Fact]
    public void AListenerMayTakeBuffsWhileTimePasses()
    {
        using var player = new PlayerBench();
        var stats = player.Stats;
        for (int i = 0; i < 4; i++) player.With(new() { isWallShield = true, wallShieldHp = 5, wallMpDrainPerTick = 1, wallUpkeepIntervalSec = 1 });
        // The list is emptied from within the upkeep of the walls, so the code that walks over it
        // must bear its shrinking. Mana below 200 proves that a payment was made.
        stats.OnStatsChanged += stats.ActiveBuffs.Clear;
        player.Seconds(1.2);
        Assert.True(stats.CharData.mp < 200 && stats.ActiveBuffs.Count == 0);
    }

    [Fact]
    public void DeathTakesSkillsAndKeepsWhatWasBought()
    {
        using var player = new PlayerBench();
        player.With(new() { skillId = 7 }).With(new() { skillId = -986, expBonusPct = 50 })
            .With(new() { skillId = -1, isDisguise = true }).With(new() { isImbue = true });
        player.Hero.hp = 0;
        player.Stats.ReviveInTown();
        // The disguise goes although its id is negative like the ticket's, so the sign of the id
        // alone does not save a buff.
        Assert.Equal((-986, 140f, false), (Assert.Single(player.Stats.ActiveBuffs).skillId, player.Hero.hp, player.Stats.IsDead));
    }
}
