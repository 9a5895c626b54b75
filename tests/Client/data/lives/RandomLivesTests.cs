namespace Client.Tests.Lives;

/// <summary>
/// However a life goes, no hero is lost in it. Some hundred are lived each time; RANDOM_LIVES=20000 lives so many, and RANDOM_LIFE=123 only that one.
/// Of those that lose somebody the shortest is told. "Mai#2 3.1" is the hero who was made as number 2, on level 3 with an experience of 1.
/// </summary>
public sealed class RandomLivesTests
{
    static int Setting(string name, int usual) => int.TryParse(Environment.GetEnvironmentVariable(name), out int set) ? set : usual;

    [Fact]
    public void NoHeroIsLost()
    {
        int only = Setting("RANDOM_LIFE", 0), count = only > 0 ? 1 : Setting("RANDOM_LIVES", 300);
        string memory = Directory.Exists("/dev/shm") ? "/dev/shm" : Path.GetTempPath();   // a disk would take most of the time
        var losses = new List<string>();
        foreach (int seed in Enumerable.Range(Math.Max(only, 1), count))
        {
            string folder = Path.Combine(memory, $"life-{Environment.ProcessId}-{seed}");
            try
            {
                var life = new Life(seed, folder);
                if (life.Loss.Length > 0) losses.Add($"Life {seed} loses {life.Loss}:\n{life.Story}");
            }
            finally
            {
                Directory.Delete(folder, true);
            }
        }
        Assert.True(losses.Count == 0, $"{losses.Count} lives of {count} lose a hero. {losses.MinBy(told => told.Length)}");
    }
}
