namespace Client;

// Before a great boss one looks up to it. When the fight begins the eye rises again: then the ground tells where its blows fall.
public sealed partial class QelWorldCamera
{
    const float LooksUp = 8;   // degrees
    const float UpwardSeconds = 0.8f;

    float _upward;   // 1 while it does

    bool IsBeforeGreatFoe
    {
        get
        {
            var foe = Walker is var walker && walker ? walker.SelectedMonster : null;
            return foe && !foe.IsDead && foe.IsUniqueBoss && !foe.IsEngaged && Clock.Now > _steeredAt + HandsOff;
        }
    }

    /// <summary>As the player has it, or lower.</summary>
    float PitchNow(bool immediate)
    {
        _upward = Scalar.MoveTowards(_upward, IsBeforeGreatFoe ? 1 : 0, immediate ? 1 : Clock.Delta / UpwardSeconds);
        return float.Lerp(PitchDeg, MathF.Min(PitchDeg, LooksUp), Scalar.SmoothStep(0, 1, _upward));
    }
}
