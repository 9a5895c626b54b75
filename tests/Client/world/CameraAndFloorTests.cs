/*
 * Checks the follow camera and the floor sampling on small scenes built of boxes under a headless
 * host. The camera tests let Follow tie a camera to a player node, place boxes by where the eye
 * then is, run frames and read the boom, the yaw or what the renderers show. The last test runs no
 * frames and asks QelWorldManager's static samplers for heights over stacked boxes. xUnit makes a
 * new instance for each case, so each has its own host, which Dispose ends.
 */
namespace Client.Tests;

public sealed class CameraAndFloorTests : IDisposable
{
    readonly Host _host = Host.Headless();
    public void Dispose() => _host.Dispose();

    static Node Box(string name, Vector3 at, Vector3 half)
    {
        var node = new Node(name) { Position = at };
        // Size takes half extents: a box at height -5 with a half height of 5 has its top at 0.
        node.Add<Collider>().Size = half;
        return node;
    }

    QelWorldCamera Follow(Node target, out Camera eye)
    {
        eye = new Node("Eye").Add<Camera>();
        var camera = new Node("World camera").Add<QelWorldCamera>();
        // Initialize alone already puts the eye in place, so tests may read its position and the
        // boom before the first frame.
        camera.Initialize(eye, target, 0);
        return camera;
    }

    [Fact]
    public void WallsShortenTheBoomAtOnceAndItEasesOutAgain()
    {
        var player = new Node("player");
        var camera = Follow(player, out var eye);
        Assert.Equal(78, camera.CurrentBoom);
        // The boom starts 13.5 above the player's origin, so this is its direction towards the
        // eye. A wall centred 45 along it must bring the boom down to 40 to 44 within a single
        // frame.
        var back = Vector3.Normalize(eye.Node.Position - new Vector3(0, 13.5f, 0));
        var wall = Box("wall", new Vector3(0, 13.5f, 0) + back * 45, new(60, 60, 1));
        _host.Frame(0.016);
        float shortened = camera.CurrentBoom;
        Assert.InRange(shortened, 40, 44);
        EngineObject.Destroy(wall);
        _host.Frame(0.016);
        // One frame covers 1 - e^(-0.32), about 27% of the way back: from 42 the boom would reach
        // about 52, not 78.
        Assert.Equal(float.Lerp(shortened, 78, 1 - MathF.Exp(-20 * 0.016f)), camera.CurrentBoom, 0.1f);
        for (int i = 0; i < 30; i++) _host.Frame(0.016);
        Assert.Equal(78, camera.CurrentBoom, 0.1f);
        // This wall is only 11 along the boom, yet the boom stops shrinking at 14.
        Box("wall", new Vector3(0, 13.5f, 0) + back * 11, new(60, 60, 1));
        _host.Frame(0.016);
        Assert.Equal(14, camera.CurrentBoom);   // never nearer
        camera.AdjustZoom(1000);
        Assert.Equal(QelWorldCamera.MaxBoom, camera.TargetBoom);
        camera.AdjustZoom(-1000);
        Assert.Equal(QelWorldCamera.MinBoom, camera.TargetBoom);
    }

    [Fact]
    public void AKerbLiftsThePictureSoftlyAndAJourneyAtOnce()
    {
        var player = new Node("player");
        Follow(player, out var eye);
        _host.Frame(1 / 60.0);
        // The kerb raises the player by 5, so the eye has to end 5 higher; farthest keeps its
        // biggest rise in one frame.
        float last = eye.Node.Position.Y, end = last + 5, farthest = 0;
        player.Position = new(0, 5, 0);
        for (int i = 0; i < 40; i++)
        {
            _host.Frame(1 / 60.0);
            farthest = MathF.Max(farthest, eye.Node.Position.Y - last);
            last = eye.Node.Position.Y;
        }
        Assert.Equal(end, last, 0.1f);
        // A snap would show up here as one rise of 5. The lower bound proves that the eye moved at
        // all.
        Assert.InRange(farthest, 0.1f, 1.5f);
        // A leap of 100 counts as a journey: a single frame must take the eye the whole way, with
        // no easing.
        player.Position = new(0, 105, 0);
        _host.Frame(1 / 60.0);
        Assert.Equal(end + 100, eye.Node.Position.Y, 0.1f);
    }

    [Fact]
    public void AHouseThatHeLeansOnOpensSoftlyAndCloses()
    {
        var player = new Node("player");
        Follow(player, out var eye);
        // The house reaches from 4 to 84 on the eye's side, so the player stands just outside it
        // with his back to it.
        var house = Box("house", new(0, 0, MathF.Sign(eye.Node.Position.Z) * 44), new(40, 60, 40));
        var (walls, roof) = (house.Add<MeshRenderer>(), house.Add<MeshRenderer>());
        for (int i = 0; i < 2; i++) _host.Frame(1 / 60.0);
        Assert.InRange(walls.Opened, 0.01f, 0.5f);
        for (int i = 0; i < 30; i++) _host.Frame(1 / 60.0);
        // Compared without tolerance: Opened has to arrive at exactly 1, and later at exactly 0,
        // for both renderers of the house.
        Assert.Equal((1, 1), (walls.Opened, roof.Opened));
        player.Position = new(0, 0, -MathF.Sign(eye.Node.Position.Z) * 200);
        for (int i = 0; i < 60; i++) _host.Frame(1 / 60.0);
        Assert.Equal((0, 0), (walls.Opened, roof.Opened));
    }

    /// <summary>A roof hangs in the air when the picture doesn't show what carries it.</summary>
    [Theory, InlineData(7, 1), InlineData(60, 0)]
    public void TheCornerOfARoofBeforeTheEyeOpensAndAWallStays(float height, float opened)
    {
        Follow(new Node("player"), out var eye);
        Box("ground", new(0, -1, 0), new(600, 1, 600));
        _host.Frame(1 / 60.0);
        // The box stands 32 ahead and 32 to the side with a half width of 22, so its near side
        // stays 10 off the line of sight. Height is a half size too: 7 gives a box 14 tall that
        // hangs in the air, 60 one of 120.
        var house = Box("house", eye.Node.Position + eye.Node.Forward * 32 + new Vector3(32, 0, 0), new(22, height, 22));
        var walls = house.Add<MeshRenderer>();
        for (int i = 0; i < 60; i++) _host.Frame(1 / 60.0);
        Assert.Equal(opened, walls.Opened);
    }

    /// <summary>People and gates let the eye through; a gate's stone fades only where it stands between the two.</summary>
    [Theory, InlineData(0, 0.5f), InlineData(60, 1)]
    public void AGateFadesWhereItsStoneHidesThePlayer(float aside, float most)
    {
        var camera = Follow(new Node("player"), out var eye);
        eye.MakeMain();
        // Halfway between the eye and the player, who stands at the origin. Shifted by 60, the
        // triangle below spans 30 to 90 sideways and leaves the line between them free.
        var gate = Box("gate", eye.Node.Position * 0.5f + new Vector3(aside, 0, 0), new(30, 60, 1));
        gate.Need<Collider>().Tree = MeshTree.Build([new(-30, -30, 0), new(30, -30, 0), new(0, 60, 0)]);
        var stone = gate.Add<MeshRenderer>();
        gate.Add<QelNpcInteractable>().IsTeleportGate = true;
        for (int i = 0; i < 30; i++) _host.Frame(1 / 60.0);
        Assert.Equal(78, camera.CurrentBoom, 0.1f);
        // The allowed band is half a unit wide: 0 to 0.5 for stone in the way, 0.5 to 1 for stone
        // aside. The boom stays at 78 in both cases.
        Assert.InRange(stone.Opacity!.Value, most - 0.5f, most);
    }

    /// <summary>The model looks along its node's −Z, so a follower stands at +Z of it and sees its back.</summary>
    [Fact]
    public void FollowingSettlesBehindTheBackTheShortWay()
    {
        var player = new Node("player") { LocalRotation = Angles.Euler(0, 170, 0) };
        var camera = Follow(player, out var eye);
        camera.ViewMode = 1;
        camera.YawDeg = -170;
        float turned = 0, last = -170;
        for (int i = 0; i < 200; i++)
        {
            _host.Frame(0.016);
            // From -170 to 170 it is 20 degrees across the half turn and 340 the other way.
            // Summing each frame's change also catches swinging to and fro, and a YawDeg that
            // jumps by 360 when it passes -180.
            turned += MathF.Abs(camera.YawDeg - last);
            last = camera.YawDeg;
        }
        Assert.InRange(turned, 19, 21);
        var looks = Vector3.Transform(-Vector3.UnitZ, player.Rotation);
        Assert.True(Vector3.Dot(looks, eye.Node.Position - player.Position) < -50);
    }

    [Fact]
    public void FloorsForPeopleAndForTheSavedPlace()
    {
        Box("Region_0_0", new(0, -5, 0), new(400, 5, 400));
        Box("ferry_dock", new(50, 9, 0), new(20, 1, 20));
        // The tops lie at 0 for the land, 10 for the dock and 17 for the roof, whose underside is
        // at 15. That leaves 5 of room on the dock: the dock sampler still answers 10, the one for
        // people goes up to 17.
        Box("low roof", new(50, 16, 0), new(20, 1, 20));
        Assert.Equal(10, QelWorldManager.SampleDockOrGroundY(new(50, 0, 0), 8), 0.01f);
        Assert.Equal(0, QelWorldManager.SampleNpcFloorY(new(0, 0, 0), 3), 0.01f);
        Assert.Equal(17, QelWorldManager.SampleNpcFloorY(new(50, 0, 0), 8), 0.01f);   // under the roof a head finds no room
        Assert.Equal(0, QelWorldManager.SampleSavedPlayerPosY(new(0, 0, 0), float.NaN), 0.01f);
        Assert.Equal(0, QelWorldManager.SampleSavedPlayerPosY(new(0, 0, 0), -40), 0.01f);   // never under the land
        Assert.Equal(7, QelWorldManager.SampleSavedPlayerPosY(new(9000, 0, 0), 7), 0.01f);   // where nothing is, what was saved
    }
}
