namespace Client;

/// <summary>Everything that a skill does, in one line of numbers.</summary>
sealed partial class SkillNumbers
{
    readonly QelSkillDef _s;
    readonly QelPlayerStats? _caster;
    readonly List<string> _parts = [];

    SkillNumbers(QelSkillDef skill, QelPlayerStats? caster) => (_s, _caster) = (skill, caster);

    /// <param name="caster">Heals are told as he gives them now.</param>
    public static string FormatSkillStatsVi(QelSkillDef skill, QelPlayerStats? caster = null)
    {
        var numbers = new SkillNumbers(skill, caster);
        numbers.Damage();
        numbers.Costs();
        numbers.Recovery();
        numbers.Shields();
        numbers.Bonuses();
        numbers.MoreBonuses();
        numbers.Statuses();
        return numbers._parts.Count > 0 ? string.Join(" | ", numbers._parts) : SkillNames.FormatSkillTypeVi(skill);
    }

    void Add(bool applies, string part)
    {
        if (applies) _parts.Add(part);
    }

    static string Signed(int value) => value > 0 ? $"+{value}" : $"{value}";

    void Damage()
    {
        if (_s.skillType != "attack" || _s.dmgFactorPct <= 0) return;
        string bonus = _s.maxBonusDmg > 0 ? $" (+{_s.minBonusDmg}~{_s.maxBonusDmg})" : "";
        _parts.Add($"Sát thương {Factor(_s)}{bonus}{AgainstLying()}");
        if (_s.Is(Act.FlyingSwords)) _parts.Add(Blades());
    }

    /// <summary>In percent of a plain blow: of each one, or of all together when other skills follow by themselves.</summary>
    public static string Factor(QelSkillDef skill)
    {
        float[] blows = new CastPlan(skill, isBerserk: false).BlowPercents();
        if (skill.Is(Act.ArrowCombo)) return $"{blows.Sum():0}% ({blows.Length} mũi tên)";
        return blows.Length < 2 ? $"{blows[0]:0}%"
            : skill.chainNextId > 0 ? $"{blows.Sum():0}% ({blows.Length} đòn)" : $"{blows[0]:0}% x{blows.Length}";
    }

    string AgainstLying()
    {
        if (!_s.reqKnockdown && !_s.Is(Act.DownAttack)) return "";
        return $" [{(_s.reqKnockdown ? "Cần Ngã | " : "")}Hạ Gục x{Blows.DownFactor(_s):0.##}]";
    }

    /// <summary>Swords of light that fly.</summary>
    string Blades()
    {
        bool Ends(string end) => _s.baseCode.Ends(end);
        int targets = _s.maxTargets > 1 ? _s.maxTargets : Ends("_D") ? 4 : 3;
        int less = _s.secondaryDmgPct > 0 ? _s.secondaryDmgPct : Ends("_C") ? 25 : Ends("_D") ? 30 : 35;
        string reach = _s.aoeRadius > 1 ? _s.aoeRadius.InMetres() : "15m";
        return Ends("_B") || Ends("_D") ? $"Đồng loạt {targets} kiếm ({targets} mục tiêu, {reach}, -{less}%)"
            : $"Xuyên nối tiếp {targets} mục tiêu ({reach}, -{less}%/lần)";
    }

    void Costs()
    {
        Add(_s.hpCostPct > 0, $"Tiêu hao {_s.hpCostPct}% Sinh lực");
        Add(_s.hpPctPenalty > 0, $"Sinh lực tối đa -{_s.hpPctPenalty}%");
    }

    void Recovery()
    {
        if (_s.subKind == "cure")
            _parts.Add(_s.cureCount < 1 || _s.curePower < 1 ? $"Giải độc +{Healing.Health(_s, _caster)} Sinh lực"
                : _s.aoeRadius > 1
                    ? $"Giải {_s.cureCount} trạng thái xấu phạm vi {_s.aoeRadius.InMetres()} (Tối đa {_s.maxTargets} đồng đội, "
                        + $"Cấp {_s.curePower}, Bậc {_s.cureDegree})"
                    : $"Giải {_s.cureCount} trạng thái xấu (Cấp {_s.curePower}, Bậc {_s.cureDegree})"
                        + (_s.range > 1 ? $" | Tầm {_s.range.InMetres()}" : ""));
        else if (_s.healAmount > 0) _parts.Add(Heals());
        Add(_s is { subKind: "resurrect", resTargetMaxLv: > 0 },
            $"Hồi sinh ≤Cấp {_s.resTargetMaxLv} (Sinh/Nội lực {_s.resHpMpPct}%, Kinh nghiệm +{_s.resExpRestorePct}%) | Tầm {_s.range.InMetres()}");
    }

    string Heals()
    {
        if (_s.Is(Act.Harmony))
            return $"Vòng Hòa Hợp {(_s.aoeRadius > 1 ? _s.aoeRadius.InMetres() : "6m")} | Tốc độ hồi Sinh/Nội lực +{_s.healAmount}% | " +
                $"Chống quái ≤Cấp {_s.resTargetMaxLv}{(_s.noiseProtectTier > 2 ? " (Thường & Thủ lĩnh)" : "")} chủ động";
        if (_s.subKind == "mp_drain")
            return _s.skillType != "heal" && HealsAgain ? $"Hồi +{Healing.ManaAgain(_s, _caster)} Nội lực mỗi {Beat}s"
                : $"Hồi +{Healing.Mana(_s, _caster)} Nội lực" + (HealsAgain ? $" | Hồi +{Healing.ManaAgain(_s, _caster)} Nội lực mỗi {Beat}s" : "");
        if (_s.subKind == "hp_drain") return $"Hồi +{Healing.Drained(_s, _caster)} Sinh lực";
        int health = Healing.Health(_s, _caster);
        if (_s.Is(Mastery.Water, "WATER_SELFHEAL_")) return $"Hồi +{health:N0} Sinh lực (Bản thân)";
        if (!_s.Is(Mastery.Water, "WATER_HEAL_"))
        {
            string again = HealsAgain ? $"Hồi +{Healing.HealthAgain(_s, _caster)} Sinh lực mỗi {Beat}s" : "";
            return _s.skillType != "heal" && HealsAgain ? again : $"Hồi +{health} Sinh lực{(HealsAgain ? " | " : "")}{again}";
        }
        bool isChain = _s.maxTargets > 1 && _s.aoeShape.Is("chain");
        string chain = isChain ? $" | Chuỗi {_s.maxTargets} mục tiêu ({_s.aoeRadius.InMetres()}, {_s.secondaryDmgPct}%)" : "";
        string reach = _s.range > 0 ? $" (Tầm {_s.range.InMetres()})" : "";
        return $"Hồi +{health:N0} Sinh lực{reach}{chain}";
    }

    bool HealsAgain => _s is { buffDurationSec: >= 6, dotIntervalMs: >= 1000 };
    string Beat => $"{_s.dotIntervalMs / 1000f:0.#}";

    void Shields()
    {
        Add(_s.mpShieldPct > 0, $"Hấp thụ bằng Nội lực {_s.mpShieldPct}%");
        Add(_s.phyAbsorbPct > 0, $"Hấp thụ sát thương Vật lý {_s.phyAbsorbPct}%");
        if (_s.wallShieldHp <= 0) return;
        _parts.Add($"Hấp thụ {(SkillBuffs.StopsWeapons(_s) ? "Vật lý" : "Phép")} {_s.wallShieldHp}");
        Add(_s.wallMpDrainPerTick > 0, $"Duy trì -{_s.wallMpDrainPerTick} Nội lực/{(_s.dotIntervalMs < 1000 ? 5 : _s.dotIntervalMs / 1000f):0.#}s");
    }
}
