/*
 * Makes the glazed brickwork of the city: domes, slender towers, stretches of wall and the
 * bastions between them. Dome, Tower and Bastion return a Part of their own with its foot near y
 * 0, while Band and Wall add to a Part the caller owns. Pieces are stacked by height, each
 * starting at or slightly inside the one below, so a changed height must be carried on to what
 * stands above. Tower ends in a small Dome, and Wall uses Band for its glazed strip.
 */
namespace World;

/// <summary>Patterned brick and glazed domes of the caravan city.</summary>
public static partial class Turquoise
{
    public static readonly Vector3 Dome1 = Colour.Of(0x3FC0C4), Dome2 = Colour.Of(0x3C86C4), Brick = Colour.Of(0xE8C698), Gold = Colour.Of(0xE6B85C);

    /// <summary>A strip of running vine. The height is measured across; `up` turns it upright.</summary>
    public static void Band(Part m, Vector3 corner, Vector3 along, float height, Vector3? up = null)
    {
        float length = along.Length();
        var rise = (up ?? Vector3.UnitY) * height;
        // A whole number of repeats keeps the vine from being cut at the end. A strip 182 long and
        // 7 high gives 182 / 18.2 = 10; short ones still get one.
        float repeat = MathF.Max(1, MathF.Round(length / (height * 2.6f)));
        m.Add(Stuff.Scroll,
            Shapes.Sheet(Math.Max(1, (int)(length / 22)), 1, (u, v) => corner + along * u + rise * v, Vector3.One, (u, v) => new(u * repeat, v)), 30);
    }

    /// <summary>A ribbed, slightly swelling dome on a tall drum with a band of mosaic; its foot is at y 0.</summary>
    public static Part Dome(float r, float drum, Vector3? hue = null, int ribs = 20)
    {
        var m = new Part("roof_dome", Class.Obstacle);
        var c = hue ?? Dome1;
        // Two columns of vertices for each rib, one on its crest and one in the groove. The even
        // count also makes the first and last columns both crests, which closes the seam.
        int sides = ribs * 2, round = r < 23 ? 12 : 20;
        // The drum is chequered up to 0.62 of its height, the vine fills 0.62 to 0.92, and the
        // glazed ring covers the joint with the shell, which starts at the full drum height.
        m.Lathe(Stuff.Chequer, Vector3.Zero, Vector3.One, round, 40, new(r * 1.02f, -2), new(r * 1.02f, 1.5f), new(r * 0.94f, 2.2f),
            new(r * 0.94f, drum * 0.62f));
        m.Add(Stuff.Scroll, Shapes.Sheet(round, 1, (u, v) =>
        {
            float a = u * MathF.Tau;
            // The strip stands at 0.965 r, outside the 0.94 r of the drum, so the two surfaces
            // don't fight.
            return new(MathF.Cos(a) * r * 0.965f, drum * (0.62f + 0.30f * v), MathF.Sin(a) * r * 0.965f);
        }, Vector3.One, (u, v) => new(MathF.Round(r * 6.06f / (drum * 0.78f)) * u, v)), 60);
        m.Lathe(Stuff.Glaze, new(0, drum * 0.92f, 0), c * 0.8f, round, 40, new(r * 0.97f, 0), new(r * 1.05f, drum * 0.05f),
            new(r * 1.05f, drum * 0.08f), new(r * 0.9f, drum * 0.09f));
        // Radius and height of each ring as shares of r, from the drum upwards. The widest ring
        // lies above the foot, which gives the swelling.
        Vector2[] shape =
        [
            new(0.93f, 0), new(1.01f, 0.10f), new(1.045f, 0.24f), new(1.03f, 0.40f), new(0.96f, 0.58f), new(0.83f, 0.76f), new(0.65f, 0.93f),
            new(0.44f, 1.07f), new(0.24f, 1.18f), new(0.09f, 1.26f), new(0.03f, 1.31f)
        ];
        // Of the 11 rings this keeps 0, 2, 4 to 10, so foot and tip both stay. With an even number
        // of rings the tip would be lost, and the finial would stand over a hole.
        if (r < 23) shape = [.. shape.Where((_, i) => i % 2 == 0)];   // small ones with half the rings
        m.Add(Stuff.Glaze, Shapes.Sheet(sides, shape.Length - 1, (u, v) =>
        {
            // Turns v back into a ring index. Rounding matters, as a bare cast could drop to the
            // ring below when v falls a hair short.
            var p = shape[(int)MathF.Round(v * (shape.Length - 1))];
            float a = u * MathF.Tau, out1 = (int)MathF.Round(u * sides) % 2 == 0 ? 1 : 0.935f;
            return new(MathF.Cos(a) * p.X * r * out1, drum + p.Y * r, MathF.Sin(a) * p.X * r * out1);
        }, c, (u, v) => new(u * r * 6.2f, v * r * 1.9f),
            (u, v) => c * ((int)MathF.Round(u * sides) % 2 == 0 ? 1.12f : 0.80f) * (0.88f + 0.2f * v)), 44);
        // Starts at 1.29 r while the shell ends at 1.31 r, so the finial is sunk into the tip. Its
        // point is 1.77 r above the drum.
        m.Lathe(Stuff.Gold, new(0, drum + r * 1.29f, 0), Gold, r < 23 ? 5 : 8, 60, new(r * 0.07f, 0), new(r * 0.05f, r * 0.05f),
            new(r * 0.12f, r * 0.12f), new(r * 0.04f, r * 0.20f), new(r * 0.08f, r * 0.25f), new(r * 0.02f, r * 0.32f), new(0, r * 0.48f));
        return m;
    }

    /// <summary>A slender tower wrapped in patterned brick, with a flared gallery and a small cupola.</summary>
    public static Part Tower(float r = 12, float height = 165, Vector3? hue = null)
    {
        var m = new Part("slender_tower_bldg", Class.Solid);
        var c = hue ?? Dome1;
        float top = r * 0.66f;
        // Radius and height of the shaft at share t, so that the bands follow its taper. By
        // default, t = 0.5 gives radius 9.96 at height 82.5.
        Vector2 At(float t) => new(float.Lerp(r, top, t), height * t);
        m.Lathe(Stuff.Stone, Vector3.Zero, Colour.Of(0xF2E2C4), 8, 30, new(r * 1.5f, -6), new(r * 1.5f, 5), new(r * 1.2f, 8));
        m.Lathe(Stuff.Chequer, Vector3.Zero, Vector3.One, 14, 70, At(0.03f), At(0.2f), At(0.4f), At(0.6f), At(0.8f), At(1));
        foreach (float t in new[] { 0.22f, 0.46f, 0.70f, 0.92f })
        {
            // Half a unit outside the shaft at the foot of the band. The shaft narrows upwards, so
            // the band stays clear of it.
            float q = At(t).X + 0.5f;
            m.Add(Stuff.Scroll, Shapes.Sheet(14, 1, (u, v) =>
            {
                float a = u * MathF.Tau;
                return new(MathF.Cos(a) * q, height * t + v * 9, MathF.Sin(a) * q);
            }, Vector3.One, (u, v) => new(u * 4, v)), 60);
            // One glazed ring under the band and one on top hide its open edges.
            foreach (float y in new[] { -1.4f, 9 })
                m.Lathe(Stuff.Glaze, new(0, height * t + y, 0), c, 14, 40, new(q - 0.3f, 0), new(q + 0.9f, 0.3f), new(q + 0.9f, 1.2f),
                    new(q - 0.5f, 1.5f));
        }
        // The gallery flares out, has a parapet up to 14 and closes with a floor at 11, on which
        // the posts stand.
        m.Lathe(Stuff.Chequer, new(0, height, 0), Vector3.One, 14, 30, new(top, 0), new(top * 1.25f, 4), new(top * 1.3f, 5), new(top * 1.7f, 10),
            new(top * 1.7f, 14), new(top * 1.55f, 14), new(top * 1.5f, 11), new(0, 11));
        for (int i = 0; i < 7; i++)
        {
            float a = i * MathF.Tau / 7;
            // Posts run from 11 to 26 above the shaft, where the ring that carries the cupola
            // begins.
            m.Lathe(Stuff.Wood, new(MathF.Cos(a) * top * 1.1f, height + 11, MathF.Sin(a) * top * 1.1f), Colour.Of(0xF0DDB8), 5, 70,
                new(0.9f, 0), new(0.8f, 15));
        }
        m.Lathe(Stuff.Glaze, new(0, height + 26, 0), c * 0.85f, 14, 40, new(top * 1.15f, 0), new(top * 1.42f, 1.2f), new(top * 1.42f, 2.6f),
            new(top * 1.1f, 3));
        // The dome's drum starts 2 below its origin, so at + 28 it reaches down to the ring's
        // foot. With default sizes the finial ends at about 211.
        m.Place(Dome(top * 1.12f, 2.4f, c, 8), new Vector3(0, height + 28, 0));
        return m;
    }

    /// <summary>City wall of brick with a glazed band, round towers at its ends are separate.</summary>
    public static void Wall(Part m, Vector3 from, Vector3 to, float height = 62, float half = 9)
    {
        // The wall is modelled along +x from 0 to its length, and Lay then sets it between the two
        // points.
        float length = Vector3.Distance(from, to);
        var part = new Part();
        int columns = Math.Max(1, (int)(length / 26));
        foreach (int side in new[] { -1, 1 })
            part.Add(Stuff.Brick, Shapes.Sheet(columns, 4, (u, v) => new((side < 0 ? u : 1 - u) * length, v * height - (1 - v) * 9,
                side * (half + (1 - v) * 3)), Brick, null, (_, v) => Brick * (0.84f + 0.2f * v)), 40);
        part.Add(Stuff.Brick, Shapes.Sheet(columns, 1, (u, v) => new(u * length, height, (v * 2 - 1) * half), Brick), 30);
        // At this height the default wall still leans out about 0.4 beyond half, so 0.9 keeps the
        // band in front of it. Band and merlons are on the -z side only, which makes the order of
        // the end points matter.
        Band(part, new(0, height - 9, -half - 0.9f), new(length, 0, 0), 7);
        // Merlons are spread evenly: 100 long gives 8 of them, 12.5 apart. Under 12 there are
        // none, and the loop never divides by zero.
        for (int i = 0, n = (int)(length / 12); i < n; i++)
            part.Block(Stuff.Brick, new((i + 0.5f) * length / n, height, -half + 1.4f), Brick * 1.05f, 0, new(4.2f, -1, 1.5f), new(4.2f, 5, 1.5f),
                new(1.2f, 9, 0.8f));
        m.Lay(part, from, to);
    }

    public static Part Bastion(float r, float height)
    {
        var m = new Part("brick_bastion_wall", Class.Solid);
        m.Lathe(Stuff.Brick, Vector3.Zero, Brick, 16, 50, new(r * 1.12f, -9), new(r * 1.05f, height * 0.3f), new(r, height * 0.66f));
        m.Lathe(Stuff.Chequer, new(0, height * 0.66f, 0), Vector3.One, 16, 50, new(r, 0), new(r * 0.98f, height * 0.2f));
        // The head starts at 0.86 of the height and its rim rises another 0.14, to the full
        // height. The floor inside lies at 0.96.
        m.Lathe(Stuff.Brick, new(0, height * 0.86f, 0), Brick, 16, 40, new(r * 0.98f, 0), new(r * 1.1f, 4), new(r * 1.1f, height * 0.14f),
            new(r * 0.9f, height * 0.14f), new(r * 0.88f, height * 0.1f), new(0, height * 0.1f));
        for (int i = 0; i < 11; i++)
        {
            float a = i * MathF.Tau / 11;
            // Set on the middle of the rim, which runs from 0.9 r to 1.1 r, and sunk by 1 into it.
            // The blocks aren't turned with the angle.
            m.Block(Stuff.Brick, new(MathF.Cos(a) * r, height, MathF.Sin(a) * r), Brick * 1.06f, 0, new(2.6f, -1, 2.6f), new(2.4f, 4, 2.4f),
                new(0.6f, 8, 0.6f));
        }
        return m;
    }
}
