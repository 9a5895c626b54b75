using Engine;
using SkiaSharp;
using Studio;

namespace Content;

/// <summary>Turns the looks of the art libraries into materials.</summary>
static class ModelSurfaces
{
    static readonly Prop Emission = Prop.Named("_EmissionColor"), EmissionMap = Prop.Named("_EmissionMap");

    public static Material Make(string name, Look look, Texture? picture)
    {
        var material =
            Surfaces.Make(name == "face" ? "QEL/Face" : look.Bare <= 0 ? "QEL/Model" : look.Add ? "QEL/VfxAdditive" : "QEL/Sprite", look, picture);
        material.Name = name;
        if (look.Bare > 0 || look.Emission == default) return material;
        material.Switch("_EMISSION", true);
        material.Set(Emission, new Vector4(look.Emission.Encoded(), 0));   // alpha: how much of it waits for the night
        return material;
    }

    /// <summary>Lets a surface shine after dark where this picture is bright.</summary>
    public static void Kindle(Material material, Texture embers)
    {
        material.Switch("_EMISSION", true);
        material.Set(EmissionMap, embers);
        material.Set(Emission, Color.White);   // alpha: all of it waits for the night
    }

    /// <summary>What has a hue in a picture, on black.</summary>
    public static SKBitmap EmbersOf(SKBitmap picture, Vector3 hue)
    {
        byte[] pixels = ModelPictures.PixelsOf(picture);
        var wanted = Vector3.Normalize(Pure(hue));
        for (int i = 0; i < pixels.Length; i += 4)
        {
            var pure = Pure(new Vector3(pixels[i], pixels[i + 1], pixels[i + 2]) / 255);
            float strong = pure.Length(), like = strong > 0.01f ? Vector3.Dot(pure / strong, wanted) : 0;
            float share = Studio.Soft.Step(0.95f, 0.985f, like) * Studio.Soft.Step(0.35f, 0.6f, strong);
            for (int part = 0; part < 3; part++) pixels[i + part] = (byte)(pixels[i + part] * share);
            pixels[i + 3] = 255;
        }
        return World.Paintbox.FromBytes(picture.Width, picture.Height, pixels);

        static Vector3 Pure(Vector3 c) => c - new Vector3(MathF.Min(c.X, MathF.Min(c.Y, c.Z)));
    }
}
