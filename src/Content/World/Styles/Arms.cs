namespace World;

/// <summary>The weapons on a smith's stall. Each stands upright on its tip or head, with the grip above.</summary>
static class Arms
{
    const Stuff Metal = Stuff.Plain;   // true metal mirrors only the dark under an awning

    public static readonly Vector3 Steel = Colour.Of(0xC4CCD4), Brass = Colour.Of(0xD9A84A);
    static readonly Vector3 Wood = Colour.Of(0x6E4428), Hide = Colour.Of(0x4A2C22), Silk = Colour.Of(0xA82A24);

    // One face of a blade from edge to back: place across, thickness, brightness. The ground edge shines beside a darker field.
    static readonly (float Across, float Thick, float Light)[] TwoEdges =
    [
        (1, 0, 1.5f), (0.64f, 0.85f, 1.2f), (0.6f, 0.9f, 0.75f), (0, 0.3f, 0.4f), (-0.6f, 0.9f, 0.75f), (-0.64f, 0.85f, 1.2f), (-1, 0, 1.5f)
    ], OneEdge = [(1, 0, 1.5f), (0.5f, 0.75f, 1.2f), (0.46f, 0.8f, 0.72f), (-0.5f, 0.4f, 0.42f), (-1, 1, 0.75f)],
        Wedge = [(1, 0, 1.5f), (0.62f, 0.6f, 1.25f), (0.58f, 0.65f, 0.6f), (-1, 1, 0.8f)];

    public static Part Sword()
    {
        var m = new Part();
        Blade(m, TwoEdges, 0.13f, (0, 0, 0), (0.9f, -0.34f, 0.34f), (5.7f, -0.44f, 0.44f));
        m.Sweep(Metal, Brass, 4, [new(-1.15f, 5.3f, 0), new(-0.6f, 5.75f, 0), new(0.6f, 5.75f, 0), new(1.15f, 5.3f, 0)],
            t => new Vector2(0.26f, t is 0 or 1 ? 0.12f : 0.3f), 30, Vector3.UnitZ, turn: MathF.PI / 4);
        Grip(m, 5.9f, 7.5f, 0.2f, Hide);
        m.Lathe(Metal, new(0, 7.5f, 0), Brass, 6, 50, new(0.2f, 0), new(0.4f, 0.25f), new(0, 0.6f));
        return m;
    }

    /// <summary>Narrow at the guard, broad before the slanting tip, bent back.</summary>
    public static Part Sabre()
    {
        var m = new Part();
        Blade(m, OneEdge, 0.12f, (0, -1.02f, -1), (0.7f, -0.88f, -0.12f), (1.9f, -0.62f, 0.34f), (3.8f, -0.36f, 0.42f), (5.8f, -0.3f, 0.32f));
        m.Lathe(Metal, new(0, 5.7f, 0), Brass, 8, 40, new(0, 0), new(0.75f, 0.04f), new(0.75f, 0.2f), new(0, 0.26f));
        Grip(m, 5.9f, 7.6f, 0.2f, Silk * 0.8f);
        m.Lathe(Metal, new(0, 7.6f, 0), Brass, 6, 50, new(0.3f, -0.05f), new(0.3f, 0.2f), new(0, 0.25f));
        return m;
    }

    public static Part Axe()
    {
        var m = new Part();
        Blade(m, Wedge, 0.27f, (0, 1.6f, 1.66f), (0.4f, 1.2f, 1.95f), (1.1f, 0.4f, 2.2f), (1.12f, -0.5f, 2.2f), (2.08f, -0.5f, 2.2f),
            (2.1f, 0.4f, 2.2f), (2.8f, 1.2f, 1.95f), (3.2f, 1.6f, 1.66f));
        m.Lathe(Stuff.Wood, new(0, 0.6f, 0), Wood, 6, 50, new(0, 0), new(0.26f, 0.05f), new(0.2f, 5));
        m.Lathe(Metal, new(0, 0.7f, 0), Brass, 6, 30, new(0.24f, 1.4f), new(0.34f, 1.45f), new(0.34f, 1.7f), new(0.22f, 1.75f));
        Grip(m, 5.5f, 7.6f, 0.22f, Hide);
        return m;
    }

    /// <summary>Stands on its foot, for it leans in a barrel.</summary>
    public static Part Spear(float high)
    {
        var m = new Part();
        m.Lathe(Stuff.Wood, Vector3.Zero, Wood, 6, 60, new(0.24f, 0), new(0.2f, high));
        m.Lathe(Metal, new(0, high, 0), Brass, 6, 40, new(0.3f, -0.4f), new(0.34f, 0), new(0.16f, 0.5f));
        m.Lathe(Stuff.Cloth, new(0, high, 0), Silk, 7, 60, new(0.4f, -2.1f), new(0.46f, -1.3f), new(0.2f, -0.35f));
        Blade(m, TwoEdges, 0.16f, (high + 0.3f, -0.14f, 0.14f), (high + 1.1f, -0.55f, 0.55f), (high + 3.4f, 0, 0));
        return m;
    }

    /// <summary>Rows from below: height, back and edge.</summary>
    static void Blade(Part m, (float Across, float Thick, float Light)[] face, float thick, params (float Y, float Back, float Edge)[] rows)
    {
        (float Across, float Thick, float Light)[] round = [.. face, .. face.Reverse().Select(p => p with { Thick = -p.Thick })];
        int around = round.Length - 1;
        m.Add(Metal, Shapes.Sheet(around, rows.Length - 1, (u, v) =>
        {
            var (across, side, _) = round[(int)MathF.Round(u * around)];
            var (y, back, edge) = rows[(int)MathF.Round(v * (rows.Length - 1))];
            float half = (edge - back) / 2;
            // the ground edge of a broad axe is as narrow as that of a sword
            return new(across > 0 ? edge - (1 - across) * MathF.Min(half, 0.9f) : back + (1 + across) * half, y, side * MathF.Min(thick, half));
        }, Steel, null, (u, _) => Steel * round[(int)MathF.Round(u * around)].Light), 20);
    }

    /// <summary>Bound with a band whose turns lie over each other.</summary>
    static void Grip(Part m, float from, float to, float thick, Vector3 band)
    {
        const int Turns = 4, Sides = 4;   // as thin as a finger
        m.Add(Stuff.Plain, Shapes.Sheet(Sides, Turns * 2 - 1, (u, v) =>
        {
            int ring = (int)MathF.Round(v * (Turns * 2 - 1));
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            float r = thick * (ring % 2 == 0 ? 1.25f : 0.95f);
            return new(cos * r, float.Lerp(from, to, (ring + 1) / 2 / (float)Turns), sin * r);
        }, band, null, (_, v) => band * ((int)MathF.Round(v * (Turns * 2 - 1)) % 2 == 0 ? 1.5f : 0.7f)), 40);
    }
}
