namespace World;

/// <summary>Rays against everything that is set out, each thing in its own space.</summary>
public sealed class Surroundings
{
    const float Cell = 64;
    readonly record struct Body(MeshTree Caster, Matrix4x4 Back, float Shrink);
    readonly Dictionary<(int, int), List<Body>> _cells = [];

    public Surroundings(IEnumerable<Prop> props)
    {
        foreach (var prop in props)
        {
            if (prop.Part.Caster is not { } caster || !Matrix4x4.Invert(prop.Pose, out var back)) continue;
            var body = new Body(caster, back, Vector3.TransformNormal(Vector3.UnitX, back).Length());
            var (low, high) = prop.Bounds;
            for (int z = At(low.Z - Cell / 2); z <= At(high.Z + Cell / 2); z++) for (int x = At(low.X - Cell / 2); x <= At(high.X + Cell / 2); x++)
            {
                if (!_cells.TryGetValue((x, z), out var list)) _cells[(x, z)] = list = [];
                list.Add(body);
            }
        }
    }

    static int At(float p) => (int)MathF.Floor(p / Cell);

    /// <summary>
    /// Each body is listed in every cell within half a cell of it, so a stretch of one cell's length needs only the list at its middle.
    /// </summary>
    public bool Blocked(Vector3 from, Vector3 ray, float length)
    {
        for (float done = 0; done < length; done += Cell)
        {
            float part = MathF.Min(Cell, length - done);
            var start = from + ray * done;
            var middle = start + ray * (part / 2);
            if (!_cells.TryGetValue((At(middle.X), At(middle.Z)), out var list)) continue;
            foreach (var (caster, back, shrink) in list)
                if (caster.Blocked(Vector3.Transform(start, back), Vector3.TransformNormal(ray, back) / shrink, part * shrink)) return true;
        }
        return false;
    }
}
