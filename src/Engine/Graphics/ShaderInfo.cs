using System.Collections.Concurrent;

namespace Engine;

public enum PropKind : byte { Number, Vector, Color, Texture }

public readonly record struct PropInfo(Prop Prop, PropKind Kind, Vector4 Default = default);

/// <summary>
/// What a shader is called, and which properties and keywords it has. Plain data: materials work without a driver.
/// The engine registers its own; the game adds others beside the code that uses them.
/// </summary>
public sealed class ShaderInfo
{
    static readonly ConcurrentDictionary<string, ShaderInfo> Known = new(StringComparer.Ordinal);
    static int _count;

    public string Name { get; }
    public IReadOnlyList<PropInfo> Properties { get; }
    public IReadOnlyList<string> Keywords { get; }

    /// <summary>Draw order number of its materials, where they have none of their own.</summary>
    public int Order { get; }

    /// <summary>Which of the renderer's programs draws it.</summary>
    public string Family { get; }

    /// <summary>In the order in which they were made known.</summary>
    internal readonly int Number = Interlocked.Increment(ref _count);

    readonly short[] _slots;
    internal readonly int ValueCount, TextureCount;

    ShaderInfo(string name, string family, int order, PropInfo[] properties, string[] keywords)
    {
        (Name, Family, Order, Properties, Keywords) = (name, family, order, properties, keywords);
        _slots = new short[properties.Length == 0 ? 0 : properties.Max(p => p.Prop.Index) + 1];
        Array.Fill(_slots, (short)-1);
        foreach (var p in properties) _slots[p.Prop.Index] = (short)(p.Kind == PropKind.Texture ? TextureCount++ : ValueCount++);
    }

    public static ShaderInfo Register(string name, string family, int order, PropInfo[] properties, string[]? keywords = null) =>
        Known[name] = new(name, family, order, properties, keywords ?? []);

    /// <summary>The shader of that name, or null: a missing shader switches off one look, never a feature.</summary>
    public static ShaderInfo? Find(string name)
    {
        BuiltInShaders.Load();
        return Known.GetValueOrDefault(name);
    }

    public bool Has(Prop prop) => SlotOf(prop) >= 0;

    /// <summary>Where a material keeps the value: textures and all others are counted apart. −1 = not declared.</summary>
    internal int SlotOf(Prop prop) => (uint)prop.Index < (uint)_slots.Length ? _slots[prop.Index] : -1;
}
