/*
 * Join gathers quads by material while Fill goes through the candidates; AddLights then writes
 * each group into one mesh and enters it as a single draw, before Place counts the instances.
 * Groups stay in _lights for the next list, and only the first _lightCount are in use.
 */
using System.Runtime.InteropServices;

namespace Engine;

// Lights add up in any order: all of one material are one draw, whoever carries them. A crowd with shining weapons has hundreds.
sealed partial class DrawList
{
    sealed class Lights
    {
        public readonly QuadMesh Mesh = new();
        public readonly List<QuadRenderer> All = [];
        public Material? Material;
        public float Distance;
    }

    readonly List<Lights> _lights = [];
    int _lightCount;

    void Join(QuadRenderer light, Material material, float distance)
    {
        int at = 0;
        while (at < _lightCount && !ReferenceEquals(_lights[at].Material, material)) at++;
        if (at == _lights.Count) _lights.Add(new());
        var lights = _lights[at];
        // A group left from an earlier list is taken over here: its old distance is replaced, so
        // that the minimum below starts afresh.
        if (at == _lightCount) (_lightCount, lights.Material, lights.Distance) = (at + 1, material, distance);
        lights.Distance = MathF.Min(lights.Distance, distance);
        lights.All.Add(light);
    }

    void AddLights(Vector3 eye)
    {
        foreach (var lights in CollectionsMarshal.AsSpan(_lights)[.._lightCount])
        {
            var first = lights.All[0];   // they are written from its place
            var origin = first.Matrix.Translation;
            lights.Mesh.Clear();
            foreach (var light in lights.All)
            {
                // Relative to the first light: if that is at x = 100 and another at 103, the other
                // is shifted by 3.
                lights.Mesh.Shift = light.Matrix.Translation - origin;
                light.WriteTo(lights.Mesh, eye);
            }
            lights.Mesh.Mesh.Apply(keepBounds: true);
            Add(first, lights.Mesh.Mesh, 0, lights.Material!, lights.Distance, isVeiled: false, GivingWay.Wall, opacity: 1, isForShadow: false);
            lights.All.Clear();
            lights.Material = null;
        }
        _lightCount = 0;
    }
}
