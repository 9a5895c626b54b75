namespace Humans;

/// <summary>The four people that players begin with.</summary>
public static class Heroes
{
    public static BodyShape Shape(bool east, bool female) => BodyShape.Of(female) with
    {
        Style = female ? east ? HairStyle.Long : HairStyle.Tied : east ? HairStyle.Tied : HairStyle.Short,
        Face = (east, female) switch
        {
            (true, true) => FaceShape.Woman with { Hair = new(0.13f, 0.09f, 0.08f), Iris = new(0.24f, 0.14f, 0.09f), EyeTilt = 0.034f },
            (true, false) => FaceShape.Man with { Hair = new(0.12f, 0.09f, 0.08f), Iris = new(0.22f, 0.14f, 0.09f), EyeTilt = 0.014f, Beard = 0.4f },
            (false, true) => FaceShape.Woman with { Hair = new(0.36f, 0.19f, 0.10f), Iris = new(0.20f, 0.30f, 0.20f) },
            _ => FaceShape.Man with { Hair = new(0.30f, 0.19f, 0.11f), Iris = new(0.22f, 0.30f, 0.34f), Beard = 1.4f },
        },
    };
}
