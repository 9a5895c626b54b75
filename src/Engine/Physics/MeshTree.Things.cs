namespace Engine;

// What is one mesh may be many things.
public sealed partial class MeshTree
{
    Vector3? _stoutest;

    /// <summary>The size of its stoutest thing, if several stand apart in it.</summary>
    internal Vector3 Stoutest => _stoutest ??= Footprint.Stoutest(new(Min, Max), _corners, []);
}
