namespace Records;

/// <summary>Bosses for a whole party, who fight by moves of their own and guard a weapon.</summary>
public enum GreatBoss { None, TigerWoman, Kerberos, Ivy, Isyutaru, BoneLord, Tahomet, Uruchi }

/// <summary>A word in the code tells them, their copies, and the weapons that they guard.</summary>
public static class GreatBosses
{
    static readonly (GreatBoss Boss, string[] Words)[] Known =
    [
        (GreatBoss.TigerWoman, ["TIGERWOMAN", "TIGERGIRL", "TIGER_GIRL"]), (GreatBoss.Kerberos, ["KERBEROS"]), (GreatBoss.Ivy, ["_IVY"]),
        (GreatBoss.Isyutaru, ["ISYUTARU", "IYUTARU"]), (GreatBoss.BoneLord, ["BONELORD", "YARKAN"]),
        (GreatBoss.Tahomet, ["TAHOMET", "DEVILSAYTAN", "DEMON_SHAITAN"]), (GreatBoss.Uruchi, ["URUCHI", "URRUCHI"]),
    ];

    public static GreatBoss Of(string code) => Array.Find(Known, known => code.HasAny(known.Words)).Boss;
}
