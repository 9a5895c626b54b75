/*
 * Sets a hero against one monster at a time on a fixed spot, with steps for each weapon, kind of
 * monster, rank and view. Arrived keeps the hero's place in _stand, from which all places are
 * measured. Meet clears the field and puts the chosen kind there as _foe; most later steps act on
 * _foe, so one of the monster steps has to run before them. Put does the making for Meet and for
 * the steps that add more monsters.
 */
using Client;

namespace Gallery;

/// <summary>A hero and one monster on a meadow: any weapon against any kind, seen from where it shows best. "film" in a script suits it.</summary>
sealed class Duel : WorldExhibit
{
    const int Apart = 45;

    static readonly (string Name, int Type)[] Weapons =
    [
        ("sword", Arms.Sword), ("blade", Arms.Blade), ("spear", Arms.Spear), ("glaive", Arms.Glaive), ("bow", Arms.Bow),
        ("one-hand sword", Arms.OneHandSword), ("great sword", Arms.TwoHandSword), ("axes", Arms.Axes), ("warlock's rod", Arms.WarlockRod),
        ("staff", Arms.Staff), ("crossbow", Arms.Crossbow), ("daggers", Arms.Dagger), ("harp", Arms.Harp), ("cleric's rod", Arms.ClericRod),
    ];

    Vector3 _stand;
    /// <summary>
    /// Set only by Meet. Monsters added by Put alone never become the foe, so "last blow" and "hold
    /// still" pass them by.
    /// </summary>
    QelMonsterAI? _foe;
    /// <summary>
    /// Stays as it was last set, so every later monster, of whatever kind, gets this rank too.
    /// </summary>
    int _rank;

    /// <summary>
    /// Arrived makes the hero untouchable for a while; the stage counts as ready only when that is
    /// over.
    /// </summary>
    public override bool IsReady => base.IsReady && !World.IsReviveUntouchable;

    /// <summary>Before the south gate.</summary>
    protected override QelSavedCharacter Hero()
    {
        var hero = SampleHero.Create(level: 30);
        hero.posX = 407;
        hero.posY = -32.7f;
        hero.posZ = -130;
        hero.hasWorldPos = true;
        return hero;
    }

    protected override void Arrived()
    {
        World.ActivateReviveUntouchable(1, isResurrection: false);
        World.Hud.HudRoot.SetActive(false);
        _stand = World.PlayerGo.Position;
        Look(270);
    }

    protected override void AddLines()
    {
        foreach (var (name, type) in Weapons) Step(name, () => Arm(type));
        // The weakest last: a check run strikes whom it met at the end.
        foreach (var kind in QelWorldDatabase.Instance.Mobs.OrderByDescending(mob => mob.level)) Step(kind.code, () => Meet(kind));
        var ranks = new[] { ("ordinary", QelMonsterGrade.Normal), ("champion", QelMonsterGrade.Champion), ("giant", QelMonsterGrade.Giant) };
        foreach (var (name, rank) in ranks)
            Step(name, () =>
            {
                // The rank has to be set before Meet, because Put reads it when the monster is
                // made.
                _rank = rank;
                Meet(_foe!.Def);
            });
        Step("with a wolf", () =>
            World.Stats.CharData.activeAttackPetItemId = QelWorldDatabase.Instance.Items.First(item => item.code.Has("COS_P_WOLF")).id);
        Step("cut thrice", () => World.Combat.TryCastSkill(FightStage.ThreeCuts, _foe, silent: false));
        Step("taunt", () =>
            World.Combat.TryCastSkill(Array.Find(QelWorldDatabase.Instance.Skills, skill => skill.subKind == "taunt")!.id, _foe, silent: false));
        Step("four more", () =>
        {
            // At x -45, -15, 15 and 45, and 15 further away than the foe. Put does not wake them,
            // so each is set on the hero here.
            for (int i = 0; i < 4; i++) Put(_foe!.Def, new(30 * i - 45, 0, Apart + 15)).NotifyAggroOnly(World.PlayerGo);
        });
        // Put adds _stand to what it gets, so it is taken off first: the monster ends up 15 from
        // the hero towards the camera, wherever the hero has gone.
        Step("one in between", () => Put(_foe!.Def, World.PlayerGo.Position - _stand
            + 15 * FlatWay.Between(World.PlayerGo.Position, Camera.Main!.Node.Position)));
        Step("last blow", () => _foe!.TakeDamage(int.MaxValue, isCrit: false, World.PlayerGo));
        Step("hold still", () => _foe!.ApplyStatusEffect("root", 600, World.PlayerGo));
        Step("from behind", () => Look(190));
        Step("from the side", () => Look(270));
        Step("night", () => SetHour(23));
        Step("noon", () => SetHour(12));
        Step("high quality", () => GraphicsQuality.Apply(2));
        Step("strike", () => World.PlayerCtrl.TargetNearestAndAttack(300, null));
        // Holds if any monster in the list is hurt, not just _foe.
        Check("it feels the blow", () => World.ActiveMobs.Exists(monster => monster.CurrentHp < monster.EffectiveMaxHp));
    }

    static void Look(float yaw)
    {
        World.WorldCam.YawDeg = yaw;
        World.WorldCam.PitchDeg = 16;
        World.WorldCam.TargetBoom = 62;
    }

    static void Arm(int type)
    {
        var (stats, player) = (World.Stats, World.PlayerCtrl);
        var hero = stats.CharData;
        // The best weapon of the type that the hero's level allows: of those for levels 8, 24 and
        // 32, a hero of 30 gets the second. There must be at least one.
        hero.weaponId = QelWorldDatabase.Instance.Items.Where(item => item.slot == "weapon" && item.typeId4 == type && item.reqLevel <= hero.level)
            .MaxBy(item => item.reqLevel)!.id;
        player.Assembler.ApplyWeaponAndShield((QelGender)hero.gender, hero.weaponId, 0, 0, 0);
        // Comes last, so that the numbers are worked out with the new weaponId; the line above
        // changes only the looks.
        stats.Recalculate();
    }

    void Meet(QelMobDef kind)
    {
        // The nodes are destroyed first and the list emptied after, since the list cannot be
        // changed while it is walked through.
        foreach (var monster in World.ActiveMobs) if (monster) EngineObject.Destroy(monster.Node);
        World.ActiveMobs.Clear();
        var (hero, player) = (World.Stats.CharData, World.PlayerCtrl);
        (hero.hp, hero.mp) = (hero.maxHp, hero.maxMp);
        // Stops the walk and drops the target before the hero is set back, or he could go on
        // towards a place or a monster of the last round.
        player.CancelMovement();
        player.ClearTarget();
        player.Node.Position = _stand;
        _foe = Put(kind, new(0, 0, Apart));
    }

    QelMonsterAI Put(QelMobDef kind, Vector3 away)
    {
        var place = _stand + away;
        // Only the height is replaced, so the monster stands on the ground even where it lies
        // lower or higher than at _stand.
        place.Y = QelWorldManager.SampleTerrainY(place, place.Y, terrainOnly: true);
        var node = QelDatabase.Instance.Catalog.GetModelPrefab(kind.bsr)!.Instantiate();
        node.SetLocalPose(place, Quaternion.Identity);   // its face to the hero
        var monster = node.Add<QelMonsterAI>();
        monster.Init(kind, place, 0, World.WorldNameplateLayer, _rank, 600, "", null);
        // Without this, neither the check nor the clearing in Meet would find the monster.
        World.ActiveMobs.Add(monster);
        return monster;
    }
}
