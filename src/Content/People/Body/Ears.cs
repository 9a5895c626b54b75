/*
 * Models both ears as one cage: four rings of ten points lead from the sunken root over the rim
 * and down into the bowl, which a last face closes, and the finished ear is then mirrored.
 */
namespace Humans;

public static class Ears
{
    /// <summary>Rim and bowl as rings round the ear's own oval.</summary>
    public static Cage Pair(float size)
    {
        var cage = new Cage();
        float[] head = Rig.Only(Joint.Head);
        const int n = 10;
        Vector3 up = Vector3.Normalize(new(0.05f, 1, 0.22f)), back = Vector3.Normalize(new(0.34f, -0.15f, 0.9f)),
            away = Vector3.Normalize(Vector3.Cross(back, up));
        if (away.X < 0) away = -away;
        Vector3 centre = new(0.775f, 17.02f, 0.12f);
        int[] Ring(float wide, float high, float lift, float shift) => Enumerable.Range(0, n).Select(k =>
        {
            float a = k * MathF.Tau / n, y = MathF.Cos(a), x = -MathF.Sin(a), lobe = y < 0 ? 0.72f : 1;   // narrow at the lobe
            // Adding wide pins the front edge at shift, so a wider ring grows only backwards: the
            // rim spans -0.03 to 0.24.
            return cage.Add(centre + (up * (y * high) + back * (x * wide * lobe + shift + wide) + away * (lift + 0.05f * x)) * size, head);
        }).ToArray();
        int[] root = Ring(0.10f, 0.21f, -0.08f, -0.02f), rim = Ring(0.135f, 0.26f, 0.02f, -0.03f), inner = Ring(0.095f, 0.19f, 0.012f, 0f),
            bowl = Ring(0.05f, 0.10f, -0.035f, 0.02f);
        cage.Loft(root, rim, true);
        cage.Loft(rim, inner, true);
        cage.Loft(inner, bowl, true, 1);
        cage.Add(1, bowl.Reverse().ToArray());
        // The top of the rim must face up, and this has to be settled before the twin is made.
        if (Vector3.Dot(cage.Normals()[rim[0]], up) < 0) cage.Flip();
        cage.Mirror();
        return cage;
    }
}
