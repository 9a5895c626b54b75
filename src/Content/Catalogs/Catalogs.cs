namespace GameData;

/// <summary>All game data as files. The same code gives the same bytes; only places on the map come from outside.</summary>
public static class Catalogs
{
    /// <summary>Files that hold nothing that stands somewhere.</summary>
    public static readonly Table[] Plain =
    [
        new("charcreate_catalog", _ => new QelCharCatalogJson
        {
            chars = FrontEnd.Chars, items = FrontEnd.FirstItems, height_scale_table = [0.94f, 0.97f, 1, 1.03f, 1.06f]
        }),
        new("divisioninfo", _ => new QelDivisionJson { strings = FrontEnd.Servers }),
        new("textuisystem_ui", _ => new QelUiTextsJson { entries = FrontEnd.Texts }),
        new("level_table", _ => new QelLevelTableJson { levels = Curve.Levels }),
        new("items_shops_catalog", _ => new QelItemsShopsCatalogJson { items = Items.All, shops = Shops.All }),
        new("magic_options_catalog", _ => new QelMagicOptionsCatalogJson { options = MagicOptions.All }),
        new("item_rare_efp_catalog", _ => new QelItemRareEfpCatalogJson { rareItems = Weapons.Glows, enchantItems = Weapons.Lights }),
        new("skills_catalog", _ => new QelSkillsCatalogJson
        {
            masteries = [.. SkillBook.Masteries.Select(m => m.Row)], skillGroups = [.. SkillBook.Masteries.SelectMany(m => m.Groups)],
            skills = SkillBook.All
        }),
        new("quests_catalog", _ => new QelQuestsCatalogJson { quests = Quests.All }),
        new("world_zones", _ => new QelWorldZonesJson { zones = Cities.Zones }),
        new("menu_systems_catalog", _ => new QelMenuSystemsCatalogJson
        {
            collectionBooks = Talismans.Books, fortresses = Menus.Fortresses, craftRecipes = Workshop.Recipes, itemMallEntries = Menus.Mall,
            tabletFormulas = Workshop.Formulas
        }),
        new("weather_environment_tz4", _ => new QelWeatherEnvironmentCatalog { profiles = Weather.Profiles, cities = Weather.Climates }),
        new("jangan_dragon_waterfall", _ => Fountain.Fall),
        new("alchemy_materials_tz4", _ => new QelTz4AlchemyMaterialsJson { materials = Workshop.ByProducts }),
        new("job_npc_tz4", _ => new QelJobNpcTz4Json { entries = JobNpcs.All }),
        new("patch_config", _ => Addresses.Shipped),
        .. Packs.Files.Select(pack => new Table(pack.File, _ => Packs.Make(pack.Language))),
    ];

    /// <summary>Files that ask the ground for heights and free places.</summary>
    public static readonly Table[] Standing =
    [
        new("world_cities", ground => new QelWorldCitiesJson
        {
            cities = [.. Cities.All.Select(c => c with
            {
                gatePos = Set(ground, c, c.gatePos),
                gateInteractPos = Set(ground, c, c.gateInteractPos),
                spawnPos = Set(ground, c, c.spawnPos)
            })], links = Cities.Links
        }),
        new("world_npcs", ground => new QelWorldNpcsJson { npcs = People.All(ground) }),
        new("world_mobs", ground => new QelWorldMobsJson { mobs = Monsters.All, spawns = Spawns.All(ground) }),
        new("worldmap_authentic", ground => new QelAuthenticWorldMapJson
        {
            icons = Cities.Icons, labels = Cities.Labels, guideMonsters = Spawns.Guide(ground)
        }),
        new("reverse_return_points", ground => new QelReverseReturnPointsJson { points = Cities.ReturnPoints(ground) }),
        new("world_ferries", ground => new QelWorldFerriesJson { docks = Cities.Docks(ground), links = Cities.FerryLinks }),
    ];

    static float[] Set(Ground ground, City c, float[] at) => [at[0], ground.Height(c.id, at[0], at[2]), at[2]];

    /// <summary>Name without ending, and text. `ground` tells heights and free places once a map is there.</summary>
    public static IEnumerable<(string Name, string Text)> All(Ground? ground = null)
    {
        ground ??= new();
        return Plain.Concat(Standing).Select(table => (table.Name, table.Text(ground)));
    }

    public static void Write(string folder, Ground? ground = null)
    {
        Directory.CreateDirectory(folder);
        foreach (var (name, text) in All(ground)) File.WriteAllText(Path.Combine(folder, name + ".json"), text);
    }
}

/// <summary>One file of game data.</summary>
public sealed record Table(string Name, Func<Ground, object> Make)
{
    public string Text(Ground ground) => Json.File(Make(ground));
}
