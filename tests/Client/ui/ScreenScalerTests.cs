namespace Client.Tests;

public sealed class ScreenScalerTests : IDisposable
{
    readonly Host _host = Host.Headless();

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(2400, 1080, 400, true, 1167, 525)]
    [InlineData(2048, 1536, 264, true, 1040, 780)]
    [InlineData(1920, 1080, 0, false, 1351, 760)]      // no size is known: a phone
    [InlineData(1080, 1920, 405, false, 1140, 1086)]   // upright: as wide as it gets
    [InlineData(1920, 1080, 96, false, 1920, 1080)]
    [InlineData(2560, 1440, 96, true, 1164, 655)]      // on a desktop the HUD grows with the window
    [InlineData(1280, 720, 96, true, 1164, 655)]
    [InlineData(1024, 768, 96, true, 1024, 768)]       // a unit is not smaller than a pixel
    [InlineData(1280, 720, 96, false, 1351, 760)]      // or not much
    [InlineData(1024, 768, 96, false, 1140, 855)]
    public void SmallScreensHaveLargeUnits(int width, int height, float dpi, bool isHud, float unitsWide, float unitsHigh)
    {
        Screen.Set(width, height, dpi);
        Assert.Equal(new(unitsWide, unitsHigh), QelScreenScaler.GetResponsiveReferenceResolution(isHud));
    }

    [Fact]
    public void CanvasesFollowTheWindowAndNotchesTakeLittle()
    {
        Screen.Set(1920, 1080, 96);
        var canvas = QelScreenScaler.CreateFullCanvas("Page", 1);
        var area = QelScreenScaler.CreateSafeAreaContainer(canvas, "Area");
        Assert.Equal(1080, canvas.Height);
        Screen.Set(2400, 1080, 400, new(90, 0, 2310, 1000));
        _host.Frame();
        Assert.Equal(830, canvas.Height);
        Assert.Equal(canvas.Width * 0.996f, area.Width, 0.1f);
        Assert.Equal(canvas.Height, area.Height);
        Screen.Set(960, 1040, 96);   // half a display: what lies side by side keeps its room
        _host.Frame();
        Assert.InRange(canvas.Width, 1140, 1300);
    }
}
