namespace Client;

// All levels of a skill share one cooldown: it belongs to their group.
public sealed partial class QelCombatSystem
{
    readonly Dictionary<int, double> _cooldownEndByGroup = [];
    readonly Dictionary<int, float> _cooldownDurByGroup = [];

    /// <summary>In seconds. Skills without a cooldown of their own get one from their length.</summary>
    public static float GetEffectiveCooldownSec(QelSkillDef? sk) => sk switch
    {
        null => 0,
        { cooldownMs: > 0 } => sk.cooldownMs / 1000f,
        { durMs: <= 200 } => 0.8f,
        _ => Math.Clamp(sk.durMs / 1000f, 0.5f, 1.2f),
    };

    public void StartSkillCooldown(QelSkillDef? sk)
    {
        float sec = GetEffectiveCooldownSec(sk);
        if (sk == null || sec <= 0.01f) return;
        _cooldownDurByGroup[sk.groupId] = sec;
        _cooldownEndByGroup[sk.groupId] = Clock.Now + sec;
    }

    public float GetCooldownRemaining(QelSkillDef? sk) =>
        sk != null && _cooldownEndByGroup.TryGetValue(sk.groupId, out double end) ? (float)Math.Max(0, end - Clock.Now) : 0;

    /// <summary>False when the skill is ready.</summary>
    public bool TryGetSkillCooldown([NotNullWhen(true)] QelSkillDef? sk, out float remaining, out float total)
    {
        total = 0;
        remaining = GetCooldownRemaining(sk);
        if (remaining <= 0.001f) return false;
        _cooldownDurByGroup.TryGetValue(sk!.groupId, out total);
        if (total <= 0.01f) total = Math.Max(remaining, GetEffectiveCooldownSec(sk));
        return true;
    }
}
