using System.Text.RegularExpressions;

namespace Client.Tests;

public sealed class HealTests
{
    /// <summary>The skill's own number was told, and with a strong staff three times as much came.</summary>
    [Theory]
    [InlineData(Mastery.Cleric, "CLERIC_HEAL_A", "", true)]
    [InlineData(Mastery.Cleric, "CLERIC_CURE_A", "cure", true)]
    [InlineData(Mastery.Water, "WATER_HEAL_A", "", false)]
    public void AHealGivesWhatItsTextTells(int mastery, string code, string kind, bool growsWithMagic)
    {
        using var arena = new Arena($$"""
            {"id":2,"code":"{{code}}_01","baseCode":"{{code}}","masteryId":{{mastery}},"skillType":"heal","subKind":"{{kind}}","healAmount":570,
            "reqWeapon1":255}
            """);
        (arena.Hero.strPoints, arena.Hero.intPoints) = (5000, 500);
        arena.World.Stats.Recalculate();
        arena.Hero.hp = 1000;
        string text = SkillNumbers.FormatSkillStatsVi(QelWorldDatabase.Instance.GetSkill(2)!, arena.World.Stats);
        int told = int.Parse(Regex.Match(text, @"\+(\d+)").Groups[1].Value);
        Assert.Equal(growsWithMagic, told > 600);
        Assert.True(arena.Combat.TryCastSkill(2, null, silent: true));
        arena.Seconds(1);
        Assert.Equal(1000 + told, arena.Hero.hp, 5f);   // he recovers a little meanwhile
    }
}
