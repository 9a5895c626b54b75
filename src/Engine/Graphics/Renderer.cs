namespace Engine;

/// <summary>Something that cameras draw. Running renderers are known to the draw list; bounds are in world space.</summary>
public abstract class Renderer : Component
{
    internal int ListSlot = -1;

    /// <summary>Some camera or the sun saw it just now.</summary>
    public bool WasSeen => HostState<Candidates>.Value.WasSeen(this);

    /// <summary>The mesh for which <see cref="DrawList"/> last found out whether it is a tree, its answer, and how thick the trunk is.</summary>
    internal (Mesh? Of, Foliage Answer, float Trunk) Leaves;

    bool _isShown = true, _castsShadow = true;
    Material?[] _materials = [];
    Color _tint = Color.White;
    float? _opacity;
    float _opened, _lampLight;

    /// <summary>Drawn or not, without any callbacks.</summary>
    public bool IsShown
    {
        get => _isShown;
        set
        {
            if (_isShown == value) return;
            _isShown = value;
            Enlist();
        }
    }

    public bool CastsShadow
    {
        get => _castsShadow;
        set => Change(ref _castsShadow, value);
    }

    /// <summary>
    /// One a sub-mesh; the last one serves all further sub-meshes. Shared with other renderers: copy before changing one, and then set the array.
    /// </summary>
    public Material?[] Materials
    {
        get => _materials;
        set => Change(ref _materials, value);
    }

    public Material? Material
    {
        get => Materials.Length > 0 ? Materials[0] : null;
        set => Materials = [value];
    }

    /// <summary>Draws the backs of its faces too. Changes its materials: they must be its own.</summary>
    public void ShowBothSides()
    {
        foreach (var material in Materials) if (material) material.Set(Prop.Cull, 0f);
    }

    MaterialOverrides? _overrides;

    /// <summary>Values that beat those of the materials, for this renderer alone.</summary>
    public MaterialOverrides Overrides
    {
        get
        {
            if (_overrides == null) Change(ref _overrides, new());
            return _overrides!;
        }
    }
    internal MaterialOverrides? OverridesOrNull => _overrides;

    /// <summary>Multiplies the colour of the surface, without an own material: instances keep it.</summary>
    public Color Tint
    {
        get => _tint;
        set => Change(ref _tint, value);
    }

    /// <summary>Below 1 it is seen through, all of it alike. Null: what of it hides the camera's subject gives way.</summary>
    public float? Opacity
    {
        get => _opacity;
        set => Change(ref _opacity, value);
    }

    /// <summary>From 0 to 1: the eye stands in it, and all of it that rises above the floor of the camera's subject goes.</summary>
    public float Opened
    {
        get => _opened;
        set => Change(ref _opened, value);
    }

    /// <summary>Baked light of nearby lamps on this thing, 0..1.</summary>
    public float LampLight
    {
        get => _lampLight;
        set => Change(ref _lampLight, value);
    }

    public abstract Bounds Bounds { get; }

    /// <summary>Keeps a value that a list of what is seen may know already.</summary>
    private protected void Change<T>(ref T value, T to)
    {
        if (EqualityComparer<T>.Default.Equals(value, to)) return;
        value = to;
        NoteChange();
    }

    private protected void NoteChange() => HostState<Candidates>.Value.NoteChange(this);
    internal override void LayerChanged() => NoteChange();

    /// <summary>
    /// From now on it notes with <see cref="Candidates"/> when its bounds change, or if it is a body, what they follow. Else they are asked for in
    /// every frame.
    /// </summary>
    internal virtual bool TellsOfChanges() => false;

    /// <summary>From the mesh to the world.</summary>
    internal virtual Matrix4x4 Matrix => Node.WorldMatrix;

    /// <summary>Its faces turn the other way.</summary>
    internal virtual bool IsMirrored => Node.WorldScale is var scale && scale.X * scale.Y * scale.Z < 0;

    /// <summary>Called before the renderer is drawn, for what turns to the eye.</summary>
    internal virtual void FaceEye(Vector3 eye) { }

    /// <summary>The mesh to draw from so far away; null = nothing.</summary>
    internal abstract Mesh? FormAt(float distance);

    protected override void Enabled() => Enlist();
    protected override void Disabled() => Enlist();

    internal override void Vanish()
    {
        base.Vanish();
        Enlist();
    }

    void Enlist()
    {
        var candidates = HostState<Candidates>.Value;
        if (_isShown && IsRunning && !Gone) candidates.Add(this);
        else candidates.Remove(this);
    }
}
