using Humans;
using SkiaSharp;

namespace Content.Tests;

public sealed class ArmourTests
{
    /// <summary>Light falls on the side that a plate turns to the world; one that is inside out looks like burnt leather.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void ShoulderPlatesFaceOutwards(bool east, bool female)
    {
        var worn = Armour.Set(east, Kind.Heavy, Heroes.Shape(east, female), 0).Parts.Where(part => part.Slot == Slot.Shoulder).ToList();
        Assert.NotEmpty(worn);
        Assert.All(worn, part => Assert.True(part.Points.Zip(part.Normals, (at, normal) => MathF.Sign(at.X) * normal.X).Sum() > 0, part.Name));
    }

    /// <summary>Who draws a bow folds an arm: the sleeve goes round the elbow as the lining below it does.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NoLiningComesThroughABentSleeve(bool female)
    {
        foreach (bool east in new[] { true, false }) foreach (var kind in Enum.GetValues<Kind>())
        {
            var person = new Person { Shape = Heroes.Shape(east, female) };
            person.Parts.AddRange(Armour.Set(east, kind, person.Shape, 0).Parts);
            person.Parts.ForEach(part => part.Bind());
            var (covered, through, worst) = SkinCheck.Count(person, Poses.Folded);
            Assert.True(covered > 0 && through == 0, $"{(east ? "east" : "west")} {kind}: {through} of {covered}, {worst}");
        }
    }

    /// <summary>What is one layer of leather, cloth or gold, on the trunk, the head and the back of the hand.</summary>
    [Theory]
    [InlineData(true, Kind.Light, "strap", "hand guards")]
    [InlineData(true, Kind.Cloth, "collar", "bib", "ribbons", "hand guards", "comb")]
    [InlineData(false, Kind.Heavy, "sash", "hand guards")]
    [InlineData(false, Kind.Light, "strap", "bib", "hand guards")]
    public void FlatPiecesFaceOutwards(bool east, Kind kind, params string[] names)
    {
        var worn = Armour.Set(east, kind, Heroes.Shape(east, true), Rank.Of(3)).Parts;
        Assert.All(names, name =>
        {
            var piece = worn.Single(part => part.Name == name);
            var left = piece.Points.Zip(piece.Normals).Where(corner => name != "hand guards" || corner.First.X > 0).ToList();
            var within = name == "hand guards" ? Middle(worn.Single(part => part.Name == "gloves").Points.Where(at => at.X > 0)) : Vector3.Zero;
            Assert.True(left.Sum(corner => Vector3.Dot((corner.First - within) with { Y = 0 }, corner.Second)) > 0);
        });

        static Vector3 Middle(IEnumerable<Vector3> points) => points.Aggregate(Vector3.Zero, (sum, at) => sum + at) / points.Count();
    }

    /// <summary>A coat's picture goes once round the trunk: each end goes on in the other, and the sleeves beside it stay out.</summary>
    [Theory]
    [InlineData(true, "coat")]
    [InlineData(false, "breast plate")]
    public void NoSeamShowsDownTheChest(bool east, string name)
    {
        const float Alike = 2;   // of 255, on average
        var coat = Armour.Set(east, Kind.Heavy, Heroes.Shape(east, false), 0).Parts.Single(part => part.Name == name);
        var picture = coat.Texture!;
        var front = coat.Points.Zip(coat.Uv).Where(corner => corner.First is { X: 0, Z: < 0 }).Select(corner => corner.Second.X).ToList();
        int first = (int)MathF.Round(front.Min() * picture.Width), end = (int)MathF.Round(front.Max() * picture.Width);
        foreach (var (a, b) in new[] { (end - 1, first), (end - 1, end), (first, first - 1) })
            Assert.InRange(Enumerable.Range(0, picture.Height).Average(y => Math.Abs(Red(a, y) - Red(b, y))), 0, Alike);

        int Red(int x, int y) => picture.GetPixel((x + picture.Width) % picture.Width, y).Red;
    }

    /// <summary>Silk is called jade, azure, violet, crimson and golden by its degree; steel too from the fifth on.</summary>
    [Theory]
    [InlineData(4, 155)]
    [InlineData(5, 215)]
    [InlineData(6, 280)]
    [InlineData(7, 355)]
    [InlineData(8, 37)]
    public void StuffsHaveTheColourOfTheirName(int degree, float hue)
    {
        const float Alike = 28;   // degrees
        foreach (bool east in new[] { true, false }) foreach (bool female in new[] { true, false })
            foreach (var kind in degree < 5 ? [Kind.Cloth] : Enum.GetValues<Kind>())
            {
                var dye = Dyes.For(east, kind, Rank.Of(degree), female).Main * 255;
                new SKColor((byte)dye.X, (byte)dye.Y, (byte)dye.Z).ToHsv(out float own, out _, out _);
                float away = MathF.Abs(own - hue);
                Assert.True(MathF.Min(away, 360 - away) < Alike, $"{(east ? "east" : "west")} {kind} {degree}: {own:0}");
            }
    }
}
