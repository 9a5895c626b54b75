namespace Client;

// The weapon's own attack, again and again on the same monster.
public sealed partial class QelCombatSystem
{
    double _normalAtkCooldownEnd;
    Handle? _normalAtkCo;
    QelMonsterAI? _normalAtkTarget;
    readonly List<QelWeaponMirageRibbon> _activeNormalMirages = new(2);

    public bool IsNormalAttacking => _normalAtkCo is { IsRunning: true };
    public QelMonsterAI? NormalAttackTarget => _normalAtkTarget;

    /// <summary>
    /// True when a swing started or the player walks to the target. Ask as often as you like: it refuses until the last swing is over.
    /// </summary>
    public bool TryNormalAttack(QelMonsterAI? target)
    {
        if (!IsLiving(target) || IsCasting || IsDashing || Clock.Now < _normalAtkCooldownEnd) return false;
        var wm = QelWorldManager.Instance;
        if (!CanAct(wm) || wm.Stats.IsHardControlled || wm.PlayerCtrl.BlockIfInStall()) return false;
        if (IsPeace(wm))
        {
            ExplainPeace(wm);
            return false;
        }
        wm.Stats.IsSitting = false;
        wm.CancelReturnCast("Chiến đấu đã hủy cuộn giấy về thành.");
        if (!IsWithinReach(target)) WalkUpTo(target);
        else StartSwing(wm, target, ItemOf(wm.Stats.CharData.weaponId)?.typeId4 ?? 0);
        return true;
    }

    static float WeaponRange => GetEffectiveWeaponRange(ItemOf(PlayerData!.weaponId));

    /// <summary>Where somebody who walks up to a monster stops to strike.</summary>
    static float BlowDistance => MathF.Max(WeaponRange - 3, 6);

    /// <summary>Whether the weapon meets the monster from where the player stands, or after as many more steps.</summary>
    internal static bool IsWithinReach(QelMonsterAI target, float steps = 0) =>
        target.DistanceTo(QelWorldManager.Instance.PlayerCtrl.Node.Position) <= WeaponRange + 4 + steps;

    static void WalkUpTo(QelMonsterAI target)
    {
        var wm = QelWorldManager.Instance;
        wm.PlayerCtrl.ApproachTarget(target, BlowDistance, () => wm.Combat.TryNormalAttack(target));
    }

    void StartSwing(QelWorldManager wm, QelMonsterAI target, int weaponType)
    {
        wm.PlayerCtrl.CancelMovement();
        wm.PlayerCtrl.FaceTowards(target.Node.Position);
        bool openedFromStealth = LeaveStealth(wm);
        var stats = wm.Stats;
        var swing = new Swing(wm, target, weaponType, ResolveBasicAttackSkill(weaponType), ActiveImbue(stats));
        bool isSlowed = stats.HasBadStatus("frostbite") || stats.HasBadStatus("dull");
        var (cycleSec, prepSec) = SwingTimes.Of(swing.Attack, weaponType, stats.IsBerserkActive, isSlowed);
        _normalAtkCooldownEnd = Clock.Now + cycleSec;
        TouchCombatStance(MathF.Max(4.5f, cycleSec + 2.5f));
        CancelNormalAttackRoutine();
        _normalAtkTarget = target;
        _normalAtkCo = Routines.Start(this, CoExecuteNormalAttack(swing, openedFromStealth, prepSec, cycleSec));
    }

    public void CancelNormalAttack() => CancelNormalAttackRoutine();

    /// <summary>The next attack still waits for the end of the cycle that was begun.</summary>
    void CancelNormalAttackRoutine()
    {
        _normalAtkCo?.Stop();
        (_normalAtkCo, _normalAtkTarget) = (null, null);
        foreach (var trail in _activeNormalMirages)
            if (trail) trail.StopEmitting();
        _activeNormalMirages.Clear();
    }

    /// <summary>True when the player was hidden: the blow that follows comes out of stealth.</summary>
    internal static bool LeaveStealth(QelWorldManager wm)
    {
        var stats = wm.Stats;
        if (stats.ActiveBuffs.RemoveAll(buff => buff.Skill is { IsStealth: true }) == 0) return false;
        QelEfpRuntime.ClearStealthVisual(wm);
        stats.Recalculate();
        return true;
    }
}
