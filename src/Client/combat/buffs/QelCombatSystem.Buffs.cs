/*
 * Puts buffs on the player's ActiveBuffs list and keeps his numbers and visuals in step with it. A
 * new buff goes through ApplyBuffEntry: superseded buffs leave, the new one is added, RefreshBuffs
 * runs, then Accompany starts what goes beside the numbers, and a message may follow. ResumeBuffs
 * does the same for buffs already in the list, without adding or announcing. Code here that
 * changes the list has to call RefreshBuffs afterwards.
 */
namespace Client;

// Buffs that skills leave on the player.
public sealed partial class QelCombatSystem
{
    internal void ApplyBuffEntry(QelWorldManager wm, QelSkillDef sk)
    {
        var stats = wm.Stats;
        // This has to come before the new buff is added: Supersedes also matches the same skill
        // id, so the new buff would be removed with the old. No refresh yet, as one follows for
        // both changes.
        RemoveSameFamilyBuffs(wm, sk, refreshVisuals: false);
        var buff = SkillBuffs.Create(sk, stats.StealthDurBonusSec, stats.BlessBonusPct);
        stats.ActiveBuffs.Add(buff);
        RefreshBuffs(wm);
        Accompany(wm, sk, buff);
        if (Announcement(sk, buff.totalSec) is { } message) Tell(wm, message);
    }

    /// <summary>Buffs of the last session go on once their owner stands in the world.</summary>
    internal void ResumeBuffs(QelWorldManager wm)
    {
        RefreshBuffs(wm);
        // A buff whose skill is not found keeps its numbers but gets no companion, stealth look or
        // routine.
        foreach (var buff in wm.Stats.ActiveBuffs) if (buff.Skill is { } skill) Accompany(wm, skill, buff);
    }

    /// <summary>What is there beside the numbers as long as a buff lasts.</summary>
    void Accompany(QelWorldManager wm, QelSkillDef sk, QelActiveBuff buff)
    {
        // The remaining time is passed on, not the total, so that a resumed buff's visuals get
        // only what is left of it.
        if (sk.subKind == "summon_hawk") QelEfpRuntime.EnsureHawkCompanion(wm, sk, buff.remainingSec);
        else if (sk.subKind == "stealth") QelEfpRuntime.ApplyStealthVisual(wm, buff.remainingSec);
        // Without damage of its own the skill starts no aura, though CoAuraPulseAttack would deal
        // at least 20 a pulse.
        if (sk.code.Has("WARLOCK_SOULA_CHAOS") && sk.dotDmgPerSec > 0)
            StartAnew(_auras, sk.id, CoAuraPulseAttack(wm, sk, QelVfxPlayer.ParseHexColor(sk.castColorHex, new(0.75f, 0.85f, 1))));
        // An interval of a second or more, a dance, or one of the two code words marks a healing
        // buff. A harmony buff is left out, because its healing hangs on the field and not on the
        // buff.
        bool heals = sk.dotIntervalMs >= 1000 || sk.subKind == "dance" || sk.code.HasAny(["RECOVERYA_GROUP", "CYCLE"]);
        if (heals && sk.healAmount > 0 && !buff.isHarmonyFieldBuff) StartAnew(_regenerations, sk.id, CoPeriodicRegenBuff(wm, sk));
    }

    /// <summary>What the player should know about it.</summary>
    internal static string? Announcement(QelSkillDef sk, float seconds) => sk switch
    {
        { subKind: "summon_hawk" } => null,
        { subKind: "stealth" } => $"{sk.name}: Tàng hình bậc {Math.Max(sk.cureDegree, 1)}"
            + (sk.aoeRadius > 1 ? $" đồng đội {sk.aoeRadius.InMetres()}" : "") + (sk.speedBonusPct < 0 ? $", tốc độ {sk.speedBonusPct}%" : "")
            + $" ({seconds:0}s)!",
        { subKind: "detect" } =>
            $"{sk.name}: Dò tàng hình bậc {Math.Max(sk.cureDegree, 1)} trong bán kính {sk.aoeRadius.InMetres()} ({seconds:0}s)!",
        { subKind: "noise" } => $"{sk.name}: Quái vật thường sẽ không chủ động tấn công ({seconds:0}s)!",
        { subKind: "disguise" } => $"{sk.name}: Đã ngụy trang trước quái vật ({seconds:0}s)!",
        { phyAbsorbPct: > 0 } => $"{sk.name}: Giáp Thổ hấp thụ {sk.phyAbsorbPct}% sát thương vật lý ({seconds:0}s)!",
        { masteryId: Mastery.Wizard, hpPctPenalty: > 0, magDmgBonusPct: > 0 } =>
            $"{sk.name}: Công Phép +{sk.magDmgBonusPct}% (+{sk.magAtkBonus}), Sinh lực tối đa -{sk.hpPctPenalty}% ({seconds:0}s)!",
        _ => null,
    };

    internal static void RemoveSameFamilyBuffs(QelWorldManager? wm, QelSkillDef? sk, bool refreshVisuals)
    {
        if (!wm || !wm.Stats || sk == null) return;
        // The refresh is skipped when nothing was removed, or when the caller will do it after its
        // own change.
        if (wm.Stats.ActiveBuffs.RemoveAll(old => SkillBuffs.Supersedes(sk, old)) > 0 && refreshVisuals) RefreshBuffs(wm);
    }

    internal static void ApplyHarmonyFieldBuff(QelWorldManager? wm, QelSkillDef? sk, float remainingSec)
    {
        if (!wm || !wm.Stats || sk == null) return;
        var buffs = wm.Stats.ActiveBuffs;
        // A player has one harmony buff at a time, so one of any skill goes. Slots below 2 do not
        // compete here: two buffs in slot 0 stay side by side.
        buffs.RemoveAll(old => old.isHarmonyFieldBuff || old.skillId == sk.id || (sk.overlapSlot >= 2 && old.overlapSlot == sk.overlapSlot));
        buffs.Add(SkillBuffs.CreateHarmony(sk, remainingSec));
        RefreshBuffs(wm);
    }

    /// <summary>After every change of the list: the numbers, and what is seen on the player.</summary>
    internal static void RefreshBuffs(QelWorldManager wm)
    {
        // Reads the list as it stands, so call it only when all removals and additions of one
        // change are done.
        wm.Stats.Recalculate();
        QelVfxPlayer.EnsureBuffAuraEmitter(wm);
        QelEfpRuntime.EnsureLoopingBuffEfp(wm);
    }
}
