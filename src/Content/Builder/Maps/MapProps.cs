using Atlas;
using Engine;
using World;
using Prop = World.Prop;

namespace Content;

/// <summary>What stands on a map. Copies of a part share its meshes, materials and collision tree.</summary>
sealed class MapProps
{
    readonly TemplateBuilder _template;
    readonly MapLamps _lamps;
    readonly Dictionary<Part, (MeshPart[] Drawn, bool[] IsDyed, int Solid, Trunk? Trunk)> _forms = [];

    /// <summary>Makes all forms side by side; their places in the template follow the order of the map.</summary>
    public MapProps(TemplateBuilder template, MapSurfaces surfaces, MapLamps lamps, Map map)
    {
        (_template, _lamps) = (template, lamps);
        var first = map.Props.DistinctBy(p => p.Part).ToArray();
        var forms = new MapForm[first.Length];
        Parallel.For(0, first.Length, i => forms[i] = new(first[i].Part, lamps.For(first[i].Part, first[i].At)));
        foreach (var form in forms)
        {
            _forms[form.Part] = ([.. form.Shares.Select(s => Drawn(form.Part, s, surfaces))], [.. form.Shares.Select(s => s.IsDyed)],
                form.Solid == null ? -1 : template.AddMesh(form.Solid), form.Trunk);
        }
    }

    MeshPart Drawn(Part part, MapForm.Share share, MapSurfaces surfaces)
    {
        int[] meshes = [.. share.Forms.Select(f => f.Mesh == null ? -1 : _template.AddMesh(f.Mesh))];
        return new(meshes[0], [.. share.Stuffs.Select(surfaces.Of)])
        {
            CastsShadow = part.Class is not (Class.Floor or Class.Small or Class.Soft) || NameWords.Has(part.Name, NameWords.Animal),
            SimplerForms = [.. share.Forms.Skip(1).Select((f, i) => (f.From, meshes[i + 1])), (part.Seen, -1)],
        };
    }

    /// <summary>Sets out one copy. Its pose is in the map's own coordinates.</summary>
    public void Add(int parent, Prop prop, Vector3 shift)
    {
        if (!Matrix4x4.Decompose(prop.Pose, out var scale, out var turn, out var at))
            throw new InvalidDataException($"{prop.Name} is sheared: nodes cannot be.");
        var form = _forms[prop.Part];
        float lamp = _lamps.OnCopy(prop);
        var parts = new List<TemplatePart>();
        for (int i = 0; i < form.Drawn.Length; i++)
            parts.Add(form.Drawn[i] with { LampLight = lamp, Tint = form.IsDyed[i] ? new(prop.Tint.X, prop.Tint.Y, prop.Tint.Z) : Color.White });
        if (form.Solid >= 0) parts.Add(new ColliderPart(ColliderShape.Mesh, form.Solid, default, default));
        int node = _template.AddNode(new TemplateNode
        {
            Name = prop.Name, Parent = parent, Position = at + shift, Rotation = turn, Scale = scale, Parts = [.. parts],
        });
        if (form.Trunk is not { } trunk) return;
        var (middle, radius, half) = trunk.Standing(scale);
        _template.AddNode(Trunk.Name, node, new ColliderPart(ColliderShape.Capsule, -1, middle, new(radius / scale.X, half / scale.Y, 0)));
    }
}
