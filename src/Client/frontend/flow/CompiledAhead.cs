using System.Reflection;
using System.Runtime.CompilerServices;

namespace Client;

/// <summary>
/// The runtime compiles a method when it is called for the first time, so that the first blow or the first look into the bag would hold up the
/// picture. In the background all are compiled before, while the player sees the intro.
/// </summary>
static class CompiledAhead
{
    const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    static int _hasBegun;

    /// <summary>Only the first call in the life of the process does anything.</summary>
    public static void Begin()
    {
        if (Interlocked.Exchange(ref _hasBegun, 1) == 0)
            new Thread(CompileAll) { IsBackground = true, Priority = ThreadPriority.Lowest, Name = "compiling" }.Start();
    }

    static void CompileAll()
    {
        Type[] own = [.. new[] { typeof(Host), typeof(CompiledAhead) }.SelectMany(known => known.Assembly.GetTypes())];
        foreach (var type in own) if (!type.ContainsGenericParameters) Compile(type);

        // Lists and dictionaries of values have code of their own for each kind of value.
        HashSet<Type> holders = [];
        foreach (var type in own) foreach (var field in type.GetFields(Own)) Find(field.FieldType, holders);
        foreach (var holder in holders) Compile(holder);
    }

    static void Find(Type type, HashSet<Type> holders)
    {
        if (!type.IsConstructedGenericType || type.ContainsGenericParameters) return;
        foreach (var held in type.GenericTypeArguments) Find(held, holders);
        if (Array.Exists(type.GenericTypeArguments, held => held.IsValueType)) holders.Add(type);
    }

    static void Compile(Type type)
    {
        RuntimeTypeHandle[] held = [.. type.GenericTypeArguments.Select(one => one.TypeHandle)];
        foreach (var method in type.GetMembers(Own).OfType<MethodBase>())
        {
            if (method.IsAbstract || method.ContainsGenericParameters) continue;
            try
            {
                RuntimeHelpers.PrepareMethod(method.MethodHandle, held);
            }
            catch (Exception e) when (e is not OutOfMemoryException) { }   // its own call will tell
        }
    }
}
