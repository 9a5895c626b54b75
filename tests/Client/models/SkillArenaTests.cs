/*
 * Covers the three decisions behind the picture of the skill window. ArenaLayout.Of turns the
 * fields of a skill into a mode and a number of targets, QelSkillPreviewStage plays the effects
 * while its window is open, and ResolveWeaponAndShieldForSkill picks what the caster holds. The
 * first needs nothing but its input; the other two read real content.
 */
namespace Client.Tests;

/// <summary>The picture of the skill window.</summary>
public sealed class SkillArenaTests : IDisposable
{
    readonly Host _host = Host.Headless();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// A chain shows one target more than it may jump to, up to a limit: 2 gives 3, but 5 gives 4
    /// among enemies and 3 among allies. A trap becomes an area around the caster, though its shape
    /// isn't a circle.
    /// </summary>
    [Theory]
    [InlineData("attack", "", "", "enemy", 0, 0, "Single", 1)]
    [InlineData("attack", "", "chain", "enemy", 0, 2, "Chain", 3)]
    [InlineData("attack", "", "chain", "enemy", 0, 5, "Chain", 4)]
    [InlineData("heal", "", "chain", "ally", 0, 5, "Chain", 3)]
    [InlineData("attack", "", "front_cone", "enemy", 0, 0, "FrontCone", 4)]
    [InlineData("attack", "", "circle", "enemy", 90, 0, "TargetAoe", 5)]
    [InlineData("attack", "trap", "trap", "enemy", 90, 0, "SelfAoe", 5)]
    [InlineData("buff", "", "", "party", 0, 5, "SelfAoe", 3)]
    [InlineData("buff", "", "", "", 0, 0, "Single", 1)]   // it wants a target: somebody is helped
    [InlineData("attack", "Teleport", "", "enemy", 0, 0, "Teleport", 0)]
    [InlineData("passive", "", "", "self", 0, 0, "SelfOnly", 0)]
    public void EachKindOfSkillHasItsArena(string type, string kind, string shape, string scope, float radius, int most, string mode, int targets)
    {
        var arena = ArenaLayout.Of(new() { skillType = type, subKind = kind, aoeShape = shape, targetScope = scope, aoeRadius = radius,
            maxTargets = most });
        Assert.Equal((mode, targets), (arena.Mode.ToString(), arena.Targets.Length));
    }

    [Fact]
    public void ASkillPlaysAndAClosedWindowLeavesNothingOfIt()
    {
        RealContent.Use();
        QelModelMetadata.AddToNewModels();
        var window = new UiNode("Window");
        var stage = new Node("Stage").Add<QelSkillPreviewStage>();
        // The stage follows this window, which is how it learns below that it was closed.
        stage.BindWindow(window);
        var skills = QelWorldDatabase.Instance.Skills;
        stage.SetVisible(true);
        foreach (string code in new[] { "CH_SWORD_CHAIN_A_01", "EU_WIZARD_PSYCHICA_LIGHT_A_01", "EU_WIZARD_FIREA_POINT_B_01", "CH_WATER_HEAL_A_01",
            "CH_BOW_CHAIN_A_01" })
        {
            stage.ShowSkill(null, skills.First(skill => skill.code.EndsWith(code, StringComparison.Ordinal)));
            int most = 0;
            for (int i = 0; i < 60; i++)
            {
                _host.Frame(0.04);
                // The highest count is kept, because an effect may begin late or be over before
                // the 2.4 seconds are.
                most = Math.Max(most, Playing().Count);
            }
            Assert.True(most > 0, code);
        }

        window.SetActive(false);
        // One frame lets the stage notice that its window is closed.
        _host.Frame();
        Assert.Empty(Playing());
        Assert.False(Scene.Roots[Scene.Roots.Count - 1].IsActive);
        // The spawn layer is static, so it must be back at -1 or later effects would still be
        // given the layer of the preview.
        Assert.Equal(-1, QelEfpRuntime.CurrentSpawnLayer);
    }

    static List<QelEfpGraphInstance> Playing()
    {
        List<QelEfpGraphInstance> all = [];
        // Inactive nodes count too, so an effect that was merely hidden is still found as a
        // leftover.
        foreach (var root in Scene.Roots) root.Collect(all, alsoInactive: true);
        return all;
    }

    [Fact]
    public void TheCasterHoldsWhatTheSkillNeeds()
    {
        RealContent.Use();
        // A character without a weapon gets one chosen for the mastery, which gives the hero below
        // a sword that fits.
        int swordOf(QelRace race) => Weapon(new(), race, 257).Weapon;
        var hero = new QelSavedCharacter { weaponId = swordOf(QelRace.China), shieldId = 999 };
        // What the hero already holds fits the mastery, so both ids come back unchanged, even a
        // shield with an id as arbitrary as 999.
        Assert.Equal((hero.weaponId, 999), Weapon(hero, QelRace.China, 257));
        // The sword doesn't fit this mastery, so another weapon replaces it and the shield goes.
        var (spear, none) = Weapon(hero, QelRace.China, 258);
        Assert.Equal(4, QelDatabase.Instance.GetItemById(spear)!.TypeId4);
        Assert.Equal(0, none);
        // Without any character a weapon and shield are still chosen.
        Assert.True(Weapon(null, QelRace.China, 257).Shield > 0);
        Assert.True(Weapon(null, QelRace.Europe, 513, needsShield: true).Shield > 0);   // of a mastery of two-handed swords

        static (int Weapon, int Shield) Weapon(QelSavedCharacter? ch, QelRace race, int mastery, bool needsShield = false) =>
            QelSkillPreviewStage.ResolveWeaponAndShieldForSkill(ch, race, new() { masteryId = mastery, reqShield = needsShield });
    }
}
