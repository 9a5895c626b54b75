namespace Client;

// Reading a model and making it round takes longer than a picture may: it happens in the background while the creature is still far away.
public sealed partial class QelMobGraphicsEnhancer
{
    /// <summary>By model; null for one that is made when it is needed.</summary>
    sealed class Preparations : Dictionary<string, Operation?>;

    /// <summary>Begins the work, or asks how it stands: true as soon as creatures of that model can appear at once. Never waits.</summary>
    public static bool Prepare(string model)
    {
        var known = HostState<Preparations>.Value;
        if (known.TryGetValue(model, out var work)) return work is not { IsDone: false };
        var catalog = QelDatabase.Instance.Catalog;
        if (catalog.IsModelBundleReady(model)) known[model] = catalog.ReadModelAhead(model, RoundAll);
        else catalog.RequestPrewarmModelBundleAsync(model);
        return false;
    }

    static void RoundAll(Template creature)
    {
        if (Quality.Current.Level == 0) return;
        foreach (var node in creature.Nodes) foreach (var part in node.Parts) if (part is SkinPart skin) Round(creature.Meshes[skin.Mesh]);
    }
}
