namespace GameData;

/// <summary>
/// What the game concludes from names. They are data: nearly every rule is a search for a word, and the first hit wins. The validator compares these
/// answers with what a record's author declared.
/// </summary>
public static class NameRules
{
    static bool Has(string text, params string[] words) => words.Any(w => text.Contains(w, StringComparison.OrdinalIgnoreCase));

    static T First<T>(string text, T otherwise, params (T Answer, string[] Words)[] rules) =>
        rules.Where(r => Has(text, r.Words)).Select(r => r.Answer).DefaultIfEmpty(otherwise).First();

    /// <summary>What a double click on a consumable does.</summary>
    public static Use UseOf(Item i) =>
        First($"{i.code}|{i.subType}|", Use.Potion, (Use.PetHealth, ["|pet_hp|", "COS_P_RECOVERY", "COS_C_RECOVERY", "ETC_COS_HP_POTION"]),
        (Use.PetFood, ["|pet_food|", "HGP_POTION"]), (Use.PetRevive, ["|pet_revive|", "COS_P_REVIVAL"]), (Use.PetCure, ["|pet_cure|", "COS_P_CURE"]),
        (Use.PetTime, ["|pet_extend|", "|pet_clock|", "COS_P_EXTENSION", "PET_GROWTH_POTION"]),
        (Use.ReverseReturn, ["|reverse_return|", "REVERSE_RETURN"]), (Use.DamageUp, ["|buff_dmg_inc|", "DAMAGE_INC"]),
        (Use.DamageGuard, ["|buff_dmg_abs|", "DAMAGE_ABS"]), (Use.MoreHealth, ["|buff_hp_inc|", "MALL_HP_INC"]),
        (Use.MoreMana, ["|buff_mp_inc|", "MALL_MP_INC"]), (Use.Resurrect, ["|resurrect|", "|resurrect_scroll|", "MALL_RESURRECTION"]),
        (Use.GlobalChat, ["|global_chat|", "GLOBAL_CHATTING"]), (Use.Return, ["|return|", "RETURN"]), (Use.Speed, ["|speed|", "SPEED", "DRUG"]),
        (Use.Detect, ["DETECT"]), (Use.SecondBerserk, ["SECOND_HWAN_SCROLL_"]), (Use.Berserk, ["|berserk|", "HWAN_POTION"]),
        (Use.Pill, ["|pill|", "CURE_"]), (Use.Balloon, ["|buff_scroll|", "BALLOON_"]),
        (Use.Premium, ["|premium_vip|", "PREMIUM_", "TIME_SERVICE_TICKET", "E091216_PINE"]), (Use.PotionBag, ["HP_SUPERSET_", "MP_SUPERSET_"]),
        (Use.Repair, ["REPAIR_HAMMER"]), (Use.ZuzazoTime, ["ZUZAZO_EXTENSION"]), (Use.Gacha, ["GACHA_CARD"]),
        (Use.SkillReset, ["SKILL_RESTORATION"]), (Use.Ticket, [
        "INVENTORY_ADDITION", "WAREHOUSE_ADDITION", "MAGIC_CUBE_", "OPEN_MARKET_TICKET", "QUIVER", "BOLT", "TRANSGENDER", "SKIN_CHANGE",
        "|mall_support|", "|scroll|"
    ]));

    /// <summary>Words that would make a thing something else; consumables and pets are judged by UseOf.</summary>
    public static readonly string[] Forbidden =
    [
        "RETURN", "SPEED", "DRUG", "DETECT", "CURE_", "REPAIR", "HAMMER", "BOLT", "QUIVER", "WING", "_COS_", "PREMIUM_", "THIEFDEN",
        "REINFORCE_RATIO_100", "SPECIAL_AWAKEN", "CLASSUP"
    ];

    /// <summary>Words that keep a piece from the trade roads' people.</summary>
    public static readonly string[] Unworn = ["AVATAR", "EVENT", "MALL", "HONOR"];

    /// <summary>The way a skill takes through combat.</summary>
    public static Act ActOf(Skill s)
    {
        string b = s.baseCode;
        if (s.isBasic) return Act.Basic;
        if (s.skillType == "passive") return Act.Passive;
        if (s.subKind == "teleport") return s.masteryId == 514 && Has(b, "PSYCHICA_TELEPORT_") ? Act.Blink : Act.Dash;
        if (s.skillType == "imbue") return Act.Imbue;
        if (s.subKind == "wall") return Act.Wall;
        Act strike = s.masteryId switch
        {
            273 when Has(b, "COLD_BINGPAN_") => Act.IceTrail,
            273 when Has(b, "COLD_GIGONGSUL_") => Act.IceRain,
            274 when Has(b, "LIGHTNING_CHUNDUNG_") => Act.LightningStrike,
            275 when Has(b, "FIRE_GIGONGSUL_") => Act.FallingFire,
            514 when b == "SKILL_EU_WIZARD_FIREA_POINT_A" => Act.FireBolt,
            514 when b == "SKILL_EU_WIZARD_FIREA_POINT_B" => Act.Meteor,
            514 when Has(b, "FIREA_TRAP_") => Act.FireTrap,
            514 when Has(b, "FIREA_SPRAY_") => Act.FireSpray,
            514 when Has(b, "PSYCHICA_LIGHT_") => Act.ChainLightning,
            514 when Has(b, "PSYCHICA_AREA_") => Act.LightArea,
            514 when Has(b, "PSYCHICA_UNTOUCH_") => Act.Fear,
            514 when Has(b, "FIREA_DETECT_") => Act.Detect,
            514 when Has(b, "COLDA_POINT_") => b.EndsWith("_B") ? Act.IceBolts : Act.IceBolt,
            514 when Has(b, "COLDA_AREA_") => Act.IceField,
            514 when Has(b, "COLDA_MANADRY_") => Act.Panic,
            516 when Has(b, "WARLOCK_DOTA_") => Act.DarkDot,
            516 when Has(b, "RAZEA_") => Act.Raze,
            276 when Has(b, "WATER_CANCEL_") => Act.WaterCancel,
            _ => Act.None,
        };
        if (strike != Act.None) return strike;
        if (s.subKind == "trap") return Act.Trap;
        if (s.subKind == "detect") return Act.Detect;
        if (s.subKind == "taunt") return Act.Taunt;
        if (s.subKind == "aggro_drop") return Act.Forget;
        if (s.subKind == "debuff") return Act.Curse;
        if (s.skillType == "attack")
            return s.masteryId switch
            {
                257 when Has(b, "SPECIAL_") => b.EndsWith("_B") || b.EndsWith("_D") ? Act.FlyingSwords : Act.Steps,
                257 when Has(b, "GEOMGI_") && s.hitCount > 1 => Act.SwordWaves,
                257 when Has(s.code, "DOWNATTACK") => Act.DownAttack,
                258 when Has(b, "SPEAR_SHOOT_") => Act.PiercingSpear,
                259 when Has(b, "BOW_CHAIN_") => Act.ArrowCombo,
                259 when Has(b, "BOW_SPECIAL_") => Act.ArrowFan,
                259 when Has(b, "BOW_PIERCE_") => Act.ArrowThrough,
                _ => s.subKind switch { "charge" => Act.Charge, "hp_drain" => Act.Drain, _ => Act.Steps },
            };
        if (s.skillType == "heal") return s.subKind == "cure" ? Act.Cure : s.masteryId == 276 && Has(b, "WATER_HARMONY_") ? Act.Harmony : Act.Heal;
        return s.subKind switch
        {
            "summon_hawk" => Act.Hawk,
            "stealth" => Act.Stealth,
            _ => s.masteryId == 257 && Has(b, "SHIELDPD_") ? Act.ShieldGuard : Act.Buff
        };
    }

    static readonly string[] Fur =
    [
        "TIGER", "WOLF", "BEAR", "LION", "KERBEROS", "YETI", "MONKEY", "FOX", "BOAR", "PIG", "HYENA", "SHEEP", "GOAT", "DOG", "CAT", "RABBIT",
        "MANTICORE", "SPHINX", "GRIFFIN", "APE", "GORILLA", "RAT", "RACCOON", "BUFFALO", "COW", "CAMEL", "HORSE", "UNICORN", "PEGASUS", "OSTRICH",
        "BIRD", "EAGLE", "HAWK", "ROC", "KOKORU", "PENGUIN", "RAVEN", "KANGAROO"
    ];

    static readonly string[] Hard =
    [
        "DRAGON", "URUCHI", "SNAKE", "SPIDER", "SCORPION", "BUG", "MANTIS", "CRAB", "LIZARD", "TURTLE", "GOLEM", "STONE", "EARTH", "BONE", "TAHOMET",
        "SHAITAN", "DEMON", "DEVIL", "SKELETON", "MUMMY", "YARKAN", "GHOST"
    ];

    /// <summary>Bosses with a script of their own.</summary>
    public static readonly string[] Scripted = ["TIGERWOMAN", "KERBEROS", "_IVY", "URUCHI", "ISYUTARU", "BONELORD", "TAHOMET", "DEVILSAYTAN"];

    /// <summary>The surface of a monster; its textures are named after its model.</summary>
    public static Skin SkinOf(Mob m)
    {
        string texture = Path.GetFileNameWithoutExtension(m.bsr);
        return Has(texture, "TIGERWOMAN", "IVY", "ISYUTARU", "WEAPON", "SPEAR", "SWORD", "BANDIT", "SOLDIER", "KNIGHT") ? Skin.Other
            : Has(m.code + " " + texture, Fur) ? Skin.Fur : Has(m.code + " " + texture, Hard) ? Skin.Hard : Skin.Other;
    }

    /// <summary>Statuses under which a hero does not do what his player wants.</summary>
    public static bool TakesControl(string status) => status is "stun" or "sleep" or "stone" or "freeze" or "fear" or "root" or "knockdown" or "charm";

    /// <summary>Trades of a townsperson: the last word of the code says them, but shop groups have a say as well.</summary>
    public static string TradeOf(Npc n)
    {
        string both = n.code + "|" + n.shopGroup + "|";
        return Has(n.code, "_DOCTOR", "_MERCHANT", "_DESIGNER") || Has(n.shopGroup, "_TRADER") ? "trader"
            : Has(n.code, "_GENARAL_SW", "_HUNTER", "_MINISTER") || Has(n.shopGroup, "_HUNTER") ? "hunter" : Has(both, "_THIEF") ? "thief"
            : Has(both, "SPECIAL2") ? "fence" : Has(both, "_SPECIAL") ? "specialties" : "";
    }

    public static bool TeachesRecipes(Npc n) => Has(n.shopGroup, "ACCESSORY") || Has(n.code, "ACCESSORY", "GROCERY");
}
