namespace Client;

/// <summary>The player as a shimmer of himself, for a while. Stays on him between two uses.</summary>
public sealed class QelStealthBehaviour : Component
{
    static readonly Color Body = new(0.62f, 0.84f, 1, 0.36f), Bare = new(0.55f, 0.78f, 1, 0.34f);

    readonly Dictionary<Renderer, Material?[]> _orig = [];
    float _rem;
    bool _active;

    /// <summary>Again while it lasts: only the time begins anew.</summary>
    public void Activate(float sec)
    {
        _rem = sec;
        if (_active) return;
        _active = true;
        Veil();
    }

    void Veil()
    {
        List<Renderer> all = [];
        Node.Collect(all, alsoInactive: true);
        var bare = QelEfpRuntime.MakeEfpMaterial(null, Bare, additive: false);
        foreach (var renderer in all)
        {
            if (renderer is not (MeshRenderer or SkinnedRenderer) || renderer.Node.GetInParents<QelEfpGraphInstance>()) continue;
            _orig[renderer] = renderer.Materials;
            renderer.Materials = Array.ConvertAll(renderer.Materials, material => material && material.MainTexture
                ? QelEfpRuntime.MakeEfpMaterial(material.MainTexture, Body, additive: false) : bare);
        }
    }

    protected override void Tick()
    {
        if (_active && (_rem -= Clock.Delta) <= 0) Restore();
    }

    public void Restore()
    {
        if (!_active) return;
        _active = false;
        Unveil();
    }

    void Unveil()
    {
        foreach (var (renderer, materials) in _orig) if (renderer) renderer.Materials = materials;
        _orig.Clear();
        var figure = Node.Get<QelCharacterAssembler>();
        if (figure) figure.TintAnew();   // a status may have come or gone under the veil
    }

    public void LiftFor(Action change)
    {
        if (_active) Unveil();
        change();
        if (_active) Veil();
    }

    protected override void Destroyed() => Restore();
}
