namespace Engine;

/// <summary>A simpler mesh that takes over beyond a distance. A null mesh: nothing is drawn from there on.</summary>
public readonly record struct SimplerForm(float From, Mesh? Mesh);

/// <summary>Shows a mesh, and simpler ones from afar (level of detail, LOD).</summary>
public abstract class FormRenderer : Renderer
{
    Mesh? _mesh;
    SimplerForm[] _simplerForms = [];

    public Mesh? Mesh
    {
        get => _mesh;
        set => Change(ref _mesh, value);
    }

    /// <summary>Nearest first.</summary>
    public SimplerForm[] SimplerForms
    {
        get => _simplerForms;
        set => Change(ref _simplerForms, value);
    }

    internal override bool TellsOfChanges() => _mesh is null || _mesh.TellsOfChanges();

    internal override Mesh? FormAt(float distance)
    {
        for (int i = _simplerForms.Length - 1; i >= 0; i--) if (distance >= _simplerForms[i].From) return _simplerForms[i].Mesh;
        return _mesh;
    }

    /// <summary>Tells lists how it looks from so far away, until something about it changes.</summary>
    internal void Describe(ref Sight sight, float distance, BonePalettes palettes)
    {
        var last = sight.Look;
        sight = new() { To = float.PositiveInfinity, Opacity = Opacity ?? 1 };
        foreach (var form in _simplerForms)
        {
            if (distance < form.From) sight.To = MathF.Min(sight.To, form.From);
            else sight.From = MathF.Max(sight.From, form.From);
        }
        if (FormAt(distance) is not { Gone: false } mesh || Materials.Length == 0) return;
        mesh.TellsOfChanges();   // from now on
        (sight.Look, sight.Palette) = (Look.Of(this, mesh, last), PaletteOf(mesh, palettes));
        sight.Instance = new(this, mesh, sight.Palette is null || Opacity.HasValue ? GivingWay.Wall : GivingWay.Post);
    }

    /// <summary>Where the bones are that the mesh hangs on, if any.</summary>
    private protected virtual BonePalette? PaletteOf(Mesh mesh, BonePalettes palettes) => null;
}
