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
            s.Measure();
            int x0 = At(s.Min.X), z0 = At(s.Min.Z), x1 = At(s.Max.X), z1 = At(s.Max.Z);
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

        ReadOnlySpan<Solid> Near(Vector3 min, Vector3 max)
        {
            _stamp++;
            _count = 0;
            Collect(solids._wide, min, max);
            int x1 = At(max.X), z0 = At(min.Z), z1 = At(max.Z);
            for (int x = At(min.X); x <= x1; x++) for (int z = z0; z <= z1; z++) if (solids._squares[Key(x, z)] is { } list) Collect(list, min, max);
            return _near.AsSpan(0, _count);
        }

        void Collect(List<Solid> list, Vector3 min, Vector3 max)
        {
            foreach (var s in list)
            {
                if (_stamps[s.Id] == _stamp || !Space.Meet(s.Min, s.Max, min, max)) continue;
                _stamps[s.Id] = _stamp;
                if (_count == _near.Length) Array.Resize(ref _near, 2 * _count);
                _near[_count++] = s;
            }
        }

        /// <summary>The nearest hit on each solid, in order of distance. A full buffer keeps the nearest.</summary>
        public int Ray(Vector3 from, Vector3 way, float length, Span<Hit> hits)
        {
            var end = from + way * length;
            var inverse = Space.Inverse(way);
            int n = 0;
            foreach (var s in Near(Vector3.Min(from, end), Vector3.Max(from, end)))
            {
                if (!Space.Crosses(s.Min, s.Max, from, inverse, length, out _)) continue;
                float t = length;
                Vector3 normal;
                if (s.Mesh is { } mesh)
                {
                    int hit = mesh.Ray(s.ToLocal(from), s.DirectionToLocal(way), BackFaces, ref t);
                    if (hit < 0) continue;
                    normal = mesh.Normal(s, hit);
                    if (Vector3.Dot(normal, way) > 0) normal = -normal;
                }
                else if (!March(s, new(from, 0, 0), way, ref t, out normal) || t == 0) continue;
                Keep(hits, ref n, new Hit { Distance = t, Point = from + way * t, Normal = normal, Solid = s });
            }
            return n;
        }

        /// <summary>The first contact with each solid of a capsule that moves without turning.</summary>
        public int Sweep(in Body body, Vector3 way, float length, Span<Hit> hits)
        {
            var path = way * length;
            int n = 0;
            foreach (var s in Near(Vector3.Min(body.Min, body.Min + path), Vector3.Max(body.Max, body.Max + path)))
            {
                Hit hit;
                if (s.Mesh is { } mesh)
                {
                    if (!mesh.Sweep(s, body, way, length, BackFaces, out hit)) continue;
                }
                else
                {
                    float t = length;
                    if (!March(s, body, way, ref t, out var normal)) continue;
                    hit = new() { Distance = t, Normal = normal, Point = body.Foot + way * t - normal * body.Radius };
                }
                hit.Solid = s;
                Keep(hits, ref n, hit);
            }
            return n;
        }

        public int Overlap(in Body body, Span<Solid> found)
        {
            int n = 0;
            foreach (var s in Near(body.Min, body.Max))
            {
                if (n == found.Length) break;
                float t = 0;
                if (s.Mesh is { } mesh ? mesh.Sweep(s, body, Vector3.UnitX, 0, true, out _) : March(s, body, Vector3.UnitX, ref t, out _))
                    found[n++] = s;
            }
            return n;
        }

        /// <summary>The cheap question before a cast: does anything but land reach in here?</summary>
        public bool Anything(Vector3 min, Vector3 max)
        {
            foreach (var s in Near(min, max)) if (s.Manner != Manner.Land) return true;
            return false;
        }

        /// <summary>Moves by the free gap until the trunk is touched.</summary>
        static bool March(Solid s, in Body body, Vector3 way, ref float length, out Vector3 normal)
        {
            Vector3 line = new(0, s.Half, 0);
            float reach = s.Radius + body.Radius, t = 0;
            normal = default;
            for (int step = 0; step < 32; step++)
            {
                var foot = body.Foot + way * t;
                Distance.Between(foot, foot + new Vector3(0, body.Height, 0), s.Position - line, s.Position + line, out var mine, out var its);
                var off = mine - its;
                float gap = off.Length();
                normal = gap > 1e-5f ? off / gap : -way;
                if (gap <= reach + 0.001f)
                {
                    length = t;
                    return true;
                }
                float speed = -Vector3.Dot(way, normal);
                if (speed <= 0) return false;
                t += (gap - reach) / speed;
                if (t > length) return false;
            }
            return false;
        }

        static void Keep(Span<Hit> hits, ref int n, in Hit hit)
        {
            int at = n;
            while (at > 0 && hit.Distance < hits[at - 1].Distance) at--;
            if (at == hits.Length) return;
            if (n < hits.Length) n++;
            for (int i = n - 1; i > at; i--) hits[i] = hits[i - 1];
            hits[at] = hit;
        }
    }
}
