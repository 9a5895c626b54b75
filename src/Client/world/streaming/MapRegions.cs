/*
 * Shows and hides the squares of a map as the player moves, and makes the props on the nearer ones
 * solid. IndexActiveMapRegions has to run first: it pairs ground and props into buckets, without
 * which a pass does nothing. UpdateRegionStreaming then measures each bucket's distance and either
 * hands it to ActivateRegionBucket at once or queues it for PumpPendingOuterRegions. A second
 * queue holds regions whose missing colliders are still to be made. Both methods go by the flags
 * in the buckets, so a queue entry that is out of date is recognised when its turn comes.
 */
namespace Client;

/// <summary>The map, of which only the hero's surroundings are drawn and solid. Regions that are not urgent come one a frame.</summary>
sealed partial class MapRegions
{
    /// <summary>
    /// The two Keep distances stop flicker at the edge: with a sight of 3200 a region appears at
    /// 3200, but once active it stays until 3950.
    /// </summary>
    const float StreamStep = 160, KeepRegions = 750, KeepProps = 450, SolidTo = 2200, UrgentTo = 1350;
    /// <summary>
    /// The pump grants this much to each of its two queues, so a frame may spend it twice, plus
    /// whatever the last step runs over.
    /// </summary>
    const double PumpSeconds = 0.002;

    readonly List<QelRegionStreamBucket> _regionBuckets = [];
    /// <summary>
    /// The same bucket may be queued several times, since passes don't look whether it already
    /// waits. The pump drops entries whose work is done.
    /// </summary>
    readonly Queue<QelRegionStreamBucket> _pendingOuterVisualRegions = [], _pendingSolidColliderRegions = [];
    Vector3? _lastStreamPos;
    /// <summary>
    /// Set by each pass that isn't skipped and read by the pump, which has no camera at hand to
    /// work it out.
    /// </summary>
    float _lastPropDistance = 2400;

    /// <summary>The next pass looks at all regions, however near the last one was.</summary>
    public void Forget()
    {
        _pendingOuterVisualRegions.Clear();
        _pendingSolidColliderRegions.Clear();
        _lastStreamPos = null;
    }

    public void IndexActiveMapRegions(Node? map, QelCityDef city)
    {
        // New buckets start with collidersActive true. Colliders left disabled here would later be
        // taken for enabled, and SetBucketPropColliders would skip them.
        foreach (var left in _regionBuckets) if (left.propsGo) SetBucketPropColliders(left, true);   // the map may be kept for a return
        _regionBuckets.Clear();
        if (!map) return;
        // Ground "Region_3_5" and props "PropReg_3_5" end up in the same bucket (3, 5). Either may
        // be missing, so both nodes stay nullable.
        foreach (var (rx, ry, node) in RegionsIn(map.Find("Terrain"), "Region_")) BucketOf(rx, ry).terrainGo = node;
        foreach (var (rx, ry, node) in RegionsIn(map.Find("Props"), "PropReg_")) BucketOf(rx, ry).propsGo = node;
        foreach (var bucket in _regionBuckets)
        {
            // The corner with the smallest X and Z, from which DistanceTo measures. Without ground
            // it follows from the numbers: rx 12 with originRx 10 gives X = 2 * Size.
            var corner = bucket.terrainGo ? bucket.terrainGo.LocalPosition
                : new Vector3(bucket.rx - city.originRx, 0, bucket.ry - city.originRy) * QelRegionStreamBucket.Size;
            (bucket.minX, bucket.minZ) = (corner.X, corner.Z);
            // The flags start from what the nodes show now, because the next pass treats active
            // regions differently from hidden ones.
            bucket.isActive = bucket.terrainGo && bucket.terrainGo.IsActiveSelf;
            bucket.propsActive = bucket.propsGo && bucket.propsGo.IsActiveSelf;
        }
    }

    static IEnumerable<(int, int, Node)> RegionsIn(Node? parent, string prefix)
    {
        if (!parent) yield break;
        foreach (var child in parent.Children)
        {
            // Children with another prefix get an empty array and so fail the length check below,
            // as do names without two whole numbers.
            string[] parts = child.Name.StartsWith(prefix, StringComparison.Ordinal) ? child.Name.Split('_') : [];
            if (parts.Length > 2 && int.TryParse(parts[1], out int rx) && int.TryParse(parts[2], out int ry)) yield return (rx, ry, child);
        }
    }

    QelRegionStreamBucket BucketOf(int rx, int ry)
    {
        var bucket = _regionBuckets.Find(b => b.rx == rx && b.ry == ry);
        if (bucket == null) _regionBuckets.Add(bucket = new() { rx = rx, ry = ry });
        return bucket;
    }

    /// <summary>How far regions are seen, and how far what stands on them is.</summary>
    static (float Sight, float Props) StreamDistances(float farClip)
    {
        // A missing camera arrives as 0 and counts as 6000, like any far plane up to 1000. The
        // props' share is clamped as well: a sight of 5000 gives 2200, while 5800 would give 2552
        // and is cut to 2350.
        float sight = Math.Clamp(((farClip > 1000 ? farClip : 6000) + 650) * QelWorldWindowsUI.OptBgSightMultiplier, 3200, 5800);
        return (sight, Math.Clamp(0.44f * sight, 1650, 2350));
    }

    /// <param name="focus">Where the player stands, or will.</param>
    /// <param name="force">All regions are looked at, however little the player moved.</param>
    /// <param name="initialFastPass">On arrival: only what lies near comes at once, and with all its colliders.</param>
    public void UpdateRegionStreaming(Vector3 focus, bool force, bool initialFastPass)
    {
        // Force skips only the check of the distance walked; without buckets there is nothing to
        // do either way. After Forget the last place is null, so the pass runs too.
        if (_regionBuckets.Count == 0 || !force && _lastStreamPos is { } last && FlatWay.Distance(focus, last) < StreamStep) return;
        _lastStreamPos = focus;
        var camera = QelGameFlowManager.GetCachedMainCamera();
        (float sight, float props) = StreamDistances(camera ? camera.Far : 0);
        _lastPropDistance = props;
        if (initialFastPass)
        {
            // What was queued around the old place would otherwise come before the regions around
            // the new one.
            _pendingOuterVisualRegions.Clear();
            _pendingSolidColliderRegions.Clear();
        }
        List<(float Distance, QelRegionStreamBucket Bucket)>? later = null;
        foreach (var bucket in _regionBuckets)
        {
            float d = bucket.DistanceTo(focus);
            // A forced pass ignores the margins, so regions beyond the plain distances go at once.
            bool isNear = d <= sight + (!force && bucket.isActive ? KeepRegions : 0);
            bool wantsProps = d <= props + (!force && bucket.propsActive ? KeepProps : 0), wantsSolid = wantsProps && d <= SolidTo;
            // With a sight of 4000 props reach 1760. On an ordinary pass a hidden region at 3000
            // waits, while one at 1500 comes at once because it must be solid. On arrival the
            // limit is UrgentTo alone, and a forced pass without arrival lets nothing wait.
            bool waits = initialFastPass ? d > UrgentTo : !force && !bucket.isActive && !wantsSolid;
            // On arrival even a visible region that has to wait is switched off, since the pump
            // passes over active ones and would never set its props and colliders for the new
            // place.
            if (!isNear || waits && initialFastPass) SwitchOff(bucket);
            if (isNear && waits) (later ??= []).Add((d, bucket));
            else if (isNear) ActivateRegionBucket(bucket, wantsProps, wantsSolid, syncSolidCollidersNow: initialFastPass);
        }
        if (later == null) return;
        // Nearest first within this pass; entries left from earlier passes keep their place ahead.
        later.Sort((a, b) => a.Distance.CompareTo(b.Distance));
        foreach (var (_, bucket) in later) _pendingOuterVisualRegions.Enqueue(bucket);
    }

    /// <summary>
    /// The colliders' own switches are not touched, so collidersActive still holds when the region
    /// returns.
    /// </summary>
    static void SwitchOff(QelRegionStreamBucket bucket)
    {
        (bucket.isActive, bucket.propsActive) = (false, false);
        if (bucket.terrainGo) bucket.terrainGo.SetActive(false);
        if (bucket.propsGo) bucket.propsGo.SetActive(false);
    }

    /// <summary>
    /// Brings one region into the wanted state, whether it was hidden or visible before. A region
    /// without props ends after its ground.
    /// </summary>
    void ActivateRegionBucket(QelRegionStreamBucket bucket, bool enableProps, bool enablePropColliders, bool syncSolidCollidersNow)
    {
        bucket.isActive = true;
        if (bucket.terrainGo) bucket.terrainGo.SetActive(true);
        bucket.propsActive = enableProps && bucket.propsGo;
        if (!bucket.propsGo) return;
        if (bucket.propsActive)
        {
            if (enablePropColliders && !bucket.solidCollidersEnsured)
            {
                // On arrival the player may stand among these props at once, so all are done now.
                // Otherwise the pump does them in slices.
                if (syncSolidCollidersNow) EnsureBucketMissingSolidColliders(bucket, int.MaxValue);
                else _pendingSolidColliderRegions.Enqueue(bucket);
            }
            SetBucketPropColliders(bucket, enablePropColliders);
            SmallProps.OptimizeRegionPropsOnce(bucket);
        }
        // Comes last, so that shadows, layers and collider switches are set before the props
        // appear.
        bucket.propsGo.SetActive(bucket.propsActive);
    }

    static void SetBucketPropColliders(QelRegionStreamBucket bucket, bool enable)
    {
        // The flag saves walking through all colliders on each pass; it is only right as long as
        // they are switched here.
        if (bucket.collidersActive == enable) return;
        bucket.collidersActive = enable;
        // While a region is done in slices, the list may still hold mesh colliders that AddTrunk
        // has destroyed; those are skipped.
        foreach (var collider in CollidersOf(bucket)) if (collider) collider.IsEnabled = enable;
    }

    /// <summary>
    /// Collected once and kept until EnsureBucketMissingSolidColliders has added some and sets the
    /// list to null. The bucket must have props when nothing is kept.
    /// </summary>
    static List<Collider> CollidersOf(QelRegionStreamBucket bucket)
    {
        if (bucket.propColliders != null) return bucket.propColliders;
        bucket.propColliders = [];
        bucket.propsGo!.Collect(bucket.propColliders, alsoInactive: true);
        return bucket.propColliders;
    }

    /// <summary>In each frame some of what is not urgent.</summary>
    public void PumpPendingOuterRegions(Vector3 focus, int maxPerFrame)
    {
        // A region stays at the head until it is finished: 50 props take three slices of 20, 20
        // and 10. One whose props were hidden meanwhile is dropped; its cursor remains, so it goes
        // on from there when activated again.
        double until = Clock.Live + PumpSeconds;
        while (_pendingSolidColliderRegions.TryPeek(out var solid) && Clock.Live < until)
            if (solid.solidCollidersEnsured || !solid.propsActive || EnsureBucketMissingSolidColliders(solid, 20))
                _pendingSolidColliderRegions.Dequeue();

        until = Clock.Live + PumpSeconds;
        for (int made = 0; made < maxPerFrame && Clock.Live < until && _pendingOuterVisualRegions.TryDequeue(out var next);)
        {
            // A later pass may have activated it already. Such entries don't count towards
            // maxPerFrame.
            if (next.isActive) continue;
            // Measured anew, because the player may have moved since the region was queued.
            float d = next.DistanceTo(focus);
            bool wantsProps = d <= _lastPropDistance;
            ActivateRegionBucket(next, wantsProps, wantsProps && d <= SolidTo, syncSolidCollidersNow: false);
            made++;
        }
    }
}
