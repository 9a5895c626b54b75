/*
 * Spawns the effects of rage and hangs them on the character's bones. BeginBerserkEffects plays
 * one or two short bursts and starts the looping flames, which it keeps in _berserkLoopEfxs, while
 * EndBerserkEffects only plays a closing burst and leaves that list alone. HangUpright does the
 * spawning for both, and FirstBone finds the place.
 */
namespace Client;

// Flames about somebody in rage, with a burst at its beginning and its end.
public sealed partial class QelCharacterAssembler
{
    const float ForEver = 99999;

    /// <summary>"_s" are the small flames of the limbs; each hangs on the first of its bones that there is.</summary>
    static readonly (string File, string[] Bones, float Scale)[] BerserkFlames =
    [
        ("keep", ["Bip01 Spine", "Bip01 Spine1", "Bip01"], 0.98f),
        ("keep_s", ["Bip01 L UpperArm", "Bip01 L Forearm", LeftHand], 0.84f), ("keep_s", ["Bip01 R UpperArm", "Bip01 R Forearm", RightHand], 0.84f),
        ("keep_s", ["Bip01 L HandMid", LeftSocket, LeftHand], 0.82f), ("keep_s", ["Bip01 R Finger2", RightSocket, RightHand], 0.82f),
        ("keep_leg", ["Bip01 L Calf", "Bip01 L Foot"], 0.86f), ("keep_leg", ["Bip01 R Calf", "Bip01 R Foot"], 0.86f),
    ];

    readonly List<Node> _berserkLoopEfxs = [];

    static string ResolveHwanPrefix(int level, bool isLink) =>
        level < 1 ? "system/system_hwan_" : isLink ? "system/system_hwan2link_" : "system/system_hwan2_";

    /// <summary>Returns the burst, which ends by itself.</summary>
    Node? BeginBerserkEffects(int level, bool isLink)
    {
        string prefix = ResolveHwanPrefix(level, isLink);
        var burst = Burst(prefix + "motion.efp", 1.6f);
        if (isLink) Burst("system/system_hwan2link_get.efp", 1.25f);
        foreach (var (file, bones, scale) in BerserkFlames)
        {
            // Only the legs' name depends on the level: at level 1 without a link they burn with
            // system/system_hwan2_keep_s_01.efp, at level 0 with system/system_hwan_keep_s.efp.
            string name = file != "keep_leg" ? file : level < 1 ? "keep_s" : "keep_s_01";
            var flame = HangUpright(prefix + name + ".efp", FirstBone(bones), ForEver, scale, loops: true);
            // What could not be spawned is left out, so the list takes in no nulls.
            if (flame) _berserkLoopEfxs.Add(flame);
        }
        return burst;
    }

    void EndBerserkEffects(int level, bool isLink) => Burst(ResolveHwanPrefix(level, isLink) + "disappear.efp", 1.25f);

    Node? Burst(string path, float seconds) => HangUpright(path, FirstBone("Bip01"), seconds, 1, loops: false);

    Node FirstBone(params ReadOnlySpan<string> names)
    {
        foreach (string name in names) if (FindBone(name) is var bone && bone) return bone;
        // The root stands in when no name is found, so callers need no check for null.
        return _charRoot;
    }

    /// <summary>Follows the bone, and stands upright however that turns.</summary>
    Node? HangUpright(string path, Node bone, float seconds, float scale, bool loops)
    {
        var effect = QelEfpRuntime.SpawnPhaseEfpHandle(path, bone.Position, Quaternion.Identity, Color.White, seconds, scaleMult: scale,
            attachToBone: loops, loopUntilExpiry: loops);
        if (!effect) return null;
        var follower = effect.Add<QelBoneWorldUpFollower>();
        (follower.targetBone, follower.fallbackRoot) = (bone, _charRoot);
        // The effect takes the character's layer, or a camera that draws only that layer, like a
        // preview's, would miss it.
        effect.SetLayerDeep(_charRoot.Layer);
        return effect;
    }

    static void DestroyAll(List<Node> effects)
    {
        foreach (var effect in effects) Destroy(effect);
        effects.Clear();
    }
}
