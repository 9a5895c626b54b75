namespace Humans;

/// <summary>A stance as a row of numbers, so that everything can be eased, delayed and swung by the same code.</summary>
public static class Channels
{
    public const int Weight = 0, Hips = 3, Chest = 7, Head = 11, Feet = 15, Hands = 27, Count = 57;
    public const int PerFoot = 6, PerHand = 15;

    /// <summary>Where the numbers of a foot lie among its own.</summary>
    public static class OfFoot { public const int Out = 0, Ahead = 1, Turn = 2, Heel = 3, Lift = 4, Knee = 5; }

    /// <summary>Where the numbers of a hand lie among its own. Its place has three of them, the turn of what it holds four.</summary>
    public static class OfHand
    {
        public const int Place = 0, Hold = 3, Held = 7, Elbow = 8, Curl = 9, Bend = 10, Twist = 11, Joined = 12, Along = 13, Lower = 14;
    }

    public static float[] Of(Stance s)
    {
        var c = new float[Count];
        int i = 0;
        void Put(params ReadOnlySpan<float> values)
        {
            foreach (float v in values) c[i++] = v;
        }
        Put(s.Weight.X, s.Weight.Y, s.Weight.Z);
        foreach (var l in new[] { s.Hips, s.Chest, s.Head }) Put(l.Forward, l.Left, l.Tilt, l.Twist);
        foreach (var f in new[] { s.LeftFoot, s.RightFoot }) Put(f.Out, f.Ahead, f.Turn, f.Heel, f.Lift, f.Knee);
        foreach (var (h, side) in new[] { (s.LeftHand, 1f), (s.RightHand, -1f) })
        {
            bool held = h.Blade != default;
            var q = held ? Quaternion.Inverse(s.Chest.Turn) * Hold(h, side) : default;
            var place = new Vector3(side * h.Out, h.Up, -h.Ahead);
            if (h.Upright) place = Vector3.Transform(place, Quaternion.Inverse(s.Chest.Turn));
            Put(side * place.X, place.Y, -place.Z, q.X, q.Y, q.Z, q.W, held ? 1 : 0, h.Elbow, h.Curl, h.Bend, h.Twist, h.Joined, h.Along, h.Lower);
        }
        return c;
    }

    /// <summary>The turn of a hand whose thing points along the blade, edge first.</summary>
    static Quaternion Hold(Hand h, float side)
    {
        Vector3 In(Vector3 v) => Vector3.Normalize(new(v.X * side, v.Y, -v.Z));
        Vector3 blade = In(h.Blade), edge = In(h.Edge);
        edge = Vector3.Normalize(edge - blade * Vector3.Dot(edge, blade));
        return Turns.Basis(edge * side, -blade);
    }
}
