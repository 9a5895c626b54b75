/*
 * Packs a set of solids into bytes and rebuilds it, with each mesh tree stored once however many
 * solids share it. Write puts the trees first and then the solids, which refer to them by number,
 * and Read must take every field in that same order.
 */
using Engine;

namespace Atlas;

/// <summary>The solid things of a cluster as a file, for those who ask for the ground without laying out the whole map.</summary>
public static class SolidsFile
{
    public static byte[] Write(Solids solids)
    {
        var to = new ByteWriter();
        var trees = solids.All.Select(s => s.Shape.Tree).OfType<MeshTree>().Distinct().ToArray();
        // Numbers start at 1 because 0 in a solid's record means that it has no tree; Read takes
        // the 1 off again.
        var numbers = trees.Index().ToDictionary(t => t.Item, t => t.Index + 1);
        to.PutCount(trees.Length);
        foreach (var tree in trees) to.PutArray<byte>(tree.ToBytes());
        to.PutCount(solids.All.Length);
        foreach (var solid in solids.All)
        {
            to.Put(solid.Name);
            to.Put(solid.Kind);
            to.Put(solid.Shape.Kind);
            to.Put(solid.Shape.Size);
            to.PutCount(solid.Shape.Tree == null ? 0 : numbers[solid.Shape.Tree]);
            to.Put(solid.Shape.Position);
            to.Put(solid.Shape.Scale);
            to.Put(solid.Shape.Rotation);
        }
        return to.Written.ToArray();
    }

    public static Solids Read(byte[] file)
    {
        var from = new ByteReader(file);
        var trees = from.MakeRoom<MeshTree>();
        for (int i = 0; i < trees.Length; i++) trees[i] = MeshTree.Read(from.Take(from.GetCount()));
        var all = from.MakeRoom<Solid>();
        // Arguments and initializers run from top to bottom, so their order here is the file's
        // layout. Land is not stored, so rays straight down search the shape instead.
        for (int i = 0; i < all.Length; i++)
            all[i] = new(from.GetText(), from.Get<SolidKind>(), new()
            {
                Kind = from.Get<ColliderShape>(),
                Size = from.Get<Vector3>(),
                Tree = from.GetCount() is > 0 and var number ? trees[number - 1] : null,
                Position = from.Get<Vector3>(),
                Scale = from.Get<Vector3>(),
                Rotation = from.Get<Quaternion>(),
            });
        return new(all);
    }
}
