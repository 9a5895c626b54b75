namespace GameData;

/// <summary>
/// Who lives where in a land without a town, and where its scrolls lead. It is laid out by hand, so that each fight has room. A new class here is
/// found by itself.
/// </summary>
public abstract class Wildlife(int land)
{
    public static readonly Wildlife[] All = [.. typeof(Wildlife).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Wildlife)))
        .Select(type => (Wildlife)Activator.CreateInstance(type)!).OrderBy(life => life.City)];

    public int City => land;

    /// <summary>Each made by <see cref="Pack"/>.</summary>
    public abstract IEnumerable<Spawn> Packs(Ground ground);

    /// <summary>Pins on the map to which a scroll leads. One that opens a list has `mapPoint` 1, its floors the same `regionGroup` and 0.</summary>
    public virtual IEnumerable<ReturnPoint> Returns(Ground ground) => [];

    /// <param name="elsewhere">Where it comes back after its death, in turn: for great bosses.</param>
    protected Spawn Pack(Ground ground, int mob, float x, float z, int count = 3, int grade = 0, float radius = 46,
        params (float X, float Z)[] elsewhere) => new()
        {
            mobId = mob, cityId = land, pos = At(ground, x, z), count = count, grade = grade, radius = radius, respawnSec = Spawns.ReturnOf(grade),
            zoneName = Cities.ZoneAt(land, x, z), altPositions = [.. elsewhere.SelectMany(p => At(ground, p.X, p.Z))],
        };

    float[] At(Ground ground, float x, float z) => [x, ground.Height(land, x, z), z];
}
