namespace Humans;

/// <summary>Feet and boots: level rings that grow forward from the ankle to the sole.</summary>
public static class Footwear
{
    /// <summary>Continues the ring of ten at the ankle down to the sole.</summary>
    public static void Foot(Cage cage, int[] ankle, float push, int tag, int soleTag, float toe = 0)
    {
        var before = ankle;
        var weights = Rig.Only(Joint.FootL);
        float v = 0.16f;
        // height, heel, toe, half width at the ball, squareness
        foreach (var (y, heel, front, wide) in new[]
            { (1.0f, 0.46f, 0.54f, 0.33f), (0.78f, 0.50f, 0.86f, 0.36f), (0.56f, 0.53f, 1.34f + toe, 0.38f), (0.34f, 0.55f, 1.68f + toe, 0.41f),
            (0.13f, 0.55f, 1.76f + toe, 0.41f), (0.12f, 0.59f, 1.82f + toe, 0.45f), (0.0f, 0.58f, 1.80f + toe, 0.44f) })
        {
            int[] ring = Enumerable.Range(0, 10).Select(k =>
            {
                float a = (k - 4) * MathF.PI / 5, side = MathF.Cos(a), fore = -MathF.Sin(a);
                // Round toes, slim heel, a little turned out.
                float z = fore > 0 ? -MathF.Pow(fore, 0.85f) * (front + push) : -fore * (heel + push),
                    half = (wide + push) * (fore < -0.3f ? 0.82f : 1.04f);
                return cage.Add(new(1 + MathF.Sign(side) * MathF.Pow(MathF.Abs(side), 0.85f) * half * (fore > 0.7f ? 0.94f : 1) - z * 0.07f, y, z),
                    weights);
            }).ToArray();
            cage.Loft(ring, before, true, y < 0.125f ? soleTag : tag, y / 9, v);
            before = ring;
            v = y / 9;
        }
        int middle = cage.Add(new(1, 0, -0.6f), weights);
        for (int k = 0; k < 10; k++) cage.Add(soleTag, middle, before[k], before[(k + 1) % 10]);
    }
}
