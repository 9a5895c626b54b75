using Silk.NET.OpenGL;

namespace Engine;

// The sky covers what nothing else has.
sealed partial class WorldRenderer
{
    readonly Dictionary<bool, GlProgram?> _sky = [];   // for usual light, and for light brighter than white

    /// <summary>Where the driver refuses it, the colour of the fog stays.</summary>
    void DrawSky(Material sky, int block, bool isHdr)
    {
        if (SkyProgram(sky, isHdr) is not { } program) return;
        _device.Use(program.Id);
        _blocks.Use(block, sky);
        _device.Gl.Disable(EnableCap.CullFace);
        _device.Gl.DepthMask(false);
        _post.Cover(program);
        _device.Gl.DepthMask(true);
    }

    GlProgram? SkyProgram(Material sky, bool isHdr)
    {
        if (_sky.TryGetValue(isHdr, out var made)) return made;
        string depth = _device.HasClipControl ? "DEPTH=0. " : "DEPTH=.99999 ";
        return _sky[isHdr] = GlProgram.TryMake(_device, "sky", depth + (isHdr ? "HDR" : ""),
            SurfacePrograms.Source("frame.glsl") + SurfacePrograms.Source("screen.vert"),
            SurfacePrograms.Properties(sky.Shader, out _) + SurfacePrograms.Source("frame.glsl") + SurfacePrograms.Source("sky.frag"));
    }
}
