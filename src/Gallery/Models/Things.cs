using Client;

namespace Gallery;

/// <summary>What lies on the ground after a fight, the front end's props, the stall and the gates.</summary>
sealed class Things : ModelStage
{
    protected override void Furnish()
    {
        Row("drops", [.. In("res/item/etc/").Where(d => !d.Contains("rare"))], 6, 4);
        Row("rare drops", [.. In("res/item/etc/").Where(d => d.Contains("rare"))], 6, 4);
        Row("front end", [.. In("res/interface/").Where(i => !i.Contains("loading"))], 2.5f, 2);
        Row("gates", In("res/bldg/"), 110, 95);
        Row("stall", [.. In("res/avatar/"), "res/interface/loading_box.bsr"], 30, 25);
        Check("things lie there", () => In("res/item/etc/").Length > 12);
        Check("every town and land has its gate", () => QelWorldDatabase.Instance.Cities.All(city => In("res/bldg/").Contains(city.gateBsr)));
    }
}
