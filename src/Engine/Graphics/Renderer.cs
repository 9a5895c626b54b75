namespace Engine;

/// <summary>Something that cameras draw. Running renderers are known to the draw list; bounds are in world space.</summary>
public abstract class Renderer : Component
{
    internal int ListSlot = -1;

    /// <summary>The last frame in which a camera or the sun saw it.</summary>
    internal int SeenInFrame;

    /// <summary>Some camera or the sun saw it just now.</summary>
    public bool WasSeen => SeenInFrame >= Clock.Frame - 2;

    /// <summary>The mesh for which <see cref="DrawList"/> last found out whether it is a tree, its answer, and how thick the trunk is.</summary>
    internal (Mesh? Of, Foliage Answer, float Trunk) Leaves;

    bool _isShown = true;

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
    public bool CastsShadow = true;

    /// <summary>One a sub-mesh; the last one serves all further sub-meshes. Shared with other renderers: copy before changing one.</summary>
    public Material?[] Materials = [];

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
    public MaterialOverrides Overrides => _overrides ??= new();
    internal MaterialOverrides? OverridesOrNull => _overrides;

    /// <summary>Multiplies the colour of the surface, without an own material: instances keep it.</summary>
    public Color Tint = Color.White;

    /// <summary>Below 1 it is seen through, all of it alike. Null: what of it hides the camera's subject gives way.</summary>
    public float? Opacity;

    /// <summary>From 0 to 1: the eye stands in it, and all of it that rises above the floor of the camera's subject goes.</summary>
    public float Opened;

    /// <summary>Baked light of nearby lamps on this thing, 0..1.</summary>
    public float LampLight;

    public abstract Bounds Bounds { get; }

    /// <summary>From now on it notes with <see cref="Candidates"/> when its bounds change. Else they are asked for in every frame.</summary>
    internal virtual bool TellsOfChanges() => false;

    /// <summary>From the mesh to the world.</summary>
    internal virtual Matrix4x4 Matrix => Node.WorldMatrix;

    /// <summary>Called before the renderer is drawn, for what turns to the eye.</summary>
    internal virtual void FaceEye(Vector3 eye) { }

    /// <summary>The mesh to draw from so far away; null = nothing.</summary>
    internal abstract Mesh? FormAt(float distance);

    private protected static Mesh? FormAt(Mesh? mesh, SimplerForm[] simpler, float distance)
    {
        for (int i = simpler.Length - 1; i >= 0; i--) if (distance >= simpler[i].From) return simpler[i].Mesh;
        return mesh;
    }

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
