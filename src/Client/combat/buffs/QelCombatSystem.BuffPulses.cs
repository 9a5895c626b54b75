/*
 * Runs the repeating effects of buffs as routines: a damaging aura around the player, and a
 * regeneration fed by a buff or by a harmony circle. StartAnew keeps the handles by skill id,
 * auras and regenerations apart, so one skill may have both. A routine waits one step, checks that
 * the player can act and that its buff or circle still stands, then pulses. It ends by itself when
 * that check fails.
 */
namespace Client;

// Buffs that do something every few seconds: hurt whoever stands near, or heal the player.
public sealed partial class QelCombatSystem
{
    /// <summary>
    /// Bounds a regeneration outside a harmony circle even when its buff lasts longer: at the
    /// default step of 2.5 s, 16 ticks end after 40 s.
    /// </summary>
    const int MostRegenTicks = 16;

    readonly Dictionary<int, Handle> _auras = [], _regenerations = [];   // by skill: casting it again begins its routine anew

    /// <summary>
    /// The old routine must stop before the new one takes its key, or both would go on and the
    /// skill would pulse twice in each step.
    /// </summary>
    void StartAnew(Dictionary<int, Handle> running, int skillId, IEnumerator<Wait> routine)
    {
        if (running.Remove(skillId, out var old)) old.Stop();
        running[skillId] = Routines.Start(this, routine);
    }

    internal IEnumerator<Wait> CoAuraPulseAttack(QelWorldManager wm, QelSkillDef sk, Color col)
    {
        // An interval of 200 ms or less counts as not given and becomes 2 s; the result is kept
        // within 1 to 5 s, so 500 ms gives 1 s.
        float stepSec = Math.Clamp((sk.dotIntervalMs > 200 ? sk.dotIntervalMs : 2000) / 1000f, 1, 5), reach = MathF.Max(sk.aoeRadius, 35);
        int most = Math.Max(sk.maxTargets, 3);
        while (CanAct(wm))
        {
            yield return Wait.Seconds(stepSec);
            // Asked again after the wait, because the player may have died or lost the buff
            // meanwhile.
            if (!CanAct(wm) || !wm.Stats.HasBuff(sk.id)) yield break;
            var player = wm.PlayerCtrl.Node;
            var victims = Around(wm, player.Position, reach, most);
            foreach (var victim in victims)
            {
                // With dotDmgPerSec 50 and MagAtkMin 200 a pulse deals 50 + 70 = 120, at least 20.
                // It is not scaled by the length of the step.
                victim.TakeDamage(Math.Max(sk.dotDmgPerSec + Scalar.Round(0.35f * wm.Stats.MagAtkMin), 20), false, player);
                QelEfpRuntime.SpawnPhaseEfp(sk.hitEfp, victim.Node.Position, Quaternion.Identity, col, 0.65f);
            }
            if (victims.Count > 0) QelAudioManager.Instance.PlaySfx(sk.sfxHit, 0.72f);
        }
    }

    /// <summary>That of a harmony circle goes on as long as the circle, and heals whoever stands in it.</summary>
    internal IEnumerator<Wait> CoPeriodicRegenBuff(QelWorldManager wm, QelSkillDef sk)
    {
        float stepSec = Math.Clamp((sk.dotIntervalMs > 400 ? sk.dotIntervalMs : 2500) / 1000f, 1.5f, 6);
        bool isHarmony = SkillBuffs.IsHarmony(sk);
        // A circle of 300 s with a step of 2.5 s gets 120 + 2 ticks; the spare ones let the end of
        // the field, not the count, finish the routine.
        int most = isHarmony ? (int)MathF.Ceiling(SkillBuffs.HarmonySeconds(sk) / stepSec) + 2 : MostRegenTicks;
        for (int tick = 0; tick < most && CanAct(wm); tick++)
        {
            yield return Wait.Seconds(stepSec);
            // A circle is asked for by its field and not by the buff, so the routine outlasts a
            // player who steps out and heals him again when he returns.
            if (!CanAct(wm) || (isHarmony ? FieldOf(sk) == null : !wm.Stats.HasBuff(sk.id))) yield break;
            if (!isHarmony) Regenerate(wm, sk);
            else if (FieldOf(sk)!.IsPlayerInside) RestInHarmony(wm, sk);
        }
    }

    /// <summary>
    /// Null also when the active field belongs to another skill, which ends the routine of the
    /// former one.
    /// </summary>
    static QelHarmonyFieldBehaviour? FieldOf(QelSkillDef sk)
    {
        var field = QelHarmonyFieldBehaviour.ActiveInstance;
        return field && field.Skill.id == sk.id ? field : null;
    }

    static void RestInHarmony(QelWorldManager wm, QelSkillDef sk)
    {
        var ch = wm.Stats.CharData;
        if (ch.hp >= ch.maxHp - 0.5f && ch.mp >= ch.maxMp - 0.5f) return;
        // The same amount goes to HP and MP: a healAmount of 100 gives 55 standing and 88 sitting,
        // and never less than 15.
        int amount = Math.Max(Scalar.Round((wm.Stats.IsSitting ? 1.6f : 1) * sk.healAmount * 0.55f), 15);
        (ch.hp, ch.mp) = (MathF.Min(ch.hp + amount, ch.maxHp), MathF.Min(ch.mp + amount, ch.maxMp));
        Float(wm, $"+{amount} Sinh/Nội lực", new(0.98f, 0.9f, 0.42f));
    }

    /// <summary>
    /// A skill of the kind "mp_drain" gives back MP alone, all others HP alone. The text shows the
    /// full amount even where the maximum cuts it.
    /// </summary>
    static void Regenerate(QelWorldManager wm, QelSkillDef sk)
    {
        var ch = wm.Stats.CharData;
        if (sk.subKind.Is("mp_drain"))
        {
            int mana = Healing.ManaAgain(sk, wm.Stats);
            ch.mp = MathF.Min(ch.mp + mana, ch.maxMp);
            Float(wm, $"+{mana} Nội lực", new(0.4f, 0.78f, 1));
            return;
        }
        int health = Healing.HealthAgain(sk, wm.Stats);
        ch.hp = MathF.Min(ch.hp + health, ch.maxHp);
        Float(wm, $"+{health} Sinh lực", new(0.35f, 1, 0.55f));
    }

    static void Float(QelWorldManager wm, string text, Color color) =>
        QelVfxPlayer.SpawnFloatingDamage(wm.PlayerCtrl.Node.Position + new Vector3(0, 12, 0), text, color, false);
}
