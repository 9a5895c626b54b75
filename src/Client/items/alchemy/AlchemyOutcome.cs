namespace Client;

/// <summary>What came of some work in the workshop.</summary>
/// <param name="IsDone">False for a refusal: nothing has changed.</param>
/// <param name="Message">What happened, or why not.</param>
sealed record AlchemyOutcome(bool IsDone, string Message)
{
    public bool Succeeded { get; init; }

    /// <summary>The piece is lost.</summary>
    public bool Destroyed { get; init; }

    /// <summary>Told to everybody; mostly empty.</summary>
    public string News { get; init; } = "";

    public Action<QelAudioManager>? Sound { get; init; }

    /// <summary>Over the alchemist.</summary>
    public Glint? Glint { get; init; }
}

/// <summary>A burst of light.</summary>
readonly record struct Glint(Color Color, float Size, float Height = 10);
