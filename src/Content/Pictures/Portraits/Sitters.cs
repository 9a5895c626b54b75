using Humans;

namespace Artwork;

/// <summary>Who has a portrait, and how they sit for it.</summary>
static class Sitters
{
    public const int Size = 192;   // pixels, twice the units

    static Shape[] Posed(Person person, Pose pose)
    {
        var matrices = Rig.Matrices(pose);
        return [.. person.Parts.Select(p => new Shape(p.InPose(matrices), p.Look, p.Texture))];
    }

    /// <summary>Turned a little to one side, as painters like it.</summary>
    public static Vector3 From(float degrees, float up, float far)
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
}
