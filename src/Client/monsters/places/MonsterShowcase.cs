/*
 * Places six monsters of one kind before the player, one for each rank in the table, all turned
 * towards the player. Show takes the kind of the nearest pack that is not unique and has
 * world.Packs build them. They join no pack, so the streaming by distance does not hide them.
 */
namespace Client;

/// <summary>For those who build the game: one monster of each rank, side by side.</summary>
static class MonsterShowcase
{
    /// <summary>
    /// Distances from the player along the view and to its right; negative is left. Looking along
    /// +Z, the Champion stands at X -44, Z 52.
    /// </summary>
    static readonly (int Grade, float Ahead, float Aside)[] Ranks =
    [
        (QelMonsterGrade.Normal, 56, -72), (QelMonsterGrade.Champion, 52, -44), (QelMonsterGrade.Giant, 64, -15), (QelMonsterGrade.Party, 52, 16),
        (QelMonsterGrade.PartyChampion, 56, 46), (QelMonsterGrade.PartyGiant, 68, 78),
    ];

    /// <summary>In front of the player; gives their name, or "" when there are none. Not for players of the online world.</summary>
    public static string Show(QelWorldManager world)
    {
        var hero = world.PlayerCtrl;
        if (!hero || !world.EntitiesRoot || QelOnlineClient.Exists && QelOnlineClient.Instance.IsAuthenticated
            || NearestOrdinaryKind(world, hero.Node.Position) is not { } mob)
            return "";
        var here = hero.Node.Position;
        var ahead = Vectors.Normalize(hero.VisualForward with { Y = 0 });
        // A view straight up or down has no direction left on the ground, so world Z stands in.
        if (ahead == default) ahead = Vector3.UnitZ;
        var right = Vector3.Cross(Vector3.UnitY, ahead);
        foreach (var (grade, forward, aside) in Ranks)
        {
            var place = here + ahead * forward + right * aside;
            place.Y = Floors.SampleLowSurfaceY(place, here.Y);
            // A surface more than 65 above or below the player is not used; the terrain sample
            // replaces it.
            if (MathF.Abs(place.Y - here.Y) > 65) place.Y = QelWorldManager.SampleTerrainY(place, here.Y, terrainOnly: false);
            var monster = world.Packs.PlaceMonster(mob, $"{mob.code}_TestG{grade}_{world.ActiveMobs.Count}", place, 0);
            if (!monster) return "";
            monster.Node.Rotation = QelPlayerController.LookRotationVisual(here - place);
            monster.Init(mob, place, 28, world.WorldNameplateLayer, grade, 30, world.CurrentCity?.name ?? "", null);
        }
        QelWorldManager.Tell($"Đã triệu hồi 6 cấp bậc [{mob.name}] để test!");
        return $"{mob.name} Lv.{mob.level}";
    }

    /// <summary>
    /// With no ordinary pack MinBy gives null, and Show then returns "".
    /// </summary>
    static QelMobDef? NearestOrdinaryKind(QelWorldManager world, Vector3 here) =>
        world.Packs.All.Where(pack => !pack.IsUnique).MinBy(pack => pack.DistanceTo(here))?.mobDef;
}
