namespace Bestiary;

/// <summary>Winged beasts that hover at the height of a man's breast and come down on him.</summary>
public sealed record Flier : Design
{
    public override Creature Build() => new FlierBuilder(this).Build();

    // High is where its middle hovers, Wing the length of one wing, Tilt how far it rears up while it hovers, Beats its wing beats a second
    public float High = 11.5f, Long = 4.4f, Girth = 1.15f, Neck = 0.5f, NeckThick = 0.75f, Skull = 1.1f, Wing = 10, Tilt = 30, Beats = 2.4f,
        Leg = 1.4f;
    public float Third = 1.35f;   // seconds of its heaviest blow
    public bool Feathered;

    public Vector3 Back = C(0x3E3238), Flank = C(0x5E4A4C), Belly = C(0x8A6E62), Bone = C(0x4A3838), Sail = C(0x8A4A42), Hem = C(0x4A2428),
        Claw = C(0x2A2022);
    public Vector3 Ember;   // the hue of what shines at night, if anything does

    public EyeStyle Eye = new()
    {
        High = 0.9f, Round = 1, Iris = C(0xFFC040), Rim = C(0xB0401A), White = C(0x2A1210), IrisSize = 1.1f, PupilWide = 0.25f, PupilHigh = 0.6f,
        LidLine = 0.08f,
        Frown = 0.2f
    };

    public int Triangles = 1100;
    public float Step = 0.11f;
    public Action<FlierBuilder, Flesh>? Grow;
    public Action<FlierBuilder, Coat>? Dabs;
    public Action<FlierBuilder, Trim>? Add, AddAlone;
}
