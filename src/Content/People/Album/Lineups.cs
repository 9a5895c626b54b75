/*
 * Poses people before the stage's camera, in groups or close up, and renders them. Row and Street
 * queue a setting and then the people, shoot once and save under a name, which also clears the
 * camera. Grip and Face shoot one person several times and clear after each shot, so no view holds
 * the one before; they hand back a tiled sheet instead of saving it.
 */
namespace Humans;

/// <summary>Standing people: rows, faces and hands.</summary>
public static class Lineups
{
    /// <summary>People in a row with what they hold.</summary>
    public static void Row(this Stage stage, string name, IReadOnlyList<(Person Person, Thing?[] Held)> people, float step = 7.6f, int height = 1000,
        Func<int, Pose>? pose = null, float tall = 25, Func<int, float>? turn = null)
    {
        stage.Ground();
        int n = people.Count;
        for (int i = 0; i < n; i++)
        {
            var (person, held) = people[i];
            var p = pose?.Invoke(i) ?? Poses.Armed(held.FirstOrDefault(), i, held.Any(t => t is { Strapped: true }));
            // The whole sum after ?? is the fallback, so a given turn replaces all of it. With
            // four people and step 7.6 the turns are -12.25, 0.25, -5.25 and 7.25 degrees, and x
            // runs from -11.4 to 11.4.
            stage.Place(person, p,
                Stage.Turned(turn?.Invoke(i) ?? (i - (n - 1) / 2f) * (14f / n) - 7 + i % 2 * 9, (i - (n - 1) / 2f) * step, i % 2 * 0.8f), held);
        }
        float wide = n * step + 4;
        // The angle is what tall units span from 120 away, about 11.9 degrees for 25. The width
        // keeps the same scale: four people need 34.4 units, so about 1376 pixels.
        stage.Save(stage.Camera.Shoot((int)(height * wide / tall), height, new(0, 14, -120), new(0, tall / 2 - 2.2f, 0),
            MathF.Atan(tall / 2 / 120) * 2 * 180 / MathF.PI, Stage.Warm with
            {
                ShadowRadius = wide * 0.62f,
                FogStart = 130,
                FogEnd = 420
            }), name);
    }

    /// <summary>People of a town in two loose rows.</summary>
    public static void Street(this Stage stage, string name, IReadOnlyList<Citizen> people)
    {
        stage.Houses();
        int n = people.Count;
        for (int i = 0; i < n; i++)
        {
            var c = people[i];
            var p = Poses.Armed(c.Held, i);
            // Neck and head give back 1.2 of the 1.8 stoops bent below them, so a stoop of 10
            // leaves the head only 6 off.
            if (c.Stoop > 0)
                p.Turn(Joint.Spine, -c.Stoop).Turn(Joint.Chest, -c.Stoop * 0.8f).Turn(Joint.Neck, c.Stoop * 0.4f).Turn(Joint.Head, c.Stoop * 0.8f, 5);
            // Whole-number halves put two people in each step of 9.2, the odd one 4.6 aside and 10
            // further back; twelve people run from -25.3 to 25.3.
            float x = (i / 2 - (n / 2 - 1) / 2f) * 9.2f + i % 2 * 4.6f - 2.3f, z = i % 2 * 10f;
            stage.Place(c.Person, p, Matrix4x4.CreateScale(c.Size) * Stage.Turned(i * 53 % 40 - 20 - x * 0.5f, x, z), c.Held);
        }
        stage.Save(stage.Camera.Shoot(2000 * n / 12, 950, new(0, 25, -112), new(0, 9.4f, 4), 14.8f, Stage.Warm with
        {
            ShadowRadius = 36,
            FogStart = 130,
            FogEnd = 420
        }), name);
    }

    /// <summary>A hand on its grip from two sides.</summary>
    public static SKBitmap Grip(this Stage stage, Person person, Pose pose, Thing thing)
    {
        var views = new List<SKBitmap>();
        foreach (float turn in thing.Side > 0 ? new[] { 25f, -62 } : [-25f, 62])
        {
            var at = Stage.Turned(turn);
            stage.Place(person, pose, at, thing);
            // The point is given beside the unposed body, so it goes through the hand joint first
            // and then through the turn, as the person did.
            var hand = Vector3.Transform(
                Vector3.Transform(new(thing.Side * 8.2f, 14.3f, 0), Rig.Matrices(pose)[(int)(thing.Side > 0 ? Joint.HandL : Joint.HandR)]), at);
            views.Add(stage.Camera.Shoot(260, 260, hand + new Vector3(0, 1.0f, -5.2f), hand, 26, Stage.Warm, 0.1f));
            stage.Camera.Clear();
        }
        return Stage.Tiles(views, 2);
    }

    /// <summary>One face from in front, aslant and from the side, or from elsewhere.</summary>
    public static SKBitmap Face(this Stage stage, Person person, float last = 88)
    {
        var views = new List<SKBitmap>();
        foreach (float turn in new[] { 0f, -32, last })
        {
            stage.Place(person, Poses.Portrait, Stage.Turned(turn));
            views.Add(stage.Camera.Shoot(560, 560, new(0, 17.2f, -11), new(0, 16.95f, 0), 19, Stage.Warm));
            stage.Camera.Clear();
        }
        return Stage.Tiles(views, 3);
    }
}
