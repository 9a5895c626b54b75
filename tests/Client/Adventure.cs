using Gallery;

namespace Client.Tests;

/// <summary>A hero in the running world, without a picture: time moves when the test says so. It takes some seconds, so share one among tests.</summary>
public sealed class Adventure : IDisposable
{
    public Host Host { get; } = Host.Headless();
    public UiRobot Robot { get; }
    public QelWorldManager World => QelWorldManager.Instance!;
    public QelSavedCharacter Hero => World.Stats!.CharData!;

    public Adventure() : this(QelRace.China)
    {
    }

    internal Adventure(QelRace race, int level = 1, int city = 0)
    {
        Robot = new(Host);
        RealContent.Use();
        GameStart.Prepare();
        SampleHero.Enter(() => SampleHero.Create(race, level, city));
        for (int i = 0; i < 8000 && !SampleHero.HasArrived; i++)
        {
            Host.Frame(0.03);
            Thread.Sleep(1);   // files are read in the background
        }
        Assert.True(SampleHero.HasArrived);
    }

    public void Seconds(double duration) => Host.Seconds(duration, 0.03);

    public void Dispose() => Host.Dispose();
}
