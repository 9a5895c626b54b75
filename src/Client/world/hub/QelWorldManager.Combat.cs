/*
 * Keeps the moments of the last fighting and of the suit change, and the end of the protection,
 * and derives from them how long each lock still runs. Nothing counts down: the properties compare
 * a stored time with Clock.Now whenever they are read. The Notify methods stamp the times, and
 * Tick stamps them anew while the combat stance holds outside a safe zone.
 * ActivateReviveUntouchable starts the protection, and EndUntouchable, called from Tick, announces
 * its end.
 */
namespace Client;

// Times that the rules ask for: since the last blow, until the protection ends.
public sealed partial class QelWorldManager
{
    const double Never = -999, CombatLock = 20, TransportCombatLock = 21, JobSuitLock = 10;
    const float AggroForgottenWithin = 120;

    double _lastCombatActivityTime = Never, _lastDamageTakenTime = Never, _reviveUntouchableUntil = Never;
    internal double _jobSuitEquippedAt = Never;
    bool _wasReviveUntouchable;

    static float Left(double until) => (float)Math.Max(until - Clock.Now, 0);

    bool IsInCombatStance => Combat && Combat.IsInCombatStance;

    public bool IsInSafeZoneNow => IsWorldActive && QelWorldDatabase.IsInsideSafeZone(CurrentCity, _playerGo.Position);

    /// <summary>
    /// The safe zone outranks the stance. With the last blow at 100 and the clock at 112 this gives
    /// 12, so CombatLockRemaining is 8 and the transport lock 9.
    /// </summary>
    public float SecondsSinceLastCombat => IsInSafeZoneNow ? 999
        : IsInCombatStance ? 0
        : (float)Math.Max(Clock.Now - Math.Max(_lastCombatActivityTime, _lastDamageTakenTime), 0);

    public float CombatLockRemaining => IsInSafeZoneNow ? 0 : MathF.Max((float)CombatLock - SecondsSinceLastCombat, 0);
    public float TransportCombatLockRemaining => IsInSafeZoneNow ? 0 : MathF.Max((float)TransportCombatLock - SecondsSinceLastCombat, 0);

    /// <summary>After a revival or an arrival neither the player nor monsters can hit each other.</summary>
    public float ReviveUntouchableRemaining => Left(_reviveUntouchableUntil);
    public bool IsReviveUntouchable => ReviveUntouchableRemaining > 0.02f;

    /// <summary>He stands, and blows reach him.</summary>
    public bool CanPlayerBeFought => Stats && !Stats.IsDead && !IsReviveUntouchable;

    /// <summary>
    /// Without a played character or a suit the pattern fails and nothing is locked. A suit stamped
    /// at 50 leaves 3 seconds at 57.
    /// </summary>
    public float JobSuitActivationLockRemaining => CharData is { jobSuitId: > 0 } ? Left(_jobSuitEquippedAt + JobSuitLock) : 0;
    public bool IsJobSuitActivationLocked => JobSuitActivationLockRemaining > 0.02f;

    /// <summary>Pets don't tire.</summary>
    public float AttackPetFatigueRemaining => 0;

    void ForgetCombat() => _lastCombatActivityTime = _lastDamageTakenTime = Never;

    void RefreshStateIcons() => Hud.RequestStateIconsRefresh();

    public void NotifyCombatActivity(bool tookDamage)
    {
        if (IsInSafeZoneNow) return;
        _lastCombatActivityTime = Clock.Now;
        if (tookDamage) _lastDamageTakenTime = Clock.Now;
        RefreshStateIcons();
    }

    public void NotifyPlayerTookDamage(int dmg)
    {
        // A blow that does no damage neither restarts the locks nor breaks off a cast.
        if (dmg < 1) return;
        _lastCombatActivityTime = _lastDamageTakenTime = Clock.Now;
        Summoning.Cancel("Bị gián đoạn triệu hồi thú do dính sát thương!");
        ReturnCast.Cancel("Bị gián đoạn sử dụng bùa dịch chuyển do dính sát thương!");
        RefreshStateIcons();
    }

    public void ActivateReviveUntouchable(float seconds, bool isResurrection)
    {
        _wasReviveUntouchable = true;
        // A request for 0 seconds still protects for 1, and one for 60 ends after 30.
        _reviveUntouchableUntil = Clock.Now + Math.Clamp(seconds, 1, 30);
        ForgetCombat();
        if (isResurrection) ShowResurrection();
        // Walks backwards and checks the live count, so the index stays valid if the list shrinks
        // on the way. Unique bosses keep their aggro.
        for (int i = ActiveMobs.Count - 1; i >= 0 && i < ActiveMobs.Count; i--)
        {
            var monster = ActiveMobs[i];
            if (monster && !monster.IsUniqueBoss && Vector3.Distance(monster.Node.Position, _playerGo.Position) <= AggroForgottenWithin)
                monster.ClearAggro();
        }
        RefreshStateIcons();
    }

    void ShowResurrection()
    {
        bool isEurope = Races.IsEuropean(CharData?.race);
        QelEfpRuntime.SpawnPhaseEfp(isEurope ? "skill/europe/cleric_resurrection_rebirth_a.efp" : "skill/china/water_resurrection_effect_a.efp",
            _playerGo.Position + new Vector3(0, 2, 0), Quaternion.Identity, isEurope ? new(0.75f, 0.52f, 1) : new(1, 0.92f, 0.45f), 2.2f, _playerGo);
    }

    void EndUntouchable(double now)
    {
        // Tick calls this in every frame; the flag lets the sound and the message come once for
        // each protection.
        if (!_wasReviveUntouchable || now < _reviveUntouchableUntil) return;
        _wasReviveUntouchable = false;
        QelAudioManager.Instance.PlayBuffDisappear();
        Hud.ShowSystemFeed("Trạng thái Bất khả xâm phạm (5 giây) đã kết thúc.", "info", false);
        RefreshStateIcons();
    }
}
