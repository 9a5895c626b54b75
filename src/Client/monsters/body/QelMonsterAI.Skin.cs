using System.Runtime.CompilerServices;

namespace Client;

// Its surface: what blades meet, and where it bleeds. Great beasts stand over whoever strikes them, and he reaches little more than their legs.
public sealed partial class QelMonsterAI
{
    const float OverHeads = 19;   // of people

    bool IsFacing(Vector3 place) => Vector3.Dot(FlatWay.Between(Node.Position, place), Node.Forward) < -0.7f;   // models look along -z

    /// <summary>From its middle to its skin on that side, as high as people strike.</summary>
    public float DepthTowards(Vector3 from) => TryFindSkin(BlowFrom(from), out var body, out int corner)
        ? FlatWay.Distance(from, Node.Position) - FlatWay.Distance(from, Vector3.Transform(body.Mesh!.Positions[corner], body.Node.WorldMatrix))
        : Bulk;

    /// <summary>The nearest place on its skin, as it moves now.</summary>
    Vector3 OnSkin(Vector3 place)
    {
        if (!TryFindSkin(place, out var body, out int corner)) return place;
        var (mesh, at) = (body.Mesh!, Vector3.Zero);
        var (weight, standing) = (mesh.Weights[corner], mesh.Positions[corner]);
        Add(weight.A, weight.Share.X);
        Add(weight.B, weight.Share.Y);
        Add(weight.C, weight.Share.Z);
        Add(weight.D, weight.Share.W);
        return at;

        void Add(int bone, float share)
        {
            if (share > 0) at += share * Vector3.Transform(standing, mesh.BindPoses[bone] * body.Bones[bone].WorldMatrix);
        }
    }

    /// <summary>Sought on the standing body: a limb that is just moving is still the same limb.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]   // or the runtime would compile it anew in the middle of a blow
    bool TryFindSkin(Vector3 place, [NotNullWhen(true)] out SkinnedRenderer? found, out int corner)
    {
        (found, corner) = (null, -1);
        if (_humanoidAsm) return false;
        float nearest = float.MaxValue;
        foreach (var renderer in _renderers)
        {
            var body = renderer as SkinnedRenderer;
            if (!body || !body.Mesh || body.Mesh.Weights.Length == 0 || !Matrix4x4.Invert(body.Node.WorldMatrix, out var inward)) continue;
            var (corners, sought) = (body.Mesh.Positions, Vector3.Transform(place, inward));
            for (int i = 0; i < corners.Length; i++)
            {
                float away = Vector3.DistanceSquared(corners[i], sought);
                if (away < nearest) (nearest, found, corner) = (away, body, i);
            }
        }
        return found;
    }
}
