using Studio;
using static World.Noise;

namespace World;

// What the steps of a place are written with.
public abstract partial class Place
{
    /// <summary>Houses side by side along a line, fronts on it. Skips what is taken.</summary>
    protected void Row(Vector2 from, Vector2 to, float yaw, Plot[] forms, float gap = 8, float set = 4, Func<float, float, float>? ground = null,
        Action<Vector2, Plot>? dress = null, Func<Vector3>? tone = null)
    {
        Vector2 along = Vector2.Normalize(to - from), back = new(MathF.Sin(yaw), MathF.Cos(yaw));
        float length = Vector2.Distance(from, to), run = 0;
        int last = -1;
        while (run < length - 30)
        {
            int k = Random.Next(forms.Length);
            if (k == last) k = (k + 1) % forms.Length;
            var form = forms[k];
            if (run + form.Width > length)
            {
                form = forms.MinBy(f => f.Width)!;
                if (run + form.Width > length) break;
            }
            var at = from + along * (run + form.Width / 2) + back * (form.Depth / 2 + set + Random.Next(0, 5f));
            bool across = MathF.Abs(along.X) > 0.5f;
            Vector2 half = new Vector2(across ? form.Width : form.Depth, across ? form.Depth : form.Width) / 2;
            var plot = new Area(at.X - half.X, at.Y - half.Y, at.X + half.X, at.Y + half.Y);
            if (Taken.Any(t => t.Meets(plot)))
            {
                run += 12;
                continue;
            }
            last = k;
            Taken.Add(plot);
            Floored.Add(plot);
            run += form.Width + gap * Random.Next(0.5f, 1.5f);
            Set(form.Part, new(at.X, ground?.Invoke(at.X, at.Y) ?? 0, at.Y), yaw, 1,
                tone?.Invoke() ?? new Vector3(Random.Next(0.92f, 1.06f)) * new Vector3(1, Random.Next(0.97f, 1.02f), Random.Next(0.94f, 1.03f)));
            dress?.Invoke(at, form);
        }
    }

    /// <summary>Tries random places in an area until enough are filled.</summary>
    protected void Scatter(int count, Area area, float room, Func<float, float, bool> fits, Action<float, float> place, int tries = 12)
    {
        for (int i = 0, done = 0; i < count * tries && done < count; i++)
        {
            float x = Random.Next(area.X0, area.X1), z = Random.Next(area.Z0, area.Z1);
            if (room >= 0 && !Free(x, z, room) || !fits(x, z)) continue;
            done++;
            place(x, z);
        }
    }

    /// <summary>A single thing that is built when the map is finished.</summary>
    protected static Kind One(string name, Class @class, Func<Part> make, float shade = 0, float near = 520, bool card = false) =>
        new(name, @class, _ => make()) { Shade = shade, Near = near, Card = card };

    /// <summary>Lifts every copy of a kind to another height.</summary>
    protected void Lift(Kind kind, Func<Matrix4x4, float> height)
    {
        for (int i = 0; i < Things.Count; i++)
            if (kind.Has(Things[i].Part))
            {
                var pose = Things[i].Pose;
                pose.M42 = height(pose);
                Things[i] = Things[i] with { Pose = pose };
            }
    }

    /// <summary>Where somebody sells something, in the place's own coordinates.</summary>
    public (Vector2 At, Wares Wares)[] Sellers = [];
    readonly Dictionary<(int Seed, Wares Wares), Part> _stalls = [];

    /// <summary>What the shop next to a place sells; food where there is none.</summary>
    protected Wares SoldAt(Vector3 at)
    {
        const float near = 110;
        float Away((Vector2 At, Wares) seller) => Vector2.Distance(seller.At, new(at.X, at.Z));
        return Sellers.Where(s => Away(s) < near).OrderBy(Away).FirstOrDefault().Wares;
    }

    /// <summary>A market stall with the goods of the shop beside it.</summary>
    protected void Stall(int seed, Vector3 at, float yaw)
    {
        var wares = SoldAt(at);
        if (!_stalls.TryGetValue((seed, wares), out var stall)) _stalls[(seed, wares)] = stall = Eastern.Stall(seed, wares);
        Set(stall, at, yaw);
    }

    protected void Take(float x, float z, float r) => Taken.Add(new(x - r, z - r, x + r, z + r));
    protected float Turn => Random.Next(0, 6.28f);
    protected Part Floor => Lay("plaza_floor", Class.Floor);
    protected void Ware(Vector3 at, float size) => Set(Ware(Random), at, Turn, size);
    protected void Caravan(float road, float z, int count, params Vector3[] hues) => World.Caravan.Rest(this, Random, road, z, count, hues);

    /// <summary>Pieces laid end to end along a line; a way that crosses leaves a gap.</summary>
    protected void Along(Kind kind, float length, float gap, params Vector2[] line)
    {
        for (int s = 0; s + 1 < line.Length; s++)
        {
            var d = line[s + 1] - line[s];
            int n = Math.Max(1, (int)(d.Length() / length));
            for (int i = 0; i < n; i++)
            {
                var p = line[s] + d * ((i + 0.5f) / n);
                if (Ways.Near(p.X, p.Y).Away < gap || WaterOver(p.X, p.Y) > -2) continue;
                Lean(kind, p, Vector2.Normalize(d), length);
                Keep(p.X, p.Y, length / 3);
            }
        }
    }

    /// <summary>Sets a long piece so that both ends touch the ground.</summary>
    protected void Lean(Kind kind, Vector2 p, Vector2 d, float length)
    {
        float a = Land.On(p.X - d.X * length / 2, p.Y - d.Y * length / 2), b = Land.On(p.X + d.X * length / 2, p.Y + d.Y * length / 2);
        Put(kind, p.X, p.Y, y: (a + b) / 2, turn: Quaternion.CreateFromYawPitchRoll(MathF.Atan2(-d.Y, d.X), 0, MathF.Atan2(b - a, length)));
    }

    /// <summary>Posts beside the wider ways.</summary>
    protected void Roadside(Part post, int every = 26)
    {
        foreach (var way in Ways.All) for (int i = 20; i < way.Points.Length - 4; i += every)
        {
            var d = Vector2.Normalize(way.Points[i + 1] - way.Points[i]);
            var p = way.Points[i] + new Vector2(-d.Y, d.X) * (way.Width + 9);
            if (way.Width < 14 || !Free(p.X, p.Y, 10, 3) || WaterOver(p.X, p.Y) > -3) continue;
            Put(post, p.X, p.Y, MathF.Atan2(-d.Y, d.X), 1, 0);
            Keep(p.X, p.Y, 4);   // another way may run close by
        }
    }

    /// <summary>Ground of a wanted colour, made of the given shares of soils (the rest is grass).</summary>
    protected Soil Painted(Vector3 colour, float earth = 0, float rock = 0, float litter = 0, float sand = 0)
    {
        _linear ??= [.. Soils.Select(s => s.Linear())];
        var soil = new Soil(earth, rock, litter, sand, Vector3.One);
        var own = _linear[0] * soil.Grass + _linear[1] * earth + _linear[2] * rock + _linear[3] * litter + _linear[4] * sand;
        return soil with { Tint = Vector3.Min((colour * (0.79f + 0.09f * sand)).Linear() / own, new(4)) };
    }

    Vector3[]? _linear;

    /// <summary>Worn earth of ways and gravel of brooks, over everything else.</summary>
    protected void Tread(ref Soil soil, float x, float z, float n)
    {
        soil.Cover(SoilKind.Sand, Step(16, 4, Brooks.Near(x, z).Away + (n - 0.5f) * 22) * 0.8f);
        var (away, _) = Ways.Near(x, z);
        soil.Cover(SoilKind.Earth, Step(8, -4, away + (n - 0.5f) * 22) * (1 - 0.45f * Step(-13, -17, away) * Step(0.4f, 0.6f, n)));
    }

    /// <summary>Low mist between trunks and over still water.</summary>
    protected void Fog(Vector2 at, float radius, int count, Vector3 colour, float cover, int seed)
    {
        for (int i = 0; i < count; i++)
        {
            float a = i * 2.4f, r = radius * MathF.Sqrt((i + 0.5f) / count), x = at.X + MathF.Cos(a) * r, z = at.Y + MathF.Sin(a) * r;
            Mists.Add(new(new(x, MathF.Max(Land.On(x, z), Sea) + 9 + 10 * Hash(i, 1, seed), z), 70 + 60 * Hash(i, 2, seed),
                12 + 10 * Hash(i, 3, seed), new(colour, cover * (0.6f + 0.4f * Hash(i, 4, seed)))));
        }
    }

    protected Area All => Land.Area;
    protected static float To(float x, float z, Vector2 p) => Vector2.Distance(new(x, z), p);
    protected static float Cheb(float x, float z) => MathF.Max(MathF.Abs(x), MathF.Abs(z));

    /// <summary>0 in the middle of a lake, 1 at its shore, which has three large and five small bays.</summary>
    protected static float ToShore(float x, float z, Vector2 lake, float radius, float large, float small, float turn)
    {
        float a = MathF.Atan2(z - lake.Y, x - lake.X);
        return To(x, z, lake) / (radius + large * MathF.Sin(a * 3 + turn) + small * MathF.Sin(a * 5));
    }

    /// <summary>0 within places that are kept free, 1 some way outside of them all.</summary>
    protected static float Beyond((Vector2 At, float R)[] free, float x, float z)
    {
        float beyond = 1;
        foreach (var (at, r) in free) beyond = MathF.Min(beyond, Step(r * 0.75f, r * 1.15f, To(x, z, at)));
        return beyond;
    }

    /// <summary>Where a drift of flowers lies: each has its own noise.</summary>
    protected static float Patch(float x, float z, int seed, float size = 95, float from = 0.56f, float to = 0.70f) =>
        Step(from, to, Layers(x / size + 15, z / size + 15, 2, 0, seed));

    protected float Grassy(float x, float z) => Step(0.35f, 0.8f, Ground.At(x, z).Grass);
    protected float Wet(float x, float z) => WaterOver(x, z) is > -3.5f and < 5 ? 1 : 0;
}
