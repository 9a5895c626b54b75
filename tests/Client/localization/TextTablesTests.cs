using System.Text;
using System.Text.RegularExpressions;

namespace Client.Tests;

/// <summary>Reads every text of every language as a proofreader would: what one of them lost on the way is named.</summary>
public partial class TextTablesTests
{
    // A row's numbers differ where the language writes one as a word, or tells only once what stays as it was
    static readonly HashSet<string> NumbersAsWords =
    [
        "Góc nhìn thứ 3", "Lập Học viện (100k)", "Kiếm 1 tay", "Kiếm 2 tay", "Đại kiếm 2 tay", "Quyền trượng 2 tay",
        "Cần giữ Quyền trượng 2 tay", "Sinh lực tối đa -{0}% (Cần giữ Quyền trượng 2 tay)",
        "Yêu cầu Vũ khí 1 tay (Kiếm 1 tay / Trượng Thuật Sĩ / Trượng Mục Sư)",
        "Tinh luyện chuẩn TZ4 thành công: {0} x{1} (dùng Nguyên Tố Bậc {2})!",
        "Cường hóa thất bại! {0} từ (+0) trở về (+0).", "Cường hóa thất bại! {0} từ (+0) trở về (+0){1}.",
        "Cường hóa Cấp {0} thất bại! {1} từ (+0) trở về (+0).",
        "Chiến Binh Châu Âu: Thành thạo Kiếm 1 tay, Kiếm 2 tay và Rìu đôi; tiên phong bảo vệ đồng đội bằng Khiên sắt & san sẻ sát thương.",
    ];

    static readonly Dictionary<string, string[]> SameInBoth = new()
    {
        ["EN"] =
        [
            "Website", "Auto Bot", "Alexandria", "Cappadocia", "Constantinople", "North-Taklamakan", "Samarkand", "South-Taklamakan",
            "Taklamakan", "Temple of fertility", "Menu", "Lv.", "HP", "HP {0}", "Lv.80: HP 28,908", "{0} Orim", "{0} ({1} Orim)", "EXP",
            "{0} EXP",
        ],
        ["DE"] = ["Alexandria", "Samarkand", "Taklamakan", "{0} Orim", "{0} ({1} Orim)"],
        ["TR"] = ["Taklamakan", "HP", "HP {0}", "{0} Orim", "{0} ({1} Orim)", "EXP", "{0} EXP"],
        ["KR"] = ["Lv.", "HP", "HP {0}", "Lv.80: HP 28,908"], ["CN"] = ["Lv.", "HP {0}"], ["TW"] = ["Lv.", "HP {0}"],
        ["JP"] = ["Lv.", "HP", "HP {0}", "Lv.80: HP 28,908", "EXP", "{0} EXP"],
    };

    /// <summary>What a language's texts may be written with beside unaccented Latin letters: own letters, or an encoding made for it.</summary>
    static readonly Dictionary<string, (string letters, int codePage)> Scripts = new()
    {
        ["EN"] = ("", 0),
        ["DE"] = ("äöüßÄÖÜ", 0),
        ["TR"] = ("çğıöşüâîûÇĞİÖŞÜÂÎÛ", 0),
        ["KR"] = ("", 949),
        ["JP"] = ("邙", 932),   // a mountain's name
        ["CN"] = ("啰", 20936),   // simplified signs only
        ["TW"] = ("莱", 950),   // traditional signs only, but for the prize card's name
    };

    [Theory, Trait("Category", "Forgotten")]
    [MemberData(nameof(Language.Others), MemberType = typeof(Language))]
    public void NoTextLostAnythingInTranslation(string code)
    {
        int id = QelLocalization.Languages.Single(language => language.code == code).id;
        var findings = new List<string>();
        foreach (var (vietnamese, text) in QelLocalization.TextsOf(id).Phrases) findings.AddRange(Faults(vietnamese, text, code));
        foreach (var (key, texts) in QelLocalization._dict)
            findings.AddRange(ScriptFaults(texts[id], code).Select(fault => $"{fault}: {key} → \"{texts[id]}\""));
        Assert.True(findings.Count == 0, string.Join('\n', findings));
    }

    /// <summary>
    /// The mark of the data's edition says nothing to players of other languages, nor that a pet is solid, nor a second sign for "number".
    /// </summary>
    [GeneratedRegex(" ?(\\(TZ4[^)]*\\)|• TZ4|TZ4)|3D[- ]| ?3D|(?<=STT )#")]
    private static partial Regex Edition();

    static IEnumerable<string> Faults(string vietnamese, string text, string code)
    {
        (vietnamese, text) = (Edition().Replace(vietnamese, ""), Edition().Replace(text, ""));
        string both = $"\"{vietnamese}\" → \"{text}\"";
        if (string.IsNullOrWhiteSpace(text))
        {
            yield return $"missing: {both}";
            yield break;
        }
        bool same = SameInBoth.TryGetValue(code, out string[]? allowed) && allowed.Contains(vietnamese);
        if (text == vietnamese != same) yield return $"equal to the Vietnamese or not, against the list: {both}";
        if (!EndsAlike(vietnamese[0], text[0]) || !EndsAlike(vietnamese[^1], text[^1])) yield return $"space at an end: {both}";
        if (!NumbersAsWords.Contains(vietnamese) && !Numbers(vietnamese).SequenceEqual(Numbers(text))) yield return $"number: {both}";
        foreach (char sign in "[]#@%$•●✓✔★☆→←▲▼▶×")
            if (vietnamese.Count(c => c == sign) != text.Count(c => c == sign)) yield return $"sign {sign}: {both}";
        int breaks = text.Count(c => c == '\n');
        if (breaks > 0 && breaks != vietnamese.Count(c => c == '\n')) yield return $"line break: {both}";
        foreach (string fault in ScriptFaults(text, code)) yield return $"{fault}: {both}";
        if (code is "CN" or "TW" or "JP" && vietnamese != "AUTO BOT: ĐANG BẬT" && NarrowSign().IsMatch(text))
            yield return $"wide letters want the sign ： or 、 here: {both}";
    }

    /// <summary>Chinese and Japanese write no space beside their signs.</summary>
    static bool EndsAlike(char vietnamese, char translated) =>
        vietnamese == ' ' == (translated == ' ') || (vietnamese == ' ' && translated is (>= '\u3000' and <= '\u9FFF') or '：');

    [GeneratedRegex(@"[\u3040-\u9FFF]( & |:)")]
    private static partial Regex NarrowSign();

    static IEnumerable<string> Numbers(string text) => Number().Matches(text).Select(match => match.Value).Order();

    /// <summary>German keyboards call the Home key Pos1.</summary>
    [GeneratedRegex("(?<!Pos)[0-9]+")]
    private static partial Regex Number();

    static IEnumerable<string> ScriptFaults(string text, string code)
    {
        var (letters, codePage) = Scripts[code];
        string foreign = string.Concat(text.Where(c => char.IsLetter(c) && !char.IsAscii(c) && !letters.Contains(c) && !Writes(code, codePage, c)));
        if (foreign.Length > 0) yield return $"script ({foreign})";
        if (codePage != 0 && text.All(char.IsAscii) && text.Count(char.IsLetter) > 8) yield return "left in English";
    }

    static bool Writes(string code, int codePage, char letter)
    {
        if (codePage == 0) return false;
        bool hangul = letter is >= '\uAC00' and <= '\uD7AF', kana = letter is >= '\u3040' and <= '\u30FF';
        if (hangul != (code == "KR") || (kana && code != "JP")) return false;
        var leavesOut = new EncoderReplacementFallback("");
        var encoding = CodePagesEncodingProvider.Instance.GetEncoding(codePage, leavesOut, DecoderFallback.ReplacementFallback)!;
        return encoding.GetByteCount([letter]) > 0;
    }

    [Fact, Trait("Category", "Forgotten")]
    public void EachRowSpeaksAllLanguagesAndStandsOnce()
    {
        string[] codes = [.. QelLocalization.Languages.Select(language => language.code)];
        var findings = new List<string>();
        var places = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (string file in TextTables.Sentences.Append("quests.tsv"))
        {
            bool isOfQuests = file == "quests.tsv";   // begins with a key; the Vietnamese texts stand beside the quests
            foreach (var (number, row) in Rows(file).Index().Skip(1))
            {
                string place = $"{Path.GetFileName(file)}:{number + 1}";
                string[] texts = isOfQuests ? row.Split('\t')[1..] : row.Split('\t');
                string key = isOfQuests ? row.Split('\t')[0] : texts.ElementAtOrDefault(QelLocalization.SourceLanguage) ?? "";
                if (texts.Length != codes.Length) findings.Add($"{place} has {texts.Length} languages: {row}");
                else if (codes.Where((code, i) => texts[i].Length == 0 && !(isOfQuests && code == "VI")).ToArray() is { Length: > 0 } missing)
                    findings.Add($"{place} says nothing in {string.Join(", ", missing)}: {key}");
                if (!places.TryAdd(key, place)) findings.Add($"{place} stands in {places[key]} already: {key}");
            }
        }
        Assert.True(findings.Count == 0, string.Join('\n', findings));
    }

    /// <summary>A place that is written otherwise, such as with a wide colon, ends the change to that language.</summary>
    [Fact, Trait("Category", "Forgotten")]
    public void EachSentenceThatTheGameFillsKeepsItsPlaces()
    {
        foreach (var (key, texts) in TextTables.Keys("templates.tsv"))
            foreach (var (text, code) in texts.Zip(QelLocalization.Languages, (text, language) => (text, language.code)))
                Assert.True(text.Length == 0 || Places(text).SequenceEqual(Places(texts[English])), $"{key} in {code}: {text}");

        static IEnumerable<string> Places(string text) => Place().Matches(text).Select(match => match.Value).Order();
    }

    const int English = 4;

    [GeneratedRegex("{.*?}")]
    private static partial Regex Place();

    static string[] Rows(string file)
    {
        using var text = new StreamReader(typeof(TextTables).Assembly.GetManifestResourceStream(file)!);
        return text.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
    }

    [Fact]
    public void TheTablesAreWhole()
    {
        Assert.NotEmpty(QelLocalization._dict);
        Assert.All(QelLocalization._dict.Values, texts => Assert.True(texts.Length == 8 && texts.All(text => text.Length > 0)));

        var others = QelLocalization.Languages.Where(language => language.id != QelLocalization.SourceLanguage).ToArray();
        var fragments = others.ToDictionary(language => language.code, TextTables.Fragments);
        Assert.All(fragments.Values, list => Assert.All(list, piece => Assert.True(piece.Key.Length > 0 && piece.Value.Length > 0)));
        Assert.Equal(134, fragments["EN"].Count);
        fragments.Remove("EN");
        Assert.All(fragments.Values, list => Assert.Equal(fragments["KR"].Keys, list.Keys));
        Assert.Equal(83, fragments["KR"].Count);
    }
}
