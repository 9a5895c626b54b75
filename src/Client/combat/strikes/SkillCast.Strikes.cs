namespace Client;

// Families of skills that strike in a way of their own. Those that are over at once, and those that something carries to its target, let the cast go
// on; the others make it wait.
sealed partial class SkillCast
{
    /// <summary>Walls and the families that strike in a way of their own. False for every other skill.</summary>
    /// <param name="rest">What goes on over several frames; the cast waits for it. It ends by itself when the player dies.</param>
    bool TryStrike(out IEnumerator<Wait>? rest)
    {
        rest = null;
        if (sk.subKind == "wall") combat.ApplyBuffEntry(wm, sk);
        else if (isColdBingpanCast) StrikeIceTrail();
        else if (isColdGigongsulCast) StrikeColdSky();
        else if (isLightChundungCast) StrikeLightning();
        else if (isFireGigongsulCast) StrikeFire();
        else if (isWizardColdBoltCast) rest = StrikeColdBolts();
        else if (isWizardColdManaDryCast) StrikeManaDry();
        else if (isWizardColdAreaCast) StrikeColdArea();
        else if (isWizardFireBoltCast) StrikeFireBolt();
        else if (isWizardFireMeteorCast) StrikeMeteor();
        else if (isWizardFireTrapCast) LayFireTrap();
        else if (isWizardFireSprayCast) rest = StrikeFireSpray();
        else if (isWizardFireDetectCast) StrikeFireDetection();
        else if (isWizardLightBoltCast) StrikeChainLightning();
        else if (isWizardLightUntouchCast) StrikeUntouch();
        else if (isWizardLightAreaCast) rest = StrikeLightArea();
        else if (isWarlockDarkDotCast) StrikeCurse();
        else if (isWarlockRazeCast) StrikeRaze();
        else if (isWaterCancelCast) StrikeWaterCancel();
        else return false;
        return true;
    }

    Color HitColor => QelVfxPlayer.ParseHexColor(sk.hitColorHex, fxCol);
    IEnumerable<QelSkillEffectEvent> ShotEvents => sk.effectEvents.Where(ev => ev.phase.Is("SHOT"));

    /// <summary>Where the target stands; without one, a place before the player, the farther the skill reaches the farther.</summary>
    Vector3 StrikePoint(float share = 0.55f, float most = 95, float least = 35) => IsLiving(target)
        ? target.Node.Position
        : Player.Position + wm.PlayerCtrl.VisualForward * Math.Clamp(sk.range * share, least, most);

    Vector3 AimAt(Vector3 place) => FlatWay.Of(place - Player.Position, wm.PlayerCtrl.VisualForward);

    /// <summary>The first one if it lives, then those that the skill's shape reaches.</summary>
    List<QelMonsterAI> Victims(QelMonsterAI? first, Vector3 center, Vector3 aim, float radius, int most = int.MaxValue)
    {
        List<QelMonsterAI> victims = IsLiving(first) ? [first] : [];
        foreach (var monster in QelCombatSystem.CollectAoeTargets(wm, sk, first, Player.Position, center, aim, radius, out _))
            if (victims.Count < most && IsLiving(monster)) victims.Add(monster);
        return victims;
    }

    static Vector3 Up(float height) => new(0, height, 0);

    bool Efp(string path, Vector3 at, Color tint, Quaternion? turned = null, Node? follow = null, float life = 0) =>
        QelEfpRuntime.SpawnPhaseEfp(path, at, turned ?? Quaternion.Identity, tint, life, follow);

    /// <summary>The effect, or a plain flash on the ground where the game has none.</summary>
    void Burst(string path, Vector3 ground, Vector3 up, Color tint, bool isAoe = false, Quaternion? turned = null, Node? follow = null) =>
        QelCombatSystem.SpawnOrImpact(sk, path, ground, turned ?? Quaternion.Identity, tint, follow, isAoe: isAoe, up: up);

    /// <summary>Shows the skill's damage on whoever is hit.</summary>
    Action<QelMonsterAI> Mark(Color tint, Quaternion? turned = null) =>
        monster => Efp(sk.damageEfp, monster.MetFrom(Player.Position), tint, turned);

    static void Sound(string name, float volume) => QelAudioManager.Instance.PlaySfx(name, volume);

    void Shake(float seconds)
    {
        if (sk.shakeCam > 0 && wm.WorldCam) wm.WorldCam.TriggerShake(0.42f * sk.shakeCam, seconds);
    }

    /// <summary>Effects round the caster that come with the strike.</summary>
    void ShowCasterEvent(QelSkillEffectEvent ev) => QelEfpRuntime.SpawnSkillEffectEvent(wm, ev, fxCol, 0, loop: false);

    /// <summary>Wakes the monster and tries to lay a status on it.</summary>
    void Curse(QelMonsterAI monster, string status, float seconds)
    {
        QelCombatSystem.Provoke(wm, sk, monster);
        TryAfflict(monster, status, seconds, usualChance: 80);
    }

    /// <summary>Who resists says so.</summary>
    /// <param name="usualChance">In percent, for skills without one of their own.</param>
    void TryAfflict(QelMonsterAI monster, string status, float seconds, int usualChance, int dps = 0)
    {
        if (!IsLiving(monster)) return;
        if (Blows.Hits(sk.StatusChanceOr(usualChance)))
            QelCombatSystem.Afflict(wm, monster, status, seconds, dps, MagnitudeOf(status));
        else QelVfxPlayer.SpawnTz4HitCount(monster.Node.Position + Up(20), 0, QelVfxPlayer.QelHitCountKind.Resist);
    }

    /// <summary>How strong a status is, out of the field of the skill that stands for it.</summary>
    int MagnitudeOf(string status) => status switch
    {
        "parry_down" or "blind" or "decay" or "weaken" => sk.debuffFlatValue,
        "impotent" => sk.debuffAtkPct,
        "division" => sk.debuffPhyDefPct,
        _ => 0,
    };
}
