namespace Humans;

// What covers the pieces.
public static partial class Forge
{
    public static SKBitmap PaintBlade(Vector3 steel, Vector3 inlay, int look, bool twoEdges)
    {
        using var f = new Fabric(512, 128);
        f.In(0, 0, 1, 1).Ground(steel * 0.84f, steel * 0.64f, 0.06f).Worn(steel * 0.9f, 160, 0.25f);   // or the sun makes edge and flat one
        f.Patch(0, 0, 1, 0.15f, Vector3.Lerp(steel, Vector3.One, 0.6f), 0.75f, 0.02f);
        if (twoEdges) f.Patch(0, 0.85f, 1, 1, Vector3.Lerp(steel, Vector3.One, 0.6f), 0.75f, 0.02f);
        f.Patch(0, twoEdges ? 0.44f : 0.68f, 0.72f, twoEdges ? 0.56f : 0.8f, steel * 0.5f, 0.6f, 0.03f);
        if (look > 0) for (int i = 0; i < 4 + look * 3; i++) f.Knot(0.06f + i * 0.055f, twoEdges ? 0.5f : 0.6f, 0.16f, inlay, 0.95f);
        if (look > 1) f.Patch(0, 0.19f, 0.9f, 0.215f, inlay).Patch(0, 0.785f, 0.9f, 0.81f, inlay);
        return f.Map;
    }

    /// <summary>Cord or leather wound round a handle; repeats along u.</summary>
    public static SKBitmap PaintWrap(Vector3 colour, Vector3 second)
    {
        using var f = new Fabric(256, 128);
        f.In(0, 0, 1, 1).Ground(colour * 1.1f, colour, 0.1f);
        for (int i = -4; i < 12; i++)
        {
            f.Line(i / 8f, 0, i / 8f + 0.35f, 1, colour * 0.35f, 0.9f, 0.05f).Line(i / 8f + 0.03f, 0, i / 8f + 0.38f, 1, second, 0.5f, 0.03f);
        }
        return f.Map;
    }

    public static SKBitmap PaintWood(Vector3 colour)
    {
        using var f = new Fabric(512, 64);
        return f.In(0, 0, 1, 1).Ground(colour * 1.1f, colour * 0.9f, 0.12f).Grain(colour, 90, 0.02f).Map;
    }

    /// <summary>Metal for a bar: brushed along it, dark where its faces meet, with ornaments on the two broad ones.</summary>
    public static SKBitmap PaintBar(Vector3 metal, Vector3 inlay, Rank rank, int ornaments)
    {
        const int Strips = 8;   // as a bar has, every second of them a bevel
        using var f = new Fabric(512, 256);
        for (int k = 0; k < Strips; k++)
        {
            f.In(0, (float)k / Strips, 1, (k + 1f) / Strips);
            if (k % 2 == 0) f.Ground(metal * 0.42f, metal * 0.34f);
            else f.Ground(metal * 0.9f, metal * 0.66f).Grain(metal * 0.8f, 60, 0.06f);
            if (k % 4 == 1 && ornaments > 0) f.Ornaments(rank, ornaments, 0.5f, 0.6f, inlay, 0.9f);
        }
        return f.Map;
    }

    static Fabric Grain(this Fabric f, Vector3 colour, int lines, float width)
    {
        var random = new Random(4);
        for (int i = 0; i < lines; i++)
        {
            float u = random.NextSingle() * 1.2f - 0.2f, v = random.NextSingle();
            f.Line(u, v, u + 0.1f + random.NextSingle() * 0.3f, v + 0.03f, colour * (random.Next(2) == 0 ? 0.55f : 1.45f), 0.35f, width);
        }
        return f;
    }
}
