/*
 * When a list first meets a Look, FindBatches settles a batch or a mark for each of its parts;
 * Repeat then enters the candidate once for each part that is drawn.
 */
namespace Engine;

// What stands still, and not where it could hide somebody: equal things find their batches together, once in each list.
sealed partial class DrawList
{
    const int Nothing = -1, ItsOwn = -2;   // in place of a batch

    void Repeat(int candidate, Look? look, float distance, bool isForShadow)
    {
        if (look is null) return;
        if (look.List != _number) FindBatches(look, isForShadow);
        for (int part = 0; part < look.Batches.Length; part++)
        {
            int number = look.Batches[part];
            if (number == Nothing) continue;
            // A clear part gets a new batch for each candidate, so that it is sorted by its own
            // distance.
            if (number == ItsOwn) number = NewBatch(BatchOf(look, part));
            ref float nearest = ref Batches[number].Distance;
            nearest = MathF.Min(nearest, distance);
            Enter(new() { Candidate = candidate, Batch = number, IsStill = true });
        }
    }

    void FindBatches(Look look, bool isForShadow)
    {
        look.List = _number;
        for (int part = 0; part < look.Batches.Length; part++)
        {
            var material = look.Mesh.Gone ? null : MaterialOf(look.Mesh, part, look.Materials, isForShadow);
            // A material of order 2500 still shares its batch, one of 2501 doesn't.
            look.Batches[part] = material is null ? Nothing : material.Order > LastSolid ? ItsOwn : SharedBatch(BatchOf(look, part));
        }
    }

    /// <summary>
    /// Parts beyond the last material take the last one: with 2 materials, part 2 gets number 1.
    /// The distance starts at infinity, so the first minimum in Repeat replaces it.
    /// </summary>
    static Batch BatchOf(Look look, int part) => new()
    {
        Mesh = look.Mesh,
        SubMesh = part,
        Material = look.Materials[Math.Min(part, look.Materials.Length - 1)]!,
        IsMirrored = look.IsMirrored,
        Opacity = 1,
        Distance = float.PositiveInfinity,
    };
}
