using World;

namespace Content.Tests;

public sealed class PavingTests
{
    sealed class Yard() : Place("yard")
    {
        public static readonly Area Paving = new(800, 800, 1000, 1000);

        protected override Vector2 Corner => default;
        protected override int Wide => 1;
        protected override int Deep => 1;
        protected override int Texels(int x, int z) => 256;
        protected override float Rim => 0;
        protected override float Wild(float x, float z) => 0;
        protected override Soil Lies(float x, float z, float y, float slope) => new() { Tint = Vector3.One };
        protected override void Furnish() => Paved(Paving, Vector3.One);
    }

    [Fact]
    public void PavingRunsOutIntoTheMeadow()
    {
        var map = new Yard().Finish();
        float Earth(float away) => Enumerable.Range(0, 20).Average(i => map.Ground.At(Yard.Paving.X1 + away, 805 + i * 10).Earth);
        Assert.True(Earth(4) > 0.4f && Earth(4) > Earth(25) && Earth(80) < 0.01f);

        var slabs = map.Props.SelectMany(p => p.Part.Meshes[Stuff.Verge].Vertices.Select(v => (At: v.Position + p.At, Left: v.Colour.W))).ToArray();
        float Left(float from, float to) =>
            slabs.Where(s => Yard.Paving.Away(s.At.X, s.At.Z) is var away && away >= from && away <= to).Average(s => s.Left);
        Assert.True(Left(0, 5) > Left(10, 15) && Left(10, 15) > Left(25, 40));
    }
}
