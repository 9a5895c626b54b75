namespace Artwork;

/// <summary>All small signs of the interface.</summary>
static class Signs
{
    public static IEnumerable<Icon> All() =>
        [
            .. Menu.All.SelectMany(Menu.WithTabs), .. Companions.All, .. Moods.All, .. Deeds.All, .. Badges.All, .. States.All, .. Emblems.All,
            .. LineGlyphs.All, .. Hits.All(),
        ];
}
