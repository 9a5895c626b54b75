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
        foreach (var type in new[] { typeof(Host), typeof(CompiledAhead) }.SelectMany(known => known.Assembly.GetTypes()))
        {
            if (type.ContainsGenericParameters) continue;
            foreach (var method in type.GetMembers(Own).OfType<MethodBase>())
            {
                if (method.IsAbstract || method.ContainsGenericParameters) continue;
                try
                {
                    RuntimeHelpers.PrepareMethod(method.MethodHandle);
                }
                catch (Exception e) when (e is not OutOfMemoryException) { }   // its own call will tell
            }
        }
    }
}
