using System.Runtime.InteropServices;

namespace Atlas;

/// <summary>All solid things of a cluster, by the squares of ground under them. Never changes, so any number of probes may ask at once.</summary>
public sealed class Solids
{
    const float Square = 60;
    const int Side = 256;   // squares wrap around, so there is no edge
    readonly List<Solid>?[] _squares = new List<Solid>?[Side * Side];
    readonly List<Solid> _wide = [];
    public readonly Solid[] All;

    public Solids(IEnumerable<Solid> all)
    {
        All = [.. all];
        for (int i = 0; i < All.Length; i++)
        {
            var s = All[i];
            s.Id = i;
            int x0 = At(s.Shape.Min.X), z0 = At(s.Shape.Min.Z), x1 = At(s.Shape.Max.X), z1 = At(s.Shape.Max.Z);
            if ((long)(x1 - x0 + 1) * (z1 - z0 + 1) > 400)
            {
                _wide.Add(s);
                continue;
            }
            for (int x = x0; x <= x1; x++) for (int z = z0; z <= z1; z++) (_squares[Key(x, z)] ??= []).Add(s);
        }
    }

    static int At(float v) => (int)MathF.Floor(v / Square);
    static int Key(int x, int z) => (x & Side - 1) * Side + (z & Side - 1);

    /// <summary>One questioner's memory: each thread needs its own.</summary>
    public sealed class Probe(Solids solids)
    {
        readonly int[] _stamps = new int[solids.All.Length];
        int _stamp;
        Solid[] _near = new Solid[64];
        int _count;
        public bool BackFaces;   // whether the inner sides of meshes stop anything

        readonly List<(Vector3 Min, Vector3 Max, Solid Thing)> _around = [];
        Vector2 _from = new(float.PositiveInfinity), _to;

        /// <summary>Remembers what stands in an area, at any height: whoever asks much about one spot is answered sooner.</summary>
        public void LookAround(Vector2 from, Vector2 to)
        {
            _from = new(float.PositiveInfinity);
            _around.Clear();
            foreach (var s in Near(new(from.X, -1e6f, from.Y), new(to.X, 1e6f, to.Y))) _around.Add((s.Shape.Min, s.Shape.Max, s));
            (_from, _to) = (from, to);
        }

        ReadOnlySpan<Solid> Near(Vector3 min, Vector3 max)
        {
            _stamp++;
            _count = 0;
            if (min.X >= _from.X && min.Z >= _from.Y && max.X <= _to.X && max.Z <= _to.Y)
            {
                foreach (ref readonly var s in CollectionsMarshal.AsSpan(_around)) if (Meet(s.Min, s.Max, min, max)) Add(s.Thing);
                return _near.AsSpan(0, _count);
            }
            Collect(solids._wide, min, max);
            int x1 = At(max.X), z0 = At(min.Z), z1 = At(max.Z);
            for (int x = At(min.X); x <= x1; x++) for (int z = z0; z <= z1; z++) if (solids._squares[Key(x, z)] is { } list) Collect(list, min, max);
            return _near.AsSpan(0, _count);
        }

        void Collect(List<Solid> list, Vector3 min, Vector3 max)
        {
            foreach (var s in list)
            {
                if (_stamps[s.Id] == _stamp || !Meet(s.Shape.Min, s.Shape.Max, min, max)) continue;
                _stamps[s.Id] = _stamp;
                Add(s);
            }
        }

        void Add(Solid s)
        {
            if (_count == _near.Length) Array.Resize(ref _near, 2 * _count);
            _near[_count++] = s;
        }

        /// <summary>The nearest hit on each solid, in order of distance. A full buffer keeps the nearest.</summary>
        public int Ray(Vector3 from, Vector3 way, float length, Span<Hit> hits)
        {
            var end = from + way * length;
            int n = 0;
            foreach (var s in Near(Vector3.Min(from, end), Vector3.Max(from, end)))
                if (s.Ray(from, way, length, BackFaces, out var hit)) Keep(hits, ref n, hit, s);
            return n;
        }

        /// <summary>The first contact with each solid of a capsule that moves without turning.</summary>
        public int Sweep(in Body body, Vector3 way, float length, Span<Hit> hits)
        {
            var path = way * length;
            int n = 0;
            foreach (var s in Near(Vector3.Min(body.Min, body.Min + path), Vector3.Max(body.Max, body.Max + path)))
                if (s.Shape.Sweep(body, way, length, BackFaces, out var hit)) Keep(hits, ref n, hit, s);
            return n;
        }

        public int Overlap(in Body body, Span<Solid> found)
        {
            int n = 0;
            foreach (var s in Near(body.Min, body.Max)) if (n < found.Length && s.Shape.Touches(body)) found[n++] = s;
            return n;
        }

        /// <summary>The cheap question before a cast: does anything but these kinds reach in here?</summary>
        public bool Anything(Vector3 min, Vector3 max, SolidKind ignored = SolidKind.Terrain)
        {
            foreach (var s in Near(min, max)) if ((s.Kind & ignored) == 0) return true;
            return false;
        }

        static bool Meet(Vector3 low, Vector3 high, Vector3 min, Vector3 max) =>
            Vector3.LessThanOrEqualAll(low, max) && Vector3.GreaterThanOrEqualAll(high, min);

        static void Keep(Span<Hit> hits, ref int n, in Engine.Hit hit, Solid on)
        {
            int at = n;
            while (at > 0 && hit.Distance < hits[at - 1].Distance) at--;
            if (at == hits.Length) return;
            if (n < hits.Length) n++;
            for (int i = n - 1; i > at; i--) hits[i] = hits[i - 1];
            hits[at] = new() { Distance = hit.Distance, Point = hit.Point, Normal = hit.Normal, Solid = on };
        }
    }
}
