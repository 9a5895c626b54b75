namespace GameData;

/// <summary>
/// Hunters, thieves and hired guards: ten ways to fight for each people, the same at every level. Up to seven come at once, and each is well paid:
/// they last longer than monsters, so that an hour among them brings two to five times an hour's hunt, and hurt less. A thief runs a little faster
/// than a player, but stops to strike. See the bench's topics `BalanceOfJobs` and `Ambushes`.
/// </summary>
public static class JobNpcs
{
    const int Pause = 6000, RunSpeed = 62;

    /// <summary>
    /// A thief's, of a monster's. Less, and waiting beside a full animal would pay too well; more, and four bandits would not fall within the 140
    /// seconds that they stay.
    /// </summary>
    const float ThiefHealth = 1.7f;

    // What a blow takes from a player, of what a monster's takes. From afar all strike at once, and armour keeps off less magic.
    const float Near = 0.5f, Far = 0.22f, Magic = 0.7f;

    static JobNpc Way(string weapon, string armour, string status = "", bool isFar = false, bool isMagic = false, bool hasShield = false) => new()
    {
        w = weapon, a = armour, st = status, rg = isFar ? 1 : 0, mg = isMagic ? 1 : 0, sh = hasShield ? 1 : 0, blk = hasShield ? 20 : 0
    };

    static readonly JobNpc[] Eastern =
    [
        Way("blade", "HEAVY", hasShield: true), Way("sword", "LIGHT", hasShield: true), Way("spear", "HEAVY"), Way("glavie", "HEAVY"),
        Way("bow", "LIGHT", isFar: true), Way("sword", "CLOTHES", "burn", isMagic: true, hasShield: true),
        Way("spear", "CLOTHES", "freeze", isMagic: true),
        Way("bow", "CLOTHES", "frostbite", isFar: true, isMagic: true), Way("blade", "LIGHT", "frostbite", hasShield: true),
        Way("glavie", "LIGHT", "burn"),
    ];

    /// <summary>The places of the four mages tell their element.</summary>
    static readonly JobNpc[] Western =
    [
        Way("twohand_sword", "HEAVY"), Way("onehand_sword", "HEAVY", hasShield: true), Way("dual_axe", "HEAVY"), Way("dagger", "LIGHT"),
        Way("crossbow", "LIGHT", isFar: true), Way("staff", "CLOTHES", isFar: true, isMagic: true),
        Way("staff", "CLOTHES", isFar: true, isMagic: true),
        Way("staff", "CLOTHES", isFar: true, isMagic: true), Way("staff", "CLOTHES", isFar: true, isMagic: true),
        Way("darkstaff", "CLOTHES", isFar: true, isMagic: true, hasShield: true),
    ];

    public static readonly JobNpc[] All =
    [
        .. from job in new[] { "HUNTER", "THIEF", "ESCORT" } from race in new[] { 0, 1 } from level in Enumerable.Range(1, Curve.MaxLevel)
            from way in (Races.IsEuropean(race) ? Western : Eastern).Index()
            let blow = job == "ESCORT" ? BlowOnThief(way.Item, level) : BlowOnPlayer(way.Item, level)
            select way.Item with
        {
            g = $"{Weapons.Mark(race)}_{job}",
            lv = level,
            v = way.Index,
            hp = (int)((job == "THIEF" ? ThiefHealth : HunterHealth(level)) * Curve.MobHealth(level)),
            mn = (int)(0.92f * blow),
            mx = (int)(1.08f * blow),
            cd = Pause,
            rs = RunSpeed
        },
    ];

    /// <summary>Of a monster's. What hunters guard is worth the same at every level: to a low one it is a fortune.</summary>
    static float HunterHealth(int level) => float.Lerp(3, 1, Math.Clamp((level - 20) / 60f, 0, 1));

    static float BlowOnPlayer(JobNpc way, int level)
    {
        float armour = 0.32f * Curve.Defence(level);
        return armour + Strength(way) * (Curve.MobAttack(level) - armour);
    }

    /// <summary>
    /// No armour keeps it off. Thieves pay well, and guards fight for who only looks on, too: they bring him half as much as an hour's hunt.
    /// </summary>
    static float BlowOnThief(JobNpc way, int level) => (way.rg == 1 ? 0.16f : 0.26f) * ThiefHealth * Curve.MobAttack(level);

    static float Strength(JobNpc way) => (way.rg == 1 ? Far : Near) * (way.mg == 1 ? Magic : 1);
}
