/*
 * Hangs a model of wings on the back and plays its clips apart from those of the body.
 * AttachAnimatedAvatarWings finds the bone, sets turn and surfaces and starts the wings at rest;
 * SyncAvatarWingLocomotion then switches between rest and run. HideAvatarWings keeps the node,
 * while RemoveAvatarWings destroys it and forgets the player, metadata and clip name that belonged
 * to it.
 */
namespace Client;

// Wings on the back, with clips of their own.
public sealed partial class QelCharacterAssembler
{
    static readonly Surface WingSurface = new(0.56f, 0.45f, 0.28f, 0.12f, 0, 0.18f, 0.96f);

    Node? _avatarWingGo;
    ClipPlayer? _avatarWingAnim;
    QelModelMetadata? _avatarWingMeta;
    string _avatarWingClipName = "";

    /// <summary>Wings that can be seen: a suit of a trade hides them, and nobody flies without any.</summary>
    public bool HasAnimatedAvatarWings => _avatarWingGo && _avatarWingGo.IsActiveSelf;

    /// <summary>
    /// Overwrites the fields of any wings worn before, so those have to be taken off with
    /// RemoveAvatarWings first.
    /// </summary>
    void AttachAnimatedAvatarWings(string wingBsrPath)
    {
        var template = _charRoot && _meta ? Catalog.GetModelPrefab(wingBsrPath) : null;
        if (!template) return;
        var wings = template.Instantiate(_charRoot);
        _avatarWingMeta = wings.Get<QelModelMetadata>();
        // The bone that the wings themselves name comes first, then the spine, then the root, so a
        // missing bone still leaves them on the body.
        var back = _avatarWingMeta ? _meta.FindBone(_avatarWingMeta.attachBone) : null;
        if (!back) back = _meta.FindBone("Bip01 Spine1");
        if (!back) back = _charRoot;
        wings.Name = "__Avatar_BackWings";
        wings.SetParent(back, keepWorldPose: false);
        wings.SetLayerDeep(_charRoot.Layer);
        int bone = BindIndexOf(back);   // undoing the bone's own turn, so that the wings stand upright
        var turn = bone >= 0 ? TurnOf(_meta.bindposes[bone]) : _avatarWingMeta ? _avatarWingMeta.attachLocalRotation : Quaternion.Identity;
        wings.SetLocalPose(Vector3.Zero, turn, Vector3.One);

        var parts = new List<Renderer>();
        wings.Collect(parts, alsoInactive: true);
        // The copies belong to this pair of wings; LayDown drops them when the wings are removed.
        foreach (var part in parts) part.Materials = CopyAndTune(part.Materials, WingSurface);
        (_avatarWingGo, _avatarWingAnim) = (wings, wings.GetOrAdd<ClipPlayer>());
        SyncAvatarWingLocomotion(false);
    }

    /// <summary>Wings beat fast while their owner runs.</summary>
    public void SyncAvatarWingLocomotion(bool fastFlap)
    {
        if (!_avatarWingAnim || !_avatarWingMeta) return;
        var clip = _avatarWingMeta.FindClip(fastFlap ? "run" : "stand");
        // A model with only one of the two clips uses it for both, and one with neither plays its
        // first clip.
        if (!clip) clip = _avatarWingMeta.FindClip(fastFlap ? "stand" : "run");
        if (!clip) clip = _avatarWingMeta.clips.FirstOrDefault();
        // The clip that is already playing is left alone, so repeated calls do not start it over.
        if (!clip || (clip.Name == _avatarWingClipName && _avatarWingAnim.IsPlayingClip(clip.Name))) return;
        var state = _avatarWingAnim.StateOf(clip);
        (state.Loops, state.Speed) = (true, fastFlap ? 1.05f : 1);
        // An empty name means that these wings have played nothing yet, so there is no pose to
        // blend from and the clip starts at once.
        _avatarWingAnim.CrossFade(clip.Name, _avatarWingClipName.Length == 0 ? 0 : 0.16f);
        _avatarWingClipName = clip.Name;
    }

    void HideAvatarWings()
    {
        if (_avatarWingGo) _avatarWingGo.SetActive(false);
    }

    void RemoveAvatarWings()
    {
        LayDown(ref _avatarWingGo);
        (_avatarWingAnim, _avatarWingMeta, _avatarWingClipName) = (null, null, "");
    }
}
