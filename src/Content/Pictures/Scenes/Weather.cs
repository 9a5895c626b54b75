namespace Artwork;

/// <summary>Time of day and air of a view. Ranges = mountains on the horizon, Dust = light seen in the air.</summary>
sealed record Weather(Vector3 Sun, uint SunLight, uint Zenith, uint Horizon, uint Shade, uint Mist)
{
    public float Strength { get; init; } = 3;
    public float Density { get; init; } = 0.006f;
    public float Fall { get; init; } = 0.12f;   // how fast the mist thins upwards
    public float Dust { get; init; } = 0.25f;
    public float Cloud { get; init; } = 0.5f;
    public int Ranges { get; init; } = 4;
    public float Tall { get; init; } = 0.4f;
    public float Snow { get; init; } = 0.5f;
    public bool Open { get; init; } = true;   // false: rock instead of sky
    public int Seed { get; init; } = 3;
    public float Water { get; init; } = float.NaN;   // height of a mirror
}
