using Engine;
using Studio;

namespace Content;

/// <summary>What the looks of the art libraries mean to the game, on figures as on maps.</summary>
static class Surfaces
{
    /// <summary>Cut-out materials leave out what is clearer than this.</summary>
    public const float Cutoff = 0.42f;

    static readonly Prop Smoothness = Prop.Named("_Smoothness"), Metallic = Prop.Named("_Metallic"), Soft = Prop.Named("_SkinSubsurface"),
        Rim = Prop.Named("_RimStrength");

    public static Material Make(string shader, Look look, Texture? picture)
    {
        var material = new Material(shader) { MainTexture = picture };
        if (look.TwoSided) material.Set(Prop.Cull, 0f);
        if (look.Bare > 0)
        {
            var bright = new Vector3(look.Bare).Encoded();
            material.Color = new(bright.X, bright.Y, bright.Z);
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
        else if (look.Blend) material.Order = 3000;
        return material;
    }

    /// <summary>The brightest part of any corner's colour, at least 1: what the bytes of a mesh are multiplied by.</summary>
    public static float Brightest(IEnumerable<Studio.Mesh> meshes)
    {
        float most = 1;
        foreach (var mesh in meshes) foreach (var v in mesh.Vertices)
            most = MathF.Max(most, MathF.Max(v.Colour.X, MathF.Max(v.Colour.Y, v.Colour.Z)));
        return most;
    }

    /// <summary>
    /// A corner's colour as bytes. Its alpha is baked shade on solid surfaces; elsewhere alpha is cover, so the shade goes into the colour.
    /// </summary>
    public static uint Pack(Vector4 colour, Look look, float brightest)
    {
        bool isCover = look.Fade || look.Bare > 0;
        if ((look.Cut || look.Blend) && !isCover) colour = new(new Vector3(colour.X, colour.Y, colour.Z) * Shade(colour.W), 1);
        return new Color(colour.X / brightest, colour.Y / brightest, colour.Z / brightest, colour.W).Packed;
    }

    /// <summary>How bright a colour stays in baked shade (1 = open sky).</summary>
    public static float Shade(float open) => MathF.Pow(0.5f + 0.5f * open, 1 / 2.2f);
}
