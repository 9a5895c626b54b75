/*
 * Dresses a node as one of three great swords, chosen by the letter in the skill's mesh path.
 * BuildSwordSpecialVisual adds the blade, a shining second skin, force effects along its length
 * and a trail of fire. The node must already stand and point the right way, since the force
 * effects are placed in world space. A result of false comes before anything is added, so the
 * caller can show something else.
 */
namespace Client;

// The great swords of light that some skills throw.
public static partial class QelEfpRuntime
{
    /// <summary>
    /// Distances from the sword's origin along its forward axis, one for each force effect. Kind a
    /// uses the short row, b and c the long one.
    /// </summary>
    static readonly float[] ShortBlade = [1.01f, 2.95f, 4.48f, 6.01f, 7.75f], LongBlade = [2.02f, 5.88f, 9.49f, 13.1f, 16.7f];

    /// <summary>False when the skill throws none, or its model is missing.</summary>
    static bool BuildSwordSpecialVisual(Node go, QelSkillDef sk, float visualDur)
    {
        char kind = sk.projMesh.Has("sword_skill_a") ? 'a' : sk.projMesh.Has("sword_skill_b") ? 'b' : sk.projMesh.Has("sword_skill_c") ? 'c' : ' ';
        if (kind == ' ') return false;
        var blade = AddModel(go, sk.projMesh);
        if (!blade) return false;
        // Replaces the scale of 1.15 from AddModel, so that the blade fits the distances above.
        blade.SetLocalPose(Vector3.Zero, HalfTurn, Vector3.One);
        var first = blade.GetInChildren<Renderer>(alsoInactive: true);
        var texture = first && first.Material ? first.Material.MainTexture : null;
        // Without a texture the blade keeps its own materials and gets no second skin.
        if (texture)
        {
            ApplyEfpMaterialRecursive(blade, MakeEfpMaterial(texture, new(1, 1, 1, 0.92f), additive: false, 1.38f), castShadows: false);
            // The same model again, 2.5% larger and additive, so that light shows around the
            // edges. It was found a moment ago under this path, hence no check for null.
            var shine = AddModel(go, sk.projMesh)!;
            shine.SetLocalPose(Vector3.Zero, HalfTurn, new(1.025f));
            ApplyEfpMaterialRecursive(shine, MakeEfpMaterial(texture, new(1, 1, 1, 0.56f), additive: true, 1.35f), castShadows: false);
        }
        // Outlasts the flight by 0.2 s and lasts at least 0.45 s: 1 s gives 1.2 s, 0.1 s gives
        // 0.45 s.
        float life = MathF.Max(visualDur + 0.2f, 0.45f);
        bool isShort = kind == 'a';
        foreach (float depth in isShort ? ShortBlade : LongBlade)
            AddForceSprite(go, $"skill/china/sword_special_force_{kind}.efp", depth, life, isShort ? 0.78f : 0.84f);
        if (kind == 'c') AddForceSprite(go, "skill/china/sword_special_force_oura.efp", 2.02f, life, 0.95f);

        // The trail starts about the middle of the blade, next to the third of the five distances
        // (4.48 or 9.49).
        var fire = new Node("MirageFireTrail", go) { LocalPosition = new(0, 0, isShort ? 4.5f : 9.5f) }.Add<TrailRenderer>();
        fire.Material = MakeEfpMaterial(ResolveVfxTexture("vfx/etc_mirage_fire"), isShort ? new(1, 0.68f, 0.14f, 0.95f) : new(1, 0.94f, 0.12f, 0.95f),
            additive: true, 1.55f);
        fire.Time = 0.333f;
        fire.LeastDistance = 0.16f;
        fire.StartWidth = isShort ? 1.85f : 2.85f;
        fire.EndWidth = 0.08f;
        fire.CastsShadow = false;
        return true;
    }

    /// <summary>
    /// Turns the distance into a world point by the sword's present pose and attaches the effect to
    /// the sword, so that it flies along.
    /// </summary>
    static void AddForceSprite(Node sword, string effect, float depth, float life, float scale) => SpawnPhaseEfp(effect,
        sword.PointToWorld(new(0, 0, depth)), sword.Rotation, Color.White, life, sword, scale, attachToBone: true, loopUntilExpiry: true);
}
