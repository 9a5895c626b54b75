namespace Client;

/// <summary>Names of pets come last: they stand where no other name is.</summary>
static class PetNames
{
    const int MostSteps = 3;

    /// <summary>Returns false where its name would be written across another one, across the hero or below the HUD.</summary>
    /// <param name="place">In pixels. It may move up.</param>
    /// <param name="room">What the name takes around it.</param>
    /// <param name="distance">From the eye.</param>
    /// <param name="mayClimb">Above other names.</param>
    public static bool TakeRoom(ref Vector2 place, in UiRect room, float distance, bool mayClimb)
    {
        var world = QelWorldManager.Instance;
        if (!world || !world.RemotePlayers || !world.PlayerCtrl) return true;
        var names = world.RemotePlayers.Names;
        place = world.PlayerCtrl.BesideBody(place, room);   // also that of a pet before him: it is wider than he is
        float foot = names.FreeAbove(place.X, place.Y + room.Min.Y, room.Size, mayClimb ? MostSteps : 0);
        place.Y = foot - room.Min.Y;
        var taken = new UiRect(place + room.Min, place + room.Max);
        if (world.Hud && world.Hud.Covers(taken.Centre)) return false;   // it would shine through the chat, between its lines
        if (world.PlayerCtrl.Hides(taken, distance) || !names.IsFree(taken)) return false;
        foreach (var monster in world.ActiveMobs) if (monster && !taken.CutBy(monster.RoomOfName).IsEmpty) return false;
        foreach (var drop in QelWorldLootDrop.ActiveDrops) if (!taken.CutBy(drop.RoomOfName).IsEmpty) return false;
        names.Add(taken);
        return true;
    }
}
