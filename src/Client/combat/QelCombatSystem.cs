namespace Client;

/// <summary>
/// How the player fights: normal attacks, skills with their casts and cooldowns, the combat stance. Made with the avatar at every entry into the
/// world; nothing of it is saved. A swing or cast ends when the player dies, at once and without cost.
/// </summary>
public sealed partial class QelCombatSystem : Component
{
    /// <summary>A skill was used, or a cast went on or ended.</summary>
    public event Action? OnCooldownOrCastChanged;

    // The running cast
    bool _isCasting;
    Handle? _castCo;
    int _queuedSkillId;   // pressed during a cast, 0 for none
    QelMonsterAI? _queuedSkillTarget;

    /// <summary>The next physical hit of a skill comes out of stealth.</summary>
    internal bool _stealthOpenerActive;
    internal Handle? _harmonyRegenCo;

    public bool IsCasting => _isCasting;
    public string ActiveCastLabel { get; private set; } = "";

    /// <summary>From 0 to 1.</summary>
    public float CastProgress { get; private set; }

    static QelPlayerStats? PlayerStats
    {
        get
        {
            var world = QelWorldManager.Instance;
            return world && world.Stats ? world.Stats : null;
        }
    }

    static QelSavedCharacter? PlayerData => QelWorldManager.Hero;

    /// <summary>Above the feet: where shots leave the player, and where they meet an ordinary monster.</summary>
    internal static readonly Vector3 Chest = new(0, 11, 0), MonsterMiddle = new(0, 8.5f, 0);

    /// <summary>One that the player's blows and spells can reach. They pass by escorts and whoever sleeps far away.</summary>
    internal static bool IsLiving([NotNullWhen(true)] QelMonsterAI? monster) =>
        monster && monster.Node.IsActive && !monster.IsDead && !monster.IsAlliedJobNpc;

    /// <summary>Asked when a shot lands or a trap is sprung: that happens also when the player has died.</summary>
    internal static bool HasWorld([NotNullWhen(true)] QelWorldManager? wm) => wm && wm.Stats;

    /// <summary>The world still stands and the player lives.</summary>
    internal static bool CanAct([NotNullWhen(true)] QelWorldManager? wm) => HasWorld(wm) && wm.Stats.CharData != null && !wm.Stats.IsDead;

    internal static void Tell(QelWorldManager wm, string text, bool logToChat = true) => wm.Hud.ShowToast(text, logToChat);

    IEnumerator<Wait> CoExecuteSkill(QelSkillDef sk, int mpCost, QelMonsterAI? target) =>
        new SkillCast(this, QelWorldManager.Instance, sk, mpCost, target).Run();

    /// <summary>He is somewhere else now, or falls. What goes on would hit who stays behind, turn him there or carry him back.</summary>
    internal void BreakOff()
    {
        CancelNormalAttackRoutine();
        _castCo?.Stop();
        _dashCo?.Stop();
    }

    internal void BeginCast(string label) => (_isCasting, ActiveCastLabel, CastProgress) = (true, label, 0);

    internal void ShowProgress(float progress)
    {
        CastProgress = progress;
        OnCooldownOrCastChanged?.Invoke();
    }

    /// <summary>The bar goes; the player still finishes the movement.</summary>
    internal void EndCastBar()
    {
        ActiveCastLabel = "";
        ShowProgress(0);
    }

    internal void EndCast()
    {
        _isCasting = false;
        EndCastBar();
    }

    /// <summary>What was pressed during the cast. It is forgotten here, however the cast ended.</summary>
    internal (int Skill, QelMonsterAI? Target) TakeQueued()
    {
        var queued = (_queuedSkillId, _queuedSkillTarget);
        (_queuedSkillId, _queuedSkillTarget) = (0, null);
        return queued;
    }

    protected override void Disabled()
    {
        CancelNormalAttackRoutine();
        CleanupCastEfxs();
        TakeQueued();
        _isCasting = false;
    }
}
