namespace Engine;

public enum EmitterShape : byte { Box, Hemisphere, Circle }

public enum ParticleFacing : byte
{
    Eye,
    /// <summary>Drawn out along its way, as rain is.</summary>
    Stretched,
    /// <summary>Flat on the ground.</summary>
    Lying,
}

/// <summary>
/// Throws many small pictures into the world: weather, spray, smoke. The same number comes at any frame rate. Everything else that glows or
/// flies is moved by game code: see <see cref="EffectQuads"/>.
/// </summary>
public sealed class ParticleEmitter : QuadRenderer
{
    struct Particle
    {
        public Vector3 Place, Speed;
        public float Age, Life, Size, Roll, Spin;
    }

    Particle[] _particles = [];
    int _count;
    float _owed;

    public bool IsEmitting = true;

    /// <summary>Particles a second; may change at any time.</summary>
    public float Rate = 10;

    /// <summary>So many live at the same time; further ones are left out.</summary>
    public int MostParticles = 420;

    public EmitterShape Shape;

    /// <summary>Edges of the box; radius (x) of the others.</summary>
    public Vector3 Extent = Vector3.One;
    public (float Min, float Max) Life = (1, 1), Size = (1, 1), StartSpeed = (0, 0);

    /// <summary>Degrees at birth, and degrees a second; seen by those that face the eye.</summary>
    public (float Min, float Max) Roll = (0, 0), Spin = (0, 0);

    /// <summary>Added to every start speed, in the world; each part varies by its share of scatter.</summary>
    public Vector3 Drift, DriftScatter;
    public float Gravity;

    /// <summary>Units a second by which the air blows them about; how often that changes over one unit, and over one second.</summary>
    public float Noise, NoiseFrequency = 0.3f, NoiseScroll = 0.3f;

    /// <summary>Over the life; null = unchanged.</summary>
    public Curve? SizeOverLife;
    public Gradient Colors = new(Color.White, Color.White);
    public ParticleFacing Facing;

    /// <summary>A stretched one is so many times as long as wide, and longer by so much for each unit of speed.</summary>
    public float Length = 1, Stretch = 0.05f;

    /// <summary>Nearer to the eye than this they do not grow any more, and thin out.</summary>
    public float LargestAt;

    public int Count => _count;

    public void Stop(bool clear)
    {
        IsEmitting = false;
        _owed = 0;
        if (clear) _count = 0;
    }

    protected internal override void Tick()
    {
        float seconds = Clock.Delta;
        Move(seconds);
        if (!IsEmitting) return;
        _owed += Rate * seconds;
        for (; _owed >= 1; _owed--) if (_count < MostParticles) Emit(_owed / MathF.Max(Rate, 0.001f));
    }

    /// <param name="age">Born so long before the end of this frame.</param>
    void Emit(float age)
    {
        if (_count == _particles.Length) Array.Resize(ref _particles, Math.Min(Math.Max(_count * 2, 32), MostParticles));
        float scale = MathF.Abs(Node.WorldScale.Y);
        var (at, way) = Birth();
        ref var p = ref _particles[_count++];
        p = new()
        {
            Place = Node.PointToWorld(at),
            Speed = Node.DirectionToWorld(way) * (Rng.Range(StartSpeed.Min, StartSpeed.Max) * scale) + Drift + Drift * DriftScatter * Scatter(2),
            Life = MathF.Max(Rng.Range(Life.Min, Life.Max), 0.01f),
            Size = Rng.Range(Size.Min, Size.Max) * scale,
            Roll = Rng.Range(Roll.Min, Roll.Max),
            Spin = Rng.Range(Spin.Min, Spin.Max),
            Age = age,
        };
        p.Place += p.Speed * age;
    }

    /// <summary>A place near the node and the way from there: up out of a box, outward from the others.</summary>
    (Vector3 Place, Vector3 Way) Birth()
    {
        switch (Shape)
        {
            case EmitterShape.Box:
                return (Scatter(1) * Extent, Vector3.UnitY);
            case EmitterShape.Circle:
                var flat = Rng.InCircle();
                return Outward(new(flat.X, 0, flat.Y));
            default:
                var p = Rng.InSphere();
                return Outward(p with { Y = MathF.Abs(p.Y) });
        }
    }

    (Vector3, Vector3) Outward(Vector3 p) => (p * Extent.X, Vectors.Normalize(p));

    static Vector3 Scatter(float width) => new Vector3(Rng.Value - 0.5f, Rng.Value - 0.5f, Rng.Value - 0.5f) * width;

    void Move(float seconds)
    {
        for (int i = _count - 1; i >= 0; i--)
        {
            ref var p = ref _particles[i];
            p.Age += seconds;
            if (p.Age >= p.Life)
            {
                p = _particles[--_count];
                continue;
            }
            p.Speed.Y -= Gravity * seconds;
            p.Place += p.Speed * seconds;
            p.Roll += p.Spin * seconds;
            if (Noise > 0) p.Place += Gust(p.Place) * seconds;
        }
    }

    /// <summary>Neighbours are blown the same way.</summary>
    Vector3 Gust(Vector3 place)
    {
        var at = place * NoiseFrequency + new Vector3((float)(Clock.Now * NoiseScroll));
        return Noise * new Vector3(
            MathF.Sin(at.Y + 1.3f * MathF.Sin(at.Z)), MathF.Sin(at.Z + 1.3f * MathF.Sin(at.X)), MathF.Sin(at.X + 1.3f * MathF.Sin(at.Y)));
    }

    public override Bounds Bounds
    {
        get
        {
            var bounds = Bounds.Empty;
            foreach (ref var p in _particles.AsSpan(0, _count)) bounds.Include(p.Place);
            if (bounds.IsEmpty) return new(Node.Position, Node.Position);
            float size = Size.Max * MathF.Abs(Node.WorldScale.Y) * (SizeOverLife?.Highest ?? 1);
            if (Facing == ParticleFacing.Stretched) size *= Length;
            return new(bounds.Min - new Vector3(size), bounds.Max + new Vector3(size));
        }
    }

    internal override Matrix4x4 Matrix => Matrix4x4.Identity;

    internal override bool IsEmpty => _count == 0;

    internal override void WriteTo(QuadMesh mesh, Vector3 eye)
    {
        foreach (ref var p in _particles.AsSpan(0, _count))
        {
            float share = p.Age / p.Life, half = p.Size * (SizeOverLife?.At(share) ?? 1) * 0.5f;
            var (right, up) = Facing switch
            {
                ParticleFacing.Lying => (new Vector3(half, 0, 0), new Vector3(0, 0, half)),
                ParticleFacing.Stretched => Drawn(p, eye, half),
                _ => EffectQuads.Facing(eye - p.Place, new(half), p.Roll),
            };
            var color = Colors.At(share);
            float near = MathF.Min(Vector3.Distance(eye, p.Place) / MathF.Max(LargestAt, 0.01f), 1);
            mesh.AddQuad(p.Place, right * near, up * near, new(0, 0, 1, 1), color.WithAlpha(color.A * near));
        }
    }

    (Vector3, Vector3) Drawn(in Particle p, Vector3 eye, float half)
    {
        float pace = p.Speed.Length();
        var way = pace > 1e-4f ? p.Speed / pace : -Vector3.UnitY;
        return (Vectors.Normalize(Vector3.Cross(way, eye - p.Place)) * half, way * (half * Length + pace * Stretch * 0.5f));
    }
}
