/*
 * Chooses the clip for a named state from what the model has. ClipFor maps the state to a chain of
 * candidates: actions of the weapon's group, then of the default group, then clips by name; First
 * takes the earliest that exists. Only the steps also yield a ground speed, which StepClip fills
 * in where the model gives none. PlayActionState calls this with a group already resolved for the
 * model, and has its own fallbacks when null comes back.
 */
namespace Client;

// The clip for each state. Many models lack some, so each has others to fall back on.
public sealed partial class QelCharacterAssembler
{
    /// <summary>Played once, to be seen by others. Each has a clip of its own name.</summary>
    public static bool IsGesture(string state) =>
        state is "greeting" or "cheer" or "laugh" or "dance" or "applaud" or "courtesy" or "sob" or "nod" or "refuse" or "salute";

    /// <summary>
    /// The state must be in lower case, since the switch compares exactly, and _meta must be set,
    /// since Named reads it unchecked. Null means that no candidate exists or the state is unknown.
    /// </summary>
    Clip? ClipFor(string state, string group, out float walkSpeed)
    {
        // Walk and run overwrite this; other states leave it at 0.
        walkSpeed = 0;
        return state switch
        {
            "idle" => IdleClip(group),
            "battle_idle" => BattleIdleClip(group),
            "walk" => StepClip(group, 1, out walkSpeed, "walk"),
            "run" => StepClip(group, 7, out walkSpeed, "run", "walk"),
            "skill" => First(Exact(group, 26, 27), Exact(Default, 26), AttackClip(group)),
            "attack" => AttackClip(group),
            "sit" or "sitbreath" => First(Own(group, 14), Named("sitbreath"), Exact(Default, 13), Named("sit", "rest")),
            "sitground" => First(Own(group, 13), Named("sitground"), Exact(Default, 14), Named("sit")),
            "sitstand" => First(Own(group, 15), Named("sitstand"), Exact(Default, 0), Named("standcity")),
            "vendor" or "stall" =>
                First(Exact(Default, 80), Named(IsFemale ? "chinawoman_vendor01" : "chinaman_vendor01", "vendor01", "vendor")),
            "die" => First(Own(group, 4), Named("die", "dead")),
            "downdie" => First(Own(group, 66), Exact(Default, 4), Named("die")),
            "hit" => First(Own(group, 3), Named("benormalhit", "damage", "hit")),
            "hard_hit" => First(Own(group, 9), Exact(Default, 3), Named("behardhit")),
            "block" => First(Own(group, 22), Named("blocking")),
            "down" => First(Own(group, 62), Exact(Default, 9)),
            "downwait" => First(Own(group, 63), Exact(Default, 62)),
            "downdamage" => First(Own(group, 64), Exact(Default, 63)),
            "downup" => First(Own(group, 24), Exact(Default, 15, 6)),
            "stun" => First(Own(group, 79), Named("stun"), Exact(Default, 6)),
            "pickup" => First(Own(group, 38), Named("pickup")),
            "ride_idle" => Named("cart_stand01", "cart_stand"),
            "ride_walk" or "ride_run" => Named("cart_walk", "cart_stand01"),
            "zuzazo_idle" => Named(IsFemale ? "zuzazo1_woman_stand" : "zuzazo1_man_stand", "zuzazo1_"),
            "zuzazo_run" => FindZuzazoRunClip(),
            "zuzazo_shot" => Named(IsFemale ? "zuzazo1_woman_shot" : "zuzazo1_man_shot", "zuzazo1_"),
            "avatar_fly" when IsFemale => Named("chinawoman_kangsi_runforward", "woman_avatar_fly", "avatar_fly"),
            "avatar_fly" => Named("man_avatar_fly", "avatar_fly"),
            _ => IsGesture(state) ? Named(state) : null,
        };
    }

    /// <summary>With a bow or two axes one falls, sits and picks up otherwise than with a sword.</summary>
    Clip? Own(string group, int actionId) => First(Exact(group, actionId), Exact(Default, actionId));

    /// <summary>
    /// The arguments are all looked up before this runs, so a chain costs its full length even if
    /// the first clip is there.
    /// </summary>
    static Clip? First(params ReadOnlySpan<Clip?> clips)
    {
        foreach (var clip in clips) if (clip) return clip;
        return null;
    }

    /// <summary>Some weapons have no quiet stand of their own, or only that of a merchant: their holders stay on guard.</summary>
    Clip? IdleClip(string group)
    {
        // Exact looks in this group alone, so a missing stand shows here as null and is not
        // covered up by the default group's.
        var quiet = Exact(group, 0);
        bool staysOnGuard = group.ToLowerInvariant() is "harf" or "twohand_staff" or "onehand_staff" or "dagger" or "dual_axe";
        // A dagger whose action 0 is missing or is the merchant's stand takes action 6; if that is
        // missing too, the merchant's stand is kept.
        if (staysOnGuard && (!quiet || quiet.Name.Has("merchant_standcity"))) quiet = First(Exact(group, 6), quiet);
        if (quiet) return quiet;
        // For a bow the guard comes last, behind the common quiet stands; for the groups below it
        // comes before them.
        if (group.Is("bow")) return First(Named("standcity"), _meta.GetActionClip(Default, 0), Exact(group, 6));
        if (group.Is("onehand_sword")) quiet = Exact("dual_axe", 6);
        return First(quiet, Exact(group, 6), Named("standcity"), _meta.GetActionClip(Default, 0), Named("pose"));
    }

    Clip? BattleIdleClip(string group)
    {
        // Action 6 is the guard. A one-hand sword borrows it from the axes before the default
        // group is tried.
        var guard = Exact(group, 6);
        if (!guard && group.Is("onehand_sword")) guard = Exact("dual_axe", 6);
        return First(guard, Exact(Default, 6), Exact(group, 0), Named("standbattle"), _meta.GetActionClip(Default, 0));
    }

    /// <summary>
    /// A draw below 0.5 asks for action 2, otherwise for 5. If the group has only one of them, the
    /// second candidate finds it whatever was drawn.
    /// </summary>
    Clip? AttackClip(string group) => First(Exact(group, Rng.Value < 0.5f ? 2 : 5), Exact(group, 2, 5), Named("attack", "atk"));

    Clip? StepClip(string group, int actionId, out float walkSpeed, params ReadOnlySpan<string> names)
    {
        // Each search resets both results, so a failed one leaves no clip and speed 0 behind for
        // the names to build on.
        if (!FindExactActionEntry(group, actionId, out var clip, out walkSpeed) && !FindExactActionEntry(Default, actionId, out clip, out walkSpeed))
            clip = Named(names);
        if (walkSpeed > 0.01f || !clip) return clip;
        // The first name tells which step was asked for, so names must not be empty. A "run"
        // served by the clip "walk" still gets a running speed, not 17.
        walkSpeed = names[0] == "walk" ? 17 : clip.Name.Has("europe") ? 40 : UsualRunSpeed;
        return clip;
    }

    Clip? FindZuzazoRunClip()
    {
        if (IsFemale) return Named("zuzazo1_woman_run", "123123", "zuzazo1_woman_stand");
        var run = Named("zuzazo1_man_run");
        // The name "Anim" alone is not telling enough, so the length must also lie between 4.45
        // and 5.15.
        if (!run) run = _meta.clips.Find(clip => clip.Name == "Anim" && MathF.Abs(clip.Length - 4.8f) <= 0.35f);
        return run ? run : Named("zuzazo1_man_stand");
    }
}
