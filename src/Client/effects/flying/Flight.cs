namespace Client;

/// <summary>The way of a shot.</summary>
readonly record struct Flight(float Seconds)
{
    /// <summary>Followed while it exists.</summary>
    public Node? Target { get; init; }

    /// <summary>Units at the highest point; negative: as the kind of shot wants it.</summary>
    public float ArcHeight { get; init; } = -1;
    public float LateralArc { get; init; }
    public float WobbleDeg { get; init; }
    public float WobblePhase { get; init; }

    /// <summary>A slow start and a fast end.</summary>
    public bool Accelerates { get; init; }

    /// <summary>Both above 1 and different: the speed goes evenly from one to the other.</summary>
    public (float Start, float End) Speeds { get; init; }

    /// <summary>Called once, in place of the skill's own impact.</summary>
    public Action? OnArrive { get; init; }

    /// <summary>How much of the way is behind it after a share of the time.</summary>
    public float WayAt(float share)
    {
        var (a, b) = Speeds;
        float way = a > 1 && b > 1 && MathF.Abs(a - b) > 1 ? (share * a + share * share * (b - a) / 2) / ((a + b) / 2)
            : Accelerates ? 0.26f * share + 0.74f * share * share
            : share;
        return Math.Clamp(way, 0, 1);
    }
}
