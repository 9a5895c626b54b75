using Humans;

namespace Artwork;

/// <summary>Who has a portrait, and how they sit for it.</summary>
static class Sitters
{
    const int Size = 192;   // pixels, twice the units

    static Shape[] Posed(Person person, Pose pose)
    {
        var matrices = Rig.Matrices(pose);
        return [.. person.Parts.Select(p => new Shape(p.InPose(matrices), p.Look, p.Texture))];
    }

    /// <summary>Turned a little to one side, as painters like it.</summary>
    static Vector3 From(float degrees, float up, float far)
    {
        float r = degrees * MathF.PI / 180;
        return new Vector3(MathF.Sin(r), up, -MathF.Cos(r)) * far;
    }

    static SKBitmap Head(Person person)
    {
        var to = new Vector3(0.1f, 16.75f, 0);
        var seen = Posed(person, Poses.Portrait).Where(shape => shape.Mesh.Vertices.Any(v => v.Position.Y > to.Y - 4));
        return Booth.Photograph([.. seen], Size, Size, to + From(22, 0.04f, 18), to, 14.5f);
    }

    /// <summary>A player in the plain look of a class, bareheaded.</summary>
    public static Person Hero(bool east, bool female, Humans.Kind kind = Humans.Kind.Light, int look = 0)
    {
        var wear = Humans.Armour.Set(east, kind, Heroes.Shape(east, female, look), 1);
        wear.Parts.RemoveAll(p => p.Slot == Slot.Head);
        return Person.Dressed(wear);
    }

    public static SKBitmap HeroHead(bool east, bool female, int look = 0) => Head(Hero(east, female, look: look));

    public static SKBitmap Townsman(string role, int number, bool east)
    {
        var c = Townsfolk.Make(role, number, east);
        return Head(c.Person);
    }

    /// <summary>The head of a companion: all that hangs on its head bone, ears too.</summary>
    public static SKBitmap Companion(string name)
    {
        var model = Bestiary.Creatures.Find(name).Build();
        bool OnHead(int bone) => bone >= 0 && (model.Bones[bone].Name == "Bip01 Head" || OnHead(model.Bones[bone].Parent));
        Vector3 low = new(1e9f), high = new(-1e9f);
        foreach (var piece in model.Pieces) for (int i = 0; i < piece.Skin.Length; i++)
            if (OnHead(piece.Skin[i].A))
            {
                var at = piece.Mesh.Vertices[i].Position;
                low = Vector3.Min(low, at);
                high = Vector3.Max(high, at);
            }
        var to = (low + high) / 2 - new Vector3(0, 0.03f * (high.Y - low.Y), 0.12f * (high.Z - low.Z));
        return Booth.Photograph([.. model.Pieces.Select(p => new Shape(Bestiary.Refine.Round(p.Mesh), p.Look, p.Texture))], Size, Size,
            to + From(38, 0.1f, (high - low).Length() * 2.2f), to, 20);
    }
}
