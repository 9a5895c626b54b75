/*
 * Checks two static helpers of FallingWater: how strongly water covers along its sheet, and which
 * sheet data MeshOf turns into a mesh or rejects with null.
 */
namespace Client.Tests;

public sealed class FountainTests
{
    [Theory]   // height in the sheet, from the mouth or a fall below, cover
    [InlineData(0, true, 0)]
    [InlineData(1, true, 0.35f)]
    [InlineData(0.5f, true, 1)]
    [InlineData(0, false, 0.15f)]
    [InlineData(1, false, 0)]
    public void WaterThinsOutAtItsEnds(float height, bool isFromMouth, float cover) =>
        Assert.Equal(cover, FallingWater.CoverAt(height, isFromMouth), 0.001f);

    [Fact]
    public void BrokenSheetsAreLeftOut()
    {
        // Nine numbers make three corners, so 0 to 2 are valid and 3 is not. The sheet has only
        // three uv numbers instead of six, and that alone must not reject it.
        Assert.Equal(3, FallingWater.MeshOf(Sheet(0, 1, 2), "water", true)!.VertexCount);
        Assert.Null(FallingWater.MeshOf(Sheet(0, 1, 3), "names a corner that it lacks", true));
        Assert.Null(FallingWater.MeshOf(Sheet(), "no triangles", true));
        Assert.Null(FallingWater.MeshOf(new() { verts = [0, 0, 0, 1, 0, 0, 1, 1], tris = [0, 1, 2] }, "two corners and a bit", true));

        static QelDragonWaterfallMeshEntry Sheet(params int[] corners) =>
            new() { verts = [0, 0, 0, 1, 0, 0, 1, 9, 0], uvs = [0, 0, 1], tris = corners };
    }
}
