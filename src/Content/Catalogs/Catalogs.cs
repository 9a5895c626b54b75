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

    /// <summary>Name without ending, and text. `ground` tells heights and free places once a map is there.</summary>
    public static IEnumerable<(string Name, string Text)> All(Ground? ground = null)
    {
        ground ??= new();
        yield return ("charcreate_catalog", Json.File(new First
        {
            chars = FrontEnd.Chars, items = FrontEnd.FirstItems, height_scale_table = [0.94f, 0.97f, 1, 1.03f, 1.06f]
        }));
        yield return ("divisioninfo", Json.File(new Strings { strings = FrontEnd.Servers }));
        yield return ("textuisystem_ui", Json.File(new Entries { entries = FrontEnd.Texts }));
        yield return ("world_cities", Json.File(new Towns
        {
            cities = [.. Cities.All.Select(c => c with
            {
                gatePos = Set(c, c.gatePos!),
                gateInteractPos = Set(c, c.gateInteractPos!),
                spawnPos = Set(c, c.spawnPos!)
            })], links = Cities.Links
        }));
        yield return ("level_table", Json.File(new Ladder { levels = Curve.Levels }));
        yield return ("items_shops_catalog", Json.File(new Market { items = Items.All, shops = Shops.All }));
        yield return ("magic_options_catalog", Json.File(new Options { options = MagicOptions.All }));
        yield return ("item_rare_efp_catalog", Json.File(new Shines { rareItems = Weapons.Glows, enchantItems = [] }));
        yield return ("skills_catalog", Json.File(new Lessons
        {
            masteries = [.. SkillBook.Masteries.Select(m => m.Row)], skillGroups = [.. SkillBook.Masteries.SelectMany(m => m.Groups)],
            skills = SkillBook.All
        }));
        yield return ("world_npcs", Json.File(new Townspeople { npcs = People.All(ground) }));
        yield return ("world_mobs", Json.File(new Beasts { mobs = Monsters.All, spawns = Spawns.All(ground) }));
        yield return ("quests_catalog", Json.File(new Tasks { quests = Quests.All }));
        yield return ("world_zones", Json.File(new Lands { zones = Cities.Zones }));
        yield return ("worldmap_authentic", Json.File(new Atlas
        {
            icons = Cities.Icons, labels = Cities.Labels, guideMonsters = Spawns.Guide(ground)
        }));
        yield return ("menu_systems_catalog", Json.File(new Systems
        {
            collectionBooks = Menus.Books, fortresses = Menus.Fortresses, craftRecipes = Alchemy.Recipes, itemMallEntries = Menus.Mall,
            tabletFormulas = Alchemy.Formulas
        }));
        yield return ("reverse_return_points", Json.File(new Returns { points = Cities.ReturnPoints(ground) }));
        yield return ("world_ferries", Json.File(new Ferries { docks = Cities.Docks(ground), links = Cities.FerryLinks }));
        yield return ("weather_environment_tz4", Json.File(new Sky { profiles = Weather.Profiles, cities = Weather.Climates }));
        yield return ("jangan_dragon_waterfall", Json.File(Fountain.Fall));
        yield return ("alchemy_materials_tz4", Json.File(new Remains { materials = Alchemy.ByProducts }));
        yield return ("job_npc_tz4", Json.File(new JobRows { entries = JobNpcs.All }));
        yield return ("patch_config", Json.File(new Addresses()));
        foreach (var (language, file) in Packs.Files) yield return (file, Json.File(Packs.Make(language)));

        float[] Set(City c, float[] at) => [at[0], ground.Height(c.id, at[0], at[2]), at[2]];
    }

    public static void Write(string folder, Ground? ground = null)
    {
        Directory.CreateDirectory(folder);
        foreach (var (name, text) in All(ground)) File.WriteAllText(Path.Combine(folder, name + ".json"), text);
    }
}
