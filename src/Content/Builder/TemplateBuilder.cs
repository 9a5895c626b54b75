using Engine;

namespace Content;

/// <summary>Collects the nodes and meshes of a template. The first node is the root.</summary>
sealed class TemplateBuilder
{
    readonly List<TemplateNode> _nodes = [];
    readonly List<Mesh> _meshes = [];

    public int AddMesh(Mesh mesh)
    {
        _meshes.Add(mesh);
        return _meshes.Count - 1;
    }

    /// <returns>The number by which children name their parent.</returns>
    public int AddNode(string name, int parent, params TemplatePart[] parts) => AddNode(new() { Name = name, Parent = parent, Parts = parts });

    public int AddNode(TemplateNode node)
    {
        _nodes.Add(node);
        return _nodes.Count - 1;
    }

    public Template Finish(string name, IEnumerable<Material> materials, byte[] data) => new()
    {
        Name = name, Nodes = [.. _nodes], Meshes = [.. _meshes], Materials = [.. materials], Data = data,
    };
}
