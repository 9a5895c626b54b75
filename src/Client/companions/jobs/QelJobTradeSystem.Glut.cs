namespace Client;

// A market that has just got a whole load pays less for more of the same until that is sold. Only time that he plays counts: nobody gains by
// leaving.
public sealed partial class QelJobTradeSystem
{
    /// <summary>
    /// Who leads each load on to the next town finds the first one hungry again; who only goes to and fro takes other goods each time.
    /// </summary>
    const float SecondsACrate = 0.8f, LongestGlut = 1800;

    /// <summary>What is left of the gain where the shelves are full.</summary>
    const float LeastDemand = 0.3f;

    static List<QelGlut> Gluts => QelSaveProfileStore.Store.gluts;

    static QelGlut? GlutOf(QelSavedCharacter ch, int itemId, int cityId) =>
        Gluts.Find(glut => glut.itemId == itemId && glut.cityId == cityId && glut.characterName == ch.characterName);

    /// <summary>How long a town still has too much of what he sold there; zero when it pays in full.</summary>
    public static TimeSpan GlutLeft(QelSavedCharacter ch, int itemId, int cityId) => TimeSpan.FromSeconds(GlutOf(ch, itemId, cityId)?.seconds ?? 0);

    /// <summary>1 where nobody has sold it lately.</summary>
    internal static float DemandOf(QelSavedCharacter ch, int itemId, int cityId) =>
        float.Lerp(1, LeastDemand, (float)GlutLeft(ch, itemId, cityId).TotalSeconds / LongestGlut);

    static void FillMarket(QelSavedCharacter ch, QelTradeCargoEntry sold, int cityId)
    {
        if (sold.isStolen || sold.originCityId == cityId) return;
        var glut = GlutOf(ch, sold.itemId, cityId);
        if (glut == null) Gluts.Add(glut = new() { characterName = ch.characterName, itemId = sold.itemId, cityId = cityId });
        glut.seconds = MathF.Min(glut.seconds + SecondsACrate * sold.count, LongestGlut);
    }

    void TickMarkets()
    {
        if (Member is not { } ch) return;
        for (int i = Gluts.Count - 1; i >= 0; i--)
            if (Gluts[i].characterName == ch.characterName && (Gluts[i].seconds -= Clock.Delta) <= 0) Gluts.RemoveAt(i);
    }
}
