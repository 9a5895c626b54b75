namespace Humans;

/// <summary>
/// How rich a garment is: one of three looks (0 plain, 2 gold) and a sign that tells the degrees of one look apart. A number alone is a look in its
/// first degree, and where only the look matters a rank counts as that number.
/// </summary>
public readonly struct Rank(int look, int sign = 0)
{
    public const int Degrees = 8;
    const int OfEachLook = 3;

    readonly int _look = look;

    /// <summary>0 none, 1 wings and rosettes, 2 horns and knots.</summary>
    public int Sign { get; } = sign;

    public int Degree => _look * OfEachLook + Sign + 1;

    /// <summary>Whether anything is stitched or chased into it.</summary>
    public bool IsAdorned => _look > 0 || Sign > 0;

    public static Rank Of(int degree) => new((degree - 1) / OfEachLook, (degree - 1) % OfEachLook);

    /// <summary>The same sign in one of the better looks.</summary>
    public Rank AtLeast(int look) => new(Math.Max(_look, look), Sign);

    public static implicit operator Rank(int look) => new(look);
    public static implicit operator int(Rank rank) => rank._look;
}
