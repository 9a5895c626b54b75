/*
 * Plays spell effects around a hero by calling the effect classes directly, mostly without a real
 * cast. Arrived picks up to three nearby monsters, lines them up before the hero and stores them
 * in _targets, which nearly all the attack steps index. Shoot, Ail and Bless wrap the three common
 * cases: a projectile, a status on a body and a buff on the hero. Skills are found by their exact
 * code, so a code missing from the database breaks its step on the press.
 */
using Client;

namespace Gallery;

/// <summary>A hero among monsters: all that flies, hangs on bodies, lies on the ground and rewards.</summary>
sealed class SpellField : WorldExhibit
{
    static readonly Vector3 Chest = new(0, 9, 0);

    List<QelMonsterAI> _targets = [];

    static Node Me => World.PlayerGo;
    QelCharacterAssembler Figure => World.PlayerCtrl.Assembler;
    /// <summary>
    /// Where projectiles start: chest height, nine units up, and four units ahead along the way the
    /// figure faces, worked out anew for each shot.
    /// </summary>
    Vector3 From => Me.Position + Chest + World.PlayerCtrl.VisualForward * 4;

    protected override QelSavedCharacter Hero() => HeroAfield("china/weapon/spear_04");

    static QelSkillDef Skill(string code) => Array.Find(QelWorldDatabase.Instance.Skills, skill => skill.code == code)!;

    protected override void Arrived()
    {
        var hero = Me.Position;
        // The three nearest active monsters, or fewer if the field has fewer. The steps that name
        // target 1 or 2 rely on all three.
        _targets = [.. World.ActiveMobs.Where(monster => monster.Node.IsActive)
            .OrderBy(monster => Vector3.Distance(monster.Node.Position, hero)).Take(3)];
        float[] yaws = [-14, 3, 20];
        for (int i = 0; i < _targets.Count; i++)
        {
            // Each monster stands farther off than the last, at 55, 69 and 83 units, turned by its
            // own yaw so that none hides another. There are as many yaws as targets taken above.
            var place = hero + Vector3.Transform(new(0, 0, 55 + i * 14), Angles.Yaw(yaws[i]));
            // The height is sampled after the move sideways, because the ground there need not be
            // level with the hero.
            _targets[i].Node.Position = place with { Y = QelWorldManager.SampleTerrainY(place, place.Y, terrainOnly: false) };
            _targets[i].Node.Rotation = Angles.FaceModel(hero - place);
        }
        // Looks at the middle monster, three degrees off the world's Z axis, so the other two lie
        // to either side.
        World.PlayerCtrl.FaceTowards(_targets[1].Node.Position);
        World.WorldCam.YawDeg = 180;
        World.Hud.HudRoot.SetActive(false);
        SetHour(12);
    }

    protected override void AddLines()
    {
        Step("arrow", () => Shoot("SKILL_CH_BOW_CHAIN_A_01", 0.5f));
        Step("bolts", () =>
        {
            Shoot("SKILL_EU_WIZARD_FIREA_POINT_A_01", 0.6f);
            Shoot("SKILL_CH_WATER_CANCEL_A_01", 0.6f, 1);
            Shoot("SKILL_EU_WARLOCK_DRAIN_A_01", 0.6f, 2);
        });
        Step("meteor", () => Shoot("SKILL_EU_WIZARD_FIREA_POINT_B_01", 0.6f, 1));
        Step("chain lightning", () => QelEfpRuntime.SpawnWizardChainLightning(Skill("SKILL_EU_WIZARD_PSYCHICA_LIGHT_A_01"), From, _targets, default,
            new(0.7f, 0.85f, 1), 260, null));
        Step("sword chain", () => QelEfpRuntime.SpawnChainBounceSwordProjectile(Skill("SKILL_CH_SWORD_SPECIAL_A_B_01"), From, _targets, default,
            Color.White, 220, null));
        Step("spear",
            () => QelEfpRuntime.SpawnPiercingSpearProjectile(Skill("SKILL_CH_SPEAR_SHOOT_A_01"), From, World.PlayerCtrl.VisualForward, 130, 280,
            new(1, 0.8f, 0.4f), _targets, null));
        Step("statuses", () => Ail("burn", "freeze", "stun"));
        Step("other statuses", () => Ail("poison", "stone", "sleep"));
        Step("fire buff", () => Bless("SKILL_CH_FIRE_SHIELD_A_01"));
        Step("ice buff", () => Bless("SKILL_CH_COLD_GANGGI_A_01"));
        Step("speed buff", () => Bless("SKILL_EU_BARD_SPEEDUPA_MOVE_A_01"));
        Step("wall", () => Bless("SKILL_CH_COLD_BINGBYEOK_A_01"));
        Step("trap", () => QelEfpRuntime.SpawnGroundTrap(Skill("SKILL_EU_WIZARD_FIREA_TRAP_A_01"), Me.Position + World.PlayerCtrl.VisualForward * 30,
            new(1, 0.6f, 0.3f), null));
        Step("waves", () => QelEfpRuntime.SpawnRadialGroundWaves("skill/own_groundring_ice.efp", Me.Position, 80, 8, 1.2f, new(0.6f, 0.9f, 1)));
        Step("swing", () =>
        {
            Figure.PlaySkillAction("", 2, World.Stats.CharData.weaponId);
            QelVfxPlayer.SpawnMirageSlashTrail(Skill("SKILL_EU_WARRIOR_SLASH_A_01"), Figure, 0.7f, 45);
        });
        Step("orbs", () => QelVfxPlayer.SpawnKillSpiritOrbs(_targets[1].Node.Position + Chest, Me, 60000, 1200, 60, isUniqueBoss: false));
        Step("new level", () => QelVfxPlayer.SpawnLevelUpPillar(Me, 1));
        // The buff is entered before the hawk is asked for, and both last 60 seconds.
        Step("hawk", () =>
        {
            Bless("SKILL_CH_BOW_CALL_A_01");
            QelEfpRuntime.EnsureHawkCompanion(World, Skill("SKILL_CH_BOW_CALL_A_01"), 60);
        });
        // Relative, like the two zoom steps, so each press goes further; six presses bring the
        // camera full circle.
        Step("from the side", () => World.WorldCam.YawDeg -= 60);
        Step("nearer", () => World.WorldCam.AdjustZoom(-35));
        Step("farther", () => World.WorldCam.AdjustZoom(60));
        Step("night", () => SetHour(23));
        Check("three monsters stand there", () => _targets.Count == 3);
    }

    /// <summary>
    /// The goal's position is taken at the shot, and its node is handed over as well. The target is
    /// an index into _targets, the nearest monster by default.
    /// </summary>
    void Shoot(string skill, float seconds, int target = 0)
    {
        var def = Skill(skill);
        var goal = _targets[target].Node;
        QelEfpRuntime.SpawnProjectileWithEfp(def, From, goal.Position + Chest, QelVfxPlayer.ParseHexColor(def.castColorHex, Color.White),
            seconds, goal, 4);
    }

    /// <summary>
    /// Pairs statuses with monsters by position: of "burn", "freeze", "stun" the third monster gets
    /// the stun. There may be no more statuses than targets.
    /// </summary>
    void Ail(params string[] statuses)
    {
        for (int i = 0; i < statuses.Length; i++) QelEfpRuntime.AttachMonsterStatusVfx(_targets[i], statuses[i], 8);
    }

    static void Bless(string skill)
    {
        // The entry goes in first, because the call after it gets only the world and has to find
        // the buff there. Each press adds another entry.
        World.Stats.ActiveBuffs.Add(new() { skillId = Skill(skill).id, remainingSec = 60, totalSec = 60 });
        QelEfpRuntime.EnsureLoopingBuffEfp(World);
    }
}
