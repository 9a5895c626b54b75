using static Records.Coat;

namespace GameData;

/// <summary>
/// The seven great bosses, and who comes when they call. Their codes choose how they fight: `BossMoves` in the client has their attacks, one for each
/// skill here, in the same order. Each is for one hero of its level, well equipped and careful: the bench's topic `GreatBosses` shows it.
/// </summary>
public static class Bosses
{
    const float Minutes = 15;   // of hunting that one is worth

    /// <summary>So many times a monster's health: six to ten minutes, whatever he fights with.</summary>
    static float Health(int level) => level switch { 20 => 39, 30 => 37, 40 => 32, 50 => 29, 60 => 26, _ => 22 };

    /// <summary>A blow of a great one.</summary>
    /// <param name="Share">Of the health of a strong hero of its level. More than 0.095, doubled, would cost a healer a third of hers.</param>
    /// <param name="Status">It lets the careless bleed away: whoever has pills loses little by it.</param>
    readonly record struct Move(float Share, string Cast, string Hit, string Status = "", int Chance = 50, float Seconds = 6);

    static Mob Great(int city, int id, string code, string name, int level, Skin skin, float size, params Move[] moves)
    {
        var plain = Monsters.Plain(level);
        float health = Curve.Health(level);
        bool west = city == Towns.Constantinople;
        return plain with
        {
            id = id, code = Monsters.CodeOf(city, code), name = name, Skin = skin, City = city,
            bsr = $"res/mob/{(west ? "europe" : "china")}/{code.ToLowerInvariant()}.bsr",
            maxHp = (int)(plain.maxHp * Health(level)),
            minAtk = (int)(0.07f * health), maxAtk = (int)(0.09f * health), exp = (int)(plain.exp * Monsters.Worth(level, Minutes)),
            spExp = (int)(plain.spExp * Monsters.Worth(level, Minutes)),
            goldDrop = (int)(plain.goldDrop * Monsters.WorthInGold(level, Minutes)), rarity = QelMonsterGrade.UniqueBoss,
            aggressive = true, canKnockback = false,
            canKnockdown = false, respawnSec = 1800, scale = size, critRatio = 5, runSpeed = 70, collisionRadius = 20, decayTimeMs = 8000,
            skills = [.. moves.Select((move, n) => new MobSkill
            {
                id = id * 10 + n, code = $"MSKILL_{code}_{n + 1}", minAtk = (int)(0.9f * move.Share * health),
                maxAtk = (int)(1.1f * move.Share * health), range = 40, sfxCast = move.Cast, sfxHit = move.Hit, statusEffect = move.Status,
                statusChancePct = move.Chance, statusDurationSec = move.Status == "" ? 0 : move.Seconds,
            })],
        };
    }

    /// <summary>Comes when its lord calls.</summary>
    static Mob Follower(int city, int id, string code, string name, int level, Skin skin, params MobSkill[] skills)
    {
        bool west = city == Towns.Constantinople;
        var plain = Monsters.Plain(level);
        return (plain with
        {
            id = id, code = Monsters.CodeOf(city, code), name = name, Skin = skin, City = city, aggressive = true, socialLink = true,
            bsr = $"res/mob/{(west ? "europe" : "china")}/{code.ToLowerInvariant()}.bsr",
            skills = [.. skills.Select((s, n)
                => s with { id = id * 10 + n, code = $"MSKILL_{code}_{n + 1}", minAtk = plain.minAtk, maxAtk = plain.maxAtk })],
        }).AsHelper();
    }

    static readonly MobSkill Cut = new() { cooldownMs = 2600, hitEfp = "hiteffect/hit_2_redblood.efp", sfxHit = "batpunchhit1a.wav" };

    static MobSkill Bolt(string colour, string hit, string status) => new()
    {
        range = 90, isMagic = true, cooldownMs = 3200, dmgFactorPct = 85, projEfp = $"skill/own_bolt_{colour}.efp", hitEfp = $"hiteffect/{hit}.efp",
        statusEffect = status, statusChancePct = 20, statusDurationSec = 4, sfxHit = colour == "ice" ? "csk_cold_hosin_hit.wav" : "batbowhit1n.wav",
    };

    static readonly Mob TigerQueen = Great(1, 1954, "TIGERWOMAN_TIGER_UNIQUE", "Hổ Tinh Nữ Chúa", 20, Other, 1.5f,
        new(0.085f, "", "batpunchhit1a.wav", "bleed"), new(0.09f, "cos_bear2_shout1.wav", "cm_gyo_thud.wav"),
        new(0.09f, "boss_tiger.wav", "usk_wizard_cold_manadry_a.wav", "poison")) with { riderBsr = "res/mob/china/tigerwoman.bsr" };

    public static readonly Mob[] All =
    [
        // Hổ Huyệt Sơn
        TigerQueen with { summonMobIds = [1980, 1981] },
        Monsters.Plain(20) with
        {
            id = 1955, code = "MOB_CH_TIGERWOMAN_TIGER_CLON", name = "Bóng Hổ Tinh", Skin = Other, City = 1, Follows = true, aggressive = true,
            bsr = TigerQueen.bsr, riderBsr = TigerQueen.riderBsr, scale = 1.1f, respawnSec = 30,
        },

        // Di Tích Cổ
        Great(20, 1290, "KERBEROS_UNIQUE", "Chó Ba Đầu", 20, Fur, 1.6f, new(0.085f, "", "batpunchhit1a.wav", "bleed"),
            new(0.09f, "cos_bear2_shout1.wav", "usk_wizard_fire_hit_a.wav"), new(0.09f, "boss_hound.wav", "cm_beye_thud.wav", "bleed")) with
            {
                summonMobIds = [1291]
            },

        // Rừng U Sầu
        Great(20, 1983, "DEMON_IVY_UNIQUE", "Thuyền Trưởng Ivy", 30, Other, 2.3f, new(0.085f, "", "batbowhit1n.wav", "poison"),
            new(0.085f, "", "batbowhit1n.wav", "bleed"), new(0.085f, "csk_cold_hosin_hit.wav", "batbowhit1n.wav"),
            new(0.09f, "boss_ship.wav", "usk_wizard_cold_manadry_a.wav", "poison")) with
            {
                summonMobIds = [1985]
            },
        Follower(20, 1985, "DROWNED_SAILOR", "Thủy Thủ Chết Đuối", 27, Other, Cut),

        // Tháp Lý Mộc
        Great(5, 1982, "URUCHI_UNIQUE", "Ô Lỗ Tề", 40, Hard, 2.7f, new(0.09f, "boss_swords.wav", "cm_beye_thud.wav", "bleed"),
            new(0.09f, "cos_bear2_shout1.wav", "cm_beye_thud.wav", "weaken"), new(0.085f, "", "batpunchhit1a.wav", "bleed")) with
            {
                summonMobIds = [1986]
            },
        Follower(5, 1986, "SWORD_SHADE", "Kiếm Ảnh", 37, Other, Cut),

        // Taklamakan
        Great(30, 1984, "BONELORD_UNIQUE", "Chúa Tể Yarkan", 50, Hard, 2.9f, new(0.085f, "usk_wizard_fire_hit_a.wav", "usk_wizard_fire_hit_a.wav"),
            new(0.09f, "boss_bones.wav", "batpunchhit1a.wav", "bleed")) with
            {
                summonMobIds = [1989]
            },
        Follower(30, 1989, "BONE_SERVANT", "Cốt Bộc", 46, Hard, Cut),

        // Karakoram
        Great(70, 2002, "ISYUTARU_UNIQUE", "Băng Chúa Nhi", 60, Other, 2.4f, new(0.085f, "csk_cold_hosin_hit.wav", "csk_cold_hosin_hit.wav", "bleed"),
            new(0.09f, "csk_cold_hosin_hit.wav", "csk_cold_hosin_hit.wav", "bleed"), new(0.09f, "boss_ice.wav", "csk_cold_hosin_hit.wav")) with
            {
                summonMobIds = [1987, 1990, 1991]
            },
        Follower(70, 1987, "SNOW_MAID", "Băng Tỳ", 56, Other, Bolt("ice", "hit_4_cold_hit_a", "frostbite")),
        Follower(70, 1990, "SNOW_LANCER", "Băng Thương Vệ", 57, Other, Cut),
        Follower(70, 1991, "SNOW_FOX", "Băng Hồ", 55, Fur) with { runSpeed = 44 },

        // Lạc Khắc Sơn
        Great(25, 3810, "TAHOMET_UNIQUE", "Sa Y Thần", 80, Hard, 2, new(0.08f, "boss_demon.wav", "cm_beye_thud.wav", "burn"),
            new(0.08f, "usk_wizard_fire_hit_a.wav", "usk_wizard_fire_hit_a.wav", "burn")) with
            {
                riderBsr = "res/mob/china/tahomet_devil.bsr", summonMobIds = [1988], magAbsorb = 40,
            },
        Follower(25, 1988, "ASH_HORSE", "Tro Mã", 71, Fur, Cut) with { runSpeed = 44 },
    ];
}
