namespace Client;

// The glow of a fine weapon lies along its edge.
public sealed partial class QelEfpGraphInstance
{
    bool _hasBladeSpan;
    Vector3 _bladeSpanStart, _bladeSpanEnd, _bladeWay, _bladeSide, _bladeFlat;
    bool _isThin;

    /// <summary>The edge of the weapon that it lies along, in the space of the effect's node.</summary>
    public void SetBladeSpan(Vector3 localStart, Vector3 localEnd)
    {
        (_bladeSpanStart, _bladeSpanEnd) = (localStart, localEnd);
        _hasBladeSpan = Vector3.DistanceSquared(localStart, localEnd) > 0.25f;
        _bladeWay = Vectors.Normalize(localEnd - localStart);
        _bladeSide = Vectors.Normalize(Vector3.Cross(_bladeWay, MathF.Abs(_bladeWay.Y) >= 0.9f ? Vector3.UnitZ : Vector3.UnitY));
        _bladeFlat = Vector3.Cross(_bladeWay, _bladeSide);
    }

    /// <summary>Among many weapons nobody misses every other streak of the sheen, if those that stay are twice as bright.</summary>
    internal void ThinOut()
    {
        if (_isThin) return;
        _isThin = true;
        int streaks = 0;
        _items.RemoveAll(it => IsSheen(it) && streaks++ % 2 != 0);
        foreach (var it in _items) if (IsSheen(it)) it.AlphaDensityScale *= 2;

        static bool IsSheen(RuntimeParticle it) => it is { FollowsBlade: true, Def.vbillboard: true };
    }

    Vector3 OnBlade(int n, float e, int cycle)
    {
        float along = Hash01(29 * n + 7) + 0.37f * cycle, off = 0.16f + 0.42f * Hash01(17 * n + 5);
        var (sin, cos) = MathF.SinCos(MathF.Tau * Hash01(43 * n + 11) + 2.1f * e);
        return Vector3.Lerp(_bladeSpanStart, _bladeSpanEnd, along - MathF.Floor(along)) + (_bladeSide * cos + _bladeFlat * sin) * off
            + _bladeWay * (0.32f * e);
    }
}
