using static Client.SkillNames;

namespace Client;

// What a skill does to its victims for a while, with all its blows together.
sealed partial class SkillNumbers
{
    void Statuses()
    {
        var statuses = new List<string>();
        var known = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        Note(_s);
        if (_s.masteryId == Mastery.Bow && _s.baseCode.Is("SKILL_CH_BOW_AREA_D")) statuses.Add("Bóng tối 20% (10s)");
        if (_s.Is(Mastery.Cold, "COLD_GIGONGTA_")) statuses.Add("Đóng băng 5% (6s)");
        if (_s.Is(Act.IceTrail)) statuses.Add("Tê cóng 100% (10s)");
        if (_s.freezeChancePct > 0 && !known.Contains("freeze")) statuses.Add($"Đóng băng {_s.freezeChancePct}% (6s)");

        var (burn, burnKind) = (_s.dotDmgPerSec, _s.statusEffect);
        var (physical, magical, attack) = (_s.debuffPhyDefPct, _s.debuffMagDefPct, _s.debuffAtkPct);
        foreach (var next in SkillReach.Followers(_s).Take(6))
        {
            (physical, magical, attack) = (Math.Max(physical, next.debuffPhyDefPct), Math.Max(magical, next.debuffMagDefPct),
                Math.Max(attack, next.debuffAtkPct));
            if (next.dotDmgPerSec > burn) (burn, burnKind) = (next.dotDmgPerSec, next.statusEffect.Length > 0 ? next.statusEffect : burnKind);
            if (!known.Contains(next.statusEffect)) Note(next);
        }
        Weakening(physical, magical, attack);
        Add(_s.Is(Act.WaterCancel) && _s.range > 1, $"Tầm {_s.range.InMetres()}");
        Add(_s.Is(Act.LightArea), "Đẩy lùi 80% (2m)");
        Add(burn > 0, _s.skillType == "buff" ? $"Kẻ địch ở gần mất {burn} Sinh lực mỗi {Beat}s"
            : $"{(burnKind == "bleed" ? "Chảy máu" : "Đốt/Độc")} {burn}/s");
        if (_s is { subKind: "dot_curse", dotIntervalMs: >= 500, buffDurationSec: > 1 })
        {
            float beat = _s.dotIntervalMs / 1000f;
            int beats = Math.Max(1, (int)(_s.buffDurationSec / beat + 0.01f));
            _parts.Add($"Sát thương duy trì {_s.buffDurationSec:0.#}s (mỗi {beat:0.#}s, {beats} nhịp)");
        }
        Add(statuses.Count > 0, "Trạng thái: " + string.Join(", ", statuses));
        Add(_s.buffDurationSec > 1 && _s.skillType != "passive" && _s.subKind != "dot_curse", $"Duy trì {_s.buffDurationSec:0.#}s");

        void Note(QelSkillDef skill)
        {
            string text = FormatStatusEffectVi(skill);
            if (text.Length > 0 && !statuses.Contains(text)) statuses.Add(text);
            if (skill.statusEffect.Length > 0) known.Add(skill.statusEffect);
        }
    }

    void Weakening(int physical, int magical, int attack)
    {
        string tier = _s.cureDegree > 0 && (_s.Is(Act.WaterCancel) || _s.Is(Act.Raze)) ? $" (Bậc {_s.cureDegree})" : "";
        int flat = _s.debuffFlatValue;
        if (physical > 0 && magical > 0 && _s.statusEffect == "division") _parts.Add($"Giảm thủ VL & Phép -{physical}%{tier}");
        else
        {
            if (flat > 0 && _s.statusEffect == "decay") _parts.Add($"Giảm thủ VL -{flat}{tier}");
            else Add(physical > 0, $"Giảm thủ VL -{physical}%{tier}");
            if (flat > 0 && _s.statusEffect == "weaken") _parts.Add($"Giảm thủ Phép -{flat}{tier}");
            else Add(magical > 0, $"Giảm thủ Phép -{magical}%{tier}");
        }
        Add(attack > 0, $"{(_s.statusEffect == "impotent" ? "Giảm công VL & Phép" : "Giảm công")} -{attack}%{tier}");
        Add(flat > 0 && _s.statusEffect == "parry_down", $"Giảm Né -{flat}");
        Add(flat > 0 && _s.statusEffect == "blind", $"Giảm Chính xác -{flat}");
    }

    /// <summary>Its name, how likely it is, how long it lasts.</summary>
    internal static string FormatStatusEffectVi(QelSkillDef s)
    {
        if (s.statusEffect.Length == 0 || s.statusEffect == "ManaRestore" || s.subKind == "mp_shield") return "";
        string key = StatusKey(s), chance = "";
        if (key is "zombie" or "myopia") return "";   // a monster only looks it
        if (s.statusChancePct > 0)
        {
            bool isEachBlow = QelWorldDatabase.Instance.GetSkill(s.chainNextId) is { statusChancePct: > 0 } next
                && next.statusEffect.Is(s.statusEffect);
            chance = $" {s.statusChancePct}%{(isEachBlow ? "/đòn" : "")}";
        }
        if (key == "knockback") return Status(s) + chance + (s.knockbackDist > 1 ? $" ({s.knockbackDist.InMetres()})" : "");
        bool isDark = QelPlayerStats.UsesWarlockDarkMentalistPassive(s);
        bool hasTier = s.cureDegree > 0
            && (isDark || s.Is(Act.Raze) || s.masteryId == Mastery.Wizard && key is "root" or "slow");
        string damage = isDark && s.dotDmgPerSec > 0 ? $", +{s.dotDmgPerSec} ST" : "", tier = hasTier ? $"Bậc {s.cureDegree}" : "";
        string detail = s.statusDurationSec > 0.5f ? $" ({s.statusDurationSec:0.#}s{(hasTier ? ", " + tier : "")}{damage})"
            : hasTier ? $" ({tier}{damage})" : "";
        return Status(s) + chance + detail;
    }
}
