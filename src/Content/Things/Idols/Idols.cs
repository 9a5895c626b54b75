using Bestiary;
using Noise = Bestiary.Noise;
using static Bestiary.Shorthand;

namespace ThingArt;

/// <summary>
/// The two figures by which a player chooses a country. They are sculpted from clay like the creatures, then cast in their own stuff. The game sets
/// both close together on the far side of their table; each stands aside from there, so that the fixed camera sees it whole and meets it in the
/// middle when it comes near.
/// </summary>
static class Idols
{
    public static Thing East() =>
        Cast("res/interface/interface_idol_china.bsr", LionDragon.Sculpt, Foot(Colour.Of(0x6E2A22), Forms.Gold), new(0.74f, 0, 0.40f, 0.22f), 0.136f,
            new(4.24f, 0, -3.27f), 0.41f);

    public static Thing West() => Cast("res/interface/interface_idol_europe.bsr", WingedHorse.Sculpt, Foot(Colour.Of(0x3E3A40), Colour.Of(0xC89A58)),
        new(0.56f, 0.72f, 0.25f, 0.20f), 0.130f, new(0.99f, 0, -3.42f), -1.23f);

    static Thing Cast(string name, Action<Sculptor> sculpt, Part foot, Look look, float size, Vector3 aside, float turn)
    {
        var s = new Sculptor { Triangles = 3000, Step = 0.10f, ShadeReach = 1.6f, Look = look };
        s.Rig.Add("root", null, Vector3.Zero);
        sculpt(s);
        var figure = s.Build(_ => null!);
        var mesh = new Mesh();
        mesh.Append(figure.Mesh,
            Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(turn) * Matrix4x4.CreateTranslation(aside.X, 0.28f, aside.Z));
        const float FootSize = 0.075f;
        var stand = new Part();
        stand.Place(foot, aside / FootSize, turn);
        return new(name, stand) { Size = FootSize, OnePicture = true, Statue = new("figure", mesh, [], figure.Picture, look) };
    }

    /// <summary>A low stand with a metal band.</summary>
    static Part Foot(Vector3 wood, Vector3 metal)
    {
        var m = new Part("low_stand");
        m.Block(Stuff.Wood, Vector3.Zero, wood, 2, new(7.4f, 0, 9.8f), new(7.4f, 0.9f, 9.8f), new(6.4f, 1.5f, 8.8f), new(6.4f, 2.7f, 8.8f),
            new(7, 3.3f, 9.4f), new(7, 3.9f, 9.4f));
        m.Block(Stuff.Gold, new(0, 1.6f, 0), metal, 2, new(6.5f, 0, 8.9f), new(6.8f, 0.2f, 9.2f), new(6.8f, 0.8f, 9.2f), new(6.5f, 1, 8.9f));
        return m;
    }

    /// <summary>Dark in the folds, light where hands have rubbed it; veins or tarnish run through.</summary>
    public static void Stain(Coat coat, Vector3 deep, Vector3 stuff, Vector3 light, Vector3 vein, float veins)
    {
        coat.Fur = 0;
        coat.Back = light;
        coat.Flank = stuff;
        coat.Belly = deep;
        coat.RidgeLight = 0.9f;
        coat.FoldColour = deep;
        coat.Pattern = (s, c) =>
        {
            float cloud = Noise.Value(s.At * 0.5f) * 0.6f + Noise.Value(s.At * 1.4f) * 0.4f;
            c *= 1 + 0.14f * cloud;
            c = Vector3.Lerp(c, vein, veins * Soft.Step(0.10f, 0.01f, MathF.Abs(Noise.Value(s.At * 0.42f + V(7, 3, 1)) + 0.25f * cloud)));
            return Vector3.Lerp(c, deep, 0.75f * Soft.Step(-0.05f, -0.45f, s.Ridge));
        };
    }
}
