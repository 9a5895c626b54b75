/*
 * Checks trails, effect quads, lines and particles on a headless host that is made anew for each
 * test and disposed after it. Trails and particles change as the host runs frames, so their tests
 * step time before they look. Shapes are read without a screen: FaceEye gives the eye's position,
 * then FormAt(0) returns the mesh to measure.
 */
namespace Engine.Tests;

public sealed class LineTests : IDisposable
{
    readonly Host _host = Host.Headless();
    public void Dispose() => _host.Dispose();

    [Fact]
    public void ATrailKeepsItsPointsOverAChangeOfParent()
    {
        var blade = new Node("blade");
        var trail = blade.Add<TrailRenderer>();
        for (int i = 0; i < 10; i++)
        {
            blade.Position += Vector3.UnitX;
            _host.Frame(0.01);
        }
        int before = trail.PointCount;
        var bounds = trail.Bounds;
        Assert.Equal(10, before);
        // The new parent is moved and scaled by 3, yet the next frame must neither add a point nor
        // stretch the trail.
        blade.SetParent(new Node("hand") { Position = new(50, 0, 0), LocalScale = new(3) });
        _host.Frame(0.01);
        Assert.Equal(before, trail.PointCount);
        Assert.Equal(bounds.Size.X, trail.Bounds.Size.X, 0.01f);
        trail.IsEmitting = false;
        _host.Seconds(1.2);
        Assert.Equal(0, trail.PointCount);
    }

    [Fact]
    public void ATrailShownAgainElsewhereDrawsNoLineFromItsOldPlace()
    {
        var blade = new Node("blade");
        var trail = blade.Add<TrailRenderer>();
        _host.Frame(0.01);
        blade.SetActive(false);
        // Moved while inactive: a trail joining the old point to the new one would be about 300
        // wide.
        blade.Position = new(300, 0, 0);
        blade.SetActive(true);
        _host.Frame(0.01);
        Assert.True(trail.Bounds.Size.X < 2);
    }

    /// <summary>Effects come and go by the thousand: what the driver holds for them must go too.</summary>
    [Fact]
    public void WhatARendererDrewGoesWithIt()
    {
        var quads = new Node("spark").Add<EffectQuads>();
        quads.Count = 1;
        var mesh = quads.FormAt(0);
        Assert.True(mesh);
        EngineObject.Destroy(quads.Node);
        _host.Frame(0.01);
        Assert.False(mesh);
    }

    /// <summary>Upright and turned: none of it is below the floor, its edge there is clear, and its top as it was.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(45)]
    public void WhatStandsInTheFloorEndsSoftlyThere(float roll)
    {
        var (sin, cos) = MathF.SinCos(roll * Angles.ToRadians);
        var quads = new Node("fire").Add<EffectQuads>();
        // Taken by reference, so the writes below reach the stored quad. Unrolled, OverFloor is
        // (3, 0, 10): the centre's height, then the rise of Right and of Up.
        ref var quad = ref quads.Add();
        (quad.Right, quad.Up) = (new Vector3(cos, sin, 0) * 10, new Vector3(-sin, cos, 0) * 10);
        (quad.Centre, quad.OverFloor) = (new(0, 3, 0), new(3, quad.Right.Y, quad.Up.Y));
        quads.FaceEye(new(0, 20, 80));
        var mesh = quads.FormAt(0)!;
        Assert.Equal(0, mesh.Bounds.Min.Y, 0.001f);
        // The top byte is alpha; sorted by height it must climb from 0 to 255 without ever
        // falling.
        uint[] upwards = [.. Enumerable.Range(0, mesh.VertexCount).OrderBy(i => mesh.Positions[i].Y).Select(i => mesh.Colors[i] >> 24)];
        Assert.Equal((0u, 255u), (upwards[0], upwards[^1]));
        Assert.Equal(upwards.Order(), upwards);
    }

    /// <summary>Straight on, round a corner and back on itself, seen from above.</summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(3, 2, 1)]
    public void ABandIsAsWideInItsTurns(int caps, int corners, float beyondTheEnd)
    {
        var line = new Node("line").Add<LineRenderer>();
        line.StartWidth = 2;
        line.EndWidth = 2;
        line.CapVertices = caps;
        line.CornerVertices = corners;
        // The doubled points make pieces without length, and so without direction; the last leg
        // turns back from x 20 to 12.
        line.SetPoints([new(0, 0, 0), new(0, 0, 0), new(10, 0, 0), new(10, 0, 10), new(10, 0, 10), new(20, 0, 10), new(12, 0, 14)]);
        line.FaceEye(new(0, 5000, 0));
        var mesh = line.FormAt(0)!;
        Assert.Equal(-beyondTheEnd, mesh.Bounds.Min.X, 0.01f);
        Assert.Equal(-1, mesh.Bounds.Min.Z, 0.01f);
        // Vertices come in pairs across the band. Caps may narrow a pair to 0; a right-angled
        // mitre of width 2 would measure 2.83, within the limit.
        for (int i = 0; i < mesh.VertexCount; i += 2)
        {
            float width = Vector3.Distance(mesh.Positions[i], mesh.Positions[i + 1]);
            Assert.InRange(width, beyondTheEnd > 0 ? 0 : 1.99f, 3.4f);
        }
    }

    [Theory]
    [InlineData(20)]
    [InlineData(144)]
    public void AsManyParticlesAtAnyFrameRate(int rate)
    {
        var rain = new Node("rain").Add<ParticleEmitter>();
        (rain.Rate, rain.Life) = (100, (1, 1));
        // Three seconds at either rate: 100 a second living one second level off near 100, and
        // half a second after the stop about half remain.
        _host.Frames(rate * 3, 1.0 / rate);
        Assert.InRange(rain.Count, 94, 101);
        rain.Stop(clear: false);
        _host.Frames(rate / 2, 1.0 / rate);
        Assert.InRange(rain.Count, 45, 55);
        rain.Stop(clear: true);
        Assert.Equal(0, rain.Count);
    }

    /// <summary>Else a drop before the eye would be a pillar.</summary>
    [Fact]
    public void AParticleBeforeTheEyeLooksNoLargerThanOneFartherAway()
    {
        var rain = new Node("rain").Add<ParticleEmitter>();
        rain.Rate = 100;
        rain.Life = (9, 9);
        rain.Extent = Vector3.Zero;
        rain.LargestAt = 50;
        // 0.011 seconds at 100 a second makes 1.1 particles, so just one is born.
        _host.Frame(0.011);
        Assert.Equal(1, rain.Count);
        float Shown(float distance)
        {
            rain.FaceEye(new(0, 0, -distance));
            return rain.FormAt(0)!.Bounds.Size.X / distance;
        }
        // Nearer than LargestAt the width shrinks with the distance, at 5 to a tenth of that at
        // 50; beyond it the width stays, so twice as far looks half as large.
        Assert.Equal(Shown(50), Shown(5), 0.0001f);
        Assert.Equal(Shown(50) / 2, Shown(100), 0.0001f);
    }
}
