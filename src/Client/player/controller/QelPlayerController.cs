namespace Client;

/// <summary>The player's hands and feet in the world: keys, pointer, walking, targets and the Auto Bot.</summary>
public sealed partial class QelPlayerController : Component
{
    // There from Initialize on.
    [AllowNull] public QelCharacterAssembler Assembler { get; private set; }
    [AllowNull] public QelPlayerStats Stats { get; private set; }
    [AllowNull] public QelCombatSystem Combat { get; private set; }

    static QelWorldManager World => QelWorldManager.Instance;
    static QelWorldHudUI Hud => QelWorldManager.ActiveHud;
    QelSavedCharacter CharData => Stats ? Stats.CharData : null!;
    int WeaponId => CharData?.weaponId ?? 0;
    bool IsDead => Stats && Stats.IsDead;

    static void Toast(string text) => QelWorldManager.Tell(text);

    void Play(string state, bool loops = true, float crossFade = -1)
    {
        Assembler.PlayActionState(state, WeaponId, loops, crossFade);
    }

    public void Initialize(QelCharacterAssembler assembler, QelPlayerStats stats, QelCombatSystem combat)
    {
        (Assembler, Stats, Combat) = (assembler, stats, combat);
        (_autoAttackTarget, _approachTargetMob) = (null, null);
        Play("idle");
    }

    protected override void Tick()
    {
        var world = World;
        if (CharData == null) return;
        HandleHotkeys(world);
        if (IsDead)
        {
            LieDead();
            ReviveByBot(world);
            return;
        }
        _autoResurrectAt = 0;
        ShowStatus();
        HandlePointer(world);
        HandleMovement(world);
        KeepFigureOffWalls();
        UpdateTargetRing();
        Hunt(world);
        PickUpAround(world);
        WearGear(world);
        CareForSelf(world);
    }

    void LieDead()
    {
        CancelMovement();
        EndFight();
        _knockbackTimer = 0;
        Hover("normal");   // nothing in the world answers to a press now
        FlyAlong(isFast: false);
        Assembler.SetAnimFrozen(false);
        Assembler.SetEyesForcedClosed(true);
        Assembler.SyncBerserkVisuals(false, 0, false);
    }

    void ShowStatus()
    {
        Assembler.SetAnimFrozen(Stats.IsFrozenOrStoned);
        Assembler.SetEyesForcedClosed(Stats.IsSleeping);
        Assembler.SetStatusVisualState(Stats.GetPrimaryVisualBadStatus());
        Assembler.SyncBerserkVisuals(Stats.IsBerserkActive, Stats.HwanLevel, Stats.IsBerserkLinkActive);
    }
}
