namespace Client;

// What every step of a cast can show, play and say.
sealed partial class SkillCast
{
    Color HitColor => QelVfxPlayer.ParseHexColor(sk.hitColorHex, _color);

    static Vector3 Up(float height) => new(0, height, 0);

    void Toast(string text) => QelCombatSystem.Tell(wm, text);

    static void Sound(string name, float volume) => QelAudioManager.Instance.PlaySfx(name, volume);

    void Shout(string kind, float volume) =>
        QelAudioManager.Instance.PlayCharVoice(_hero.charRefId, _hero.race, _hero.gender, kind, critical: false, volume);

    void Shake(float seconds)
    {
        if (sk.shakeCam > 0 && wm.WorldCam) wm.WorldCam.TriggerShake(0.42f * sk.shakeCam, seconds);
    }

    /// <summary>Returns how long the movement takes.</summary>
    float Move(int action, bool loop, float crossFade) =>
        _figure ? _figure.PlaySkillAction(sk.aniGroup, action, _hero.weaponId, loop, crossFade) : _releaseLength;

    /// <summary>Returns false where the game has no such effect.</summary>
    bool Efp(string path, Vector3 at, Color tint, Quaternion? turned = null, Node? follow = null, float life = 0) =>
        QelEfpRuntime.SpawnPhaseEfp(path, at, turned ?? Quaternion.Identity, tint, life, follow);

    /// <summary>The effect, or a plain flash on the ground where the game has none.</summary>
    void Burst(string path, Vector3 ground, Vector3 up, Color tint, bool isAoe = false, Quaternion? turned = null, Node? follow = null) =>
        QelCombatSystem.SpawnOrImpact(sk, path, ground, turned ?? Quaternion.Identity, tint, follow, isAoe: isAoe, up: up);

    /// <summary>The same in the colour of the cast, for so many seconds.</summary>
    void ShowAt(string efp, Vector3 place, float life, bool isAoe = false, Node? follow = null) =>
        QelCombatSystem.SpawnOrImpact(sk, efp, place, Quaternion.Identity, _color, follow, life, isAoe: isAoe);

    /// <summary>All effects that the skill's data have for a phase. Returns their number.</summary>
    int Show(string phase, float seconds, Color tint, bool casterOnly = false, bool skipIfBuffShowsIt = false,
        Node? root = null, Vector3? place = null) =>
        combat.SpawnPhaseEvents(wm, sk, phase, tint, seconds, customRoot: root, customWorldPos: place, skipIfSameAsBuffLoop: skipIfBuffShowsIt,
            alreadyPlayedSfx: sk.sfxHit, casterFollowOnly: casterOnly);

    /// <summary>The release of a skill for the player himself, without what its buff goes on showing. Returns the number of effects.</summary>
    int ShowOnSelf(Color shotTint, float shotSeconds = 1.05f) =>
        Show("SHOT", shotSeconds, shotTint, casterOnly: true, skipIfBuffShowsIt: true)
        + Show("ACT_S", 1.05f, HitColor, skipIfBuffShowsIt: true) + Show("ACT_OS", 1.05f, HitColor, skipIfBuffShowsIt: true);

    /// <summary>Effects round the caster that come with the strike.</summary>
    void ShowCasterEvent(QelSkillEffectEvent ev) => QelEfpRuntime.SpawnSkillEffectEvent(wm, ev, _color, 0, loop: false);

    /// <summary>Shows the skill's damage on whoever is hit.</summary>
    Action<QelMonsterAI> Mark(Color tint, Quaternion? turned = null) =>
        monster => Efp(sk.damageEfp, monster.MetFrom(Player.Position), tint, turned);
}
