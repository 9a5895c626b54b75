/*
 * Lines up one monster of each listed rank in front of the player, for comparing them.
 * SpawnTestGradeShowcase borrows the kind from the nearest ordinary pack, then for each rank finds
 * the ground, builds the monster with PlaceMonster, names and turns it, and starts it with Init.
 * It needs the pack list to be filled, or it gives "".
 */
namespace Client;

// For those who build the game: one monster of each rank, side by side.
public sealed partial class QelWorldManager
{
    static readonly (int Grade, float Ahead, float Aside)[] Showcase =
    [
        (QelMonsterGrade.Normal, 56, -72), (QelMonsterGrade.Champion, 52, -44), (QelMonsterGrade.Giant, 64, -15), (QelMonsterGrade.Party, 52, 16),
        (QelMonsterGrade.PartyChampion, 56, 46), (QelMonsterGrade.PartyGiant, 68, 78),
    ];

    /// <summary>In front of the player; gives their name, or "" when there are none. Not for players of the online world.</summary>
    public string SpawnTestGradeShowcase()
    {
        // The order matters: NearestOrdinaryKind reads the player's node, so the player is checked
        // before it.
        if (!PlayerCtrl || !_worldEntitiesRoot || QelOnlineClient.Exists && QelOnlineClient.Instance.IsAuthenticated
            || NearestOrdinaryKind() is not { } mob)
            return "";
        var here = PlayerCtrl.Node.Position;
        var ahead = Vectors.Normalize(PlayerCtrl.VisualForward with { Y = 0 });
        if (ahead == default) ahead = Vector3.UnitZ;
        // With the view along +Z this is +X, so a positive Aside lies to the player's right.
        var right = Vector3.Cross(Vector3.UnitY, ahead);
        foreach (var (grade, forward, aside) in Showcase)
        {
            var place = here + ahead * forward + right * aside;
            place.Y = SampleLowSurfaceY(place, here.Y);
            if (MathF.Abs(place.Y - here.Y) > 65) place.Y = SampleTerrainY(place, here.Y, terrainOnly: false);
            var monster = PlaceMonster(mob, place, 0);
            if (!monster) return "";
            // PlaceMonster has already added the monster, so the count includes it: after 12
            // others the name ends in 13.
            monster.Node.Name = $"{mob.code}_TestG{grade}_{ActiveMobs.Count}";
            // Replaces the yaw of 0 given above; here - place points from the monster to the
            // player.
            monster.Node.Rotation = QelPlayerController.LookRotationVisual(here - place);
            monster.Init(mob, place, 28, WorldNameplateLayer, grade, 30, CurrentCity?.name ?? "", null);
        }
        if (Hud) Hud.ShowToast($"Đã triệu hồi 6 cấp bậc [{mob.name}] để test!", logToChat: true);
        return $"{mob.name} Lv.{mob.level}";
    }

    QelMobDef? NearestOrdinaryKind()
    {
        var here = PlayerCtrl.Node.Position;
        return _mobStreamPacks.Where(pack => !pack.IsUnique).MinBy(pack => pack.DistanceTo(here))?.mobDef;
    }
}
