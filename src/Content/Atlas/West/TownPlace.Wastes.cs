using World;

namespace Atlas;

// The sand between the landmarks.
public abstract partial class TownPlace
{
    readonly Kind _bones = Wastes.Ribs();

    /// <summary>
    /// Tilted beds of rock, all towards one side, so that they lead the eye across the sand; beside the ways bones of those who missed the wells.
    /// </summary>
    protected void Strew(int count, Kind fins, float side, Func<float, float, bool> dry)
    {
        Scatter(count, All, 40, (x, z) => dry(x, z) && Ways.Near(x, z).Away > 60, (x, z) =>
        {
            float size = 0.6f + 1.2f * MathF.Pow(Random.Next(0, 1f), 2), turn = side + Random.Next(-0.25f, 0.25f);
            if (Land.On(x, z) - Lowest(x, z, 55 * size) < 18 * size) Put(fins, x, z, turn, size, lift: -6);
            Keep(x, z, 60 + 60 * size);
        }, 60);
        var lost = new List<Vector2>();
        Scatter(9, All, 30, (x, z) => dry(x, z) && Ways.Near(x, z).Away is > 30 and < 170 && lost.All(p => To(x, z, p) > 600), (x, z) =>
        {
            lost.Add(new(x, z));
            Put(_bones, x, z, Turn, 0.17f, lift: -1.5f);
            Keep(x, z, 50);
        }, 200);
    }
}
