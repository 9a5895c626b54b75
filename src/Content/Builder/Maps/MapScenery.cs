using Atlas;
using Records;
using Engine;
using SkiaSharp;
using Studio;
using World;

namespace Content;

/// <summary>What belongs to no region: water, ridges far away, the sky of the front end, mists, the light of each hour.</summary>
sealed class MapScenery(TemplateBuilder template, MapSurfaces surfaces, List<BundleFile> pictures, Cluster cluster)
{
    const int BehindWater = 2600, BeforeWater = 3050;

    readonly Dictionary<SKBitmap, Engine.Texture> _known = [];
    readonly Dictionary<SKBitmap, Engine.Material> _lands = [];   // by the picture of their tints
    readonly List<(int, float)> _shownAbove = [];

    public SceneryData Add(int root)
    {
        var map = cluster.Map;
        int scenery = template.AddNode("Scenery", root), sky = template.AddNode("Sky", scenery);   // the game moves the sky with the eye
        foreach (var water in map.Waters) AddWater(scenery, water);
        foreach (var (number, backdrop) in map.Backdrops.Index()) AddBackdrop(backdrop.Follows ? sky : scenery, backdrop, number);
        return new()
        {
            MistPicture = MapPictures.Of(Stuff.Veil).Name, LightPicture = MapPictures.Of(Stuff.Glow).Name,
            CloudPicture = MapPictures.Clouds,
            Mists = [.. map.Mists.Select(Sheet)], Lights = [.. map.Sparks.Select(s => new DriftingLight(s.At + cluster.Shift, s.Size, s.Colour))],
            Day = Light(map.Hours.Day), Dusk = Light(map.Hours.Dusk), Night = Light(map.Hours.Night), Rain = Light(map.Hours.Rain),
            ShownAbove = [.. _shownAbove],
        };
    }

    void AddWater(int parent, Water water)
    {
        Stuff[] stuffs = [.. water.Surface.Meshes.Keys];
        int mesh = template.AddMesh(MapMeshes.Make(water.Name, water.Surface.Meshes, stuffs));
        template.AddNode(new TemplateNode
        {
            Name = water.Name, Parent = parent, Position = cluster.Shift,
            Parts = [new MeshPart(mesh, [.. stuffs.Select(surfaces.Of)]) { CastsShadow = false }],
        });
    }

    void AddBackdrop(int parent, Backdrop backdrop, int number)
    {
        string name = (backdrop.Disc == null ? "far_" : SceneryData.Disc) + number;
        var (mesh, material) = backdrop.Skin is { } skin ? Land(name, backdrop.Mesh, skin) : Painted(name, backdrop, number);
        int node = template.AddNode(new TemplateNode
        {
            Name = name, Parent = parent, Position = (backdrop.Disc ?? default) + (backdrop.Follows ? default : cluster.Shift),
            Parts = [new MeshPart(template.AddMesh(mesh), [material]) { CastsShadow = false }],
        });
        if (backdrop.Below > -9000) _shownAbove.Add((node, backdrop.Below + cluster.Shift.Y));
    }

    (Engine.Mesh, int) Land(string name, Studio.Mesh land, GroundSkin skin)
    {
        if (_lands.TryGetValue(skin.Hues, out var material))
        {
            material = new(material) { Name = name };
            MapGround.SetGrain(material, skin);
        }
        else
        {
            (material, var files) = MapGround.Paint(name, skin);
            pictures.AddRange(files);
            _lands[skin.Hues] = material;
        }
        return (MapGround.Surface(name, land, default, skin, null), surfaces.Add(material));
    }

    /// <summary>Clear things are drawn in the order of the map: nothing tells which of them is nearer.</summary>
    (Engine.Mesh, int) Painted(string name, Backdrop backdrop, int number)
    {
        var material = MapSurfaces.Make(null, backdrop.Look, backdrop.Picture == null ? null : Picture(name, backdrop.Picture));
        material.Name = name;
        if (backdrop.Look.Blend || backdrop.Look.Add) material.Order = (backdrop.Last ? BeforeWater : BehindWater) + number;
        return (MapMeshes.Plain(name, backdrop.Mesh, backdrop.Look), surfaces.Add(material));
    }

    Engine.Texture Picture(string name, SKBitmap picture)
    {
        if (_known.TryGetValue(picture, out var known)) return known;
        pictures.Add(MapPictures.File(name + ".png", picture));
        return _known[picture] = new(name + ".png", 1, 1);
    }

    MistSheet Sheet(Mist mist)
    {
        var (corner, extent) = mist.Cloud >= 0 ? (new Vector2(mist.Cloud % 2, mist.Cloud / 2) / 2, 0.5f) : Veils.Where(mist.Cell);
        return new(mist.At + cluster.Shift, new(mist.Wide, mist.High), mist.Colour, new(corner, extent), mist.Cloud >= 0,
            mist.Cloud < 0 && mist.Glow <= 0, mist.Below + cluster.Shift.Y);
    }

    static HourLight Light(Hour hour)
    {
        var air = hour.Air;
        return new(air.SunDirection, air.SunColour, air.SunStrength, air.SkyLight, air.SideLight, air.GroundLight, air.AmbientStrength,
            air.Zenith, air.Horizon, air.FogColour, air.FogStart, air.FogEnd, air.Exposure, air.Contrast, hour.Night ? 1 : 0);
    }
}
