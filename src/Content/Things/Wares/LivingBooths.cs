/*
 * Builds four booths whose roof is a creature. Each maker takes the frame from Booth.Stand in its
 * own colours, adds the creature's still parts to that same body, and puts what moves into
 * separate parts with a Swing each. Make then adds the two lanterns and wraps it all in a Thing.
 * Parts are modelled in booth coordinates, so they must fit the posts and the counter of Booth;
 * eyes and the eye socket are the exception, built upright round the origin and then turned to
 * face the street.
 */
namespace ThingArt;

using static Forms;

/// <summary>
/// The mall's booths. Instead of a roof a creature sits over the counter, as large as on a lantern feast, and watches the street. It looks to -z.
/// </summary>
static class LivingBooths
{
    /// <summary>
    /// These are makers, not finished booths. Things runs them in parallel and once more for each
    /// reading of Names, so each must build its parts afresh and share nothing that changes.
    /// </summary>
    public static IEnumerable<Func<Thing>> All => [Ram, Eye, Earth, Ghoul];

    /// <summary>
    /// The lanterns come first and take bones 1 and 2; a creature's own swings start at bone 3. The
    /// name puts the model under the validator's limit for "/booth_", 7600 triangles, of which the
    /// frame already uses a share.
    /// </summary>
    static Thing Make(string name, Part body, params Swing[] swings) => new($"res/avatar/booth_{name}.bsr", body)
    {
        Seconds = 6, Swings = [.. Booth.Lanterns(), .. swings]
    };

    /// <summary>
    /// size holds the radius along each axis, not the full width.
    /// </summary>
    static void Ball(this Part m, Vector3 colour, Vector3 middle, Vector3 size, float rough = 0, int seed = 1, Stuff stuff = Stuff.Plain) =>
        m.Add(stuff, Shapes.Lump(middle, size, 14, 9, rough, seed, colour), 80);

    /// <summary>Looks to -z from the middle of its ball.</summary>
    static void Eyeball(this Part m, Vector3 middle, float r, Vector3 iris, Vector3 white)
    {
        // The eye is built looking up, since a lathe turns about y. The quarter turn takes +y to
        // -z and has to come before the move, or the middle would be turned as well.
        var eye = new Part();
        eye.Ball(white, default, new(r));
        Cap(0.58f, 1.015f, iris);
        Cap(0.28f, 1.035f, Colour.Of(0x140C10));
        m.Join(eye, Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(middle));

        // Lays a disc on a slightly larger sphere, from its rim to the axis. For the iris the rim
        // is at height 0.833 of r, while the white is at 0.815 there; the pupil's sphere is larger
        // again, so each layer covers the one below. wide must stay below away, or the root has no
        // value.
        void Cap(float wide, float away, Vector3 colour) => eye.Lathe(Stuff.Plain, default, colour, 16, 80,
            [.. new[] { 1, 0.66f, 0.33f, 0 }.Select(part => new Vector2(wide * part, MathF.Sqrt(away * away - wide * wide * part * part)) * r)]);
    }

    /// <summary>
    /// k goes from 0 at the root to 1 at the tip. The 1.04 leaves 4 percent of the thickness at the
    /// tip, so the tube never shrinks to nothing. The sine paints about eight rings along the way.
    /// </summary>
    static void Horn(this Part m, Vector3 colour, float thick, params Vector3[] path) => m.Sweep(Stuff.Plain, colour, 8, path,
        k => new(thick * (1.04f - k)), 70, paint: (_, k) => colour * (0.8f + 0.35f * k) * (1 + 0.12f * MathF.Sin(k * 50)));

    /// <summary>A mountain ram: its fleece is the roof, its forelegs hang over the eaves.</summary>
    static Thing Ram()
    {
        Vector3 wool = Colour.Of(0xF4EAD6), hide = Colour.Of(0x7A5A44), horn = Colour.Of(0xD8AE68), grass = Colour.Of(0x5C8A3C);
        var m = Booth.Stand("booth_mangyang", grass, wool, hide);
        for (int i = 0; i < 15; i++)
        {
            // Whole-number division makes three rows of five: i = 0 gives -2 and -1, i = 7 the
            // middle. The squares below lower the outer balls, from 24.6 in the middle to 21.7 at
            // the corners, so the fleece is domed.
            float x = i % 5 - 2, z = i / 5 - 1;
            m.Ball(wool * (0.94f + 0.03f * (i % 3)), new(x * 4.9f, 24.6f - 0.55f * x * x - 0.7f * z * z, -7.9f + z * 3.4f),
                new(3.5f, 3.1f, 3), 0.24f, i);
        }
        foreach (int x in new[] { -1, 1 })
        {
            m.Sweep(Stuff.Plain, hide, 8, [new(x * 8.8f, 22.6f, -11.5f), new(x * 9.3f, 21, -14), new(x * 9.3f, 17.2f, -14.4f)], _ => new(1.25f), 70);
            // The hoof reaches up to 17.4 and so closes over the end of the leg at 17.2.
            m.Lathe(Stuff.Plain, new(x * 9.3f, 15.6f, -14.4f), Colour.Of(0x30241E), 8, 40, new(0, 0), new(1.6f, 0), new(1.3f, 1.8f));
        }
        var head = new Part("ram_head");
        head.Ball(hide, new(0, 27.4f, -13), new(3.3f, 3.5f, 4.2f));
        head.Ball(hide * 1.25f, new(0, 25.8f, -16.6f), new(2.2f, 1.9f, 2.6f));
        head.Ball(wool, new(0, 30.2f, -12.2f), new(3, 1.9f, 3), 0.25f, 3);
        head.Lathe(Stuff.Gold, new(0, 21.4f, -14), Gold, 10, 50, new(1.5f, 0), new(1.3f, 0.5f), new(0.9f, 1.6f), new(0, 2));
        foreach (int x in new[] { -1, 1 })
        {
            head.Eyeball(new(x * 2.2f, 28.4f, -15.4f), 1.15f, Colour.Of(0xE0A030), Colour.Of(0xFFF8E8));
            head.Ball(Colour.Of(0x241814), new(x * 0.8f, 26.2f, -18.9f), new(0.35f, 0.45f, 0.35f));
            head.Horn(horn, 1.7f, [.. Enumerable.Range(0, 15).Select(k =>
            {
                // The angle falls by 7 radians in all, a little more than one turn. The horn
                // starts above and behind its centre, comes over the top to the front and curls
                // under, while r shrinks from 3.9 to 2.08 and x moves outward, which keeps the
                // coils apart.
                var (up, back) = MathF.SinCos(1.9f - k * 0.5f);
                float r = 3.9f - 0.13f * k;
                return new Vector3(x * (2.6f + 0.34f * k), 27.6f + up * r, -11.6f - back * r);
            })]);
        }
        var tail = new Part("ram_tail");
        tail.Ball(wool, new(0, 25, -2.4f), new(1.9f, 1.8f, 2), 0.2f, 8);
        // With a loop of 6 seconds the head nods every 3 and the tail wags once a second. Times is
        // a whole number, so that the last key meets the first.
        return Make("mangyang", m, new Swing("head", head, new(0, 26, -10), Vector3.UnitX, 6) { Times = 2 },
            new Swing("tail", tail, new(0, 25, -4), Vector3.UnitY, 24) { Times = 6 });
    }

    /// <summary>One great eye that follows whoever passes; its arms hold the posts.</summary>
    static Thing Eye()
    {
        Vector3 skin = Colour.Of(0x5C3A86), pale = Colour.Of(0xC890D8);
        var m = Booth.Stand("booth_bigeye", skin, pale, Colour.Of(0x2E6A78));
        m.Ball(skin, new(0, 23, -7.8f), new(12.2f, 3.2f, 5.6f), 0.12f, 2);
        var socket = new Part();
        // The outline is closed behind and open in front. Its lip, 5.4 wide at z -10.2, just
        // clears the eyeball, which measures about 5.37 there; the two sizes belong together.
        socket.Lathe(Stuff.Plain, default, skin * 1.1f, 20, 80, new(0, -6.6f), new(4.2f, -5.1f), new(6.3f, -1.8f), new(6.7f, 1.2f),
            new(6.2f, 2.5f), new(5.4f, 2.2f));
        for (int i = 0; i < 11; i++)   // lashes
        {
            // Eleven lashes stand 20 degrees apart, from -10 to 190. Here local z counts as up,
            // because the turn in the Join below makes it so.
            var (up, side) = MathF.SinCos(MathF.PI * (i - 0.5f) / 9);
            Vector3 away = new(side, 0, up);
            socket.Horn(pale, 0.6f, away * 6 + new Vector3(0, 2, 0), away * 8.2f + new Vector3(0, 3.4f, 0), away * 9.6f + new Vector3(0, 2.4f, 0));
        }
        m.Join(socket, Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 29.4f, -8));
        foreach (int x in new[] { -1, 1 })
            m.Sweep(Stuff.Plain, skin, 8, [.. Enumerable.Range(0, 22).Select(k =>
            {
                // Each arm winds two and a half times round a front post, from 22.5 down to about
                // 7.4. Booth.Half and Booth.Front keep it on the post if the frame changes.
                var (out1, round) = MathF.SinCos(k * 0.75f);
                return new Vector3(x * (Booth.Half + out1 * 1.5f), 22.5f - k * 0.72f, Booth.Front + round * 1.5f);
            })], k => new(1.25f * (1.05f - k)), 70, paint: (u, k) => u is > 0.35f and < 0.65f ? pale : skin * (1 + 0.3f * k));
        var ball = new Part("eyeball");
        ball.Eyeball(new(0, 29.4f, -8.6f), 5.6f, Colour.Of(0xE8B020), Colour.Of(0xFBF2EC));
        // The pivot is the ball's own middle, so it rolls in its socket without leaving it.
        return Make("bigeye", m, new Swing("eye", ball, new(0, 29.4f, -8.6f), Vector3.UnitY, 30));
    }

    /// <summary>A hill that has got up: moss on its shoulders, a young tree on its head, both hands on the counter.</summary>
    static Thing Earth()
    {
        Vector3 rock = Colour.Of(0x9C8C78), moss = Colour.Of(0x6E9440);
        var m = Booth.Stand("booth_earth", Colour.Of(0x8A5A34), moss, Colour.Of(0x6A4A34));
        m.Ball(rock, new(0, 23.6f, -7.6f), new(8, 4.4f, 5), 0.3f, 5, Stuff.Rock);
        foreach (int x in new[] { -1, 1 })
        {
            // Adding x to the seed gives the left and right lumps different ones, here 5 and 7.
            m.Ball(rock * 0.95f, new(x * 9, 23, -8), new(4.8f, 4.2f, 4.6f), 0.35f, 6 + x, Stuff.Rock);
            m.Ball(moss, new(x * 8.6f, 25.4f, -7.8f), new(4, 2.4f, 3.9f), 0.35f, 9 + x);
            // The upper arm reaches down to 14.6 and the forearm up to 15.8, so they overlap and
            // no gap shows at the elbow.
            m.Ball(rock * 1.05f, new(x * 12.8f, 18.2f, -10.4f), new(2.3f, 3.6f, 2.4f), 0.3f, 12 + x, Stuff.Rock);
            m.Ball(rock, new(x * 12.6f, 12.4f, -12), new(2.6f, 3.4f, 2.6f), 0.3f, 15 + x, Stuff.Rock);
            for (int finger = 0; finger < 3; finger++)
                m.Ball(rock * 1.1f, new(x * (11 - finger * 1.7f), 9, -13.1f), new(1, 1.5f, 1.5f), 0.2f, 18 + finger, Stuff.Rock);
        }
        var head = new Part("earth_head");
        head.Ball(rock * 1.08f, new(0, 29, -9.8f), new(4.8f, 4, 4.2f), 0.22f, 21, Stuff.Rock);
        head.Ball(rock * 0.9f, new(0, 30.4f, -13), new(4.2f, 1.1f, 1.7f), 0.2f, 22, Stuff.Rock);
        head.Ball(rock, new(0, 26.2f, -12.4f), new(3.5f, 1.5f, 2.2f), 0.25f, 23, Stuff.Rock);
        head.Ball(moss, new(0, 32.4f, -9.4f), new(3.7f, 1.4f, 3.3f), 0.3f, 24);
        // Thing gives panes its Light look instead of that of their material, which sets the eyes
        // apart from the rock.
        foreach (int x in new[] { -1, 1 }) head.Ball(Glow, new(x * 1.9f, 28.8f, -13.7f), new(0.95f, 0.7f, 0.6f), stuff: Stuff.Pane);
        var tree = new Part("sapling");
        tree.Sweep(Stuff.Bark, Colour.Of(0x8A6848), 6, [new(0, 32.6f, -9), new(0.5f, 35, -9), new(0.2f, 37.4f, -9)],
            k => new(0.55f * (1.2f - k)), 70);
        foreach (var (x, y, r) in new[] { (0.2f, 39, 2.4f), (-1.6f, 37.4f, 1.6f), (2, 37.2f, 1.7f) })
            tree.Ball(moss * 1.15f, new(x, y, -9), new(r, r * 0.85f, r), 0.3f, (int)y);
        // Bones hang on the root, so the tree does not follow the head. It stands only 1 away from
        // the head's axis, where 11 degrees shift the moss by about 0.2, and its foot is sunk in
        // that moss. Times belongs to the tree alone.
        return Make("earth", m, new Swing("head", head, new(0, 27, -8), Vector3.UnitY, 11),
            new Swing("tree", tree, new(0, 32.6f, -9), Vector3.UnitZ, 5, 0.2f)
        {
            Times = 2
        });
    }

    /// <summary>A temple demon bites over the counter: teeth above and below, the cloth is its tongue.</summary>
    static Thing Ghoul()
    {
        Vector3 skin = Colour.Of(0xB43A30), dark = Colour.Of(0x3A1A24), bone = Colour.Of(0xF6ECD2), flame = Colour.Of(0xF09A30);
        var m = Booth.Stand("booth_ghoul", Colour.Of(0xD8506A), Colour.Of(0xF08494), dark);
        // The lower teeth belong to the still body, the upper ones to the face, so that the bite
        // moves one row against the other. The long ones are the first, the middle and the last.
        for (int i = 0; i < 9; i++) m.Tooth(bone, new(-8.8f + i * 2.2f, Booth.Top, Booth.Front + 0.2f), i % 4 == 0 ? 2.6f : 1.5f);
        var face = new Part("ghoul_face");
        face.Ball(skin, new(0, 26.4f, -8), new(11.4f, 5.6f, 5.8f), 0.06f, 2);
        face.Ball(skin * 1.1f, new(0, 25.4f, -13.6f), new(2.3f, 1.7f, 1.6f));
        face.Sweep(Stuff.Plain, dark, 8, [.. Enumerable.Range(0, 9)
            .Select(k => new Vector3((k - 4) * 2.5f, 21.8f + 0.09f * (k - 4) * (k - 4), -12.6f + 0.2f * (k - 4) * (k - 4)))],
            _ => new(0.75f), 70);
        for (int i = 0; i < 9; i++)
            face.Tooth(bone, new((i - 4) * 2.2f, 21.7f, -12.7f + 0.15f * (i - 4) * (i - 4)), i is 1 or 7 ? -4.2f : -1.8f);
        for (int i = 0; i < 11; i++)   // burning hair
        {
            // The flames fan out from 7 to 173 degrees, with i = 5 straight up. Their roots lie
            // inside the ball of the face, and up makes those at the crown longest.
            var (up, side) = MathF.SinCos(MathF.PI * (0.04f + 0.092f * i));
            Vector3 away = new(side, up, 0.5f), root = new Vector3(0, 26.4f, -6.5f) + new Vector3(side * 10, up * 4.4f, 0);
            face.Sweep(Stuff.Plain, skin, 6,
                [root, root + away * 3 + new Vector3(0, 0.8f, 0), root + away * (4.6f + 2.2f * up) + new Vector3(0, 2.4f, 0)],
                k => new(1.5f * (1.04f - k)), 70, paint: (_, k) => Vector3.Lerp(dark, flame, k));
        }
        foreach (int x in new[] { -1, 1 })
        {
            face.Eyeball(new(x * 4.4f, 27.6f, -12.2f), 1.95f, Colour.Of(0xD02818), Colour.Of(0xFFE070));
            face.Sweep(Stuff.Gold, Gold, 8, [new(x * 1.6f, 28.2f, -14), new(x * 4.6f, 30.4f, -13.2f), new(x * 8, 31, -10.6f)],
                k => new(0.95f * (1.1f - k)), 70);
            face.Horn(bone, 1.9f, new(x * 5.6f, 30.4f, -9.4f), new(x * 8.4f, 33.6f, -10.4f), new(x * 8.6f, 37.4f, -11), new(x * 6.8f, 40.4f, -11));
        }
        // The pivot lies far behind the teeth, so 4 degrees lift the middle ones by about 0.7, and
        // Rise adds 0.5 in the same phase. The fangs end at 17.5 at rest and the lower teeth at
        // 10.8, so the mouth never shuts on the keeper's view.
        return Make("ghoul", m, new Swing("bite", face, new(0, 25, -3), Vector3.UnitX, 4) { Times = 2, Rise = 0.5f });
    }

    /// <summary>Below 0 it hangs.</summary>
    static void Tooth(this Part m, Vector3 colour, Vector3 root, float high) =>
        m.Sweep(Stuff.Plain, colour, 6, [root, root + new Vector3(0, high * 0.5f, -0.2f), root + new Vector3(0, high, 0)],
            k => new(0.8f * (1.04f - k)), 70);
}
