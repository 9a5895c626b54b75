/*
 * Each row ties a list of folders and picture names to a lambda that yields the painted bitmap, so
 * several names can share one scene. At hands out the painting cached in Scenes, which must not be
 * changed or disposed, while Night and Evening make a new bitmap from it. A place used here must
 * be known to Places.Named, or its lambda throws when it runs.
 */
using static Artwork.Ways;

namespace Artwork;

/// <summary>Travel pictures: the places, most at other hours too.</summary>
static class SceneRows
{
    public static readonly Row[] All =
    [
        // the places themselves come first: their other hours wait for them
        Place("loading/: loading_zangan loading_default teleport/: tpt_window_zangan @AuthenticUi/: tpt_scene_jangan", () => Scenes.At("town")),
        Place("loading/: loading_constantinople", () => Scenes.At("harbour")),
        Place("loading/: loading_desert", () => Scenes.At("desert")),
        Place("loading/: loading_dunwhang teleport/: tpt_window_donhwang @AuthenticUi/: tpt_scene_donwhang", () => Scenes.At("highland")),
        Place("loading/: loading_hotan", () => Scenes.At("bazaar")),
        Place("loading/: loading_samarkand", () => Scenes.At("oasis")),
        Place("loading/: loading_loksan", () => Scenes.At("mountain")),
        Place("loading/: loading_dungeons_donwhang", () => Scenes.At("cave")),
        Place("loading/: loading_valley", () => Scenes.At("valley")),
        Place("loading/: loading_thiefzone", () => Scenes.At("hideout")),

        Place("loading/: loading_china_1 @UI/: patcher_bg_jangan_dragon", () => Scenes.Night("town")),
        Place("loading/: loading_europe_1", () => Scenes.Night("harbour")),
        Place("loading/: loading_alex", () => Scenes.Evening("harbour")),
        Place("loading/: loading_pharaoh", () => Scenes.Night("desert")),
    ];
}
