namespace Client;

/// <summary>
/// The movements of one creature, by what it does: "run", "hit", "downwait". Models name theirs differently and many lack some, so each has others
/// to fall back on.
/// </summary>
sealed class MonsterClips
{
    /// <summary>"#7" is the game's action of that number, "=down" the name that means just this, anything else a part of a name.</summary>
    static readonly Dictionary<string, string[]> Own = new()
    {
        ["stand"] = ["#0", "stand"], ["walk"] = ["#1", "walk", "move"], ["run"] = ["#7", "run", "walk"],
        ["attack"] = ["#3", "#2", "attack", "atk"], ["attack01"] = ["attack01", "#2", "attack"],
        ["attack02"] = ["attack02", "#4", "attack01", "attack"],
        ["attack03"] = ["attack03", "#5", "attack01", "attack"], ["hit"] = ["damage", "hit"], ["die"] = ["die", "dead"],
        ["down"] = ["=down", "damage", "#0", "stand"], ["downwait"] = ["=downwait", "=down"],
        ["downdamage"] = ["=downdamage", "=downwait", "damage", "hit"], ["downup"] = ["=downup", "#0", "stand"],
    };

    const string Others = "";   // whatever has no row

    static readonly Dictionary<string, string[]> Riders = new()
    {
        ["stand"] = ["stand01", "#0", "stand"], ["walk"] = ["walk", "#1"], ["run"] = ["run", "#7", "walk"],
        ["attack"] = ["attack01", "attack"], ["attack01"] = ["attack01", "attack"], ["attack02"] = ["attack02", "attack01", "attack"],
        ["attack03"] = ["attack03", "attack02", "attack01", "attack"], ["hit"] = ["damage01", "damage"], ["die"] = ["die"],
        ["down"] = ["damage02", "damage01", "damage"], ["downwait"] = ["damage02", "stand01"], [Others] = ["stand01", "#0"],
    };

    readonly QelModelMetadata _notes;
    readonly Dictionary<string, string[]> _names;
    readonly Dictionary<string, (ClipState State, float GroundSpeed)> _found = [];

    public readonly ClipPlayer Player;

    MonsterClips(Node model, QelModelMetadata notes, bool isRider)
    {
        (_notes, _names, Player) = (notes, isRider ? Riders : Own, model.GetOrAdd<ClipPlayer>());
        Player.RunsUnseen = false;
        Player.AddMissing(notes.clips);
    }

    /// <summary>Null for a model that doesn't move.</summary>
    public static MonsterClips? Of(Node model, bool isRider = false)
    {
        var notes = model.Get<QelModelMetadata>();
        return notes && notes.clips.Count > 0 ? new(model, notes, isRider) : null;
    }

    /// <param name="hint">What the creature does.</param>
    /// <param name="groundSpeed">Where the clip's steps fit the ground; 0 when it has none, or nobody knows.</param>
    public ClipState For(string hint, out float groundSpeed)
    {
        if (!_found.TryGetValue(hint, out var found)) _found[hint] = found = Find(hint);
        groundSpeed = found.GroundSpeed;
        return found.State;
    }

    (ClipState, float) Find(string hint)
    {
        Clip? clip = null;
        foreach (string name in _names.GetValueOrDefault(hint) ?? _names.GetValueOrDefault(Others) ?? [])
        {
            clip = name[0] switch
            {
                '#' => _notes.GetActionClip("default", name[1] - '0'),
                '=' => FindExactSubClip(name[1..]),
                _ => _notes.FindClip(name),
            };
            if (clip) break;
        }
        if (!clip) clip = _notes.clips[0];
        return (Player.StateOf(clip), _notes.GroundSpeedOf(clip.Name));
    }

    Clip? FindExactSubClip(string kind) => _notes.clips.Find(c => MeansJust(kind, c.Name.ToLowerInvariant()));

    internal static bool MeansJust(string kind, string name) => kind switch
    {
        "down" => !name.HasAny(["die", "wait", "damage", "up"]) && (name.EndsWith("_down") || name.Contains("_down_rm") || name.Contains("_down.")),
        _ => name.Contains(kind) || name.Contains(kind.Insert(4, "_")),   // "downup" or "down_up"
    };

    /// <summary>All clips stand still, or go on.</summary>
    public void Freeze(bool frozen)
    {
        foreach (var state in Player.States) state.Speed = frozen ? 0 : 1;
    }
}
