using Studio;
using World;
using static World.Leafage;
using static World.Noise;

namespace Atlas;

// What grows, floats and drifts around the lake.
public sealed partial class LakeTemple
{
    /// <summary>Lit houses on the far right shore.</summary>
    void Hamlet()
    {
        var houses = new[] { new Hall(3, 2) { Bay = 20, Seed = 2 }.Build(), new Hall(3, 2) { Bay = 20, Floors = 2, Seed = 5 }.Build(),
            new Hall(4, 2) { Bay = 19, Hip = 0, Seed = 3 }.Build() };
        var post = Eastern.LampPost();
        for (int i = 0; i < 11; i++)
        {
            float a = -0.42f + i * 0.075f, r = 1.08f + 0.07f * (i % 3), x = Lake.X, z = Lake.Y;
            var d = new Vector2(MathF.Cos(a), MathF.Sin(a));
            float far = 300;
            while (Shore(Lake.X + d.X * far, Lake.Y + d.Y * far) < r) far += 6;
            x += d.X * far;
            z += d.Y * far;
            float y = Land.On(x, z);
            Set(houses[i % 3], new(x, y - 1, z), MathF.Atan2(d.X, d.Y) + Random.Next(-0.3f, 0.3f));
            Set(post, new(x - d.X * 44, MathF.Max(Land.On(x - d.X * 44, z - d.Y * 44), Tide), z - d.Y * 44));
        }
    }

    /// <summary>A lit tower on the hill over the hamlet, and lamps along the path to it: only the flight comes by its dark side.</summary>
    void Watch()
    {
        var tower = new Hall(2, 2)
        {
            Bay = 25, Floors = 4, Wall = 34, Base = 6, Eaves = 15, Lift = 10, Hip = 1, Pitch = 0.85f, Tiles = Roof, Seed = 8
        }.Build();
        tower.Block(Stuff.Stone, new(0, -90, 0), Marble, 2, new(50, 0, 50), new(38, 91, 38));
        foreach (float y in new[] { 24f, 62, 100 }) foreach (int q in new[] { -1, 1 }) tower.Lamps.Add(new(q * 42, y, -42));
        Set(tower, new(2000, Land.On(2000, 2700) + 8, 2700), -0.7f);
        Part post = Eastern.LampPost(), house = new Hall(3, 2) { Bay = 20, Seed = 5 }.Build();
        post.Block(Stuff.Stone, new(0, -24, 0), Eastern.Stone, 0, new(4, 0, 4), new(3.2f, 24, 3.2f));
        for (int i = 0; i + 1 < Ascent.Length; i++)
        {
            int count = (int)(Vector2.Distance(Ascent[i], Ascent[i + 1]) / 32);
            for (int k = 0; k < count; k++)
            {
                var p = Vector2.Lerp(Ascent[i], Ascent[i + 1], (float)k / count);
                Set(post, new(p.X, Land.On(p.X, p.Y), p.Y), i);
            }
        }
        foreach (var (x, z, yaw) in new[] { (1880f, 2560f, 3.9f), (1815, 2590, 3.6f), (1745, 2690, 4.4f) })
            Set(house, new(x, Land.On(x, z) + 2, z), yaw);
    }

    /// <summary>Peaks out of the sea of clouds, some with a lit tower. All lie behind who has come down to the lake.</summary>
    void Islands()
    {
        const float foot = 600;
        var mist = new Mesh();
        var tower = new Hall(2, 2)
        {
            Bay = 21, Floors = 3, Wall = 32, Base = 5, Eaves = 14, Lift = 10, Hip = 1, Pitch = 0.9f, Tiles = Roof, Seed = 3
        }.Build();
        tower.Block(Stuff.Stone, new(0, -70, 0), Marble, 2, new(40, 0, 40), new(31, 71, 31));
        foreach (float y in new[] { 14f, 58 }) foreach (int q in new[] { -1, 1 })
        {
            tower.Lamps.Add(new(-48, y, q * 30));
            tower.Lamps.Add(new(q * 30, y, -48));
        }
        foreach (var (x, z, high, wide, lit) in new[]
        {
            (1710f, -535f, 1250f, 118f, true), (2175, 275, 1215, 105, true), (1920, 485, 1130, 76, false), (2060, 1025, 1195, 122, true),
            (2325, 1265, 1160, 92, false), (2355, 1560, 1190, 112, true)
        })
        {
            mist.Append(Wrapped(Pillar(x, z, high, wide, foot, 1.7f), x, z), Matrix4x4.Identity);
            if (lit) Set(tower, new(x, high + 4, z), 0.8f, 1.4f);
            for (int i = -2; i <= 2; i++)   // before its foot, as the flight sees it: none may cut into the rock
            {
                float a = MathF.Atan2(600 - z, 700 - x) + i * 0.42f, r = wide * 2.2f, size = wide * Random.Next(1.4f, 1.9f);
                Mists.Add(new(new(x + MathF.Cos(a) * r, Random.Next(880, 925f), z + MathF.Sin(a) * r), size, size * 0.5f,
                    new(0.41f, 0.51f, 0.74f, 1), Cloud: (i + 2) % 4, Below: 560));
            }
        }
        Backdrops.Add(new(mist, Sky.Painted, Below: 560));
    }

    /// <summary>
    /// Mist around a rock, thicker further down: it takes on the colour of the clouds and is gone where they would show its outline.
    /// </summary>
    static Mesh Wrapped(Mesh rock, float x, float z)
    {
        var m = new Mesh();
        m.Append(rock, Matrix4x4.CreateScale(1.006f, 1, 1.006f, new(x, 0, z)));
        for (int i = 0; i < m.Vertices.Count; i++)
            m.Vertices[i] = m.Vertices[i] with { Colour = new(0.33f, 0.42f, 0.64f, Step(1020, 900, m.Vertices[i].Position.Y)) };
        return m;
    }

    /// <summary>A tower of rock with trees on its head.</summary>
    Mesh Pillar(float x, float z, float high, float wide, float? from = null, float light = 1)
    {
        int seed = (int)(x + z);
        var foot = new Vector3(x, from ?? MathF.Min(Land.On(x, z), Tide) - 30, z);
        float tall = high - foot.Y;
        int columns = wide > 60 ? 26 : 18, rows = 12;
        var rock = Shapes.Sheet(columns, rows, (u, v) =>
        {
            float a = u % 1 * MathF.Tau, round = MathF.Pow(1 - MathF.Pow(v, 5), 0.5f),
                rib = MathF.Abs(Noise.Smooth(MathF.Cos(a) * 3 + 20 + seed, MathF.Sin(a) * 3 + v * 1.3f + 20, 0, 32) * 2 - 1),
                wave = 0.62f + 0.56f * Noise.Layers(MathF.Cos(a) * 1.3f + 20 + seed, MathF.Sin(a) * 1.3f + v * 2.6f + 20, 3, 0, 31) + 0.30f * rib,
                foot1 = 1 + 0.5f * MathF.Pow(1 - v, 3);
            return foot + new Vector3(MathF.Cos(a) * wide * round * wave * foot1, tall * v, MathF.Sin(a) * wide * round * wave * foot1);
        }, Vector3.One, (u, v) => new(u * wide * 4.6f, v * tall), (u, v) =>
            light * Vector3.Lerp(Colour.Of(0x949CAE), Colour.Of(0x7C9A76), Step(0.55f, 0.8f, Noise.Layers(u * 8, v * 7, 3, 8, seed) + v * 0.3f)));
        Lay("rock_pillar", Class.Obstacle).Add(Stuff.Cliff, rock, 66);
        for (int i = 0; i < wide / 4; i++)
        {
            float a = i * 2.4f, r = MathF.Sqrt((i + 0.5f) / (wide / 4)) * wide * 0.86f, v = 1 - 0.20f * MathF.Pow(r / wide, 4);
            Fir(new(x + MathF.Cos(a) * r, foot.Y + tall * v - 14, z + MathF.Sin(a) * r), Random.Next(34, 58f), i % 3 == 0 ? Cell.Grove : Cell.Fir);
        }
        return rock;
    }

    /// <summary>Two crossed pictures of a tree. They don't know what keeps the moon off them: light tells how much of it there is.</summary>
    void Fir(Vector3 foot, float size, Cell cell = Cell.Fir, float light = 0.8f)
    {
        float a = Random.Next(0, 3.14f);
        var tone = Vector3.Lerp(Colour.Of(0x6F9A78), Colour.Of(0x9DB884), Random.NextSingle()) * light;
        for (int k = 0; k < 2; k++, a += MathF.PI / 2)
            Lay("far_tree", Class.Tree).Card(cell, foot + new Vector3(0, size * 0.47f, 0), new Vector3(MathF.Cos(a), 0, MathF.Sin(a)) * size * 0.42f,
                new(0, size / 2, 0), tone, foot - new Vector3(0, size * 0.2f, 0));
    }

    void Woods()
    {
        Part[] pines = [Tree.Pine.Build(1), Tree.Pine.Build(2), Tree.Pine.Build(3)], cherries = [Tree.Cherry.Build(1), Tree.Cherry.Build(2)];
        foreach (var cherry in cherries) cherry.Near = 400;   // nearer than the flight comes: none changes its form before one's eyes
        void Put(Part tree, float x, float z, float size) => Set(tree, new(x, Land.On(x, z) - 2, z), Random.Next(0, 6.28f), size);
        foreach (var (x, z, s) in new[] { (1150f, 2494f, 0.8f), (1138, 2532, 0.55f), (1166, 2470, 0.9f) }) Put(pines[Random.Next(3)], x, z, s);
        foreach (var (x, z, s) in new[]
            { (452f, 3130f, 1.2f), (470, 3290, 1.3f), (742, 3190, 1.0f), (735, 3260, 1.2f), (600, 3352, 1.3f), (620, 3045, 0.8f), (560, 3378, 0.8f) })
            Put(pines[Random.Next(3)], x, z, s);
        foreach (var (x, z, s) in new[] { (548f, 3085f, 1f), (742, 3110, 1.1f), (590, 3010, 0.9f) }) Put(cherries[Random.Next(2)], x, z, s);
        for (int i = 0, placed = 0; i < 9000 && placed < 2300; i++)
        {
            float a = Random.Next(0, 6.28f), r = 300 + 1900 * MathF.Pow(Random.NextSingle(), 1.2f), x = 1000 + MathF.Cos(a) * r,
                z = 3200 + MathF.Sin(a) * r;
            if (Shore(x, z) < 1.03f && Vector2.Distance(new(x, z), Rock) > 330) continue;
            if (Way(x, z).Away < 34 || Vector2.Distance(new(x, z), Rock) < 175 || Vector2.Distance(new(x, z), new(916, 2373)) < 420
                || Noise.Layers(x / 170 + 9, z / 170 + 9, 3) < 0.42f)
                continue;
            float y = Land.On(x, z), slope = MathF.Abs(Land.On(x + 10, z) - y) + MathF.Abs(Land.On(x, z + 10) - y);
            if (slope > 17 || y < Tide + 2) continue;
            placed++;
            bool hasLamps = Vector2.Distance(new(x, z), Rock) < 420 || Vector2.Distance(new(x, z), new(1860, 2700)) < 240;
            Fir(new(x, y - 3, z), Random.Next(34, 70f), Random.Next(4) == 0 ? Cell.Grove : Cell.Fir,
                hasLamps ? 1 : 0.5f + 0.5f * Step(-0.15f, 0.4f, Facing(x, z)));
        }
    }

    /// <summary>Small lights adrift on the water, and two boats at the landing.</summary>
    void Boats()
    {
        var boat = Eastern.Sampan();
        foreach (var (x, z, yaw) in new[] { (948f, 2812f, 2.6f), (1000, 2876, 0.5f), (900, 2800, 0.2f), (1335, 2905, 2.2f), (1462, 3080, 0.9f) })
            Set(boat, new(x, Tide, z), yaw);
        var light = new Part("water_lantern", Class.Obstacle) { Shade = 0 };
        light.Block(Stuff.Lamp, Vector3.Zero, new(1, 0.62f, 0.3f), 0, new(2.2f, 0.4f, 2.2f), new(2.8f, 5, 2.8f));
        light.Lanterns.Add(new(0, 4, 0));
        light.Lamps.Add(new(0, 4, 0));
        for (int i = 0; i < 60; i++)   // they drift in a wide curve, thin where the login window stands
        {
            float t = i / 60f, x = 985 + 620 * t + Random.Next(-80, 80f) * (0.8f + t),
                z = 2760 + 420 * t * t + Random.Next(-50, 110f) * (0.7f + 1.6f * t);
            if (Shore(x, z) < 0.93f) Set(light, new(x, Tide, z));
        }
    }

    /// <summary>Homes and lights along the near shore, where the stair's road goes on.</summary>
    void Lakeside()
    {
        Vector2[] road = [new(835, 2850), new(770, 2812), new(690, 2796), new(600, 2800), new(515, 2826), new(430, 2834), new(350, 2806)];
        var post = Eastern.LampPost();
        var house = new Hall(3, 2) { Bay = 20, Seed = 6 }.Build();
        var tall = new Hall(3, 2) { Bay = 20, Floors = 2, Seed = 7 }.Build();
        for (int i = 0; i + 1 < road.Length; i++) for (int k = 0; k < 2; k++)
        {
            var p = Vector2.Lerp(road[i], road[i + 1], k / 2f);
            Set(post, new(p.X, Land.On(p.X, p.Y) - 1, p.Y), i);
        }
        foreach (var (x, z, yaw, big) in new[]
            { (655f, 2752f, 2.9f, false), (545, 2770, 3.4f, true), (452, 2780, 3.0f, false), (600, 2862, -0.2f, false) })
            Set(big ? tall : house, new(x, Land.On(x, z) - 2, z), yaw);
    }

    /// <summary>Stones, shrubs and reeds where the meadow meets the water.</summary>
    void NearShore()
    {
        Part[] rocks = [.. Enumerable.Range(0, 4).Select(i => Rocks.Stone(i, Colour.Of(0xA4A8B0)))], bushes =
        [
            Plants.Bush(1, Colour.Of(0x8FB07A), Colour.Of(0x4E7058)), Plants.Bush(2, Colour.Of(0xD8A8C8), Colour.Of(0x5C7C60), blossoms: true)
        ];
        Part pine = Tree.Pine.Build(7), cherry = Tree.Cherry.Build(5);
        for (int i = 0; i < 900; i++)
        {
            float x = Random.Next(560, 1120f), z = Random.Next(2580, 2790f), y = Land.On(x, z);
            if (y < Tide - 1 || y > Tide + 46) continue;
            bool wet = y < Tide + 3;
            float yaw = Random.Next(0, 6f);
            if (i % 6 == 0) Set(rocks[i / 6 % 4], new(x, y - 1, z), yaw, Random.Next(0.4f, wet ? 1.5f : 0.9f));
            else if (i % 6 == 1 && !wet) Set(bushes[i / 6 % 2], new(x, y - 1, z), yaw, Random.Next(0.8f, 1.6f));
            else
                Lay("shore_reed", Class.Soft).Tuft(wet ? Cell.Reeds : Cell.Grass, new(x, y - 0.5f, z), Random.Next(7, wet ? 18f : 12),
                    Vector3.Lerp(Colour.Of(0x7C9A6A), Colour.Of(0xA4B880), Random.NextSingle()), Random);
        }
        foreach (var (tree, x, z, s) in new[]
            { (pine, 742f, 2700f, 0.75f), (cherry, 806, 2716, 0.8f), (pine, 700, 2670, 0.6f), (cherry, 664, 2712, 0.7f) })
            Set(tree, new(x, Land.On(x, z) - 2, z), x, s);
    }

    void Haze()
    {
        void Bank(float x, float y, float z, float size, float thick)
        {
            if (Vector2.Distance(new(x, z), new(920, 2840)) > size + 60)
                Mists.Add(new(new(x, y, z), size, size * 0.26f, new(0.36f, 0.45f, 0.68f, thick), Glow: 1));
        }   // the landing stays clear
        foreach (var (x, y, z, size) in new[] { (400f, 330f, 3470f, 240f), (640, 300, 3560, 260), (250, 250, 3300, 220) }) Bank(x, y, z, size, 0.55f);
        // lifts the temple off the hills behind
        for (int i = 0; i < 26; i++)
        {
            float a = i * 2.4f, r = Random.Next(0.85f, 1.25f), y = Tide + Random.Next(18, 50f), size = Random.Next(150, 290f);
            if (i % 4 > 0) Bank(Lake.X + MathF.Cos(a) * 700 * r, y, Lake.Y + MathF.Sin(a) * 620 * r, size, 0.30f);   // between them mist drifts
        }
        for (int i = 0; i < 34; i++)
        {
            float a = -1.0f + i / 33f * 2.2f, r = Random.Next(1500, 2600f);
            Bank(916 + MathF.Sin(a) * r, Random.Next(150, 330f), 2373 + MathF.Cos(a) * r, Random.Next(380, 640f), 0.34f);
        }
    }
}
