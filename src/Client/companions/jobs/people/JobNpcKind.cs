/*
 * Turns a role, level, people and variant into the monster definition of one trade job person.
 * Creating the record looks up his catalog row; Define then takes each usable number from that row
 * and computes the others from the level. JobPeople.Send clamps the level, creates the kind and
 * calls Define, and Dress reads weapon, armour, shield and suit from the same kind, so looks and
 * fighting values share one source.
 */
namespace Client;

/// <summary>Somebody of a trade job: a kind made for one appearance. The catalog says how strong; without it, his level does.</summary>
/// <param name="Role">One of <see cref="JobRole"/>.</param>
/// <param name="Level">1 to 80.</param>
/// <param name="IsWestern">His people.</param>
/// <param name="Variant">0 to 9: which of the ten of his level.</param>
/// <param name="IsCaptain">Leads the others.</param>
sealed record JobNpcKind(int Role, int Level, bool IsWestern, int Variant, bool IsCaptain)
{
    public const int HighestLevel = 80;
    public const int ThiefMob = 2412, GuardMob = 7775;   // the kinds of monster that they count as

    bool IsThief => JobRole.IsThief(Role);

    /// <summary>
    /// Guards and traders both read the HUNTER rows. The lookup runs only at construction: a copy
    /// made by "with" keeps the old row even if its level or variant changes. Null leaves
    /// everything to the fallbacks.
    /// </summary>
    public readonly QelJobNpcTz4Entry? Row =
        QelWorldDatabase.Instance.GetJobNpcTz4Entry((IsWestern ? "EU_" : "CH_") + Role switch
        {
            JobRole.Ambusher or JobRole.Bandit => "THIEF",
            JobRole.Escort => "ESCORT",
            _ => "HUNTER",
        }, Level, Variant);

    public string Weapon => Row is { w.Length: > 0 } ? Row.w : IsWestern ? "twohand_sword" : "blade";
    public string Armour => Row is { a.Length: > 0 } ? Row.a : IsWestern ? "HEAVY" : "LIGHT";
    /// <summary>
    /// A row decides alone, whatever the weapon; the weapon counts only without a row.
    /// </summary>
    public bool HasShield => Row != null ? Row.sh == 1 : Weapon is "blade" or "sword" or "onehand_sword" or "darkstaff";
    public int SuitJob => IsThief ? QelJobTradeSystem.JobThief : JobRole.IsHunter(Role) ? QelJobTradeSystem.JobHunter : QelJobTradeSystem.JobTrader;

    /// <summary>
    /// Zero and below count as unknown, so a row cannot set such a value to 0.
    /// </summary>
    static int Or(int known, float usual) => known > 0 ? known : Scalar.Round(usual);

    public static int ComputeAuthenticJobNpcHp(int lv, int archetype)
    {
        // Each piece starts where the one before ends (1031, 3121, 7634, 16563, 33325), so a
        // change to one needs its neighbour changed too. Level 50 with archetype 1 gives 3121 +
        // 4513 * 0.5 = 5377.5, times 0.9 is 4840.
        float hp = lv switch
        {
            <= 20 => 65 + 966 * Math.Clamp((lv - 1) / 19f, 0, 1),
            <= 40 => 1031 + 2090 * (lv - 20) / 20f,
            <= 60 => 3121 + 4513 * (lv - 40) / 20f,
            <= 80 => 7634 + 8929 * (lv - 60) / 20f,
            <= 100 => 16563 + 16762 * (lv - 80) / 20f,
            _ => 33325 * MathF.Pow(1.045f, lv - 100),
        };
        return Math.Max(450, Scalar.Round(hp * archetype switch { 0 or 2 => 1, 1 => 0.9f, _ => 0.8f }));
    }

    /// <param name="templateId">0 for the usual one.</param>
    /// <param name="name">What he is called; his weapon is added.</param>
    /// <param name="isHostile">He attacks the player on sight.</param>
    public QelMobDef Define(int templateId, string name, bool isHostile)
    {
        int beyond = Math.Max(Level, 20) - 20;
        int min = Or(Row?.mn ?? 0, MathF.Max(65, MathF.Pow(1.05f, beyond) * 138));
        // Needs min first, as the row's maximum counts only when above it. Without a row, level 40
        // gives min 366 and max 432.
        int max = Row?.mx > min ? Row.mx : Math.Max(min + 24, Scalar.Round(min * 1.18f));
        int hit = Or(Row?.hit ?? 0, MathF.Max(Level - 20, 0) * 1.53f + 65), exp = Or(Row?.exp ?? 0, MathF.Max(470, MathF.Pow(1.041f, beyond) * 470));
        string people = Role == JobRole.Trader ? "TRADER" : (IsWestern ? "EU_" : "") + (IsThief ? "THIEF" : "HUNTER"),
            weapon = JobNpcGear.ClassOf(Weapon, Variant);
        // The code counts ten variants to a level: level 20, variant 3 gives 0194. Unlike the
        // other numbers, blockRatio takes even a 0 from the row.
        return new()
        {
            id = templateId > 0 ? templateId : IsThief ? ThiefMob : GuardMob, level = Level,
            code = $"MOB_{people}_NPC_{(Level - 1) * 10 + Variant + 1:0000}",
            name = name.Length > 0 ? $"{name} ({weapon})" : $"[{(IsThief ? "Đạo Tặc" : "Bảo Tiêu")} {weapon} Lv.{Level}]",
            maxHp = Row?.hp > 0 ? Row.hp : ComputeAuthenticJobNpcHp(Level, Variant % 5), minAtk = min, maxAtk = max,
            phyDef = Or(Row?.pd ?? 0, MathF.Max(45, MathF.Pow(1.044f, beyond) * 60)),
            magDef = Or(Row?.md ?? 0, MathF.Max(65, MathF.Pow(1.044f, beyond) * 100)),
            phyAbsorb = 10, magAbsorb = 10, hitRate = hit, parryRate = Row?.pry > 0 ? Row.pry : hit, blockRatio = Row?.blk ?? (HasShield ? 20 : 0),
            critRatio = Weapon is "dagger" or "bow" or "crossbow" or "dual_axe" ? 10 : 6, exp = exp, spExp = Math.Max(200, exp / 2),
            goldDrop = Math.Max(420, exp / 2), walkSpeed = Row?.ws > 5 ? Row.ws : 20, runSpeed = Row?.rs > 10 ? Row.rs : 63, collisionRadius = 8.5f,
            scale = (IsCaptain ? 1.06f : 1) * (Row?.sc is >= 80 and <= 130 ? Row.sc / 100f : 1), decayTimeMs = 4500, respawnSec = 99999,
            koRecoverMs = 2400,
            rarity = IsCaptain ? QelMonsterGrade.Champion : QelMonsterGrade.Normal, aggressive = isHostile && Role != JobRole.Escort,
            socialLink = Role != JobRole.Escort,
            skills = JobNpcSkills.BuildAuthenticJobNpcSkills(IsWestern, Row, Variant, Level, min, max),
        };
    }
}
