/*
 * Films people in movement: contact sheets, strips, posed scenes, the path of a blow and rolling
 * pictures. Sheet, Strip and Roll shoot through Row, which stands many moments side by side in one
 * scene; Path shoots single moments through Shot and lays them over each other. Row, Shot and
 * Scene all clear the camera, lay the ground and then call Place, which poses a person and fills
 * the hands. Roll also sets the two fields that Ground reads to draw running marks. The camera
 * belongs to the stage, so what one picture leaves on it would show in the next.
 */
namespace Humans;

/// <summary>Pictures of moving people: contact sheets, strips and the path of a blade.</summary>
public sealed class Film(Stage stage)
{
    readonly Camera _camera = stage.Camera;
    static readonly Air Light = Stage.Warm with { ShadowRadius = 22 };
    static readonly SKFont Font = new(SKTypeface.Default, 20);

    /// <summary>One person in one moment of a movement, with what the hands hold.</summary>
    void Place(Person person, Movement clip, float time, Matrix4x4 at)
    {
        var pose = clip.At(time);
        var body = Rig.Matrices(pose);
        // -1 means the right hand and 1 the left, here and in the other calls that take a side.
        Thing? right = Props.Shown(clip.Take.Right, -1), left = Props.Shown(clip.Take.Left, 1);
        // The bow counts as drawn from Nocked up to, but not including, Loosed. Only then is its
        // straight string taken away, because Arrow draws one that is bent back to the right hand.
        bool drawn = clip.Take.Left == Prop.Bow && time >= clip.Take.Nocked && time < clip.Take.Loosed;
        if (drawn) left = left!.Without("string");
        stage.Place(person, pose, at, right, left);
        if (clip.Take.Left == Prop.Reins) _camera.Add(Saddle(), at, new Look(0.2f, 0, 0.3f, 0.05f));
        if (drawn) Arrow(left!, body, person.Shape.Female, at);
    }

    /// <summary>The drawn string and the arrow on it.</summary>
    void Arrow(Thing bow, Matrix4x4[] body, bool female, Matrix4x4 at)
    {
        // Puts the bow's handle into the hollow of the left hand and then follows that hand, so
        // the string ends below sit on the bow.
        var held = Matrix4x4.CreateTranslation(Grips.Pocket(1, bow.Radius, female) - new Vector3(bow.Handle, 0)) * body[(int)Joint.HandL];
        // The string is pulled to the right hand's grip, and the arrow points from there to the
        // bow's handle.
        Vector3 nock = Vector3.Transform(Props.Grip(-1), body[(int)Joint.HandR]), grip = Vector3.Transform(new(bow.Handle, 0), held),
            way = Vector3.Normalize(grip - nock);
        var cords = new Cage();
        // Two cords, one from each end of the bow at 6.6 above and below the handle, meet at the
        // nock.
        foreach (int s in new[] { 1, -1 })
            Forge.Bar(cords, [Vector3.Transform(new(bow.Handle.X - 1.22f, bow.Handle.Y, s * 6.6f), held), nock], _ => 0.035f, _ => 0.035f, way, 2);
        _camera.Add(Part.From("string", cords, new Look()).Rigid(), at);
        // This turn takes -Z to the arrow's way. It comes before the move to the nock, so the
        // arrow turns about its own origin.
        var turn = Matrix4x4.CreateFromQuaternion(Turns.Between(-Vector3.UnitZ, way));
        stage.Place(Arsenal.Arrow(), turn * Matrix4x4.CreateTranslation(nock) * at);
    }

    /// <summary>The back of a mount, to see where the rider's legs go.</summary>
    static Mesh Saddle()
    {
        var c = new Cage();
        Forge.Turn(c, new(0, -2.4f), [(-7, 0.1f), (-6, 1.9f), (-4, 2.4f), (-1, 2.35f), (2, 2.4f), (5, 2.5f), (7, 1.7f), (7.5f, 0.1f)], 14, 1.1f);
        return Part.From("back", c, new Look(), colour: (_, _, _) => new(0.42f, 0.28f, 0.18f)).Rigid();
    }

    void Ground()
    {
        stage.Ground();
        // A negative value means plain ground, which is what all pictures but the rolling ones
        // have.
        if (_marks < 0) return;
        for (int i = -12; i <= 12; i++)
        {
            // The marks slide by the remainder only, so 25 of them are enough for any distance:
            // with a gap of 5 and 12 gone, they are shifted by 2.
            float x = i * _gap - _marks % _gap;
            stage.Sheet(new(x - 0.12f, 0.01f, -9), new(x + 0.12f, 0.01f, 9), new(0.44f, 0.39f, 0.30f, 1));
        }
    }

    SKBitmap Shot(Person person, Movement clip, float time, float turn, int width, int height, float high, float view,
        Mesh? trail = null, float aside = 0)
    {
        _camera.Clear();
        var at = Matrix4x4.CreateRotationY(turn * MathF.PI / 180);
        Ground();
        Place(person, clip, time, at);
        // The trail was made in the person's own space, so it needs the same turn as the person.
        if (trail != null) _camera.Add(trail, at, new Look(0, 0, 1, 0, new(0.30f, 0.24f, 0.12f), true));
        var picture = _camera.Shoot(width, height, new(aside, high + 4, -58), new(aside, high, 0), view, Light);
        _camera.Clear();
        return picture;
    }

    /// <summary>Moments of a clip side by side, one row for each view. All people of a row stand in one long scene seen from afar.</summary>
    public void Sheet(Person person, Movement clip, string name, int moments = 8, float wide = 14, params float[] turns)
    {
        // The picture reaches from 1.6 below the ground to 0.8 above the highest point, and "high"
        // is the middle of that. With a top of 18.8 this gives 19.6 and 9.
        float top = Top(clip) + 0.8f, high = (top - 1.6f) / 2;
        if (turns.Length == 0) turns = [-90, -35];
        const int each = 300;
        // The same scale as across, where "wide" units fill 300 pixels: 300 * 21.2 / 14 gives 454.
        int height = (int)(each * (top + 1.6f) / wide);
        using var sheet = new SKBitmap(each * moments, height * turns.Length);
        using var canvas = new SKCanvas(sheet);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        for (int row = 0; row < turns.Length; row++)
        {
            // A looping clip ends as it began, so its end is left out; any other clip shows its
            // last moment. Eight moments of 1.4 s lie 0.175 s apart in a loop and 0.2 s apart
            // otherwise. The times written below must use the same rule.
            using var shot = Row(Enumerable.Range(0, moments).Select(i => (person, clip, clip.Length * i / (clip.Loops ? moments : moments - 1)))
                .ToArray(), turns[row], wide, high, each * moments, height);
            canvas.DrawBitmap(shot, 0, row * height, SKSamplingOptions.Default);
        }
        for (int i = 0; i < moments; i++)
            canvas.DrawText($"{clip.Length * i / (clip.Loops ? moments : moments - 1):0.00}", i * each + 8, 24, SKTextAlign.Left, Font, ink);
        stage.Save(sheet, name);
    }

    /// <summary>The highest point that head or blade reach.</summary>
    static float Top(Movement clip)
    {
        // The least height, kept even if head and blade stay lower. A rider gets just this,
        // without a search.
        float top = 18.8f;
        if (clip.Take.Left == Prop.Reins) return top;
        var props = new[] { (clip.Take.Right, -1f, Joint.HandR), (clip.Take.Left, 1f, Joint.HandL) };
        // Looks at the clip every 0.03 s, and at both ends of what either hand holds, since the
        // lower end may swing up highest.
        for (float t = 0; t < clip.Length; t += 0.03f)
        {
            var body = Rig.Matrices(clip.At(t));
            top = MathF.Max(top, Vector3.Transform(new(0, 18.6f, 0), body[(int)Joint.Head]).Y);
            foreach (var (prop, side, bone) in props) foreach (float end in new[] { Props.Reach(prop).Tip, Props.Reach(prop).End })
                top = MathF.Max(top, Vector3.Transform(Props.Grip(side) - new Vector3(0, 0, end), body[(int)bone]).Y);
        }
        return top;
    }

    SKBitmap Row((Person Person, Movement Movement, float Time)[] people, float turn, float wide, float high, int width, int height)
    {
        _camera.Clear();
        Ground();
        float all = wide * people.Length;
        // Within the loop the order of the matrices matters: first the lift of 9 for a rider and
        // the taking back of 80 % of the forward shift, along the person's own axis, then the
        // turn, then the place in the row. With eight people 14 apart, the places run from -49 to
        // 49.
        for (int i = 0; i < people.Length; i++)
            Place(people[i].Person, people[i].Movement, people[i].Time, Matrix4x4.CreateTranslation(0,
                people[i].Movement.Take.Left == Prop.Reins ? 9 : 0, -0.8f * people[i].Movement.At(people[i].Time).Shift.Z)
                * Matrix4x4.CreateRotationY(turn * MathF.PI / 180) * Matrix4x4.CreateTranslation((people.Length / 2f - 0.5f - i) * -wide, 0, 0));
        const float far = 420;
        // The upright angle that just holds the row at this distance. For 112 units on 2400 by 454
        // pixels, 21.2 units are seen, which takes about 2.9 degrees. So narrow a view from afar
        // shows the outer people almost as straight as the middle ones.
        float view = 2 * MathF.Atan(all * height / width / 2 / far) * 180 / MathF.PI;
        var picture = _camera.Shoot(width, height, new(0, high + 34, -far), new(0, high, 0), view, Light with
        {
            FogStart = far + 60,
            FogEnd = far + 400,
            ShadowRadius = all * 0.55f
        }, 100);
        _camera.Clear();
        return picture;
    }

    /// <summary>People in different moments, in one picture.</summary>
    public void Scene(string name, params (Person Person, Movement Movement, float Time, float Turn, float X, float Z)[] people)
    {
        _camera.Clear();
        Ground();
        foreach (var p in people)
            Place(p.Person, p.Movement, p.Time, Matrix4x4.CreateRotationY(p.Turn * MathF.PI / 180) * Matrix4x4.CreateTranslation(p.X, 0, p.Z));
        using var shot = _camera.Shoot(1900, 900, new(0, 17, -92), new(0, 9.6f, 0), 17, Light with { ShadowRadius = 42, FogStart = 110 });
        stage.Save(shot, name);
    }

    /// <summary>The blow in five moments laid over each other, the last one strongest, with the path of the blade.</summary>
    public void Path(Person person, Movement clip, float turn, float view = 25, float high = 10.2f)
    {
        const int width = 1000, height = 800;
        float strike = MotionCheck.Strike(clip);
        // Starts before the first of the five moments and ends after the last, so the blade is on
        // the trail in all of them.
        var trail = Trail(clip, strike - 0.20f, strike + 0.13f);
        using var sum = new SKBitmap(width, height);
        using var canvas = new SKCanvas(sum);
        float all = 0;
        foreach (var (after, weight) in new[] { (-0.17f, 0.16f), (-0.08f, 0.17f), (-0.02f, 0.19f), (0.03f, 0.22f), (0.12f, 0.40f) })
        {
            using var shot = Shot(person, clip, strike + after, turn, width, height, high, view, trail, 3.2f);
            all += weight;
            // Weight over the sum so far makes a running average: the first shot covers fully, the
            // second gets 0.17 / 0.33, about half. In the end each shot has its weight's share of
            // 1.14, so the last one has about 35 %.
            using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * weight / all)) };
            canvas.DrawBitmap(shot, 0, 0, SKSamplingOptions.Default, paint);
        }
        stage.Save(sum, $"path-{clip.Name}");
    }

    static Mesh Trail(Movement clip, float from, float to)
    {
        var m = new Mesh();
        int before = -1;
        // 120 steps a second; 0.33 s give 39 steps and so 40 pairs of points.
        int n = (int)((to - from) * 120);
        // Follows the right hand if it holds anything, otherwise the left.
        int side = clip.Take.Right != Prop.None ? -1 : 1;
        var prop = side < 0 ? clip.Take.Right : clip.Take.Left;
        float tip = Props.Reach(prop).Tip;
        for (int i = 0; i <= n; i++)
        {
            float t = from + (to - from) * i / n;
            var body = Rig.Matrices(clip.At(t));
            var hand = body[(int)(side < 0 ? Joint.HandR : Joint.HandL)];
            float s = i / (float)n;
            var c = new Vector4(1, 0.55f + 0.4f * s, 0.25f, 1);
            // The ribbon covers the outer 7 % of the reach, from 0.93 of the tip to the tip
            // itself.
            int a = m.Add(Vector3.Transform(Props.Grip(side) + new Vector3(0, 0, -tip * 0.93f), hand), Vector3.UnitY, c),
                b = m.Add(Vector3.Transform(Props.Grip(side) + new Vector3(0, 0, -tip), hand), Vector3.UnitY, c);
            // The two points of a step are added one after the other, so before + 1 is the outer
            // point of the step before. The first step has nothing to join.
            if (before >= 0) m.Quad(before, a, b, before + 1);
            before = a;
        }
        return m;
    }

    /// <summary>Many frames of several clips below each other, seen from one side.</summary>
    public void Strip(string name, (Person Person, Movement Movement)[] rows, int frames, float turn, float wide = 9.5f)
    {
        // Every clip fills two lines of half the frames. For 16 frames that is 8 to a line, 325
        // pixels each, and a height of 325 * 20.5 / 9.5 = 701. The number of frames should be
        // even, as the division drops a remainder.
        int width = 2600, half = frames / 2, height = (int)(width / half * 20.5f / wide);
        using var sheet = new SKBitmap(width, height * rows.Length * 2);
        using var canvas = new SKCanvas(sheet);
        for (int r = 0; r < rows.Length * 2; r++)
        {
            var (person, clip) = rows[r / 2];
            using var shot = Row(Enumerable.Range(r % 2 * half, half).Select(i => (person, clip, clip.Length * i / frames)).ToArray(), turn, wide,
                9.2f, width, height);
            canvas.DrawBitmap(shot, 0, r * height, SKSamplingOptions.Default);
        }
        stage.Save(sheet, name);
    }

    /// <summary>A moving picture from the side; marks on the ground run with the steps.</summary>
    public void Roll(string name, (Person Person, Movement Movement)[] people, float turn = -90, int rate = 25)
    {
        // The first person sets length and speed for all; the others are shown at the same
        // seconds.
        float length = people[0].Movement.Length, speed = people[0].Movement.Speed;
        // Half the way of one round, so a round moves the marks by exactly two gaps and the
        // picture closes without a jump.
        _gap = speed * length / 2;
        int count = (int)MathF.Round(length * rate);
        var frames = new List<byte[]>();
        for (int f = 0; f < count; f++)
        {
            // Someone who does not move forward gets no marks, which also keeps Ground from
            // dividing by a gap of 0.
            _marks = speed > 0 ? speed * length * f / count : -1;
            using var shot = Row(people.Select(p => (p.Person, p.Movement, length * f / count)).ToArray(), turn, 15, 8.8f, 330 * people.Length, 430);
            using var data = shot.Encode(SKEncodedImageFormat.Png, 100);
            frames.Add(data.ToArray());
        }
        // Later pictures from this Film get plain ground again.
        _marks = -1;
        MovingPicture.Save(stage.PathOf($"{name}.png"), frames, rate);
    }

    /// <summary>
    /// Way gone since the start of the round, or -1 for no marks, and the distance between two
    /// marks. Roll sets both before each Row, and Ground reads them.
    /// </summary>
    float _marks = -1, _gap = 1;
}
