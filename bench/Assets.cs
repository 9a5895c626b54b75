/*
 * Times lookups, archive opening, template reading, pixel loading and scene building on test data
 * that it makes itself. Run paints a picture, gets a made-up town from Town and writes both into
 * one archive among 20,000 tiny entries. Resources.Use comes after the writing, since the later
 * steps read that archive through Resources or a handle of their own. Only the last step works on
 * the town still held in memory.
 */
namespace Bench;

/// <summary>Looking things up, reading them and setting them out.</summary>
sealed class Assets : ITopic
{
    public void Run(Table table)
    {
        using var host = Host.Headless();
        var picture = new Texture("any", 512, 512);
        var random = new Random(1);
        // Four successive bytes share one step of a ramp over 512 columns, plus noise from a fixed
        // seed: i = 2000 gives 500 / 4 = 125 and 0 to 7 more. The highest sum, 127 + 7 = 134, fits
        // a byte.
        for (int i = 0; i < picture.Pixels.Length; i++) picture.Pixels[i] = (byte)(i / 4 % 512 / 4 + random.Next(8));
        var town = Town();
        string path = Path.Combine(DataFiles.Folder, Resources.FileName);
        ArchiveWriter.Write(path, "1", writer =>
        {
            writer.Add("town.template", TemplateFile.Write(town, _ => "wall.png"));
            writer.Add("wall.png", PictureFile.Write(picture));
            for (int i = 0; i < 20_000; i++) writer.Add($"interface/icons/number_{i}.txt", new byte[] { 1 });
        });
        Resources.Use(path);

        // The loop inside must run as often as the count given here, or the time for one lookup
        // comes out wrong.
        table.Micro("missing sprite looked up", 0.1, 10_000, () =>
        {
            for (int i = 0; i < 10_000; i++) _ = Resources.Load<Sprite>("QEL/UI/qel_window_frame_gold_focus");
        });
        table.Micro("known sprite looked up", 0.1, 10_000, () =>
        {
            for (int i = 0; i < 10_000; i++) _ = Resources.Load<Sprite>("wall");
        });
        table.Milli("archive with 20,000 entries opened", 2, () => Archive.Open(path).Dispose());

        using var archive = Archive.Open(path);
        int entry = archive.Find("town.template");
        table.Milli($"template read: 4,000 props, 1 million corners ({archive.SizeOf(entry) >> 20} MB)", 50, () =>
        {
            using var data = archive.Read(entry);
            // The callback answers null, so the figure holds no loading of pictures.
            TemplateFile.Read(data.Bytes, "town", _ => null);
        });
        var wall = Resources.Load<Texture>("wall")!;
        _ = wall.Pixels;
        host.Frames(2);
        table.Milli("picture of 512 × 512 with smaller steps", 5, () =>
        {
            // Pixels left from the run before would make the next line a mere look at memory.
            wall.ForgetPixels();
            _ = wall.Pixels;
        });

        var stage = new Node("stage");
        stage.SetActive(false);
        table.Milli("4,000 props set out at once", 20, () => town.Instantiate(stage));
    }

    static Template Town()
    {
        const int props = 4000, corners = 10_000;
        var meshes = new Mesh[100];
        for (int m = 0; m < meshes.Length; m++)
        {
            var mesh = meshes[m] = new Mesh("prop " + m)
            {
                Positions = new Vector3[corners],
                Normals = new Vector3[corners],
                Uvs = new Vector2[corners],
                Colors = new uint[corners],
                Indices = new int[corners * 2 / 3 * 3],
            };
            for (int i = 0; i < corners; i++)
            {
                mesh.Positions[i] = new(i % 100, m, i / 100f);
                mesh.Normals[i] = Vector3.Normalize(new(i % 7 - 3, 1, i % 5 - 2));
            }
            // 7 and 10,000 share no factor, so 10,000 successive indices name each corner once, in
            // leaps. The length, 20,000 / 3 * 3 = 19,998, makes whole triangles.
            for (int i = 0; i < mesh.Indices.Length; i++) mesh.Indices[i] = i * 7 % corners;
        }
        var nodes = new TemplateNode[props];
        nodes[0] = new() { Name = "Town" };
        // Slot 0 is the root; the other 3,999 hang from it and share 100 meshes, some 40 to each.
        for (int i = 1; i < props; i++)
            nodes[i] = new() { Name = "prop " + i % 100, Parent = 0, Position = new(i, 0, 0), Parts = [new MeshPart(i % 100, [0])] };
        return new() { Name = "town", Meshes = meshes, Materials = [new("QEL/Model")], Nodes = nodes };
    }
}
