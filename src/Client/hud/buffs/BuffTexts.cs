namespace Client;

/// <summary>What the tooltip of a buff tells: what it does, and how long it lasts.</summary>
static class BuffTexts
{
    public static string FormatActiveBuffTooltip(QelActiveBuff buff) => FormatActiveBuffTooltip(buff, buff.Skill, buff.About);

    internal static string FormatActiveBuffTooltip(QelActiveBuff buff, QelSkillDef? skill, string about)
    {
        List<string> lines = [];
        if (!string.IsNullOrWhiteSpace(about)) lines.Add(about.Trim());
        AddEffects(lines, buff, skill);
        lines.Add(TimeLine(buff));
        lines.Add($"<color=#b8d4e8>{QelLocalization.TranslateUiText(QelPlayerStats.CanTogglePause(buff)
            ? "Nhấp biểu tượng để Tạm dừng / Kích hoạt lại • Tự lưu khi thoát game"
            : "Tự động bảo toàn thời gian khi thoát game")}</color>");
        return string.Join('\n', lines);
    }

    static string TimeLine(QelActiveBuff buff)
    {
        string left = QelLocalization.CurrentLanguageId == QelLocalization.SourceLanguage ? "Còn lại" : "Remaining";
        string time = $"<color=#8BE8FF>{left}: {QelWorldHudUI.FormatDurationVerbose(buff.remainingSec)}</color>";
        if (!QelPlayerStats.CanTogglePause(buff)) return time;
        var (color, state) = buff.isPaused ? ("#c8d0dc", "Đang tạm dừng") : ("#80ff9a", "Đang kích hoạt");
        return $"{time}  <color={color}>[{QelLocalization.TranslateUiText(state)}]</color>";
    }

    static void AddEffects(List<string> lines, QelActiveBuff buff, QelSkillDef? skill)
    {
        string staff = skill is { reqWeaponStay: true } ? " | Cần giữ Quyền trượng 2 tay" : "";
        int degree = Math.Max(skill?.cureDegree ?? 1, 1);
        if (buff.isWallShield)
        {
            lines.Add($"<color=#5CE6FF>Độ bền Tường: {buff.wallShieldHp}/{buff.wallShieldMaxHp} | Thủ Vật lý +{buff.defBonus}</color>");
            lines.Add($"<color=#FFD966>Tiêu hao: -{buff.wallMpDrainPerTick} Nội lực / {buff.wallUpkeepIntervalSec:0.#}s (Di chuyển "
                + "hoặc nhấn lại để hủy)</color>");
        }
        else if (buff.hpPctPenalty >= 1 && buff.magDmgBonusPct >= 1)
            lines.Add($"<color=#FF8877>Công Phép +{buff.magDmgBonusPct}% (+{buff.magAtkBonus}) | Sinh lực tối đa -{buff.hpPctPenalty}% "
                + "(Cần giữ Quyền trượng 2 tay)</color>");
        else if (Is("stealth")) lines.Add($"<color=#6BE0FF>Tàng hình bậc {degree} | Tốc chạy {buff.speedBonusPct}%{staff}</color>");
        else if (Is("detect")) lines.Add($"<color=#FF8855>Dò tàng hình bậc {degree} | Bán kính {skill!.aoeRadius.InMetres()}{staff}</color>");
        else AddBonuses(lines, buff);

        bool Is(string kind) => skill != null && kind.Is(skill.subKind);
    }

    static void AddBonuses(List<string> lines, QelActiveBuff b)
    {
        Pair(b.expBonusPct, b.spBonusPct, "#ffea70", "Kinh nghiệm & Điểm KN (EXP/SP): +{0}%", "#ffea70", "Kinh nghiệm (EXP): +{0}%", "#78e6ff",
            "Điểm Kỹ năng (SP): +{0}%");
        Pair(b.strBonus, b.intBonus, "#ffb878", "Sức mạnh & Trí tuệ (STR/INT): +{0}", "#ffaa66", "Sức mạnh (STR): +{0}", "#9ec4ff",
            "Trí tuệ (INT): +{0}");
        Pair(b.phyDmgBonusPct, b.magDmgBonusPct, "#ffd866", "Sát thương Vật lý & Phép: +{0}%", "#ffd866", "Sát thương Vật lý: +{0}%", "#c89eff",
            "Sát thương Phép: +{0}%");
        One(b.phyAbsorbPct, "#78e6ff", b.phyAbsorbPct == b.magAbsorbPct ? "Hấp thụ Sát thương (Vật lý & Phép): +{0}%" : "Hấp thụ Sát thương: +{0}%");
        One(b.hpBonus, "#80ff9a", "Sinh lực tối đa: +{0:N0}");
        One(b.mpBonus, "#74c8ff", "Nội lực tối đa: +{0:N0}");
        One(b.dmgBonus, "#ffba66", "Công Vật lý: +{0:N0}");
        One(b.magAtkBonus, "#d4a6ff", "Công Phép: +{0:N0}");
        Pair(b.defBonus, b.magDefBonus, "#96d6ff", "Thủ Vật lý & Phép: +{0:N0}", "#96d6ff", "Thủ Vật lý: +{0:N0}", "#a8c8ff", "Thủ Phép: +{0:N0}");
        if (b.speedBonusPct != 0) lines.Add($"<color=#88ffbe>• Tốc độ di chuyển: {b.speedBonusPct:+0;-0}%</color>");
        One(b.blockBonus, "#b6e2ff", "Tỷ lệ Đỡ đòn: +{0}%");
        One(b.critBonus, "#ffe078", "Tỷ lệ Chí mạng: +{0}%");
        One(b.hitRateBonus, "#e0f0ff", "Chính xác: +{0}");
        One(b.evadeBonus, "#b4ffd6", "Né tránh: +{0}");
        One(b.mpShieldPct, "#78c8ff", "Khiên Nội lực hấp thụ: {0}%");
        One(b.reflectDmgPct, "#ff9e78", "Phản sát thương: {0}%");
        One(b.manaReducePct, "#88d4ff", "Giảm tiêu hao Nội lực: {0}%");
        One(b.statusResistPct, "#9effb4", "Kháng Dị trạng: +{0}%");
        One(b.regenSpeedBonusPct, "#98ffaa", "Tốc độ hồi phục: +{0}%");
        if (b.hasNoise) lines.Add($"<color=#a8e8ff>• Chống quái chủ động (≤ Cấp {b.noiseProtectMaxLv})</color>");
        One(b.hwanTimeBonusSec, "#ff98d4", "Thời gian Cuồng Nộ: +{0}s");

        void One(float value, string color, string text)
        {
            if (value > 0) lines.Add($"<color={color}>• {string.Format(text, value)}</color>");
        }

        // Two that are equal share a line.
        void Pair(int first, int second, string bothColor, string both, string firstColor, string firstText, string secondColor, string secondText)
        {
            if (first > 0 && first == second) One(first, bothColor, both);
            else
            {
                One(first, firstColor, firstText);
                One(second, secondColor, secondText);
            }
        }
    }
}
