namespace Client;

// Packs that nobody has come near to yet still show on the map.
public sealed partial class QelWorldManager
{
    /// <summary>Adds places of monsters that are not shown in the world until the list holds <paramref name="maxCount"/>.</summary>
    public void FillUnawakenedMobRadarPositions(Vector3 focusPos, float maxDist, List<Vector3> outPositions, int maxCount)
    {
        for (int k = 0; k < _mobStreamPacks.Count && outPositions.Count < maxCount; k++)
        {
            var pack = _mobStreamPacks[k];
            if (pack.active || pack.IsUnique || pack.DistanceTo(focusPos) > maxDist) continue;
            float radius = pack.spawn.radius > 10 ? Math.Clamp(0.55f * pack.spawn.radius, 18, 95) : 38;
            outPositions.Add(pack.centerPos);
            for (int n = 1; n < Math.Min(pack.spawn.count, LargestPack) && outPositions.Count < maxCount; n++)
            {
                outPositions.Add(pack.centerPos + FlatWay.At(k * 0.71f + n * GoldenAngle) * (radius * (0.45f + 0.14f * n)));
            }
        }
    }
}
