namespace GameData;

/// <summary>
/// Hunters and thieves: ten ways to fight for each people, the same at every level. Up to seven come at once. Each strikes as hard as a monster of
/// his level but half as often and falls sooner. He runs a little faster than a player, but stops to strike: who is too weak for them may get away,
/// not unhurt. A lone trader beats seven only at his best: see the bench's topic `Ambushes`.
/// </summary>
public static class JobNpcs
{
    const int Pause = 6000, RunSpeed = 62;

    // Of a monster's. From afar all strike at once, and armour keeps off less magic.
    const float Health = 0.5f, NearPower = 1.3f, FarPower = 0.8f, Magic = 0.8f;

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
        .. from job in new[] { "HUNTER", "THIEF" } from race in new[] { 0, 1 } from level in Enumerable.Range(1, Curve.MaxLevel)
            from way in (Races.IsEuropean(race) ? Western : Eastern).Index() select way.Item with
        {
            g = $"{Weapons.Mark(race)}_{job}",
            lv = level,
            v = way.Index,
            hp = (int)(Health * Curve.MobHealth(level)),
            mn = (int)(0.92f * Power(way.Item) * Curve.MobAttack(level)),
            mx = (int)(1.08f * Power(way.Item) * Curve.MobAttack(level)),
            cd = Pause,
            rs = RunSpeed
        },
    ];

    static float Power(JobNpc way) => (way.rg == 1 ? FarPower : NearPower) * (way.mg == 1 ? Magic : 1);
}
