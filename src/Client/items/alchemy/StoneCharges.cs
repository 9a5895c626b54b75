namespace Client;

/// <summary>Some options of a piece are used up: each charge of a protecting stone saves it once, and an advanced elixir leaves a mark.</summary>
static class StoneCharges
{
    const string GiftMark = "adv_opt";

    static QelItemMagicOpt? Charge(List<QelItemMagicOpt> options, string key) =>
        options.Find(option => option.statKey == key && option.value > 0);

    public static bool Guards(this List<QelItemMagicOpt> options, string key) => Charge(options, key) != null;

    /// <summary>One charge of each, or nothing when one is missing.</summary>
    public static bool Spend(this List<QelItemMagicOpt> options, params string[] keys)
    {
        if (!Array.TrueForAll(keys, options.Guards)) return false;
        foreach (string key in keys)
        {
            var option = Charge(options, key)!;
            if (--option.value < 1) options.Remove(option);
        }
        return true;
    }

    public static bool HasGift(this List<QelItemMagicOpt> options) => options.Exists(option => option.statKey == GiftMark);

    public static void MarkGift(this List<QelItemMagicOpt> options, int levels) =>
        options.Add(new() { statKey = GiftMark, nameVi = "LKD Cao cấp", fmtVi = "+{0}", value = levels });
}
