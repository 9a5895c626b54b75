using static Client.EffectFamily;

namespace Client;

// How long it plays, and how it comes and goes.
public sealed partial class QelEfpGraphInstance
{
    const float LongestFadeIn = 1.5f, LongestFadeOut = 2;

    float _elapsed, _totalDur = 1, _expireAfter, _fadeInSec, _fadeOutSec, _manualFadeOutStart = -1, _manualFadeOutDur;
    bool _detachedFromMover;

    bool HasExpiry => _expireAfter > NoExpiry;
    bool IsFadingOut => _manualFadeOutStart >= 0;

    bool IsOver => IsFadingOut && _elapsed - _manualFadeOutStart >= _manualFadeOutDur
        || !_loop && _elapsed >= _totalDur || HasExpiry && _elapsed >= _expireAfter;

    public float ConfiguredFadeOutSec => _fadeOutSec;

    public void SetFadeMs(int fadeInMs, int fadeOutMs) =>
        (_fadeInSec, _fadeOutSec) = (Math.Clamp(fadeInMs / 1000f, 0, LongestFadeIn), Math.Clamp(fadeOutMs / 1000f, 0, LongestFadeOut));

    Stack<QelEfpGraphInstance>? _waiting;
    int _mostWaiting;

    /// <summary>After its end it waits there for <see cref="PlayAgain"/>, if there is room.</summary>
    internal void WaitsIn(Stack<QelEfpGraphInstance> waiting, int most)
    {
        if (!Is(WizardBlizzard)) (_waiting, _mostWaiting) = (waiting, most);   // a blizzard is made for its place
    }

    internal void PlayAgain(Node? carrier, Vector3 place, Quaternion turn, float seconds)
    {
        Node.SetLocalPose(place, turn, Vector3.One);
        if (carrier) Node.SetParent(carrier);
        (_elapsed, _expireAfter, _manualFadeOutStart, _detachedFromMover) = (0, ExpiryAfter(seconds), -1, false);
        (_leaves, _feltAt) = (null, null);
        foreach (var (_, sheet) in _sheets) sheet.Opacity = null;   // of whoever carried it before
        foreach (var it in _items)
        {
            it.LastCycleIdx = NeverBorn;
            if (it.Trail) it.Trail.IsEmitting = true;
        }
        UpdateVisuals(0);
        Node.SetActive(true);
    }

    float ExpiryAfter(float seconds) => _loop && seconds > 0.1f ? seconds : 0;

    /// <summary>Ends it at once.</summary>
    internal void Leave()
    {
        if (_waiting == null || _waiting.Count >= _mostWaiting) Destroy(Node);
        else
        {
            Node.SetActive(false);
            Node.SetParent(null);
            _waiting.Push(this);
        }
    }

    /// <summary>Does nothing while it fades out already.</summary>
    public void BeginFadeOut(float durSec)
    {
        if (IsFadingOut) return;
        _manualFadeOutStart = _elapsed;
        _manualFadeOutDur = MathF.Max(durSec, 0.08f);
        if (!Is(EarthCastFoot)) return;
        _manualFadeOutDur = Math.Clamp(durSec, 0.16f, 0.35f);
        if (HasExpiry) _expireAfter = MathF.Max(_expireAfter, _elapsed + _manualFadeOutDur);
    }

    /// <summary>Cuts it loose from its projectile: trails run out, everything else goes.</summary>
    public void DetachForTrailFade(float trailFadeSec)
    {
        _detachedFromMover = true;
        foreach (var it in _items) if (it.Trail) it.Trail.IsEmitting = false;
        float seconds = MathF.Max(trailFadeSec, 0.18f);
        if (HasExpiry) _expireAfter = MathF.Max(_expireAfter, _elapsed + seconds + 0.05f);
        BeginFadeOut(seconds);
    }

    /// <summary>A looping effect ends after so many seconds from now; 0.1 or less changes nothing.</summary>
    public void RefreshExpiry(float remainingSec)
    {
        if (_loop && remainingSec > 0.1f) _expireAfter = _elapsed + remainingSec;
    }

    internal float ComputeGlobalFadeAlpha(float t)
    {
        float alpha = _fadeInSec > 0.01f && t < _fadeInSec ? t / _fadeInSec : 1;
        if (IsFadingOut) return alpha * (1 - Math.Clamp((t - _manualFadeOutStart) / MathF.Max(_manualFadeOutDur, 0.05f), 0, 1));
        if (_fadeOutSec <= 0.01f || _loop && !HasExpiry) return alpha;
        float end = HasExpiry ? _expireAfter : _totalDur;
        return t > end - _fadeOutSec ? alpha * Math.Clamp((end - t) / _fadeOutSec, 0, 1) : alpha;
    }
}
