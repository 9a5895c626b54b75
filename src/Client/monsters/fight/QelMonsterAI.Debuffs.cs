/*
 * Keeps a monster's timed debuffs by key and turns them, with its one active status, into the
 * penalties and factors that combat reads. Weaken adds or strengthens an entry, CountDownDebuffs
 * takes time off and drops what has run out, and ForgetDebuffs clears the rest with their effects.
 * The penalties are worked out afresh at each read, so they follow the timers without being reset.
 * The factors it gave itself need no countdown: they compare their end with the clock and fall
 * back to 1.
 */
namespace Client;

// Weaknesses that others put on it: up to ten beside its one status, and what they change.
public sealed partial class QelMonsterAI
{
    internal struct Debuff
    {
        public float Left, Longest;
        public int Magnitude;
    }

    /// <summary>By key, oldest first.</summary>
    internal readonly OrderedDictionary<string, Debuff> _debuffTimers = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>A factor that it gave itself for a while.</summary>
    readonly record struct TimedFactor(float Factor, double Until)
    {
        public float Now => Clock.Now < Until ? Factor : 1;
    }

    TimedFactor _atkBuff, _defBuff, _speedBuff;

    /// <summary>A second helping never shortens or weakens the first.</summary>
    void Weaken(string key, float duration, int magnitude)
    {
        // A missing key gives zeros, so the new values win each Max. With 3 of 8 seconds left, a
        // fresh 5 seconds give Left 5 and Longest 8, a fill of 0.625.
        _debuffTimers.TryGetValue(key, out var debuff);
        _debuffTimers[key] = new()
        {
            Left = MathF.Max(debuff.Left, duration), Longest = MathF.Max(debuff.Longest, duration), Magnitude = Math.Max(debuff.Magnitude, magnitude),
        };
    }

    void CountDownDebuffs(float dt)
    {
        // Backwards, so that a removal shifts only entries already visited.
        for (int i = _debuffTimers.Count - 1; i >= 0; i--)
        {
            var (key, debuff) = _debuffTimers.GetAt(i);
            // This is a copy of the struct; without SetAt the elapsed time would be lost.
            debuff.Left -= dt;
            if (debuff.Left > 0) _debuffTimers.SetAt(i, debuff);
            else _debuffTimers.Remove(key);
        }
    }

    void ForgetDebuffs()
    {
        // The effect of the status still running stays, as that status goes on without its entry
        // here.
        foreach (string key in _debuffTimers.Keys) if (!key.Is(ActiveStatusEffect)) QelEfpRuntime.RemovePlayerStatusVfx(Node, key);
        _debuffTimers.Clear();
    }

    public bool HasDebuff(string key) =>
        key.Length > 0 && (key.Is(ActiveStatusEffect) || _debuffTimers.ContainsKey(key));

    public int GetDebuffMag(string key, int fallback) =>
        _debuffTimers.TryGetValue(key, out var debuff) && debuff.Magnitude > 0 ? debuff.Magnitude : fallback;

    /// <summary>
    /// A status without an entry, or with magnitude 0, counts with the usual value: such a "blind"
    /// costs 63.
    /// </summary>
    int MagnitudeOf(string key, int usual) => HasDebuff(key) ? GetDebuffMag(key, usual) : 0;

    /// <summary>How much of a status or debuff is left, from 1 to 0.</summary>
    public float GetDebuffFill01(string key)
    {
        if (key.Length == 0) return 0;
        if (key.Is(ActiveStatusEffect))
            return Math.Clamp(_statusTimer / MathF.Max(_statusMaxDuration, 0.1f), 0, 1);
        // A debuff that never had more than 0.1 seconds shows as full, which also avoids dividing
        // by zero.
        return !_debuffTimers.TryGetValue(key, out var debuff) ? 0 : debuff.Longest > 0.1f ? Math.Clamp(debuff.Left / debuff.Longest, 0, 1) : 1;
    }

    public int ParryPenalty => MagnitudeOf("parry_down", 65);
    public int HitRatePenalty => MagnitudeOf("blind", 63);
    public int DecayPhyDefPenalty => MagnitudeOf("decay", 152);
    public int WeakenMagDefPenalty => MagnitudeOf("weaken", 318);

    /// <summary>
    /// The usual 65 gives 1.182; from 100 on it stays at 1.28.
    /// </summary>
    public float ParryDamageBonusMult => Above(ParryPenalty, 0.0028f, 0.08f, 0.28f);
    public float DivisionDefMult => Below(MagnitudeOf("division", 35));

    /// <summary>
    /// The usual decay of 152 would add 0.127 and is raised to the least, 0.14.
    /// </summary>
    public float PhyDamageTakenMult => DivisionTakenMult * Above(DecayPhyDefPenalty, 1 / 1200f, 0.14f, 0.45f) * ParryDamageBonusMult;
    public float MagDamageTakenMult => DivisionTakenMult * Above(WeakenMagDefPenalty, 1 / 1600f, 0.16f, 0.5f) * ParryDamageBonusMult;
    float DivisionTakenMult => 1 + MagnitudeOf("division", 35) / 100f;

    public float OutgoingDamageMult =>
        Below(MagnitudeOf("impotent", 35)) * (HasDebuff("shock") ? 0.8f : 1) * _atkBuff.Now;

    /// <summary>
    /// Blind goes before darkness and they do not add up: the usual 63 gives 0.328.
    /// </summary>
    public float ExtraMissChance =>
        HasDebuff("blind") ? Math.Clamp(HitRatePenalty * 0.0052f, 0.25f, 0.48f) : HasDebuff("darkness") ? 0.4f : 0;

    public float ActiveDefBuffMult => _defBuff.Now;

    static float Above(int magnitude, float each, float least, float most) => magnitude < 1 ? 1 : 1 + Math.Clamp(magnitude * each, least, most);
    /// <summary>
    /// Even 1 percent takes off a tenth, and no magnitude takes off more than six tenths.
    /// </summary>
    static float Below(int percent) => percent < 1 ? 1 : Math.Clamp(1 - percent / 100f, 0.4f, 0.9f);
}
