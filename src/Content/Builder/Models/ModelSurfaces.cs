using Engine;
using Studio;

namespace Content;

/// <summary>Turns the looks of the art libraries into materials.</summary>
static class ModelSurfaces
{
    /// <summary>Cut-out materials leave out what is clearer than this.</summary>
    public const float Cutoff = 0.42f;

    static readonly Prop Smoothness = Prop.Named("_Smoothness"), Metallic = Prop.Named("_Metallic"), Soft = Prop.Named("_SkinSubsurface"),
        Rim = Prop.Named("_RimStrength"), Emission = Prop.Named("_EmissionColor");

    public static Material Make(string name, Look look, Texture? picture)
    {
        var material = new Material(name == "face" ? "QEL/Face" : look.Bare <= 0 ? "QEL/Model" : look.Add ? "QEL/VfxAdditive" : "QEL/Sprite")
        {
            Name = name, MainTexture = picture,
        };
        if (look.TwoSided) material.Set(Prop.Cull, 0f);
        if (look.Bare > 0)
        {
            material.Color = Shown(new(look.Bare));
            return material;
        }
        material.Set(Smoothness, look.Smoothness);
        material.Set(Metallic, look.Metallic);
        material.Set(Soft, look.Wrap);
        material.Set(Rim, look.Rim);
        if (look.Cut)
        {
            material.Switch("_ALPHATEST_ON", true);
            material.Set(Prop.Cutoff, Cutoff);
            material.Order = 2450;
        }
        else if (look.Blend)
        {
            material.Order = 3000;
        }
        if (look.Emission != default)
        {
            material.Switch("_EMISSION", true);
            material.Set(Emission, Shown(look.Emission).WithAlpha(0));   // alpha: how much of it waits for the night
        }
        return material;
    }

    /// <summary>Light as a colour, which may be brighter than white.</summary>
    static Color Shown(Vector3 light) => new(MathF.Pow(light.X, 1 / 2.2f), MathF.Pow(light.Y, 1 / 2.2f), MathF.Pow(light.Z, 1 / 2.2f));
}
