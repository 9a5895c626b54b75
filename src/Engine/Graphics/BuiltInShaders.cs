/*
 * Registers the engine's shaders with ShaderInfo: a name, the source it is made from, a number,
 * its properties with their defaults, and for some the keywords. The table is filled by the
 * initialiser of a static field, so it runs once, when that field is first needed; Load reads the
 * field to bring this about. Several shaders share a source or a list of properties and differ
 * only in what is added.
 */
namespace Engine;

/// <summary>Names and properties of the shaders that come with the engine. Their source stands with the renderer.</summary>
static class BuiltInShaders
{
    /// <summary>
    /// Constants are compiled into their users, so reading them doesn't fill the table; only Load
    /// does.
    /// </summary>
    public const int Solid = 2000, Blended = 3000, Additive = 3100;

    static readonly bool Loaded = RegisterAll();

    /// <summary>Makes sure that the table below has been read.</summary>
    public static bool Load() => Loaded;

    /// <summary>
    /// Returns a value only so that a field initialiser can call it.
    /// </summary>
    static bool RegisterAll()
    {
        PropInfo[] surface = [Texture("_BaseMap"), Color("_BaseColor"), Number("_Cull", 2)];
        PropInfo[] thin = [Texture("_BaseMap"), Color("_BaseColor"), Number("_Cull", 0)];   // seen from both sides
        // Begins with all of surface; the face and mob shaders below extend it in turn, so a
        // property added here reaches all three.
        PropInfo[] model =
        [
            .. surface, Number("_Cutoff", 0.5f), Number("_AlphaClip", 0), Number("_Smoothness", 0.2f), Number("_Metallic", 0),
            Number("_UseAlphaAsSpec", 0), Number("_NormalPush", 0), Texture("_BumpMap"), Number("_BumpScale", 1), Texture("_EmissionMap"),
            Color("_EmissionColor", 0), Number("_EmissionEdge", 0), Number("_DetailSharpness", 0), Number("_MicroBump", 0),
            Number("_SkinSubsurface", 0),
            Number("_RimStrength", 0), Number("_ExposureTrim", 1), Vector("_FurParams"), Vector("_BreathParams"), Vector("_StatusTint"),
            Vector("_StatusParams"), Vector("_EquipGlowColor"), Vector("_EquipGlowParams"),
        ];
        string[] modelKeywords = ["_ALPHATEST_ON", "_NORMALMAP", "_EMISSION"];

        ShaderInfo.Register("QEL/Terrain", "terrain", Solid,
            [
                // Field: size of a grain, shares of the map for a unit, grains of the broad picture across the map.
                .. surface, Texture("_TintMap"), Texture("_Soils"), Vector("_Field"), Texture("_Ground0"), Texture("_Ground1"), Texture("_Ground2"),
                Texture("_Ground3"), Texture("_Ground4"), Color("_Soil0"), Color("_Soil1"), Color("_Soil2"), Color("_Soil3"), Color("_Soil4"),
            ]);
        ShaderInfo.Register("QEL/Model", "model", Solid, model, modelKeywords);
        ShaderInfo.Register("QEL/Face", "face", Solid,
            [.. model, Vector("_FaceExpr"), Vector("_FaceEyeRect"), Vector("_FaceMouthRect")], modelKeywords);
        // Same keywords as the model, but a source of its own.
        ShaderInfo.Register("QEL/MobRealism", "model", Solid,
            [.. model, Texture("_MobBumpMap"), Number("_HasMobBump", 0), Texture("_MobDetailMap"), Number("_HasMobDetail", 0),
                Vector("_DetailParams")],
            modelKeywords);
        ShaderInfo.Register("QEL/EquipAuraShell", "aura", 3058,
            [.. surface, Texture("_OptionTex"), Color("_ColorA"), Color("_ColorB"), Vector("_ShellParams"), Vector("_ScrollParams")]);
        // This and the next differ only in name and number: source and properties are the same.
        ShaderInfo.Register("QEL/VfxAdditive", "effect", Additive, [.. thin, Number("_Boost", 1), Vector("_GroundFade")]);
        ShaderInfo.Register("QEL/VfxAlpha", "effect", Blended, [.. thin, Number("_Boost", 1), Vector("_GroundFade")]);
        ShaderInfo.Register("QEL/UiAdditive", "ui", Additive, [.. thin, Number("_Boost", 1)]);
        ShaderInfo.Register("QEL/Water", "water", Blended, [.. surface, Vector("_Scroll")]);
        // Has no base map or cull setting. WorldRenderer puts these properties before the source
        // of its sky program.
        ShaderInfo.Register("QEL/SkyDome", "sky", 2500,
            [Color("_SkyColor"), Color("_SkyTint"), Color("_HorizonColor"), Color("_GroundColor"), Color("_FogColor"), Color("_SunColor"),
             Number("_SunSize", 0.04f), Number("_Exposure", 1)]);
        ShaderInfo.Register("QEL/Sprite", "sprite", Blended, thin);
        return true;
    }

    static PropInfo Texture(string name) => new(Prop.Named(name), PropKind.Texture);
    /// <summary>
    /// One value for red, green and blue, with alpha 1: by default white, and for _EmissionColor,
    /// which passes 0, opaque black.
    /// </summary>
    static PropInfo Color(string name, float value = 1) => new(Prop.Named(name), PropKind.Color, new(value, value, value, 1));
    static PropInfo Vector(string name) => new(Prop.Named(name), PropKind.Vector);
    /// <summary>
    /// The number lies in the first component: 0.5 becomes (0.5, 0, 0, 0).
    /// </summary>
    static PropInfo Number(string name, float value) => new(Prop.Named(name), PropKind.Number, new(value, 0, 0, 0));
}
