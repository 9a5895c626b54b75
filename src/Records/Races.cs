namespace Records;

/// <summary>Records keep race and gender as numbers, which are those of <see cref="QelRace"/> and <see cref="QelGender"/>.</summary>
public static class Races
{
    public static bool IsEuropean(int? race) => race == (int)QelRace.Europe;
    public static bool IsWoman(int gender) => gender == (int)QelGender.Female;

    /// <param name="race">A <see cref="QelRace"/>; things for everybody have a negative one.</param>
    public static string NameOf(int race) => race switch { (int)QelRace.China => "Trung Hoa", (int)QelRace.Europe => "Châu Âu", _ => "Chung" };
}

public enum QelRace
{
    China = 0,
    Europe = 1,
}

public enum QelGender
{
    Male = 0,
    Female = 1,
}
