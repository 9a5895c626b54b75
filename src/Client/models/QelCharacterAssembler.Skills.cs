namespace Client;

// Blows and skills, by the numbers that the game's data gives them.
public sealed partial class QelCharacterAssembler
{
    /// <summary>Plays the clip of an action, faster if it must end in time. Returns how long it takes; 0 when nothing plays.</summary>
    /// <param name="aniGroup">The skill's own group of clips; empty for the weapon's.</param>
    /// <param name="targetMaxDur">Seconds, 0 for as long as it takes.</param>
    public float PlaySkillAction(string? aniGroup, int actionId, int weaponId, bool loop = false, float crossFade = 0.08f, float targetMaxDur = 0)
    {
        if (!_charRoot || !_meta || _animFrozen) return 0;
        if (_isMountedOffsetActive)
        {
            PlayActionState("ride_idle", 0, true, 0.08f);
            return 0.45f;
        }
        string weaponGroup = GroupOfWeapon(weaponId);
        string group = string.IsNullOrEmpty(aniGroup) ? weaponGroup : ResolveEffectiveActionGroup(aniGroup);
        var clip = actionId > 0 ? ActionClip(group, weaponGroup, actionId) : null;
        if (!clip) clip = First(Exact(group, 26, 27, 2), Exact(weaponGroup, 26, 27, 2, 5), Exact(Default, 26, 2));
        if (!clip) return 0;
        ForgetActions();
        _curActionStateName = "skill";
        float length = MathF.Max(clip.Length, 0.25f), speed = 1;
        if (targetMaxDur > 0.25f && !loop && length > targetMaxDur) speed = Math.Clamp(length / targetMaxDur, 1, 1.85f);
        OpenMouth(0.62f, Math.Clamp(length / speed * 0.55f, 0.3f, 0.72f));
        PlayClipInternal(clip, loop, crossFade, speed);
        return length / speed;
    }

    Clip? ActionClip(string group, string weaponGroup, int id)
    {
        var clip = First(Exact(group, id), Exact(weaponGroup, id));
        if (!clip && !weaponGroup.Is(Default) && id is 2 or 5 or 16 or 17) clip = Exact(weaponGroup, 2, 5);
        if (!clip) clip = Exact(Default, id);
        if (clip) return clip;
        int partner = id switch
        {
            26 => 27,
            27 => 26,
            40 => 41,
            41 => 40,
            91 => 92,
            92 => 91,
            _ => 0,
        };
        return partner == 0 ? null : First(Exact(group, partner), Exact(weaponGroup, partner), Exact(Default, partner));
    }
}
