/*
 * Makes the icons of companions and mounts, either from a picture of the model's head or from
 * shapes drawn here. Heads maps each item name to a ground colour and a drawing; All turns it into
 * bag icons and Portraits into larger ones, so both show the same drawing. Building the table also
 * fills Living with the names of the models that need a picture. The hand-drawn animals layer
 * shapes from back to front, using Coat, Shade and Pale for their colours.
 */
using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Heads of companions and beasts, by coat.</summary>
static class Creatures
{
    static Material Coat(uint c, float grain = 2) => Mat.Dyed(c, 0.12f) with { Grain = grain, GrainSize = new(2.5f, 4) };
    /// <summary>
    /// Scales the colour towards black: 0.7 keeps 70 percent of each channel.
    /// </summary>
    static uint Shade(uint c, float much) => Mat.Hex(Rgb(c) * much);
    /// <summary>
    /// Blends towards white: 0 leaves the colour as it is and 1 gives white.
    /// </summary>
    static uint Pale(uint c, float much) => Mat.Hex(Vector3.Lerp(Rgb(c), Vector3.One, much));

    static void Eyes(Art a, float x, float y, float size, uint iris)
    {
        // Dark rim, iris, pupil and highlight, back to front. At size 7.5 the iris has radius 5.85
        // and the pupil 3.75. The highlight's shift is not multiplied by s, so it sits on the left
        // of both eyes, as if lit from one side.
        foreach (int s in new[] { -1, 1 })
            a.Fill(Disc(50 + s * x, y, size), 0x0c0608).Fill(Disc(50 + s * x, y, size * 0.78f), iris)
                .Fill(Disc(50 + s * x, y + size * 0.1f, size * 0.5f), 0x0c0608)
                .Fill(Disc(50 + s * x - size * 0.3f, y - size * 0.35f, size * 0.3f), 0xffffff);
    }

    public static void Rabbit(Art a, uint coat, uint spots = 0)
    {
        foreach (int s in new[] { -1, 1 })
        {
            var ear = Stroke(10, 20, 8, 50 + s * 12, 46, 50 + s * 17, 22, 50 + s * 25, -2);
            // A spots value of 0 means no spots, so pure black cannot be used for them. With
            // spots, the ear on the right takes that colour.
            a.Solid(ear, Coat(spots != 0 && s > 0 ? spots : coat), Edge.Puff, 7, 1.2f)
                .Fill(Stroke(4, 9, 3, 50 + s * 13, 40, 50 + s * 17.5f, 22, 50 + s * 23, 6), 0xf0a0a8, 0.85f, 1);
        }
        a.Solid(Soft(50, 34, 72, 40, 84, 60, 78, 84, 50, 96, 22, 84, 16, 60, 28, 40), Coat(coat), Edge.Puff, 17, 1.2f);
        if (spots != 0) a.Fill(Soft(60, 42, 78, 50, 82, 66, 70, 74, 58, 62), spots, 0.85f, 2);
        // The muzzle follows the spot and comes before the nose and mouth, which lie on top of it.
        a.Solid(Soft(50, 66, 64, 68, 66, 82, 50, 90, 34, 82, 36, 68), Coat(0xfff4ec, 1), Edge.Puff, 8, 0.4f);
        Eyes(a, 20, 60, 7.5f, 0x6a2a20);
        a.Fill(Soft(50, 74, 43, 69, 57, 69), 0xe06878)
            .Stroke(Svg("M50 75 L50 81 M50 81 C46 86 42 84 41 82 M50 81 C54 86 58 84 59 82"), 0x4a2a2a, 1.6f).Fill(Box(46, 83, 8, 7, 1), 0xffffff);
    }

    static readonly SKPath HorseHead =
        Soft(48, 14, 60, 10, 76, 22, 90, 46, 97, 76, 97, 102, 46, 102, 50, 84, 47, 68, 42, 62, 34, 66, 22, 80, 12, 84, 5, 76, 7, 64, 20, 42, 32, 24);

    public static void Horse(Art a, uint coat, uint mane, uint tack, bool load = false)
    {
        // The far ear is darkened and drawn before the head, which hides its root; the near ear
        // comes after the head.
        a.Solid(Svg("M56 14 L52 -4 L44 14 Z"), Coat(Shade(coat, 0.7f)), Edge.Round, 3);
        a.Solid(HorseHead, Coat(coat, 1), Edge.Puff, 17, 1.2f);
        a.Solid(Svg("M48 16 L40 -3 L36 18 Z"), Coat(coat), Edge.Round, 3);
        // Thirteen locks run down the neck as t goes from 0 to 1, so the divisor must stay one
        // less than the count. The root moves from (50, 10) through (71, 32) at i 6 to (92, 88).
        for (int i = 0; i < 13; i++)
        {
            float t = i / 12f, x = 50 + 42 * t, y = 10 + 68 * t * t + 10 * t;
            // Hash of the lock's number varies the tips, so the mane looks uneven. Locks 0, 3, 6,
            // 9 and 12 are paler, to break up the mass.
            a.Solid(Stroke(4, 10, 0.5f, x, y, x + 8 - 18 * t, y + 12, x - 4 + Hash(i, 9) * 10, y + 26 + Hash(i, 8) * 8),
                Mat.Dyed(i % 3 == 0 ? Pale(mane, 0.15f) : mane, 0.3f), Edge.Round, 3, 0.5f);
        }
        a.Solid(Stroke(3, 9, 0.5f, 46, 8, 36, 18, 34, 34), Mat.Dyed(mane, 0.3f), Edge.Round, 3, 0.4f);
        a.Fill(Soft(28, 39, 35, 34, 41, 39, 34, 44), 0x0a0404).Fill(Disc(33, 37.6f, 1.6f), 0xffffff);
        a.Fill(Oval(13, 69, 3, 2.2f), 0x180804, 0.9f).Stroke(Svg("M8 78 C14 78 18 76 22 72"), 0x180804, 1.4f, 0.8f);
        // A tack colour of 0 leaves the harness off, so pure black cannot be asked for.
        if (tack != 0)
        {
            var strap = Svg("M16 50 L30 68 C42 58 46 38 46 18 M22 80 C36 92 60 96 80 92");
            // One path stroked three times, from wide to narrow, gives a dark outline, the strap
            // and a light line along its middle. The gold studs then cover places on the straps.
            a.Stroke(strap, 0x1a0804, 6.4f, 0.9f).Stroke(strap, tack, 4).Stroke(strap, Pale(tack, 0.5f), 1, 0.7f)
                .Solid(Disc(30, 67, 5), Mat.Gold, Edge.Round, 3).Solid(Disc(45, 24, 4.4f), Mat.Gold, Edge.Round, 3);
        }
        // The load is last so that it lies over the neck and mane.
        if (load) Bundle(a, 76, 80, 0.62f);
    }

    /// <summary>
    /// The bundle is drawn in its own coordinates inside the callback, and Placed moves and shrinks
    /// it as a whole.
    /// </summary>
    static void Bundle(Art a, float x, float y, float size) => a.Placed(x, y, 0, size, () =>
    {
        a.Solid(Soft(6, 44, 30, 30, 70, 30, 94, 44, 96, 78, 50, 90, 4, 78), Mat.Dyed(0xb08a50, 0.1f) with
        {
            Grain = 4,
            Weave = Weave.Folds
        }, Edge.Puff, 14, 2);
        a.Solid(Box(22, 28, 8, 62, 2), Mat.Leather, Edge.Round, 3, 1.4f).Solid(Box(66, 28, 8, 62, 2), Mat.Leather, Edge.Round, 3, 1.4f)
            .Solid(Box(20, 12, 60, 22, 10), Mat.Dyed(0xa83428, 0.1f), Edge.Round, 9, 2);
    });

    public static void Snowman(Art a)
    {
        var snow = new Material(0x7a94c0, 0xe4ecf8, 0xffffff) { Gloss = 0.2f, Grain = 0.6f };
        // The head reaches down to y 76 and the body up to y 58, so they overlap; the scarf is
        // drawn next, across that join.
        a.Solid(Disc(50, 92, 34), snow, Edge.Puff, 18, 1.2f).Solid(Disc(50, 48, 28), snow, Edge.Puff, 16, 1.2f);
        a.Solid(Stroke(10, 12, 10, 22, 70, 50, 80, 78, 70), Mat.Cloth, Edge.Round, 5, 1)
            .Solid(Svg("M62 74 L76 72 L82 100 L68 100 Z"), Mat.Cloth, Edge.Round, 4, 1);
        a.Solid(Svg("M22 24 L78 24 L80 33 L20 33 Z"), Mat.Night, Edge.Round, 3).Solid(Box(31, -2, 38, 28, 3), Mat.Night, Edge.Round, 5)
            .Solid(Box(31, 16, 38, 8), Mat.Cloth, Edge.Round, 3, 0.5f);
        a.Fill(Disc(40, 45, 4), 0x10141c).Fill(Disc(60, 45, 4), 0x10141c)
            .Solid(Svg("M48 50 L52 58 L24 62 Z"), Mat.Dyed(0xf08020, 0.4f), Edge.Round, 3, 0.8f);
        a.Stroke(Svg("M42 65 C48 70 56 69 61 64"), 0x10141c, 2.4f);
    }

    /// <summary>A bird of prey, coming down.</summary>
    public static void Hawk(Art a, uint coat)
    {
        // The long dark feathers of row 0 come first and the short pale ones of row 1 cover their
        // roots. Counting i down paints the topmost feather last, over its neighbours.
        foreach (int s in new[] { -1, 1 }) for (int row = 0; row < 2; row++) for (int i = 6; i >= 0; i--)
        {
            // The angle fans from -36 to 38 degrees, where negative points up because y grows
            // downwards. Feathers shorten towards the bottom: in row 0 from 50 to 29.
            float t = i / 6f, angle = (-36 + 74 * t) * MathF.PI / 180, length = (row == 0 ? 50 : 30) * (1 - 0.42f * t),
                x = 50 + s * 6, y = 40 + 6 * t;
            a.Solid(Stroke(5, 10, 2, x, y, x + s * length * 0.55f * MathF.Cos(angle), y + length * 0.55f * MathF.Sin(angle),
                x + s * length * MathF.Cos(angle - 0.2f), y + length * MathF.Sin(angle - 0.2f)),
                Mat.Dyed(row == 0 ? Shade(coat, 0.8f) : Pale(coat, 0.2f), 0.2f), Edge.Round, 4, 0.9f);
        }
        // The outer tail feathers come first and the middle one last, over both. The body drawn
        // next hides their roots.
        foreach (float t in new[] { -12f, 12, 0 })
            a.Solid(Stroke(6, 10, 5, 50, 60, 50 + t * 0.7f, 76, 50 + t * 1.4f, 92), Mat.Dyed(Pale(coat, 0.3f), 0.2f), Edge.Round, 4, 0.9f);
        a.Solid(Soft(50, 28, 62, 40, 61, 58, 50, 74, 39, 58, 38, 40), Coat(coat), Edge.Puff, 10, 1.1f)
            .Solid(Soft(50, 12, 60, 18, 61, 30, 50, 38, 39, 30, 40, 18), Mat.Dyed(0xfff4e4, 0.2f), Edge.Puff, 8, 1.1f);
        a.Solid(Svg("M44 26 L56 26 L51 41 L48 41 Z"), Mat.Brass, Edge.Round, 4, 1);
        foreach (int s in new[] { -1, 1 })
            a.Fill(Disc(50 + s * 6, 23, 2.4f), 0x180c08).Stroke(Line(50 + s * 2, 20.5f, 50 + s * 10, 17.5f), 0x4a2c18, 2.2f)
                .Solid(Stroke(3, 4, 1, 50 + s * 6, 72, 50 + s * 9, 80, 50 + s * 5, 86), Mat.Brass, Edge.Round, 2, 0.8f);
    }

    /// <summary>The models whose heads are photographed.</summary>
    public static readonly HashSet<string> Living = [];

    /// <summary>Photographed from the model that follows its master, once for the bag and the portrait.</summary>
    static Action<Art> Head(string model)
    {
        // Runs while Heads is being built, not when the icon is drawn. Living must therefore stay
        // declared above Heads: static fields are set in the order they are written, and Living
        // would still be null here otherwise.
        Living.Add(model);
        return a => a.Picture(CompanionHeads.Of(model));
    }

    /// <summary>
    /// The model is written out because it does not follow from the key: cos_p_bear uses p_bear01
    /// and cos_p_raven uses p_raven02. A key entered twice raises no error; the later entry
    /// replaces the earlier.
    /// </summary>
    public static readonly Dictionary<string, (uint Ground, Action<Art> Draw)> Heads = new()
    {
        ["cos_p_rabbit"] = (0x2c5038, Head("p_rabbit")), ["cos_p_spot_rabbit"] = (0x4a3854, a => Rabbit(a, 0xf4f0ec, 0x6a4a38)),
        ["cos_p_wolf_01"] = (0x24425a, Head("p_wolf_01")), ["cos_p_wolf_02"] = (0x4c2620, Head("p_wolf_02")),
        ["cos_p_wolf_white_01"] = (0x1c3c70, Head("p_wolf_white_01")), ["cos_p_wolf_white_02"] = (0x44206a, Head("p_wolf_white_02")),
        ["cos_p_bear"] = (0x2e4a2c, Head("p_bear01")), ["cos_p_fox"] = (0x1e4a4c, Head("p_fox01")), ["cos_p_cat"] = (0x5a2c3c, Head("p_cat")),
        ["cos_p_raven"] = (0x6a5a34, Head("p_raven02")),
        ["cos_p_winter_snowman"] = (0x1c4a6a, Snowman), ["cos_t_camel1"] = (0x2a5a68, Head("t_camel1")), ["cos_t_cow1"] = (0x46602c, Head("t_cow1")),
        ["cos_t_horse1"] = (0x5c4424, Head("t_horse1")), ["cos_t_horse2"] = (0x2c4a5c, Head("t_horse2")),
        ["cos_t_horse3"] = (0x4c1c34, Head("t_horse3")), ["cos_t_camel2"] = (0x1c3c6a, Head("t_camel2")),
        ["cos_t_camel3"] = (0x1c5a50, Head("t_camel3")), ["cos_t_donkey"] = (0x5a5a2c, Head("t_donkey")),
        ["cos_t_whiteelephant"] = (0x2c3c6a, Head("t_whiteelephant")),
        ["cos_t_dhorse1"] = (0x60281c, a => Horse(a, 0x2c2428, 0xc04018, 0xd8a030, true)),
        ["cos_c_horse1"] = (0x3c5a30, Head("c_horse1")), ["cos_c_horse2"] = (0x1c4470, Head("c_horse2")),
        ["cos_c_horse3"] = (0x6a4a1c, Head("c_horse3")), ["cos_c_tiger"] = (0x1c4c3c, Head("c_tiger")),
        ["cos_c_dhorse1"] = (0x30184a, Head("c_dhorse1")), ["cos_c_unicorn"] = (0x1c5a5a, Head("c_unicorn")),
    };

    public static IEnumerable<Icon> All() => Heads.Select(h => Icon.Tile("item/etc/" + h.Key, h.Value.Ground, h.Value.Draw));

    /// <summary>
    /// The same drawings at size 192. Like repeats the name given in All with icon/ in front, so a
    /// change to that name belongs here too.
    /// </summary>
    public static IEnumerable<Icon> Portraits() => Heads.Select(h => Icon.Tile("icon/cos/" + h.Key, h.Value.Ground, h.Value.Draw) with
    {
        Size = 192, Group = "portraits", Like = "icon/item/etc/" + h.Key,
    });
}
