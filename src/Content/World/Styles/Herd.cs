using System.Runtime.InteropServices;
using Bestiary;
using SkiaSharp;
using Studio;

namespace World;

/// <summary>Animals that stand about: sculpted like all that live, then caught in the middle of a movement.</summary>
public static class Herd
{
    static readonly Dictionary<Stuff, Lazy<Model>> Living = new()
    {
        [Stuff.Sheep] = new(() => Export.Model("sheep", Species.Sheep.Build())),
        [Stuff.Horse] = new(() => Export.Model("horse", Species.StabledHorse.Build())),
        [Stuff.Camel] = new(() => Export.Model("camel", Species.Camel.Build())),
    };

    static readonly Lazy<Model> SmallSheep = new(() => Export.Model("sheep", (Species.Sheep with { Triangles = 220, PictureSize = 128 }).Build()));

    /// <summary>The painted skin that all animals of a kind share.</summary>
    public static SKBitmap Skin(Stuff kind) => Living[kind].Value.Pieces[0].Texture!;

    /// <summary>Grazes, or looks who comes; one in four is dark. From afar its colours lie in the corners of few triangles.</summary>
    public static Part Sheep(int seed, bool far = false)
    {
        var (clip, moment) = seed % 2 == 0 ? ("pick", 0.36f) : ("stand", 0.5f);
        var m = new Part("sheep", Class.Soft);
        if (far) m.Add(Stuff.Plain, Dyed(Still(SmallSheep.Value, clip, moment), SmallSheep.Value.Pieces[0].Texture!), 0);
        else m.Add(Stuff.Sheep, Still(Living[Stuff.Sheep].Value, clip, moment), 0);
        return seed % 4 == 3 ? m.Tinted(new(0.52f, 0.46f, 0.42f)) : m;
    }

    /// <summary>Under a rug: it has all day.</summary>
    public static Part Horse(Vector3 tone, float moment) => Guest("stabled_horse", Stuff.Horse, moment).Tinted(tone);

    /// <summary>Still loaded: its master only wanted to eat something.</summary>
    public static Part Camel() => Guest("stabled_camel", Stuff.Camel, 0.5f);

    static Part Guest(string name, Stuff kind, float moment)
    {
        var m = new Part(name, Class.Obstacle) { Closed = true };
        m.Add(kind, Still(Living[kind].Value, "stand", moment), 0);
        return m;
    }

    /// <summary>Without the shade of its own: parts get theirs where they stand.</summary>
    static Mesh Still(Model model, string clip, float moment)
    {
        var mesh = model.On(model.Posed(clip, moment * model.Clips.First(c => c.Name == clip).Seconds)).First().Mesh;
        foreach (ref var v in CollectionsMarshal.AsSpan(mesh.Vertices)) v.Colour = Vector4.One;
        return mesh;
    }

    static Mesh Dyed(Mesh mesh, SKBitmap picture)
    {
        foreach (ref var v in CollectionsMarshal.AsSpan(mesh.Vertices))
        {
            var c = picture.GetPixel((int)(v.Uv.X * picture.Width), (int)(v.Uv.Y * picture.Height));
            v.Colour = new(c.Red / 255f, c.Green / 255f, c.Blue / 255f, 1);
        }
        return mesh;
    }
}
