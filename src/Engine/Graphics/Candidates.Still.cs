namespace Engine;

/// <summary>How things of one mesh with the same materials are drawn.</summary>
sealed class Look(Mesh mesh, Material?[] materials, bool isMirrored)
{
    public readonly Mesh Mesh = mesh;
    public readonly Material?[] Materials = materials;
    public readonly bool IsMirrored = isMirrored;

    /// <summary>For <see cref="DrawList"/>: the list for which the batches of its parts were found last.</summary>
    public int List;
    public readonly int[] Batches = new int[mesh.PartCount];

    /// <summary>Things of one mesh mostly have the same: the last one is kept with it.</summary>
    public static Look Of(Mesh mesh, Material?[] materials, bool isMirrored)
    {
        var last = mesh.LastLook;
        if (last != null && last.IsMirrored == isMirrored && last.Batches.Length == mesh.PartCount
            && last.Materials.SequenceEqual(materials)) return last;
        return mesh.LastLook = new(mesh, materials, isMirrored);
    }
}

/// <summary>All that a list needs of a thing that stands still.</summary>
struct StillThing
{
    /// <summary>Null: nothing of it is drawn.</summary>
    public Look? Look;

    /// <summary>The distances between which it looks so.</summary>
    public float From, To;
    public Instance Instance;
}

// Most of what a camera sees are houses, trees and stones, in each frame the same: they are drawn without a look at their renderers.
sealed partial class Candidates
{
    StillThing[] _still = new StillThing[1024];   // beside the candidates

    public ref readonly StillThing Still(int slot) => ref _still[slot];

    /// <summary>Whether <see cref="Still"/> tells how it looks from so far away.</summary>
    /// <param name="slot">Of the candidate.</param>
    /// <param name="distance">As for <see cref="Renderer.FormAt(float)"/>.</param>
    /// <param name="mayLearn">Else only what is known already counts. Of what moved just now nothing is learnt: it will move on.</param>
    public bool KnowsLook(int slot, float distance, bool mayLearn)
    {
        var known = _all[slot].Known;
        ref var still = ref _still[slot];
        if (known == Known.Look && distance >= still.From && distance < still.To) return true;
        if (!mayLearn || known < Known.Room || _all[slot].Renderer is not MeshRenderer thing) return false;
        bool learnt = thing.TryStandStill(distance, out still);
        _all[slot].Known = learnt ? Known.Look : Known.Room;
        return learnt;
    }
}
