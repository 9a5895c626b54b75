namespace Client;

// The glow of a fine weapon lies along its edge.
public sealed partial class QelEfpGraphInstance
{
    bool _hasBladeSpan;
    Vector3 _bladeSpanStart, _bladeSpanEnd;

    /// <summary>The edge of the weapon that it lies along, in the space of the effect's node.</summary>
    public void SetBladeSpan(Vector3 localStart, Vector3 localEnd)
    {
        (_bladeSpanStart, _bladeSpanEnd) = (localStart, localEnd);
        _hasBladeSpan = Vector3.DistanceSquared(localStart, localEnd) > 0.25f;
    }

    Vector3 OnBlade(int n, float e, int cycle)
    {
        float along = Hash01(29 * n + 7) + 0.37f * cycle, off = 0.16f + 0.42f * Hash01(17 * n + 5);
        var (sin, cos) = MathF.SinCos(MathF.Tau * Hash01(43 * n + 11) + 2.1f * e);
        var way = Vectors.Normalize(_bladeSpanEnd - _bladeSpanStart);
        var a = Vectors.Normalize(Vector3.Cross(way, MathF.Abs(way.Y) >= 0.9f ? Vector3.UnitZ : Vector3.UnitY));
        var b = Vector3.Cross(way, a);
        return Vector3.Lerp(_bladeSpanStart, _bladeSpanEnd, along - MathF.Floor(along)) + (a * cos + b * sin) * off + way * (0.32f * e);
    }
}
