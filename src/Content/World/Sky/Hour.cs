using Studio;

namespace World;

/// <summary>The light of a place at one time: air, what hangs in its sky, and how lamps shine.</summary>
public sealed record Hour(Air Air)
{
    public Vector3 CloudTone = new(0.92f, 0.90f, 0.88f), Moon = new(0.22f, 0.30f, 1);
    public Vector3 Lamp = new(1.0f, 0.50f, 0.17f), LampAmbient = new(0.055f, 0.07f, 0.16f);
    public float LampStrength = 1.5f, LampReach = 130, Halo = 15;
    public int Clouds = 34, CloudSeed = 3;
    public float Haze = 1;
    public bool Night, Stars, Rain, HighClouds;   // HighClouds: above the haze
}

/// <summary>The four hours that every map brings.</summary>
public sealed record Hours(Hour Day)
{
    public Hour Dusk = Moods.Dusk, Night = Moods.Night, Rain = Moods.Rain;
}
