using System.Buffers;

namespace Engine;

/// <summary>One picture in the air.</summary>
public struct EffectQuad
{
    public Vector3 Centre;

    /// <summary>Half its sides in the world. Both zero: it faces the eye with <see cref="Size"/> and <see cref="Roll"/>.</summary>
    public Vector3 Right, Up;
    public Vector2 Size;
    public float Roll;   // degrees

    /// <summary>Part of the picture: x, y, width, height. All zero = the whole.</summary>
    public Vector4 Uv;

    /// <summary>Parts up to 4 brighten.</summary>
    public Color Color;

    /// <summary>
    /// How high the centre is over the floor, and how much higher the ends of <see cref="Right"/> and <see cref="Up"/> are: it ends softly where it
    /// stands in the floor. All zero = there is none.
    /// </summary>
    public Vector3 OverFloor;
}

/// <summary>
/// Many pictures moved by game code, drawn by one call: to change them set <see cref="Count"/> to 0 and <see cref="Add"/> them anew. While they
/// stay as they are, or only <see cref="Shift"/> changes, they cost next to nothing.
/// </summary>
public sealed class EffectQuads : QuadRenderer
{
    EffectQuad[] _quads = ArrayPool<EffectQuad>.Shared.Rent(1);   // back in the pool at the end, for the next effect

    bool _areNew = true, _areBoundsNew = true, _followEye;
    float _left = 1;   // of them, when they were last written
    Bounds _bounds;

    public ReadOnlySpan<EffectQuad> Quads => _quads.AsSpan(0, Count);
    public int Count;

    /// <summary>Moves all of them.</summary>
    public Vector3 Shift;

    /// <summary>Places are the world's, else those of the node.</summary>
    public bool IsInWorld = true;

    /// <summary>Room for one more; the caller fills it in.</summary>
    public ref EffectQuad Add()
    {
        if (Count == _quads.Length) Grow();
        ref var quad = ref _quads[Count++];
        quad = new() { Color = Color.White };
        _areNew = _areBoundsNew = true;
        return ref quad;
    }

    void Grow()
    {
        var larger = ArrayPool<EffectQuad>.Shared.Rent(Math.Max(Count * 2, 1));
        _quads.CopyTo(larger);
        ArrayPool<EffectQuad>.Shared.Return(_quads);
        _quads = larger;
    }

    public override Bounds Bounds
    {
        get
        {
            if (Count == 0) return new(Node.Position, Node.Position);
            if (_areBoundsNew) _bounds = BoundsOfAll();
            _areBoundsNew = false;
            var bounds = new Bounds(_bounds.Min + Shift, _bounds.Max + Shift);
            return IsInWorld ? bounds : bounds.Transformed(Node.WorldMatrix);
        }
    }

    Bounds BoundsOfAll()
    {
        var bounds = Bounds.Empty;
        foreach (ref readonly var quad in Quads)
        {
            var reach = new Vector3(MathF.Max(quad.Size.X, quad.Size.Y)) + Vector3.Abs(quad.Right) + Vector3.Abs(quad.Up);
            bounds.Include(quad.Centre - reach);
            bounds.Include(quad.Centre + reach);
        }
        return bounds;
    }

    internal override Matrix4x4 Matrix
    {
        get
        {
            var shift = Matrix4x4.CreateTranslation(Shift);
            return IsInWorld ? shift : shift * Node.WorldMatrix;
        }
    }

    internal override void Finish()
    {
        base.Finish();
        ArrayPool<EffectQuad>.Shared.Return(_quads);
        (_quads, Count) = ([], 0);
    }

    internal override bool JoinsOthers => IsInWorld && base.JoinsOthers;

    internal override void FaceEye(Vector3 eye)
    {
        if (!_areNew && !_followEye && _left == (Opacity ?? 1) || JoinsOthers) return;
        _areNew = _followEye = false;
        base.FaceEye(IsInWorld ? eye : Node.PointToLocal(eye));
    }

    internal override bool IsEmpty => Count == 0;

    internal override void WriteTo(QuadMesh mesh, Vector3 eye)
    {
        eye -= Shift;
        _left = Opacity ?? 1;
        float left = _left * _left;   // light hides more than the body that it plays around
        foreach (ref readonly var quad in Quads)
        {
            var (right, up) = (quad.Right, quad.Up);
            if (right == Vector3.Zero && up == Vector3.Zero)
            {
                (right, up) = Facing(eye - quad.Centre, quad.Size * 0.5f, quad.Roll);
                _followEye = true;
            }
            var uv = quad.Uv == Vector4.Zero ? new(0, 0, 1, 1) : quad.Uv;
            var color = quad.Color with { A = quad.Color.A * left };
            if (quad.OverFloor == Vector3.Zero) mesh.AddQuad(quad.Centre, right, up, uv, color);
            else mesh.AddStanding(quad.Centre, right, up, uv, color, quad.OverFloor);
        }
    }

    internal static (Vector3 Right, Vector3 Up) Facing(Vector3 toEye, Vector2 half, float roll)
    {
        var forward = Vectors.Normalize(-toEye);
        var right = Vectors.Normalize(Vector3.Cross(Vector3.UnitY, forward));
        if (right == Vector3.Zero) right = Vector3.UnitX;
        var up = Vector3.Cross(forward, right);
        if (roll == 0) return (right * half.X, up * half.Y);
        var (sin, cos) = MathF.SinCos(roll * Angles.ToRadians);
        return ((right * cos + up * sin) * half.X, (up * cos - right * sin) * half.Y);
    }
}
