namespace World;

/// <summary>A bridge of boards on piles along a line with bends. The boards of two stretches meet in a mitre, under a board of its own.</summary>
public sealed class BentBridge(Vector2[] line, float width)
{
    const float Bank = 18;   // so far one steps aside onto the land
    static readonly Vector3 Timber = Colour.Of(0xA9794E), Pale = Colour.Of(0xC9A878);

    readonly Vector2[] _across = [.. line.Select((_, i) => Mitre(line, i))];   // a unit to the right of the line, along the mitre

    static Vector2 Mitre(Vector2[] line, int i)
    {
        Vector2 before = Right(Math.Max(i - 1, 0)), after = Right(Math.Min(i, line.Length - 2));
        return (before + after) / (1 + Vector2.Dot(before, after));

        Vector2 Right(int k)
        {
            var d = Vector2.Normalize(line[k + 1] - line[k]);
            return new(d.Y, -d.X);
        }
    }

    /// <summary>On the line at a corner, and so far to the right of it.</summary>
    Vector3 At(int corner, float right, float y)
    {
        var p = line[corner] + _across[corner] * right;
        return new(p.X, y, p.Y);
    }

    public Part Deck()
    {
        var m = new Part("wood_bridge", Class.Walkway) { Shade = 0, Near = 1100 };
        var random = new Random(1);
        for (int i = 0; i + 1 < line.Length; i++)
        {
            int run = i;
            Boards(m, run, random);
            foreach (int side in new[] { -1, 1 })
                m.Bar(Stuff.Wood, Timber * 0.75f, At(run, side * width * 0.36f, -1.8f), At(run + 1, side * width * 0.36f, -1.8f), 2.2f, 2.4f);
            if (run > 0) m.Bar(Stuff.Wood, Pale * 0.86f, At(run, -width / 2 - 2, 0.35f), At(run, width / 2 + 2, 0.35f), 5.8f, 1.3f);
        }
        return m;
    }

    /// <summary>Boards across a stretch, cut off where the mitres at its ends pass.</summary>
    void Boards(Part m, int run, Random random)
    {
        var way = line[run + 1] - line[run];
        float length = way.Length(), board = length / MathF.Round(length / 4.6f);
        way /= length;
        float start = Vector2.Dot(_across[run], way), end = Vector2.Dot(_across[run + 1], way);   // how far the mitres run on for a unit to the right
        var right = new Vector2(way.Y, -way.X);
        for (float s = board * -3.5f; s < length + board * 4; s += board)
        {
            float from = -width / 2 - random.Next(0.5f, 2.5f), to = width / 2 + random.Next(0.5f, 2.5f);
            Cut(s, start);
            Cut(length - s, -end);
            if (to - from < 3) continue;
            Vector2 a = line[run] + way * s + right * from, b = line[run] + way * s + right * to;
            m.Bar(Stuff.Wood, Pale * random.Next(0.74f, 1.06f), new(a.X, 0, a.Y), new(b.X, 0, b.Y), board, 1.3f);

            void Cut(float inside, float slant)
            {
                if (slant > 0.01f) to = MathF.Min(to, inside / slant);
                else if (slant < -0.01f) from = MathF.Max(from, inside / slant);
                else if (inside < 0) to = from;
            }
        }
    }

    /// <summary>Piles and railings on both sides. They are no part of the deck: a walkway stops nobody who already touches it.</summary>
    public Part Rails()
    {
        var m = new Part("wood_railing", Class.Obstacle) { Shade = 0, Near = 1100 };
        foreach (int side in new[] { -1, 1 }) for (int i = 0; i + 1 < line.Length; i++)
        {
            bool last = i + 2 == line.Length;
            Vector3 from = At(i, side * width / 2, 0), to = At(i + 1, side * width / 2, 0), bank = Vector3.Normalize(to - from) * Bank;
            if (i == 0) from += bank;
            if (last) to -= bank;
            int piles = (int)MathF.Ceiling((to - from).Length() / 28);
            m.Railing(from, to, 9.5f, Eastern.Red, piles * 2);
            m.Bar(Stuff.Wood, Eastern.Red * 0.9f, from + new Vector3(0, 1.6f, 0), to + new Vector3(0, 1.6f, 0), 0.8f, 1.8f);
            for (int k = 0; k < piles + (last ? 1 : 0); k++)
            {
                var outward = Vector2.Normalize(k == 0 ? _across[i] : new(to.Z - from.Z, from.X - to.X)) * side * 2;
                var foot = Vector3.Lerp(from, to, (float)k / piles) + new Vector3(outward.X, 0, outward.Y);
                m.Lathe(Stuff.Bark, foot, Timber * 0.8f, 6, 40, new(1.9f, -14), new(1.9f, 10.8f), new(0, 11.2f));   // the mirror image goes on below
            }
        }
        return m;
    }
}
