using Client;
using GameData;

namespace Bench;

/// <summary>
/// Each great boss at each of its places: a hero who stands now here, now there at the edge of the arena is reached every time. Whatever holds the
/// boss up for some seconds makes it go home, where it is whole again.
/// </summary>
sealed class Arenas : ITopic
{
    public void Run(Table table)
    {
        int lost = 0, ways = 0;
        foreach (var kind in Asked.Of([.. Bosses.All.Where(mob => mob.Boss)], kind => kind.level))
        {
            using var hunter = Chiefs.Ready(Fighter.Builds[0], kind, GameData.Curve.MaxLevel);
            var home = QelWorldDatabase.Instance.GetCityMobSpawns(QelWorldManager.Instance.CurrentCity.id).First(spawn => spawn.mobId == kind.id);
            float[] all = [.. home.pos, .. home.altPositions];
            for (int at = 0; at + 2 < all.Length; at += 3)
            {
                var held = hunter.LeadAcross(QelWorldDatabase.Instance.GetMob(kind.id)!, new(all[at], all[at + 1], all[at + 2]));
                string places = string.Join(", ", held.Select(place => $"{place.X:0} {place.Z:0}"));
                Console.WriteLine($"  {kind.name,-20}{all[at],7:0}{all[at + 2],7:0}   "
                    + (held.Count == 0 ? "follows everywhere" : $"stays behind at {places}"));
                (lost, ways) = (lost + held.Count, ways + Hunter.Corners);
            }
        }
        table.Figure($"of {ways} ways across an arena, those on which the boss gives up", 0.1, lost, "");
    }
}
