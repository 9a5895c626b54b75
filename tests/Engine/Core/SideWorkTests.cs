namespace Engine.Tests;

public sealed class SideWorkTests
{
    /// <summary>Whoever gets to it first: the main thread comes for it at once, later, and when it has long been done.</summary>
    [Fact]
    public void ItIsDoneOnceInEachFrameAndItsFailureIsTold()
    {
        int done = 0;
        var work = new SideWork(() =>
        {
            if (++done % 10 == 0) throw new InvalidOperationException();
        });
        for (int frame = 1; frame <= 3000; frame++)
        {
            if (frame % 10 == 0) Assert.Throws<InvalidOperationException>(Once);
            else Once();
            Assert.Equal(frame, done);

            void Once()
            {
                using (work.Begin()) Thread.SpinWait(frame % 300);
            }
        }
    }
}
