/*
 * Checks what DrawList chooses to draw, in which batches and order, and what gives way before the
 * subject. Thing puts renderers into the host's scene, and Look plays the part of a frame: it
 * measures the candidates and fills the list from the camera. The list, candidates and palettes
 * live through a whole test, so what was remembered from earlier frames is put to the test as
 * well. Several tests walk through a table of steps, where each change builds on the ones before
 * it.
 */
namespace Engine.Tests;

public sealed class DrawListTests : IDisposable
{
    /// <summary>
    /// The host has to come first: the candidates are taken from its state, and the camera's node
    /// is created in it.
    /// </summary>
    readonly Host _host = Host.Headless();
    readonly Candidates _candidates = HostState<Candidates>.Value;
    readonly DrawList _list = new();
    readonly BonePalettes _palettes = new();
    readonly Camera _eye = new Node("Eye").Add<Camera>();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// The order matters: palettes are started afresh, candidates are measured after the test's
    /// changes, and the depth picture begins with this frame's view before Fill uses it. Without a
    /// picture nothing is left out for being behind something else.
    /// </summary>
    void Look(bool isForShadow = false, bool isPortrait = false, DepthPicture? hidden = null)
    {
        _palettes.Begin();
        var toClip = _eye.View * _eye.Projection;
        _candidates.Measure();
        hidden?.Begin(toClip, _eye.Near, 160, 90);
        _list.Fill(_candidates,
            new(new Frustum(toClip), _eye.Node.Position, _eye.LayerMask, _eye.LayerDistances, isForShadow, Subject: _eye.Subject, FloorBelow: 12,
                Opponent: _eye.Opponent, IsPortrait: isPortrait, Hidden: hidden), _palettes);
    }

    /// <summary>
    /// Without a material given, each thing gets one of its own and can't share a batch with
    /// others. Pass the same material where batching is what counts.
    /// </summary>
    static MeshRenderer Thing(Vector3 at, Material? material = null, Mesh? mesh = null)
    {
        var renderer = new Node("Thing") { Position = at }.Add<MeshRenderer>();
        (renderer.Mesh, renderer.Material) = (mesh ? mesh : Primitives.Cube, material ? material : new Material("QEL/Model"));
        return renderer;
    }

    [Fact]
    public void OnlyWhatTheCameraCanSeeIsDrawn()
    {
        _eye.Far = 1000;
        _eye.LayerMask = ~(1 << 29);
        _eye.LayerDistances[8] = 100;
        // Only this thing and the one on layer 8 at 90 remain. The others are behind, too far,
        // beside the view, switched off, on the masked layer, beyond the 100 of layer 8, without
        // material or destroyed.
        Thing(new(0, 0, 50));
        Thing(new(0, 0, -50));
        Thing(new(0, 0, 1100));
        Thing(new(200, 0, 50));
        Thing(new(0, 0, 50)).IsShown = false;
        Thing(new(0, 0, 50)).Node.SetActive(false);
        Thing(new(0, 0, 50)).Node.Layer = 29;
        Thing(new(0, 0, 90)).Node.Layer = 8;
        Thing(new(0, 0, 110)).Node.Layer = 8;
        var gone = Thing(new(0, 0, 50));
        gone.Material = null;
        EngineObject.Destroy(Thing(new(0, 0, 50)).Node);
        Look();
        Assert.Equal(2, _list.InstanceCount);

        // A whole region goes and comes back.
        var region = new Node("Region");
        // The children themselves stay active; only their parent is switched. The count goes from
        // 2 to 7 and no child has to be touched.
        for (int i = 0; i < 5; i++) Thing(new(i, 0, 60)).Node.SetParent(region);
        region.SetActive(false);
        Look();
        Assert.Equal(2, _list.InstanceCount);
        region.SetActive(true);
        Look();
        Assert.Equal(7, _list.InstanceCount);
    }

    [Fact]
    public void WhatAWallHidesIsLeftOutUntilTheWallLetsItBeSeen()
    {
        var wall = Thing(new(0, 0, 60), new("QEL/Model"));
        // The wall spans 40 in height, from -20 to 20. Seen from the eye at 0, a thing 32 high at
        // depth 90 crosses depth 60 at about 21, just above the edge; one 20 high crosses at about
        // 13 and is hidden.
        wall.Node.LocalScale = new(100, 40, 2);
        // Seen counts the wall as well: 1 is the wall alone and 2 is both. In the last step the
        // wall is switched off, so the 1 is the thing.
        var thing = Thing(new(0, 0, 90)).Node;
        (int Seen, Action Change)[] steps =
        [
            (1, () => { }),
            (2, () => thing.Position = new(0, 32, 90)),   // it looks over the wall
            (1, () => thing.Position = new(0, 20, 90)),
            (2, () => thing.Position = new(0, 0, 62)),   // it hangs on the wall
            (2, () => thing.Position = new(0, 0, 50)),
            (1, () => thing.Position = new(10, 0, 90)),
            (2, () => wall.Node.Position = new(80, 0, 60)),
            (1, () => wall.Node.Position = new(0, 0, 60)),
            (2, () => wall.Material!.Switch("_ALPHATEST_ON", true)),   // a lattice
            (1, () => wall.Material!.Switch("_ALPHATEST_ON", false)),
            (2, () => wall.Material!.Order = 3000),   // glass
            (1, () => wall.Material!.Order = 2000),
            (2, () => wall.Opacity = 0.5f),
            (1, () => wall.Opacity = null),
            (2, () => _eye.Subject = new(0, 0, 100)),   // a wall so thin gives way before him
            (1, () => _eye.Subject = new(0, 0, 40)),
            (1, () => wall.IsShown = false),
        ];
        var hidden = new DepthPicture();
        for (int i = 0; i < steps.Length; i++)
        {
            steps[i].Change();
            // The view is repeated without a change because the answer must also hold in the
            // frames after, when the list can go by what it saw before.
            for (int frame = 0; frame < 3; frame++) Look(hidden: hidden);
            // The step's number is compared along with the count only so that a failure names the
            // step.
            Assert.Equal((i, steps[i].Seen), (i, _list.InstanceCount));
        }
    }

    /// <summary>Things are measured once, until they change.</summary>
    [Fact]
    public void WhatHasStoodStillShowsEachChangeAtOnce()
    {
        _eye.LayerMask = ~(1 << 29);
        var street = new Node("Street");
        // Reshape moves the vertices in place, and Primitives.Cube is shared, so a copy is needed.
        var mesh = Primitives.Cube.Copy();
        var thing = Thing(new(0, 0, -50), null, mesh);
        thing.Node.SetParent(street);
        (int Seen, Action Change)[] steps =
        [
            (0, () => { }),
            (1, () => street.Position = new(0, 0, 100)),
            (0, () => thing.Node.Layer = 29),
            (1, () => thing.Node.Layer = 8),
            (0, () => thing.Node.LocalPosition = new(0, 0, -150)),
            (1, () => Reshape(new(0, 0, 100))),
            (0, () => thing.Mesh = Primitives.Cube),
            (1, () => thing.Mesh = mesh),
            (0, () => thing.IsShown = false),
            (0, () => Reshape(new(0, 0, -100))),
            (0, () => thing.IsShown = true),
            (1, () => thing.Node.LocalPosition = default),
            (0, () => EngineObject.Destroy(thing)),
        ];
        // Followed by depth: the street at 100 brings the thing from -50 to 50, and a local -150
        // puts it back at -50. Moving the vertices by 100 shows it again, until the plain cube
        // takes their place. The vertices are moved back while it is switched off, so it stays
        // unseen when switched on, and a local 0 finally puts it at 100.
        for (int i = 0; i < steps.Length; i++)
        {
            steps[i].Change();
            Look();
            Assert.Equal((i, steps[i].Seen), (i, _list.InstanceCount));
        }

        void Reshape(Vector3 shift)
        {
            for (int i = 0; i < mesh.Positions.Length; i++) mesh.Positions[i] += shift;
            // Writing into the array is nothing the mesh can notice by itself, so Apply has to
            // follow.
            mesh.Apply();
        }
    }

    [Fact]
    public void WhatHasStoodStillLooksAtOnceAsItsRendererSays()
    {
        Material other = new("QEL/Model");
        // At 50 the thing lies between the limits 20 and 100 set further down, so it shows the
        // sphere. From 35 the distance is 15 and the cube returns; from -60 it is 110, where the
        // null form means nothing is drawn.
        var thing = Thing(new(0, 0, 50));
        (Action Change, Func<bool> Shows)[] steps =
        [
            (() => thing.Tint = Color.Black, () => _list.Instances[0].Tint.X == 0),
            (() => thing.LampLight = 0.5f, () => _list.Instances[0].Extra.X == 0.5f),
            (() => thing.Node.LocalScale = new(-2, 1, 1), () => _list.Batches[0].IsMirrored && _list.Instances[0].X.X == -2),
            (() => thing.Material = other, () => _list.Batches[0].Material == other),
            (() => other.Order = 3000, () => (_list.BatchCount, _list.SolidCount) == (1, 0)),
            (() => other.Order = 2000, () => (_list.BatchCount, _list.SolidCount) == (1, 1)),
            (() => thing.SimplerForms = [new(20, Primitives.Sphere), new(100, null)], () => _list.Batches[0].Mesh == Primitives.Sphere),
            (() => _eye.Node.Position = new(0, 0, 35), () => _list.Batches[0].Mesh == Primitives.Cube),
            (() => _eye.Node.Position = new(0, 0, -60), () => _list.BatchCount == 0),
            (() => _eye.Node.Position = default, () => _list.Batches[0].Mesh == Primitives.Sphere),
            (() => thing.Opacity = 0.5f, () => _list.Batches[0].Opacity == 0.5f),
            (() => thing.Opacity = null, () => _list.Batches[0].Opacity == 1),
            (() => thing.Overrides.Set(Prop.BaseColor, Color.Black), () => _list.Batches[0].Overrides == thing.Overrides),
            (() => thing.Overrides.Clear(), () => _list.Batches[0].Overrides == null),
            (() => EngineObject.Destroy(other), () => _list.BatchCount == 0),
        ];
        for (int i = 0; i < steps.Length; i++)
        {
            steps[i].Change();
            // Three frames for each step: the change must show in the first one and not be lost
            // when later frames reuse what is known.
            for (int frame = 0; frame < 3; frame++)
            {
                Look();
                Assert.True(steps[i].Shows(), $"step {i}, frame {frame}");
            }
        }
        // The last step destroyed the material, and a thing without a living one isn't drawn, so
        // the shadow checks need a new one.
        thing.Material = new("QEL/Model");
        Look(isForShadow: true);
        Assert.Equal(1, _list.InstanceCount);
        thing.CastsShadow = false;
        Look(isForShadow: true);
        Assert.Equal(0, _list.InstanceCount);
    }

    [Fact]
    public void ABodyThatWasSeenShowsEachChangeAtOnce()
    {
        _eye.LayerMask = ~(1 << 29);
        var hip = new Node("hip") { Position = new(0, 0, 30) };
        Mesh[] meshes = [Primitives.Cube.Copy(), Primitives.Cube.Copy()];
        // An identity bind pose leaves the bone's own placing in the palette. Row Extra.Z is the
        // first of this body, and its W is the shift along X: 3 for the hip, 4 for the other bone.
        foreach (var mesh in meshes) mesh.BindPoses = [Matrix4x4.Identity];
        var body = new Node("body").Add<SkinnedRenderer>();
        body.Mesh = meshes[0];
        body.Material = new("QEL/Model");
        body.Bones = [hip];
        // Bounds count from the root bone. With the root at -50 the body is culled, although its
        // bones are in view; bounds from 70 to 90 before that root lie at 20 to 40 and bring it
        // back.
        body.RootBone = hip;
        (Action Change, Func<bool> Shows)[] steps =
        [
            (() => hip.Position = new(3, 0, 30), () => _palettes.Rows[(int)_list.Instances[0].Extra.Z].W == 3),
            (() => body.Bones = [new Node("other") { Position = new(4, 0, 30) }], () => _palettes.Rows[(int)_list.Instances[0].Extra.Z].W == 4),
            (() => body.Tint = Color.Black, () => _list.Instances[0].Tint.X == 0),
            (() => body.Mesh = meshes[1], () => _list.Batches[0].Mesh == meshes[1]),
            (() => body.SimplerForms = [new(5, null)], () => _list.BatchCount == 0),
            (() => body.SimplerForms = [], () => (_list.BatchCount, _list.FadedCount) == (1, 0)),
            (() => body.Opacity = 0.5f, () => (_list.BatchCount, _list.FadedCount, _list.Batches[0].Opacity) == (1, 1, 0.5f)),
            (() => body.Opacity = 0, () => _list.BatchCount == 0),
            (() => body.Opacity = 1, () => (_list.BatchCount, _list.FadedCount) == (1, 0)),
            (() => body.Overrides.Set(Prop.BaseColor, Color.Black), () => _list.Batches[0].Overrides == body.Overrides),
            (() => body.Overrides.Clear(), () => _list.Batches[0].Overrides == null),
            (() => body.Node.Layer = 29, () => _list.BatchCount == 0),
            (() => body.Node.Layer = 0, () => _list.BatchCount == 1),
            (() => body.RootBone = new Node("behind") { Position = new(0, 0, -50) }, () => _list.BatchCount == 0),
            (() => body.LocalBounds = new(new(-1, -1, 70), new(1, 1, 90)), () => _list.BatchCount == 1),
            (() => EngineObject.Destroy(meshes[1]), () => _list.BatchCount == 0),
        ];
        for (int i = 0; i < steps.Length; i++)
        {
            steps[i].Change();
            // The second frame catches a change that was seen once and then overwritten by what
            // was remembered.
            for (int frame = 0; frame < 2; frame++)
            {
                Look();
                Assert.True(steps[i].Shows(), $"step {i}, frame {frame}");
            }
        }
    }

    /// <summary>The more readily, the higher the number that the shaders get.</summary>
    [Theory]
    [InlineData(80, 40, 60, 0, false, 60)]   // a house
    [InlineData(120, 30, 50, 1, true)]   // a fence
    [InlineData(4, 30, 4, 0, false, 85)]   // what the hero holds
    [InlineData(4, 30, 4, 0, false, 160)]
    public void WhatStandsBeforeTheSubjectGivesWay(float wide, float high, float deep, float yields, bool isVeiled, float at = 40)
    {
        // The subject stands at 90. What the hero holds, at 85, is before him but too close to
        // give way, and at 160 it is behind him. The fence is low and wide and gets a 1, while the
        // house gets 0 and isn't veiled.
        Thing(new(0, 0, at)).Node.LocalScale = new(wide, high, deep);
        _eye.Subject = new(0, 0, 90);
        Look();
        Assert.Equal((isVeiled, yields), (_list.Batches[0].IsVeiled, _list.Instances[0].Extra.W));
    }

    [Fact]
    public void OnlyTheFloorStaysOfAHouseThatHasOpened()
    {
        var house = Thing(new(0, 0, 60));
        // The house reaches from -15 to 135 in depth, so both the eye and the subject are inside
        // it.
        house.Node.LocalScale = new(150, 60, 150);
        _eye.Subject = new(0, 0, 90);
        house.Opened = 0.5f;
        Look();
        // Half opened, the house is drawn twice: a fading part at 0.5 and one that stays at 1.
        // Sorting makes the check independent of their order.
        Assert.Equal([0.5f, 1], _list.Batches[.._list.BatchCount].Select(batch => batch.Opacity).Order());
        house.Opened = 1;
        Look();
        // Fully open, one veiled batch is left. Its -12 is the FloorBelow that Look passes, with
        // the sign turned.
        Assert.Equal((1, true, -12), (_list.BatchCount, _list.Batches[0].IsVeiled, _list.Instances[0].Extra.W));
    }

    /// <summary>A whole street's lanterns may be one mesh: each hides as much as one alone.</summary>
    [Fact]
    public void ARowOfPostsGivesWayAsOneOfThem()
    {
        var cube = Primitives.Cube;
        // The posts are 4 wide but stand 160 apart, so the box around the whole mesh would pass
        // for a large building. The eye looks through the empty middle.
        Vector3[] places = [new(-80, 0, -30), new(80, 0, -30), new(-80, 0, 30), new(80, 0, 30)];
        var lanterns = new Mesh("lanterns")
        {
            Positions = [.. places.SelectMany(place => cube.Positions.Select(p => place + p * new Vector3(4, 30, 4)))],
            Indices = [.. places.SelectMany((_, i) => cube.Indices.Select(at => at + i * cube.Positions.Length))],
        };
        lanterns.Apply();
        // The collider gets the same mesh, and further down it has to be known as posts too.
        Thing(new(0, 0, 40), null, lanterns).Node.Add<Collider>().SetMesh(lanterns);
        _eye.Subject = new(0, 0, 90);
        Look();
        // The 2 is higher than the 1 of the fence above, so posts give way more readily.
        Assert.Equal((true, 2), (_list.Batches[0].IsVeiled, _list.Instances[0].Extra.W));
        Assert.True(_candidates.All[0].Renderer.Node.Need<Collider>().IsPosts);
    }

    /// <summary>No stump stays, and no crown hangs in the air.</summary>
    [Fact]
    public void ATreeGivesWayAsAWhole()
    {
        var material = new Material("QEL/Model");
        // The subsurface value and the cut-out switch are what set this material apart from the
        // plain ones in the other tests.
        material.Set(Prop.Named("_SkinSubsurface"), 0.3f);
        material.Switch("_ALPHATEST_ON", true);
        var cube = Primitives.Cube;
        // The fir fills the whole cube, so its boughs reach the ground. It uses the arrays of the
        // shared cube, which is why the oak is changed only as a copy.
        var fir = new Mesh("fir") { Positions = cube.Positions, Indices = cube.Indices, SubMeshes = [new(0, cube.Indices.Length)] };
        var oak = fir.Copy();
        // Raises the lower half to the middle: -0.5 becomes 0 and 0.5 stays. At the scale of 70
        // the crown then reaches from the node's height to 35 above it, with the foot of the trunk
        // 35 below.
        for (int i = 0; i < oak.Positions.Length; i++) oak.Positions[i].Y = MathF.Max(oak.Positions[i].Y, 0);
        oak.Positions = [.. oak.Positions, new(0, -0.5f, 0)];   // the foot of its trunk
        fir.Apply();
        oak.Apply();
        var renderer = Thing(default, material, oak);
        var tree = renderer.Node;
        tree.LocalScale = new(60, 70, 60);
        _eye.Subject = new(0, 0, 90);

        // Moves the tree, looks, and returns its opacity. A tree that has faded entirely makes no
        // batch, which counts as 0.
        float LeftAt(Vector3 place)
        {
            tree.Position = place;
            Look();
            return _list.BatchCount == 0 ? 0 : _list.Batches[0].Opacity;
        }

        Assert.Equal(0, LeftAt(new(0, 0, 45)));
        Assert.Equal(0, LeftAt(new(12, -20, 45)));
        // At the edge of the sight line the tree fades by degrees, so it doesn't jump when the
        // subject walks past. The exact value is left open.
        Assert.InRange(LeftAt(new(28, -12, 45)), 0.01f, 0.99f);
        Assert.Equal(1, LeftAt(new(40, -12, 50)));
        Assert.Equal(0, LeftAt(new(36, -12, 18)));   // beside the eye it would fill half of the picture
        Assert.Equal(1, LeftAt(new(12, 30, 85)));   // beside the subject, who stands under its crown

        _eye.Opponent = new(new(80, 0, 130), 0, 0.75f);
        // The opponent's last value is the share that may go: 1 - 0.75 leaves 0.25. The tree is
        // aside of the line to the subject, so it gives way for the opponent alone.
        Assert.Equal(0.25f, LeftAt(new(60, -12, 95)));
        Assert.Equal(1, LeftAt(new(95, -12, 95)));
        _eye.Opponent = new(new(80, 0, 130), 15, 1);   // a giant
        // The same place kept its full opacity before. The 15 given for the giant makes the tree
        // reach into his line.
        Assert.Equal(0, LeftAt(new(95, -12, 95)));
        // Without an opponent the cases below depend on the subject alone again.
        _eye.Opponent = default;

        Assert.Equal(1, LeftAt(new(14, 24, 45)));
        // Every vertex but the last moves by 0.25, which is 15 at this scale, so the crown shifts
        // and the foot stays. The trunk then stands at the node, right before the subject, and
        // must be found by its foot and not by the middle of the bounds.
        for (int i = 0; i < oak.Positions.Length - 1; i++) oak.Positions[i].X -= 0.25f;
        oak.Apply();
        Assert.Equal(0, LeftAt(new(0, 24, 45)));   // the trunk stands far from the middle of all
        renderer.Mesh = fir;
        // At this same place the oak stayed, since its crown begins at 24. The fir reaches down to
        // -11 and covers the line.
        Assert.Equal(0, LeftAt(new(14, 24, 45)));   // its boughs reach down before the subject
    }

    /// <summary>
    /// The values are aside, ahead, height and radius; feet are at -13, the eye at 18 and the
    /// subject at 0. At 60 ahead the line of sight is 6 high, so a body of height 6, ending at -7,
    /// is looked over. At 45 the line is at 9 and a height of 20 ends at 7, yet that still hides: a
    /// small gap above the head isn't enough.
    /// </summary>
    [Theory]
    [InlineData(0, 45, 20, 8, true)]
    [InlineData(4, 60, 20, 8, true)]
    [InlineData(20, 45, 20, 8, false)]   // aside
    [InlineData(0, 85, 20, 5, false)]   // at arm's length
    [InlineData(0, 110, 60, 20, false)]   // behind
    [InlineData(0, 60, 6, 8, false)]   // the eye looks over it
    [InlineData(0, 2, 40, 8, true)]   // around the eye
    [InlineData(18, 8, 40, 8, true)]   // right beside it
    public void BodiesHideWhatIsBehindThem(float aside, float ahead, float height, float radius, bool hides) =>
        Assert.Equal(hides ? 1 : 0, Hiding.OfBody(new(aside, -13, ahead), height, radius, new(0, 18, 0), new(0, 0, 90)), 0.001f);

    /// <summary>Or what is behind would be missing in them.</summary>
    [Fact]
    public void FadedThingsAreDrawnAfterAllElse()
    {
        var material = new Material("QEL/Model");
        // Shares its material with the next thing, so only the opacity can part the two into
        // separate batches.
        Thing(new(0, 0, 30), material).Opacity = 0.5f;
        Thing(new(0, 0, 40), material).Opacity = 1;
        Thing(new(0, 0, 50), new Material("QEL/VfxAdditive"));
        Look(isPortrait: true);
        // A portrait has no faded batches at all.
        Assert.Equal((1, 0), (_list.SolidCount, _list.FadedCount));
        Look();
        // The last number in the order has to be the half-clear thing, even after the glowing one,
        // though its own material is a solid one.
        Assert.Equal((1, 1, 0.5f), (_list.SolidCount, _list.FadedCount, _list.Batches[_list.Order[^1]].Opacity));
    }

    /// <summary>No lantern and no half of an awning hangs in the air.</summary>
    [Theory]
    [InlineData(0, 45, 0)]
    [InlineData(12, 45, 0)]   // an arm of it reaches before the subject
    [InlineData(25, 45, 1)]
    [InlineData(16, 9, 0)]   // right before the eye
    [InlineData(14, 89, 1)]   // the subject leans on it
    [InlineData(28, 45, 0, 54)]   // a stall
    [InlineData(36, 15, 0, 54)]   // beside the eye
    [InlineData(45, 45, 1, 54)]
    public void WhatStandsAloneGivesWayAsAWhole(float x, float z, float left, float wide = 20)
    {
        // The edges decide: 20 wide at 12 spans 2 to 22 and still gives way, while at 25 it begins
        // at 15 and stays. The stall, 54 wide, gives way from 1 on but not from 18 on.
        Thing(new(x, 0, z)).Node.LocalScale = new(wide, 38, 6);
        Look();
        // Seen once without a subject, which proves that the subject is the reason when it
        // vanishes below.
        Assert.Equal(1, _list.InstanceCount);
        _eye.Subject = new(0, 0, 90);
        Look();
        Assert.Equal(left, _list.BatchCount == 0 ? 0 : _list.Batches[0].Opacity);
    }

    /// <summary>With a hole in it the rest would be a curtain across the picture.</summary>
    [Theory]
    [InlineData(8, 0)]
    [InlineData(24, 1)]   // the eye looks below it
    public void ALineOfFlagsGivesWayAsAWhole(float high, float left)
    {
        // The flags are 14 high: around 8 they hang from 1 to 15, around 24 from 17 to 31. The
        // second leaves enough room below for the line from the eye to the subject, both at 0.
        Thing(new(0, high, 45)).Node.LocalScale = new(120, 14, 14);
        _eye.Subject = new(0, 0, 90);
        Look();
        Assert.Equal(left, _list.BatchCount == 0 ? 0 : _list.Batches[0].Opacity);
    }

    [Fact]
    public void SolidThingsComeNearFirstAndClearOnesByOrderThenFarFirst()
    {
        // An order of 0 keeps what the shader brings with it.
        Material Of(string shader, int order = 0)
        {
            var material = new Material(shader);
            if (order > 0) material.Order = order;
            return material;
        }
        (string Name, float Far, Material Material)[] things =
        [
            ("land", 15, Of("QEL/Terrain")), ("clear near", 10, Of("QEL/VfxAlpha")), ("solid far", 80, Of("QEL/Model")),
            ("glow", 90, Of("QEL/VfxAdditive")), ("clear far", 60, Of("QEL/VfxAlpha")), ("cut-out", 5, Of("QEL/Model", 2450)),
            ("solid near", 20, Of("QEL/Model")),
            ("rain", 95, Of("QEL/VfxAlpha", 3120)), ("shell", 30, Of("QEL/EquipAuraShell")),
        ];
        foreach (var (name, far, material) in things)
        {
            Thing(new(0, 0, far), material);
            // Only the materials are named, since batches can be traced back to them and not to
            // the things.
            material.Name = name;
        }
        Look();
        // Depth counts only among equal orders: the land at 15 comes after the solid things at 80,
        // and the cut-out at 5 after the land. Rain is nearly the farthest of all, but its order
        // of 3120 puts it last.
        Assert.Equal(["solid near", "solid far", "land", "cut-out", "clear far", "clear near", "shell", "glow", "rain"],
            _list.Order.ToArray().Select(number => _list.Batches[number].Material.Name));
        Assert.Equal(4, _list.SolidCount);
        Look(isForShadow: true);
        // Only the four solid batches throw a shadow.
        Assert.Equal(4, _list.BatchCount);
    }

    [Fact]
    public void OfTheLandAroundTheEyeTheProcessorDrawsOnlyWhatIsSeen()
    {
        const int Cells = 64;
        // A grid of 65 by 65 points, 10 apart, with two triangles for each cell: 8192 triangles
        // and 24,576 indices. The last point of a row begins no cell, so the filter drops it.
        var land = new Mesh("land")
        {
            Positions = [.. Enumerable.Range(0, (Cells + 1) * (Cells + 1)).Select(i => new Vector3(i % (Cells + 1) * 10, 0, i / (Cells + 1) * 10))],
            Indices = [.. Enumerable.Range(0, Cells * (Cells + 1) - 1).Where(i => i % (Cells + 1) < Cells).SelectMany(
                i => (int[])[i, i + Cells + 1, i + Cells + 2, i, i + Cells + 2, i + 1])],
        };
        land.Apply();
        var triangles = land.Indices.Chunk(3).Select(t => (t[0], t[1], t[2])).ToHashSet();
        Patches.Gather(land);
        // Gather may change the order of the triangles, which the set overlooks, but not lose one
        // or turn its corners, which would flip its face.
        Assert.Equal(triangles, land.Indices.Chunk(3).Select(t => (t[0], t[1], t[2])).ToHashSet());

        _eye.Far = 200;   // mountains that begin before the end of sight are seen whole
        // Puts the middle of the land 20 below the eye, so most of it lies beside or behind.
        var shift = new Vector3(-320, -20, -320);
        Thing(shift, mesh: land);
        Look();
        Assert.True(_list.StretchesOf(_list.Batches[0]).IsEmpty);   // a graphics card gets all at once
        Look(hidden: new());
        var drawn = new HashSet<int>();
        // A stretch is a first index and a count. All of them are gathered, since the order in
        // which they come doesn't matter here.
        foreach (var (first, count) in _list.StretchesOf(_list.Batches[0])) drawn.UnionWith(Enumerable.Range(first, count));
        // At most half of the indices may be drawn, and the loop below proves that no visible
        // corner is among those left out.
        Assert.InRange(drawn.Count, 1, land.IndexCount / 2);
        for (int i = 0; i < land.IndexCount; i++)
        {
            var seen = _eye.WorldToViewport(land.Positions[land.Indices[i]] + shift);
            if (seen is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 1 }) Assert.Contains(i, drawn);
        }
    }

    [Fact]
    public void EqualThingsAreOneBatchUntilOneLooksDifferent()
    {
        var material = new Material("QEL/Model");
        var things = Enumerable.Range(0, 7).Select(i => Thing(new(i, 0, 30), material)).ToArray();
        // Tint and lamp light travel with the instance, so they don't split the batch. The
        // overrides, mirroring and other mesh further down do.
        things[1].Tint = new(1, 0, 0);
        things[2].LampLight = 0.5f;
        Look();
        Assert.Equal((1, 7), (_list.BatchCount, _list.Batches[0].Count));
        Assert.Single(_list.Instances[..7], one => one.Tint.Y == 0);
        Assert.Single(_list.Instances[..7], one => one.Extra.X == 0.5f);

        things[3].Overrides.Set(Prop.BaseColor, Color.Black);
        things[6].Overrides.Set(Prop.BaseColor, Color.Black);
        things[4].Node.LocalScale = new(-1, 1, 1);   // its faces turn the other way
        things[5].SimplerForms = [new(20, Primitives.Sphere), new(200, null)];
        Look();
        // Things 0, 1 and 2 stay together, and 3 and 6 share a batch because their overrides are
        // equal. The mirrored 4 and the sphere of 5, which is beyond its limit of 20, stand alone.
        Assert.Equal([1, 1, 2, 3], _list.Batches[.._list.BatchCount].Select(batch => batch.Count).Order());
        Look(isForShadow: true);   // a shadow is black whatever the colour
        // Overrides don't matter to a shadow, so 3 and 6 join the first three to make five.
        Assert.Equal([1, 1, 5], _list.Batches[.._list.BatchCount].Select(batch => batch.Count).Order());
        things[3].Overrides.Clear();
        things[5].Node.Position = new(0, 0, 400);
        Look();
        // Thing 3 is back with the first three, 6 keeps its override and 4 its mirroring. At 400
        // thing 5 is past its last limit of 200 and gone.
        Assert.Equal([1, 1, 4], _list.Batches[.._list.BatchCount].Select(batch => batch.Count).Order());
    }

    /// <summary>Also after one of them has moved with who carries it.</summary>
    [Fact]
    public void LightsOfOneMaterialAreOneDrawWhoeverCarriesThem()
    {
        Material shine = new("QEL/VfxAdditive"), other = new("QEL/VfxAdditive"), smoke = new("QEL/VfxAlpha");
        foreach (var (material, x) in new[] { (shine, 0), (shine, 4), (other, 0), (smoke, 0), (smoke, 4) })
        {
            var sheet = new Node("Light").Add<EffectQuads>();
            (sheet.Material, sheet.Shift) = (material, new(x, 0, 10));
            (sheet.Add().Centre, sheet.Add().Centre) = (new(0, 0, 40), new(1, 0, 40));
        }
        var flame = new Node("Flame").Add<LineRenderer>();
        flame.Material = shine;
        // With no width, all of the flame's vertices lie on its line at X = 9, so the positions
        // below come out exact.
        flame.StartWidth = 0;
        flame.EndWidth = 0;
        flame.SetPoints([new(9, 0, 40), new(9, 2, 40)]);
        Look();
        // One batch for the sheets and the flame of shine, one for the other material and two for
        // the smoke: clear smoke has to be sorted by distance, so its sheets stay apart.
        Assert.Equal(4, _list.BatchCount);
        int number = Array.FindIndex(_list.Batches, 0, _list.BatchCount, batch => batch.Material == shine);
        var (batch, from) = (_list.Batches[number], _list.Instances[_list.Batches[number].First]);
        // The first corner of every fourth vertex gives the quads: 0 and 1 from the first sheet, 4
        // and 5 from the one shifted by 4, and 9 from the flame. Mesh position and instance shift
        // only make sense added together.
        Assert.Equal([0, 1, 4, 5, 9], Enumerable.Range(0, batch.Mesh.VertexCount / 4).Select(i => batch.Mesh.Positions[i * 4].X + from.X.W));
        Assert.Equal(50, batch.Mesh.Positions[0].Z + from.Z.W);
    }

    [Fact]
    public void ArmourSharesThePaletteOfItsWearer()
    {
        Node[] bones = [new Node("hip") { Position = new(0, 0, 30) }, new Node("chest") { Position = new(0, 2, 30) }];
        // The chest's pose takes back its height of 2, as an inverse of where it stood when bound.
        Matrix4x4[] poses = [Matrix4x4.Identity, Matrix4x4.CreateTranslation(0, -2, 0)];
        void Wear(params Matrix4x4[] bindPoses)
        {
            var piece = new Node("piece").Add<SkinnedRenderer>();
            var mesh = new Mesh("piece") { Positions = Primitives.Cube.Positions, Indices = Primitives.Cube.Indices, BindPoses = bindPoses };
            mesh.Apply();
            piece.Mesh = mesh;
            piece.Material = new Material("QEL/Model");
            piece.Bones = bones;
            piece.RootBone = bones[0];
        }
        Wear(poses);
        // A new array with equal contents: sharing must go by the values, since each piece brings
        // its own mesh.
        Wear([.. poses]);
        Look();
        // Two bones of three rows each make 6, although two pieces are worn. The piece with other
        // poses then adds 6 more.
        Assert.Equal(2 * 3, _palettes.Count);
        Wear(Matrix4x4.Identity, Matrix4x4.Identity);
        Look();
        Assert.Equal(2 * 2 * 3, _palettes.Count);
        // Row 5 is the third row of the chest: the Z axis, with the bone's depth of 30 in W.
        Assert.Equal(new Vector4(0, 0, 1, 30), _palettes.Rows[5]);
    }
}
