namespace Client;

/// <summary>
/// A round picture that lies on the ground like a cloth (decal). The picture goes along with its owner; the cloth, a little wider, stays as it lies
/// and feels the ground again every few steps.
/// </summary>
sealed class GroundCloth
{
    const float Lift = 0.3f, Steepest = 1.2f, Step = 2, Turn = 0.15f;

    static readonly Hit[] Hits = new Hit[16];

    public readonly Node Node;
    readonly Mesh _mesh;
    readonly Vector2[] _places;   // of the corners, for a cloth one unit wide
    readonly int _spokes, _finer;
    (Vector3 At, Vector3 Ahead, Vector2 Size) _lies;
    Matrix3x2 _picture;

    /// <param name="rings">Corners from the middle to the edge.</param>
    /// <param name="spokes">Corners around it.</param>
    /// <param name="finer">Only every so many of them feel the ground: the others lie on the curve between.</param>
    public GroundCloth(string name, Node? parent, Material material, int rings = 3, int spokes = 8, int finer = 1)
    {
        (_spokes, _finer) = (spokes, finer);
        _places = new Vector2[1 + rings * spokes];
        var indices = new List<int>();
        for (int i = 0; i < rings * spokes; i++)
        {
            int ring = i / spokes, spoke = i % spokes, next = (spoke + 1) % spokes - spoke;
            var (sin, cos) = MathF.SinCos(MathF.Tau * spoke / spokes);
            _places[i + 1] = new Vector2(sin, cos) * (0.5f * (ring + 1) / rings / MathF.Cos(MathF.PI / spokes));
            int outer = i + 1, inner = ring == 0 ? 0 : outer - spokes;
            indices.AddRange([inner, outer, outer + next]);
            if (ring > 0) indices.AddRange([inner, outer + next, inner + next]);
        }
        int count = _places.Length;
        _mesh = new Mesh(name)
        {
            Positions = new Vector3[count], Uvs = new Vector2[count], Colors = new uint[count],
            Indices = [.. indices], ChangesOften = true,
        };
        if (material.MainTexture is var picture && picture) picture.Wrap = TextureWrap.Clamp;
        Node = new Node(name, parent);
        var renderer = Node.Add<MeshRenderer>();
        renderer.Mesh = _mesh;
        renderer.OwnsMesh = true;
        renderer.Material = material;
        renderer.CastsShadow = false;
    }

    /// <summary>So fine that lines stay round, also under a giant.</summary>
    public static GroundCloth Ring(string name, Node? parent, Material material) =>
        new(name, parent, material, rings: 5, spokes: 96, finer: 4);

    /// <summary>Where the middle of the picture is.</summary>
    public Vector3 Middle { get; private set; }

    /// <param name="degrees">How far the picture is turned on the cloth.</param>
    /// <param name="swell">How much larger than its size the picture is; at most a tenth.</param>
    public void Lay(Vector3 at, Quaternion turn, Vector2 size, float degrees = 0, float swell = 1)
    {
        Node.SetActive(true);
        Middle = at;
        var ahead = Vector3.Transform(Vector3.UnitZ, turn);
        bool feels = Vector3.Distance(at, _lies.At) >= Step || Vector3.Distance(ahead, _lies.Ahead) >= Turn || size != _lies.Size;
        if (feels)
        {
            FeelGround(at, turn, size + new Vector2(2 * Step));
            _lies = (at, ahead, size);
        }
        (Node.Position, Node.Rotation) = (_lies.At, Quaternion.Identity);
        var way = at - _lies.At;
        var picture = Matrix3x2.CreateTranslation(-way.X, -way.Z) * new Matrix3x2(ahead.Z, ahead.X, -ahead.X, ahead.Z, 0, 0)
            * Matrix3x2.CreateScale(Vector2.One / (size * swell)) * Matrix3x2.CreateRotation(degrees / Angles.ToDegrees);
        if (!feels && picture == _picture) return;
        _picture = picture;
        for (int i = 0; i < _places.Length; i++)
            _mesh.Uvs[i] = new Vector2(0.5f) + Vector2.Transform(new(_mesh.Positions[i].X, _mesh.Positions[i].Z), picture);
        _mesh.Apply(keepBounds: !feels);
    }

    void FeelGround(Vector3 at, Quaternion turn, Vector2 size)
    {
        for (int i = 0; i < _places.Length; i++)
        {
            var flat = _places[i] * size;
            if (i > 0 && (i - 1) % _finer != 0)
            {
                _mesh.Positions[i] = Vector3.Transform(new(flat.X, 0, flat.Y), turn);
                continue;
            }
            var place = Vector3.Transform(new(flat.X, 0, flat.Y), turn);
            float? height = HeightNear(at + place, 1 + flat.Length() * Steepest);
            _mesh.Positions[i] = place with { Y = (height - at.Y ?? 0) + Lift };
            _mesh.Colors[i] = Color.White.WithAlpha(height == null ? 0 : 1).Packed;   // it ends where the floor does
        }
        if (_finer > 1) for (int first = 1; first < _places.Length; first += _spokes) Round(first);
    }

    /// <param name="first">The first corner of the ring that gets its curve.</param>
    void Round(int first)
    {
        for (int spoke = 0; spoke < _spokes; spoke++)
        {
            int before = spoke - spoke % _finer;
            if (before == spoke) continue;
            float t = (spoke - before) / (float)_finer;
            float a = Height(before - _finer), b = Height(before), c = Height(before + _finer), d = Height(before + 2 * _finer);
            _mesh.Positions[first + spoke].Y = b + t / 2 * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
            _mesh.Colors[first + spoke] = Math.Min(_mesh.Colors[first + before], _mesh.Colors[first + (before + _finer) % _spokes]);
        }

        float Height(int spoke) => _mesh.Positions[first + (spoke + _spokes) % _spokes].Y;
    }

    /// <summary>Of the floor next to a place, up or down, if there is one within reach.</summary>
    internal static float? HeightNear(Vector3 place, float reach)
    {
        float? best = null;
        int count = Physics.Ray(place + new Vector3(0, reach, 0), -Vector3.UnitY, 2 * reach, Hits);
        foreach (ref readonly var hit in Hits.AsSpan(0, count))
            if (!hit.Collider.Is(SolidKind.Actor) && !(MathF.Abs(hit.Point.Y - place.Y) >= MathF.Abs((best ?? float.MaxValue) - place.Y)))
                best = hit.Point.Y;
        return best;
    }

    public void Forget() => EngineObject.Destroy(Node);
}
