/*
 * Swaps the map cluster behind the screens and keeps built maps in _mapInstances by name.
 * ActivateMapCluster does it within one call, while ActivateMapClusterAsync passes through
 * MakeRoomFor, the loading of the template, Instancing, Keep and Wake, and reports shares from
 * 0.06 up to 0.82. Both set the flow state first and apply the atmosphere even when no map was
 * found. Instances are destroyed before their bundles are unloaded, and _mapLruOrder decides which
 * city may stay.
 */
namespace Client;

// The scenery of each screen is a map cluster. One is shown at a time; the last city stays ready behind it.
public sealed partial class QelGameFlowManager
{
    const double InstancingBudget = 0.12;   // seconds of a frame while nothing moves on the screen anyway

    readonly Dictionary<string, Node> _mapInstances = new(StringComparer.OrdinalIgnoreCase);
    readonly List<string> _mapLruOrder = [];   // the last one used stands last
    Node? _activeMapGo, _inactiveMapStage;
    string _activeMapClusterName = "";

    /// <summary>
    /// Turns a destroyed node into a plain null, so that callers can compare with null.
    /// </summary>
    public Node? ActiveMapRoot => _activeMapGo ? _activeMapGo : null;

    /// <summary>
    /// An empty name counts as a menu too; "outer_west" and "create_china" match by their words.
    /// </summary>
    static bool IsOuterOrMenuCluster(string clusterName) => clusterName.Length == 0
        || Array.Exists(["intro", "outer", "create"], word => clusterName.Has(word));

    /// <summary>
    /// An entry whose node was destroyed counts as missing, so the map is built anew.
    /// </summary>
    Node? CachedMap(string clusterName) => _mapInstances.TryGetValue(clusterName, out var map) && map ? map : null;

    void SetFlowState(QelFlowState state)
    {
        State = state;
        _buildTimeBadgeGo.SetActive(state != QelFlowState.InWorld);
    }

    /// <summary>At once, and without any other map kept.</summary>
    public void ActivateMapCluster(string clusterName, QelFlowState targetState)
    {
        SetFlowState(targetState);
        if (!_activeMapClusterName.Is(clusterName))
        {
            // Copied into an array first, because DropInstances removes entries from the same
            // dictionary.
            string[] others = [.. _mapInstances.Keys.Where(name => !name.Is(clusterName))];
            DropInstances(others);
            UnloadBundles(others);
            (_activeMapGo, _activeMapClusterName) = (null, clusterName);
        }
        _activeMapGo = CachedMap(clusterName);
        if (!_activeMapGo)
        {
            var template = QelDatabase.Instance.Catalog.GetMapPrefab(clusterName);
            if (template) _activeMapGo = Keep(clusterName, template, template.Instantiate());
        }
        if (_activeMapGo) _activeMapGo.SetActive(true);
        ApplyAtmosphere(targetState);
    }

    /// <summary>
    /// Only registers the map and wakes its scenery; showing it and moving it up in _mapLruOrder
    /// are left to the caller.
    /// </summary>
    Node Keep(string clusterName, Template template, Node map)
    {
        map.Name = "World_" + clusterName;
        _mapInstances[clusterName] = map;
        Scenery.Wake(template, map);
        return map;
    }

    /// <summary>
    /// Each name must be a key of _mapInstances, or the lookup throws.
    /// </summary>
    void DropInstances(IEnumerable<string> names)
    {
        foreach (string name in names)
        {
            Destroy(_mapInstances[name]);
            _mapInstances.Remove(name);
            _mapLruOrder.RemoveAll(other => other.Is(name));
        }
    }

    static void UnloadBundles(IEnumerable<string> names)
    {
        foreach (string name in names) QelDatabase.Instance.Catalog.UnloadMapBundle(name);
    }

    /// <summary>
    /// The same over many frames. A city gives a callback that switches off what lies far from the arrival before the map wakes up.
    /// </summary>
    public IEnumerator<Wait> ActivateMapClusterAsync(string clusterName, QelFlowState targetState, Action<string, float>? onStatus,
        Action<Node>? preActivateRegionCull)
    {
        SetFlowState(targetState);
        double begun = Clock.Live;
        if (!_activeMapClusterName.Is(clusterName)) yield return Wait.For(MakeRoomFor(clusterName, onStatus));
        var known = CachedMap(clusterName);
        if (known)
        {
            onStatus?.Invoke("Đang kích hoạt khu vực...", 0.68f);
            Wake(clusterName, known, preActivateRegionCull);
            ApplyAtmosphere(targetState);
            onStatus?.Invoke("Hoàn tất tải bản đồ!", 0.82f);
            Log.Info($"[QelLoadProf] Map '{clusterName}' CACHE HIT in {Since(begun)}ms");
            yield break;
        }

        Template? template = null;
        // Loading fills the bar from 0.08 to 0.52: half loaded gives 0.08 + 0.44 * 0.5 = 0.30.
        yield return Wait.For(QelDatabase.Instance.Catalog.GetMapPrefabAsync(clusterName,
            p => onStatus?.Invoke($"Đang tải bản đồ... {MathF.Round(p * 100)}%", 0.08f + 0.44f * p), found => template = found));
        string loading = Since(begun);
        // Without a template the screen goes on with no map. Nothing is cached, so the next
        // request for this cluster tries to load it again.
        if (!template)
        {
            ApplyAtmosphere(targetState);
            yield return Wait.Frame;
            yield break;
        }

        double building = Clock.Live;
        Node? made = null;
        yield return Wait.For(Instancing(template, onStatus, instance => made = instance));
        string built = Since(building);
        onStatus?.Invoke("Đang tối ưu vùng hiển thị...", 0.74f);
        var map = Keep(clusterName, template, made!);
        yield return Wait.Frame;
        double waking = Clock.Live;
        Wake(clusterName, map, preActivateRegionCull);
        Log.Info($"[QelLoadProf] Map '{clusterName}': bundle={loading}ms, inst={built}ms, cull+activate={Since(waking)}ms, total={Since(begun)}ms");
        ApplyAtmosphere(targetState);
        yield return Wait.Frame;
    }

    static string Since(double begun) => $"{(Clock.Live - begun) * 1000:F0}";

    /// <summary>
    /// The callback has to come before SetActive, so that what it switches off never wakes with the
    /// map. The cluster then counts as the last one used.
    /// </summary>
    void Wake(string clusterName, Node map, Action<Node>? preActivateRegionCull)
    {
        _activeMapGo = map;
        preActivateRegionCull?.Invoke(map);
        map.SetActive(true);
        TouchMapLru(clusterName);
    }

    /// <summary>Unloads before it loads: screens before the world never stay, and of the cities only the last.</summary>
    IEnumerator<Wait> MakeRoomFor(string clusterName, Action<string, float>? onStatus)
    {
        if (_activeMapGo) _activeMapGo.SetActive(false);
        var old = _mapInstances.Keys.Where(name => !name.Is(clusterName) && IsOuterOrMenuCluster(name)).ToList();
        // With A, B, C in order of use and D wanted, the reversed list is C, B, A; C is skipped
        // and stays, B and A go. If B is wanted, it is left out beforehand, so C stays and only A
        // goes.
        var cities = _mapLruOrder.Where(name => !name.Is(clusterName) && _mapInstances.ContainsKey(name) && !IsOuterOrMenuCluster(name));
        old.AddRange(cities.Reverse().Skip(1));
        if (old.Count > 0)
        {
            onStatus?.Invoke("Đang dọn bộ nhớ khu vực cũ...", 0.06f);
            DropInstances(old);
            yield return Wait.Frame;   // only now nothing uses the bundles any more
            UnloadBundles(old);
        }
        (_activeMapGo, _activeMapClusterName) = (null, clusterName);
    }

    IEnumerator<Wait> Instancing(Template template, Action<string, float>? onStatus, Action<Node> onDone)
    {
        const string Status = "Đang khởi tạo địa hình & kiến trúc...";
        onStatus?.Invoke(Status, 0.54f);
        // The budget is shared by all templates, so the old value is put back in the finally block
        // even when the making fails.
        double budget = Template.FrameBudget, begun = Clock.Live;
        Template.FrameBudget = InstancingBudget;
        Operation<Node> making;
        try
        {
            making = template.InstantiateOverFrames(EnsureInactiveMapStage());
            while (!making.IsDone)
            {
                // After one second eased is about 0.70, which gives 0.54 + 0.18 * 0.66, or about
                // 0.66. The factor 0.94 keeps the bar below 0.71, short of the 0.74 that follows.
                float eased = 1 - MathF.Exp((float)(-1.2 * (Clock.Live - begun)));   // moves on even while a large piece is made
                onStatus?.Invoke(Status, 0.54f + 0.18f * Math.Clamp(MathF.Max(making.Progress, eased) * 0.94f, 0, 1));
                yield return Wait.Frame;
            }
        }
        finally
        {
            Template.FrameBudget = budget;
        }
        // If the making over frames failed, the map is made in one go, at the price of a long
        // frame.
        var instance = making.Error == null ? making.Result : template.Instantiate(EnsureInactiveMapStage());
        // Switched off itself before it leaves the sleeping stage; otherwise it would wake on
        // leaving, before the far regions are culled.
        instance.SetActive(false);
        instance.SetParent(null, keepWorldPose: false);
        onDone(instance);
    }

    /// <summary>What is made below it sleeps until it is taken out.</summary>
    Node EnsureInactiveMapStage()
    {
        if (_inactiveMapStage) return _inactiveMapStage;
        _inactiveMapStage = new Node("__InactiveMapStage");
        _inactiveMapStage.SetActive(false);
        return _inactiveMapStage;
    }

    /// <summary>
    /// Moves the name to the end without doubling it: A, B becomes B, A when A is used again. Only
    /// Wake calls this, so only maps shown by the asynchronous way are listed.
    /// </summary>
    void TouchMapLru(string clusterName)
    {
        if (clusterName.Length == 0) return;
        _mapLruOrder.RemoveAll(name => name.Is(clusterName));
        _mapLruOrder.Add(clusterName);
    }
}
