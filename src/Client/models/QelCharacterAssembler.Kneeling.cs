/*
 * SetDeletePendingPose either starts a transition clip or jumps straight to the end state.
 * UpdateDeletePendingTransition counts a transition down, and EndTransition goes on to the
 * kneeling loop or to the idle with the remembered weapon. The same update moves _deleteKneelBlend
 * to its goal and derives the dimming from it, so it has to run for as long as either is changing.
 */
namespace Client;

// A character that waits to be deleted kneels on its podium in a dimmer light, and stands up when it is restored.
public sealed partial class QelCharacterAssembler
{
    enum KneelStage { None, GoingDown, StandingUp }

    bool _isDeletePendingPose;
    KneelStage _deleteTransitionStage;
    float _deleteTransitionTimer, _deleteKneelBlend, _deleteDimApplied = 1;
    int _deleteRestoreWeaponId;

    /// <summary>0 standing, 1 kneeling.</summary>
    public float DeleteKneelBlend => _deleteKneelBlend;

    /// <param name="weaponId">What is held when it stands again; negative for what is held now.</param>
    public void SetDeletePendingPose(bool isPendingDelete, bool animateTransition, int weaponId = -1)
    {
        if (!_charRoot || !_meta) return;
        _isDeletePendingPose = isPendingDelete;
        // Zero is taken as given. With a negative id and nothing above zero in
        // _lastEquippedWeaponId, the weapon remembered earlier stays.
        if (weaponId >= 0) _deleteRestoreWeaponId = weaponId;
        else if (_lastEquippedWeaponId > 0) _deleteRestoreWeaponId = _lastEquippedWeaponId;
        var clip = isPendingDelete ? First(Exact(Default, 13), Named("sitground")) : First(Exact(Default, 15), Named("sitstand"));
        // Without a clip the change is made at once, even when a transition was asked for.
        if (animateTransition && clip)
        {
            ForgetActions();
            _curActionStateName = isPendingDelete ? "sitground" : "sitstand";
            PlayClipInternal(clip, loop: false, crossFade: 0.1f, speed: 1);
            _deleteTransitionStage = isPendingDelete ? KneelStage.GoingDown : KneelStage.StandingUp;
            // Ends a little before the clip does, to leave room for the cross-fade: 1.5 s gives
            // 1.42, and 0.2 s gives the floor of 0.25.
            _deleteTransitionTimer = MathF.Max(clip.Length - 0.08f, 0.25f);
            return;
        }
        (_deleteTransitionStage, _deleteTransitionTimer) = (KneelStage.None, 0);
        _deleteKneelBlend = isPendingDelete ? 1 : 0;
        if (isPendingDelete) Kneel(First(Exact(Default, 14), Named("sitbreath"), Exact(Default, 13)), crossFade: 0);
        else PlayWeaponOrPoseIdle(_deleteRestoreWeaponId);
        // Equals 1 - 0.2 * blend in the update, so the light does not jump on its next run.
        ApplyDeletePendingDim(isPendingDelete ? 0.8f : 1);
    }

    void Kneel(Clip? clip, float crossFade)
    {
        if (!clip) return;
        ForgetActions();
        (_curActionKey, _curActionStateName) = (new("sitbreath", 0), "sitbreath");
        if (crossFade > 0) PlayClipInternal(clip, loop: true, crossFade, speed: 1);
        else StartPose(clip);
    }

    void UpdateDeletePendingTransition()
    {
        // Unscaled, so that slowed or halted game time does not hold up the change; the cap keeps
        // one long frame from swallowing the fade.
        float seconds = Clock.UnscaledDelta > 0 ? MathF.Min(Clock.UnscaledDelta, 0.1f) : 0.016f;
        if (_deleteTransitionStage != KneelStage.None)
        {
            _deleteTransitionTimer -= seconds;
            if (_deleteTransitionTimer <= 0 || (_legacyAnim && !_legacyAnim.IsPlaying)) EndTransition();
        }
        _deleteKneelBlend = Scalar.MoveTowards(_deleteKneelBlend, _isDeletePendingPose ? 1 : 0, 1.45f * seconds);
        float brightness = 1 - 0.2f * _deleteKneelBlend;
        // Spares a walk over the renderers for steps too small to see: at 1/60 s the brightness
        // moves by 0.0048, so about every second frame writes it.
        if (MathF.Abs(brightness - _deleteDimApplied) > 0.005f) ApplyDeletePendingDim(brightness);
    }

    void EndTransition()
    {
        bool standsUp = _deleteTransitionStage == KneelStage.StandingUp;
        _deleteTransitionStage = KneelStage.None;
        if (standsUp) PlayActionState("idle", _deleteRestoreWeaponId, true, 0.14f);
        else Kneel(First(Exact(Default, 14), Named("sitbreath")), crossFade: 0.12f);
    }

    void ApplyDeletePendingDim(float brightness)
    {
        _deleteDimApplied = Math.Clamp(brightness, 0.65f, 1);
        foreach (var renderer in RenderersOf(_charRoot)) renderer.Tint = new(_deleteDimApplied, _deleteDimApplied, _deleteDimApplied);
    }
}
