namespace Client;

// Who runs down behind a ridge would vanish, and the eye would have to rush in to see him. It rises before that, and sinks again below the hill.
public sealed partial class QelWorldCamera
{
    const float MostRise = 28, RiseStep = 4;   // degrees
    const float Air = 10;   // round the eye
    const float RiseRate = 7, Soon = 0.6f;   // a second; seconds

    float _rise, _riseSpeed;

    /// <summary>How steeply it looks down.</summary>
    float Slope => MathF.Min(_smoothPitch + _rise, MathF.Max(_smoothPitch, HighestPitch));

    void RiseOverHills(Vector3 pivot)
    {
        float wanted = MathF.Max(RiseFrom(pivot), RiseFrom(pivot + _motion * Soon));
        _rise = Spring(_rise, wanted, ref _riseSpeed, RiseRate, Clock.Delta);
    }

    /// <summary>
    /// The first slope that clears the land, with some air round the eye, else a hillside beside it would fill the picture. The land alone, as over a
    /// house nothing would be won. Who looks up wants the eye near the ground.
    /// </summary>
    float RiseFrom(Vector3 pivot)
    {
        float rise = 0, most = Math.Clamp(_smoothPitch * 1.3f, 0, MostRise);
        while (rise < most && IsLandInTheWay(pivot, Back(_smoothYaw, _smoothPitch + rise))) rise += RiseStep;
        return rise;
    }

    bool IsLandInTheWay(Vector3 pivot, Vector3 back)
    {
        float free = MathF.Min(NearEnough, TargetBoom);
        return MeetsLand(pivot, Thickness, back, TargetBoom) || MeetsLand(pivot + back * free, Air, back, TargetBoom - free);
    }

    bool MeetsLand(Vector3 from, float radius, Vector3 way, float length) =>
        Meets(from, radius, way, length, SolidKind.None, out var first) && first.Collider.Is(SolidKind.Terrain);
}
