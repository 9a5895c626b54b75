using Client;
using GameData;

namespace Bench;

/// <summary>
/// Whoever switches the Auto Bot on in a town or a camp, walks out and goes to bed: what an hour brings on each of the four sides, unless nobody
/// lives near there. Usually he is stronger than all of them; `GateHunts jangan taklamakan 513 514 1` sends two beginners out of two places.
/// </summary>
sealed class GateHunts : ITopic
{
    const int Hour = 3600, FewPotions = 30;
    const double Frame = 0.03;
    const float Near = 1900, Step = 20;

    static readonly string[] Places = [.. Cities.All.Select(NameOf)];

    int _hunts, _idle, _fallen;

    static string NameOf(QelCityDef city) => city.code.ToLowerInvariant();

    public void Run(Table table)
    {
        var plans = Asked.Of(Fighter.Builds, plan => plan.Mastery);
        if (plans == Fighter.Builds) plans = [plans[0]];
        Console.WriteLine($"\n  {"kills, minute in which he fell",-32}{"east",12}{"north",12}{"west",12}{"south",12}");
        foreach (var city in Cities.All.Where(city => Asked.Wants(NameOf(city), Places)))
            foreach (int level in Asked.Levels(80))
                foreach (var plan in plans)
                    Console.WriteLine($"  {$"{NameOf(city)}, {plan.Mastery} at {level}",-32}{Sides(city, new(plan, level))}");
        table.Figure($"of {_hunts} hunts: without a kill", 0, _idle, "");
        table.Figure($"of {_hunts} hunts: ended by death", 0, _fallen, "");
    }

    string Sides(QelCityDef city, Fighter fighter) => string.Concat(Enumerable.Range(0, 4).Select(side => $"{Hunt(city, fighter, side),12}"));

    string Hunt(QelCityDef city, Fighter fighter, int side)
    {
        var plaza = QelWorldDatabase.Position(city.spawnPos)!.Value;
        using var hunter = new Hunter(fighter, hero =>
        {
            hero.cityId = city.id;
            hero.posX = plaza.X;
            hero.posY = plaza.Y;
            hero.posZ = plaza.Z;
            hero.autoHuntPartyRange = false;
            hero.autoBuyPotions = true;
            foreach (var entry in hero.inventory) entry.count = FewPotions;
        }) { IsAlone = true };
        var world = QelWorldManager.Instance;
        WalkOut(world, side);
        var here = world.PlayerGo.Position;
        if (world.ActiveNavGrid?.GetCellFlag(here.X, here.Z) == 0) return "no way";
        if (world.Packs.All.All(pack => pack.DistanceTo(here) > Near)) return "nobody";
        var log = new HuntLog(world);
        var hunt = hunter.HuntFor(Hour, mayGrow: true, () => log.Note(Frame));
        _hunts++;
        if (log.Kills == 0) _idle++;
        if (hunt.Deaths == 0) return $"{log.Kills}";
        _fallen++;
        return $"{log.Kills} (! {hunt.Seconds / 60:0})";
    }

    /// <summary>Just over the edge of where he is safe.</summary>
    static void WalkOut(QelWorldManager world, int side)
    {
        var (bounds, way) = (world.CurrentCity.safeBounds, FlatWay.At(side * MathF.Tau / 4));
        var place = new Vector3((bounds[0] + bounds[1]) / 2, world.PlayerGo.Position.Y, (bounds[2] + bounds[3]) / 2);
        while (world.IsInSafeZoneNow)
        {
            place += way * Step;
            if (!QelWorldDatabase.IsInsideSafeZone(world.CurrentCity, place)) world.TeleportToPositionInCurrentCity(place, 0, "");
        }
    }
}
