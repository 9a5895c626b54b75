using World;
using static World.Noise;

namespace Atlas;

/// <summary>
/// A town on the plan that the game gives to all: walls from 260 to 1660, the way through its middle from south to north. Built in the game's own
/// coordinates.
/// </summary>
public abstract partial class TownPlace(string name, int seed) : Place(name, seed)
{
    public const float Square = -36;
    protected const float Low = 260, High = 1660, Top = Square + 0.35f, Cell = 20;
    public static readonly Vector2 Middle = new(960);
    protected readonly Kinds Kinds = new();

    protected override Vector2 Corner => new(-Land.Region);
    protected override float Rim => 5200;   // farther off, the game draws previews
    protected override int Cells(int x, int z) => (int)(Land.Region / Cell);
    protected override int Texels(int x, int z) => x == 1 && z == 1 ? 768 : 512;
    protected abstract Vector3 Slabs { get; }

    protected static float Outside(float x, float z) => Cheb(x - Middle.X, z - Middle.Y) - 700;

    /// <summary>The lowest land round a place: what is wide would hang in the air over a slope.</summary>
    protected float Lowest(float x, float z, float r) =>
        Enumerable.Range(0, 8).Min(i => Land.On(x + MathF.Cos(i * MathF.PI / 4) * r, z + MathF.Sin(i * MathF.PI / 4) * r));

    /// <summary>Mountains beyond the nine regions.</summary>
    protected static float Ranges(float x, float z, float high)
    {
        float far = To(x, z, Middle);
        return far < 3300 ? 0
            : Step(3300, 5600, far) * MathF.Pow(1 - MathF.Abs(Layers(x / 1700 + 90, z / 1700 + 90, 4, 0, 112) * 2 - 1), 1.8f) * high;
    }

    /// <summary>Streets and squares. They are laid from corner to corner of the land's own cells, so a slope never cuts through them.</summary>
    protected void Pave(float x0, float z0, float x1, float z1, Vector3? colour = null)
    {
        static int At(float v) => (int)MathF.Round(v / Cell);
        var c = colour ?? Slabs;
        int i0 = At(x0), j0 = At(z0), columns = At(x1) - i0, rows = At(z1) - j0;
        Vector2 Corner(float u, float v) => new Vector2(i0 + u * columns, j0 + v * rows) * Cell;
        Floor.Add(Stuff.Paving, Shapes.Sheet(columns, rows, (u, v) =>
        {
            var p = Corner(u, v);
            return new(p.X, Land.On(p.X, p.Y) + 0.35f, p.Y);
        }, c, Corner, (u, v) =>
        {
            var p = Corner(u, v);
            return c * (0.92f + 0.16f * Layers(p.X / 60 + 90, p.Y / 60 + 90, 2));
        }), 0);
        Vector2 low = Corner(0, 0), high = Corner(1, 1);
        Taken.Add(new(low.X - 3, low.Y - 3, high.X + 3, high.Y + 3));
        Paved(new(low.X, low.Y, high.X, high.Y), c);
    }

    /// <summary>Rows of houses along a line from south to north, each level with the street before its door.</summary>
    protected void Line(float x, float yaw, Plot[] forms, params (float From, float To)[] runs)
    {
        foreach (var (a, b) in runs)
            Row(new(x, a), new(x, b), yaw, forms, 8, 2, (px, pz) => Land.On(px - MathF.Sin(yaw) * 27, pz - MathF.Cos(yaw) * 27) + 0.2f);
    }

    /// <summary>Several houses wall to wall as one thing; nobody climbs them.</summary>
    protected static Plot Join(params Plot[] homes)
    {
        var m = new Part("roofed_row_bldg", Class.Obstacle);
        float wide = homes.Sum(h => h.Width), run = -wide / 2;
        foreach (var h in homes)
        {
            m.Place(h.Part, new(run + h.Width / 2, 0, 0));
            run += h.Width;
        }
        return new(m.SimpleFrom(330), wide, homes.Max(h => h.Depth));
    }
}
