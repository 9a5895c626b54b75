using Bestiary;
using Studio;
using static Bestiary.Shorthand;

namespace World;

/// <summary>
/// A seated guardian lion of stone on a plinth, facing -z: curled mane, open mouth, a collar with a bell, one paw on a ball. Two that guard a way
/// mirror each other. It is sculpted as one body, so that nothing stands off.
/// </summary>
public static class GuardianLion
{
    const float Size = 1.8f, Foot = 11.4f;   // from clay to the game; height of the plinth
    static readonly Vector3 Stone = C(0xD8D2C2), Deep = C(0x625E58), Worn = C(0xF0EADC);

    /// <summary>Several places have one, and it is carved only once for all of them.</summary>
    static readonly System.Collections.Concurrent.ConcurrentDictionary<int, Mesh> Carved = [];   // by triangles

    /// <param name="side">Which paw holds the ball: 1 = the one towards +x, -1 = the other.</param>
    /// <param name="triangles">How many the lion itself may have.</param>
    public static Part Build(int side, int triangles = 2060)
    {
        var m = new Part("lion_statue", Class.Obstacle) { Closed = true };
        m.Block(Stuff.Stone, Vector3.Zero, Stone, 0.6f, new(8.5f, 0, 11), new(8.5f, 2, 11), new(7, 3, 9.5f), new(7, 9, 9.5f), new(8.2f, 10, 10.6f),
            new(8.2f, Foot, 10.6f));
        var lion = new Mesh();
        lion.Append(Carved.GetOrAdd(triangles, Carve), Matrix4x4.Identity);
        m.Add(Stuff.Rock, lion, 0, Matrix4x4.CreateScale(side * Size, Size, Size) * Matrix4x4.CreateTranslation(0, Foot - 0.1f, 0));
        return m;
    }

    static Mesh Carve(int triangles)
    {
        var flesh = new Flesh { Symmetric = false };
        Trunk(flesh);
        Legs(flesh);
        Mane(flesh);
        Head(flesh);
        Collar(flesh);
        Tail(flesh);
        return flesh.Carve(0.11f, triangles, p => 1 + 2 * Step(3.4f, 2, Vector3.Distance(p, V(0, 9.4f, 3))), (_, ridge) =>
            Vector3.Lerp(Vector3.Lerp(Stone, Deep, Step(-0.05f, -0.5f, ridge)), Worn, Step(0.5f, 1.6f, ridge)),
            new(2 * Material.Of(Stuff.Rock).Repeat, Size));
    }

    static void Trunk(Flesh f)
    {
        f.Limb(0, V(0, 2.0f, -2.0f), V(0, 4.8f, -0.7f), 2.1f, 1.95f, 0.8f);
        f.Limb(0, V(0, 4.8f, -0.4f), V(0, 7.2f, 0.8f), 1.95f, 1.7f, 0.8f);
        f.Ball(0, V(0, 5.7f, 1.3f), 1.6f, 0.8f);
    }

    static void Legs(Flesh f)
    {
        foreach (int x in new[] { -1, 1 })
        {
            // haunch and hind foot
            f.Limb(0, V(x * 1.5f, 2.3f, -1.7f), V(x * 2.0f, 2.5f, -0.2f), 1.7f, 1.3f, 0.35f, 0, 0.8f);
            f.Limb(0, V(x * 2.2f, 1.9f, 0.3f), V(x * 2.3f, 0.7f, -0.4f), 0.85f, 0.6f, 0.3f);
            Paw(f, V(x * 2.35f, 0.55f, 0.4f));
            // flames at the elbows and along the haunch
            for (int i = 0; i < 3; i++)
            {
                f.Limb(0, V(x * 1.95f, 4.0f + i * 0.7f, 1.0f - i * 0.2f), V(x * 2.5f, 4.6f + i * 0.8f, 0 - i * 0.3f), 0.4f, 0.1f, 0.1f, 0, 0.6f);
                f.Limb(0, V(x * 2.35f, 1.7f + i * 0.85f, -1.6f - i * 0.1f), V(x * 2.8f, 2.5f + i, -2.9f), 0.45f, 0.12f, 0.1f, 0, 0.6f);
            }
        }
        f.Limb(0, V(-1.3f, 6.0f, 1.2f), V(-1.5f, 3.2f, 2.0f), 1.1f, 0.8f, 0.5f);
        f.Limb(0, V(-1.5f, 3.2f, 2.0f), V(-1.5f, 0.8f, 2.2f), 0.8f, 0.7f, 0.3f);
        Paw(f, V(-1.5f, 0.55f, 2.7f));
        f.Limb(0, V(1.3f, 6.0f, 1.2f), V(1.7f, 3.9f, 2.4f), 1.1f, 0.85f, 0.5f);
        f.Limb(0, V(1.7f, 3.9f, 2.4f), V(1.6f, 2.7f, 3.2f), 0.8f, 0.65f, 0.3f);
        f.Ball(0, V(1.5f, 1.15f, 3.7f), 1.2f, 0.03f);
        Paw(f, V(1.55f, 2.6f, 3.4f), 0.35f);
    }

    /// <summary>Three toes; on a ball they reach down.</summary>
    static void Paw(Flesh f, Vector3 at, float drop = 0)
    {
        f.Limb(0, at + V(0, 0.05f, -0.4f), at + V(0, 0, 0.4f), 0.72f, 0.66f, 0.25f, 0, 1.1f);
        foreach (float x in new[] { -0.56f, 0, 0.56f })
            f.Limb(0, at + V(x, 0, 0.5f), at + V(x * 1.2f, -0.25f - drop, 1.25f), 0.36f, 0.22f, 0.04f);
    }

    /// <summary>Snail curls in rows, from the brow over the neck.</summary>
    static void Mane(Flesh f)
    {
        const int rows = 4;
        const float open = 0.76f * MathF.PI, wide = 0.54f;   // to each side of the crown; from curl to curl
        f.Limb(0, V(0, 7.2f, 0.7f), V(0, 9.5f, 1.2f), 1.9f, 2.1f, 0.6f);
        f.Limb(0, V(0, 9.0f, 0.6f), V(0, 6.8f, -0.3f), 1.9f, 1.6f, 0.5f);
        var neck = new Flesh { Symmetric = false };
        neck.Lumps.AddRange(f.Lumps);
        for (int row = 0; row < rows; row++)
        {
            var (ring, ahead) = MathF.SinCos(1.4f + row * 0.5f);
            int count = (int)MathF.Round(2 * open * ring / wide) + 1;
            for (int i = 0; i < count; i++)
            {
                var (side, up) = MathF.SinCos(open * (2f * i / MathF.Max(1, count - 1) - 1));
                var way = V(side * ring, up * ring, ahead);
                var root = neck.Hit(V(0, 8.9f, 0.9f) + way * 6, -way);
                if (root.Y < 7.7f) continue;   // the collar's place
                f.Ball(0, root + way * 0.05f, 0.74f, 0.04f);
            }
        }
    }

    static void Head(Flesh f)
    {
        f.Limb(0, V(0, 9.7f, 1.9f), V(0, 9.6f, 2.5f), 1.8f, 1.6f, 0.4f, 0, 1.1f);
        f.Limb(0, V(0, 9.0f, 2.9f), V(0, 8.95f, 4.1f), 0.88f, 0.78f, 0.2f, 0, 1.5f);   // muzzle
        f.Limb(0, V(0, 7.7f, 2.4f), V(0, 7.5f, 3.8f), 0.75f, 0.6f, 0.15f, 0, 1.5f);   // jaw
        f.Limb(0, V(0, 8.15f, 2.9f), V(0, 8.12f, 5.2f), 0.29f, 0.33f, 0.06f, 0, 3.6f, Vector3.UnitX, true);   // the open mouth
        f.Limb(0, V(0, 7.85f, 2.6f), V(0, 7.95f, 3.95f), 0.28f, 0.24f, 0.05f, 0, 1.8f);   // tongue
        f.Ball(0, V(0, 9.62f, 4.6f), 0.42f, 0.08f, 1.5f);   // nose
        foreach (int x in new[] { -1, 1 })
        {
            f.Ball(0, V(x * 0.5f, 9.5f, 4.5f), 0.32f, 0.06f);
            f.Ball(0, V(x * 0.85f, 8.85f, 4.25f), 0.55f, 0.1f);   // lips
            f.Limb(0, V(x * 0.95f, 8.5f, 4.35f), V(x * 0.95f, 7.85f, 4.4f), 0.2f, 0.07f, 0.03f);   // fangs
            f.Ball(0, V(x * 0.92f, 10.15f, 3.75f), 0.52f, 0.03f);   // eye
            f.Ball(0, V(x * 1.0f, 10.15f, 4.32f), 0.19f, 0.02f, cut: true);
            f.Limb(0, V(x * 0.3f, 10.6f, 4.0f), V(x * 1.2f, 11.0f, 3.6f), 0.3f, 0.4f, 0.06f);   // brow, ending in a curl
            f.Ball(0, V(x * 1.75f, 10.75f, 3.1f), 0.5f, 0.05f);
            f.Limb(0, V(x * 1.9f, 10.4f, 2.2f), V(x * 3.0f, 10.5f, 2.0f), 0.5f, 0.2f, 0.1f, 0.1f, 0.55f, V(0, 0.3f, 1));   // ear
            f.Limb(0, V(x * 1.3f, 9.0f, 3.4f), V(x * 2.0f, 9.4f, 2.7f), 0.45f, 0.2f, 0.2f);   // cheek
            for (int i = 0; i < 3; i++)   // beard
                f.Ball(0, V(x * (1.6f - i * 0.5f), 7.5f - i * 0.2f, 2.7f + i * 0.5f), 0.46f, 0.04f);
        }
    }

    /// <summary>A band round the neck and a bell on it.</summary>
    static void Collar(Flesh f)
    {
        const int links = 16;
        Vector3[] points = [.. Enumerable.Range(0, links).Select(i =>
        {
            var (side, ahead) = MathF.SinCos(i * MathF.Tau / links);
            return f.OnSkin(V(side * 2.4f, 6.5f - 0.7f * ahead, 0.6f + ahead * 2.4f));
        })];
        for (int i = 0; i < links; i++) f.Limb(0, points[i], points[(i + 1) % links], 0.28f, 0.28f, 0.03f);
        var bell = points[0] + V(0, -0.75f, 0.35f);
        f.Ball(0, bell, 0.66f, 0.03f);
        f.Limb(0, bell + V(-0.5f, -0.25f, 0.6f), bell + V(0.5f, -0.25f, 0.6f), 0.11f, 0.11f, 0.02f, cut: true);
    }

    /// <summary>Like a flame that stands up behind the back.</summary>
    static void Tail(Flesh f)
    {
        Vector3[] line = [V(0, 1.4f, -3.7f), V(0, 2.6f, -4.7f), V(0, 4.2f, -4.5f), V(0, 5.8f, -3.9f), V(0, 7.3f, -4.2f)];
        float[] thick = [0.5f, 0.6f, 0.9f, 0.75f, 0.1f];
        for (int i = 0; i < 4; i++) f.Limb(0, line[i], line[i + 1], thick[i], thick[i + 1], 0.2f);
        foreach (int x in new[] { -1, 1 }) foreach (float y in new[] { 3.6f, 4.8f })
            f.Limb(0, V(x * 0.4f, y, -4.5f), V(x * 1.25f, y + 1.4f, -4.7f), 0.5f, 0.1f, 0.1f);
    }
}
