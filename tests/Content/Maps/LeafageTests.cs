using World;

namespace Content.Tests;

public sealed class LeafageTests
{
    [Fact]
    public void NoPictureOfLeavesLiesOverAnother()
    {
        const int fine = 60;   // points across the sheet
        var owners = new Dictionary<(int X, int Y), Leafage.Cell>();
        foreach (var cell in Enum.GetValues<Leafage.Cell>())
        {
            var (corner, extent) = Leafage.Where(cell);
            for (int y = 0; y < fine; y++) for (int x = 0; x < fine; x++)
            {
                var inside = (new Vector2(x + 0.5f, y + 0.5f) / fine - corner) / extent;
                if (inside.X is > 0 and < 1 && inside.Y is > 0 and < 1)
                    Assert.True(owners.TryAdd((x, y), cell), $"{cell} lies over {owners[(x, y)]}");
            }
        }
    }
}
