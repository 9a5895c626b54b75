namespace EffectArt;

enum ParticleKind { Quad, Mesh, Pipe, Ribbon, Trail, Flame }

/// <summary>One visible piece of an effect.</summary>
sealed class Particle
{
    public required Emitter Def;
    public required int Emitter;
    public required ParticleKind Kind;
    public int Copy;
    public WayClip? Way;
    public Vector3 Base, Velocity, Acceleration;
    public Quaternion Rotation = Quaternion.Identity;
    public float Size = 1, Density = 1, Peak = 1, Phase, Delay, Life, Cycle, Spin, Boost = 1;
    public bool LeftBehind;   // stays where it was emitted
}
