/*
 * Turns the emitters of an effect into a fixed list of particles once, then draws that list for
 * any time asked. The constructor sends each emitter with copies through Build, which picks the
 * kind of particle. Draw works out each particle's age and hands it to the method for its kind;
 * meshes, quads and some pipes start in BuildBodies. Nothing is carried from one Draw to the next,
 * so pose, place and colour are worked out anew from time and age. A particle's index in the list
 * seeds its orbit, so the order of the list matters too.
 */
using Studio;
using static EffectArt.Turns;

namespace EffectArt;

/// <summary>
/// Plays one effect of the catalog by the game's rules. What is seen at a time depends on that time alone, so any moment can be shown by itself.
/// </summary>
public sealed partial class EffectPlayer
{
    /// <summary>
    /// Limits what an emitter asks for before FamilyCount decides the final number.
    /// </summary>
    const int MostCopies = 14;
    readonly Spawn _spawn;
    readonly Catalog _catalog;
    readonly Family _family;
    readonly List<Particle> _particles = [];
    public float Duration { get; private set; }

    /// <summary>
    /// Family and Duration must be set before Build, which reads the one and may raise the other.
    /// The index passed on counts skipped emitters too, so the dice of an emitter depend on its
    /// place in the catalog.
    /// </summary>
    public EffectPlayer(Catalog catalog, string path, Spawn spawn)
    {
        (_catalog, _spawn, _family) = (catalog, spawn, FamilyOf(path));
        Duration = spawn.Life > 0.1f ? spawn.Life : 0.6f;
        var emitters = catalog.Effect(path).Emitters;
        for (int i = 0; i < emitters.Length; i++) if (emitters[i].EmitCount > 0) Build(emitters[i], i);
    }

    void Build(Emitter em, int i)
    {
        // Missing or tiny lifetimes get 0.65 seconds, and a missing emission window becomes as
        // long as the life.
        var way = _catalog.Way(em.OrbitBan);
        float life = em.Life > 0.02f ? Math.Clamp(em.Life, 0.12f, 8) : 0.65f, window = em.EmitLife > 0.02f ? em.EmitLife : life;
        // The highest alpha among the keys; with no keys, or nearly invisible ones, 0.65 stands
        // in, because later steps scale or test by it.
        float peak = em.ColorKeys is { Length: > 0 } k ? k.Max(c => c.A) : 0;
        if (peak < 0.03f) peak = 0.65f;
        bool pipe = string.Equals(em.Kind, "linkpipe", StringComparison.OrdinalIgnoreCase),
            mesh = string.Equals(em.Kind, "mesh", StringComparison.OrdinalIgnoreCase) && EffectMeshes.Find(em.Mesh) != null;
        // The first match wins: a pipe with a way of at least two keys is a ribbon even where it
        // would also pass as a flame or trail. A mesh whose name isn't found ends as a quad.
        if (pipe && way is { Keys.Length: > 1 }) BuildRibbon(em, i, way, life, peak);
        else if (pipe && _family == Family.Berserk && way == null && (em.ConeVel?.Y >= 15 || em.Force?.Y >= 50)) BuildFlames(em, i, life, peak);
        else if (pipe && (_spawn.Parented || _spawn.OnBone)) BuildTrails(em, i, life, window, peak);
        else BuildBodies(em, i, way, life, window, peak, mesh ? ParticleKind.Mesh : pipe ? ParticleKind.Pipe : ParticleKind.Quad);
    }

    void BuildBodies(Emitter em, int i, WayClip? way, float life, float window, float peak, ParticleKind kind)
    {
        bool many = em.EmitCount > 1;
        int count = FamilyCount(em, i, way, many ? Math.Min(em.EmitCount, MostCopies) : 1);
        float cycle = MathF.Max(life, window), spread = many ? MathF.Max(window - em.EmitInterval, 0) : 0;
        // Keeps the last copies from starting too near the end of the cycle. With a cycle and
        // window of 2, no interval and four copies, spread falls from 2 to 1.44 and the delays are
        // 0, 0.36, 0.72 and 1.08.
        if (way == null || _spawn.Loop) spread = MathF.Min(spread, 0.72f * cycle);
        // Additive copies brighten each other where they overlap, so a crowd is dimmed: 12 copies
        // get 1 / 4^0.42, about 0.56 each.
        float density = em.Additive && peak > 0.35f && count > 4 && _family == Family.None ? 1 / MathF.Pow(count / 3f, 0.42f) : 1;
        float boost = FamilyBoost(em) ?? 1.16f;
        if (em.Additive && em.ColorBoost > 1.5f) boost = MathF.Min(boost * 1.72f, 2.45f);
        for (int c = 0; c < count; c++)
        {
            var scatter = Chance.Scatter(i, c);
            // The size ends between least and 1, and least itself is held between 0.25 and 1.
            float size = MathF.Min(Chance.Of(73 * i + 19 * c), 1), least = em.RandScaleMin < 0.25f ? 0.25f : MathF.Min(em.RandScaleMin, 1);
            var p = new Particle
            {
                Def = em, Emitter = i, Kind = kind, Copy = c, Way = way, Base = Origin(em) + Chance.Start(em, scatter, i, c), Rotation = OwnTurn(em),
                Velocity = (Vector3)em.Vel + Chance.ConeVelocity(em, i, c) + scatter * (Vector3)em.Rvel,
                Acceleration = (Vector3)em.Force + Chance.ConeForce(em, i, c),
                Size = least + size * (1 - least), Density = density, Peak = peak, Phase = (float)c / count,
                Delay = em.Delay + (count < 2 ? 0 : spread * c / count), Life = life,
                Cycle = cycle, Spin = 360f * c / count, Boost = boost, LeftBehind = em.LinkMode == 1 && way == null && count > 1,
            };
            FamilyPlace(p, count);
            Add(p, life);
        }
    }

    /// <summary>
    /// Without a lifetime from the spawn, the longest particle sets Duration, up to 5 seconds.
    /// Delay must be final by now.
    /// </summary>
    void Add(Particle p, float life)
    {
        _particles.Add(p);
        if (_spawn.Life <= 0.1f) Duration = MathF.Max(Duration, MathF.Min(5, life + p.Delay));
    }

    /// <summary>
    /// On a bone, a height beyond 4.5 either way is dropped and the particle starts level with the
    /// bone.
    /// </summary>
    Vector3 Origin(Emitter em)
    {
        Vector3 p = em.ParentPos ?? em.Pos;
        return _spawn.OnBone && MathF.Abs(p.Y) > 4.5f ? p with { Y = 0 } : p;
    }

    public void Draw(float time, View view, EffectDrawList list)
    {
        // Looping alone doesn't outlast Duration: a spawn with its own lifetime still stops there.
        if (time < 0 || time >= Duration && (!_spawn.Loop || _spawn.Life > 0.1f)) return;
        var now = new Moment(time, _spawn.Host(time), Look(view.Target - view.Eye, Vector3.UnitY), view, list);
        for (int n = 0; n < _particles.Count; n++)
        {
            var p = _particles[n];
            if (Age(p, time) is not { } age) continue;
            // In a loop the cycle can be longer than the life; u then rests at 1 until the next
            // round.
            float u = Math.Clamp(age / MathF.Max(p.Life, 0.05f), 0, 1);
            switch (p.Kind)
            {
                case ParticleKind.Ribbon:
                    DrawRibbon(now, p, u);
                    break;
                case ParticleKind.Trail:
                    DrawTrail(now, p, u);
                    break;
                case ParticleKind.Flame:
                    DrawFlame(now, p);
                    break;
                case ParticleKind.Pipe:
                    DrawPipe(now, p, u);
                    break;
                default:
                    DrawBody(now, p, n, age, u);
                    break;
            }
        }
    }

    /// <summary>How long the particle has lived, or nothing while it isn't there.</summary>
    float? Age(Particle p, float time)
    {
        float age = time - p.Delay;
        bool left = p.LeftBehind && _spawn.Parented;
        if (!_spawn.Loop && !p.Def.LoopEmit) return age < 0 || age > p.Life ? null : age;
        if (left && age < 0) return null;
        float span = MathF.Max(p.Cycle, 0.25f);
        // The phase replaces the staggered delay, so a loop is already full at its start: with
        // span 2, phase 0.25 and no delay, time 0 gives age 0.5. Particles left behind keep their
        // delays and appear one by one.
        if (!left) age = time - p.Def.Delay + span * p.Phase;
        return age - span * MathF.Floor(age / span);
    }

    void DrawBody(in Moment now, Particle p, int n, float age, float u)
    {
        var em = p.Def;
        var size = FamilySize(p, Courses.Size(em.ScaleKeys, u) * p.Size * _spawn.Scale);
        var colour = Courses.Colour(em.ColorKeys, u, _spawn.Tint, p.Peak);
        colour.W = FamilyAlpha(p, colour.W) * p.Density;
        if (_spawn.SlashRoll is { } roll && p.Kind == ParticleKind.Quad)   // the tip of a blade: sweeps along its own length
        {
            var along = now.Camera * Turn(roll, Vector3.UnitZ);
            // Runs from -5.5 to 5.5 over the life and passes the middle at u = 0.5.
            var tip = now.Pose.Position + 9.5f * Vector3.UnitY + Vector3.Transform(-Vector3.UnitY, along) * (11 * u - 5.5f);
            Surfaces.Body(now, p, tip, along, new(Math.Clamp(size.X, 0.25f, 12), Math.Clamp(0.72f * size.Y, 2, 34), 1), colour, age, u);
            return;
        }
        var (local, onWay) = Place(p, n, now.Time, age, size);
        // A particle left behind stays with the pose its host had at its birth, which is asked for
        // again by time instead of being stored.
        var host = p.LeftBehind ? _spawn.Host(MathF.Max(now.Time - age, 0)) : now.Pose;
        var at = host.Point(local);
        float most = p.Kind == ParticleKind.Quad ? 150 : 110;   // larger is cut off by the game
        Surfaces.Body(now, p, at, Facing(now, p, host, local, at, onWay, age), Vector3.Clamp(size, new(0.01f), new(most)), colour, age, u);
    }

    /// <summary>Where the particle is on its host, and how its way turns it.</summary>
    (Vector3, Quaternion) Place(Particle p, int n, float time, float age, Vector3 size)
    {
        var em = p.Def;
        var local = p.Base + MovingTime(p, age) * p.Velocity + 0.5f * age * age * p.Acceleration;
        float length = local.Length();
        // Attraction changes only the distance from the host's origin, between 0 and three times
        // what it was. A pull inwards therefore stops at the centre: length 2 with -4 reaches it
        // after one second and stays.
        if (MathF.Abs(em.Attraction) > 0.05f && length > 0.01f)
            local *= Math.Clamp(length + 0.5f * em.Attraction * age * age, 0, 3 * length) / length;
        if (p.Way is { } way)
        {
            // Copies of a crowd take the point of the way at their birth and stay there, while a
            // single particle travels along it. Wrapping restarts the way for loops and single
            // particles; other crowds are held at its end by the clamp below.
            float d = MathF.Max(way.Duration, 0.1f), then = em.EmitCount > 1 ? time - age : !_spawn.Loop && age <= d ? age : time;
            if (_spawn.Loop || em.EmitCount <= 1) then -= d * MathF.Floor(then / d);
            var (step, turn) = Courses.Way(way, Math.Clamp(then, 0, d) / d);
            if (_family != Family.Harmony) return (local + Vector3.Transform(step, p.Rotation), turn);
            return (local + OnHarmonyRing(step) + new Vector3(0, 0.5f + (em.Ybillboard ? 0.36f * size.Y : 0), 0), turn);
        }
        if (em.OrbitRadius > 0.1f) local = OnOrbit(p, n, time, age, local);
        if (_family == Family.WeaponGlow && em.EmitCount > 1 && _spawn.Blade is { } blade)
            local = OnBlade(n, age, MathF.Floor((time - em.Delay + p.Cycle * p.Phase) / MathF.Max(p.Cycle, 0.25f)), blade);
        return (local, Quaternion.Identity);
    }

    /// <summary>
    /// With a pace, time - 0.72 * age equals birth time plus 0.28 * age, so a particle drifts on at
    /// 28% of the speed of the point that emits it. At 100 degrees a second, one born at 2 starts
    /// at 200 and is at 228 a second later, before its small random shift. Without a pace it goes
    /// backwards, half a turn a second.
    /// </summary>
    static Vector3 OnOrbit(Particle p, int n, float time, float age, Vector3 local)
    {
        var em = p.Def;
        bool hasPace = MathF.Abs(em.OrbitSpeedDeg) > 0.5f;
        float around = em.OrbitDeg * Degree, radius = em.OrbitRadius;
        if (hasPace)
        {
            around += (time - 0.72f * age) * em.OrbitSpeedDeg * Degree + (Chance.Of(37 * n + 11) - 0.5f) * 0.28f;
            radius = MathF.Max(radius + (Chance.Of(53 * n + 7) - 0.5f) * 0.85f + 0.2f * age * new Vector2(p.Velocity.X, p.Velocity.Z).Length(), 1.2f);
        }
        else around -= MathF.PI * time;
        var (sin, cos) = MathF.SinCos(around);
        return new(cos * radius, hasPace ? local.Y : p.Base.Y + em.OffsetY, sin * radius);
    }

    /// <summary>
    /// The flags are tried in order: upright towards the camera, along the flight, fixed to the
    /// host, and last flat to the camera.
    /// </summary>
    Quaternion Facing(in Moment now, Particle p, Pose host, Vector3 local, Vector3 at, Quaternion onWay, float age)
    {
        var em = p.Def;
        bool quad = p.Kind == ParticleKind.Quad;
        Vector3 axis = em.RotAxis, toCamera = now.View.Eye - at;
        axis = Sum(axis) > 0.01f ? Vector3.Normalize(axis) : Vector3.UnitY;
        float spin = age * Math.Clamp(em.RotVel, -1800, 1800);
        if (em.Ybillboard) return Look(-toCamera with { Y = 0 }, Vector3.UnitY);
        if (em.Vbillboard)   // stretched along its flight
        {
            var flight = p.Velocity + age * p.Acceleration;
            if (MathF.Abs(em.Attraction) > 0.05f && local.LengthSquared() > 0.01f)
                flight += Vector3.Normalize(local) * MathF.Max(age, 0.05f) * em.Attraction;
            if (flight.LengthSquared() < 0.0001f) return host.Rotation * p.Rotation;
            var d = Vector3.Transform(Vector3.Normalize(flight), host.Rotation);
            // What is left of the view direction after removing the part along the flight. Seen
            // straight along the flight it vanishes and gives no facing, so the host's turn is
            // used.
            var across = toCamera - d * Vector3.Dot(d, toCamera);
            return across.LengthSquared() > 0.0001f ? Look(across, d) : host.Rotation * p.Rotation;
        }
        // The rightmost turn acts first: spin, then the way, the emitter's own turn and the host.
        if (!em.Billboard && (!quad || HasOwnTurn(em))) return host.Rotation * p.Rotation * onWay * Turn(spin, axis);
        return now.Camera * (_spawn.SlashRoll is { } roll ? Turn(roll, Vector3.UnitZ) : Turn(spin + p.Spin, quad ? Vector3.UnitZ : axis));
    }
}
