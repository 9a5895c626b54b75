/*
 * Builds a course of solid blocks, sends a SolidWalker along it and questions its counters
 * afterwards. The walker moves in Tick; the Companion on the eye calls Look in LateTick, so camera
 * and ray follow the place reached in that frame. Both draw into the walker's HitMarks: its Tick
 * begins the set, and Look adds the ray's hits and finishes it.
 */
namespace Gallery;

/// <summary>
/// Somebody walks a course by the queries alone: along a wall, round pillars, up the stairs, over a bridge and down a ramp. What the queries
/// report is drawn: where he is stopped, what is under his feet, what a long ray meets.
/// </summary>
sealed class SolidStage : Exhibit
{
    /// <summary>
    /// The points lie at height 0 even where the course is high, because the walker ignores their
    /// Y. The first leg runs into the wall on purpose: the checks want slides.
    /// </summary>
    static readonly Vector3[] Way =
        [new(-130, 0, -20), new(-70, 0, 40), new(-28, 0, 8), new(20, 0, 0), new(100, 0, 0), new(190, 0, 20), new(250, 0, -10)];

    static readonly Color Stone = new(0.72f, 0.68f, 0.58f), Wood = new(0.5f, 0.33f, 0.2f), Leaf = new(0.45f, 0.55f, 0.33f),
        Red = new(0.66f, 0.22f, 0.16f), Water = new(0.3f, 0.42f, 0.5f);

    sealed class Companion : Component
    {
        public Action Follow = () => { };
        protected override void LateTick() => Follow();
    }

    readonly List<Hit> _hits = [];
    SolidWalker _walker = null!;
    LineRenderer _ray = null!;
    Node _eye = null!;

    protected override void Show()
    {
        var air = Atmosphere.Current;
        air.FogColor = new(0.72f, 0.83f, 0.92f);
        air.FogStart = 300;
        air.FogEnd = 1500;
        _eye = new Node("Eye");
        _eye.Add<Camera>().MakeMain();
        _eye.Add<Companion>().Follow = Look;
        var sun = new Node("Sun") { Rotation = Angles.Euler(48, -35, 0) }.Add<Light>();
        sun.Color = new(1, 0.93f, 0.8f);
        sun.Intensity = 2.6f;
        sun.Shadow = ShadowKind.Soft;
        Quality.Current.ShadowDistance = 500;
        MakeCourse();

        _walker = Blocks.Put("Walker", Primitives.Capsule, default, new(4.3f, 8, 4.3f), new(0.2f, 0.45f, 0.8f)).Node.Add<SolidWalker>();
        // Before this call his way is empty and he counts as arrived; Follow also puts his feet at
        // the first point.
        _walker.Follow(Way);
        var glass = _walker.Node.Need<MeshRenderer>().Material!;
        (glass.Order, glass.Color) = (3000, glass.Color.WithAlpha(0.55f));   // the hits at his feet and sides show through
        _ray = new Node("Ray").Add<LineRenderer>();
        _ray.Material = new Material("QEL/Sprite") { Color = new(1, 0.85f, 0.2f) };
        (_ray.StartWidth, _ray.EndWidth) = (0.35f, 0.35f);

        Step("from the start", () => _walker.Follow(Way));
        Check("he is stopped by the wall and slides on", () => _walker.Slides > 10);
        // Tower tops and bridge deck lie at 20, so more than 19 means that he got up there.
        Check("he climbs the stairs", () => _walker.Highest > 19);
        Check("he crosses the bridge", () => _walker.Node.Position.X > 150);
        Check("he comes down and arrives", () => _walker.HasArrived && _walker.Feet.Y < 1);
    }

    /// <summary>
    /// Heights must fit together: the ground ends at x = 40 and begins again at 140, and between
    /// them the ravine's top is at -40. Stairs, towers and bridge meet at height 20 to cross it.
    /// </summary>
    static void MakeCourse()
    {
        Solid("Ground", new(-120, -25, 0), new(320, 50, 600), Leaf);
        Solid("Ground", new(340, -25, 0), new(400, 50, 600), Leaf);
        Solid("Ravine", new(90, -45, 0), new(110, 10, 600), Water);
        Solid("Wall", new(-108, 9, 12), new(60, 18, 4), Stone, turn: -38);
        for (int i = 0; i < 3; i++) Solid("Pillar", new(-62 + i * 14, 12, 20 - i * 3), new(6, 12, 6), Red, Primitives.Cylinder);
        // The centre lies at half the height, so each stair rests on 0 and the tops are 5, 10, 15
        // and 20. The rise of 5 must stay within the walker's HighestStep of 7.
        for (int i = 0; i < 4; i++) Solid("Stair", new(12 + i * 7, i * 2.5f + 2.5f, 0), new(7, i * 5 + 5, 30), Stone);
        Solid("Tower", new(45, -12, 0), new(17, 64, 34), Stone);
        Solid("Bridge", new(97.5f, 19, 0), new(88, 2, 14), Wood);
        Solid("Rail", new(97.5f, 23, 7.5f), new(88, 5, 1), Wood);
        Solid("Rail", new(97.5f, 23, -7.5f), new(88, 5, 1), Wood);
        Solid("Tower", new(150, -12, 0), new(17, 64, 34), Stone);
        // Its upper end comes to about 9 + 32 * sin 18 + 1 = 19.9, near the tower's top, and its
        // lower end almost to the ground.
        Solid("Ramp", new(187, 9, 0), new(64, 2, 30), Stone, tilt: 18);
        Solid("Egg", new(222, 7, 4), new(16, 20, 16), Red, Primitives.Sphere);
    }

    static void Solid(string name, Vector3 at, Vector3 size, Color color, Mesh? mesh = null, float turn = 0, float tilt = 0)
    {
        var node = Blocks.Put(name, mesh ? mesh : Primitives.Cube, at, size, color).Node;
        // The minus makes a positive tilt lower the end towards +X, the way he walks.
        node.Rotation = Angles.Euler(0, turn, -tilt);
        var collider = node.Add<Collider>();
        if (mesh) collider.SetMesh(mesh);
    }

    /// <summary>The eye goes beside him; the yellow ray goes through everything ahead of him.</summary>
    void Look()
    {
        var at = _walker.Feet;
        _eye.Position = at + new Vector3(-34, 36, -56);
        _eye.LookAt(at + new Vector3(12, 6, 0));
        var from = at + new Vector3(0, 12, 0);
        Physics.Ray(from, _walker.Heading, 300, _hits);
        _ray.SetPoints([from, from + _walker.Heading * 300]);
        for (int i = 0; i < _hits.Count; i++) _walker.Marks.Put(_hits[i], new(1, 0.85f, 0.2f));
        // Must follow the last Put of the frame, since it hides the marks not used so far.
        _walker.Marks.Finish();
    }
}
