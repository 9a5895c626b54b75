using Engine;
using Studio;
using World;
using Material = Engine.Material;
using Prop = Engine.Prop;

namespace Content;

/// <summary>The materials of one map: one for each stuff, shared by all that is made of it.</summary>
sealed class MapSurfaces(Texture cards)
{
    static readonly Prop Emission = Prop.Named("_EmissionColor"), Scroll = Prop.Named("_Scroll");

    /// <summary>More is taken for skin, which gets a warm edge of light.</summary>
    const float MostWrap = 0.31f;

    readonly Dictionary<Stuff, int> _known = [];

    public readonly List<Material> All = [];

    public int Of(Stuff stuff)
    {
        if (_known.TryGetValue(stuff, out int place)) return place;
        var picture = stuff == Stuff.Card ? cards : Textures.Of(stuff) == null ? null : MapPictures.Of(stuff);
        var material = Make(stuff, World.Material.Of(stuff).Look, picture);
        material.Name = stuff.ToString();
        return _known[stuff] = Add(material);
    }

    public int Add(Material material)
    {
        All.Add(material);
        return All.Count - 1;
    }

    /// <param name="stuff">None for what is painted once, such as a ridge far away.</param>
    public static Material Make(Stuff? stuff, Look look, Texture? picture)
    {
        var material = Surfaces.Make(ShaderFor(stuff, look), look with { Wrap = MathF.Min(look.Wrap, MostWrap) }, picture);
        if (look.Bare > 0)
        {
            if (look is { Blend: false, Add: false }) material.Order = 2400;   // what covers nothing else is drawn with the solid things
            return material;
        }
        if (stuff is { } s) Shine(material, look.Emission, World.Material.Of(s).Lit);
        if (stuff == Stuff.Deep) material.Set(Scroll, new Vector4(0.006f, 0.011f, 0, 0));
        return material;
    }

    static string ShaderFor(Stuff? stuff, Look look) => look.Bare > 0 ? look.Add ? "QEL/VfxAdditive" : "QEL/Sprite"
        : stuff == Stuff.Deep ? "QEL/Water" : "QEL/Model";

    /// <summary>A little of it by day, all of it after dark.</summary>
    static void Shine(Material material, Vector3 day, Vector3 night)
    {
        if (day == default && night == default) return;
        var full = night == default ? day : night;
        float dayShare = Math.Clamp(day.X / full.X, 0, 1);
        material.Switch("_EMISSION", true);
        material.Set(Emission, new Vector4(full.Encoded(), 1 - dayShare));
    }
}
