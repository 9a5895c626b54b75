namespace Client;

// Bushes stop nobody who walks, but nobody is put down in one: he would fight and fall unseen.
sealed partial class MapRegions
{
    public bool IsInBush(Vector3 place)
    {
        foreach (var bucket in _regionBuckets)
        {
            if (!bucket.propsGo || bucket.DistanceTo(place) > 0) continue;
            foreach (var (middle, reach) in bucket.bushes ??= BushesOf(bucket.propsGo)) if (FlatWay.Distance(middle, place) < reach) return true;
        }
        return false;
    }

    static List<(Vector3 Middle, float Reach)> BushesOf(Node props)
    {
        const float Beside = 3;
        List<(Vector3, float)> bushes = [];
        foreach (var prop in props.Children)
            if (prop.Name.Has("bush") && prop.Get<MeshRenderer>() is var bush && bush)
                bushes.Add((bush.Bounds.Centre, (bush.Bounds.Size.X + bush.Bounds.Size.Z) / 4 + Beside));
        return bushes;
    }
}
