/*
 * Draws a fading band behind a moving blade. Each late tick records where hilt and tip are, drops
 * samples that are too old and rebuilds the mesh from the rest. Init must come before the first
 * tick, since it supplies the weapon and the mesh, which is taken from a shared stack and goes
 * back there on destruction. Recording ends through StopEmitting, after the active time or when
 * the weapon is gone; what is left then ages away before the node is destroyed.
 */
namespace Client;

/// <summary>A ribbon of light through the places where a blade has just been. It removes itself when it has faded.</summary>
public sealed class QelWeaponMirageRibbon : Component
{
    const int MostSlices = 48, StepsBetween = 4;   // a blade goes far between two frames: its way is drawn as a curve
    /// <summary>
    /// 48 slices leave 47 gaps of 4 steps, so 189 rows with two corners each.
    /// </summary>
    const int Rows = (MostSlices - 1) * StepsBetween + 1;
    const float LeastMove = 0.2f;

    /// <summary>Meshes for the next blows: there are many, and each has the same room.</summary>
    sealed class Faded : Stack<Mesh>;

    record struct Slice(Vector3 Hilt, Vector3 Tip, double Time);

    /// <summary>Oldest first.</summary>
    readonly Slice[] _slices = new Slice[MostSlices];
    int _count;
    Node? _weaponTf;
    Vector3 _localHilt, _localTip;
    float _activeDur, _trailLife, _elapsed;
    bool _emitting = true;
    Mesh _mesh = null!;

    /// <summary>After the figure has moved its hands.</summary>
    protected override int LateOrder => 10;

    public void Init(Node weaponTf, Vector3 localHilt, Vector3 localTip, Texture tex, Color col, float activeDur, float trailLife)
    {
        (_weaponTf, _localHilt, _localTip) = (weaponTf, localHilt, localTip);
        (_activeDur, _trailLife) = (MathF.Max(activeDur, 0.1f), Math.Clamp(trailLife, 0.08f, 0.35f));
        // A reused mesh still holds the last blow's corners; the used counts are set to 0 so that
        // none of them show before the first Draw.
        _mesh = HostState<Faded>.Value.TryPop(out var faded) ? faded : new("QelWeaponMirageRibbonMesh")
        {
            ChangesOften = true,
            Positions = new Vector3[Rows * 2],
            Uvs = new Vector2[Rows * 2],
            Colors = new uint[Rows * 2],
            Indices = Strip.Indices(Rows - 1),
        };
        (_mesh.UsedPositions, _mesh.UsedIndices) = (0, 0);
        var renderer = Node.Add<MeshRenderer>();
        (renderer.Mesh, renderer.CastsShadow) = (_mesh, false);
        renderer.Material = QelEfpRuntime.MakeEfpMaterial(tex, col, additive: true, 1.48f);
    }

    /// <summary>
    /// Samples already taken stay and fade in their usual time.
    /// </summary>
    public void StopEmitting() => _emitting = false;

    protected override void Destroyed() => HostState<Faded>.Value.Push(_mesh);

    protected override void LateTick()
    {
        _elapsed += Clock.Delta;
        double now = Clock.Now;
        // Once false this stays false, so a weapon that becomes active again does not resume its
        // ribbon.
        _emitting &= _elapsed <= _activeDur && _weaponTf && _weaponTf.IsActive;
        if (_emitting) Sample(now);
        // Samples lie oldest first, so the expired ones form an unbroken run at the front.
        int old = 0;
        while (old < _count && now - _slices[old].Time > _trailLife) old++;
        Drop(old);
        // A single sample spans no quad, so nothing visible is lost here.
        if (!_emitting && _count <= 1) Destroy(Node);
        else Draw(now);
    }

    void Sample(double now)
    {
        Vector3 hilt = _weaponTf!.PointToWorld(_localHilt), tip = _weaponTf.PointToWorld(_localTip);
        // Both ends must have kept still to skip a sample: a blade turning about its hilt moves
        // only the tip. While it rests, the old samples go on ageing.
        if (_count > 0 && _slices[_count - 1] is var last && Vector3.Distance(tip, last.Tip) <= LeastMove
            && Vector3.Distance(hilt, last.Hilt) <= LeastMove)
            return;
        // When the room is full the oldest sample gives way, even if it has not yet faded.
        if (_count == MostSlices) Drop(1);
        _slices[_count++] = new(hilt, tip, now);
    }

    void Drop(int count)
    {
        if (count == 0) return;
        _count -= count;
        Array.Copy(_slices, count, _slices, 0, _count);
    }

    void Draw(double now)
    {
        // Three slices give 9 rows, 18 corners and 48 indices. The indices were filled once for
        // the full length, so only the used count changes.
        int rows = _count < 2 ? 0 : (_count - 1) * StepsBetween + 1;
        (_mesh.UsedPositions, _mesh.UsedIndices) = (rows * 2, Math.Max(rows - 1, 0) * 6);
        for (int row = 0; row < rows; row++)
        {
            var slice = At((float)row / StepsBetween);
            // Init keeps the trail life at 0.08 or more, so the division holds. At half its life a
            // row has about 0.39 of its strength.
            float age = Math.Clamp((float)(now - slice.Time) / _trailLife, 0, 1), strength = MathF.Pow(1 - age, 1.35f);
            (_mesh.Positions[row * 2], _mesh.Positions[row * 2 + 1]) = (slice.Hilt, slice.Tip);
            (_mesh.Uvs[row * 2], _mesh.Uvs[row * 2 + 1]) = (new(age, 0), new(age, 1));
            _mesh.Colors[row * 2] = Color.White.WithAlpha(0.85f * strength).Packed;
            _mesh.Colors[row * 2 + 1] = Color.White.WithAlpha(strength).Packed;
        }
        _mesh.Apply();
    }

    /// <summary>The blade between two samples, on the curve through their neighbours.</summary>
    Slice At(float place)
    {
        // The last row falls on the last slice, which has no gap after it. With three slices row 8
        // is place 2, so i becomes 1 and t becomes 1, the end of the last gap.
        int i = Math.Min((int)place, _count - 2);
        float t = place - i;
        // At either end the missing neighbour is replaced by the end slice itself.
        Slice a = _slices[Math.Max(i - 1, 0)], b = _slices[i], c = _slices[i + 1], d = _slices[Math.Min(i + 2, _count - 1)];
        return new(Curve.Through(a.Hilt, b.Hilt, c.Hilt, d.Hilt, t), Curve.Through(a.Tip, b.Tip, c.Tip, d.Tip, t), b.Time + (c.Time - b.Time) * t);
    }
}
