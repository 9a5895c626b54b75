namespace Engine;

/// <summary>
/// A finished thing out of the content bundles (prefab), from which instances are made: a tree of nodes with what hangs on them. Instances share its
/// meshes, materials, clips and collision trees.
/// </summary>
public sealed partial class Template : EngineObject
{
    /// <summary>Parents come before their children; the first is the root.</summary>
    public TemplateNode[] Nodes = [];
    public Mesh[] Meshes = [];
    public Material[] Materials = [];
    public Clip[] Clips = [];

    /// <summary>What the game wants to know about the thing (action groups, attachment bone …), as the game's builder wrote it.</summary>
    public byte[] Data = [];

    /// <summary>Whether its nodes are bones.</summary>
    internal bool IsBody => Nodes.Length <= Skeleton.MostNodes && Array.Exists(Nodes, node => Array.Exists(node.Parts, part => part is SkinPart));

    // What instances share belongs to the template and goes with it; pictures are things of their own.
    IEnumerable<EngineObject> Own => [.. Meshes, .. Materials, .. Clips];

    internal override void Vanish()
    {
        base.Vanish();
        foreach (var own in Own) own.Vanish();
    }

    internal override void Finish()
    {
        foreach (var own in Own) own.Finish();
        base.Finish();
    }
}

public sealed class TemplateNode
{
    public string Name = "";
    public int Parent = -1;
    public int Layer;
    public bool IsActive = true;
    public Vector3 Position;
    public Quaternion Rotation = Quaternion.Identity;
    public Vector3 Scale = Vector3.One;
    public TemplatePart[] Parts = [];
}

/// <summary>What becomes a component of an instance. Numbers are places in the template's lists.</summary>
public abstract record TemplatePart;

public record MeshPart(int Mesh, int[] Materials) : TemplatePart
{
    public bool CastsShadow = true, IsShown = true;
    public Color Tint = Color.White;
    public float LampLight;

    /// <summary>Distances with the mesh that takes over there; −1 = nothing is drawn from there on.</summary>
    public (float From, int Mesh)[] SimplerForms = [];
}

/// <summary>Bones are nodes of the template, one a bind pose of the mesh.</summary>
public sealed record SkinPart(int Mesh, int[] Materials, int[] Bones, int RootBone, Bounds LocalBounds) : MeshPart(Mesh, Materials);

public enum ColliderShape : byte { Mesh, Box, Sphere, Capsule }

/// <summary>
/// See <see cref="Collider"/>. A mesh is written with its collision tree when a part like this refers to it, or when the builder has asked
/// <see cref="MeshTree.Of"/> for it: colliders that the game adds later then cost nothing.
/// </summary>
public sealed record ColliderPart(ColliderShape Shape, int Mesh, Vector3 Centre, Vector3 Size) : TemplatePart
{
    public bool IsTrigger, IsConvex;
}

/// <summary>The thing has a clip player with all clips of the template.</summary>
public sealed record ClipsPart(int FirstClip = -1) : TemplatePart;
