/*
 * Puts dressed people into a diorama. Stand picks a person from Cast, asks Rig for the matrices of
 * a pose and adds the person's parts as meshes at a tenth of their size. SkinOf gives a part its
 * skin, either the plain tint or a reader of its picture. People and picture skins are made on
 * first use and kept for later scenes.
 */
using System.Collections.Concurrent;
using Humans;

namespace Artwork;

/// <summary>The game's own people as travellers in a scene.</summary>
static class Figures
{
    static readonly Vector3 Ochre = Noise.Rgb(0x7a5a34), Linen = Noise.Rgb(0xd8d0b4), Wine = Noise.Rgb(0x8a2c20), Sea = Noise.Rgb(0x3a6a5a),
        Night = Noise.Rgb(0x1c3a34);

    // Seen from afar: fewer faces do.
    static BodyShape Far(bool female, HairStyle style) => BodyShape.Of(female) with { Distant = true, Style = style };

    static Person Armed(bool east, Kind kind, BodyShape shape, int look)
    {
        var wear = Humans.Armour.Set(east, kind, shape, look);
        // Head parts must go before Person.Dressed takes the wear.
        wear.Parts.RemoveAll(p => p.Slot == Slot.Head);
        return Person.Dressed(wear);
    }   // hats are given out by the scene

    static Person Robed(BodyShape shape, Vector3 main, Vector3 second, Vector3 sash)
    {
        var wear = new Wear(shape);
        wear.Robe(main, second, sash, true);
        return Person.Fixed(wear);
    }

    /// <summary>
    /// Lazy builds a person when someone first stands in a scene and then shares it. Scenes choose
    /// by position, so changing the order swaps the people in them.
    /// </summary>
    static readonly Lazy<Person>[] Cast =
    [
        new(() => Armed(true, Kind.Cloth, Far(false, HairStyle.Swept), 0)),
        new(() => Armed(true, Kind.Cloth, Far(true, HairStyle.Long), 1)),
        new(() => Armed(false, Kind.Light, Far(true, HairStyle.Tied), 1)),
        new(() => Armed(false, Kind.Heavy, Far(false, HairStyle.Short), 1)),
        new(() => Robed(Far(false, HairStyle.Tied), Ochre, Linen, Wine)),
        new(() => Robed(Far(true, HairStyle.Bun), Sea, Linen, Night)),
    ];

    /// <summary>
    /// One bitmap always yields the same delegate, which lets Diorama recognise the skin and keep
    /// one number for it. Entries are not removed, so they hold their bitmaps.
    /// </summary>
    static readonly ConcurrentDictionary<SKBitmap, Skin> ByPicture = [];

    /// <summary>Stands at a place in metres; 0 degrees looks at the viewer.</summary>
    public static void Stand(this Diorama m, int who, float x, float y, float z, float turn, Pose pose) => m.Place(x, y, z, turn, 0.1f, () =>
    {
        var matrices = Rig.Matrices(pose);
        // who wraps round the cast, so 17 stands for 5; it must not be negative.
        foreach (var part in Cast[who % Cast.Length].Value.Parts) m.Mesh(SkinOf(part.Texture), part.InPose(matrices));
    });

    /// <summary>The skin that shows a model's own picture.</summary>
    public static Skin SkinOf(SKBitmap? texture) => texture == null ? Plain : ByPicture.GetOrAdd(texture, Painted);

    static Vector3 Plain(ref Spot s) => new(s.Tint.X, s.Tint.Y, s.Tint.Z);

    static Skin Painted(SKBitmap texture)
    {
        // The copy fixes the byte order to red, green, blue, alpha, whatever the texture uses.
        using var rgba = texture.Copy(SKColorType.Rgba8888);
        // The pixels move into an array because the returned skin outlives rgba, which is disposed
        // on return.
        var p = rgba.GetPixelSpan().ToArray();
        int w = rgba.Width, h = rgba.Height;
        return (ref Spot s) =>
        {
            // Taking away the floor repeats the picture, also for negative values: -0.25 becomes
            // 0.75. The half shifts to pixel centres.
            float u = (s.Uv.X - MathF.Floor(s.Uv.X)) * w - 0.5f, v = (s.Uv.Y - MathF.Floor(s.Uv.Y)) * h - 0.5f;
            int x = (int)MathF.Floor(u), y = (int)MathF.Floor(v);
            Vector3 At(int i, int j)
            {
                // Wraps neighbours beyond the edge. With w 64 and Uv.X 0, u is -0.5 and x is -1,
                // so columns 63 and 0 are mixed in equal parts.
                int o = (((j + h) % h) * w + (i + w) % w) * 4;
                return new(p[o], p[o + 1], p[o + 2]);
            }
            var c = Vector3.Lerp(Vector3.Lerp(At(x, y), At(x + 1, y), u - x), Vector3.Lerp(At(x, y + 1), At(x + 1, y + 1), u - x), v - y) / 255;
            return c * Plain(ref s);
        };
    }
}
