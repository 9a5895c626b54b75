/*
 * Shows one map at a time without the game running: a camera, a sun and whatever Open instantiates
 * from a bundle on disk. Each entry of Maps gives a step that opens it and the place and heading
 * the eye then takes. Open also swaps the scenery data that the day, dusk and night steps read, so
 * those steps light the map now standing.
 */
using Client;

namespace Gallery;

/// <summary>A map out of its bundle, seen from where travellers arrive.</summary>
sealed class MapStage : Exhibit
{
    static readonly (string Bundle, Vector3 Eye, float Heading)[] Maps =
    [
        ("jangan_world", new(960, 0, 480), 0), ("constantinople_world", new(960, 0, 480), 0), ("donwhang_world", new(960, 0, 480), 0),
        ("hotan_world", new(960, 0, 480), 0), ("samarkand_world", new(960, 0, 480), 0), ("thiefden_world", new(960, 0, 480), 0),
        ("map_roc_intro", new(916, 500, 2373), 10), ("map_outer_west", new(56, -12, 690), 180),
    ];

    Node _eye = null!;
    Light _sun = null!;
    SceneryData _hours = new();
    Node? _map;
    /// <summary>
    /// Index into Maps of the map on show, or -1 as long as none has been opened.
    /// </summary>
    int _shown = -1;

    protected override void Show()
    {
        _eye = new Node("Eye");
        var camera = _eye.Add<Camera>();
        camera.Far = 9000;
        camera.MakeMain();
        _sun = new Node("Sun").Add<Light>();
        (_sun.Shadow, _sun.ShadowStrength) = (ShadowKind.Soft, 1);
        Quality.Current.ShadowDistance = 900;

        foreach (var (bundle, _, _) in Maps) Step(bundle, () => Open(bundle));
        Step("turn", () => _eye.LocalAngles += new Vector3(0, 30, 0));
        Step("day", () => HourLights.Show(_hours.Day, _sun));
        Step("dusk", () => HourLights.Show(_hours.Dusk, _sun));
        Step("night", () => HourLights.Show(_hours.Night, _sun));
        foreach (int level in new[] { 0, 2, 3, 5 }) Step($"quality {level}", () => Quality.Current.Level = level);
        Check("a map stands there", () => _map);
        // Opens the first map whose bundle exists. Open returns early for a missing file and
        // leaves _shown at -1, so the loop goes on to the next.
        foreach (var (bundle, _, _) in Maps) if (_shown < 0) Open(bundle);
    }

    void Open(string name)
    {
        string folder = Path.Combine(DataFiles.PackageFolder, "QelBundles");
        if (!File.Exists(Path.Combine(folder, name))) return;
        BundleStore.Open(Path.Combine(folder, "tex_map_shared"));
        var bundle = BundleStore.Open(Path.Combine(folder, name))!;
        // The template is named like its bundle without "map_": map_roc_intro holds roc_intro,
        // while jangan_world keeps its name.
        var template = bundle.Load<Template>(name.Replace("map_", ""));
        if (_map) EngineObject.Destroy(_map);
        _map = template!.Instantiate();
        _hours = Scenery.Wake(template, _map)!.Data;
        HourLights.Show(_hours.Day, _sun);
        // The name must be one from Maps; otherwise the index is -1 and the next line throws.
        _shown = Array.FindIndex(Maps, m => m.Bundle == name);
        (_eye.Position, _eye.LocalAngles) = (Maps[_shown].Eye, new(6, Maps[_shown].Heading, 0));
    }
}
