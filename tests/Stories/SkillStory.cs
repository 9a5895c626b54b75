namespace Client.Tests;

/// <summary>Each skill of each mastery is learned and cast once, with the weapon that it wants.</summary>
public sealed class SkillStory : Story, IDisposable
{
    Adventure _adventure = null!;

    protected override Adventure Adventure => _adventure;
    QelPlayerStats Stats => World.Stats;
    QelCombatSystem Combat => World.Combat;

    public void Dispose() => _adventure.Dispose();

    [Theory]
    [InlineData(QelRace.China)]
    [InlineData(QelRace.Europe)]
    public void EachSkillIsCast(QelRace race)
    {
        _adventure = new(race, level: 80);
        GoOutAlone();
        Rng.Source = () => 0;   // whatever depends on luck works
        foreach (string slot in EquipSlot.All) World.UnequipSlot(slot);
        var data = QelWorldDatabase.Instance;
        foreach (var weapon in data.Items.Where(item => item.slot == "weapon" && item.race == (int)race))
            Ask(QelCombatSystem.GetEffectiveWeaponRange(weapon) == weapon.range, $"{weapon.code} reaches farther than it says");
        foreach (var mastery in data.Masteries.Where(mastery => mastery.race == (int)race))
        {
            Hero.masteries = [new() { masteryId = mastery.id, level = 80 }];
            Ask(mastery.name.Length > 0 && Masteries.GetMasterySprite(mastery.id) != null, $"mastery {mastery.id} has no name or picture");
            var first = data.Skills.Where(skill => skill.masteryId == mastery.id && skill is { skillLevel: 1, uiRow: >= 0 });
            foreach (var skill in first.OrderBy(skill => skill.reqMasteryLevel).ToArray()) Use(skill, mastery);
        }
        End();
    }

    void Use(QelSkillDef skill, QelMasteryDef mastery)
    {
        string name = $"{skill.code} ({skill.name})";
        Ask(skill.name.Length > 0 && skill.desc.Length > 0, name + " is not described");
        Ask(HudKit.UiSp(skill.icon + ".ddj") != null, name + " has no picture");
        Hero.sp = 1_000_000;
        Hold("weapon", skill.reqWeapon1 is > 0 and < 255 ? skill.reqWeapon1 : mastery.reqWeapons[0]);
        if (skill.reqShield) Hold("shield", 0);
        foreach (var (group, level) in new[] { (skill.reqGroupId, skill.reqGroupLevel), (skill.reqGroupId2, skill.reqGroupLevel2) })
            Hero.learnedSkillIds.AddRange(QelWorldDatabase.Instance.GetSkillsByGroup(group).Where(one => one.skillLevel <= level)
                .Select(one => one.id));
        string before = Numbers;
        Ask(Combat.TryLearnSkill(skill.id), name + " cannot be learned");
        if (skill.skillType == "passive")
        {
            if (skill.subKind == "stealth")
            {
                var hidden = QelWorldDatabase.Instance.Skills.First(one => one is { skillType: "buff", subKind: "stealth", reqWeaponStay: false });
                Stats.ActiveBuffs.Add(new() { skillId = hidden.id, remainingSec = 9 });
                Stats.Recalculate();
            }
            Ask(Numbers != before, name + " changes nothing");
            return;
        }

        Stats.ActiveBuffs.Clear();
        Stats.Recalculate();
        var monster = _adventure.PutMonster(new QelMobDef { maxHp = 100_000_000, level = 80, bsr = "res/mob/china/stone.bsr" }, Ahead * 25);
        if (skill.reqKnockdown) monster.ApplyStatusEffect("knockdown", 4, null);
        (Hero.hp, Hero.mp) = (Hero.maxHp / 2, Hero.maxMp);
        World.PlayerCtrl.SelectMonster(monster);
        World.PlayerCtrl.FaceTowards(monster.Node.Position);
        IsHeard();
        var place = World.PlayerGo.Position;
        float hp = Hero.hp;
        Ask(Combat.TryCastSkill(skill.id, monster, silent: false), name + " cannot be cast");
        int shown = 0;
        Ask(Within(12, () =>
        {
            shown = Math.Max(shown, Effects);
            return skill.skillType switch
            {
                "attack" => monster.CurrentHp < monster.EffectiveMaxHp,
                "debuff" when skill.subKind == "taunt" => monster.IsEngaged,
                "debuff" => monster.ActiveStatusEffect.Length > 0 || monster._debuffTimers.Count > 0,
                "heal" => Hero.hp > hp + 5,
                _ when skill.subKind == "aggro_drop" => !monster.IsEngaged,
                _ when skill.subKind == "teleport" => Vector3.Distance(place, World.PlayerGo.Position) > 10,
                _ => Stats.ActiveBuffs.Exists(buff => buff.skillId == skill.id),
            };
        }), name + " does nothing");
        Within(3, () => !Combat.IsCasting);
        Ask(shown > 0, name + " shows nothing");
        Ask(IsHeard(), name + " is silent");
        World.PlayerGo.Position = place;
        Remove(monster);
    }

    void Hold(string slot, int type)
    {
        var item = QelWorldDatabase.Instance.Items.Where(item => item.slot == slot && item.race == Hero.race && (type == 0 || item.typeId4 == type))
            .MaxBy(item => item.reqLevel)!;
        if (WornItems.IdAt(Hero, slot) == item.id) return;
        Hero.inventory.Clear();
        Hero.inventory.Add(new() { itemId = item.id, count = 1 });
        World.UseOrEquipInventoryIndex(0);
        Ask(WornItems.IdAt(Hero, slot) == item.id, item.code + " cannot be held");
    }

    string Numbers => string.Join(' ', typeof(QelPlayerStats).GetProperties().Where(p => p.PropertyType.IsPrimitive).Select(p => p.GetValue(Stats)))
        + Hero.maxHp + Hero.maxMp;

    static int Effects
    {
        get
        {
            List<QelEfpGraphInstance> all = [];
            foreach (var root in Scene.Roots) root.Collect(all);
            return all.Count;
        }
    }
}
