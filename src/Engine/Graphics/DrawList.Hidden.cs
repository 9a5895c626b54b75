namespace Engine;

// What land, walls and houses hide is left out (occlusion culling), if the view has a picture for them.
sealed partial class DrawList
{
    const float Worth = 10000;   // triangles that a thing which fills the picture may have: to paint it takes time too
    const float Pulled = 4;      // an effect is drawn almost so much nearer than it is

    static readonly Prop Growth = Prop.Named("_Growth");

    void PaintHiders(Candidates candidates, in View view, BonePalettes palettes, float detailDistance)
    {
        var all = candidates.All;
        for (int i = 0; i < all.Length; i++)
        {
            ref var it = ref all[i];
            if (it.IsBody || !IsSeen(it, view, out float distance)) continue;
            if (!IsWorthIt(1, it.Bounds, view) || !candidates.KnowsLook(i, distance / detailDistance, palettes)
                || candidates.SightOf(i).Look is not { } look || !IsWorthIt(look.Mesh.IndexCount / 3, it.Bounds, view)
                || !StaysWhole(it, look.Mesh, distance, view)) continue;
            Paint(look, it.Renderer.Matrix, view);
        }
        view.Hidden!.Finish();
    }

    /// <summary>The more of the picture it fills, the more triangles it may have. What lies flat hides nothing.</summary>
    static bool IsWorthIt(int triangles, in Bounds room, in View view) =>
        triangles * room.SquaredDistance(view.Eye) < Worth * room.Size.Y * MathF.Max(room.Size.X, room.Size.Z);

    static void Paint(Look look, in Matrix4x4 toWorld, in View view)
    {
        var (mesh, picture) = (look.Mesh, view.Hidden!);
        bool isPlaced = false;
        foreach (ref var part in look.Parts.AsSpan())
        {
            if (!HidesAll(part.Material)) continue;
            if (!isPlaced) picture.Place(mesh.Positions.AsSpan(0, mesh.VertexCount), toWorld);
            isPlaced = true;
            var (first, count) = part.Number < mesh.SubMeshes.Length ? mesh.SubMeshes[part.Number] : new(0, mesh.IndexCount);
            int side = part.Material.GetNumber(Prop.Cull) < 0.5f ? 0 : look.IsMirrored ? -1 : 1;
            if (!Patches.AreWorthIt(mesh)) picture.Add(mesh.Indices.AsSpan(first, count), side);
            else
                foreach (ref readonly var patch in mesh.Patches.AsSpan())
                {
                    var room = patch.Room.Transformed(toWorld);
                    if (IsWorthIt(patch.IndexCount / 3, room, view) && view.Frustum.Sees(room))
                        picture.Add(mesh.Indices.AsSpan(patch.FirstIndex, patch.IndexCount), side);
                }
        }
    }

    /// <summary>It doesn't give way before the eye, as far as <see cref="LookAt"/> would draw it.</summary>
    bool StaysWhole(in Candidates.Candidate it, Mesh mesh, float distance, in View view)
    {
        var thing = it.Renderer;
        if (thing.Opacity is { } left) return left == 1;
        if (thing.Material?.Shader.Family == "terrain") return true;
        return (distance >= _reach || view.Opening == 0 && thing.Opened == 0
                && GivingWay.Of(thing, mesh, it.Bounds, distance, view.Eye, view.Subject!.Value) is (GivingWay.Wall, 1, _))
            && (distance >= _toOpponent || GivingWay.LeftBefore(view.Opponent, thing, mesh, it.Bounds, view.Eye) == 1);
    }

    /// <summary>Without holes, and drawn where its corners are.</summary>
    static bool HidesAll(Material material) => !material.Gone && material.Order <= LastSolid && material.Shader.Family is "terrain" or "model"
        && !material.IsOn("_ALPHATEST_ON") && !material.Has(Growth) && !material.AwaitsPictures();

    static bool IsHidden(in Candidates.Candidate it, float far, in View view)
    {
        if (view.Hidden is not { } picture || !picture.Hides(it.Bounds, it.IsBody ? it.Bounds.Size.Length() * 0.5f : Pulled)) return false;
        if (it.Renderer.FormAt(far) != null)
            foreach (var material in it.Renderer.Materials)
                if (material) material.AwaitsPictures();   // sent for now, they are there when it comes into view
        return true;
    }
}
