namespace Music;

/// <summary>
/// A recorded voice taken apart: what came from the throat, and how the mouth coloured it from one closing of the vocal folds to the next.
/// </summary>
sealed class Take
{
    public double Rate;
    public float[] Throat = [];
    public readonly List<(int At, double[] Mouth)> Folds = [];

    /// <summary>End of the first piece: the middle of its vowel.</summary>
    public int Joint;

    public double Seconds => Throat.Length / Rate;

    /// <summary>Joins another take; the places in it move to the end.</summary>
    public Take Add(Take next)
    {
        int from = Throat.Length;
        Throat = [.. Throat, .. next.Throat];
        if (Joint == 0) Joint = Throat.Length;
        Folds.AddRange(next.Folds.Select(f => (f.At + from, f.Mouth)));
        return this;
    }
}
