using System.Collections.Concurrent;

namespace Engine;

/// <summary>The name of a shader property as a number. Keep the ones you use in static fields.</summary>
public readonly record struct Prop
{
    static readonly ConcurrentDictionary<string, Prop> Known = new();
    static readonly List<string> Names = [];

    internal readonly int Index;

    Prop(int index) => Index = index;

    public static readonly Prop BaseMap = Named("_BaseMap"), BaseColor = Named("_BaseColor"), Cutoff = Named("_Cutoff"), Cull = Named("_Cull");

    public static Prop Named(string name) => Known.GetOrAdd(name, static n =>
    {
        // Two older names for the same slots.
        if (n == "_MainTex") return Named("_BaseMap");
        if (n == "_Color") return Named("_BaseColor");
        lock (Names)
        {
            Names.Add(n);
            return new Prop(Names.Count - 1);
        }
    });

    public override string ToString()
    {
        lock (Names) return Names[Index];
    }
}
