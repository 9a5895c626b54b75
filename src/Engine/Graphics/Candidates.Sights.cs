namespace Engine;

/// <summary>How things of one mesh with the same materials are drawn.</summary>
sealed class Look
{
    public struct Part
    {
        public Material Material;

        /// <summary>Its place in the mesh, and for <see cref="DrawList"/> its batch in <see cref="List"/>.</summary>
        public int Number, Batch;
        public MeshPiece Piece;
    }

    public readonly Mesh Mesh;
    public readonly MaterialOverrides? Overrides;
    public readonly bool IsSkinned, IsMirrored;

    /// <summary>Of the mesh, which needs no look itself then.</summary>
    public readonly int MeshId;

    /// <summary>Without those that have no material or no triangles.</summary>
    public readonly Part[] Parts;

    /// <summary>For <see cref="DrawList"/>: the list for which the batches of its parts were found last.</summary>
    public int List;

    readonly int _version, _host = Host.Number;
    readonly Material?[] _materials;

    Look(FormRenderer thing, Mesh mesh)
    {
        (Mesh, _version, _materials, Overrides) = (mesh, mesh.Version, thing.Materials, thing.OverridesOrNull);
        (IsSkinned, IsMirrored, MeshId) = (thing is SkinnedRenderer, thing.IsMirrored, mesh.Id);
        var parts = new List<Part>(mesh.PartCount);
        for (int i = 0; i < mesh.PartCount; i++)
            if (mesh.MaterialOf(i, _materials) is { } material) parts.Add(new() { Material = material, Number = i });
        Parts = [.. parts];
    }

    /// <summary>Things of one mesh mostly have the same: the last one is kept with it.</summary>
    /// <param name="thing">Has it.</param>
    /// <param name="mesh">Its present form.</param>
    /// <param name="last">Which it had before.</param>
    public static Look Of(FormRenderer thing, Mesh mesh, Look? last)
    {
        if (last != null && last.IsThatOf(thing, mesh)) return last;
        if (mesh.LastLook != null && mesh.LastLook.IsThatOf(thing, mesh)) return mesh.LastLook;
        return mesh.LastLook = new(thing, mesh);
    }

    bool IsThatOf(FormRenderer thing, Mesh mesh) => ReferenceEquals(Mesh, mesh) && _version == mesh.Version && _host == Host.Number
        && ReferenceEquals(Overrides, thing.OverridesOrNull) && IsSkinned == thing is SkinnedRenderer && IsMirrored == thing.IsMirrored
        && _materials.SequenceEqual(thing.Materials);
}

/// <summary>All that a list needs of a thing which looks as before. Of a body only its room and its bones are new.</summary>
struct Sight
{
    /// <summary>Null: nothing of it is drawn.</summary>
    public Look? Look;

    /// <summary>Of a body: in place of the matrix in its instance, which is old.</summary>
    public BonePalette? Palette;

    /// <summary>The distances between which it looks so.</summary>
    public float From, To;
    public float Opacity;
    public Instance Instance;
}

// Most of what a camera sees are houses, trees and stones, in each frame the same, and bodies that move but look the same: all are drawn without a
// look at their renderers.
sealed partial class Candidates
{
    Sight[] _sights = new Sight[1024];   // beside the candidates

    public ref readonly Sight SightOf(int slot) => ref _sights[slot];

    /// <summary>
    /// Whether <see cref="SightOf"/> tells how it looks from so far away. Of a thing that moved just now nothing is learnt: it will move on.
    /// </summary>
    /// <param name="slot">Of the candidate.</param>
    /// <param name="distance">As for <see cref="Renderer.FormAt(float)"/>.</param>
    /// <param name="palettes">For the bones of bodies.</param>
    public bool KnowsLook(int slot, float distance, BonePalettes palettes)
    {
        ref var it = ref _all[slot];
        ref var sight = ref _sights[slot];
        if (it.Known == Known.Look && distance >= sight.From && distance < sight.To) return true;
        if (it.Known < Known.Room && !it.IsBody || it.Renderer is not FormRenderer thing) return false;
        thing.Describe(ref sight, distance, palettes);
        if (it.Known != Known.Nothing) it.Known = Known.Look;
        return true;
    }
}
