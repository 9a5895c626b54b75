namespace Client;

/// <summary>The companions of one kind that the player owns, and the one that a window shows.</summary>
readonly record struct OwnedCompanions(List<QelGameItemDef> All, QelGameItemDef? Shown, bool IsOut)
{
    /// <param name="ch">Whose.</param>
    /// <param name="outId">The one that is out; it comes first.</param>
    /// <param name="selectedId">What the window showed; becomes what it shows now.</param>
    public static OwnedCompanions CollectOwnedCosBySubType(QelSavedCharacter ch, CompanionKind kind, int outId, ref int selectedId)
    {
        var all = new List<QelGameItemDef>();
        Offer(outId);
        foreach (var entry in ch.inventory) Offer(entry.itemId);
        int selected = selectedId;
        var shown = all.Find(item => item.id == selected) ?? all.Find(item => item.id == outId) ?? all.FirstOrDefault();
        selectedId = shown?.id ?? 0;
        return new(all, shown, shown != null && shown.id == outId);

        void Offer(int id)
        {
            if (QelWorldDatabase.Instance.GetItem(id) is { slot: "pet" } item && QelCompanionController.KindOf(item) == kind && !all.Contains(item))
                all.Add(item);
        }
    }

    public int Place => Shown == null ? 0 : All.IndexOf(Shown);

    /// <summary>Behind the last comes the first.</summary>
    public int NextId => All[(Place + 1) % All.Count].id;
}
