namespace Client;

// Close along a wall, half of the picture would be nothing but that. The eye swings to the open side, and he stands before the wall, a little beside
// the middle of the picture. Between two walls the eye stays in the middle of the lane.
public sealed partial class QelWorldCamera
{
    const float OpenSpace = 26;   // wanted beside the eye
    const float MostSwing = 7;   // degrees
    const float SwingRate = 2.5f;   // a second

    float _swing, _wantedSwing;

    float EyeYaw => _smoothYaw + _swing;

    void SwingFromWalls(bool immediate) => _swing += (_wantedSwing - _swing) * (immediate ? 1 : Eased(SwingRate, Clock.Delta));

    /// <summary>Measured where the eye would be without any swing, not where it is: else it would never come to rest.</summary>
    float SwingFrom(Vector3 pivot)
    {
        Vector3 back = Back(_smoothYaw), side = Vector3.Transform(Vector3.UnitX, Angles.Yaw(_smoothYaw));
        float boom = MathF.Min(LongestBoom(pivot, back, out float wall), TargetBoom - Tightness(pivot, back)), aside = 0;
        foreach (float part in (ReadOnlySpan<float>)[1, 0.7f])   // what begins right before the eye is as large in the picture
        {
            float here = Aside(pivot + back * (boom * part), side);
            if (MathF.Abs(here) > MathF.Abs(aside)) aside = here;
        }
        // Pressed against the wall itself, the eye sees only the open land before him: he stands in the middle of it.
        float room = Math.Clamp((MathF.Min(boom, wall - WallGap) - ShortestBoom) / (NearEnough - ShortestBoom), 0, 1);
        return Math.Clamp(MathF.Atan2(aside, boom) * Angles.ToDegrees, -MostSwing, MostSwing) * room;
    }

    /// <summary>How far along this side the open space begins; below 0 on the other.</summary>
    float Aside(Vector3 place, Vector3 side)
    {
        float here = Free(side), there = Free(-side), shift = MathF.Min(OpenSpace - MathF.Min(here, there), MathF.Abs(here - there) / 2);
        return MathF.Max(shift, 0) * MathF.Sign(here - there);

        float Free(Vector3 way) => MathF.Min(Sweep(place, Thickness, way, OpenSpace * 2, NoWall), OpenSpace * 2);
    }
}
