/*
 * Carries out the skills that restore the player: health, mana, cures, resurrection and the
 * harmony field. Heal shows the effects through ShowHeal first, then picks one branch by subKind,
 * status, mastery and act. The branches take their amounts from Healing or from the skill's
 * percentages and pass them to Gain, which caps them and refuses the dead. Effects that go on over
 * time run as routines on combat, or are entered there as a buff.
 */
namespace Client;

// Healing, cures and mana for the player.
sealed partial class SkillCast
{
    static readonly Color HealText = new(0.35f, 1, 0.55f), ManaText = new(0.4f, 0.78f, 1);

    /// <summary>Nothing revives the dead.</summary>
    void Gain(float hp, float mp = 0)
    {
        // Both pools are capped at their maximum: 950 of 1000 plus 120 ends at 1000, and the
        // surplus is lost. The floating text is made by the callers and still shows the full
        // amount.
        if (wm.Stats.IsDead) return;
        (_hero.hp, _hero.mp) = (MathF.Min(_hero.maxHp, _hero.hp + hp), MathF.Min(_hero.maxMp, _hero.mp + mp));
    }

    void Float(string text, Color color) => QelVfxPlayer.SpawnFloatingDamage(Player.Position, text, color, isCrit: true);

    void Mend(int health, string words, Color color)
    {
        Gain(health);
        Float(words, color);
    }

    void Heal()
    {
        bool isChain = sk.aoeShape.Is("chain");
        // A sweep needs all three: chain shape, Water mastery and a projectile effect. Other
        // chains get a plain arc in ShowHeal.
        bool sweeps = isChain && sk is { masteryId: Mastery.Water, projEfp.Length: > 0 };
        ShowHeal(isChain, sweeps);
        // The first matching case wins, so the order counts: a Water skill with subKind "cure"
        // goes to Cure and never reaches the Water cases below.
        switch (sk)
        {
            case { subKind: "cure" }:
                Cure();
                break;
            case { subKind: "resurrect" }:
                Resurrect();
                break;
            case { statusEffect: "ManaRestore" } or { subKind: "mp_drain" }:
                int mana = Healing.Mana(sk, wm.Stats);
                Gain(0, mana);
                Float($"+{mana} Nội lực", ManaText);
                // Only a skill lasting at least 6 s with ticks at least 1000 ms apart is also
                // entered as a buff; a shorter one ends with this single gain.
                if (sk is { buffDurationSec: >= 6, dotIntervalMs: >= 1000 }) combat.ApplyBuffEntry(wm, sk);
                break;
            case { masteryId: Mastery.Water } when act == Act.Harmony:
                BeginHarmony();
                break;
            case { masteryId: Mastery.Water } when sk.Is(Mastery.Water, "WATER_SELFHEAL_") || sk.Is(Mastery.Water, "WATER_HEAL_"):
                int water = Healing.Health(sk, wm.Stats);
                Mend(water, $"+{water:N0} Sinh lực", new(0.45f, 1, 0.55f));
                // Only the message is made here; the sweep itself was already started by ShowHeal.
                if (sweeps)
                    Toast($"{sk.name}: Hồi +{water:N0} Sinh lực (Chuỗi {sk.maxTargets} mục tiêu, {sk.aoeRadius.InMetres()}, "
                        + $"chuyển tiếp {sk.secondaryDmgPct}%)!");
                break;
            default:
                int healed = Healing.Health(sk, wm.Stats);
                Mend(healed, $"+{healed} Sinh lực", HealText);
                // Same 6 s minimum as for mana, but a telling word in the code can stand in for
                // the tick interval.
                if (sk.buffDurationSec >= 6 && (sk.dotIntervalMs >= 1000 || Says("HARMONY") || Says("RECOVERYA_GROUP") || Says("CYCLE")))
                    combat.ApplyBuffEntry(wm, sk);
                break;
        }

        bool Says(string word) => sk.code.Has(word);
    }

    void ShowHeal(bool isChain, bool sweeps)
    {
        var (place, tint) = (Player.Position, HitColor);
        bool isWater = sk.masteryId == Mastery.Water;
        int shown = ShowOnSelf(isWater ? tint : _color);
        if (sweeps)
        {
            // Without a figure there is no hand bone to ask, so the sweep starts at chest height.
            var hand = _figure ? HandPoint(SkillBones.LeftHand) : place + QelCombatSystem.Chest;
            Routines.Start(combat, combat.CoWaterChainHealSweep(wm, sk, hand, tint));
            // The sweep takes the place of the hit effect and the arc below.
            return;
        }
        // A chain of fallbacks: hitEfp is tried only if ShowOnSelf showed nothing, and
        // SpawnOrImpact follows only if that spawn fails too.
        if (shown == 0 && !QelEfpRuntime.SpawnPhaseEfp(sk.hitEfp, place, Quaternion.Identity, tint, isWater ? 0 : 1.05f, Player))
        {
            // castEfp is passed on only for a skill with neither cast nor preparation time.
            bool isQuick = sk is { castMs: 0, prepMs: 0 };
            QelCombatSystem.SpawnOrImpact(sk, isQuick ? sk.castEfp : "", place, Player.Rotation, _color, Player, 1.15f, isAoe: sk.aoeRadius > 1);
        }
        if (!isChain) return;
        var up = new Vector3(0, 10, 0);
        QelEfpRuntime.SpawnChainArc(place + up, place + wm.PlayerCtrl.VisualForward * 24 + up, _color, 0.35f, "vfx/twincle_01");
    }

    void Cure()
    {
        // A Water cure without a heal amount removes a limited number of ailments, 2 if cureCount
        // is not set, and restores no health. Other cures ask for up to 99 and heal as well.
        if (sk is { masteryId: Mastery.Water, healAmount: <= 0 })
        {
            int most = sk.cureCount > 0 ? sk.cureCount : 2, cured = wm.Stats.CureBadStatuses(most);
            Float(cured > 0 ? $"Hóa giải {cured} dị trạng!" : $"Hóa giải {most} trạng thái!", HitColor);
            string others = sk.aoeRadius > 1 ? $" (Phạm vi {sk.aoeRadius.InMetres()}, tối đa {sk.maxTargets} đồng đội)" : "";
            Toast($"{sk.name}: Hóa giải {most} trạng thái xấu cấp ≤{sk.curePower} (Bậc {sk.cureDegree}){others}!");
            return;
        }
        int healed = Healing.Health(sk, wm.Stats);
        wm.Stats.CureBadStatuses(99);
        Mend(healed, $"Giải độc +{healed} Sinh lực", new(0.45f, 0.96f, 0.88f));
        Toast(sk.name + ": Đã hóa giải hiệu ứng xấu!");
    }

    void Resurrect()
    {
        if (sk is { masteryId: Mastery.Water, resTargetMaxLv: > 0 })
        {
            // Water skills with a level limit restore a share of the maximum, 10% if none is
            // given: at 30%, 2500 maximum health gives 750.
            int percent = sk.resHpMpPct > 0 ? sk.resHpMpPct : 10;
            Gain(Scalar.Round(_hero.maxHp * percent * 0.01f), Scalar.Round(_hero.maxMp * percent * 0.01f));
            Float($"Hồi sinh ≤Cấp {sk.resTargetMaxLv} (+{percent}%)", Color.Lerp(HitColor, Color.White, 0.28f));
            Toast($"{sk.name}: Hồi sinh mục tiêu ≤Cấp {sk.resTargetMaxLv} (Sinh/Nội lực {percent}%, KN +{sk.resExpRestorePct}%)!");
            return;
        }
        int healed = Healing.Health(sk, wm.Stats);
        // Mana gets half of the health amount in whole numbers: 301 health brings 150 mana.
        Gain(healed, healed / 2);
        Float($"Hồi sinh +{healed} Sinh lực", new(1, 0.92f, 0.52f));
        Toast(sk.name + ": Thi triển hồi sinh thành công!");
    }

    void BeginHarmony()
    {
        // Used for the texts only; the regeneration routine gets the skill itself.
        int percent = Math.Max(20, sk.healAmount);
        QelEfpRuntime.SpawnHarmonySanctuaryField(wm, sk, Player.Position, _color);
        // The running regeneration is stopped before its replacement is stored. Otherwise the
        // handle to the old one would be lost and both would tick side by side.
        combat._harmonyRegenCo?.Stop();
        combat._harmonyRegenCo = Routines.Start(combat, combat.CoPeriodicRegenBuff(wm, sk));
        Float($"Vòng Hòa Hợp +{percent}%", new(1, 0.88f, 0.35f));
        string radius = (sk.aoeRadius > 1 ? sk.aoeRadius : 60).InMetres();
        Toast($"{sk.name}: Vòng Hòa Hợp {radius} ({sk.buffDurationSec:0}s) — Hồi Sinh/Nội lực +{percent}% "
            + $"& chặn quái ≤Cấp {sk.resTargetMaxLv}{(sk.noiseProtectTier >= 3 ? " (Thường & Thủ lĩnh)" : "")}!");
    }
}
