/*
 * Lets a strong hero cast skills at eight monsters placed before him. Stand is the base of it all:
 * it sets the hero's place, clears the world's monsters and puts fresh ones around that place.
 * CastNext and CastWanted choose a skill, and Cast dresses the hero for it, returns him to his
 * place and aims at the first monster. Both choosers remember where they were, so repeated presses
 * walk through the skills in turn.
 */
using Client;

namespace Gallery;

/// <summary>
/// A hero who knows everything, before monsters that only stand there. Each step is a mastery: it casts its next skill. SKILL=FIREA_STAR chooses
/// one by a part of its code for the step "that skill"; of several words it takes one after the other.
/// </summary>
sealed class SkillStage : WorldExhibit
{
    /// <summary>
    /// Offsets from the hero's place, all towards +Z. The first, 26 units straight ahead, is the
    /// one that gets the casts.
    /// </summary>
    static readonly Vector3[] Places =
        [new(0, 0, 26), new(-16, 0, 34), new(16, 0, 34), new(0, 0, 46), new(-30, 0, 50), new(30, 0, 50), new(-12, 0, 62), new(12, 0, 62)];

    /// <summary>
    /// Mastery id to the index of the skill its step casts next; a missing entry counts as 0.
    /// </summary>
    readonly Dictionary<int, int> _next = [];
    Queue<string> _wanted = [];
    readonly List<QelMonsterAI> _monsters = [];
    Vector3 _stand;

    /// <summary>
    /// Arrived starts the untouchable state, and the exhibit does not count as ready until that has
    /// ended.
    /// </summary>
    public override bool IsReady => base.IsReady && !World.IsReviveUntouchable;

    protected override QelSavedCharacter Hero()
    {
        var hero = SampleHero.Create(level: 80);
        var field = QelWorldDatabase.Instance.GetCityMobSpawns(hero.cityId).First(pack => pack.grade == 0).pos;
        hero.posX = field[0];
        hero.posY = field[1];
        hero.posZ = field[2];
        hero.hasWorldPos = true;
        hero.chestItemId = Armour("chest");
        hero.legsItemId = Armour("legs");
        hero.feetItemId = Armour("feet");
        (hero.handsItemId, hero.shoulderItemId) = (Armour("hands"), Armour("shoulder"));
        return hero;
    }

    protected override void AddLines()
    {
        foreach (var mastery in QelWorldDatabase.Instance.Masteries) Step(mastery.name, () => CastNext(mastery));
        if (Environment.GetEnvironmentVariable("SKILL") is { Length: > 0 } words) _wanted = new(words.Split(' '));
        Step("that skill", CastWanted);
        Step("nothing but the world", () => World.Hud.HudRoot.SetActive(false));
        Step("night", () => SetHour(23));
        Step("noon", () => SetHour(12));
        Step("on a hillside", () => Stand(Steepest()));
        Check("monsters feel it", () => _monsters.Exists(monster => monster.CurrentHp < monster.EffectiveMaxHp));
    }

    protected override void Arrived()
    {
        World.ActivateReviveUntouchable(1, isResurrection: false);
        Stand(World.PlayerGo.Position);
    }

    void Stand(Vector3 at)
    {
        World.PlayerGo.Position = _stand = at;
        // The nodes are destroyed before the list is cleared, since the list is what leads to
        // them. _monsters is emptied too, or Cast would aim at a destroyed one.
        foreach (var monster in World.ActiveMobs) if (monster) EngineObject.Destroy(monster.Node);
        World.ActiveMobs.Clear();
        _monsters.Clear();
        var like = QelWorldDatabase.Instance.Mobs.First(mob => mob.rarity == 0 && mob.level > 5);
        foreach (var place in Places) _monsters.Add(Put(like, _stand + place));
        (World.WorldCam.YawDeg, World.WorldCam.TargetBoom) = (205, 62);
    }

    /// <summary>Where the hero and the monsters before him can stand all the same.</summary>
    Vector3 Steepest()
    {
        // Tries a 60 by 60 grid around the present place, from -600 to 580 on both axes, and
        // measures the height difference between 20 units before and 20 behind each point along Z,
        // the line on which the monsters stand. Rises of 16 or more over those 40 units are
        // dropped and the greatest of the rest wins. If none is left, MaxBy throws.
        const int Reach = 600, Step = 20, Most = 16;   // units up over twice a step
        return (from x in Enumerable.Range(-Reach / Step, 2 * Reach / Step)
                from z in Enumerable.Range(-Reach / Step, 2 * Reach / Step)
                let place = OnGround(_stand + new Vector3(x, 0, z) * Step)
                let rise = MathF.Abs(OnGround(place + new Vector3(0, 0, Step)).Y - OnGround(place - new Vector3(0, 0, Step)).Y)
                where rise < Most
                select (place, rise)).MaxBy(found => found.rise).place;
    }

    static Vector3 OnGround(Vector3 place) => place with { Y = QelWorldManager.SampleTerrainY(place, place.Y, terrainOnly: true) };

    static QelMonsterAI Put(QelMobDef like, Vector3 place)
    {
        place = OnGround(place);
        var node = QelDatabase.Instance.Catalog.GetModelPrefab(like.bsr)!.Instantiate();
        node.SetLocalPose(place, Quaternion.Identity);   // its face to the hero
        var monster = node.Add<QelMonsterAI>();
        // Only code, name and model come from the pattern monster. Nine million health lets it
        // outlast many casts and still show that it was hurt.
        monster.Init(new() { code = like.code, name = like.name, level = 60, maxHp = 9_000_000, bsr = like.bsr, phyDef = 100, magDef = 100 },
            place, 0, World.WorldNameplateLayer, 0, 10, "", null);
        World.ActiveMobs.Add(monster);
        return monster;
    }

    /// <summary>
    /// Active skills with a row in the window, one per group: the last of each in table order.
    /// GroupBy keeps that order, so the index in _next means the same skill on each press.
    /// </summary>
    static QelSkillDef[] SkillsOf(QelMasteryDef mastery) => [.. QelWorldDatabase.Instance.Skills
        .Where(skill => skill.masteryId == mastery.id && skill.uiRow >= 0 && skill.skillType != "passive")
        .GroupBy(skill => skill.groupId).Select(levels => levels.Last())];

    void CastNext(QelMasteryDef mastery)
    {
        var all = SkillsOf(mastery);
        int index = _next.GetValueOrDefault(mastery.id);
        // Moves on before casting and wraps round: three skills come as 0, 1, 2, 0. The mastery
        // needs at least one skill, as the length is the divisor.
        _next[mastery.id] = (index + 1) % all.Length;
        Cast(all[index], mastery);
    }

    void CastWanted()
    {
        if (!_wanted.TryDequeue(out string? code)) return;
        // Back to the end of the queue, so the words "A B" are taken as A, B, A, B.
        _wanted.Enqueue(code);
        // Looks through every mastery without stopping, so a word that fits skills in two of them
        // casts one from each.
        foreach (var mastery in QelWorldDatabase.Instance.Masteries)
            if (Array.Find(SkillsOf(mastery), skill => skill.code.Has(code)) is { } wanted) Cast(wanted, mastery);
    }

    /// <summary>With a weapon that it goes with.</summary>
    void Cast(QelSkillDef skill, QelMasteryDef mastery)
    {
        var (stats, player) = (World.Stats, World.PlayerCtrl);
        var hero = stats.CharData;
        // A requirement of 255 falls back to the mastery's first weapon type; any other value is
        // the type itself.
        hero.weaponId = Best(item => item.slot == "weapon" && item.typeId4 == (skill.reqWeapon1 == 255 ? mastery.reqWeapons[0] : skill.reqWeapon1));
        hero.shieldId = skill.reqShield ? Best(item => item.slot == "shield") : 0;
        player.Assembler.ApplyWeaponAndShield((QelGender)hero.gender, hero.weaponId, hero.shieldId, 0, 0);
        // Has to follow the change of gear and come before the refill, which copies the maxima
        // just worked out.
        stats.Recalculate();
        (hero.hp, hero.mp) = (hero.maxHp, hero.maxMp);
        player.CancelMovement();
        // A cast may have moved him, and the monsters were placed around _stand.
        player.Node.Position = _stand;
        player.FaceTowards(_monsters[0].Node.Position);
        // Such a skill needs a target already lying down, so the status comes before the cast.
        if (skill.reqKnockdown) _monsters[0].ApplyStatusEffect("knockdown", 5, player.Node);
        World.Combat.TryCastSkill(skill.id, _monsters[0], silent: false);
    }

    static int Armour(string slot) => Best(item => item.slot == slot && item is { race: 0, reqGender: 0, armorStyle: 2 });

    /// <summary>
    /// The fitting item with the highest required level; among equals the last in the table, and 0
    /// if nothing fits. The hero's own level is not compared.
    /// </summary>
    static int Best(Func<QelGameItemDef, bool> fits) =>
        QelWorldDatabase.Instance.Items.Where(fits).OrderBy(item => item.reqLevel).LastOrDefault()?.id ?? 0;
}
