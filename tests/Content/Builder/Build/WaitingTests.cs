namespace Content.Tests;

public sealed class WaitingTests
{
    [Theory]
    [InlineData(0.02, 4, "[........................]   2 %                            towns")]   // too early to tell
    [InlineData(0.25, 60, "[######..................]  25 %  about 3 minutes left      towns")]
    [InlineData(0.8, 96, "[###################.....]  80 %  about 30 seconds left     towns")]
    [InlineData(1, 130, "[########################] 100 %  about 0 seconds left      towns")]
    public void TellsHowLongItTakes(double part, int seconds, string line) =>
        Assert.Equal(line, Waiting.Say(part, TimeSpan.FromSeconds(seconds), "towns"));

    [Fact]
    public void NeverEndsTheWorkOfWhichItTells()
    {
        var job = new Job("towns", 100, _ => []);
        var terminal = new StringWriter();
        foreach (var open in new Func<TextWriter>[] { () => terminal, () => new Closed(), () => throw new NotSupportedException() })
        {
            using var waiting = new Waiting([job], open);
            waiting.Begin(job);
            waiting.End(job);
        }
        Assert.Contains("100 %", terminal.ToString());
    }

    sealed class Closed : StringWriter
    {
        public override void Write(string? text) => throw new ObjectDisposedException("terminal");
    }
}
