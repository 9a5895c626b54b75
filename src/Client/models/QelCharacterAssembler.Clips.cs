namespace Client;

// The player of the body's clips.
public sealed partial class QelCharacterAssembler
{
    [AllowNull] ClipPlayer _legacyAnim;

    bool EnsureLegacyAnimationComponent()
    {
        if (!_charRoot) return false;
        if (!_legacyAnim) _legacyAnim = _charRoot.GetOrAdd<ClipPlayer>();
        return true;
    }

    /// <summary>A clip that plays once begins anew, a loop goes on where it is.</summary>
    void PlayClipInternal(Clip? clip, bool loop, float crossFade, float speed)
    {
        if (!clip || !EnsureLegacyAnimationComponent()) return;
        FreeHandsFor(clip);
        var state = _legacyAnim.StateOf(clip);
        (state.Loops, state.Speed) = (loop, Math.Clamp(speed, 0.4f, 2.2f));
        _legacyAnim.CrossFade(clip.Name, crossFade > 0.01f && _legacyAnim.IsPlaying ? crossFade : 0);
    }

    /// <summary>Plays a loop whose pose shows at once, with nothing left of what was before.</summary>
    public void PlayClip(Clip? clip)
    {
        if (!clip || !EnsureLegacyAnimationComponent()) return;
        ForgetActions();
        ForgetStatus();
        StartPose(clip);
        ApplyHandGripsAndPinSockets();
    }

    void StartPose(Clip clip)
    {
        PlayClipInternal(clip, loop: true, crossFade: 0, speed: 1);
        _legacyAnim.SampleNow();
    }

    /// <summary>Something plays that ends by itself.</summary>
    public bool IsPlayingOneShotClip => _legacyAnim && _legacyAnim.Current is { Loops: false };

    /// <summary>1 until the next clothes; more for somebody far away.</summary>
    public int FramesPerPose
    {
        set
        {
            if (_legacyAnim) _legacyAnim.FramesPerPose = value;
        }
    }

    /// <summary>How fast the legs go, 1 as they were drawn.</summary>
    public void SetLocomotionSpeedScale(float scale)
    {
        if (_legacyAnim && _legacyAnim.Current is { } state) state.Speed = Math.Clamp(scale, 0.45f, 1.5f);
    }

    /// <summary>Where the steps are, for their sounds.</summary>
    public bool TryGetLocomotionCycle(out string clipName, out float normalizedTime, out float clipLengthSec)
    {
        (clipName, normalizedTime, clipLengthSec) = ("", 0, 0);
        if (!_legacyAnim || _curLocomotionClipName.Length == 0) return false;
        if (_legacyAnim.State(_curLocomotionClipName) is not { IsEnabled: true } state) return false;
        (clipName, normalizedTime, clipLengthSec) = (_curLocomotionClipName, state.NormalizedTime, state.Length);
        return true;
    }

    /// <summary>Stops every movement where it is. Repeat it while it lasts: what has begun since then stops too.</summary>
    public void SetAnimFrozen(bool frozen)
    {
        if (!frozen && !_animFrozen) return;
        _animFrozen = frozen;
        if (!_legacyAnim) return;
        foreach (var state in _legacyAnim.States) state.Speed = frozen ? 0 : 1;
    }
}
