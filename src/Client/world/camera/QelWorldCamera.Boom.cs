namespace Client;

// How long the boom is: what stands behind the player shortens it at once, and it eases out again.
public sealed partial class QelWorldCamera
{
    const float Thickness = 1.1f, WallGap = 1.2f, ShortestBoom = 14;
    const SolidKind NoWall = SolidKind.Terrain | SolidKind.Bridge;

    readonly Hit[] _camHitBuf = new Hit[32];
    float _wall;   // how far away the first solid thing is; without end when there is none

    /// <summary>
    /// From the player to the eye. The avatar's model looks against its node's forward axis, so the node's own forward leads behind its back.
    /// </summary>
    Vector3 Back => Vector3.Transform(Vector3.UnitZ, Angles.Euler(-_smoothPitch, _smoothYaw, 0));

    void ReachBack(Vector3 pivot, bool immediate)
    {
        _wall = Meets(pivot, Thickness, Back, TargetBoom, SolidKind.None, out var met) ? met.Distance : float.PositiveInfinity;
        float longest = MathF.Min(MathF.Max(_wall - WallGap, ShortestBoom), TargetBoom);
        CurrentBoom = immediate || longest < CurrentBoom ? longest : float.Lerp(CurrentBoom, longest, Eased(EaseRate, Clock.Delta));
    }

    bool Meets(Vector3 from, float radius, Vector3 way, float length, SolidKind ignored, out Hit wall)
    {
        using var backFaces = Physics.BackFaces();   // from below, a roof is nothing else
        int count = Physics.SphereSweep(from, radius, way, length, _camHitBuf);
        foreach (ref readonly var hit in _camHitBuf.AsSpan(0, count))
        {
            if (!IsWall(hit.Collider, ignored)) continue;
            wall = hit;
            return true;
        }
        wall = default;
        return false;
    }

    bool IsWall(Collider solid, SolidKind ignored) =>
        !solid.Is(SolidKind.Actor | SolidKind.Slight | ignored) && !solid.IsPosts && !solid.Node.IsWithin(Target);
}
