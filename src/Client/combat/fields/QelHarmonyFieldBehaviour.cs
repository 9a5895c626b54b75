/*
 * Ties a healing buff to a place: the player has it while he stands within the radius and loses it
 * outside. Init registers the field and gives the buff at once; Tick then counts down and compares
 * the player's side of the edge with that of the last frame, so messages and sounds come only on a
 * crossing. Shutdown takes the buff, lets the visible circle fade if asked, and destroys the node.
 * The static reference lets other code find the current field.
 */
namespace Client;

/// <summary>A circle on the ground that keeps a healing buff on the player who stands in it. There is only one at a time.</summary>
public sealed class QelHarmonyFieldBehaviour : Component
{
    static QelHarmonyFieldBehaviour? _activeInstance;

    QelWorldManager? _wm;
    QelSkillDef _sk = new();
    Vector3 _centerPos;
    float _radius = 60;
    Color _col;
    QelEfpGraphInstance? _keepInst;
    bool _shuttingDown;

    /// <summary>
    /// A destroyed field counts as none.
    /// </summary>
    public static QelHarmonyFieldBehaviour? ActiveInstance => _activeInstance ? _activeInstance : null;
    public float RemainingSec { get; private set; } = 300;
    public bool IsPlayerInside { get; private set; } = true;
    public QelSkillDef Skill => _sk;

    public void Init(QelWorldManager wm, QelSkillDef sk, Vector3 centerPos, float radius, float durSec, Color col, QelEfpGraphInstance? keepInst)
    {
        _activeInstance = this;
        (_wm, _sk, _centerPos, _col, _keepInst) = (wm, sk, centerPos, col, keepInst);
        (_radius, RemainingSec, IsPlayerInside, _shuttingDown) = (MathF.Max(radius, 20), MathF.Max(durSec, 1), true, false);
        // The player is taken to be inside from the start; if he isn't, the first Tick takes the
        // buff away again.
        QelCombatSystem.ApplyHarmonyFieldBuff(wm, sk, RemainingSec);
    }

    protected override void Tick()
    {
        if (_shuttingDown) return;
        RemainingSec -= Clock.Delta;
        if (RemainingSec <= 0 || !_wm || !_wm.Stats || _wm.Stats.IsDead)
        {
            Shutdown(fadeOut: true);
            return;
        }
        bool isInside = FlatWay.Distance(_wm.PlayerCtrl.Node.Position, _centerPos) <= _radius;
        // Only a change of side gives or takes the buff; staying inside merely sets its time.
        if (isInside != IsPlayerInside)
        {
            IsPlayerInside = isInside;
            if (isInside) Welcome(_wm);
            else SayGoodbye(_wm);
        }
        else if (isInside) KeepBuff(_wm.Stats);
    }

    /// <summary>The buff ends with the field.</summary>
    void KeepBuff(QelPlayerStats stats)
    {
        foreach (var buff in stats.ActiveBuffs)
        {
            if (!buff.isHarmonyFieldBuff || buff.skillId != _sk.id) continue;
            // Overwritten on each Tick inside, so the buff can't run out before the field. If it
            // is missing, nothing is added here; it comes back on the next entry.
            buff.remainingSec = RemainingSec;
            return;
        }
    }

    void Welcome(QelWorldManager world)
    {
        // Gets what the field has left, not a full term: entering with 120 s to go gives 120 s.
        QelCombatSystem.ApplyHarmonyFieldBuff(world, _sk, RemainingSec);
        ShowWelcome(world.PlayerCtrl);
        QelAudioManager.Instance.PlaySfx("csk_heal_johwa_act.wav", 0.88f);
        QelCombatSystem.Tell(world, $"{_sk.name}: Đã vào vòng Hòa Hợp (+{_sk.healAmount}% hồi phục, chặn quái ≤Cấp {_sk.resTargetMaxLv})!");
    }

    void ShowWelcome(QelPlayerController player)
    {
        if (!SkillBones.TryFind(player.Assembler, "Bip01", out var body, out var place, out bool isBone)) body = player.Node;
        QelEfpRuntime.SpawnPhaseEfp(_sk.hitEfp, body.PointToWorld(place), player.Node.Rotation, _col, follow: body, attachToBone: isBone);
    }

    void SayGoodbye(QelWorldManager world)
    {
        TakeBuff(world);
        QelCombatSystem.Tell(world, $"{_sk.name}: Đã rời khỏi vòng Hòa Hợp ({_radius.InMetres()}) — quay lại vòng để tiếp tục nhận hiệu ứng!");
    }

    static bool TakeBuff(QelWorldManager world)
    {
        // Removes harmony buffs of whatever skill, while KeepBuff looks for this field's own.
        // False means there was nothing to take, so Shutdown plays no expiry sound for a player
        // already outside.
        if (!world.Stats || world.Stats.ActiveBuffs.RemoveAll(buff => buff.isHarmonyFieldBuff) == 0) return false;
        QelCombatSystem.RefreshBuffs(world);
        return true;
    }

    public void Shutdown(bool fadeOut)
    {
        if (_shuttingDown) return;
        // Set first, so that a second call or a further Tick does nothing.
        _shuttingDown = true;
        Forget();
        // TakeBuff stands before fadeOut in the condition because the buff must go even when the
        // field ends without fading.
        if (_wm && TakeBuff(_wm) && fadeOut) QelAudioManager.Instance.PlayBuffExpire();
        if (fadeOut && _keepInst)
        {
            // Freed from its parent first, or it could vanish with the node instead of fading for
            // 0.6 s.
            _keepInst.Node.SetParent(null, keepWorldPose: true);
            _keepInst.BeginFadeOut(0.6f);
        }
        Destroy(Node);
    }

    void Forget()
    {
        // A newer field may have taken the place already; the end of an older one must not clear
        // it.
        if (_activeInstance == this) _activeInstance = null;
    }

    protected override void Destroyed() => Forget();
}
