/*
 * Checks that a figure in a full set of matching armour can be drawn as a single renderer, and
 * that one odd piece prevents it.
 */
namespace Client.Tests;

public sealed class FromAfarTests(Adventure adventure) : IClassFixture<Adventure>
{
    [Fact]
    public void WhoWearsAWholeSetIsOnePieceFromAfar()
    {
        Assert.True(adventure.World);   // its catalogs have the pieces
        var figure = new Node("Somebody").Add<QelCharacterAssembler>();
        // Light boots among five heavy pieces break the set, so ShowFromAfar returns false and the
        // separate parts stay visible.
        Wear(boots: "light_01");
        Assert.False(figure.ShowFromAfar(true));
        Assert.True(Shown() > 5);

        Wear(boots: "heavy_04");
        Assert.True(figure.ShowFromAfar(true));
        Assert.Equal(1, Shown());
        // Turning it off has to bring the separate parts back.
        figure.ShowFromAfar(false);
        Assert.True(Shown() > 5);
        // The world belongs to the fixture, so the figure must not stay in it.
        EngineObject.Destroy(figure.Node);

        void Wear(string boots) => figure.ApplyCharacterWithGear(0, QelRace.China, QelGender.Male, Piece("heavy_04_ha"), Piece("heavy_04_sa"),
            Piece("heavy_04_ba"), Piece("heavy_04_la"), Piece("heavy_04_aa"), Piece(boots + "_fa"), 0, 0, 0, 2, 2, 0, 0);

        // First throws when no item has that model, so a gap in the catalog shows up here.
        static int Piece(string model) =>
            QelWorldDatabase.Instance.Items.First(item => item.bsr.EndsWith($"china/man_item/{model}.bsr", StringComparison.Ordinal)).id;

        int Shown()
        {
            var parts = new List<Renderer>();
            figure.Node.Collect(parts);
            return parts.Count(part => part.IsShown);
        }
    }
}
