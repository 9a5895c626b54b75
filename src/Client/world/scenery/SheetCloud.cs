namespace Client;

/// <summary>Many soft pictures that face the eye, far ones first, in one mesh that is written anew as the eye moves.</summary>
sealed class SheetCloud
{
    readonly record struct Sheet(Vector3 At, Vector2 Size, Vector4 Color, Vector3 Picture);

    readonly Node _node;
    readonly Sheet[] _sheets;
    readonly float[] _keys;
    readonly int[] _order;
    readonly Mesh _mesh;
    int _count;

    public SheetCloud(Node node, Material material, int most, bool takesLight)
    {
        (_node, _sheets, _keys, _order) = (node, new Sheet[most], new float[most], new int[most]);
        _mesh = new Mesh(node.Name)
        {
            Positions = new Vector3[most * 4], Uvs = new Vector2[most * 4], Colors = new uint[most * 4],
            Normals = takesLight ? new Vector3[most * 4] : [],
            Indices = new int[most * 6], ChangesOften = true, ColorScale = 2,
        };
        Array.Fill(_mesh.Normals, Vector3.UnitY);
        for (int i = 0; i < most; i++)
            for (int k = 0; k < 6; k++) _mesh.Indices[i * 6 + k] = i * 4 + k switch { 0 or 3 => 0, 1 => 1, 2 or 4 => 2, _ => 3 };
        var renderer = node.Add<MeshRenderer>();
        renderer.Mesh = _mesh;
        renderer.OwnsMesh = true;
        renderer.Material = material;
        renderer.CastsShadow = false;
    }

    /// <summary>Takes all of them along, as they are.</summary>
    public void MoveTo(Vector3 place) => _node.Position = place;

    public void Put(Vector3 at, Vector2 size, Vector4 color, Vector3 picture)
    {
        if (_count < _sheets.Length) _sheets[_count++] = new(at, size, color, picture);
    }

    public void Show(Vector3 eye)
    {
        for (int i = 0; i < _count; i++) (_keys[i], _order[i]) = (-Vector3.DistanceSquared(_sheets[i].At, eye), i);
        Array.Sort(_keys, _order, 0, _count);
        for (int i = 0; i < _count; i++) Write(i * 4, _sheets[_order[i]], eye);
        (_mesh.UsedPositions, _mesh.UsedIndices) = (_count * 4, _count * 6);
        _mesh.Apply();
        _count = 0;
    }

    void Write(int first, in Sheet sheet, Vector3 eye)
    {
        var way = Vector3.Normalize(sheet.At - eye);
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way));
        var up = Vector3.Normalize(Vector3.Lerp(Vector3.UnitY, Vector3.Cross(way, right), MathF.Min(1, MathF.Abs(way.Y) * 2)));
        uint color = new Color(sheet.Color.X / 2, sheet.Color.Y / 2, sheet.Color.Z / 2, sheet.Color.W).Packed;
        for (int k = 0; k < 4; k++)
        {
            int x = k < 2 ? 0 : 1, y = k is 1 or 2 ? 1 : 0;
            _mesh.Positions[first + k] = sheet.At + right * (sheet.Size.X * (x * 2 - 1)) + up * (sheet.Size.Y * (y * 2 - 1));
            _mesh.Uvs[first + k] = new Vector2(sheet.Picture.X, sheet.Picture.Y)
                + new Vector2(x * 0.98f + 0.01f, y * 0.98f + 0.01f) * sheet.Picture.Z;
            _mesh.Colors[first + k] = color;
        }
    }
}
