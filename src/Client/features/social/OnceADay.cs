namespace Client;

/// <summary>
/// What brings something only once a day. This machine remembers it, not the saved character, of which the service knows each field.
/// </summary>
static class OnceADay
{
    static string KeyOf(string deed) => "qel_day_of_" + deed;
    static int Today => DateOnly.FromDateTime(QelJobTradeSystem.AtHome).DayNumber;

    public static bool IsDone(string deed) => Preferences.Get(KeyOf(deed)) == Today;

    public static void Do(string deed)
    {
        Preferences.Set(KeyOf(deed), Today);
        Preferences.Save();
    }
}
