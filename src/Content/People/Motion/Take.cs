using static Humans.Channels;

namespace Humans;

/// <summary>
/// Key poses on a time line. Between them everything eases: extremes are rested on, other keys are passed at speed. Hips lead, the chest follows,
/// head and hands come last and swing past their mark.
/// </summary>
public sealed class Take(string name, float length, bool loops = false)
{
    public const int Rate = 60;
    public string Name => name;
    public float Length => length;
    public bool Loops => loops;
    public float Overlap = 1, Swing = 1;   // how late the followers are; how far they swing past
    public float Speed;   // ground speed, for steps
    public float Wind;   // how high a rider's cape blows over the horse
    public Prop Right = Prop.None, Left = Prop.None;
    public float Nocked = 99, Loosed = 99;   // while the arrow lies on the string
    public Func<float, Stance>? Moving;   // instead of keys: the pose at any time, for steps
    readonly List<(float Time, Stance Stance)> _poses = [];
    List<(float Time, float[] Values)> _keys = [];

    public Take Key(float time, Stance stance)
    {
        _poses.Add((time, stance));
        return this;
    }

    /// <summary>Takes over a piece of another one.</summary>
    public Take Part(Take other, float from, float upTo, float at)
    {
        foreach (var (time, pose) in other._poses) if (time >= from && time <= upTo) Key(time - from + at, pose);
        return this;
    }

    /// <summary>The same moves in another manner.</summary>
    public Take As(Func<Stance, Stance> manner, string? called = null)
    {
        var take = new Take(called ?? name, length, loops)
        {
            Overlap = Overlap, Swing = Swing, Speed = Speed, Wind = Wind, Right = Right, Left = Left, Nocked = Nocked, Loosed = Loosed
        };
        foreach (var (time, pose) in _poses) take.Key(time, manner(pose));
        return take;
    }

    /// <summary>One row of numbers a frame; the last frame of a loop equals the first.</summary>
    public float[][] Frames()
    {
        _keys = _poses.Select(p => (p.Time, Channels.Of(p.Stance))).ToList();
        Align();
        int count = (int)MathF.Round(length * Rate) + 1;
        var frames = Enumerable.Range(0, count)
            .Select(f => Moving == null ? Posed(length * f / (count - 1)) : Moved(length * f / (count - 1))).ToArray();
        Follow(frames, Chest, 4, 3.6f, 0.62f);
        Follow(frames, Head, 4, 2.8f, 0.60f);
        for (int h = 0; h < 2; h++)
        {
            bool armed = _keys.Any(k => k.Values[Hands + h * PerHand + OfHand.Held] > 0);
            Follow(frames, Hands + h * PerHand, 3, armed ? 5.5f : 2.6f, armed ? 0.70f : 0.52f);
        }
        if (!loops && Moving == null) Settle(frames);
        return frames;
    }

    float[] Posed(float time)
    {
        var frame = new float[Count];
        for (int c = 0; c < frame.Length; c++) frame[c] = At(c, time - Late(c) * Overlap);
        Steps(frame, time);
        return frame;
    }

    float[] Moved(float time)
    {
        var frame = new float[Count];
        foreach (var late in Enumerable.Range(0, frame.Length).GroupBy(Late))
        {
            var row = Channels.Of(Moving!(time - late.Key * Overlap));
            foreach (int c in late) frame[c] = row[c];
        }
        return frame;
    }

    /// <summary>Whatever still swings comes to rest in the last pose.</summary>
    void Settle(float[][] frames)
    {
        for (int f = 0; f < frames.Length; f++)
        {
            float s = Soft.Step(length - MathF.Min(0.24f, length * 0.25f), length, length * f / (frames.Length - 1));
            for (int c = 0; c < Count; c++) frames[f][c] += (_keys[^1].Values[c] - frames[f][c]) * s;
        }
    }

    static float Late(int channel) => channel switch
    {
        < Chest => 0,
        < Head => 0.025f,
        < Feet => 0.05f,
        < Hands => 0,
        _ => (channel - Hands) % PerHand is >= OfHand.Hold and < OfHand.Held ? 0.05f : 0.035f,   // the wrist trails the arm
    };

    /// <summary>Turns of hands take the short way; hands that hold nothing keep the last hold in mind.</summary>
    void Align()
    {
        for (int h = 0; h < 2; h++)
        {
            int at = Hands + h * PerHand + OfHand.Hold;
            float[]? before = _keys.Select(k => k.Values).FirstOrDefault(v => v[at + 4] > 0);
            if (before == null)
            {
                foreach (var k in _keys) k.Values[at + 3] = 1;
                continue;
            }
            foreach (var (_, v) in _keys)
            {
                if (v[at + 4] == 0) Array.Copy(before, at, v, at, 4);
                float dot = 0;
                for (int i = 0; i < 4; i++) dot += v[at + i] * before[at + i];
                if (dot < 0) for (int i = 0; i < 4; i++) v[at + i] = -v[at + i];
                before = v;
            }
        }
    }

    /// <summary>A foot that changes its place is taken up and set down, heel first off and first on.</summary>
    void Steps(float[] frame, float time)
    {
        for (int i = loops ? -1 : 0; i < _keys.Count - 1; i++)
        {
            var (a, b) = (_keys[i < 0 ? ^1 : i], _keys[i + 1]);
            float start = i < 0 ? a.Time - length : a.Time;
            if (i < 0 && time > b.Time)
            {
                start += length;
                b.Time += length;
            }
            if (time < start || time >= b.Time) continue;
            for (int foot = Feet; foot < Hands; foot += PerFoot)
            {
                float far = MathF.Sqrt(MathF.Pow(b.Values[foot] - a.Values[foot], 2) + MathF.Pow(b.Values[foot + 1] - a.Values[foot + 1], 2));
                if (far < 0.04f || MathF.Max(a.Values[foot + OfFoot.Lift], b.Values[foot + OfFoot.Lift]) > 0.2f) continue;
                // Toes that drag
                float s = (time - start) / (b.Time - start);
                if (MathF.Max(a.Values[foot + OfFoot.Heel], b.Values[foot + OfFoot.Heel]) > 60)
                {
                    frame[foot + OfFoot.Lift] += 0.1f * MathF.Min(1, 30 * s * (1 - s));
                    continue;
                }
                float arc = MathF.Pow(MathF.Sin(s * MathF.PI), 1.4f), size = MathF.Min(1, far / 2.2f);
                frame[foot + OfFoot.Lift] += (0.14f * MathF.Min(1, far / 0.25f) + 0.55f * size) * arc;
                if (frame[foot + OfFoot.Heel] > -15) frame[foot + OfFoot.Heel] += size * arc * (26 * (1 - s) - 14 * s);
            }
        }
    }

    float At(int channel, float time)
    {
        int n = _keys.Count;
        if (n == 1) return _keys[0].Values[channel];
        if (loops)
        {
            time %= length;
            if (time < 0) time += length;
        }
        // Keys before and after wrap round in a loop.
        (float T, float V) Key(int i)
        {
            if (!loops)
            {
                i = Math.Clamp(i, 0, n - 1);
                return (_keys[i].Time, _keys[i].Values[channel]);
            }
            int turn = (int)MathF.Floor(i / (float)n);
            var k = _keys[i - turn * n];
            return (k.Time + turn * length, k.Values[channel]);
        }
        int b = 0;
        while (b < n && _keys[b].Time <= time) b++;
        b--;
        if (!loops && b < 0) return _keys[0].Values[channel];
        if (!loops && b >= n - 1) return _keys[^1].Values[channel];
        var (t0, v0) = Key(b);
        var (t1, v1) = Key(b + 1);
        float span = t1 - t0, s = (time - t0) / span;
        if (channel is >= Feet and < Hands) return Ease.Between(v0, v1, 0, 0, s);   // a foot comes to rest
        return Ease.Between(v0, v1, Ease.Slope(Key(b - 1), (t0, v0), (t1, v1)) * span, Ease.Slope((t0, v0), (t1, v1), Key(b + 2)) * span, s);
    }

    /// <summary>A damped spring pulled along by the channel: it lags at the start and swings past at the end.</summary>
    void Follow(float[][] frames, int first, int count, float frequency, float damping)
    {
        if (Swing <= 0) return;
        const int steps = 8;
        float dt = 1f / Rate / steps, k1 = damping / (MathF.PI * frequency), k2 = 1 / MathF.Pow(MathF.Tau * frequency, 2),
            k3 = damping / (MathF.Tau * frequency) * 1.6f;
        for (int c = first; c < first + count; c++)
        {
            float[] x = frames.Select(f => f[c]).ToArray();
            float y = x[0], speed = 0;
            int n = x.Length, rounds = loops ? 4 : 1;
            for (int r = 0; r < rounds; r++) for (int f = r == 0 ? 1 : 0; f < n; f++)
            {
                if (f == 0)
                {
                    frames[0][c] = x[0] + (y - x[0]) * Swing;
                    continue;
                }   // same moment as the end of the last round
                float dx = (x[f] - x[f - 1]) * Rate;
                for (int s = 1; s <= steps; s++)
                {
                    float target = x[f - 1] + (x[f] - x[f - 1]) * s / steps;
                    speed += dt * (target + k3 * dx - y - k1 * speed) / k2;
                    y += dt * speed;
                }
                frames[f][c] = x[f] + (y - x[f]) * Swing;
            }
        }
    }
}
