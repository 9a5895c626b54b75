namespace Client.Tests;

public sealed class ToldWayTests
{
    [Fact]
    public void WhoRunsDoesNotRunInJerks()
    {
        const float Speed = 34;
        var way = new ToldWay(default);
        float before = 0;
        for (int frame = 0; frame < 300; frame++)
        {
            double now = frame / 60.0;
            if (frame % 15 is 0 or 7) way.GoTo(new((float)now * Speed, 0, 0), now);   // not quite regularly
            float x = way.At(now).X;
            if (frame > 30) Assert.InRange((x - before) * 60, Speed * 0.8f, Speed * 1.2f);
            before = x;
        }
        Assert.InRange(way.Speed, Speed * 0.85f, Speed * 1.15f);
    }
}
