using Humans;

namespace Artwork;

/// <summary>Armour in the bag and the shop: photographs of the worn pieces themselves, so that nobody mistakes what he buys.</summary>
static class Armour
{
    const int Pixels = 192;   // of a piece, before its icon is shrunk
    const float Cell = 3, Filled = 2.88f, Far = 300;
    const float MostMetallic = 0.12f;   // more would mirror the dark booth, and gold look like copper

    public static IEnumerable<Icon> All() =>
        from east in new[] { true, false }
        from female in new[] { false, true }
        from style in People.Styles
        let board = new Lazy<SKBitmap>(() => Photograph(east, female, style.Kind))
        from degree in Enumerable.Range(1, Rank.Degrees)
        from slot in Enumerable.Range(0, People.Slots.Length)
        let grade = Grade.Of(degree)
        select Icon.Tile($"item/{(east ? "china" : "europe")}/{(female ? "woman_" : "")}{style.Name}_{People.Slots[slot].Ending}_{degree:00}",
            grade.Ground, a =>
        {
            using var piece = new SKBitmap();
            board.Value.ExtractSubset(piece, SKRectI.Create(slot * Pixels, (degree - 1) * Pixels, Pixels, Pixels));
            a.Picture(piece, LightFor(piece));
        }) with { Degree = degree, Aura = grade.Aura };

    /// <summary>Steel and black leather would sink into the dark ground of a slot: what is dark is shown in more light.</summary>
    static float LightFor(SKBitmap piece)
    {
        const float Seen = 0.45f, Most = 1.8f;
        double sum = 0, covered = 0;
        foreach (var pixel in piece.Pixels)
        {
            sum += (0.3 * pixel.Red + 0.6 * pixel.Green + 0.1 * pixel.Blue) * pixel.Alpha / 255;
            covered += pixel.Alpha;
        }
        return covered == 0 ? 1 : (float)Math.Clamp(Seen * covered / Math.Max(sum, 1), 1, Most);
    }

    /// <summary>All that is worn above the legs, as one piece; long skirts run out of the picture.</summary>
    /// <param name="a">The icon.</param>
    /// <param name="suit">What is drawn.</param>
    /// <param name="hasHood">A hood hangs on the coat; any other hat would float above it.</param>
    public static void DrawSuit(Art a, Wear suit, bool hasHood)
    {
        const float Thighs = 7.2f;
        Draw(a, suit.Parts.Where(p => hasHood || p.Slot != Slot.Head), Slot.Chest, Thighs);
    }

    /// <summary>A dress down to its hem, or a hat.</summary>
    public static void DrawWhole(Art a, Wear wear, Slot slot) => Draw(a, wear.Parts, slot, float.MinValue);

    static void Draw(Art a, IEnumerable<Part> parts, Slot slot, float from)
    {
        Part[] shown = [.. parts.Where(p => p.Slot != Slot.Feet && p.Name != "trousers")];
        foreach (var part in shown) part.Bind();
        var whole = Posed(shown, Rig.Matrices(Poses.Portrait));
        Hang(whole, slot, default, from);
        using var picture = Shoot(whole, 1, 1);
        a.Picture(picture, LightFor(picture));
    }

    static Shape[] Posed(IEnumerable<Part> parts, Matrix4x4[] pose) =>
        // Capes and the sleeves below bracers would make everything else small.
        [.. parts.Where(p => p.Name is not ("cape" or "lining" or Hair.Fallen))
            .Select(p => new Shape(p.InPose(pose), p.Look with { Metallic = MathF.Min(p.Look.Metallic, MostMetallic), Hollow = true }, p.Texture))];

    static SKBitmap Shoot(IReadOnlyList<Shape> shapes, int columns, int rows) =>
        Booth.Photograph(shapes, columns * Pixels, rows * Pixels, new(0, 0, -Far), default, 2 * MathF.Atan(rows * Cell / 2 / Far) * 180 / MathF.PI,
            fine: 1, grain: 256);   // a board shows a thousand of them

    /// <summary>All pieces of a class hang on one board, the slots side by side and the degrees below each other: a photograph costs much.</summary>
    static SKBitmap Photograph(bool east, bool female, Kind kind)
    {
        var shapes = new List<Shape>();
        var matrices = Rig.Matrices(Poses.Portrait);
        int columns = People.Slots.Length, rows = Rank.Degrees;
        for (int row = 0; row < rows; row++)
        {
            var wear = Humans.Armour.Set(east, kind, Heroes.Shape(east, female), Rank.Of(row + 1));
            foreach (var part in wear.Parts) part.Bind();
            for (int column = 0; column < columns; column++)
            {
                var slot = People.Slots[column].Slot;
                var piece = Posed(wear.Parts.Where(p => p.Slot == slot), matrices);
                Hang(piece, slot, new((column + 0.5f - columns / 2f) * Cell, (rows / 2f - row - 0.5f) * Cell, 0));
                shapes.AddRange(piece);
            }
        }
        return Shoot(shapes, columns, rows);
    }

    /// <summary>Turns a piece to the eye and fits it into its place, or what of it is higher than a limit.</summary>
    static void Hang(Shape[] piece, Slot slot, Vector3 place, float from = float.MinValue)
    {
        // Of a pair one is enough, unless a collar or scarf joins them.
        if (slot == Slot.Hands || slot == Slot.Shoulder && !piece.Any(s => s.Mesh.Vertices.Exists(v => MathF.Abs(v.Position.X) < 0.3f)))
            foreach (var shape in piece) KeepLeft(shape.Mesh);
        float turn = slot switch { Slot.Shoulder or Slot.Hands => 0.9f, Slot.Feet => -0.7f, _ => -0.4f };
        var turned = Matrix4x4.CreateRotationY(turn) * Matrix4x4.CreateRotationX(-0.16f);
        Vector3 low = new(1e9f), high = new(-1e9f);
        foreach (var shape in piece) foreach (int corner in shape.Mesh.Indices)
        {
            if (shape.Mesh.Vertices[corner].Position.Y < from) continue;
            var p = Vector3.Transform(shape.Mesh.Vertices[corner].Position, turned);
            (low, high) = (Vector3.Min(low, p), Vector3.Max(high, p));
        }
        float size = Filled / MathF.Max(high.X - low.X, high.Y - low.Y);
        foreach (var shape in piece) for (int i = 0; i < shape.Mesh.Vertices.Count; i++)
        {
            var v = shape.Mesh.Vertices[i];
            shape.Mesh.Vertices[i] = v with
            {
                Position = (Vector3.Transform(v.Position, turned) - (low + high) / 2) * size + place,
                Normal = Vector3.TransformNormal(v.Normal, turned),
            };
        }
    }

    static void KeepLeft(Studio.Mesh mesh)
    {
        int[] kept = [.. mesh.Indices.Chunk(3).Where(t => mesh.Vertices[t[0]].Position.X > 0).SelectMany(t => t)];
        mesh.Indices.Clear();
        mesh.Indices.AddRange(kept);
    }
}
