namespace Engine;

/// <summary>
/// Plays clips on the nodes below it, which it finds by name in any case, and blends one into the next (cross-fade). A clip that plays once stops at
/// its end, reads as not playing and leaves the bones in its last pose. A loop that is asked for again goes on where it is.
/// </summary>
public sealed partial class ClipPlayer : Component
{
    sealed class Players
    {
        public readonly List<ClipPlayer> All = [];

        public Players() => Loop.On(Phase.Animation, () =>
        {
            float seconds = Clock.Delta;
            for (int i = 0; i < All.Count; i++) All[i].Advance(seconds);
        });
    }

    readonly List<ClipState> _states = [], _playing = [];   // a body has many clips, of which one or two play
    readonly Dictionary<string, ClipState> _byName = new(StringComparer.OrdinalIgnoreCase);
    ClipState? _current, _queued;
    float _queuedFade, _fade, _fadeLength;
    bool _hasBegun;

    /// <summary>Off: it may stand still while nothing of it is in the picture. People, previews and companions run always.</summary>
    public bool RunsUnseen = true;

    const float LongFrame = 1 / 40f;   // seconds; where the frames are few, one sees each that is left out

    /// <summary>Who is small in the picture needs no new pose in each frame.</summary>
    public int FramesPerPose = 1;

    /// <summary>This frame has written the bones: only then may anything be added to their pose.</summary>
    public bool HasNewPose { get; private set; } = true;

    public IReadOnlyList<ClipState> States => _states;

    /// <summary>What was asked for last, while it plays.</summary>
    public ClipState? Current => _current is { IsEnabled: true } ? _current : null;

    public ClipState AddClip(string name, Clip clip)
    {
        if (_byName.Remove(name, out var old))
        {
            _states.Remove(old);
            Disable(old);
        }
        var state = new ClipState(name, clip);
        _states.Add(state);
        return _byName[name] = state;
    }

    /// <summary>Adds clips under their own names; one that is there already stays.</summary>
    public void AddMissing(IReadOnlyList<Clip> clips)
    {
        foreach (var clip in clips) if (!_byName.ContainsKey(clip.Name)) AddClip(clip.Name, clip);
    }

    public ClipState? State(string name) => _byName.GetValueOrDefault(name);

    /// <summary>A new clip is added under its own name.</summary>
    public ClipState StateOf(Clip clip) => State(clip.Name) ?? AddClip(clip.Name, clip);

    public bool IsPlaying => Current != null;
    public bool IsPlayingClip(string name) => State(name) is { IsEnabled: true };

    /// <summary>Plays this clip alone from now on. False when there is none of that name.</summary>
    public bool Play(string name) => CrossFade(name, 0);

    /// <summary>Goes over to a clip, also from the last pose of one that has ended; all others stop at the end of the fade.</summary>
    public bool CrossFade(string name, float seconds)
    {
        _queued = null;
        return State(name) is { } state && Begin(state, seconds);
    }

    /// <summary>The same when the current clip has ended; at once when none plays.</summary>
    public bool CrossFadeQueued(string name, float seconds)
    {
        if (State(name) is not { } state) return false;
        if (!IsPlaying) return Begin(state, seconds);
        (_queued, _queuedFade) = (state, seconds);
        return true;
    }

    bool Begin(ClipState state, float seconds)
    {
        if (state == _current && state is { IsEnabled: true, Loops: true })
        {
            if (seconds <= 0) EndFade();   // a fade under way goes on
            return true;
        }
        if (seconds > 0 && _current is { IsEnabled: false } ended && ended != state) Enable(ended, 1);
        if (!state.IsEnabled || !state.Loops) state.Time = 0;
        if (!state.IsEnabled) Enable(state, 0);
        foreach (var playing in _playing) playing.FadeFrom = playing.Weight;
        _hasBegun = true;
        _current = state;
        (_fade, _fadeLength) = (0, _playing.Count > 1 ? seconds : 0);
        if (_fadeLength <= 0) EndFade();
        return true;
    }

    void Enable(ClipState state, float weight)
    {
        (state.IsEnabled, state.Weight) = (true, weight);
        _playing.Add(state);
    }

    void Disable(ClipState state)
    {
        (state.IsEnabled, state.Weight) = (false, 0);
        _playing.Remove(state);
    }

    void EndFade()
    {
        _fadeLength = 0;
        for (int i = _playing.Count - 1; i >= 0; i--) if (_playing[i] != _current) Disable(_playing[i]);
        if (_playing.Count > 0) _playing[0].Weight = 1;
    }

    /// <summary>What it goes over to shows at once, with nothing left of what was before.</summary>
    public void SkipFade()
    {
        EndFade();
        WritePose();
    }

    /// <summary>Writes the pose of this moment to the bones, without waiting for the frame's turn.</summary>
    public void SampleNow() => WritePose();

    /// <summary>Writes a moment of what plays, for measuring. It goes on from where it is.</summary>
    /// <param name="share">0 is its beginning, 1 its end.</param>
    public void SampleAt(float share)
    {
        if (Current is not { } state) return;
        double now = state.Time;
        state.NormalizedTime = share;
        WritePose(alone: state);
        state.Time = now;
    }

    protected override void Enabled() => HostState<Players>.Value.All.Add(this);
    protected override void Disabled() => HostState<Players>.Value.All.Remove(this);

    void Advance(float seconds)
    {
        if (_current is not { IsEnabled: true }) return;
        if (_fadeLength > 0) AdvanceFade(seconds);
        bool hasEnded = false;
        foreach (var state in _playing)
        {
            state.Time += state.Speed * seconds;
            hasEnded |= state == _current && state.HasEnded;
        }

        // Who is not seen still takes the first and the last pose of a clip: nobody comes into view with arms stretched out.
        HasNewPose = _hasBegun || hasEnded || IsMyTurn(seconds) && (RunsUnseen || WasSeen());
        if (HasNewPose) WritePose();
        _hasBegun = false;
        if (hasEnded && _fadeLength <= 0) End(_current);
    }

    bool IsMyTurn(float seconds) => FramesPerPose == 1 || seconds > LongFrame || (Clock.Frame + Node.Id) % FramesPerPose == 0;

    /// <summary>The bones stay in its last pose, from which the next clip may fade.</summary>
    void End(ClipState state)
    {
        Disable(state);
        if (_queued is not { } next) return;
        _queued = null;
        Begin(next, _queuedFade);
    }

    void AdvanceFade(float seconds)
    {
        _fade += seconds;
        if (_fade >= _fadeLength)
        {
            EndFade();
            return;
        }
        float share = _fade / _fadeLength;
        foreach (var state in _playing)
            state.Weight = state == _current ? state.FadeFrom + (1 - state.FadeFrom) * share : state.FadeFrom * (1 - share);
    }
}
