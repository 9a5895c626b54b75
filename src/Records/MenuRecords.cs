/*
 * Holds the catalog behind several menus: collection books, fortresses, craft recipes, mall
 * entries and tablet formulas. It is plain data without checks, and the lists start empty rather
 * than null. As records compare arrays by reference, two catalogs with the same contents are not
 * equal.
 */
namespace Records;

public record QelMenuSystemsCatalogJson
{
    public QelCollectionBookThemeDef[] collectionBooks = [];
    public QelFortressDef[] fortresses = [];
    public QelCraftRecipeDef[] craftRecipes = [];
    public QelItemMallEntryDef[] itemMallEntries = [];
    public QelTabletFormulaDef[] tabletFormulas = [];
}

public record QelCollectionBookThemeDef
{
    public string themeCode = "", title = "", rewardDesc = "";
    public int degree;
    public QelCollectionBookItemDef[] items = [];
}

public record QelCollectionBookItemDef
{
    public int itemId;
    public string code = "", name = "";
    public int slot;
    public string icon = "";
}

public record QelFortressDef
{
    public int id;
    public string code = "", name = "";
    public int cityId;
    public int taxRate;   // percent
    public string ownerGuild = "", schedule = "";
    public int maxLevel;
    public int fee;
}

public record QelCraftRecipeDef
{
    public int id;
    public string name = "", category = "";
    /// <summary>
    /// The count starts at 0, not 1, so a recipe has to state it.
    /// </summary>
    public int resultItemId, resultCount;
    public int goldCost;
    public int degree;
    public int earthCost, waterCost, fireCost, windCost;
    public string tabletCode = "", desc = "";
    /// <summary>
    /// False by default: a recipe counts as needing no learning unless it says so.
    /// </summary>
    public bool requiresLearn;
    public int reqLevel;
    public int learnCostGold;
}

/// <summary>What an alchemy tablet makes, and out of what.</summary>
public record QelTabletFormulaDef
{
    /// <summary>
    /// Tablet and result are each given by code and by item id; change both together.
    /// </summary>
    public string tabletCode = "";
    public int tabletItemId;
    public string resultCode = "";
    public int resultItemId;
    public int degree;
    public int earthCost, waterCost, fireCost, windCost;
}

public record QelItemMallEntryDef
{
    public string tab = "";
    public int itemId;
    public string code = "";
    public int orimPrice;
    public int count;
}
