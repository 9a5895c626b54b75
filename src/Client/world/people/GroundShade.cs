/*
 * Drapes a grid of five by five corners over uneven floor. The constructor lays down what stays
 * the same: picture coordinates, triangles and normals. Lay moves the node at each call, but sends
 * a ray down for each corner only when the owner has moved, turned or changed size enough, since
 * 25 rays are too much for each small step.
 */
namespace Client;

/// <summary>A picture that lies on the ground like a cloth. It goes along with its owner, and feels the ground again every few steps.</summary>
sealed class GroundShade
{
    const int Side = 5;   // corners across and along
    const float Lift = 0.3f, Steepest = 1.2f, Step = 2, Turn = 0.15f;

    /// <summary>
    /// Shared by all shades: each ray writes over it, so HeightNear reads the hits out before it
    /// returns.
    /// </summary>
    static readonly Hit[] Hits = new Hit[16];

    public readonly Node Node;
    readonly Mesh _mesh;
    (Vector3 At, Vector3 Ahead, Vector2 Size) _lies;

    public GroundShade(Node parent, Material material)
    {
        _mesh = new Mesh("FootShadow")
        {
            Positions = new Vector3[Side * Side], Normals = new Vector3[Side * Side], Uvs = new Vector2[Side * Side], Colors = new uint[Side * Side],
            Indices = new int[(Side - 1) * (Side - 1) * 6], ChangesOften = true,
        };
        Array.Fill(_mesh.Normals, Vector3.UnitY);
        // Corner 7 is column 2 of row 1 and gets (0.5, 0.25). Lay derives the corner's place from
        // the same numbers.
        for (int i = 0; i < Side * Side; i++) _mesh.Uvs[i] = new Vector2(i % Side, i / Side) / (Side - 1);
        for (int i = 0, to = 0; i < Side * (Side - 1); i++)
        {
            // The last column has no neighbour to its right. That leaves 16 cells of six indices
            // each.
            if (i % Side == Side - 1) continue;
            foreach (int corner in stackalloc[] { i, i + Side, i + Side + 1, i, i + Side + 1, i + 1 }) _mesh.Indices[to++] = corner;
        }
        Node = new Node("FootShadow", parent);
        var renderer = Node.Add<MeshRenderer>();
        (renderer.Mesh, renderer.Material, renderer.CastsShadow) = (_mesh, material, false);
    }

    public void Lay(Vector3 at, Quaternion turn, Vector2 size)
    {
        Node.SetActive(true);
        var ahead = Vector3.Transform(Vector3.UnitZ, turn);
        (Node.Position, Node.Rotation) = (at, Quaternion.Identity);
        // Corners are kept relative to the node, so the old shape rides along until the next
        // feeling. The first call gets past this because its size differs from the zero size in
        // _lies.
        if (Vector3.Distance(at, _lies.At) < Step && Vector3.Distance(ahead, _lies.Ahead) < Turn && size == _lies.Size) return;
        _lies = (at, ahead, size);
        for (int i = 0; i < Side * Side; i++)
        {
            var flat = (_mesh.Uvs[i] - new Vector2(0.5f)) * size;
            var place = Vector3.Transform(new(flat.X, 0, flat.Y), turn);
            // Farther corners may lie higher or lower on a slope, so they search farther: a corner
            // 5 out both ways is 7.07 away and reaches about 9.5 up and down.
            float? height = HeightNear(at + place, 1 + flat.Length() * Steepest);
            // Without floor the corner stays level with the owner, and its colour below is fully
            // clear.
            _mesh.Positions[i] = place with { Y = (height - at.Y ?? 0) + Lift };
            _mesh.Colors[i] = Color.White.WithAlpha(height == null ? 0 : 1).Packed;   // it ends where the floor does
        }
        _mesh.Apply();
    }

    static float? HeightNear(Vector3 place, float reach)
    {
        float? best = null;
        int count = Physics.Ray(place + new Vector3(0, reach, 0), -Vector3.UnitY, 2 * reach, Hits);
        // The height nearest to the asked one wins, so a roof above or a cellar below loses to the
        // floor at hand. Actors don't count as floor.
        foreach (ref readonly var hit in Hits.AsSpan(0, count))
            if (!hit.Collider.Is(SolidKind.Actor) && !(MathF.Abs(hit.Point.Y - place.Y) >= MathF.Abs((best ?? float.MaxValue) - place.Y)))
                best = hit.Point.Y;
        return best;
    }

    public void Forget() => EngineObject.Destroy(_mesh);
}
