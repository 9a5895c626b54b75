namespace GameData;

/// <summary>
/// A mastery and its board: rows of chains, each chain nine levels of one skill. The columns open one after the other on the way up, so that
/// every ten levels or so bring something new; a chain's first three levels come three apart, the others spread up to the cap.
/// </summary>
public abstract class Mastery(int id, int race, int tab, string name, string icon, int[] weapons, string colour, string group = "default")
{
    public int Id => id;
    public const int Levels = 9;

    /// <summary>A part of his MP; attacks have a price of their own.</summary>
    const float UsualCost = 0.06f;

    protected abstract IEnumerable<Skill> Make();

    /// <summary>Pictures and names of the board's rows.</summary>
    protected abstract (string Name, string Icon)[] Rows { get; }

    Skill[]? _skills;
    public Skill[] Skills =>
        _skills ??= ManaPrices.Of([.. Make()], level => ManaPrice * Bar(level), Thinks, isBesideAWeapon: !Races.IsEuropean(race) && tab == 1);

    public MasteryRow Row => new()
    {
        id = id, race = race, name = name, desc = "", cat = tab == 0 ? "weapon" : "force", tabId = tab, reqWeapons = weapons,
        icon = $"icon/skillmastery/{icon}", focusIcon = $"icon/skillmastery/{icon}_focus"
    };

    public IEnumerable<SkillGroup> Groups => Rows.Select((r, n) => new SkillGroup { masteryId = id, groupIdx = n, name = r.Name, icon = r.Icon });

    static readonly int[] FirstLevels = [1, 3, 11, 16, 24, 34, 46, 58];

    public static int Opens(int column, int level)
    {
        int first = FirstLevels[column];
        return level < 3 ? first + 3 * level : (int)MathF.Round(first + 6 + (Curve.MaxLevel - 1 - first - 6) * MathF.Pow((level - 2) / 6f, 1.15f));
    }

    /// <summary>Whoever has few attacks to choose among pays less mana for each: two of them must do for a long fight.</summary>
    protected virtual float ManaPrice => 1;

    string Land => Weapons.Land(race);

    /// <summary>Whoever must learn more than others pays less for each skill.</summary>
    protected virtual float Price => 1;

    /// <summary>
    /// The MP that a hero of this mastery has while he uses a skill of that level: on the way up his skills are some levels behind him.
    /// </summary>
    float Bar(int level) => Curve.Mana(Math.Min(level + level / 12, Curve.MaxLevel), Thinks ? 3 : 1);

    /// <summary>Strikes with the mind, so three of four points go there.</summary>
    bool Thinks => weapons is [10 or 11 or 14 or 15];

    /// <summary>The levels of one skill. `grow` gets the plain record, its mastery level and its number from 0.</summary>
    protected IEnumerable<Skill> Chain(int row, int column, string word, string title, string picture, Act act, string desc,
        Func<Skill, int, int, Skill> grow, bool hidden = false)
    {
        if (column >= FirstLevels.Length) throw new ArgumentException($"{word}: a row of the board has {FirstLevels.Length} places");
        string stem = $"SKILL_{Weapons.Mark(race)}_{word}";
        for (int n = 0; n < Levels; n++)
        {
            int level = Opens(hidden ? 1 : column, n), number = id * 1000 + (hidden ? 9 : row) * 100 + column * 10 + n + 1;
            yield return grow(new()
            {
                id = number, groupId = number / 10, code = $"{stem}_{n + 1:00}", baseCode = stem, name = title, desc = desc,
                Act = act, skillLevel = n + 1,
                masteryId = id, reqMasteryLevel = level,
                spCost = hidden ? 0 : Math.Max(1, (int)(Price * Curve.SkillCost(level))),
                mpCost = (int)MathF.Round(UsualCost * Bar(level)), cooldownMs = 4000,
                uiRow = hidden ? -1 : row, uiCol = hidden ? -1 : column,
                reqSkillId = n == 0 || hidden ? 0 : number - 1, reqSkillLevel = hidden ? 0 : n,
                reqWeapon1 = weapons.Length is 1 or 2 ? weapons[0] : 255, reqWeapon2 = weapons.Length == 2 ? weapons[1] : 255,
                icon = $"icon/skill/{Land}/{picture}", aniGroup = group, readyAid = 26, shotAid = 27, castColorHex = colour, hitColorHex = colour,
                targetScope = "enemy",
            }, level, n);
        }
    }

    /// <summary>An attack: each level hits a twentieth harder than the one before it, the last one half as hard again as the first.</summary>
    protected static Skill Attack(Skill s, int n, int percent, int cooldown) =>
        s with { skillType = "attack", dmgFactorPct = (int)MathF.Round(percent * MathF.Pow(1.05f, n - 1)), cooldownMs = cooldown, aggroModPct = 0 };

    /// <summary>
    /// So many percent of what a hero of that level has, and more with each level of the skill: between two pieces of gear the hero himself hardly
    /// grows, and a level bought then must be felt as well.
    /// </summary>
    protected static int Share(float whole, int n, float percent, float more) => (int)MathF.Ceiling(whole * (percent + more * n) / 100);

    /// <summary>What fire, poison or a wound does in each second, in percent of a plain blow.</summary>
    protected static int Lasting(int level, int n, float percent) => Share(Curve.Attack(level), n, percent, 0.5f);

    /// <summary>An attack with the weapon in hand. The movement begins at once and runs through the cast: at its end the blade arrives.</summary>
    /// <param name="action">2, 5, 16: the weapon's own blows; 28: three cuts or shots in one go.</param>
    /// <param name="contact">Milliseconds until then.</param>
    protected static Skill Blow(Skill s, int n, int percent, int cooldown, int action = 2, int contact = 400) =>
        Attack(s, n, percent, cooldown) with { readyAid = 0, shotAid = action, castMs = contact };

    /// <summary>Only who knows another skill of the board well enough may begin with this one.</summary>
    protected Skill After(Skill s, int row, int column, int level = 3) =>
        s with { reqGroupId = id * 100 + row * 10 + column, reqGroupLevel = level };

    /// <summary>It reaches all who stand around the caster.</summary>
    /// <param name="less">Percent that everybody but the first is spared.</param>
    protected static Skill Around(Skill s, float radius, int most, int less) => s with
    {
        aoeShape = "self_circle",
        aoeRadius = radius,
        maxTargets = most,
        secondaryDmgPct = less,
        targetRequired = false
    };

    /// <summary>Movements that not every skill has: holding up what was called, the greatest spells and the greatest blows.</summary>
    internal const int Holding = 42, GreatSpell = 43, GreatBlow = 44;

    const float Minutes = 120;

    /// <summary>Something that stays on the caster for a while. What lasts for minutes is called first and then held for a moment.</summary>
    protected static Skill Buff(Skill s, float seconds, string family) => s with
    {
        prepMs = seconds < Minutes ? 0 : 350,
        waitAid = seconds < Minutes ? 0 : Holding,
        skillType = "buff",
        buffDurationSec = seconds,
        buffFamily = family,
        targetRequired = false,
        targetScope = "party",
        castMs = seconds < Minutes ? 600 : 300,
        cooldownMs = 8000
    };

    /// <summary>A force laid on the weapon: every blow of it hits harder. The blow that is under way goes on.</summary>
    /// <param name="element">Fire, ice or lightning: what licks along the blade meanwhile.</param>
    protected static Skill Imbue(Skill s, int level, int n, string element) => s with
    {
        skillType = "imbue",
        actionOverlap = true,
        overlapSlot = 2,
        buffFamily = "imbue",
        effectEvents =
        [
            OnBlade("ACT_L", "AT_LOOP", $"skill/own_imbue_{element}.efp"), OnBlade("ACT_S", "AT_ONE_FOLLOW", $"skill/own_kindle_{element}.efp"),
            new() { phase = "ACT_S", actType = "AT_ONE_FOLLOW", efpPath = $"skill/own_cast_{element}.efp" }
        ],
        buffDurationSec = 60,
        targetRequired = false,
        cooldownMs = 2000,
        targetScope = "self",
        readyAid = 0,
        shotAid = 0,
        atkBonus = Share(Curve.Attack(level), n, 5, 0.5f),
    };

    /// <summary>The blade gleams and whistles while it is drawn back: for blows whose steps would else begin in silence.</summary>
    protected static EffectEvent DrawnBack(string sound) => OnBlade("READY", "AT_LOOP", "skill/own_gleam_steel.efp") with { sndBegin = sound };

    static EffectEvent OnBlade(string phase, string act, string effect) =>
        new() { phase = phase, actType = act, startBone = "ai_end", offZ = 3.5f, efpPath = effect };

    protected static Skill Passive(Skill s) =>
        s with { skillType = "passive", targetRequired = false, mpCost = 0, cooldownMs = 0, readyAid = 0, shotAid = 0, targetScope = "self" };
}

/// <summary>Every skill of the game.</summary>
public static class SkillBook
{
    public static readonly Mastery[] Masteries =
    [
        new Sword(), new Spear(), new Bow(), new Cold(), new Lightning(), new Fire(), new Water(), new Warrior(), new Wizard(), new Rogue(),
        new Warlock(), new Bard(), new Cleric()
    ];

    /// <summary>Weapon in hand, nothing else: one swing after another.</summary>
    static readonly (int Id, string Code, int Weapon, string Group, string Icon, int Hits, int Percent, bool Magic, string Projectile, string Hit,
        string Sound)[] _basics =
    [
        (10, "PUNCH", 0, "default", "base_punch", 1, 100, false, "", "hit_3_hand", "batpunchhit1n.wav"),
        (11, "CH_SWORD_BASE", 2, "sword", "base_china_sword", 1, 100, false, "", "hit_3_normal", "batswordhit1n.wav"),
        (12, "CH_SPEAR_BASE", 4, "spear", "base_china_spear", 1, 100, false, "", "hit_3_normal", "batspearhit1n.wav"),
        (13, "CH_BOW_BASE", 6, "bow", "base_china_bow", 1, 100, false, "arrow", "hit_3_bow", "batbowhit1n.wav"),
        (14, "EU_SWORD_BASE", 7, "onehand_sword", "base_europe_sword", 1, 100, false, "", "hit_3_normal", "batswordhit1n.wav"),
        (15, "EU_TSWORD_BASE", 8, "twohand_sword", "base_europe_tsword", 1, 100, false, "", "hit_3_normal", "battswordhit1.wav"),
        (16, "EU_AXE_BASE", 9, "dual_axe", "base_europe_axe", 2, 59, false, "", "hit_3_normal", "batduelaxehit1.wav"),
        (17, "EU_WAND_WARLOCK_BASE", 10, "onehand_staff", "base_europe_darkstaff", 1, 100, true, "staff_base_dark", "hit_4_dark_hit_a",
            "batwandhit1.wav"),
        (18, "EU_STAFF_BASE", 11, "twohand_staff", "base_europe_tstaff", 1, 100, true, "staff_base_fire", "hit_4_fire_hit_a", "batwandhit1.wav"),
        (19, "EU_CROSSBOW_BASE", 12, "", "base_europe_crossbow", 1, 100, false, "arrow", "hit_3_bow", "batcbowhit1.wav"),
        (20, "EU_DAGGER_BASE", 13, "dagger", "base_europe_dagger", 2, 59, false, "", "hit_3_normal", "batdaggerhit1.wav"),
        (21, "EU_HARP_BASE", 14, "harf", "base_europe_harp", 1, 100, true, "harp_base", "hit_3_bow", "batharphit1.wav"),
        (22, "EU_WAND_CLERIC_BASE", 15, "onehand_staff", "base_europe_staff", 1, 100, true, "staff_base_holy", "hit_4_holy_hit_a", "batwandhit1.wav"),
    ];

    /// <summary>Sparks leave the head of a staff, those of a large one more slowly; tones rise in a bow from the strings.</summary>
    static EffectEvent[] Flight(int weapon) => weapon switch
    {
        10 or 15 => [new() { phase = "SHOT", startBone = "ai_end", movType = "MOV_STRAIGHT", movSpeed = 230 }],
        11 => [new() { phase = "SHOT", startBone = "ai_end", movType = "MOV_STRAIGHT", movSpeed = 180 }],
        14 => [new() { phase = "SHOT", startBone = "ai_end", movType = "MOV_UPR", movSpeed = 170 }],
        _ => [],
    };

    public static readonly Skill[] Basics = [.. _basics.Select(b => new Skill
    {
        id = b.Id, groupId = b.Id, code = $"SKILL_{b.Code}_01", baseCode = $"SKILL_{b.Code}", name = "Đánh thường", skillLevel = 1, cooldownMs = 1000,
        isBasic = true, skillType = "attack", isMagic = b.Magic,
        castMs = b.Weapon switch { 6 => 600, 12 => 370, _ => 0 },   // when the string is let go
        dmgFactorPct = b.Percent, hitCount = b.Hits, reqWeapon1 = b.Weapon == 0 ? 255 : b.Weapon,
        reqWeapon2 = b.Weapon is 2 or 4 ? b.Weapon + 1 : 255, icon = "icon/skill/" + b.Icon, aniGroup = b.Group,
        vfxKind = "base_combo:2,5", shotAid = 2, hitEfp = $"hiteffect/{b.Hit}.efp", sfxHit = b.Sound, bloodSplash = !b.Magic,
        castColorHex = "#FFFFFF", hitColorHex = "#FFFFFF", targetScope = "enemy",
        projMesh = b.Projectile == "arrow" ? "res/item/china/weapon/cha_arrow_normal.bsr" : "",
        projEfp = b.Projectile is "" or "arrow" ? "" : $"skill/europe/skill_{b.Projectile}.efp", effectEvents = Flight(b.Weapon), Act = Act.Basic,
    })];

    public static readonly Skill[] All = [.. Basics, .. Masteries.SelectMany(m => m.Skills)];
    static readonly Dictionary<int, Skill> ById = Ids.Of(All, s => s.id, s => s.code);
    public static Skill? Find(int id) => ById.GetValueOrDefault(id);
}
