namespace Client;

// Who runs down behind a ridge would vanish, and the eye would have to rush in to see him. It rises before that, and sinks again below the hill.
public sealed partial class QelWorldCamera
{
    const float MostRise = 28, RiseStep = 4, FinestStep = 1;   // degrees
    const float Knees = 5;   // over the feet
    const float Air = 10;   // round the eye
    const float RiseRate = 7, Soon = 0.6f;   // a second; seconds

    float _rise, _wantedRise, _riseSpeed;

    /// <summary>How steeply it looks down.</summary>
    float Slope => MathF.Min(_smoothPitch + _rise, MathF.Max(_smoothPitch, HighestPitch));

    /// <summary>
    /// The first slope that clears the land, with some air round the eye, else a hillside beside it would fill the picture. Land and rocks alone, as
    /// over a house nothing would be won. Who looks up wants the eye near the ground.
    /// </summary>
    float RiseFrom(Vector3 pivot)
    {
        float rise = 0, most = Math.Clamp(_smoothPitch * 1.3f, 0, MostRise);
        while (rise < most && IsLandInTheWay(pivot, Back(_smoothYaw, _smoothPitch + rise))) rise += RiseStep;
        if (rise == 0) return 0;
        for (float less = RiseStep / 2; less >= FinestStep; less /= 2)
        {
            if (!IsLandInTheWay(pivot, Back(_smoothYaw, _smoothPitch + rise - less))) rise -= less;
        }
        return rise;
    }

    /// <summary>Between the eye and his knees: what is below that line hides nothing above them.</summary>
    bool IsLandInTheWay(Vector3 pivot, Vector3 back)
    {
        float free = MathF.Min(NearEnough, TargetBoom);
        var knees = pivot - new Vector3(0, PivotHeight - Knees, 0);
        var sight = pivot + back * TargetBoom - knees;
        return MeetsLand(knees, Thickness, Vector3.Normalize(sight), sight.Length()) || MeetsLand(pivot + back * free, Air, back, TargetBoom - free);
    }

    bool MeetsLand(Vector3 from, float radius, Vector3 way, float length) =>
        Meets(from, radius, way, length, SolidKind.None, out var first) && first.Collider.Is(SolidKind.Terrain | SolidKind.Rock);
}
