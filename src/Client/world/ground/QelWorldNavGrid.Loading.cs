namespace Client;

// Each cluster's grid is read once and kept.
public sealed partial class QelWorldNavGrid
{
    sealed class Loaded
    {
        public readonly Dictionary<string, QelWorldNavGrid> ByCluster = new(StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>Null when there is no usable grid: the world then does without.</summary>
    public static QelWorldNavGrid? LoadForCluster(string? clusterName)
    {
        if (string.IsNullOrEmpty(clusterName)) return null;
        var loaded = HostState<Loaded>.Value.ByCluster;
        if (loaded.TryGetValue(clusterName, out var grid)) return grid;
        byte[]? bytes = Resources.Load<byte[]>($"QEL/Data/NavGrids/{clusterName}.nav");
        if (bytes == null || !TryRead(clusterName, bytes, out grid)) return null;
        return loaded[clusterName] = grid;
    }
}
