/*
 * Draws sparkles as quads that glow additively: Make hangs an empty sheet with one material under
 * a parent, and Add then puts single sparkles into it.
 */
namespace Client;

/// <summary>Sparkles that share a picture. They face whoever looks.</summary>
static class GlintSheet
{
    public const string Diamond = "vfx/01diamond", Light = "vfx/light-001_blue", Haze = "vfx/oura_18";

    /// <param name="pictures">The first that exists.</param>
    public static EffectQuads Make(Node parent, float boost, params ReadOnlySpan<string> pictures)
    {
        Texture? picture = null;
        // Once a picture is found, the later names are no longer looked up; if none is, the soft
        // glow serves.
        foreach (string name in pictures) if (!picture) picture = QelEfpRuntime.ResolveVfxTexture(name);
        var sheet = new Node("Glints", parent) { Layer = parent.Layer }.Add<EffectQuads>();
        (sheet.IsInWorld, sheet.CastsShadow) = (false, false);
        sheet.Material = QelEfpRuntime.MakeEfpMaterial(picture ? picture : QelVfxPlayer.GetSoftGlowTexture(), Color.White, additive: true, boost);
        return sheet;
    }

    public static void Add(EffectQuads sheet, Vector3 place, float size, Color color, float roll = 0)
    {
        // Held by reference, so the values land in the sheet and not in a copy.
        ref var quad = ref sheet.Add();
        quad.Centre = place;
        quad.Size = new(size);
        quad.Color = color;
        quad.Roll = roll;
    }
}
