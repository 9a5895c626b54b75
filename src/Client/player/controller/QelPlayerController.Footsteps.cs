namespace Client;

// Steps sound when a foot touches the ground.
public sealed partial class QelPlayerController
{
    const float FirstContact = 0.38f, SecondContact = 0.8f;   // in every loop of a clip

    string _lastFootstepClip = "";
    float _lastLocomotionNormTime, _footstepDistAccum;

    void ResetFootstepTracking() => (_footstepDistAccum, _lastFootstepClip, _lastLocomotionNormTime) = (0, "", 0);

    void UpdateLocomotionFootsteps(QelCityDef? city, Vector3 place, float moved)
    {
        bool walks = Stats.IsWalkMode;
        if (!HasFootTouched(walks, moved)) return;
        string ground = city != null && QelWorldDatabase.IsInsideSafeZone(city, place) ? "STONE" : "DIRT";
        QelAudioManager.Instance.PlayFootstep(walks, ground, walks ? 0.72f : 0.88f);
    }

    bool HasFootTouched(bool walks, float moved)
    {
        if (Assembler.TryGetLocomotionCycle(out string clip, out float now, out _))
        {
            float last = _lastLocomotionNormTime;
            bool isNew = clip != _lastFootstepClip || now < last;
            (_lastFootstepClip, _lastLocomotionNormTime) = (clip, now);
            return !isNew && (MathF.Floor(now - FirstContact) > MathF.Floor(last - FirstContact)
                || MathF.Floor(now - SecondContact) > MathF.Floor(last - SecondContact));
        }
        _footstepDistAccum += moved;
        if (_footstepDistAccum < (walks ? 8.5f : 12.5f)) return false;
        _footstepDistAccum = 0;
        return true;
    }
}
