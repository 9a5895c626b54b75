/*
 * A rectangle in x and z, borders excluded; low values must come first.
 */
namespace World;

public readonly record struct Area(float X0, float Z0, float X1, float Z1)
{
    public static Area Round(Vector2 p, float r) => new(p.X - r, p.Y - r, p.X + r, p.Y + r);
    public bool Has(float x, float z, float margin = 0) => x > X0 - margin && x < X1 + margin && z > Z0 - margin && z < Z1 + margin;
    public bool Meets(Area o) => X0 < o.X1 && X1 > o.X0 && Z0 < o.Z1 && Z1 > o.Z0;
    /// <summary>
    /// 0 inside, else the straight way: 3 and 4 off a corner gives 5.
    /// </summary>
    public float Away(float x, float z) => new Vector2(MathF.Max(MathF.Max(X0 - x, x - X1), 0), MathF.Max(MathF.Max(Z0 - z, z - Z1), 0)).Length();
}
