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

    const int TypeNames = 0x1B000000, MethodNames = 0x2B000000;   // tables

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

        // Lists and dictionaries of values have code of their own for each kind of value, and so have methods that take any.
        HashSet<Type> holders = [], held = [];
        foreach (var module in new[] { typeof(Host).Module, typeof(CompiledAhead).Module })
        {
            foreach (var type in Named(TypeNames, token => module.ResolveType(token))) Find(type, holders);
            foreach (var method in Named(MethodNames, token => module.ResolveMethod(token)!))
            {
                Compile(method);
                held.UnionWith(method.GetGenericArguments());
            }
        }
        foreach (var holder in holders)
        {
            Compile(holder);
            held.UnionWith(holder.GenericTypeArguments);
        }
        foreach (var value in held) if (value is { IsValueType: true, ContainsGenericParameters: false }) CompileComparer(value);

        // Texts with exchanged parts: what the runtime has for them is compiled by nothing but a call.
        RewardList.Join("(+1)");
    }

    /// <summary>What the code names with the kinds that it is to hold or take. The tables of a module have no holes.</summary>
    static IEnumerable<T> Named<T>(int table, Func<int, T> resolve) where T : MemberInfo
    {
        for (int token = table + 1; ; token++)
        {
            T? named = null;
            try
            {
                named = resolve(token);
            }
            catch (ArgumentOutOfRangeException)
            {
                yield break;
            }
            catch (Exception e) when (e is not OutOfMemoryException) { }   // inside something that is open itself
            if (named != null) yield return named;
        }
    }

    static void Find(Type type, HashSet<Type> holders)
    {
        if (!type.IsConstructedGenericType || type.ContainsGenericParameters) return;
        foreach (var held in type.GenericTypeArguments) Find(held, holders);
        if (type.Assembly == typeof(CompiledAhead).Assembly || Array.Exists(type.GenericTypeArguments, held => held.IsValueType)) holders.Add(type);
    }

    /// <summary>As a key, a value needs one of its own, which is made when it is first asked for.</summary>
    static void CompileComparer(Type value)
    {
        if (value.IsByRefLike) return;
        var comparer = typeof(EqualityComparer<>).MakeGenericType(value);
        Compile(comparer);
        if (comparer.GetProperty("Default")!.GetValue(null) is { } made) Compile(made.GetType());
    }

    static void Compile(Type type)
    {
        foreach (var method in type.GetMembers(Own).OfType<MethodBase>()) Compile(method);
    }

    static void Compile(MethodBase method)
    {
        if (method.IsAbstract || method.ContainsGenericParameters) return;
        Type[] held = [.. method.DeclaringType?.GenericTypeArguments ?? [], .. method.IsGenericMethod ? method.GetGenericArguments() : []];
        try
        {
            method.MethodHandle.GetFunctionPointer();   // else what an interface wants would be passed over
            RuntimeHelpers.PrepareMethod(method.MethodHandle, Array.ConvertAll(held, one => one.TypeHandle));
        }
        catch (Exception e) when (e is not OutOfMemoryException) { }   // its own call will tell
    }
}
