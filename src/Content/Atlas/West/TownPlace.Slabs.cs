using World;
using static World.Noise;

namespace Atlas;

// Floors below the earth.
public abstract partial class TownPlace
{
    /// <summary>Old paving that lies loose: whole in some places, gone in others.</summary>
    /// <param name="step">A multiple of the land's own cells; of many only where it is level.</param>
    /// <param name="left">How much is left of it at a place, 0..1.</param>
    protected void Loose(float step, Func<float, float, float> left)
    {
        var mesh = new Studio.Mesh();
        for (float z = All.Z0; z < All.Z1; z += step) for (float x = All.X0; x < All.X1; x += step)
        {
            (float X, float Z)[] corners = [(x, z), (x, z + step), (x + step, z + step), (x + step, z)];
            float[] shares = [.. corners.Select(c => left(c.X, c.Z))];
            if (shares.Max() <= 0.05f || step > Cell && corners.Any(c => MathF.Abs(Land.On(c.X, c.Z) - Land.On(x, z)) > 0.05f)) continue;
            int first = mesh.Vertices.Count;
            foreach (var ((cx, cz), share) in corners.Zip(shares))
                mesh.Add(new(cx, Land.On(cx, cz) + 0.2f, cz), Vector3.UnitY,
                    new(Slabs * (0.80f + 0.2f * Layers(cx / 90 + 90, cz / 90 + 90, 2)), MathF.Exp(-2.6f * (1 - share))), new(cx, cz));
            mesh.Quad(first, first + 1, first + 2, first + 3);
        }
        Floor.Add(Stuff.Verge, mesh, 30);
    }

    /// <summary>Rock that rises gently in places could be climbed: walls of stone stand along these lines, the hall at their left.</summary>
    protected void Bar(string name, Stuff stuff, Vector3 colour, float high, Func<float, float, float> floor, List<Vector2[]> lines)
    {
        const float deep = 34;   // below the beds of rivers
        var wall = Lay(name, Class.Obstacle);
        foreach (var line in lines)
            wall.Add(stuff, Shapes.Sheet(line.Length, 2, (u, v) =>
            {
                var p = line[(int)MathF.Round((1 - u) * line.Length) % line.Length];
                return new(p.X, floor(p.X, p.Y) - deep + v * (high + deep), p.Y);
            }, colour), 40);
    }
}
