namespace GameData;

/// <summary>
/// What things bring to somebody who works them up, with all recipes learned, and sells the best that comes of them. All four elements of a degree
/// are worth the same: they come together and are used together.
/// </summary>
public sealed class Worth
{
    const string VoidRondo = "ITEM_ETC_ARCHEMY_RONDO_01";

    readonly Dictionary<int, double> _of;
    readonly double[] _element = new double[Curve.Degrees + 1];

    /// <param name="sells">What a shop pays for one.</param>
    public Worth(Func<Item, double> sells)
    {
        _of = Items.All.ToDictionary(item => item.id, sells);
        for (int degree = 1; degree <= Curve.Degrees; degree++) _element[degree] = _of[Items.Get($"ITEM_ETC_ARCHEMY_ELEMENT_EARTH_{degree:00}").id];
        while (WorkUp()) { }
    }

    public double Of(int itemId) => _of[itemId];
    public double Element(int degree) => _element[degree];

    /// <summary>False when nothing brings more than before.</summary>
    bool WorkUp()
    {
        bool changed = false;
        foreach (var recipe in Workshop.Recipes)
            Raise(ref _element[recipe.degree], _of[recipe.resultItemId] * recipe.resultCount
                / (recipe.earthCost + recipe.waterCost + recipe.fireCost + recipe.windCost));
        foreach (var element in Items.All.Where(item => item.code.Contains("ARCHEMY_ELEMENT_"))) Set(element.id, _element[element.degree]);
        foreach (var tablet in Workshop.Formulas)
            Set(tablet.tabletItemId, _of[tablet.resultItemId]
                - (tablet.earthCost + tablet.waterCost + tablet.fireCost + tablet.windCost) * _element[tablet.degree]);
        foreach (var remains in Workshop.ByProducts)
            Set(Items.Get(remains.code).id, (remains.earth + remains.water + remains.fire + remains.wind) * remains.ratePct / 100.0
                * _element[remains.degree] - remains.voidRondo * Items.Get(VoidRondo).price);
        return changed;

        void Set(int id, double worth)
        {
            double now = _of[id];
            Raise(ref now, worth);
            _of[id] = now;
        }

        void Raise(ref double now, double worth)
        {
            if (worth <= now + 0.001) return;
            now = worth;
            changed = true;
        }
    }
}
