using Client;
using GameData;

namespace Bench;

/// <summary>
/// Whoever switches the Auto Bot on in the town, walks out and goes to bed: what an hour brings on each of its four sides. He is stronger than all
/// who live there. `GateHunts 1 20` goes to those towns alone.
/// </summary>
sealed class GateHunts : ITopic
{
    const int Level = 80, Hour = 3600;
    const double Frame = 0.03;

    public void Run(Table table)
    {
        int idle = 0;
        foreach (int town in Asked.Of([Towns.Jangan, Towns.Donwhang, Towns.Hotan, Towns.Constantinople, Towns.Samarkand], town => town))
        {
            Vector3 plaza = default;
            using var hunter = new Hunter(new(Fighter.Builds[0], Level), hero =>
            {
                plaza = QelWorldDatabase.GetCityStarterSpawn(QelWorldDatabase.Instance.GetCity(town));
                hero.cityId = town;
                hero.posX = plaza.X;
                hero.posY = plaza.Y;
                hero.posZ = plaza.Z;
                hero.autoHuntPartyRange = false;
            });
            var world = QelWorldManager.Instance;
            int[] kills = [.. Enumerable.Range(0, 4).Select(Hunt)];
            Console.WriteLine($"  {world.CurrentCity.name,-24}{string.Concat(kills.Select(all => $"{all,6}"))}");
            if (kills.Max() == 0) idle++;

            int Hunt(int side)
            {
                world.RespawnAtCurrentSpot();   // he may have fallen
                world.TeleportToPositionInCurrentCity(plaza, 0, "");
                world.PlayerCtrl.SetCombatAssistActive(true);
                var (bounds, way) = (world.CurrentCity.safeBounds, FlatWay.At(side * MathF.Tau / 4));
                var middle = new Vector3((bounds[0] + bounds[1]) / 2, plaza.Y, (bounds[2] + bounds[3]) / 2);
                world.TeleportToPositionInCurrentCity(middle + way * ((bounds[1] - bounds[0]) / 2 + 20), 0, "");
                var log = new HuntLog(world);
                hunter.HuntFor(Hour, mayGrow: true, () => log.Note(Frame));
                return log.Kills;
            }
        }
        table.Figure("towns on no side of which anybody was killed", 0, idle, "");
    }
}
