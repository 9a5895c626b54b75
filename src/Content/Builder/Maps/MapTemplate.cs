using Atlas;
using Engine;

namespace Content;

/// <summary>
/// A cluster as the game streams it: "Terrain" and "Props" with one child a region, and "Scenery" for all that belongs to no region and is
/// never switched off.
/// </summary>
sealed class MapTemplate
{
    readonly TemplateBuilder _template = new();
    readonly List<BundleFile> _pictures = [];
    readonly MapSurfaces _surfaces = new(new("cards.png", 1, 1));
    readonly Cluster _cluster;
    readonly MapLamps _lamps;

    public Template Template { get; }

    /// <summary>The name by which the game asks for the map.</summary>
    public static string NameOf(Cluster cluster) => cluster.Name.StartsWith("map_") ? cluster.Name["map_".Length..] : cluster.Name;

    public MapTemplate(Cluster cluster)
    {
        _cluster = cluster;
        _lamps = new(cluster.Map);
        string name = NameOf(cluster);
        int root = _template.AddNode(name, -1);
        AddTerrain(_template.AddNode("Terrain", root));
        AddProps(_template.AddNode("Props", root));
        _pictures.Add(MapPictures.File("cards.png", cluster.Map.Cards, Surfaces.Cutoff));
        var scenery = new MapScenery(_template, _surfaces, _pictures, cluster).Add(root);
        scenery.Plants = MapPlants.Of(cluster, _lamps);
        Template = _template.Finish(name, _surfaces.All, scenery.Write());
    }

    /// <summary>All files of the cluster's bundle.</summary>
    public IEnumerable<BundleFile> Files() => [new(Template.Name + ".template", TemplateFile.Write(Template, t => t.Name)), .. _pictures];

    void AddTerrain(int parent)
    {
        var patches = _cluster.Patches.ToArray();
        var made = new ((float From, Mesh Mesh)[] Forms, Mesh Solid)[patches.Length];
        Parallel.For(0, patches.Length, i =>
            made[i] = (MapGround.Forms(patches[i].GroundName, patches[i].Ground, _lamps), MapGround.Solid(_cluster.Map, patches[i].Ground)));
        foreach (var (patch, (forms, solid)) in patches.Zip(made))
        {
            var (material, pictures) = MapGround.Paint(patch.GroundName.ToLowerInvariant(), patch.Ground.Skin);
            _pictures.AddRange(pictures);
            int[] meshes = [.. forms.Select(f => _template.AddMesh(f.Mesh))];
            _template.AddNode(new TemplateNode
            {
                Name = patch.GroundName, Parent = parent, Position = patch.Low,
                Parts =
                [
                    new MeshPart(meshes[0], [_surfaces.Add(material)])
                    {
                        CastsShadow = false, SimplerForms = [.. forms.Skip(1).Select((f, i) => (f.From, meshes[i + 1]))],
                    },
                    new ColliderPart(ColliderShape.Mesh, _template.AddMesh(solid), default, default),
                ],
            });
        }
    }

    void AddProps(int parent)
    {
        var props = new MapProps(_template, _surfaces, _lamps, _cluster.Map);
        var things = _cluster.Map.Props.ToLookup(p => _cluster.Map.Land.At(p.At.X, p.At.Z));
        foreach (var patch in _cluster.Patches)
        {
            int region = _template.AddNode(patch.ThingsName, parent);
            foreach (var prop in things[(patch.Ground.X, patch.Ground.Z)]) props.Add(region, prop, _cluster.Shift);
        }
    }
}
