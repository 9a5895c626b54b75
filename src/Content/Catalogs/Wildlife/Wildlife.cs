namespace GameData;

/// <summary>
/// Who lives where in a land without a town, and where its scrolls lead. It is laid out by hand, so that each fight has room.
/// </summary>
public abstract class Wildlife(int land)
{
    /// <summary>Each by its name, as <see cref="Land.All"/>.</summary>
    public static readonly Wildlife[] All = [new SandLife(), new PillarLife(), new TombLife(), new CaveLife(), new IceLife()];

    public int City => land;

    /// <summary>Each made by <see cref="Pack"/>.</summary>
    public abstract IEnumerable<Spawn> Packs(Ground ground);

    /// <summary>Pins on the map to which a scroll leads. One that opens a list has `mapPoint` 1, its floors the same `regionGroup` and 0.</summary>
    public virtual IEnumerable<ReturnPoint> Returns(Ground ground) => [];

    /// <param name="elsewhere">Where it comes back after its death, in turn: for great bosses.</param>
    protected Spawn Pack(Ground ground, int mob, float x, float z, int count = 3, int grade = 0, float radius = 46,
        params (float X, float Z)[] elsewhere)
    {
        float[] at = Open(ground, x, z);
        return new()
        {
            mobId = mob, cityId = land, pos = at, count = count, grade = grade, radius = radius, respawnSec = Spawns.ReturnOf(grade),
            zoneName = Cities.ZoneAt(land, at[0], at[2]),
            altPositions = [.. elsewhere.SelectMany(p => Open(ground, p.X, p.Z))],
        };
    }

    /// <summary>The place itself, or the nearest round it where a fight has room.</summary>
    float[] Open(Ground ground, float x, float z)
    {
        const float step = 40;
        var (px, pz) = Enumerable.Range(0, 97).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            float away = step * ((i + 11) / 12);
            return (X: MathF.Round(x + cos * away), Z: MathF.Round(z + sin * away));
        }).Where(p => ground.Free(land, p.X, p.Z)).DefaultIfEmpty((x, z)).First();
        return [px, ground.Height(land, px, pz), pz];
    }
}
