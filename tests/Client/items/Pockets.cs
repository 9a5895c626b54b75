namespace Client.Tests;

/// <summary>A character with things in the bag, in a world without pictures and with the game's real items. Chance does what the test says.</summary>
sealed class Pockets : IDisposable
{
    readonly CatalogWorld _catalogs;

    public QelWorldManager World { get; }
    public QelSavedCharacter Hero { get; }

    public Pockets(CatalogWorld? catalogs = null, QelRace race = QelRace.China, int level = 1)
    {
        _catalogs = catalogs ?? CatalogWorld.Real();
        QelSaveProfileStore.Store.characters.Add(Hero = new() { characterName = "Lan Anh", race = (int)race, level = level, Gold = 100_000 });
        World = BareWorld.With(Hero);
        Hero.inventory.Clear();
    }

    public static QelGameItemDef Item(string code) => QelWorldDatabase.Instance.GetItemByCode("ITEM_" + code) ?? throw new ArgumentException(code);

    /// <summary>Its place in the bag.</summary>
    public int Put(string code, int count = 1, int optLevel = 0)
    {
        Hero.inventory.Add(new() { itemId = Item(code).id, count = count, optLevel = optLevel });
        return Hero.inventory.Count - 1;
    }

    /// <summary>Leaves so many entries free.</summary>
    public void Fill(int free = 0)
    {
        while (Hero.inventory.Count < QelWorldManager.GetEffectiveMaxInventorySlots(Hero) - free) Put("CH_SWORD_01_A");
    }

    public int Count(string code) => Hero.inventory.Where(entry => entry.itemId == Item(code).id).Sum(entry => entry.count);

    /// <summary>The character as it would be saved: a refusal leaves it as it was.</summary>
    public string Written => FieldJson.WriteText(Hero);

    /// <summary>What the screen says to the player now.</summary>
    public string Told
    {
        get
        {
            List<TextBlock> texts = [];
            World.Hud.HudRoot.Collect(texts);
            return string.Join('\n', texts.Select(text => text.Text));
        }
    }

    /// <summary>The next numbers that chance gives; the last one goes on.</summary>
    public static void Dice(params double[] numbers)
    {
        int next = 0;
        Rng.Source = () => numbers[Math.Min(next++, numbers.Length - 1)];
    }

    public void Dispose() => _catalogs.Dispose();
}
