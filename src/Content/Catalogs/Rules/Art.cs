namespace GameData;

/// <summary>Names of the finished pictures, effects, models and sounds, as their makers give them.</summary>
public sealed class Art(IEnumerable<string> icons, IEnumerable<string> effects, IEnumerable<string> models, IEnumerable<string> sounds)
{
    readonly HashSet<string> _icons = Set(icons), _effects = Set(effects), _models = Set(models), _sounds = Set(sounds);

    static HashSet<string> Set(IEnumerable<string> names) => new(names, StringComparer.OrdinalIgnoreCase);

    /// <summary>Pictures are tried as they stand, then below "icon/".</summary>
    public bool HasIcon(string name) => _icons.Contains(name) || _icons.Contains("icon/" + name);
    public bool HasEffect(string name) => _effects.Contains(name);
    public bool HasModel(string name) => _models.Contains(name);
    public bool HasSound(string name) => _sounds.Contains(Path.GetFileNameWithoutExtension(name));
}
