namespace Client;

// Places that the player has saved himself: listed in the map's corner while a scroll of reverse return waits for its goal.
sealed partial class MapWindow
{
    UiNode? _ownPlaces;

    void AddOwnPlaces()
    {
        const float Row = 22;
        if (CharData is not { reverseBookmarks: var places }) return;
        var list = _ownPlaces = UiNode.TopLeft(_worldMapFrameRt, "OwnPlaces", 6, 6, 226, Row * (places.Count + 1) + 4);
        FrameGoals(list);
        for (int i = 0; i < places.Count; i++)
        {
            int index = i;
            var place = places[i];
            MakeTz4Btn(list, "OwnPlace_" + i, new(3, -3 - Row * i), new(196, 20), place.name,
                () => ReturnTo(place.cityId, new(place.x, place.y, place.z), place.name), null, 9);
            MakeTz4Btn(list, "BtnForget_" + i, new(201, -3 - Row * i), new(22, 20), "X", () => Change(() => World.DeleteReverseBookmark(index)),
                new(1, 0.78f, 0.76f), 9).IsOnce = true;   // the next place moves up
        }
        MakeTz4Btn(list, "BtnSavePlace", new(3, -3 - Row * places.Count), new(220, 20),
            $"Lưu nơi đang đứng ({places.Count}/{Bookmarks.Most})", () => Change(() => World.SaveCurrentReverseBookmark("")),
            new(0.6f, 1, 0.64f), 10);

        void Change(Func<bool> change)
        {
            if (change()) ShowMap(false);
        }
    }
}
