/*
 * Builds the props of a scene as extension methods that add beams, balls, sheets and lamps to the
 * Diorama they are called on. Things with many parts, such as the ship, are shaped in their own
 * coordinates inside m.Place, which sets them in the scene; the others add their position to every
 * point. A sheet is a function from two parameters to a point in space. Variety comes from Hash
 * with a seed, so the same arguments build the same thing again. Negative z is towards the viewer.
 */
using Studio;
using static Artwork.Noise;

namespace Artwork;

/// <summary>What stands around in scenes, each a few shapes; sizes in metres.</summary>
static class SceneThings
{
    static readonly Skin Rope = Skins.Plain(0x6a5238, 0.3f),
        Straw = Skins.Stripes(0xc8a460, 0xb08c48, 0.12f), Sack = Skins.Plain(0x9a3a28, 0.5f, 2), Trunk = Skins.Plain(0x3a2a20, 0.7f, 2);

    /// <summary>In the middle of a step; the side that is in front.</summary>
    static Humans.Pose Walking(int s) => new Humans.Pose().Turn(Humans.Joint.Spine, -2, 5 * s).Turn(Humans.Joint.Chest, -1, 4 * s).Arm(s, 83, -22, 22)
        .Arm(-s, 83, 18, 20).Leg(s, 21, 8, -2, 1).Leg(-s, -15, 14, 10, 1);

    /// <summary>
    /// A traveller: kind 0 wears a cone hat, 1 carries a bundle, 2 a staff, 3 wears a hat with a brim. 0 degrees looks at the viewer.
    /// </summary>
    public static void Traveller(this Diorama m, int who, float x, float z, float turn, int kind = 0, float y = 0)
    {
        // The remainder of who picks the stance: 1 rests, 0 and 2 walk with opposite legs in
        // front, so who 4 rests and who 5 walks. Walkers are set 3.5 cm lower because spread legs
        // reach less far down than straight ones.
        m.Stand(who, x, y - (who % 3 == 1 ? 0 : 0.035f), z, turn, who % 3 == 1 ? Humans.Poses.Rest : Walking(who % 3 == 0 ? 1 : -1));
        // Hat, bundle and staff are separate shapes at the same place and turn, measured from the
        // ground between the feet. They do not follow the pose, so a change to Walking can pull
        // them away from head or hand.
        m.Place(x, y, z, turn, 1, () =>
        {
            if (kind == 0) m.Turned(Straw, 0, 1.74f, 0, 18, 0.38f, 0, 0.32f, 0.04f, 0.16f, 0.15f, 0.01f, 0.23f);
            if (kind == 3) m.Turned(Straw, 0, 1.74f, 0, 18, 0.26f, 0, 0.25f, 0.025f, 0.13f, 0.04f, 0.115f, 0.13f, 0.01f, 0.16f);
            if (kind == 1)
            {
                m.Ball(Sack, 0, 1.25f, 0.3f, 0.2f, 0.26f, 0.15f, 12, 0.2f);
                m.Beam(Rope, new(-0.18f, 1.46f, 0.02f), new(0.2f, 1.05f, 0.2f), 0.02f);
            }
            if (kind == 2)
            {
                m.Beam(Trunk, new(0.42f, 0, -0.12f), new(0.4f, 1.95f, -0.12f), 0.02f);
                m.Beam(Skins.Gold, new(0.4f, 1.9f, -0.12f), new(0.4f, 2.05f, -0.12f), 0.045f, 0.02f);
            }
        });
    }

    /// <summary>
    /// Built when the first camel is placed, then shared by all of them; only the pose differs.
    /// </summary>
    static readonly Lazy<Studio.Model> CamelModel = new(() => Bestiary.Creatures.Find("t_camel1").Build());

    /// <summary>A loaded camel in the middle of a step.</summary>
    public static void Camel(this Diorama m, float x, float y, float z, float turn, float step = 0) => m.Place(x, y, z, turn, 0.1f, () =>
    {
        // The remainder keeps the point in the walk below 1: step 4 gives 1.24 and so 0.24. Camels
        // with different steps therefore do not march alike. A negative step would leave a
        // negative remainder.
        foreach (var (piece, mesh) in CamelModel.Value.On(CamelModel.Value.Posed("walk", step * 0.31f % 1)))
            m.Mesh(Figures.SkinOf(piece.Texture), mesh);
    });

    /// <summary>Tiers of hanging boughs, ragged at the rim.</summary>
    public static void Pine(this Diorama m, float x, float y, float z, float tall, int seed, Skin needles)
    {
        // The trunk starts half a metre under the ground, so no gap shows on a slope.
        m.Beam(Trunk, new(x, y - 0.5f, z), new(x, y + tall * 0.9f, z), tall * 0.02f, 0.02f);
        const int tiers = 11, boughs = 26;
        for (int i = 0; i < tiers; i++)
        {
            // v ends at 10/11 and 0.1 is added to the radius, so even the top tier keeps some
            // width. Tiers sit from 0.13 to about 0.91 of the height, each turned 1.7 radians
            // further so that boughs do not line up.
            float v = i / (float)tiers, r = tall * 0.21f * MathF.Pow(1 - v, 0.85f) * (0.85f + 0.35f * Hash(seed, i)) + 0.1f,
                h = y + tall * (0.13f + 0.86f * v), turn = seed + i * 1.7f;
            m.Sheet(needles, boughs, 3, (u, w) =>
            {
                // At u = 1 the rounding gives 26, which wraps to bough 0; the rim thus ends at the
                // length it began with and the seam closes.
                int k = (int)MathF.Round(u * boughs) % boughs;
                // Even boughs are short and odd ones long, which makes the ragged outline. At the
                // trunk spread is 0, so the sheet closes to a point there. Longer boughs also
                // droop more: at the rim a ragged of 0.58 ends 0.06 r below the tier's height, one
                // of 1 ends 0.29 r below.
                float t = u * MathF.Tau + turn, ragged = k % 2 == 0 ? 0.58f : 0.85f + 0.4f * Hash(k, i, seed), spread = r * w * Mix(1, ragged, w);
                return new(x + spread * MathF.Cos(t), h + r * (0.42f - 0.16f * w - 0.55f * w * w * ragged), z + spread * MathF.Sin(t));
            });
        }
    }

    /// <summary>Clouds of leaves on a forked trunk; inside is a dark heart.</summary>
    public static void Tree(this Diorama m, float x, float y, float z, float tall, int seed, Skin leaves, Skin heart)
    {
        var fork = new Vector3(x + tall * 0.06f * (Hash(seed, 1) - 0.5f), y + tall * 0.42f, z);
        m.Beam(Trunk, new(x, y - 0.2f, z), fork, tall * 0.03f, tall * 0.02f, 8);
        for (int i = 0; i < 11; i++)
        {
            // Steps of 2.4 radians, about 137 degrees, spread the eleven clumps round the trunk
            // without stacking them. Their heights start at 0.52 of the tree, above the fork at
            // 0.42, so branches only rise.
            float t = i * 2.4f + seed, far = tall * (0.08f + 0.2f * Hash(seed, i + 3)), h = tall * (0.52f + 0.38f * Hash(seed, i + 13)),
                r = tall * (0.1f + 0.07f * Hash(seed, i + 23));
            var at = new Vector3(x + far * MathF.Cos(t), y + h, z + far * MathF.Sin(t));
            m.Beam(Trunk, fork, at, tall * 0.012f, 0.02f, 5);
            // The heart is smaller than the leaves around it, so gaps between them show dark depth
            // and not the sky.
            m.Ball(heart, at.X, at.Y - r * 0.1f, at.Z, r * 0.74f, r * 0.5f, r * 0.74f, 10, 0.4f, seed + i);
            // The factor 31 is larger than the number of clumps, so trees with neighbouring seeds
            // share no leaf pattern: seed 1 uses 31 to 41, seed 2 uses 62 to 72.
            m.Foliage(leaves, at, new(r * 1.1f, r * 0.8f, r * 1.1f), 480, tall * 0.0145f, seed * 31 + i);
        }
    }

    /// <summary>
    /// All parts scale with size, the half width of the paper ball; the tassel ends 2.1 sizes below
    /// y, which matters when hanging it over heads. Without lamp it casts no light on its
    /// surroundings.
    /// </summary>
    public static void Lantern(this Diorama m, float x, float y, float z, float size, Skin paper, Vector3 light, bool lamp = true)
    {
        m.Ball(paper, x, y, z, size, size * 1.12f, size, 16);
        m.Beam(Skins.Gold, new(x, y + size, z), new(x, y + size * 1.5f, z), size * 0.3f, size * 0.2f, 8);
        m.Beam(Skins.Gold, new(x, y - size, z), new(x, y - size * 1.25f, z), size * 0.26f, -1, 8);
        m.Beam(Skins.Red, new(x, y - size * 1.2f, z), new(x, y - size * 2.1f, z), size * 0.1f, size * 0.16f, 6);
        if (lamp) m.Lamp(x, y, z, light);
    }

    /// <summary>Cloth that hangs and swings a little.</summary>
    public static void Flag(this Diorama m, Skin cloth, float x, float y, float z, float w, float h, float wind = 0.1f, float turn = 0) =>
        m.Place(x, y, z, turn, 1, () => m.Sheet(cloth, 8, 12, (u, v) => new((u - 0.5f) * w, -v * h, wind * v * MathF.Sin(v * 5 + u * 3 + x) * 1.4f)));

    /// <summary>A trading ship along z, bow to the viewer. Sails: 0 furled .. 1 full.</summary>
    public static void Ship(this Diorama m, float x, float z, float turn, float size, uint hull, uint sail, float set, float water = 0) =>
        m.Place(x, water, z, turn, size, () =>
    {
        Skin wood = Skins.Planks(hull), deck = Skins.Planks(0x9a7a50), canvas = Skins.Plain(sail, 0.25f, 0.6f);
        const float len = 11, wide = 2.9f;
        Vector3 Side(float u, float v, int s)   // u along the keel, v up
        {
            // k runs from -1 at the bow to 1 at the stern, and full brings the width to 0 at both.
            // The lower power makes the bow slimmer: halfway to it the hull has 0.86 of its width,
            // halfway to the stern 0.96.
            float k = u * 2 - 1, full = MathF.Pow(1 - MathF.Pow(MathF.Abs(k), k < 0 ? 2.2f : 4), 0.6f),
                top = 2.3f + 1.5f * k * k * (k > 0 ? 1.35f : 1);
            return new(s * wide * full * (0.62f + 0.38f * MathF.Sqrt(v)), -0.4f + (top + 0.4f) * v, k * len * (0.9f + 0.12f * v));
        }
        foreach (int s in new[] { -1, 1 })
        {
            m.Sheet(wood, 30, 8, (u, v) => Side(u, v, s));
            for (int i = 0; i < 24; i++) m.Beam(Skins.Gold, Side(i / 24f, 1, s), Side((i + 1) / 24f, 1, s), 0.11f, -1, 5);
            for (int i = 0; i < 24; i++) m.Beam(Skins.Dark, Side(i / 24f, 0.62f, s), Side((i + 1) / 24f, 0.62f, s), 0.09f, -1, 5);
        }
        // The deck is drawn between points of the two sides at 0.8 of their height, so it meets
        // the hull without a gap and leaves a rail standing above it. A change to Side carries the
        // deck along.
        m.Sheet(deck, 2, 20, (u, v) => Vector3.Lerp(Side(v, 0.8f, -1), Side(v, 0.8f, 1), u));
        m.Box(wood, 0, 3.8f, len * 0.74f, wide * 0.62f, 1.1f, 2);
        m.Box(Skins.Shining(0xffc060, 1.4f), 0, 3.9f, len * 0.93f, wide * 0.4f, 0.3f, 0.12f);
        m.Box(Skins.Gold, 0, 4.95f, len * 0.74f, wide * 0.7f, 0.08f, 2.2f);
        foreach (var (mz, tall) in new[] { (-5f, 11f), (0.6f, 15), (6.2f, 9.5f) })
        {
            m.Beam(Trunk, new(0, 1, mz), new(0, tall, mz), 0.2f, 0.09f, 8);
            for (int yard = 0; yard < 2; yard++)
            {
                float h = tall * (yard == 0 ? 0.56f : 0.9f), w = tall * (yard == 0 ? 0.33f : 0.21f),
                    drop = tall * (yard == 0 ? 0.33f : 0.27f) * MathF.Max(0.05f, set);
                m.Beam(Trunk, new(-w, h, mz - 0.25f), new(w, h, mz - 0.25f), 0.09f, -1, 6);
                // From 0.2 upwards the sail is a sheet that bulges towards the bow. The bulge is 0
                // at the yard and at both side edges, but about half of it remains at the foot,
                // which hangs free.
                if (set >= 0.2f)
                    m.Sheet(canvas, 12, 10, (u, v) => new((u - 0.5f) * 2 * w * (0.95f + 0.05f * v), h - 0.08f - drop * v,
                        mz - 0.3f - 1.5f * MathF.Sin(v * 2.6f) * MathF.Sin(u * MathF.PI)));
                // Below 0.2 the sail is a roll of nine balls whose centres reach 0.92 of the
                // yard's half length.
                if (set < 0.2f) for (int i = 0; i < 9; i++) m.Ball(canvas, (i - 4) * w * 0.23f, h - 0.22f, mz - 0.3f, w * 0.15f, 0.26f, 0.24f, 8);
            }
            foreach (int s in new[] { -1, 1 }) for (int i = 0; i < 3; i++)
                m.Beam(Rope, new(s * wide * 0.9f, 2.6f, mz - 1 + i), new(0, tall * 0.88f, mz), 0.022f, -1, 3);
            m.Flag(Skins.Plain(0x2a66b0), 0.9f, tall + 0.7f, mz, 1.8f, 0.7f, 0.25f);
        }
        m.Beam(Trunk, new(0, 3, -len * 0.95f), new(0, 5, -len * 1.45f), 0.16f, 0.07f);
        m.Beam(Rope, new(0, 5, -len * 1.42f), new(0, 9.6f, -5), 0.025f, -1, 3);
    });

    /// <param name="glow">By day less, or the flame is white.</param>
    public static void Torch(this Diorama m, float x, float y, float z, float size = 1, float glow = 3.2f)
    {
        // The given point is where the flame starts, not the ground; the handle hangs 0.8 sizes
        // below it.
        m.Beam(Skins.Dark, new(x, y - 0.8f * size, z), new(x, y, z), 0.05f * size, 0.09f * size);
        m.Turned(Skins.Shining(0xff9a30, glow), x, y, z, 8, 0.1f * size, 0, 0.16f * size, 0.14f * size, 0.08f * size, 0.36f * size,
            0.01f, 0.58f * size);
        m.Lamp(x, y + 0.3f, z - 0.2f, new Vector3(2.6f, 1.05f, 0.32f) * size);
    }

    public static void Crystal(this Diorama m, float x, float y, float z, float tall, uint colour, int seed)
    {
        for (int i = 0; i < 6; i++)
        {
            // The first crystal stands almost upright at full height; the other five lean outwards
            // and stay shorter. Their feet move out with i, so they do not all grow from one
            // point.
            float t = i * 1.9f + seed, lean = i == 0 ? 0.06f : 0.42f, h = tall * (i == 0 ? 1 : 0.35f + 0.4f * Hash(seed, i)), r = h * 0.13f;
            var top = new Vector3(x + h * lean * MathF.Cos(t), y + h, z + h * lean * MathF.Sin(t));
            var foot = new Vector3(x + 0.3f * r * i * MathF.Cos(t), y - 0.2f, z + 0.3f * r * i * MathF.Sin(t));
            var neck = Vector3.Lerp(foot, top, 0.78f);
            // The steps in light do more than brighten: Skins.Crystal hashes light * 40, so 0.80
            // and 0.85 give 32 and 34 and thereby other faces that shine.
            m.Beam(Skins.Crystal(colour, 0.8f + 0.05f * i), foot, neck, r, r * 0.9f, 6);
            m.Beam(Skins.Crystal(colour, 1.1f + 0.05f * i), neck, top, r * 0.9f, 0.01f, 6);
        }
        m.Lamp(x, y + tall * 0.6f, z - tall * 0.2f, Rgb(colour) * (tall * 0.9f));
    }

    /// <summary>A wall with an arched way through it: half width of the way, height where the arch begins.</summary>
    public static void Gateway(this Diorama m, Skin wall, Skin trim, float x, float z, float way, float spring, float half, float high,
        float deep, float lean = 0)
    {
        // Height of the half-round arch above a. Max keeps the root from NaN when rounding puts a
        // slightly outside the way.
        float Top(float a) => spring + MathF.Sqrt(MathF.Max(0, way * way - a * a));
        Vector3 Front(float a, float h) => new(x + a, h, z + h * lean);
        foreach (int s in new[] { -1, 1 }) m.Sheet(wall, 24, 12, (u, v) => Front(s * Mix(way, half, u), v * high));
        // The piece over the arch, from its curve up to the top of the wall; high must exceed
        // spring + way or it turns over. Stepping a by a cosine sets the columns closer at the
        // sides, where the arch is steepest.
        m.Sheet(wall, 24, 8, (u, v) =>
        {
            float a = -way * MathF.Cos(u * MathF.PI);
            return Front(a, Mix(Top(a), high, v));
        });
        // Follows the opening in three equal parts: up the left post, over the arch, down the
        // right post. At t 0.5 it is at the crown, a = 0 and h = spring + way * r. A larger r
        // gives the outer edge of the trim.
        Vector3 Round(float t, float r)
        {
            t *= 3;
            float a = t < 1 ? -way * r : t > 2 ? way * r : -way * r * MathF.Cos((t - 1) * MathF.PI),
                h = t < 1 ? spring * t : t > 2 ? spring * (3 - t) : spring + way * r * MathF.Sin((t - 1) * MathF.PI);
            return new(x + a, h, z + h * lean);
        }
        // The first sheet lines the passage to its depth, the second is the trim 0.18 in front of
        // the wall, and the third closes the gap between them.
        m.Sheet(wall, 48, 10, (u, v) => Round(u, 1) + new Vector3(0, 0, v * deep));
        m.Sheet(trim, 48, 1, (u, v) => Round(u, 1 + v * 0.16f) - new Vector3(0, 0, 0.18f));
        m.Sheet(trim, 48, 1, (u, v) => Round(u, 1) - new Vector3(0, 0, 0.18f * v));
    }

    /// <summary>A far chain of peaks with ridges that run down from them.</summary>
    public static void Peaks(this Diorama m, Skin rock, float z, float deep, float wide, float tall, int seed, float foot = -6)
    {
        m.Sheet(rock, 260, 90, (u, v) =>
        {
            // Noise is read in units of tall, so a higher chain also gets broader peaks and keeps
            // its proportions.
            float x = (u - 0.5f) * wide, d = z + v * deep, a = x / tall, b = d / tall;
            float body = MathF.Pow(Fbm(a * 0.75f + seed, b * 0.75f, 3, seed), 1.6f) * 2.1f, ridge = Crest(a * 0.9f + seed * 3, b * 0.9f, 6, seed + 5);
            // The land rises from the front edge and sinks again towards the back. At v = 0 rise
            // is 0 and the edge lies at foot, by default 6 below ground level, where it does not
            // show as a border.
            float rise = Step(0, 0.55f, v) * Step(1.05f, 0.75f, v);
            return new(x, foot + tall * rise * (body * (0.45f + 0.75f * ridge) + 0.12f * ridge), d);
        });
    }
}
