/*
 * Checks the geometry of nodes: how angles become turns, how poses pass from parent to child, and
 * how the camera maps between screen and world. Most tests compute a point by hand or by a second
 * route and compare the two through Near. The largest one moves two equal trees of nodes at
 * random, one of them held by a Skeleton, and demands the same positions from both.
 */
namespace Engine.Tests;

public sealed class PoseTests : IDisposable
{
    readonly Host _host = Host.Headless();
    public void Dispose() => _host.Dispose();

    /// <summary>
    /// The tolerance is absolute, in world units. A NaN in either vector fails as well, since
    /// comparing it yields false.
    /// </summary>
    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"expected {expected}, was {actual}");

    /// <summary>Positive yaw turns +z to +x, positive pitch looks down, roll comes first.</summary>
    [Theory]
    [InlineData(0, 90, 0, 0, 0, 1, 1, 0, 0)]
    [InlineData(90, 0, 0, 0, 0, 1, 0, -1, 0)]
    [InlineData(0, 0, 90, 1, 0, 0, 0, 1, 0)]
    [InlineData(0, 90, 90, 0, 1, 0, 0, 0, 1)]
    [InlineData(30, 90, 0, 0, 0, 1, 0.8660f, -0.5f, 0)]
    public void EulerTable(float pitch, float yaw, float roll, float x, float y, float z, float toX, float toY, float toZ)
    {
        var turn = Angles.Euler(pitch, yaw, roll);
        Near(new(toX, toY, toZ), Vector3.Transform(new(x, y, z), turn));
        var back = Angles.Euler(Angles.ToEuler(turn));
        // The turns are compared instead of the angles, because different angles can describe the
        // same turn.
        Assert.True(Angles.Between(turn, back) < 0.1f);
    }

    /// <summary>
    /// The last two rows look straight up and down, where the direction is parallel to the vertical
    /// axis and gives no heading of its own.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(0, 0, -1)]
    [InlineData(0.6f, 0, 0.8f)]
    [InlineData(0, 1, 0)]
    [InlineData(0, -1, 0)]
    public void ModelsFaceAlongTheirOwnMinusZ(float x, float y, float z)
    {
        var way = new Vector3(x, y, z);
        Near(way, Vector3.Transform(Vector3.UnitZ, Angles.LookRotation(way)));
        Near(way, Vector3.Transform(-Vector3.UnitZ, Angles.FaceModel(way)));
    }

    sealed class Listener : INodeWatcher
    {
        public bool IsTold;
        public void NodeChanged() => IsTold = true;
    }

    [Fact]
    public void BonesOfASkeletonStandWhereSingleNodesWould()
    {
        // Each entry is the index of the parent, and parents come before their children, so the
        // loop below finds them already made. The sword hangs on bone 3, whose chain is 3, 2, 1, 0
        // and then the ground.
        int[] parents = [-1, 0, 1, 2, 1, 4, 0];
        var random = new Random(5);
        // The components stay small, so the scale used below lies between 0.875 and 1.5 and never
        // reaches zero. The fixed seed makes each run take the same steps.
        Vector3 Any() => new(random.NextSingle() - 0.5f, random.NextSingle(), random.NextSingle() * 2);
        var grounds = new Node[2];
        var bodies = new Node[2][];
        var swords = new Node[2];
        for (int body = 0; body < 2; body++)
        {
            var nodes = bodies[body] = new Node[parents.Length];
            grounds[body] = new("ground");
            for (int i = 0; i < nodes.Length; i++) nodes[i] = new($"bone {i}", i == 0 ? grounds[body] : nodes[parents[i]]);
            if (body == 1) _ = new Skeleton(nodes);
            swords[body] = new("sword", nodes[3]) { LocalPosition = Vector3.UnitX };
        }
        var listener = new Listener();
        swords[1].Watch(listener);
        for (int step = 0; step < 300; step++)
        {
            var (place, angles) = (Any(), Any() * 90);
            // The value 7, one past the last bone, means that the ground is moved.
            int moved = random.Next(parents.Length + 1), asked = random.Next(parents.Length);
            // Bones 4 and 5 now hang below 6. The sword's chain does not change, so the same moves
            // are expected to reach the listener.
            if (step == 200) foreach (var nodes in bodies) nodes[4].SetParent(nodes[6]);   // each stands for itself from now on
            // The sword is read before the flag is cleared, so each notice the test expects
            // follows a fresh read; keep this order.
            _ = swords[1].Position;
            listener.IsTold = false;
            for (int body = 0; body < 2; body++)
            {
                var node = moved < parents.Length ? bodies[body][moved] : grounds[body];
                node.LocalPosition = place;
                node.LocalAngles = angles;
                node.LocalScale = Vector3.One + place / 4;
            }
            // These are the bones above the sword and the ground; moving 4, 5 or 6 must not reach
            // it.
            Assert.Equal(moved is 0 or 1 or 2 or 3 or 7, listener.IsTold);
            Near(bodies[0][asked].Position, bodies[1][asked].Position);
            Near(swords[0].PointToWorld(place), swords[1].PointToWorld(place));
        }
        Assert.Null(bodies[1][0].Skeleton);
    }

    [Fact]
    public void ChildrenFollowTheirParentAndStayPutWhenMovedToAnother()
    {
        var parent = new Node("parent") { Position = new(10, 0, 0), Rotation = Angles.Yaw(90), LocalScale = new(2) };
        var child = new Node("child", parent) { LocalPosition = new(0, 0, 3) };
        // The yaw turns the local +z to +x and the scale doubles it: 10 + 2 * 3 = 16.
        Near(new(16, 0, 0), child.Position);
        parent.Position = new(0, 5, 0);
        Near(new(6, 5, 0), child.Position);
        Near(new(0, 0, 3), parent.PointToLocal(child.Position));
        Near(child.PointToWorld(new(1, 2, 3)), Vector3.Transform(new(1, 2, 3), child.WorldMatrix));
        var other = new Node("other") { Position = new(-7, 1, 2), Rotation = Angles.Euler(20, 30, 40), LocalScale = new(0.5f) };
        var forward = child.Forward;
        child.SetParent(other);
        Near(new(6, 5, 0), child.Position);
        Near(forward, child.Forward);
        // The new parent has a scale of 0.5, so the child's local scale has to become 4 for its
        // world scale to stay 2.
        Near(new(2), child.WorldScale);
        child.SetParent(parent, keepWorldPose: false);
        // Without keeping the pose, the local values worked out for the other parent now apply to
        // this one, so the child lands elsewhere.
        Assert.True(child.Position != new Vector3(6, 5, 0));
        // The child is below the parent at this point, and hanging the parent below it would close
        // a ring.
        Assert.Throws<InvalidOperationException>(() => parent.SetParent(child));
    }

    [Fact]
    public void WhoIsPlacedInSomethingThatGrowsOutOfNothingIsThereAfterwards()
    {
        var flower = new Node("flower") { Position = new(5, 0, 0), LocalScale = Vector3.Zero };
        // With a scale of zero each local position ends at the flower, so 7 cannot be reached. The
        // bee has to fall back to the flower's own place, as dividing by the scale would give
        // infinity or NaN.
        var bee = new Node("bee", flower) { Position = new(7, 0, 0) };
        new Node("leaf").SetParent(flower);
        flower.LocalScale = Vector3.One;
        Assert.Equal(new Vector3(5, 0, 0), bee.Position);
        foreach (var child in flower.Children) Assert.True(float.IsFinite(child.Position.X) && float.IsFinite(child.WorldScale.X));
    }

    [Fact]
    public void TheCameraAgreesWithItselfInBothDirections()
    {
        var camera = new Node("eye") { Position = new(3, 4, 5), Rotation = Angles.Euler(20, 130, 0) }.Add<Camera>();
        Screen.Set(1000, 500);
        var (origin, way) = camera.ScreenRay(new(250, 400));
        var point = origin + way * 70;
        var seen = camera.WorldToScreen(point);
        // The depth is taken from the result itself, so this compares just the two screen
        // coordinates.
        Near(new(250, 400, seen.Z), seen);
        var clip = Vector4.Transform(new Vector4(point, 1), camera.View * camera.Projection);
        // Pixel 250 of 1000 gives 0.25 * 2 - 1 = -0.5, and 400 of 500 gives 0.8 * 2 - 1 = 0.6, so
        // y counts upwards from the lower edge.
        Near(new(-0.5f, 0.6f, 0), new(clip.X / clip.W, clip.Y / clip.W, 0));
        Assert.InRange(clip.Z / clip.W, 0, 1);
        Assert.True(camera.WorldToScreen(origin - way * 5).Z < 0);
    }
}
