/*
 * Holds the colour tables for armour and picks one set of five colours from them. For takes the
 * row by east or west and kind, then the entry by degree, and for women swaps in one colour from a
 * second table. Armour.Set asks once for each suit and hands the result to both the dressing
 * recipe and the signs, so the two match. Nearly all colours pass through Of, which dulls them a
 * little. Static fields are set in the order they are written, so the named metals must stay above
 * the tables that use them.
 */
namespace Humans;

/// <summary>Colours of one look: plates or main cloth, cloth below, trim, thread or gold, leather.</summary>
public sealed record Dyes(Vector3 Main, Vector3 Cloth, Vector3 Trim, Vector3 Gold, Vector3 Hide)
{
    /// <summary>Dyed by hand, never quite pure.</summary>
    public static Vector3 Of(float r, float g, float b)
    {
        // The weights add up to 1, so this is a brightness in the same range as the channels, and
        // a pure grey comes out of Of as it went in: 0.47 three times stays 0.47. Green counts
        // most and blue least.
        float grey = 0.3f * r + 0.6f * g + 0.1f * b;
        // Each channel moves 14 percent of the way to that grey. For the crimson 0.50, 0.09, 0.08
        // the grey is 0.212, and the result is about 0.46, 0.107, 0.099: red falls, the others
        // rise, and the brightness stays the same. A colour given as a plain vector, such as
        // GoldPlate, skips this step and keeps its full strength.
        return Vector3.Lerp(new(r, g, b), new(grey), 0.14f);
    }

    /// <summary>
    /// These stand above the tables for a reason: a table built before them would read zero vectors
    /// and turn its metal black without any error. The tables scale them by degree to make a metal
    /// duller or brighter. Brass comes out of Of as about 0.68, 0.54, 0.35, and Brass * 1.2 as
    /// about 0.82, 0.65, 0.43. The factor is applied after the dulling and nothing clamps it, so a
    /// new factor should be checked against the largest channel; Silver passes 1 in blue from about
    /// 1.18 on.
    /// </summary>
    public static readonly Vector3 Brass = Of(0.70f, 0.54f, 0.32f), Silver = Of(0.80f, 0.82f, 0.86f);

    /// <summary>Deeper than they look in the bag: daylight burns bright gold out to cream.</summary>
    public static readonly Vector3 Gilt = new(0.82f, 0.59f, 0.23f), GoldPlate = new(0.68f, 0.47f, 0.16f);

    /// <summary>
    /// Only the degree of the look is read here, nothing else of the rank. The tables hold all six
    /// pairs of east or west with Heavy, Light and Cloth; a new Kind needs a row for both sides in
    /// Looks and in Hers, or the lookup throws.
    /// </summary>
    public static Dyes For(bool east, Kind kind, Rank look, bool female)
    {
        // Degrees count from 1 and the arrays from 0, so degree 4, the first jade one, is entry 3.
        // Each row has eight entries, which makes 1 to 8 the valid range; 0 or 9 throws instead of
        // falling back to a neighbour.
        int degree = look.Degree - 1;
        // The order within a row is the order of the degrees, so putting an entry in the middle
        // shifts the colours of all later ones. For east, Light and degree 5 this is entry 4,
        // whose main colour is the azure made from 0.20, 0.30, 0.46.
        var d = Looks[(east, kind)][degree];
        // Men get the record from the table itself, not a copy. That works because its colours are
        // fixed once it is made; a variant has to be made through with, as below.
        if (!female) return d;
        // Heavy armour keeps its metal in Main, so only the cloth below changes; in the other
        // kinds Main is the cloth that shows most, and that one changes. East, Heavy, degree 7
        // keeps its crimson plates, while the cloth goes from a near black to the blue made from
        // 0.15, 0.22, 0.38. East, Cloth, degree 4 gets a lighter jade in Main and keeps the cloth
        // below. Trim, gold and hide are the same for both sexes. Hers is indexed by the same
        // degree, so its rows must stay as long as those in Looks.
        return kind == Kind.Heavy ? d with { Cloth = Hers[(east, kind)][degree] } : d with { Main = Hers[(east, kind)][degree] };
    }

    /// <summary>
    /// By degree, in the colour that the stuff is called by: jade, azure, violet, crimson and gold from the fourth on. So neighbours are as unlike as
    /// night and day, and nobody takes one for the next.
    /// </summary>
    static readonly Dictionary<(bool, Kind), Dyes[]> Looks = new()
    {
        [(true, Kind.Heavy)] = [
            new(Of(0.47f, 0.47f, 0.47f), Of(0.50f, 0.27f, 0.18f), Of(0.60f, 0.17f, 0.12f), Brass, Of(0.36f, 0.23f, 0.15f)),
            new(Of(0.52f, 0.34f, 0.19f), Of(0.24f, 0.32f, 0.26f), Of(0.17f, 0.27f, 0.20f), Brass * 1.1f, Of(0.30f, 0.19f, 0.12f)),
            new(Of(0.40f, 0.42f, 0.46f), Of(0.66f, 0.52f, 0.28f), Of(0.70f, 0.55f, 0.28f), Silver * 0.8f, Of(0.22f, 0.16f, 0.13f)),
            new(Of(0.44f, 0.51f, 0.60f), Of(0.17f, 0.34f, 0.28f), Of(0.14f, 0.26f, 0.22f), Brass * 1.1f, Of(0.16f, 0.13f, 0.12f)),
            new(Of(0.19f, 0.33f, 0.60f), Of(0.74f, 0.74f, 0.72f), Of(0.13f, 0.20f, 0.40f), Silver * 0.95f, Of(0.18f, 0.15f, 0.16f)),
            new(Of(0.30f, 0.17f, 0.40f), Of(0.66f, 0.60f, 0.52f), Of(0.34f, 0.16f, 0.40f), Gilt * 0.9f, Of(0.15f, 0.10f, 0.14f)),
            new(Of(0.48f, 0.08f, 0.07f), Of(0.13f, 0.12f, 0.14f), Of(0.10f, 0.09f, 0.10f), Gilt, Of(0.13f, 0.09f, 0.09f)),
            new(GoldPlate, Of(0.80f, 0.76f, 0.68f), Of(0.44f, 0.08f, 0.10f), Gilt * 1.05f, Of(0.40f, 0.09f, 0.09f))
        ],
        [(true, Kind.Light)] = [
            new(Of(0.68f, 0.62f, 0.51f), Of(0.37f, 0.44f, 0.52f), Of(0.32f, 0.25f, 0.20f), Of(0.70f, 0.62f, 0.46f), Of(0.32f, 0.20f, 0.13f)),
            new(Of(0.50f, 0.31f, 0.19f), Of(0.36f, 0.36f, 0.28f), Of(0.20f, 0.26f, 0.18f), Brass * 1.2f, Of(0.24f, 0.16f, 0.11f)),
            new(Of(0.43f, 0.43f, 0.45f), Of(0.24f, 0.31f, 0.38f), Of(0.66f, 0.60f, 0.50f), Silver * 0.8f, Of(0.20f, 0.17f, 0.16f)),
            new(Of(0.20f, 0.31f, 0.22f), Of(0.62f, 0.50f, 0.30f), Of(0.34f, 0.17f, 0.10f), Brass * 1.2f, Of(0.26f, 0.16f, 0.11f)),
            new(Of(0.20f, 0.30f, 0.46f), Of(0.56f, 0.56f, 0.56f), Of(0.62f, 0.62f, 0.60f), Silver, Of(0.17f, 0.15f, 0.18f)),
            new(Of(0.31f, 0.18f, 0.40f), Of(0.20f, 0.17f, 0.17f), Of(0.13f, 0.12f, 0.13f), Gilt * 0.9f, Of(0.14f, 0.11f, 0.11f)),
            new(Of(0.50f, 0.09f, 0.08f), Of(0.20f, 0.15f, 0.16f), Of(0.14f, 0.10f, 0.11f), Gilt, Of(0.19f, 0.12f, 0.12f)),
            new(Of(0.76f, 0.57f, 0.27f), Of(0.40f, 0.09f, 0.10f), Of(0.46f, 0.08f, 0.10f), Gilt * 1.05f, Of(0.42f, 0.12f, 0.10f))
        ],
        [(true, Kind.Cloth)] = [
            new(Of(0.52f, 0.60f, 0.62f), Of(0.82f, 0.80f, 0.74f), Of(0.22f, 0.30f, 0.36f), Of(0.84f, 0.78f, 0.60f), Of(0.20f, 0.22f, 0.26f)),
            new(Of(0.62f, 0.44f, 0.29f), Of(0.80f, 0.72f, 0.58f), Of(0.40f, 0.20f, 0.12f), Of(0.90f, 0.78f, 0.50f), Of(0.26f, 0.17f, 0.12f)),
            new(Of(0.80f, 0.76f, 0.70f), Of(0.56f, 0.50f, 0.46f), Of(0.26f, 0.24f, 0.28f), Silver * 0.9f, Of(0.18f, 0.17f, 0.19f)),
            new(Of(0.13f, 0.42f, 0.30f), Of(0.82f, 0.80f, 0.66f), Of(0.34f, 0.14f, 0.12f), Brass * 1.2f, Of(0.14f, 0.16f, 0.14f)),
            new(Of(0.14f, 0.32f, 0.62f), Of(0.80f, 0.82f, 0.84f), Of(0.12f, 0.15f, 0.30f), Gilt * 0.9f, Of(0.12f, 0.14f, 0.22f)),
            new(Of(0.36f, 0.20f, 0.48f), Of(0.80f, 0.78f, 0.78f), Of(0.60f, 0.57f, 0.62f), Silver, Of(0.18f, 0.13f, 0.22f)),
            new(Of(0.58f, 0.07f, 0.09f), Of(0.86f, 0.80f, 0.70f), Of(0.15f, 0.11f, 0.14f), Gilt, Of(0.14f, 0.10f, 0.12f)),
            new(Of(0.76f, 0.57f, 0.27f), Of(0.12f, 0.22f, 0.42f), Of(0.12f, 0.18f, 0.36f), Gilt * 1.05f, Of(0.12f, 0.13f, 0.20f))
        ],
        [(false, Kind.Heavy)] = [
            new(Of(0.50f, 0.50f, 0.51f), Of(0.24f, 0.30f, 0.38f), Of(0.30f, 0.26f, 0.22f), Brass * 0.8f, Of(0.26f, 0.17f, 0.11f)),
            new(Of(0.60f, 0.42f, 0.25f), Of(0.28f, 0.34f, 0.20f), Of(0.20f, 0.22f, 0.14f), Brass * 1.1f, Of(0.26f, 0.17f, 0.11f)),
            new(Of(0.40f, 0.42f, 0.45f), Of(0.62f, 0.44f, 0.18f), Of(0.24f, 0.18f, 0.12f), Silver * 0.9f, Of(0.20f, 0.15f, 0.12f)),
            new(Of(0.44f, 0.51f, 0.61f), Of(0.16f, 0.34f, 0.24f), Of(0.14f, 0.22f, 0.18f), Brass * 1.2f, Of(0.22f, 0.13f, 0.09f)),
            new(Of(0.24f, 0.36f, 0.58f), Of(0.78f, 0.76f, 0.70f), Of(0.16f, 0.24f, 0.42f), Silver, Of(0.18f, 0.16f, 0.18f)),
            new(Of(0.31f, 0.18f, 0.42f), Of(0.16f, 0.12f, 0.20f), Of(0.16f, 0.10f, 0.20f), Gilt * 0.95f, Of(0.15f, 0.11f, 0.14f)),
            new(Of(0.50f, 0.09f, 0.08f), Of(0.14f, 0.12f, 0.15f), Of(0.13f, 0.10f, 0.12f), Gilt, Of(0.20f, 0.10f, 0.09f)),
            new(GoldPlate, Of(0.54f, 0.08f, 0.10f), Of(0.80f, 0.76f, 0.68f), Gilt * 1.1f, Of(0.32f, 0.10f, 0.09f))
        ],
        [(false, Kind.Light)] = [
            new(Of(0.66f, 0.58f, 0.45f), Of(0.40f, 0.30f, 0.22f), Of(0.38f, 0.42f, 0.30f), Of(0.68f, 0.58f, 0.42f), Of(0.27f, 0.17f, 0.11f)),
            new(Of(0.48f, 0.30f, 0.17f), Of(0.72f, 0.64f, 0.50f), Of(0.26f, 0.32f, 0.24f), Brass * 1.1f, Of(0.30f, 0.19f, 0.12f)),
            new(Of(0.42f, 0.42f, 0.44f), Of(0.62f, 0.56f, 0.48f), Of(0.34f, 0.13f, 0.11f), Silver * 0.8f, Of(0.22f, 0.17f, 0.15f)),
            new(Of(0.21f, 0.31f, 0.19f), Of(0.78f, 0.70f, 0.54f), Of(0.42f, 0.24f, 0.13f), Brass * 1.15f, Of(0.30f, 0.18f, 0.11f)),
            new(Of(0.20f, 0.29f, 0.44f), Of(0.74f, 0.74f, 0.72f), Of(0.58f, 0.60f, 0.62f), Silver * 0.95f, Of(0.16f, 0.15f, 0.18f)),
            new(Of(0.32f, 0.17f, 0.40f), Of(0.24f, 0.17f, 0.26f), Of(0.20f, 0.13f, 0.22f), Gilt * 0.9f, Of(0.17f, 0.12f, 0.15f)),
            new(Of(0.48f, 0.09f, 0.09f), Of(0.17f, 0.13f, 0.14f), Of(0.24f, 0.08f, 0.09f), Silver * 0.68f, Of(0.14f, 0.10f, 0.10f)),
            new(Of(0.76f, 0.56f, 0.26f), Of(0.15f, 0.30f, 0.30f), Of(0.12f, 0.26f, 0.26f), Gilt * 1.05f, Of(0.46f, 0.30f, 0.16f))
        ],
        [(false, Kind.Cloth)] = [
            new(Of(0.60f, 0.47f, 0.34f), Of(0.74f, 0.68f, 0.57f), Of(0.38f, 0.28f, 0.21f), Of(0.74f, 0.66f, 0.48f), Of(0.25f, 0.17f, 0.12f)),
            new(Of(0.34f, 0.26f, 0.22f), Of(0.74f, 0.64f, 0.48f), Of(0.60f, 0.44f, 0.22f), Of(0.80f, 0.70f, 0.46f), Of(0.24f, 0.17f, 0.12f)),
            new(Of(0.76f, 0.73f, 0.68f), Of(0.46f, 0.42f, 0.44f), Of(0.24f, 0.22f, 0.26f), Silver * 0.8f, Of(0.18f, 0.14f, 0.13f)),
            new(Of(0.12f, 0.36f, 0.26f), Of(0.76f, 0.74f, 0.62f), Of(0.34f, 0.58f, 0.46f), Brass * 1.1f, Of(0.16f, 0.15f, 0.12f)),
            new(Of(0.17f, 0.36f, 0.64f), Of(0.72f, 0.78f, 0.84f), Of(0.66f, 0.72f, 0.78f), Silver, Of(0.16f, 0.17f, 0.22f)),
            new(Of(0.34f, 0.17f, 0.42f), Of(0.78f, 0.70f, 0.50f), Of(0.60f, 0.51f, 0.70f), Gilt * 0.95f, Of(0.18f, 0.12f, 0.15f)),
            new(Of(0.56f, 0.07f, 0.10f), Of(0.30f, 0.05f, 0.08f), Of(0.84f, 0.78f, 0.66f), Gilt, Of(0.30f, 0.10f, 0.10f)),
            new(Of(0.78f, 0.58f, 0.25f), Of(0.64f, 0.44f, 0.17f), Of(0.46f, 0.09f, 0.11f), Gilt * 1.05f, Of(0.40f, 0.26f, 0.14f))
        ],
    };

    /// <summary>Women wear the same look in a cloth of their own.</summary>
    static readonly Dictionary<(bool, Kind), Vector3[]> Hers = new()
    {
        [(true, Kind.Heavy)] = [
            Of(0.28f, 0.44f, 0.46f), Of(0.50f, 0.22f, 0.20f), Of(0.74f, 0.68f, 0.56f), Of(0.20f, 0.25f, 0.19f), Of(0.50f, 0.16f, 0.22f),
            Of(0.70f, 0.50f, 0.26f), Of(0.15f, 0.22f, 0.38f), Of(0.80f, 0.70f, 0.62f)
        ],
        [(true, Kind.Light)] = [
            Of(0.76f, 0.66f, 0.58f), Of(0.56f, 0.36f, 0.24f), Of(0.56f, 0.55f, 0.57f), Of(0.30f, 0.42f, 0.29f), Of(0.24f, 0.38f, 0.56f),
            Of(0.40f, 0.23f, 0.48f), Of(0.56f, 0.11f, 0.14f), Of(0.82f, 0.63f, 0.36f)
        ],
        [(true, Kind.Cloth)] = [
            Of(0.60f, 0.62f, 0.50f), Of(0.64f, 0.43f, 0.38f), Of(0.84f, 0.74f, 0.72f), Of(0.22f, 0.50f, 0.38f), Of(0.22f, 0.43f, 0.70f),
            Of(0.45f, 0.28f, 0.58f), Of(0.64f, 0.09f, 0.15f), Of(0.80f, 0.62f, 0.34f)
        ],
        [(false, Kind.Heavy)] = [
            Of(0.32f, 0.31f, 0.20f), Of(0.20f, 0.34f, 0.36f), Of(0.58f, 0.26f, 0.14f), Of(0.15f, 0.22f, 0.38f), Of(0.74f, 0.70f, 0.72f),
            Of(0.46f, 0.12f, 0.30f), Of(0.44f, 0.10f, 0.12f), Of(0.14f, 0.24f, 0.46f)
        ],
        [(false, Kind.Light)] = [
            Of(0.72f, 0.62f, 0.54f), Of(0.56f, 0.36f, 0.24f), Of(0.54f, 0.53f, 0.55f), Of(0.30f, 0.40f, 0.24f), Of(0.22f, 0.34f, 0.54f),
            Of(0.42f, 0.21f, 0.46f), Of(0.54f, 0.11f, 0.15f), Of(0.82f, 0.64f, 0.38f)
        ],
        [(false, Kind.Cloth)] = [
            Of(0.42f, 0.49f, 0.38f), Of(0.46f, 0.32f, 0.27f), Of(0.80f, 0.72f, 0.74f), Of(0.18f, 0.45f, 0.33f), Of(0.28f, 0.47f, 0.72f),
            Of(0.42f, 0.18f, 0.40f), Of(0.62f, 0.09f, 0.16f), Of(0.84f, 0.66f, 0.36f)
        ],
    };
}
