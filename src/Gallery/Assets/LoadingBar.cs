/*
 * Writes an archive of painted landscapes and loads them back one after another, with a bar, a
 * list of results and a grid of pictures. Show writes the file, builds the page and calls Begin,
 * which clears the last run and starts Load as a routine. Load waits frame by frame for each
 * wanted name and counts it as found or missing. Begin must come after the rows and the grid
 * exist, since it clears both.
 */
using static Gallery.Sheet;

namespace Gallery;

/// <summary>A loading bar over a list of things out of an archive. Some of them are not there, which the list tells and the bar survives.</summary>
sealed class LoadingBar : Exhibit
{
    static readonly Color Miss = new(0.95f, 0.5f, 0.4f);

    static readonly string[] Hours =
        ["Dawn", "Morning", "Noon", "Afternoon", "Sunset", "Dusk", "Night", "Moonrise", "Storm", "Haze", "Frost", "Embers"];
    /// <summary>
    /// Each fourth hour brings a second name that the archive lacks: 12 hours and 3 extras make 15.
    /// </summary>
    static readonly string[] Wanted = [.. Hours.SelectMany((hour, i) => i % 4 == 3 ? new[] { hour, $"{hour} with dragons" } : [hour])];

    readonly List<(string Name, TextBlock Result)> _rows = [];
    UiNode _pictures = null!, _bar = null!;
    TextBlock _percent = null!;
    Bundle? _bundle;
    Handle? _loading;
    int _found, _missing;

    protected override void Show()
    {
        UiNode.Fill(Page, "Ground").Add<Image>().Color = new(0.05f, 0.06f, 0.09f);
        string path = Path.Combine(DataFiles.Folder, "landscapes");
        ArchiveWriter.Write(path, "1", writer =>
        {
            // Painting runs in parallel once the loop below asks for pictures. AsOrdered keeps
            // them in the order of Hours; without it, Zip would pair names with the wrong
            // pictures.
            var pictures = Hours.AsParallel().AsOrdered().Select((_, i) => PictureFile.Write(Landscape.Paint(Hours[i], i)));
            foreach (var (hour, picture) in Hours.Zip(pictures)) writer.Add($"landscapes/{hour}.png", picture);
        });

        var list = Panel("List", 210, 20, 290, 610);
        for (int i = 0; i < Wanted.Length; i++)
        {
            Text(UiNode.TopLeft(list, "Name", 18, 18 + i * 38, 170, 30), Wanted[i], 14, Ink);
            _rows.Add((Wanted[i], Text(UiNode.TopLeft(list, "Result", 170, 18 + i * 38, 102, 30), "", 12, Gold, TextAlign.MiddleRight)));
        }
        _pictures = UiNode.Fill(Panel("Pictures", 515, 20, 745, 610), "Grid", 18, 18, 18, 18);
        var grid = _pictures.Add<Grid>();
        grid.CellSize = new(229, 135);
        grid.Spacing = new(11);
        grid.Columns = 3;

        var track = Panel("Bar", 210, 645, 1050, 50);
        _bar = new UiNode("Fill", UiNode.Fill(track, "Track", 12, 12, 12, 12));
        _bar.Add<Image>().Color = new(0.86f, 0.62f, 0.2f);
        _percent = Text(UiNode.Fill(track, "Percent"), "", 15, Ink, TextAlign.MiddleCentre);
        _percent.Node.Add<Shadow>();

        Step("load anew", () => Begin(path));
        Check("what exists has come", () => _found == Hours.Length && !_loading!.IsRunning);
        // 15 wanted less 12 written: 3 must be missing.
        Check("what does not exist is told", () => _missing == Wanted.Length - Hours.Length);
        Begin(path);
    }

    void Begin(string path)
    {
        // The old routine goes first: left running, it would add pictures and counts to the new
        // run.
        _loading?.Stop();
        // The old bundle and its sprites go before the same path is opened again; the images that
        // showed them are destroyed below, in the same call.
        if (_bundle) _bundle.Unload(withObjects: true);
        _bundle = BundleStore.Open(path);
        while (_pictures.ChildCount > 0) EngineObject.DestroyNow(_pictures.Children[0]);
        foreach (var (_, result) in _rows) result.Text = "";
        _found = _missing = 0;
        _loading = Routines.Start(Page, Load());
    }

    IEnumerator<Wait> Load()
    {
        for (int i = 0; i < _rows.Count; i++)
        {
            var (name, result) = _rows[i];
            double start = Clock.Live;
            var loading = _bundle!.LoadInBackground<Sprite>($"landscapes/{name}.png");
            while (!loading.IsDone)
            {
                // Finished rows plus the share of this one: row 3 of 15, half loaded, gives 3.5 /
                // 15, shown as 23 %.
                SetProgress((i + loading.Progress) / _rows.Count);
                yield return Wait.Frame;
            }
            // Stands before the test for a result, so a missing picture moves the bar on as well
            // and the end is 100 %.
            SetProgress((i + 1f) / _rows.Count);
            if (loading.Result is not { } picture)
            {
                _missing++;
                (result.Text, result.Color) = ("not there", Miss);
                continue;
            }
            // The time includes waiting for the next frame, as IsDone is looked at once a frame.
            _found++;
            (result.Text, result.Color) = ($"{(Clock.Live - start) * 1000:0} ms", Gold);
            var image = new UiNode(name, _pictures).Add<Image>();
            (image.Sprite, image.KeepsAspect) = (picture, true);
        }
    }

    void SetProgress(float progress)
    {
        // The right anchor is the progress itself, so the fill takes that share of the track; zero
        // offsets keep it flush with the anchors.
        _bar.SetAnchors(Vector2.Zero, new(progress, 1));
        _bar.SetOffsets(Vector2.Zero, Vector2.Zero);
        _percent.Text = $"{progress * 100:0} %";
    }

    UiNode Panel(string name, float x, float y, float w, float h)
    {
        var panel = UiNode.TopLeft(Page, name, x, y, w, h);
        var image = panel.Add<Image>();
        (image.Sprite, image.Kind) = (SheetPictures.Panel, ImageKind.Sliced);
        return panel;
    }
}
