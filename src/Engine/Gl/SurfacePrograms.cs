using System.Text;

namespace Engine;

[Flags]
enum SurfaceSwitches
{
    None = 0,
    Skinned = 1,
    PerPixel = 2,      // all light by pixel; else at the corners
    Shadows = 4,
    Cascades = 8,
    Soft = 16,
    Hdr = 32,
    Cover = 64,        // cut-outs fade over the samples of a pixel
    MoreLights = 128,
    DepthOnly = 256,
    Veiled = 512,
    Mirrors = 1024,    // bright metal, which shows its surroundings
}

/// <summary>
/// Programs for materials (shader variants). A shader's properties become words of the same name in its source, "#ifdef HAS_Name" tells of each; the
/// values travel as one list. Programs are compiled when first needed.
/// </summary>
sealed class SurfacePrograms(Device device)
{
    public const int FirstPicture = 4, ShadowNear = 1, ShadowFar = 2, Palette = 3;

    static readonly Prop Metallic = Prop.Named("_Metallic");

    readonly Dictionary<(ShaderInfo, uint, SurfaceSwitches, bool), GlProgram?> _made = [];

    /// <summary>Null when the shader cannot be compiled: the log says why, once.</summary>
    public GlProgram? Get(Material material, SurfaceSwitches switches)
    {
        // A question in the program would not do: drivers that work without a graphics card go through both answers for every point.
        if (!switches.HasFlag(SurfaceSwitches.DepthOnly) && material.GetNumber(Metallic) > 0.45f) switches |= SurfaceSwitches.Mirrors;
        // Of a surface's keywords a shadow knows only the one for holes.
        uint keywords = !switches.HasFlag(SurfaceSwitches.DepthOnly) ? material.KeywordBits : material.IsOn("_ALPHATEST_ON") ? 1u : 0;
        var key = (material.Shader, keywords, switches, material.Order > DrawList.LastSolid);
        return _made.TryGetValue(key, out var program) ? program : _made[key] = Compile(material, switches);
    }

    GlProgram? Compile(Material material, SurfaceSwitches switches)
    {
        var shader = material.Shader;
        bool isDepthOnly = switches.HasFlag(SurfaceSwitches.DepthOnly);
        string words = WordsFor(shader, material, switches);
        string head = Properties(shader, out var units) + Source("frame.glsl") + (shader.Family == "face" ? Source("face.glsl") : "");
        string vertex = shader.Family is "effect" or "sprite" ? "effect.vert" : "solid.vert";
        string fragment = isDepthOnly ? "depth.frag" : shader.Family switch
        {
            "terrain" => "terrain.frag",
            "effect" or "sprite" or "ui" => "effect.frag",
            "aura" => "aura.frag",
            "water" => "water.frag",
            _ => "model.frag",
        };
        string light = !isDepthOnly && words.Contains("LIGHT=2") ? Source("light.glsl") : "";
        return GlProgram.TryMake(device, shader.Name, words, head + Source("skin.glsl") + Source(vertex),
            head + Source("cut.glsl") + light + Source(fragment),
            [.. units, ("shadowNear", ShadowNear), ("shadowFar", ShadowFar), ("palette", Palette)]);
    }

    static string WordsFor(ShaderInfo shader, Material material, SurfaceSwitches switches)
    {
        // Shells and water live from their light: they take all of it whatever the quality.
        bool isFull = switches.HasFlag(SurfaceSwitches.PerPixel) || shader.Family is "aura" or "water";
        bool hasShadows = switches.HasFlag(SurfaceSwitches.Shadows);
        var words = new StringBuilder(isFull ? "LIGHT=2" : hasShadows ? "LIGHT=1" : "LIGHT=0");
        foreach (var property in shader.Properties) words.Append(" HAS").Append(property.Prop);
        for (int i = 0; i < shader.Keywords.Count; i++) if ((material.KeywordBits & 1u << i) != 0) words.Append(' ').Append(shader.Keywords[i]);
        void Add(bool on, string word)
        {
            if (on) words.Append(' ').Append(word);
        }
        Add(switches.HasFlag(SurfaceSwitches.Skinned), "SKINNED");
        Add(switches.HasFlag(SurfaceSwitches.Veiled), "VEILED");
        Add(switches.HasFlag(SurfaceSwitches.Mirrors), "METAL");
        Add(hasShadows, "SHADOWS");
        Add(switches.HasFlag(SurfaceSwitches.Cascades), "CASCADES");
        Add(switches.HasFlag(SurfaceSwitches.Soft), "SOFT");
        Add(switches.HasFlag(SurfaceSwitches.Hdr), "HDR");
        Add(switches.HasFlag(SurfaceSwitches.Cover), "COVER");
        Add(switches.HasFlag(SurfaceSwitches.MoreLights), "MORE_LIGHTS");
        Add(switches.HasFlag(SurfaceSwitches.DepthOnly), "DEPTH_ONLY");
        Add(material.Order > DrawList.LastSolid, "BLENDED");
        Add(shader.Family == "face", "FACE");
        Add(shader.Family == "effect", "NEARER");
        Add(material.AddsLight, "ADDITIVE");
        return words.ToString();
    }

    public static string Properties(ShaderInfo shader, out List<(string, int)> units)
    {
        var text = new StringBuilder();
        units = [];
        text.Append($"layout(std140) uniform Values {{ vec4 textureTransform; vec4 m[{Math.Max(shader.ValueCount, 1)}]; }};\n");
        foreach (var (prop, kind, _) in shader.Properties)
        {
            int slot = shader.SlotOf(prop);
            if (kind == PropKind.Texture)
            {
                text.Append($"uniform sampler2D {prop};\n");
                units.Add((prop.ToString(), FirstPicture + slot));
            }
            else
            {
                text.Append($"#define {prop} m[{slot}]{(kind == PropKind.Number ? ".x" : "")}\n");
            }
        }
        return text.ToString();
    }

    public static string Source(string file)
    {
        using var stream = typeof(SurfacePrograms).Assembly.GetManifestResourceStream("shaders/" + file)
            ?? throw new InvalidOperationException($"The shader source {file} is missing.");
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd() + "\n";
    }
}
