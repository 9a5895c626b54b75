/*
 * Repeat enters a candidate from its kept Sight instead of asking the renderer again. The batch
 * number of each part is remembered in the Look that equal things share, so for solid parts only
 * the first of them has to search, through FindBatch.
 */
namespace Engine;

// What looks as before, and can't hide somebody: equal things find their batches together, once in each list.
sealed partial class DrawList
{
    const int Nothing = -1, Unknown = -2;   // in place of a batch

    void Repeat(int candidate, in Sight sight, float distance, in View view)
    {
        float opacity = view.ShowsWhole ? 1 : sight.Opacity;
        if (sight.Look is not { } look || opacity <= 0) return;
        // Batch numbers hold for one list only. _number comes from a counter that all lists share,
        // so numbers left by another list are noticed and dropped.
        if (look.List != _number)
        {
            look.List = _number;
            foreach (ref var part in look.Parts.AsSpan()) part.Batch = Unknown;
        }
        foreach (ref var part in look.Parts.AsSpan())
        {
            // A faded thing searches even if a number is known: that batch is solid, and it needs
            // one of its own.
            int number = opacity < 1 || part.Batch == Unknown ? FindBatch(look, ref part, opacity, view.IsForShadow) : part.Batch;
            if (number == Nothing) continue;
            ref float nearest = ref Batches[number].Distance;
            nearest = MathF.Min(nearest, distance);
            Enter(new() { Candidate = candidate, Batch = number, IsKnown = true });
        }
    }

    int FindBatch(Look look, ref Look.Part part, float opacity, bool isForShadow)
    {
        var material = part.Material;
        if (!IsDrawn(material, isForShadow)) return part.Batch = Nothing;
        if (part.Piece.IndexCount == 0) part.Piece = GpuMesh.KeptPieceOf(look.Mesh, part.Number);
        bool isClear = material.Order > LastSolid;
        int number = FindBatch(new()
        {
            Mesh = look.Mesh,
            SubMesh = part.Number,
            Piece = part.Piece,
            Material = material,
            Overrides = OverridesOf(look.Overrides, material, isForShadow),
            IsSkinned = look.IsSkinned,
            IsMirrored = look.IsMirrored,
            IsVeiled = look.IsSkinned,
            Opacity = isClear ? 1 : opacity,
            IsBody = opacity < 1,
            Distance = float.PositiveInfinity,
        }, look.MeshId);
        // A clear or faded part got a batch for this thing alone; if it were remembered, the next
        // thing would be drawn along with it.
        if (!isClear && opacity == 1) part.Batch = number;
        return number;
    }
}
