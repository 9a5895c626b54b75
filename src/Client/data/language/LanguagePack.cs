namespace Client;

/// <summary>The same, found by id, code or region.</summary>
sealed class LanguagePack(QelTz4EnStringsJson file)
{
    // A text that was left in Vietnamese is none.
    readonly Dictionary<int, QelLocIdNameDesc> _items = Index(file.items, item => item.id), _skills = Index(file.skills, skill => skill.id);
    readonly Dictionary<int, QelLocIdName> _mobs = Index(file.mobs, mob => mob.id), _cities = Index(file.cities, city => city.id);
    readonly Dictionary<int, QelLocRegName> _zones = Index(file.zones, zone => zone.reg);
    readonly Dictionary<string, QelLocKeyName> _npcs = Index(file.npcs, npc => npc.k, StringComparer.OrdinalIgnoreCase);

    public string? ItemName(int id) => Said(_items.GetValueOrDefault(id)?.n);
    public string? ItemDesc(int id) => Said(_items.GetValueOrDefault(id)?.d);
    public string? SkillName(int id) => Said(_skills.GetValueOrDefault(id)?.n);
    public string? SkillDesc(int id) => Said(_skills.GetValueOrDefault(id)?.d);
    public string? MobName(int id) => Said(_mobs.GetValueOrDefault(id)?.n);
    public string? CityName(int id) => Said(_cities.GetValueOrDefault(id)?.n);
    public string? ZoneName(int region) => Said(_zones.GetValueOrDefault(region)?.n);
    public string? NpcName(string code) => Said(_npcs.GetValueOrDefault(code)?.n);

    static Dictionary<TKey, T> Index<TKey, T>(T[] entries, Func<T, TKey> key, IEqualityComparer<TKey>? comparer = null)
        where TKey : notnull where T : class
    {
        var index = new Dictionary<TKey, T>(entries.Length, comparer);
        foreach (var entry in entries) index[key(entry)] = entry;
        return index;
    }

    static string? Said(string? text) => string.IsNullOrEmpty(text) || text.AsSpan().ContainsAny(OnlyVietnamese) || HasToneMarks(text) ? null : text;

    static readonly System.Buffers.SearchValues<char> OnlyVietnamese = System.Buffers.SearchValues.Create("ăđơưĂĐƠƯ");

    static bool HasToneMarks(string text) => text.AsSpan().ContainsAnyInRange('\u1E00', '\u1EFF');
}
