namespace Client;

static class Races
{
    /// <param name="race">A <see cref="QelRace"/>; things for everybody have a negative one.</param>
    public static string NameOf(int race) => race switch { (int)QelRace.China => "Trung Hoa", (int)QelRace.Europe => "Châu Âu", _ => "Chung" };
}
