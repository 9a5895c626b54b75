namespace Client;

// What stands on a map mostly brings its colliders along. Where one is missing, it is made when the region becomes solid.
sealed partial class MapRegions
{
    /// <summary>Makes the colliders of all props around a place exist now.</summary>
    public void FlushSolidCollidersAround(Vector3 place, float radius)
    {
        foreach (var bucket in _regionBuckets)
            if (bucket.isActive && !bucket.solidCollidersEnsured && bucket.DistanceTo(place) <= radius)
                EnsureBucketMissingSolidColliders(bucket, int.MaxValue);
    }

    /// <summary>Looks at so many more of a region's props; true when none is left.</summary>
    static bool EnsureBucketMissingSolidColliders(QelRegionStreamBucket? b, int maxPropsThisSlice)
    {
        if (b == null || !b.propsGo || b.solidCollidersEnsured) return true;
        int count = b.propsGo.ChildCount;
        for (int left = maxPropsThisSlice; b.solidColliderCursor < count; b.solidColliderCursor++, left--)
        {
            if (left <= 0) return false;
            var prop = b.propsGo.Children[b.solidColliderCursor];
            b.solidCollidersAddedAny |= SolidKinds.IsTreePropName(prop.Name) ? MissingSolids.AddTrunk(prop) : MissingSolids.Add(prop);
        }
        b.solidCollidersEnsured = true;
        if (b.solidCollidersAddedAny) b.propColliders = null;   // collected anew when next asked for
        b.solidCollidersAddedAny = false;
        return true;
    }
}
