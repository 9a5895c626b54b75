/*
 * Walks the player up against things in the real world and checks that the camera comes to rest
 * with a free view of him from every side. Against finds the place where he leans, the test turns
 * the camera through 48 views there, and IsSeen casts a ray from the eye to its subject. Faults
 * are gathered as text and asserted once at the end, so one run reports all bad views.
 */
namespace Client.Tests;

public sealed class CameraAtWallsTests
{
    static QelWorldManager World => QelWorldManager.Instance;

    /// <summary>At walls, corners and stairs, in gates and stables, at trees and rocks; whichever way the view turns.</summary>
    [Fact]
    public void WhoeverLeansOnSomethingIsSeenByAnEyeThatStandsStill()
    {
        using var adventure = new Adventure();
        var (me, camera, eye) = (World.PlayerGo, World.WorldCam, Camera.Main!);
        // Every third person, one fixed place, and the packs 0, 10 and 20 of Jangan. The array
        // fixes these places before the player starts moving.
        var starts = World.ActiveNpcs.Select(person => person.Node.Position).Where((_, i) => i % 3 == 0).Append(new(945, -36, 222))   // before a gate
            .Concat(QelWorldDatabase.Instance.GetCityMobSpawns(Towns.Jangan).Take(30).Where((_, i) => i % 10 == 0)
                .Select(pack => QelWorldDatabase.Position(pack.pos)!.Value)).ToArray();
        List<string> faults = [];
        int turn = 0;
        foreach (var start in starts)
        {
            me.Position = start;
            adventure.Seconds(0.3);
            // Each start is left in another direction: 0, 100, 200, 300, then 40 degrees and so
            // on.
            var place = Against(me.Position, Vector3.Transform(Vector3.UnitZ, Angles.Yaw(turn++ * 100)));
            foreach (float pitch in (ReadOnlySpan<float>)[22, 5])
                for (int yaw = 0; yaw < 360; yaw += 15)
                {
                    me.Position = place;
                    (camera.YawDeg, camera.PitchDeg) = (yaw, pitch);
                    // Sixty steps let the eye settle; whatever it moves in the fifteen after that
                    // is trembling.
                    Frames(60);
                    var rest = eye.Node.Position;
                    Frames(15);
                    float moved = Vector3.Distance(rest, eye.Node.Position), boom = camera.CurrentBoom;
                    bool isSeen = IsSeen(eye);
                    // SnapNow moves the eye, so the boom and the view are read before it. The
                    // snapped place may differ from the settled one by at most 2, or the picture
                    // would drift after a jump.
                    camera.SnapNow();
                    float elsewhere = Vector3.Distance(rest, eye.Node.Position);
                    if (moved > 0.5f || boom < 14 || !isSeen || elsewhere > 2)
                        faults.Add($"{place}, {yaw}°, {pitch}°: moves {moved:0.0}, boom {boom:0.0}, seen {isSeen}, at first {elsewhere:0.0} away");
                }
        }
        Assert.Empty(faults);

        void Frames(int count)
        {
            // Steps the camera directly, without running a frame of the host.
            for (int i = 0; i < count; i++) camera.ApplyTransform(false);
        }
    }

    /// <summary>What the eye stands in is open.</summary>
    static bool IsSeen(Camera eye)
    {
        var way = eye.Subject!.Value - eye.Node.Position;
        float far = way.Length();
        way /= far;
        var hits = new Hit[16];
        // The ray starts at the edge of the opening around the eye. If the subject is within that
        // opening nothing can hide it, and the count stays 0.
        int count = far > eye.Opening ? Physics.Ray(eye.Node.Position + way * eye.Opening, way, far - eye.Opening, hits) : 0;
        // Only the first count entries were filled by the ray. Actors, slight things and posts
        // don't count as hiding him.
        return !hits.Take(count).Any(hit => !hit.Collider.Is(SolidKind.Actor | SolidKind.Slight) && !hit.Collider.IsPosts);
    }

    static Vector3 Against(Vector3 place, Vector3 way)
    {
        for (int i = 0; i < 160; i++)
        {
            var next = GameSurroundings.Walking.ApplyWallSlide(place, way, 0.5f, false);
            // Ends at the first step that isn't walkable or that the wall slide cuts below 0.1.
            // After 160 steps the place is taken even if nothing was met.
            if (!World.TrySampleWalkableStep(place, next, out float y, out _) || FlatWay.Distance(place, next) < 0.1f) break;
            place = next with { Y = y };
        }
        return place;
    }
}
