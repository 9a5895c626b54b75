using Silk.NET.OpenGL;

namespace Engine;

// The sky covers what nothing else has.
sealed partial class WorldRenderer
{
    readonly GlProgram?[] _sky = new GlProgram?[2];   // usual light, and light brighter than white

    void DrawSky(Material sky, int block, bool isHdr)
    {
        var program = SkyProgram(sky, isHdr);
        _device.Use(program.Id);
        _blocks.Use(block, sky);
        _device.Gl.Disable(EnableCap.CullFace);
        _device.Gl.DepthMask(false);
        _post.Cover(program);
        _device.Gl.DepthMask(true);
    }

    GlProgram SkyProgram(Material sky, bool isHdr)
    {
        string depth = _device.HasClipControl ? "DEPTH=0. " : "DEPTH=.99999 ";
        return _sky[isHdr ? 1 : 0] ??= new(_device, "sky", depth + (isHdr ? "HDR" : ""),
            SurfacePrograms.Source("frame.glsl") + SurfacePrograms.Source("screen.vert"),
            SurfacePrograms.Properties(sky.Shader, out _) + SurfacePrograms.Source("frame.glsl") + SurfacePrograms.Source("sky.frag"));
    }
}
