using SkiaSharp;
using Studio;

namespace World;

/// <summary>Draws a map as the game would: near things whole, farther ones simpler, the farthest as cards; copies of a part in one draw.</summary>
public sealed class Photographer(Camera camera, Map map, View view)
{
    const float Near = 2.5f, Far = 12000;
    const int Wide = 1280, High = 720;

    static readonly Lazy<Part[]> StandIns = new(() => [.. Enumerable.Range(0, 6).Select(i =>
    {
        var p = StandIn.Build(i);
        p.Make();
        return p;
    })]);

    readonly Hour _hour = view.Hour;
    Vector3 _eye, _ahead, _player;
    Matrix4x4 _see;
    Vector3[] _lamps = [];
    int _triangles, _draws;

    public SKBitmap Shoot(int fine = 2)
    {
        camera.Clear();
        (_eye, _ahead) = view.Stand(map);
        var flat = Vector3.Normalize(_ahead * new Vector3(1, 0, 1));
        _player = _eye + flat * 60;
        _see = Matrix4x4.CreateLookAtLeftHanded(_eye, _eye + _ahead, Vector3.UnitY)
            * Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(view.Field * MathF.PI / 180, (float)Wide / High, Near, Far);
        if (_hour.Night)
        {
            Workshop.Light(map, _hour);
            _lamps = [.. map.Lanterns.Where(l => Vector3.Distance(l, _eye) < 2400)];
        }
        Scenery(false);
        Sky.Draw(camera, _eye, _ahead, _hour);
        Ground();
        Things();
        People();
        Undergrowth.Draw(map, _eye, _player, view.Grass, Seen, Warm, (mesh, copies) =>
            Draw(mesh, copies, new Look(0.06f, 0, 0.5f, 0.02f, TwoSided: true) { Cut = true, Ghost = true }, Textures.Of(Stuff.Foliage)));
        if (!_hour.Rain && !_hour.Night)
            Draw(Undergrowth.Life(map, _player, flat), Copy.Once, new Look(0.05f, 0, 0.8f, 0, TwoSided: true) { Ghost = true }, null);
        Waters();
        Scenery(true);
        Soft();
        var picture = camera.Shoot(Wide, High, _eye, _eye + _ahead, view.Field, _hour.Air with
        {
            ShadowRadius = view.Shadow,
            Wide = true
        }, Near, Far, _eye + flat * view.Shadow * 0.75f, fine);
        Console.WriteLine($"{view.Name}: {_triangles} triangles, {_draws} draws");
        return picture;
    }

    void Draw(Mesh mesh, Copy[] copies, Look look, SKBitmap? texture, bool mirrored = false, GroundSkin? skin = null, bool counted = true)
    {
        if (copies.Length == 0 || mesh.Indices.Count == 0) return;
        camera.Add(mesh, copies, look, texture, mirrored, skin);
        if (counted)
        {
            _triangles += mesh.Indices.Count / 3 * copies.Length;
            _draws++;
        }
    }

    /// <summary>Whether a ball can be in the picture.</summary>
    bool Seen(Vector3 at, float r)
    {
        var c = Vector4.Transform(at, _see);
        float m = r * 2.2f;
        return c.W > -r && MathF.Abs(c.X) < c.W + m && MathF.Abs(c.Y) < c.W + m;
    }

    /// <summary>Lanterns warm what stands near them.</summary>
    Vector3 Warm(Vector3 at)
    {
        var sum = Vector3.One;
        foreach (var l in _lamps)
        {
            float k = MathF.Max(0, 1 - Vector2.Distance(new(at.X, at.Z), new(l.X, l.Z)) / 85);
            sum += new Vector3(0.85f, 0.42f, 0.12f) * k * k;
        }
        return Vector3.Min(sum, new(2.1f, 1.6f, 1.2f));
    }

    void Scenery(bool last)
    {
        foreach (var b in map.Backdrops)
            if (b.Last == last && _eye.Y > b.Below)
            {
                var from = b.Follows ? _eye : Vector3.Zero;
                camera.Add(b.Mesh, [new(b.Disc is { } disc ? Sky.Upright(from + disc, _ahead) : Matrix4x4.CreateTranslation(from), Vector4.One)],
                    b.Look, b.Picture, false, b.Skin);
            }
    }

    void Ground()
    {
        var look = new Look(_hour.Rain ? 0.46f : 0.08f, 0, 0.12f, 0);
        foreach (var r in map.Regions)
        {
            float half = Land.Region / 2, away = new Area(r.Low.X, r.Low.Z, r.Low.X + Land.Region, r.Low.Z + Land.Region).Away(_eye.X, _eye.Z);
            if (!Seen(r.Low + new Vector3(half, 0, half), half * 1.5f) && away > 600) continue;
            Draw(r.Land[away < 300 ? 0 : away < 1600 ? 1 : 2], [new(Matrix4x4.CreateTranslation(r.Low), Vector4.One)], look, null, false,
                _hour.Night ? r.Night : r.Skin);
        }
    }

    void Things()
    {
        var groups = new Dictionary<(Part, int), (List<(Prop, Vector4)> Seen, List<(Prop, Vector4)> Unseen)>();
        foreach (var p in map.Props)
        {
            var middle = Vector3.Transform((p.Part.Low + p.Part.High) / 2, p.Pose);
            float scale = p.Scale, r = (p.Part.High - p.Part.Low).Length() / 2 * scale,
                far = MathF.Max(0, Vector3.Distance(middle, _eye) - (p.Part.InPlace ? r : 0));
            if (far > p.Part.Seen * MathF.Max(scale, 0.6f)) continue;
            bool seen = Seen(middle, r);
            if (!seen && far > 620) continue;   // near ones throw shadows from outside the picture
            int level = far < p.Part.Near ? 0 : p.Part.Simple != null && far < p.Part.Near * 2.1f ? 1 : p.Part.Picture != null ? 2
                : p.Part.Simple != null ? 1 : 0;
            if (!groups.TryGetValue((p.Part, level), out var list)) groups[(p.Part, level)] = list = ([], []);
            (seen ? list.Seen
                : list.Unseen).Add((p, new(_hour.Night && !p.Part.InPlace ? Vector3.Lerp(Vector3.One, Warm(p.At), 0.4f) : Vector3.One, 1)));
        }
        foreach (var ((part, level), (seen, unseen)) in groups)
        {
            if (level == 2)
            {
                Draw(part.Picture!, Copies(part, null, seen), Material.Of(Stuff.Card).Look, map.Cards);
                continue;
            }
            foreach (var (stuff, mesh) in level == 1 ? part.Simple!.Meshes : _hour.Night && part.Night != null ? part.Night : part.Meshes)
                foreach (var (list, counted) in new[] { (seen, true), (unseen, false) })
                    Draw(mesh, Copies(part, stuff, list), Material.Of(stuff).At(_hour.Night) with
                    {
                        Ghost = part.Class is Class.Floor or Class.Small
                    }, Textures.Of(stuff), counted: counted);
        }
    }

    static Copy[] Copies(Part part, Stuff? stuff, List<(Prop Prop, Vector4 Light)> props)
    {
        bool dyed = part.Dyed.Length == 0 || stuff is { } s && part.Dyed.Contains(s);
        return [.. props.Select(p => new Copy(p.Prop.Pose, dyed ? p.Light * new Vector4(p.Prop.Tint, 1) : p.Light))];
    }

    void People()
    {
        foreach (var f in view.Figures)
        {
            var at = f.At(map);
            var pose = Matrix4x4.CreateScale(0.86f) * Matrix4x4.CreateRotationY(f.Turn) * Matrix4x4.CreateTranslation(at);
            foreach (var (stuff, mesh) in StandIns.Value[f.Who].Meshes)
                Draw(mesh, [new(pose, new(Vector3.Lerp(Vector3.One, Warm(at), 0.5f), 1))], Material.Of(stuff).Look, Textures.Of(stuff));
        }
    }

    void Waters()
    {
        foreach (var water in map.Waters)
        {
            if (water.Mirrors) Reflect(water);
            foreach (var (stuff, mesh) in water.Surface.Meshes) Draw(mesh, Copy.Once, Material.Of(stuff).At(_hour.Night), Textures.Of(stuff));
        }
    }

    /// <summary>What stands around still water hangs below it, upside down; the bed is left out there.</summary>
    void Reflect(Water water)
    {
        var flip = Matrix4x4.CreateScale(1, -1, 1) * Matrix4x4.CreateTranslation(0, 2 * water.Level, 0);
        var around = water.Around ?? water.Area;
        bool Shows(Prop p) => p.Part.High.Y * p.Scale + p.At.Y > water.Level + 4 && around.Has(p.At.X, p.At.Z, p.Part.InPlace ? Land.Region / 6 : 0)
            && p.Size > 20 && Seen(Vector3.Transform(p.At, flip), p.Size);
        if (water.Hills) foreach (var r in map.Regions)
            if (around.Meets(new(r.Low.X, r.Low.Z, r.Low.X + Land.Region, r.Low.Z + Land.Region)))
                Draw(Shore.Above(r.Land[0], water.Level), [new(Matrix4x4.CreateTranslation(r.Low) * flip, Vector4.One)], new(0.08f, 0, 0.12f, 0),
                    null, true, _hour.Night ? r.Night : r.Skin);
        foreach (var group in map.Props.Where(Shows).GroupBy(p => p.Part))
        {
            var part = group.Key;
            Copy[] Copies(bool dyed) =>
                [.. group.Select(p => new Copy(p.Pose * flip, new Vector4(dyed ? p.Tint : Vector3.One, 1) * new Vector4(1.05f, 1.12f, 1.12f, 1)))];
            if (part.Picture != null && part.Simple != null)
            {
                Draw(part.Picture, Copies(true), Material.Of(Stuff.Card).Look, map.Cards, true);
                continue;
            }
            foreach (var (stuff, whole) in _hour.Night && part.Night != null ? part.Night : part.Meshes)
            {
                var mesh = part.InPlace ? Shore.Above(whole, water.Level - group.First().At.Y) : whole;
                Draw(mesh, Copies(part.Dyed.Length == 0 || part.Dyed.Contains(stuff)), Material.Of(stuff).At(_hour.Night), Textures.Of(stuff), true);
            }
        }
    }

    /// <summary>Mist, halos, sparks and rain: softer than water, so they come last.</summary>
    void Soft()
    {
        foreach (var group in map.Mists.Where(m => _eye.Y > m.Below && Vector3.Distance(m.At, _eye) is > 40 and < 5200)
            .GroupBy(m => (Cloud: m.Cloud >= 0, Glows: m.Glow > 0)).OrderByDescending(g => g.Key))
        {
            var sheets = group.Select(m =>
            {
                var (corner, extent) = m.Cloud >= 0 ? (new Vector2(m.Cloud % 2, m.Cloud / 2) / 2, 0.5f) : Veils.Where(m.Cell);
                float far = Vector3.Distance(m.At, _eye), clear = Step(m.Wide * 0.6f, m.Wide * 1.8f, far) * Step(5200, 3600, far);
                return (m.At, m.Wide, m.High, m.Colour with { W = m.Colour.W * clear }, corner, extent);
            });
            Draw(Sky.Facing(sheets, _eye), Copy.Once, group.Key.Cloud || group.Key.Glows ? Sky.Painted : Material.Of(Stuff.Veil).Look,
                group.Key.Cloud ? Sky.CloudPicture.Value : Textures.Of(Stuff.Veil));
        }
        Draw(Sky.Facing(map.Sparks.Where(s => Vector3.Distance(s.At, _eye) < 2500)
            .Select(s => (s.At, s.Size, s.Size, new Vector4(s.Colour, 1), Vector2.Zero, 1f)), _eye), Copy.Once, Material.Of(Stuff.Glow).Look,
            Textures.Of(Stuff.Glow));
        if (_hour.Night)
            Draw(Sky.Halos(_lamps, _eye, _hour.Halo, new(1, 0.55f, 0.25f), 2400), Copy.Once, Sky.Painted with
            {
                Add = true,
                Bare = 0.7f
            }, Sky.HaloPicture);
        if (_hour.Rain) Draw(Drops(), Copy.Once, Sky.Painted with { Bare = 0.75f }, null);
    }

    Mesh Drops()
    {
        var mesh = new Mesh();
        var random = new Random(2);
        var fall = Vector3.Normalize(new(0.16f, -1, 0.05f));
        for (int i = 0; i < 2600; i++)
        {
            var at = _eye + _ahead * 40 + new Vector3(random.Next(-120, 120f), random.Next(-70, 70f), random.Next(-120, 120f));
            float far = Vector3.Distance(at, _eye);
            if (far < 14) continue;
            var side = Vector3.Normalize(Vector3.Cross(fall, at - _eye)) * (0.035f + far * 0.0007f);
            int first = mesh.Vertices.Count;
            foreach (var (x, y) in new[] { (-1, 0), (-1, 1), (1, 1), (1, 0) })
                mesh.Add(at + side * x + fall * (y * 8.5f), Vector3.UnitY, new(0.86f, 0.91f, 1, y == 0 ? 0.05f : 0.36f));
            mesh.Quad(first, first + 1, first + 2, first + 3);
        }
        return mesh;
    }
}
