namespace Client;

static class Nearby
{
    /// <summary>The nearest of those that are meant, or null.</summary>
    /// <param name="within">Whoever is as far or farther does not count.</param>
    /// <param name="isLevel">Height makes nobody farther.</param>
    public static T? Nearest<T>(this List<T> all, Vector3 place, float within, Predicate<T> isMeant, bool isLevel = false) where T : Component
    {
        T? nearest = null;
        foreach (var one in all)
        {
            if (!one) continue;
            var apart = one.Node.Position - place;
            if (isLevel) apart.Y = 0;
            float away = apart.Length();
            if (away < within && isMeant(one)) (nearest, within) = (one, away);
        }
        return nearest;
    }
}
