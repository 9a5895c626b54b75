/*
 * Compares the hiding test of DepthPicture with rays cast through the same triangles. Twenty
 * random triangles are drawn into the picture, then thousands of boxes are asked about both ways.
 * The two errors don't weigh the same: hiding a box that a ray reaches fails at once, while
 * missing some hidden boxes is allowed up to a limit.
 */
namespace Engine.Tests;

public sealed class DepthPictureTests
{
    const int Width = 320, Height = 180;

    /// <summary>Among large triangles that lie in all directions, some of them around the eye.</summary>
    [Fact]
    public void WhatARayReachesIsNotHiddenAndAlmostAllElseIs()
    {
        var random = new Random(4);
        // With near at -40, depths run from -40 to 109, so some corners lie behind the eye and
        // their triangles are cut by the near plane.
        Vector3 Place(float near) => new(random.Next(-100, 100), random.Next(-60, 60), near + random.Next(150));
        Vector3[] corners = [.. Enumerable.Range(0, 60).Select(_ => Place(-40))];
        var triangles = MeshTree.Build(corners)!;
        var toClip = Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(1, (float)Width / Height, 0.75f, 1000);
        var picture = new DepthPicture();
        picture.Begin(toClip, 0.75f, Width, Height);
        picture.Place(corners, Matrix4x4.Identity);
        picture.Add([.. Enumerable.Range(0, corners.Length)], side: 0);
        picture.Finish();

        var frustum = new Frustum(toClip);
        int unreached = 0, hidden = 0;
        for (int i = 0; i < 5000; i++)
        {
            var box = Bounds.Around(Place(5), new(2 + random.Next(10)));
            // Boxes that stick out of the view are skipped, since the picture knows nothing of
            // what lies outside it.
            if (!PointsOf(box).All(point => frustum.Sees(new(point, point)))) continue;
            bool isReached = PointsOf(box).Any(IsReached);
            bool isHidden = picture.Hides(box, slack: 0);
            Assert.False(isReached && isHidden, $"{box.Min} to {box.Max}");
            if (!isReached) unreached++;
            if (isHidden) hidden++;
        }
        // With 300 unreached boxes at least 240 must be found hidden. The next line makes sure
        // that there were enough of them to mean anything.
        Assert.InRange(hidden, unreached * 0.8, unreached);
        Assert.True(unreached > 250);

        bool IsReached(Vector3 point)
        {
            float far = point.Length();
            // The ray ends at the point itself, so a triangle behind it doesn't count. A negative
            // result means that nothing was hit.
            return triangles.Ray(default, point / far, backFaces: true, ref far) < 0;
        }
    }

    /// <summary>
    /// Steps of 0, 1 and 2 half sizes from the lowest corner give 27 points: corners, middles of
    /// edges and faces, and the centre.
    /// </summary>
    static IEnumerable<Vector3> PointsOf(Bounds box) =>
        from x in Enumerable.Range(0, 3) from y in Enumerable.Range(0, 3) from z in Enumerable.Range(0, 3)
        select box.Min + new Vector3(x, y, z) * box.Extents;
}
