using Bestiary;
using Humans;
using SkiaSharp;
using Studio;
using ThingArt;

namespace Content;

/// <summary>One model of any library from eight sides, standing as it does in the game or at a moment of a clip.</summary>
static class Turntable
{
    const int Wide = 420, High = 480;

    /// <param name="words">The end of the model's name, a clip and how far through it: "wolf", "wolf run", "wolf run 0.4".</param>
    public static int Run(string[] words)
    {
        if (words.Length == 0)
        {
            Console.WriteLine("content model NAME [CLIP [0..1]]");
            return 1;
        }
        var model = Find(words[0]);
        string clip = words.Length > 1 ? words[1] : ModelTemplate.IdleClip(model);
        float moment = words.Length > 2 ? float.Parse(words[2], System.Globalization.CultureInfo.InvariantCulture) : 0;
        float seconds = moment * model.Clips.FirstOrDefault(c => c.Name == clip)?.Seconds ?? 0;
        using var sheet = Draw([.. model.On(model.Posed(clip, seconds))]);
        Directory.CreateDirectory("out");
        string path = Path.Combine("out", Path.GetFileNameWithoutExtension(model.Name) + ".png");
        sheet.Save(path);
        Console.WriteLine($"{path}: {model.Name}, {model.Pieces.Sum(p => p.Mesh.Indices.Count / 3)} triangles, "
            + $"clips {string.Join(' ', model.Clips.Select(c => c.Name))}");
        return 0;
    }

    static Model Find(string name)
    {
        string file = name.EndsWith(".bsr") ? name : name + ".bsr";
        if (Creatures.Kinds.FirstOrDefault(k => k.File.EndsWith("/" + file)) is { } creature) return creature.Build();
        if (People.Families.Any(f => f.Names.Any(n => n.EndsWith("/" + file)))) return People.Find("/" + file);
        return Things.All().FirstOrDefault(m => m.Name.EndsWith("/" + file)) ?? throw new KeyNotFoundException($"no model is called {name}");
    }

    static SKBitmap Draw((Piece Piece, Studio.Mesh Mesh)[] pieces)
    {
        var points = pieces.SelectMany(p => p.Mesh.Vertices).Select(v => v.Position).ToArray();
        Vector3 low = points.Aggregate(Vector3.Min), high = points.Aggregate(Vector3.Max), middle = (low + high) / 2;
        float size = (high - low).Length();
        using var camera = new Camera();
        foreach (var (piece, mesh) in pieces) camera.Add(mesh, Matrix4x4.Identity, piece.Look, piece.Texture);
        camera.Add(Floor(low.Y, size * 30), Matrix4x4.Identity, new Look(0.05f));
        var sheet = new SKBitmap(Wide * 4, High * 2);
        using var canvas = new SKCanvas(sheet);
        var air = Humans.Stage.Warm with { ShadowRadius = size, FogStart = size * 8, FogEnd = size * 30 };
        for (int i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8 + 0.4f);
            var eye = middle + new Vector3(sin, 0.25f, -cos) * size * 1.7f;
            using var view = camera.Shoot(Wide, High, eye, middle, 38, air);
            canvas.DrawBitmap(view, i % 4 * Wide, i / 4 * High, SKSamplingOptions.Default);
        }
        return sheet;
    }

    static Studio.Mesh Floor(float y, float far)
    {
        var mesh = new Studio.Mesh();
        int Corner(float x, float z) => mesh.Add(new(x, y, z), Vector3.UnitY, new(0.6f, 0.55f, 0.44f, 1));
        mesh.Quad(Corner(-far, -far), Corner(-far, far), Corner(far, far), Corner(far, -far));
        return mesh;
    }
}
