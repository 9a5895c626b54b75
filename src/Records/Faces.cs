namespace Records;

/// <summary>Thirteen faces tell the members of parties apart, but the heroes of one people and sex have fewer heads.</summary>
public static class Faces
{
    public const int Count = 13;

    /// <summary>Whose head and body a face has, all counted from 0. In uneven steps, so that no party that looks for members has twins.</summary>
    public static int BodyOf(int face, int bodies) => (face - face / 6) % bodies;
}
