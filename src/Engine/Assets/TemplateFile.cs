/*
 * Writes a whole template to bytes and reads it back. The bytes hold the format number, the table
 * of texts, then meshes, materials, clips, nodes and the game's data, each list with its count in
 * front. Write and Read walk this order through pairs of methods (WriteNode and ReadNode,
 * WritePart and ReadPart, WriteSurface and ReadSurface), and nothing in the bytes marks where a
 * field begins. A change to one of a pair therefore needs the same change in the other and a new
 * Format. Read ends with CheckNodes, so a template with dangling numbers is not returned.
 */
namespace Engine;

/// <summary>
/// Templates as bytes. Pictures are not inside: a material names its pictures, and whoever reads the template finds them.
/// </summary>
public static partial class TemplateFile
{
    /// <summary>Raise it when the written form changes: older files are then refused, not misread.</summary>
    const int Format = 3;

    /// <summary>
    /// These numbers are part of the written form: Skin is 2, Collider 3, Clips 4. Add new kinds at
    /// the end, since reordering would make older bytes mean something else. Zero is no kind, and
    /// ReadPart refuses it.
    /// </summary>
    enum PartKind : byte { Mesh = 1, Skin, Collider, Clips }

    /// <param name="nameOf">Gives the name under which the reader will find a picture.</param>
    public static ReadOnlyMemory<byte> Write(Template template, Func<Texture, string> nameOf)
    {
        // The texts are gathered while the body is written, yet the reader needs them first. Hence
        // the body has a writer of its own and is joined to the beginning at the end.
        var texts = new Texts();
        var body = new ByteWriter(RoomFor(template));
        // Has the collision trees made before any mesh is written, because WriteMesh stores only a
        // tree that already exists. Box, sphere and capsule colliders need none.
        foreach (var node in template.Nodes)
            foreach (var part in node.Parts)
                if (part is ColliderPart { Shape: ColliderShape.Mesh } solid) MeshTree.Of(template.Meshes[solid.Mesh]);
        body.PutCount(template.Meshes.Length);
        foreach (var mesh in template.Meshes) WriteMesh(body, texts, mesh);
        body.PutCount(template.Materials.Length);
        foreach (var material in template.Materials) WriteMaterial(body, texts, material, nameOf);
        body.PutCount(template.Clips.Length);
        foreach (var clip in template.Clips) WriteClip(body, texts, clip);
        body.PutCount(template.Nodes.Length);
        foreach (var node in template.Nodes) WriteNode(body, texts, node);
        body.PutArray<byte>(template.Data);

        // The table must not be written earlier: each mesh, material, clip and node may still have
        // added texts to it.
        var beginning = new ByteWriter();
        beginning.Put(Format);
        texts.WriteTo(beginning);
        var to = new ByteWriter(beginning.Written.Length + body.Written.Length);
        to.PutRaw(beginning.Written.Span);
        to.PutRaw(body.Written.Span);
        return to.Written;
    }

    /// <summary>Maps take tens of megabytes, nearly all of them for corners and for the triangles that stop somebody.</summary>
    static int RoomFor(Template template) =>
        1024 + template.Meshes.Sum(mesh => 40 * mesh.Positions.Length + 4 * mesh.Indices.Length + 100 * (mesh.Tree.Made?.TriangleCount ?? 0));

    /// <param name="find">Gives the picture of that name, or null: the surface then does without.</param>
    public static Template Read(ReadOnlySpan<byte> bytes, string name, Func<string, Texture?> find)
    {
        // The name comes from the caller and is not in the bytes; it serves as the template's name
        // and in error messages.
        var from = Begin(bytes, name);
        string[] texts = Texts.Read(ref from);

        var template = new Template { Name = name };
        // MakeRoom gives an array as long as the written list, which the loop then fills. All
        // readers share one position, passed on by ref; a copy would leave the caller's position
        // behind.
        template.Meshes = from.MakeRoom<Mesh>();
        for (int i = 0; i < template.Meshes.Length; i++) template.Meshes[i] = ReadMesh(ref from, texts);
        template.Materials = from.MakeRoom<Material>();
        for (int i = 0; i < template.Materials.Length; i++) template.Materials[i] = ReadMaterial(ref from, texts, find);
        template.Clips = from.MakeRoom<Clip>();
        for (int i = 0; i < template.Clips.Length; i++) template.Clips[i] = ReadClip(ref from, texts);
        template.Nodes = from.MakeRoom<TemplateNode>();
        for (int i = 0; i < template.Nodes.Length; i++) template.Nodes[i] = ReadNode(ref from, texts);
        template.Data = from.GetArray<byte>();
        // This must wait until the end, as parts refer to meshes, materials, clips and also to
        // nodes that come later.
        CheckNodes(template);
        return template;
    }

    /// <summary>
    /// Checks the format before anything else is read, because the rest has a known layout only
    /// when the number matches.
    /// </summary>
    static ByteReader Begin(ReadOnlySpan<byte> bytes, string name)
    {
        var from = new ByteReader(bytes);
        int format = from.Get<int>();
        return format == Format ? from : throw new InvalidDataException($"Template {name} has format {format}, this program reads {Format}.");
    }

    static void WriteNode(ByteWriter to, Texts texts, TemplateNode node)
    {
        to.PutCount(texts[node.Name]);
        // Shifted by one so that the root's −1 is written as 0; ReadNode takes the one off again.
        to.PutCount(node.Parent + 1);
        to.PutCount(node.Layer);
        to.Put(node.IsActive);
        to.Put(node.Position);
        to.Put(node.Rotation);
        to.Put(node.Scale);
        to.PutCount(node.Parts.Length);
        foreach (var part in node.Parts) WritePart(to, part);
    }

    static TemplateNode ReadNode(ref ByteReader from, string[] texts)
    {
        // C# runs these initializers from top to bottom, so the order of the lines is the order of
        // the bytes. Sorting them differently would misread the node.
        var node = new TemplateNode
        {
            Name = texts[from.GetCount()],
            Parent = from.GetCount() - 1,
            Layer = from.GetCount(),
            IsActive = from.Get<bool>(),
            Position = from.Get<Vector3>(),
            Rotation = from.Get<Quaternion>(),
            Scale = from.Get<Vector3>(),
        };
        node.Parts = from.MakeRoom<TemplatePart>();
        for (int i = 0; i < node.Parts.Length; i++) node.Parts[i] = ReadPart(ref from);
        return node;
    }

    /// <summary>
    /// The kind goes first, so that ReadPart knows what follows. A new kind of part needs a case
    /// here, in ReadPart and in AddPart, and one in IsSound if it refers to anything, since that
    /// lets unknown kinds pass.
    /// </summary>
    static void WritePart(ByteWriter to, TemplatePart part)
    {
        switch (part)
        {
            // A skin is also a MeshPart, so its case has to precede the one for meshes, or its
            // bones would be lost.
            case SkinPart skin:
                to.Put(PartKind.Skin);
                WriteSurface(to, skin);
                to.PutArray<int>(skin.Bones);
                // Written as a plain int, not as a count, because −1 stands for no root bone.
                // FirstClip below is treated the same way.
                to.Put(skin.RootBone);
                to.Put(skin.LocalBounds);
                break;
            case MeshPart mesh:
                to.Put(PartKind.Mesh);
                WriteSurface(to, mesh);
                break;
            case ColliderPart collider:
                to.Put(PartKind.Collider);
                to.Put(collider.Shape);
                to.Put(collider.Mesh);
                to.Put(collider.Centre);
                to.Put(collider.Size);
                to.Put(collider.IsTrigger);
                to.Put(collider.IsConvex);
                break;
            case ClipsPart clips:
                to.Put(PartKind.Clips);
                to.Put(clips.FirstClip);
                break;
            default:
                throw new ArgumentException($"A {part.GetType().Name} has no written form.");
        }
    }

    static TemplatePart ReadPart(ref ByteReader from)
    {
        var kind = from.Get<PartKind>();
        switch (kind)
        {
            case PartKind.Mesh:
                return ReadSurface(ref from, new MeshPart(0, []));
            case PartKind.Skin:
                // The zeros and empty arrays only fill the constructor until the read values
                // replace them. The cast holds because "with" in ReadSurface copies the object in
                // its actual type, so a SkinPart stays one.
                var skin = (SkinPart)ReadSurface(ref from, new SkinPart(0, [], [], 0, default));
                return skin with { Bones = from.GetArray<int>(), RootBone = from.Get<int>(), LocalBounds = from.Get<Bounds>() };
            case PartKind.Collider:
                // Arguments are evaluated from left to right and the initializers after them,
                // which matches the order in WritePart.
                return new ColliderPart(from.Get<ColliderShape>(), from.Get<int>(), from.Get<Vector3>(), from.Get<Vector3>())
                {
                    IsTrigger = from.Get<bool>(),
                    IsConvex = from.Get<bool>(),
                };
            case PartKind.Clips:
                return new ClipsPart(from.Get<int>());
            default:
                throw new InvalidDataException($"A part has the unknown kind {kind}.");
        }
    }

    /// <summary>
    /// The part that plain meshes and skins have in common, written right after the kind.
    /// </summary>
    static void WriteSurface(ByteWriter to, MeshPart part)
    {
        to.PutCount(part.Mesh);
        to.PutArray<int>(part.Materials);
        to.Put(part.CastsShadow);
        to.Put(part.IsShown);
        to.Put(part.Tint);
        to.Put(part.LampLight);
        to.PutCount(part.SimplerForms.Length);
        foreach (var (distance, mesh) in part.SimplerForms)
        {
            to.Put(distance);
            // A plain int again: −1 means that nothing is drawn from this distance on.
            to.Put(mesh);
        }
    }

    /// <summary>
    /// The argument decides only the type of the result; it is itself left unchanged, and its
    /// surface values are replaced in the copy.
    /// </summary>
    static MeshPart ReadSurface(ref ByteReader from, MeshPart kind)
    {
        var part = kind with
        {
            Mesh = from.GetCount(),
            Materials = from.GetArray<int>(),
            CastsShadow = from.Get<bool>(),
            IsShown = from.Get<bool>(),
            Tint = from.Get<Color>(),
            LampLight = from.Get<float>(),
        };
        // Set on the copy after the other fields, because the list needs a loop: each entry is a
        // distance followed by a mesh number.
        part.SimplerForms = from.MakeRoom<(float, int)>();
        for (int i = 0; i < part.SimplerForms.Length; i++) part.SimplerForms[i] = (from.Get<float>(), from.Get<int>());
        return part;
    }
}
