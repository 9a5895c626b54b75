using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A compiled program and the places of its values.</summary>
sealed class GlProgram : IDisposable
{
    readonly Device _device;
    readonly Dictionary<string, int> _places = [];
    public readonly uint Id;

    /// <param name="device">The driver.</param>
    /// <param name="name">For messages.</param>
    /// <param name="switches">Words or "word=value", each of which becomes a define.</param>
    /// <param name="vertex">Source after the head.</param>
    /// <param name="fragment">Source after the head.</param>
    /// <param name="units">Texture units by sampler name.</param>
    public GlProgram(Device device, string name, string switches, string vertex, string fragment, params (string Sampler, int Unit)[] units)
    {
        _device = device;
        var gl = device.Gl;
        string head = "#version 330 core\n" + string.Concat(
            switches.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(s => $"#define {s.Replace('=', ' ')}\n"));
        Id = gl.CreateProgram();
        foreach (var (type, source) in new[] { (ShaderType.VertexShader, vertex), (ShaderType.FragmentShader, fragment) })
        {
            uint shader = gl.CreateShader(type);
            gl.ShaderSource(shader, head + source);
            gl.CompileShader(shader);
            if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
                throw new InvalidOperationException($"Shader {name} ({switches}), {type}: {gl.GetShaderInfoLog(shader)}");
            gl.AttachShader(Id, shader);
            gl.DeleteShader(shader);
        }
        gl.LinkProgram(Id);
        if (gl.GetProgram(Id, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"Shader {name} ({switches}): {gl.GetProgramInfoLog(Id)}");
        device.Use(Id);
        foreach (var (block, unit) in ValueBlocks.Units)
            if (gl.GetUniformBlockIndex(Id, block) is not uint.MaxValue and var index) gl.UniformBlockBinding(Id, index, (uint)unit);
        foreach (var (sampler, unit) in units) Set(sampler, unit);
    }

    /// <summary>As above, for what the game can do without: null when the driver refuses it, and the log says why. Keep the answer.</summary>
    public static GlProgram? TryMake(
        Device device, string name, string switches, string vertex, string fragment, params (string Sampler, int Unit)[] units)
    {
        try
        {
            return new(device, name, switches, vertex, fragment, units);
        }
        catch (InvalidOperationException e)
        {
            Log.Error(e.Message);
            return null;
        }
    }

    int PlaceOf(string name)
    {
        if (_places.TryGetValue(name, out int place)) return place;
        return _places[name] = _device.Gl.GetUniformLocation(Id, name);
    }

    public void Set(string name, int value) => _device.Gl.Uniform1(PlaceOf(name), value);
    public void Set(string name, Vector2 value) => _device.Gl.Uniform2(PlaceOf(name), value.X, value.Y);
    public void Set(string name, Vector4 value) => _device.Gl.Uniform4(PlaceOf(name), value.X, value.Y, value.Z, value.W);

    public void Dispose() => _device.Gl.DeleteProgram(Id);
}
