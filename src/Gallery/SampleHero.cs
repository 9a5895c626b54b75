using Client;

namespace Gallery;

/// <summary>A character made on the spot, and the short way with it into the running world. Exhibits and tests use it.</summary>
static class SampleHero
{
    /// <summary>A man in the plain clothes of his level.</summary>
    /// <param name="weaponType">2 to 15; 0 for the first of his race.</param>
    public static QelSavedCharacter Create(QelRace race = QelRace.China, int level = 1, int city = 0, int weaponType = 0)
    {
        var hero = new QelSavedCharacter
        {
            characterName = "Lan Anh", race = (int)race, level = level, cityId = city > 0 ? city : race == QelRace.China ? 1 : 20,
            maxExp = QelWorldDatabase.Instance.GetExpForLevel(level), statPoints = 3 * (level - 1),
        };
        hero.Purse.Give(100_000);
        hero.strPoints += level - 1;
        hero.intPoints += level - 1;
        Equip(hero, weaponType > 0 ? weaponType : race == QelRace.China ? 2 : 7);
        QelWorldDatabase.Instance.EnsureCharacterWorldInitialized(hero);
        return hero;
    }

    static void Equip(QelSavedCharacter hero, int weaponType)
    {
        hero.weaponId = Best("weapon", item => item.typeId4 == weaponType);
        int kind = hero.race == 0 ? 1 : GearRules.IsEuArmorCompatibleWithWeapon(10, weaponType) ? 10 : 9;
        hero.headItemId = Worn("head");
        hero.shoulderItemId = Worn("shoulder");
        hero.chestItemId = Worn("chest");
        hero.legsItemId = Worn("legs");
        hero.handsItemId = Worn("hands");
        hero.feetItemId = Worn("feet");

        int Worn(string slot) => Best(slot, item => item.typeId3 == kind && item.reqGender <= 0);

        int Best(string slot, Predicate<QelGameItemDef> suits) => QelWorldDatabase.Instance.Items
            .Where(item => item.slot == slot && item.race == hero.race && item.sealTier == 0 && item.reqLevel <= hero.level && suits(item))
            .MaxBy(item => item.reqLevel)?.id ?? 0;
    }

    /// <summary>Starts the game's spine and leads the hero past all screens. It stands in the world once <see cref="HasArrived"/>.</summary>
    public static void Enter(Func<QelSavedCharacter> hero)
    {
        var flow = new Node("GameFlow").Add<QelGameFlowManager>();
        Routines.Start(flow, Enter(flow, hero));
    }

    static IEnumerator<Wait> Enter(QelGameFlowManager flow, Func<QelSavedCharacter> hero)
    {
        while (!flow.Node.FindDeep("Step6_Loading") || flow.IsTransitioning) yield return Wait.Frame;
        var character = hero();
        QelSaveProfileStore.Store.characters.Add(character);
        flow.GoToLoadingToWorld(character);
    }

    public static bool HasArrived
    {
        get
        {
            var (flow, world) = (QelGameFlowManager.Instance, QelWorldManager.Instance);
            return flow && flow.State == QelFlowState.InWorld && !flow.IsTransitioning && world && world.IsWorldActive &&
                world.Hud && world.Hud.World;
        }
    }
}
