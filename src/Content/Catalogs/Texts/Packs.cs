namespace GameData;

/// <summary>
/// The seven language packs: all names. Sentences have their rows in the tables beside this, which the interface reads itself.
/// </summary>
public static class Packs
{
    public static readonly (string Language, string File)[] Files =
    [
        ("EN", "tz4_en_strings"), ("KR", "tz4_lang_kr"), ("CN", "tz4_lang_cn"), ("TW", "tz4_lang_tw"), ("JP", "tz4_lang_jp"), ("DE", "tz4_lang_de"),
        ("TR", "tz4_lang_tr")
    ];

    public static QelTz4EnStringsJson Make(string language)
    {
        string Say(string text) => Words.Say(text, language, out _);
        return new()
        {
            items = [.. Items.All.Select(i => new QelLocIdNameDesc { id = i.id, n = Say(i.name) })],
            skills = [.. SkillBook.All.Select(s => new QelLocIdNameDesc { id = s.id, n = Say(s.name) })],
            mobs = [.. Monsters.All.Select(m => new QelLocIdName { id = m.id, n = Say(m.name) })],
            npcs = [.. People.All(new()).Select(p => new QelLocKeyName { k = p.code, n = Say(p.name) })],
            cities = [.. Cities.All.Select(c => new QelLocIdName { id = c.id, n = Say(c.name) })],
            zones = [.. Cities.Zones.Select(z => new QelLocRegName { reg = (z.ry & 0xFF) << 8 | z.rx & 0xFF, n = Say(z.name) })],
        };
    }
}
