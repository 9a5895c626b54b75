/*
 * Holds the catalogs behind several menus: collection books, fortresses, recipes, mall offers and
 * tablet formulas. They are read with the world section, and the public members go through World
 * so that the first use triggers the reading. LoadMenuSystems trims the lists in place against the
 * item index, which LoadItems must have filled before. Fortresses stay as read.
 */
namespace Client;

public sealed partial class QelWorldDatabase
{
    QelMenuSystemsCatalogJson _menuSystems = new();
    Dictionary<string, QelTabletFormulaDef> _tabletByCode = [];

    public QelCollectionBookThemeDef[] CollectionBooks => World._menuSystems.collectionBooks;
    public QelFortressDef[] Fortresses => World._menuSystems.fortresses;
    public QelCraftRecipeDef[] CraftRecipes => World._menuSystems.craftRecipes;
    public QelItemMallEntryDef[] ItemMallEntries => World._menuSystems.itemMallEntries;

    void LoadMenuSystems()
    {
        _menuSystems = LoadJson<QelMenuSystemsCatalogJson>("QEL/Data/menu_systems_catalog") ?? new();
        _menuSystems.collectionBooks = Keep(_menuSystems.collectionBooks, theme => theme.degree <= ActiveMaxDegree);
        _menuSystems.craftRecipes = Keep(_menuSystems.craftRecipes,
            recipe => recipe.degree <= ActiveMaxDegree && recipe.reqLevel <= ActiveLevelCap && IsNoneOrAllowed(recipe.resultItemId));
        // An offer has to name a kept item; unlike a recipe or a tablet, it does not pass with an
        // id below 1.
        _menuSystems.itemMallEntries = Keep(_menuSystems.itemMallEntries, offer => _itemsById.ContainsKey(offer.itemId));
        _menuSystems.tabletFormulas = Keep(_menuSystems.tabletFormulas, tablet => tablet.tabletCode.Length > 0
            && tablet.degree <= ActiveMaxDegree && IsNoneOrAllowed(tablet.tabletItemId) && IsNoneOrAllowed(tablet.resultItemId));
        _tabletByCode = ByCode(_menuSystems.tabletFormulas, tablet => tablet.tabletCode);
    }

    /// <summary>
    /// Ids below 1 stand for no item and pass. A recipe with result 0 stays, while one whose result
    /// the item filter removed goes.
    /// </summary>
    bool IsNoneOrAllowed(int itemId) => itemId < 1 || _itemsById.ContainsKey(itemId);

    public QelTabletFormulaDef? GetTabletFormula(string? tabletCode) => Find(World._tabletByCode, tabletCode);
}
