/*
 * Prepares a companion's model for a near view. CompanionBody.TakeModel calls
 * EnhanceCosModelClarity once the model is instantiated, and hands the phase from BreathOf to the
 * graphics enhancer. The phase comes from the low eight bits of the node's Id, so it stays the
 * same for the life of the node.
 */
namespace Client;

/// <summary>Companions are looked at from near: their pictures are drawn finer, and their fur breathes.</summary>
static class CompanionCoat
{
    static readonly Prop DetailSharpness = Prop.Named("_DetailSharpness"), MicroBump = Prop.Named("_MicroBump"),
        RimStrength = Prop.Named("_RimStrength"),
        FurParams = Prop.Named("_FurParams"), BreathParams = Prop.Named("_BreathParams");

    /// <summary>When it breathes, as a part of the circle: no two do it together.</summary>
    public static float BreathOf(Node root) => (root.Id & 255) * (MathF.Tau / 256);

    public static void EnhanceCosModelClarity(Node root)
    {
        List<Renderer> parts = [];
        root.Collect(parts, alsoInactive: true);
        foreach (var part in parts)
        {
            bool hasFur = false, isThin = false;
            foreach (var material in part.Materials)
            {
                if (!material) continue;
                // Done before the fur check, so that parts without fur get finer pictures too.
                if (material.MainTexture is var picture && picture) CreatureSurfaces.EnhanceMobModelClarity(picture);
                if (!material.Has(FurParams)) continue;
                hasFur = true;
                // One thin fur material is enough to make the whole part thin, because the
                // overrides below are set per part and not per material.
                isThin |= material.IsOn("_ALPHATEST_ON") || material.GetNumber(Prop.Cull) < 0.5f;
            }
            if (!hasFur) continue;
            part.Overrides.Set(DetailSharpness, 0.5f);
            part.Overrides.Set(MicroBump, 0.58f);
            part.Overrides.Set(RimStrength, 0.22f);
            part.Overrides.Set(FurParams, new Vector4(0.42f, 0.6f, isThin ? 0.2f : 0, 3.6f));
            part.Overrides.Set(BreathParams, new Vector4(0.014f, 2.35f, 14, 0));
        }
    }
}
