namespace Gallery;

/// <summary>Plain coloured bodies to build a stage of.</summary>
static class Blocks
{
    public static MeshRenderer Put(string name, Mesh mesh, Vector3 at, Vector3 size, Color color)
    {
        var block = new Node(name) { Position = at, LocalScale = size }.Add<MeshRenderer>();
        (block.Mesh, block.Material) = (mesh, new Material("QEL/Model") { Color = color });
        return block;
    }
}
