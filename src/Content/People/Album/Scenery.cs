/*
 * Builds two settings out of painted sheets and simple meshes. Rack is a whole picture: it queues
 * a board, rails and rows of weapons, then shoots and saves. Houses only queues paving and a house
 * front, so the caller adds people and takes the picture afterwards. Paint positions run from 0 to
 * 1 over a sheet, and the meshes decide how often that sheet repeats.
 */
namespace Humans;

/// <summary>A weapon rack, and house fronts to stand before.</summary>
public static class Scenery
{
    /// <summary>Weapons side by side on a dark board, one row a look.</summary>
    public static void Rack(this Stage stage, string name, Func<int, Thing[]> row, int looks = 3, float step = 3.4f)
    {
        // The first row sets the count for all: a later row with fewer things fails, and things
        // beyond the count are not shown.
        int n = row(0).Length;
        float wide = n * step, tall = 18.8f;
        Vector3 oak = new(0.31f, 0.25f, 0.205f);
        var boards = Paints.Sheet(f =>
        {
            f.Ground(oak, oak * 0.9f, 0.12f);
            // The fixed seed gives the same grain on every run, so pictures can be compared.
            var r = new Random(6);
            for (int i = 0; i < 700; i++)
            {
                float u = r.NextSingle(), v = r.NextSingle();
                f.Line(u, v, u + 0.01f, v + 0.1f + 0.3f * r.NextSingle(), oak * (r.Next(2) == 0 ? 0.6f : 1.35f), 0.25f, 0.003f);
            }
            for (int i = 0; i < 14; i++)
                f.Patch(i / 14f, 0, i / 14f + 0.004f, 1, oak * 0.25f).Patch(i / 14f + 0.004f, 0, i / 14f + 0.008f, 1, oak * 1.5f, 0.5f);
        }, 1024, 1024);
        var wall = new Mesh();
        // The board stands at z 1.5, behind the weapons as the camera sees them from -170. Its u
        // runs to 4, so the 14 planks of the sheet become 56 across 180 units.
        foreach (var (x, y, u, v) in new[] { (-90, -70, 0f, 0f), (-90, 70, 0f, 1f), (90, 70, 4f, 1f), (90, -70, 4f, 0f) })
            wall.Add(new(x, y, 1.5f), -Vector3.UnitZ, Vector4.One, new(u, v));
        wall.Quad(0, 1, 2, 3);
        stage.Camera.Add(wall, Matrix4x4.Identity, new Look(0.15f, 0, 0.2f, 0), boards);
        // Two rails for each look, placed below and above the middle of its row, which lies at
        // -look * tall.
        for (int look = 0; look < looks; look++) foreach (float up in new[] { -3.2f, 3.4f })
        {
            var rail = new Cage();
            Forge.Bar(rail, [new(-wide / 2 - 1, up - look * tall, 1.0f), new(wide / 2 + 1, up - look * tall, 1.0f)], _ => 0.75f,
                _ => 0.5f, -Vector3.UnitZ, 2);
            stage.Camera.Add(Part.From("rail", rail, new Look(0.2f, 0, 0.2f, 0)).Rigid(), Matrix4x4.Identity,
                new Look(0.25f, 0, 0.2f, 0.05f, TwoSided: true), Forge.PaintWood(oak * 0.75f));
        }
        for (int look = 0; look < looks; look++)
        {
            var things = row(look);
            for (int i = 0; i < n; i++)
            {
                var t = things[i];
                var p = t.Parts.SelectMany(q => q.Points).ToArray();
                // The middle of the box round all points, not the weapon's own origin, is what
                // gets centred in the cell; a thing without points would make Aggregate throw.
                Vector3 low = p.Aggregate(Vector3.Min), high = p.Aggregate(Vector3.Max), middle = (low + high) / 2;
                // -z of the weapon points up; a shield shows its face.
                var turn = t.Name == "crossbow" ? new Matrix4x4(0, -1, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1)
                    : t.Strapped ? new Matrix4x4(0, 1, 0, 0, 0, 0, -1, 0, -1, 0, 0, 0, 0, 0, 0, 1)
                    : new Matrix4x4(1, 0, 0, 0, 0, 0, 1, 0, 0, -1, 0, 0, 0, 0, 0, 1);
                // The order matters: centre the thing, turn it about that centre, then move it to
                // its cell. The crossbow is the exception among the turns, as its -x points up and
                // its z stays. With four things and step 3.4 the cells lie at -5.1, -1.7, 1.7 and
                // 5.1.
                stage.Place(t, Matrix4x4.CreateTranslation(-middle) * turn * Matrix4x4.CreateTranslation((i - (n - 1) / 2f) * step, -look * tall, 0));
            }
        }
        var target = new Vector3(0, -(looks - 1) * tall / 2, 0);
        // Three looks make 58.4 units of height; ten things at step 3.4 make 36 of width with the
        // margin, so the picture is about 801 by 1300. The angle below spans that height from 170
        // away, about 19.5 degrees.
        float height = looks * tall + 2, ratio = (wide + 2) / height;
        int h = looks == 1 ? 900 : 1300;
        stage.Save(stage.Camera.Shoot((int)(h * ratio), h, target + new Vector3(0, 4, -170), target,
            MathF.Atan(height / 2 / 170) * 2 * 180 / MathF.PI, Stage.Warm with
            {
                ShadowRadius = MathF.Max(wide, height) * 0.6f,
                FogStart = 900,
                FogEnd = 9000,
                SunDirection = Vector3.Normalize(new(-0.5f, 0.7f, -1.1f))
            }), name);
    }

    /// <summary>Paving and the front of some houses, only to stand before.</summary>
    public static void Houses(this Stage stage)
    {
        Vector3 stone = new(0.56f, 0.52f, 0.45f), plaster = new(0.74f, 0.69f, 0.60f), beam = new(0.30f, 0.20f, 0.14f);
        var r = new Random(8);
        var paving = Paints.Sheet(f =>
        {
            f.Ground(stone * 0.72f, stone * 0.72f);
            for (int j = 0; j < 12; j++) for (int i = -1; i < 9; i++)
            {
                // Odd rows shift by half a stone, so stone -1 shows its right half at the left
                // edge and stone 8 its left half at the right edge. Both take seed j * 31 + 8 and
                // thus one tone, which hides the seam where the sheet repeats.
                float t = 0.88f + 0.2f * new Random(j * 31 + (i + 9) % 9).NextSingle(), u = (i + (j % 2) * 0.5f) / 9;
                f.Patch(u + 0.006f, j / 12f + 0.008f, u + 0.105f, (j + 1) / 12f - 0.004f, stone * t)
                    .Patch(u + 0.006f, (j + 0.8f) / 12f, u + 0.105f, (j + 1) / 12f - 0.004f, stone * t * 1.2f, 0.5f);
            }
        }, 1024, 1024);
        var front = Paints.Sheet(f =>
        {
            f.Ground(plaster * 1.05f, plaster * 0.8f, 0.12f).Patch(0, 0, 1, 0.10f, stone * 0.8f);
            for (int i = 0; i < 20; i++) f.Patch(i / 20f, 0, i / 20f + 0.004f, 0.1f, stone * 0.4f);
            foreach (float v in new[] { 0.1f, 0.52f, 0.95f }) f.Patch(0, v, 1, v + 0.035f, beam).Patch(0, v - 0.02f, 1, v, Vector3.Zero, 0.3f, 0.01f);
            foreach (float u in new[] { 0f, 0.16f, 0.34f, 0.50f, 0.66f, 0.84f }) f.Patch(u, 0.1f, u + 0.016f, 1, beam * 1.1f);
            foreach (float u in new[] { 0.055f, 0.40f, 0.72f })
                f.Patch(u, 0.62f, u + 0.08f, 0.86f, beam * 0.8f).Patch(u + 0.008f, 0.64f, u + 0.072f, 0.84f, new(0.34f, 0.38f, 0.38f))
                    .Patch(u + 0.038f, 0.64f, u + 0.042f, 0.84f, beam).Patch(u, 0.735f, u + 0.08f, 0.742f, beam);
            // The doors come last because they must cover the stone foot and the lowest beam. On a
            // wall 34 high their frames reach 0.42 * 34, about 14.3 units.
            f.Patch(0.22f, 0, 0.30f, 0.42f, beam * 0.7f).Patch(0.228f, 0, 0.292f, 0.40f, new(0.36f, 0.24f, 0.15f))
                .Patch(0.57f, 0, 0.65f, 0.42f, beam * 0.7f).Patch(0.578f, 0, 0.642f, 0.40f, new(0.20f, 0.30f, 0.30f));
        }, 2048, 512);
        void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 n, float u, float v, SKBitmap map)
        {
            var m = new Mesh();
            m.Quad(m.Add(a, n, Vector4.One, new(0, 0)), m.Add(b, n, Vector4.One, new(0, v)), m.Add(c, n, Vector4.One, new(u, v)),
                m.Add(d, n, Vector4.One, new(u, 0)));
            stage.Camera.Add(m, Matrix4x4.Identity, new Look(0.08f, 0, 0.1f, 0), map);
        }
        Quad(new(-160, 0, -120), new(-160, 0, 60), new(160, 0, 60), new(160, 0, -120), Vector3.UnitY, 9, 3.4f, paving);
        // Three repeats over 240 units make each painted front 80 wide. The wall at z 40 leaves
        // room for people before it, and the paving runs on behind it to 60.
        Quad(new(-120, 0, 40), new(-120, 34, 40), new(120, 34, 40), new(120, 0, 40), -Vector3.UnitZ, 3, 1, front);
    }
}
