namespace Client;

/// <summary>
/// A piece that stays on its wearer while it is worked on: he never stands without it, and sees it shine at once. An alchemist only works on what
/// lies in the bag, so that is where it is for the moment of the deed.
/// </summary>
sealed class WornPiece
{
    readonly QelSavedCharacter _wearer;
    QelItemInstanceMeta? _noted;

    public WornPiece(QelSavedCharacter wearer, string slot)
    {
        (_wearer, Slot, _noted) = (wearer, slot, WornItems.MetaAt(wearer, slot));
        Entry = WornItems.EntryOf(WornItems.IdAt(wearer, slot), _noted);
    }

    public string Slot { get; }

    /// <summary>As it would lie in the bag.</summary>
    public QelInvItemEntry Entry { get; }

    /// <summary>False once he has taken it off, or changed it for another.</summary>
    public bool IsWorn => WornItems.IdAt(_wearer, Slot) == Entry.itemId && WornItems.MetaAt(_wearer, Slot) == _noted;

    public AlchemyOutcome Lend(Func<AlchemyOutcome> deed)
    {
        int kind = Entry.itemId;
        WornItems.TakeMeta(_wearer, Slot);
        WornItems.IdAt(_wearer, Slot) = 0;
        _wearer.inventory.Add(Entry);
        var outcome = deed();
        bool isBroken = !_wearer.inventory.Contains(Entry), hasOutgrownHim = Entry.itemId != kind
            && !GearRules.ValidateEquipCompatibility(_wearer, QelWorldDatabase.Instance.GetItem(Entry.itemId), out _);
        if (isBroken || hasOutgrownHim) return outcome;
        _wearer.inventory.Remove(Entry);
        PutOn();
        return outcome;
    }

    void PutOn()
    {
        WornItems.IdAt(_wearer, Slot) = Entry.itemId;
        WornItems.SetMeta(_wearer, Slot, Entry);
        _noted = WornItems.MetaAt(_wearer, Slot)!;
        Entry.magicOpts = _noted.magicOpts;   // repairs go on spending there, and must not be taken back by the next work
    }
}
