namespace Client;

/// <summary>What leaves a bag and what comes in (a transaction). Ask first whether it fits: then all of it happens, else nothing does.</summary>
/// <param name="owner">Whose bag it is.</param>
/// <param name="newPlaces">Entries that the bag gains with the deal.</param>
sealed class BagDeal(QelSavedCharacter owner, int newPlaces = 0)
{
    readonly Dictionary<QelInvItemEntry, int> _leaving = [];
    readonly List<QelInvItemEntry> _coming = [];

    int Left(QelInvItemEntry entry) => Math.Max(entry.count, 1) - _leaving.GetValueOrDefault(entry);

    /// <summary>False, and nothing is taken, when the entry holds less.</summary>
    public bool Take(QelInvItemEntry entry, int count = 1)
    {
        if (Left(entry) < count) return false;
        if (count > 0) _leaving[entry] = _leaving.GetValueOrDefault(entry) + count;
        return true;
    }

    /// <summary>Out of all stacks of that item, the last first. False, and nothing is taken, when there is less.</summary>
    public bool Take(string code, int count)
    {
        if (count < 1) return true;
        if (QelWorldDatabase.Instance.GetItemByCode(code) is not { } item) return false;
        var stacks = owner.inventory.FindAll(entry => entry.itemId == item.id && entry.count > 0);
        if (stacks.Sum(entry => (long)Left(entry)) < count) return false;
        for (int i = stacks.Count - 1; count > 0; i--)
        {
            int taken = Math.Min(Left(stacks[i]), count);
            Take(stacks[i], taken);
            count -= taken;
        }
        return true;
    }

    /// <summary>Nothing for an item that does not exist.</summary>
    public void Give(QelGameItemDef? item, int count)
    {
        if (item != null && count > 0) Give(new QelInvItemEntry { itemId = item.id, count = count });
    }

    public void Give(QelInvItemEntry entry) => _coming.Add(entry);

    /// <summary>How many entries the bag will have.</summary>
    public int EntriesAfter
    {
        get
        {
            var kinds = owner.inventory.FindAll(entry => Left(entry) > 0).ConvertAll(entry => entry.itemId);
            foreach (var entry in _coming)
                if (!QelWorldDatabase.Instance.Stacks(entry.itemId) || !kinds.Contains(entry.itemId)) kinds.Add(entry.itemId);
            return kinds.Count;
        }
    }

    /// <summary>A bag that is too full already may keep what it has.</summary>
    public bool Fits => EntriesAfter <= Math.Max(QelWorldManager.GetEffectiveMaxInventorySlots(owner) + newPlaces, owner.inventory.Count);

    public void Close()
    {
        foreach (var (entry, count) in _leaving)
        {
            entry.count = Left(entry);
            if (entry.count < 1) owner.inventory.Remove(entry);
        }
        foreach (var entry in _coming) QelWorldDatabase.Instance.Put(owner.inventory, entry);
        _leaving.Clear();
        _coming.Clear();
    }
}
