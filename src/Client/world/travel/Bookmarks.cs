/*
 * Keeps the hero's saved places in his character data, newest first, and stores the profile after
 * each change. Save and Delete both end in Keep and return false when nothing was changed.
 */
namespace Client;

/// <summary>Places that the hero keeps as goals for scrolls of reverse return.</summary>
static class Bookmarks
{
    public const int Most = 6;

    /// <param name="world">Where he stands.</param>
    /// <param name="customLabel">Without one the place is named by its land.</param>
    public static bool Save(QelWorldManager world, string? customLabel)
    {
        if (!world.IsWorldActive || world.CharData is not { reverseBookmarks: var places }) return false;
        // A full list refuses the new place instead of pushing out the oldest.
        if (places.Count >= Most) return world.Decline("Đã đạt tối đa 6 điểm lưu tùy chỉnh! Hãy xóa bớt 1 điểm trước.");
        var (place, city) = (world.PlayerGo.Position, world.CurrentCity);
        var (x, y) = MapProjection.GameCoordinates(city, place);
        string label = !string.IsNullOrWhiteSpace(customLabel) ? customLabel.Trim() : $"{world.ZoneName} (X:{x}, Y:{y})";
        // Going in at the front moves the others up by one, so an index for Delete is only good
        // until the next change.
        places.Insert(0, new() { name = label, cityId = city.id, x = place.X, y = place.Y, z = place.Z });
        Keep();
        QelWorldManager.Tell("Đã lưu mốc Dịch Chuyển Ngược: " + label);
        return true;
    }

    public static bool Delete(QelSavedCharacter? character, int index)
    {
        // An index outside the list, as from an outdated display, changes nothing.
        if (character == null || index < 0 || index >= character.reverseBookmarks.Count) return false;
        character.reverseBookmarks.RemoveAt(index);
        Keep();
        return true;
    }

    static void Keep()
    {
        QelSaveProfileStore.Save();
        QelAudioManager.Instance.PlayUiClick();
    }
}
