namespace Client;

/// <summary>What the screens before the world need: bodies and first gear of new characters, texts by key, the names of the servers.</summary>
public sealed class QelDatabase
{
    const int Weapon = 6, Shield = 4;
    const int Chest = 3, Legs = 4, Feet = 6;

    sealed class Holder
    {
        public QelDatabase? Database;
    }

    readonly Dictionary<int, QelCharDef> _charsById = [];
    readonly Dictionary<int, QelItemDef> _itemsById = [];

    public static QelDatabase Instance => HostState<Holder>.Value.Database ??= Load();

    /// <summary>Pictures, models, maps and sounds by key.</summary>
    public QelAssetCatalog Catalog { get; } = QelAssetCatalog.Load();

    public QelCharDef[] Chars { get; private set; } = [];
    public QelItemDef[] Items { get; private set; } = [];

    /// <summary>Size of a body by its height index.</summary>
    public float[] HeightScaleTable { get; private set; } = [0.94f, 0.97f, 1, 1.03f, 1.06f];

    /// <summary>Never empty.</summary>
    public List<string> Servers { get; } = [];

    // By key, in any case
    public Dictionary<string, string> UiTexts { get; } = new(StringComparer.OrdinalIgnoreCase);
    public Dictionary<string, QelUiControlDef> UiControls { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>A new database. A file that is missing leaves its part empty.</summary>
    public static QelDatabase Load()
    {
        var database = new QelDatabase();
        if (Read<QelCharCatalogJson>("charcreate_catalog") is { } creation)
        {
            database.Chars = creation.chars;
            database.Items = creation.items;
            foreach (var body in database.Chars) database._charsById[body.id] = body;
            foreach (var item in database.Items) database._itemsById[item.id] = item;
            if (creation.height_scale_table.Length > 0) database.HeightScaleTable = creation.height_scale_table;
        }
        foreach (var entry in Read<QelUiTextsJson>("textuisystem_ui")?.entries ?? [])
            if (entry is { key.Length: > 0 }) database.UiTexts[entry.key] = entry.text;
        foreach (var control in Read<QelUiRectsJson>("outer_ui_rects")?.controls ?? [])
            database.UiControls[$"{control.file}::{control.section}::{control.name}"] = control;
        foreach (string name in Read<QelDivisionJson>("divisioninfo")?.strings ?? [])
            if (IsServerName(name) && !database.Servers.Contains(name)) database.Servers.Add(name);
        if (database.Servers.Count == 0) database.Servers.Add("Orvane");
        return database;
    }

    static T? Read<T>(string name) where T : class => CatalogFiles.Read<T>("QEL/Data/" + name, out _);

    /// <summary>The list has addresses and names of divisions among the servers.</summary>
    static bool IsServerName(string? text)
    {
        if (text is not { Length: >= 3 }) return false;
        bool isAddress = char.IsAsciiDigit(text[0]) && text.Contains('.');
        return !isAddress && !text.StartsWith("DIV", StringComparison.Ordinal);
    }

    public string GetText(string? key, string fallback) =>
        !string.IsNullOrEmpty(key) && UiTexts.TryGetValue(key, out string? text) ? text.Replace("\\n", "\n") : fallback;

    public QelCharDef? GetCharById(int id) => _charsById.GetValueOrDefault(id);

    public QelItemDef? GetItemById(int id) => _itemsById.GetValueOrDefault(id);

    /// <summary>The bodies that a new character can choose from.</summary>
    public List<QelCharDef> GetCreateChars(int race, int gender)
    {
        bool wantsWoman = Races.IsWoman(gender);
        return [.. Chars.Where(body => body.country == race && (body.IsNamedWoman || Races.IsWoman(body.gender)) == wantsWoman)
            .OrderBy(body => body.id)];
    }

    public List<QelItemDef> GetCreateWeapons(int race) =>
        [.. Items.Where(item => item.country == race && item.TypeId3 == Weapon).OrderBy(item => item.id)];

    public QelItemDef? GetStarterShield(int race) => Array.Find(Items, item => item.country == race && item.TypeId3 == Shield);

    /// <summary>The first armour of a kind: 1 heavy, 2 light, 3 clothes. What does not exist is null.</summary>
    public (QelItemDef? chest, QelItemDef? legs, QelItemDef? feet) GetStarterArmorSet(int race, int gender, int tier)
    {
        if (tier < 1) return default;
        int kind = (Races.IsEuropean(race) ? 12 : 4) - Math.Min(tier, 3);
        string mark = Races.IsWoman(gender) ? "_W_" : "_M_";
        return (Piece(Chest), Piece(Legs), Piece(Feet));

        QelItemDef? Piece(int part) => Array.FindLast(Items, item => item.country == race && item.TypeId3 == kind && item.TypeId4 == part
            && item.code.Has(mark));
    }

    public float GetHeightScale(int heightIndex)
    {
        if (HeightScaleTable.Length == 0) return 1;
        float scale = HeightScaleTable[Math.Clamp(heightIndex, 0, HeightScaleTable.Length - 1)];
        return scale > 0.1f ? scale : 1;
    }
}
