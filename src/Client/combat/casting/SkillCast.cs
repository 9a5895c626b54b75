namespace Client;

/// <summary>
/// One cast of a skill: the set-up, the cast itself, its price, the release, and the rest until the player may act again. It ends early, without
/// price and release, when the player dies. What a release hands to projectiles and traps may be called after the cast.
/// </summary>
sealed partial class SkillCast(QelCombatSystem combat, QelWorldManager wm, QelSkillDef sk, int mpCost, QelMonsterAI? target)
    : CastPlan(sk, wm.Stats.IsBerserkActive)
{
    readonly QelSavedCharacter _hero = wm.Stats.CharData;
    readonly QelCharacterAssembler? _figure = wm.PlayerCtrl.Assembler;
    readonly Color _color = QelVfxPlayer.ParseHexColor(sk.castColorHex, new(1, 0.8f, 0.32f));

    float _length, _time;
    QelWeaponMirageRibbon? _trail;

    /// <summary>The length of the release's movement, which the player finishes before the cast is over.</summary>
    float _releaseLength = 0.45f;

    /// <summary>Somebody died between two blows, and nobody else was near.</summary>
    bool _isCutShort;

    static bool IsLiving([NotNullWhen(true)] QelMonsterAI? monster) => QelCombatSystem.IsLiving(monster);

    /// <summary>The world still stands and the player lives. Asked after every wait: else the cast is over.</summary>
    bool CanGoOn => QelCombatSystem.CanAct(wm);

    bool HasWorld => QelCombatSystem.HasWorld(wm);

    Node Player => wm.PlayerCtrl.Node;

    public IEnumerator<Wait> Run()
    {
        (int Skill, QelMonsterAI? Target) next = default;
        try
        {
            yield return Wait.For(Phases());
        }
        finally
        {
            next = combat.TakeQueued();
            CleanUp();
        }
        if (next.Skill > 0) combat.TryCastSkill(next.Skill, next.Target, silent: false);
    }

    IEnumerator<Wait> Phases()
    {
        SetUp();
        BeginMoving();
        Announce();
        GetReady();
        for (bool isFirst = true; _time < _length; isFirst = false)
        {
            if (!CanGoOn || !HoldsRightWeapon()) yield break;
            GoOn(isFirst);
            yield return Wait.Frame;
        }
        if (!CanGoOn) yield break;
        EndCast();
        if (sk.subKind == "charge")
        {
            yield return Wait.For(combat.CarryAway(Charge()));
            if (!CanGoOn) yield break;
        }
        combat.Pay(wm, sk, mpCost);
        BeginRelease();
        yield return Wait.For(Release());
        float rest = Recovery(_releaseLength, _isCutShort);
        if (rest > 0 && CanGoOn) yield return Wait.Seconds(rest);
    }

    /// <summary>It can be changed during the cast. Tells so.</summary>
    bool HoldsRightWeapon()
    {
        if (combat.ValidateWeaponAndShield(sk, out string problem)) return true;
        Toast(problem);
        return false;
    }

    void SetUp()
    {
        var stats = wm.Stats;
        stats.IsSitting = false;
        combat.BeginCast(sk.name);
        combat._stealthOpenerActive = !sk.IsStealth && sk.subKind != "teleport"
            && QelCombatSystem.LeaveStealth(wm) && sk is { skillType: "attack", isMagic: false };
        if (sk.skillType is "buff" or "imbue") QelCombatSystem.RemoveSameFamilyBuffs(wm, sk, refreshVisuals: true);
        if (IsLiving(target) && sk.skillType is "attack" or "debuff") FaceTarget();
        if (sk.hideWeapon) HideWeapons(true);
        combat.CleanupCastEfxs();
        _length = CastSeconds();
        if (sk.skillType is "attack" or "debuff") combat.TouchCombatStance(_length + 4.5f);
    }

    void FaceTarget()
    {
        if (IsLiving(target)) wm.PlayerCtrl.FaceTowards(target.Node.Position);
    }

    void HideWeapons(bool hidden)
    {
        if (_figure) _figure.SetWeaponsTemporarilyHidden(hidden);
    }

    void CleanUp()
    {
        if (_trail) _trail.StopEmitting();
        combat.CleanupCastEfxs();
        combat._stealthOpenerActive = false;
        if (sk.hideWeapon || act == Act.PiercingSpear) HideWeapons(false);
        if (wm && wm.Stats) wm.Stats.Recalculate();
        combat.EndCast();
    }
}
