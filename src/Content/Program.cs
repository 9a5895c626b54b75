using Content;

const string Help = """
    build FOLDER [WORD …]       makes all that the game ships, or only the jobs with one of these words in their names: for a look, in a
                                folder of their own, since all other bundles there are removed
    data check                  what do the tables name that nobody makes or translates?
    check [LIBRARY …]           do all libraries fit together? Makes everything, which takes minutes
    model NAME [CLIP [0..1]]    one model from all sides
    map, sheet, people, creature, effect, data …    shows one thing, into out/: see the README of each library
    """;
SkiaSharp.SKGraphics.Init();   // without it pictures are drawn by what every processor has had for twenty years
string[] rest = args[Math.Min(1, args.Length)..];
try
{
    switch (args.FirstOrDefault())
    {
        case "build" when rest.Length > 0:
            if (!CanDraw()) return 1;
            try
            {
                var told = Task.Run(TellWhatIsForgotten);
                new ContentBuild(rest[0], SourceTree.Find(), JobCache.OfUser()).Run(Jobs.Named(rest[1..]));
                told.Wait();
                return 0;
            }
            catch (Exception e)   // a crash would be tried again
            {
                var first = (e as AggregateException)?.InnerExceptions[0] ?? e;
                Fail("CONTENT", "The game's content cannot be made: " + first.GetBaseException().Message);
                Console.WriteLine(first);
                return 1;
            }
        case "model":
            return Turntable.Run(rest);
        case "map":
            return Atlas.AtlasViews.Run(rest);
        case "sheet":
            return Artwork.PictureViews.Run(rest);
        case "people":
            return Humans.PeopleViews.Run(rest);
        case "creature":
            return Bestiary.CreatureViews.Run(rest);
        case "effect":
            return EffectArt.EffectViews.Run(rest);
        case "data":
            return GameData.CatalogViews.Run(rest, () => new Atlas.Places(), Validator.Validation.ArtByName);
        case "check":
            return Validator.Validation.Run(rest);
        default:
            Console.WriteLine(Help);
            return 1;
    }
}
catch (Exception e) when (e is KeyNotFoundException or TypeInitializationException)   // a name with a slip in it, or data that contradict themselves
{
    Console.WriteLine(e.GetBaseException().Message);
    return 1;
}

static bool CanDraw()
{
    try
    {
        using Studio.Camera camera = new();
        return true;
    }
    catch (InvalidOperationException e)
    {
        Fail("NOGL", $"Pictures are drawn with OpenGL 3.3, which is missing here ({e.Message}). On Debian: apt install libgl1 libegl1");
        return false;
    }
}

// A missing icon, model or translation keeps nobody from playing: the build names it at once, long before all is made.
static void TellWhatIsForgotten()
{
    foreach (string finding in GameData.CatalogCheck.Findings(art: Validator.Validation.ArtByName()))
        Console.WriteLine($"content : warning DATA : {finding}");
}

// In the form that a build shows as its own error.
static void Fail(string code, string what) => Console.WriteLine($"content : error {code} : {what.ReplaceLineEndings(" ")}");
