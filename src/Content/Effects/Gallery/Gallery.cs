/*
 * Renders named pages of effect pictures into PNG files in one folder. The constructor maps page
 * names to actions, and nothing is drawn until such an action runs; Page also finds names outside
 * the table by searching the recipe paths. An effect page starts players from the shared catalog,
 * has a Stage shoot them at chosen times, lays the bitmaps out with Sheet and hands the result to
 * Save, which writes and disposes it. Overview also writes a text file that tells which recipe is
 * in which cell.
 */
using SkiaSharp;
using Studio;

namespace EffectArt;

/// <summary>The pages on which everything can be looked at.</summary>
sealed class Gallery
{
    readonly Catalog _catalog = Catalog.FromJson(Effects.Definitions());   // as the game gets it
    readonly string _folder;
    public readonly Dictionary<string, Action> Pages = [];

    public Gallery(string folder)
    {
        _folder = folder;
        Pages["textures"] = Textures;
        Pages["overview"] = Overview;
        Pages["slope"] = Slope;
        Pages["distance"] = Distance;
        Pages["fight-noon"] = () => Save(Fight.Draw(_catalog, Fight.First, Meadow.Noon), "fight-noon");
        Pages["fight-dusk"] = () => Save(Fight.Draw(_catalog, Fight.First, Meadow.Dusk), "fight-dusk");
        Pages["magic-dusk"] = () => Save(Fight.Draw(_catalog, Fight.Second, Meadow.Dusk), "magic-dusk");
        Pages["weather"] = () => Save(Sheet(3, 480, 360, WeatherPage.Draw()), "weather");
        // Runs after the fixed pages and assigns by key, so a show that had the name of a fixed
        // page would replace it.
        foreach (var (name, show) in Show.All) Pages[name] = () => Strip(name, show);
    }

    /// <summary>
    /// An exact page name wins. Otherwise the first recipe with a path containing the name, case
    /// included, becomes a film; null means that neither was found.
    /// </summary>
    public Action? Page(string name) => Pages.GetValueOrDefault(name)
        ?? (Recipes.All.FirstOrDefault(r => r.Paths().Any(path => path.Contains(name))) is { } recipe ? () => Film(name, ShowOf(recipe, name))
            : null);

    /// <summary>Six moments, by turns at dusk and at noon.</summary>
    void Film(string name, Show show)
    {
        const int count = 6;
        using var stage = Stage.WithPerson();
        var effects = show.Start(_catalog);
        // Takes the middle of six equal spans, so a length of 2 is shot at about 0.17, 0.5, 0.83
        // and so on to 1.83, never at the very start or end.
        Save(Sheet(count, 300, 330, [.. Enumerable.Range(0, count).Select(i =>
            stage.Shoot(300, 330, show.Distance, show.Look, i % 2 == 0 ? Meadow.Dusk : Meadow.Noon,
                effects.Select(e => (e, show.Length * (i + 0.5f) / count))))]), name);
    }

    /// <summary>From as far as it is large.</summary>
    Show ShowOf(Recipe r, string name)
    {
        string path = r.Paths().First(known => known.Contains(name));
        var spawn = new Spawn(HostOf(r.Place), r.Place == Place.Hit ? 0.72f : 0, r.Loops, 1, r.Place != Place.Hit,
            r.Place is Place.Hand or Place.Blade);
        // Half the largest scale key or the emitter's height offset, whichever is more, taken over
        // the emitters with scale keys. There must be at least one of those, since Max throws on
        // an empty sequence.
        float reach = _catalog.Effect(path).Emitters.Where(e => e.ScaleKeys != null)
            .Max(e => MathF.Max(MathF.Abs(e.Pos?.Y ?? 0), e.ScaleKeys!.Max(k => MathF.Max(k.X, k.Y)) / 2));
        // A reach of 30 gives distance 72 and look height 12. Below a reach of 15 the distance
        // stays at 36, and above 45 it stays at 108.
        return new(path, spawn, r.Loops ? 2 : new EffectPlayer(_catalog, path, spawn).Duration, Math.Clamp(reach * 2.4f, 36, 108),
            Math.Clamp(reach * 0.4f, 9, 20));
    }

    /// <summary>
    /// Takes ownership: the picture is disposed here and must not be used by the caller afterwards.
    /// </summary>
    void Save(SKBitmap picture, string name)
    {
        picture.Save(Path.Combine(_folder, name + ".png"));
        picture.Dispose();
    }

    /// <summary>Lays pictures out from left to right, top to bottom.</summary>
    static SKBitmap Sheet(int across, int width, int height, IReadOnlyCollection<SKBitmap> pictures)
    {
        // Rounds the number of rows up: 42 pictures at 8 across need (42 + 7) / 8 = 6 rows, and
        // the unused cells keep the background colour.
        var sheet = new SKBitmap(width * across, height * ((pictures.Count + across - 1) / across));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new(12, 14, 22));
        int i = 0;
        foreach (var picture in pictures)
        {
            using var image = SKImage.FromBitmap(picture);
            // The column has to be computed before i++ in the row argument. With 8 across, picture
            // 10 lands in column 2 of row 1, counted from 0. Pictures of another size are
            // stretched to the cell.
            canvas.DrawImage(image, SKRect.Create(i % across * width, i++ / across * height, width, height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        return sheet;
    }

    /// <summary>
    /// Sorted by key so that a texture's cell does not depend on the order of the dictionary.
    /// </summary>
    void Textures() => Save(Sheet(10, 180, 180, Effects.Textures().OrderBy(t => t.Key).Select(t => t.Value).ToArray()), "textures");

    /// <summary>Eight moments of one effect, at dusk and at noon.</summary>
    void Strip(string name, Show show)
    {
        using var stage = Stage.WithPerson();
        var effects = show.Start(_catalog);
        var pictures = new List<SKBitmap>();
        if (show.Sword) stage.Camera.Add(Figure.Sword(), Figure.SwordPose, new Look(0.6f, 0.3f));
        // Air is the outer loop and the sheet is 8 across, so dusk fills the upper row and noon
        // the lower, with equal times one above the other.
        foreach (var air in new[] { Meadow.Dusk, Meadow.Noon }) for (int i = 0; i < 8; i++)
            pictures.Add(stage.Shoot(300, 360, show.Distance, show.Look, air, effects.Select(e => (e, show.Length * (i + 0.4f) / 8))));
        Save(Sheet(8, 300, 360, pictures), name);
    }

    /// <summary>Six effects that must be told apart at every distance, as large as on a screen 720 pixels high.</summary>
    void Distance()
    {
        using var stage = Stage.WithPerson();
        // A picture 300 pixels high is a cut-out of a 720 pixel screen with a 45 degree field.
        // Scaling the tangent rather than the angle gives about 19.6 degrees, which keeps the size
        // in pixels true.
        float field = 2 * MathF.Atan(MathF.Tan(22.5f * Turns.Degree) * 300 / 720) / Turns.Degree;
        Compare("distance", stage, [
            ("cut", 0.17f), ("burn", 1.3f), ("freeze", 1), ("shock", 0.7f), ("heal", 0.62f), ("levelup", 0.9f)
        ], [(60, Meadow.Noon), (85, Meadow.Noon), (110, Meadow.Noon)], 12, field);
    }

    /// <summary>Walls and circles where the ground rises to the right by 18 degrees.</summary>
    void Slope()
    {
        // Only the floor is tilted; the person and the effects keep their upright poses, so the
        // ground cuts into them.
        using var stage = Stage.WithPerson(18);
        Compare("slope", stage, [
            ("circle", 1), ("ward", 0.3f), ("heal", 0.62f), ("pillar", 0.9f), ("nova", 0.3f), ("root", 0.5f)
        ], [(56, Meadow.Dusk), (56, Meadow.Noon)], 9, 45);
    }

    /// <summary>
    /// Each row of the sheet is one distance and air, each column one show, because the query runs
    /// through the moments inside the rows and the sheet is as wide as the moments. Every name must
    /// be a key of Show.All, or the lookup throws.
    /// </summary>
    void Compare(string name, Stage stage, (string Show, float Time)[] moments, (float Distance, Air Air)[] rows, float lookAt, float field)
    {
        var pictures = from row in rows
                       from m in moments
                       let playing = Show.All[m.Show].Start(_catalog)
            .Select(e => (e, m.Time))
                       select stage.Shoot(280, 300, row.Distance, lookAt, row.Air, playing, field);
        Save(Sheet(moments.Length, 280, 300, pictures.ToArray()), name);
    }

    /// <summary>Every recipe in one picture, in the order of the table; out/overview.txt names them.</summary>
    void Overview()
    {
        const int across = 8, rows = 6;
        using var stage = Stage.WithPerson();
        foreach (var (page, recipes) in Recipes.All.Chunk(across * rows).Index())
            Save(Sheet(across, 200, 224, recipes.Select(r => Sample(stage, r)).ToArray()), $"overview-{page + 1}");
        // Counts rows over all pages, so row index 13 becomes 13 / 6 + 1 = page 3 and 13 % 6 + 1 =
        // row 2. It must use the same across, rows and first path as the pictures, or the names no
        // longer match.
        File.WriteAllLines(Path.Combine(_folder, "overview.txt"),
            from row in Recipes.All.Chunk(across).Index()
            let names = row.Item.Select(r => Path.GetFileNameWithoutExtension(r.Paths().First()))
            select $"{row.Index / rows + 1}, row {row.Index % rows + 1}: {string.Join("  ", names)}");
    }

    SKBitmap Sample(Stage stage, Recipe r)
    {
        string path = r.Paths().First();
        bool hit = r.Place == Place.Hit;
        var spawn = new Spawn(HostOf(r.Place), hit ? 0.72f : 0, r.Loops, 1, !hit, r.Place is Place.Hand or Place.Blade)
        {
            Tint = new(0.5f, 0.9f, 1, 1), SlashRoll = r.Place == Place.Slash ? -35 : null,
            Blade = r.Place == Place.Blade ? (new(0, 0, -1.2f), new(0, 0, -9)) : null,
        };
        var effect = new EffectPlayer(_catalog, path, spawn);
        // Only a ground effect that does not loop and lasts over 1.9 seconds counts as tall. One
        // of 2.2 seconds is shot from 95 at 0.42 * 2.2 = 0.92 seconds.
        bool wide = path.Contains("harmony"), tall = r.Place == Place.Ground && !r.Loops && effect.Duration > 1.9f;
        // The order of the tests matters: looping comes first, so a looping body effect is taken
        // at 1.1 and not at 0.2.
        float time = r.Loops ? 1.1f : hit ? 0.15f : r.Place is Place.Slash or Place.Body ? 0.2f : effect.Duration * 0.42f;
        return stage.Shoot(200, 224, wide ? 190 : tall ? 95 : 50, wide || tall ? 14 : 10, Meadow.Dusk, [(effect, time)]);
    }

    /// <summary>
    /// Gives the pose as a function of time, though only Flying uses the time: it starts at x 16
    /// and is at x 7 after half a second. Places without a case of their own, such as Ground and
    /// Slash, stand at the origin.
    /// </summary>
    static Func<float, Pose> HostOf(Place place) => place switch
    {
        Place.Hit or Place.Body => _ => Pose.At(0, 8.5f, 0),
        Place.Head => _ => Pose.At(0, 19.5f, 0),
        Place.Hand => _ => Pose.At(Figure.RightHand),
        Place.Shield => _ => Pose.At(Figure.LeftHand),
        Place.Blade => _ => Figure.Weapon,
        Place.Item => _ => Pose.At(7, 0.4f, -6),
        Place.Flying => t => new(new(16 - 18 * t, 11, -4), Turns.Look(-Vector3.UnitX, Vector3.UnitY)),
        _ => _ => Pose.At(0, 0, 0),
    };
}
