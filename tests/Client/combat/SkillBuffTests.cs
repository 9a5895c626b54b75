/*
 * Pins down how a skill definition becomes an active buff, and when a new buff drives out an old
 * one. Create builds a plain buff skill, lets the test change it and returns what SkillBuffs makes
 * of it, so each assertion shows the effect of a few fields. The later tests compare a skill with
 * a buff already there, by skill id, slot and family, once for casting and once for the bot's
 * choice.
 */
namespace Client.Tests;

public sealed class SkillBuffTests
{
    /// <summary>
    /// The change runs after the defaults are set, so a test can override the type and the 30
    /// seconds as well as add fields.
    /// </summary>
    static QelActiveBuff Create(Action<QelSkillDef> with, float stealthBonus = 0, int blessing = 0)
    {
        var sk = new QelSkillDef { id = 7, skillType = "buff", buffDurationSec = 30 };
        with(sk);
        return SkillBuffs.Create(sk, stealthBonus, blessing);
    }

    [Fact]
    public void ABuffGivesWhatItsSkillSays()
    {
        // A duration of 0 means 20 seconds, and the stealth bonus comes on top: 20 + 3 = 23 in the
        // next line.
        Assert.Equal(20, Create(sk => sk.buffDurationSec = 0).totalSec);
        Assert.Equal(23, Create(sk => (sk.buffDurationSec, sk.subKind) = (0, "Stealth"), stealthBonus: 3).remainingSec);
        Assert.Equal(6, Create(sk => sk.evadeBonus = 5).defBonus);   // what gives nothing else hardens the skin
        Assert.Equal(0, Create(sk => sk.subKind = "mp_shield").defBonus);
        // The blessing raises 10 by 25 percent to 12.5, of which 12 is kept. A negative bonus and
        // another mastery are left as they are, as the next two lines show.
        Assert.Equal(12, Create(sk => (sk.masteryId, sk.defBonus) = (516, 10), blessing: 25).defBonus);
        Assert.Equal(-5, Create(sk => (sk.masteryId, sk.defBonus) = (516, -5), blessing: 25).defBonus);
        Assert.Equal(10, Create(sk => (sk.masteryId, sk.defBonus) = (273, 10), blessing: 25).defBonus);
        // An imbue gives the middle of its range, (10 + 20) / 2 = 15. The same range on a plain
        // buff gives just 6.
        Assert.Equal(15, Create(sk => (sk.skillType, sk.minBonusDmg, sk.maxBonusDmg) = ("imbue", 10, 20)).dmgBonus);
        Assert.Equal(6, Create(sk => (sk.minBonusDmg, sk.maxBonusDmg) = (10, 20)).dmgBonus);
        Assert.Equal(28, Create(sk => sk.code = "SKILL_EU_BARD_MARCH_01").speedBonusPct);
        // The 300 must not show up as extra health, and the wall gets 500, not 300. Its upkeep
        // comes every 5 seconds although the skill says 800 ms.
        var wall = Create(sk => (sk.masteryId, sk.subKind, sk.hpPassiveBonus, sk.dotIntervalMs) = (273, "wall", 300, 800));
        Assert.Equal((500, 0, 5f, true, "csk_cold_hosin_hit.wav"),
            (wall.wallShieldHp, wall.hpBonus, wall.wallUpkeepIntervalSec, wall.isPhysicalWall, wall.wallDefenseSfx));
    }

    /// <summary>Slot and family of the new buff, those of the old one, and whether that goes.</summary>
    [Theory]
    [InlineData(0, "F", 0, "F", true)]
    [InlineData(0, "F", 5, "F", true)]
    [InlineData(3, "F", 3, "other", true)]
    [InlineData(3, "F", 4, "F", false)]   // a slot of its own beats the family
    [InlineData(0, "", 0, "", false)]
    [InlineData(0, "F", 0, "f", false)]
    public void ANewBuffTakesThePlaceOfItsLike(int slot, string family, int oldSlot, string oldFamily, bool goes)
    {
        var sk = new QelSkillDef { id = 7, skillType = "buff", overlapSlot = slot, buffFamily = family };
        // The old buff has another skill id, so only slot and family can decide here.
        Assert.Equal(goes, SkillBuffs.Supersedes(sk, new() { skillId = 8, overlapSlot = oldSlot, buffFamily = oldFamily }));
        // The same skill replaces itself whatever the slot and family, even where the row above
        // says that nothing goes.
        Assert.True(SkillBuffs.Supersedes(sk, new() { skillId = 7 }));
    }

    /// <summary>The bot knows several hawks, of which only one can be there.</summary>
    [Theory]
    [InlineData(8, "hawk", true)]
    [InlineData(6, "hawk", false)]   // the later form takes its place, once
    [InlineData(8, "wind", false)]
    public void TheBotLeavesTheLaterFormOfAFamilyAlone(int there, string family, bool stays) =>
        Assert.Equal(stays, QelPlayerController.IsBetterOfItsFamily(new() { skillId = there, buffFamily = family },
            new() { id = 7, skillType = "buff", buffFamily = "hawk" }));
}
