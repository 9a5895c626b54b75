namespace Client;

/// <summary>
/// The part of a map that streaming leaves alone: its sky goes with the eye, its mists and drifting lights turn to it, small plants grow around
/// it. Sits on the map's node "Scenery".
/// </summary>
public sealed class Scenery : Component
{
    const float MistsSeenTo = 5200, LightsSeenTo = 2500;
    const int OverWater = 3068;   // clouds are seen from above, and haze with them: no lake may lie on them
    const float Stride = 1;   // of the eye: until then nobody sees that mists and lights don't turn to it

    static readonly Prop Scroll = Prop.Named("_Scroll");

    SceneryData _data = new();
    Node? _sky;
    (Renderer Renderer, float Height)[] _shownAbove = [];
    [AllowNull] SheetCloud _clouds, _mists, _glows, _lights;
    SmallPlants? _plants;
    SkyClouds? _skyClouds;
    Vector3 _turnedTo = new(float.PositiveInfinity);

    /// <summary>Wakes the scenery of a finished instance of a map.</summary>
    public static Scenery? Wake(Template map, Node instance)
    {
        var node = instance.Find("Scenery");
        if (!node) return null;
        var scenery = node.Add<Scenery>();
        scenery.Take(map, SceneryData.Read(map.Data));
        Flock.Wake(node, instance);
        return scenery;
    }

    public static Scenery? Of(Node? map)
    {
        var node = map ? map.Find("Scenery") : null;
        return node ? node.Get<Scenery>() : null;
    }

    public SceneryData Data => _data;

    /// <summary>Stars and moon came with the map.</summary>
    public bool HasPaintedSky => _sky && _sky.ChildCount > 0;

    void Take(Template map, SceneryData data)
    {
        _data = data;
        BurningFires.Light(Node, map.Materials);
        FillBasin();
        _sky = Node.Find("Sky");
        _shownAbove = [.. data.ShownAbove.Select(s => (Node.FindDeep(map.Nodes[s.Node].Name)!.Need<Renderer>(), s.Height))];
        foreach (var node in map.Nodes)
            if (node.Name.StartsWith(SceneryData.Disc)) Node.FindDeep(node.Name)!.Add<QelBillboardFaceCamera>();
        int clouds = data.Mists.Count(m => m.IsCloud);
        _clouds = Cloud("Clouds", "QEL/Sprite", data.CloudPicture, OverWater + 1, clouds);
        if (!HasPaintedSky && !data.IsBelowEarth) _skyClouds = new(Cloud("SkyClouds", "QEL/Sprite", data.CloudPicture, 2980, SkyClouds.Most)!);
        _glows = Cloud("Haze", "QEL/Sprite", data.MistPicture, clouds > 0 ? OverWater : 2991, data.Mists.Count(m => !m.IsCloud && !m.TakesLight));
        _mists = Cloud("Mists", "QEL/Model", data.MistPicture, 3060, data.Mists.Count(m => m.TakesLight));
        _lights = Cloud("Lights", "QEL/VfxAdditive", data.LightPicture, 3100, data.Lights.Length);
        if (data.Plants.Plants.Length > 0) _plants = new(new Node("Plants", Node), data.Plants, Picture(data.Plants.Picture));
    }

    /// <summary>
    /// The basin in a town has no bed that could be seen through its water. Where there is a pond, the pool lies under a waterfall.
    /// </summary>
    void FillBasin()
    {
        var water = Node.Find("pond_water");
        if (!water) water = Node.Find("pool_water");
        if (!water) return;
        var renderer = water.Need<Renderer>();
        var filled = new Material(renderer.Materials[0]!);   // rivers share it
        filled.Set(Scroll, filled.GetVector(Scroll) with { Z = 1 });
        renderer.Materials = [filled];
    }

    SheetCloud? Cloud(string name, string shader, string picture, int order, int count) => count == 0 ? null
        : new(new Node(name, Node), new Material(shader) { MainTexture = Picture(picture), Order = order }, count, takesLight: shader == "QEL/Model");

    static Texture? Picture(string name)
    {
        int colon = name.IndexOf(':');
        var bundle = colon < 0 ? null : BundleStore.Find(name[..colon]);
        return bundle ? bundle.Load<Texture>(name[(colon + 1)..]) : null;
    }

    protected override void LateTick()
    {
        var camera = Camera.Main;
        if (!camera) return;
        _plants?.Show(camera);
        var eye = camera.Node.Position;
        if (_sky) _sky.Position = eye;
        var flow = QelGameFlowManager.Instance;
        if (flow) _skyClouds?.Show(camera, flow.SunLight);
        if (Vector3.DistanceSquared(eye, _turnedTo) > Stride * Stride) TurnTo(eye);
    }

    void TurnTo(Vector3 eye)
    {
        _turnedTo = eye;
        foreach (var (renderer, height) in _shownAbove) renderer.IsShown = eye.Y > height;
        foreach (ref readonly var mist in _data.Mists.AsSpan())
        {
            float far = Vector3.Distance(mist.At, eye);
            if (eye.Y <= mist.ShownAbove || far is < 40 or > MistsSeenTo) continue;
            float clear = Ease(mist.Size.X * 0.6f, mist.Size.X * 1.8f, far) * Ease(MistsSeenTo, MistsSeenTo * 0.7f, far);
            var cloud = mist.IsCloud ? _clouds : mist.TakesLight ? _mists : _glows;
            cloud.Put(mist.At, mist.Size, mist.Color with { W = mist.Color.W * clear }, mist.Picture);
        }
        foreach (ref readonly var light in _data.Lights.AsSpan())
            if (Vector3.DistanceSquared(light.At, eye) < LightsSeenTo * LightsSeenTo)
                _lights.Put(light.At, new(light.Size), new(light.Color, 1), new(0, 0, 1));
        _clouds?.Show(eye);
        _glows?.Show(eye);
        _mists?.Show(eye);
        _lights?.Show(eye);
    }

    static float Ease(float from, float to, float x) => Scalar.SmoothStep(0, 1, (x - from) / (to - from));
}
