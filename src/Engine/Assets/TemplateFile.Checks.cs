/*
 * Refuses a template whose numbers point outside its own lists. Read calls CheckNodes last, once
 * the lists are filled; it hands each part to IsSound, and the first bad number ends the reading
 * with an InvalidDataException.
 */
namespace Engine;

// What nodes refer to must be there: whoever makes an instance looks at no bounds again.
public static partial class TemplateFile
{
    static void CheckNodes(Template template)
    {
        for (int i = 0; i < template.Nodes.Length; i++)
        {
            var node = template.Nodes[i];
            // Node 0 needs a negative parent, each later node one before itself: node 2 may hang
            // on 0 or 1, not on 2 or −1.
            if (node.Parent >= i || node.Parent < 0 != (i == 0))
                throw new InvalidDataException($"Template {template.Name}: node {i} has no parent before it.");
            foreach (var part in node.Parts)
                if (!IsSound(part, template)) throw new InvalidDataException($"Template {template.Name}: {node.Name} refers to what is not there.");
        }
    }

    /// <summary>
    /// A negative root bone, first clip or simpler mesh means "none" and passes.
    /// </summary>
    static bool IsSound(TemplatePart part, Template template) => part switch
    {
        SkinPart skin => IsDressed(skin, template) && Array.TrueForAll(skin.Bones, bone => IsIn(bone, template.Nodes))
            && skin.RootBone < template.Nodes.Length,
        MeshPart mesh => IsDressed(mesh, template),
        ColliderPart solid => solid.Shape != ColliderShape.Mesh || IsIn(solid.Mesh, template.Meshes),
        ClipsPart clips => clips.FirstClip < template.Clips.Length,
        _ => true,
    };

    static bool IsDressed(MeshPart part, Template template) => IsIn(part.Mesh, template.Meshes)
        && Array.TrueForAll(part.Materials, material => IsIn(material, template.Materials))
        && Array.TrueForAll(part.SimplerForms, form => form.Mesh < template.Meshes.Length);

    /// <summary>
    /// The cast turns −1 into 4294967295, so one comparison covers both ends.
    /// </summary>
    static bool IsIn<T>(int number, T[] list) => (uint)number < (uint)list.Length;
}
