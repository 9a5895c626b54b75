using System.Runtime.CompilerServices;

namespace Client;

/// <summary>
/// Grass, corn and flowers around the eye; on the lower steps of quality a thin sowing right around it. Fields are filled as the eye comes near, the
/// nearest first, and used again when it has left (a pool); their plants sink into the ground towards the limit, so none appears all at once.
/// </summary>
sealed class SmallPlants
{
    const float Reach = 360, Tallest = 255 / 12f, Stride = 0.05f;
    const float Upper = 0.6f;   // share of a plant that looks out of the ground: rabbits, loot and the ring of a chosen monster must be seen
    const int Layer = 8, FillsASecond = 100;
    const int AllFromLevel = 3, OneInFew = 3;
    const float NearReach = 170;   // of the thin sowing
    const float SinksLate = 1.3f;   // all of it is near: sunk half into the ground, poppies would lie there like drops of blood

    static readonly Prop Growth = Prop.Named("_Growth"), Trodden = Prop.Named("_Trodden");
    static readonly ShaderInfo Look = Register();

    sealed record Field(MeshRenderer Renderer, Mesh Mesh)
    {
        public (int X, int Z) At;
    }

    readonly PlantData _data;
    readonly Node _node;
    readonly Material _material;
    readonly Dictionary<(int X, int Z), Field> _shown = [];
    readonly Stack<Field> _free = [];
    readonly (int X, int Z)[] _around;   // nearest first
    readonly PlantCorner[] _corners;
    readonly int _most;   // corners of the fullest field
    int[] _indices = [];
    Vector3 _filledFor = new(float.NaN);   // the eye's place among the fields and its reach
    int _oneIn = 1;   // of so many plants one is shown

    public SmallPlants(Node node, PlantData data, Texture? picture)
    {
        (_node, _data) = (node, data);
        _material = new Material(Look.Name) { MainTexture = picture };
        _material.Switch("_ALPHATEST_ON", true);
        _material.Set(Prop.Cull, 0f);
        _material.Set(Prop.Cutoff, 0.42f);
        _material.Set(Prop.Named("_Smoothness"), 0.06f);
        _material.Set(Prop.Named("_SkinSubsurface"), 0.15f);   // as much as the ground
        _corners = Lowered(data.Corners);
        for (int i = 1; i < data.Fields.Length; i++) _most = Math.Max(_most, CornersOf(data.Plants.AsSpan(data.Fields[i - 1]..data.Fields[i])));
        int far = (int)MathF.Ceiling(Reach / data.Side);
        _around = [.. from x in Enumerable.Range(-far, far * 2 + 1) from z in Enumerable.Range(-far,
            far * 2 + 1) orderby x * x + z * z select (x, z)];
    }

    static ShaderInfo Register()
    {
        var model = ShaderInfo.Find("QEL/Model")!;
        return ShaderInfo.Register("QEL/SmallPlants", model.Family, 2450,
            [.. model.Properties, new(Growth, PropKind.Vector), new(Trodden, PropKind.Vector)], [.. model.Keywords]);
    }

    public void Show(Camera camera)
    {
        int oneIn = Quality.Current.Level >= AllFromLevel ? 1 : OneInFew;
        if (oneIn != _oneIn)
        {
            foreach (var field in _shown.Values.ToArray()) Leave(field);
            (_oneIn, _filledFor) = (oneIn, new(float.NaN));
        }
        var world = QelWorldManager.Instance;
        _material.Set(Trodden, world && world.PlayerCtrl ? world.PlayerCtrl.RingOnGround : default);
        float limit = camera.LayerDistances[Layer], most = oneIn == 1 ? Reach : NearReach, reach = limit > 0 ? MathF.Min(limit, most) : most;
        var eye = (new Vector2(camera.Node.Position.X, camera.Node.Position.Z) - _data.From) / _data.Side;
        reach /= _data.Side;
        if (Vector3.Distance(new(eye, reach), _filledFor) < Stride) return;
        _material.Set(Growth, new Vector4(reach * _data.Side * (oneIn == 1 ? 1 : SinksLate), Tallest, 0, 0));
        foreach (var field in _shown.Values) if (Away(field.At, eye) > reach + 0.5f) Leave(field);
        int fills = 1 + (int)(Clock.Delta * FillsASecond);
        var middle = (X: (int)MathF.Floor(eye.X), Z: (int)MathF.Floor(eye.Y));
        foreach (var (x, z) in _around)
        {
            var at = (X: middle.X + x, Z: middle.Z + z);
            if (_shown.ContainsKey(at) || Away(at, eye) > reach || _data.In(at.X, at.Z) is not { IsEmpty: false } plants) continue;
            Fill(_shown[at] = Take(at), plants);
            if (--fills == 0) return;
        }
        _filledFor = new(eye, reach);
    }

    /// <summary>Leaves without the lower part of their picture.</summary>
    static PlantCorner[] Lowered(PlantCorner[] corners)
    {
        var lowered = new PlantCorner[corners.Length];
        for (int i = 0; i < corners.Length; i += 4)
            foreach (var (foot, top) in new[] { (i, i + 1), (i + 3, i + 2) })
            {
                lowered[foot] = corners[foot] with { Uv = Vector2.Lerp(corners[top].Uv, corners[foot].Uv, Upper) };
                lowered[top] = corners[top] with { At = Vector3.Lerp(corners[foot].At, corners[top].At, Upper) };
            }
        return lowered;
    }

    static float Away((int X, int Z) field, Vector2 eye) =>
        new Vector2(MathF.Max(MathF.Abs(eye.X - field.X - 0.5f) - 0.5f, 0), MathF.Max(MathF.Abs(eye.Y - field.Z - 0.5f) - 0.5f, 0)).Length();

    void Leave(Field field)
    {
        field.Renderer.IsShown = false;
        _shown.Remove(field.At);
        _free.Push(field);
    }

    Field Take((int X, int Z) at)
    {
        if (!_free.TryPop(out var field))
        {
            var renderer = new Node("grass", _node) { Layer = Layer }.Add<MeshRenderer>();
            renderer.Material = _material;
            renderer.CastsShadow = false;
            renderer.OwnsMesh = true;
            field = new(renderer, renderer.Mesh = new("grass")
            {
                Positions = new Vector3[_most], Normals = new Vector3[_most], Uvs = new Vector2[_most], Colors = new uint[_most],
                NightLight = new ushort[_most], ColorScale = 2,
            });
        }
        field.At = at;
        field.Renderer.IsShown = true;
        field.Renderer.Node.Position = new(_data.From.X + at.X * _data.Side, 0, _data.From.Y + at.Z * _data.Side);
        return field;
    }

    int CornersOf(ReadOnlySpan<Plant> plants)
    {
        int count = 0;
        foreach (ref readonly var plant in plants) count += _data.Forms[plant.Form + 1] - _data.Forms[plant.Form];
        return count;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]   // or the runtime would compile it anew in the middle of a walk
    void Fill(Field field, ReadOnlySpan<Plant> plants)
    {
        var mesh = field.Mesh;
        int corner = 0;
        for (int i = 0; i < plants.Length; i += _oneIn)
        {
            ref readonly var plant = ref plants[i];
            var at = new Vector3(plant.X * _data.Side / 256, plant.Y / 16f, plant.Z * _data.Side / 256);
            var (sin, cos) = MathF.SinCos(plant.Turn * MathF.Tau / 256);
            float size = plant.Size / 12f;
            foreach (ref readonly var form in _corners.AsSpan(_data.Forms[plant.Form].._data.Forms[plant.Form + 1]))
            {
                mesh.Positions[corner] = at + Turned(form.At) * size;
                mesh.Normals[corner] = Turned(form.Normal);
                mesh.Uvs[corner] = form.Uv;
                mesh.Colors[corner] = Lit(plant.Color, form.Light, form.At.Y * size / Tallest);
                mesh.NightLight[corner++] = plant.Lamp;
            }

            Vector3 Turned(Vector3 v) => new(v.X * cos + v.Z * sin, v.Y, v.Z * cos - v.X * sin);
        }
        mesh.Indices = IndicesFor(corner / 4);
        (mesh.UsedPositions, mesh.UsedIndices) = (corner, corner / 4 * 6);
        mesh.Apply();
    }

    /// <summary>Alpha tells how high the corner stands.</summary>
    static uint Lit(uint color, float light, float height)
    {
        uint Part(int shift) => (uint)Math.Min((color >> shift & 255) * light, 255) << shift;
        return Part(0) | Part(8) | Part(16) | (uint)(Math.Clamp(height, 0, 1) * 255) << 24;
    }

    /// <summary>All fields share them: their leaves lie one after the other.</summary>
    int[] IndicesFor(int leaves)
    {
        if (_indices.Length < leaves * 6)
            _indices = [.. Enumerable.Range(0, Math.Max(leaves, 1024)).SelectMany(i => new[] { 0, 1, 2, 0, 2, 3 }, (i, k) => i * 4 + k)];
        return _indices;
    }
}
