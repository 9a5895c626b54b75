/*
 * Sets size, brightness and facing of a particle once from its emitter's definition and the
 * effect's family, for the drawing and motion code to read later. SetLook starts with values for
 * any family, then lets the family methods overwrite them; its tests don't exclude each other, so
 * where two match, the later one wins. The family methods choose by texture name, emitter number
 * or count of particles.
 */
using static Client.EffectFamily;

namespace Client;

// How large and bright the families show their particles.
public sealed partial class QelEfpGraphInstance
{
    void SetLook(RuntimeParticle it, Emission em)
    {
        var def = em.Def;
        // A plate without a rotation of its own isn't solid, so TurnOf turns it to the eye and
        // OnClip leaves out the clip's rotation.
        it.IsSolid = !def.billboard
            && (!it.IsPlate || it.HasExplicitRot || def.ybillboard || def.vbillboard || Is(WizardFireLaunch) || Is(WizardLightLaunch));
        it.HasAlphaFloor = !Is(WizardBlizzard) && !Is(WarlockDarkBreath);
        it.MostSize = Is(WizardManaDrain) || Is(WizardBlizzard) ? 240 : it.IsPlate || Is(EarthShockB) ? 150 : 110;
        // TimeOnClip gives this family the plain age without wrapping, so a particle older than
        // its clip stands still on the last key.
        it.FadesAfterClip = Is(WizardLifeControlLoop) && it.BanClip != null;
        if (Is(LevelUp)) (it.AlphaGain, it.MostAlpha) = (it.EmitterIdx switch { 0 or 1 or 12 => 1.75f, 3 or 4 => 1.05f, _ => 1.25f }, 1);
        if (Is(Hwan)) SetHwanLook(it);
        if (Is(ItemRare)) SetItemLook(it);
        if (Is(WizardBlizzard)) (it.AlphaGain, it.MostAlpha) = BlizzardAlpha(it.EmitterIdx, em.IsAdditive);
        if (Is(HarmonyKeep)) SetHarmonyLook(it);
    }

    void SetHwanLook(RuntimeParticle it)
    {
        string tex = it.Def.tex;
        it.SizeFactor = it.Def.vbillboard ? new(0.92f, 1.05f, 0.96f) : it.IsPlate ? new(Is(HwanKeepSmall) ? 1.02f : 1.06f) : Vector3.One;
        (it.AlphaGain, it.MostAlpha) = 0 switch
        {
            _ when tex.HasAny("plazma", "lightning") => (1.48f, 1),
            _ when tex.HasAny("line oura") => (2.05f, 1),
            _ when tex.HasAny("n-light") => (2.35f, 0.76f),
            _ => (Is(Hwan2) || Is(Hwan2Link) ? 1.48f : 1.78f, Is(HwanKeepSmall) ? 0.8f : 0.86f),
        };
    }

    void SetItemLook(RuntimeParticle it)
    {
        string tex = it.Def.tex;
        bool isShield = Is(ItemRareShield), isEnchant = Is(ItemEnchant);
        it.AlphaGain = isEnchant ? _fallbackTint.A * 1.65f : 1.52f;
        it.MostAlpha = 1;
        it.KeepsTint = isEnchant;
        // PlaceOf heeds this only when the effect has a blade span.
        it.FollowsBlade = !isShield && it.BanClip == null && it.Def.emitCount > 1;
        // Only for a texture without a spin of its own; TurnOf adds it just for quads that face
        // the eye.
        if (MathF.Abs(it.Def.rotVel) < 0.1f && tex.HasAny("eu_multi_shine")) it.SpinByTime = 22;
        if (!it.IsPlate) return;
        // The order decides: smoke on an enchanted shield gets 0.72, not 0.82.
        it.SizeFactor = new(0 switch
        {
            _ when isEnchant => isShield ? 0.72f : 0.84f,
            _ when tex.HasAny("smoke", "blurred") => isShield ? 0.82f : 0.94f,
            _ when tex.HasAny("shine", "circle", "basic") => isShield ? 0.72f : 0.88f,
            _ => isShield ? 0.8f : 0.84f,
        });
    }

    /// <summary>
    /// Goes by the emitter's number, so reordering the emitters of the effect changes their look.
    /// Numbers outside the ranges, such as 0 or 50, keep gain 1 and have no real ceiling.
    /// </summary>
    static (float Gain, float Most) BlizzardAlpha(int emitter, bool isLight) => emitter switch
    {
        >= 2 and <= 25 => isLight ? (1.55f, 0.3f) : (2.05f, 0.26f),
        >= 26 and <= 29 => isLight ? (0.62f, 0.23f) : (2.05f, 0.26f),
        >= 30 and <= 45 => isLight ? (2.15f, 0.32f) : (2.55f, 0.28f),
        >= 46 and <= 49 => isLight ? (0.85f, 0.24f) : (2.55f, 0.28f),
        52 or 53 => (0.9f, 1),
        _ => (1, float.MaxValue),
    };

    static void SetHarmonyLook(RuntimeParticle it)
    {
        var def = it.Def;
        bool isFew = def.emitCount <= 49;
        it.IsStretchedRing = def.ybillboard && it.BanClip != null;
        (it.AlphaGain, it.MostAlpha) = it.IsStretchedRing ? (1.75f, 0.92f)
            : def.billboard ? isFew ? (1.15f, 1) : (2.15f, 0.86f)
            : def.ybillboard ? (1, float.MaxValue) : (1.45f, 0.95f);
        // The first match wins. A billboard from an emitter of 49 is enlarged to 1.15, one from an
        // emitter of 50 is lifted instead, but a plate without a clip shrinks in either case. The
        // density is multiplied, so a second call on the same particle would thin it again.
        if (it.IsPlate && it.BanClip == null) (it.SizeFactor, it.AlphaDensityScale) = (new(0.36f), it.AlphaDensityScale * 0.62f);
        else if (def.billboard && !isFew || it.IsStretchedRing) it.LiftByHeight = it.IsStretchedRing ? 0.36f : 0.24f;
        else if (def.billboard || !def.ybillboard) it.SizeFactor = new(def.billboard ? 1.15f : 1.35f);
    }
}
