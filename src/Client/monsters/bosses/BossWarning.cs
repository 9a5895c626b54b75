namespace Client;

/// <summary>What is in the middle of a great blow.</summary>
enum Warned { Boss, Target, Aside }

/// <summary>Where the strongest blow of a great boss will fall. The ground shows it, and whoever has left it by then is spared.</summary>
/// <param name="Seconds">From the sign to the blow.</param>
/// <param name="Around">Its middle; aside = a place next to the target.</param>
/// <param name="Reach">From the middle to the edge.</param>
/// <param name="Spared">So far around the middle nothing falls.</param>
/// <param name="Wide">Of a lane that runs from the boss through its target; 0 = round.</param>
/// <param name="Times">How often it falls, each time where the target is then.</param>
/// <param name="Ready">The part of its movement after which the boss has drawn back and waits.</param>
/// <param name="Hits">The part after which it hits.</param>
/// <param name="Lead">So many seconds before the blow begins what then breaks out or comes down.</param>
sealed record BossWarning(float Seconds, Warned Around, float Reach, float Spared = 0, float Wide = 0, int Times = 1, float Ready = 0.29f,
    float Hits = 0.43f, float Lead = 0)
{
    const float Behind = 6;   // a lane begins under the boss
    const float Apart = 48, GoldenPart = 0.618f, GoldenAngle = 2.3999631f;
    const int Most = 14;
    const float InSight = 130;   // the farthest ground of the widest blows stays bare

    /// <summary>So many rocks, spikes or whirls fill the ground.</summary>
    public int Pieces
    {
        get
        {
            float outer = MathF.Min(Reach, InSight), area = Wide > 0 ? Wide * Reach : MathF.PI * (outer * outer - Spared * Spared);
            return Math.Clamp((int)(area / (Apart * Apart)), 1, Most);
        }
    }

    /// <summary>Evenly over the ground, the nearest first.</summary>
    public Vector3 PlaceOf(int piece, Vector3 middle, Vector3 ahead)
    {
        float part = (piece + 0.5f) / Pieces;
        if (Wide > 0)
            return middle + ahead * (part * Reach) + Vector3.Cross(ahead, Vector3.UnitY) * ((piece * GoldenPart % 1 - 0.5f) * 0.8f * Wide);
        float inner = Spared > 0 ? Spared + Apart / 4 : 0, outer = MathF.Max(MathF.Min(Reach, InSight) - Apart / 4, inner);
        return middle + FlatWay.At(piece * GoldenAngle) * MathF.Sqrt(float.Lerp(inner * inner, outer * outer, part));
    }

    /// <param name="middle">Of the ground that it falls on; of a lane, where the boss stands.</param>
    /// <param name="ahead">The way from the boss to its target.</param>
    /// <param name="place">Asks for this one.</param>
    public bool Covers(Vector3 middle, Vector3 ahead, Vector3 place)
    {
        if (Wide == 0) return FlatWay.Distance(middle, place) is var away && away <= Reach && away >= Spared;
        var way = place - middle;
        float along = Vector3.Dot(way, ahead);
        return along >= -Behind && along <= Reach && MathF.Abs(Vector3.Dot(way, Vector3.Cross(ahead, Vector3.UnitY))) <= Wide / 2;
    }
}
