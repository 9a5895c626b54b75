/*
 * Shows damage numbers and short words over whoever was hit, as interface nodes in the world's
 * nameplate layer. SpawnTz4HitCount first asks ShowAgain for a faded number of the same shape and
 * restarts it with Init. Failing that it builds a new node from pictures, with AddWord or
 * AddDigits, and gives it the stack in which it may wait once faded. When no picture is found, the
 * half-built node is destroyed and SpawnFloatingDamage writes the text instead. The waiting
 * numbers and the digit pictures found are shared through HostState.
 */
namespace Client;

// Numbers and words that rise over who was hit.
public static partial class QelVfxPlayer
{
    const string HitPictures = "interface/hitcount/";

    /// <summary>Hits of the player, hits on the player, then what is no hit.</summary>
    public enum QelHitCountKind
    {
        PlayerToMobNormal,
        PlayerToMobCrit,
        MobToPlayerNormal,
        MobToPlayerCrit,
        DotTick,
        /// <summary>
        /// SpawnTz4HitCount takes the whole range from Block to Resist for words. A kind put in
        /// between becomes a word too, and WordOf draws it as Resist unless it gets a case of its
        /// own.
        /// </summary>
        Block,
        BlockPlayer,
        Miss,
        MissPlayer,
        Resist,
    }

    static readonly Color CritTint = new(1, 0.91f, 0.23f);

    /// <summary>Where numbers lie over the world; null while they are switched off or there is no world.</summary>
    static UiNode? NumberLayer
    {
        get
        {
            // Asked anew for each number, so the player's switch counts from the next hit on.
            var world = QelWorldManager.Instance;
            return QelWorldWindowsUI.OptShowDamageNumbers && world ? world.WorldNameplateLayer : null;
        }
    }

    /// <summary>Numbers that have faded, by all in which they differ but their digits and colour: the next like them takes their place.</summary>
    sealed class Faded : Dictionary<(QelHitCountKind Kind, int Digits, int Language), Stack<QelTz4HitCountBehaviour>>;

    /// <summary>
    /// A null is kept as well, so a digit without a picture is looked up once and not at every hit.
    /// </summary>
    sealed class DigitPictures : Dictionary<(bool IsEnemy, char Digit), Sprite?>;

    public static void SpawnTz4HitCount(Vector3 worldPos, int damage, QelHitCountKind kind, Color? customTint = null)
    {
        var layer = NumberLayer;
        if (!layer) return;
        bool isWord = kind is >= QelHitCountKind.Block and <= QelHitCountKind.Resist;
        bool isCrit = kind is QelHitCountKind.PlayerToMobCrit or QelHitCountKind.MobToPlayerCrit;
        // A tint from the caller wins over that of the kind.
        var tint = customTint ?? kind switch
        {
            QelHitCountKind.PlayerToMobCrit => CritTint,
            QelHitCountKind.DotTick => new(1, 0.72f, 0.3f),
            QelHitCountKind.Resist => new(0.86f, 0.9f, 1),
            _ => Color.White,   // as the digits are drawn: gold for the hero's blows, red for the enemy's
        };
        var place = worldPos + new Vector3(0, isCrit ? 17.5f : 15, 0);
        // Negative damage is drawn as 0. A word has no digits, and this empty text also marks it
        // as a word in ShowAgain.
        string digits = isWord ? "" : Math.Max(damage, 0).ToString();
        var again = ShowAgain(layer, kind, digits, tint, out var faded);
        if (again)
        {
            again.Init(place, isCrit);
            return;
        }
        var root = new UiNode("Tz4HitCount", layer) { Size = new(180, 52) };
        // Numbers lie over the world, so they must not catch clicks meant for what is beneath.
        var fader = root.Add<Group>();
        (fader.IsInteractive, fader.BlocksHits) = (false, false);
        int drawn = isWord ? 0 : AddDigits(root, digits, kind, tint);
        // One digit with a picture is enough to keep the number; a word needs its one picture.
        if (isWord ? AddWord(root, kind, tint) : drawn > 0)
        {
            var number = root.Add<QelTz4HitCountBehaviour>();
            // A number that lacks a digit is not kept for reuse, because ShowAgain counts on one
            // layer per digit at the end of the children. "407" without a picture for 0 would have
            // two. A word passes, with 0 drawn of 0.
            if (drawn == digits.Length) number.Waiting = faded;
            number.Init(place, isCrit);
            return;
        }

        // A critical hit may already have its banner here though no digit was drawn.
        EngineObject.DestroyNow(root);
        // SpawnFloatingDamage adds 17 more, so a word starts 27 above the given place and a number
        // 17.
        if (isWord) SpawnFloatingDamage(worldPos + new Vector3(0, 10, 0), WordOf(kind).Text, tint);
        else SpawnFloatingDamage(worldPos, string.Format(isCrit ? "CHÍ MẠNG -{0}" : "-{0}", damage), tint, isCrit);
    }

    /// <summary>
    /// Hands out the stack even when it returns null, so that the caller can let the new number
    /// wait there.
    /// </summary>
    static QelTz4HitCountBehaviour? ShowAgain(UiNode layer, QelHitCountKind kind, string digits, Color tint,
        out Stack<QelTz4HitCountBehaviour> faded)
    {
        var all = HostState<Faded>.Value;
        // The digit count belongs to the key because the layers were spaced for that many; the
        // language because words and critical banners are drawn per language.
        var like = (kind, digits.Length, QelLocalization.CurrentLanguageId);
        if (!all.TryGetValue(like, out faded!)) all[like] = faded = [];
        while (faded.TryPop(out var number))
        {
            // Already popped, so a number skipped here is forgotten for good.
            if (!number || number.Node.Parent != layer) continue;   // of a world that was left
            var parts = number.Node.Children;
            for (int i = 0; i < Math.Max(digits.Length, 1); i++)
            {
                // The digits, or the one picture of a word, are the last children; a banner or
                // shadow comes before them and keeps its own colour. A critical "123" has four
                // children, and its digits are 1 to 3.
                var part = parts[parts.Count - Math.Max(digits.Length, 1) + i].Need<Image>();
                part.Color = tint;
                if (digits.Length > 0) part.Sprite = DigitPicture(IsEnemys(kind), digits[i]);
            }
            number.Node.SetActive(true);
            number.Node.MoveToFront();   // as a new one: names that came meanwhile would hide it
            return number;
        }
        return null;
    }

    static bool IsEnemys(QelHitCountKind kind) => kind is QelHitCountKind.MobToPlayerNormal or QelHitCountKind.MobToPlayerCrit;

    /// <summary>
    /// Looks for the digit drawn for that side, such as hitcount_enemy_7, then for the common
    /// hitcount_7.
    /// </summary>
    static Sprite? DigitPicture(bool isEnemy, char digit)
    {
        var known = HostState<DigitPictures>.Value;
        if (!known.TryGetValue((isEnemy, digit), out var picture))
            known[(isEnemy, digit)] = picture = HitPicture($"hitcount_{(isEnemy ? "enemy" : "player")}_{digit}") ?? HitPicture($"hitcount_{digit}");
        return picture;
    }

    /// <summary>
    /// Meant for the kinds that are words: any other would come out as Resist. The texts are
    /// Vietnamese, as SpawnFloatingDamage expects.
    /// </summary>
    static (string Picture, Vector2 Size, string Text) WordOf(QelHitCountKind kind) => kind switch
    {
        QelHitCountKind.Block => ("blocking_player", new(76, 29), "Đỡ đòn!"),
        QelHitCountKind.BlockPlayer => ("blocking_enemy", new(76, 29), "Đỡ đòn!"),
        QelHitCountKind.Miss => ("miss_player", new(56, 26), "Trượt"),
        QelHitCountKind.MissPlayer => ("miss_enemy", new(56, 26), "Trượt"),
        _ => ("resist", new(88, 31), "Kháng!"),
    };

    static bool AddWord(UiNode root, QelHitCountKind kind, Color tint)
    {
        var (picture, size, _) = WordOf(kind);
        // Leaves before anything is added, so that the caller can fall back to text.
        if (HitWord(picture) is not { } word) return false;
        // The shadow must come before the word: ShowAgain recolours the last child, and that has
        // to be the word.
        if (kind == QelHitCountKind.Resist && HitWord("resist_shadow") is { } shadow)
            CreateHitCountLayer(root, "Shadow", shadow, new(1.4f, -1.4f), size, Color.Black.WithAlpha(0.72f));
        CreateHitCountLayer(root, "Banner", word, Vector2.Zero, size, tint);
        return true;
    }

    /// <summary>Returns how many of the digits have a picture.</summary>
    static int AddDigits(UiNode root, string text, QelHitCountKind kind, Color tint)
    {
        bool isEnemy = IsEnemys(kind), isCrit = kind is QelHitCountKind.PlayerToMobCrit or QelHitCountKind.MobToPlayerCrit;
        string who = isEnemy ? "enemy" : "player";
        int drawn = 0;
        // Digits overlap by a fifth of their width: at height 24 they are 14.4 wide and stand
        // 11.52 apart.
        float height = isCrit ? 31 : kind == QelHitCountKind.DotTick ? 20 : 24, width = 0.6f * height, step = 0.8f * width;
        // Added before the digits, which must stay the last children for ShowAgain.
        if (isCrit && (HitWord("critical_" + who) ?? HitWord("critical")) is { } banner)
            CreateHitCountLayer(root, "CritBanner", banner, new(0, height / 2 + 9), new(88, 22), isEnemy ? Color.White : CritTint);
        for (int i = 0; i < text.Length; i++)
        {
            if (DigitPicture(isEnemy, text[i]) is not { } digit) continue;
            // Centred on the node: three digits of a common hit stand at -11.52, 0 and 11.52, two
            // at -5.76 and 5.76. A digit without a picture leaves its place empty.
            CreateHitCountLayer(root, $"D_{i}", digit, new(step * (i - (text.Length - 1) / 2f), 0), new(width, height), tint);
            drawn++;
        }
        return drawn;
    }

    static Sprite? HitPicture(string name) => QelDatabase.Instance.Catalog.GetUiSprite(HitPictures + name + ".png");

    /// <summary>A drawn word in the player's language, if somebody drew it.</summary>
    static Sprite? HitWord(string name) => QelLocalization.CurrentLanguageId == QelLocalization.SourceLanguage ? HitPicture(name)
        : HitPicture($"{name}_{QelLocalization.Languages[QelLocalization.CurrentLanguageId].code.ToLowerInvariant()}");

    static void CreateHitCountLayer(UiNode parent, string name, Sprite sp, Vector2 pos, Vector2 size, Color tint)
    {
        var image = new UiNode(name, parent) { AnchoredPosition = pos, Size = size }.Add<Image>();
        image.Sprite = sp;
        image.Color = tint;
        image.KeepsAspect = true;
        image.TakesHits = false;
    }

    /// <summary>A short text, given in Vietnamese, that rises and goes.</summary>
    public static void SpawnFloatingDamage(Vector3 worldPos, string text, Color col, bool isCrit = false)
    {
        // Checked here too, since this can be called without SpawnTz4HitCount.
        var layer = NumberLayer;
        if (!layer) return;
        // The half scale applies to the text as well: sizes 34 and 25 appear as 17 and 12.5.
        var node = new UiNode("FloatText", layer) { Size = new(440, 64), Scale = new(0.5f) };
        node.Add<QelSkipLocalizationTag>();
        Label.Put(node, QelLocalization.TranslateUiText(text), new(isCrit ? 34 : 25, col)
        {
            IsBold = isCrit, Wraps = false, RunsOver = true, Outline = Black(0.9f, 1.2f), Shadow = Black(0.92f, 1.8f, 2.2f),
        });
        node.Add<QelFloatingLabelBehaviour>().Init(worldPos + new Vector3(0, 17, 0));
    }
}
