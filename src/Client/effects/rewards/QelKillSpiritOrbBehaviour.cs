/*
 * Flies one reusable orb, made of a glow quad and a core quad, along a curve from a kill to a
 * moving target. The caller sets Spares, then the node's position, then calls Wear and Init in
 * that order, because Init reads the position as the start and switches the quads that Wear
 * creates. Tick waits out the delay, moves and pulses the orb, plays the arrival if one was given,
 * and hands the orb back to Spares.
 */
namespace Client;

/// <summary>An orb that bursts out of a monster, hangs for a moment and dives into the player.</summary>
public sealed class QelKillSpiritOrbBehaviour : Component
{
    const float ChestHeight = 10.5f;

    Vector3 _p0, _p1;
    Node? _target;
    float _delay, _dur, _t, _baseSize;
    Color _col;
    string? _arriveEfp;
    Node _q1 = null!, _q2 = null!;

    /// <summary>Where it rests after its flight.</summary>
    internal Spares<QelKillSpiritOrbBehaviour> Spares = null!;

    internal void Wear(Material glow, Material core)
    {
        // The quads are made on first use only; a reused orb keeps them and just changes
        // materials.
        if (!_q1) (_q1, _q2) = (LightQuad.Make("Glow", Node, Vector3.One, glow), LightQuad.Make("Core", Node, Vector3.One, core));
        (_q1.Need<MeshRenderer>().Material, _q2.Need<MeshRenderer>().Material) = (glow, core);
    }

    /// <param name="arriveEfp">Null: it just goes.</param>
    public void Init(Vector3 burstOffset, Node target, float delay, float dur, float size, Color col, string? arriveEfp)
    {
        // A reused orb still holds the time of its last flight, so it must start again from zero.
        _t = 0;
        (_p0, _p1) = (Node.Position, Node.Position + burstOffset);
        (_target, _delay, _dur, _baseSize, _col) = (target, delay, MathF.Max(dur, 0.35f), size, col);
        _arriveEfp = arriveEfp;
        Show(delay <= 0.001f);
    }

    void Show(bool isShown)
    {
        _q1.SetActive(isShown);
        _q2.SetActive(isShown);
    }

    protected override void Tick()
    {
        if (!_target)
        {
            Spares.Rest(this);
            return;
        }
        if (_delay > 0)
        {
            _delay -= Clock.Delta;
            if (_delay > 0) return;
            Show(true);
        }
        _t += Clock.Delta;
        float k = MathF.Min(_t / _dur, 1);
        Node.Position = PlaceAt(k, _target.Position + new Vector3(0, ChestHeight, 0));
        Pulse(k);
        if (k < 1) return;
        if (_arriveEfp != null) PlayArrival();
        Spares.Rest(this);
    }

    Vector3 PlaceAt(float k, Vector3 end)
    {
        // The first 35% of the time covers a quarter of the curve, the rest speeds up. Both halves
        // meet at k = 0.35 with a = 0.25; at k = 0.675, a is about 0.49.
        float a = k < 0.35f ? 0.25f * k / 0.35f : 0.25f + 0.75f * MathF.Pow((k - 0.35f) / 0.65f, 1.65f), b = 1 - a;
        var before = Vector3.Lerp(_p1, end, 0.58f) + new Vector3(0, 7.5f, 0);
        // A cubic Bezier curve. The end is passed in anew each frame, so the orb still lands on a
        // target that moves.
        return _p0 * (b * b * b) + _p1 * (3 * a * b * b) + before * (3 * a * a * b) + end * (a * a * a);
    }

    void Pulse(float k)
    {
        var eye = QelGameFlowManager.GetCachedMainCamera();
        if (!eye) return;
        _q1.Rotation = _q2.Rotation = eye.Node.Rotation;
        // Full size until 85% of the flight, then shrinking to 35% at arrival.
        float size = _baseSize * (1 - 0.65f * Math.Clamp((k - 0.85f) / 0.15f, 0, 1));
        _q1.LocalScale = new(size * (0.85f + 0.25f * (float)Math.Sin(18 * Clock.Now + 5 * _baseSize)));
        _q2.LocalScale = new(size * 0.62f);
    }

    void PlayArrival()
    {
        // The plain burst replaces an effect that failed to start, but not one that the options
        // refuse.
        if (!QelEfpRuntime.SpawnPhaseEfp(_arriveEfp, _target!.Position + new Vector3(0, ChestHeight, 0), Quaternion.Identity, _col, 0.55f, _target,
            0.75f)
            && !QelEfpRuntime.IsRefusedByOption(_arriveEfp)) QelVfxPlayer.SpawnHitBurst(_target.Position, _col, 3.6f);
    }
}
