namespace GameData;

/// <summary>All game data as files. The same code gives the same bytes; only places on the map come from outside.</summary>
public static class Catalogs
{
    sealed record First { public Char[]? chars; public FirstItem[]? items; public float[]? height_scale_table; }
    sealed record Strings { public string[]? strings; }
    sealed record Entries { public UiText[]? entries; }
    sealed record Towns { public City[]? cities; public TeleportLink[]? links; }
    sealed record Ladder { public LevelRow[]? levels; }
    sealed record Market { public Item[]? items; public Shop[]? shops; }
    sealed record Options { public MagicOption[]? options; }
    sealed record Shines { public RareGlow[]? rareItems; public EnchantGlow[]? enchantItems; }
    sealed record Lessons { public MasteryRow[]? masteries; public SkillGroup[]? skillGroups; public Skill[]? skills; }
    sealed record Townspeople { public Npc[]? npcs; }
    sealed record Beasts { public Mob[]? mobs; public Spawn[]? spawns; }
    sealed record Tasks { public Quest[]? quests; }
    sealed record Lands { public Zone[]? zones; }
    sealed record Atlas { public MapIcon[]? icons; public MapLabel[]? labels; public GuideMob[]? guideMonsters; }

    sealed record Systems
    {
        public Book[]? collectionBooks;
        public Fortress[]? fortresses;
        public CraftRecipe[]? craftRecipes;
        public MallOffer[]? itemMallEntries;
        public TabletFormula[]? tabletFormulas;
    }

    sealed record Returns { public ReturnPoint[]? points; }
    sealed record Ferries { public Dock[]? docks; public FerryLink[]? links; }
    sealed record Sky { public Daylight[]? profiles; public Climate[]? cities; }
    sealed record Remains { public ByProduct[]? materials; }
    sealed record JobRows { public JobNpc[]? entries; }

    /// <summary>Files that hold nothing that stands somewhere.</summary>
    public static readonly Table[] Plain =
    [
        new("charcreate_catalog", _ => new First
        {
            chars = FrontEnd.Chars, items = FrontEnd.FirstItems, height_scale_table = [0.94f, 0.97f, 1, 1.03f, 1.06f]
        }),
        new("divisioninfo", _ => new Strings { strings = FrontEnd.Servers }),
        new("textuisystem_ui", _ => new Entries { entries = FrontEnd.Texts }),
        new("level_table", _ => new Ladder { levels = Curve.Levels }),
        new("items_shops_catalog", _ => new Market { items = Items.All, shops = Shops.All }),
        new("magic_options_catalog", _ => new Options { options = MagicOptions.All }),
        new("item_rare_efp_catalog", _ => new Shines { rareItems = Weapons.Glows, enchantItems = [] }),
        new("skills_catalog", _ => new Lessons
        {
            masteries = [.. SkillBook.Masteries.Select(m => m.Row)], skillGroups = [.. SkillBook.Masteries.SelectMany(m => m.Groups)],
            skills = SkillBook.All
        }),
        new("quests_catalog", _ => new Tasks { quests = Quests.All }),
        new("world_zones", _ => new Lands { zones = Cities.Zones }),
        new("menu_systems_catalog", _ => new Systems
        {
            collectionBooks = Menus.Books, fortresses = Menus.Fortresses, craftRecipes = Alchemy.Recipes, itemMallEntries = Menus.Mall,
            tabletFormulas = Alchemy.Formulas
        }),
        new("weather_environment_tz4", _ => new Sky { profiles = Weather.Profiles, cities = Weather.Climates }),
        new("jangan_dragon_waterfall", _ => Fountain.Fall),
        new("alchemy_materials_tz4", _ => new Remains { materials = Alchemy.ByProducts }),
        new("job_npc_tz4", _ => new JobRows { entries = JobNpcs.All }),
        new("patch_config", _ => new Addresses()),
        .. Packs.Files.Select(pack => new Table(pack.File, _ => Packs.Make(pack.Language))),
    ];

    /// <summary>Files that ask the ground for heights and free places.</summary>
    public static readonly Table[] Standing =
    [
        new("world_cities", ground => new Towns
        {
            cities = [.. Cities.All.Select(c => c with
            {
                gatePos = Set(ground, c, c.gatePos!),
                gateInteractPos = Set(ground, c, c.gateInteractPos!),
                spawnPos = Set(ground, c, c.spawnPos!)
            })], links = Cities.Links
        }),
        new("world_npcs", ground => new Townspeople { npcs = People.All(ground) }),
        new("world_mobs", ground => new Beasts { mobs = Monsters.All, spawns = Spawns.All(ground) }),
        new("worldmap_authentic", ground => new Atlas
        {
            icons = Cities.Icons, labels = Cities.Labels, guideMonsters = Spawns.Guide(ground)
        }),
        new("reverse_return_points", ground => new Returns { points = Cities.ReturnPoints(ground) }),
        new("world_ferries", ground => new Ferries { docks = Cities.Docks(ground), links = Cities.FerryLinks }),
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
