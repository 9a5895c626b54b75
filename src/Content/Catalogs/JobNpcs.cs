namespace GameData;

/// <summary>Somebody of a trade job, with the game's short keys. What is left out follows from the level.</summary>
public record JobNpc
{
    public string g = "";
    public int lv, v, blk, rg, mg, sh, mn, mx, cd, rs;
    public string w = "", a = "", st = "";
}

/// <summary>
/// Hunters and thieves: ten ways to fight for each people, the same at every level. Up to seven come at once. Each strikes less hard than a monster
/// of his level and half as often, and runs a little slower than a player: who is too weak for them has the time to see it and the legs to leave.
/// </summary>
public static class JobNpcs
{
    const int Pause = 6000, RunSpeed = 50;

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
            from way in (race == 0 ? Eastern : Western).Index() select way.Item with
        {
            g = $"{Weapons.Mark(race)}_{job}",
            lv = level,
            v = way.Index,
            mn = (int)(0.83f * Curve.MobAttack(level)),
            mx = (int)(0.97f * Curve.MobAttack(level)),
            cd = Pause,
            rs = RunSpeed
        },
    ];
}
