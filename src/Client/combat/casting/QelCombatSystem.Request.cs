/*
 * Decides whether a requested skill may be used and sets it going. TryCastSkill checks the
 * player's state, then cooldown, weapon and price, and for attacks and debuffs also peace, target
 * and distance. A skill that passes is executed at once or started as the routine in _castCo; one
 * asked for during a cast is put into the queue fields. Too far from the target, the player walks
 * and the request is made again on arrival. Nothing is paid during the checks.
 */
namespace Client;

// A skill is asked for: by a key, a slot, the Auto Bot.
public sealed partial class QelCombatSystem
{
    internal const string NobodyNear = "Chưa có quái vật ở gần — hãy chọn mục tiêu trước!";

    /// <summary>
    /// Uses a skill. True when it runs, waits for the end of the running cast, or the player walks to the target. A refusal tells the player why,
    /// unless <paramref name="silent"/>, and changes nothing.
    /// </summary>
    public bool TryCastSkill(int skillId, QelMonsterAI? target, bool silent)
    {
        var wm = QelWorldManager.Instance;
        // These cases fail without a message, even when the caller is not silent.
        if (QelWorldDatabase.Instance.GetSkill(skillId) is not { } sk || !CanAct(wm) || sk.skillType == "passive") return false;
        var stats = wm.Stats;
        if (stats.IsHardControlled || stats.IsFeared)
            return No($"Đang bị {WhatHolds(stats)}, không thể thi triển kỹ năng! (Dùng Giải Độc Đan để hóa giải)");
        if (wm.PlayerCtrl.BlockIfInStall()) return false;
        // Asking again for a wall that stands in the same slot takes it down. This comes before
        // the cooldown check, or the wall could not be dropped while its skill cools down. A
        // silent request leaves it standing.
        if (sk.subKind.Is("wall") && stats.ActiveBuffs.Exists(buff => buff.isWallShield && buff.overlapSlot == sk.overlapSlot))
            return !silent && stats.CancelActiveWallBuff(sk.name + ": Đã giải trừ tường chắn!");
        if (WhyNotReady(stats, sk, out int mpCost) is { } why) return No(why);
        // The queue has one place, so a later request replaces the earlier one. A skill with
        // actionOverlap does not wait.
        if (IsCasting && !sk.actionOverlap)
        {
            (_queuedSkillId, _queuedSkillTarget) = (skillId, target);
            return true;
        }
        if (sk.skillType is "attack" or "debuff")
        {
            if (IsPeace(wm)) return No(WhyPeace(wm));
            if (NeedsTarget(sk))
            {
                float range = GetEffectiveSkillRange(sk);
                // The caller's target is kept while it lives; only otherwise is the nearest one
                // chosen, which also changes the player's selection.
                if (!IsLiving(target)) target = ChooseTarget(wm, range);
                if (!IsLiving(target)) return No(NobodyNear);
                if (sk.reqKnockdown && !target.ActiveStatusEffect.Is("knockdown"))
                    return No(sk.name + ": Mục tiêu phải đang bị Ngã mới thi triển được!");
                if (WalksNearer(wm, sk, target, range, silent)) return true;
            }
        }
        // Placed after the refusals, so that a refused skill does not break off the return scroll.
        wm.CancelReturnCast("Thi triển kỹ năng đã hủy cuộn giấy về thành.");
        // actionOverlap alone is not enough: an overlapping attack that is no teleport or speed
        // skill still goes through CoExecuteSkill.
        bool isInstant = sk.actionOverlap && (sk.skillType is "buff" or "imbue" || sk.subKind is "teleport" or "speed");
        if (isInstant) ExecuteInstantSkill(wm, sk, mpCost, target);
        else
        {
            // Walking and the normal attack end first, so that neither runs on beside the new
            // cast.
            wm.PlayerCtrl.CancelMovement();
            CancelNormalAttackRoutine();
            _castCo = Routines.Start(this, CoExecuteSkill(sk, mpCost, target));
        }
        return true;

        bool No(string reason)
        {
            if (!silent) Tell(wm, reason);
            return false;
        }
    }

    /// <summary>Until the target is in reach; then the skill is asked for again. False when he can strike from here.</summary>
    bool WalksNearer(QelWorldManager wm, QelSkillDef sk, QelMonsterAI target, float range, bool silent)
    {
        // With a range of 100 he strikes from up to 106 units, and from farther off walks to 94.
        // The margin keeps a small step of the target from sending him walking again.
        if (target.DistanceTo(wm.PlayerCtrl.Node.Position) <= range + 6) return false;
        // The whole request is repeated on arrival, because cooldown, MP or the target may have
        // changed on the way.
        wm.PlayerCtrl.ApproachTarget(target, MathF.Max(range - 6, 6), () => TryCastSkill(sk.id, target, silent));
        return true;
    }

    /// <summary>
    /// The first match wins, so of several states at once the upper one is named; what is left over
    /// counts as stunned.
    /// </summary>
    static string WhatHolds(QelPlayerStats stats) =>
        stats.HasBadStatus("freeze") ? "Đóng băng"
        : stats.HasBadStatus("stone") ? "Hóa đá"
        : stats.IsKnockedDown ? "Ngã quỵ"
        : stats.IsSleeping ? "Ngủ mê"
        : stats.IsFeared ? "Hoảng loạn"
        : "Choáng";

    /// <summary>Cooldown, weapon and price. Null when nothing stands in the way.</summary>
    string? WhyNotReady(QelPlayerStats stats, QelSkillDef sk, out int mpCost)
    {
        var ch = stats.CharData;
        mpCost = MpCost(stats, sk);
        float wait = GetCooldownRemaining(sk);
        // Only the first obstacle is told. With 1000 maximum HP and a price of 20 percent, LeastHp
        // is 202, so a player with exactly 202 is refused.
        return wait > 0.01f ? $"{sk.name} đang hồi chiêu ({wait:0.0}s)."
            : !ValidateWeaponAndShield(sk, out string weaponProblem) ? weaponProblem
            : ch.mp < mpCost ? $"Không đủ Nội lực (cần {mpCost}, hiện có {(int)ch.mp})!"
            : ch.hp <= LeastHp(ch, sk) ? $"Không đủ Sinh lực để thi triển {sk.name} (tiêu hao {sk.hpCostPct}% Sinh lực)!"
            : null;
    }

    /// <summary>
    /// A circle around the player needs nobody to aim at, except for the wizard, whose circles
    /// still ask for a target.
    /// </summary>
    internal static bool NeedsTarget(QelSkillDef sk) => sk.targetRequired && sk.subKind is not ("wall" or "teleport" or "trap" or "aggro_drop")
        && (sk.aoeShape != "self_circle" || sk.masteryId == Mastery.Wizard);

    static QelMonsterAI? ChooseTarget(QelWorldManager wm, float range)
    {
        // Looks farther than the skill reaches, as WalksNearer can close the gap: a range of 50
        // searches 160 units, one of 100 searches 195.
        wm.PlayerCtrl.SelectNearestMonster(MathF.Max(range + 95, 160), null);
        return wm.PlayerCtrl.SelectedMonster;
    }

    /// <summary>With the weapon in hand.</summary>
    public static float GetEffectiveSkillRange(QelSkillDef? sk)
    {
        if (sk == null || PlayerData is not { } ch) return 16;
        var stats = PlayerStats!;
        var weapon = ItemOf(ch.weaponId);
        bool isShooter = weapon is { typeId4: Arms.Bow or Arms.Crossbow };
        // The larger of weapon and skill counts. A bow or crossbow gives at least 180, and a skill
        // range of 3 or less counts as 16.
        float range = MathF.Max(isShooter ? MathF.Max(weapon!.range, 180) : GetEffectiveWeaponRange(weapon), sk.range > 3 ? sk.range : 16);
        if (sk.masteryId == Mastery.Wizard) range += QelPlayerStats.UsesWizardRangeBonus(sk) ? Math.Max(0, stats.WizardRangeBonus) : 0;
        else if (isShooter && sk.skillType == "attack") range += Math.Max(0, stats.BonusRange);
        // Comes after the bonuses on purpose of order: the skill's own range replaces weapon range
        // and bonuses together.
        if (sk.Is(Act.IceTrail) && sk.range > 3) range = sk.range;
        return sk.subKind == "charge" ? MathF.Max(range, 65) : range;
    }
}
