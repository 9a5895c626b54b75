namespace Humans;

public enum Kind { Heavy, Light, Cloth }

/// <summary>
/// The six classes of armour. Each recipe dresses all six slots; look 0, 1, 2 grows richer: better metal, more pieces, more gold, a bolder outline.
/// The degrees within a look have colours and signs of their own.
/// </summary>
public static class Armour
{
    public static Wear Set(bool east, Kind kind, BodyShape shape, Rank look)
    {
        var w = new Wear(shape);
        var d = Dyes.For(east, kind, look, shape.Female);
        Action<Wear, Dyes, Rank> dress = (east, kind) switch
        {
            (true, Kind.Heavy) => Lamellar.Dress,
            (true, Kind.Light) => Quilted.Dress,
            (true, _) => WideSleeves.Dress,
            (_, Kind.Heavy) => Plate.Dress,
            (_, Kind.Light) => Leather.Dress,
            _ => Hooded.Dress
        };
        dress(w, d, look);
        Signs.Add(w, d, kind, look);
        return w;
    }
}
