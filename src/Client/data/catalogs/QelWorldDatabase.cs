namespace Client;

/// <summary>
/// All content of the world: cities, people, monsters, items, skills, quests, effects. Ask it by id or code; what it does not know is null, an
/// empty text or an empty list, never an error. Keep ids rather than records. Main thread only.
/// </summary>
/// <remarks>
/// The game ends at level 80 and degree 8. Whatever lies beyond is left out when the files are read, so nobody else tests for it. Cities, levels
/// and items are read at once; the rest when first asked for, in sections that a loading screen can spread over frames.
/// </remarks>
public sealed partial class QelWorldDatabase
{
    public const int ActiveLevelCap = 80;
    public const int ActiveMaxDegree = 8;

    sealed class Holder
    {
        public QelWorldDatabase? Database;
    }

    bool _worldEntitiesLoaded, _skillsLoaded, _efpLoaded, _jobNpcTz4Loaded;

    public static QelWorldDatabase Instance => HostState<Holder>.Value.Database ?? MakeInstance();

    static QelWorldDatabase MakeInstance()
    {
        var database = HostState<Holder>.Value.Database = LoadAll();
        QelLocalization.OnLanguageChanged += database.ApplyLanguage;
        return database;
    }

    /// <summary>A new database with what is read at once.</summary>
    public static QelWorldDatabase LoadAll()
    {
        var database = new QelWorldDatabase();
        database.LoadCities();
        database.LoadLevels();
        database.LoadItems();
        database.LoadMagicOptions();
        database.LoadItemGlows();
        return database;
    }

    /// <summary>Reads section 0, the world's people and things, 1, the skills, or 2, the effects, unless that is done.</summary>
    public void PreloadSection(int step)
    {
        if (step == 0) EnsureWorldEntitiesLoaded();
        else if (step == 1) EnsureSkillsLoaded();
        else if (step == 2) EnsureEfpLoaded();
    }

    // This database with one of its sections read
    QelWorldDatabase World
    {
        get
        {
            EnsureWorldEntitiesLoaded();
            return this;
        }
    }

    QelWorldDatabase SkillBook
    {
        get
        {
            EnsureSkillsLoaded();
            return this;
        }
    }

    QelWorldDatabase EffectBook
    {
        get
        {
            EnsureEfpLoaded();
            return this;
        }
    }

    public void EnsureWorldEntitiesLoaded()
    {
        if (_worldEntitiesLoaded) return;
        _worldEntitiesLoaded = true;
        LoadNpcs();
        LoadMobs();
        LoadZones();
        LoadWorldMap();
        LoadQuests();
        LoadMenuSystems();
        LoadReturnPoints();
        LoadFerries();
        ApplyLanguage(QelLocalization.CurrentLanguageId);
    }

    public void EnsureSkillsLoaded()
    {
        if (_skillsLoaded) return;
        _skillsLoaded = true;
        LoadSkills();
    }

    public void EnsureEfpLoaded()
    {
        if (_efpLoaded) return;
        _efpLoaded = true;
        LoadEffects();
    }

    public void EnsureJobNpcTz4Loaded()
    {
        if (_jobNpcTz4Loaded) return;
        _jobNpcTz4Loaded = true;
        LoadJobNpcs();
    }

    /// <summary>A data file by its path without ending, or null.</summary>
    public static T? LoadJson<T>(string resPath) where T : class
    {
        var root = CatalogFiles.Read<T>(resPath, out bool isMissing);
        if (isMissing) Log.Warn($"[QelWorldDatabase] Missing Resources/{resPath}.json");
        return root;
    }

    /// <summary>The entries that pass, in their order.</summary>
    static T[] Keep<T>(T[]? all, Predicate<T> passes) => Array.FindAll(all ?? [], passes);

    /// <summary>Of entries with the same key the last one counts.</summary>
    static Dictionary<int, T> ById<T>(T[] all, Func<T, int> id)
    {
        var index = new Dictionary<int, T>(all.Length);
        foreach (var entry in all) index[id(entry)] = entry;
        return index;
    }

    /// <summary>The same for texts, in any case. Entries without one cannot be found.</summary>
    static Dictionary<string, T> ByCode<T>(T[] all, Func<T, string> code)
    {
        var index = new Dictionary<string, T>(all.Length, StringComparer.OrdinalIgnoreCase);
        foreach (var entry in all) if (code(entry).Length > 0) index[code(entry)] = entry;
        return index;
    }
}
