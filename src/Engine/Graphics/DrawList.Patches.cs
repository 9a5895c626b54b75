using System.Runtime.InteropServices;

namespace Engine;

// Most of the land that the eye stands on lies behind it: where the processor draws, a large mesh is drawn only as far as it is seen.
sealed partial class DrawList
{
    readonly List<(int FirstIndex, int IndexCount)> _stretches = [];

    /// <summary>Of the indices of a batch those that are drawn. Empty: all.</summary>
    public ReadOnlySpan<(int FirstIndex, int IndexCount)> StretchesOf(in Batch batch) =>
        CollectionsMarshal.AsSpan(_stretches).Slice(batch.FirstStretch, batch.StretchCount);

    void ChoosePatches(in View view)
    {
        foreach (ref var batch in Batches.AsSpan(0, BatchCount))
        {
            if (batch.Count != 1 || !Patches.AreWorthIt(batch.Mesh)) continue;
            var toWorld = Instances[batch.First].ToWorld;
            batch.FirstStretch = _stretches.Count;
            var (first, count) = (0, 0);
            foreach (ref readonly var patch in batch.Mesh.Patches.AsSpan())
            {
                var room = patch.Room.Transformed(toWorld);
                if (!view.Frustum.SeesFromAfar(room, Pulled) || view.Hidden!.Hides(room, Pulled)) continue;
                if (first + count == patch.FirstIndex) count += patch.IndexCount;
                else
                {
                    if (count > 0) _stretches.Add((first, count));
                    (first, count) = (patch.FirstIndex, patch.IndexCount);
                }
            }
            _stretches.Add((first, count));
            batch.StretchCount = _stretches.Count - batch.FirstStretch;
        }
    }
}
