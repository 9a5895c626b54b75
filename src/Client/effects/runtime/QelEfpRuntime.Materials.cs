/*
 * Builds the materials that effects are drawn with. MakeEfpMaterial makes glowing or covering
 * surfaces from a shared base, and MakeSolidRockMaterial makes lit stone from a model's material
 * or one remembered from an earlier call. Both return a new material that the caller may change.
 * ApplyEfpMaterialRecursive puts a material on a whole tree, using All, which also serves the mesh
 * code of this class.
 */
namespace Client;

// Surfaces of effects.
public static partial class QelEfpRuntime
{
    const int CoversOrder = 3000, LightOrder = 3100, SolidOrder = 2000;

    internal static readonly Prop Boost = Prop.Named("_Boost"), GroundFade = Prop.Named("_GroundFade");

    static readonly (Prop Prop, float Value)[] BareStone =
    [
        (Prop.Named("_Smoothness"), 0.08f), (Prop.Named("_Metallic"), 0), (Prop.Named("_UseAlphaAsSpec"), 0), (Prop.Named("_BumpScale"), 0),
        (Prop.Named("_AlphaClip"), 0), (Prop.Named("_NormalPush"), 0),
    ];

    sealed class Surfaces
    {
        public Material? SolidRock;
    }

    /// <summary>Shared: copy it before changing it.</summary>
    public static Material GetBaseMaterial(bool additive)
    {
        var material = Resources.Load<Material>(additive ? "QEL/QelVfxAddBase" : "QEL/QelVfxAlphaBase");
        // Without the stored material, a new one is made directly from the shader of the same
        // kind.
        return material ? material : new(additive ? "QEL/VfxAdditive" : "QEL/VfxAlpha");
    }

    /// <param name="customBoost">Brightness; 0 or less = the usual one.</param>
    /// <param name="colorBoost">Above 1.5 the emitter's light is meant to dazzle.</param>
    public static Material MakeEfpMaterial(Texture? tex, Color col, bool additive, float customBoost = -1, float colorBoost = 1)
    {
        if (customBoost <= 0) customBoost = tex ? 1.16f : 1;
        var material = new Material(GetBaseMaterial(additive)) { Color = col, Order = additive ? LightOrder : CoversOrder };
        if (tex) material.MainTexture = tex;
        // Only additive surfaces dazzle. The usual 1.16 becomes about 2.0, while 1.85 would become
        // 3.18 and is held at 2.45.
        material.Set(Boost, additive && colorBoost > 1.5f ? MathF.Min(customBoost * 1.72f, 2.45f) : customBoost);
        return material;
    }

    /// <summary>Stone that light falls on, in the manner of the model that it is cut from.</summary>
    public static Material MakeSolidRockMaterial(Texture? tex, Node? meshTemplate, bool doubleSided)
    {
        var known = HostState<Surfaces>.Value;
        var model = meshTemplate ? meshTemplate.GetInChildren<Renderer>(alsoInactive: true) : null;
        var source = model ? model.Material : null;
        // The first material with the model shader is remembered, so that a later call whose
        // template is missing or has no renderer still gets stone in that manner.
        if (source && !known.SolidRock && source.Shader.Name.Is("QEL/Model")) known.SolidRock = source;
        if (!source) source = known.SolidRock;
        // The source belongs to a model or is the remembered one, so the changes below go to a
        // copy.
        var stone = source ? new Material(source) : new("QEL/Model");
        // The copy brings along the model's cut-outs, bumps and glow; these switches and the
        // values below take them off again.
        foreach (string keyword in new[] { "_ALPHATEST_ON", "_NORMALMAP", "_EMISSION" }) stone.Switch(keyword, on: false);
        if (tex) stone.MainTexture = tex;
        stone.Set(Prop.Named("_BumpMap"), (Texture?)null);
        stone.Set(Prop.Named("_EmissionMap"), (Texture?)null);
        stone.Set(Prop.Named("_EmissionColor"), Color.Black);
        foreach (var (prop, value) in BareStone) stone.Set(prop, value);
        stone.Set(Prop.Cull, doubleSided ? 0 : 2);
        (stone.Color, stone.Order) = (Color.White, SolidOrder);
        return stone;
    }

    public static void ApplyEfpMaterialRecursive(Node? root, Material? mat, bool castShadows)
    {
        if (!root || !mat) return;
        foreach (var renderer in All<Renderer>(root))
        {
            renderer.Material = mat;
            renderer.CastsShadow = castShadows;
        }
    }

    /// <summary>
    /// Inactive parts are included, so that one switched on later has been treated too.
    /// </summary>
    static List<T> All<T>(Node root) where T : class
    {
        var all = new List<T>();
        root.Collect(all, alsoInactive: true);
        return all;
    }
}
