/*
 * Builds the arrow seen while a bow is drawn. SpawnBowReadyArrow makes the model, adds either the
 * skill's force effect or a plain glow at the tip, and then hands the node to
 * QelBowReadyArrowAligner, which holds and ends it. The plain glow is passed on to be turned and
 * scaled; a force effect is not.
 */
namespace Client;

// The arrow on the string.
public static partial class QelEfpRuntime
{
    /// <summary>Null when it cannot be shown. It leaves by itself; whoever looses it removes it earlier.</summary>
    public static Node? SpawnBowReadyArrow(QelCharacterAssembler? asm, Node? casterRoot, QelSkillDef? sk, Color col, float maxLifeSec,
        Node? aimTargetTf = null)
    {
        if (!asm || !casterRoot || sk == null) return null;
        var stringHand = asm.GetHandTransform(left: false);
        var arrow = new Node("BowReadyArrow_" + sk.baseCode) { Position = stringHand.Position };
        // Without even the plain arrow's model the node is removed again, or an empty one would be
        // left in the scene.
        if (!AddGlowingModel(arrow, ProjectileLook.IsArrow(sk) ? sk.projMesh : PlainArrow, PlainArrow, col * 1.35f))
        {
            EngineObject.Destroy(arrow);
            return null;
        }
        // The force effect and the aligner share this life, so both run out together.
        float life = MathF.Max(maxLifeSec, 0.25f);
        Node? glow = null;
        if (FindPlayable(sk.projForceEfp) is { } force) AddForce(arrow, sk, QelVfxPlayer.ParseHexColor(force.col, col), life);
        else glow = CreateArrowTipGlow(arrow, col, 4.4f);
        arrow.Add<QelBowReadyArrowAligner>().Begin(stringHand, asm.GetHandTransform(left: true), casterRoot, aimTargetTf, glow, life);
        return arrow;
    }

    static Node CreateArrowTipGlow(Node arrowRoot, Color tipCol, float baseScale)
    {
        var texture = ResolveVfxTexture("vfx/n-light01-b");
        var material = MakeEfpMaterial(texture ? texture : QelVfxPlayer.GetSoftGlowTexture(), tipCol.WithAlpha(0.94f), additive: true, 1.85f);
        var glow = LightQuad.Make("ChargeTipFlare", arrowRoot, new(baseScale), material);
        // Lies 15.2 ahead on the arrow's own axis, so it follows each turn of the arrow. The
        // aligner replaces its scale from its first LateTick on.
        glow.LocalPosition = new(0, 0, 15.2f);
        return glow;
    }
}
