/*
 * Shapes the cave and furnishes it. Rock, the hollows of halls and passages, is what everything
 * else asks: Wild makes the land from it, Lies colours that land, and the furnishing steps use
 * Rock.Into to stay off the walls. Lead joins the halls by ways, which Lit later follows with
 * candles. Furnish runs the steps in a fixed order, from the statues to the closing of the roof,
 * and each step takes ground that later ones find occupied.
 */
using World;
using static World.Noise;

namespace Atlas;

/// <summary>
/// Halls cut into the mountain by hand. Their walls are painted from end to end, pillars full of small saints hold the roof, and everywhere
/// lamps burn that somebody lit for somebody.
/// </summary>
public sealed partial class DonwhangCavePlace() : TownPlace("donwhangcave", 19)
{
    public static readonly Vector2 Mouth = new(960, -1420), Monks = new(960, -480), Lamps = new(-280, 180), Bats = new(2200, 180),
        Saints = new(960, 900),
        Painters = new(-200, 1940), Books = new(2120, 1940), Great = new(960, 2680);
    const float Tall = 300;

    /// <summary>
    /// Halls are middle, radius and height of floor, passages the two halls they join and a width.
    /// The floors sink from -48 in Monks to -140 in Great. Rock.Into is negative in the open and
    /// positive in the rock, so a test such as Into &gt; -60 refuses what is closer than 60 to a
    /// wall.
    /// </summary>
    public static readonly Hollows Rock = new(
    [
        (Mouth, 350, Square), (Monks, 470, -48), (Lamps, 440, -70), (Bats, 440, -70), (Saints, 560, -90), (Painters, 420, -112), (Books, 420, -112),
        (Great, 700, -140)
    ],
    [
        (Mouth, Monks, 110), (Monks, Lamps, 95), (Monks, Bats, 95), (Monks, Saints, 120), (Lamps, Saints, 95), (Bats, Saints, 95),
        (Saints, Great, 130),
        (Lamps, Painters, 90), (Bats, Books, 90), (Painters, Great, 95), (Books, Great, 95)
    ]);

    public static readonly Hour Candlelit = JanganTombPlace.Lamplit with
    {
        Air = JanganTombPlace.Lamplit.Air with
        {
            SunDirection = Vector3.Normalize(new(0.08f, 1, 0.05f)),   // pillars throw no shadows that seem to come from nowhere
            SunColour = new(1, 0.86f, 0.66f), SunStrength = 0.44f, SkyLight = new(0.52f, 0.44f, 0.40f), SideLight = new(0.50f, 0.40f, 0.34f),
            GroundLight = new(0.44f, 0.33f, 0.26f), AmbientStrength = 0.62f, FogColour = new(0.085f, 0.062f, 0.05f),
            Horizon = new(0.06f, 0.045f, 0.04f),
            Zenith = new(0.02f, 0.016f, 0.02f)
        }
    };

    protected override Vector3 Slabs { get; } = Colour.Of(0xC8AC8C);
    /// <summary>
    /// Down here no hour differs from another. Shut also bakes the lamplight with Candlelit once,
    /// so a different hour would not change the painted light.
    /// </summary>
    protected override Hours Hours => new(Candlelit) { Dusk = Candlelit, Night = Candlelit, Rain = Candlelit };
    protected override float Rim => 0;   // nothing but rock beyond

    protected override float Wild(float x, float z)
    {
        // The unevenness is at most 3.5 up or down near the walls and dies away 150 inside them.
        float into = Rock.Into(x, z), y = Rock.Level(x, z)
            + 7 * Step(-150, -20, into) * (Layers(x / 130 + 60, z / 130 + 60, 3, 0, 92) - 0.5f);   // feet have made the halls level
        // Within 250 of Mouth the floor is exactly at Square, and out to 330 it blends into the
        // rest.
        if (To(x, z, Mouth) < 330) y = float.Lerp(y, Square, Step(330, 250, To(x, z, Mouth)));
        // It rises behind the painted walls: before them it would bury their foot, and lead up to the roof.
        return y + Step(14, 84, into) * (Tall + 110 * (Layers(x / 240 + 60, z / 240 + 60, 3, 0, 93) - 0.5f));
    }

    /// <summary>
    /// Go joins each place to the next: four ways down the middle and two on either side, eight in
    /// all.
    /// </summary>
    protected override void Lead()
    {
        void Go(params Vector2[] places)
        {
            for (int i = 1; i < places.Length; i++) Ways.Join(places[i - 1], places[i], 16);
        }
        Go(Mouth + new Vector2(0, 150), Monks, Saints - new Vector2(0, 330), Saints + new Vector2(0, 330), Great - new Vector2(0, 460));
        Go(Monks, Lamps + new Vector2(150, 0), Painters - new Vector2(0, 180));
        Go(Monks, Bats - new Vector2(150, 0), Books - new Vector2(0, 180));
    }

    /// <summary>Trodden clay, bare rock at the foot of the walls, and pale ground where day falls on it.</summary>
    protected override Soil Lies(float x, float z, float y, float slope)
    {
        float n = Layers(x / 26 + 60, z / 26 + 60, 3, 0, 95), broad = Layers(x / 170 + 60, z / 170 + 60, 3, 0, 96), bare = Step(0.5f, 0.9f, slope),
            day = 0;
        // Noise shifts the edge of the pale spot by up to 13. Without it the ground under Monks'
        // well (46) is palest within about 25 and ordinary from about 58.
        foreach (var (well, r) in Wells) day = MathF.Max(day, Step(r * 1.25f, r * 0.55f, To(x, z, well) + 26 * (n - 0.5f)));
        var clay = Vector3.Lerp(Colour.Of(0xA4805E), Colour.Of(0xC4A27E), 0.6f * broad + 0.4f * n);
        var soil = Painted(Vector3.Lerp(clay, Colour.Of(0x9C7E62), bare), earth: 1 - 0.6f * bare, rock: 0.6f * bare);
        Tread(ref soil, x, z, n);
        // After Tread, so that trodden ground under a well brightens as well, up to 1.7 times.
        soil.Tint *= 1 + 0.7f * day;
        return soil;
    }

    /// <summary>
    /// The order matters. Seated and Rows place without asking whether ground is free, so they come
    /// before the pillars, candles and gifts, which do ask. Shut needs all lamps in place.
    /// </summary>
    protected override void Furnish()
    {
        Pave(880, -1540, 1040, -1280);
        Pave(900, 2260, 1020, 2900);
        Seated();
        Rows();
        Shelves();
        Lit();
        Gifts();
        Shut();
    }

    /// <summary>He is as high as the mountain allowed. In the side halls his brothers sit, who are only large.</summary>
    void Seated()
    {
        Part great = Grotto.Buddha(23, 9000, true).Tinted(new(1.7f, 1.55f, 1.35f)), large = Grotto.Buddha(9, 2600).Tinted(new(1.35f)),
            dragon = Dragon.Statue().Named("jade_dragon_statue", Class.Obstacle);
        Put(great, Great.X, Great.Y + 430, North + MathF.PI, 1, 4);
        // Marks the ground around the statue, so that what asks Free later keeps away from it.
        Take(Great.X, Great.Y + 430, 104);
        foreach (var (at, way) in new[] { (Lamps, -Vector2.UnitX), (Bats, Vector2.UnitX), (Painters, -Vector2.UnitX), (Books, Vector2.UnitX) })
        {
            var wall = Rock.Wall(at, way, -46);
            Put(large, wall.X, wall.Y, MathF.Atan2(way.X, way.Y), 1, 3);
            Take(wall.X, wall.Y, 44);
        }
        foreach (int x in new[] { -1, 1 })
        {
            Put(dragon, Great.X + x * 250, Great.Y + 300, 0, 1.2f, 2);
            Take(Great.X + x * 250, Great.Y + 300, 48);
            Put(GuardianLion.Build(1), Mouth.X + x * 100, Mouth.Y + 240, North, 1.3f, 0);
            Take(Mouth.X + x * 100, Mouth.Y + 240, 18);
        }
    }

    /// <summary>A thousand of them, in the order in which their givers died.</summary>
    void Rows()
    {
        Part[] small = [Grotto.Buddha(2.3f, 330), Grotto.Buddha(2.0f, 330).Tinted(new(0.94f, 1, 1.06f))];
        foreach (int side in new[] { -1, 1 }) for (int row = 0; row < 4; row++) for (int i = 0; i < 7; i++)
        {
            // The rows stand 130, 192 and 316 from the middle line on both sides; the one at 254
            // is left out as an aisle. Of the 42 places that remain, the hash empties about one in
            // eight, the same ones each time.
            float x = Saints.X + side * (130 + 62 * row), z = Saints.Y - 250 + 82 * i;
            if (Rock.Into(x, z) > -60 || Hash(i, row + 5 * side, 8) < 0.12f || row == 2) continue;
            Put(small[(i + row) % 2], x, z, side * MathF.PI / 2, 1, 1);
            Take(x, z, 13);
        }
    }

    void Shelves()
    {
        Part[] pillars = [Grotto.Pillar(0), Grotto.Pillar(3)], tall = [Grotto.Pillar(0, 380), Grotto.Pillar(3, 380)];
        int k = 0;
        foreach (var (at, far) in new[] { (Monks, 300f), (Saints, 440), (Great, 520), (Lamps, 250), (Bats, 250), (Painters, 240), (Books, 240) })
            for (int i = 0; i < (far > 400 ? 8 : 4); i++)
            {
                // Wide rings carry eight pillars, narrow ones four. The half step puts four at 45,
                // 135, 225 and 315 degrees, which leaves the straight lines through the hall open;
                // Monks is turned by another 0.2.
                float a = (i + 0.5f) * MathF.Tau / (far > 400 ? 8 : 4) + (at == Monks ? 0.2f : 0), x = at.X + MathF.Cos(a) * far,
                    z = at.Y + MathF.Sin(a) * far;
                if (Rock.Into(x, z) > -70 || !Free(x, z, 40, 30)) continue;
                // Great gets the variants made with 380, since its roof is higher: over this ring
                // it hangs 238 + 260 * (1 - (520 / 700)²), about 354, above the floor.
                Put((at == Great ? tall : pillars)[k++ % 2], x, z, i, 1, 3);
                Take(x, z, 46);
            }
        // what painters leave behind
        Part[] left = [Den.Crates(1), Den.Crates(3), Rural.Lookout().Named("scaffold_pillars", Class.Obstacle)];
        foreach (var at in new[] { Painters, Books }) for (int i = 0; i < 7; i++)
        {
            // A spiral: each piece is turned 2.4 further and stands 30 further out, from 100 to
            // 280.
            float a = i * 2.4f, x = at.X + MathF.Cos(a) * (100 + 30 * i), z = at.Y + MathF.Sin(a) * (100 + 30 * i);
            if (Rock.Into(x, z) > -40 || !Free(x, z, 20, 24)) continue;
            Put(left[i % 3], x, z, a, 1, 1);
            Take(x, z, i % 3 == 2 ? 30 : 14);
        }
    }

    void Lit()
    {
        Part[] candles = [Grotto.Candles(0), Grotto.Candles(2), Grotto.Candles(4)], flags = [Eastern.Banner(0), Eastern.Banner(1), Eastern.Banner(2)];
        int k = 0;
        void Light(float x, float z, float yaw)
        {
            // A candle without room is skipped before k counts on, so the three kinds keep taking
            // turns among those that are lit.
            if (Rock.Into(x, z) > -20 || !Free(x, z, 12, 6)) return;
            Put(candles[k++ % 3], x, z, yaw, 1.1f, 0);
            Take(x, z, 15);
        }
        // The step of 17 is odd, so i is even and odd in turn and the candles change sides: 6
        // gives -1, 23 gives 1. Stopping 4 before the end also keeps Points[i + 1] valid.
        foreach (var way in Ways.All) for (int i = 6; i < way.Points.Length - 4; i += 17)
        {
            var d = Vector2.Normalize(way.Points[i + 1] - way.Points[i]);
            var p = way.Points[i] + new Vector2(-d.Y, d.X) * (way.Width + 22) * (i % 2 * 2 - 1);
            Light(p.X, p.Y, MathF.Atan2(p.X - way.Points[i].X, p.Y - way.Points[i].Y));
        }
        foreach (var (at, r, _) in Rock.Bowls) for (int ring = 0; ring < 2; ring++)
        {
            // The number follows the radius, to keep the gaps alike: Great gets 15 outside and 10
            // inside, Mouth 7 and 5.
            int n = (int)(r / (ring == 0 ? 44 : 70));
            for (int i = 0; i < n; i++)
            {
                float a = (i + 0.4f * ring) * MathF.Tau / n, far = r * (ring == 0 ? 0.86f : 0.48f);
                Light(at.X + MathF.Cos(a) * far, at.Y + MathF.Sin(a) * far, MathF.Atan2(MathF.Cos(a), MathF.Sin(a)));
            }
        }
        for (int i = 0; i < 9; i++) foreach (int x in new[] { -1, 1 })
        {
            float z = Great.Y - 400 + i * 78;
            // Adding 3 keeps the index from going below zero: i = 0 and x = -1 give 2.
            Put(flags[(i + x + 3) % 3], Great.X + x * 118, z, x * 0.2f, 1.2f, 0);
            Take(Great.X + x * 118, z, 8);
        }
    }
}
