namespace Records;

/// <summary>Bosses for a whole party, who fight by moves of their own and guard a weapon.</summary>
public enum GreatBoss { None, TigerWoman, Kerberos, Ivy, Isyutaru, BoneLord, Tahomet, Uruchi }

/// <summary>A word in the code tells them, their copies, and the weapons that they guard.</summary>
public static class GreatBosses
{
    static readonly (string Word, GreatBoss Boss)[] Words =
    [
        ("TIGERWOMAN", GreatBoss.TigerWoman), ("KERBEROS", GreatBoss.Kerberos), ("_IVY", GreatBoss.Ivy), ("ISYUTARU", GreatBoss.Isyutaru),
        ("BONELORD", GreatBoss.BoneLord), ("TAHOMET", GreatBoss.Tahomet), ("DEVILSAYTAN", GreatBoss.Tahomet), ("URUCHI", GreatBoss.Uruchi),
    ];

    public static GreatBoss Of(string code) => Array.Find(Words, known => code.Has(known.Word)).Boss;
}
