namespace Client;

// What people say. Each body has a voice; what a voice lacks is said by the usual one of its country, then by the Chinese one.
public sealed partial class QelAudioManager
{
    const double MoanPause = 0.28, VoicePause = 0.26;

    readonly Dictionary<(string Kind, bool IsCritical, string Prefix, bool IsFemale), string[][]> _voices = [];
    double _lastVoiceTime = -10, _lastMoanTime = -10;

    /// <summary>Voices by words in the body's code; the first that fits counts, the last has none.</summary>
    static readonly (string Prefix, string[] Words)[]
        ChineseWomen =
        [
            ("vcf_bt", ["WARRIOR"]), ("vcf_ct", ["FOX", "MERCHANT", "NECROMENCERB", "NECROMANCERB"]), ("vcf_dt", ["ADVENTURER", "SCHOLAR"]),
            ("vcf_et", ["ASSASSIN", "KISAENG", "NOBLEGIRL", "NECROMENCERW", "NECROMANCERW"]), ("vcf_at", [""]),
        ],
        ChineseMen =
        [
            ("vcm_bt", ["BOGY", "FIGHTER", "MERCHANT"]), ("vcm_dt", ["NECROMANCER", "NECROMENCER", "PRIEST", "TATTOO"]),
            ("vcm_et", ["MONKEY"]), ("vcm_at", [""]),
        ],
        EuropeanWomen =
        [
            ("vuf_bt", ["ADVENTURER", "SUMMONER", "ANGEL"]), ("vuf_ct", ["AMAZONESS", "GLADIATOR", "KNIGHT", "MERCHANT"]),
            ("vuf_dt", ["DEVIL", "SUCCUBUS"]), ("vuf_at", [""]),
        ],
        EuropeanMen =
        [
            ("vum_bt", ["ANGEL", "PRIEST"]), ("vum_ct", ["EXORCIST", "GLADIATOR", "MERCHANT"]), ("vum_dt", ["WARRIOR", "BARBARIAN", "WEREWOLF"]),
            ("vum_ft", ["NECROMENCER", "NECROMANCER"]), ("vum_gt", ["DEVIL"]), ("vum_at", [""]),
        ];

    static bool IsFemaleCharacter(string code, int gender) => code.Contains("_WOMAN_") || (Races.IsWoman(gender) && !code.Contains("_MAN_"));

    static (string Prefix, string Usual) ResolveVoicePrefix(string code, int race, bool isFemale)
    {
        bool isChinese = !Races.IsEuropean(race) || code.Contains("_CH_");
        var voices = isFemale ? isChinese ? ChineseWomen : EuropeanWomen : isChinese ? ChineseMen : EuropeanMen;
        int fitting = 0;
        while (!code.HasAny(voices[fitting].Words)) fitting++;
        return (voices[fitting].Prefix, voices[^1].Prefix);
    }

    /// <param name="charRefId">The body.</param>
    /// <param name="race">For bodies without a known code.</param>
    /// <param name="gender">The same.</param>
    /// <param name="kind">"die", "moan", "avoid", "shout1", "shout2", "sit", "stand" or a gesture such as "emo_hi".</param>
    /// <param name="critical">A moan after a heavy hit.</param>
    /// <param name="volumeScale">1 = the player's own.</param>
    public void PlayCharVoice(int charRefId, int race, int gender, string kind, bool critical, float volumeScale)
    {
        if (string.IsNullOrEmpty(kind)) return;
        double now = Clock.UnscaledNow;
        bool isMoan = kind == "moan", waits = kind is not ("sit" or "stand" or "die") && !kind.Begins("emo_");
        if (waits && now - (isMoan ? _lastMoanTime : _lastVoiceTime) < (isMoan ? MoanPause : VoicePause)) return;

        string code = QelDatabase.Instance.GetCharById(charRefId)?.code.ToUpperInvariant() ?? "";
        bool isFemale = IsFemaleCharacter(code, gender);
        var (prefix, usual) = ResolveVoicePrefix(code, race, isFemale);
        var voice = (kind, critical, prefix, isFemale);
        if (!_voices.TryGetValue(voice, out string[][]? tiers))
            _voices[voice] = tiers = VoiceTiers(kind, critical, prefix, usual, isFemale ? "vcf_at" : "vcm_at");
        if (TryPlayRandomInTiers(_voiceSource, volumeScale, 0.96f, 1.04f, tiers))
        {
            if (isMoan) _lastMoanTime = now;
            else _lastVoiceTime = now;
        }
        if (kind == "die") Play(_combatSource, Sfx(isFemale ? "cm_gyo_thud.wav" : "cm_beye_thud.wav"), 0.72f, 0.95f, 1.05f);
    }

    static string[][] VoiceTiers(string kind, bool critical, string own, string usual, string chinese)
    {
        static string[] Say(string voice, params string[] endings) => Array.ConvertAll(endings, ending => $"{voice}_{ending}.wav");
        string[] Others(params string[] endings) => [.. Say(usual, endings), .. Say(chinese, endings)];
        switch (kind)
        {
            case "die":
                return [Say(own, "die_a", "die_b", "die_c", "die_d", "die"), Others("die_a", "die")];
            case "moan":
                string[] light = Say(own, "moan1_a", "moan1_b", "moan1_c", "moan1"), others = Others("moan1_a", "moan1");
                return critical ? [Say(own, "moan2_a", "moan2_b", "moan2_c", "moan2_d", "moan2"), light, others] : [light, others];
            case "avoid":
                return [Say(own, "avoid_a", "avoid_b", "avoid_c", "avod_a", "avod_b", "avoid"), Others("avoid_a", "avoid")];
            case "shout1" or "shout2":
                return
                [
                    Say(own, kind + "_a", kind + "_b", kind + "_c", kind + "_d", kind), Say(usual, kind + "_a", kind + "_b", kind + "_c", kind),
                    Say(chinese, kind + "_a", kind),
                ];
            case "emo_charge":
                return [Say(own, kind), Say(own, "shout1_a", "shout1_b", "shout1"), Say(chinese, kind, "shout1_a", "shout1")];
        }
        string[] gestures = kind switch
        {
            "sit" or "emo_down" => ["emo_down"],
            "stand" => ["emo_up"],
            "emo_no" => ["emo_no"],
            "emo_ye" => ["emo_ye", "emo_ok"],
            "emo_hi" => ["emo_hi", "emo_ye"],
            _ => ["emo_ok"],
        };
        return [Say(own, gestures), Say(chinese, gestures)];
    }
}
