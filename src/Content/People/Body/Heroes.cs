namespace Humans;

/// <summary>The people that players begin with.</summary>
public static class Heroes
{
    /// <summary>By what the files of each look are called. Whoever chooses none is the first.</summary>
    public static string[] Looks(bool east) => [east ? "wanderer" : "traveller", "scholar", "fighter", "dreamer"];

    public static BodyShape Shape(bool east, bool female, int look = 0) => BodyShape.Of(female) with
    {
        Style = Styles(east, female)[look],
        Face = look == 0 ? First(east, female) : Other(east, female, look),
    };

    static HairStyle[] Styles(bool east, bool female) => (east, female) switch
    {
        (true, true) => [HairStyle.Long, HairStyle.Bun, HairStyle.Tied, HairStyle.Braid],
        (false, true) => [HairStyle.Tied, HairStyle.Bun, HairStyle.Braid, HairStyle.Long],
        (true, false) => [HairStyle.Tied, HairStyle.Swept, HairStyle.Short, HairStyle.Tied],
        _ => [HairStyle.Short, HairStyle.Swept, HairStyle.Tied, HairStyle.Short],
    };

    static FaceShape First(bool east, bool female) => (east, female) switch
    {
        (true, true) => FaceShape.Woman with { Hair = new(0.13f, 0.09f, 0.08f), Iris = new(0.24f, 0.14f, 0.09f), EyeTilt = 0.034f },
        (true, false) => FaceShape.Man with { Hair = new(0.12f, 0.09f, 0.08f), Iris = new(0.22f, 0.14f, 0.09f), EyeTilt = 0.014f, Beard = 0.4f },
        (false, true) => FaceShape.Woman with { Hair = new(0.36f, 0.19f, 0.10f), Iris = new(0.20f, 0.30f, 0.20f) },
        _ => FaceShape.Man with { Hair = new(0.30f, 0.19f, 0.11f), Iris = new(0.22f, 0.30f, 0.34f), Beard = 1.4f },
    };

    /// <summary>The hair of women stays close to one colour a country.</summary>
    static FaceShape Other(bool east, bool female, int look)
    {
        var face = FaceShape.Of(Numbers[(east ? 0 : 2) + (female ? 1 : 0)][look - 1], female, east, age: 0);
        return female ? face with { Hair = Vector3.Lerp(First(east, true).Hair, face.Hair, 0.3f) } : face;
    }

    /// <summary>Faces that were liked in the album: his and hers of the east, his and hers of the west.</summary>
    static readonly int[][] Numbers = [[3, 8, 21], [6, 14, 25], [5, 11, 30], [9, 4, 17]];
}
