/*
 * Shows that a skill is being cast: a ring under the caster, and glowing orbs at the hands for
 * magic, buffs, healing and imbuing. All of it hangs on the caster's nodes and gets its duration
 * at the spawn, at least 0.28 seconds.
 */
namespace Client;

// The caster's ring and glowing hands.
public static partial class QelVfxPlayer
{
    public static void SpawnCastVisual(QelSkillDef? sk, QelCharacterAssembler? asm, float castSec)
    {
        // The option is read directly here, so a preview camera does not lift it as it does in
        // IsRefusedByOption.
        if (sk == null || !asm || QelWorldWindowsUI.OptEffectMode > 0) return;
        var color = ParseHexColor(sk.castColorHex, new(0.45f, 0.85f, 1)).WithAlpha(0.92f);
        float seconds = MathF.Max(castSec, 0.28f);
        // A radius of 20 gives a ring of 14, and 60 stops at 36.
        SpawnGroundRing(asm.Node.Position + new Vector3(0, 0.45f, 0), color, sk.aoeRadius > 1 ? MathF.Min(sk.aoeRadius * 0.7f, 36) : 14, seconds,
            FirstOf(GetRingTexture(), sk.castTex, "vfx/eu_circle", "vfx/circle_double"), 150, asm.Node);
        if (!sk.isMagic && sk.skillType is not ("buff" or "heal" or "imbue")) return;
        var glow = FirstOf(GetSoftGlowTexture(), sk.castTex);
        Node right = asm.GetWeaponOrHandTransform(false), left = asm.GetWeaponOrHandTransform(true);
        SpawnAttachedGlowOrb(right, color, 3.6f, seconds, glow);
        // Both calls can yield the same node, and two additive orbs there would add up.
        if (left != right) SpawnAttachedGlowOrb(left, color, 3.2f, seconds, glow);
    }

    static void SpawnAttachedGlowOrb(Node parentBone, Color col, float size, float dur, Texture tex)
    {
        var orb = LightQuad.Make("Vfx_HandOrb", parentBone, new(size), MakeVfxMaterial(tex, col, additive: true));
        orb.Add<QelBillboardFaceCamera>();
        orb.Add<QelTimedExpandFade>().Init(dur, 0.7f, 1.3f);
    }
}
